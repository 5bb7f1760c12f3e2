#include "slots/framework/screen/Slot_BaseMainUILayer.h"

#include <algorithm>

#include "app/GameApplication.h"
#include "app/hooks/PurchaseHooks.h"
#include "common/ComMethod.h"
#include "common/pieces/Pieces.h"
#include "framework/GetTime.h"
#include "lobby/logic/models/VKFeatureCardGiftModel.h"
#include "lobby/logic/records/Activities.h"
#include "lobby/logic/records/GameNumbers.h"
#include "platform/OsApiBase.h"
#include "slots/framework/bars/Game_BaseAddSpeedLayer.h"
#include "slots/framework/bars/Slot_BaseActBottom.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/reels/Slot_BaseFrameUILayer.h"
#include "slots/framework/reels/Slot_RespinBoard.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/shared/Slot_BaseText.h"
#include "slots/framework/view/Slot_BaseGameView.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

constexpr int kUsualColumns = 5;
constexpr const char* kCreateActivity = "CREATE_SLOT_ACT";
constexpr const char* kRefreshDigging = "CREATE_DIGDIG_INFULL_REFRESH";
constexpr const char* kGiftBought = "FEATURE_CARD_GIFT_CHARGE_SUC";
constexpr const char* kResumeClicks = "RESUME_SLOTS_CLICK_STATUS";
constexpr const char* kActivityOver = "COMMON_ACTIVITY_REFRESH";

}  // namespace

// --- entering

void Slot_BaseMainUILayer::onEnter() {
    PZGameLayer::onEnter();
    m_iZOrderBase = 0;
    Listen();
    AddSheets(this, {"basegame_limit_bet_u.plist", "gamebase_betlimit_u_w.plist", "gamebase_word_u.plist",
                     "VK_cut_gift_ui.plist", "gamebase_box_msg_u.plist"});
    SlotWinHistory::read();
    m_fFadeInTime = m_fFadeInDelay = 0;
    onCreate();
    const Slot_BaseGameLogic& logic = *Logic();
    if (logic.IsInReplayGame() && logic.CheckReplayVersion(logic.m_cReplayVersion))
        return CallBackShowReplayFileError(0);
    AddSpeedButton();
    AddActivityStrip();
    OnRefreshActivityIcon(true);
    AddNextFrameToDo(&Slot_BaseMainUILayer::NextFramePlayEnterEffect);
}

void Slot_BaseMainUILayer::Listen() {
    OsApiBase::shareOsApi()->SetGameShareDeleget(this);
    NotificationCenter* notifications = NotificationCenter::getInstance();
    notifications->addObserver(this, g_strAppEnterBack, [this](Ref* sender) { ObEnterBackGround(sender); });
    notifications->addObserver(this, g_strAppEnterFore, [this](Ref* sender) { ObEnterForeGround(sender); });
    for (const char* name : {kCreateActivity, kRefreshDigging, kGiftBought, kResumeClicks, kActivityOver}) {
        auto* listener = EventListenerCustom::create(name, [this](Event* event) { ExecuteEvent(*event); });
        getEventDispatcher()->addEventListenerWithSceneGraphPriority(listener, this);
    }
}

void Slot_BaseMainUILayer::onExit() {
    PZGameLayer::onExit();
    OsApiBase::shareOsApi()->SetGameShareDeleget(nullptr);
    NotificationCenter::getInstance()->removeAllObservers(this);
    getEventDispatcher()->removeEventListenersForTarget(this);
    Director::getInstance()->getTextureCache()->removeUnusedTextures();
}

void Slot_BaseMainUILayer::ExecuteEvent(const Event& event) {
    const std::string& name = event.getEventName();
    if (name == kRefreshDigging) return ClooseActLayer(kActDigDig);
    if (name == kResumeClicks) return DoStopTouch(false);
    if (name == kActivityOver) {
        if (m_pCommonActivity) m_pCommonActivity->RefreshAll();
        return;
    }
    if (name == kCreateActivity) {
        const auto* activity = static_cast<const int*>(event.getUserData());
        if (activity && *activity == kActDigDig) CreateDigDidLayerEvent();
        return;
    }
    Logic()->SendRefreshBuyFeatureCardInfo();
    if (const auto* coins = static_cast<const int64_t*>(event.getUserData())) {
        log("Slot_BaseMainUILayer ExecuteEvent:liAddmoney[%lld]", static_cast<long long>(*coins));
        if (*coins >= 1) {
            Purse::Add(Purse::kCoins, *coins);
            CallBackRefreshMoney(*coins);
        }
    }
    if (m_pTopUILayer) m_pTopUILayer->RefreshJbdjIcon();
    if (m_pCommonActivity && VKFeatureCardGiftModel::GetLeftBuyTime() == 0) m_pCommonActivity->RefreshAll();
}

