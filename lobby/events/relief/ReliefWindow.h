// What the windows that offer more than the relief have in common.
#pragma once

#include <string>
#include <vector>

#include "common/IGameBaseCallBack.h"
#include "common/award/AwardWindow.h"
#include "framework/WeakListener.h"

// Shows the coins that were given, with a cross to leave it at that.
class ReliefWindow : public AwardWindow {
public:
    // Before it enters.
    void initAnidAwardMoney(int kind, int64_t amount, IGameBaseCallBack* host);
    void addUserName(const std::vector<std::string>& names) { m_vcUserName = names; }

    // The host hears that there is nothing more.
    void OnBtnConfirm();

protected:
    static constexpr Vec2 kOfferPlace = {0, -218};

    // The button, which is at kOfferPlace then.
    void AddOffer(ui::Button* button);
    void RefreshAward(float x);
    // The host is to fetch what was earned.
    void Earn();

    int64_t m_llAmount = 0;
    WeakListener<IGameBaseCallBack> m_pCallBack;

private:
    void Build() final;
    virtual void BuildOffer() = 0;
    void AddComing(ui::Button* button, const Vec2& place);

    int m_iKind = 0;
    std::vector<std::string> m_vcUserName;
};
