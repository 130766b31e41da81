#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Where players turn to. What is left out isn't offered.
struct RateUsFeedbackConfig {
    std::string emailAddress;
    std::string mailSubject;
    bool isInAppReviewEnable = false;  // the stars are asked for in the game, else on that page
    std::string reviewURL;             // of the game; without it nobody is asked for stars

    FIELDS(emailAddress, mailSubject, isInAppReviewEnable, reviewURL)
};

// Asks for stars and for letters: whenever the player wants to, and once by itself, when the second hero has come.
class ReviewAndHelpManager : public Manager<ReviewAndHelpManager> {
public:
    bool CanHelp() const {
        return !rateUsFeedbackConfig.emailAddress.empty() && !rateUsFeedbackConfig.mailSubject.empty();
    }
    bool CanReview() const { return !rateUsFeedbackConfig.reviewURL.empty(); }
    void OpenHelp();  // a letter to the makers
    void StartReview();

    static std::string MyEscapeURL(const std::string& text);

    void OnItemAdd(int itemId, int level);  // there is something new in the book

    void OnCreated() override;

    FIELDS_OF(Manager<ReviewAndHelpManager>, rateUsFeedbackConfig)

private:
    Routine AskForReview();

    RateUsFeedbackConfig rateUsFeedbackConfig;
    bool isReviewInProgress = false;
};

}  // namespace com::brenk::merge_game
