#pragma once

#include "outside/Door.h"

namespace outside {

// Content that comes later than the game itself.
class Bundles : public Referable {
public:
    static Bundles& Get();
    virtual void MissingBytes(const std::vector<std::string>& keys, Answer<int64_t> answer) = 0;
    virtual void Download(const std::string& key, Answer<> answer) = 0;
};

}  // namespace outside
