/*
 * Fills a window with the texts and picture of one booster and the character who tells of it. Fill
 * runs as the callback of the base Show and sets the end only for a booster that is running. If
 * there is an end, the timer appears, and CloseAtEnd, begun once the window is shown, hides the
 * window at that time. OnViewHideDone stops the wait and removes the character.
 */
#include "game/shop/boosters/BoosterEventInfoPopup.h"

#include "game/board/boosters/BoosterEventManager.h"
#include "game/core/text/MergeLocalization.h"

namespace com::brenk::merge_game {

REGISTER(BoosterEventInfoPopup)

void BoosterEventInfoPopup::Show(int boosterEventType, bool isForceShow) {
    Show({this, [=, this] { Fill(boosterEventType); }}, isForceShow);
}

void BoosterEventInfoPopup::Fill(int boosterEventType) {
    const auto& boosters = *BoosterEventManager::Instance;
    const BaseBoosterEventData* kind = boosters.GetBoosterEvent(boosterEventType);
    if (!kind) return;
    dailogueCharacterView = DailogueCharacterView::Place(kind->characterImageName, *characterParent,
                                                         CharacterPosition::Left, kind->characterAnimationName);
    iconImage->picture = kind->iconSprite;
    mainTitleText->SetTerm(kind->mainTitle);
    shortDiscription->SetTerm(kind->shortDiscription);
    longDiscription->SetTerm(kind->longDiscription);

    // An end left from an earlier showing would make OnViewShowDone start the wait for a booster
    // that isn't running.
    end.reset();
    if (boosters.IsBoosterEventEnable(boosterEventType)) end = boosters.GetEventEndTime(boosterEventType);
    timerRect->object.SetActive(end.has_value());
    if (end) timerRect->ShowUntil(*end);
}

void BoosterEventInfoPopup::OnViewShowDone() {
    if (end) closing.Restart(CloseAtEnd());
}

Routine BoosterEventInfoPopup::CloseAtEnd() {
    co_await TickUntil(*this, *end, {});
    Hide();
}

void BoosterEventInfoPopup::OnViewHideDone() {
    closing.Stop();
    if (dailogueCharacterView) dailogueCharacterView->object.Destroy();
}

}  // namespace com::brenk::merge_game
