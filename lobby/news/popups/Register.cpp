#include "app/StartUpSteps.h"
#include "common/hooks/ActivityCoinHooks.h"
#include "framework/Windows.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/hooks/NewsHooks.h"
#include "lobby/main/hooks/PopActHooks.h"
#include "lobby/main/hooks/PopupQueueHooks.h"
#include "lobby/news/popups/VK_BullListLayer.h"
#include "lobby/news/popups/VK_ImgBullLayer.h"
#include "lobby/news/popups/VK_LobbyPopUpBulletin.h"
#include "lobby/news/popups/VK_PopActLayer.h"
#include "lobby/news/popups/VK_PopActWindowLayer.h"
#include "lobby/news/popups/VK_PopupEventManager.h"

namespace {

VK_PopupEventManager& Queues() { return *VK_PopupEventManager::getInstance(); }

void ReadBulletins() {
    VK_LobbyPopUpBulletin::ParseJsonData(Logic().m_strBulletin.empty() ? "{}" : Logic().m_strBulletin);
}

// The server's lists have come by then, if their answers weren't lost.
void LoadPopups() {
    VK_ImgBullLayer::ReadActData();
    VK_PopActLayer::ReadActData();
    VK_BullListLayer::IfShowPopBullListLayer();
    ReadBulletins();
    Queues().init();
}

void StartChain() {
    if (!VK_LobbyPopUpBulletin::HasBulletins()) ReadBulletins();
    Queues().StartChain();
}

void AnswerForPopups() {
    PopupQueueHooks::checkSpecialLoginEvents = [] { return Queues().checkSpecialLoginEvents(); };
    PopupQueueHooks::findLoginEvent = [] { return Queues().findLoginEvent(); };
    PopupQueueHooks::checkSpecialReturnEvents = [] { return Queues().checkSpecialReturnEvents(); };
    PopupQueueHooks::findReturnEvent = [] { return Queues().findReturnEvent(); };
    PopupQueueHooks::rebuild = [] { Queues().init(); };
    PopupQueueHooks::start = StartChain;
    PopActHooks::info = [] { return VK_PopActLayer::m_pPopActInfo; };
    PopActHooks::buttonShows = VK_PopActLayer::IfShowLobbyBtn;
    ActivityCoinHooks::activityRuns = VK_PopActLayer::IfActRealStart;
    PopActHooks::windowIsDue = VK_PopActLayer::IfShowPopActLayer;
    PopActHooks::smallGameButtonShows = VK_PopActLayer::IfShowSmallGameLobbyBtn;
    NewsHooks::hasNewBulletin = VK_BullListLayer::IfHaveNewBullClue;
    NewsHooks::bulletinsAreDue = VK_BullListLayer::IfShowPopBullListLayer;
    NewsHooks::pictureBulletinIsDue = VK_ImgBullLayer::IfShowImgBullLayer;
    NewsHooks::popupBulletinsAreDue = VK_LobbyPopUpBulletin::CheckShowBulletin;
    NewsHooks::forgetShownBulletins = VK_LobbyPopUpBulletin::ClearLoginMap;
    ActivityCoinHooks::activityText = [] {
        return VK_PopActLayer::IfShowLobbyBtn() ? VK_PopActLayer::m_pPopActInfo->lobby_window_text : "";
    };
}

Node* OpenActivityPicture(const WindowRequest&) {
    Node* picture = VK_PopActLayer::sharedPopActLayer();
    return picture->getParent() ? nullptr : picture;
}

}  // namespace

void RegisterLobbyNewsPopups() {
    constexpr int kActivitiesAndShop = 95;
    StartUpSteps::lobbyLoading.emplace(kActivitiesAndShop, LoadPopups);
    AnswerForPopups();
    Windows::Add(windows::kPopupActivity, OpenActivityPicture);
    Windows::Add(windows::kPopupActivityOffer,
                 [](const WindowRequest& request) { return make<VK_PopActWindowLayer>(request.kind); });
    Windows::Add(windows::kPopupBulletins,
                 [](const WindowRequest&) { return make<VK_LobbyPopUpBulletin>(); });
    Windows::Add(windows::kBulletins,
                 [](const WindowRequest& request) { return make<VK_BullListLayer>(request.kind); });
    Windows::Add(windows::kPictureBulletin, [](const WindowRequest&) { return make<VK_ImgBullLayer>(); });
}
