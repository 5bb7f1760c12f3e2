#include "games/qiuqiu/QiuQiu_GameView.h"

#include "app/GameSceneBase.h"
#include "framework/FormatText.h"
#include "framework/Text.h"
#include "games/qiuqiu/QiuQiu_CardTypeDetail.h"
#include "games/qiuqiu/QiuQiu_GameWordTips.h"
#include "games/qiuqiu/QiuQiu_JiShuJiangIcon.h"
#include "games/qiuqiu/QiuQiu_OneTaskLayer.h"
#include "games/qiuqiu/QiuQiu_PlayerDetailsInfo.h"
#include "games/qiuqiu/QiuQiu_TableInfo.h"

namespace ns_qiuqiu_qv_game {

namespace {

constexpr TableStyle kTableStyle{.ring = kRing,
                                 .gameId = kGameId,
                                 .phrases = 1,
                                 .music = "dzpk_bk_0.mp3",
                                 .stakeLabel = {0, -55},
                                 .stakeColor = {63, 127, 106},
                                 .activities = {588, 180},
                                 .lastBackwardsPlace = 4,
                                 .darkensForWatchers = false,
                                 .tapSound = kTapSound};
constexpr char kHandTypes[] = "pCardTypeDetail";

QiuQiu_OneTaskLayer& Tasks() { return *QiuQiu_OneTaskLayer::shareOneTaskLayer(); }

std::optional<TaskNotice> ReadTaskNotice(Bytes message) {
    return ReadRecord<TaskNotice>(message, offsetof(TaskNotice, szName));
}

}  // namespace

QiuQiu_GameView::QiuQiu_GameView(PZLoadingBase* loading) : TileGameView(loading, kTableStyle) {
    State().Reset();
}

void QiuQiu_GameView::onEnter() {
    for (const char* sheet : {"VK_QiuQiu_UI.plist", "VK_QiuQiu_word.plist", "lobby_com_btn_word_res.plist"})
        AddPlist(sheet);
    TileGameView::onEnter();
    PutAt(this, Sprite::create("VK_qiuqiu_bg.jpg"), ScreenMiddle(), -100);
    PutAt(this, Sprite::create("VK_qiuqiu_logo.png"), AtMiddle({0, -14}), -50);
    AddFrame(this, "VZ_qiuqiu_jc.png", AtMiddle({0, 143}), {.z = -50});
}

void QiuQiu_GameView::HandleGameMessage(int type, Bytes message) {
    switch (type) {
        case kDeal: return HandleDealCards(message);
        case kFourthTile: return HandleBuCards(message);
        case kTurn: return HandlePointServer(message);
        case kBetNotice:
            if (const auto notice = ReadRecord<BetNotice>(message)) HandlePointNotice(*notice);
            return;
        case kArrange: return HandleCardTypeServer(message);
        case kArrangedNotice: return HandleCardTypeNotice(message);
        case kGiveUp: return HandleGiveUpRes(message);
        case kResult: return HandleGameResult(message);
        case kTasks: return HandleTaskShowMsg(message);
        case kTaskNotice: return HandleTaskNoticeMsg(message);
        default: return;
    }
}

void QiuQiu_GameView::CallBackHandleAllSocketNetMsg(Bytes message) {
    TileGameView::CallBackHandleAllSocketNetMsg(message);
    if (isRunning() && GameMessageType(message) == kTaskNotice) HandleTaskNoticeMsg(message);
}

void QiuQiu_GameView::GetGameInfoOK(Bytes gameInfo) {
    constexpr int kStakeLine = 23;
    const auto info = ReadRecord<GameInfoExtension>(gameInfo);
    if (!info) return;
    QiuQiu_TableInfo& state = State();
    const int64_t stake = state.m_iBaseStake;
    state.m_iBankerServerPos = info->cBanker;
    state.m_llTakeInMin = info->iTakeInMin;
    state.m_llTakeInMax = info->iTakeInMax * state.m_llTakeInMin;
    state.m_llTakeInDefault = info->iTakeInDefault * state.m_llTakeInMin;
    state.m_llPrizeTarget = info->iPrizeTarget * state.m_llTakeInMin;
    state.m_iPrizeAward = info->iPrizeAward;
    state.m_llMinRaise = info->iMinRaise * stake;
    for (int index = 0; index < kQuickRaises; ++index) {
        state.m_llQuickRaise[index] = info->iQuickRaise[index] * stake;
        QiuQiu_ChooseRaiseMoneyLayer::SetQuickMul(index, info->iQuickRaise[index]);
    }
    ShowStake(GameText(kGameId, kStakeLine));
}

// --- building and clearing

void QiuQiu_GameView::InitGameElement() {
    TileGameView::InitGameElement();
    m_pBetButtonLayer = nullptr;
    m_pPotChipsLayer = nullptr;
    m_pPotMoney = nullptr;
    m_pHeGuanAni = nullptr;
    m_pDealCardAni = nullptr;
    m_dealHold.Release();
}

void QiuQiu_GameView::AddGameElement() {
    TileGameView::AddGameElement();
    if (m_pBetButtonLayer) return;
    m_pBetButtonLayer = PutAt(this, make<QiuQiu_BetButtonLayer>(), {ScreenMiddle().x, 0}, 11);
    m_pBetButtonLayer->SetCallBackInfo(
        [this](BetButton button, int64_t amount) { CallBackPointType(button, amount); });
    m_pPotChipsLayer = PutAt(this, make<QiuQiu_PotChipsLayer>(), {}, 10, "chips");
    m_pPotChipsLayer->SetGameCallBack(this);
    m_pPotMoney =
        PutAt(this, QiuQiu_PotMoney::create("VZ_qiuqiu_jc_num.fnt", 13, 22), AtMiddle({0, 145}), 1, "pot");
    m_pDealCardAni = PutAt(this, make<QiuQiu_DealCardAni>(), {}, 10);
    m_pDealCardAni->SetCallBackInfo(
        [this](int place, int index, Tile tile) { CallBackDealCard(place, index, tile); });
    m_pHeGuanAni = PutAt(this, make<QiuQiu_HeGuanAni>(), ScreenMiddle(), 10);
}

void QiuQiu_GameView::ResetAllGameInfo() {
    TileGameView::ResetAllGameInfo();
    InfoPanel()->HideTableBank();
    Drop(m_pBetButtonLayer);
    Drop(m_pPotChipsLayer);
    Drop(m_pPotMoney);
    Drop(m_pHeGuanAni);
    Drop(m_pDealCardAni);
    m_dealHold.Release();
    removeChildByName(kTakeInDialog);
    removeChildByName(kPrizeIcon);
}

void QiuQiu_GameView::OneGameResetGameInfo() {
    TileGameView::OneGameResetGameInfo();
    ClearHandWidgets();
}

void QiuQiu_GameView::OneStartResetGameInfo() {
    ClearHandWidgets();
    State().m_cMyResultState = 0;
}

void QiuQiu_GameView::ClearHandWidgets() {
    m_pBetButtonLayer->HideAllBtn(true);
    m_pPotChipsLayer->RemoveAllChips();
    m_pPotMoney->ShowMoney(0, true);
    m_pDealCardAni->RemoveAllCards();
    m_dealHold.Release();
    m_pGameTopLayer->OneGameReset();
    if (!IsWatching()) removeChildByName(kTakeInDialog);
}

// --- widgets

WordTip* QiuQiu_GameView::Tips() { return QiuQiu_GameWordTips::sharedGameWordTips(); }

TablePlayerCard* QiuQiu_GameView::Card() { return QiuQiu_PlayerDetailsInfo::sharePlayerDetailsInfo(); }

void QiuQiu_GameView::ShowCard(const A_PlayerNode& player, int place, bool isOwn, bool isPlain) {
    QiuQiu_PlayerDetailsInfo::sharePlayerDetailsInfo()->ShowPlayerDetailsInfo(player, this, this, place, {},
                                                                              isPlain, isOwn, 100);
}

void QiuQiu_GameView::ShowTableMoney(int place, int64_t change) {
    const A_PlayerNode* player = Table().GetPlayer(place);
    if (player && Seat(place)) Seat(place)->UpdateMoney(player->llTableMoney, change);
}

void QiuQiu_GameView::CallBackShowRule() {
    if (auto* types = child<QiuQiu_CardTypeDetail>(kHandTypes)) return types->SetShow(!types->IsShow());
    PutAt(this, make<QiuQiu_CardTypeDetail>(), AtMiddle({632, 280}) + GameSceneBase::m_ptLOffset, 101,
          kHandTypes);
}

void QiuQiu_GameView::CloseShowLayer() {
    TileGameView::CloseShowLayer();
    removeChildByName(kHandTypes);
}

void QiuQiu_GameView::SetGameSoundState(bool on) {
    UserDefault::getInstance()->setBoolForKey("key_qiuqiu_sound_open", on);
}

void QiuQiu_GameView::CallBackGameAni(int kind, int value) {
    switch (kind) {
        case kAniSeatMove: return OnSeatMove(value);
        case kAniChipsAtWinner: return PayWinner(value);
        case kAniPrizeShown:
        case kAniYBGained:
            if (Me() && Seat(kMyPos))
                Seat(kMyPos)->UpdateYB(Me()->llSecondMoney, kind == kAniYBGained ? value : 0);
            if (kind == kAniPrizeShown) CallBackContinue();
            return;
        default: return;
    }
}

// --- the counter prize and the tasks

void QiuQiu_GameView::ShowJiShuJianIcon() {
    constexpr int kPrizeHintLine = 22;
    const QiuQiu_TableInfo& state = State();
    const A_PlayerNode* me = Me();
    if (state.m_iPrizeAward <= 0 || !me || IsWatching()) return;
    auto* icon = child<QiuQiu_JiShuJiangIcon>(kPrizeIcon);
    if (!icon) {
        icon = PutAt(this, make<QiuQiu_JiShuJiangIcon>(), AtRightCorner({485, 301}), 100, kPrizeIcon);
        icon->SetGameCallBack(this);
        icon->SetInfos(state.m_iPrizeAward,
                       FormatText(GameText(kGameId, kPrizeHintLine), Money(state.m_llPrizeTarget)));
        icon->ShowTipWord(true);
    }
    const auto target = static_cast<double>(state.m_llPrizeTarget);
    icon->setVisible(true);
    icon->ShowPercent(
        target > 0 ? static_cast<float>(std::floor(static_cast<double>(me->llTableMoney) * 100 / target)) : 0,
        true);
}

void QiuQiu_GameView::HandleTaskShowMsg(Bytes message) {
    if (const auto tasks = ReadRecord<TasksMsg>(message)) Tasks().ShowOneTask(*tasks, this, this, 101);
}

bool QiuQiu_GameView::IsPayment(Bytes message) const {
    if (GameMessageType(message) != kTaskNotice) return TileGameView::IsPayment(message);
    const auto notice = ReadTaskNotice(message);
    return notice && notice->cKind == TaskNotice::kCompleted;
}

void QiuQiu_GameView::HandleTaskNoticeMsg(Bytes message) {
    const auto notice = ReadTaskNotice(message);
    if (!notice) return;
    if (notice->cKind == TaskNotice::kNewJackpot) Tasks().SetJackpotNum(notice->iAmount);
    if (notice->cKind == TaskNotice::kCompleted) {
        GainTickets(notice->iAmount);
        Tasks().SetTaskResult(notice->iTaskID, notice->iAmount);
    }
    if (notice->cKind == TaskNotice::kJackpotWon && notice->iUserID != m_GlobalInfo.m_iUserID) {
        const std::string name = Trim(notice->szName.Text());
        Tasks().ShowOtherGetJackpotAni(name.substr(0, name.find(' ')));
    }
}

}  // namespace ns_qiuqiu_qv_game
