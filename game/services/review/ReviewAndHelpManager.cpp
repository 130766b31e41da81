/*
 * Leads players to a review or a letter, as the remote record "RateUsFeedback" allows. The
 * question that comes by itself hangs on a saved flag: a new item sets it, a routine waits for a
 * quiet moment and clears it, and a start that finds it still set begins the routine again.
 * Reviews run either as a page that is opened or as a prepare and show in the game.
 */
#include "game/services/review/ReviewAndHelpManager.h"

#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Lessons.h"
#include "game/services/remote/FirebaseRemoteConfig.h"
#include "game/services/review/RateUsPopUp.h"
#include "outside/Links.h"
#include "outside/Review.h"

namespace com::brenk::merge_game {

using outside::Outcome;

REGISTER(ReviewAndHelpManager)

namespace {
constexpr const char* kIsQuestionDue = "RateUsDue";
}

void ReviewAndHelpManager::OnCreated() {
    Manager::OnCreated();
    // Read before the routine starts, since it decides by these settings whether to ask at all.
    rateUsFeedbackConfig = FirebaseRemoteConfig::GetRemoteData("RateUsFeedback", rateUsFeedbackConfig);
    if (GetFlag(kIsQuestionDue)) Start(AskForReview());
}

// --- The question ---

void ReviewAndHelpManager::OnItemAdd(int itemId, int level) {
    constexpr int kSecondHero = 1;
    if (itemId != ItemIDConstant::Character || level != kSecondHero) return;
    SetFlag(kIsQuestionDue, true);
    Start(AskForReview());
}

// Who is being taught something or has a finger on the board is asked later, also at the next start.
Routine ReviewAndHelpManager::AskForReview() {
    constexpr float kSecondsToEnjoy = 8;
    co_await Seconds(kSecondsToEnjoy);
    RateUsPopUp* question = nullptr;
    // The window is looked up anew at each check, for there may be none yet.
    co_await Until([&] {
        question = GameplayUIManager::Find<RateUsPopUp>();
        return question && !isInLesson() && Touches::Count() == 0;
    });
    // Cleared before the window opens, so the question isn't repeated at the next start, whatever
    // the player answers.
    SetFlag(kIsQuestionDue, false);
    if (CanReview() || CanHelp()) question->Show();
}

// --- Stars ---

void ReviewAndHelpManager::StartReview() {
    if (!CanReview()) return;
    if (!rateUsFeedbackConfig.isInAppReviewEnable)
        return void(outside::Links::Get().Open(MergeLocalization::GetTranslate(rateUsFeedbackConfig.reviewURL)));
    // A second tap during a review does nothing. Each path from here must reach `end`, or no
    // further review could start in this run.
    if (std::exchange(isReviewInProgress, true)) return;
    const auto end = [this](const Outcome& outcome) {
        if (!outcome) Log(Text("no review: ", outcome.code, " ", outcome.message));
        isReviewInProgress = false;
    };
    const auto ask = [=, this](const Outcome& outcome) {
        outcome ? outside::Review::Get().Show({this, end}) : end(outcome);
    };
    outside::Review::Get().Prepare({this, ask});
}

// --- Letters ---

void ReviewAndHelpManager::OpenHelp() {
    if (!CanHelp()) return;
    outside::Links::Get().Open(Text("mailto:", rateUsFeedbackConfig.emailAddress,
                                    "?subject=", MyEscapeURL(rateUsFeedbackConfig.mailSubject), "&body="));
}

// Works byte by byte: a space becomes "%20", and a letter of two bytes in UTF-8, such as "é",
// becomes "%C3%A9".
std::string ReviewAndHelpManager::MyEscapeURL(const std::string& text) {
    std::string escaped;
    // Unsigned, because `std::isalnum` mustn't be given a negative value, as a signed byte above
    // 127 would be.
    for (const unsigned char letter : text) {
        const bool isPlain =
            std::isalnum(letter) || std::string_view("-_.!*()").find(char(letter)) != std::string::npos;
        // Room for the percent sign, two digits and the closing zero.
        char code[4];
        std::snprintf(code, sizeof code, "%%%02X", letter);
        escaped += isPlain ? std::string(1, char(letter)) : code;
    }
    return escaped;
}

}  // namespace com::brenk::merge_game
