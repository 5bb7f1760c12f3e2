#include "tests/slots/themes/ace2/Ace2Case.h"

#include "slots/themes/ace2/Ace2_GameLogic.h"
#include "slots/themes/ace2/Ace2_Style.h"
#include "tests/slots/themes/ace/AceCase.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kStarBox = R"(skeleton slot_S_starcard_Eff_VuruzAdu2
  slot Stars 90x74
  play appear 0.3
  play idle 1
  play collect 0.3
  play transform2 1.5, event fly1 at 0.5, event fly2 at 0.8
picture slot_S_starcard_Eff_VuruzAdu2.png 92x76 "Stars" #7a4fa3
)";

// After the first fall stars turn two cards golden. The king among them wins, and comes back as a joker.
ThemeRound StarCards() {
    constexpr int kKing = 0, kOther = 13;
    Ace2GameInfoNotice stars{.result = CardStep(kKingsWin, 1, 60, 2, 60)};
    stars.starFlags[kKing] = stars.starFlags[kOther] = 1;
    stars.result.goldenTurn[kKing] = 1;
    Ace2GameInfoNotice last{.result = CardStep(kNoCardWins, 2, 0, 3, 180)};
    last.result.grid[kKing] = 20;
    last.result.grid[kOther] = 71;
    return {"star cards",
            {Paid(Ace2GameInfoNotice{.result = CardStep(kAcesWin, 0, 60)}),
             Paid(stars).Show("star_cards", "Two stars from the box have turned a king and a spade golden.",
                              Seen("flying star"), 1),
             Paid(last, 180)},
            [](ThemePlayer& player) { NeedCards(player, Ace2Style()); }};
}

}  // namespace

const ThemeEntry kAce2Case([] {
    ThemeCase theme = CardGameCase(kSlotAce2, "Ace2", Ace2Style(), [](const AceResult& result) {
        return RoomMessage(kSlotGameInfo, Ace2GameInfoNotice{.result = result});
    });
    theme.art.outline += kStarBox;
    theme.rounds.push_back(StarCards());
    return theme;
});

}  // namespace SLOTCOMMON_NS
