// The pop-up for a prize of the sign-in wheel or of the paid one.
#pragma once

#include "common/award/AwardWindow.h"
#include "framework/WeakListener.h"
#include "lobby/news/wheel/WheelPrizes.h"

// The wheel that has been spun. It hears one of the two, once.
class IWheelAwardOwner {
public:
    virtual ~IWheelAwardOwner() = default;
    // The player takes the prize; see BookWheelPrize.
    virtual void CallBackGetAward(int type, int64_t amount) = 0;
    // He wants to go where it can be used.
    virtual void CallBackGotoUserProp(int type) = 0;
};

// Props count as soon as it's on stage; all other prizes are for the owner to book. It goes once the owner
// has been told.
class WheelSign_AniAwardMoney : public AwardWindow {
public:
    static constexpr const char* kName = "AniAwardMoney";

    // Opens one over the wheel's window.
    static WheelSign_AniAwardMoney* Show(Node* window, int type, int64_t amount, IWheelAwardOwner* owner);
    // The type is a WheelPrizeType.
    void initAnidAwardMoney(int type, int64_t amount, IWheelAwardOwner* owner);

private:
    struct Look;
    static const Look& FindLook(int type);

    void Build() override;
    void AddPrizeTips(int text);
    void AddActivityTips();
    void AddUseButton(float confirmY);
    void CallBackAniStart(const Look& look);
    void CallBackShowOther();
    void OnBtnConfirm();
    void OnBtnConfirmUserProp();

    int m_iType = 0;
    int64_t m_llAmount = 0;
    WeakListener<IWheelAwardOwner> m_pOwner;
};
