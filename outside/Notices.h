#pragma once

#include "outside/Door.h"

namespace outside {

struct NoticeChannel {
    std::string id, name, description;
};

struct Notice {
    std::string name;                               // the same in all languages
    std::string title, text, smallIcon, largeIcon;  // what the player sees
    DateTime at;
    int every = 0;  // seconds until it comes again; 0: once
    FIELDS(name, title, text, smallIcon, largeIcon, at, every)
};

// Reminds the player of the game while it is closed.
class Notices : public Referable {
public:
    static Notices& Get();
    virtual void OpenChannel(const NoticeChannel& channel) = 0;
    virtual void CloseChannel(const std::string& id) = 0;
    virtual void Schedule(const Notice& notice) = 0;
    virtual void CancelAll() = 0;
    virtual std::string OpenedBy() = 0;  // the name of the notice that started the game, told once; empty: none did
};

}  // namespace outside