void Slot_BaseMainUILayer::AddSpeedButton() {
    Slot_BaseGameLogic* logic = Logic();
    if (!logic->CheckCanShowAct(Slot_BaseGameLogic::kBarSpeedButton)) return;
    auto* button = Game_BaseAddSpeedLayer::create(this);
    const bool isReplay = logic->IsInReplayGame();
    // The panel of a replay takes all other touches.
    button->init(isReplay ? WindowOrder() + 1 : m_iZOrderBase, Player().m_iGameID, isReplay);
    m_pAddSpeedLayer = PutAt(this, button, Middle());
    AddOpacityAni(button, m_fFadeInTime, m_fFadeInDelay);
}

void Slot_BaseMainUILayer::AddActivityStrip() {
    Slot_BaseGameLogic* logic = Logic();
    if (logic->m_vcActivity.empty()) return;
    const int activity = logic->m_vcActivity.front();
    auto* strip = make<Slot_BaseActBottom>(activity, logic->GetDropPropActLimit(activity));
    addChild(strip, Player().m_iGameID == kSlotAztec ? m_iZOrderBase : 0);
    strip->setVisible(false);
    m_pActBottom = strip;
    AddOpacityAni(strip, m_fFadeInTime, m_fFadeInDelay);
}

int Slot_BaseMainUILayer::Columns() {
    return Rule().getColCount() > 0 ? Rule().getColCount() : kUsualColumns;
}

void Slot_BaseMainUILayer::AddReel(Slot_BaseRoller* reel, int column, const Vec2& place,
                                   std::span<const int> symbols, Node* board) {
    reel->setIndex(column);
    reel->SetBeginRes(static_cast<int>(symbols.size()) / Columns(), symbols);
    reel->setPosition(place);
    (board ? board : this)->addChild(reel);
    if (column >= std::ssize(m_pRoller)) m_pRoller.resize(column + 1);
    m_pRoller[column] = reel;
}

void Slot_BaseMainUILayer::AddFrame(Slot_BaseFrameUILayer* frame, const Vec2& place, Node* board) {
    frame->setPosition(place);
    (board ? board : this)->addChild(frame);
    m_pFrameUILayer = frame;
}

void Slot_BaseMainUILayer::AddEffects(ISlotEffectMain* effects, const Vec2& place, Node* board) {
    effects->setPosition(place);
    (board ? board : this)->addChild(effects);
    m_pEffectMain = effects;
}

// The effects end with CallBackUserLoginOK.
void Slot_BaseMainUILayer::NextFramePlayEnterEffect(Ref*) {
    if (m_pEffectMain) return m_pEffectMain->playEnterEffect();
    CallBackUserLoginOK();
}

void Slot_BaseMainUILayer::CallBackUserLoginOK() {
    ShowPlayer();
    if (Logic()->IsInReplayGame()) return DoReplayLogin();
    PlayMusic();
    LetPlayerBegin();
}

void Slot_BaseMainUILayer::LetPlayerBegin() {
    if (m_iMainUiType == kSpinIdle) ReturnToIdle();
    // No spin may come before that is settled.
    if (CheckNeedResetFreeGame() || Logic()->CheckUseBuyFeatureProp()) LockBars();
    AddNextFrameToDo(&Slot_BaseMainUILayer::CallBackCreateTurboBet);
    RefreshAllActivtiyIconLayer();
}

void Slot_BaseMainUILayer::ShowPlayer() {
    if (m_pTopUILayer) {
        m_pTopUILayer->setMoney(Player().m_lMoney);
        m_pTopUILayer->setActCoin(Player().m_iActiCoin);
    }
    if (m_pBottomUILayer) {
        m_pBottomUILayer->setAutoSpin(Local().m_baseInfo.autoSpinSetting);
        if (CheckNeedResetFreeGame()) {
            m_pBottomUILayer->setBetIndex(Local().m_iBetIndex);
        } else {
            m_pBottomUILayer->SetBetAdviceIndex();
        }
    }
    CallBackUpdateFrame();
}

PZGameLayer::Job Slot_BaseMainUILayer::UnfinishedGame() {
    if (HasUnfinishedBonusGame()) return JobOf(&Slot_BaseMainUILayer::OnBtnContinueBonusGame);
    if (Base().iFreeLeft > 0) return JobOf(&Slot_BaseMainUILayer::OnBtnContinueFreeGame);
    if (CheckContinueBuyFeatureGame()) return JobOf(&Slot_BaseMainUILayer::OnBtnContinueBuyFeatureGame);
    return {};
}

