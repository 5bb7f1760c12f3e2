/*
 * Sets up the main screen of this game: its style, its pieces and the answers that the shared tile
 * screen asks for. onCreate assembles the reels, frame, bars and rules. During play the base gets
 * the step and win limits from the static data of Mahjong_GameLogic, and the cards of free games
 * from the Create methods.
 */
#include "slots/themes/mahjong/Mahjong_MainUILayer.h"

#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/themes/mahjong/Mahjong_FrameUILayer.h"
#include "slots/themes/mahjong/Mahjong_GameLogic.h"
#include "slots/themes/mahjong/Mahjong_PopUps.h"
#include "slots/themes/mahjong/Mahjong_Roller.h"

namespace SLOTCOMMON_NS {

// The style is built at the first call and shared by later ones. Being static, it outlives the
// screens, which matters because reels and tiles keep just a reference to the style they are
// given.
static const MahjongStyle& MahjongLook() {
    // The second number is the x of a point whose y is fixed: way(365.5f, 151.5f) scrolls from
    // 365.5 to (151.5, 25.36). In the table below, the first list serves language type 1 and the
    // second type 2. The first tip of both has no scroll.
    const auto way = [](float from, float to) { return TipStrip::Scroll{from, Vec2(to, 25.36f)}; };
    static const MahjongStyle look = {
        .sheets = {"lanterns47_frame_u.plist", "mahjong_symbol_ui.plist", "mahjong_game_word_ui.plist",
                   "mahjong_frame_ui.plist"},
        .background = "solts_mj1_bg_blue.jpg",
        .freeGameBackground = "solts_mj1_bg_red.jpg",
        .frameSkeleton = "eff_spine_mj1_xjsk",
        .board = {.rows = Mahjong::kRows,
                  .reelWidth = 108,
                  .first = {-207, 324},
                  .step = {104, -118},
                  .firstCoin = {-246, 341},
                  .coinStep = {107, -116}},
        .tiles = {.pictures = "mj1_symbol_",
                  .lastSymbol = Mahjong::kLastSymbol,
                  .rimHeight = -39.64f,
                  .blurredRimHeight = -37.64f,
                  .coinPlace = {30, -30}},
        .effects = {.skeleton = "eff_spine_mj1_symbol",
                    .winShade = {{0, 40}, {540, 530}, 10},
                    .firstColumnShade = {{-209, 40}, {104, 530}},
                    .columnsFadeOut = 0.3f,
                    .nearWin = "eff_spine_mj1_nearwin",
                    .nearWinAnimation = 0,
                    .firstNearWin = {-209, -32}},
        .multipliers = {.first = {-116.41f, 335},
                        .distance = 81.3f,
                        .lit = "slots_mj1_top_%da.png",
                        .plain = "slots_mj1_top_%d.png"},
        .winFrame = {.sheets = {"mahjong_frame_ui.plist"},
                     .scene = "mahjong_bottom_layer.csb",
                     .panel = "Panel_1",
                     .tips = "slots_mj1_tips_%d",
                     .picture = "slots_mj1_kuang_1_3",
                     .levels = "slots_mj1_kuang_%d.png",
                     .font = "slots_mj1_tips_num.fnt",
                     .tipSeconds = 5.1f,
                     .scrolls = {{{std::nullopt, way(365.5f, 151.5f), way(507, 30), way(486, 80)},
                                  {std::nullopt, way(451.5f, 67.5f), way(439.2f, 79.6f),
                                   way(384.71f, 140.71f)}}},
                     .height = 122},
        .sounds = {.music = "mahjong_main_game",
                   .freeGameMusic = "mahjong_free_game",
                   .reelDown = "mahjong_reel_down",
                   .tileDown = "mahjong_reel_down",
                   .scatter = "mahjong_symbol_scatter",
                   .nearWin = "mahjong_scatter_nearhit",
                   .win = "mahjong1_symbol_win",
                   .oneSymbol = "mahjong_music_%d",
                   .manySymbols = "mahjong_duo_%d",
                   .winFrame = "mahjong1_win_frame",
                   .clear = "mahjong1_symbol_clear",
                   .multiplier = "mahjong1_symbol_mul",
                   .freeMultipliers = "mahjong1_free_mul",
                   .scatterWin = "mahjong_scatter_win",
                   .cheers = {"mahjong_hu", "mahjong_hu2"},
                   .chainEnd = "Mahjongx_spin_clearend"},
        .removalSeconds = 1.53f,
        .winAfterNearWin = 0.3f};
    return look;
}

Mahjong_MainUILayer::Mahjong_MainUILayer() : Mahjong_TileUILayer(MahjongLook()) {}

void Mahjong_MainUILayer::onCreate() {
    AddTable<Mahjong_Roller>();
    // Passed as Mahjong_FrameUILayer, so that the shared steps reach its overrides for the box,
    // the tip and the count.
    AddMultipliers(make<Mahjong_FrameUILayer>(this, m_look));
    AddTileEffects();
    AddBottomBar(make<Mahjong_BottomUILayer>(this));
    AddBulletins();
    AddTopBar(Slot_BaseTopUILayer::create(this));
    AddWinFrame();
    m_pRules = make<Mahjong_RuleUILayer>(this);
}

CascadeStep Mahjong_MainUILayer::StepOfResult() const {
    // Read from the static m_gameInfo, so the step describes whichever result is stored there at
    // the time of the call. Index 0 means the first grid of a spin.
    return {Mahjong_GameLogic::m_gameInfo.iCascadeIndex, Mahjong_GameLogic::m_gameInfo.llStepWin};
}

int Mahjong_MainUILayer::WinFrameLimit(int which) const {
    // The array has two entries and nothing is checked here, so which must be 0 for the second
    // frame or 1 for the third.
    return Mahjong_GameLogic::m_baseInfo.iWinFrameMul[which];
}

// The earlier scatters join in the suspense.
void Mahjong_MainUILayer::CallBackRollReBound(int column) {
    Mahjong_TileUILayer::CallBackRollReBound(column);
    // ScatterCells(column) must hold at least two cells before any suspense starts.
    if (!IsNearHit(column)) return;
    // Asking for column - 1 leaves out the reel that has just come to rest. At column 3 the test
    // uses ScatterCells(3), but the effect goes to the cells of ScatterCells(2).
    for (const int cell : ScatterCells(column - 1))
        Effects().playItemShowSpeEffect(cell, Mahjong_EffectMain::kNearIdle);
}

void Mahjong_MainUILayer::OnFreeGamesAnnounced() {
    // The scatters go to their idle effect before the multipliers begin to change.
    initScatterEffectType(Mahjong_EffectMain::kIdle);
    ChangeMultipliers();
}

Node* Mahjong_MainUILayer::CreateFreeGameEnter(int spins) {
    return make<Mahjong_EffectFreeGameEnter>(this, spins);
}

Node* Mahjong_MainUILayer::CreateAddFreeGame(int spins) {
    return make<Mahjong_EffectAddFreeGame>(this, spins);
}

// The win handed in is ignored. The card gets ShownTotalWin() instead, so it agrees with the total
// that the screen shows.
Node* Mahjong_MainUILayer::CreateFreeGameWin(int spins, int64_t) {
    return make<Mahjong_EffectFreeGameWin>(this, spins, ShownTotalWin(), kCountSeconds);
}

}  // namespace SLOTCOMMON_NS
