#include "tests/slots/themes/tree/TreeCase.h"

#include "framework/FormatText.h"
#include "slots/themes/tree/Tree_EffectMain.h"
#include "slots/themes/tree/Tree_PopUps.h"
#include "tests/slots/themes/LineGames.h"

namespace SLOTCOMMON_NS {

namespace {

// The rows are the lines: the top one, the lowest, the second and the third. A prize counts 150 times.
constexpr const char* kTreeRules = R"([MAIN]
COL_COUNT = 5
ROW_COUNT = 5
ITEM_COUNT = 11
GRID_DISABLES = 0,0,0,0,1,0,0,0,0,1,0,0,0,0,1,0,0,0,0,1,0,0,0,0,1
USE_WILDS = 0,0,1,1,1,1,1,1,1,1,1
BASE_NUMS = 3,3,3,3,3,3,3,3,3,3,3
ITEM_PRIZES_3 = 0,0,2,4,10
ITEM_PRIZES_4 = 0,0,1,2,4
LINE_MODE = 2
RULE_COUNT = 4
LINE_RULES_0 = 0,5,10,15,20
LINE_RULES_1 = 3,8,13,18,23
LINE_RULES_2 = 1,6,11,16,21
LINE_RULES_3 = 2,7,12,17,22
SCATTER_MODE = 1
SCATTER_ID = 0
SCATTER_COLS = 1,1,1,1,1
)";

constexpr const char* kTreeOutline = R"(
picture slot_mtree_beasg_pm.png 840x564 " " #1c1430
picture slot_mtree_fg_pm.png 710x590 " " #30101c
skeleton slot_transition_Eff_mtree
  play transition 1.0, event change at 0.5
sheet moneytree_symbol_ui.plist
  slot_mtree_symbol_mh%d.png 1..10 140x126 " " #505068
  slot_mtree_symbol_11.png 112x104 " " #b07a10
  slot_mtree_symbol_12.png 126x106 " " #482030
  slot_mtree_symbol_0_1.png 126x120 " " #c02828
  slot_mtree_symbol_0_2.png 126x120 " " #f0c020
  slot_mtree_symbol_1_k.png 156x540 "WILD" #a02828
  slot_mtree_line_1.png 800x6 " " #ffe000
  slot_mtree_fg_mfcs.png 150x40 "SPINS" #30101c
  slot_mtree_jrfr_wz.png 400x50 "FREE GAMES" #5a2a78
  slot_mtree_js_wz.png 400x50 "YOU WON" #5a2a78
  slot_mtree_btn.png 240x70 " " #3c9a4e
  slot_mtree_btn_wz1.png 140x40 "START" #3c9a4e
  slot_mtree_btn_wz2.png 180x40 "COLLECT" #3c9a4e
scene tree_rule_node.csb 0x0
  PageView_1 pages 900x400 at -450,-200
    Panel_1 layout 900x400
    Panel_2 layout 900x400
    Panel_3 layout 900x400
    Panel_4 layout 900x400
      mid_sp node at 450,200
    Panel_5 layout 900x400
    Panel_6 layout 900x400
sheet moneytree_rule_ui.plist
  slot_mtree_gz_fbt%d.png 1..6 400x50 "Rules %d" #2a1c44
  slot_mtree_gz_qh2.png 20x20 " " #ffe000
  slot_mtree_gz_btn2.png 80x70 "<" #3c9a4e
  slot_mtree_gz_btn.png 240x70 "BACK" #3c9a4e
)";

SkeletonArt Showing(const std::string& skeleton, std::initializer_list<const char*> animations,
                    const char* picture) {
    SkeletonArt art{skeleton};
    for (const char* animation : animations) art.plays.push_back({animation, picture});
    return art;
}

