#include "slots/families/multipliers/Slot_MultiplierFrame.h"

#include <algorithm>

#include "app/BaseGlobal.h"
#include "common/MoneyText.h"
#include "common/pieces/Texts.h"
#include "framework/RunLater.h"
#include "slots/families/multipliers/Slot_MultiplierMainUILayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

static void PlayRowSound(const std::string& sound) {
    if (!sound.empty()) Slot_BaseSound::PlayEffectSound(sound);
}

Slot_MultiplierFrame::Slot_MultiplierFrame(Slot_BaseMainUILayer* screen, MultiplierRowStyle style)
    : Slot_BaseFrameUILayer(screen), m_row(std::move(style)) {}

// --- the row

void Slot_MultiplierFrame::AddRowTo(Node* node) {
    m_pMultipleNode = node;
    node->setCascadeOpacityEnabled(true);
    node->setVisible(false);
    m_pMoneyLabel = AddToRow("0", "score");
}

Label* Slot_MultiplierFrame::AddToRow(const std::string& text, const std::string& name) {
    return PutAt(m_pMultipleNode.get(), CreateDigits(m_row.font, text, {.scale = m_row.scale}), {}, 0, name);
}

Label* Slot_MultiplierFrame::AddTimes() {
    m_pMultipleNode->removeChildByName(kTimesLabel);
    return AddToRow(m_row.times, kTimesLabel);
}

Label* Slot_MultiplierFrame::AddComingMultiple(int value) {
    if (m_llShowWinMoney == 0) ShowMoney(0);  // not the win of an earlier spin
    return AddToRow(std::to_string(AddAmount(m_iMultiple, value)));
}

void Slot_MultiplierFrame::SetNodeMiddle(Node* times, Node* multiple) {
    const auto widthOf = [this](const Node* node) { return node->getContentSize().width * m_row.scale; };
    float x = -(widthOf(m_pMoneyLabel.get()) + widthOf(times) + widthOf(multiple)) / 2;
    for (Node* node : {static_cast<Node*>(m_pMoneyLabel.get()), times, multiple}) {
        node->setPosition(x + widthOf(node) / 2, 0);
        x += widthOf(node);
    }
}

// --- the win

void Slot_MultiplierFrame::SetWinMoney(int64_t win, float seconds) {
    m_llShowWinMoney = 0;
    SetAddMoney(std::max<int64_t>(win, 0), seconds);
}

void Slot_MultiplierFrame::SetAddMoney(int64_t amount, float seconds) {
    ShowWinPanel(amount != 0);
    if (amount == 0) {
        m_llShowWinMoney = 0;
        return unscheduleUpdate();
    }
    const int64_t sum = std::min(AddAmount(m_llShowWinMoney, std::max<int64_t>(amount, 0)), MaxWin());
    m_count = {std::exchange(m_llShowWinMoney, sum), sum, seconds};
    scheduleUpdate();
    update(0);
}

void Slot_MultiplierFrame::SetKuangVisiAble() {
    ShowMoney(m_llShowWinMoney);
    ShowWinPanel(true);
}

void Slot_MultiplierFrame::update(float seconds) {
    if (m_count.Step(seconds)) unscheduleUpdate();
    ShowMoney(m_count.Shown());
}

void Slot_MultiplierFrame::ShowMoney(int64_t money) {
    m_pMoneyLabel->setString(BaseGlobal::GetMonyString(money, kGrouped));
}

// --- the multiplier

Vec2 Slot_MultiplierFrame::MiddleOfMultiple(int value) {
    if (value < 1) return {};
    const Vec2 winPlace = m_pMoneyLabel->getPosition();
    Node *times = AddToRow(m_row.times), *multiple = AddComingMultiple(value);
    SetNodeMiddle(times, multiple);
    const Vec2 place = multiple->getPosition();
    times->removeFromParent();
    multiple->removeFromParent();
    m_pMoneyLabel->setPosition(winPlace);
    return place;
}

