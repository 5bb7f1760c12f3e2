// The logic of a slot game that is played at a table with others.
#pragma once

#include "slots/framework/logic/Slot_BaseGameLogic.h"
#include "slots/online/table/SlotOnline_MainUILogicInterface.h"
#include "slots/online/table/SlotOnline_TableNode.h"

namespace SLOTONLINE_NS {

// Asks for a seat, keeps the table as the server tells it, and carries emotes and chat. A theme adds its
// spin. Notices that are refused, or name somebody who isn't there, are dropped without a word.
class SlotOnline_GameLogic : public Slot_BaseGameLogic {
public:
    SlotOnline_GameLogic();
    static SlotOnline_GameLogic* shareGameLogic();
    virtual void SetSlotOnlineMainUILogicIterface(SlotOnline_MainUILogicInterface* screen) {
        m_pRoomUILogic = screen;
    }

    static inline std::vector<SlotOnline_ChatMsgInfo> m_vcChatMsgDate;  // the oldest first
    static inline int m_iLastChatTime = 0;  // of his last line, in seconds since the device started
    static inline int64_t m_iSpinNum = 0;   // that count for the right to chat

    // --- requests
    virtual void SendSitReq(int valueA, int serverSeat, int valueC);
    // For rooms that show each seat's spins to the others.
    virtual void SendGameReadyReq(int isFree, int unitBet, int betNum) {}
    virtual void SendChatContentMassReq(const std::string& text);
    // It flies when its notice comes.
    virtual void SendFaceChatReq(int face, int toSeat);

    // --- notices
    void CallBackHandleMainSocketNetMsg(Bytes message) override;
    void HandlePlayerInfoNotice(Bytes message) override;
    void HandleCommBullNotice(Bytes message) override;
    virtual void HandleSitDownRes(Bytes message);
    virtual void HandlePlayerLeaveTableNotice(Bytes message);
    virtual void HandleGameFaceInfo(Bytes message);
    virtual void HandleChatContentNotice(Bytes message);

    // Evaluates a grid for a client seat, whose record keeps what is found.
    using Slot_BaseGameRule::ParseGameInfo;
    virtual void ParseGameInfo(int seat, std::span<const int> grid, int gameType, int wildMultiple);

    // The room takes the price of each spin, also while a feature card is chosen.
    bool CheckUseBuyFeatureProp() override { return false; }

protected:
    // What a spin wins is paid with it.
    bool MayKeepMore() const override { return false; }

    WeakListener<SlotOnline_MainUILogicInterface> m_pRoomUILogic;

private:
    // By client seat.
    using SeatedUsers = std::array<std::optional<int>, SlotOnline_TableNode::kMostSeats>;
    static SeatedUsers WhoSits();
    void TakeOwnSeat(const PlayerInfoMsg& info, Bytes message);
    static void FindBetIndex(SlotOnline_PlayerNode& player);
    void TellSeats(const SeatedUsers& before, int newSeat);
    void AddChatLine(SlotOnline_ChatMsgInfo line);
};

}  // namespace SLOTONLINE_NS
