#include "lobby/main/hooks/PopActHooks.h"
#include "slots/framework/bars/Slot_BaseTopMenu.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/logic/Slot_BaseGameLogic.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseText.h"
#include "tests/kit/GameTest.h"
#include "tests/kit/SlotArt.h"

using namespace SLOTCOMMON_NS;

namespace {

constexpr const char* kAdd = "Slot_v_RD_top_btn_add.png";
constexpr const char* kBag = "DJk_icon_bb.png";
constexpr const char* kMenu = "Slot_v_RD_top_btn_more.png";
constexpr const char* kQuit = "Slot_v_RD_top_btn_quit.png";

// Notes what the bar asks for.
class Screen : public Slot_BaseMainUILayer {
public:
    bool CanShowShop() override { return isIdle; }
    void CallBackUserBuy() override { asked += "shop "; }
    void CreateJbdjLayer() override { asked += "bag "; }
    void CallBackExitGame() override { asked += "quit "; }
    void CallBackOpenRule() override { asked += "rules "; }
    void CallBackSoundSetting() override { asked += "sound "; }
    void SetBuyFeatureLayerOpacity(bool) override {}

    bool isIdle = true;
    std::string asked;
};

class SlotTopBar : public GameTest {
protected:
    SlotTopBar() {
        WriteSlotArt(shipped);
        std::string texts;
        for (int i = 1; i < 30; ++i) texts += "Text " + std::to_string(i) + "\n";
        shipped.Write("game_s_base.txt", texts);
        Slot_BaseText::ResetText();
        Slot_BaseText::ReadText("");
        Slot_BaseGameLogic::m_baseLogicInfo = {};
        Slot_BaseGameLogic::m_baseActInfo = {};
        scene->addChild(LayerColor::create({60, 40, 90, 255}));
    }
    ~SlotTopBar() override {
        Slot_BaseText::ResetText();
        Slot_BaseGameLogic::m_baseLogicInfo = {};
        Slot_BaseGameLogic::m_baseActInfo = {};
        PopActHooks::info = [] { return nullptr; };
    }
    Slot_BaseTopUILayer* Create(int gameId) {
        Slot_BaseGameLogic::m_baseLogicInfo.m_iGameID = gameId;
        auto* bar = Slot_BaseTopUILayer::create(screen);
        const Size window = Director::getInstance()->getWinSize();
        bar->setPosition(window.width / 2, window.height - 35);
        scene->addChild(bar);
        bar->setBtnStatus(Slot_BaseTopUILayer::kIdle);
        return bar;
    }
    // What the tap has led to.
    std::string TapFor(std::string_view button) {
        Tap(button);
        std::string asked = std::exchange(screen->asked, {});
        if (!Find("Text 7")) return asked;
        StepSeconds(2.1f);
        return asked + (Find("Text 7") ? "stays" : "flash");
    }

    const RefPtr<Screen> screen = make<Screen>();
};

}  // namespace

TEST_F(SlotTopBar, GainsAreCountedUp) {
    Slot_BaseTopUILayer* bar = Create(80);
    bar->setMoney(1000);
    bar->addMoney(150);
    StepSeconds(0.2f);
    EXPECT_NE(TextOf("money"), "1,000");
    EXPECT_NE(TextOf("money"), "1,150");
    StepSeconds(0.8f);
    EXPECT_EQ(TextOf("money"), "1,150");
    bar->addMoney(600);
    bar->setMoney(2'000'000'000'000);
    StepSeconds(1);
    EXPECT_EQ(TextOf("money"), "2,000,000,000,000");
    EXPECT_LE(Find("money")->getBoundingBox().size.width, 200);
}

TEST_F(SlotTopBar, ButtonsDoWhatTheStateAllows) {
    Slot_BaseTopUILayer* bar = Create(80);
    bar->RefreshNetTest(50);
    EXPECT_EQ(TapFor(kAdd) + TapFor(kBag), "shop bag ");
    bar->setBtnStatus(Slot_BaseTopUILayer::kSpinning);
    EXPECT_EQ(TapFor(kAdd) + TapFor(kMenu), "flashflash");
    // The bottom bar isn't idle either while the connection is broken, and the player must be able to leave.
    bar->setBtnStatus(Slot_BaseTopUILayer::kBroken);
    screen->isIdle = false;
    EXPECT_EQ(TapFor(kAdd) + TapFor(kBag), "flashflash");
    Tap(kMenu);
    EXPECT_EQ(TapFor(kQuit), "quit ");
}

TEST_F(SlotTopBar, TheMenuAnswersOnceAndGoes) {
    Create(80)->setGuideWithID(10000, 1);
    EXPECT_TRUE(Find("Text 22"));
    Tap(kMenu);
    EXPECT_TRUE(Find("Text 23"));
    Screenshot("slot_top_menu.png");
    EXPECT_EQ(TapFor(kAdd), "") << "it only closes the menu";
    EXPECT_FALSE(Find(kQuit));
    EXPECT_FALSE(Find("Text 23"));

    for (const char* sound : {"Slot_v_RD_top_btn_sound_on.png", "Slot_v_RD_top_btn_sound_off.png"}) {
        Tap(kMenu);
        EXPECT_EQ(TapFor(sound), "sound ");
    }
    EXPECT_EQ(TapFor(kAdd), "shop ");
}

