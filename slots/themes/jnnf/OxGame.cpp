// Jnnf's ox game: the way in, its respins, and the way out.
#include "framework/RunLater.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/jnnf/Jnnf_EffectMain.h"
#include "slots/themes/jnnf/Jnnf_FrameUILayer.h"
#include "slots/themes/jnnf/Jnnf_GameLogic.h"
#include "slots/themes/jnnf/Jnnf_MainUILayer.h"
#include "slots/themes/jnnf/Jnnf_Oxen.h"
#include "slots/themes/jnnf/Jnnf_PopUps.h"
#include "slots/themes/jnnf/Jnnf_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// The size is used as an index, less one, into tables of kOxSizes entries, so a level above that
// is cut down.
static int OxSizeOfPots() { return std::clamp(+Pots().fuNiuLevel, 1, Jnnf::kOxSizes); }

// --- the way in

// Free spins that no pot has opened are played on the reels.
void Jnnf_MainUILayer::doEnterFreeGame(float) {
    if (m_pOxen || Pots().fuNiuLevel < 1) return CallBackEnterFreeGame();
    // A new game has all its respins left and none added. Anything else, such as 2 left of 3 or 3
    // left of 6, has already begun and is resumed without the opening.
    if (Base().iFreeLeft != Jnnf::kRespins || Base().iFreeTotal != Jnnf::kRespins)
        return OnBtnContinueFreeGame(nullptr);
    RunLater(this, 0.4f, [this] { Frame().playEnterJinNiuEffect(); });
    // The size is taken now and kept for the later steps. The ox frame comes at 2.9 seconds, the
    // board and the card at 3.3. The inner timer runs on the oxen, so it ends with them.
    RunLater(this, 2.9f, [this, size = OxSizeOfPots()] {
        CallBackFuNiuGameEnter(size, true);
        RunLater(m_pOxen.get(), 0.4f, [this, size] {
            replaceGameRoller(size);
            addFreeGameEnterTip(size);
        });
    });
}

void Jnnf_MainUILayer::CallBackFuNiuGameEnter(int size, bool isNew) {
    auto* frame = make<Jnnf_OxFrame>(size, +Jnnf_GameLogic::m_baseInfo.fnIntegral, isNew);
    Effects().Cells().setVisible(false);
    // The frame is added before the oxen, so they're drawn over it. Both belong to the effects,
    // which lets the frame outlive the oxen when the game ends.
    Effects().addChild(frame);
    m_pOxen = make<Jnnf_Oxen>(size, frame);
    Effects().addChild(m_pOxen.get());
    ShowFreeGame(true);
}

void Jnnf_MainUILayer::replaceGameRoller(int size) {
    // The reels are just hidden, and CallBackFuNiuGameExit shows them again.
    m_pReels->setVisible(false);
    m_pBoard = make<Jnnf_OxBoard>(this, size);
    m_pRootNode->addChild(m_pBoard.get());
    AddOpacityAni(m_pBoard.get(), 2, 0);
}

void Jnnf_MainUILayer::addFreeGameEnterTip(int size) {
    m_pFreeGameEnter = make<Jnnf_EffectFuNiuGameEnter>(this, size);
    AddInMiddle(m_pFreeGameEnter.get());
}

void Jnnf_MainUILayer::FreeGameEnterTipExit() {
    Close(m_pFreeGameEnter);
    // Without oxen there's neither a frame for the lamps nor anything to throw.
    if (!m_pOxen) return;
    m_pOxen->Frame().beginFuNiuGameNum();
    // Play goes on from the callback, so the first respin waits for the thrown oxen.
    m_pOxen->ThrowFirstOxen([this] { CallBackEnterFreeGame(); });
}

// The bar has no counter of respins.
void Jnnf_MainUILayer::ShowFreeGameLook(bool on) {
    SetFreeGameLook(on);
    PlayMotion(m_pBgAni.get(), {.loop = on ? "cow" : "base"});
    Frame().showFreeGameView(on);
    FadeFreeBackground(on);
    // Switching the look off also takes down the oxen and the board.
    if (!on) CallBackFuNiuGameExit();
}

