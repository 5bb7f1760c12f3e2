// What Ace2's room tells: all that Ace's does, and star cards.
#pragma once

#include "slots/themes/ace/Ace_GameLogic.h"

namespace SLOTCOMMON_NS {

#pragma pack(push, 1)
struct Ace2GameInfoNotice {
    GameMsgHead head;
    AceResult result;
    int32_t starFlags[Ace::kCells];  // from 1 on a star turns that card golden
    int32_t reserved;
};
#pragma pack(pop)
static_assert(sizeof(Ace2GameInfoNotice) == 416 && offsetof(Ace2GameInfoNotice, starFlags) == 332);

class Ace2_GameLogic : public Ace_CardLogic<Ace2_GameLogic, Ace2GameInfoNotice> {
public:
    Ace2_GameLogic() : Ace_CardLogic("ace2_game_config.conf") {}

    // A star has come to that card. Answers its new code.
    static int TurnGolden(int cell) {
        int32_t& code = s_gameInfo.result.grid[cell];
        return code = CellCode::Of(CellCode::SymbolOf(code), true);
    }
};

}  // namespace SLOTCOMMON_NS
