#include "lobby/union/tasks/VK_QvUnionBoxTaskItem.h"

#include "lobby/union/UnionParts.h"

using namespace unions;

static constexpr Vec2 kBoxStatePlace = {0, -50};

void VK_QvUnionBoxTaskItem::Build() {
    AddFrame(this, "VK_prop_05.png", {0, 150});
    AddFrame(this, "VK_gh_ghbx_dz.png", {0, 91});
    AddText(this, FormatText("x%d", m_Box.iPrizeNum), {30, {255, 246, 174}, kBold}, {0, 48});
    if (Union().iUnionPoints < m_Box.iUnionScore) return AddLock();
    if (m_Box.iGetFlag < 1) return AddClaimButton();
    AddFrame(this, kClaimedMark, kBoxStatePlace);
}

void VK_QvUnionBoxTaskItem::AddLock() {
    constexpr int kOpensAtText = 597;
    constexpr TextLook kViolet = {20, {210, 144, 255}};
    AddText(this, LobbyText(kOpensAtText), {20, {194, 67, 99}}, {0, -19});
    AddText(this, LobbyText(kUnionPointsText), kViolet, {0, -42});
    AddFrame(this, "VK_gh_icon_ghjf_s.png", {-23, -67});
    AddText(this, std::to_string(m_Box.iUnionScore), kViolet, {16, -67});
}

void VK_QvUnionBoxTaskItem::AddClaimButton() {
    Node* button = AddTouchable(this, kGreenButton, "BtnClaim", kBoxStatePlace,
                                WithClick([this] { onBtnGetBoxReward(); }));
    button->setScale(0.6f);
    button->setCascadeColorEnabled(true);
    AddFrame(button, "VK_gh_icon_grjf.png", {50, 37});
    PutAt(button, ComMethod::CreateButtonTTF(std::to_string(m_Box.iSelfScore), 40, kCaptionGreen),
          MiddleOf(*button) + Vec2(20, 0));
    if (Union().iSelfPoints < m_Box.iSelfScore) button->setColor(kGreyedOut);
}

void VK_QvUnionBoxTaskItem::onBtnGetBoxReward() {
    LogStep(kClaimsBox,
            {User().iUnionID, Union().iSelfPoints, m_Box.iSelfScore, std::to_string(m_Box.iBoxID)});
    Claim();
}
