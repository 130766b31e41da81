#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Ada has packed a basket for whoever knows her island. It stands at the edge of the screen for good, and opens by
// itself once: soon after her last lesson.
class MetaIAPOfferManager : public Manager<MetaIAPOfferManager> {
public:
    void OnStarted() override;

    FIELDS_OF(Manager<MetaIAPOfferManager>, offerId, lastLesson)

private:
    void OnLessonOver(int lesson);
    void StartMetaStarterOffer();

    int offerId = 0;
    int lastLesson = 0;
};

}  // namespace com::brenk::merge_game
