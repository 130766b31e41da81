#pragma once

#include "outside/Door.h"

namespace outside {

// What becomes of a film.
struct AdEvent {
    enum class What { Started, Loaded, LoadFailed, DisplayFailed, Displayed, Clicked, Hidden, Rewarded, Paid };

    std::string unit;
    What what = What::Started;
    int code = 0;
    double revenue = 0;  // in dollars, with `Paid`
};

// Shows films of others. A unit is a place for one of them.
class Ads : public Referable {
public:
    static Ads& Get();
    virtual void Start(const std::string& key, bool hasConsent) = 0;
    virtual void Load(const std::string& unit) = 0;
    virtual bool IsReady(const std::string& unit) = 0;
    virtual void Show(const std::string& unit) = 0;

    Listeners<AdEvent> events;  // always in a later frame than what led to them
};

}  // namespace outside
