/*
 * Opens, closes and inspects the game's windows for test cases, and finds places on the screen by
 * the texts shown there. Show first looks for a function in kNeedMore that passes arguments on,
 * and otherwise calls the plain Show of the view whose class has the given name. The expectations
 * and the checks at rest read the same HideCalled flag: a view counts as open as long as it is
 * false. TapButton and ShowView make random steps out of the same words that a written case uses.
 * kViews at the end ties each function to its word.
 */
#include "game/board/cells/AreaManager.h"
#include "game/board/info/AreaToastMessageView.h"
#include "game/board/items/BaseItem.h"
#include "game/board/merge/MergePopup.h"
#include "game/core/popups/InfoView.h"
#include "game/core/popups/MessageView.h"
#include "game/core/popups/QuitView.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/scenes/LoadingView.h"
#include "game/core/scenes/SceneLoadingView.h"
#include "game/core/scenes/SceneManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/GlobalUIManager.h"
#include "game/events/StageCompletePopUp.h"
#include "game/goals/tutorial/TutorialView.h"
#include "game/hud/MainView.h"
#include "game/hud/levelup/LevelUpView.h"
#include "game/hud/topbar/TopbarView.h"
#include "game/presentation/effects/BubbleFxView.h"
#include "game/presentation/effects/VFXView.h"
#include "game/producers/mines/MineUnlockView.h"
#include "tests/runner/Words.h"

// Windows: "show" opens one, "view" and "toast" tell what is open. What a window says can be tapped by its text.

using namespace com::brenk::merge_game;

