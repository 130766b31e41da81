#pragma once

#include "outside/Notices.h"

namespace outside {

// Notices on the desktop. While the game is closed a small process waits for their time. It ends when the game is back,
// when its last notice is gone, after two weeks, or at once where there is no desktop.
class LocalNotices : public Notices {
public:
    void OpenChannel(const NoticeChannel& channel) override;
    void CloseChannel(const std::string& id) override;
    void Schedule(const Notice& notice) override;
    void CancelAll() override;
    std::string OpenedBy() override { return std::exchange(Device::openedBy, {}); }

    static std::vector<Notice> Scheduled();

    // What that process does: merge-game --remind FOLDER BEGUN, for the notices that wait since then and no newer ones.
    // The name of the notice that was clicked; empty: none was.
    static std::string Remind(const std::string& folder, DateTime begun);
};

}  // namespace outside
