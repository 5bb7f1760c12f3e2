// The bag of props that fall while the player spins a slot game.
#pragma once

#include <cstdint>
#include <vector>

#include "lobby/logic/models/LobbyModel.h"

// Both flags are 1 for on and 2 for off.
struct JbdjInfo {
    int iPropID = 0;
    int iFallDownFlag = 0;  // it may fall
    int iAutoUseFlag = 0;   // it pays for spins that the player's coins don't
    int64_t llNum = 0;      // fallen in this game and not paid out yet
    int64_t llValue = 0;    // coins that one is worth
};

// A game server fills it, and leaving the game empties it. Of several records of one prop the first counts.
class JbdjModel : public LobbyModel<JbdjModel> {
public:
    // Its game fills and empties it.
    static constexpr bool kOutlivesLogin = true;

    static void destroyJbdjModel() { Destroy(); }

    // A further prop, which is worth what the item table says.
    void setBasePropInfo(int fallDownFlag, int autoUseFlag, int propId);
    void setIfFallDownInfo(int propId, int flag);
    void setAutoUseInfo(int propId, int flag);
    void setPropGetNum(int propId, int num);

    // What has fallen is worth so many coins; with mode 1 it's paid out.
    int64_t GetMoney(int mode);
    bool GetPropId(int propId) const;            // whether it's in the bag
    bool GetPropAutoUseFlag() const;             // whether all of them are used by themselves
    JbdjInfo GetPropInfoById(int propId) const;  // empty if it isn't there

    std::vector<JbdjInfo> m_vcJbdjInfo;

private:
    JbdjInfo* Find(int propId);
};