bool Slot_BaseMainUILayer::CheckNeedResetFreeGame() { return UnfinishedGame() != nullptr; }

bool Slot_BaseMainUILayer::IsInRound() {
    return m_iMainUiType != kSpinIdle || m_bIsCardAsked || m_bIsSpinBought ||
           Logic()->CheckUseBuyFeatureProp() || CheckNeedResetFreeGame() ||
           Logic()->IsWaitingFor(kSlotBuyFreeGame);
}

void Slot_BaseMainUILayer::NextFrameCheckFreeGame(Ref*) {
    const bool awaitsFreeGame = m_iMainUiType == kSpinStopped && Base().iFreeLeft > 0;
    if (m_iMainUiType != kSpinIdle && !awaitsFreeGame) return;  // it goes on already
    const Job resume = UnfinishedGame();
    if (!resume) return DoNextStartBuyFeatureProp(nullptr);
    if (Logic()->IsInReplayGame()) return resume(nullptr);
    LockBars();
    ShowMessage(PromptText(kGoOnText), [this, resume](Ref* sender) {
        m_bMayOffer = false;
        resume(sender);
    });
}

// --- the spin

void Slot_BaseMainUILayer::doStartGame(int unitBet, int betNum) {
    LockBars();
    if (m_iMainUiType != kSpinIdle) return;
    if (Logic()->m_bNetDelayTime) {  // the room can't hear of it, but may owe it to him
        const bool isOwed =
            Base().iFreeLeft > 0 || m_bIsSpinBought || BoardInPlay() || CheckNeedResetFreeGame();
        if (isOwed) m_iMainUiType = kSpinAsked;
        return;
    }
    SlotBaseMainStopAllSound();
    m_iMainUiType = kSpinAsked;
    resetRoll();
    const bool isBarEmpty = PaysAtOnce();  // else it keeps what free games will pay
    const int kind = TakeSpin(unitBet, betNum);
    m_bIsRefused = kind == kNoSpin;
    if (m_bIsRefused) return;
    if (kind == kFreeSpin && !InFreeGames() && isBarEmpty) ForgetBag();
    Logic()->m_llBagOfSpin = 0;
    AskForResult(kind, unitBet, betNum);
    startRoll();
}

int Slot_BaseMainUILayer::TakeSpin(int unitBet, int betNum) {
    if (Base().iFreeLeft < 1) return PaySpin(unitBet, betNum) ? kPaidSpin : kNoSpin;
    UseFreeSpin();
    return kFreeSpin;
}

void Slot_BaseMainUILayer::UseFreeSpin() {
    Logic()->UseFreeSpin();
    if (m_pBottomUILayer) m_pBottomUILayer->setFreeSpinNum(Base().iFreeLeft, Base().iFreeTotal, true);
}

// The server takes the price too; the next result doesn't tell the balance.
bool Slot_BaseMainUILayer::PaySpin(int unitBet, int betNum) {
    if (m_bChecksBetLock && !m_bIsSpinBought && CheckBetIndexIsLock()) return false;
    m_bIsRefused = true;  // until it's paid
    PurchaseHooks::balanceIsWhole();
    ForgetBag();
    Slot_BaseGameLogic* logic = Logic();
    if (logic->CheckUseBuyFeatureProp()) return true;
    const int64_t price = logic->getTotalPlayMoneyByUnitBetAndBetNum(unitBet, betNum);
    if (price > Player().m_lMoney) {
        AddNextFrameToDo(&Slot_BaseMainUILayer::NextFrameMoneyNotEnough);
        return false;
    }
    CallBackAFEvent(price);
    Player().m_lMoney -= price;
    ShowBalance();
    return true;
}

bool Slot_BaseMainUILayer::CheckBetIndexIsLock() {
    Slot_BaseGameLogic* logic = Logic();
    if (logic->CheckUseBuyFeatureProp()) return false;
    const int highest = logic->getBetUnLockIndex(), bet = Local().m_iBetIndex;
    const bool isAllowed = bet <= highest && bet >= std::min(highest, logic->GetSeverShowMinBetIndex());
    if (highest < 0 || isAllowed) return false;
    ShowCommonMessage(Slot_BaseText::g_szSlotText[kBetLockedText],
                      JobOf(&Slot_BaseMainUILayer::NextChangeMaxBet));
    return true;
}

