// Rivo2's two pots, the game of picking that they open, and its jackpots.
#include <algorithm>

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/rivo2/Rivo2_BonusLayer.h"
#include "slots/themes/rivo2/Rivo2_EffectMain.h"
#include "slots/themes/rivo2/Rivo2_FrameUILayer.h"
#include "slots/themes/rivo2/Rivo2_GameLogic.h"
#include "slots/themes/rivo2/Rivo2_MainUILayer.h"
#include "slots/themes/rivo2/Rivo2_PopUps.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

constexpr const char* kBowlSkeleton = "slot_bowl_Eff_dfdcg";
constexpr int kTopLevel = 10;

// Six counts make a level: 0 to 5 give level 1, 17 gives 17 / 6 + 1 = 3, and from 54 on it stays
// at 10. A negative count is held at level 1.
int PotLevelOf(int count) { return std::clamp(count / 6 + 1, 1, kTopLevel); }

}  // namespace

// --- the pots

void Rivo2_MainUILayer::AddPots() {
    for (int pot = 0; pot < Rivo2::kPots; ++pot) {
        m_pPot[pot] =
            AddSkeleton(this, kBowlSkeleton, {.loop = "level_1"}, Middle() + Vec2(pot == 0 ? -97 : 97, 0));
        m_pPot[pot]->setSkin(pot == 0 ? "L" : "R");
    }
}

void Rivo2_MainUILayer::changePotState(int pot, PotStep step) {
    if (pot < 0 || pot >= Rivo2::kPots) return log("PotIndex = %d", pot);
    ExSkeletonAnimation* bowl = m_pPot[pot].get();
    // The level comes from the stored count, so a caller has to store the new count before it asks
    // for kPotGrows or kPotIdles.
    const int level = PotLevelOf(Own().m_iPotCount[pot]);
    const std::string idle = FormatText("level_%d", level);
    switch (step) {
        case kPotIdles: PlayMotion(bowl, {.loop = idle}); break;
        case kPotGrows:
            // The clip leads up from the level just below, so a jump from level 1 to 3 plays only
            // level_2_3. At level 10 an empty clip takes its place before the idle loop.
            PlayMotion(
                bowl, {level < kTopLevel ? Clip(FormatText("level_%d_%d", level - 1, level)) : Clip(), idle});
            break;
        case kPotCollects: FlashSkeleton(this, kBowlSkeleton, "collect_eff", bowl->getPosition()); break;
        case kPotAppears:
            bowl->setVisible(!BoardInPlay());
            PlayMotion(bowl, {FormatText("appear%d", level), idle});
            break;
        case kPotBursts:
            PlayMotion(bowl, {FormatText("level_%d_10_b", level)});
            for (const char* animation : {"jp_boom", "appear"}) bowl->addAnimation(0, animation, false);
            bowl->addAnimation(0, "level_1", true);
            // The burst clip above was named after the old level. From here on the count agrees
            // with the level_1 loop at the end of the queue.
            Own().m_iPotCount[pot] = 0;
            RunLater(this, 2, [this, pot] {
                // CallBackEnterBonusGame has to come first, since showEffEnterBonus takes hold of
                // the game layer that it makes.
                CallBackEnterBonusGame();
                showEffEnterBonus(pot);
            });
    }
}

void Rivo2_MainUILayer::refreshPotLevel(bool animates) {
    for (int pot = 0; pot < Rivo2::kPots; ++pot) {
        const int count = Rivo2_GameLogic::m_baseInfo.iPotCount[pot];
        // The exchange stores the new count and yields the old one, so the count is kept up to
        // date even when nothing plays. From 7 to 9 both are level 2 and the pot rests; from 11 to
        // 12 it grows to level 3.
        const bool isSame = PotLevelOf(std::exchange(Own().m_iPotCount[pot], count)) == PotLevelOf(count);
        if (!animates || !isSame) changePotState(pot, animates ? kPotGrows : kPotIdles);
    }
}

void Rivo2_MainUILayer::CallBackAniFlyEnd(int) {
    changePotState(Own().m_iPotIndex, kPotCollects);
    refreshPotLevel(true);
}

// --- the game of picking

void Rivo2_MainUILayer::CallBackEnterBonusGame() {
    Close(m_pBonusLayer);
    // Pot 1 opens the game with two stages, pot 0 the one with small coins alone, so m_iPotIndex
    // has to be set by now.
    m_pBonusLayer = make<Rivo2_BonusLayer>(this, Own().m_iPotIndex == 1);
    AddInMiddle(m_pBonusLayer.get());
    Slot_BaseSound::PlayEffectSound("rivo2_bonusgame");
}

void Rivo2_MainUILayer::showEffEnterBonus(int pot) {
    // Each step holds the game weakly: if the game has been closed before the burst reaches its
    // event, the step does nothing.
    const auto tell = [game = WeakRef<Rivo2_BonusLayer>(BonusLayer())](void (Rivo2_BonusLayer::*step)()) {
        return [game, step] {
            if (game) (game.get()->*step)();
        };
    };
    ExSkeletonAnimation* burst = AddSkeleton(this, "slot_bowlFX_Eff_dfdcg", {}, Middle());
    RunStages(burst, {pot == 0 ? "jp_boom_fx_L" : "jp_boom_fx_R"},
              {{"bg", tell(&Rivo2_BonusLayer::CallBackBgAppear)},
               {"ui", tell(&Rivo2_BonusLayer::CallBackOtherAppear)}},
              [burst] { burst->removeFromParent(); });
}

