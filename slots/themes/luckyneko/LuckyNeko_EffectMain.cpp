#include "slots/themes/luckyneko/LuckyNeko_EffectMain.h"

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/Slot_SoundManage.h"
#include "slots/themes/luckyneko/LuckyNeko_GameLogic.h"
#include "slots/themes/luckyneko/LuckyNeko_Icon.h"
#include "slots/themes/luckyneko/LuckyNeko_MainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char *kFrameSkeleton = "eff_spine_luckyneko_kuang",
                     *kWildSkeleton = "eff_spine_luckyneko_symbol_1";
constexpr const char *kCyclingPicture = "picture", *kCyclingSound = "neko_symbol_trans";
enum { kPayingBox = CellEffects::kFirstOwnKind, kPaying, kCycling };

// From back to front.
enum {
    kWildZ = 0,
    kNearWinShadeZ = 100,
    kLampShadeZ = 200,
    kScatterZ = 300,
    kMaskZ = 400,
    kBoxZ = 500,
    kPayingZ = 600,
    kFrameZ = 700,
    kCyclingZ = 800,
};
const Rect kTopArea{-208, 212, 416, 88}, kColumnsArea{-312, -225, 624, 432};
constexpr uint8_t kDimmed = 150;
constexpr float kFade = 0.2f;

std::string ColumnShade(int column) { return FormatText("dark column %d", column); }

}  // namespace

LuckNeko_EffectColor::LuckNeko_EffectColor() {
    setCascadeOpacityEnabled(true);
    for (const Rect& area : {Rect(-215, 212, 430, 94), Rect(-322, -232, 644, 446)}) {
        Node* black = LayerColor::create({0, 0, 0, 255}, area.size.width, area.size.height);
        black->setPosition(area.origin);
        addChild(black);
    }
    setOpacity(0);
}

LuckyNeko_EffectMain::LuckyNeko_EffectMain(Slot_BaseMainUILayer* screen)
    : Slot_TopReelEffectMain(screen, LuckyNeko::kLayout) {}

LuckyNeko_MainUILayer& LuckyNeko_EffectMain::Screen() const {
    return static_cast<LuckyNeko_MainUILayer&>(*m_pMainUILayer.get());
}

void LuckyNeko_EffectMain::onEnter() {
    for (const char* sheet : {"gamebase_coin_u.plist", "LuckyNeko_symbol_ui.plist"}) AddPlist(sheet);
    Slot_TopReelEffectMain::onEnter();
}

void LuckyNeko_EffectMain::removeItemEffect() {
    StopCycling();
    m_vcNormalIcon.clear();
    m_vcChangeIcon.clear();
    m_pColorMask = m_pTransSoundNode = m_pColLight = nullptr;
    Slot_TopReelEffectMain::removeItemEffect();
}

// --- scatters and wilds

void LuckyNeko_EffectMain::playItemShowMySpeEffect(int cell, State state) {
    constexpr int kTallestScatter = 2;
    const Motion motions[] = {{"cx_1x%d", "loop_1x%d"},
                              {"deng1_cx_1x%d", "deng1_wait_1x%d"},
                              {.loop = "deng1_wait_1x%d"},
                              {.loop = "loop_1x%d"},
                              {.loop = "pay_1x%d"}};
    const TallSymbol* symbol = SymbolOn(cell);
    const int id = symbol ? TallCode::SymbolOf(symbol->code) : kEmptyCell;
    const bool lands = state <= kLandsLit;
    if (id == kWildSymbol && (lands || Cells().SymbolAt(cell) != id))
        PlayStandIn(cell, id, kWildSkeleton, kWildZ, motions[lands ? kLands : kIdles], symbol->height);
    if (id == TopReel::kScatter)
        PlayStandIn(cell, id, "eff_spine_luckyneko_symbol_0", kScatterZ, motions[state],
                    std::min(symbol->height, kTallestScatter), motions[state == kWaits ? kLandsLit : kLands]);
}

void LuckyNeko_EffectMain::CallBackSanDengYi(const std::vector<int>& scatters) {
    Darken("pColordown", kColumnsArea, kLampShadeZ, kDimmed, kFade);
    Darken("pColortop", kTopArea, kLampShadeZ, kDimmed, kFade);
    for (const int cell : scatters) playItemShowMySpeEffect(cell, kWaits);
}

void LuckyNeko_EffectMain::DelateSandengyi() {
    for (const char* name : {"pColordown", "pColortop"}) Lighten(name, kFade);
}

// --- a near win

