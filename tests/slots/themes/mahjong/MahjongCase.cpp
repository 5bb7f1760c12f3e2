/*
 * Describes the Mahjong theme for the tests, mostly by filling in what TileGame offers for tile
 * themes: rules, art, tips, pages and rounds. Its own share is the two outline texts, the greeting
 * with its frame multipliers and the pop-ups. The row count 5 goes to both TileRules and
 * TileRounds and must be the same in both, or the grids would not fit the rules.
 */
#include "tests/slots/themes/mahjong/MahjongCase.h"

#include "slots/themes/mahjong/Mahjong_GameLogic.h"
#include "slots/themes/mahjong/Mahjong_PopUps.h"
#include "tests/slots/themes/mahjong/TileGame.h"

namespace SLOTCOMMON_NS {

namespace {

// Starts inside the sheet that TileArt has opened, hence the indented first entries, and ends
// inside Panel_1, where the lines of TileTips go as its children.
constexpr const char* kMahjongOutline = R"(
  slots_mj1_kuang_%d.png 1..3 540x46 " " #7a4a18
  slots_mj1_free_word.png 420x46 "FREE SPINS" #b04a20
  slots_mj1_free2_word.png 420x46 "MORE FREE SPINS" #b04a20
  slots_mj1_end_tips.png 420x46 "FREE SPINS ARE OVER" #b04a20
  slots_mj1_end_title.png 420x46 "COINS WON, AND SPINS" #b04a20
  slots_mj1_btn.png 240x70 " " #3c9a4e
  slots_mj1_btn_start.png 140x40 "START" #3c9a4e
  slots_mj1_end_sj.png 180x40 "COLLECT" #3c9a4e
picture mj1_top.png 560x110 " " #2a1a10
picture mj1_strip.png 540x46 " " #7a4a18
scene majong_frame_layer_1.csb 0x0
  slots_mj1_main_top image 560x110 at 0,320 picture mj1_top.png
  slots_mj1_free_top image 560x110 at 0,320 picture mj1_top.png
  slots_mj1_free_tips_2 text at 0,285 "All multipliers are doubled"
  slots_mj1_bg_mask1_1 sprite
skeleton eff_spine_mj1_xjsk
  slot kuang 1x1
  slot kuang_zi 1x1
  slot beishu 1x1
  slot zc_jin 1x1
  play js_1dang_d 0.5, event kuang_gb at 0.2
  play js_2dang_d 0.5, event kuang_gb at 0.2
  play beishu_zc_d 0.6, event shu_gb at 0.2, event xiayige at 0.3
scene mahjong_bottom_layer.csb 0x0
  slots_mj1_kuang_1_3 sprite picture mj1_strip.png
  Panel_1 layout 518x46 at -259,-23 clipped
)";

// Ends with the scene still open, since TilePages adds its page view there. The five titles go
// with the five pages asked for below.
constexpr const char* kMahjongRulePages = R"(
scene rule_layer.csb 0x0
  Button_middo button 200x60 at 0,-300
  Button_Left button 70x60 at -300,-300
  Button_Right button 70x60 at 300,-300
  sellect_dian node
  tatel_1 text at 0,260 "Pay table"
  tatel_2 text at 0,260 "Golden tiles"
  tatel_3 text at 0,260 "Multipliers"
  tatel_4 text at 0,260 "Free spins"
  tatel_5 text at 0,260 "Ways"
)";

// Has the plain signature that TileRounds takes for its greeting. A default state gives the base
// record, with no chain under way.
std::string MahjongGreeting(const CascadeState& state) {
    return TileGreeting(MahjongBaseInfo{.iWinFrameMul = {2, 5}}, state);
}

}  // namespace

const ThemeEntry kMahjongCase([] {
    ThemeArt art = TileArt(1, "mahjong_symbol_ui.plist", 98, 110, "slots_mj1_top_%d.png");
    // The pop-ups are built only to ask each for its Style, so the art follows the game's own
    // classes.
    art.popUps = {make<Mahjong_EffectFreeGameWin>(nullptr, 0, 0, 0)->Style(),
                  make<Mahjong_EffectAddFreeGame>(nullptr, 0)->Style(),
                  make<Mahjong_EffectFreeGameEnter>(nullptr)->Style()};
    // The order matters: TileTips and TilePages write lines that belong to the panel or scene left
    // open just before them.
    art.outline += kMahjongOutline + TileTips(1) + kMahjongRulePages + TilePages(5, 9, {-450, -200});
    return ThemeCase{.id = kSlotMahjong,
                     .name = "Mahjong",
                     .files = {{"slot_gameConfig_mahjong1.conf", TileRules(5)},
                               {"mahjongWord.txt", NumberedTexts({{3, "Your tiles are still falling."}}, 3)}},
                     .art = art,
                     .base = MahjongGreeting({}),
                     .rounds = TileRounds(5, TileResult<MahjongGameInfo>, MahjongGreeting)};
});

}  // namespace SLOTCOMMON_NS
