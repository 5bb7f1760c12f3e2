// What a room's logic tells its screen of the table.
#pragma once

#include "slots/online/table/SlotOnline_ChatMsgInfo.h"

namespace SLOTONLINE_NS {

// Seats are client seats. All that isn't about the table comes through Slot_BaseMainUILogicInterface.
class SlotOnline_MainUILogicInterface {
public:
    virtual ~SlotOnline_MainUILogicInterface() = default;

    // Somebody sits there now, or his record is new; and the seat has become empty.
    virtual void CallBackAddPlayerToTable(int seat) {}
    virtual void CallBackSubPlayerToTable(int seat) {}
    // For rooms that show the spins of other seats.
    virtual void CallBackGameGameReadyNotice(int seat) {}
    virtual void CallBackGameInfoNotice(int seat) {}
    virtual void CallBackPlayerTalk(const SlotOnline_ChatMsgInfo& line) {}
    virtual void CallBackFaceChat(int face, int fromSeat, int toSeat) {}
    virtual void CallBackBigWinNotice(int level, int gift, int seat) {}
    virtual void CallBackMoneyChangeNotice(int seat, int64_t coins) {}
};

}  // namespace SLOTONLINE_NS
