#include "slots/themes/zezo/Zezo_EffectMain.h"

#include "common/ComMethod.h"
#include "framework/RunLater.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/zezo/Zezo_Icon.h"

namespace SLOTCOMMON_NS {

using namespace MultiplierBoard;

namespace {

constexpr int kGreatOrb = 1000;  // it's known by this symbol here
constexpr const char *kGreatOrbSkeleton = "eff_spine_DAVU_icon_15", *kNearWinLight = "nearwin";
constexpr int kLightning = CellEffects::kFirstOwnKind;
constexpr int kBehindCells = -100;

}  // namespace

Zezo_EffectMain::Zezo_EffectMain(Slot_BaseMainUILayer* screen, const ZezoStyle& style)
    : Slot_OrbEffectMain(screen, Style(style), "eff_spine_dozirar_symbolxc"), m_style(style) {
    setScale(kZezoBoardScale);
}

CellEffectsStyle Zezo_EffectMain::Style(const ZezoStyle& version) {
    CellEffectsStyle style{
        .first = {-326, 215},
        .step = {131.5f, -95},
        .symbols = {{.symbol = kScatter, .skeleton = version.scatter, .z = kBehindCells},
                    {.symbol = kMultiplier, .skeleton = version.orb},
                    {.symbol = kGreatOrb, .skeleton = kGreatOrbSkeleton}},
        .winFrame = {.skeleton = "eff_spine_dozirar_payk", .win = {.loop = 0}, .z = kCells}};
    int symbol = kFirstPlain;
    for (const char* skeleton :
         {"eff_spine_dozirar_wangguan", "eff_spine_dozirar_shalou", "eff_spine_dozirar_jiezhi",
          "eff_spine_dozirar_beizi", "eff_spine_dozirar_low1", "eff_spine_dozirar_low2",
          "eff_spine_dozirar_low3", "eff_spine_dozirar_low4", "eff_spine_dozirar_low5"})
        style.symbols.push_back({.symbol = symbol++, .skeleton = skeleton, .win = {.loop = 0}});
    return style;
}

// --- wins

void Zezo_EffectMain::ShowSymbolItemAni(int symbol, int cell) {
    Slot_OrbEffectMain::ShowSymbolItemAni(symbol, cell);
    if (auto* skeleton = Cells().At<SkeletonAnimation>(cell)) skeleton->setTimeScale(2);
    Node* frame = Cells().At(cell, CellEffects::kWinFrame);
    frame->setScaleX(0.97f);
    frame->setScaleY(0.89f);
}

void Zezo_EffectMain::ShowNumAni(int cell, int64_t amount) {
    constexpr float kSeconds = 1.5f;
    Label* label = Label::createWithBMFont("zezo_num_2.fnt", ComMethod::GetMonyString(amount));
    label->setPosition(PlaceOf(cell));
    label->setScale(1.4f);
    Cells().addChild(label, kAboveCells + 1, "amount");
    label->runAction(Sequence::create(EaseQuinticActionIn::create(Spawn::create(
                                          MoveBy::create(kSeconds, Vec2(0, 50)), FadeOut::create(kSeconds))),
                                      RemoveSelf::create()));
}

void Zezo_EffectMain::removeBonusEffect() {
    for (int cell = 0; cell < kCells; ++cell)
        if (Cells().SymbolAt(cell) != kScatter) Cells().Remove(cell);
}

// --- orbs

ExSkeletonAnimation* Zezo_EffectMain::ShowOrb(int cell, const ZezoOrbLook& look, int clip) {
    return clip < 0 ? nullptr : ShowAnew(cell, look.isGreat ? kGreatOrb : kMultiplier, {clip});
}

void Zezo_EffectMain::PlayBonusAni(int cell, int value) {
    constexpr int kLightningZ = 100;
    Slot_BaseSound::PlayEffectSound("dozirar_multi_smart");
    const ZezoOrbLook look = m_style.orbLook(value);
    ExSkeletonAnimation* orb = ShowOrb(cell, look, look.landing);
    if (!orb) return;
    if (HasArt(orb)) orb->addChild(Zezo_Icon::CreateValueLabel(value), 0, "value");
    ExSkeletonAnimation* lightning = CreateSkeleton(look.isGreat ? kGreatOrbSkeleton : m_style.lightning);
    lightning->setName("orb lightning");
    Cells().Add(cell, kLightning, lightning, kLightningZ);
    PlayMotion(lightning, {look.lightning});
}

void Zezo_EffectMain::playItemShowBounsEffect(int cell, int value, const Vec2& target) {
    constexpr float kSeconds = 0.5f;
    const ZezoOrbLook look = m_style.orbLook(value);
    ShowOrb(cell, look, look.takeOff);
    Slot_BaseSound::PlayEffectSound("dozirar_multi_work");
    Label* label = Zezo_Icon::CreateValueLabel(value);
    label->setPosition(PlaceOf(cell));
    Cells().addChild(label, kAboveCells, "flying multiple");
    const Vec2 end = target + Vec2(label->getContentSize().width * kZezoRowScale / 2, 0);
    label->runAction(Sequence::create(ScaleTo::create(kSeconds, 1.2f),
                                      Spawn::create(EaseIn::create(MoveTo::create(kSeconds, end), 2),
                                                    ScaleTo::create(kSeconds, kZezoRowScale)),
                                      RemoveSelf::create()));
}

// --- scatters

void Zezo_EffectMain::PlayScatterAni(int cell, Scatter what) {
    const struct {
        Motion motion;
        std::vector<std::string> notDuring;
    } plays[] = {{{"smart", "idle"}, {"smart"}}, {{.loop = "idle"}, {"smart", "idle"}},
                 {{"wish", "idle"}, {"wish"}},   {{"pay"}, {"pay"}},
                 {{.loop = "wish"}, {"wish"}},   {{"smart", "wish"}, {"smart", "wish"}},
                 {{.loop = "pay"}, {"pay"}},     {{"wish"}, {"wish"}}};
    auto* old = Cells().SymbolAt(cell) == kScatter ? Cells().At<ExSkeletonAnimation>(cell) : nullptr;
    const char* playing = old ? old->GetRunUpdateName(0) : nullptr;
    if (playing && std::ranges::count(plays[what].notDuring, playing) > 0) return;
    ExSkeletonAnimation* scatter = ShowAnew(cell, kScatter, plays[what].motion);
    if (what != kWishesTwice || !HasArt(scatter)) return;
    scatter->addAnimation(0, "wish", false);
    scatter->addAnimation(0, "idle", true);
}

void Zezo_EffectMain::CallBackShowScatterWishColorLayer(float seconds, bool coversAll) {
    constexpr float kFade = 0.1f;
    Sprite* shade = AddSlotPicture(&Cells(), "DAVU_game_zz.png", {0, 24});
    shade->setName("pScatterColor");
    shade->setLocalZOrder(coversAll ? kAboveCells : kBehindCells - 1);
    shade->setOpacity(0);
    shade->runAction(Sequence::create(FadeTo::create(kFade, 200), DelayTime::create(seconds - 2 * kFade),
                                      FadeTo::create(kFade, 0), RemoveSelf::create()));
    for (int cell = 0; coversAll && cell < kCells; ++cell) {
        if (Cells().SymbolAt(cell) != kScatter) continue;
        Node* scatter = Cells().At(cell);
        RunLater(scatter, seconds, [scatter, z = scatter->getLocalZOrder()] { scatter->setLocalZOrder(z); });
        scatter->setLocalZOrder(kAboveCells + 1);
    }
}

void Zezo_EffectMain::PlayScatterLight(int column) {
    Node* light = Cells().getChildByName(kNearWinLight);
    if (!light) {
        light = AddSkeleton(&Cells(), "eff_spine_dozirar_nearwin_x", {.loop = 0}, {}, kBehindCells - 1);
        light->setName(kNearWinLight);
        light->setScale(kZezoBoardScale);
    }
    light->setPosition(GetPos(column, 0).x - 5, 20);
}

void Zezo_EffectMain::RemoveScatterLight() { Cells().removeChildByName(kNearWinLight); }

}  // namespace SLOTCOMMON_NS
