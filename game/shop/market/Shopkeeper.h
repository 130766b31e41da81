#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

class LocalizedLabel;

// Somebody who minds a shop. He has something to say to what happens there, and says it with hands and feet.
class Shopkeeper : public Component {
public:
    void Say(const std::string& what, const std::string& pose, const std::string& parameter = {});
    void Move(const std::string& pose);  // once, and then he rests

    FIELDS_OF(Component, words, figure, accent)

private:
    Ref<LocalizedLabel> words;
    Ref<Animator> figure;
    std::string accent;  // begins the terms of what he says, where it isn't what others say
    DelayedCall rest;
};

}  // namespace com::brenk::merge_game
