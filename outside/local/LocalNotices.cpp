/*
 * Keeps the waiting notices in a file and shows them from a second process. Schedule adds to the
 * file and, with the first notice, starts this program again; Remind loops there, reads the file
 * afresh, shows what is due over D-Bus and listens for a click. The two share the file and the
 * time `begun`, which tells one list from another: once CancelAll has removed the file, the times
 * differ and the process ends.
 */
#include "outside/local/LocalNotices.h"

#include <fcntl.h>
#include <spawn.h>
#include <systemd/sd-bus.h>
#include <unistd.h>

#include <filesystem>
#include <map>

#include "outside/KeepFile.h"
#include "outside/local/Serve.h"

extern char** environ;

namespace outside {

namespace {

// All that waits since the player left. The game alone writes it; there is none while he plays.
struct NoticeList {
    // Set with the first notice and kept for those added later, so the process that already waits
    // accepts them too.
    DateTime begun;
    std::vector<Notice> notices;
    FIELDS(begun, notices)
};

std::string FileIn(const std::string& folder) { return folder + "/notices.json"; }

// Without a file this is an empty list with a default `begun`, which Remind takes for the player's
// return.
NoticeList Read(const std::string& folder) {
    NoticeList list;
    if (const auto text = ReadFile(FileIn(folder))) FromText(*text, list);
    return list;
}

// Starts this program a second time, to remind the player. That process outlives the game, and so shares neither its
// session nor its open files.
void StartReminder(const std::string& folder, DateTime begun) {
    std::string words[] = {"merge-game", "--remind", folder, ToText(begun)};
    // The list of arguments must end in a null pointer. The pointers lead into `words`, which
    // therefore has to live until the call is over.
    char* const pointers[] = {words[0].data(), words[1].data(), words[2].data(), words[3].data(), nullptr};
    posix_spawnattr_t how;
    posix_spawnattr_init(&how);
    posix_spawnattr_setflags(&how, POSIX_SPAWN_SETSID);
    posix_spawn_file_actions_t files;
    posix_spawn_file_actions_init(&files);
    for (const int stream : {STDIN_FILENO, STDOUT_FILENO, STDERR_FILENO})
        posix_spawn_file_actions_addopen(&files, stream, "/dev/null", O_RDWR, 0);
    // These actions run in the order they were added: streams 0, 1 and 2 lead to /dev/null, then
    // everything from 3 upwards is closed.
    posix_spawn_file_actions_addclosefrom_np(&files, STDERR_FILENO + 1);
    pid_t process = 0;
    if (posix_spawn(&process, "/proc/self/exe", &files, &how, pointers, environ) != 0)
        LogError("nobody can remind the player");
    posix_spawn_file_actions_destroy(&files);
    posix_spawnattr_destroy(&how);
}

// The desktop's own service for notices.
class Desktop {
public:
    Desktop() {
        // `bus` stays null here, and IsThere tells so.
        if (sd_bus_open_user(&bus) < 0) return;
        // Both matches keep `this` and last as long as the bus, so a Desktop must not be copied or
        // moved.
        sd_bus_match_signal(bus, nullptr, kName, kPath, kName, "ActionInvoked", OnAction, this);
        sd_bus_match_signal(bus, nullptr, kName, kPath, kName, "NotificationClosed", OnClosed, this);
    }
    // Flushing sends what is still queued, such as the calls of CloseAll, which wait for no
    // answer.
    ~Desktop() { sd_bus_flush_close_unref(bus); }
    Desktop(const Desktop&) = delete;
    Desktop& operator=(const Desktop&) = delete;

    bool IsThere() const { return bus; }
    bool IsAnyOpen() const { return !open.empty(); }
    const std::string& Clicked() const { return clicked; }  // the name of that notice; empty: none was

    // False where nobody shows notices.
    bool Show(const Notice& notice) {
        sd_bus_message* answer = nullptr;
        uint32_t id = 0;
        // The 0u replaces no earlier notice, the 2 counts the strings of the one action, the 0
        // means no hints, and -1 leaves it to the desktop how long the notice stays. "default" is
        // the action of a click on the notice itself.
        const bool isShown = sd_bus_call_method(bus, kName, kPath, kName, "Notify", nullptr, &answer, "susssasa{sv}i",
                                                "The Island under the Clouds", 0u, "", notice.title.c_str(),
                                                notice.text.c_str(), 2, "default", "Play", 0, -1) >= 0 &&
                             sd_bus_message_read(answer, "u", &id) > 0;
        if (isShown) open[id] = notice.name;
        sd_bus_message_unref(answer);
        return isShown;
    }

