#include "games/betting/missile/Missile_ResultLayer.h"

#include "framework/ModalMask.h"

namespace ns_brmissile {

void Missile_ResultLayer::onEnter() {
    constexpr int kSurvivedLine = 21;
    PZGameLayer::onEnter();
    m_pDark = AddModalMask(this);
    ExSkeletonAnimation* page = PutAt(this, MainSkeleton());
    Label* text = BigLabel(MissileText(kSurvivedLine), 28);
    text->setColor({231, 161, 25});
    AttachToSlot(page, "settle_text", text);
    AttachToSlot(page, "title", Sprite::createWithSpriteFrameName("VK_missile_victory_title.png"));
    AttachToSlot(page, "settle_num", CreateAmountRow());
    Start(page, "settle")->setEventListener([this](TrackEntry*, const std::string& event) {
        if (event == "num_reduce") CountWin();
        if (event == "out") Close();
    });
    const float seconds = SecondsOf(page, "settle");
    RunLater(this, seconds > 0 ? seconds : 2, [this] { Close(); });  // the art may lack the events
    Start(PutAt(this, MainSkeleton()), "settle_u");
}

Node* Missile_ResultLayer::CreateAmountRow() {
    Node* row = Node::create();
    row->setCascadeOpacityEnabled(true);
    m_pCoin = AddFrame(row, kCoinIcon);
    m_pCoin->setScale(0.7f);
    m_pAmount = PutLabel(row, BigLabel("", 40), {205, 51, 19}, {}, "roundWin");
    ShowAmount();
    return row;
}

void Missile_ResultLayer::ShowAmount() {
    m_pAmount->setString("+" + Money(m_llWin - m_moved.Shown(), 1));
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
    const auto close = [this] {
        Command(m_pCallBack, kResultClosed);
        removeFromParent();
    };
    m_pDark->runAction(Sequence::create(FadeOut::create(0.4f), CallFunc::create(close)));
}

}  // namespace ns_brmissile
