/*
 * Draws what lies over the reel cells: wilds, coins and their values, wins and the frames of the
 * respin board. Nodes are kept by cell and kind, and a further step of a wild or coin plays
 * another motion on the skeleton that already stands there. The spins that a wild has left and the
 * grown coin values live in Rivo2_GameLogic, which this code both reads and writes. Coins sent by
 * a wild fly to the pot, and the last of them tells the main screen. Clearing the items leaves the
 * wilds, which have their own removal.
 */
#include "slots/themes/rivo2/Rivo2_EffectMain.h"

#include <utility>

#include "app/BaseGlobal.h"
#include "common/MoneyText.h"
#include "framework/FormatText.h"
#include "slots/effects/TrailFlight.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/rivo2/Rivo2_GameLogic.h"
#include "slots/themes/rivo2/Rivo2_Icon.h"
#include "slots/themes/rivo2/Rivo2_MainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kCoinSkeleton = "slot_scatter_Eff_dfdcg";
constexpr int kInFrontOfCells = 9999;

// By the spins that a wild still sticks.
struct WildColor {
    std::string name, letters;
    Clip ages, isRenewed;
};
// Locks count from 1: a lock of 2 gives the second entry, blue, whose ageing clip turns it brown.
// Outside 1 to kWildSpins the entry has empty names, so a clip name built from it is just the
// prefix, such as "idle_".
const WildColor& ColorOf(int lock) {
    static const WildColor kNone, kColors[Rivo2::kWildSpins] = {{"brown", "BR", {}, "change_BRtoR"},
                                                                {"blue", "B", "change_BtoBR", "change_BtoR"},
                                                                {"red", "R", "change_RtoB", {}}};
    return lock >= 1 && lock <= Rivo2::kWildSpins ? kColors[lock - 1] : kNone;
}

// Each axis has its own draw, so the result lies anywhere in the box between the two corners.
Vec2 ChanceBetween(const Vec2& least, const Vec2& most) {
    return {Random::between(least.x, most.x), Random::between(least.y, most.y)};
}

}  // namespace

// They dive first, and come down on the pot from above.
void Rivo2_EffectScatter::onEnter() {
    PZGameLayer::onEnter();
    // Only the last member carries m_onArrival, so that the callback comes once for the swarm and
    // not once for each coin.
    for (int member = 0; member < kSwarmSize; ++member) {
        const Vec2 start = SwarmPlace(member, m_ptStart);
        ExSkeletonAnimation* coin = CreateSkeleton("slot_cointw_Eff_dfdcg");
        // A coin that starts left of the middle may swing up to 100 to either side, one from the
        // middle or the right only to the right. The first point of the curve is 300 to 400 below
        // the start, the second 200 to 300 above the pot.
        FlyWithTrail(
            this, {.from = start,
                   .to = m_ptEnd,
                   .seconds = 0.6f,
                   .curve = {{start + ChanceBetween(Vec2(start.x < 0 ? -100 : 0, -400), {100, -300}),
                              m_ptEnd + ChanceBetween({-200, 200}, {200, 300})}},
                   .cargo = coin,
                   .z = -1,
                   .facesWay = true,
                   .trail = {.picture = "slot_cointwpic_Eff_dfdcg.png", .width = 18, .stay = 0.6f, .z = -3},
                   .sparks = {.files = {"slot_cointwlizi_Eff_dfdcg.plist"}},
                   .onArrival = member == kSwarmSize - 1 ? m_onArrival : nullptr});
        PlayMotion(coin, {.loop = "cointw"});
    }
    // The flight takes 0.6 seconds and the trail stays for 0.6, so both are over well before the
    // layer goes.
    RemoveAfter(this, 5);
}

Rivo2_EffectMain::Rivo2_EffectMain(Slot_BaseMainUILayer* screen)
    : Slot_BaseEffectMain(
          screen, {.first = {-357.5f, 116.2f},
                   .step = {Rivo2::kCellWidth, -Rivo2::kCellHeight},
                   .winFrame = {.skeleton = "slot_frame_Eff_dfdcg", .win = {.loop = "frame"}, .z = 1000}}) {}