void LuckyNeko_EffectMain::playColLightEffectColor() {
    const float width = m_layout.cell.width;
    Darken("m_pColorTop", kTopArea, kNearWinShadeZ, kDimmed, kFade);
    for (int column = 0; column < TopReel::kColumns; ++column)
        Darken(
            ColumnShade(column),
            {kColumnsArea.origin.x + width * column, kColumnsArea.origin.y, width, kColumnsArea.size.height},
            kNearWinShadeZ, kDimmed, kFade);
}

void LuckyNeko_EffectMain::playColLightEffect(int column) {
    Slot_BaseSound::PlayEffectSound("neko_scatter_nearhit1");
    for (int other = 0; other < TopReel::kColumns; ++other)
        if (Node* shade = Cells().getChildByName(ColumnShade(other))) shade->setVisible(other != column);
    CallBackLightFadeOut();
    m_pColLight = AddSkeleton(&Cells(), "eff_spine_luckyneko_1x5kuang", {.loop = 0},
                              {m_layout.ColumnX(column), -10}, kFrameZ);
    m_pColLight->setName("nearwin");
    m_pColLight->setOpacity(0);
    m_pColLight->runAction(FadeIn::create(kFade));
}

void LuckyNeko_EffectMain::CallBackLightFadeOut() {
    if (Node* light = std::exchange(m_pColLight, nullptr).get())
        light->runAction(Sequence::create(FadeOut::create(kFade), RemoveSelf::create()));
}

void LuckyNeko_EffectMain::CallBackColorRemoveEffect() {
    Lighten("m_pColorTop", kFade);
    for (int column = 0; column < TopReel::kColumns; ++column) Lighten(ColumnShade(column), kFade);
}

// --- a win

void LuckyNeko_EffectMain::CreateColordeleteNode() {
    if (m_pColorMask) m_pColorMask->removeFromParent();
    m_pColorMask = make<LuckNeko_EffectColor>();
    Cells().addChild(m_pColorMask.get(), kMaskZ);
    m_pColorMask->runAction(FadeTo::create(kFade, 153));
}

void LuckyNeko_EffectMain::FadeColordeleteNode() {
    if (m_pColorMask) m_pColorMask->runAction(FadeTo::create(kFade, 0));
}

ExSkeletonAnimation* LuckyNeko_EffectMain::AddToCell(int cell, int kind, const std::string& name,
                                                     const Motion& motion, int z) {
    ExSkeletonAnimation* skeleton = CreateSkeleton(name);
    Cells().Remove(cell, kind);
    Cells().Add(cell, kind, skeleton, z);
    PlayMotion(skeleton, motion);
    return skeleton;
}

void LuckyNeko_EffectMain::playItemDestoryIconEffect(int cell) {
    const TallSymbol* symbol = SymbolOn(cell);
    if (!symbol) return;
    m_vcNormalIcon.push_back(*symbol);
    AddToCell(cell, CellEffects::kWinFrame, kFrameSkeleton,
              OfHeight({"kuang_1x%d_pay", "kuang_1x%d_idle"}, symbol->height), kFrameZ);
    const ExSkeletonAnimation* paying = AddPaying(*symbol);
    if (paying && HasArt(paying)) Screen().HideSymbol(cell);
}

// The low symbols share a skeleton, which carries a copy of the picture.
ExSkeletonAnimation* LuckyNeko_EffectMain::AddPaying(const TallSymbol& symbol) {
    constexpr int kFirstLow = 8;
    const int id = TallCode::SymbolOf(symbol.code);
    if (id == TopReel::kScatter || id > TopReel::kLastSymbol) return nullptr;
    if (id >= kFirstLow) {
        auto* carrier =
            AddToCell(symbol.cell, kPaying, "eff_spine_luckyneko_symbol_qt", {.loop = "pay"}, kPayingZ);
        AttachToSlot(carrier, "qt", make<LuckyNeko_Icon>()->Alone(symbol.code));
        return carrier;
    }
    if (id != kWildSymbol)
        Cells().Add(symbol.cell, kPayingBox,
                    CreateSlotPicture(FormatText("luckyneko_symbol_%d_k%d.png", id, symbol.height)), kBoxZ);
    return AddToCell(symbol.cell, kPaying, FormatText("eff_spine_luckyneko_symbol_%d", id),
                     OfHeight({.loop = "pay_xc_1x%d"}, symbol.height), kPayingZ);
}

