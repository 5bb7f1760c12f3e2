/*
 * Lays winning effects over the reels and the pay table, and clears them again. What it adds is
 * found by tag, and a tag's presence is also how CoversReel tells the screen to hide a reel's own
 * picture. The symbols and the pay table's lights share m_pSymbolLayer, while the feature and the
 * pay line are in m_pItemSpeEffectNode, so the feature can outlast a clearing during respins.
 * onEnter makes the symbol layer and the line's sprite, and has to run before the other calls.
 */
#include "slots/online/vu777/machine/VU777Zavoda_EffectMain.h"

#include "slots/framework/shared/SlotPictures.h"
#include "slots/online/vu777/VU777Zavoda_GameLogic.h"
#include "slots/online/vu777/machine/PayRows.h"
#include "slots/online/vu777/machine/VU777Zavoda_Icon.h"

namespace SLOTONLINE_NS {

namespace {

// The first ones are bases to which a number is added: symbols get 100 to 102, pay rows 2000 to
// 2009, and slots 3000 plus their animation.
enum EffectTag {
    kFirstSymbolTag = 100,
    kFeatureTag = 104,
    kFirstRowTag = 2000,
    kFirstSlotTag = 3000,
    kWinLineTag = 9999
};
constexpr int kLineOrder = 2;
constexpr const char* kUnlitLine = "cz777_lobby_line2.png";

// From 1 on.
constexpr const char* kSymbolSkeletons[] = {"eff_spine_crazy777_777", "eff_spine_crazy777_77",
                                            "eff_spine_crazy777_7", "eff_spine_crazy777_bargreen",
                                            "eff_spine_crazy777_blue"};
// In the order of Feature, less one: kTimes10 is at 0, and the respin symbol at 5 stands for every
// higher number too.
constexpr const char* kFeatureSkeletons[] = {"eff_spine_crazy777_x10", "eff_spine_crazy777_x5",
                                             "eff_spine_crazy777_x2",  "eff_spine_crazy777_xs",
                                             "eff_spine_crazy777_xss", "eff_spine_crazy777_rp"};

}  // namespace

// The base's second layer has the line and the feature.
void VU777Zavoda_EffectMain::onEnter() {
    Slot_BaseEffectMain::onEnter();
    m_pSymbolLayer = PutAt(this, Node::create());
    Node* lines = m_pItemSpeEffectNode;
    lines->setLocalZOrder(1);
    m_pLineSprite = PutAt(lines, Scale9Sprite::create(), {-2, 20}, kLineOrder);
    ShowLine(kUnlitLine);
    for (const float x : {-477.0f, 479.0f})
        PutAt(lines, CreateSlotPicture("cz777_lobby_arrow.png"), {x, 14}, kLineOrder)->setFlippedX(x > 0);
}

// --- symbols

SkeletonAnimation* VU777Zavoda_EffectMain::AddSymbol(Node* layer, const char* skeleton, const Vec2& place,
                                                     int tag) {
    SkeletonAnimation* symbol = CreateSkeleton(skeleton, {}, kSymbolAtlas);
    // Without art nothing is added, so CoversReel stays false and the reel keeps its own picture.
    if (!HasArt(symbol)) return nullptr;
    PutAt(layer, symbol, place)->setTag(tag);
    return symbol;
}

// Stands in for symbols without a skeleton, such as a blank. It carries the same tag as a skeleton
// would, so it covers the reel and is cleared in the same way.
void VU777Zavoda_EffectMain::AddBlinkingSymbol(int symbol, const Vec2& place, int tag) {
    auto* icon = PutAt(m_pSymbolLayer.get(), make<VU777Zavoda_Icon>(nullptr), place);
    icon->setTag(tag);
    icon->setIcon(symbol);
    auto* blink =
        Sequence::create(Show::create(), DelayTime::create(0.3f), Hide::create(), DelayTime::create(0.3f));
    // Two blinks take 1.2 seconds and the pause 1.8, so a round lasts 3 seconds.
    icon->runAction(RepeatForever::create(
        Sequence::create(Repeat::create(blink, 2), Show::create(), DelayTime::create(1.8f))));
}

void VU777Zavoda_EffectMain::playItemShowEffect(int reel, int symbol) {
    const Slot_BaseGameRule& rule = Logic777();
    if (rule.judgeGridDisabled(rule.getPos(reel, 0)) || CoversReel(reel)) return;
    // The reels are 244 apart: -376, -132 and 112.
    const Vec2 place(244 * reel - 376, 21);
    const int tag = kFirstSymbolTag + reel;
    // This also keeps symbol - 1 within the table of skeletons below.
    if (symbol <= kBlank || symbol > kLastSymbol) return AddBlinkingSymbol(symbol, place, tag);
    if (SkeletonAnimation* shown = AddSymbol(m_pSymbolLayer.get(), kSymbolSkeletons[symbol - 1], place, tag))
        PlayMotion(shown, {0});
}

void VU777Zavoda_EffectMain::playItemShowSpeEffect(int, int feature, int) {
    const bool isRespin = feature >= kFeatureRespin;
    auto* shown = static_cast<SkeletonAnimation*>(m_pItemSpeEffectNode->getChildByTag(kFeatureTag));
    if (feature <= kNoFeature || (shown && !isRespin)) return;
    // A feature of 9 is cut to 6 and takes the last entry, at 5.
    const char* skeleton = kFeatureSkeletons[std::min<int>(feature, kFeatureRespin) - 1];
    if (!shown) shown = AddSymbol(m_pItemSpeEffectNode, skeleton, {346, 27}, kFeatureTag);
    // The respin symbol is played by name because it has a second animation, "animation1", to
    // which removeItemEffect turns it.
    if (shown) PlayMotion(shown, {isRespin ? Clip("animation") : Clip(0)});
}

bool VU777Zavoda_EffectMain::CoversReel(int reel) const {
    return (reel == kFeatureReel ? m_pItemSpeEffectNode->getChildByTag(kFeatureTag)
                                 : m_pSymbolLayer->getChildByTag(kFirstSymbolTag + reel)) != nullptr;
}

// --- lights

void VU777Zavoda_EffectMain::AddLight(int animation, const Vec2& placeInMachine, int tag) {
    // Places are given in the machine, but this layer is itself at kPlace, so {-255, 263} becomes
    // {-255, 350} here.
    AddSkeleton(m_pSymbolLayer.get(), "eff_spine_crazy777_zjktx", {animation, animation + 1},
                placeInMachine - kPlace)
        ->setTag(tag);
}

void VU777Zavoda_EffectMain::playItemLightEffect(int, int payRow) {
    if (payRow < 0 || payRow >= kPayRows) return;
    // The wide row has its own pair of animations, 2 and 3; the others use 0 and 1.
    AddLight(payRow == kFirstMixRow ? 2 : 0, kPayRowPlaces[payRow], kFirstRowTag + payRow);
}

void VU777Zavoda_EffectMain::playWinKuangEffect(int feature) {
    // S and SS are absent because they have rows in the pay table. They match no slot, and neither
    // does kNoFeature.
    constexpr struct {
        Feature feature;
        Vec2 place;
        int animation;
    } kSlots[] = {{kTimes10, {236, 262}, 10},
                  {kTimes5, {276, 262}, 8},
                  {kTimes2, {316, 262}, 6},
                  {kFeatureRespin, {250, 151}, 4}};
    for (const auto& slot : kSlots)
        if (slot.feature == std::min<int>(feature, kFeatureRespin))
            AddLight(slot.animation, slot.place, kFirstSlotTag + slot.animation);
}

void VU777Zavoda_EffectMain::playColLightEffect(int) {
    auto* line = static_cast<VU777Zavoda_AniWinLine*>(m_pItemSpeEffectNode->getChildByTag(kWinLineTag));
    // A line that is still there from the last round is started again rather than doubled.
    if (!line) {
        line = make<VU777Zavoda_AniWinLine>("eff_spine_cz777_xian", kMachineSkeleton, 0);
        PutAt(m_pItemSpeEffectNode.get(), line, {0, 75}, kLineOrder)->setTag(kWinLineTag);
    }
    line->CallBackAniStart(false);
    ShowLine("cz777_lobby_line.png");
}

void VU777Zavoda_EffectMain::ShowLine(const char* picture) {
    // The size is set again with each picture, so the lit and the unlit line are equally long.
    m_pLineSprite->setSpriteFrame(picture);
    m_pLineSprite->setPreferredSize({960, 26});
}

// --- clearing

void VU777Zavoda_EffectMain::removeItemEffect() {
    // The pay table's lights are in this layer too and go with the symbols.
    m_pSymbolLayer->removeAllChildren();
    m_pItemSpeEffectNode->removeChildByTag(kWinLineTag);
    ShowLine(kUnlitLine);
    auto* feature = static_cast<SkeletonAnimation*>(m_pItemSpeEffectNode->getChildByTag(kFeatureTag));
    if (!feature) return;
    if (!Logic777().m_bRespinMode) return feature->removeFromParent();
    // The mix has to be set before the motion starts, as it applies to the change from one
    // animation to the other.
    feature->setMix("animation", "animation1", 0.1f);
    PlayMotion(feature, {"animation1"});
}

void VU777Zavoda_EffectMain::removeItemAniEffect() {
    // Removed one by one, since emptying the layer would take the pay table's lights as well. The
    // feature goes even during respins, and ShowWinningSymbols puts it back.
    for (int reel = 0; reel < kSymbolReels; ++reel) m_pSymbolLayer->removeChildByTag(kFirstSymbolTag + reel);
    m_pItemSpeEffectNode->removeChildByTag(kFeatureTag);
}

}  // namespace SLOTONLINE_NS