// For the first value the win steps aside only when that is near.
Vec2 Slot_MultiplierFrame::MakeRoomForMultiple(int value) {
    constexpr float kUntilNear = 0.8f;
    if (value < 1) return {};
    const bool isFirst = !m_pMultipleNode->getChildByName(kTimesLabel);
    Node *times = AddTimes(), *multiple = AddComingMultiple(value);
    SetNodeMiddle(times, multiple);
    const Vec2 edge = multiple->getPosition() - Vec2(multiple->getContentSize().width * m_row.scale / 2, 0);
    multiple->removeFromParent();
    if (!isFirst) return edge;
    m_pMoneyLabel->runAction(
        Sequence::create(DelayTime::create(kUntilNear), Place::create(m_pMoneyLabel->getPosition())));
    m_pMoneyLabel->setPosition(0, 0);
    times->setVisible(false);
    times->runAction(Sequence::create(DelayTime::create(kUntilNear), Show::create()));
    return edge;
}

void Slot_MultiplierFrame::SetMultiple(int value, Turn turn) {
    ShowWinPanel(true);
    PlayRowSound(m_row.arrival.sound);
    const bool begins = turn == kFirst || turn == kOnly;
    m_iMultiple = begins ? value : AddAmount(m_iMultiple, value);
    auto* multiple = m_pMultipleNode->child<Label>(kMultipleLabel);
    if (!multiple) multiple = AddToRow({}, kMultipleLabel);
    multiple->setString(std::to_string(m_iMultiple));
    if (begins || m_row.staysCentred) SetNodeMiddle(AddTimes(), multiple);
    ShowArrival(multiple);
    if (turn == kLast || turn == kOnly) Merge();
}

void Slot_MultiplierFrame::ShowArrival(Node* multiple) {
    const MultiplierRowStyle::Arrival& look = m_row.arrival;
    if (!look.skeleton.empty())
        RemoveAfter(AddSkeleton(m_pMultipleNode.get(), look.skeleton, {look.clip}, multiple->getPosition()),
                    look.flash);
    if (look.from) multiple->setScale(*look.from);
    multiple->runAction(
        Sequence::create(ScaleTo::create(look.there, look.via), ScaleTo::create(look.back, m_row.scale)));
}

void Slot_MultiplierFrame::Merge() {
    OnMerge();
    m_llShowWinMoney = LimitProduct(SlotProduct<int64_t>(m_llShowWinMoney, m_iMultiple));
    RunLater(this, m_row.merge.delay, [this, multiple = m_iMultiple] { MoveTogether(multiple); });
    scheduleOnce(&Slot_MultiplierFrame::NextFrameBonusFly, m_row.merge.report);
}

void Slot_MultiplierFrame::MoveTogether(int multiple) {
    constexpr float kSwelling = 0.15f;
    const MultiplierRowStyle::Merge& look = m_row.merge;
    const auto toMiddle = [&](float seconds) -> ActionInterval* {
        auto* way = MoveTo::create(seconds, Vec2());
        if (look.easesBySine) return EaseSineOut::create(way);
        return EaseOut::create(way, look.easeRate);
    };
    const auto showProduct = [this, multiple] {
        ShowMoney(m_llShowWinMoney);
        PlayRowSound(m_row.merge.productSound);
        OnMerged(multiple);
    };
    PlayRowSound(look.moveSound);
    m_pMoneyLabel->runAction(
        Sequence::create(toMiddle(look.winMoves), DelayTime::create(look.rest), CallFunc::create(showProduct),
                         ScaleTo::create(kSwelling, look.swell), ScaleTo::create(kSwelling, m_row.scale)));
    m_pMultipleNode->removeChildByName(kTimesLabel);
    if (Node* label = m_pMultipleNode->getChildByName(kMultipleLabel))
        label->runAction(Sequence::create(toMiddle(look.multipleMoves), DelayTime::create(look.multipleRests),
                                          RemoveSelf::create()));
}

void Slot_MultiplierFrame::NextFrameBonusFly(float) {
    m_iMultiple = 0;
    if (m_pMainUILayer) static_cast<Slot_MultiplierMainUILayer*>(m_pMainUILayer.get())->CallBackBonusFlyEnd();
}

}  // namespace SLOTCOMMON_NS
