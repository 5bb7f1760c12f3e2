#include "slots/themes/jjbx/Jjbx_GameLogic.h"
#include "slots/themes/jjbx/Jjbx_MainUILayer.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/jjbx/JjbxCase.h"

namespace SLOTCOMMON_NS {
namespace {

INSTANTIATE_TEST_SUITE_P(Jjbx, ThemeSuite, testing::Values(&kJjbxCase));

using JjbxGame = GameTest;

TEST_F(JjbxGame, AnOwedGrandIsPickedAndARecordingMayEndAtTheChoice) {
    ThemePlayer player(*this, kJjbxCase.Make());
    player.speed = 4;
    player.Resume(JjbxOwedGrand(), 0);
    player.WatchReplay({"only the scatters", {player.Round("free games").steps.front()}});
}

TEST_F(JjbxGame, ActivityCoinsWaitForAPaidSpin) {
    ThemePlayer player(*this, kJjbxCase.Make());
    player.speed = 4;
    player.Enter();
    Slot_BaseGameLogic::m_baseActInfo = {.m_bActCoin = true, .m_iPendingCoin = 100};
    player.Play("free games");
    EXPECT_EQ(Slot_BaseGameLogic::m_baseActInfo.m_iPendingCoin, 100 - Jjbx::kCells);
}

}  // namespace
}  // namespace SLOTCOMMON_NS
