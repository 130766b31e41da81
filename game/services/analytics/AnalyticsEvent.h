#pragma once

#include "game/Game.h"
#include "outside/Door.h"

namespace com::brenk::merge_game {

// What both analytics services are told of one kind of event. The values of the call fill its gaps, by their place:
//   {2}                         the third one, as it is
//   {item 0}, {chain 0}         "Corn_1" and "Corn", if the first one is the chain and the next one the level
//   {date 1}, {list 1}          "24d12m2026y"; "Corn_2_Milk_1_", of chains and how many
//   {name 0}                    only letters, digits, blanks, "_" and "."
//   {minutes 1}                 from ten on in steps of five
//   {level}, {cell}, {player}   the player's level, the cell that was healed last, his id in the cloud
struct AnalyticsTexts {
    enum class From { Players, Everybody };  // developers are no players

    std::string_view design;      // for the second service: "Merge_Data:{item 0}:{2}". It begins with the event's name
    std::string_view parameters;  // for the first one: "name=value;name=value"
    From from = From::Players;

    std::string Name() const { return std::string(design.substr(0, design.find(':'))); }
    std::string Design(const Json::List& values) const;
    outside::Texts Parameters(const Json::List& values) const;
};

// The same, and of which kinds the values are.
template <class... Values> struct AnalyticsEvent : AnalyticsTexts {
    constexpr AnalyticsEvent(std::string_view design, std::string_view parameters, From from = From::Players)
        : AnalyticsTexts{design, parameters, from} {}
};

}  // namespace com::brenk::merge_game
