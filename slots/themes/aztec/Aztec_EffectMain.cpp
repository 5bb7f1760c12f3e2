#include "slots/themes/aztec/Aztec_EffectMain.h"

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/effects/SoleSkeleton.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/Slot_SoundManage.h"
#include "slots/themes/aztec/Aztec_GameLogic.h"
#include "slots/themes/aztec/Aztec_Icon.h"
#include "slots/themes/aztec/Aztec_MainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kSymbolSkeleton = "eff_spine_aztec_symbol1_1_x";
constexpr const char *kNearWinFrame = "nearwin", *kFlickerSound = "aztec_symbol_change_finish";
constexpr std::pair<const char*, const char*> kSilverLayers[] = {{"pAniDown", "down"}, {"pAniUp", "up"}};
constexpr int kWinNode = CellEffects::kFirstOwnKind;

// From back to front.
enum { kWildZ = 0, kMaskZ = 100, kScatterZ = 200, kNearWinZ = 290, kWinMaskZ = 300, kWinnerZ = 400 };
const Rect kTopArea{-240, 186, 480, 100}, kColumnsArea{-360, -323, 720, 500};
constexpr uint8_t kDimmed = 160;

std::string ColumnMask(int column) { return FormatText("dark column %d", column); }

}  // namespace

Aztec_EffectMain::Aztec_EffectMain(Slot_BaseMainUILayer* screen)
    : Slot_TopReelEffectMain(screen, Aztec::kLayout) {}

Aztec_MainUILayer& Aztec_EffectMain::Screen() const {
    return static_cast<Aztec_MainUILayer&>(*m_pMainUILayer.get());
}

void Aztec_EffectMain::onEnter() {
    AddPlist("gamebase_coin_u.plist");
    Slot_TopReelEffectMain::onEnter();
    AddTopBorder();
}

void Aztec_EffectMain::removeItemEffect() {
    CallBackStopUpdate();
    Slot_TopReelEffectMain::removeItemEffect();
    AddTopBorder();
}

void Aztec_EffectMain::AddTopBorder() {
    AddSlotPicture(&Cells(), "aztk_main_kuang.png", {0, 270})->setLocalZOrder(kMaskZ);
}

// --- scatters and wilds

void Aztec_EffectMain::CreateScatterAni(int cell, ScatterKind kind) {
    const Motion motions[] = {{"scatter%d_luoxia", "scatter%d_luoxia_loop"},
                              {"scatter%d_luoxia_31", "xz_scatter%d_wait"},
                              {.loop = "scatter%d_luoxia_loop"},
                              {.loop = "xz_scatter%d_wait"},
                              {.loop = "scatter%d_zhongjiang"}};
    if (const TallSymbol* symbol = SymbolOn(cell))
        PlayStandIn(cell, TopReel::kScatter, "eff_spine_aztec_scatter_x", kScatterZ, motions[kind],
                    symbol->height, motions[kLands]);
}

void Aztec_EffectMain::CreateWildAni(int cell, bool lands) {
    if (const TallSymbol* symbol = SymbolOn(cell))
        PlayStandIn(cell, kWildSymbol, "eff_spine_aztec_wild", kWildZ, {lands ? "huang_%d" : "", "idle_%d"},
                    symbol->height);
}

void Aztec_EffectMain::playItemPreReBoundEffect(int cell) {
    if (!SymbolOn(cell) || RowOf(cell) == 0) return;
    RemoveAfter(AddSkeleton(&Cells(), "eff_spine_aztec_yanwu", {0}, PlaceOf(cell) - Vec2(0, 50), kWinnerZ),
                0.4f);
}

// --- a win

void Aztec_EffectMain::CreateXcColor() {
    Darken("XcColorTop", kTopArea, kWinMaskZ, kDimmed, 0.3f);
    Darken("ColorTop1", kColumnsArea, kWinMaskZ, kDimmed, 0);
}

void Aztec_EffectMain::RemoveXcColor() {
    for (const char* name : {"XcColorTop", "ColorTop1"}) {
        if (Node* mask = Cells().getChildByName(name)) mask->setLocalZOrder(kMaskZ);
        Lighten(name, 0.2f);
    }
}

Node* Aztec_EffectMain::NewWinNode(int cell) {
    Node* node = Node::create();
    Cells().Remove(cell, kWinNode);
    Cells().Add(cell, kWinNode, node, kWinnerZ);
    return node;
}

void Aztec_EffectMain::AddSilverLayers(Node* node, const char* phase, int height) {
    for (const auto& [name, ending] : kSilverLayers)
        AddSkeleton(node, kSymbolSkeleton, {FormatText("yin_%d_%s_%s", height, phase, ending)})
            ->setName(name);
}