    void CloseAll() {
        for (const auto& [id, name] : open)
            sd_bus_call_method_async(bus, nullptr, kName, kPath, kName, "CloseNotification", nullptr, nullptr, "u", id);
    }

    // Hears what becomes of the notices, or nothing for so long. False when the desktop has ended.
    bool Listen(TimeSpan longest) {
        // One call handles at most one message. After one it returns at once, so that the caller
        // can look at Clicked; with none it waits, and what then arrives is handled by the next
        // call.
        const int heard = sd_bus_process(bus, nullptr);
        return heard > 0 || (heard == 0 && sd_bus_wait(bus, uint64_t(longest.TotalSeconds() * 1e6)) >= 0);
    }

private:
    static constexpr const char *kName = "org.freedesktop.Notifications", *kPath = "/org/freedesktop/Notifications";

    static int OnAction(sd_bus_message* message, void* self, sd_bus_error*) {
        auto& desktop = *static_cast<Desktop*>(self);
        uint32_t id = 0;
        // The signals tell of other programs' notices too, so unknown ids are passed over. The
        // name is copied and outlives the erasing in OnClosed.
        if (sd_bus_message_read(message, "u", &id) > 0 && desktop.open.contains(id)) desktop.clicked = desktop.open[id];
        return 0;
    }
    static int OnClosed(sd_bus_message* message, void* self, sd_bus_error*) {
        uint32_t id = 0;
        if (sd_bus_message_read(message, "u", &id) > 0) static_cast<Desktop*>(self)->open.erase(id);
        return 0;
    }

    sd_bus* bus = nullptr;
    std::map<uint32_t, std::string> open;  // the names of the notices
    std::string clicked;
};

// How often a notice has come by then.
int64_t TimesShown(const Notice& notice, DateTime by) {
    if (by < notice.at) return 0;
    // With `at` 12:00 and `every` 3600, 14:30 gives 1 + 9000 / 3600 = 3: the notices of 12:00,
    // 13:00 and 14:00.
    return notice.every > 0 ? 1 + int64_t((by - notice.at).TotalSeconds()) / notice.every : 1;
}

}  // namespace

void LocalNotices::OpenChannel(const NoticeChannel& channel) { NoteRequest({"notices.OpenChannel", channel.id}); }
void LocalNotices::CloseChannel(const std::string& id) { NoteRequest({"notices.CloseChannel", id}); }

std::vector<Notice> LocalNotices::Scheduled() { return Read(Settings::Folder()).notices; }

void LocalNotices::Schedule(const Notice& notice) {
    NoteRequest({"notices.Schedule", notice.name});
    const std::string& folder = Settings::Folder();
    NoticeList list = Read(folder);
    const bool isFirst = list.notices.empty();
    if (isFirst) list.begun = Clock::Now();
    list.notices.push_back(notice);
    if (!KeepFile(FileIn(folder), ToText(list))) return LogError("the player's reminders can't be put on disk");
    // The file must be written first: the new process compares its `begun` at once and would end
    // without it.
    if (isFirst && Screen::IsSeen()) StartReminder(folder, list.begun);
}

void LocalNotices::CancelAll() {
    NoteRequest({"notices.CancelAll"});
    if (Settings::AreOnlyLookedAt()) return;
    std::error_code wasNone;
    // With an error code given, a missing file throws nothing.
    std::filesystem::remove(FileIn(Settings::Folder()), wasNone);
}

std::string LocalNotices::Remind(const std::string& folder, DateTime begun) {
    constexpr TimeSpan kPause = TimeSpan::Seconds(10), kLongest = TimeSpan::Days(14);
    Desktop desktop;
    if (!desktop.IsThere()) return {};
    for (DateTime last; desktop.Clicked().empty() && last < begun + kLongest;) {  // at first none has come yet
        const NoticeList list = Read(folder);
        if (list.begun != begun) return desktop.CloseAll(), "";  // the player was back
        const DateTime now = Clock::Now();
        bool isAnyLeft = desktop.IsAnyOpen();
        for (const Notice& notice : list.notices) {
            // Repeats missed in between come as one: a count that went from 1 to 4 shows the
            // notice once.
            const bool isDue = TimesShown(notice, now) > TimesShown(notice, last);
            if (isDue && !desktop.Show(notice)) return {};
            // Waiting goes on while a notice is open and may be clicked, was just shown, repeats,
            // or is still to come.
            isAnyLeft = isAnyLeft || isDue || notice.every > 0 || now < notice.at;
        }
        if (!isAnyLeft || !desktop.Listen(kPause)) return {};
        last = now;
    }
    return desktop.Clicked();
}

}  // namespace outside