Slot_BaseIcon* Rivo2_EffectMain::NewIcon() { return make<Rivo2_Icon>(nullptr); }

ExSkeletonAnimation* Rivo2_EffectMain::SkeletonOn(int cell, Kind kind, const std::string& name,
                                                  const std::string& picture) {
    // What stands there is returned whatever name is asked for; name and picture count only when a
    // new one is made. A caller that needs a fresh skeleton has to remove the old one first.
    if (auto* skeleton = Cells().At<ExSkeletonAnimation>(cell, kind)) return skeleton;
    ExSkeletonAnimation* skeleton = CreateSkeleton(name);
    if (!HasArt(skeleton) && !picture.empty()) AddSlotPicture(skeleton, picture);
    Put(cell, kind, skeleton);
    return skeleton;
}

// The reel shows it again when it rolls.
void Rivo2_EffectMain::HidePicture(int cell) {
    if (Node* picture = ReelIcon(cell)) picture->setVisible(false);
}

void Rivo2_EffectMain::removeItemEffect() {
    RemoveWins();
    for (const Kind kind : {kLongFrame, kSquareFrame, kCoin, kCoinValue}) Cells().RemoveKind(kind);
    // The reference is emptied along with the removal, so the next setRespinSelectFrame makes a
    // new frame.
    if (Node* frame = std::exchange(m_pSelectFrame, nullptr).get()) frame->removeFromParent();
}

// --- wins

void Rivo2_EffectMain::ShowWin(const SlotCells& cells) {
    for (int cell = 0; cell < Rivo2::kCells; ++cell) {
        const int symbol = ScreenState::Rule().getItemId(cell);
        // Cells without a win and symbols outside 0 to kLastPlain are left as they are, with the
        // reel's own picture still visible.
        if (cells[cell] < 1 || symbol < 0 || symbol > Rivo2::kLastPlain) continue;
        HidePicture(cell);
        if (symbol == kWildSymbol) ShowWild(cell, kWildWins);
        if (symbol == Rivo2::kCoin) ShowCoin(cell, kCoinWins);
        if (symbol >= Rivo2::kFirstPlain && !Cells().At(cell)) ShowPlainWin(cell, symbol);
    }
}

// Of a high symbol only the upper picture blinks. The low ones blink faster.
void Rivo2_EffectMain::ShowPlainWin(int cell, int symbol) {
    // Put gives a kind the depth 100 * kind, so 50 more lies in front of the lower picture and
    // still behind kSquareFrame, the next kind.
    constexpr int kAboveUnder = 100 * kUnder + 50;
    Cells().ShowWinFrame(cell);
    Sprite* picture = CreateSlotPicture(FormatText("slot_dfdcg_symbols_%d.png", symbol));
    Cells().Add(cell, CellEffects::kSymbol, picture, kAboveUnder);
    const bool isHigh = symbol <= Rivo2_Icon::kLastHigh;
    if (isHigh) Put(cell, kUnder, CreateSlotPicture(FormatText("slot_dfdcg_symbols_%d_1.png", symbol)));
    picture->runAction(isHigh ? SymbolBlink() : SymbolBlink(0.2f, 1.2f));
}

// Wilds and coins aren't touched: their skeletons stay in the win loop until another step is shown
// on them.
void Rivo2_EffectMain::RemoveWins() {
    for (const int kind : {int{CellEffects::kSymbol}, int{CellEffects::kWinFrame}, int{kUnder}})
        Cells().RemoveKind(kind);
}

// --- wilds

