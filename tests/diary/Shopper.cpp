#include "tests/diary/Shopper.h"

#include "game/board/cells/AreaManager.h"
#include "game/board/items/BaseItem.h"
#include "game/board/unlock/GemAreaUnlocker.h"
#include "game/core/save/DataManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/characters/CharacterManager.h"
#include "game/meta/feeding/MetaFeedManager.h"
#include "game/shop/balloons/BalloonHelper.h"
#include "game/shop/balloons/SpecialOfferPopUp.h"
#include "game/shop/energy/EnergyShopManager.h"
#include "game/shop/energy/EnergySlots.h"
#include "game/shop/filmclub/AdPassView.h"
#include "game/shop/market/ItemBuyConformationView.h"
#include "game/shop/market/MarketManager.h"
#include "game/shop/market/MarketSlotView.h"
#include "game/shop/market/MarketView.h"
#include "game/shop/piggybank/PiggyBankManager.h"
#include "game/shop/pixies/AdPixiRewardView.h"
#include "game/shop/pixies/PixiHelper.h"
#include "tests/diary/Hands.h"

using namespace com::brenk::merge_game;

namespace {

constexpr float kTurn = 8;            // seconds that a wheel takes, and its present
constexpr float kFilm = 9;            // seconds
constexpr int kTired = 25;            // energy: who has less likes to nap
constexpr int kRich = 1000;           // coins: who has less doesn't buy a long nap
constexpr int kGemsForBalloon = 200;  // who has fewer buys nothing from it
constexpr int kMuchDew = 60;          // drops: who has more needs no other well
constexpr int kSpare = 10;            // who has less than so many times the price buys only what he needs now

// Nobody buys more sleepers while blankets lie about that he hasn't looked under.
bool AreSleepersWanted() {
    constexpr int kEnough = 5;
    const auto isBlanket = [chain = ChainOf("Blankets")](auto* item) { return item->MyItemID() == chain; };
    return std::ranges::count_if(AreaManager::Instance->GetAllItems(), isBlanket) < kEnough;
}

// Whether the market has something that a wish asks for.
bool IsWishForSale() {
    const auto isForWish = [](const MarketGoods& goods) { return goods.slot->isForWish && !goods.IsSoldOut(); };
    auto* market = MarketManager::Instance.Get();
    return market && std::ranges::any_of(market->GetItemTabData(MarketTabType::Special), isForWish);
}

// What a wish asks for, then heroes and sleepers. Whoever has plenty, and saves for no wish, also buys for the castle
// and the book.
bool IsWanted(const MarketGoods& goods) {
    if (goods.IsSoldOut()) return false;
    const int price = goods.Coins(), purse = DataManager::Coin().Value();
    if (goods.slot->isForWish) return purse >= price;
    if (Shopper::use == Shops::None) return false;
    if (goods.IsFree()) return Shopper::use != Shops::Gifts || goods.itemId != ChainOf("FilmBox");  // a film opens it
    if (price == 0 || Shopper::use == Shops::Gifts) return false;
    if (goods.itemId == ChainOf("DewWells") && Ask(&MetaFeedManager::Dew) > kMuchDew) return false;
    if (goods.tab == MarketTabType::MetaItem && !AreSleepersWanted()) return false;
    if (goods.tab == MarketTabType::MetaItem || Ask(&CharacterManager::IsCharacterItem, goods.itemId))
        return purse >= price;
    return goods.tab != MarketTabType::Ingredients && purse >= kSpare * price && !IsWishForSale();
}

// Cells. The Snoring Island is small.
int RoomForThings() { return Shopper::use == Shops::Gifts || Realm::Here().Island() == GameType::MetaGame ? 5 : 30; }

bool IsSavingForLand() {
    return std::ranges::any_of(AreaManager::Instance->GetAreas(), [](auto& area) {
        return !area->IsAreaUnlock() && dynamic_cast<const GemAreaUnlocker*>(&area->Unlocker());
    });
}

}  // namespace

// A film in each visit, and two in the morning.
Shopper::Shopper() : films(use != Shops::Films ? 0 : Clock::Now().Hour() < 12 ? 2 : 1) {}

// Naps come last, for who has worked.
bool Shopper::GoShopping(int room) {
    constexpr void (Shopper::*kShops[])() = {&Shopper::Savings, &Shopper::Market, &Shopper::Street, &Shopper::Naps};
    if (use == Shops::None) {  // only looks whether the market has what a wish asks for
        if (next > 0 || !IsWishForSale()) return false;
        next = 1;
    } else if (room >= RoomForThings() && MeetVisitor()) {
        return true;
    }
    if (next == std::size(kShops)) return false;
    if (kShops[next] == &Shopper::Naps && CurrencyOf(Counted::Energy).Value() > kTired) return false;
    if (kShops[next] == &Shopper::Market && room < RoomForThings()) return ++next, false;
    books.EnterShop();
    (this->*kShops[next++])();
    for (int windows = 0; windows < 8 && hands::AnswerWindow(); ++windows) player::Play(0.5f);
    books.LeaveShop();
    return true;
}

