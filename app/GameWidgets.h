// What games tell the lobby's widgets that lie beside them. Higher rooms make these, see Windows.
#pragma once

#include "app/net/GameProtocol.h"
#include "framework/WeakListener.h"

// A bar or banner that shows what the server tells everybody.
class INoticeBar {
public:
    virtual ~INoticeBar() = default;
    // The whole message.
    virtual void ShowNotice(Bytes message) = 0;
};

// The icons in the column of activities, which CheckCanShowAct is asked about. Slot games have a column and
// numbers of their own.
enum ColumnIcon : int32_t { kColumnFallBox = 0, kColumnCoinRace = 1, kColumnTask = 2, kColumnTaskWheel = 3 };

// The column of activities.
class IActivityColumn {
public:
    virtual ~IActivityColumn() = default;
    virtual void SetTask(const ActGameBaseTaskInfoMsg& task) {}
    // For a rise in the race for coins: 7 by some ranks, 8 by many.
    virtual void upCoinRankLevelPlayeAni(int kind) {}
    // 2 shows it.
    virtual void hideOrShowBg(int state) {}
};

// The bubble beside the column, a child of the game by this name.
class IActivityTips {
public:
    static constexpr const char* kName = "pGameActInfo";
    virtual ~IActivityTips() = default;
    // A whole message of the type kGameTaskTips.
    virtual void SetActTips(Bytes message) {}
    virtual void OnBtnActInfo() {}
};

// The small ranking of the race for coins, likewise.
class ICoinRankPanel {
public:
    static constexpr const char* kName = "pQvCoinRankInGameLayer";
    virtual ~ICoinRankPanel() = default;
    // Side 0 is the left one.
    virtual void ChangeState(int side, float y) {}
    virtual void ShowMiniCoinRankLayer() {}
    virtual void HideMiniCoinRankLayer() {}
    virtual bool IsOpen() const { return false; }
    // There are new ranks; the change is a CoinRace::RankChange.
    virtual void CallBackRefreshUI(int change) {}
};

// The data of the event by which a column of activities tells where that panel belongs.
struct CoinRankPlace {
    static constexpr const char* kEvent = "RESET_COIN_RANK_IN_GAME_POS";
    int32_t side = 0;
    float y = 0;
};

// The data of the event by which a panel without a host asks for what CallBackCoinRankCommon does.
struct ActivityColumnShow {
    static constexpr const char* kEvent = "SET_COMMON_ACTIVITY_SHOW";
    enum Kind : int32_t { kAlways = 1, kWhileRanksAreOpen = 2 };
    enum State : int32_t { kHide = 1, kShow = 2 };
    int32_t kind = kAlways;
    int32_t state = kShow;
};

// The window of the box that falls from the sky.
class IFallBoxWindow {
public:
    static inline WeakListener<IFallBoxWindow> shared;
    virtual ~IFallBoxWindow() = default;
    virtual void ShowBoxUI(bool show) {}
};

// The icon of the task with a time limit.
class ITimeLimitIcon {
public:
    static inline WeakListener<ITimeLimitIcon> shared;
    virtual ~ITimeLimitIcon() = default;
    virtual void ShowIconAni() {}
};

// The child of a game that is such a widget and on stage, or null.
template <class Widget>
Widget* FindWidget(const Node& game) {
    Node* child = game.getChildByName(Widget::kName);
    return child && child->isRunning() ? dynamic_cast<Widget*>(child) : nullptr;
}
