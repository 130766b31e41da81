#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

class LocalizedLabel;

// Somebody who minds a shop. He has something to say to what happens there, and says it with hands and feet.
class Shopkeeper : public Component {
public:
    void Say(const std::string& term, const std::string& pose, const std::string& parameter = {});
    void Move(const std::string& pose);  // once, and then he rests

    FIELDS_OF(Component, words, figure)

private:
    Ref<LocalizedLabel> words;
    Ref<Animator> figure;
    DelayedCall rest;
};

}  // namespace com::brenk::merge_game
