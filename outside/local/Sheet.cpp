/*
 * Shows a window copied from a template and answers once: Choose and OnDestroyed both take the
 * callback out of `answer` before they call it, so the later one finds it empty.
 */
#include "outside/local/Sheet.h"

namespace outside {

REGISTER(Sheet)

Sheet& Sheet::Show(const std::string& file, CallbackWith<std::string> answer) {
    Sheet& sheet = *Template(file).Copy().Get<Sheet>();
    sheet.answer = std::move(answer);
    return sheet;
}

void Sheet::Say(const char* where, const std::string& words) {
    if (auto* place = object.Child(where)) place->Get<Label>()->text = translate(words);
}

void Sheet::Choose(std::string button) {
    // Taken before Destroy, or OnDestroyed could answer "Cancel" in place of the button.
    const auto tell = std::exchange(answer, {});
    object.Destroy();
    tell(button);
}

// Whichever sheet hears of the key, it is for the front one.
void Sheet::OnFrame() {
    if (!Touches::TakeBackKey()) return;
    Sheet& front = *Scenes::All<Sheet>().back();
    front.Choose(front.back);
}

void Sheet::OnDestroyed() { std::exchange(answer, {})("Cancel"); }

}  // namespace outside
