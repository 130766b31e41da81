/*
 * Gathers changes and writes them from one background thread. `Change` puts them into `changes`
 * and sets `due`; `Run` sleeps until then, takes them and lets `Write` work them into `values` and
 * replace the file. Once started, only the thread uses `values` and `isInTrouble`, so the lock is
 * free while the disk is busy and `Change` doesn't wait for it.
 */
#include "engine/store/SettingsWriter.h"

#include "engine/app/Answers.h"
#include "engine/app/Log.h"

namespace engine {

namespace {
constexpr std::chrono::milliseconds kGather{500};  // of the second that `Settings` promises; the rest is for writing
constexpr std::chrono::seconds kRetry{1};
}  // namespace

SettingsWriter::SettingsWriter(SettingsFiles files, SettingValues values, Callback onTrouble)
    : files(std::move(files)), onTrouble(std::move(onTrouble)), values(std::move(values)), thread([this] { Run(); }) {}

SettingsWriter::~SettingsWriter() {
    {
        std::lock_guard guard(lock);
        isEnding = true;
    }
    wake.notify_one();
    thread.join();
}

void SettingsWriter::Change(SettingValues changed) {
    std::lock_guard guard(lock);
    changed.merge(changes);  // the older ones, where there are no newer
    changes = std::move(changed);
    // A time already set stays, or steady changes would put the write off for ever.
    if (due != kNever) return;
    due = Time::now() + kGather;
    wake.notify_one();
}

bool SettingsWriter::Flush() {
    std::unique_lock guard(lock);
    const bool isWaiting = due != kNever;
    if (isWaiting) due = Time::now();
    wake.notify_one();
    // With 3 writes begun and 2 ended, changes still waiting are in write 4, so both must end.
    rest.wait(guard, [this, last = begun + isWaiting] { return ended >= last; });
    return !isRefused;
}

void SettingsWriter::Run() {
    std::unique_lock guard(lock);
    for (;;) {
        while (!isEnding && Time::now() < due) wake.wait_until(guard, Time::time_point(due));
        if (due == kNever) return;

        due = kNever;
        ++begun;
        SettingValues taken = std::exchange(changes, {});
        guard.unlock();
        const bool isDone = Write(std::move(taken));
        guard.lock();
        ++ended;
        isRefused = !isDone;
        rest.notify_all();
        if (!isDone && isEnding) return;
        // The failed changes are in `values` by now, so the next try writes them. A change that
        // came meanwhile may be due sooner.
        if (!isDone) due = std::min(due, Time::now() + kRetry);
    }
}

bool SettingsWriter::Write(SettingValues taken) {
    for (auto& [key, value] : taken) {
        if (value.index() == 0)
            values.erase(key);
        else
            values[key] = std::move(value);
    }
    const std::string trouble = files.Replace(values);
    if (trouble.empty() == isInTrouble) {
        isInTrouble = !isInTrouble;
        if (isInTrouble)
            LogError(Text("nothing can be saved for now: ", trouble));
        else
            Log("saving works again");
    }
    if (isInTrouble) AnswerLater(onTrouble);
    return !isInTrouble;
}

}  // namespace engine
