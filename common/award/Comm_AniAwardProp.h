// The pop-up for items.
#pragma once

#include <array>
#include <string>

#include "common/IGameBaseCallBack.h"
#include "common/award/AwardWindow.h"
#include "framework/WeakListener.h"

// Up to four items side by side. The host hears of the first one when the player confirms, or after a time.
class Comm_AniAwardProp : public AwardWindow {
public:
    // Above 0 seconds there's no button to confirm. The host gets `extra` back.
    void initAnidAwardMoney(int prop, int64_t amount, IGameBaseCallBack* callBack, int autoSeconds = 0,
                            int extra = 0);
    // Three more, 0 for none.
    void initAniAwardPropEx(int prop2, int64_t amount2, int prop3, int64_t amount3, int prop4,
                            int64_t amount4);
    // What the item kFeatureCard looks like from now on, in all such pop-ups.
    static void initAniAwardPropFeatureCard(int card, int game, int64_t count, int64_t bet);
    static constexpr int kFeatureCard = 99999;

    // --- to be set before it enters
    int m_iNoTips = 0;
    // 2 offers to use the item at once: that posts the event "COMM_AWARD_PROP_USE", and the host isn't told.
    int m_iBtnMode = 0;
    std::string m_strTips;

    // The flash with an item and its amount: a PropId, or another that the table of items has.
    static Node* createAniNode(int prop, int64_t amount);

private:
    struct Slot {
        int prop = 0;
        int64_t amount = 0;
    };

    void Build() override;
    void OnBtnConfirm();
    void OnBtnUse();

    std::array<Slot, 4> m_slots;
    WeakListener<IGameBaseCallBack> m_pCallBack;
    int m_iAutoTime = 0, m_iPropExtra = 0;
};