void Rivo2_EffectMain::ShowWild(int cell, WildStep step) {
    // lock refers to the logic's own entry, so setting it here changes the game's state. Ageing
    // doesn't lower it: with a lock of 3 the red wild plays change_RtoB and then idles in blue,
    // while the entry stays 3.
    Rivo2_GameLogic& logic = *Rivo2_GameLogic::shareGameLogic();
    int& lock = logic.m_iWildLock[cell];
    if (step == kWildIsNew && logic.IsInReplayGame()) lock = Rivo2::kWildSpins;
    if (step == kWildAges && lock <= 1) return RemoveWild(cell);
    // This has to be asked before SkeletonOn, which would put a wild there and so keep the ground
    // from being added.
    if (!Cells().At(cell, kWild)) Put(cell, kWildGround, CreateSlotPicture("slot_dfdcg_game_pm_1.png"));
    ExSkeletonAnimation* wild = SkeletonOn(cell, kWild, "slot_wild_Eff_dfdcg", "slot_dfdcg_symbols_1_2.png");
    const WildColor& color = ColorOf(lock);
    const std::string idle = "idle_" + color.name;
    switch (step) {
        case kWildIdles: PlayMotion(wild, {.loop = idle}); break;
        case kWildWins: PlayMotion(wild, {.loop = "win_" + color.name}); break;
        case kWildAges: PlayMotion(wild, {color.ages, "idle_" + ColorOf(lock - 1).name}); break;
        case kWildIsRenewed:
            // color was looked up with the old lock and still points to that entry, so the change
            // starts from the colour that was seen, though lock is full afterwards.
            PlayMotion(wild, {color.isRenewed, "idle_red"});
            lock = Rivo2::kWildSpins;
            break;
        case kWildTurnsCoin:
            Cells().Remove(cell, kWildGround);
            // The wild stays for as long as its change lasts and is removed then, while its ground
            // has gone at once.
            RemoveAfter(wild, PlayMotion(wild, {"change_scatter_" + color.letters}));
            break;
        case kWildIsNew:
            HidePicture(cell);
            Slot_BaseSound::PlayEffectSound("rivo2_wild2_appear");
            Slot_BaseSound::PlayEffectSound("rivo2_wild2_lock", 0.6f);
            // The wild appears in red whatever its lock is, but idles in the lock's colour. The
            // two agree only if lock is already kWildSpins.
            RunStages(wild, {"appear_R", idle},
                      {{"fly", [] { Slot_BaseSound::PlayEffectSound("rivo2_wild_coin"); }},
                       {"fly", [this, cell] { SendCoins(cell); }}});
            break;
        case kWildSendsCoins:
            HidePicture(cell);
            Slot_BaseSound::PlayEffectSound("rivo2_wild_coin");
            RunStages(wild, {"fly_" + color.name, idle}, {{"fly", [this, cell] { SendCoins(cell); }}});
    }
}

void Rivo2_EffectMain::RemoveWild(int cell) {
    for (const Kind kind : {kWildGround, kWild}) Cells().Remove(cell, kind);
}

void Rivo2_EffectMain::RemoveWilds() {
    for (int cell = 0; cell < Rivo2::kCells; ++cell) RemoveWild(cell);
}

void Rivo2_EffectMain::SendCoins(int cell) {
    // Pot 0 is on the left, any other index means the right one.
    const Vec2 pot(Rivo2_GameLogic::shareGameLogic()->m_iPotIndex == 0 ? -97 : 97, 275);
    addChild(make<Rivo2_EffectScatter>(PlaceOf(cell), pot, [this] { CallBackAniFuFlyEnd(); }),
             kInFrontOfCells);
}

void Rivo2_EffectMain::CallBackAniFuFlyEnd() {
    if (m_pMainUILayer) m_pMainUILayer->CallBackAniFlyEnd(0);
}

// --- coins

void Rivo2_EffectMain::ShowCoin(int cell, CoinStep step) {
    const bool isRespin = ScreenState::Base().iGameType != Rivo2::kBaseGame;
    // Indexed by CoinStep, so both must keep the same order: kCoinWasWild is 2 and gets
    // change_scatter, then re_idle.
    const Motion motions[] = {{isRespin ? "re_appear" : "appear", "idle"},
                              {.loop = "win"},
                              {"change_scatter", "re_idle"},
                              {"re_collect", "re_idle"},
                              {.loop = "idle"}};
    HidePicture(cell);
    PlayMotion(SkeletonOn(cell, kCoin, kCoinSkeleton, "slot_dfdcg_symbols_0.png"), motions[step]);
    if (step == kCoinLands)
        Slot_BaseSound::PlayEffectSound(isRespin ? "rivo2_respin_newbonus" : "rivo2_bonus_appear");
    // The value that is shown plays on and isn't made anew. A new one would take its number from
    // m_baseInfo and lose what addScatterNum has added, since that is kept in m_iCoinValue.
    if (step == kCoinIsCollected) {
        if (auto* value = Cells().At<ExSkeletonAnimation>(cell, kCoinValue))
            PlayMotion(value, {"re_collect_num", "re_idle_num"});
    } else if (step != kCoinWins) {
        PlayMotion(
            setScatterNum(cell, Rivo2_GameLogic::m_baseInfo.iCoinValue[cell], "slot_dfdcg_respin_1_num.fnt"),
            {"change_scatter_num", "re_idle_num"});
    }
}

