#pragma once

#include "tests/runner/Case.h"

// When those who keep a diary come, and what each visit is made of.

// Somebody plays for so many days, as often and as long as `who` does: tests/diary/README.md has a table of them. With
// a size of the window, as "1920x1080", his diary has pictures of whatever is new to him.
Case Diary(int days, int seed, const std::string& size, const std::string& who);

// Four days of a live event on its isle. Somebody comes four times a day, or every two hours if he is keen.
Case IsleDiary(bool isKeen, int seed, int weeks);

// Three weeks on the Snoring Island, with two short visits a day. A "Hoarder" keeps all he can.
Case SnoringDiary(int seed, const std::string& who);
