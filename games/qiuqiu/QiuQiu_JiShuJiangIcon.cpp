#include "games/qiuqiu/QiuQiu_JiShuJiangIcon.h"

#include <algorithm>

#include "common/animation/AniSingleSpine.h"
#include "common/hooks/ItemHooks.h"
#include "games/qiuqiu/QiuQiu_AniJiShuJiang.h"
#include "games/table/TableParts.h"
#include "lobby/logic/VK_LogicLayer.h"

namespace ns_qiuqiu_qv_game {

namespace {

constexpr char kGrowthEffect[] = "upAni", kGrowthSkeleton[] = "eff_spine_yddmn_jsjl";
constexpr int kTipFadeAction = 11;

class QiuQiu_AniJiShuJiangUpAni : public AniSingleSpine {
public:
    QiuQiu_AniJiShuJiangUpAni() : AniSingleSpine(kGrowthSkeleton, 2) {}
};

}  // namespace

void QiuQiu_JiShuJiangIcon::onEnter() {
    constexpr char kMarks[] = "VZ_qiuqiu_jsjl_jdt2.png";
    PZGameLayer::onEnter();
    AddPlist("VK_QiuQiu_UI.plist");
    AddPlist("VK_QiuQiu_UI_2.plist");
    setCascadeOpacityEnabled(true);
    ui::Button* button = PutButton(this, "btnPrize", VK_LogicLayer::GetFileNameByIconType(kCardCounter), "",
                                   {}, [this] { ShowTipWord(true); });
    button->setZoomScale(0);
    m_pRing = AddRing("pgs", "VZ_qiuqiu_jsjl_jdt1.png", 1);
    m_pTip = AddGroup(this, {0, -MiddleOf(*button).y}, 1);
    m_pTip->setVisible(false);
    m_pTrail = AddRing("pgs_h", kMarks, 2);
    m_pTrail->setReverseDirection(true);
    m_pHead = AddRing("pgs_h2", kMarks, 3);
    m_pHead->setPercentage(10);
    m_pHead->setVisible(false);
    m_pPrize = AddDigits(this, "VZ_qiuqiu_jsjl_num.fnt", "", {0, -18}, {.kerning = -3, .z = 4});
}

ProgressTimer* QiuQiu_JiShuJiangIcon::AddRing(const std::string& name, const std::string& picture,
                                              int zOrder) {
    return PutAt(this, ProgressTimer::create(CreateFrame(picture)), {}, zOrder, name);
}

void QiuQiu_JiShuJiangIcon::SetInfos(int prize, const std::string& tip) {
    SetAwardNum(prize);
    SetTipWord(tip);
}

void QiuQiu_JiShuJiangIcon::SetAwardNum(int prize) {
    constexpr int kMostInFull = 10000;
    m_pPrize->setString(prize > kMostInFull ? Money(prize) : std::to_string(prize));
}

// --- the tip

void QiuQiu_JiShuJiangIcon::SetTipWord(const std::string& text) {
    ShowTipWord(false);
    m_pTip->removeAllChildren();
    if (text.empty()) return;
    Sprite* bubble = AddStretched(m_pTip, "VZ_rw_tips_bg.png", {}, {0, -10});
    Label* label = PutText(bubble, text, 22, {249, 225, 174});
    label->setMaxLineWidth(240);
    const float width = std::max(label->getContentSize().width + 40, 100.0f);
    bubble->setContentSize({width, label->getContentSize().height + 30});
    label->setPosition(MiddleOf(*bubble));

    const float room = Director::getInstance()->getWinSize().width - convertToWorldSpace({}).x - 10;
    bubble->setAnchorPoint({std::max(0.5f, 1 - room / width), 1});
    AddFrame(m_pTip, "VZ_rw_tips_bg2.png", {}, {.z = 1, .anchor = {0.5f, 0}})->setRotation(180);
}

void QiuQiu_JiShuJiangIcon::ShowTipWord(bool show) {
    m_pTip->setVisible(show);
    if (!show) return m_pTip->stopAllActions();
    if (m_pTip->getActionByTag(kTipFadeAction)) return;
    m_pTip->setOpacity(0);
    auto* bob = Sequence::create(MoveBy::create(0.5f, Vec2{0, -10}), MoveBy::create(0.5f, Vec2{0, 10}));
    m_pTip->runAction(Sequence::create(Repeat::create(bob, 4), Hide::create()));
    m_pTip->runAction(Sequence::create(FadeIn::create(0.5f), DelayTime::create(3), FadeOut::create(0.5f)))
        ->setTag(kTipFadeAction);
}

// --- the ring

void QiuQiu_JiShuJiangIcon::ShowPercent(float percent, bool animate) {
    constexpr float kSeconds = 0.3f, kGap = 0.2f;
    percent = std::clamp(percent, 0.0f, 100.0f);
    const float before = std::exchange(m_fPercent, percent);
    if (percent == before) return;
    const bool grows = animate && percent > before;
    removeChildByName(kGrowthEffect);
    if (grows) ShowGrowth();

    const float filled = percent == 100 ? 100 : std::max(percent - kGap, 0.0f), degrees = filled * 3.6f;
    m_pHead->setVisible(percent > 0);
    for (Node* ring : {m_pRing, m_pTrail, m_pHead}) ring->stopAllActions();
    for (ProgressTimer* ring : {m_pRing, m_pTrail}) {
        grows ? void(ring->runAction(ProgressTo::create(kSeconds, filled))) : ring->setPercentage(filled);
    }
    for (Node* marks : {m_pTrail, m_pHead}) {
        grows ? void(marks->runAction(RotateBy::create(kSeconds, degrees - marks->getRotation())))
              : marks->setRotation(degrees);
    }
}

void QiuQiu_JiShuJiangIcon::ShowGrowth() {
    if (m_fPercent < 100) return addChild(make<QiuQiu_AniJiShuJiangUpAni>(), 10, kGrowthEffect);
    PutAt(this, CreateSkeleton(kGrowthSkeleton, {0}), {}, 10, kGrowthEffect);
}

// --- the award

void QiuQiu_JiShuJiangIcon::ShowAward(int prize, float delay) {
    ShowTipWord(false);
    stopAllActions();
    runAction(Sequence::create(
        DelayTime::create(delay), MoveTo::create(kMoveSeconds, ScreenMiddle()),
        CallFunc::create([this, prize, home = getPosition()] { CallFuncShowAni(prize, home); })));
}

void QiuQiu_JiShuJiangIcon::CallFuncShowAni(int prize, const Vec2& home) {
    setVisible(false);
    setPosition(home);
    PutAt(getParent(), make<QiuQiu_AniJiShuJiang>(prize, m_pCallBack), ScreenMiddle(), 100, "prizeFeast");
    if (m_pCallBack) m_pCallBack->CallBackGameAni(kAniPrizeShown, prize);
}

}  // namespace ns_qiuqiu_qv_game
