// What the 777 machine shows of a win, and the step to the next spin.
#include <algorithm>

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/online/vu777/VU777Zavoda_GameLogic.h"
#include "slots/online/vu777/VU777Zavoda_MainUILayer.h"
#include "slots/online/vu777/machine/VU777Zavoda_EffectJiTaiLight.h"
#include "slots/online/vu777/machine/VU777Zavoda_EffectMain.h"
#include "slots/online/vu777/machine/VU777Zavoda_FrameUILayer.h"
#include "slots/online/vu777/machine/VU777Zavoda_Roller.h"
#include "slots/online/vu777/popups/WinPopUps.h"

namespace SLOTONLINE_NS {

namespace {

// The count alone would miss the last landing of a series, when no respins are left but the mode
// is still on. The mode alone would miss the landing that wins them.
bool IsInRespins() { return Result777().iRespinsLeft > 0 || Logic777().m_bRespinMode; }

bool HasThreeOf(int symbol) {
    return std::count(Result777().iIcons, Result777().iIcons + kSymbolReels, symbol) == kSymbolReels;
}

}  // namespace

void VU777Zavoda_MainUILayer::doShowAllLineEffect(float) {
    const VU777Zavoda_GameInfo& result = Result777();
    if (result.llAddMoney > 0) PresentWin();
    // A stop that wins nothing itself goes on to doCheckPopEffect after half a second. Otherwise
    // the pay table lights up after 0.167 seconds, and doShowBigWinEffect carries on after 2.
    if (result.llWinMoney < 1) return scheduleOnce(&Slot_BaseMainUILayer::doCheckPopEffect, 0.5f);
    ShowWinningSymbols();
    if (Logic777().m_bRespinMode && result.iRespinsLeft == 0)
        m_pReelLight->PlayEffectLightEndAni(m_iRespinLevel);
    scheduleOnce(&VU777Zavoda_MainUILayer::doShowWinMoneyAni, 0.167f);
    doShowItemEffect();
    scheduleOnce(&Slot_BaseMainUILayer::doShowBigWinEffect, 2);
}

// The coins, the lights and the sound.
void VU777Zavoda_MainUILayer::PresentWin() {
    constexpr float kCountSeconds = 1;
    VU777Zavoda_GameLogic& logic = Logic777();
    const bool isMedium =
        MultipleOf(logic.GetLastResult().win) > VU777Zavoda_GameLogic::m_baseInfo.iMediumWin;
    Slot_BaseSound::PlayEffectSound(isMedium ? "cz777_main_midwin" : "cz777_main_smallwin");
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kPrizeLineTip, nullptr);
    // Within a series the bar gets the amount of this stop, and AddWin isn't called.
    if (logic.m_bRespinMode) return m_pBottomUILayer->setTotalWin(Result777().llWinMoney, kCountSeconds);

    const bool beginsRespins = IsInRespins();
    // The landing that begins a series leaves its win untaken. An ordinary win is added before
    // ShownWin is read.
    if (!beginsRespins) AddWin(logic.TakeUnpaidWin());
    m_pBottomUILayer->setWinNum(beginsRespins ? +Result777().llWinMoney : ShownWin(), kCountSeconds);
    if (!beginsRespins && !isMedium) return m_pReelLight->PlayLunBoLight(0, 1, true);
    m_pReelLight->PlayLunBoBigLight(0);
    FlashWinLight();
}

// --- the symbols

// A reel's own picture gives way only to an effect that has art to show.
void VU777Zavoda_MainUILayer::ShowWinningSymbols() {
    const VU777Zavoda_GameInfo& result = Result777();
    // A feature of 8 becomes 6 here, as the respin numbers share one symbol.
    const int feature = std::min<int>(result.iFeature, kFeatureRespin);
    for (int reel = 0; reel < kSymbolReels; ++reel) Effects().playItemShowEffect(reel, result.iIcons[reel]);
    Effects().playItemShowSpeEffect(kFeatureReel, feature, 0);
    // This must follow the play calls, since CoversReel looks for what they have put in place.
    for (int reel = 0; reel < kAllReels; ++reel)
        if (Effects().CoversReel(reel))
            MachineReel(reel).setItemVisble(reel == kFeatureReel ? feature : result.iIcons[reel], false);
    Effects().playColLightEffect(0);
}

void VU777Zavoda_MainUILayer::doShowItemEffect() { schedule(&Slot_BaseMainUILayer::doShowOneLineEffect, 1); }

