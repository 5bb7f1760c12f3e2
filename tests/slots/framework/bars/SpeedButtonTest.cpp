#include "app/GameSceneBase.h"
#include "common/LobbyTexts.h"
#include "framework/ConfigStore.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/main/hooks/ShopHooks.h"
#include "slots/framework/bars/Game_BaseAddSpeedLayer.h"
#include "tests/kit/ClearHooks.h"
#include "tests/kit/GameTest.h"
#include "tests/kit/SlotArt.h"

using SLOTCOMMON_NS::Game_BaseAddSpeedLayer;

namespace {

constexpr int kGame = 226;

class Host : public PZGameLayer, public IGameBaseCallBack {
public:
    bool CanShowShop() override { return true; }
    void CallBackUserBuy2(int) override { hasOpenedShop = true; }
    bool hasOpenedShop = false;
};

class SpeedButton : public GameTest {
protected:
    SpeedButton() {
        WriteSlotArt(shipped);
        std::string texts;
        for (int line = 1; line <= 95; ++line) {
            texts +=
                line == 90 ? "%s and above play faster\n" : "Activity text " + std::to_string(line) + "\n";
        }
        shipped.Write("vorn_act_text_0.conf", texts);
        VK_QvActivityTTFText::ReadGameText(0);
        ShopHooks::vipName = [](int level) { return "VIP " + std::to_string(level); };
        GameSceneBase::m_ptSceneMid = {640, 360};
        scene->addChild(LayerColor::create({60, 30, 90, 255}));
    }
    ~SpeedButton() override {
        scene->removeAllChildren();
        VK_LogicLayer::m_LobbyInfo = {};
        VK_LogicLayer::m_UserInfo = {};
        ClearHooks("lobby/main/hooks/");
    }

    Game_BaseAddSpeedLayer* Show(int replay = 0) {
        host = make<Host>();
        scene->addChild(host.get());
        auto* layer = Game_BaseAddSpeedLayer::create(host.get());
        layer->init(5, kGame, replay);
        layer->setPosition(640, 360);
        host->addChild(layer);
        Step();
        return layer;
    }
    void TapButton() { TapAt(button); }
    void AskForVip(int level) {
        VK_LogicLayer::m_LobbyInfo.iSlotAddSpeedVip = level;
        VK_LogicLayer::m_LobbyInfo.llVipInfullNum[level - 1] = 1000;
    }
    static float Scale() { return Director::getInstance()->getTimeScale(); }

    const Vec2 button{640 + 588, 360 - 100};
    WeakRef<Host> host;
};

}  // namespace

TEST_F(SpeedButton, TapsStepThroughTheSpeedsAndTheChoiceIsKept) {
    auto* layer = Show();
    EXPECT_EQ(Scale(), 1);
    for (const float scale : {1.25f, 1.5f, 2.25f, 5.f, 1.f, 1.25f}) {
        TapButton();
        EXPECT_EQ(Scale(), scale);
        EXPECT_EQ(Game_BaseAddSpeedLayer::m_fSlotsTimeScale, scale);
    }
    EXPECT_TRUE(Find("*2"));
    EXPECT_TRUE(layer->m_bSpeedChanged);
    Screenshot("speed_button.png");
    host->removeFromParent();
    EXPECT_EQ(Scale(), 1);
    EXPECT_EQ(Show()->GetSpeedIndex(), 1);
    EXPECT_EQ(Scale(), 1.25f);
}

