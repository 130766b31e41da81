#pragma once

#include "game/core/managers/Hook.h"

namespace com::brenk::merge_game {

// The island's lessons in the order in which they come, by the numbers that content/tutorials gives them.
enum class Lesson {
    WakeThree = 0,
    FirstGuest = 1,
    Harvest = 2,
    FirstLand = 3,
    Book = 4,
    SmallJobs = 5,
    Naps = 6,
    FreeChest = 9,
    Shortcuts = 11,
    Grown = 12
};

// What any floor may ask about lessons. A board without any answers no: nothing is kept from the player there.
inline Hook<bool()> isInLesson;       // this board's lessons aren't all over
inline Hook<bool()> isLessonRunning;  // the player is just being led through one
inline Hook<bool(Lesson, int step)> isLessonAhead;

// Whether the island has taught that step. Who plays on another one knows all of it.
bool IsPast(Lesson lesson, int step = 0);
inline bool IsOver(Lesson lesson) { return IsPast(lesson, 99); }  // a later one has begun

// Whether the player is being led through a lesson, from which nobody wanders off. Then it tells him so.
bool IsHeldByLesson();

}  // namespace com::brenk::merge_game
