#pragma once

#include <string>

// Pictures of whatever somebody sees for the first time: each window, each step of the tutorial, new land.
namespace stations {

void TakePicturesTo(const std::string& folder);  // from now on

void Pass();  // looks whether there is something new
void Pass(const std::string& name);

}  // namespace stations
