#include "app/ShellHooks.h"
#include "common/LobbyFacts.h"
#include "framework/Windows.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/Neighbours.h"
#include "lobby/news/popups/VK_BullListLayer.h"
#include "lobby/news/popups/VK_ImgBullLayer.h"
#include "lobby/news/popups/VK_LobbyPopUpBulletin.h"
#include "lobby/news/popups/VK_PopActLayer.h"
#include "lobby/news/popups/VK_PopActWindowLayer.h"
#include "lobby/news/popups/VK_PopupEventManager.h"

namespace {

VK_PopupEventManager& Queues() { return *VK_PopupEventManager::getInstance(); }

// The server's lists have come by then.
void LoadPopups() {
    VK_ImgBullLayer::ReadActData();
    VK_PopActLayer::ReadActData();
    VK_BullListLayer::IfShowPopBullListLayer();
    VK_LobbyPopUpBulletin::ParseJsonData(Logic().m_strBulletin.empty() ? "{}" : Logic().m_strBulletin);
    Queues().init();
}

void AnswerForPopups() {
    Neighbours& others = Neighbours::Get();
    others.popups = {.checkSpecialLoginEvents = [] { return Queues().checkSpecialLoginEvents(); },
                     .findLoginEvent = [] { return Queues().findLoginEvent(); },
                     .checkSpecialReturnEvents = [] { return Queues().checkSpecialReturnEvents(); },
                     .findReturnEvent = [] { return Queues().findReturnEvent(); },
                     .rebuild = [] { Queues().init(); },
                     .start = [] { Queues().StartChain(); }};
    others.popAct = [] { return VK_PopActLayer::m_pPopActInfo; };
    others.popActButtonShows = VK_PopActLayer::IfShowLobbyBtn;
    others.popActRuns = VK_PopActLayer::IfActRealStart;
    others.popActWindowIsDue = VK_PopActLayer::IfShowPopActLayer;
    others.smallGameButtonShows = VK_PopActLayer::IfShowSmallGameLobbyBtn;
    others.hasNewBulletin = VK_BullListLayer::IfHaveNewBullClue;
    others.bulletinsAreDue = VK_BullListLayer::IfShowPopBullListLayer;
    others.pictureBulletinIsDue = VK_ImgBullLayer::IfShowImgBullLayer;
    others.popupBulletinsAreDue = VK_LobbyPopUpBulletin::CheckShowBulletin;
    others.forgetShownBulletins = VK_LobbyPopUpBulletin::ClearLoginMap;
    LobbyFacts::Get().activityText = [] {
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
    ShellHooks::Get().lobbyLoading.emplace(kActivitiesAndShop, LoadPopups);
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
