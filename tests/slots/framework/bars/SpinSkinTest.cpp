#include "common/LobbyTexts.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "slots/framework/bars/Slot_BaseVerticalBottomUILayer.h"
#include "slots/framework/logic/Slot_BaseGameLogic.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "tests/kit/GameTest.h"
#include "tests/kit/SlotArt.h"

namespace SLOTCOMMON_NS {
namespace {

class SkinScreen : public Slot_BaseMainUILayer {
public:
    void CallBackChangeTurboBetType(int skin, int) override { turboSkin = skin; }
    int turboSkin = -1;
};

template <class Bar>
class SpinSkin : public GameTest {
protected:
    static constexpr bool kUpright = std::is_same_v<Bar, Slot_BaseVerticalBottomUILayer>;

    SpinSkin() {
        WriteSlotArt(shipped);
        std::string texts;
        for (int line = 1; line <= 730; ++line) {
            texts += (line == 725 ? "%s left" : "text " + std::to_string(line)) + "\n";
        }
        shipped.Write("vorngame_text_1.conf", texts);
        VK_QvGameText::g_szGameText.Load(shipped.Path() + "vorngame_text_1.conf");
        screen = make<SkinScreen>();
        scene->addChild(screen);
        scene->addChild(LayerColor::create({70, 90, 110, 255}), -1);
    }
    ~SpinSkin() override { VK_LogicLayer::m_LobbyInfo.iSpinSkinValue = 0; }

    void Give(int seconds) {
        PropInfo skin;
        skin.iPropID = VK_LogicLayer::m_LobbyInfo.iSpinSkinValue = kPropSpinSkin;
        skin.iPropNum = 1;
        skin.iLastTime = VK_LogicLayer::GetServerTime() + seconds;
        skin.iBuff1 = 2;
        VK_LogicLayer::shareLogicLayer()->SetPropInfo(skin);
    }
    void EnterBar() {
        bar = Bar::create(screen.get());
        bar->setScale(0.9f);
        bar->setPosition(kUpright ? Vec2{640, 20} : Vec2{640, 60});
        screen->addChild(bar);
        bar->setSpinStopStatus(Bar::kCanSpin);
    }
    bool HasSkin() const { return bar->m_pTipsNode->getChildByName("zd_loop_d") != nullptr; }

    RefPtr<SkinScreen> screen;
    Bar* bar = nullptr;
};

using Bars = testing::Types<Slot_BaseBottomUILayer, Slot_BaseVerticalBottomUILayer>;
TYPED_TEST_SUITE(SpinSkin, Bars);

TYPED_TEST(SpinSkin, CountsDownUntilThePlayerClosesIt) {
    // The program remembers which skin's countdown was closed, by its end.
    const int other = this->kUpright;
    this->Give(302 + other);
    this->EnterBar();
    EXPECT_TRUE(this->HasSkin());
    this->StepSeconds(1.1f + other);
    EXPECT_FALSE(this->Find("pNodeTimeTips")) << "more than five minutes are left";
    this->StepSeconds(1.1f);
    EXPECT_EQ(this->TextOf("pNodeTimeTips"), "05:00 left");
    this->Screenshot(this->kUpright ? "slot_bar_upright_skin.png" : "slot_bar_skin.png");

    this->Tap("close_countdown");
    EXPECT_FALSE(this->Find("pNodeTimeTips"));
    this->bar->ShowOwnSkin();
    this->StepSeconds(1.5f);
    EXPECT_FALSE(this->Find("pNodeTimeTips")) << "the player has closed it";
}

TYPED_TEST(SpinSkin, GoesWhenItsTimeIsOver) {
    this->EnterBar();
    EXPECT_FALSE(this->HasSkin());
    const auto expectFrameOfMax = [this](const Size& size) {
        if (this->kUpright) EXPECT_EQ(this->Find("max_frame")->getContentSize(), size);
    };
    expectFrameOfMax({139, 84});
    const Vec2 place = this->bar->m_pSpinBtn->getPosition();
    const Size size = this->bar->m_pStopBtn->getContentSize();
    this->Screenshot(this->kUpright ? "slot_bar_upright.png" : "slot_bar.png");

    this->Give(3);
    this->bar->ChangeSpinSkinByType(kPropSpinSkin, 2);
    EXPECT_TRUE(this->HasSkin());
    expectFrameOfMax({150, 104});
    EXPECT_NE(this->bar->m_pSpinBtn->getPosition(), place);
    this->StepSeconds(4.5f);
    EXPECT_FALSE(this->HasSkin());
    expectFrameOfMax({139, 84});
    EXPECT_EQ(this->bar->m_pSpinBtn->getPosition(), place);
    EXPECT_EQ(this->bar->m_pStopBtn->getContentSize(), size);
    EXPECT_EQ(this->screen->turboSkin, 0);
    EXPECT_TRUE(this->Find("text 724")) << "says that it's over";
}

TYPED_TEST(SpinSkin, BurnsWhileAutomaticSpinsRun) {
    this->Give(600);
    this->EnterBar();
    const auto burns = [&] { return this->bar->m_pTipsNode->getChildByName("zd_loop_d")->isVisible(); };
    EXPECT_FALSE(burns());
    Slot_BaseGameLogic::m_baseLocalInfo.m_iAutoSpinNum = 10;
    this->bar->setSpinStopStatus(TypeParam::kCanStop);
    EXPECT_TRUE(burns());
    EXPECT_TRUE(this->Find("10"));
    this->bar->setSpinStopStatus(TypeParam::kCanSpin);
    EXPECT_FALSE(burns());
    Slot_BaseGameLogic::m_baseLocalInfo = {};
}

}  // namespace
}  // namespace SLOTCOMMON_NS
