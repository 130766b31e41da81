#pragma once

#include "tests/runner/Case.h"

// When those who keep a diary come, and what each visit is made of.

// Somebody plays for so many days, four times a day. With a size of the window, as "1920x1080", there are pictures in
// his diary of whatever is new to them. `who` buys for "Coins" or watches "Films" as well, is "Casual" or "Keen", or is
// a "Traveller".
Case Diary(int days, int seed, const std::string& size, const std::string& who);

// The same for the four days of a live event: who is free sails there four times a day, who is keen every two hours.
Case IsleDiary(bool isKeen, int seed);

// The same for three weeks on the Snoring Island.
Case SnoringDiary(int seed, const std::string& who);
