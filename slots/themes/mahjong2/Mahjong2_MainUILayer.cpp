/*
 * Holds Mahjong2's style and what its screen adds to the shared one: the dragon and the golden
 * middle reel. TakeSpin decides whether the dragon comes; some time after its rise it calls back,
 * and GildMiddleReel turns the reel to gold. A fast stop and resumed free games gild the reel
 * without waiting for it, and ResetFreeGames takes the gold away. The pop-ups of free games are
 * made here too, while their flow stays with the base class.
 */
#include "slots/themes/mahjong2/Mahjong2_MainUILayer.h"

#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/themes/mahjong2/Mahjong2_FrameUILayer.h"
#include "slots/themes/mahjong2/Mahjong2_GameLogic.h"
#include "slots/themes/mahjong2/Mahjong2_PopUps.h"
#include "slots/themes/mahjong2/Mahjong2_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// Built once at the first call and kept until the program ends, as the screen and its parts hold
// references to it.
static const MahjongStyle& Mahjong2Look() {
    using Scroll = TipStrip::Scroll;
    // Shorthand for a tip that moves along y 23: way(342.34f, 62.34f, 6) covers 280 units in 6
    // seconds. An entry with a start alone leaves the other fields at their defaults.
    const auto way = [](float from, float to, float seconds) { return Scroll{from, Vec2(to, 23), seconds}; };
    static const MahjongStyle look = {
        .sheets = {"lanterns47_frame_u.plist", "mahjong2_symbol_ui.plist", "mahjong2_game_word_ui.plist",
                   "mahjong2_frame_ui.plist", "mahjong2_btn_ui.plist"},
        .background = "solts_mj2_bg_blue.jpg",
        .freeGameBackground = "solts_mj2_bg_red.jpg",
        .frameSkeleton = "eff_spine_mj2_xjsk",
        .board = {.rows = Mahjong2::kRows,
                  .reelWidth = 88,
                  .first = {-173, 318},
                  .step = {87, -96},
                  .outerShift = {1, -44},
                  .firstCoin = {-213, 348},
                  .coinStep = {87, -95},
                  .outerCoinShift = {0, -47}},
        .tiles = {.pictures = "mj2_symbol_",
                  .lastSymbol = Mahjong2::kLastSymbol,
                  .rimHeight = -34.64f,
                  .blurredRimHeight = -34.64f,
                  .coinPlace = {20, -20}},
        .effects = {.skeleton = "eff_spine_mj2_symbol",
                    .winOrder = 11,
                    .winShade = {{0, 32}, {455, 530}, 10},
                    .firstColumnShade = {{-175, 40}, {87, 523}},
                    .columnsFadeOut = 0.2f,
                    .nearWin = "eff_spine_mj2_nearwin",
                    .nearWinAnimation = 2,
                    .firstNearWin = {-171, -24},
                    .nearWinFades = true},
        .multipliers = {.first = {-126.33f, 330.78f},
                        .distance = 85.26f,
                        .lit = "slots_mj2_top_%da.png",
                        .plain = "slot_mj2_freegame_bcz_%d.png",
                        .breathes = true},
        .winFrame = {.scene = "mahjoong2_effect_frame.csb",
                     .panel = "Panel_2",
                     .tips = "slots_mj2_tips_%d",
                     .picture = "slot_mj2_beasgame_pmd_1_6",
                     .levels = "slot_mj2_beasgame_pmd_%d.png",
                     .font = "slots_mj2_tips_num.fnt",
                     .keepsOldLevel = true,
                     .tipSeconds = 8.1f,
                     .scrolls = {{{way(342.34f, 62.34f, 6), Scroll{204.96f}, Scroll{210.96f},
                                   way(497.49f, -108.51f, 5.5f)},
                                  {way(529.34f, -122.66f, 6), way(234.96f, 173.96f, 3),
                                   way(251.96f, 135.96f, 3), way(470.49f, -58.51f, 5.5f)}}},
                     .height = 115},
        .sounds = {.music = "mahjong2_main_game",
                   .freeGameMusic = "mahjong2_free_game",
                   .reelDown = "mahjong2_reel_down",
                   .tileDown = "Mahjong2_reel_down",
                   .scatter = "mahjong2_symbol_scatter",
                   .nearWin = "mahjong2_scatter_nearhit",
                   .win = "mahjong2_symbol_win",
                   .oneSymbol = "mahjong2_music_%d",
                   .manySymbols = "mahjong2_duo_%d",
                   .winFrame = "mahjong2_win_frame",
                   .clear = "mahjong2_symbol_clear",
                   .multiplier = "mahjong2_symbol_mul",
                   .freeMultipliers = "mahjong2_free_mul",
                   .scatterWin = "mahjong2_scatter_win",
                   .cheers = {"mahjong2_hu", "mahjong2_hu2"}},
        .checksBetLock = true,
        .removalSeconds = 1.63f,
        .restAfterNearWin = 0.2f,
        .winAfterNearWin = 0.2f};
    return look;
}

Mahjong2_MainUILayer::Mahjong2_MainUILayer() : Mahjong_TileUILayer(Mahjong2Look()) {}

