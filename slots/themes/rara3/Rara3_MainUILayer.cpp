/*
 * Builds the screen of Rara3 and leads each spin from its start to its wins. A spin goes through
 * startRoll, the notice with the result, GiveResult, a rebound and a stop for each reel, and
 * ShowResult. On the board the same callbacks serve single cells: there their index is a cell,
 * otherwise a reel. What is seen is left to Effects() and Frame(), which are called with cells
 * numbered down each column in turn.
 */
#include "slots/themes/rara3/Rara3_MainUILayer.h"

#include <algorithm>

#include "framework/RunLater.h"
#include "slots/families/aboard/AllAboardBottomUILayer.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/rara3/Rara3_EffectMain.h"
#include "slots/themes/rara3/Rara3_FrameUILayer.h"
#include "slots/themes/rara3/Rara3_PopUps.h"
#include "slots/themes/rara3/Rara3_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;
using namespace Rara3;
using Pose = CellEffects::Pose;

// --- the screen

Rara3_MainUILayer::Rara3_MainUILayer()
    : AllAboardMainUILayer({.mainMusic = "rara3_main_bgm",
                            .freeMusic = "rara3_free_bgm",
                            .boardMusic = "rara3_allaboard_bgm",
                            .warningSound = "rara3_preheat_trigger",
                            .warningSkeleton = Skeleton("waring"),
                            .nearWinSound = "rara3_scatter_nearhit"}) {}

void Rara3_MainUILayer::onCreate() {
    // The sheets come first, so that their sprite frames are ready for the layers built below.
    for (const char* sheet : {"rara3_base_word.plist", "rara3_sprite_ui.plist", "rara3_game_ui.plist",
                              "rara3_tip_ui.plist", "rara3_rule_ui.plist", "rivo_frame_ui.plist"})
        AddPlist(sheet);
    m_pBgSprite = AddSlotPicture(this, Picture("beasgame_bg.jpg"), Middle());
    m_pSceneAni = AddSkeleton(this, Skeleton("cj"), {}, Middle());
    m_pAllAboardBg = AddSlotPicture(this, Picture("hcgame_bg2.png"), Middle() + Vec2(0, 45));
    AddMachine();
    AddForeground();
    ShowScenery();
    AddNearWin();
    AddBulletins();
    AddTopBar(Slot_BaseTopUILayer::create(this));
    AddBottomBar(make<Rara3_BottomUILayer>(this, "west_spin", "rara3_btn_stop"));
    MoveBarsOut();
    // The bars start outside the screen and are in place after 0.1 + 0.4 = 0.5 seconds.
    SlideBarsIn({.delay = 0.1f, .seconds = 0.4f, .fades = true});
    m_fFadeInTime = 0.6f;
    m_fFadeInDelay = 1;
}

void Rara3_MainUILayer::AddMachine() {
    AddFrame(make<Rara3_FrameUILayer>(this), Middle());
    RaiseIn(m_pFrameUILayer.get(), 0.3f);
    m_pRollerNode = Node::create();
    AddInMiddle(m_pRollerNode.get());
    AddReels<Rara3_Roller>({-328, -8}, 164, {}, m_pRollerNode.get());
    AddOpacityAni(m_pRollerNode.get(), 0.3f, 0.7f);
    AddBoard(this);
    m_pBoard->AddCells<Rara3_SingleRoller>(kCells, [](int cell) {
        // Places a cell by its column and row. With three rows, cell 7 is column 2, row 1, and
        // lies at 164 * 2 - 328 = 0 and 144 - 151 = -7 from the middle.
        return Middle() + Vec2(164 * (cell / kRows) - 328, 144 - 151 * (cell % kRows));
    });
    AddEffects(make<Rara3_EffectMain>(this), Middle());
    // Reads the icons of the reels and draws through Effects(), so both must have been added
    // before.
    FirstShowSymbolEff();
    AddOpacityAni(m_pEffectMain.get(), 0.2f, 0.5f);
}