void Slot_BaseMainUILayer::AskForResult(int kind, int unitBet, int betNum) {
    m_bIsCardAsked = m_bIsSpinBought = false;
    if (kind == kPaidSpin || kind == kFreeSpin) m_bInFreeGames = kind == kFreeSpin;
    for (const auto& reel : m_pRoller)
        if (reel) reel->ForgetResult();
    if (Slot_RespinBoard* board = BoardInPlay()) board->ForgetResult();
    Logic()->SendGameStartReq(kind, unitBet, betNum);
}

void Slot_BaseMainUILayer::startRoll() {
    m_iMainUiType = kSpinRolling;
    if (Slot_RespinBoard* board = BoardInPlay()) return board->startRoll();
    for (const auto& reel : m_pRoller)
        if (reel) reel->startRoll();
}

void Slot_BaseMainUILayer::stopRoll() {
    if (Slot_RespinBoard* board = BoardInPlay()) return board->stopRoll();
    for (const auto& reel : m_pRoller)
        if (reel) reel->stopRoll(false);
}

void Slot_BaseMainUILayer::resetRoll() {
    unschedule(&Slot_BaseMainUILayer::doShowOneLineEffect);
    doRemoveItemEffect(0);
}

void Slot_BaseMainUILayer::doFastStop() {
    if (m_pBottomUILayer) m_pBottomUILayer->setSpinStopStatus(Slot_BaseBottomUILayer::kLocked);
    if (m_iMainUiType != kSpinRolling) return;
    m_iMainUiType = kSpinFastStop;
    for (const auto& end : m_endAtFastStop) end();
    stopRoll();
}

void Slot_BaseMainUILayer::SetFastAuto() { m_iFastAutoTips = m_iMainUiType == kSpinIdle; }

void Slot_BaseMainUILayer::CallBackGameInfoNotice() {
    GiveResult();
    if (m_pBottomUILayer) m_pBottomUILayer->setSpinStopStatus(Slot_BaseBottomUILayer::kCanStop);
}

void Slot_BaseMainUILayer::GiveResult() {
    Slot_BaseGameLogic* logic = Logic();
    const SlotResult result = logic->GetLastResult();
    for (int column = 0; column < std::ssize(m_pRoller); ++column) {
        if (!m_pRoller[column]) continue;
        m_pRoller[column]->setResult(column, result.grid);
        m_pRoller[column]->setResultFlag(column, logic->m_iResultFlag);
    }
}

void Slot_BaseMainUILayer::CallBackAllRollStop() {
    m_iMainUiType = kSpinStopped;
    if (m_pBottomUILayer) m_pBottomUILayer->setSpinStopStatus(Slot_BaseBottomUILayer::kLocked);
    RemoveLandingEffects();
    doShowActCoinEffect(0);
    scheduleOnce(&Slot_BaseMainUILayer::CreateDropPropIcon, 0);
    ShowResult();
}

// --- the next spin

void Slot_BaseMainUILayer::LockBars() {
    if (m_pTopUILayer) m_pTopUILayer->setBtnStatus(Slot_BaseTopUILayer::kSpinning);
    if (m_pBottomUILayer) m_pBottomUILayer->setSpinStopStatus(Slot_BaseBottomUILayer::kLocked);
}

void Slot_BaseMainUILayer::ReturnToIdle() {
    m_iMainUiType = kSpinIdle;
    m_bIsRefused = false;
    m_iFastAutoTips = 0;
    if (m_pTopUILayer) m_pTopUILayer->setBtnStatus(Slot_BaseTopUILayer::kIdle);
    if (m_pBottomUILayer) m_pBottomUILayer->setSpinStopStatus(Slot_BaseBottomUILayer::kCanSpin);
}

void Slot_BaseMainUILayer::NextCheckPop() {
    if (Logic()->IsInReplayGame()) return ShowReplayEnd();
    if (!m_pBottomUILayer) return ReturnToIdle();
    m_bIsRefused = !m_pBottomUILayer->judgeMoneyEnough();
    if (m_bIsRefused) return AddNextFrameToDo(&Slot_BaseMainUILayer::NextFrameMoneyNotEnough);
    int& spins = Local().m_iAutoSpinNum;
    if (spins == 0) return ReturnToIdle();
    m_iMainUiType = kSpinIdle;
    if (spins > 0) --spins;
    m_pBottomUILayer->startAutoSpin();
}

void Slot_BaseMainUILayer::NextFrameMoneyNotEnough(Ref*) {
    if (CheckJbdjAutoUse()) return;
    Logic()->m_bMoneyNotEnough = true;
    Refuse(PromptText(kNoMoneyText), JobOf(&Slot_BaseMainUILayer::OnBtnIntoShop));
}