TEST_F(SpeedButton, SpeedsComeFromTheGamesSection) {
    const struct {
        std::string speeds;
        int version;
        float second;
    } cases[] = {
        {"speed_up_mul_x16 = 100,120,150,200,300\nspeed_up_mul = 100,110,120,130,140", 129, 1.2f},
        {"speed_up_mul_x16 = 100,120,150,200,300\nspeed_up_mul = 100,110,120,130,140", 128, 1.1f},
        {"speed_up_mul_x16 = 100,120,150", 129, 1.25f},
        {"speed_up_mul_x16 = 100,0,150,200,300", 129, 1.25f},
    };
    for (const auto& c : cases) {
        writable.Write(
            "slot_game_info_2.conf",
            "[0]\ngame_id = 80\nmin_spin_gap = 1\n[1]\ngame_id = 226\nmin_spin_gap = 500\n" + c.speeds);
        VK_LogicLayer::m_LobbyInfo.iVersion = c.version;
        Show();
        EXPECT_EQ(Game_BaseAddSpeedLayer::m_iSlotsMinSpinGap, 500);
        TapButton();
        EXPECT_EQ(Scale(), c.second) << c.speeds;
        for (int tap = 0; tap < 4; ++tap) TapButton();
        EXPECT_EQ(Scale(), 1) << c.speeds;
        host->removeFromParent();
    }
}

TEST_F(SpeedButton, SpecialGamesAllowFewerSpeeds) {
    writable.Write("slot_game_info_2.conf", "[0]\ngame_id = 226\nspecial_gameplay_speed = 2");
    auto* layer = Show();
    for (int tap = 0; tap < 3; ++tap) TapButton();
    EXPECT_EQ(Scale(), 2.25f);
    layer->setSpeGameControl(1);
    EXPECT_EQ(Scale(), 1.25f);
    TapButton();
    EXPECT_EQ(Scale(), 1.25f);
    layer->setSpeGameControl(0);
    EXPECT_EQ(Scale(), 5);
}

TEST_F(SpeedButton, MayTakeAVipLevel) {
    AskForVip(3);
    auto* layer = Show();
    TapButton();
    EXPECT_EQ(Scale(), 1);
    EXPECT_TRUE(Find("VIP 2 and above play faster"));
    Screenshot("speed_button_vip.png");
    StepSeconds(4);
    TapButton();
    StepSeconds(4);
    ASSERT_TRUE(Find("VIP 2 and above play faster")) << "each tap shows it for 6 seconds";
    TapAt(button + Vec2(-235, -34));
    EXPECT_TRUE(host->hasOpenedShop);

    VK_LogicLayer::m_UserInfo.iTotalInfullNum = 1000;
    layer->ResetLock();
    TapButton();
    EXPECT_EQ(Scale(), 1.25f);
}

TEST_F(SpeedButton, ReplaysTakeNoVipLevel) {
    AskForVip(3);
    Show(1);
    TapButton();
    EXPECT_EQ(Scale(), 1.25f);
}

TEST_F(SpeedButton, CanBeDraggedWithinTheWindow) {
    Show();
    Drag(button, {5000, 300});
    EXPECT_EQ(Scale(), 1);
    TapAt({1270, 300});
    EXPECT_EQ(Scale(), 1.25f);
    Drag({1260, 300}, {400, 200});
    TapAt({400, 200});
    EXPECT_EQ(Scale(), 1.5f);
}

TEST_F(SpeedButton, TheGuideKeepsTouchesUntilTheButtonIsTapped) {
    auto* layer = Show();
    Screenshot("speed_button_slow.png");
    layer->ShowGuide();
    Step();
    Screenshot("speed_button_guide.png");
    TapAt({100, 100});
    EXPECT_TRUE(Find("Activity text 91"));
    TapButton();
    EXPECT_FALSE(Find("Activity text 91"));
    EXPECT_EQ(Scale(), 1);
    EXPECT_FALSE(layer->isSwallowsTouches());
    EXPECT_EQ(UserDefault::getInstance()->getIntegerForKey("xk_slot_speed_guide"), 100);
    TapButton();
    EXPECT_EQ(Scale(), 1.25f);

    Find("pBtnSpeed")->setContentSize({});  // its picture has never come
    layer->ShowGuide();
    EXPECT_FALSE(layer->isSwallowsTouches()) << "nothing would end the guide";
}