void Rara3_MainUILayer::AddForeground() {
    const bool isWide = 2 * Middle().x > 1280;
    // On a wide screen the figure stands 48 further out.
    m_pPeopleAni =
        AddSkeleton(this, Skeleton("ren"), {.loop = "idle"}, {Middle().x - (isWide ? 578 : 530), 126});
    m_pSceneFrontAni = AddSkeleton(this, Skeleton("cj"), {.loop = "qj_bonus"}, Middle());
    m_pBonusSpinAni = AddSkeleton(this, Skeleton("bonus_spin"), {.loop = "idle"}, Middle() + Vec2(-548, 12));
    Label* count = Label::createWithBMFont("AB_fr_num.fnt", "0");
    count->setName("respins_left");
    count->setScale(0.7f);
    count->setPositionY(5);
    AttachToSlot(m_pBonusSpinAni.get(), "num", count);
    m_pBonusSpinLabel = count;
}

void Rara3_MainUILayer::FirstShowSymbolEff() {
    for (int cell = 0; cell < kCells; ++cell) {
        const Slot_BaseRoller* reel = Reel(cell / kRows);
        // A missing reel counts as kLastSymbol, so no icon is asked of it.
        const int symbol = reel ? reel->RowIcon(cell % kRows)->getIconId() : kLastSymbol;
        // ShowSpecial would draw tall symbols as well; this check lets through just those up to
        // kBonus.
        if (symbol <= kBonus) Effects().ShowSpecial(cell, symbol, Pose::kIdle);
    }
}

void Rara3_MainUILayer::NextFramePlayEnterEffect(Ref* sender) {
    Slot_BaseSound::PlayEffectSound("jnnf_opening");
    AllAboardMainUILayer::NextFramePlayEnterEffect(sender);
}

Rara3_EffectMain& Rara3_MainUILayer::Effects() const {
    // The cast relies on AddMachine having added a Rara3_EffectMain.
    return static_cast<Rara3_EffectMain&>(BoardEffects());
}

Rara3_FrameUILayer& Rara3_MainUILayer::Frame() const {
    return static_cast<Rara3_FrameUILayer&>(*m_pFrameUILayer.get());
}

Node* Rara3_MainUILayer::CreateRules() { return make<Rara3_RuleUILayer>(this); }

void Rara3_MainUILayer::playPeopleEffect(const char* animation) {
    PlayMotion(m_pPeopleAni.get(), {animation, "idle"});
}

// --- the spin

bool Rara3_MainUILayer::IsFirstFreeSpin() {
    // The spin under way is already taken off: of 10 games, the first has 9 left. The check of the
    // total keeps an empty series out.
    return Mode() == kFreeGame && Base().iFreeTotal > 0 && Base().iFreeLeft == Base().iFreeTotal - 1;
}

// Free games begin with wilds that fall onto the reels.
void Rara3_MainUILayer::startRoll() {
    constexpr int kFallingSteps = 240;
    AllAboardMainUILayer::startRoll();
    // Lets the first new train of this spin reset the respins once more.
    m_bBonusSpinReset = false;
    if (OnBoard()) {
        // Shows the count as it will be after this spin: 3 left shows 2, and 0 stays 0. The plus
        // makes a copy, because std::max takes references and those can't bind to a field of a
        // packed struct.
        ShowRespinsLeft(std::max(+Rara3Result().iAllAboardLeft, 1) - 1);
        Slot_BaseSound::PlayEffectSound("rara3_allaboard_spin");
    }
    if (!IsFirstFreeSpin()) return;
    // The reels have to go on turning while the wilds fall over them.
    for (const auto& reel : m_pRoller) reel->addRollTime(kFallingSteps);
    Effects().doWildDownEff();
}

void Rara3_MainUILayer::GiveResult() {
    // The cells of the board take the result themselves, so the path of the reels is skipped.
    if (OnBoard()) return m_pBoard->SetResult(Rara3Result().iResult);
    CallBackUpdateFrame();
    AllAboardMainUILayer::GiveResult();
}

