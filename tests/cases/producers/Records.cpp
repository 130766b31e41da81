#include "game/board/cells/AreaManager.h"
#include "game/board/items/BaseItem.h"
#include "tests/runner/Words.h"

// "records" is what an earlier start of the game has saved of its things. As an expectation: they save all of it again.

using namespace com::brenk::merge_game;

namespace {

Json records;

void SaveRecords(const Json& all) {
    records = all;
    Settings::SetText("PlayerData", all.Write());
}

void ExpectRecords(const Json&) {
    for (BaseItem* item : AreaManager::Instance->GetAllItems()) item->SaveItem();
    player::Play(0.1f);
    Expect("what is saved", records, Json::Parse(Settings::GetText("PlayerData")));
}

const AddWords kRecords({.before = {{"records", SaveRecords}}, .expectations = {{"records", ExpectRecords}}});

}  // namespace
