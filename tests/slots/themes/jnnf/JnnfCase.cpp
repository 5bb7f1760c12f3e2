#include "tests/slots/themes/jnnf/JnnfCase.h"

#include "slots/themes/jnnf/Jnnf_EffectMain.h"
#include "slots/themes/jnnf/Jnnf_GameLogic.h"
#include "slots/themes/jnnf/Jnnf_PopUps.h"
#include "tests/slots/themes/ThreePotsCase.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kJnnfOutline = R"(
picture slot_loadingBG_cow.jpg 720x1280 "JNNF" #5c2a34
picture jnnf_rule_page_8.jpg 600x800 "Oxen"
sheet jnnf_frame_ui.plist
  jnnf_icon_2_2.png 120x116 "OX" #c89020
  jnnf_free_frame_reeldi.png 126x120 " " #1c1430
  jnnf_jp_grand_up.png 200x24 "DOUBLE GRAND" #c86010
  jnnf_jp_grand.png 120x24 "GRAND" #8a1c1c
  jnnf_jp_major.png 120x24 "MAJOR" #5a1c8a
  jnnf_jp_minor.png 120x24 "MINOR" #1c3c8a
  jnnf_jp_mini.png 120x24 "MINI" #1c6a3a
  jnnf_free_frame_title.png 300x50 "OX GAME" #b04a20
  jnnf_free_frame_youwin.png 300x50 "YOU WIN" #b04a20
  jnnf_free_frame_word.png 460x30 "points x coins for each" #b04a20
  jnnf_btn_S_GN.png 200x76 " " #3c9a4e
  jnnf_btn_S_GN_start.png 140x40 "START" #3c9a4e
  jnnf_btn_L.png 240x76 " " #3c9a4e
  jnnf_btn_L_back.png 140x40 "BACK" #3c9a4e
  jnnf_rule_btn_jt.png 70x70 "<" #a07818
)";

std::vector<SkeletonArt> JnnfSkeletons() {
    const std::string gold = R"(120x116 " " #b07810)", green = R"(120x116 " " #208040)";
    const std::string card = R"(620x620 " " #5a2a78)", plate = R"(280x76 " " #4a1420)";
    SkeletonArt ox{"eff_spine_jnnf_icon_2",
                   {{"mini_loop", R"(100x36 "MINI" #1c6a3a)"}},
                   {{"shuzi_lv", {}}, {"shuzi_huang", {}}}};
    for (const char* name : {"jin_fly", "jin_fly_fankui", "jin_idle", "jin_daishouji", "jin_cx", "jin_fly2"})
        ox.plays.emplace_back(name, gold);
    for (const char* name : {"lv_cx", "lv_idle", "lv_daishouji"}) ox.plays.emplace_back(name, green);

    SkeletonArt pots{"eff_spine_jnnf_jbp"};
    for (int number = 0; number < 24; ++number) pots.plays.emplace_back(FormatText("number%d", number), "");
    pots.plays.emplace_back("pen_level", R"(170x110 "Pot" #a07818)");
    for (const auto& [name, caption] : PickFaces())
        pots.plays.emplace_back(name, FormatText(R"(150x130 "%s")", caption));
    for (int coin = 0; coin < 16; ++coin)
        pots.slots[FormatText("jp_jinbi%d", coin + 1)] = Vec2(170 * (coin % 4) - 255, 182 - 190 * (coin / 4));

    SkeletonArt plates{"eff_spine_jnnf_JPchi", {}, {{"shuzi", {0, -14}}, {"zi", {0, 30}}}};
    for (const std::string colour : {"lv", "lan", "zi", "hong"})
        for (const char* what : {"_idle", "_loop"}) plates.plays.emplace_back(colour + what, plate);
    return {ox,
            pots,
            plates,
            {"eff_spine_jnnf_respinUI",
             {{"number0", ""},
              {"number1", ""},
              {"number2", ""},
              {"number3", ""},
              {"syspin_shu_loop", R"(36x36 " " #f0c020)"},
              {"syspin_kong_loop", R"(36x36 " " #404048)"},
              {"shuzi_fankui_d", R"(100x50 "POINTS| " #00000000)"}},
             {{"shuzi", {}}, {"bt", {0, 200}}, {"xinxi_u", {0, 190}}},
             {"feijb"}},
            {"eff_spine_jnnf_zccf", {{"zccf_d", R"(600x120 "3 MORE RESPINS" #b04a20)"}}, {{"xiazi", {}}}},
            {"eff_spine_jnnf_tk",
             {{"cffn_loop_d", card}, {"js_loop", card}},
             {{"bt", {0, 240}},
              {"dizi", {0, 80}},
              {"shang_shuzi", {0, 150}},
              {"xia_shuzi", {0, 20}},
              {"zz_jine", {0, -90}},
              {"anniu", {0, -220}}}}};
}

