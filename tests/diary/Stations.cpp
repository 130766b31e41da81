/*
 * Saves a picture the first time a name comes up; the folder of pictures is itself the memory of
 * which names had their turn. The check without a name takes names from the last open view and the
 * tutorial message on screen, and passes them to the one with a name. Until a folder is given,
 * both return at once.
 */
#include "tests/diary/Stations.h"

#include <filesystem>

#include "game/core/views/BaseView.h"
#include "game/goals/tutorial/TutorialManager.h"
#include "game/goals/tutorial/TutorialMono.h"
#include "game/goals/tutorial/TutorialView.h"
#include "tests/runner/Words.h"

using namespace com::brenk::merge_game;

namespace stations {

namespace {
std::filesystem::path folder;  // none: no pictures are wanted
}

void TakePicturesTo(const std::string& wanted) {
    folder = wanted;
    std::filesystem::create_directories(folder);
}

void Pass() {
    if (folder.empty()) return;
    if (const BaseView* open = BaseView::LastOpenView()) Pass(open->object.name);
    const auto* lesson = Ask(&TutorialManager::CurrentTutorial);
    const auto* talk = lesson ? Scenes::First<TutorialMessageBoxSubView>() : nullptr;
    if (talk && talk->object.IsActiveInHierarchy())
        Pass(Text("tutorial ", lesson->TutorialId(), ".", lesson->CurrentStep()));
}

// The number in front tells in which order they came.
void Pass(const std::string& name) {
    if (folder.empty()) return;
    int taken = 0;
    for (const auto& picture : std::filesystem::directory_iterator(folder)) {
        if (picture.path().stem().string().ends_with(" " + name)) return;
        ++taken;
    }
    player::Play(0.7f);  // until all has arrived
    // Counting from 1001 keeps pictures in order when sorted by name: with two there, the next is
    // 1003.
    Screen::SavePicture(folder / Text(1001 + taken, " ", name, ".png"));
}

}  // namespace stations