// Order matters here. The dragon is made before the first spin can call for it, and it is added
// after the reels and before the tile effects; cocos2d-x draws nodes of equal z-order in the order
// they were added.
void Mahjong2_MainUILayer::onCreate() {
    AddTable<Mahjong2_Roller>();
    m_pFreeGameLong = make<Mahjong2_EffectFreeGameLong>(this);
    AddInMiddle(m_pFreeGameLong.get());
    AddTileEffects();
    AddMultipliers(make<Mahjong2_FrameUILayer>(this, m_look));
    AddWinFrame();
    AddBottomBar(make<Mahjong2_BottomUILayer>(this));
    AddBulletins();
    AddTopBar(Slot_BaseTopUILayer::create(this));
    // The rules are not added to the screen here. The reference in m_pRules keeps them alive until
    // CreateRules hands them out.
    m_pRules = make<Mahjong2_RuleUILayer>(this);
}

CascadeStep Mahjong2_MainUILayer::StepOfResult() const {
    return {Mahjong2_GameLogic::m_gameInfo.iCascadeIndex, Mahjong2_GameLogic::m_gameInfo.llStepWin};
}

// The limits are told by the room with its base information, so they are not part of the style.
int Mahjong2_MainUILayer::WinFrameLimit(int which) const {
    const Mahjong2_BaseInfoNotice& base = Mahjong2_GameLogic::m_baseInfo;
    return which == 0 ? base.iFrameLevel2Mul : base.iFrameLevel3Mul;
}

// The column doesn't matter, as the count is that of the whole result. With scatters on reels 0
// and 3, the one on reel 0 already lands in suspense.
bool Mahjong2_MainUILayer::IsNearHit(int) const { return Rule().getSlotPrizeResult().iScatterCount >= 2; }

// --- the dragon

int Mahjong2_MainUILayer::TakeSpin(int unitBet, int betNum) {
    // Read before the base class takes the spin, so that it speaks of the state the last one left.
    // Left equals total before the first free spin, say 10 of 10; later the last result must have
    // won.
    const bool bringsDragon = Base().iFreeLeft == Base().iFreeTotal || Logic()->GetLastResult().win >= 1;
    const int kind = Mahjong_TileUILayer::TakeSpin(unitBet, betNum);
    // The kind is checked as well, because the counts can also be equal outside free games, for
    // instance both 0.
    if (kind != kFreeSpin || !bringsDragon) return kind;
    m_pFreeGameLong->SetLongType(Mahjong2_EffectFreeGameLong::kShow);
    // Each reel gets the flag, not just the one that turns to gold.
    for (int column = 0; column < Mahjong::kColumns; ++column)
        Reel<Mahjong2_Roller>(column)->m_bLongSpin = true;
    return kind;
}

void Mahjong2_MainUILayer::GildMiddleReel(bool on) {
    // Five columns give 5 / 2 = 2, the third reel when counting from 0.
    Reel<Mahjong2_Roller>(Mahjong::kColumns / 2)->m_bGolden = on;
}

// The dragon leaves only when a golden reel lands, so that can't wait for it.
void Mahjong2_MainUILayer::doFastStop() {
    // The dragon's call comes 1.9 seconds after its rise, and a fast stop may be quicker. So the
    // gold is set before the base class stops the reels, and only in a free spin that is still
    // rolling.
    if (m_iMainUiType == kSpinRolling && IsFreeSpin()) GildMiddleReel(true);
    Mahjong_TileUILayer::doFastStop();
}

// --- free games

void Mahjong2_MainUILayer::ShowFreeGameLook(bool on) {
    Mahjong_TileUILayer::ShowFreeGameLook(on);
    // Going back to the looks of paid spins needs nothing more; the gold is taken off in
    // ResetFreeGames.
    if (!on) return;
    // Effects left on the tiles go before the multipliers start to turn.
    doRemoveItemEffect(0);
    ChangeMultipliers();
}

// Free games taken up again show the golden reel at once, with no dragon to bring it.
void Mahjong2_MainUILayer::ResumeFreeGames() {
    Mahjong_TileUILayer::ResumeFreeGames();
    GildMiddleReel(true);
}

void Mahjong2_MainUILayer::ResetFreeGames() {
    Mahjong_TileUILayer::ResetFreeGames();
    GildMiddleReel(false);
}

Node* Mahjong2_MainUILayer::CreateFreeGameEnter(int spins) {
    return make<Mahjong2_EffectFreeGameEnter>(this, spins);
}

Node* Mahjong2_MainUILayer::CreateAddFreeGame(int spins) {
    return make<Mahjong2_EffectAddFreeGame>(this, spins);
}

// The win passed in is not used. The pop-up counts up to the total that the screen shows, over
// kCountSeconds.
Node* Mahjong2_MainUILayer::CreateFreeGameWin(int spins, int64_t) {
    return make<Mahjong2_EffectFreeGameWin>(this, spins, ShownTotalWin(), kCountSeconds);
}

}  // namespace SLOTCOMMON_NS
