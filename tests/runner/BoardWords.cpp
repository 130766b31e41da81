/*
 * Lets cases set up, change and check the board through words, each a function that takes the JSON
 * written beside it. The words for before the start edit the saved PlayerData, while steps and
 * expectations work on the live cells through AreaManager. Other functions find places to tap,
 * look for misplaced items at rest and offer random gains. kBoard at the end hands them all to the
 * runner, which reports what they throw as a difference unless the case is forgiving.
 */
#include <map>

#include "game/board/cells/AreaManager.h"
#include "game/board/items/BaseItem.h"
#include "game/board/movement/ItemMovementHelper.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/save/DataManager.h"
#include "game/core/scenes/LoadingView.h"
#include "game/presentation/effects/Give.h"
#include "game/producers/castles/LargeItem.h"
#include "tests/runner/Words.h"

// The words of the board: cells are "A/C" (cell C of area A) or a bare number (area 1), items are [chain, level].

using namespace com::brenk::merge_game;

namespace {

struct Address {
    int area = 1;
    int cell = 0;
};

// 12 gives area 1, cell 12, and "8/3" gives area 8, cell 3. For the text "12" sscanf has already
// put 12 into the area when it fails at the slash, so the whole address is written anew.
Address AddressOf(const Json& written) {
    Address address;
    if (written.IsNumber()) return {1, written.Int()};
    if (std::sscanf(written.Text().c_str(), "%d/%d", &address.area, &address.cell) != 2)
        address = {1, std::atoi(written.Text().c_str())};
    return address;
}

// Null where there is no board or no such cell; steps that can't go on without one use TheCell,
// which throws.
BaseCell* CellAt(const Json& written) {
    const Address address = AddressOf(written);
    auto* board = AreaManager::Instance.Get();
    return board ? board->FindCell(address.area, address.cell) : nullptr;
}

BaseCell& TheCell(const Json& written) {
    BaseCell* cell = CellAt(written);
    return cell ? *cell : throw std::runtime_error(Text("there is no cell ", written.Write()));
}

// "3-5" names the cells 3, 4 and 5 of the first area, "8/3-5" those of area 8, each with the same item.
Json Each(const Json& items) {
    Json each = items;  // with their line in the case, which is told when something differs
    each.MakeMap().clear();
    for (const auto& [cells, written] : items.AsMap()) {
        const Json item(Json::List{ChainOf(written[0]), written[1]});
        // Without a slash, find gives the largest size_t, and adding one wraps around to 0: the
        // numbers then start at the beginning, and the prefix is empty.
        const size_t slash = cells.find('/') + 1;  // 0: none
        int first = 0, last = 0;
        // "8/3-5" gives "8/3", "8/4" and "8/5". A single "5" is kept as it stands, and as last is
        // still 0 then, the loop below adds nothing.
        if (std::sscanf(cells.c_str() + slash, "%d-%d", &first, &last) != 2) each[cells] = item;
        for (int cell = first; cell > 0 && cell <= last; ++cell) each[Text(cells.substr(0, slash), cell)] = item;
    }
    return each;
}

// --- Before: which board, and what stands on it ---

void ChooseBoard(const Json& name) {
    std::string scene = name.Text();
    scene[0] = char(std::toupper(scene[0]));
    if (!Content::Has("scenes/cases/" + scene)) throw std::runtime_error(Text("there is no board ", name.Write()));
    Settings::SetText("LastLoadedSceneName", "cases/" + scene);
}

// Finds the saved record of a cell or makes an unlocked one. Callers change the result after it
// was saved, so data has to hold this very object and not a copy.
std::shared_ptr<CellConfig> RecordOf(PlayerData& data, const Json& cell) {
    const Address address = AddressOf(cell);
    auto config = data.GetCellData(address.area, address.cell);
    if (config) return config;
    config = std::make_shared<CellConfig>();
    config->isCellLock = false;
    data.SaveCellData(address.area, address.cell, config);
    return config;
}

PlayerData ReadRecord() {
    PlayerData data;
    FromText(Settings::GetText("PlayerData"), data);
    return data;
}

// Reads the whole record, changes it and writes it back, as BlockCells does, so either word keeps
// what the other has put there.
void PutItems(const Json& items) {
    PlayerData data = ReadRecord();
    const Json each = Each(items);
    for (const auto& [cell, item] : each.AsMap())
        RecordOf(data, cell)->itemData = FieldMap{{"Level", item[1]}, {"ItemID", item[0]}};
    Settings::SetText("PlayerData", data.ToPieces());
}

void BlockCells(const Json& cells) {
    PlayerData data = ReadRecord();
    for (const Json& cell : cells.AsList()) RecordOf(data, cell)->isCellLock = true;
    Settings::SetText("PlayerData", data.ToPieces());
}

// --- Steps ---

void RemoveItem(const Json& cell) { TheCell(cell).RemoveItem(nullptr, 0); }

void AddItem(const Json& with) {
    BaseCell& cell = TheCell(with[0]);
    cell.AddItem(ChainOf(with[1]), with[2].Int());
    // Whether an item is a large one shows only once it has been made, so the check follows the
    // adding.
    if (dynamic_cast<LargeItem*>(cell.Item()))
        throw std::runtime_error("what covers several cells comes with its land");
}

void FillBoard(const Json& item) {
    for (auto& area : AreaManager::Instance->GetAreas())
        for (auto& cell : area->Cells())
            if (cell->IsFree()) cell->AddItem(ChainOf(item[0]), item[1].Int());
}

void GiveItem(const Json& with) {
    AreaManager::Instance->AddItemNearbyCell(TheCell(with[0]), ChainOf(with[1]), with[2].Int(), 0, with[3].Bool());
}

void ChangeItem(const Json& with) { FromJson(with[1], *TheCell(with[0]).Item()); }

// Stands in for another item and can't be moved.
class RootedItem : public BaseItem {
public:
    // Joins the other item on the same object and takes over its looks, kind and level. The cell
    // is told last, when this item is ready to be found there.
    void StandFor(const BaseItem& other) {
        animationConfig = object.GetBelow<BaseAnimationConfig>();
        vfx = other.Vfx();
        SetKind(other.MyItemID(), other.Level());
        InitItem(other.MyCell(), nullptr);
        other.MyCell().PutItem(this);
    }
    bool CanMoveItem() const override { return false; }
    FIELDS_OF(BaseItem)
};
REGISTER(RootedItem)

void RootItem(const Json& cell) {
    const BaseItem& item = *TheCell(cell).Item();
    item.object.Add<RootedItem>().StandFor(item);
}

void UseKey(const Json& from) { AreaManager::Instance->HealArea(CellAt(from)->object, {}); }

// --- Expectations: exactly these items, and nothing else on the board ---

void ExpectItems(const Json& written) {
    const Json items = Each(written);
    Json found(Json::Map{});
    for (auto& area : AreaManager::Instance->GetAreas()) {
        for (auto& cell : area->Cells()) {
            // A large item is found in each cell that it covers, but counts only in the one that
            // it calls its own.
            if (!cell->HasItem() || &cell->Item()->MyCell() != cell.Get())
                continue;  // a large one has a cell of its own
            // Names are built as Each leaves them, bare in area 1 and "8/3" elsewhere, or equal
            // cells wouldn't match.
            const std::string name =
                area->AreaId() == 1 ? Text(cell->CellId()) : Text(area->AreaId(), "/", cell->CellId());
            found[name] = Json::List{cell->Item()->MyItemID(), cell->Item()->Level()};
        }
    }
    Expect("what lies on the board", items, found);
    // Catches items that the case doesn't name: with one written and two found, the sizes 1 and 2
    // differ.
    if (found.AsMap().size() > items.AsMap().size()) Differs("what lies on the board", items, found);
}

void ExpectBlocked(const Json& cells) {
    Json blocked{Json::List()};
    for (auto& area : AreaManager::Instance->GetAreas())
        for (auto& cell : area->Cells())
            if (cell->IsBlock()) blocked.MakeList().push_back(cell->CellId());
    Expect("the blocked cells", cells, blocked);
}

void ExpectOpenAreas(const Json& ids) {
    Json open{Json::List()};
    for (auto& area : AreaManager::Instance->GetAreas())
        if (area->IsAreaUnlock()) open.MakeList().push_back(area->AreaId());
    Expect("the open areas", ids, open);
}

Counted CountedNamed(const std::string& name) {
    static const std::map<std::string, Counted> kNames = {{"coins", Counted::Coins},
                                                          {"gems", Counted::Gems},
                                                          {"keys", Counted::Keys},
                                                          {"energy", Counted::Energy},
                                                          {"xp", Counted::Experience}};
    // An unknown name throws here, which ends the word early.
    return kNames.at(name);
}

// What is earned flies to its counters from the middle of the board.
void Earn(const Json& amounts) {
    for (const auto& [name, amount] : amounts.AsMap())
        Give(CountedNamed(name), amount.Int(), AreaManager::Instance->object);
}

void Spend(const Json& amounts) {
    for (const auto& [name, amount] : amounts.AsMap()) CurrencyOf(CountedNamed(name)).Add(-amount.Int());
}

void ExpectCurrencies(const Json& amounts) {
    // "level" is no currency and is missing from CountedNamed, so it has to be told apart before
    // that is asked.
    for (const auto& [name, amount] : amounts.AsMap())
        Expect(name, amount,
               (name == "level" ? *Realm::Here().OwnExperience()->level : CurrencyOf(CountedNamed(name))).Value());
}

// --- At random ---

// What comes in raises levels, which open windows and begin lessons, whatever else is going on.
Json EarnSomething(Dice& dice) {
    // "xp" stands here twice and so comes in two of six draws. Without a board the result is null,
    // and another idea is drawn.
    const char* kinds[] = {"coins", "gems", "keys", "energy", "xp", "xp"};
    return AreaManager::Instance ? Step("earn", Step(dice.Pick(kinds), 1 + dice.Below(80))) : Json();
}

// --- At rest: each item is seen where its cell is ---

std::string Astray(const BaseItem& item) {
    // Tells the first thing that is wrong with an item, ending in "; " so that ItemsAstray can
    // string the findings together; empty means all is well.
    const BaseCell& cell = item.MyCell();
    const SpriteRenderer* picture = item.ItemSprite();
    const std::string name =
        Text("the item ", item.MyItemID(), ",", item.Level(), " of cell ", cell.MyArea().AreaId(), "/", cell.CellId());
    // Objects are compared, not items, because a RootedItem lies in the cell in place of another
    // item on the same object.
    if (!cell.HasItem() || &cell.Item()->object != &item.object) return name + " is still seen; ";
    const auto isNear = [](vec3 a, vec3 b) { return Distance(a, b) < 0.01f; };
    if (!isNear(item.object.Position(), cell.Position()))
        return Text(name, " is seen at ", ToJson(item.object.Position()).Write(), "; ");
    if (!isNear(item.object.LocalScale(), vec3(1)))
        return Text(name, " has the size ", item.object.LocalScale().x, "; ");
    if (picture && !isNear(picture->object.LocalPosition(), vec3(0))) return name + " stands beside itself; ";
    if (picture && !isNear(picture->object.LocalScale(), vec3(1))) return name + " is squashed; ";
    return {};
}

std::string ItemsAstray() {
    std::string all;
    for (const auto& item : Scenes::All<BaseItem>()) all += Astray(*item);
    return all;
}

// Finds the cell of an item by the term of the item's name.
const BaseCell* CellWith(const std::string& name) {
    // Items on blocked cells are passed over, and of several with the same name the first one
    // counts.
    for (const BaseItem* item : Ask(&AreaManager::GetAllItems))
        if (!item->MyCell().IsBlock() &&
            ResourceManager::Instance->GetItemName(item->MyItemID(), item->Level()) == name)
            return &item->MyCell();
    return nullptr;
}

// Whether a finger there means what lies on the cell, and not something else that is seen before it.
bool IsMeantAt(vec2 at, const BaseCell& cell) {
    const auto* hand = Ask(&ItemMovementHelper::ItemMovement);
    // Without a helper to ask, the cell itself is taken as meant.
    const BaseCell* meant = hand ? hand->CellToPick(Camera::Main()->ScreenToWorld(vec3(at, 0))) : &cell;
    // Items are compared, not cells, so any cell of a large item will do.
    return meant && meant->Item() == cell.Item();
}

// The middle of a cell, or a point beside it where something else is seen before the middle.
std::optional<vec2> CellOnScreen(const Json& place) {
    // A number or a text with a slash is an address; any other text, even "12", is looked up as
    // the name of an item.
    const bool isNumbered = place.IsNumber() || place.Text().find('/') != std::string::npos;
    const BaseCell* cell = isNumbered ? CellAt(place) : CellWith(place.Text());
    const Camera* camera = Camera::Main();
    if (!cell || !camera) return {};
    // The middle is tried first, then three points 0.3 away from it. If none of them means this
    // cell, the middle is returned all the same.
    for (const vec3 beside : {vec3(0), vec3(0.3f, 0, 0.3f), vec3(-0.3f, 0, -0.3f), vec3(-0.3f, 0, 0.3f)}) {
        const vec2 at(camera->WorldToScreen(cell->Position() + beside));
        if (IsMeantAt(at, *cell)) return at;
    }
    return vec2(camera->WorldToScreen(cell->Position()));
}

// A case waits for this before its first step, though not for ever. A missing catalogue or loading
// view counts as nothing being loaded.
bool IsBoardInHand() {
    auto* catalogue = ResourceManager::Instance.Get();
    auto* loading = catalogue ? catalogue->GetLoadingView() : nullptr;
    return EventSystem::IsInputOn() && !(loading && loading->IsActive());
}

// "items" and "blocked" stand in two tables: at the top of a case they set up the board, under
// "expect" they check it. The gift has weight 2 and is drawn only for an Islander.
const AddWords kBoard({
    .before = {{"board", ChooseBoard}, {"items", PutItems}, {"blocked", BlockCells}},
    .steps = {{"add", AddItem},
              {"fill", FillBoard},
              {"give", GiveItem},
              {"remove", RemoveItem},
              {"change item", ChangeItem},
              {"root", RootItem},
              {"key", UseKey},
              {"earn", Earn},
              {"spend", Spend}},
    .expectations = {{"items", ExpectItems},
                     {"open", ExpectOpenAreas},
                     {"blocked", ExpectBlocked},
                     {"currencies", ExpectCurrencies}},
    .ready = {IsBoardInHand},
    .atRest = {ItemsAstray},
    .places = {CellOnScreen},
    .gifts = {{2, EarnSomething}},
});

}  // namespace
