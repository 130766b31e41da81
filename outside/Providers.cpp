/*
 * Binds each door to the class that does its job. The cloud, the remote settings and the sign-in
 * go to the server's class when an address is set, and to the local one otherwise; the other doors
 * have a local class only.
 */
#include "outside/local/LocalAds.h"
#include "outside/local/LocalCloud.h"
#include "outside/local/LocalNotices.h"
#include "outside/local/LocalPurchases.h"
#include "outside/local/LocalSecrets.h"
#include "outside/local/LocalServices.h"
#include "outside/server/ServerCloud.h"
#include "outside/server/ServerSettings.h"
#include "outside/server/ServerSignIn.h"

namespace outside {

namespace {

// Doors outlive scenes and restarts; they are never closed.
template <class Provider> Provider& Behind() {
    // There is one such object for each provider type, made at the first question. It is never
    // deleted, so no destructor of it runs while the program ends.
    static Provider& provider = *new Provider;
    return provider;
}

// The players' server, where they have one.
template <class Door, class OnServer, class Here> Door& BehindEither() {
    // Asked at every call and not remembered: the answer follows the address, and the two
    // providers are separate objects.
    if (Server::Address().empty()) return Behind<Here>();
    return Behind<OnServer>();
}

}  // namespace

// Who stands behind each door.
Ads& Ads::Get() { return Behind<LocalAds>(); }
Bundles& Bundles::Get() { return Behind<LocalBundles>(); }
Cloud& Cloud::Get() { return BehindEither<Cloud, ServerCloud, LocalCloud>(); }
Links& Links::Get() { return Behind<LocalLinks>(); }
Network& Network::Get() { return Behind<LocalNetwork>(); }
Notices& Notices::Get() { return Behind<LocalNotices>(); }
Purchases& Purchases::Get() { return Behind<LocalPurchases>(); }
Push& Push::Get() { return Behind<LocalPush>(); }
RemoteSettings& RemoteSettings::Get() { return BehindEither<RemoteSettings, ServerSettings, LocalRemoteSettings>(); }
Reports& Reports::Get() { return Behind<LocalReports>(); }
Review& Review::Get() { return Behind<LocalReview>(); }
Secrets& Secrets::Get() { return Behind<LocalSecrets>(); }
SignIn& SignIn::Get() { return BehindEither<SignIn, ServerSignIn, LocalSignIn>(); }

}  // namespace outside
