// The hooks for themes that take their time. The plain chain is played by the themes' own tests.
#include "common/animation/SpineCache.h"
#include "framework/RunLater.h"
#include "slots/families/cascade/Slot_CascadeLogic.h"
#include "slots/families/cascade/Slot_CascadeMainUILayer.h"
#include "slots/framework/entry/SlotThemes.h"
#include "slots/framework/reels/Slot_BaseDropRoller.h"
#include "tests/kit/GameTest.h"
#include "tests/slots/TestTheme.h"

namespace SLOTCOMMON_NS {
namespace {

#pragma pack(push, 1)
// Packed to one byte, so that the record sent in a room message has no gaps between these fields.
struct ChainResult : Test_GameInfo {
    int32_t index;
    int64_t win, maxWin;
};
#pragma pack(pop)

class ChainLogic : public Slot_CascadeLogic<ChainLogic, Test_BaseInfo, ChainResult> {
public:
    ChainLogic() : Slot_CascadeLogic("test_game_config.conf") {}
};

struct ChainRoller : Slot_BaseDropRoller {
    explicit ChainRoller(Slot_BaseMainUILayer* screen) : Slot_BaseDropRoller(screen, {}) {}
};

constexpr int kOrb = 9, kUpperLeft = 0;

class PatientScreen : public Slot_CascadeMainUILayer {
public:
    PatientScreen() : Slot_CascadeMainUILayer({.maxWinEndsChain = true}) {}
    void onCreate() override {
        AddReels<ChainRoller>(Middle() + Vec2(-284, 0), 142);
        AddEffects(make<Slot_BaseEffectMain>(this, CellEffectsStyle{.symbols = {{kOrb, "orb"}}}), Middle());
        AddBars(Slot_BaseTopUILayer::create(this), Slot_BaseBottomUILayer::create(this));
    }
    // Splits the fall in two: what is left on the grid drops first, and the base's own fall starts
    // from the callback.
    void doDownEffect(float) override {
        DropSurvivors([this] {
            Note("survivors");
            Slot_CascadeMainUILayer::doDownEffect(0);
        });
    }
    // There is no effect to play here, so the base is told at once that it has ended.
    void doShowMaxWinEffect(float) override {
        Note("highest");
        CallBackMaxWinEnd();
    }
    using Slot_CascadeMainUILayer::Cells;

    std::string heard;  // each with the balance of its moment
    WeakRef<Node> orb;

protected:
    CascadeStep StepOfResult() const override {
        const ChainResult& result = ChainLogic::m_gameInfo;
        return {result.index, result.win, result.maxWin};
    }
    // The first result of a chain is held back for 3 seconds; later ones, with the chain pending,
    // come without delay.
    float DelayResult() override { return m_bCascadePending ? 0 : 3; }
    float ShowStepWin() override {
        Note("win");
        // Puts an effect on the upper left cell during the win, so that the fall afterwards has
        // one to carry down. The weak reference lets the test see that it is still the same node.
        orb = Cells()->ShowSymbol(kUpperLeft, kOrb, CellEffects::Pose::kIdle);
        return 0.5f;
    }
    float RemoveWinners() override {
        for (const int cell : m_last.Winners()) TakeOffReel(cell);
        return 1;
    }
    // Takes over the end of the chain: it calls EndChain itself, two seconds later, and the
    // payment comes after that.
    void BeforePaying() override {
        RunLater(this, 2, [this] {
            Note("multiplied");
            EndChain();
        });
    }

private:
    void Note(const std::string& what) {
        heard += what + " " + std::to_string(Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney) + ", ";
    }
};

class CascadeScreen : public GameTest, protected SlotHouse {
protected:
    // GameTest comes first among the bases, so the stage handed to SlotHouse is already built.
    CascadeScreen() : SlotHouse(static_cast<Stage&>(*this), kTestGame) {
        ShipTestRules(shipped);
        Ship("skeleton orb\n  slots body");
        AddSlotTheme<Slot_ThemeView<ChainLogic, Slot_BaseMsgBox, Slot_BaseGameLoading, PatientScreen>>(
            static_cast<SLOT_SUB_GAME_ID>(kTestGame));
        baseRecord = RoomMessage(kSlotBaseInfo, TestBaseInfo());
    }
    ~CascadeScreen() override {
        // The registry of themes outlives the test, so the entry is replaced by an empty one.
        SlotThemes::Add(kTestGame, {});
        SpineCache::GetInstance()->ClearCache();
    }
    // The cast holds while the screen of the theme registered above is up, so call this after
    // Enter.
    static PatientScreen& Patient() { return *static_cast<PatientScreen*>(Screen()); }
    // Plans one answer for each result before the tap, since the chain asks for its next grids
    // without another tap.
    void Spin(const std::vector<ChainResult>& results) {
        std::vector<Answer> answers;
        for (const ChainResult& result : results)
            answers.push_back({.messages = {{RoomMessage(kSlotGameInfo, result)}}});
        PlanAnswers(std::move(answers));
        TapSpin();
    }
};

TEST_F(CascadeScreen, WaitsForTheResultFallsInTwoPhasesAndPaysAfterItsMultipliers) {
    ASSERT_TRUE(Enter());
    // The first grid wins 300 and the second nothing, so a win is noted once. The balance stays at
    // 9850 until the multipliers are through; then the total of 900 is paid in one go, which makes
    // 10,750.
    Spin({{TestResult({5, 1, 5, 8, 3}, 300), 0, 300, 0}, {TestResult({9, 9, 9, 8, 3}, 900), 1, 0, 0}});
    StepSeconds(2.9f);
    EXPECT_EQ(Screen()->m_pBottomUILayer->getBtnStatus(), Slot_BaseBottomUILayer::kLocked);
    EXPECT_EQ(Patient().heard, "");
    ASSERT_TRUE(Settle());
    EXPECT_EQ(Patient().heard, "win 9850, survivors 9850, multiplied 9850, ");
    EXPECT_EQ(TextOf("money"), "10,750");

    // The orb has fallen by one cell, once, and still stands in for its picture.
    EXPECT_EQ(Patient().Cells()->At(kUpperLeft + 1), Patient().orb.get());
    EXPECT_NEAR(Patient().orb->getPositionY(), 0, 0.1f);
    EXPECT_FALSE(Screen()->m_pRoller[0]->RowIcon(1)->isVisible());
    EXPECT_TRUE(Screen()->m_pRoller[0]->RowIcon(0)->isVisible());
}

TEST_F(CascadeScreen, TheHighestWinOnAWinningGridIsPaidBeforeItsEffectAndEndsAll) {
    ASSERT_TRUE(Enter());
    // The win equals the highest, 5000, so no fall and no second grid follow. The payment shows in
    // the last note, 9850 + 5000 = 14850, and the ten free games in the result lead to no further
    // request.
    ChainResult result{TestResult({5, 1, 5, 8, 3}, 5000), 0, 5000, 5000};
    result.iFreeLeft = result.iFreeTotal = 10;
    Spin({result});
    ASSERT_TRUE(Settle());
    EXPECT_EQ(Patient().heard, "win 9850, multiplied 9850, highest 14850, ");
    EXPECT_EQ(Asked(), "paid ");
    EXPECT_FALSE(Screen()->CheckNeedResetFreeGame());
}

}  // namespace
}  // namespace SLOTCOMMON_NS