TEST_F(SlotTopBar, UprightGamesOpenTheRulesFromTheMenu) {
    Create(85)->setMoney(5'000);
    Tap(kMenu);
    Screenshot("slot_top_upright.png");
    EXPECT_EQ(TapFor("Slot_v_RD_top_btn_rule.png"), "rules ");
}

TEST_F(SlotTopBar, AThemeMayAddAChoice) {
    constexpr int kOwn = 4;
    struct Menu : Slot_BaseTopMenu {
        using Slot_BaseTopMenu::Slot_BaseTopMenu;
        void CreateButtons() override {
            Slot_BaseTopMenu::CreateButtons();
            AddButton("Slot_v_RD_top_btn_rule.png", {35, 183}, kOwn);
        }
    };
    struct Bar : Slot_BaseTopUILayer {
        using Slot_BaseTopUILayer::Slot_BaseTopUILayer;
        Slot_BaseTopMenu* CreateMenu(bool soundOn, bool portrait) override {
            return make<Menu>(this, soundOn, portrait);
        }
        void CallBackTopMenu(int choice) override {
            chosen = choice;
            Slot_BaseTopUILayer::CallBackTopMenu(choice);
        }
        int chosen = 0;
    };
    auto* bar = make<Bar>(screen);
    bar->setPosition(640, 600);
    scene->addChild(bar);
    Tap(kMenu);
    EXPECT_EQ(TapFor("Slot_v_RD_top_btn_rule.png"), "");
    EXPECT_EQ(bar->chosen, kOwn);
    EXPECT_FALSE(Find(kQuit));
}

TEST_F(SlotTopBar, ShowsHowFastTheConnectionIs) {
    struct Case {
        int milliseconds;
        const char* text;
        int icon;
        bool isShown;
    };
    Slot_BaseTopUILayer* bar = Create(80);
    const auto icon = [&](int number) {
        const Node* holder = Find("wifi")->getParent();
        return holder->getChildren()[number - 1]->isVisible();
    };
    for (const Case& one :
         {Case{99, "99ms", 1, false}, Case{100, "100ms", 2, false}, Case{1234, "999ms", 3, true}}) {
        bar->RefreshNetTest(one.milliseconds);
        for (int i = 1; i <= 3; ++i) EXPECT_EQ(icon(i), i == one.icon);
        EXPECT_EQ(Find(one.text) != nullptr, one.isShown);
    }
    Tap("wifi");
    EXPECT_FALSE(Find("999ms"));
}

TEST_F(SlotTopBar, TellsOnceADayWhatActivityCoinsAreFor) {
    static const PopActInfo activity{.btn_tips_text = "Collect coins for the prize wheel",
                                     .lobby_window_act_coin_num = 20};
    PopActHooks::info = [] { return &activity; };
    Slot_BaseGameLogic::m_baseLogicInfo.m_iActiCoin = 30;
    const auto tip = [this] { return Find(activity.btn_tips_text) != nullptr; };

    Create(80)->setActCoin(30);
    EXPECT_FALSE(Find("act_coin")) << "the server gives none";
    EXPECT_FALSE(tip());

    scene->removeAllChildren();
    Slot_BaseGameLogic::m_baseActInfo.m_bActCoin = true;
    Slot_BaseTopUILayer* bar = Create(80);
    bar->setActCoin(30);
    EXPECT_TRUE(tip());
    bar->RefreshNetTest(400);
    bar->CallShowColor();
    Screenshot("slot_top_bar.png");
    StepSeconds(5.1f);
    EXPECT_FALSE(tip());
    bar->addActCoin(5);
    StepSeconds(1);
    EXPECT_EQ(TextOf("act_coin"), "35");
    EXPECT_FALSE(tip());
    Tap("act_coin");
    EXPECT_TRUE(tip());
}

TEST_F(SlotTopBar, OnAnUprightScreenThatTipWraps) {
    static const PopActInfo activity{
        .btn_tips_text = "Collect coins in all games, and turn the prize wheel with them until Sunday"};
    PopActHooks::info = [] { return &activity; };
    Director::getInstance()->getWindow()->setDesignResolutionSize(720, 1280, ResolutionPolicy::ShowAll);
    Slot_BaseGameLogic::m_baseActInfo.m_bActCoin = true;
    Create(85)->setActCoin(30);
    Tap("act_coin");
    const Node* tip = Find("pTips");
    const Rect area = tip->getBoundingBox();
    EXPECT_LE(tip->getParent()->convertToWorldSpace({area.getMaxX(), 0}).x, 720);
}