constexpr SeenGrid kJnnfNothing = {7, 8, 9, 12, 13, /**/ 6, 14, 15, 7, 8, /**/ 9, 16, 7, 13, 17};
constexpr SeenGrid kJnnfScatter = {7, 8, 9, 12, 13, /**/ 6, 14, 0, 7, 8, /**/ 9, 16, 7, 13, 17};
constexpr SeenGrid kJnnfLine = {7, 8, 6, 12, 13, /**/ 6, 1, 15, 7, 8, /**/ 9, 16, 7, 13, 17};
constexpr int64_t kPointValue = 150;

constexpr auto JnnfResult = ThreePotsResult<JnnfGameInfo>;

// The room's side of an ox game.
class OxRoom {
public:
    // The first cells have gold oxen with these values.
    OxRoom(int size, const std::vector<int>& values) : m_last(JnnfResult(kJnnfScatter, 0)) {
        m_last.outcome.fuNiuLevel = size;
        m_last.outcome.scatterKinds = 0;
        m_last.outcome.freeLeft = m_last.outcome.freeTotal = Jnnf::kRespins;
        std::ranges::copy(values, m_last.fnCellValue);
        std::fill_n(m_last.fnCellKind, values.size(), Jnnf::kGoldOx);
    }
    ThemeStep Opening() const { return Paid(m_last).Tap({"PopUpButton"}); }

    // New oxen are worth 5. A win is that of the whole game.
    struct Respin {
        int left, total;
        std::vector<int> newOxen = {};
        int64_t win = 0, jackpot = 0;
    };
    ThemeStep Spin(const Respin& respin) {
        m_last.gameType = 1;
        std::ranges::replace(m_last.fnCellKind, Jnnf::kNewOx, Jnnf::kGoldOx);
        for (const int cell : respin.newOxen) {
            m_last.fnCellKind[cell] = Jnnf::kNewOx;
            m_last.fnCellValue[cell] = 5;
        }
        for (int cell = 0; cell < Jnnf::kMostCells; ++cell)
            m_last.grid[cell] = m_last.fnCellKind[cell] ? Jnnf::kOx : 8 + cell % 7;
        m_last.outcome.freeLeft = respin.left;
        m_last.outcome.freeTotal = respin.total;
        m_last.outcome.freeWin = respin.win;
        m_last.outcome.bonusType = respin.jackpot > 0 ? Jnnf::kOxJackpot : 0;
        m_last.outcome.bonusMoney = respin.jackpot;
        return Free(m_last, respin.win + respin.jackpot);
    }

    // For a player who is cut off now. It has a bonus type that its stage doesn't bear out.
    JnnfBaseInfo Greeting(int points) const {
        auto base =
            ThreePotsBase<JnnfBaseInfo>(InFreeGames(m_last.outcome.freeLeft, m_last.outcome.freeTotal, 0));
        base.pots.fuNiuLevel = m_last.outcome.fuNiuLevel;
        base.bonusStage = Jnnf::kInOxGame;
        base.bonusType = 2;
        base.fnIntegral = points;
        std::ranges::copy(m_last.fnCellKind, base.fnCellKind);
        std::ranges::copy(m_last.fnCellValue, base.fnCellValue);
        return base;
    }

private:
    alignas(8) JnnfGameInfo m_last;
};

Sight Shows(std::string name, std::string text) {
    return [=](const Stage& stage, Slot_BaseMainUILayer&) {
        return stage.Find(name) && stage.TextOf(name) == text;
    };
}

