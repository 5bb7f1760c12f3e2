// A theme's pick, choice or wheel stays up while it waits for the room. If the answer can't be read or never
// comes, the player must get out past it, with his own fingers.
#include <set>

#include "tests/kit/GameTest.h"
#include "tests/slots/themes/ThemePlayer.h"

namespace SLOTCOMMON_NS {
namespace {

// The first step of each kind that is neither a paid nor a free spin, with the steps that lead to it. Its
// answer has no more than so many bytes.
std::vector<ThemeRound> RoundsWithLostAnswer(const ThemeCase& theme, size_t bytesLeft) {
    std::set<std::pair<int, int>> seen = {{kSlotStartReq, 0}, {kSlotStartReq, 1}};
    std::vector<ThemeRound> rounds;
    for (const ThemeRound& round : theme.rounds)
        for (size_t at = 1; at < round.steps.size(); ++at) {
            const ThemeStep& step = round.steps[at];
            const int kind = step.request == kSlotStartReq ? step.kind : 0;
            if (step.messages.empty() || !seen.emplace(step.request, kind).second) continue;
            ThemeRound& lost = rounds.emplace_back(round);
            lost.steps.resize(at + 1);
            lost.steps.back().taps.clear();
            std::vector<SlotHouse::Message>& answer = lost.steps.back().messages;
            if (bytesLeft == 0) answer.clear();
            for (SlotHouse::Message& message : answer)
                message.bytes.resize(std::min(message.bytes.size(), bytesLeft));
        }
    return rounds;
}

std::vector<const ThemeEntry*> ThemesWithFeatures() {
    std::vector<const ThemeEntry*> themes = ThemeEntry::All();
    std::erase_if(themes,
                  [](const ThemeEntry* entry) { return RoundsWithLostAnswer(entry->Make(), 0).empty(); });
    return themes;
}

class LostAnswer : public GameTest, public testing::WithParamInterface<const ThemeEntry*> {
protected:
    bool TapsHisWayOut(ThemePlayer& player) {
        for (const char* button :
             {"Slot_v_RD_top_btn_more.png", "Slot_v_RD_top_btn_quit.png", "BtnConfirm"}) {
            if (!player.Press(button)) return false;
            StepSeconds(0.15f);
        }
        return RunUntil(SlotHouse::HasLeft);
    }
};

TEST_P(LostAnswer, LeavesTheMenuInReach) {
    setLogSink([](std::string_view) {});
    const ThemeCase theme = GetParam()->Make();
    ThemePlayer player(*this, theme);
    player.speed = 4;
    for (const size_t bytesLeft : {sizeof(GameMsgHead) + 2, size_t{0}}) {
        for (const ThemeRound& round : RoundsWithLostAnswer(theme, bytesLeft)) {
            player.Enter();
            player.PlayUpTo(round, round.steps.size());
            player.PlayOn(3);
            if (bytesLeft == 0) Clock::advance(20);
            player.PlayOn(0.2f);
            EXPECT_TRUE(TapsHisWayOut(player)) << theme.name << ": " << round.name << ", step "
                                               << round.steps.size() << ", bytes: " << bytesLeft;
            player.BeCutOff();
        }
    }
}

INSTANTIATE_TEST_SUITE_P(Themes, LostAnswer, testing::ValuesIn(ThemesWithFeatures()),
                         [](const auto& info) { return info.param->Make().name; });

}  // namespace
}  // namespace SLOTCOMMON_NS