void VU777Zavoda_MainUILayer::doShowOneLineEffect(float) {
    // The old effects have to go before new ones are played, because the play calls skip a symbol
    // reel that is still covered. ShowWinningSymbols then hides the reels' own pictures again
    // where an effect stands.
    for (int reel = 0; reel < kAllReels; ++reel) MachineReel(reel).setItemVisble(-1, true);
    Effects().removeItemAniEffect();
    ShowWinningSymbols();
}

void VU777Zavoda_MainUILayer::doRemoveItemEffect(float) {
    // Clearing comes first, so that CoversReel tells what is left. In a series the respin symbol
    // stays, and the picture behind it isn't brought back.
    Effects().removeItemEffect();
    for (int reel = 0; reel < kAllReels; ++reel)
        if (!Effects().CoversReel(reel)) MachineReel(reel).setItemVisble(-1, true);
}

// --- the pay table

int VU777Zavoda_MainUILayer::GetSlotWinMoneyAniIndex() {
    const VU777Zavoda_GameInfo& result = Result777();
    const auto symbols = std::span(result.iIcons).first(kSymbolReels);
    // Three of symbol 2 give row 2, a mix for which MixOf is 0 gives 5 + 1 + 0 = 6, and a blank
    // gives 0, which means no row.
    const int row = std::ranges::count(symbols, kBlank) > 0 ? 0
                    : HasThreeOf(symbols[0])                ? symbols[0]
                                             : kFirstMixRow + 1 + VU777Zavoda_GameLogic::MixOf(symbols);
    // Row 2 with SS makes 29.
    return 10 * row + (result.iFeature == kFeatureS ? kRowOfS : result.iFeature == kFeatureSS ? kRowOfSS : 0);
}

void VU777Zavoda_MainUILayer::doShowWinMoneyAni(float) {
    const auto highlight = [this](int row) {
        Frame().ShowWinMoneyAni(row);
        Effects().playItemLightEffect(0, row);
    };
    const int index = GetSlotWinMoneyAniIndex();
    // The tens count from 1 but the table from 0, so 29 lights row 1. Its ones, 9, are a row as
    // they stand.
    if (index >= 10) highlight(index / 10 - 1);
    if (index % 10 > 0) return highlight(index % 10);
    Effects().playWinKuangEffect(Result777().iFeature);
}

// --- big wins

void VU777Zavoda_MainUILayer::doShowBigWinEffect(float) {
    constexpr int kHighestLevel = 3;
    const int64_t win = Logic777().GetLastResult().win;
    // Three triple sevens that pay take the highest level whatever BigWinLevel says. CreateBigWin
    // repeats this test to choose the pop-up, so the two must agree.
    const int level = win > 0 && HasThreeOf(kTripleSeven) ? kHighestLevel : BigWinLevel();
    // A landing within a series shows no big win and goes straight on.
    if (Logic777().m_bRespinMode || level == 0) return doCheckPopEffect(0);
    CallBackCloseUserDetails(false);
    ShowBigWin(level, win);
}

Node* VU777Zavoda_MainUILayer::CreateBigWin(int level, int64_t win) {
    if (win > 0 && HasThreeOf(kTripleSeven)) return make<VU777Zavoda_Effect777Win>(this, win);
    return make<VU777Zavoda_EffectBigWin>(this, level, win);
}

void VU777Zavoda_MainUILayer::CallBackEndBigWin() {
    CallBackCloseUserDetails(true);
    ShowOwnBigWinFace();
    SlotOnline_MainUILayer::CallBackEndBigWin();
}

// --- what follows

void VU777Zavoda_MainUILayer::doCheckPopEffect(float) {
    if (doCheckBeginSpinElse(&Slot_BaseMainUILayer::doCheckPopEffect)) return;
    // Respins left are checked before the mode, since both hold in the middle of a series. The
    // other way round, it would go to its result too early.
    if (Result777().iRespinsLeft > 0) return doEnterFreeGame(0);
    Logic777().m_bRespinMode ? doShowFreeGameResult(0) : doCheckNextDothing(0);
}

void VU777Zavoda_MainUILayer::doCheckNextDothing(float) {
    if (Result777().llAddMoney < 1) m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kIdleTip, nullptr);
    if (!CheckTurboBetOverTime()) NextCheckPop();
}

}  // namespace SLOTONLINE_NS