void Rivo2_MainUILayer::CallBackBigIconToSmall() {
    if (BonusLayer()) BonusLayer()->CallBackBigIconToSmall();
}

bool Rivo2_MainUILayer::HasUnfinishedBonusGame() { return Rivo2_GameLogic::m_baseInfo.iBonusPending > 0; }

void Rivo2_MainUILayer::OnBtnContinueBonusGame(Ref*) {
    m_iMainUiType = kSpinStopped;
    CallBackEnterBonusGame();
    // No burst is played on this way in, so ContinueBonus itself begins the stage and shows the
    // parts that the burst's events would have brought in.
    BonusLayer()->ContinueBonus();
    Rivo2_GameLogic::TakeUpPicking();
    for (int cell = 0; cell < Rivo2::kCells; ++cell)
        if (Own().m_iShowGrid[cell] == Rivo2::kCoin)
            Effects().ShowCoin(cell, Rivo2_EffectMain::kCoinIsRestored);
}

// --- jackpots

void Rivo2_MainUILayer::refreshJPLabel() {
    Frame().refreshJPLabel();
    m_pDoubleGrand->Refresh();
}

void Rivo2_MainUILayer::CallBackBonusWin(int kind) {
    Frame().replaceGameFrame(false);
    UpdateLastSpinTime();
    // Kinds run two ahead of the jackpots, so kind 3 asks for 3 - 2 = 1, the MINI. A second
    // jackpot of the same game is added to the first. The game passes 0 when none is won, which
    // asks getJPValue for -2.
    Own().m_lBonusWin = AddAmount(Own().m_lBonusWin, Rivo2_GameLogic::getJPValue(kind - Rivo2::kPickedKinds));
    ShowJackpot(kind);
}

void Rivo2_MainUILayer::ShowJackpot(int kind) {
    Close(m_pBonusWin);
    m_pBonusWin =
        make<Rivo2_EffectBonusWin>(this, kind, Rivo2_GameLogic::getJPValue(kind - Rivo2::kPickedKinds), 8);
    AddInMiddle(m_pBonusWin.get(), 99);
}

// That of a full board is a part of the respins' win.
void Rivo2_MainUILayer::CallBackAniBonusEnd(int kind) {
    if (Own().m_iRespinState == Rivo2_GameLogic::kFullBoard) {
        Close(m_pBonusWin);
        PlayMusic();
        m_pBottomUILayer->setTotalWin(Rivo2_GameLogic::getJPValue(Rivo2::kDoubleGrand), 1);
        // The state is still kFullBoard then, so DoNextFreeGame neither spins again nor shows this
        // jackpot twice, but turns to the gears.
        scheduleOnce(&Rivo2_MainUILayer::DoNextFreeGame, 2);
    } else if (!BonusLayer() || !BonusLayer()->ShowNextJackpot()) {
        Logic()->SetSpinKind(Rivo2::kBaseGame);
        Logic()->IsInReplayGame() ? CallBackExitBonusGame() : CallBackGetAllBonusMoney();
    }
    // Only kinds 6 and 7, the GRAND and the DOUBLE GRAND, go on to empty the pool. This comes
    // last, after the branches above have asked for their jackpot values.
    if (kind < Rivo2::kPickedKinds + Rivo2::kGrand) return;
    Rivo2_GameLogic::EmptyGrandPool();
    refreshJPLabel();
}

void Rivo2_MainUILayer::CallBackGetAllBonusMoney() { CallBackScreenShot(Own().m_lBonusWin, 0, -1, true, 0); }

void Rivo2_MainUILayer::CallBackExitScreenShot() {
    CallBackExitBonusGame();
    CallBackGetBonusGameMoney();
}

// In a replay no coins fly.
void Rivo2_MainUILayer::CallBackExitBonusGame() {
    Own().EndPicking();
    if (Logic()->IsInReplayGame()) {
        // With no respins left the replay ends here, and the pop-up and the game's layer are left
        // as they are.
        if (Base().iFreeLeft < 1) return ShowReplayEnd();
        scheduleOnce(&Slot_BaseMainUILayer::doCheckPopEffect, 1);
    }
    Close(m_pBonusWin);
    if (BonusLayer()) BonusLayer()->CallBackSmallIconToMain();
    // The small coins need 0.8 s to roll away, so their layer stays for a full second.
    RunLater(this, 1, [this] {
        Close(m_pBonusLayer);
        PlayMusic();
    });
}

// --- the coins of both features

void Rivo2_MainUILayer::CallBackFirstFlyEnd(int flight) {
    // The exchange leaves zero behind, so a bonus win can be added only once.
    AddWin(flight == kBonusCoins ? std::exchange(Own().m_lBonusWin, 0) : TakeFreeGameWin());
}

// After the respins no lines take turns.
void Rivo2_MainUILayer::CallBackAllFlyEnd(int flight) {
    if (flight == kBonusCoins) return Slot_LineGameUILayer::CallBackAllFlyEnd(flight);
    Close(m_pFlyGold);
    if (!CheckTurboBetOverTime()) NextCheckPop();
}

}  // namespace SLOTCOMMON_NS
