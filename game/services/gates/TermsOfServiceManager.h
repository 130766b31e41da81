#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Asks once whether the player agrees to what happens with his data, where a server says that this is needed.
class TermsOfServiceManager : public Manager<TermsOfServiceManager> {
public:
    static constexpr const char* IS_AGREE_TERMS = "isAgreeTerms";

    void AgreeTermsOfService();

    void OnCreated() override;

    FIELDS_OF(Manager<TermsOfServiceManager>)

private:
    static constexpr const char* kNpaValue = "napValueForGDPR";
};

}  // namespace com::brenk::merge_game
