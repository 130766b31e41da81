/*
 * Checks the process that shows scheduled notices while the game is closed, on a message bus
 * started for this test alone. The test schedules notices in a temporary folder, forks a process
 * that calls LocalNotices::Remind on it, and plays the desktop itself: Player answers the calls
 * that arrive and sends the signals of a click or a dismissal. What Remind returned comes back as
 * the exit code of the fork. A Session has to exist before a Player does, since the address of the
 * bus travels through the environment.
 */
#include <gtest/gtest.h>
#include <sys/wait.h>
#include <systemd/sd-bus.h>
#include <unistd.h>

#include <csignal>
#include <thread>

#include "outside/local/LocalNotices.h"
#include "tests/runner/Processes.h"

using namespace engine;
using outside::LocalNotices;

namespace {

constexpr const char *kName = "org.freedesktop.Notifications", *kPath = "/org/freedesktop/Notifications";

// A session of a desktop, with nothing in it yet.
class Session {
public:
    Session() {
        // With --fork the command ends as soon as the bus runs in the background, so pclose
        // doesn't wait for the whole session.
        FILE* daemon = popen("dbus-daemon --session --fork --print-address=1 --print-pid=1", "r");
        char address[200] = "";
        if (daemon && std::fscanf(daemon, "%199s %d", address, &process) == 2)
            setenv("DBUS_SESSION_BUS_ADDRESS", address, 1);
        if (daemon) pclose(daemon);
    }
    ~Session() { End(); }
    Session(const Session&) = delete;
    Session& operator=(const Session&) = delete;

    bool IsThere() const { return process > 0; }
    void End() {
        // The process is forgotten before it is signalled, so the destructor doesn't signal the
        // same number again after a test has called End.
        if (process > 0) kill(std::exchange(process, 0), SIGTERM);
    }

private:
    int process = 0;
};

// What shows notices on that desktop, and the player in front of it.
class Player {
public:
    std::vector<std::string> seen;

    Player() {
        sd_bus_open_user(&bus);
        // The bus keeps this pointer and hands it to OnCall as self, so a Player has to stay where
        // it was made.
        sd_bus_add_object(bus, nullptr, kPath, OnCall, this);
        sd_bus_request_name(bus, kName, 0);
    }
    ~Player() { sd_bus_flush_close_unref(bus); }
    Player(const Player&) = delete;
    Player& operator=(const Player&) = delete;

    // Looks at the desktop until so much was seen.
    std::vector<std::string> Watch(size_t count) {
        // Only turns that find nothing to do are counted, each waiting a tenth of a second at
        // most: 600 of them make up to a minute.
        for (int tenths = 0; tenths < 600 && seen.size() < count;)
            if (sd_bus_process(bus, nullptr) == 0) sd_bus_wait(bus, 100'000), ++tenths;
        return std::exchange(seen, {});
    }
    // The signal has to be on its way before the test goes on to Ending, which blocks this thread
    // and leaves the bus unattended.
    void Click(uint32_t id) { sd_bus_emit_signal(bus, kPath, kName, "ActionInvoked", "us", id, "default"), Flush(); }
    void Dismiss(uint32_t id) { sd_bus_emit_signal(bus, kPath, kName, "NotificationClosed", "uu", id, 2), Flush(); }

private:
    void Flush() { sd_bus_flush(bus); }

    static int OnCall(sd_bus_message* call, void* self, sd_bus_error*) {
        auto& player = *static_cast<Player*>(self);
        if (sd_bus_message_is_method_call(call, kName, "Notify")) {
            const char *game, *icon, *title, *text;
            uint32_t before = 0;
            sd_bus_message_read(call, "susss", &game, &before, &icon, &title, &text);
            player.seen.push_back(Text(title, " ", text));
            // Ids count up from 1 for as long as this Player lives, and the test names its notices
            // by them.
            return sd_bus_reply_method_return(call, "u", ++player.last);
        }
        player.seen.push_back(sd_bus_message_get_member(call));
        return sd_bus_reply_method_return(call, "");
    }

    sd_bus* bus = nullptr;
    uint32_t last = 0;
};

class NoticesTest : public testing::Test {
protected:
    NoticesTest() { Settings::SetFolder(folder.path); }
    ~NoticesTest() override { Settings::SetFolder(""); }

    static void Schedule(const std::string& name, double seconds) {
        outside::Notice notice;
        notice.name = name;
        notice.title = name + "!";
        notice.text = "Come.";
        notice.at = Clock::Now() + TimeSpan::Seconds(seconds);
        LocalNotices().Schedule(notice);
    }
    // Since when the scheduled notices wait.
    DateTime Begun() const {
        DateTime begun;
        begun.ReadFrom(Json::Parse(ReadFile((folder.path / "notices.json").string()).value_or("{}"))["begun"]);
        return begun;
    }
    // The process that waits while the game is closed.
    void Begin() { Begin(Begun()); }
    void Begin(DateTime begun) {
        std::this_thread::sleep_for(std::chrono::milliseconds(20));
        reminder = fork();
        if (reminder != 0) return;
        // Should Remind hang, the alarm kills the process after 120 seconds, and Ending gives -1
        // because it didn't exit by itself.
        alarm(120);
        const std::string clicked = LocalNotices::Remind(folder.path, begun);
        // Leaves without running destructors, or the child would take the parent's temporary
        // folder away.
        _exit(clicked.empty() ? 0 : clicked == "Dish" ? 1 : 2);
    }
    int Ending() const {
        int ending = 0;
        waitpid(reminder, &ending, 0);
        return WIFEXITED(ending) ? WEXITSTATUS(ending) : -1;
    }

    const TemporaryFolder folder;
    pid_t reminder = 0;
};

}  // namespace

TEST_F(NoticesTest, CallOnTheDesktopWhileTheGameIsClosed) {
    Session session;
    ASSERT_TRUE(session.IsThere());
    Schedule("House", 0);
    Begin();
    EXPECT_EQ(Ending(), 0) << "waits where nobody shows notices";

    Player player;
    Begin();
    EXPECT_EQ(player.Watch(1), std::vector<std::string>{"House! Come."});
    player.Dismiss(1);
    EXPECT_EQ(Ending(), 0) << "the last one is gone";

    Schedule("Dish", 0);
    Schedule("Energy", 3600);
    Begin();
    player.Watch(2);
    player.Dismiss(2);
    // The first notice had id 1, so the two shown now bear 2 and 3; a click on 3 has to come back
    // as "Dish", which is exit code 1.
    player.Click(3);
    EXPECT_EQ(Ending(), 1) << "the game begins, and knows by which";

    Begin();
    player.Watch(2);
    LocalNotices().CancelAll();
    player.Dismiss(1);  // an old one: something to wake up for
    EXPECT_EQ(player.Watch(2), std::vector<std::string>(2, "CloseNotification")) << "the player is back";
    EXPECT_EQ(Ending(), 0);

    Schedule("House", 0);
    const DateTime before = Begun();
    LocalNotices().CancelAll();
    Schedule("Energy", 3600);
    // The process gets the time from before CancelAll, so it must end at once although "Energy" is
    // still an hour away.
    Begin(before);
    EXPECT_EQ(Ending(), 0) << "he has come and gone again since, and another process waits";

    Begin();
    std::this_thread::sleep_for(std::chrono::milliseconds(300));
    session.End();
    EXPECT_EQ(Ending(), 0) << "the player has logged out";
}
