#include "slots/themes/jjbx/Jjbx_PopUps.h"

#include <algorithm>

#include "framework/FormatText.h"
#include "lobby/logic/records/Shop.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/jjbx/Jjbx_Flights.h"
#include "slots/themes/jjbx/Jjbx_GameLogic.h"
#include "slots/themes/jjbx/Jjbx_Icon.h"
#include "slots/themes/jjbx/Jjbx_MainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char *kPageSkeleton = "eff_spine_jjbx_bbg_js", *kJackpotSkeleton = "eff_spine_jjbx_jackpot";
constexpr const char *kTotalFont = "base_game_youwin_n1.fnt", *kTitleFrame = "jjbx_rule_title_frame.png";

}  // namespace

void Jjbx_EffectEnter::FillPanel() {
    AddSlotPicture(this, kTitleFrame, {0, 215});
    AddSlotPicture(this, "jjbx_tips_title.png", {0, 225});
    AddSlotPicture(this, "jjbx_tips_word.png", {0, -100});
    int symbol = 8;
    for (const float x : {317, 176, 25, -130, -293})
        AddSymbol(make<Jjbx_Icon>(nullptr), Jjbx_GameLogic::SymbolOfTier(symbol--), x);
}

// --- the result of a feature

Jjbx_EffectRespinGameWin::Jjbx_EffectRespinGameWin(Slot_BaseMainUILayer* screen, int64_t points, int64_t bet,
                                                   int64_t lineWins, Kind kind)
    : Slot_BaseEffectFreeGameWin(screen, 0,
                                 ::AddAmount(SlotProduct(points, bet), std::max<int64_t>(lineWins, 0)), 0),
      m_llPoints(points),
      m_llBet(bet),
      m_llLineWins(std::max<int64_t>(lineWins, 0)),
      m_kind(kind) {}

Slot_PopUpStyle Jjbx_EffectRespinGameWin::Style() const {
    const float scale = m_llWinMoney >= 10'000'000'000  ? 0.43f
                        : m_llWinMoney >= 1'000'000'000 ? 0.5f
                        : m_llWinMoney >= 100'000'000   ? 0.57f
                        : m_llWinMoney >= 10'000'000    ? 0.61f
                                                        : 0.65f;
    return {.dimmer = {.opacity = 128},
            .layers = {{.skeleton = kPageSkeleton, .appear = int{m_kind}, .loop = 2},
                       {.skeleton = kPageSkeleton, .appear = m_kind + 3}},
            .pictures = {{"jjbx_youwin.png", "win"}, {"jjbx_youwin.png", "win2"}},
            .amount = {.font = kTotalFont, .slot = "win_sz", .place = {0, 5}, .scale = scale, .kerning = 4},
            .stopsMusic = true,
            .music = m_kind == kFreeGamesPage ? "jjbx_free_result" : "jjbx_step_result"};
}

void Jjbx_EffectRespinGameWin::Decorate() {
    constexpr const char* kFont = "jjbx_youwin_number.fnt";
    constexpr float kBetRoom = 190;
    if (m_kind == kStepUpPage) {
        AddRow(1, m_llPoints, {.font = kFont, .scale = m_llPoints < 10'000'000 ? 0.9f : 0.84f});
        return AddRow(2, m_llBet, {.font = kFont, .maxWidth = kBetRoom});
    }
    AddRow(1, m_llPoints, {.font = kFont, .place = {0, 5}, .scale = 0.76f});
    AddRow(2, m_llBet, {.font = kFont, .place = {0, 5}, .scale = 0.76f, .maxWidth = kBetRoom});
    const float scale = m_llLineWins >= 10'000'000'000 ? 0.7f : m_llLineWins >= 1'000'000'000 ? 0.92f : 1;
    AddRow(3, m_llLineWins,
           {.font = "jjbx_youwin_number2.fnt", .place = {0, 3}, .scale = scale, .kerning = -2});
}

