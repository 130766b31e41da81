#pragma once

#include "outside/Bundles.h"
#include "outside/Links.h"
#include "outside/Network.h"
#include "outside/Push.h"
#include "outside/RemoteSettings.h"
#include "outside/Reports.h"
#include "outside/Review.h"
#include "outside/SignIn.h"

// The stand-ins that are a few lines each.
namespace outside {

// Finds in the content what a server would say.
class LocalRemoteSettings : public RemoteSettings {
public:
    void Fetch(Answer<> answer) override;
};

// Always there: the island needs no network.
class LocalNetwork : public Network {
public:
    bool IsThere() override;
    void Head(const std::string& address, float seconds, Answer<int> answer) override;
};

// All content came with the game; a case may order otherwise: { "bundles": { "LeaderBoard": 9000000 } }.
class LocalBundles : public Bundles {
public:
    void MissingBytes(const std::vector<std::string>& keys, Answer<int64_t> answer) override;
    void Download(const std::string& key, Answer<> answer) override;
};

// This computer's user, or a guest: both have accounts of their own.
class LocalSignIn : public SignIn {
public:
    void Ask(Answer<Person> answer) override;
    bool KnowsPlayer() const override;
    void SignOut() override;

private:
    static Person Find(const std::string& name);
};

// Nobody sends anything.
class LocalPush : public Push {
public:
    void AskToken(Answer<std::string> answer) override;
    void Join(const std::string& topic) override;
    void Leave(const std::string& topic) override;
};

// Writes the reports down.
class LocalReports : public Reports {
public:
    void Write(Service service, const std::string& name, const Texts& parameters) override;
    void WatchForCrashes() override;
};

// Five stars to tap.
class LocalReview : public Review {
public:
    void Prepare(Answer<> answer) override;
    void Show(Answer<> answer) override;
};

// The system's browser, mail program and clipboard.
class LocalLinks : public Links {
public:
    void Copy(const std::string& text) override;

protected:
    void OpenChecked(const std::string& address) override;
};

}  // namespace outside
