#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/records/GameNumbers.h"
#include "slots/framework/entry/Slot_ZezoChooseLayer.h"
#include "slots/framework/logic/Slot_BaseGameLogic.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "tests/kit/GameTest.h"

namespace SLOTCOMMON_NS {
namespace {

struct ZezoScreen : Slot_BaseMainUILayer {
    void onEnter() override { PZGameLayer::onEnter(); }
    void onExit() override { PZGameLayer::onExit(); }
    void OnBtnSureExitGame(Ref*) override { events += "leaves "; }
    void CallBackToSlot() override { events += "stays "; }
    std::string events;
};

class ZezoChooser : public GameTest {
protected:
    ZezoChooser() {
        Ship(R"(
picture DAVU_xz_bj.jpg 1280x720
sheet zaza2_option_ui.plist
  DAVU_xz_pt_bnt.png 200x70 ""
  DAVU_xz_gj_bnt.png 200x70 ""
  DAVU_xz_tc_dk.png 30x30
  DAVU_xz_tc_dl.png 24x24 "x"
sheet zaza2_option_word_ui.plist
  DAVU_xz_bt.png 500x60 "Which one?"
  DAVU_xz_pt.png 160x40 "The old one"
  DAVU_xz_gj.png 160x40 "The new one"
  DAVU_xz_pt_wz.png 300x40
  DAVU_xz_gj_wz.png 300x40
  DAVU_xz_start.png 80x30 "Start"
  DAVU_xz_tc.png 260x30 "Don't ask again"
skeleton eff_spine_VK_DAVU_xz_pt
  slot pt_zi_1 20x20 at 0,150
  play idle 1
skeleton eff_spine_VK_DAVU_xz_gj
  slot gj_zi_1 20x20 at 0,150
  play idle 1
)");
        scene->addChild(screen);
        Slot_BaseGameLogic::m_baseLogicInfo.m_iGameID = kSlotZezo;
    }
    ~ZezoChooser() override {
        Slot_BaseGameLogic::m_baseLogicInfo = {};
        logic->m_iZezoChooser = logic->m_iZezoChooserShown = logic->m_iSlotQuitEvent = 0;
    }
    void Open(int mode = Slot_ZezoChooseLayer::kChooser) {
        chooser = make<Slot_ZezoChooseLayer>(screen, mode);
        chooser->setPosition(640, 360);
        scene->addChild(chooser);
        Step();
    }
    static int Setting(const char* key) { return UserDefault::getInstance()->getIntegerForKey(key); }
    // On a version's picture.
    void TapOld() { TapAt({640 - 274, 337}); }
    void TapNew() { TapAt({640 + 274, 337}); }

    VK_LogicLayer* logic = VK_LogicLayer::shareLogicLayer();
    const RefPtr<ZezoScreen> screen = make<ZezoScreen>();
    RefPtr<Slot_ZezoChooseLayer> chooser;
};

TEST_F(ZezoChooser, StaysOrSwitches) {
    Open();
    Screenshot("zezo_chooser.png");
    Tap("BtnGouXuan");
    TapOld();
    EXPECT_FALSE(chooser->isRunning());
    EXPECT_EQ(Setting("not_prompting_when_entering_the_game"), 1);
    EXPECT_EQ(Setting("ZEZO_TYPE"), kSlotZezo);

    Open();
    TapNew();
    TapNew();  // too late
    TapOld();
    EXPECT_EQ(screen->events, "stays leaves ");
    EXPECT_EQ(Setting("ZEZO_TYPE"), kSlotZaza2);
    EXPECT_EQ(logic->m_iSlotQuitEvent, 10217);
    EXPECT_TRUE(chooser->isRunning());
}

TEST_F(ZezoChooser, CoversTheGameWhileTheOtherVersionComes) {
    Open(Slot_ZezoChooseLayer::kCover);
    TapNew();
    EXPECT_EQ(screen->events, "");
    EXPECT_FALSE(Find("BtnGouXuan"));
}

}  // namespace
}  // namespace SLOTCOMMON_NS