void Jjbx_EffectRespinGameWin::AddRow(int row, int64_t value, Slot_PopUpStyle::Number look) {
    const std::string number = (m_kind == kFreeGamesPage ? "_" : "") + std::to_string(row);
    look.slot = "shuzi" + number;
    m_rows.emplace_back(AddNumber(look, value));
    Sprite* word = CreateSlotPicture(FormatText("jjbx_youwin_word%d.png", row));
    AddPart(word, "wenzi" + number);
    m_rows.emplace_back(word);
}

void Jjbx_EffectRespinGameWin::Begin() {
    AddNumber(m_style.amount, m_llWinMoney)->setName("PopUpAmount");
    CloseIn(SecondsOf(m_pMainAni.get(), int{m_kind}) + (m_kind == kFreeGamesPage ? 2.1f : 3.2f));
}

SkeletonStages Jjbx_EffectRespinGameWin::AppearStages() {
    return {{"music", [] { Slot_BaseSound::PlayEffectSound("jjbx_freegame_result"); }},
            {"huiju", [this] { FlyToTotal(); }},
            {{}, [this] { changeAniYouWin(); }}};
}

void Jjbx_EffectRespinGameWin::FlyToTotal() {
    static constexpr Vec2 kTotal{130, -145};
    Jjbx::FlySpark(this,
                   {.from = {0, -310},
                    .to = kTotal,
                    .seconds = 0.6f,
                    .curve = {{Vec2(150, -360), Vec2(175, -190)}},
                    .stay = 0.2f,
                    .onArrival = [this] { Jjbx::Burst(this, kTotal); }},
                   0.3f, 0.8f);
}

void Jjbx_EffectRespinGameWin::changeAniYouWin() {
    for (const auto& part : m_rows)
        if (part) part->setVisible(false);
}

// --- a jackpot

Slot_PopUpStyle Jjbx_EffectBonusWin::Style() const {
    const int appear = JackpotAnimation(m_iBonusType);
    return {.layers = {{.skeleton = kJackpotSkeleton, .appear = appear, .loop = appear + 1}},
            .amount = {.font = kTotalFont, .place = {6, -122}, .scale = 0.7f, .kerning = 3, .fadeIn = 0.5f},
            .amountScales = {{10'000'000'000, 0.55f},
                             {1'000'000'000, 0.6f},
                             {100'000'000, 0.64f},
                             {10'000'000, 0.68f}},
            .counting = {.hint = true, .skipStopsMusic = true, .touchCollects = true},
            .stay = 0.5f};
}

void Jjbx_EffectBonusWin::OnCounted() {
    constexpr int kFlourish = 8;
    FlashSkeleton(this, kJackpotSkeleton, kFlourish);
    m_pMoneyLabel->runAction(Sequence::create(EaseSineIn::create(ScaleBy::create(0.2f, 1.1f)),
                                              EaseSineOut::create(ScaleBy::create(0.267f, 0.9f))));
    Slot_BaseEffectBonusWin::OnCounted();
}

void Jjbx_EffectBonusWin::Report() { Screen<Jjbx_MainUILayer>()->CallBackGetAllBonusMoney(); }

// --- the rules

Jjbx_RuleUILayer::Jjbx_RuleUILayer(Slot_BaseMainUILayer* screen)
    : Slot_BaseRuleUILayer(
          screen,
          {.sheets = {"jjbx_rule_ui.plist"},
           .background = {{"jjbx_frame_L.png", {}, Slot_RulePagesStyle::Picture::kHalves},
                          {kTitleFrame, {0, 250}},
                          {"jjbx_rule_title.png", {0, 260}}},
           .pages = Slot_RulePagesStyle::Numbered(9, {.pictures = {{"jjbx_rule_%d.png", {0, 2}}}}),
           .dots = {.unlit = "jjbx_rule_spot.png",
                    .lit = "jjbx_rule_spot2.png",
                    .first = {-120, -212},
                    .step = 30},
           .previous = {.picture = "jjbx_rule_arrow.png", .place = {-260, -282}},
           .next = {.picture = "jjbx_rule_arrow.png", .place = {260, -282}, .mirrored = true},
           .close = {.picture = "jjbx_btn_L.png", .place = {0, -279}, .caption = "jjbx_btn_L_word.png"},
           .sound = "jjbx_btn_info",
           .zOrder = 0}) {}

}  // namespace SLOTCOMMON_NS
