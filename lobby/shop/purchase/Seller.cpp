/*
 * Takes an item from the choice of payment to its result. OpenChooser puts up the chooser, whose
 * decision comes back through CallBackVacType; that fills in a request, lets the derived window
 * change it and starts the shared LobbyCommonVac. The flow's messages then turn into message
 * boxes, and its result into either ShowPurchase or a failure box that may lead on to the web
 * page. Without m_pChargeInfo nothing is opened or bought. The host is told when nodes have been
 * added, so that its cameras draw them.
 */
#include "lobby/shop/purchase/Seller.h"

#include "app/Dialogs.h"
#include "app/GameSceneBase.h"
#include "common/BaseText.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/UsageLog.h"
#include "lobby/shop/catalogue/ChargeCatalogue.h"
#include "lobby/shop/purchase/LobbyCommonVac.h"
#include "lobby/shop/purchase/VK_QvChooseCZLayer.h"

namespace {

constexpr const char* kChooser = "pQvChooseCZLayer";

// Turns the reason of a failure into a short detail after the common text. "Payment failed
// GooglePay 7: x" gives "G_Err[7]", a reason that starts with "codapayClose" gives the text for
// cancelling, and an empty one at step 4 gives "err[4]". Other reasons are shown as they are. If
// nothing but digits follow the store's prefix, the search finds no end and all of them are taken.
std::string FailureText(const LobbyComVacRt& result) {
    constexpr std::string_view kFromStore = "Payment failed GooglePay ", kFromPage = "codapayClose";
    constexpr int kFailedText = 31, kCancelledText = 53;
    const std::string_view reason = result.szErrorMsg;
    std::string detail(reason);
    if (reason.empty()) detail = FormatText("err[%d]", result.iVacStep);
    if (reason.starts_with(kFromPage)) detail = g_szBaseText[kCancelledText];
    if (reason.starts_with(kFromStore)) {
        const std::string_view rest = reason.substr(kFromStore.size());
        detail = FormatText("G_Err[%d]", ToInt(rest.substr(0, rest.find_first_not_of("0123456789"))));
    }
    return g_szBaseText[kFailedText] + "!@" + detail;
}

PZGameLayer::Job SayWhetherPaid(int answer) {
    return [answer](Ref*) { LobbyCommonVac::SharedLobbyCommonVac()->CallBackClickChargeLogData(answer); };
}

void GoToGWWeb(Ref*) {
    LobbyCommonVac::SharedLobbyCommonVac()->OpenOwnPage(VK_LogicLayer::m_LobbyInfo.strChargePage);
}

}  // namespace

void Seller::OpenChooser(bool isUpright, bool showsBonus) {
    if (!m_pChargeInfo) return;
    if (m_pChargeInfo->szChargeID.empty()) return Say(g_szBaseText[kLineNotOnSale]);
    auto* chooser = make<VK_QvChooseCZLayer>(this, *m_pChargeInfo);
    // Both fields must be set before addChild: the chooser reads them as it enters, and it may
    // decide at once there, which can call CallBackVacType before addChild returns.
    chooser->m_iOrientation = isUpright;
    chooser->m_bShowBonus = showsBonus;
    addChild(chooser, 100, kChooser);
    TellHostOfNodes();
}

void Seller::CallBackVacType(LobbyComVacType type) {
    if (!m_pChargeInfo) return;
    const LobbyInfoDef& lobby = VK_LogicLayer::m_LobbyInfo;
    LobbyComVacInfo request{.iUserID = User().iUserID,
                            .iGameID = lobby.iLobbyGameID,
                            .iAgentID = lobby.iAgentID,
                            .szCostKey = m_pChargeInfo->szChargeID,
                            .iVacType = type,
                            .iPlatform = VK_LogicLayer::GetPlatForm(),
                            .szVersion = lobby.szVersion,
                            .szMac = Platform().GetMacAddr(),
                            .iOpenIn = ChargeCatalogue::CheckNeedIntoWebCharge(type),
                            .item = *m_pChargeInfo};
    // The common fields are filled in first, so that the derived window can change any of them.
    // The callback below copies the item after this step, with those changes in it.
    PrepareRequest(request);
    LobbyCommonVac* flow = LobbyCommonVac::SharedLobbyCommonVac();
    flow->ComeOnStage();
    flow->SetLuaCallBackHandle(this, [this](float state) { CallBackLuaHandleVac(state); });
    flow->StartCommonPay(
        request, this, [this](const LobbyComVacTips& tips) { CallBackHandleVacTips(tips); },
        [this, item = request.item](const LobbyComVacRt& result) {
            // The player may have picked another item in the meantime, so the bought one is put
            // back before ShowPurchase runs.
            if (result.iVacStep == kVacComplete) m_pChargeInfo = item;
            CallBackHandleVacRt(result);
        });
}

