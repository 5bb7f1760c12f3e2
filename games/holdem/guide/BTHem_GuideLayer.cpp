#include "games/holdem/guide/BTHem_GuideLayer.h"

#include "games/holdem/BTHem_GameView.h"
#include "games/holdem/guide/BTHem_BonusRuleLayer.h"

namespace ns_bouns_them_qv_game {

namespace {

constexpr float kGuideFadeSeconds = 0.2f, kGuideFontSize = 30;

}  // namespace

void BTHem_GuideLayer::onEnter() {
    constexpr int64_t kStakeWithoutChips = 200'000;
    constexpr int kTapHintLine = 24;
    PZGameLayer::onEnter();
    AddPlist("bonus_texas_game_guide.plist");
    m_llStake = State().GetChipValue(0) > 0 ? State().GetChipValue(0) : kStakeWithoutChips;
    AddSkipBtn();
    m_pTipTapBtn = AddTapAnywhere("guideTip", 0, [this] {
        m_pTipTapBtn->setTouchEnabled(false);
        ShowTipBeforeGameByStep();
    });
    m_pTapHint = PutLabel(this, BTHem_Tool::GetTextString(kTapHintLine), kGuideFontSize, Color3B::WHITE,
                          {ScreenMiddle().x, 60});
    m_pTapHint->setVisible(false);
    SetLayColor();
    CreateBubble();
    ShowTipBeforeGameByStep();
}

void BTHem_GuideLayer::AddSkipBtn() {
    constexpr int kSkipLine = 42;
    m_pSkipBtn = PutButton(this, "btnSkip", "VK_jjdz_yd_btn.png", "", AtRightCorner({568, 316}), [this] {
        if (BTHem_BonusRuleLayer* pays = BTHem_BonusRuleLayer::GetInstance(); pays->IsShown())
            pays->ShowRuleAni(false);
        ResetToBegin();
        View().OneGameResetGameInfo();
        View().PlayerGuide(false);
    });
    Label* caption = PutLabel(m_pSkipBtn, BTHem_Tool::GetTextString(kSkipLine), kGuideFontSize, kTextRed);
    m_pSkipBtn->setLocalZOrder(10);
    m_pSkipBtn->setAnchorPoint({1, 0.5f});
    m_pSkipBtn->setScale9Enabled(true);
    m_pSkipBtn->setContentSize({caption->getContentSize().width + 110, 70});
    caption->setPosition(MiddleOf(*m_pSkipBtn) + Vec2{0, 6});
}

ui::Button* BTHem_GuideLayer::AddTapAnywhere(const std::string& name, int zOrder, Then onTap) {
    ui::Button* button = PutInvisibleButton(this, name, Director::getInstance()->getWinSize(), ScreenMiddle(),
                                            std::move(onTap));
    button->setLocalZOrder(zOrder);
    return button;
}

void BTHem_GuideLayer::ResetToBegin() {
    HideBubble(true);
    Drop(m_pChoice);
    m_iGameStep = m_iTipStep = 0;
    RaiseDecisions({});
}

// --- the veil

void BTHem_GuideLayer::SetLayColor() {
    Drop(m_pVeil);
    m_pVeil = PutAt(this, LayerColor::create({0, 0, 0, 0}), {}, -1);
    m_pVeil->setAnchorPoint({0.5f, 0.5f});
    m_pVeil->setScale(3);
    BTHem_Tool::SetLayerTouchSwallow(m_pVeil);
}

void BTHem_GuideLayer::MoveVeilTo(Node* parent) {
    m_pVeil->removeFromParent();
    Drop(m_pMask);
    parent->addChild(m_pVeil, -1);
}

void BTHem_GuideLayer::ShowTipSprByType(TableElement spot, const Vec2& offset) {
    ClippingNode* mask = ClippingNode::create(Scale9Sprite::createWithSpriteFrameName("VK_jjdz_yd_mask.png"));
    mask->setInverted(true);
    mask->setAlphaThreshold(0.5f);
    MoveVeilTo(PutAt(this, mask, BTHem_Tool::GetPosByTypeAndClientPos(kOwnPlace, spot, true) + offset, -1));
    m_pMask = mask;
}

// --- the bubble

void BTHem_GuideLayer::CreateBubble() {
    m_pBubble = AddStretched(this, "VK_jjdz_yd_frame.png", {}, {});
    AddFrame(m_pBubble, "VK_jjdz_yd_pic.png", {70, 143});
    m_pBubbleText = PutLabel(m_pBubble, "", kGuideFontSize, {255, 122, 120}, {}, 0, "guideText");
}

void BTHem_GuideLayer::ShowBubble(int line, const Vec2& offset) {
    constexpr float kMostTextWidth = 520, kLeastWidth = 600, kHeight = 192;
    constexpr uint8_t kDark = 191;
    HideBubble(true);
    m_pVeil->runAction(Sequence::create(FadeTo::create(kGuideFadeSeconds, kDark),
                                        CallFunc::create([this] { m_pSkipBtn->setVisible(true); })));

    const std::string text = BTHem_Tool::GetTextString(line);
    log("BTHem_GuideLayer::ShowBubble iIndex=%d szContent=%s", line, text.c_str());
    m_pBubbleText->setDimensions(0, 0);
    m_pBubbleText->setString(text);
    if (m_pBubbleText->getContentSize().width > kMostTextWidth)
        m_pBubbleText->setDimensions(kMostTextWidth, 0);
    const float width = std::max(std::floor(m_pBubbleText->getContentSize().width + 260), kLeastWidth);
    m_pBubbleText->setPosition(std::floor(width / 2) + 70, kHeight / 2);
    m_pBubble->setContentSize({width, kHeight});
    m_pBubble->setPosition(AtMiddle(offset + Vec2{0, -80}));
    m_pBubble->runAction(FadeIn::create(kGuideFadeSeconds));
}

void BTHem_GuideLayer::HideBubble(bool immediately, Then done) {
    const auto end = [this, done = std::move(done)] {
        m_pBubble->setOpacity(0);
        m_pVeil->setOpacity(0);
        if (done) done();
    };
    m_pSkipBtn->setVisible(false);
    m_pVeil->stopAllActions();
    m_pBubble->stopAllActions();
    if (immediately) return end();
    m_pBubble->runAction(Sequence::create(FadeOut::create(kGuideFadeSeconds), CallFunc::create(end)));
}

// --- pointing at a button

void BTHem_GuideLayer::ShowArrow(const Node* target) {
    const Size size = target->getContentSize();
    const Vec2 rest = target->getPosition() + Vec2{size.width / 2, size.height / 2 + 35};
    Drop(m_pArrow);
    m_pArrow = AddFrame(this, "VK_jjdz_game_icon_arrow.png", rest);
    m_pArrow->runAction(RepeatForever::create(
        Sequence::create(MoveTo::create(0.7f, rest + Vec2{0, 20}), MoveTo::create(0.5f, rest))));
}

void BTHem_GuideLayer::CopyBtn(const ui::Button* source, Then onClick) {
    const Vec2 place = convertToNodeSpace(source->convertToWorldSpaceAR({}));
    m_pCopyBtn = PutInvisibleButton(this, "guideButton", source->getContentSize(), place,
                                    [this, onClick = std::move(onClick)] {
                                        Drop(m_pArrow);
                                        Drop(m_pCopyBtn);
                                        onClick();
                                    });
    m_pCopyBtn->setAnchorPoint(source->getAnchorPoint());
    m_pCopyBtn->setGlobalZOrder(11);
    ShowArrow(m_pCopyBtn);
}

// --- the tips

void BTHem_GuideLayer::AllowTipTap() {
    m_pTipTapBtn->setVisible(true);
    m_pTipTapBtn->setTouchEnabled(true);
    m_pTapHint->setVisible(true);
}

void BTHem_GuideLayer::ShowTipBeforeGameByStep() {
    enum Tip { kWelcome, kPreSpot, kBonusSpot, kRaiseSpot, kLetsPlay, kDone };
    constexpr int kFirstTipLine = 9;
    constexpr Vec2 kBubbles[] = {{0, 110}, {0, 250}, {200, 250}, {0, 200}, {0, 110}};
    const int tip = m_iTipStep++;
    switch (tip) {
        case kWelcome: break;
        case kPreSpot: ShowTipSprByType(kAtPreBet, {-2, -3}); break;
        case kBonusSpot: ShowTipSprByType(kAtBonusBet, {-13, -3}); break;
        case kRaiseSpot:
            BTHem_BonusRuleLayer::GetInstance()->ShowRuleAni(false);
            ShowTipSprByType(kAtRaise, {13, -20});
            break;
        case kLetsPlay: MoveVeilTo(this); break;
        case kDone:
            m_pTipTapBtn->setVisible(false);
            m_pTapHint->setVisible(false);
            HideBubble(false);
            return SendBetServer(kRoundStake);
        default: return;
    }
    ShowBubble(kFirstTipLine + tip, kBubbles[tip]);
    if (tip > kBonusSpot) return AllowTipTap();

    if (tip < kBonusSpot) m_pBubble->stopAllActions();
    m_pBubble->runAction(Sequence::create(DelayTime::create(0.3f), FadeIn::create(kGuideFadeSeconds),
                                          CallFunc::create([this, tip] {
                                              AllowTipTap();
                                              if (tip == kBonusSpot)
                                                  BTHem_BonusRuleLayer::GetInstance()->ShowRuleAni(true);
                                          })));
}

// --- once more, or to the real table

void BTHem_GuideLayer::ShowChoiceBtn() {
    constexpr int kChoiceLine = 18, kAgainLine = 19, kFinishLine = 20;
    ShowBubble(kChoiceLine, {0, 80});
    const Size size = m_pBubble->getContentSize();
    const float middle = size.width / 2 + 60;
    m_pBubbleText->setPosition(middle, size.height - 40 - MiddleOf(*m_pBubbleText).y);
    m_pChoice = PutAt(m_pBubble, Node::create(), {middle, -40});
    AddChoiceBtn("btnAgain", "VK_jjdz_game_btn3.png", kAgainLine, {168, 44, 11}, {244, 189, 35}, -1,
                 [this] { ShowTipBeforeGameByStep(); });
    AddChoiceBtn("btnFinish", "VK_jjdz_game_btn1.png", kFinishLine, {33, 109, 18}, {118, 208, 63}, 1,
                 [] { View().PlayerGuide(false); });
}

void BTHem_GuideLayer::AddChoiceBtn(const std::string& name, const std::string& frame, int line,
                                    const Color3B& color, const Color3B& outline, float side, Then onClick) {
    ui::Button* button =
        PutButton(m_pChoice, name, frame, "", {140 * side, 0}, [this, onClick = std::move(onClick)] {
            ResetToBegin();
            onClick();
        });
    AddText(button, BTHem_Tool::GetTextString(line), {kGuideFontSize, color, kBold, kMiddle, outline},
            MiddleOf(*button));
}

}  // namespace ns_bouns_them_qv_game