// --- for a player who comes back

void Jnnf_MainUILayer::ShowResumedFreeGame() {
    const int size = OxSizeOfPots();
    CallBackSetActBottomVisiable(false);
    // Creates m_pOxen, which the lines below use, so it has to come first. Passing false leaves
    // out the growing of the frame.
    CallBackFuNiuGameEnter(size, false);
    replaceGameRoller(size);
    m_pOxen->Frame().countinueFuNiuGameNum(Base().iFreeLeft);
    m_pOxen->Restore();
    // A full board ends the game even if respins are left.
    if (Jnnf_GameLogic::m_herd.Fills(size)) Logic()->EndFreeSpins();
}

// Of a game that is over the room has paid the win.
void Jnnf_MainUILayer::OnBtnContinueFreeGame(Ref*) {
    // With oxen on the screen the game has been resumed already, and a second call would build
    // another set.
    if (m_pOxen) return;
    m_iMainUiType = kSpinStopped;
    ShowResumedFreeGame();
    if (Base().iFreeLeft < 1) HoldBackWin(HeldBackWin());
    // The timer needs the oxen that ShowResumedFreeGame has just made, and ends if they're
    // removed.
    RunLater(m_pOxen.get(), 2, [this] { CallBackEnterFreeGame(); });
}

// --- a respin

Slot_RespinBoard* Jnnf_MainUILayer::BoardInPlay() { return m_pBoard.get(); }

int Jnnf_MainUILayer::TakeSpin(int unitBet, int betNum) {
    // Without a respin left it's an ordinary spin. Otherwise one respin is used up, and the bet
    // isn't looked at.
    if (Base().iFreeLeft < 1) return ThreePotsUILayer::TakeSpin(unitBet, betNum);
    Logic()->UseFreeSpin();
    return kFreeSpin;
}

// The spin that has opened the game is seen again after it.
void Jnnf_MainUILayer::resetRoll() {
    if (!m_pBoard) ThreePotsUILayer::resetRoll();
}

// The first three respins have brought no ox, and the room gives three more.
bool Jnnf_MainUILayer::IsSecondChance(int size) {
    constexpr int kFirstOxen[Jnnf::kOxSizes] = {6, 8, 10};
    const JnnfBaseInfo& info = Jnnf_GameLogic::m_baseInfo;
    // For size 2 this means 3 left of 6 in total and still 8 oxen. An ox that came during the
    // first three respins would have raised the count.
    return info.stBase.iFreeLeft == Jnnf::kRespins && info.stBase.iFreeTotal == 2 * Jnnf::kRespins &&
           Jnnf_GameLogic::m_herd.Count() == kFirstOxen[size - 1];
}

void Jnnf_MainUILayer::startRoll() {
    constexpr const char* kBanner = "eff_spine_jnnf_zccf";
    constexpr float kBannerSeconds = 3;
    if (!m_pBoard) return ThreePotsUILayer::startRoll();
    // Set before the banner, so the screen counts as rolling during its 3 seconds too.
    m_iMainUiType = kSpinRolling;
    for (int cell = 0; cell < m_pBoard->CellCount(); ++cell) {
        const int kind = Jnnf_GameLogic::m_herd.KindOf(cell);
        // Cells with an ox keep their window hidden, so no symbols roll beneath it.
        m_pBoard->Cell<Jnnf_SingleRoller>(cell)->setItemVisble(kind != Jnnf::kGoldOx && kind != Jnnf::kNewOx);
    }
    if (!IsSecondChance(m_pBoard->OxSize())) return StartCells(Base().iFreeLeft);
    ExSkeletonAnimation* banner = AddSkeleton(this, kBanner, {"zccf_d"}, Middle());
    AttachToSlot(banner, "xiazi", CreateSlotPicture("jnnf_free2_title.png"));
    banner->setName("SecondChance");
    // The banner stays for its whole clip, but at least 3 seconds.
    RemoveAfter(banner, std::max(SecondsOf(banner, "zccf_d"), kBannerSeconds));
    FlashSkeleton(this, kBanner, "zccf_u", Middle());
    m_pOxen->Frame().updateFuNiuGameNum(Jnnf::kRespins);
    // The timer runs on the board, and the number of respins is kept from now.
    RunLater(m_pBoard.get(), kBannerSeconds, [this, left = +Base().iFreeLeft] { StartCells(left); });
}

