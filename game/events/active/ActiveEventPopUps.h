#pragma once

#include "game/core/text/MergeLocalization.h"
#include "game/core/ui/PageDots.h"
#include "game/core/ui/TimerPill.h"
#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

struct ActiveEventData;

// Tells of an event before it begins.
class ActiveEventInfoPopUp : public BaseView {
public:
    using BaseView::Show;
    void Show(const ActiveEventData& event);

    FIELDS_OF(BaseView, timer)

private:
    Ref<TimerPill> timer;  // until it begins
};

// How the event is played, page by page. Whoever closes it turns a page, and leaves from the last one.
class ActiveEventInformationCard : public BaseView {
public:
    void Hide() override;
    void OnShowStart() override;

    FIELDS_OF(BaseView, pages, words, dots)

private:
    void ShowPage(int newPage);

    std::vector<std::string> pages;  // terms
    Ref<LocalizedLabel> words;
    Ref<PageDots> dots;
    int page = 0;
};

// On the island: the event is over, and what was left on its isle can still be fetched. It closes by itself.
class ActiveEventOverPopUp : public BaseView {
public:
    using BaseView::Show;
    void Show(const std::string& title, Callback goToIslanAction);

    void OnGoToIslandButton() { goToIsland(); }

    void OnViewShowDone() override;
    void OnHideStart() override { closing.Stop(); }

    FIELDS_OF(BaseView, titleText, TimerText)
    OPERATIONS(OnGoToIslandButton)

private:
    Routine CloseAfterAWhile();

    Ref<LocalizedLabel> titleText;
    Ref<Label> TimerText;
    Callback goToIsland;
    RoutineRun closing;
};

// On the isle: how long the last boat waits.
class EventOverTimerPopUp : public BaseView {
public:
    using BaseView::Show;
    void Show(const std::string& title, const std::string& description, DateTime end);

    FIELDS_OF(BaseView, titletext, discriptionText, timer)

private:
    Ref<LocalizedLabel> titletext;
    Ref<LocalizedLabel> discriptionText;
    Ref<TimerPill> timer;
};

// The last boat leaves: whatever closes this window leads home.
class EventCompletedPopUp : public BaseView {
public:
    void OnHideStart() override;

    FIELDS_OF(BaseView)
};

}  // namespace com::brenk::merge_game
