#include "engine/data/DidYouMean.h"

#include <algorithm>
#include <cctype>
#include <utility>

#include "engine/app/Log.h"

namespace engine {

namespace {

std::string_view WithoutFolders(std::string_view name) { return name.substr(name.rfind('/') + 1); }

// How many letters must be changed, added or left out to make one of the other. Small and capital ones are alike.
size_t Difference(std::string_view one, std::string_view other) {
    std::vector<size_t> row(other.size() + 1);
    for (size_t i = 0; i <= other.size(); ++i) row[i] = i;
    for (size_t i = 0; i < one.size(); ++i) {
        size_t corner = std::exchange(row[0], i + 1);
        for (size_t j = 0; j < other.size(); ++j) {
            const bool isSame = std::tolower(uint8_t(one[i])) == std::tolower(uint8_t(other[j]));
            const size_t least = std::min({row[j] + 1, row[j + 1] + 1, corner + !isSame});
            corner = std::exchange(row[j + 1], least);
        }
    }
    return row.back();
}

}  // namespace

// A file may be called rightly and looked for in the wrong folder, and a name may lack its end.
std::string DidYouMean(std::string_view name, const std::vector<std::string>& known) {
    const std::string_view last = WithoutFolders(name);
    const size_t most = std::min(last.size(), std::max<size_t>(3, last.size() / 3 + 1));
    std::pair<size_t, long> least{most, 0};  // letters of the name, then how early its folder differs
    const std::string* likeliest = nullptr;
    for (const std::string& one : known) {
        const std::string_view other = WithoutFolders(one);
        const bool isBeginning = last.size() > 3 && other.starts_with(last);
        const std::pair difference{isBeginning ? most - 1 : Difference(last, other),
                                   name.end() - std::ranges::mismatch(name, one).in1};
        if (difference >= least) continue;
        least = difference;
        likeliest = &one;
    }
    return likeliest ? Text("; did you mean \"", *likeliest, "\"?") : "";
}

}  // namespace engine
