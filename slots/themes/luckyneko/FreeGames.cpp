// How LuckyNeko's free games begin, grow, end, and are resumed.
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/luckyneko/LuckyNeko_EffectMain.h"
#include "slots/themes/luckyneko/LuckyNeko_FrameUILayer.h"
#include "slots/themes/luckyneko/LuckyNeko_GameLogic.h"
#include "slots/themes/luckyneko/LuckyNeko_MainUILayer.h"
#include "slots/themes/luckyneko/LuckyNeko_PopUps.h"

namespace SLOTCOMMON_NS {

static constexpr const char* kFreeBackground = "luckyneko_freegame_bg.jpg";

float LuckyNeko_MainUILayer::ShowFreeGameTrigger(bool isAdded) {
    constexpr float kPause = 0.2f;
    const auto show = [this, isAdded](float) {
        doRemoveItemEffect(0);
        Frame().SetMaoType(isAdded ? LuckyNeko_FrameUILayer::kWinMore
                                   : LuckyNeko_FrameUILayer::kWinFreeGames);
        for (const int cell : ScatterCells())
            Effects().playItemShowMySpeEffect(cell, LuckyNeko_EffectMain::kPays);
        Slot_BaseSound::StopAllEffectSound();
        Slot_BaseSound::PlayEffectSound("neko_scatter_win");
    };
    scheduleOnce(show, kPause, "scatters win");
    return kPause + (isAdded ? 2 : 1);
}

// The screen changes while the pop-up comes.
Node* LuckyNeko_MainUILayer::CreateFreeGameEnter(int spins) {
    Frame().ChangeBjByGameType(true);
    Frame().ChangeBeiShu(0);
    const auto change = [background = m_pBackground.get()] {
        ChangeSlotPicture(background, kFreeBackground);
        background->setOpacity(0);
    };
    m_pBackground->runAction(
        Sequence::create(DelayTime::create(0.4f), CallFunc::create(change), FadeIn::create(0.1f)));
    return make<LuckyNeko_EffectFreeGameEnter>(this, spins);
}

void LuckyNeko_MainUILayer::ShowFreeGameLook(bool on) {
    Slot_TopReelMainUILayer::ShowFreeGameLook(on);
    Frame().ChangeBjByGameType(on);
    Frame().SetMaoType(on ? LuckyNeko_FrameUILayer::kFreeIdle : LuckyNeko_FrameUILayer::kIdle);
    ChangeSlotPicture(m_pBackground.get(), on ? kFreeBackground : "luckyneko_beasgame_bg.jpg");
}

Node* LuckyNeko_MainUILayer::CreateAddFreeGame(int spins) {
    return make<LuckyNeko_EffectAddFreeGame>(this, AddedSpins(spins));
}

Node* LuckyNeko_MainUILayer::CreateFreeGameWin(int spins, int64_t) {
    return make<LuckyNeko_EffectFreeGameWin>(this, spins, ShownTotalWin(), 6);
}

void LuckyNeko_MainUILayer::CallBackAllFlyEnd(int flight) {
    m_llUnpaid = TakeFreeGameWin();
    Slot_TopReelMainUILayer::CallBackAllFlyEnd(flight);
}

// --- resuming

// The room has counted the cats of a saved grid, which will fly once more.
void LuckyNeko_MainUILayer::ShowSavedMultiple(int multiple) {
    const int cats = TopReel::IsRefill(SavedState()) ? static_cast<int>(CheckZcmNum().size()) : 0;
    Frame().ChangeBeiShu(AddAmount(multiple, -LuckyNeko::kCatMultiple * cats, 0));
}

// A chain that is over has been paid by the room.
void LuckyNeko_MainUILayer::GoOnWithGrid() {
    Frame().ChangeLineNumByCount(WaysUpTo(TopReel::kColumns));
    if (Step().win > 0) return doAllAniEffectEnd(0);
    const float cats = CollectCatsWithoutWin();
    RunStep(&LuckyNeko_MainUILayer::doShowBigWinEffect, std::max(cats, 0.9f));
}

}  // namespace SLOTCOMMON_NS
