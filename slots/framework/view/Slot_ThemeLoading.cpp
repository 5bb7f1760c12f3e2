#include "slots/framework/view/Slot_ThemeLoading.h"

#include <algorithm>
#include <cmath>

#include "framework/FormatText.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kSheets[] = {"gamebase_loading_u.plist", "gamebase_coin_u.plist"};
constexpr int kCoinPictures = 6;
constexpr float kCoinPictureSeconds = 0.1f;

Animation* RollingCoin() {
    Animation* animation = Animation::create();
    for (int i = 1; i <= kCoinPictures; ++i)
        animation->addSpriteFrame(
            SpriteFrameCache::getInstance()->getSpriteFrameByName(FormatText("coin_001.000%d.png", i)));
    animation->setDelayPerUnit(kCoinPictureSeconds);
    return animation;
}

}  // namespace

// In place of the plain colours.
void Slot_ThemeLoading::onEnter() {
    PZGameLayer::onEnter();
    for (const char* sheet : kSheets) AddPlist(sheet);
    for (const std::string& sheet : m_look.sheets) AddPlist(sheet);

    const Size window = Director::getInstance()->getWinSize();
    const Vec2 middle{window.width / 2, window.height / 2};
    m_pBackground = m_look.background.empty() ? Sprite::create() : Sprite::create(m_look.background);
    m_pContent = Node::create();
    for (Node* node : {Background(), Content()}) {
        node->setPosition(middle);
        node->setCascadeOpacityEnabled(true);
    }
    addChild(Background(), 0, "pBack");
    addChild(Content(), 0, "pLoadNode");
    AddBar();
    SetProgressValue(0);
    SetProgressVisible(true);
}

void Slot_ThemeLoading::AddBar() {
    const Vec2 lowerEdge{0, -Director::getInstance()->getWinSize().height / 2};
    const Vec2 bar = lowerEdge + m_look.barPlace;
    const auto add = [this](auto* node, const Vec2& place) {
        node->setPosition(place);
        Content()->addChild(node);
        return node;
    };
    add(Sprite::createWithSpriteFrameName(m_look.barFrame), bar);
    m_pProgress = add(ProgressTimer::create(Sprite::createWithSpriteFrameName(m_look.bar)), bar + Vec2{0, 2});
    m_pProgress->setType(ProgressTimer::Type::Bar);
    m_pProgress->setMidpoint({0, 0.5f});
    m_pProgress->setBarChangeRate({1, 0});

    m_pCoin = add(Sprite::createWithSpriteFrameName("coin_001.0001.png"), bar);
    m_pCoin->runAction(RepeatForever::create(Animate::create(RollingCoin())));
    add(Sprite::createWithSpriteFrameName("slot_base_loading_zi.png"), bar + Vec2{-40, -40});
    m_pPercentLabel = add(Label::createWithBMFont("gamebase_loading_zi.fnt", "0%"), bar + Vec2{60, -40});
}

void Slot_ThemeLoading::SetProgressValue(float part) {
    if (!m_pProgress) return;
    part = std::clamp(part, 0.0f, 1.0f);
    m_pProgress->setPercentage(part * 100);
    m_pCoin->setPositionX(m_pProgress->getPositionX() + (part - 0.5f) * m_look.barWidth);
    m_pPercentLabel->setString(FormatText("%d%%", std::lround(part * 100)));
}

void Slot_ThemeLoading::SetProgressVisible(bool visible) {
    if (!m_pProgress) return;
    m_pProgress->setVisible(visible);
    m_pCoin->setVisible(visible);
}

}  // namespace SLOTCOMMON_NS