// Neither the falling wilds nor a prize warning can be cut short. The warning waits for the wilds.
void Rara3_MainUILayer::CallBackGameInfoNotice() {
    constexpr int kWarningSteps = 170;
    constexpr float kLockedSeconds = 3;
    AllAboardMainUILayer::CallBackGameInfoNotice();
    if (Rara3Result().iPrizeWarning < 1) {
        // Without a warning no steps are added, and the spin is just locked for the 3 seconds in
        // which the wilds fall.
        if (IsFirstFreeSpin()) HoldForPrizeWarning(this, 0, kLockedSeconds);
        return;
    }
    // The wilds are removed after 3 seconds, so the warning starts at 3.2 and the lock lasts 3.2 +
    // 3 = 6.2 seconds. In other spins it starts at once and the lock lasts 3.
    const float delay = IsFirstFreeSpin() ? 3.2f : 0;
    if (HoldForPrizeWarning(this, kWarningSteps, delay + kLockedSeconds))
        RunLater(this, delay, [this] { addAniPrizeWarning(); });
}

void Rara3_MainUILayer::CallBackRollReBound(int index) {
    if (OnBoard()) {
        // A cell of the board reacts just to a train that is new in this spin.
        if (Rara3Result().iCollectState[index] != kNewTrain || Rule().judgeGridDisabled(index)) return;
        Slot_BaseSound::PlayEffectSound("rara3_hit_train");
        m_pBoard->Hold(index);
        return Effects().ShowSpecial(index, kBonus, Pose::kLand);
    }
    Slot_BaseSound::PlayEffectSound("rara3_reel_down");
    // With three rows, reel 2 has the cells 6, 7 and 8.
    for (int cell = index * kRows; cell < (index + 1) * kRows; ++cell)
        Effects().ShowSpecial(cell, Rule().getItemId(cell), Pose::kLand);
    FlyActCoins(index);
}

// After the fourth reel two scatters only make the last one brake.
void Rara3_MainUILayer::CallBackRollReStop(int index) {
    constexpr int kLast = kColumns - 1, kBrakeSteps = 15;
    if (OnBoard()) {
        // Several trains may land in one spin, but the respins are reset at the first. The flag is
        // touched after the test for a train, so other cells don't use it up.
        if (Rara3Result().iCollectState[index] == kNewTrain && !std::exchange(m_bBonusSpinReset, true))
            ResetRespins();
        return;
    }
    // A fast stop leaves out the near win and the landing sounds.
    if (m_iMainUiType == kSpinFastStop) return;
    const bool isNearWin = m_pNearWin->Follows(index);
    PlayNearWin(index);
    // While a near win follows this reel, the last one keeps its own roll time.
    if (!isNearWin && index == kLast - 1 && CountUpTo(index, kScatter) >= 2 && Reel(kLast))
        Reel(kLast)->setRollTime(kBrakeSteps);
    if (index < kLast) PlayLandingSounds(index);
}

// Scatters sound while each reel from the second on has one, trains while they may still be enough.
void Rara3_MainUILayer::PlayLandingSounds(int column) {
    // A reel has the symbol if the count grows with it. For the first reel this asks for the count
    // up to -1 and relies on that being none.
    const auto has = [](int reel, int symbol) {
        return CountUpTo(reel, symbol) > CountUpTo(reel - 1, symbol);
    };
    bool hasScatters = column > 0;
    // Begins with the second reel, so a scatter on the first one doesn't matter. After column 2,
    // both 1 and 2 need one, and "rara3_scatter_appear2" is played.
    for (int reel = 1; reel <= column; ++reel) hasScatters = hasScatters && has(reel, kScatter);
    if (hasScatters) Slot_BaseSound::PlayEffectSound("rara3_scatter_appear" + std::to_string(column));
    // On the fourth reel a train is silent if there are fewer than 3 so far. The last reel never
    // comes here.
    if (!has(column, kBonus) || (column == kColumns - 2 && CountUpTo(column, kBonus) < 3)) return;
    // Train sounds are numbered from 1, those of scatters by the column itself: column 1 plays
    // train sound 2 but scatter sound 1.
    Slot_BaseSound::PlayEffectSound("rara3_train_appear" + std::to_string(column + 1));
    Slot_BaseSound::PlayEffectSound("rara3_train_base");
}