ThemeArt TreeArt() {
    SkeletonArt scatter = Showing(Tree::kScatterSkeleton, {"bonus_smart", "bonus_idle", "bonus_open"},
                                  R"(112x104 " " #c02828)");
    for (const char* pose : {"smart", "idle", "nearwin", "pay"})
        scatter.plays.push_back({FormatText("symbol0_%s", pose), R"(140x126 "SCATTER" #c02828)"});
    SkeletonArt wildReel =
        Showing(Tree::kMulWildSkeleton, {"smart_red", "idle_red", "win_red"}, R"(156x540 "WILD" #a02828)");
    wildReel.slots = {{"num", {}}};
    SkeletonArt lights = Showing("slot_respins_Eff_mtree", {"idle", "start"}, R"(60x60 " " #ffe000)");
    lights.plays.push_back({"over", R"(60x60 " " #303030)"});
    SkeletonArt tree{
        "slot_freebg1_Eff_mtree", {{"free_tree", ""}}, {{"tree1", {429, 260}}, {"tree2", {520, 260}}}};
    return {.backgrounds = {"slot_mtree_bg.jpg", "slot_mtree_fg_bg.jpg", "slot_mtree_lod_bj.jpg"},
            .sheet = "moneytree_symbol_ui.plist",
            .symbols = "slot_mtree_symbol_%d.png",
            .captions = {"SCATTER", "WILD", "Toad", "Ingot", "Purse", "Drum", "A", "K", "Q", "J", "10"},
            .width = 140,
            .height = 122,
            .fonts = {"slot_mtree_hb_num.fnt", "slot_mtree_hb2_num.fnt"},
            .popUps = {make<Tree_EffectFreeGameEnter>(nullptr)->Style(),
                       make<Tree_EffectFreeGameWin>(nullptr, 0, 0)->Style()},
            .winFrame = {.skeleton = "slot_winframe_Eff_mtree", .win = {.loop = 0}},
            .skeletons = {scatter, wildReel, lights, tree,
                          Showing(Tree::kGoldSkeleton, {"smart", "smart2", "fly", "idle_tree", "open_tree"},
                                  R"(64x64 "+" #f0c020)"),
                          Showing("slot_symbol1_Eff_mtree", {"smart", "idle", "win"},
                                  R"(140x122 "WILD" #d09a10)"),
                          Showing("slot_respins_Eff_wildrespin", {"reels", "respin"},
                                  R"(700x130 "MORE WILDS" #c0306a)")},
            .outline = kTreeOutline};
}

// Column by column, each with a cell that isn't seen.
constexpr Tree::Grid kNothing = {2, 5, 8, 6, 9, 6, 9, 7, 10, 9, 10, 7, 6,
                                 5, 9, 5, 8, 9, 7, 9, 7, 10, 6, 8,  9};

Tree::Grid With(Tree::Grid grid, int symbol, std::initializer_list<int> cells) {
    for (const int cell : cells) grid[cell] = symbol;
    return grid;
}

Tree_GameInfo TreeResult(const Tree::Grid& grid, int64_t win = 0) {
    return {.llWinMoney = win, .iIcons = grid};
}

// How the room greets a player who has left after this result.
Tree_BaseInfo BackAfter(const Tree_GameInfo& last, int64_t respinWin = 0) {
    Tree_BaseInfo base{.stBase = InFreeGames(last.iFreeLeft, last.iFreeTotal, last.llFreeWin),
                       .iIcons = last.iIcons,
                       .iIconMuls = last.iIconMuls,
                       .iGoldNum = last.iGoldNum,
                       .iRespinLeft = last.iRespinLeft,
                       .llTotalWin = respinWin};
    base.stBase.iGameType = last.iGameType;
    return base;
}

Tree_GameInfo WildRespin(int state, int left, std::initializer_list<int> wilds, int64_t win) {
    Tree_GameInfo result = TreeResult(With(With(kNothing, 3, {1, 11}), kWildSymbol, wilds), win);
    result.iWildRespinState = state;
    result.iRespinLeft = left;
    return result;
}

ThemeRound TreeWildRespins() {
    const Tree_GameInfo first = WildRespin(1, 2, {6, 18}, 300);
    Tree_GameInfo last = WildRespin(3, 0, {0, 23}, 0);
    last.llWildRespinWin = 600;
    return {
        "wild respins",
        {Paid(first, 300).ComeBack(BackAfter(first, 300)),
         Paid(WildRespin(2, 1, {6, 22}, 300), 300)
             .Show("respin", "The wilds have jumped, in a respin that costs nothing.", ReelsStopped(), 0.3f),
         Paid(last)},
        BarShows(600)};
}

struct TreeCoin {
    int cell, symbol, value;
};

Tree_GameInfo OnGrid(int left, std::initializer_list<TreeCoin> coins, int golds = 0, int64_t win = 0) {
    Tree_GameInfo result = InFreeSpin(Tree_GameInfo{.llWinMoney = win, .iGoldNum = golds}, left, 3, win);
    result.iIcons.fill(Tree::kBlank);
    for (const TreeCoin& coin : coins) {
        result.iIcons[coin.cell] = coin.symbol;
        result.iIconMuls[coin.cell] = coin.value;
    }
    return result;
}

