/*
 * Puts the main screen together and runs a spin up to the stop of its reels. TakeSpin clears the
 * last result, then each reel that lands shows its symbols, updates the count of ways and may
 * start a near win. A near win slows the later reels and moves a light along them, until the
 * callback is told that it is off. Once all reels rest, the base class takes over.
 */
#include "slots/themes/luckyneko/LuckyNeko_MainUILayer.h"

#include "framework/RunLater.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/luckyneko/LuckyNeko_BottomUILayer.h"
#include "slots/themes/luckyneko/LuckyNeko_EffectMain.h"
#include "slots/themes/luckyneko/LuckyNeko_FrameUILayer.h"
#include "slots/themes/luckyneko/LuckyNeko_GameLogic.h"
#include "slots/themes/luckyneko/LuckyNeko_Icon.h"
#include "slots/themes/luckyneko/LuckyNeko_PopUps.h"
#include "slots/themes/luckyneko/LuckyNeko_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// The three accessors cast without a check. They rely on onCreate having added layers of just
// these types, so they can't be used before that.
LuckyNeko_EffectMain& LuckyNeko_MainUILayer::Effects() const {
    return static_cast<LuckyNeko_EffectMain&>(*m_pEffectMain.get());
}

LuckyNeko_FrameUILayer& LuckyNeko_MainUILayer::Frame() const {
    return static_cast<LuckyNeko_FrameUILayer&>(*m_pFrameUILayer.get());
}

LuckyNeko_BottomUILayer& LuckyNeko_MainUILayer::Bar() const {
    return static_cast<LuckyNeko_BottomUILayer&>(*m_pBottomUILayer.get());
}

LuckyNeko_Icon* LuckyNeko_MainUILayer::NekoAt(int cell) const {
    // Stays null if there is no icon at the cell, so callers have to expect that.
    return static_cast<LuckyNeko_Icon*>(IconAt(cell));
}

// --- the screen

void LuckyNeko_MainUILayer::onCreate() {
    for (const char* sheet : {"lanterns47_frame_u.plist", "luckyneko_frame_ui.plist",
                              "luckyneko_word_ui.plist", "luckneko_symbol_ui.plist"})
        AddPlist(sheet);
    m_pBackground = AddSlotPicture(this, "luckyneko_beasgame_bg.jpg", Middle());
    AddFrame(make<LuckyNeko_FrameUILayer>(this), Middle());
    AddBoard<LuckyNeko_Roller>(LuckyNeko::kLayout, LuckyNeko_Roller::FirstBoard());
    AddEffects(make<LuckyNeko_EffectMain>(this), Middle());
    AddBottomBar(make<LuckyNeko_BottomUILayer>(this));
    AddBulletins();
    AddTopBar(Slot_BaseTopUILayer::create(this));
    m_pNearWin = AddNearWin({}, [this](int reel) { ShowNearWin(reel); });
}

ISlotFlight* LuckyNeko_MainUILayer::CreateFlyFlag() {
    ISlotFlight* coin = Slot_TopReelMainUILayer::CreateFlyFlag();
    if (coin) coin->setLocalZOrder(72);
    return coin;
}

Node* LuckyNeko_MainUILayer::CreateRules() { return make<LuckyNeko_RuleUILayer>(this); }

Node* LuckyNeko_MainUILayer::CreateBigWin(int level, int64_t win) {
    return make<LuckyNeko_EffectBigWin>(this, level, win)->AsUsual();
}

// A little below the middle of a symbol's lowest row.
Vec2 LuckyNeko_MainUILayer::ConversionCoordinates(int column, int row) const {
    const TallSymbol* symbol = Shown().At(Rule().getPos(column, row));
    // Row 0 has a fixed height, as has a cell without a symbol. Elsewhere the symbol's foot
    // decides, not the row asked for: foot 2 gives 86 * 2 - 190 = -18, so all rows of a tall
    // symbol share one place.
    const float y = row == 0 || !symbol ? 250 : LuckyNeko::kLayout.cell.height * symbol->foot - 190;
    return Middle() + Vec2(LuckyNeko::kLayout.ColumnX(column), y);
}

Vec2 LuckyNeko_MainUILayer::PlaceOfCell(int column, int row) {
    return ConversionCoordinates(column, row) + Vec2(-30, 36);
}

// --- the spin

