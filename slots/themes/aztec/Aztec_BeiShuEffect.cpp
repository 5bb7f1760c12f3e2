#include "slots/themes/aztec/Aztec_BeiShuEffect.h"

#include "common/pieces/Skeletons.h"
#include "framework/FormatText.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

static constexpr const char *kMultipleSkeleton = "eff_spine_aztec_beishu_x", *kHighlight = "pBeishu";
static constexpr Vec2 kMultipleRest{110, 30};
static constexpr int kRollTag = 1;

void Aztec_BeiShuEffect::onEnter() {
    PZGameLayer::onEnter();
    Node* window = ClippingRectangleNode::create({0, 0, 220, 60});
    window->setPosition(-110, -25);
    addChild(window);
    for (WeakRef<Label>* label : {&m_pNew, &m_pOld}) {
        *label = Label::createWithBMFont("aztc_bl_num.fnt", FormatText("x%d", m_iShown));
        (*label)->setPosition(kMultipleRest);
        window->addChild(label->get());
    }
    m_pNew->setName("multiple");
    m_pOld->setOpacity(0);
}

void Aztec_BeiShuEffect::ChangeAniBeiShu(int value, bool withSound) {
    constexpr float kRoll = 0.2f, kWay = 60;
    if (value == 0 || value == m_iShown) return;
    const bool rises = value > m_iShown;
    m_pOld->stopAllActions();
    m_pOld->setString(FormatText("x%d", std::exchange(m_iShown, value)));
    m_pOld->setOpacity(255);
    m_pOld->setPosition(kMultipleRest);
    m_pOld->runAction(rises ? static_cast<Action*>(MoveBy::create(kRoll, Vec2(0, -kWay)))
                            : FadeOut::create(0.1f));

    m_pNew->setString(FormatText("x%d", value));
    m_pNew->setPosition(kMultipleRest + Vec2(0, rises ? kWay : -kWay));
    Action* roll = Sequence::create(MoveTo::create(kRoll, kMultipleRest + Vec2(0, rises ? -5 : 2)),
                                    MoveTo::create(kRoll, kMultipleRest));
    roll->setTag(kRollTag);
    m_pNew->stopActionByTag(kRollTag);
    m_pNew->runAction(roll);
    scheduleOnce(&Aztec_BeiShuEffect::SetBetLoop, 2 * kRoll);
    if (!rises) return;
    if (withSound) Slot_BaseSound::PlayEffectSound("aztec_symbol_multi_add");
    scheduleOnce(&Aztec_BeiShuEffect::BaoZha, kRoll);
}

void Aztec_BeiShuEffect::BaoZha(float) { RemoveAfter(AddSkeleton(this, kMultipleSkeleton, {"eff"}), 0.7f); }

void Aztec_BeiShuEffect::SetBetLoop(float) {
    constexpr int kHigh = 10;
    Node* highlight = getChildByName(kHighlight);
    if (highlight && m_iShown >= kHigh) return;
    if (highlight) highlight->removeFromParent();
    m_pNew->stopAllActions();
    m_pNew->setPosition(kMultipleRest);
    m_pNew->setScale(1);
    if (m_iShown < kHigh) return;
    AddSkeleton(this, kMultipleSkeleton, {.loop = "xz_highly"}, {}, -1)->setName(kHighlight);
    m_pNew->runAction(
        RepeatForever::create(Sequence::create(ScaleTo::create(0.5f, 1.2f), ScaleTo::create(0.5f, 1))));
}

}  // namespace SLOTCOMMON_NS
