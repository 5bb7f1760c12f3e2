#include "lobby/events/relief/VKForLuaAdLayer.h"

#include "lobby/logic/Shorthands.h"
#include "lobby/logic/UsageType.h"
#include "lobby/main/RunningLobby.h"

namespace {

constexpr RewardedAdFlow::LogEntries kScriptAdLog = {.state = kUseScriptAd,
                                                     .requested = 16,
                                                     .failed = 10,
                                                     .showing = 11,
                                                     .watched = 12,
                                                     .loadFailed = 13,
                                                     .notLoaded = 14,
                                                     .other = 15};

void TellScripts() {
    if (VK_QvLobbyLayer* lobby = RunningLobby())
        lobby->SmallLuaGameLookAdSuccess(VK_QvLobbyLayer::kAdHandler);
}

}  // namespace

VKForLuaAdLayer::VKForLuaAdLayer() : m_ad(this, kScriptAdLog, TellScripts) {}

void VKForLuaAdLayer::onEnter() {
    PZGameLayer::onEnter();
    Platform().SetGameGoogleAdMobDeleget(this);
    OnBtnAdm();
}

void VKForLuaAdLayer::OnBtnAdm() {
    constexpr int kWaitText = 60;
    m_ad.Request(ActivityText(kWaitText));
}
