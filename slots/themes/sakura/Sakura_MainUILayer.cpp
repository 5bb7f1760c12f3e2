/*
 * Builds the main screen and runs a spin from its reset to the last reel's stop. The reset clears
 * the ways, the multiplier and, outside free games, the doors; the result then lengthens the roll
 * of reels that wait for a scatter. As reels land, symbols play their landing, the ways are
 * counted up and the near-win light moves on. Reel numbers differ from column numbers, so every
 * step that goes from a reel to the board has to convert them.
 */
#include "slots/themes/sakura/Sakura_MainUILayer.h"

#include "slots/effects/NearWin.h"
#include "slots/effects/Slot_BaseEffectBigWin.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/Slot_SoundManage.h"
#include "slots/themes/sakura/Sakura_BottomUILayer.h"
#include "slots/themes/sakura/Sakura_EffectMain.h"
#include "slots/themes/sakura/Sakura_FrameUILayer.h"
#include "slots/themes/sakura/Sakura_Marquee.h"
#include "slots/themes/sakura/Sakura_PopUps.h"
#include "slots/themes/sakura/Sakura_Roller.h"

namespace SLOTCOMMON_NS {

// Kept as a constant because the sound is stopped by this same name, either on a fast stop or when
// the last tall reel rests.
static constexpr const char* kRollingSound = "sakura_reel_spin0";
static constexpr float kEntryFade = 0.5f;

Sakura_MainUILayer::Sakura_MainUILayer()
    : Slot_TallMainUILayer(Sakura_GameLogic::m_NowGameInfo, {.afterFall = 0.5f,
                                                             .beforeBigWin = 0,
                                                             .entering = 1.2f,
                                                             .chainText = 3,
                                                             .scattersToWin = 0,
                                                             .scattersToAdd = 0,
                                                             .maxWinEndsChain = true,
                                                             .ruleTips = Vec2(-230, 130)}) {}

// Valid only once onCreate has added the effects: the pointer is used unchecked, and the cast
// relies on the layer being a Sakura_EffectMain.
Sakura_EffectMain& Sakura_MainUILayer::Effects() const {
    return static_cast<Sakura_EffectMain&>(*m_pEffectMain.get());
}

// --- the screen

void Sakura_MainUILayer::onCreate() {
    // The sheets come first because nodes created further down look up their pictures by name.
    // Among children of equal depth cocos2d draws the later ones on top, so the order of the calls
    // below matters as well.
    for (const char* sheet : {"lanterns47_frame_u.plist", "sakura_frame_ui.plist", "sakura_game_word.plist",
                              "sakura_rule_ui.plist", "sakura_sprite_ui.plist", "sakura_tip_ui.plist"})
        AddPlist(sheet);
    AddBackground();
    AddFrame(make<Sakura_FrameUILayer>(this), Middle());
    m_pLineLabel = Label::createWithBMFont("slot_yjwy_bs_num.fnt", "");
    m_pLineLabel->setPosition(Middle() + Vec2(0, 500));
    addChild(m_pLineLabel.get(), 0, "ways");
    // The reels and doors are created inside this list, by AddBoard, so that they fade in together
    // with the frame and the ways.
    for (Node* part : std::initializer_list<Node*>{m_pFrameUILayer.get(), m_pLineLabel.get(), AddBoard()})
        AddOpacityAni(part, kEntryFade, kEntryFade);
    m_pMarquee = make<Sakura_Marquee>();
    m_pMarquee->setPosition(Middle() + kMarqueePlace);
    addChild(m_pMarquee.get());
    AddOpacityAni(m_pMarquee.get(), kEntryFade, 0.7f);
    AddEffects(make<Sakura_EffectMain>(this), Middle());
    AddBulletins();
    AddTopBar(Slot_BaseTopUILayer::create(this));
    AddBottomBar(make<Sakura_BottomUILayer>(this));
    MoveBarsOut();
    SlideBarsIn({.delay = kEntryFade, .seconds = kEntryFade, .fades = true});
    m_pMulLabel = Label::createWithBMFont("slot_yjwy_bs2_num.fnt", "X1");
    m_pMulLabel->setVisible(false);
    addChild(m_pMulLabel.get(), 0, "total multiple");
    // NearWin gets the rule and the picture separately: the first function tells whether a column
    // is followed by a near win, the second lights one column and darkens the rest.
    m_pNearWin = NearWin::Add(this, {.follows = [this](int column) { return NearWinFollows(column); }},
                              [this](int column) { Effects().playColLightEffectBlack(column); });
    SetLine(0);
    m_fFadeInTime = 0.4f;
    m_fFadeInDelay = 0.8f;
}

void Sakura_MainUILayer::AddBackground() {
    m_pBG = AddSlotPicture(this, "slot_yjwy_bj_1.png", Middle());
    m_pBG2 = AddSlotPicture(this, "slot_yjwy_bj_2.png", Middle());
    for (Node* picture : {m_pBG.get(), m_pBG2.get()}) {
        // The pictures start a fifth too large and shrink to their true size while the screen
        // fades in.
        picture->setScale(1.2f);
        picture->runAction(ScaleTo::create(kEntryFade, 1));
    }
    m_pBgAni = AddSkeleton(this, "slot_bg_Eff_yjwy", {.loop = "bg_d"}, Middle());
}

Node* Sakura_MainUILayer::AddBoard() {
    Node* board = Node::create();
    board->setName("pRollerNode");
    AddInMiddle(board);
    // Reel 0 stands at x -58 and each further one 114.8 to the right, so reel 3 stands at 286.4.
    for (int reel = 0; reel < kFirstSingle; ++reel)
        AddReel(make<Sakura_Roller>(this, reel), reel, {Sakura::kColumnWidth * reel - 58, 107}, {}, board);
    for (int row = 0; row < Sakura::kDoors; ++row) {
        // Each single cell shares its height with its door, from 344.5 for row 0 down to -131.5
        // for row 4. Both hang on the board and so move and fade with it.
        const float y = 344.5f - Sakura::kDoorHeight * row;
        AddReel(make<Sakura_SingleRoller>(this, row), kFirstSingle + row, {-182.5f, y}, {}, board);
        m_pDoor[row] = make<Sakura_Door>();
        m_pDoor[row]->setPosition(-300, y);
        board->addChild(m_pDoor[row].get());
    }
    return board;
}

void Sakura_MainUILayer::SetLine(int ways) {
    m_pLineLabel->setString((ways == 0 ? "..." : std::to_string(ways)) + "x");
}

Node* Sakura_MainUILayer::CreateRules() { return make<Sakura_RuleUILayer>(this); }

Node* Sakura_MainUILayer::CreateBigWin(int level, int64_t win) {
    // Effects still sounding are cut off before the big win is created, so that they don't run
    // into its own sounds.
    Slot_BaseSound::StopAllEffectSound();
    return make<Slot_BaseEffectBigWin>(this, level, win, "sakura_big_win", "sakura_mega_win",
                                       "sakura_super_win")
        ->AsUsual();
}

// Reels 0 to 3 give the symbols of columns 1 to 4. Reels 4 to 8 stand for cells 0 to 4 and give
// one symbol, or an empty span if the cell has none. The single-cell span points into m_shown, so
// don't hold it across a change of the board.
std::span<const TallSymbol> Sakura_MainUILayer::SymbolsOf(int reel) const {
    if (reel < kFirstSingle) return m_shown.Column(reel + 1);
    const TallSymbol* symbol = m_shown.At(reel - kFirstSingle);
    return {symbol, symbol ? 1u : 0u};
}

Vec2 Sakura_MainUILayer::PlaceOfCell(int column, int row) {
    const TallSymbol* symbol = m_shown.At(column * Sakura::kRows + row);
    // Each unit of height beyond the first lowers the place by 43: a symbol of height 1 is shifted
    // by 25, one of height 3 by -61. A cell without a symbol is treated like height 1.
    return Middle() + Effects().GetPos(column, row) +
           Vec2(-29, 25 - (symbol ? 43 * (symbol->height - 1) : 0));
}

// --- the doors

void Sakura_MainUILayer::CloseDoors() {
    for (const auto& door : m_pDoor) door->SetValue(Sakura::kClosed);
}

void Sakura_MainUILayer::RestoreDoors() {
    for (int row = 0; row < Sakura::kDoors; ++row)
        m_pDoor[row]->SetValue(Sakura_GameLogic::m_baseInfo.iDoorMul[row]);
}

// --- the spin

// Each reel clears its cells when it sets off.
void Sakura_MainUILayer::resetRoll() {
    m_pMarquee->beginTipsWord();
    // Doors stay as they are while the free-game look is on, but the total starts from 0 in every
    // spin.
    if (!HasFreeGameLook()) CloseDoors();
    Sakura_GameLogic::m_iTotalMul = 0;
    SetLine(0);
}

void Sakura_MainUILayer::startRoll() {
    // Cleared before the reels start, because the flag gathers near wins during the spin and sets
    // the pause after the stop.
    m_bWasNearWin = false;
    Effects().RemoveXiaoChuBlackColor();
    Slot_BaseSound::PlayEffectSound(kRollingSound);
    Slot_TallMainUILayer::startRoll();
}

void Sakura_MainUILayer::doRemoveItemEffectByCol(int reel) {
    // Tall reels clear a whole column, reel 0 being column 1; a single reel clears just its cell,
    // reel 4 being cell 0.
    reel < kFirstSingle ? Cells()->RemoveColumn(reel + 1) : Cells()->Remove(reel - kFirstSingle);
    Reel(reel)->setItemVisble(-1, true);
}

void Sakura_MainUILayer::OnSpinResult() {
    constexpr int kWarningSteps = 170, kNearWinSteps = 180;
    if (Sakura_GameLogic::m_gameInfo.iPrizeWarning >= 1 && HoldForPrizeWarning(this, kWarningSteps))
        addAniPrizeWarning();
    // Each column with a near win behind it delays all reels that land later, so the delays add
    // up. With scatters in columns 0 and 1, reel 1 gets 180 steps, reel 2 gets 360 and reel 3 gets
    // 540, and they stop one by one.
    for (int column = 0; column < kFirstSingle; ++column)
        for (int reel = column; reel < kFirstSingle && NearWinFollows(column); ++reel)
            Reel(reel)->addRollTime(kNearWinSteps);
}

void Sakura_MainUILayer::addAniPrizeWarning() {
    Slot_BaseSound::PlayEffectSound("sakura_main_preheat");
    Node* warning = AddSkeleton(this, "slot_waring_Eff_yjwy", {"waring"}, Middle(), 1);
    warning->setName("prize warning");
    DarkenBehind(warning);
    RemoveAfter(warning, 3.2f);
}

bool Sakura_MainUILayer::NearWinFollows(int column) const {
    // Cells are numbered down each column, so cell 13 lies in column 2. Two scatters up to and
    // including the given column are enough; the last column gives false because no reel comes
    // after it.
    const auto hasLanded = [column](int cell) { return cell / Sakura::kRows <= column; };
    return column < Sakura::kColumns - 1 && std::ranges::count_if(ScatterCells(), hasLanded) > 1;
}

void Sakura_MainUILayer::doFastStop() {
    // The fast stop silences the rolling sound at once instead of leaving it to the stop of the
    // last tall reel.
    Slot_SoundManage::getInstance()->StopSoundByName(kRollingSound);
    Slot_TallMainUILayer::doFastStop();
}

void Sakura_MainUILayer::CallBackRollReBound(int reel) {
    const bool isSingle = reel >= kFirstSingle;
    Slot_BaseSound::PlayEffectSound("sakura_reel_spin");
    // Single cells play their landing here, at the rebound; tall reels do so later, in
    // CallBackRollReStop.
    if (isSingle) ShowLanded(reel);
    // The last single cell may land after the first reel.
    const bool isFirstColumn =
        reel == kFirstSingle + Sakura::kDoors - 1 && Reel(0)->getRollerType() == Slot_BaseRoller::kRolling;
    // The argument is the last column to count, so reel 0 counts columns 0 and 1. If a single cell
    // landing after reel 0 were allowed to set the label, it would fall back to column 0 alone.
    if (!isSingle || isFirstColumn) SetLine(WaysOfColumns(isSingle ? 0 : reel + 1));
    Reel(reel)->setItemFlag(0);
    for (const TallSymbol& symbol : SymbolsOf(reel))
        FlyActCoin(symbol.cell / Sakura::kRows, symbol.cell % Sakura::kRows);
}

void Sakura_MainUILayer::ShowLanded(int reel) {
    for (const TallSymbol& symbol : SymbolsOf(reel))
        Effects().ShowSymbolItemAni(symbol.cell, Sakura_EffectMain::kLand);
}

void Sakura_MainUILayer::CallBackRollReStop(int reel) {
    if (reel == kFirstSingle - 1) Slot_SoundManage::getInstance()->StopSoundByName(kRollingSound);
    if (reel < kFirstSingle) ShowLanded(reel);
    // The first column counts as finished with its fifth cell, and it moves the light only if it
    // already holds two scatters.
    const bool endsFirstColumn = reel == kFirstSingle + Sakura::kDoors - 1 && NearWinFollows(0);
    if (reel < kFirstSingle || endsFirstColumn)
        m_bWasNearWin |= m_pNearWin->LightNext(endsFirstColumn ? 0 : reel + 1);
}

void Sakura_MainUILayer::CallBackAllRollStop() {
    // The full count replaces the partial ones before the shared code goes on with the stopped
    // board.
    SetLine(m_shown.Ways());
    Slot_TallMainUILayer::CallBackAllRollStop();
}

}  // namespace SLOTCOMMON_NS
