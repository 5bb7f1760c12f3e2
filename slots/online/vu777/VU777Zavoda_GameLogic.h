// The logic of the 777 room.
#pragma once

#include <queue>

#include "slots/online/table/SlotOnline_GameLogic.h"
#include "slots/online/vu777/VU777Zavoda_Records.h"

namespace SLOTONLINE_NS {

// Only the local player's machine spins here. Of the other seats it hears coins and big wins, which wait
// until the screen has shown the one before.
class VU777Zavoda_GameLogic : public SlotOnline_GameLogic {
public:
    VU777Zavoda_GameLogic();
    static VU777Zavoda_GameLogic* shareGameLogic();

    // Aligned, so that the lists inside can be used like any other.
    alignas(8) static inline VU777Zavoda_BaseInfo m_baseInfo;
    alignas(8) static inline VU777Zavoda_GameInfo m_gameInfo;  // respins count down here
    bool m_bRespinMode = false;                                // the screen plays a series
    bool m_bFaceBusy = false;                                  // it can't show another seat's big win now

    // --- pays, for a unit bet of 1. Column 2 is for three symbols; -1 where the rules have nothing.
    void LoadGameConf(const std::string& fileName) override;
    int GetItemPrizes(int symbol, int column) const;
    enum Mix { kAnySevens = 0, kAnyBars = 1, kAnySymbols = 2, kMixes = 3 };
    int GetItemPrizesMix(int row, int column) const;
    // Of the first three symbols.
    static Mix MixOf(std::span<const int> symbols);

    // --- the spin
    int SendGameStartReq(int isFree, int unitBet, int betNum) override;
    // Its win is the one to show: with respins, that of one stop.
    SlotResult GetLastResult() const override;
    // What the room has paid and the balance still lacks; asked again, it's 0.
    int64_t TakeUnpaidWin() { return std::exchange(m_llUnpaidWin, 0); }
    void ParseResultFlag(int) override;
    bool CanCarryActCoin(int symbol) const override { return symbol > kBlank; }
    bool CheckReplayVersion(int) const override { return true; }  // this room has no recordings

    void CallBackHandleMainSocketNetMsg(Bytes message) override;
    // Shows the next big win whose player is still there, unless the screen is busy.
    void SendQueFaceUI();

protected:
    void getPrizeLines1() override;

private:
    struct BigWinFaceUI {
        int level, gift, seat, userId;
    };
    static constexpr int kMixColumns = 5;

    void HandleBaseInfoNotice(Bytes message);
    void HandleGameInfoNotice(Bytes message);
    void HandleBigWinInfoNotice(Bytes message);
    void HandlePlayerGameInfoNotice(Bytes message);
    void TakeResult(const VU777Zavoda_GameInfo& info);
    void ChangeMoney(int seat, int64_t coins);

    std::array<std::array<int, kMixColumns>, kMixes> m_iMixedPays = {};
    std::queue<BigWinFaceUI> m_queFaceUI;
    bool m_bAwaitsResult = false;
    int64_t m_llUnpaidWin = 0;
};

inline VU777Zavoda_GameLogic& Logic777() { return *VU777Zavoda_GameLogic::shareGameLogic(); }
inline VU777Zavoda_GameInfo& Result777() { return VU777Zavoda_GameLogic::m_gameInfo; }

}  // namespace SLOTONLINE_NS
