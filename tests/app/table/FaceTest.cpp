#include "app/table/A_GameFaceUI.h"
#include "app/table/FaceAni.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "tests/app/table/TableHost.h"
#include "tests/kit/GameTest.h"

using namespace ns_agame_qv_game;

class FaceTest : public GameTest {
protected:
    FaceTest() {
        Ship(R"(
sheet com_vorn_game_userinfo_res.plist
  Com_grxx_dj_icon_1.png 40x40
  Com_grxx_dj_icon_6.png 40x40
  VK_plcommon_info_bq_bg.png 70x70
  VK_plcommon_info_bq_cd.png 70x70
  VK_plcommon_info_bq_choose.png 70x70
skeleton vorn_viz_EFF_emoji
  slot face 40x40
  play hit 0.5
)");
    }
    // Seconds until the emote has gone.
    float LengthOf(int face) {
        PZGameLayer* emote = AniFace::Create(face, {100, 100}, {900, 500}, &host);
        scene->addChild(emote);
        const WeakRef<PZGameLayer> watched = emote;
        int frames = 0;
        for (; watched && watched->getParent() && frames < 600; ++frames) Step();
        return static_cast<float>(frames) / 60;
    }
    A_GameFaceUI* Open() {
        A_GameFaceUI* picker = A_GameFaceUI::create();
        picker->initGameFaceUI(&host, 4);
        picker->setPosition(640, 360);
        scene->addChild(picker);
        Step();
        return picker;
    }
    TableHost host;
};

TEST_F(FaceTest, EmotesEndByThemselves) {
    EXPECT_NEAR(LengthOf(kFaceSlipper), 0.7f + 0.5f, 0.1f);
    EXPECT_NEAR(LengthOf(kFaceVIP1), 0.7f, 0.1f) << "without its skeleton";
    EXPECT_NEAR(LengthOf(kFaceMoney), 7 * 0.125f + 0.2f + 1.1f, 0.1f);
    EXPECT_EQ(AniFace::Create(6, {}, {}, &host), nullptr);
}

TEST_F(FaceTest, AThrownEmoteRestsForTenSecondsInEveryPanel) {
    const Vec2 kFirst{640 - 185, 360}, kFirstVip{640 - 185, 360 - 78};
    Open();
    TapAt(kFirst);
    TapAt(kFirst);
    TapAt(kFirstVip);
    EXPECT_EQ(host.Take(), "throw 0 at 4");
    StepSeconds(4);
    scene->removeAllChildren();
    const A_GameFaceUI* picker = Open();
    float percent = 0;
    for (const auto& child : picker->getChildren()) {
        if (auto* ring = dynamic_cast<ProgressTimer*>(child.get()))
            percent = std::max(percent, ring->getPercentage());
    }
    EXPECT_NEAR(percent, 60, 3);
    StepSeconds(5);
    TapAt(kFirst);
    EXPECT_EQ(host.Take(), "");
    StepSeconds(1.2f);
    TapAt(kFirst);
    EXPECT_EQ(host.Take(), "throw 0 at 4");
}

TEST_F(FaceTest, OtherGamesHaveTheirOwnPanel) {
    VK_LogicLayer::m_UserInfo = {};
    A_GameFaceUI* picker = A_GameFaceUI::create({.firstVipFace = 10, .leastVip = 0});
    std::string thrown;
    picker->initGameFaceUI(&host, 2, [&](int face, int target) {
        thrown = FormatText("%d at %d", face, target);
        scene->removeChild(picker);
    });
    picker->setPosition(640, 360);
    scene->addChild(picker);
    Step();
    TapAt({640 - 37, 360 - 78});
    EXPECT_EQ(thrown, "12 at 2");
}
