#include "slots/framework/bars/Slot_BaseActBottom.h"

#include <algorithm>

#include "common/ComMethod.h"
#include "common/LobbyTexts.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "slots/framework/logic/Slot_BaseGameLogic.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr int kActTreasure = 36, kActDigging = 40;
constexpr Size kTextWindow{223, 16};

std::array<std::string, 3> IconsOf(int activityId) {
    const std::string treasure = "VK_HDXB_zy_icon_2.png";
    if (activityId == kActTreasure) return {treasure, treasure, treasure};
    if (activityId != kActDigging) return {};
    return {"VK_slot_dig_icon_b_c1.png", "VK_slot_dig_icon_b_c2.png", "VK_slot_dig_icon_b_c3.png"};
}

}  // namespace

Slot_BaseActBottom::Slot_BaseActBottom(int activityId, const std::array<int, 2>* limits)
    : m_strActIcon(IconsOf(activityId)) {
    if (limits) m_iActLimit = *limits;
    g_pGameActBottom = this;
    setCascadeOpacityEnabled(true);
}

Slot_BaseActBottom::~Slot_BaseActBottom() {
    if (g_pGameActBottom == this) g_pGameActBottom = nullptr;
}

void Slot_BaseActBottom::onEnter() {
    PZGameLayer::onEnter();
    AddPlist("slot_dig_ui.plist");
    const bool upright = VK_LogicLayer::IfVerticalSlotGame(Slot_BaseGameLogic::m_baseLogicInfo.m_iGameID);
    const float middle = Director::getInstance()->getWinSize().width / 2;
    Node* node = Node::create();
    node->setCascadeOpacityEnabled(true);
    node->setPosition(upright ? Vec2{middle - 224, 246} : Vec2{middle - 376, 138});
    addChild(node, 100);
    m_pActNode = node;
    AddProgress();
    AddText();
    AddIcon();
}

void Slot_BaseActBottom::AddProgress() {
    m_pActNode->addChild(Sprite::createWithSpriteFrameName("VK_jcwb_bet_jd1.png"));
    m_pActProgress = ProgressTimer::create(Sprite::createWithSpriteFrameName("VK_jcwb_bet_jd2.png"));
    m_pActProgress->setType(ProgressTimer::Type::Bar);
    m_pActProgress->setMidpoint({0, 0.5f});
    m_pActProgress->setBarChangeRate({1, 0});
    m_pActProgress->setPosition(5, 2);
    m_pActNode->addChild(m_pActProgress.get());
    m_pActNode->addChild(Sprite::createWithSpriteFrameName("VK_jcwb_bet_jd3.png"));
}

// The text is wider than its window and goes to and fro.
void Slot_BaseActBottom::AddText() {
    Node* window = ClippingRectangleNode::create({0, 0, kTextWindow.width, kTextWindow.height});
    window->setCascadeOpacityEnabled(true);
    window->setPosition(-5.5f - kTextWindow.width / 2, -37.58f - kTextWindow.height / 2);
    m_pActNode->addChild(window);

    Label* text = ComMethod::CreateThaiDefaultTTFLabel(VK_QvGameText::g_szGameText[779], 18);
    text->setColor({255, 251, 131});
    text->setAnchorPoint({0, 0.5f});
    text->setPosition(0, 6.81f);
    window->addChild(text);
    const float end = 210 - text->getContentSize().width;
    text->runAction(
        RepeatForever::create(Sequence::create(MoveTo::create(3, Vec2{end, 6.81f}), DelayTime::create(0.5f),
                                               MoveTo::create(3, Vec2{0, 6.81f}), DelayTime::create(0.5f))));
}

void Slot_BaseActBottom::AddIcon() {
    if (m_strActIcon[0].empty()) return;
    m_pActIcon = Sprite::createWithSpriteFrameName(m_strActIcon[0]);
    m_pActIcon->setPosition(142, 25);
    m_pActNode->addChild(m_pActIcon.get());
}

void Slot_BaseActBottom::ChangeActIndex(int betIndex) {
    if (!m_pActNode) return;
    m_pActNode->setVisible(true);
    const int highest = std::max(Slot_BaseGameLogic::m_baseLocalInfo.m_baseInfo.iMaxBetIndex, 0);
    m_pActProgress->setPercentage(100.0f * (betIndex + 1) / (highest + 1));
    const size_t step = betIndex <= m_iActLimit[0] ? 0 : betIndex <= m_iActLimit[1] ? 1 : 2;
    if (m_pActIcon) m_pActIcon->setSpriteFrame(m_strActIcon[step]);
}

void Slot_BaseActBottom::setActNodeVisiable(bool visible) {
    if (m_pActNode) m_pActNode->setVisible(visible);
}

}  // namespace SLOTCOMMON_NS
