#include "slots/framework/bars/Slot_BaseActBottom.h"
#include "slots/framework/logic/Slot_BaseGameLogic.h"
#include "tests/kit/GameTest.h"

namespace SLOTCOMMON_NS {
namespace {

class ActivityStrip : public GameTest {
protected:
    ActivityStrip() {
        Ship(R"(
sheet slot_dig_ui.plist
  VK_jcwb_bet_jd1.png 230x30 " "
  VK_jcwb_bet_jd2.png 200x20 " "
  VK_jcwb_bet_jd3.png 230x30 " "
sheet DigDig_frame_ui.plist
  VK_slot_dig_icon_b_c1.png 60x60 "1"
  VK_slot_dig_icon_b_c2.png 61x60 "2"
  VK_slot_dig_icon_b_c3.png 62x60 "3"
)");
        Slot_BaseGameLogic::m_baseLocalInfo.m_baseInfo.iMaxBetIndex = 9;
    }
    ~ActivityStrip() override { Slot_BaseGameLogic::m_baseLocalInfo = {}; }

    Slot_BaseActBottom* Enter(const std::array<int, 2>* limits) {
        auto* strip = make<Slot_BaseActBottom>(40, limits);
        scene->addChild(strip);
        return strip;
    }
    // The bar's percentage and the icon's number.
    static std::pair<int, int> Look(Node* strip) {
        std::pair<int, int> seen{-1, -1};
        for (const auto& part : strip->getChildren().front()->getChildren()) {
            if (const auto* progress = dynamic_cast<const ProgressTimer*>(part.get())) {
                seen.first = std::lround(progress->getPercentage());
            }
            const int width = std::lround(part->getContentSize().width);
            if (width >= 60 && width <= 62) seen.second = width - 59;
        }
        return seen;
    }
};

TEST_F(ActivityStrip, FollowsTheBet) {
    const std::array limits{3, 6};
    Slot_BaseActBottom* strip = Enter(&limits);
    const std::pair<int, std::pair<int, int>> cases[] = {
        {3, {40, 1}}, {4, {50, 2}}, {7, {80, 3}}, {9, {100, 3}}};
    for (const auto& [bet, seen] : cases) {
        strip->ChangeActIndex(bet);
        EXPECT_EQ(Look(strip), seen) << "bet " << bet;
    }
    Screenshot("slot_activity_strip.png");
}

TEST_F(ActivityStrip, TheLastOneMadeIsKnownUntilItGoes) {
    auto* first = Enter(nullptr);
    auto* second = Enter(nullptr);
    first->removeFromParent();
    Step();
    EXPECT_EQ(Slot_BaseActBottom::shareBaseActBottom(), second);
    second->removeFromParent();
    Step();
    EXPECT_EQ(Slot_BaseActBottom::shareBaseActBottom(), nullptr);
}

}  // namespace
}  // namespace SLOTCOMMON_NS