ExSkeletonAnimation* Rivo2_EffectMain::setScatterNum(int cell, int value, const std::string& font) {
    // Without this SkeletonOn would return the old holder, which would move another 8 to the left
    // and get a second label.
    Cells().Remove(cell, kCoinValue);
    ExSkeletonAnimation* holder = SkeletonOn(cell, kCoinValue, kCoinSkeleton);
    holder->setPositionX(holder->getPositionX() - 8);
    // The limits themselves keep the larger size: 1000 is shown at full size, 1001 and 10,000 at
    // 0.8, and 10,001 at 0.6.
    holder->setScale(value > 10'000 ? 0.6f : value > 1000 ? 0.8f : 1);
    Label* label = Label::createWithBMFont(font, BaseGlobal::GetMonyString(value, kDigits));
    label->setName("num");
    AttachToSlot(holder, "num", label);
    return holder;
}

void Rivo2_EffectMain::addScatterNum(int column) {
    for (int row = 0; row < Rivo2::kRows; ++row) {
        const int cell = column * Rivo2::kRows + row;
        Rivo2_GameLogic& logic = *Rivo2_GameLogic::shareGameLogic();
        // The sum is written back to the logic, so a second call for the same column adds the
        // gear's values again. They are taken by row, and cells count down each column before the
        // next.
        int& value = logic.m_iCoinValue[cell];
        value = AddAmount(value, logic.m_iGearColValue[row]);
        PlayMotion(setScatterNum(cell, value, "slot_dfdcg_respin_2_num.fnt"),
                   {"re_change_num", "re_idle_num"});
    }
}

// --- frames

void Rivo2_EffectMain::showRespinLongFrame(int column, bool appears) {
    // The frame hangs on the column's middle cell, where HasLongFrame looks for it. Without
    // appears it goes straight to its loop, as for a board that is shown again.
    PlayMotion(SkeletonOn(MiddleOf(column), kLongFrame, "slot_respin_frameB_Eff_dfdcg"),
               {appears ? Clip("B_blue_appear") : Clip(), "B_blue_loop"});
}

void Rivo2_EffectMain::showRespinSquareFrame(int cell, bool shown) {
    if (!shown) return Cells().Remove(cell, kSquareFrame);
    // A frame that is already there keeps its loop, so repeated calls don't restart it.
    if (!Cells().At(cell, kSquareFrame))
        PlayMotion(SkeletonOn(cell, kSquareFrame, "slot_respin_frameS_Eff_dfdcg"), {.loop = "S_blue"});
}

void Rivo2_EffectMain::setRespinSelectFrame(int column, bool isChosen) {
    constexpr const char* kSkeleton = "slot_respin_frameR_Eff_dfdcg";
    // In front of the long frames at 100 * kLongFrame, but 1 behind the next kind.
    constexpr int kAboveLongFrames = 100 * kLongFrame + 99;
    // One frame serves all columns: it's made at the first call and only moved by later ones.
    if (!m_pSelectFrame) m_pSelectFrame = AddSkeleton(&Cells(), kSkeleton, {}, {}, kAboveLongFrames);
    m_pSelectFrame->setPosition(PlaceOf(MiddleOf(column)));
    PlayMotion(m_pSelectFrame.get(), {.loop = "B_red_loop"});
    if (isChosen)
        FlashSkeleton(this, kSkeleton, "B_red_appear_u", m_pSelectFrame->getPosition(), kInFrontOfCells);
}

}  // namespace SLOTCOMMON_NS