// Nothing goes on at a bet that the player hasn't chosen for it.
void Slot_BaseMainUILayer::NextChangeMaxBet(Ref*) {
    Local().EndAutoSpins("the bet is locked");
    ReturnToIdle();
    Logic()->ReadBetLimit();
    if (m_pBottomUILayer) m_pBottomUILayer->ChooseAllowedBet();
}

void Slot_BaseMainUILayer::CallBackLevelNotEnough(const std::string& text) { Refuse(text); }

void Slot_BaseMainUILayer::Refuse(const std::string& text, const Job& answer) {
    m_bRefusesInOwnBox ? ShowMessage(text, answer) : ShowCommonMessage(text, answer);
}

void Slot_BaseMainUILayer::UpdateLastSpinTime() { m_lLastSpinTime = GetTime(); }

bool Slot_BaseMainUILayer::DelayStep(std::function<void(float)> step) {
    const int64_t left = Game_BaseAddSpeedLayer::m_iSlotsMinSpinGap - (GetTime() - m_lLastSpinTime);
    if (left < 1) return false;
    m_delayedStep = std::move(step);
    // The gap is one of real time, also while the engine runs faster.
    const float seconds = std::max(Game_BaseAddSpeedLayer::m_fSlotsTimeScale, 1.0f) * left / 1000;
    log("m_fDelayUpdateGapTime[%f]", seconds);
    scheduleOnce(&Slot_BaseMainUILayer::UpdateScheCheckGap, seconds);
    return true;
}

void Slot_BaseMainUILayer::UpdateScheCheckGap(float) {
    if (const auto step = std::exchange(m_delayedStep, nullptr)) step(0);
}

// --- for all of it

Vec2 Slot_BaseMainUILayer::Middle() {
    const Size window = Director::getInstance()->getWinSize();
    return {window.width / 2, window.height / 2};
}

void Slot_BaseMainUILayer::AddInMiddle(Node* node, int z) {
    if (!node) return;
    PutAt(this, node, Middle(), z);
}

const std::string& Slot_BaseMainUILayer::PromptText(int number) {
    const bool isBonus = number == kGoOnText && HasUnfinishedBonusGame();
    return Slot_BaseText::g_szSlotText[isBonus ? kGoOnWithBonusText : number];
}

void Slot_BaseMainUILayer::ShowMessage(const std::string& text, const Job& answer) {
    MessageBox()->ShowMessage(text, SLOT_MSGBOX_OK, this, answer);
}

void Slot_BaseMainUILayer::ShowQuestion(const std::string& text, const Job& yes, const Job& no) {
    MessageBox()->ShowMessage(text, SLOT_MSGBOX_ASK, this, yes, no);
}

void Slot_BaseMainUILayer::ShowCommonMessage(const std::string& text, const Job& answer) {
    Slot_BaseMsgBox::shareMessageBox()->ShowMessage(text, SLOT_MSGBOX_OK, this, answer);
}

void Slot_BaseMainUILayer::ShowCommonQuestion(const std::string& text, const Job& yes, const Job& no) {
    Slot_BaseMsgBox::shareMessageBox()->ShowMessage(text, SLOT_MSGBOX_ASK, this, yes, no);
}

Slot_BaseMsgBox* Slot_BaseMainUILayer::MessageBox() const {
    Slot_BaseGameView* view = Slot_BaseGameView::shareGameView();
    Slot_BaseMsgBox* box = view ? view->shareMessageBox() : nullptr;
    return box ? box : Slot_BaseMsgBox::shareMessageBox();
}

void Slot_BaseMainUILayer::CallBackUpdateFrame() {
    if (!m_pFrameUILayer) return;
    m_pFrameUILayer->setItemValue(Local().m_iBetIndex);
    m_pFrameUILayer->setBonusValue(Local().m_iBetIndex);
}

void Slot_BaseMainUILayer::ShowTopUIColor() {
    if (m_pTopUILayer) m_pTopUILayer->CallShowColor();
}

int64_t Slot_BaseMainUILayer::GetCurrentSecTime() { return Clock::wallMilliseconds(); }

void Slot_BaseMainUILayer::AddOpacityAni(Node* node, float duration, float delay) {
    if (!node || duration <= 0 || !node->isRunning()) return;
    enableCascadeOpacityRecursively(node);
    node->setOpacity(0);
    node->runAction(Sequence::create(DelayTime::create(delay), FadeIn::create(duration)));
}

void Slot_BaseMainUILayer::enableCascadeOpacityRecursively(Node* node) {
    if (node && node->isRunning()) ComMethod::enableCascadeOpacityRecursively(node);
}

}  // namespace SLOTCOMMON_NS
