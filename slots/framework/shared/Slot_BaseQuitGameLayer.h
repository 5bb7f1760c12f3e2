// Suggests other slot games to a player who wants to leave.
#pragma once

#include <vector>

#include "framework/PZGameLayer.h"

namespace SLOTCOMMON_NS {

class Slot_BaseMainUILayer;

// Its origin is the middle of the screen. The choice goes to the main screen, which asks in its own way where
// there aren't enough games to suggest.
class Slot_BaseQuitGameLayer : public PZGameLayer {
public:
    Slot_BaseQuitGameLayer(Slot_BaseMainUILayer* screen, int gameId);
    void onEnter() override;

    virtual void OnBtnGame(Ref* button);  // its tag is the game
    // What to suggest, the best first: the game before this one, games like this one, and popular ones.
    virtual std::vector<int> GetGameID();
    // Another slot game that has an icon.
    virtual bool CheckGameIDCan(int gameId);
    virtual void OnBtnConfirm(Ref*);
    virtual void OnBtnCancel(Ref*);

private:
    // Those of the first group with this one that has more, in any order.
    std::vector<int> GamesAlike(const std::vector<int>& chosen) const;
    void Draw(const std::vector<int>& games);

    WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;
    int m_iGameID;
};

}  // namespace SLOTCOMMON_NS
