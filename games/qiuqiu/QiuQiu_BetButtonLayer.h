// The buttons at the lower edge with which the player bets.
#pragma once

#include <array>
#include <functional>
#include <optional>

#include "framework/PZGameLayer.h"
#include "games/qiuqiu/QiuQiu_ChooseRaiseMoneyLayer.h"

namespace ns_qiuqiu_qv_game {

enum BetButton { kBtnCall, kBtnRaise, kBtnAllIn, kBtnCheck, kBtnFold };
// What the player chooses before his turn.
enum PreBet { kNoPreBet = -1, kPreCheckOrFold, kPreCheck, kPreCallAny, kPreCall };

// In his turn it shows three buttons, between turns three boxes. It checks no amounts. Where another item has
// taken a place, clicks are for the one that was there, and count for nothing.
class QiuQiu_BetButtonLayer : public PZGameLayer {
public:
    using CallBack = std::function<void(BetButton button, int64_t amount)>;

    void SetCallBackInfo(CallBack callBack) { m_fnCallBack = std::move(callBack); }
    void onEnter() override;

    void ShowBet(bool onlyAllIn, int64_t toCall, int64_t allIn, int64_t leastRaise, int64_t stake);
    // Another amount to call drops a choice that depends on it.
    void ShowPreBet(int64_t toCall);
    // `clears` forgets what he has chosen.
    void HideAllBtn(bool clears);
    void ClearAllPreBetSelected() { Select(kNoPreBet); }
    PreBet GetPreBetSelected() const;

private:
    void AddButtons();
    void AddBoxes();
    using Row = std::array<ui::Widget*, 3>;
    void ShowRow(const Row& items, bool slides);
    void GuardPlaces(const Row& items);
    bool IsGuarded(const ui::Widget* item) const;
    void Select(PreBet choice);
    void ShowRaising(bool isChoosing);
    void OnBtn(BetButton button);
    void OpenRaiseDialog();
    void CallBackShowCurRaiseMoney(QiuQiu_ChooseRaiseMoneyLayer::Report report, int64_t amount);

    CallBack m_fnCallBack;
    int64_t m_llCallMoney = 0, m_llAllInMoney = 0, m_llMinRaiseMoney = 0, m_llBaseMoney = 0;
    int64_t m_llCurRaiseMoney = 0, m_llPreBetCallMoney = 0;
    std::array<RefPtr<ui::Button>, 5> m_buttons;  // by BetButton
    std::array<RefPtr<ui::CheckBox>, 4> m_boxes;  // by PreBet
    struct Place {
        ui::Widget* item = nullptr;                  // the last one there
        int64_t llLastSeen = 0, llGuardedUntil = 0;  // as GetTime tells it
    };
    std::array<Place, 3> m_places;  // of the row
    RefPtr<Sprite> m_pPanel, m_pTick, m_pRaiseCaption;
    RefPtr<Label> m_pCallAmount, m_pPreCallAmount;
    std::vector<RefPtr<Sprite>> m_shadows;
};

}  // namespace ns_qiuqiu_qv_game