void Seller::CallBackHandleVacTips(const LobbyComVacTips& tips) {
    using Tips = LobbyComVacTips;
    // An empty text means that there's nothing to say any more, and takes the last box away.
    if (tips.szTips.empty()) return GameSceneBase::CloseMsgBox();
    const auto show = [&](MessageBoxType type, const Job& confirm = {}, const Job& cancel = {},
                          int seconds = 0) {
        GameSceneBase::ShowMsgBox(0, tips.szTips, type, this, confirm, cancel, static_cast<float>(seconds));
    };
    switch (tips.iTipsState) {
        // A store may never tell its end.
        case Tips::kStarting: show(kMsgStrip, {}, {}, tips.iTipsTime); break;
        case Tips::kWaiting: show(kMsgStripCountdown, {}, {}, tips.iTipsTime); break;
        case Tips::kError: show(kMsgTell); break;
        case Tips::kQuestion: show(kMsgAsk); break;
        // Nobody but the player can say here how the page ended: confirming reports 1 and
        // cancelling 0.
        case Tips::kPageIsOpen: show(kMsgAsk, SayWhetherPaid(1), SayWhetherPaid(0)); break;
        default: GameSceneBase::CloseMsgBox();
    }
    TellHostOfNodes();
}

void Seller::CallBackHandleVacRt(const LobbyComVacRt& result) {
    constexpr float kComplete = 2, kFailed = 3;
    log("CallBackHandleVacRt:iVacStep[%d],rtInfo[%s]", result.iVacStep, result.szErrorMsg.c_str());
    if (result.iVacStep == kVacComplete) {
        CallBackLuaHandleVac(kComplete);
        GameSceneBase::CloseMsgBox();
        removeChildByName(kChooser);  // of the next one, which he may not want any more
        return ShowPurchase(result.gain);
    }
    // Whatever isn't complete is reported as kFailed, a late purchase too. That one returns before
    // the failure box, so he isn't offered another way to pay for what he has paid.
    CallBackLuaHandleVac(kFailed);
    if (result.iVacStep == kVacRefreshSent) return Say(result.szErrorMsg);  // it's paid, and only late
    // The same job serves both buttons, so the offer follows however the box is answered.
    const Job offerPage = [this](Ref*) { CZFaildToGW(); };
    GameSceneBase::ShowMsgBox(0, FailureText(result), kMsgTell, this, offerPage, offerPage);
    TellHostOfNodes();
}

void Seller::Say(const std::string& text) {
    ::Say(this, text);
    TellHostOfNodes();
}

void Seller::CallBackLuaHandleVac(float state) {
    log("VK_QvShopLayer::CallBackLuaHandleVac state = %f", state);
    m_pGameCallBack.Call(&IGameBaseCallBack::CallBackChargeState, static_cast<int>(state));
}

void Seller::CZFaildToGW() {
    constexpr int kOfferText = 89;
    // The offer is for builds where IfGWApk is false and for players with the flag. It's logged
    // after this check, so the log counts offers that were really shown.
    if (VK_LogicLayer::IfGWApk() || !HasFlag(UserFlag::kMayPayOnWeb)) return;
    LogUse(kUseWebPayment);
    GameSceneBase::ShowMsgBox(0, g_szBaseText[kOfferText], kMsgTellCross, this, GoToGWWeb);
    TellHostOfNodes();
}

PZGameLayer* Seller::AwardLayer() {
    // An award added to a layer that is gone or not running wouldn't be seen, so this window takes
    // its place.
    return m_pParentLayer && m_pParentLayer->isRunning() ? m_pParentLayer.get() : this;
}

void Seller::AddAward(Node* award) {
    award->setPosition(ScreenMiddle());
    AwardLayer()->addChild(award, 1000);
    TellHostOfNodes();
}

void Seller::ShowThanks() {
    ::Say(AwardLayer(), g_szBaseText[kLineThanksForBuying]);
    TellHostOfNodes();
}