void LuckyNeko_EffectMain::CallBackDelateIcon() {
    if (m_vcNormalIcon.empty()) return;
    Slot_BaseSound::PlayEffectSound("neko_symbol_clear");
    for (const TallSymbol& symbol : std::exchange(m_vcNormalIcon, {})) {
        const bool turnsWild = TallCode::FrameOf(symbol.code) == TallCode::kGold;
        if (auto* frame = Cells().At<SkeletonAnimation>(symbol.cell, CellEffects::kWinFrame))
            PlayMotion(frame, OfHeight({turnsWild ? "wild_cx_1x%d" : "kuang_1x%d_xc"}, symbol.height));
        if (turnsWild)
            PlayMotion(Cells().StandIn(symbol.cell, kWildSymbol, kWildSkeleton, kWildZ),
                       OfHeight({"bian_1x%d", "loop_1x%d"}, symbol.height));
        RunLater(&Cells(), 0.07f, [this, symbol] { RemoveWinner(symbol); });
    }
}

void LuckyNeko_EffectMain::RemoveWinner(const TallSymbol& symbol) {
    for (const int kind : {kPaying, kPayingBox}) Cells().Remove(symbol.cell, kind);
    if (TallCode::FrameOf(symbol.code) != TallCode::kNoFrame) return;
    Cells().Remove(symbol.cell, CellEffects::kSymbol);
    Screen().HideSymbol(symbol.cell);
}

void LuckyNeko_EffectMain::CallBackDeleteEffectFor200To700() { Cells().RemoveKind(CellEffects::kWinFrame); }

// --- a silver winner

Node* LuckyNeko_EffectMain::NewCycling(int height) {
    const Size size(LuckyNeko::kLayout.cell.width, LuckyNeko::kLayout.cell.height * height);
    Node* node = Node::create();
    Node* window =
        ClippingRectangleNode::create({-size.width / 2, -size.height / 2, size.width, size.height});
    node->addChild(window);
    AddSlotPicture(window, "luckyneko_symbol_0.png");
    AddSlotPicture(node, FormatText("luckyneko_symbol_jin_k%d.png", height));
    AddSlotPicture(node, "luckyneko_symbol_4.png")->setName(kCyclingPicture);
    return node;
}

void LuckyNeko_EffectMain::playItemChangeIconEffect(int cell) {
    const TallSymbol* symbol = SymbolOn(cell);
    if (!symbol) return;
    if (!m_pTransSoundNode) {
        const auto sound = [] { Slot_BaseSound::PlayEffectSound(kCyclingSound); };
        m_pTransSoundNode = Node::create();
        Cells().addChild(m_pTransSoundNode.get());
        m_pTransSoundNode->runAction(
            RepeatForever::create(Sequence::create(DelayTime::create(1.5f), CallFunc::create(sound))));
    }
    m_vcChangeIcon.push_back(*symbol);
    AddToCell(cell, CellEffects::kWinFrame, kFrameSkeleton,
              OfHeight({"kuang_1x%d_ybj_cx", "kuang_1x%d_ybj_loop"}, symbol->height), kPayingZ);
    Cells().Add(cell, kCycling, NewCycling(symbol->height), kCyclingZ);
    m_iUpdateTick = 0;
    scheduleUpdate();
}

// All show the same picture.
void LuckyNeko_EffectMain::update(float) {
    constexpr int kFramesAPicture = 4;
    m_iUpdateTick = (m_iUpdateTick + 1) % kFramesAPicture;
    if (m_iUpdateTick != 0) return;
    const std::string picture =
        FormatText("luckyneko_symbol_%d.png", Random::between(LuckyNeko::kCat + 1, TopReel::kLastSymbol));
    for (const TallSymbol& symbol : m_vcChangeIcon)
        if (Node* node = Cells().At(symbol.cell, kCycling))
            ChangeSlotPicture(node->getChildByName(kCyclingPicture), picture);
}

void LuckyNeko_EffectMain::DeleteLoopNode() {
    if (Node* node = std::exchange(m_pTransSoundNode, nullptr).get()) node->removeFromParent();
}

void LuckyNeko_EffectMain::StopCycling() {
    unscheduleUpdate();
    Cells().RemoveKind(kCycling);
}

void LuckyNeko_EffectMain::CallBackChangeEnd() {
    StopCycling();
    Slot_SoundManage::getInstance()->StopSoundByName(kCyclingSound);
    Slot_BaseSound::PlayEffectSound("neko_symbol_transover");
    for (const TallSymbol& symbol : std::exchange(m_vcChangeIcon, {})) {
        Screen().CallBackZcmInitIcon(symbol.cell);
        if (auto* frame = Cells().At<SkeletonAnimation>(symbol.cell, CellEffects::kWinFrame))
            PlayMotion(frame, OfHeight({"kuang_1x%d_ybj_wc"}, symbol.height));
    }
    Screen().CallBackRollerSetValue();
}

}  // namespace SLOTCOMMON_NS
