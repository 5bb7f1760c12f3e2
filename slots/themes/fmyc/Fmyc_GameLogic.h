// Fmyc's logic.
#pragma once

#include <map>

#include "slots/families/threepots/ThreePotsLogic.h"
#include "slots/themes/fmyc/FmycProtocol.h"

namespace SLOTCOMMON_NS {

// Wilds lie over the grid that the room deals, and climb a row with each paid spin. Each total bet has its
// own, which free games leave alone.
class Fmyc_GameLogic : public ThreePotsLogic<Fmyc_GameLogic, FmycBaseInfo, FmycGameInfo> {
public:
    Fmyc_GameLogic() : ThreePotsLogic("slot_gameConfig_fmyc.conf") {}

    void CallBackHandleMainSocketNetMsg(Bytes message) override;
    void ChangeReslutForParseGameInfo(std::span<int> grid, int gameType) override;

    // Of the present bet.
    bool HasNote() const { return m_gameFmycNote.contains(BetKey()); }
    FmycNote& Note() { return m_gameFmycNote[BetKey()]; }
    // Asks for it; the screen hears CallBackJPInfoNotice.
    void SendChangeBetReq();
    void ForgetNotes() { m_gameFmycNote.clear(); }

    // The wilds after a paid spin that has brought these new ones.
    static Fmyc::Cells Climbed(const Fmyc::Cells& wilds, std::span<const int32_t> marks);
    // The colour of the wilds, from 1 to 4.
    static int getSpeGameType();
    // That the scatter on a cell of the last result brings.
    static int ExtraSpinsOn(int cell);

protected:
    void TakeBaseInfo() override;
    void TakeGameInfo() override;
    int ScatterKinds() const override;

private:
    static FmycChangeBetReq PresentBet();
    static int64_t BetKey();
    void HandleChangeBetNotice(Bytes message);
    void UpdateWildResult();

    std::map<int64_t, FmycNote> m_gameFmycNote;
    Fmyc::Cells m_wildState = {};  // of the last result
};

}  // namespace SLOTCOMMON_NS
