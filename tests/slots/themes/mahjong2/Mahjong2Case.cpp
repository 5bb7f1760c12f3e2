#include "tests/slots/themes/mahjong2/Mahjong2Case.h"

#include "slots/themes/mahjong2/Mahjong2_GameLogic.h"
#include "slots/themes/mahjong2/Mahjong2_MainUILayer.h"
#include "slots/themes/mahjong2/Mahjong2_PopUps.h"
#include "tests/slots/themes/mahjong/TileGame.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kMahjong2Outline = R"(
  slot_mj2_beasgame_pmd_%d.png 1..3 440x46 " " #7a4a18
  slot_mj2_jrfree_z.png 420x46 "FREE SPINS" #b04a20
  slot_mj2_zcjrfree_z.png 420x46 "MORE FREE SPINS" #b04a20
  slot_mj2_js_z.png 420x46 "FREE SPINS ARE OVER" #b04a20
  slot_mj2_js_bt_z.png 420x46 "COINS WON, AND SPINS" #b04a20
  slot_mj2_jrfree_bnt.png 240x70 " " #3c9a4e
  slot_mj2_jrfree_bnt_z.png 140x40 "START" #3c9a4e
  slot_mj2_jrfree_bnt_z2.png 180x40 "COLLECT" #3c9a4e
picture mj2_top.png 480x100 " " #2a1a10
picture mj2_strip.png 440x46 " " #7a4a18
scene frame_node.csb 0x0
  maingame_node image 480x100 at 0,320 picture mj2_top.png
  freegame_node image 480x100 at 0,320 picture mj2_top.png
skeleton eff_spine_mj2_xjsk
  slot kuang 1x1
  slot kuang_zi 1x1
  slot beishu 1x1
  slot zc_jin 1x1
  play js_1dang_d 0.5, event kuang_gb at 0.2
  play beishu_zc_d 0.6, event shu_gb at 0.2, event xiayige at 0.3
scene mahjoong2_effect_frame.csb 0x0
  slot_mj2_beasgame_pmd_1_6 sprite at 0,14 picture mj2_strip.png
  Panel_2 layout 408x46 at -204,-9 clipped
)";

constexpr const char* kMahjong2RulePages = R"(
scene rule_node.csb 0x0
  rule_bj node
    Button_1 button 200x60 at 0,-300
    Button_2 button 70x60 at -300,-300
    Button_2_0 button 70x60 at 300,-300
    tatel_0 text at 0,260 "Pay table"
    tatel_1 text at 0,260 "Golden tiles"
    tatel_2 text at 0,260 "Multipliers"
    tatel_3 text at 0,260 "Free spins"
  huangdian node
)";

std::string Mahjong2Greeting(const CascadeState& state) {
    return TileGreeting(Mahjong2_BaseInfoNotice{.iFrameLevel2Mul = 2, .iFrameLevel3Mul = 5}, state);
}

std::vector<ThemeRound> Mahjong2Rounds() {
    std::vector<ThemeRound> rounds = TileRounds(6, TileResult<Mahjong2_GameInfoNotice>, Mahjong2Greeting);
    ThemeStep& first = std::ranges::find(rounds, "free games", &ThemeRound::name)->steps[2];
    const Sight dragon = [](const Stage&, Slot_BaseMainUILayer& screen) {
        return static_cast<Mahjong2_MainUILayer&>(screen).m_pFreeGameLong->IsShown();
    };
    first = first.Show("dragon", "The dragon turns the middle reel to gold.", dragon, 2.5f);
    return rounds;
}

}  // namespace

const ThemeEntry kMahjong2Case([] {
    ThemeArt art = TileArt(2, "mahjong2_symbol_ui.plist", 82, 90, "slot_mj2_freegame_bcz_%d.png");
    art.popUps = {make<Mahjong2_EffectFreeGameWin>(nullptr, 0, 0, 0)->Style(),
                  make<Mahjong2_EffectAddFreeGame>(nullptr, 0)->Style(),
                  make<Mahjong2_EffectFreeGameEnter>(nullptr)->Style()};
    art.outline += kMahjong2Outline + TileTips(2) + kMahjong2RulePages + TilePages(4, 10, {-450, -200});
    return ThemeCase{.id = kSlotMahjong2,
                     .name = "Mahjong2",
                     .files = {{"slot_gameConfig_mahjong2.conf", TileRules(6)},
                               {"mahjong2Word.txt", NumberedTexts({}, 5)}},
                     .art = art,
                     .base = Mahjong2Greeting({}),
                     .rounds = Mahjong2Rounds()};
});

}  // namespace SLOTCOMMON_NS
