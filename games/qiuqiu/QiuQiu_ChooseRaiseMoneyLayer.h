// The choice of a raise, above its button.
#pragma once

#include <array>
#include <functional>
#include <vector>

#include "framework/PZGameLayer.h"
#include "games/qiuqiu/AmountSlider.h"
#include "games/qiuqiu/QiuQiuTable.h"

namespace ns_qiuqiu_qv_game {

// An upright slider that looks like a stack of chips, and buttons that raise by a multiple of the stake. A
// touch beside it closes it.
class QiuQiu_ChooseRaiseMoneyLayer : public PZGameLayer {
public:
    enum Report { kClosed, kChanged, kQuickRaise };
    using CallBack = std::function<void(Report report, int64_t amount)>;

    // For all dialogs. 0 ends the list; an empty list is the usual one.
    static void SetQuickMul(int index, int multiple);

    // Both before it enters. Amounts are what the player puts in, the call included.
    void SetInfos(int64_t least, int64_t allIn, int64_t stake, int64_t toCall);
    void SetCallBackInfo(CallBack callBack) { m_fnCallBack = std::move(callBack); }
    void onEnter() override;
    void onTouchEnded(Touch* touch, Event* event) override;

    void SliderToMoney(int64_t amount);

private:
    void AddArrows();
    void AddChips();
    void AddQuickButton(int index, int multiple);
    void CallBackSliderEvent();
    void RefreshShowCurMoney();
    void Tell(Report report, int64_t amount);

    static inline std::array<int, kQuickRaises> m_iQuickMul{};

    AmountBand m_band{906, 9094};
    int64_t m_llBaseMoney = 0, m_llCallMoney = 0, m_llCurRaiseMoney = 0;
    CallBack m_fnCallBack;
    RefPtr<Sprite> m_pBackground;
    RefPtr<ui::Slider> m_pSlider;
    RefPtr<Label> m_pAmount;
    std::vector<RefPtr<Sprite>> m_chips;
};

}  // namespace ns_qiuqiu_qv_game
