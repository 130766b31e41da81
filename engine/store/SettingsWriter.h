#pragma once

#include <chrono>
#include <condition_variable>
#include <mutex>
#include <thread>

#include "engine/store/SettingsFiles.h"

namespace engine {

// Puts changes on disk from a thread of its own: those of half a second together, so that none waits a whole one.
class SettingsWriter {
public:
    // `values` are the ones on disk; `onTrouble` is handed over whenever the disk refuses new ones.
    SettingsWriter(SettingsFiles files, SettingValues values, Callback onTrouble);
    ~SettingsWriter();  // after a last try for what isn't on disk yet

    void Change(SettingValues changed);  // they reach the disk together
    bool Flush();                        // whether the disk has taken all

private:
    using Time = std::chrono::steady_clock;
    static constexpr Time::time_point kNever = Time::time_point::max();

    void Run();
    bool Write(SettingValues changes);

    const SettingsFiles files;
    const Callback onTrouble;
    SettingValues values;  // the thread's own copy
    bool isInTrouble = false;

    std::mutex lock;  // for all below
    std::condition_variable wake, rest;
    SettingValues changes;  // not yet in `values`
    Time::time_point due = kNever;
    int begun = 0, ended = 0;  // writes
    bool isRefused = false;    // the last of them
    bool isEnding = false;

    std::thread thread;
};

}  // namespace engine
