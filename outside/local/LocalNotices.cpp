#include "outside/local/LocalNotices.h"

#include <fcntl.h>
#include <spawn.h>
#include <sys/file.h>
#include <systemd/sd-bus.h>
#include <unistd.h>

#include <map>

#include "outside/KeepFile.h"
#include "outside/local/Serve.h"

extern char** environ;

namespace outside {

namespace {

std::string FileIn(const std::string& folder) { return folder + "/notices.json"; }

std::vector<Notice> Read(const std::string& folder) {
    std::vector<Notice> notices;
    if (const auto text = ReadFile(FileIn(folder))) FromText(*text, notices);
    return notices;
}

void Write(const std::string& folder, const std::vector<Notice>& notices) {
    if (!KeepFile(FileIn(folder), ToText(notices))) LogError("the player's reminders can't be put on disk");
}

// Starts this program anew, in a session of its own, so that it outlives this one.
void StartGame(std::vector<std::string> words) {
    words.insert(words.begin(), "merge-game");
    std::vector<char*> pointers;
    for (std::string& word : words) pointers.push_back(word.data());
    pointers.push_back(nullptr);
    posix_spawnattr_t how;
    posix_spawnattr_init(&how);
    posix_spawnattr_setflags(&how, POSIX_SPAWN_SETSID);
    pid_t process = 0;
    posix_spawn(&process, "/proc/self/exe", nullptr, &how, pointers.data(), environ);
    posix_spawnattr_destroy(&how);
}

// The desktop's own service for notices.
class Desktop {
public:
    Desktop() {
        if (sd_bus_open_user(&bus) < 0) return;
        sd_bus_match_signal(bus, nullptr, kName, kPath, kName, "ActionInvoked", OnAction, this);
    }
    ~Desktop() { sd_bus_unref(bus); }
    Desktop(const Desktop&) = delete;
    Desktop& operator=(const Desktop&) = delete;

    bool IsThere() const { return bus; }

    void Show(const Notice& notice) {
        sd_bus_message* answer = nullptr;
        uint32_t id = 0;
        if (sd_bus_call_method(bus, kName, kPath, kName, "Notify", nullptr, &answer, "susssasa{sv}i", "Merge Game", 0u,
                               "", notice.title.c_str(), notice.text.c_str(), 2, "default", "Play", 0, -1) >= 0 &&
            sd_bus_message_read(answer, "u", &id) > 0)
            shown[id] = notice.title;
        sd_bus_message_unref(answer);
    }

    // The title of the notice that was clicked within the next seconds; empty: none was.
    std::string WaitForClick(int seconds) {
        for (int tenth = 0; tenth < 10 * seconds && clicked.empty(); ++tenth)
            if (sd_bus_process(bus, nullptr) == 0) sd_bus_wait(bus, 100'000);
        return std::exchange(clicked, {});
    }

private:
    static constexpr const char *kName = "org.freedesktop.Notifications", *kPath = "/org/freedesktop/Notifications";

    static int OnAction(sd_bus_message* message, void* self, sd_bus_error*) {
        auto& desktop = *static_cast<Desktop*>(self);
        uint32_t id = 0;
        if (sd_bus_message_read(message, "u", &id) > 0 && desktop.shown.contains(id))
            desktop.clicked = desktop.shown[id];
        return 0;
    }

    sd_bus* bus = nullptr;
    std::map<uint32_t, std::string> shown;
    std::string clicked;
};

}  // namespace

void LocalNotices::OpenChannel(const NoticeChannel& channel) { NoteRequest({"notices.OpenChannel", channel.id}); }
void LocalNotices::CloseChannel(const std::string& id) { NoteRequest({"notices.CloseChannel", id}); }

std::vector<Notice> LocalNotices::Scheduled() { return Read(Settings::Folder()); }

void LocalNotices::Schedule(const Notice& notice) {
    NoteRequest({"notices.Schedule", notice.title});
    auto notices = Scheduled();
    notices.push_back(notice);
    Write(Settings::Folder(), notices);
    if (Screen::IsSeen() && notices.size() == 1) StartGame({"--remind", Settings::Folder()});
}

void LocalNotices::CancelAll() {
    NoteRequest({"notices.CancelAll"});
    if (!Scheduled().empty()) Write(Settings::Folder(), {});
}

int LocalNotices::Remind(const std::string& folder) {
    constexpr int kPause = 20;  // seconds between two looks at the list
    const TimeSpan longest = TimeSpan::Days(14);

    const int lock = open((folder + "/reminder.lock").c_str(), O_CREAT | O_RDWR | O_CLOEXEC, 0600);
    Desktop desktop;
    if (lock < 0 || flock(lock, LOCK_EX | LOCK_NB) != 0 || !desktop.IsThere()) return 0;
    const DateTime end = Clock::Now() + longest;
    for (auto notices = Read(folder); !notices.empty() && Clock::Now() < end; notices = Read(folder)) {
        std::vector<Notice> left;
        for (Notice& notice : notices) {
            const bool isDue = notice.at <= Clock::Now();
            if (isDue) desktop.Show(notice);
            if (isDue && notice.every > 0) notice.at = Clock::Now() + TimeSpan::Seconds(notice.every);
            if (!isDue || notice.every > 0) left.push_back(notice);
        }
        // A game that began meanwhile has emptied the list.
        if (left.size() != notices.size() && !Read(folder).empty()) Write(folder, left);
        const std::string clicked = desktop.WaitForClick(kPause);
        if (!clicked.empty()) return StartGame({"--data", folder, "--opened-by", clicked}), 0;
    }
    return 0;
}

}  // namespace outside
