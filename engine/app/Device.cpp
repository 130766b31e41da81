/*
 * Copies the language codes out of SDL's list, which is then freed; without a list from SDL, the
 * result is empty.
 */
#include "engine/app/Device.h"

#include <SDL.h>

#include <memory>

namespace engine {

std::vector<std::string> Device::Languages() {
    const std::unique_ptr<SDL_Locale, void (*)(void*)> known(SDL_GetPreferredLocales(), SDL_free);
    std::vector<std::string> languages;
    for (const SDL_Locale* one = known.get(); one && one->language; ++one) languages.emplace_back(one->language);
    return languages;
}

}  // namespace engine