void Aztec_EffectMain::playIconShowAni(int cell) {
    const TallSymbol* symbol = SymbolOn(cell);
    if (!symbol) return;
    Node* node = NewWinNode(cell);
    auto* copy = make<Aztec_Icon>();
    node->addChild(copy->Alone(symbol->code), 0, "pIcon");
    const int frame = TallCode::FrameOf(symbol->code);
    if (frame == TallCode::kSilver) {
        m_vcFlickering.emplace_back(copy);
        return AddSilverLayers(node, "ybj", symbol->height);
    }
    ExSkeletonAnimation* shine = AddSkeleton(node, kSymbolSkeleton, {});
    shine->setSkin(FormatText("aztec_icon_%d", TallCode::SymbolOf(symbol->code)));
    PlayMotion(shine, OfHeight({frame == TallCode::kGold ? "jin_%d_pay" : "ani_%d_pay"}, symbol->height));
}

void Aztec_EffectMain::CallBackStartUpdate() {
    if (m_vcFlickering.empty()) return;
    Slot_BaseSound::PlayEffectSound(kFlickerSound);
    for (const auto& icon : m_vcFlickering) {
        if (!icon || !icon->getParent()) continue;
        icon->ChangeYBYIconBj();
        for (const auto& [name, ending] : kSilverLayers)
            PlayMotion(static_cast<SkeletonAnimation*>(icon->getParent()->getChildByName(name)),
                       {.loop = FormatText("yin_%d_jxh_%s", icon->getCellCount(), ending)});
    }
    scheduleUpdate();
}

void Aztec_EffectMain::update(float) {
    constexpr int kFramesAPicture = 4;
    m_iFrames = (m_iFrames + 1) % kFramesAPicture;
    if (m_iFrames != 0) return;
    for (const auto& icon : m_vcFlickering)
        if (icon) icon->SetYBJIcon(Random::between(kWildSymbol + 1, TopReel::kLastSymbol));
}

void Aztec_EffectMain::CallBackStopUpdate() {
    if (m_vcFlickering.empty()) return;
    unscheduleUpdate();
    m_vcFlickering.clear();
    Slot_SoundManage::getInstance()->StopSoundByName(kFlickerSound);
}

void Aztec_EffectMain::playIconXcAni(int cell) {
    const TallSymbol* symbol = SymbolOn(cell);
    if (!symbol) return;
    Cells().Remove(cell);
    Screen().HideSymbol(cell);
    Node* node = NewWinNode(cell);
    if (!Aztec_MainUILayer::StaysWhenItWins(symbol->code)) {
        AddSkeleton(node, kSymbolSkeleton, OfHeight({"ani_%d_xc"}, symbol->height));
        return RemoveAfter(node, 0.73f);
    }
    if (TallCode::FrameOf(symbol->code) == TallCode::kSilver) {
        Screen().CallBackChangeIcon(cell);
        AddSilverLayers(node, "jtz", symbol->height);
        return RemoveAfter(node, 0.47f);
    }
    constexpr float kTurning = 0.97f;
    AddSkeleton(node, kSymbolSkeleton, OfHeight({"jin_%d_xc"}, symbol->height));
    RunLater(node, kTurning, [this, cell, node] {
        Screen().CallBackChangeWild(cell);
        node->removeFromParent();
    });
    CreateWildAni(cell, false);
}

// --- a near win

void Aztec_EffectMain::SetNearWinBlackColor(int columns) {
    const auto darken = [this](const std::string& name, const Rect& area) {
        if (!Cells().getChildByName(name)) Darken(name, area, kMaskZ, kDimmed, 0.2f);
    };
    darken("NearColorTop", kTopArea);
    const float width = m_layout.cell.width;
    for (int column = 0; column < columns; ++column)
        darken(ColumnMask(column), {kColumnsArea.origin.x + width * column, kColumnsArea.origin.y, width,
                                    kColumnsArea.size.height});
}

void Aztec_EffectMain::RemoveNearWinBlackColor() {
    constexpr float kFade = 0.3f;
    Lighten("NearColorTop", kFade);
    for (int column = 0; column < TopReel::kColumns; ++column) Lighten(ColumnMask(column), kFade);
    if (Node* frame = Cells().getChildByName(kNearWinFrame)) frame->removeFromParent();
}

void Aztec_EffectMain::playColLightEffect(int reel) {
    Slot_BaseSound::PlayEffectSound("aztec_scatter_roll_expect_2");
    Node* frame = SoleSkeleton(&Cells(), kNearWinFrame, "eff_spine_aztec_Nearwin", {.loop = 0}, kNearWinZ);
    frame->setPosition(m_layout.ColumnX(reel - 1), -72);
    frame->setOpacity(0);
    frame->runAction(FadeIn::create(0.2f));
}

}  // namespace SLOTCOMMON_NS
