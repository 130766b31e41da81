#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace engine {

// For messages: which of the known names a misspelt one probably means, as `; did you mean "corn"?`. Nothing when none
// is like it.
std::string DidYouMean(std::string_view name, const std::vector<std::string>& known);

}  // namespace engine