namespace {

// The scene's own view of a class, or else that of the boot scene.
template <class View> View& The() {
    View* view = GameplayUIManager::Find<View>();
    if (!view) view = GlobalUIManager::Find<View>();
    return view ? *view : throw std::runtime_error("no scene has such a view");
}

// --- Windows that need to be told something: ["InfoView", "Title", "Message"] ---

void ShowInfo(const Json& with) { The<InfoView>().Show(with[1].Text(), with[2].Text(), true); }

void ShowQuit(const Json&) {
    auto& view = The<QuitView>();
    // The action handed over is the view's own Hide, so nothing here ends the program.
    view.Show("Quit", "Are you sure you want to quit playing?", {&view, &BaseView::Hide});
}

// After the message come the buttons as they are to appear: "Red", "No", "Green", "Yes". One of them may have a price:
// "Blue", "Buy", 5.
void ShowMessage(const Json& with) {
    MessageButtons buttons;
    // The step looks at the third element: a number belongs to this button, while anything else
    // begins the next one. "Blue", "Buy", 5 moves on by 3; "Red", "No", "Green", "Yes" goes from 3
    // to 5 to 7 and ends there. For a last button without a price it looks past the end of the
    // list, and counts on finding no number there. A color without a text after it is dropped.
    for (size_t at = 3; at + 1 < with.AsList().size(); at += with[at + 2].IsNumber() ? 3 : 2) {
        const std::string& color = with[at].Text();
        // A color other than "Red" or "Green" gives a blue button, even a misspelt one.
        const auto type = color == "Red"     ? ButtonType::RedButton
                          : color == "Green" ? ButtonType::GreenButton
                                             : ButtonType::BlueButton;
        buttons.push_back({type, with[at + 1].Text(), {}, with[at + 2].Int()});
    }
    The<MessageView>().Show(with[1].Text(), with[2].Text(), true, buttons);
}

void ShowToast(const Json& with) {
    auto& view = The<ToastMessageView>();
    const float seconds = float(with[2].Number(1));
    // A text in fourth place is taken as a picture and chooses the other overload. The time before
    // it is 1 second if none is given, so a case that wants a picture has to fill the third place
    // too.
    with[3].IsText() ? view.Show(with[1].Text(), Picture(with[3].Text()), seconds)
                     : view.Show(with[1].Text(), seconds, true);
}

void ShowStage(const Json& with) {
    The<StageCompletePopUp>().Show(with[1].Int(), with[2].Int(), with[3].Int(), with[4].Int());
}

// Closes with a toast, so that a case sees whether the view calls back.
void ShowLevelUp(const Json& with) {
    auto& view = The<LevelUpView>();
    view.Show(with[1].Int(), {&view, [] { ToastMessageView::Tell("And on we go"); }});
}

// For the item on a cell.
void ShowMerge(const Json& with) {
    // The number is a cell of area 1. That cell must exist and hold an item, as both are
    // dereferenced unchecked.
    const BaseItem& item = *AreaManager::Instance->FindCell(1, with[1].Int())->Item();
    The<MergePopup>().Show(item.Render(), item);
}

void ShowMine(const Json& with) { The<MineUnlockView>().Show(with[1].Int()); }
void ShowBusy(const Json& with) { The<InGameLoadingView>().Show(with[1].Text()); }

// These get the whole list, with the view's name at index 0, so their own arguments begin at 1. A
// view that needs arguments must stand here, or else Show opens it without them.
const Words::Table kNeedMore{{"InfoView", ShowInfo},
                             {"QuitView", ShowQuit},
                             {"MessageView", ShowMessage},
                             {"ToastMessageView", ShowToast},
                             {"StageCompletePopUp", ShowStage},
                             {"LevelUpView", ShowLevelUp},
                             {"MergePopup", ShowMerge},
                             {"MineUnlockView", ShowMine},
                             {"InGameLoadingView", ShowBusy}};

void Show(const Json& with) {
    const std::string& name = with.IsList() ? with[0].Text() : with.Text();
    for (const auto& [known, show] : kNeedMore)
        if (known == name) return show(with);
    // Arguments after the name are ignored from here on. The first view of that class is shown,
    // and a name that nobody knows throws, so a misspelt case doesn't pass quietly.
    for (BaseView* view : Scenes::All<BaseView>())
        if (view->Class().name == name) return view->Show();
    throw std::runtime_error(Text("there is no view ", name));
}

void Hide(const Json& name) {
    // Hides each active view of that class. Unlike Show, it accepts a name that matches nothing.
    for (BaseView* view : Scenes::All<BaseView>())
        if (view->Class().name == name.Text() && view->IsActive()) view->Hide();
}

// Takes a window out of the scene: some boards have no such window.
void Without(const Json& name) {
    for (BaseView* view : Scenes::All<BaseView>())
        if (view->Class().name == name.Text()) view->object.Destroy();
}

// Nobody sets out again before he has arrived.
void Travel(const Json& scene) {
    // Holds on to the island being left, so that the loop can tell its end from the start of the
    // next one: waiting for just any AreaManager would stop at once at the old one. It plays on
    // until the old one is gone and a new one is there, for at most 300 frames of 1/60 second,
    // which is 5 seconds. After that it returns without complaint.
    const Ref<AreaManager> left = AreaManager::Instance;
    SceneManager::Instance->UnloadAndLoadScene(SceneManager::CurrentScene(), scene.Text());
    for (int frame = 0; (left || !AreaManager::Instance) && frame < 300; ++frame) player::Play(1 / 60.0f);
}

void BeginAnew(const Json&) {
    if (auto* scenes = SceneManager::Instance.Get()) scenes->RestartGame();
}

// --- Expectations ---

// Part of the screen, not a window.
bool IsAlwaysThere(const BaseView& view) {
    return dynamic_cast<const MainView*>(&view) || dynamic_cast<const TopbarView*>(&view) ||
           dynamic_cast<const VFXView*>(&view) || dynamic_cast<const BubbleFxView*>(&view) ||
           dynamic_cast<const AreaToastMessageView*>(&view) || dynamic_cast<const TutorialView*>(&view);
}

void ExpectViews(const Json& names) {
    Json open{Json::List()};
    // A view that is still fading out has had its Hide called and is left out already. The names
    // come in the order in which Scenes::All gives the views, and with none open the list is empty
    // rather than null.
    for (BaseView* view : Scenes::All<BaseView>())
        if (!view->HideCalled() && !IsAlwaysThere(*view)) open.MakeList().push_back(view->Class().name);
    Expect("the open views", names, open);
}

void ExpectToasts(const Json& texts) {
    Json seen{Json::List()};
    for (auto* toast : Scenes::All<ToastMessageWithImage>())
        if (toast->IsActive()) seen.MakeList().push_back(toast->messageText->text);
    Expect("the toasts", texts, seen);
}

void ExpectInput(const Json& isOn) { Expect("the input", isOn, EventSystem::IsInputOn()); }

// --- Places ---

bool NamesCell(const std::string& text) {
    int area = 0, cell = 0, length = 0;
    // %n stores how many characters were read, and comparing it with the size refuses trailing
    // text: "1/12" reads 4 of 4 and names a cell, "1/12 left" reads 4 of 9 and doesn't.
    return std::sscanf(text.c_str(), "%d/%d%n", &area, &cell, &length) == 2 && size_t(length) == text.size();
}

std::optional<vec2> TextOnScreen(const Json& text) {
    if (NamesCell(text.Text())) return {};  // not the counter that happens to say the same
    // The whole text must match, and the first active label that has it wins. A place that isn't a
    // text finds nothing.
    for (Label* label : Scenes::All<Label>())
        if (text.IsText() && label->IsActive() && label->text == text.Text()) return player::MiddleOf(label->object);
    return {};
}

// A text that stands in a row with another one, or an object there: ["Corn", "Sell"].
std::optional<vec2> ThingInRow(const Json& place) {
    if (!place.IsList() || place.AsList().size() != 2 || !place[1].IsText()) return {};
    for (const Label* label : Scenes::All<Label>()) {
        if (!label->IsActive() || label->text != place[0].Text()) continue;
        // Climbs from the label towards the root and stops at the first ancestor that has the
        // second thing below it, so the nearest row wins over a wider one. For "Corn", "Sell" that
        // is the button beside this corn, not one in another row. On each level a label's text is
        // tried before a child's name. If the climb finds nothing, the next label with the first
        // text gets its turn.
        for (const GameObject* row = label->object.Parent(); row; row = row->Parent()) {
            for (const Label* other : row->GetAllBelow<Label>())
                if (other->IsActive() && other->text == place[1].Text()) return player::MiddleOf(other->object);
            if (const GameObject* other = row->Child(place[1].Text())) return player::MiddleOf(*other);
        }
    }
    return {};
}

// --- At random ---

std::string PathOf(const GameObject& object) {
    std::string path = object.name;
    // Leaves out the topmost ancestor: an object c in b in the root a gives "b/c".
    for (const GameObject* at = object.Parent(); at && at->Parent(); at = at->Parent()) path = at->name + "/" + path;
    return path;
}

// Taps a button that can be seen and touched. Its path names it for a reader, unless that leads to another object.
Json TapButton(Dice& dice) {
    std::vector<Json> places;
    for (const Button* button : Scenes::All<Button>()) {
        const auto middle = button->IsActive() ? player::MiddleOf(button->object) : std::nullopt;
        if (!middle) continue;
        const auto touched = EventSystem::ObjectsAt(*middle);
        // The first object touched at the button's middle must belong to this very button;
        // otherwise something lies over it and a tap would go elsewhere.
        if (touched.empty() || touched.front()->GetAbove<Button>() != button) continue;
        const std::string path = PathOf(button->object);
        // The path is looked up again to prove it. If two objects share it and the other one is
        // found, the coordinates of the middle are used instead.
        places.push_back(Scenes::Find(path) == &button->object ? Json(path) : Json(Json::List{middle->x, middle->y}));
    }
    return places.empty() ? Json() : Step("tap", dice.Pick(places));
}

Json ShowView(Dice& dice) {
    static const Json views = Json::Parse(R"(["QuitView", "RemoveUsePopUp", ["InfoView", "Title", "Message"],
        ["ToastMessageView", "One"], ["ToastMessageView", "Two"], ["StageCompletePopUp", 2, 5, 10, 0],
        ["MessageView", "Title", "Message", "Red", "No", "Green", "Yes"], ["LevelUpView", 4]])");
    // QuitView stands for the whole list here: a scene whose own views lack it gets no window at
    // random.
    return GameplayUIManager::Find<QuitView>() ? Step("show", dice.Pick(views.AsList())) : Json();
}

