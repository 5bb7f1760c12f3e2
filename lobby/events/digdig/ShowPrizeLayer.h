// Coins that dig-dig has paid.
#pragma once

#include <functional>

#include "common/IGameBaseCallBack.h"
#include "common/award/AwardWindow.h"
#include "framework/WeakListener.h"

// Once the player confirms, they fly into a bar with all that the activity has paid, and the host adds them
// to his own. Removing the page is left to `close`.
class ShowPrizeLayer : public AwardWindow {
public:
    ShowPrizeLayer(int64_t money, IGameBaseCallBack* host, std::function<void()> close)
        : m_llMoney(money), m_pHost(host), m_fnClose(std::move(close)) {}

private:
    void Build() override;
    void OnBtnConfirm();
    void AddCoinBar();
    void OnCoinsFly();
    void CountIn();
    void ShowTotal(int64_t total);

    const int64_t m_llMoney;
    const WeakListener<IGameBaseCallBack> m_pHost;
    const std::function<void()> m_fnClose;
    WeakRef<Label> m_pMoneyLabel;
    bool m_bCoinsFly = false;
};
