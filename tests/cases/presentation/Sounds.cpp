#include "tests/runner/Words.h"

using namespace engine;

namespace {

// What the game has played since this was last expected, in alphabetical order. Music doesn't count: it plays all the
// time.
void ExpectHeard(const Json& expected) {
    static double askedAt = -1;
    Json::List heard;
    for (const std::string& file : Content::List("sounds"))
        for (const auto& entry : Content::Read(file).AsMap())
            if (Sounds::PlayedAt(entry.first) > askedAt && !Sounds::IsLooping(entry.first))
                heard.push_back(entry.first);
    std::ranges::sort(heard, [](const Json& one, const Json& other) { return one.Text() < other.Text(); });
    askedAt = Clock::RealTime();
    Expect("heard", expected, heard);
}

const AddWords kSounds({.expectations = {{"heard", ExpectHeard}}});

}  // namespace
