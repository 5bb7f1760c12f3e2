// The free games of Ynhs, and the coins that fly after them and after a bonus game.
#include "slots/effects/Flights.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/ynhs/Ynhs_BackGround.h"
#include "slots/themes/ynhs/Ynhs_BottomUILayer.h"
#include "slots/themes/ynhs/Ynhs_IconEffectMain.h"
#include "slots/themes/ynhs/Ynhs_MainUILayer.h"
#include "slots/themes/ynhs/Ynhs_PopUps.h"

namespace SLOTCOMMON_NS {

using namespace Ynhs;
using namespace ScreenState;

// --- the way in

float Ynhs_MainUILayer::ShowFreeGameTrigger(bool isAdded) {
    const Slot_BasePrizeResult& result = Rule().getSlotPrizeResult();
    // Fewer than three scatters leave the screen untouched and give back 0 seconds. From three on,
    // the time returned is the same with or without the quake.
    if (result.iScatterCount < 3) return 0;
    ClearWins();
    m_pIconEffect->RemoveLandedSymbols();
    // A cell counts as a scatter if its entry is above zero; the rest stay still.
    for (int cell = 0; cell < kReelCells; ++cell)
        if (result.iScatterPos[cell] > 0) m_pIconEffect->playItemShowIconEffect(cell, true);
    Slot_BaseSound::PlayEffectSound("ynhs_scatter_pay");
    if (!isAdded) ShowShakeBeforeBonus();
    return kRumbleSeconds;
}

// The volcano rumbles, and the earth quakes twice.
void Ynhs_MainUILayer::ShowShakeBeforeBonus() {
    static constexpr struct {
        float seconds;
        Vec2 way;
    } kMoves[] = {{0.07f, {-3, 3}},  {0.03f, {1, -6}},  {0.07f, {4, 2}},  {0.03f, {-3, 3}}, {0.07f, {3, -1}},
                  {0.07f, {-2, -1}}, {0.03f, {-2, 4}},  {0.07f, {4, -6}}, {0.03f, {-4, 2}}, {0.07f, {3, 1}},
                  {0.06f, {-4, -4}}, {0.04f, {1, 5}},   {0.06f, {3, -4}}, {0.03f, {-2, 1}}, {0.07f, {2, 4}},
                  {0.07f, {-1, -3}}, {0.03f, {-2, -2}}, {0.07f, {3, -1}}, {0.03f, {-1, 5}}, {0.07f, {-2, -3}},
                  {0.06f, {2, 1}}};
    m_pBackGround->Rumble();
    // The moves add up to zero both ways, so the root node ends where it began; a changed step
    // needs another to balance it, or the screen stays shifted. The moves take 1.13 seconds, and
    // with the pauses of 0.13 and 0.73 one round lasts 1.99, so both last 3.98.
    Steps quake;
    quake.emplace_back(DelayTime::create(0.13f));
    for (const auto& [seconds, way] : kMoves) quake.emplace_back(MoveBy::create(seconds, way));
    quake.emplace_back(DelayTime::create(0.73f));
    m_pRootNode->runAction(Repeat::create(Sequence::create(std::move(quake)), 2));
}

void Ynhs_MainUILayer::EndSpinsUntilFeature() {
    // Only the mark "until free games" is ended here; auto spins with another number go on.
    if (Local().m_iAutoSpinNum == Slot_BaseLocalInfo::kUntilFreeGames)
        Local().EndAutoSpins("free games have come");
}

Node* Ynhs_MainUILayer::CreateFreeGameEnter(int spins) {
    doRemoveItemEffect(0);
    // The rumble is a loop, so it would go on behind the pop-up if no other motion took its place.
    m_pBackGround->CalmDown();
    Bar().ShowWin(false);
    EndSpinsUntilFeature();
    Slot_BaseSound::PlayEffectSound("game_fvo");
    return make<Ynhs_EffectFreeGameEnter>(this, spins);
}

Node* Ynhs_MainUILayer::CreateAddFreeGame(int spins) { return make<Ynhs_EffectAddFreeGame>(this, spins); }

void Ynhs_MainUILayer::ChangeFreeSpin() { Bar().setFreeSpinNum(Base().iFreeLeft, Base().iFreeTotal, true); }

// Mostly a pop-up has changed the looks already.
void Ynhs_MainUILayer::ShowFreeGameLook(bool on) {
    // The state is set only if it differs, so the scenery and frame aren't rebuilt for nothing;
    // the base class is told in either case.
    if (const UIState state = on ? kFreeState : kBaseState; state != m_state) SetUIState(state);
    Slot_BaseMainUILayer::ShowFreeGameLook(on);
}

// --- their end

Node* Ynhs_MainUILayer::CreateFreeGameWin(int spins, int64_t) {
    Slot_BaseSound::StopBackGroundMusic();
    Slot_BaseSound::PlayBackGroundMusic("ynhs_free_music", true);
    return make<Ynhs_EffectFreeGameWin>(this, spins, ShownTotalWin());
}

void Ynhs_MainUILayer::CallBackGetFreeGameMoney() {
    // This stands before the replay check, so that a replay also leaves the spin kind at paid. A
    // replay then shows its own end, and no coins fly.
    Logic()->SetSpinKind(kPaidSpin);
    if (YnhsLogic().IsInReplayGame()) return ShowReplayEnd();
    Close(m_pFreeGameWin);
    FlyCoins(kFreeGameCoins, Base().llFreeWin);
}

void Ynhs_MainUILayer::FlyCoins(Flight flight, int64_t coins) {
    StopSoundsIfQuick();
    // With nothing won there is no flight: control goes straight to CallBackAllFlyEnd, and
    // CallBackFirstFlyEnd, which adds the win, is passed over.
    coins > 0 ? FlyGold(flight, Slot_BaseEffectFlyGoldNew::kUpright) : CallBackAllFlyEnd(flight);
}

void Ynhs_MainUILayer::CallBackFirstFlyEnd(int flight) {
    AddWin(flight == kBonusCoins ? Ynhs_GameLogic::TakeBonusWin() : TakeFreeGameWin());
}

void Ynhs_MainUILayer::CallBackAllFlyEnd(int flight) {
    // Any flight but kBonusCoins counts as that of the free games. The theme leaves its feature
    // first, and then the base class hears which flight has ended.
    flight == kBonusCoins ? EndBonusGame() : ShowFreeGame(false);
    Slot_BaseMainUILayer::CallBackAllFlyEnd(flight);
}

}  // namespace SLOTCOMMON_NS
