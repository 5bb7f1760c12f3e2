// How free games of mahjong tiles begin, grow, end and are resumed.
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/mahjong/Mahjong_TileUILayer.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

float Mahjong_TileUILayer::ShowFreeGameTrigger(bool) {
    initScatterEffectType(Mahjong_EffectMain::kPay);
    Slot_BaseSound::PlayEffectSound(m_look.sounds.scatterWin);
    Slot_BaseSound::PlayEffectSound(m_look.sounds.cheers[Random::between(0, 1)], 1.0f);
    return 1.5f;
}

void Mahjong_TileUILayer::ShowFreeGameLook(bool on) {
    SetFreeGameLook(on);
    ChangeSlotPicture(m_pBgSprite.get(), on ? m_look.freeGameBackground : m_look.background);
    Frame().SetFrameByGameType(on);
}

void Mahjong_TileUILayer::CallBackQieHuanChangJing(bool freeGame) {
    Mahjong_TileUILayer::ShowFreeGameLook(freeGame);
    PlayMusic();
}

// --- they begin when the pop-up has gone and the multipliers have changed

void Mahjong_TileUILayer::CallBackEnterFreeGame() {
    if (!m_pFreeGameEnter) return Slot_CascadeMainUILayer::CallBackEnterFreeGame();
    if (!HasFreeGameLook()) ShowFreeGame(true);
    m_pBottomUILayer->setFreeSpinNum(Base().iFreeLeft, Base().iFreeTotal, true);
    OnFreeGamesAnnounced();
    Close(m_pFreeGameEnter);
    if (!m_bMultipliersChange) Slot_BaseMainUILayer::CallBackEnterFreeGame();
}

void Mahjong_TileUILayer::ChangeMultipliers() {
    m_bMultipliersChange = true;
    Frame().SetFreeGameTimes(Base().iFreeLeft, Mahjong_TileFrame::kAppear);
    Frame().CreateZhuanChangEffect();
}

void Mahjong_TileUILayer::CallBackFreeGameZhuan() {
    m_bMultipliersChange = false;
    Frame().DeleteZhuanChangEffect();
    Frame().SetScaleBet(0, true);
    if (!m_pFreeGameEnter) Slot_BaseMainUILayer::CallBackEnterFreeGame();
}

float Mahjong_TileUILayer::ExtendFreeGames() {
    Slot_CascadeMainUILayer::ExtendFreeGames();
    Frame().SetFreeGameTimes(Base().iFreeLeft, Mahjong_TileFrame::kAdd);
    return 1;
}

// --- their end

void Mahjong_TileUILayer::ResetFreeGames() {
    m_pBottomUILayer->setFreeSpinNum(0, 0, false);
    Frame().SetScaleBet(0, false);
}

void Mahjong_TileUILayer::CallBackGetFreeGameMoney() {
    if (!Logic()->IsInReplayGame()) ResetFreeGames();
    Slot_CascadeMainUILayer::CallBackGetFreeGameMoney();
}

void Mahjong_TileUILayer::DoReplayGameStart() {
    ResetFreeGames();
    Slot_CascadeMainUILayer::DoReplayGameStart();
}

// --- resuming

void Mahjong_TileUILayer::ResumeFreeGames() {
    CallBackQieHuanChangJing(true);
    Frame().SetFreeGameTimes(Base().iFreeLeft, Mahjong_TileFrame::kSet);
}

}  // namespace SLOTCOMMON_NS