// On four rows. The first new ox collects 1 + 2 + a MINI of 10 points, the second one the first one too.
ThemeRound OxGame() {
    OxRoom room(2, {1, 2, Jnnf::kMiniOx});
    std::vector<ThemeStep> steps = {room.Opening()};
    steps.push_back(
        room.Spin({3, 4, {7, 19}})
            .Show("ox_game", "Two new oxen have collected the gold ones.", Shows("points", "31"), 0.7f));
    steps.push_back(room.Spin({2, 4}));
    steps.back() = steps.back().ComeBack(room.Greeting(31));
    steps.push_back(room.Spin({1, 4}));
    steps.push_back(room.Spin({0, 4, {}, 31 * kPointValue})
                        .Show("ox_win", "The points are paid.", Shows("zz_jine", "4,650"), 0.2f));
    return {"ox_game", steps};
}

// The last cell of three rows gets its ox while respins are left.
ThemeRound FullOxBoard(const char* name, int64_t jackpot) {
    OxRoom room(1, std::vector(14, 1));
    const ThemeStep opening = room.Opening();
    return {name,
            {opening, room.Spin({3, 4, {14}, 14 * kPointValue, jackpot}).Tap({"PopUpButton"})},
            NeedText("jackpot4", jackpot > 0 ? "150,000" : "200,000")};
}

// On five rows, three respins bring nothing, and the room gives three more.
ThemeRound SecondChance() {
    OxRoom room(3, std::vector(10, 1));
    std::vector<ThemeStep> steps = {room.Opening()};
    for (const auto& [left, total] : {std::pair(2, 3), {1, 3}, {3, 6}})
        steps.push_back(room.Spin({left, total}));
    steps.push_back(
        room.Spin({0, 6, {}, 0})
            .Tap({"PopUpButton"})
            .Show("second_chance", "The tallest board gets three more respins.", Seen("SecondChance"), 1));
    return {"ox_second_chance", steps};
}

JnnfBaseInfo BeforePick() {
    auto base = ThreePotsBase<JnnfBaseInfo>();
    base.bonusStage = Jnnf::kBeforePick;
    return base;
}

}  // namespace

const ThemeEntry kJnnfCase([] {
    return ThemeCase{
        .id = kSlotJnnf,
        .name = "Jnnf",
        .files = {{"slot_gameConfig_cow.conf", kWaysRules},
                  {"cowWord.txt", NumberedTexts({{10, "Respins"},
                                                 {11, "Each new ox collects the gold oxen"},
                                                 {12, "Each new ox collects the gold oxen"},
                                                 {13, "Each new ox collects the gold oxen"}},
                                                13)}},
        .art = {.backgrounds = {"jnnf_main_bg.jpg", "jnnf_free_bg.jpg", "jnnf_jp_bg.jpg"},
                .sheet = "jnnf_sprite_ui2.plist",
                .symbols = "jnnf_icon_%d.png",
                .captions = {"SCATTER", "WILD", "OX", "Gold 1", "Gold 2", "Gold 3", "Gold 4", "Ingot",
                             "Silver 1", "Silver 2", "Silver 3", "Silver 4", "A", "K", "Q", "J", "10", "9"},
                .width = 120,
                .height = 116,
                .fonts = {"jnnf_jp_num.fnt", "jnnf_free_integral_num.fnt", "jnnf_youwin_number.fnt",
                          "jnnf_free_icon_2_BU_num.fnt", "jnnf_free_icon_2_RD_num.fnt"},
                .popUps = {make<Jnnf_EffectBonusWin>(nullptr, 13, 0)->Style()},
                .popUpTitles = {"JACKPOT"},
                .symbolLooks = Jnnf_EffectMain::Style().symbols,
                .skeletons = JnnfSkeletons(),
                .outline = kJnnfOutline},
        .base = Greeting(ThreePotsBase<JnnfBaseInfo>()),
        .rounds = {{"loss", {Paid(JnnfResult(kJnnfNothing, 0))}},
                   {"line_win", {Paid(JnnfResult(kJnnfLine, 300), 300).Show("win", "A wild makes a line.")}},
                   ClimbingPick(JnnfResult(kJnnfScatter, 0), BeforePick()),
                   OxGame(),
                   FullOxBoard("ox_full_board", 0),
                   FullOxBoard("ox_jackpot", kThreePotsGrand),
                   SecondChance()}};
});

}  // namespace SLOTCOMMON_NS
