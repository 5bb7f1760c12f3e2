#include "games/betting/missile/Missile_ResultLayer.h"

#include "common/MoneyText.h"
#include "framework/ModalMask.h"

namespace ns_brmissile {

void Missile_ResultLayer::onEnter() {
    constexpr int kSurvivedLine = 21;
    PZGameLayer::onEnter();
    m_pDark = AddModalMask(this);
    ExSkeletonAnimation* page = AddSkeleton(this, kMainSkeleton, {});
    AttachToSlot(page, "settle_text", CreateText(MissileText(kSurvivedLine), {28, {231, 161, 25}, kMedium}));
    AttachToSlot(page, "title", CreateFrame("VK_missile_victory_title.png"));
    AttachToSlot(page, "settle_num", CreateAmountRow());
    page->setEventListener([this](TrackEntry*, const std::string& event) {
        if (event == "num_reduce") CountWin();
        if (event == "out") Close();
    });
    const float seconds = PlayMotion(page, {"settle"});
    RunLater(this, seconds > 0 ? seconds : 2, [this] { Close(); });  // the art may lack the events
    AddSkeleton(this, kMainSkeleton, {"settle_u"});
}

Node* Missile_ResultLayer::CreateAmountRow() {
    Node* row = Node::create();
    m_pCoin = AddFrame(row, kCoinIcon, {}, {.scale = 0.7f});
    m_pAmount = PutAt(row, CreateText("", {40, {205, 51, 19}, kMedium}), {}, 0, "roundWin");
    ShowAmount();
    return row;
}

void Missile_ResultLayer::ShowAmount() {
    m_pAmount->setString("+" + Money(m_llWin - m_moved.Shown(), kGrouped));
    ComMethod::BePlacedInTheMid2({m_pCoin, m_pAmount}, {});
}

void Missile_ResultLayer::update(float) { m_moved.Step() ? ShowAmount() : unscheduleUpdate(); }

void Missile_ResultLayer::CountWin() {
    if (std::exchange(m_bCounted, true)) return;
    m_moved.RunTo(m_llWin);
    scheduleUpdate();
    Command(m_pCallBack, kCountWin);
}

void Missile_ResultLayer::Close() {
    if (std::exchange(m_bClosing, true)) return;
    CountWin();
    // The view goes on when nothing covers it any more.
    const auto close = [this] {
        const ViewRef view = m_pCallBack;
        removeFromParent();
        Command(view, kResultClosed);
    };
    m_pDark->runAction(Sequence::create(FadeOut::create(0.4f), CallFunc::create(close)));
}

}  // namespace ns_brmissile