// The first pig is free.
void Shopper::Savings() {
    const auto* pig = PiggyBankManager::Instance.Get();
    if (!pig || pig->IsTutorialComplete() || !pig->IsPiggyBankFull() || !hands::PressButton("PiggyBank")) return;
    player::Play(1);
    for (const char* button : {"openButton", "openButton", "collectButton"})
        if (hands::PressButton(button)) player::Play(4);
}

// Many coins are spent only once a question is answered.
static bool Agree() {
    const auto* question = GameplayUIManager::Find<ItemBuyConformationView>();
    if (!question || !question->IsActive()) return true;
    player::Play(0.5f);
    const bool isBought = hands::PressButton("buyButton", &question->object);
    player::Play(1);
    return isBought;
}

void Shopper::Market() {
    if (!hands::PressButton("Market")) return;
    player::Play(1);
    const auto& market = GameplayUIManager::Find<MarketView>()->object;
    for (const MarketTab* tab : market.GetAllActiveBelow<MarketTab>()) {
        if (!hands::TapOn(*tab)) return;
        player::Play(0.5f);
        const auto all = market.GetAllActiveBelow<MarketSlotView>();
        const std::vector<Ref<const MarketSlotView>> slots(all.begin(), all.end());  // some go when one is bought
        for (const auto& slot : slots)
            for (int bought = 0; bought < 3 && slot && IsWanted(slot->Goods()); ++bought) {
                const char* button = slot->Goods().IsFree() ? "claimButton" : "buyButton";
                if (!hands::PressButton(button, &slot->object) || !Agree()) break;
            }
    }
    player::Play(1);
}

void Shopper::Naps() {
    if (!hands::PressButton("Energy")) return;
    player::Play(1);
    const auto card = [](const auto* slot) { return slot ? &slot->object : nullptr; };
    const bool isCheap = EnergyShopManager::Instance->AdvancePackBuyCount() == 0;
    if (const auto* nap = card(Scenes::First<AdvancePackSlot>());
        nap && isCheap && DataManager::Coin().Value() >= kRich)
        hands::PressButton("buyButton", nap);
    if (Ask(&EnergyShopManager::IsAdAvailable)) Watch("watchButton");
    if (!EnergyShopManager::Instance->IsSpinThere() ||
        !hands::PressButton("claimButton", card(Scenes::First<SpinSlot>())))
        return;
    player::Play(1);
    if (hands::PressButton("spinButton")) player::Play(kTurn);
    player::Tap(vec2(Screen::Size()) * 0.1f);  // the jackpot's feast
    player::Play(1);
}

// Shops that have but a sign beside the others.
void Shopper::Street() {
    if (!hands::PressButton("Energy")) return;
    player::Play(1);
    if (!IsSavingForLand() && hands::PressButton("WheelSign")) {
        player::Play(1);
        for (int turns = 0; turns < 3 && hands::PressButton("spinButton"); ++turns) player::Play(kTurn);
    }
    if (hands::PressButton("BasketsSign")) {
        player::Play(1);
        hands::PressButton("claimButton");
        player::Play(1);
    }
    if (hands::PressButton("FilmsSign")) {
        player::Play(1);
        const auto& club = GameplayUIManager::Find<AdPassView>()->object;
        const auto present = [&](size_t place) {  // they are laid out anew after each film
            const auto all = club.GetAllActiveBelow<AdPassSlotView>();
            return place < all.size() ? &all[place]->object : nullptr;
        };
        if (const GameObject* gift = present(0)) hands::PressButton("findButton", gift);
        if (const GameObject* forFilm = present(1)) Watch("findButton", forFilm);
        for (int claims = 0; claims < 2 && hands::PressButton("claimButton", &club); ++claims) player::Play(1);
    }
}

// Pixies let go of what they carry, or have a film to show. What comes by balloon is dear: only who has land enough
// buys it.
bool Shopper::MeetVisitor() {
    std::vector<Visitor*> near;
    if (const auto* pixies = PixiHelper::Instance.Get()) near = pixies->object.GetAllActiveBelow<Visitor>();
    const auto* balloons = BalloonHelper::Instance.Get();
    if (use != Shops::Gifts && balloons && DataManager::Gems().Value() > kGemsForBalloon && !IsSavingForLand())
        Append(near, balloons->object.GetAllActiveBelow<Visitor>());
    for (const Visitor* visitor : near) {
        const auto place = player::MiddleOf(visitor->object.GetBelow<BoxCollider>()->object);  // he floats
        if (visitor->IsLeaving() || Contains(met, Ref<const Visitor>(visitor)) || !place || !hands::IsClear(*place))
            continue;
        met.emplace_back(visitor);
        books.EnterShop();
        player::Tap(*place);
        player::Play(0.7f);
        const auto* zita = GameplayUIManager::Find<AdPixiRewardView>();
        const auto* offer = GameplayUIManager::Find<SpecialOfferPopUp>();
        if (zita && zita->IsActive()) Watch("button", &zita->object);
        if (offer && offer->IsActive()) hands::PressButton("buyButton", &offer->object);
        books.LeaveShop();
        return true;
    }
    return false;
}

bool Shopper::Watch(std::string_view button, const GameObject* below) {
    if (films == 0 || !hands::PressButton(button, below)) return false;
    player::Play(kFilm);
    --films;
    return true;
}
