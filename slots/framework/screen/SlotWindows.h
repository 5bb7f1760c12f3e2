// The windows of other rooms that slot screens open, and what the screens tell those that lie on them. Which
// room makes them doesn't matter here; while there is none, nothing opens.
#pragma once

#include <functional>
#include <string>

#include "app/ActivityColumnBase.h"
#include "app/GameWidgets.h"
#include "framework/PZGameLayer.h"
#include "framework/Windows.h"

namespace SLOTCOMMON_NS {

// Names for OpenSlotWindow, and what the request holds beside the host. The id is the game, if nothing else
// is said. Windows that the lobby opens too are in lobby/main/FeatureWindows.h.
namespace SlotWindow {
// --- of all games
inline constexpr const char* kActivityGuide = "activity_guide";   // text: its picture
inline constexpr const char* kCoinRankPanel = "coin_rank_panel";  // an ICoinRankPanel
inline constexpr const char* kVipNotice = "pIntoGameTips";        // an INoticeBar
inline constexpr const char* kPropBag = "slot_prop_bag";          // an ISlotPropBag; kind 1: before the shop

// --- of the slots' own effects
inline constexpr const char* kFreeGameWin = "slot_free_game_win";  // kind: its spins; amount: its coins
inline constexpr const char* kBigWin = "slot_big_win";       // kind: its level; amount; with the usual sounds
inline constexpr const char* kMaxWin = "slot_max_win";       // kind: its multiple; amount; text: its sound
inline constexpr const char* kFlyGold = "slot_fly_gold";     // id: the flight; kind: its animation
inline constexpr const char* kBulletins = "slot_bulletins";  // an ISlotBulletins
inline constexpr const char* kFlyFlag = "slot_fly_flag";     // an ISlotFlight
inline constexpr const char* kDropPropFlight =
    "slot_drop_prop";                                         // an ISlotFlight; id: the prop, kind: activity
inline constexpr const char* kBuyButton = "slot_buy_button";  // an ISlotBuyButton
inline constexpr const char* kBuyDialog = "slot_buy_dialog";  // an ISlotBuyDialog; kind: the offer
inline constexpr const char* kBetUnLock = "slot_bet_unlock";
inline constexpr const char* kPropBagWin = "slot_prop_bag_win";    // amount
inline constexpr const char* kTurboBet = "slot_turbo_bet";         // an ISlotTurboBet
inline constexpr const char* kActivityBar = "slot_activity_bar";   // an ISlotActivityBar
inline constexpr const char* kNewPlayerGuide = "slot_new_player";  // an ISlotNewPlayerGuide
inline constexpr const char* kGuideSymbol = "slot_guide_symbol";   // for that guide; kind is the symbol
inline constexpr const char* kReplayPanel = "slot_replay";         // an ISlotReplayPanel
inline constexpr const char* kBigWinHistory = "slot_history";
inline constexpr const char* kRanking = "slot_ranking";
}  // namespace SlotWindow

// A new window, which the caller adds. Null if there is none, or if it isn't of that class.
template <class Window = Node>
Window* OpenSlotWindow(const std::string& name, const WindowRequest& request = {}) {
    return dynamic_cast<Window*>(Windows::Open(name, request));
}

// The player's own list of big wins. Whoever keeps it puts in these functions at start-up.
struct SlotWinHistory {
    static constexpr int kMaxWin = 99;  // a kind of win; 1 to 3 are the levels of big wins
    static inline std::function<void()> read = [] {};
    // Big wins take in what the bag of props has won.
    static inline std::function<void(int gameId, int kind, int64_t coins, int multiple)> add =
        [](int, int, int64_t, int) {};
};

// The theme's effects above the reels.
class ISlotEffectMain : public PZGameLayer {
public:
    // Ends with the screen's CallBackUserLoginOK, which lets the player spin.
    virtual void playEnterEffect() = 0;
    virtual void removeItemEffect() {}
};

// The banner of other players' wins.
class ISlotBulletins : public PZGameLayer {
public:
    virtual void showBull() {}  // one more waits in the logic's list
};

// The column of activities of a slot game.
class ISlotActivityBar : public ActivityColumnBase {
public:
    virtual void RefreshAll() {}
    virtual void hideOrShowBg(int state) {}
    // The change is a CoinRace::RankChange.
    virtual void upCoinRankLevelPlayeAni(int change) {}
    // Where the small ranking belongs: side 0 is the left one.
    virtual void GetActivityCoinRankPos(int& side, float& y) {}
    virtual void ChangeDigIconByBet(int betIndex) {}
    virtual void SetDigDigNumNode() {}
    virtual void CallBackAddDropProp(int, int, int, int) {}
    // Above 0 if it shows that activity.
    virtual int GetDropPropPosByActID(int activityId, Vec2& position) { return 0; }
};

// Something that flies over the screen and tells it when it has arrived.
class ISlotFlight : public PZGameLayer {
public:
    virtual void initFlagInfo(const Vec2& from, const Vec2& to) {}
    virtual void InitDropPropData(const Vec2& to, int propId, int value1, int value2) {}
};

// The offer of free spins for coins, and the question before it.
class ISlotBuyButton : public PZGameLayer {
public:
    // The bet has changed. Answers a PurchaseResult: why it can't be bought now.
    virtual int ChangeBuySLLabel() { return 0; }
};
class ISlotBuyDialog : public PZGameLayer {
public:
    virtual void SetLoading(bool loading) {}
};

class ISlotTurboBet : public PZGameLayer {
public:
    virtual void SetAnchor(const Vec2& bottomBar) {}  // first of all
    virtual void CreateEnterLayer() {}
    virtual void CreateBottomKuangTipsAni(bool show) {}
    virtual void CreateTipsLayer() {}
    virtual void CreateOverTimeLayer() {}
    virtual void ChangeBottomKuangType(int, int) {}
};

class ISlotPropBag {
public:
    virtual ~ISlotPropBag() = default;
    virtual void DrawView() {}  // what it shows has changed
};

class ISlotNewPlayerGuide : public PZGameLayer {
public:
    virtual void SetPoints(const Vec2& bet, const Vec2& spin) {}  // first of all
    virtual void ShowGuideByIndex(int step) {}
};

class ISlotReplayPanel : public PZGameLayer {
public:
    virtual void SetEndNodeVisible() {}
};

}  // namespace SLOTCOMMON_NS
