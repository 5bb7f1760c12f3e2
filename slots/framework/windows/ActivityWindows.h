// The activities in a slot game: slots/windows/activities makes their bar, the lobby's rooms the rest.
#pragma once

#include "app/ActivityColumnBase.h"
#include "app/GameWidgets.h"

namespace SLOTCOMMON_NS {

namespace SlotWindow {
inline constexpr const char* kActivityBar = "slot_activity_bar";  // an ISlotActivityBar
inline constexpr const char* kActivityGuide = "activity_guide";   // text: its picture
inline constexpr const char* kCoinRankPanel = "coin_rank_panel";  // an ICoinRankPanel
inline constexpr const char* kPropBag = "slot_prop_bag";          // an ISlotPropBag; kind 1: before the shop
inline constexpr const char* kPropBagWin = "slot_prop_bag_win";   // amount
}  // namespace SlotWindow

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

class ISlotPropBag {
public:
    virtual ~ISlotPropBag() = default;
    virtual void DrawView() {}  // what it shows has changed
};

}  // namespace SLOTCOMMON_NS
