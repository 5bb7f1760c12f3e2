#include "games/holdem/BTHem_GameDearLayer.h"

#include "framework/RunLater.h"
#include "games/holdem/BTHem_GameView.h"
#include "games/holdem/cards/BTHem_DealCardLayer.h"

namespace ns_bouns_them_qv_game {

void BTHem_GameDearLayer::onEnter() {
    PZGameLayer::onEnter();
    m_pDealer = AddSkeleton(this, "vorn_heguan_EFF_jjdz", {}, AtMiddle({0, 180}));
    PutInvisibleButton(this, "btnDealer", {140, 140}, AtMiddle(kDealersHead),
                       [] { View().CallBackShowPlayerDetails(kDealerPlace); });
    PlayNormalAct();
}

// Whatever she waits for is an action of her skeleton.
void BTHem_GameDearLayer::Begin(Doing doing, float speed) {
    m_doing = doing;
    m_pDealer->stopAllActions();
    m_pDealer->setTimeScale(speed);
}

void BTHem_GameDearLayer::DealCard(int count) {
    if (count < 1) return StopDealing();
    const float speed = count == 1 ? 1.6f : 2.1f;
    Begin(Doing::Dealing, speed);
    Throw(speed);
}

void BTHem_GameDearLayer::Throw(float speed) {
    constexpr float kLetsGo = 0.3f, kLooksAtDeck = 0.4f, kWholeThrow = 0.7f;
    const auto next = [this, speed] {
        if (m_doing == Doing::Dealing) Throw(speed);
    };
    PlayOnce(m_pDealer, "fp", next, kWholeThrow / speed);
    RunLater(m_pDealer, kLetsGo / speed, [] { BTHem_DealCardLayer::GetInstance()->CardFly(); });
    RunLater(m_pDealer, kLooksAtDeck / speed, [this] {
        if (BTHem_DealCardLayer::GetInstance()->IsDealCardEnd()) PlayNormalAct();
    });
}

void BTHem_GameDearLayer::StopDealing() {
    if (m_doing == Doing::Dealing) PlayNormalAct();
}

void BTHem_GameDearLayer::PlayNormalAct() {
    constexpr float kBlinkSeconds = 5;
    Begin(Doing::Nothing, 1);
    PlayMotion(m_pDealer, {.loop = "loop"});
    RunLater(m_pDealer, kBlinkSeconds, [this] { PlayEyeAct(); });
}

void BTHem_GameDearLayer::PlayGesture(const char* animation, float seconds) {
    if (m_doing != Doing::Nothing) return;
    Begin(Doing::Gesture, 1);
    PlayMotion(m_pDealer, {animation});
    RunLater(m_pDealer, seconds, [this] { PlayNormalAct(); });
}

}  // namespace ns_bouns_them_qv_game
