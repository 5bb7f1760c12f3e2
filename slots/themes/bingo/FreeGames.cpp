// Bingo's free games. A bonus free game has a card of its own, on which diamonds spread.
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/bingo/Bingo_BottomUILayer.h"
#include "slots/themes/bingo/Bingo_EffectMain.h"
#include "slots/themes/bingo/Bingo_FrameUILayer.h"
#include "slots/themes/bingo/Bingo_GameLogic.h"
#include "slots/themes/bingo/Bingo_JackPotUILayer.h"
#include "slots/themes/bingo/Bingo_MainUILayer.h"
#include "slots/themes/bingo/Bingo_PopUps.h"

namespace SLOTCOMMON_NS {

using namespace Bingo;
using namespace ScreenState;

namespace {

bool AreFreeGamesNew() { return Base().iFreeTotal > 0 && Base().iFreeTotal == Base().iFreeLeft; }

int ScatterCount() { return Rule().getSlotPrizeResult().iScatterCount; }

// Where the table has nothing for so many scatters, it's what the room has given.
int SpinsForScatters(std::span<const int32_t> table, int given) {
    const int count = ScatterCount();
    return count >= 1 && count <= std::ssize(table) && table[count - 1] > 0 ? table[count - 1] : given;
}

void PlayFreeTransition(Bingo_EffectMain& effects, Bingo_EffectMain::Phase phase) {
    Bingo_GameLogic::IsInBonusGame() ? effects.playeFreeGameGaoJiEffect(phase)
                                     : effects.playeFreeGamePuTongEffect(phase);
}

}  // namespace

// --- the way in

void Bingo_MainUILayer::doEnterFreeGame(float) {
    constexpr int kScattersToAdd = 3;
    constexpr float kUntilEnter = 3, kUntilAdd = 2;
    if (AreFreeGamesNew()) {
        ShowScatters();
        scheduleOnce(&Slot_BaseMainUILayer::doShowEnterFreeGame, kUntilEnter);
        if (Info().iBearMinBet != -1 && !IsTrackLocked()) Frame().playBearGo();
        return;
    }
    if (!Local().m_bFreeGameAdd) return CallBackEnterFreeGame();
    if (ScatterCount() < kScattersToAdd) return doShowAddFreeGame(0);
    ShowScatters();
    scheduleOnce(&Slot_BaseMainUILayer::doShowAddFreeGame, kUntilAdd);
}

void Bingo_MainUILayer::ShowScatters() {
    doRemoveItemEffect(0);
    for (int cell = 0; cell < kCells; ++cell)
        if (Rule().getSlotPrizeResult().iScatterPos[cell] > 0)
            Effects().playItemShowSpeEffect(cell, Rule().getItemId(cell), 0);
    Slot_BaseSound::PlayEffectSound("dezoverora_scatter_pay_animation");
}

Node* Bingo_MainUILayer::CreateFreeGameEnter(int spins) {
    return make<Bingo_EffectFreeGameEnter>(this, SpinsForScatters(Info().iFreeGames, spins));
}

Node* Bingo_MainUILayer::CreateAddFreeGame(int spins) {
    return make<Bingo_EffectAddFreeGame>(this, SpinsForScatters(Info().iAddedGames, spins));
}

void Bingo_MainUILayer::CallBackEnterFreeGame() {
    Close(m_pFreeGameEnter);
    if (m_pAddFreeGame) Bar().setFreeSpinNum(Base().iFreeLeft, Base().iFreeTotal, true);
    Close(m_pAddFreeGame);
    if (!AreFreeGamesNew()) return Slot_BaseMainUILayer::CallBackEnterFreeGame();
    Slot_BaseSound::StopBackGroundMusic();
    PlayFreeTransition(Effects(), Bingo_EffectMain::kEntering);
}

// What the balls of a running bingo game have won is part of the free games' win, and comes to the bar with
// its end.
void Bingo_MainUILayer::OnBtnContinueFreeGame(Ref* sender) {
    if (Base().iFreeLeft < 1 && !Bingo_GameLogic::HasBalls()) return;
    ShowBackground(true);
    Bar().showAdvBet(Bingo_GameLogic::IsInBonusGame());
    Bar().setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    if (!Bingo_GameLogic::HasBalls()) return Slot_BaseMainUILayer::OnBtnContinueFreeGame(sender);
    HoldBackWin(HeldBackWin());
    Bar().setTotalWin(AddAmount(HeldBackWin(), -Info().llBingoWin), 1);
    ShowFreeGame(true);
    OnBtnContinueBonusGame(sender);
}

// --- the way out

Node* Bingo_MainUILayer::CreateFreeGameWin(int spins, int64_t win) {
    constexpr float kCountSeconds = 6;
    Slot_BaseSound::StopBackGroundMusic();
    return win > 0 ? make<Bingo_EffectFreeGameWin>(this, spins, win, kCountSeconds) : nullptr;
}

void Bingo_MainUILayer::CallBackGetFreeGameMoney() {
    Close(m_pFreeGameWin);
    AddWin(TakeFreeGameWin());
    PlayFreeTransition(Effects(), Bingo_EffectMain::kLeaving);
}

// --- their looks

void Bingo_MainUILayer::ChangeFreeGames(int type) {
    switch (type) {
        case kFreeLook: return ShowBackground(true);
        case kFreeLookEnds: return ShowBackground(false);
        case kBonusLook: return ShowBonusLook(true);
        case kBonusLookEnds:
            Bingo_GameLogic::EndBonusGame();
            ShowBonusLook(false);
            return PlayMusicOf(false);
        case kFreeGamesBegin: ShowFreeGame(true); return Slot_BaseMainUILayer::CallBackEnterFreeGame();
        case kFreeGamesEnd:
            ShowFreeGame(false);
            doCheckNextDothing(0);
            return Effects().playShowBingo4Wait1GuangEffect(Bingo_GameLogic::CardOfBet());
    }
}

void Bingo_MainUILayer::ShowBonusLook(bool on) {
    ShowBackground(on);
    Bar().showAdvBet(on);
    m_pJackPotUILayer->setBonusValue();
    Effects().removeBingoEffect();
    Effects().removeSprEffect(true);
    ShowCard(Bingo_GameLogic::Card());
    Frame().showBounsGray(on || IsTrackLocked(), false, !on);
}

void Bingo_MainUILayer::ShowBackground(bool freeGame) {
    ChangeSlotPicture(m_pBgSprite.get(), !freeGame                          ? "slot_bingo_bg.jpg"
                                         : Bingo_GameLogic::IsInBonusGame() ? "slot_bingo_sp_bg.jpg"
                                                                            : "slot_bingo_freegame_bg.jpg");
}

std::string Bingo_MainUILayer::MusicName(bool freeGame) const {
    if (!freeGame) return "dezoverora_main_bg_loop";
    return Bingo_GameLogic::IsInBonusGame() ? "dezoverora_megafree_bg_loop" : "dezoverora_free_bg_loop";
}

void Bingo_MainUILayer::PlayMusicOf(bool freeGame) const {
    Slot_BaseSound::PlayBackGroundMusic(MusicName(freeGame), true);
}

}  // namespace SLOTCOMMON_NS
