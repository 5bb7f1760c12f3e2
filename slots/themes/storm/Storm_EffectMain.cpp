#include "slots/themes/storm/Storm_EffectMain.h"

#include <algorithm>

#include "framework/FormatText.h"
#include "slots/effects/NearWin.h"
#include "slots/effects/TrailFlight.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/storm/Storm_GameLogic.h"
#include "slots/themes/storm/Storm_Icon.h"

namespace SLOTCOMMON_NS {

using namespace MultiplierBoard;

static constexpr const char* kBallSparkle = "eff_spine_XK_slot_Riro_multipleball_eff";
static constexpr const char* kScatterLight = "nearwin";
static constexpr int kAboveCells = 200;

CellEffectsStyle Storm_EffectMain::Style() {
    constexpr int kFirstLow = 7;
    CellEffectsStyle style{
        .first = {-300, 206},
        .step = {Storm::kColumnDistance, -kCellHeight},
        .symbols = {{.symbol = kScatter, .skeleton = "eff_spine_XK_slot_Riro_scatter"},
                    {.symbol = Storm::kBall, .skeleton = "eff_spine_XK_slot_Riro_ball"},
                    {.symbol = Storm::kJackpotSymbol, .skeleton = "eff_spine_XK_slot_Riro_jp"}},
        .winFrame = {.skeleton = "eff_spine_XK_slot_Riro_win", .win = {.loop = "win"}}};
    for (int symbol = kFirstPlain; symbol <= kLastPlain; ++symbol) {
        const std::string file = symbol < kFirstLow
                                     ? FormatText("eff_spine_XK_slot_Riro_h%d", symbol - kFirstPlain + 1)
                                     : FormatText("eff_spine_XK_slot_Riro_l%d", symbol - kFirstLow + 1);
        style.symbols.push_back({.symbol = symbol, .skeleton = file, .win = {.loop = "win"}});
    }
    return style;
}

// --- symbols

ExSkeletonAnimation* Storm_EffectMain::ShowAnew(int cell, int symbol, const Motion& motion) {
    Cells().Remove(cell, CellEffects::kSymbol);
    ExSkeletonAnimation* shown = Cells().ShowSymbol(cell, symbol, CellEffects::Pose::kIdle);
    PlayMotion(shown, motion);
    return shown;
}

void Storm_EffectMain::PlayScatterAni(int cell, Scatter what) {
    const struct {
        Motion motion;
        std::vector<std::string> notDuring;
    } plays[] = {{{.loop = "idle"}, {"idle"}}, {{"appear", "idle"}, {"appear", "idle"}},
                 {{.loop = "wish"}, {"wish"}}, {{.loop = "win"}, {}},
                 {{"win", "idle"}, {}},        {{"appear", "wish"}, {"appear", "wish"}}};
    auto* old = Cells().SymbolAt(cell) == kScatter ? Cells().At<ExSkeletonAnimation>(cell) : nullptr;
    const char* playing = old ? old->GetRunUpdateName(0) : nullptr;
    if (playing && std::ranges::count(plays[what].notDuring, playing) > 0) return;
    ShowAnew(cell, kScatter, plays[what].motion);
    if (what == kLands) Slot_BaseSound::PlayEffectSound("storm_scatter_smart");
}

void Storm_EffectMain::ShowJpAni(int cell, JackpotLook look) {
    constexpr const char* kClips[] = {"appear", "grand", "major", "mini", "minor"};
    ShowAnew(cell, Storm::kJackpotSymbol, {kClips[look]});
}

void Storm_EffectMain::ShowSymbolPlayAni(int symbol, int cell) {
    if (symbol >= kFirstPlain && symbol <= kLastPlain)
        Cells().ShowSymbol(cell, symbol, CellEffects::Pose::kWin);
    Cells().ShowWinFrame(cell);
}

void Storm_EffectMain::playItemShowEliminateEffect(int cell) {
    Cells().Remove(cell);
    RemoveAfter(
        AddSkeleton(&Cells(), "eff_spine_XK_slot_Riro_remove", {"remove"}, PlaceOf(cell), kAboveCells), 0.8f);
}

void Storm_EffectMain::RemoveSymbols(int symbol) {
    for (int cell = 0; cell < kCells; ++cell)
        if (Cells().SymbolAt(cell) == symbol) Cells().Remove(cell, CellEffects::kSymbol);
}

// --- balls

Node* Storm_EffectMain::ShowBall(int cell, int value, int kind) {
    const auto look = Storm_GameLogic::getBonusAni(value, kind);
    if (!look) return nullptr;
    Node* ball = ShowAnew(cell, Storm::kBall, {look->animation});
    ball->addChild(Storm_Icon::CreateValueLabel(value), 0, "value");
    return ball;
}

void Storm_EffectMain::playBonusCxAni(int cell, int value, int kind) {
    if (!ShowBall(cell, value, kind)) return;
    RemoveAfter(AddSkeleton(&Cells(), "eff_spine_XK_slot_Riro_S_feedback",
                            {Storm_GameLogic::getBonusAni(value, kind)->side}, PlaceOf(cell), kAboveCells),
                1.67f);
    const int storm = Storm_GameLogic::m_gameInfo.iStormType;
    Slot_BaseSound::PlayEffectSound(storm == Storm::kStormFeature || storm == 3 ? "storm_multipiler_smart2"
                                                                                : "storm_multipiler_smart1");
}

void Storm_EffectMain::playBonusSjAni(int cell, int value, int kind) {
    Node* ball = ShowBall(cell, value, kind);
    if (!ball) return;
    RemoveAfter(AddSkeleton(ball, kBallSparkle, {"bonus_up"}), 0.97f);
    Slot_BaseSound::PlayEffectSound("storm_bonus_up");
}

void Storm_EffectMain::playItemShowBounsEffect(int cell, int value, int kind, const Vec2& target,
                                               float seconds) {
    constexpr float kSwelling = 0.5f;
    const auto look = Storm_GameLogic::getBonusAni(value, kind);
    if (!look) return;
    Slot_BaseSound::PlayEffectSound("storm_multipiler_collect", kSwelling);
    ShowAnew(cell, Storm::kBall, {look->animation});
    Label* label = Storm_Icon::CreateValueLabel(value);
    label->setPosition(PlaceOf(cell));
    Cells().addChild(label, kAboveCells);
    label->runAction(Sequence::create(ScaleTo::create(kSwelling, 1.2f), RemoveSelf::create()));
    RemoveAfter(AddSkeleton(&Cells(), kBallSparkle, {"feedback"}, PlaceOf(cell), kAboveCells), 0.97f);
    FlyWithTrail(&Cells(), {.from = PlaceOf(cell),
                            .to = target + Vec2(0.47f * label->getContentSize().width / 2, 0),
                            .delay = kSwelling,
                            .seconds = seconds,
                            .ease = TrailFlight::kSquareIn,
                            .z = kAboveCells,
                            .trail = {.picture = look->trailPicture,
                                      .fade = seconds,
                                      .width = 100,
                                      .isAdditive = true,
                                      .z = kAboveCells},
                            .sparks = {.files = {look->trailParticles}, .showAfter = kSwelling}});
}

// --- suspense

void Storm_EffectMain::CallBackShowScatterWishColorLayer() {
    Node* shade =
        AddShade(&Cells(), {.middle = {0, 14}, .size = {720, 480}, .z = -1, .opacity = 200, .fadeIn = 0.1f});
    shade->setName("pScatterColor");
    shade->runAction(
        Sequence::create(DelayTime::create(0.9f), FadeTo::create(0.1f, 0), RemoveSelf::create()));
}

void Storm_EffectMain::PlayScatterLight(int column) {
    auto* light = Cells().child<Storm_AniScatterWishLight>(kScatterLight);
    if (!light) {
        light = make<Storm_AniScatterWishLight>("eff_spine_XK_slot_Riro_nearwin", 0);
        Cells().addChild(light, kAboveCells, kScatterLight);
        light->CallBackAniStart(true);
    }
    light->setPosition(GetPos(column, 0).x, 0);
}

void Storm_EffectMain::RemoveScatterLight() { Cells().removeChildByName(kScatterLight); }

}  // namespace SLOTCOMMON_NS
