// The choice of how many coins the player brings to the table.
#pragma once

#include <functional>

#include "common/IGameBaseCallBack.h"
#include "framework/PZGameLayer.h"
#include "games/qiuqiu/AmountSlider.h"
#include "games/qiuqiu/QiuQiuTable.h"

namespace ns_qiuqiu_qv_game {

// A modal dialog, which removes itself when he has chosen or closes it. It stores whether the table may take
// in again by itself.
class QiuQiu_ChooseTakeInMoneyLayer : public PZGameLayer, public IGameBaseCallBack {
public:
    // The shop's button reports -1, and the dialog stays behind the shop.
    using CallBack = std::function<void(int64_t amount, bool isAuto)>;

    // As he has ticked it last.
    static bool IsAutoChosen(bool ifNeverAsked);

    // Both before it enters.
    void SetInfos(int64_t least, int64_t most, int64_t start, bool isAuto);
    void SetCallBackInfo(CallBack callBack) { m_fnCallBack = std::move(callBack); }
    void onEnter() override;
    // Shows the player's coins anew, and raises an amount that was too small for the room.
    void CallBackRefreshMoney(int64_t) override;

private:
    // -1 is the lower one, at the left.
    void AddLimit(float side, const std::string& text);
    void AddAutoChoice();
    // The last step that the player's coins allow.
    int OwnStep() const;
    // The knob follows.
    void Choose(int64_t amount);
    void CallBackSliderEvent();
    void OnBtnMinus();
    void OnBtnPlus();
    void OnBtnConfirm();
    void OnBtnClose();
    void OnBtnShop();

    AmountBand m_band{619, 9381};
    int64_t m_llCurMoney = 0;
    bool m_bAutoMoney = false;
    CallBack m_fnCallBack;
    RefPtr<Label> m_pAmount, m_pCoinsCaption, m_pCoins;
    RefPtr<ui::Slider> m_pSlider;
};

}  // namespace ns_qiuqiu_qv_game
