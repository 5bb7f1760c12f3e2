#include "slots/framework/bars/Slot_BaseActBottom.h"

#include <algorithm>

#include "common/LobbyTexts.h"
#include "common/pieces/Pieces.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/records/Activities.h"
#include "slots/framework/logic/Slot_BaseGameLogic.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr Size kTextWindow{223, 16};

std::array<std::string, 3> IconsOf(int activityId) {
    const std::string treasure = "VK_HDXB_zy_icon_2.png";
    if (activityId == kActIsland) return {treasure, treasure, treasure};
    if (activityId != kActDigDig) return {};
    return {"VK_slot_dig_icon_b_c1.png", "VK_slot_dig_icon_b_c2.png", "VK_slot_dig_icon_b_c3.png"};
}

}  // namespace

Slot_BaseActBottom::Slot_BaseActBottom(int activityId, const std::array<int, 2>* limits)
    : m_iActID(activityId), m_strActIcon(IconsOf(activityId)) {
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
    if (m_iActID == kActDigDig) AddPlist("DigDig_frame_ui.plist");  // its icons
    const bool upright = VK_LogicLayer::IfVerticalSlotGame(Slot_BaseGameLogic::m_baseLogicInfo.m_iGameID);
    const float middle = Director::getInstance()->getWinSize().width / 2;
    m_pActNode = AddGroup(this, upright ? Vec2{middle - 224, 246} : Vec2{middle - 376, 138}, 100);
    AddProgress();
    AddText();
    AddIcon();
}

void Slot_BaseActBottom::AddProgress() {
    Node* parent = m_pActNode.get();
    AddFrame(parent, "VK_jcwb_bet_jd1.png");
    m_pActProgress = AddBar(parent, "VK_jcwb_bet_jd2.png", 0);
    m_pActProgress->setPosition(5, 2);
    AddFrame(parent, "VK_jcwb_bet_jd3.png");
}

// The text is wider than its window and goes to and fro.
void Slot_BaseActBottom::AddText() {
    constexpr int kHigherBetText = 779;
    Node* window = ClippingRectangleNode::create({0, 0, kTextWindow.width, kTextWindow.height});
    window->setCascadeOpacityEnabled(true);
    PutAt(m_pActNode.get(), window, {-5.5f - kTextWindow.width / 2, -37.58f - kTextWindow.height / 2});

    Label* text = ::AddText(window, VK_QvGameText::g_szGameText[kHigherBetText],
                            {18, {255, 251, 131}, kRegular, kLeft}, {0, 6.81f});
    const float end = 210 - text->getContentSize().width;
    text->runAction(
        RepeatForever::create(Sequence::create(MoveTo::create(3, Vec2{end, 6.81f}), DelayTime::create(0.5f),
                                               MoveTo::create(3, Vec2{0, 6.81f}), DelayTime::create(0.5f))));
}

void Slot_BaseActBottom::AddIcon() {
    if (m_strActIcon[0].empty()) return;
    m_pActIcon = AddFrame(m_pActNode.get(), m_strActIcon[0], {142, 25});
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
