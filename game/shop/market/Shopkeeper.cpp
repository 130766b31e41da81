/*
 * Shows the shopkeeper's words, with a small bounce when the line is another one, and plays a pose
 * that ends in Idle.
 */
#include "game/shop/market/Shopkeeper.h"

#include "game/core/text/MergeLocalization.h"

namespace com::brenk::merge_game {

REGISTER(Shopkeeper)

void Shopkeeper::Say(const std::string& what, const std::string& pose, const std::string& parameter) {
    const std::string term = accent + what;
    if (words->term != term) PunchScale(words->object.Parent(), vec3(0.06f), 0.4f, 3);
    words->SetTerm(term);
    words->SetParameter(0, parameter);
    Move(pose);
}

void Shopkeeper::Move(const std::string& pose) {
    figure->Play(pose);
    // Otherwise the timer of the pose before would cut this one short.
    rest.Cancel();
    rest = Delay(figure->LengthOf(pose), {this, [this] { figure->Play("Idle"); }});
}

}  // namespace com::brenk::merge_game
