#include "outside/local/LocalAds.h"
#include "outside/local/LocalCloud.h"
#include "outside/local/LocalNotices.h"
#include "outside/local/LocalPurchases.h"
#include "outside/local/LocalSecrets.h"
#include "outside/local/LocalServices.h"

namespace outside {

namespace {

// Doors outlive scenes and restarts; they are never closed.
template <class Provider> Provider& Behind() {
    static Provider& provider = *new Provider;
    return provider;
}

}  // namespace

// Who stands behind each door.
Ads& Ads::Get() { return Behind<LocalAds>(); }
Bundles& Bundles::Get() { return Behind<LocalBundles>(); }
Cloud& Cloud::Get() { return Behind<LocalCloud>(); }
Links& Links::Get() { return Behind<LocalLinks>(); }
Network& Network::Get() { return Behind<LocalNetwork>(); }
Notices& Notices::Get() { return Behind<LocalNotices>(); }
Purchases& Purchases::Get() { return Behind<LocalPurchases>(); }
Push& Push::Get() { return Behind<LocalPush>(); }
RemoteSettings& RemoteSettings::Get() { return Behind<LocalRemoteSettings>(); }
Reports& Reports::Get() { return Behind<LocalReports>(); }
Review& Review::Get() { return Behind<LocalReview>(); }
Secrets& Secrets::Get() { return Behind<LocalSecrets>(); }
SignIn& SignIn::Get() { return Behind<LocalSignIn>(); }

}  // namespace outside
