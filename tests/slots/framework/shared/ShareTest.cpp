#include "app/GameSceneBase.h"
#include "common/IGameBaseCallBack.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "slots/framework/bars/Game_BaseAddSpeedLayer.h"
#include "slots/framework/shared/Slot_BaseShareLayer.h"
#include "tests/kit/Art.h"
#include "tests/kit/GameTest.h"
#include "tests/kit/SlotArt.h"
#include "tests/slots/TestTheme.h"

namespace SLOTCOMMON_NS {
namespace {

struct ShareLobby : PZGameLayer, IGameBaseCallBack {
    void CallBackShare(int kind, const std::string& path) override {
        shared = kind;
        picture = path;
    }
    int shared = 0;
    std::string picture;
};

class ShareWin : public GameTest {
protected:
    ShareWin() {
        WriteSlotArt(shipped);
        ShipTestRules(shipped);
        Ship("picture bs_share_bg_rivo.jpg 1280x720");
        logic = make<Test_GameLogic>();
        lobby = make<ShareLobby>();
        GameSceneBase::m_pLobbyView = lobby.get();
        GameSceneBase::m_ptSceneMid = {640, 360};
        game = LayerColor::create({40, 120, 80, 255});
        scene->addChild(game);
    }
    ~ShareWin() override {
        GameSceneBase::m_pLobbyView = nullptr;
        Game_BaseAddSpeedLayer::m_fSlotsTimeScale = 1;
    }

    void SetUp() override { ASSERT_TRUE(Renderer::createOffscreen(1280, 720)); }

    // A big win of 12,000 coins in the game.
    Slot_BaseShareLayer* Add(int game = 80) {
        auto* layer = make<Slot_BaseShareLayer>();
        layer->setData(1, game, 12'000, 0);
        scene->addChild(layer, 1000);
        return layer;
    }
    void Offer() {
        Add()->doScreenShotAndShare(game, [this] { ++done; });
    }

    RefPtr<Test_GameLogic> logic;
    RefPtr<ShareLobby> lobby;
    Node* game = nullptr;
    int done = 0;
};

TEST_F(ShareWin, OffersItOnceADayAndGoesOn) {
    Offer();
    Step();
    Screenshot("slot_share_offer.png");
    Tap("skip");
    EXPECT_EQ(done, 1);
    Offer();
    EXPECT_FALSE(Find("share"));
    StepSeconds(0.2f);
    EXPECT_EQ(done, 2);
    EXPECT_FALSE(VK_LogicLayer::shareLogicLayer()->m_bSlotShareBusy);
}

TEST_F(ShareWin, WaitsSixRealSecondsAtAnySpeed) {
    Game_BaseAddSpeedLayer::m_fSlotsTimeScale = 5;
    Director::getInstance()->setTimeScale(1.25f);  // free games may allow less than he has chosen
    Offer();
    StepSeconds(5.8f);
    EXPECT_TRUE(Find("share"));
    StepSeconds(0.4f);
    EXPECT_EQ(done, 1);
}

TEST_F(ShareWin, GivesThePictureToTheLobby) {
    Offer();
    Step();
    Tap("share");
    ASSERT_TRUE(RunUntil([&] { return lobby->shared != 0; }));
    EXPECT_EQ(lobby->shared, 13);
    EXPECT_TRUE(FileUtils::getInstance()->isFileExist(lobby->picture));
    EXPECT_TRUE(RunUntil([&] { return done == 1; }, 2));
}

TEST_F(ShareWin, DrawsPastWinsAgain) {
    for (const int game : {80, 220}) {
        auto* layer = Add(game);
        layer->m_bFromHistory = true;
        layer->setVisible(false);
        lobby->shared = 0;
        layer->CallBackShot(true, {});
        RunUntil([&] { return lobby->shared != 0; }, 2);
        EXPECT_EQ(lobby->shared, game == 80 ? 13 : 0) << "there's no background for every game";
    }
    Sprite* picture = Sprite::create(lobby->picture);
    EXPECT_EQ(picture->getContentSize(), (Size{1280, 720}));
    picture->setPosition(640, 360);
    scene->addChild(picture, 2000);
    Screenshot("slot_share_past.png");
}

TEST_F(ShareWin, PastWinsLookAsTheirGamesShowThem) {
    Ship(R"(
skeleton eff_spine_slot_vozo_mfyx_js
  slots glow
  play end 1
skeleton eff_spine_slot_csfff_qpj
  slots glow
  play end 1
skeleton slot_max_Eff_universal
  slots text text_glow num
  play maxwin 1
sheet vozo_word_ui.plist
  vozo_js_jp_major.png 200x60
font vozo_js_num.fnt 30 0123456789,
font csfff_qp_num.fnt 30 0123456789,
font maxwin_num_1.fnt 30 0123456789X
)");
    constexpr const char* kAmount = "12,345,678,901";
    const struct {
        int kind, game;
        bool isDrawn;
        const char* text;
        float scale;
    } cases[] = {
        {6, 82, true, kAmount, 0.56f}, {9, 82, true, kAmount, 0.8f},  // a kind of another game
        {99, 80, true, "5000X", 1},    {12, 96, true, nullptr, 0},    // only the background
        {4, 84, false, nullptr, 0},                                   // its pictures aren't on the device
    };
    for (const auto& c : cases) {
        auto* picture = PZGameLayer::create();
        scene->addChild(picture);
        EXPECT_EQ(DrawWin({c.kind, c.game, 12'345'678'901, 5000}, picture, picture), c.isDrawn) << c.kind;
        if (c.text) {
            ASSERT_TRUE(Find(c.text)) << c.kind;
            EXPECT_FLOAT_EQ(Find(c.text)->getScaleX(), c.scale) << c.kind;
        } else {
            EXPECT_EQ(picture->getChildrenCount(), 0);
        }
        picture->removeFromParent();
    }
}

}  // namespace
}  // namespace SLOTCOMMON_NS