AllAboardEffects::Wish Rara3_MainUILayer::WishAfter(int column) const {
    // Scatters count as a hope up to the third reel. Two of them and three trains give kScatters
    // after column 2, but kNoWish after column 3.
    const bool hasScatters = CountUpTo(column, kScatter) >= 2 && column <= 2;
    if (CountUpTo(column, kBonus) >= 4)
        return hasScatters ? AllAboardEffects::kBoth : AllAboardEffects::kBonuses;
    return hasScatters ? AllAboardEffects::kScatters : AllAboardEffects::kNoWish;
}

void Rara3_MainUILayer::playColLightEffect(int column, AllAboardEffects::Wish wish) {
    Effects().playColLightEffectBlack(column, wish);
}

void Rara3_MainUILayer::ShowResult() {
    // The near win ends before the results are drawn.
    m_pNearWin->End();
    OnBoard() ? Effects().playFlyGoldAniEffect() : doShowAllLineEffect(0);
}

// --- its wins

void Rara3_MainUILayer::ShowAllWins(int64_t win) {
    const Slot_BasePrizeResult& found = Rule().getSlotPrizeResult();
    // The lines get their frames even if the win is 0; sound and figure need a win.
    for (int i = 0; i < found.iPrizeItemCount; ++i)
        ShowLine(found.stPrizeItem[i], &AllAboardEffects::playItemLightEffect);
    if (win < 1) return;
    const int multiple = MultipleOf(win);
    // A multiple of 1 gives level 0, 2 gives 1, 3 to 5 give 2, and 6 or more give 3.
    const int level = multiple <= 1 ? 0 : multiple <= 2 ? 1 : multiple <= 5 ? 2 : 3;
    Slot_BaseSound::PlayEffectSound("rara3_symbol_win" + std::to_string(level), level < 3 ? 0.2f : 0.0f);
    // With three or more scatters the figure is left as it is.
    if (found.iScatterCount <= 2) playPeopleEffect("pay");
}

void Rara3_MainUILayer::ShowOneLine(const Slot_BasePrizeItem& line) {
    playPeopleEffect("pay");
    // Lines are counted from 0 here and from 1 for the player.
    m_pBottomUILayer->showOneLineWinsInfo(line.iLineIndex + 1,
                                          SlotProduct(line.iPrize, Local().ResultUnitBet()));
    const SlotColumns& cells = Rule().getConfLineRules(line.iLineIndex);
    // A line names one cell for each column. If it names cell 4 in column 1, cells 3 and 5 are
    // cleared; wilds and trains stay, as removeItemEffectByPos leaves them.
    for (int cell = 0; cell < kCells; ++cell)
        if (cells[cell / kRows] != cell) Effects().removeItemEffectByPos(cell);
    ShowLine(line, &AllAboardEffects::setFrame);
}

void Rara3_MainUILayer::ShowLine(const Slot_BasePrizeItem& line, void (AllAboardEffects::*frame)(int, int)) {
    // Takes just the first kColumns entries of the rule, and skips those that name no cell. The
    // frame method is the caller's choice: one for all lines together, another for a single line.
    for (const int cell : std::span(Rule().getConfLineRules(line.iLineIndex)).first(kColumns)) {
        if (cell < 0 || cell >= kCells) continue;
        // Cells on the line that don't win get a plain frame and no animation.
        const bool wins = line.iCells[cell] > 0;
        if (wins) Effects().playItemShowEffect(cell, Rule().getItemId(cell));
        (Effects().*frame)(cell, wins ? Rara3_IconFrame::kLit : Rara3_IconFrame::kPlain);
    }
}

}  // namespace SLOTCOMMON_NS
