// The game logic that Aztec and LuckyNeko share.
#pragma once

#include "slots/families/cascade/Slot_CascadeLogic.h"
#include "slots/families/topreel/TopReelProtocol.h"

namespace SLOTCOMMON_NS {

// Makes a tall board of each record, and drops those that have none. The grid of its result is the board's
// codes. s_baseInfo.iSeverState follows the results, until the round ends.
class Slot_TopReelLogic : public Slot_CascadeLogic<Slot_TopReelLogic, TopReelBaseInfo, TopReelGameInfo> {
public:
    explicit Slot_TopReelLogic(const std::string& ruleFile);

    static SlotResult ResultOf(const TopReelGameInfo& info);
    // The kind is a TopReel::State.
    int SendGameStartReq(int kind, int unitBet, int betNum) override;
    bool CheckSymbolID(int) override { return false; }
    void ChangeReslutForParseGameInfo(std::span<int> grid, int) override;
    static void EndRound() { s_baseInfo.iSeverState = TopReel::kPaidSpin; }

    // Of the last result.
    static inline TallBoard m_gNowResInfo{TopReel::kShape};

protected:
    template <class Theme>
    static Theme* Share() {
        auto* logic = dynamic_cast<Theme*>(CurrentGameLogic());
        return logic ? logic : make<Theme>();
    }

    // --- hooks of a theme
    virtual TallBoardShape Shape() const { return TopReel::kShape; }
    // What the top reel shows of a code.
    virtual int OnTopReel(int code) const;

    bool AcceptsBaseInfo(const TopReelBaseInfo& info) override;
    bool AcceptsResult(const TopReelGameInfo& info) override;
    int CheckReplayResult(const TopReelGameInfo& info) override;
    void TakeBaseInfo() override;
    void TakeGameInfo() override;

private:
    std::optional<TallBoard> BoardOf(std::span<const int> counts, std::span<const int> codes) const;
};

}  // namespace SLOTCOMMON_NS
