// A treasure bowl fills with coins and shows the amount that was won.
#pragma once

#include "common/IGameBaseCallBack.h"
#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"

// Tells its host the award when the bowl is full, and goes.
class Comm_AniJuBaoPen : public PZGameLayer {
public:
    Comm_AniJuBaoPen(int id, int64_t amount, IGameBaseCallBack* callBack)
        : m_iID(id), m_llAmount(amount), m_pCallBack(callBack) {}
    static Comm_AniJuBaoPen* create(int id, int64_t amount, IGameBaseCallBack* callBack) {
        return make<Comm_AniJuBaoPen>(id, amount, callBack);
    }
    void onEnter() override;

private:
    void AddShade();
    void AddAmount();
    void CallBackSubAni(int id);

    int m_iID;
    int64_t m_llAmount;
    WeakListener<IGameBaseCallBack> m_pCallBack;
};
