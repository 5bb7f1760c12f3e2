// How Bandito's free games begin, grow and end.
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/bandito/Bandito_BottomUILayer.h"
#include "slots/themes/bandito/Bandito_EffectMain.h"
#include "slots/themes/bandito/Bandito_FrameUILayer.h"
#include "slots/themes/bandito/Bandito_GameLogic.h"
#include "slots/themes/bandito/Bandito_MainUILayer.h"
#include "slots/themes/bandito/Bandito_PopUps.h"

namespace SLOTCOMMON_NS {

float Bandito_MainUILayer::ShowFreeGameTrigger(bool isAdded) {
    bool hasScatter = false;
    for (int cell = 0; cell < Bandito::kCells; ++cell) {
        if (Bandito_GameLogic::m_gameInfo.grid[cell] != CellCode::Of(Bandito::kScatter)) continue;
        Effects().playItemShowEffect(cell, Bandito::kScatter, Bandito_EffectMain::kWin);
        hasScatter = true;
    }
    if (hasScatter) Slot_BaseSound::PlayEffectSound("Viruzo_bonus_appear");
    if (isAdded) {
        Slot_BaseSound::PlayEffectSound("Bandito_scatter_win");
        Slot_BaseSound::PlayEffectSound(Random::between(0, 1) == 0 ? "Bandito_hu" : "Bandito_hu2", 1.0f);
    }
    return 1.5f;
}

Node* Bandito_MainUILayer::CreateFreeGameEnter(int spins) {
    playPeopleEffect(kTrigger);
    return make<Bandito_EffectFreeGameEnter>(this, spins);
}

Node* Bandito_MainUILayer::CreateAddFreeGame(int spins) {
    return make<Bandito_EffectAddFreeGame>(this, spins);
}

Node* Bandito_MainUILayer::CreateFreeGameWin(int spins, int64_t) {
    playPeopleEffect(kTrigger);
    return make<Bandito_EffectFreeGameWin>(this, spins, ShownTotalWin(), 4.5f);
}

void Bandito_MainUILayer::ShowFreeGameLook(bool on) {
    SetFreeGameLook(on);
    m_pFreeBadge->setVisible(on);
    PlayMotion(m_pSceneBg.get(), {.loop = on ? "free_bg" : "base_bg"});
    m_pBaseBg->stopAllActions();
    m_pBaseBg->runAction(FadeTo::create(0.5f, on ? 0 : 255));
    on ? doRemoveItemEffect(0) : m_pBottomUILayer->setFreeSpinNum(0, 0, false);
}

float Bandito_MainUILayer::BeginFreeGames() {
    playPeopleEffect(kComeBack);
    ShowFreeGame(true);
    Wheel().playMultipleEff(Bandito_FrameUILayer::kSetTo, 1);
    return 1;
}

float Bandito_MainUILayer::ExtendFreeGames() {
    Slot_CascadeMainUILayer::ExtendFreeGames();
    return 1;
}

void Bandito_MainUILayer::ResumeFreeGames() {
    ShowFreeGame(true);
    ResumeChain();
}

int64_t Bandito_MainUILayer::HeldBackWin() { return Bandito_GameLogic::m_baseInfo.lastBetCost; }

void Bandito_MainUILayer::CallBackGetFreeGameMoney() {
    playPeopleEffect(kComeBack);
    FlyFreeGameMoney();
}

int64_t Bandito_MainUILayer::TakeFreeGameWin() { return Bandito_GameLogic::TakeFreeWinCredit(); }

}  // namespace SLOTCOMMON_NS
