// Bags fly to their gods, and jackpot icons to their plates.
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/fdll/Fdll_EffectBonusWin.h"
#include "slots/themes/fdll/Fdll_EffectMain.h"
#include "slots/themes/fdll/Fdll_FLSLayer.h"
#include "slots/themes/fdll/Fdll_FrameUILayer.h"
#include "slots/themes/fdll/Fdll_GameLogic.h"
#include "slots/themes/fdll/Fdll_MainUILayer.h"
#include "slots/themes/fdll/Fdll_Roller.h"
#include "slots/themes/fdll/Fdll_RollerLayer.h"

namespace SLOTCOMMON_NS {

using namespace fdll;
using namespace ScreenState;

// Returns the lowest cell whose item fits, or -1. Cells count reel by reel, kRows to each, and
// callers rely on FlyItem emptying a cell to find the next one.
int Fdll_MainUILayer::FindItem(bool (*fits)(int item)) {
    for (int cell = 0; cell < kCells; ++cell)
        if (fits(Fdll_GameLogic::shareGameLogic()->ItemOn(cell))) return cell;
    return -1;
}

// It is taken off its cell.
void Fdll_MainUILayer::FlyItem(int cell) {
    // The item must leave the logic here, or FindItem would return the same cell again and the
    // loop over the bags would not end. Cell 7 is row 1 of reel 2, as 7 / 3 = 2 and 7 % 3 = 1.
    const int item = Fdll_GameLogic::shareGameLogic()->TakeItem(cell);
    Reel<Fdll_Roller>(cell / kRows)->setIconSpeDisvisble(cell % kRows, Fdll_Roller::kItemCover);
    Effects().playRuleItemShowEffect(cell / kRows, cell % kRows, item);
}

// --- bags

void Fdll_MainUILayer::doShowBonusIconEffect(float) {
    // All bags take off together, unlike the jackpot icons, which go one by one.
    for (int cell; (cell = FindItem(IsBagItem)) >= 0;) FlyItem(cell);
    Slot_BaseSound::PlayEffectSound("fdll_collect_yuanbao");
    const auto& flags = Fdll_GameLogic::shareGameLogic()->m_iFudaiFlag;
    // If at least one bag grew or is full, the next step waits 0.2 seconds longer, as long as
    // Collect is put off after an arrival.
    const float seconds = std::ranges::count(flags, kBagRests) < kBags ? 2.7f : 2.5f;
    if (FindItem(IsJackpotItem) >= 0) return scheduleOnce(&Fdll_MainUILayer::doShowJPIconEffect, seconds);
    scheduleOnce(&Fdll_MainUILayer::doShowAllLineEffect, seconds);
}

// Sorts an arrival by its item number: 201 to 206 give jackpot levels 0 to 5, 101 to 103 give bags
// 0 to 2, and other numbers do nothing.
void Fdll_MainUILayer::CallBackBonusFlyAniIndex(int item) {
    if (IsJackpotItem(item)) return Frame().AccumFreeGameJP(item - kFirstJackpotItem);
    if (!IsBagItem(item)) return;
    const Fdll_GameLogic& logic = *Fdll_GameLogic::shareGameLogic();
    const int bag = item - kFirstBagItem;
    m_pFLSLayer->PlayFudaiBaoGuang(bag, Fdll_GameLogic::GetFudaiState(bag), Fdll_FLSLayer::kTakesItem);
    // Of several kinds only the first is heard.
    if (std::count(logic.m_bHasFudai.begin(), logic.m_bHasFudai.begin() + bag, true) == 0)
        Slot_BaseSound::PlayEffectSound("fdll_collect_feedback");
    // Each arrival puts it off.
    if (logic.m_iFudaiFlag[bag] != kBagRests)
        scheduleOnce([this, bag](float) { Collect(bag); }, 0.2f, "collect" + std::to_string(bag));
}

void Fdll_MainUILayer::FlashBag(int bag) {
    const bool isFull = Fdll_GameLogic::shareGameLogic()->IsFull(bag);
    m_pFLSLayer->PlayFudaiBaoGuang(bag, Fdll_GameLogic::GetFudaiState(bag),
                                   isFull ? Fdll_FLSLayer::kBursts : Fdll_FLSLayer::kTakesItem);
    Slot_BaseSound::PlayEffectSound("fdll_collect_feedback");
}

// Shows the outcome for a bag once its arrivals are over. A full bag goes to its resting state and
// stops here; one that only grew shows its new state, and Fu also shows what the pools gained.
void Fdll_MainUILayer::Collect(int bag) {
    constexpr const char* kSounds[kBags] = {"fdll_collect_buff3", "fdll_collect_buff1",
                                            "fdll_collect_buff2_coin"};
    if (Fdll_GameLogic::shareGameLogic()->IsFull(bag)) {
        m_pFLSLayer->PlayFudaiBaoGuang(bag, 0, Fdll_FLSLayer::kRestsFull);
        m_pFLSLayer->PlayShoujiAni(bag, 2);
        return Slot_BaseSound::PlayEffectSound("fdll_collect_trigger");
    }
    m_pFLSLayer->PlayShoujiAni(bag, Fdll_GameLogic::GetFudaiState(bag));
    // The roller layer is given the item number, so Fu, bag 2, becomes 103.
    m_pRollerLayer->AddFudaiAccum(kFirstBagItem + bag);
    Slot_BaseSound::PlayEffectSound(kSounds[bag]);
    if (bag == kFu) scheduleOnce(&Fdll_MainUILayer::doShowBonusCollectJP, 0.2f);
}

void Fdll_MainUILayer::doShowBonusCollectJP(float) {
    // Pools that gained nothing get no effect.
    for (int pool = 0; pool < kPools; ++pool)
        if (const int64_t add = Fdll_GameLogic::shareGameLogic()->m_iJPAddValue[pool]; add > 0)
            Effects().playCollectJPEffect(pool, add);
}

void Fdll_MainUILayer::CallBackShowJPAccumValue(int pool, int64_t add) {
    Frame().playCollectEffect(Local().m_iBetIndex, pool, add);
}

// --- jackpot icons, one after the other

void Fdll_MainUILayer::doShowJPIconEffect(float delay) {
    // Sends off one icon for each call. An incomplete jackpot calls again from
    // CallBackGetFreeGameJP; a complete one halts the chain until its pop-up is over.
    if (const int cell = FindItem(IsJackpotItem); cell >= 0) return FlyItem(cell);
    // A negative delay marks the return from the pop-up, after which the lines follow without a
    // wait. Other calls pass 0 or the time elapsed.
    if (delay < 0) return doShowAllLineEffect(0);
    scheduleOnce(&Fdll_MainUILayer::doShowAllLineEffect, 0.7f);
}

// The jackpot is a part of the spin's win, whose lines then show the rest.
void Fdll_MainUILayer::CallBackGetFreeGameJP(int level, bool isComplete) {
    constexpr int kGrandInHistory = 7;
    constexpr float kCountSeconds = 8;
    if (!isComplete) return doShowJPIconEffect(0);
    // Levels count from 0 here but from 1 for the frame and the pop-up: GRAND is 5 here and 6
    // there.
    const int64_t amount = Frame().GetBonusValue(Local().m_iBetIndex, level + 1);
    Close(m_pBonusWin);
    m_pBonusWin = make<Fdll_EffectBonusWin>(this, level + 1, amount, kCountSeconds);
    AddInMiddle(m_pBonusWin.get());

    // The logic may hand back another sum than the amount asked for, and that returned sum is what
    // is added to the win. The bar shows the full amount.
    const int64_t taken = Fdll_GameLogic::shareGameLogic()->TakeJackpot(amount);
    if (PaysAtOnce()) AddWin(taken);
    if (amount > 0) m_pBottomUILayer->setTotalWin(amount, 1);
    if (level == kGrand) SlotWinHistory::add(Player().m_iGameID, kGrandInHistory, amount, 0);
}

void Fdll_MainUILayer::CallBackGetBonusGameMoney() {
    // The pop-up's pointer also serves as the flag, so a second call can't reset the jackpot or
    // move the chain on twice.
    if (!m_pBonusWin) return;
    // The level is read from the pop-up, so this has to come before it is closed.
    Frame().ResetFreeGameJP(static_cast<Fdll_EffectBonusWin*>(m_pBonusWin.get())->Level());
    Close(m_pBonusWin);
    PlayMusic();
    doShowJPIconEffect(-1);
}

}  // namespace SLOTCOMMON_NS
