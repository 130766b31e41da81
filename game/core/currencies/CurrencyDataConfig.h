#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// All amounts at one moment, as the cloud copy keeps them.
struct CurrencyDataConfig {
    int coin = 0;
    int gems = 0;
    int level = 0;
    int xp = 0;
    int energy = 0;
    int key = 0;
    DateTime energyLastUpdateDate;
    int metaXp = 0;
    int metaLevel = 0;
    std::string device;                             // from which they came
    int64_t clockSetBack = 0;                       // in seconds: every saved `Countdown` reckons with it
    std::string save;                               // the name of the save that brought them
    OrderedMap<std::string, std::string> outgrown;  // see `CloudCopy::HasOutgrown`
    FIELDS(coin, gems, level, xp, energy, key, energyLastUpdateDate, metaXp, metaLevel, device, clockSetBack, save,
           outgrown)
};

}  // namespace com::brenk::merge_game
