#include "games/holdem/guide/BTHem_BonusRuleLayer.h"

#include "app/GameSceneBase.h"
#include "framework/RunLater.h"
#include "games/holdem/BTHem_TableInfo.h"

namespace ns_bouns_them_qv_game {

namespace {

constexpr Size kPayPanel{420, 726};
constexpr float kPayRowHeight = 67;
constexpr int kFirstPayingClass = kThreeOfAKind / kTypeStep;

constexpr auto Of = BTHem_CardRule::MakeCard;
// Cards that don't matter lie face down.
constexpr FiveCards kExampleHands[] = {
    {Of(3, 1), Of(2, 1), Of(0, 1)},
    {Of(0, 5), Of(0, 6), Of(1, 7), Of(1, 8), Of(1, 9)},
    {Of(0, 3), Of(0, 5), Of(0, 7), Of(0, 9), Of(0, 11)},
    {Of(3, 1), Of(2, 1), Of(0, 1), Of(1, 13), Of(0, 13)},
    {Of(3, 1), Of(2, 1), Of(0, 1), Of(1, 1)},
    {Of(0, 5), Of(0, 6), Of(0, 7), Of(0, 8), Of(0, 9)},
    {Of(1, 10), Of(1, 11), Of(1, 12), Of(1, 13), Of(1, 1)},
};

Label* PutPayText(Node* parent, const std::string& text, float fontSize, const Vec2& place, float anchorX) {
    Label* label = PutLabel(parent, text, fontSize, kTextRed, place);
    label->setAnchorPoint({anchorX, 0.5f});
    return label;
}

}  // namespace

void BTHem_BonusRuleLayer::onEnter() {
    SlidePanel::onEnter();
    m_pOpenBtn = PutButton(this, "btnPayTable", "VK_jjdz_game_btn_bonus.png", "", {55, 670},
                           [this] { ShowRuleAni(true); });
    m_pOpenBtn->setVisible(!State().m_bGuide);
    AddPanel("bonusdz_game_bottom2.png", kPayPanel, "bonusdz_game_bonus_title.png", kPayPanel.width);
    m_pPanel->setName("payTable");
    m_pPanel->setAnchorPoint({1, 0.5f});
    m_pPanel->setPosition(0, 357);
    AddHeadAndFoot();
    m_pHighlight = AddStretched(m_pPanel, "bonusdz_card_bg_light.png", {410, 75}, {});
    int handClass = kFirstPayingClass;
    for (const FiveCards& example : kExampleHands) AddRow(handClass++, example);
}

void BTHem_BonusRuleLayer::onExit() {
    SlidePanel::onExit();
    m_bAutoShown = false;
    m_pHighlight = nullptr;
    m_pOpenBtn = nullptr;
}

void BTHem_BonusRuleLayer::AddHeadAndFoot() {
    constexpr int kHandLine = 6, kRateLine = 7, kFootLine = 8;
    Sprite* head =
        AddStretched(m_pPanel, "bonusdz_game_bonus_bottom.png", {410, 50}, {210, 651}, {.anchor = {0.5f, 1}});
    AddFrame(head, "bonusdz_game_bonus_qv.png", {10, 25}, {.anchor = kLeft});
    PutPayText(head, BTHem_Tool::GetTextString(kHandLine), 29, {35, 25}, 0);
    PutPayText(head, BTHem_Tool::GetTextString(kRateLine), 29, {390, 25}, 1);

    Sprite* foot =
        AddStretched(m_pPanel, "bonusdz_game_bonus_bottom2.png", {410, 110}, {210, 6}, {.anchor = {0.5f, 0}});
    PutPayText(foot, BTHem_Tool::GetTextString(kFootLine), 23, MiddleOf(*foot) + Vec2{0, 2}, 0.5f)
        ->setWidth(390);
}

void BTHem_BonusRuleLayer::AddRow(int handClass, const FiveCards& example) {
    const float y = kPayRowHeight * static_cast<float>(handClass - kFirstPayingClass + 1);
    for (size_t i = 0; i < example.size(); ++i) {
        auto* card = LeftAligned(
            PutAt(m_pPanel, make<BTHem_SingleCard>(), {30 + 23 * static_cast<float>(i), y + 114}));
        card->setCard(example[i], {.back = example[i] == 0});
        card->setScale(0.4f);
    }
    PutPayText(m_pPanel, BTHem_Tool::GetTextString(kLineBeforeHandNames + handClass), 27, {150, y + 85}, 0);
    PutPayText(m_pPanel, FormatText("%d:1", BTHem_Tool::GetBonusRateByCardType(handClass)), 27, {397, y + 85},
               1);
    if (handClass < kRoyalFlush / kTypeStep)
        AddStretched(m_pPanel, "VK_jjdz_game_chips_bottome.png", {350, 4}, {200, y + 120});
}

void BTHem_BonusRuleLayer::ShowRuleAni(bool show, bool autoClose) {
    constexpr float kReadSeconds = 3;
    if (!show) return Close();
    if (std::exchange(m_bAutoShown, true) && autoClose) return;
    const int ownClass = State().m_iSelfCardType;
    m_pOpenBtn->setVisible(!State().m_bGuide);
    m_pCloseBtn->setVisible(!State().m_bGuide);
    m_pHighlight->setVisible(ownClass >= kFirstPayingClass);
    m_pHighlight->setPosition(203, kPayRowHeight * static_cast<float>(ownClass) - 113);
    Slide(true, {-10, 360}, {GameSceneBase::m_ptLOffset.x / 3 + kPayPanel.width, 360}, [this, autoClose] {
        if (autoClose) RunLater(m_pPanel, kReadSeconds, [this] { Close(); });
    });
}

void BTHem_BonusRuleLayer::Close() { Slide(false, {kPayPanel.width, 360}, {0, 360}); }

}  // namespace ns_bouns_them_qv_game