int LuckyNeko_MainUILayer::TakeSpin(int unitBet, int betNum) {
    Bar().SetBetNum(0, 0, 0);
    // The multiplier lasts through free games, so it is cleared only when none are left. The count
    // is read before the base takes the spin.
    if (Base().iFreeLeft < 1) Frame().ChangeBeiShu(0);
    const int kind = Slot_TopReelMainUILayer::TakeSpin(unitBet, betNum);
    // A refused spin makes no sound, though the bar has been cleared by then.
    if (kind != kNoSpin) Slot_BaseSound::PlayEffectSound("LuckyNeko_reel_roll");
    return kind;
}

void LuckyNeko_MainUILayer::CallBackRollReBound(int reel) {
    Slot_BaseSound::PlayEffectSound("neko_reel_down");
    ShowLanded(reel);
    // The first reel only shows its symbols; ways and near wins are judged from reel 1 on.
    if (reel == 0) return;
    Frame().ChangeLineNumByCount(WaysUpTo(reel));
    if (m_pNearWin->LightNext(reel)) HoldReelsAfter(reel);
}

// From three on, the scatters of the columns light their lamps while they wait for a reel or a fall. All
// others are seen landing as usual.
void LuckyNeko_MainUILayer::ShowLanded(int reel) {
    // A fast stop doesn't count for reel 0.
    const bool isHurried = reel > 0 && m_iMainUiType == kSpinFastStop;
    const auto scatters = std::ssize(ScatterCells());
    // Further reels may still bring a scatter, so any number from the threshold up keeps the lamps
    // lit, unless the player hurries.
    const bool waitsForReel =
        !isHurried && reel < TopReel::kColumns && scatters >= TopReel::kScattersOfNearWin;
    // After the last reel only a win makes symbols fall. This needs exactly the threshold; with
    // more scatters there is nothing left to wait for.
    const bool waitsForFall = Step().win > 0 && scatters == TopReel::kScattersOfNearWin;
    const bool isLit = reel > 0 && (waitsForReel || waitsForFall);
    for (const TallSymbol& symbol : SymbolsOf(reel)) {
        const int id = TallCode::SymbolOf(symbol.code);
        Effects().playItemShowMySpeEffect(
            symbol.cell, isLit ? LuckyNeko_EffectMain::kLandsLit : LuckyNeko_EffectMain::kLands);
        if (id == kWildSymbol) Slot_BaseSound::PlayEffectSound("neko_symbol_wild");
        // Hurried reels land their scatters silently, while wilds are still heard.
        if (id == TopReel::kScatter && !isHurried) Slot_BaseSound::PlayEffectSound("neko_symbol_scatter");
    }
}

// Automatic spins can't be ended in a chain either.
void LuckyNeko_MainUILayer::CallBackAllRollStop() {
    // Locked before the base goes on, so that whatever it starts finds the button locked already.
    Bar().setSpinStopStatus(Slot_BaseBottomUILayer::kLocked);
    Slot_TopReelMainUILayer::CallBackAllRollStop();
}

// --- the near win; it can't be cut short

void LuckyNeko_MainUILayer::HoldReelsAfter(int reel) {
    Bar().setSpinStopStatus(Slot_BaseBottomUILayer::kLocked);
    for (int later = reel + 1; later < TopReel::kReels; ++later) {
        // Each later reel rolls 300 longer than the one before it: the next gets 180 more, the one
        // after 480, then 780. That keeps their stops apart.
        Reel(later)->addRollTime(180 + 300 * (later - reel - 1));
        Reel<LuckyNeko_Roller>(later)->SetRollerSlow(true);
    }
}

void LuckyNeko_MainUILayer::ShowNearWin(int reel) {
    constexpr int kNextRollTime = 160;
    // Stores the new state and yields the old one, which tells a near win that begins from one
    // that moves on.
    const bool wasOn = std::exchange(m_iNearWinOn, reel != NearWin::kOff);
    Effects().CallBackLightFadeOut();
    if (!m_iNearWinOn) return Effects().CallBackColorRemoveEffect();
    // At the start the colour and the first light come at once. The light's index is one below the
    // reel's: reel 3 has light 2.
    if (!wasOn) {
        Effects().playColLightEffectColor();
        return Effects().playColLightEffect(reel - 1);
    }
    // The pause lets the old light fade before the next appears.
    RunLater(this, 0.2f, [this, reel] {
        // The near win may have ended during the pause; without this check a light would come back
        // after the effects were removed.
        if (!m_iNearWinOn) return;
        Effects().playColLightEffect(reel - 1);
        // Sets the roll time anew instead of adding to it, so the long wait from HoldReelsAfter no
        // longer applies to this reel.
        Reel(reel)->setRollTime(kNextRollTime);
    });
}

}  // namespace SLOTCOMMON_NS
