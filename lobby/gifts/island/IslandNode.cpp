#include "lobby/gifts/island/IslandNode.h"

#include "common/pieces/Pieces.h"
#include "framework/RunLater.h"
#include "lobby/gifts/island/IslandAwards.h"
#include "lobby/logic/models/VK_QvIslandModel.h"

constexpr const char *kIslandLock = "pLockAni", *kIslandLight = "pWaitLightAni";

ExSkeletonAnimation* IslandNode::AddEffect(Node* parent, const char* name, const std::string& once,
                                           const std::string& loop, const Vec2& place) {
    ExSkeletonAnimation* effect = CreateSkeleton("vorn_zjm_EFF_HDXB", {once, loop});
    effect->setName(name);
    return PutAt(parent, effect, place);
}

IslandNode::IslandNode(const std::string& awards, int state, bool isLast, Node* caption,
                       std::function<void()> tapped)
    : m_isLast(isLast) {
    setCascadeOpacityEnabled(true);
    AddEffect(this, "pIConAniDi", {}, isLast ? "dd_idle" : "xd_idle");
    m_pAwards = AddGroup(this);
    m_pAwards->setName("pRewardNode");
    m_pAwards->setCascadeColorEnabled(true);
    AddRewardInfoByConf(m_pAwards, awards, isLast ? kOnLastIsland : kOnIsland);
    if (state == kIslandClaimed) {
        m_pAwards->setColor(kGrey);
        AddFlag({});
        return;
    }
    AddButton(caption, std::move(tapped));
    if (state == kIslandOpen)
        ShowOpen("xd_idle_u");
    else
        AddEffect(m_pButton.get(), kIslandLock, {}, "lock_cl", {18, 23});
}

// The island above the button takes taps too.
void IslandNode::AddButton(Node* caption, std::function<void()> tapped) {
    Sprite* button = AddFrame(this, "HDXB_zy_btn.png", {0, -123}, {.name = "pBottomInfo"});
    if (caption) button->addChild(caption);
    ui::Button* area =
        CreateEmptyButton({button->getContentSize().width, 250}, "pBtnClaim", std::move(tapped));
    PutAt(button, area)->setAnchorPoint(kLowerLeft);
    m_pButton = button;
}

void IslandNode::ShowOpen(const char* light) {
    if (!m_pButton) return;
    AddEffect(m_pButton.get(), "pBtnLightAni", {}, "btn_sg", MiddleOf(*m_pButton.get()));
    AddEffect(this, kIslandLight, {}, light);
}

void IslandNode::AddFlag(const std::string& entrance) {
    AddEffect(this, "pCompleteFlag", entrance, "flag_idle", {0, -30});
}

void IslandNode::ShowItemCompeleAni() {
    if (m_pButton) m_pButton->removeFromParent();
    removeChildByName(kIslandLight);
    AddFlag("flag_cx");
    RunLater(this, 0.33f, [this] { m_pAwards->setColor(kGrey); });
}

void IslandNode::ShowItemUnLockAni() {
    AddEffect(this, "pUnLockAniDi", m_isLast ? "dd_js" : "xd_js", {});
    if (auto* lock = find<SkeletonAnimation>(kIslandLock)) lock->setAnimation(0, "lock_op", false);
    RunLater(this, 1, [this] { ShowOpen(m_isLast ? "dd_idle_u" : "xd_idle_u"); });
}
