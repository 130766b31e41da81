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
    DateTime begun;
    std::vector<Notice> notices;
    FIELDS(begun, notices)
};

std::string FileIn(const std::string& folder) { return folder + "/notices.json"; }

NoticeList Read(const std::string& folder) {
    NoticeList list;
    if (const auto text = ReadFile(FileIn(folder))) FromText(*text, list);
    return list;
}

// Starts this program anew. It outlives this one, so it shares neither its session nor its files.
void StartGame(std::vector<std::string> words) {
    words.insert(words.begin(), "merge-game");
    std::vector<char*> pointers;
    for (std::string& word : words) pointers.push_back(word.data());
    pointers.push_back(nullptr);
    posix_spawnattr_t how;
    posix_spawnattr_init(&how);
    posix_spawnattr_setflags(&how, POSIX_SPAWN_SETSID);
    posix_spawn_file_actions_t files;
    posix_spawn_file_actions_init(&files);
    for (const int stream : {STDIN_FILENO, STDOUT_FILENO, STDERR_FILENO})
        posix_spawn_file_actions_addopen(&files, stream, "/dev/null", O_RDWR, 0);
    posix_spawn_file_actions_addclosefrom_np(&files, STDERR_FILENO + 1);
    pid_t process = 0;
    if (posix_spawn(&process, "/proc/self/exe", &files, &how, pointers.data(), environ) != 0)
        LogError("the game can't be started anew");
    posix_spawn_file_actions_destroy(&files);
    posix_spawnattr_destroy(&how);
}

// The desktop's own service for notices.
class Desktop {
public:
    Desktop() {
        if (sd_bus_open_user(&bus) < 0) return;
        sd_bus_match_signal(bus, nullptr, kName, kPath, kName, "ActionInvoked", OnAction, this);
        sd_bus_match_signal(bus, nullptr, kName, kPath, kName, "NotificationClosed", OnClosed, this);
    }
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
        const bool isShown =
            sd_bus_call_method(bus, kName, kPath, kName, "Notify", nullptr, &answer, "susssasa{sv}i", "Merge Game", 0u,
                               "", notice.title.c_str(), notice.text.c_str(), 2, "default", "Play", 0, -1) >= 0 &&
            sd_bus_message_read(answer, "u", &id) > 0;
        if (isShown) open[id] = notice.name;
        sd_bus_message_unref(answer);
        return isShown;
    }

    void CloseAll() {
        for (const auto& [id, name] : open)
            sd_bus_call_method(bus, kName, kPath, kName, "CloseNotification", nullptr, nullptr, "u", id);
    }

    // Hears what becomes of them, until one is clicked. False when the desktop has ended.
    bool Listen(TimeSpan time) {
        for (const DateTime end = Clock::Now() + time; clicked.empty() && Clock::Now() < end;) {
            const int heard = sd_bus_process(bus, nullptr);
            const uint64_t longest = uint64_t(time.TotalSeconds() * 1e6);
            if (heard < 0 || (heard == 0 && sd_bus_wait(bus, longest) < 0)) return false;
        }
        return true;
    }

private:
    static constexpr const char *kName = "org.freedesktop.Notifications", *kPath = "/org/freedesktop/Notifications";

    static int OnAction(sd_bus_message* message, void* self, sd_bus_error*) {
        auto& desktop = *static_cast<Desktop*>(self);
        uint32_t id = 0;
        if (sd_bus_message_read(message, "u", &id) > 0 && desktop.open.contains(id)) desktop.clicked = desktop.open[id];
        return 0;
    }
    static int OnClosed(sd_bus_message* message, void* self, sd_bus_error*) {
        uint32_t id = 0;
        if (sd_bus_message_read(message, "u", &id) > 0) static_cast<Desktop*>(self)->open.erase(id);
        return 0;
    }

    sd_bus* bus = nullptr;
    std::map<uint32_t, std::string> open;  // their names
    std::string clicked;
};

// How often it has come by then.
int64_t TimesShown(const Notice& notice, DateTime by) {
    if (by < notice.at) return 0;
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
    if (isFirst && Screen::IsSeen()) StartGame({"--remind", folder});
}

void LocalNotices::CancelAll() {
    NoteRequest({"notices.CancelAll"});
    std::error_code wasNone;
    std::filesystem::remove(FileIn(Settings::Folder()), wasNone);
}

int LocalNotices::Remind(const std::string& folder) {
    constexpr TimeSpan kPause = TimeSpan::Seconds(10), kLongest = TimeSpan::Days(14);
    const DateTime begun = Read(folder).begun;
    Desktop desktop;
    if (!desktop.IsThere()) return 0;
    for (DateTime last = begun; last < begun + kLongest;) {
        const NoticeList list = Read(folder);
        if (list.begun != begun) return desktop.CloseAll(), 0;  // the player was back
        const DateTime now = Clock::Now();
        bool isAnyLeft = desktop.IsAnyOpen();
        for (const Notice& notice : list.notices) {
            const bool isDue = TimesShown(notice, now) > TimesShown(notice, last);
            if (isDue && !desktop.Show(notice)) return 0;
            isAnyLeft = isAnyLeft || isDue || notice.every > 0 || now < notice.at;
        }
        if (!isAnyLeft || !desktop.Listen(kPause)) return 0;
        if (!desktop.Clicked().empty()) return StartGame({"--data", folder, "--opened-by", desktop.Clicked()}), 0;
        last = now;
    }
    return 0;
}

}  // namespace outside
