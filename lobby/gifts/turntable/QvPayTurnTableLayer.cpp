#include "lobby/gifts/turntable/QvPayTurnTableLayer.h"

#include "app/Dialogs.h"
#include "common/BaseText.h"
#include "common/pieces/Pieces.h"
#include "common/sound/GameSound.h"
#include "framework/ModalMask.h"
#include "lobby/gifts/turntable/Qv_PayTurnTableVipLayer.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/WebMsgType.h"
#include "lobby/main/CommonEvent.h"
#include "lobby/main/LobbyAction.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/main/UsageLog.h"

static const std::string& TroubleText() { return g_szBaseText[kLineNoServer]; }

void QvPayTurnTableLayer::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"VK_lobby_wheelSign.plist", "VK_lobby_wheelSign_word.plist", "VK_lobby_award.plist",
                     "VK_prop_img_ui.plist", "VK_lobby_kuang_commmon.plist", "VK_VIP_res.plist",
                     "VK_pay_turntable.plist"});
    Logic().setWebMsgInterface(this);
    if (!updateNowIndex()) return;

    AddModalMask(this, 180);
    GameSound::shareGameSound()->PlaySoundFile("vorn_open_sign");
    m_pContent = AddGroup(this, ScreenMiddle());
    AddWinnersBar();
    AddWheel();
    AddGiftBox();
    AddStartButton();
    m_pBtnClose = PutAt(this, CreateButton("VK_ffzp_close.png", "pBtnClose", [this] { onBtnClose(); }),
                        ScreenMiddle() + Vec2{301, 217}, 10);
    FadeInAfter(m_pBtnClose, 0.2f);
    GrowFrom(m_pContent, 0.3f, {{0.23f, 1.06f}, {0.17f, 0.98f}, {0.2f, 1}});
    refreshUI();

    Logic().SendGetPayTurnTableBullReq(this);
    SetTimer(kWinnersTimer, 30);
    LogLobbyUse(kUsePaidWheel, kOpensWheel, 0, m_iTier);
}

void QvPayTurnTableLayer::onExit() {
    VK_QvFristChargeLayer::onExit();
    Logic().RemoveWebMsgInterface(this);
}

bool QvPayTurnTableLayer::updateNowIndex() {
    const VKPayTurnTableLModel& model = Model();
    m_bFreeMode = model.m_iFreeTier > 0;
    m_iTier = m_bFreeMode ? model.m_iFreeTier : model.m_iReadyTier;
    if (m_iTier == 0) m_iTier = AddAmount(model.m_iFinishTier, 1);
    m_pChargeInfo.reset();
    if (m_iTier < 1 || m_iTier > kBonusTier) {
        Fail(TroubleText());
        return false;
    }
    if (m_iTier == kBonusTier || m_bFreeMode) return true;

    ChargeCatalogue::GetChargeInfo();
    const ChargeCatalogue::Items& items = ChargeCatalogue::m_vcPayTurnTableChargeInfo;
    const bool isSold = m_iTier <= std::ssize(items) && !items[m_iTier - 1].szChargeID.empty();
    if (isSold && model.m_mapBaseInfo.contains(m_iTier)) m_pChargeInfo = items[m_iTier - 1];
    return true;
}

void QvPayTurnTableLayer::OnTimer(int id) {
    if (id == kWinnersTimer) Logic().SendGetPayTurnTableBullReq(WebMsgWay::Background());
    if (id != kNoAnswerTimer) return;
    m_bTimedOut = true;
    Fail(TroubleText());
}

void QvPayTurnTableLayer::CallBackHandleWebMsg(int type, int result, const std::string& text) {
    if (type == kWebPayTurnTableSpin) HearSpin({result, text});
    if (type == kWebGetPayTurnTableBull && result == 0) SetBullShow(true);
}

// The cross leads out too, since another message may take the place of this one.
void QvPayTurnTableLayer::Fail(const std::string& text) {
    if (m_pBtnClose) m_pBtnClose->setVisible(true);
    ::Say(this, text.empty() ? TroubleText() : text, [this] { onBtnClose(); });
}

void QvPayTurnTableLayer::ReloadProgress(std::function<void()> then) {
    RunBlocking(
        this, [] { return Logic().SendPayTurnTableUserInfoReq(); }, std::move(then),
        [this](const RequestResult& result) {
            Fail(result.text);
            return true;
        });
}

void QvPayTurnTableLayer::onBtnClose() {
    CloseWindow(this);
    RunLobbyAction(kActionNext);
}

// --- the purchase

void QvPayTurnTableLayer::onBtnBuy() {
    PlayClick();
    if (Model().m_iUserInfoLoaded == 0) return ReloadProgress([this] { refreshUI(); });  // he may have paid
    if (Model().IsOver()) return ::Say(this, g_szBaseText[kLineNotOnSale]);
    if (VK_LogicLayer::GetVip() >= Tier().iNeedVip)
        return m_pChargeInfo ? onBtnConfirm(nullptr) : ::Say(this, TroubleText());
    LogLobbyUse(kUsePaidWheel, kLacksVip, 0, m_iTier, User().iMoney);
    PutAt(this, make<Qv_PayTurnTableVipLayer>(Tier().iNeedVip, [this] { CallBackGoToShop(); }),
          ScreenMiddle(), 100);
}

void QvPayTurnTableLayer::CallBackGoToShop() {
    if (VK_QvLobbyLayer* lobby = RunningLobby())
        lobby->CallBackCommEvent(kCommonShopForVip, Tier().iNeedVip, 0, 0, 0, 0);
    LogLobbyUse(kUsePaidWheel, kGoesToShop, 0, m_iTier);
    removeFromParent();
}

void QvPayTurnTableLayer::PrepareRequest(LobbyComVacInfo& request) {
    VK_QvFristChargeLayer::PrepareRequest(request);
    request.goods.push_back("spin");
}

void QvPayTurnTableLayer::CallBackVacSuccessToDo(int64_t) {
    constexpr int kSpinIsReadyText = 17;
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->CallBackRefreshUserInfo();
    ReloadProgress([this] { ::Say(this, ActivityText(kSpinIsReadyText), [this] { refreshUI(); }); });
}