Json StartWithinProgram(Dice&) { return AreaManager::Instance ? Step("begin anew", true) : Json(); }

float AlphaOf(const GameObject& object) {
    // Fading multiplies down the tree: a group at 0.5 inside another at 0.5 gives 0.25, so a
    // window can be invisible through an ancestor alone.
    float alpha = 1;
    for (const GameObject* at = &object; at; at = at->Parent())
        if (const Group* group = at->Get<Group>()) alpha *= group->alpha;
    return alpha;
}

// Compares what the flags say with what is on the screen, and returns the end of a sentence that
// begins with the class name, hence the leading blanks. The order matters: an active LoadingView
// is reported before the exceptions for permanent views and toasts can apply, and a view still on
// its way out is reported as moving before it is judged as seen or unseen.
std::string WrongWith(const BaseView& view) {
    if (dynamic_cast<const LoadingView*>(&view) && view.IsActive()) return " covers the game";
    if (IsAlwaysThere(view) || dynamic_cast<const ToastMessageView*>(&view)) return {};
    if (view.IsActive() && view.ShowCalled() && view.HideCalled()) return " still moves";
    // The limits of 0.9 leave room for an animation that ends just short of 1.
    const bool isSeen = view.IsActive() && AlphaOf(view.object) > 0.9f && view.object.LocalScale().x > 0.9f;
    if (!view.HideCalled() && !isSeen) return " counts as open, but isn't seen";
    return view.HideCalled() && isSeen ? " is seen, but doesn't count as open" : "";
}

std::string ViewsAstray() {
    for (const BaseView* view : Scenes::All<BaseView>())
        if (const std::string wrong = WrongWith(*view); !wrong.empty()) return view->Class().name + wrong;
    const BaseView* last = BaseView::LastOpenView();
    // The views may each be right while the shared count is not, so that is checked against the
    // last opened view as well.
    if (BaseView::IsAnyViewOpen() && !(last && last->IsActive())) return "a view counts as open that isn't there";
    return BaseView::IsBlockingViewOpen() && !BaseView::IsAnyViewOpen() ? "a closed view keeps touches away" : "";
}

std::string TouchesIgnored() { return EventSystem::IsInputOn() ? "" : "touches are ignored"; }

const AddWords kViews({
    .before = {},
    .steps = {{"show", Show}, {"hide", Hide}, {"without", Without}, {"travel", Travel}, {"begin anew", BeginAnew}},
    .expectations = {{"view", ExpectViews}, {"toast", ExpectToasts}, {"input", ExpectInput}},
    .atRest = {ViewsAstray, TouchesIgnored},
    .places = {TextOnScreen, ThingInRow},
    .ideas = {{8, TapButton}, {1, StartWithinProgram}},
    .gifts = {{2, ShowView}},
});

}  // namespace