void Jnnf_MainUILayer::StartCells(int respinsLeft) {
    m_pOxen->Frame().updateFuNiuGameNum(respinsLeft);
    m_pBoard->startRoll();
}

void Jnnf_MainUILayer::GiveResult() {
    m_pBoard ? m_pBoard->SetResult(Jnnf_GameLogic::m_gameInfo.grid) : ThreePotsUILayer::GiveResult();
}

void Jnnf_MainUILayer::CallBackRollReStop(int index) {
    if (!m_pBoard) return ThreePotsUILayer::CallBackRollReStop(index);
    // Land also answers true for an ox that was there before, and hiding its window again changes
    // nothing.
    if (m_pOxen->Land(index)) m_pBoard->Cell<Jnnf_SingleRoller>(index)->setItemVisble(false);
}

// A jackpot is shown and paid before the result.
void Jnnf_MainUILayer::CallBackFreeGameAniEnd() {
    const bool hasJackpot = Pots().bonusType == Jnnf::kOxJackpot;
    // A jackpot or a full board ends the game early, by giving up the respins that are left.
    if (hasJackpot || Jnnf_GameLogic::m_herd.Fills(m_pBoard->OxSize())) Logic()->EndFreeSpins();
    hasJackpot ? ShowJackpot(Jnnf::kOxJackpot, Logic()->getBonusMoney()) : doCheckPopEffect(0);
}

// --- the way out

Node* Jnnf_MainUILayer::CreateFreeGameWin(int, int64_t) {
    // Free spins on the reels have no oxen and so no card of points.
    if (!m_pOxen) return nullptr;
    return make<Jnnf_EffectRespinGameWin>(this, m_pOxen->getIntegral(), Jnnf_GameLogic::PointValue());
}

void Jnnf_MainUILayer::CallBackGetFreeGameMoney() {
    // A replay has an end of its own and skips the steps below.
    if (Logic()->IsInReplayGame()) return ShowReplayEnd();
    LeaveFreeGames();
    m_pBottomUILayer->setWinNum(Base().llFreeWin, 1);
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kIdleTip, nullptr);
}

void Jnnf_MainUILayer::CallBackFuNiuGameExit() {
    // Runs even if no ox game is on the screen, so the data is reset whenever the look is switched
    // off.
    Jnnf_GameLogic::resetFNGameInfo();
    if (!m_pOxen) return;
    // The frame is reached through the oxen, so it must be told to leave before they're closed. It
    // goes on shrinking by itself.
    m_pOxen->Frame().Leave();
    Close(m_pOxen);
    Close(m_pBoard);
    m_pReels->setVisible(true);
    // These timers run on the screen, because the oxen and the board are closed by now. The cells
    // return at 0.4 seconds, halfway through the frame's 0.8.
    RunLater(this, 0.4f, [this] { Effects().Cells().setVisible(true); });
    RunLater(this, 0.6f, [this] { Frame().setJBPappear(); });
}

void Jnnf_MainUILayer::CallBackAllFlyEnd(int flight) {
    // Bonus coins take the shared path. After any other flight the gold is removed, and the next
    // step is looked for a second later.
    if (flight == kBonusCoins) return ThreePotsUILayer::CallBackAllFlyEnd(flight);
    Close(m_pFlyGold);
    scheduleOnce(&Slot_BaseMainUILayer::doCheckNextDothing, 1);
}

}  // namespace SLOTCOMMON_NS
