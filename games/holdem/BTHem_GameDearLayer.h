// The dealer.
#pragma once

#include "framework/PZGameLayer.h"
#include "games/holdem/BTHem_Tool.h"

namespace ns_bouns_them_qv_game {

// She blinks now and then, and throws the cards that the dealing layer has ready.
class BTHem_GameDearLayer : public PZGameLayer, Registered<BTHem_GameDearLayer> {
public:
    BTHem_GameDearLayer() : Registered(this) {}
    static BTHem_GameDearLayer* GetInstance() { return NewestOrNew(); }
    void onEnter() override;

    // So many throws, in place of those that she's still to make.
    void DealCard(int count);
    void StopDealing();
    void PlayEyeAct() { PlayGesture("zy", 0.37f); }
    void PlayKissAct() { PlayGesture("fw", 0.9f); }

private:
    enum class Doing { Nothing, Gesture, Dealing };

    void Throw(float speed);
    void PlayNormalAct();
    void PlayGesture(const char* animation, float seconds);
    void Begin(Doing doing, float speed);

    RefPtr<SkeletonAnimation> m_pDealer;
    Doing m_doing = Doing::Nothing;
};

}  // namespace ns_bouns_them_qv_game
