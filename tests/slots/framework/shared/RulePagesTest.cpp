#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseRuleUILayer.h"
#include "slots/framework/shared/Slot_SoundManage.h"
#include "tests/kit/GameTest.h"
#include "tests/kit/Speaker.h"

namespace SLOTCOMMON_NS {
namespace {

using Style = Slot_RulePagesStyle;

class RuleScreen : public Slot_BaseMainUILayer {
public:
    Node* CreateRules() override { return rules; }
    RefPtr<Slot_BaseRuleUILayer> rules;
};

class RulePages : public GameTest {
protected:
    RulePages() {
        Ship(R"(
sound vodo_btn_muc.mp3 5
picture frame.png 500x560 "" #304060
picture page1.png 800x300
picture page2.png 800x300
picture page3.png 800x300
sheet rule.plist
  dot.png 20x20 "" #808080
  lit.png 20x20 "" #ffd000
  arrow.png 80x60 "<"
  button.png 200x70 "" #208030
  back.png 100x30 "Back"
  title1.png 100x40
  title2.png 200x40
  title3.png 300x40
scene rule.csb 0x0
  bg node
    Title sprite at 0,230
    Marker sprite 20x20
    Left button 80x60 at -230,-280
    Right button 80x60 at 230,-280
    Close button 200x70 at 0,-280
    Pages pages 800x400 at -400,-200
      Panel_1 layout 800x400
      Panel_2 layout 800x400
      Panel_3 layout 800x400
  Text_1 text "One"
  Text_2 text "Two"
  Text_3 text "Three"
)");
        SoundManage::shareSoundManage()->SetAllAttribute({});
        Slot_SoundManage::getInstance()->InitGameSound();
        screen = make<RuleScreen>();
        scene->addChild(screen);
    }

    RefPtr<RuleScreen> screen;
    Speaker speaker;
};

TEST_F(RulePages, OfPicturesFormARingAboveTheGame) {
    int spins = 0;
    auto* spin = ui::Button::create();
    spin->setContentSize({100, 100});
    spin->setPosition(1200, 60);
    spin->addClickEventListener([&](Ref*) { ++spins; });
    screen->addChild(spin);
    const Style style{.sheets = {"rule.plist"},
                      .background = {{"frame.png", {}, Style::Picture::kHalves}},
                      .pages = Style::Numbered(3, {{{"page%d.png"}}}),
                      .dots = {.unlit = "dot.png", .lit = "lit.png", .first = {-50, -210}},
                      .previous = {.picture = "arrow.png", .place = {-230, -280}},
                      .next = {.picture = "arrow.png", .place = {230, -280}, .mirrored = true},
                      .close = {.picture = "button.png", .place = {0, -280}, .caption = "back.png"}};
    screen->rules = make<Slot_BaseRuleUILayer>(screen.get(), style);
    screen->CallBackOpenRule();

    const std::pair<const char*, int> turns[] = {{"BtnPrevious", 3}, {"BtnNext", 1}, {"BtnNext", 2}};
    for (const auto& [button, number] : turns) {
        Tap(button);
        for (int page = 1; page <= 3; ++page)
            EXPECT_EQ(Find("page" + std::to_string(page) + ".png") != nullptr, page == number) << page;
        EXPECT_EQ(Find("lit.png")->getPositionX(), 50 * (number - 2));
    }
    Screenshot("slot_rule_pages.png");
    Tap(spin);
    EXPECT_EQ(spins, 0);

    Tap("BtnBack");
    EXPECT_EQ(speaker.Now().size(), 4u);
    Tap(spin);
    EXPECT_EQ(spins, 1);
}

TEST_F(RulePages, CoverTheBarThatCameToTheFrontAfterALostAnswer) {
    auto* bar = Slot_BaseTopUILayer::create(screen.get());
    bar->setPosition(640, 680);
    screen->addChild(bar);
    screen->m_pTopUILayer = bar;
    bar->setBtnStatus(Slot_BaseTopUILayer::kBroken);
    screen->rules = make<Slot_BaseRuleUILayer>(screen.get(), Style{.zOrder = 1});
    screen->CallBackOpenRule();
    Tap("Slot_v_RD_top_btn_more.png");
    EXPECT_FALSE(Find("Slot_v_RD_top_btn_quit.png"));
}

TEST_F(RulePages, OfASceneFollowArrowsAndFingersAndOpenWhereTheyWereLeft) {
    screen->rules = make<Slot_BaseRuleUILayer>(
        screen.get(), Style{.sheets = {"rule.plist"},
                            .scene = "rule.csb",
                            .pageView = "bg/Pages",
                            .titleNode = "bg/Title",
                            .pages = Style::Numbered(3, {.node = "Text_%d", .title = "title%d.png"}),
                            .dots = {.litNode = "bg/Marker", .first = {100, -220}, .step = 40},
                            .previous = {"bg/Left"},
                            .next = {"bg/Right"},
                            .close = {.node = "bg/Close", .caption = "back.png"},
                            .silentArrows = true});
    const auto expectPage = [&](int page) {
        EXPECT_EQ(Find<ui::PageView>("Pages")->getCurrentPageIndex(), page);
        EXPECT_EQ(Find("Title")->getContentSize().width, 100 * (page + 1));
        EXPECT_EQ(Find("Marker")->getPositionX(), 100 + 40 * page);
        EXPECT_EQ(Find("Three") != nullptr, page == 2);
    };
    screen->CallBackOpenRule();
    expectPage(0);
    Drag(Find("Pages"), {-500, 0});
    StepSeconds(1);
    expectPage(1);
    Tap("Right");
    expectPage(2);
    EXPECT_TRUE(speaker.Now().empty());
    Tap("Close");
    EXPECT_FALSE(Find("Pages"));
    screen->CallBackOpenRule();
    Step();
    expectPage(2);
}

}  // namespace
}  // namespace SLOTCOMMON_NS
