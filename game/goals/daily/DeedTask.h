#pragma once

#include "game/core/deeds/Deeds.h"
#include "game/core/managers/Manager.h"
#include "game/goals/daily/BaseTask.h"

// What most small jobs are made of. Each stands with the feature that it is about, under the name that content calls
// it:
//
//   using OpenChest = DeedTask<"OpenChest", Doing::OpenChest>;
//   REGISTER_KIND(OpenChest, BaseTask)
namespace com::brenk::merge_game {

// A text among the arguments of a template.
template <size_t size> struct Word {
    char text[size];
    constexpr Word(const char (&word)[size]) { std::ranges::copy(word, text); }
};

// Counts deeds. Reports call it by that name.
template <Word name, Doing... deeds> class DeedTask : public BaseTask {
public:
    DeedTask() { myMissionType = name.text; }
    int Steps(const Deed& deed) const override { return ((deed.what == deeds) || ...) ? deed.count : 0; }
    FIELDS_OF(BaseTask)
};

// A `MergeTask` counts merges of at least so many things, or those things.
enum class MergeCount { Merges, Things };

template <Word name, int atLeast, MergeCount count> class MergeTask : public BaseTask {
public:
    MergeTask() { myMissionType = name.text; }
    int Steps(const Deed& deed) const override {
        if (deed.what != Doing::Merge || deed.count < atLeast) return 0;
        return count == MergeCount::Merges ? 1 : deed.count;
    }
    FIELDS_OF(BaseTask)
};

// A task only for players who have come far enough: `isThere` is a question to a manager.
template <class Task, auto isThere> class LaterTask : public Task {
public:
    bool IsUnlockTask() const override { return Task::IsUnlockTask() && Ask(isThere); }
    FIELDS_OF(Task)
};

}  // namespace com::brenk::merge_game
