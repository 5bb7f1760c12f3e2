// What Aztec's room tells beyond its boards.
#pragma once

#include "slots/families/topreel/Slot_TopReelLogic.h"
#include "slots/families/topreel/TopReelLayout.h"

namespace SLOTCOMMON_NS {

namespace Aztec {
constexpr TopReelLayout kLayout{.cell = {120, 100}, .bottom = -323, .topY = 236};
constexpr int kBuyFreeGameInfo = 0xA013;
}  // namespace Aztec

using Aztec_BaseInfo = TopReelBaseInfo;
using Aztec_GameInfo = TopReelGameInfo;
using Aztec_ResultGrid = TallBoard;

#pragma pack(push, 1)
struct Aztec_BuyFreeGameInfo {
    static constexpr size_t kLeastBytes = 20;
    GameMsgHead head;
    uint8_t cStatus;
    char reserved1[3];
    int32_t iValue;
    char reserved2[12];
};
#pragma pack(pop)
static_assert(sizeof(Aztec_BuyFreeGameInfo) == 32);

// Its top reel has no frames.
class Aztec_GameLogic : public Slot_TopReelLogic {
public:
    Aztec_GameLogic() : Slot_TopReelLogic("slot_aztec_c.conf") { m_BuyFreegameInfo = {}; }
    static Aztec_GameLogic* shareGameLogic() { return Share<Aztec_GameLogic>(); }

    void CallBackHandleMainSocketNetMsg(Bytes message) override;
    bool CheckSymbolID(int code) override;

    // The room's last word on a purchase. It's only kept.
    static inline Aztec_BuyFreeGameInfo m_BuyFreegameInfo = {};

protected:
    TallBoardShape Shape() const override;
    int OnTopReel(int code) const override { return TallCode::Of(TallCode::SymbolOf(code)); }
    void TakeBaseInfo() override;

private:
    static void HandleBuyFreeGameInfoNotice(Bytes message);
};

}  // namespace SLOTCOMMON_NS
