// What a slot game's logic tells the root view.
#pragma once

#include <string>

namespace SLOTCOMMON_NS {

class Slot_BaseGameViewLogicInterface {
public:
    virtual ~Slot_BaseGameViewLogicInterface() = default;
    // 0 is success.
    virtual void CallBackGetUserLoginRes(int result, const std::string& text) {}
    // The game is over; with code 2 it's only a notice. An empty text leaves the words to the view.
    virtual void CallBackKickOutServer(int code, const std::string& text) {}
    virtual void CallBackLeaveGame(int) {}
    // The whole message about a player with VIP rights, for who has no main screen yet.
    virtual void CallBackShowIntoGameTips(const std::string& message) {}
};

}  // namespace SLOTCOMMON_NS