Tree_GameInfo Flagged(int flag, Tree_GameInfo result) {
    result.iFeatureFlag = flag;
    return result;
}

Tree_GameInfo TreeTrigger(int spins, int value) {
    Tree_GameInfo result = Awarding(spins, TreeResult(With(kNothing, Tree::kScatter, {0, 6, 17})));
    result.iIconMuls = With({}, value, {0, 6, 17});
    return Flagged(Tree::kTriggers, result);
}

ThemeRound TreeFreeGames() {
    using namespace Tree;
    const Tree_GameInfo trigger = TreeTrigger(3, 2);
    const Tree_GameInfo twoReds =
        OnGrid(3, {{0, kCoin, 2}, {6, kCoin, 2}, {17, kCoin, 2}, {3, kRedCoin, 1}, {9, kRedCoin, 1}});
    const Tree_GameInfo merged = OnGrid(1,
                                        {{0, kCoin, 4},
                                         {6, kCoin, 4},
                                         {17, kCoin, 4},
                                         {3, kRedCoin, 2},
                                         {9, kRedCoin, 2},
                                         {12, kRedCoin, 1},
                                         {21, kGoldCoin, 5}},
                                        2);
    const Tree_GameInfo last = Flagged(
        kGoldsFly, OnGrid(0, {{0, kCoin, 6}, {6, kCoin, 6}, {17, kCoin, 6}, {12, kCoin, 6}, {21, kCoin, 7}},
                          2, 31 * 150));
    return {"free games",
            {Paid(trigger).ComeBack(BackAfter(trigger)),
             Free(twoReds)
                 .ComeBack(BackAfter(twoReds))
                 .Show("coins", "Each new red coin has added 1 to the others.", ReelsStopped(), 3.4f),
             Free(merged).Show("golds", "Three red coins have merged, and two golds hang on the tree.",
                               ReelsStopped(), 3),
             Free(last, last.llFreeWin)
                 .Show("free_win", "The coins have added up to 31 times the bet.",
                       Opened(&Slot_BaseMainUILayer::m_pFreeGameWin), 8.5f)},
            BarShows(last.llFreeWin)};
}

std::vector<ThemeRound> TreeRounds() {
    using namespace Tree;
    Tree_GameInfo wildReel = TreeResult(With(With(kNothing, 3, {1, 11}), 4, {2, 12}), 1'350);
    wildReel.iReelWildMul[1] = 3;
    // Its scatters hold up the reels on both sides of the wild one.
    Tree_GameInfo warned = TreeResult(With(kNothing, kScatter, {0, 6}));
    warned.iReelWildMul[2] = 2;
    warned.iWarning = 1;
    return {
        {"loss", {Paid(TreeResult(kNothing))}},
        {"line win",
         {Paid(TreeResult(With(With(kNothing, 3, {1, 11}), kWildSymbol, {6}), 300), 300)
              .Show("win", "Two ingots and a wild win.", ReelsStopped(), 1.4f)},
         BarShows(300)},
        {"wild reel",
         {Paid(wildReel, 1'350)
              .Show("wild_reel", "A whole reel is wild, and triples two lines.", ReelsStopped(), 1.4f)}},
        {"warning", {Paid(warned)}},
        TreeWildRespins(),
        TreeFreeGames(),
        {"the last coin has no value",
         {Paid(TreeTrigger(1, 2)),
          Free(OnGrid(0, {{0, kCoin, 2}, {6, kCoin, 2}, {17, kCoin, 0}}, 0, 600), 600)}},
        {"too many golds and no coin",
         {Paid(TreeTrigger(1, 0)), Free(Flagged(kGoldsFly, OnGrid(0, {}, 11)))}},
    };
}

}  // namespace

const ThemeEntry kTreeCase([] {
    const std::map<int, std::string> texts = {{3, "Wilds cover whole reels"},
                                              {4, "Collect coins in free games"}};
    return ThemeCase{
        .id = kSlotTree,
        .name = "Tree",
        .files = {{"moneytree_game_config.conf", kTreeRules}, {"tree.txt", NumberedTexts(texts, 4)}},
        .art = TreeArt(),
        .base = Greeting(BackAfter({})),
        .rounds = TreeRounds()};
});

}  // namespace SLOTCOMMON_NS
