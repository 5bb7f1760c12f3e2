/*
 * Builds node trees from JSON descriptions of windows and checks them from both sides: a whole
 * file must give the named widgets with their properties, a damaged one an empty node. Both tests
 * draw on the same text, once complete and once cut into pieces. Files are written first and then
 * loaded by name.
 */
#include "engine/engine.h"
#include "tests/kit/GameTest.h"

using namespace engine;

namespace {

// The button is listed first but has order 5, so it must end up last. The entries leave out many
// fields on purpose: the pages have neither name nor size, and the sprite has no picture.
constexpr const char* kWindow = R"({
  "size": [800, 500],
  "children": [
    {"name": "Button_Close", "type": "button", "size": [40, 40], "at": [760, 460], "order": 5},
    {"name": "Panel_1", "type": "layout", "size": [300, 50], "visible": false, "tag": 3, "children": [
      {"name": "Text_Money", "type": "text", "text": "10,500", "fontSize": 30, "color": "ff000080"},
      {"name": "Fnt_Win", "type": "bitmaptext", "text": "7", "font": "win.fnt"},
      {"name": "Image_1", "type": "image", "size": [30, 20], "stretched": [10, 10, 2, 2], "scale": [2, 1], "touch": true}]},
    {"name": "ListView_1", "type": "list", "size": [200, 90], "children": [
      {"name": "a", "type": "layout", "size": [200, 60]}, {"name": "b", "type": "layout", "size": [200, 60]}]},
    {"name": "PageView_1", "type": "pages", "children": [{"type": "layout"}, {"type": "layout"}]},
    {"name": "Sprite_1", "type": "sprite"}
  ]
})";

using SceneFileTest = GameTest;

}  // namespace

TEST_F(SceneFileTest, HoldsTheNamedWidgets) {
    shipped.Write("csd/Window.csb", kWindow);
    Node* window = SceneFile::createNode("csd/Window.csb");
    scene->addChild(window);
    EXPECT_EQ(window->getContentSize(), (Size{800, 500}));
    // The last child is drawn on top, so the later list and pages cannot lie over the button.
    EXPECT_EQ(window->getChildren().back()->getName(), "Button_Close");
    int clicks = 0;
    window->child<ui::Button>("Button_Close")->addClickEventListener([&](Ref*) { ++clicks; });
    // Within the 40 x 40 button placed at (760, 460).
    TapAt({770, 470});
    EXPECT_EQ(clicks, 1);

    // A number looks the child up by its tag, a text by its name.
    auto* panel = window->child<ui::Layout>(3);
    ASSERT_TRUE(panel);
    EXPECT_FALSE(panel->isVisible());
    auto* text = panel->child<ui::Text>("Text_Money");
    ASSERT_TRUE(text);
    EXPECT_EQ(text->getString(), "10,500");
    // The colour ff000080 is red, green, blue and opacity in pairs of digits; the last, 0x80 =
    // 128, goes into the opacity.
    EXPECT_EQ(text->getColor(), Color3B::RED);
    panel->setOpacity(128);  // a window fades with all in it
    // The panel's 128 times the text's own 128, divided by 255, gives 64. The loaded panel passes
    // opacity on without being told to.
    EXPECT_EQ(text->getDisplayedOpacity(), 64);
    EXPECT_TRUE(panel->child<ui::TextBMFont>("Fnt_Win"));
    auto* image = panel->child<ui::ImageView>("Image_1");
    // The box includes the node's own scale: 30 * 2 = 60 wide.
    EXPECT_EQ(image->getBoundingBox().size, (Size{60, 20}));
    EXPECT_TRUE(image->isTouchEnabled());

    EXPECT_EQ(window->child<ui::ListView>("ListView_1")->getItems().size(), 2u);
    EXPECT_EQ(window->child<ui::PageView>("PageView_1")->getItems().size(), 2u);
    EXPECT_TRUE(window->child<Sprite>("Sprite_1"));
}

TEST_F(SceneFileTest, DamagedFilesGiveAnEmptyNode) {
    const std::string whole = kWindow;
    // Well-formed JSON with wrong contents: an unknown type, a size of three numbers, a child that
    // is no object, and a list at the top.
    std::vector<std::string> files{R"({"type": "hat"})", R"({"size": [1, 2, 3]})", R"({"children": [7]})",
                                   "[]"};
    // Starts with an empty file and stops short of the full length, so each piece lacks at least
    // the closing brace.
    for (size_t length = 0; length < whole.size(); length += 50) files.push_back(whole.substr(0, length));
    std::string endless;
    // A reader that went down without a limit would run out of stack here, long before it could
    // find the missing ends.
    for (int i = 0; i < 100'000; ++i) endless += R"({"children": [)";
    files.push_back(endless);
    for (const std::string& file : files) {
        shipped.Write("damaged.csb", file);
        Node* node = SceneFile::createNode("damaged.csb");
        ASSERT_TRUE(node);
        // No widget read before the damage may remain. The message is cut because the endless text
        // has 1.4 million characters.
        EXPECT_EQ(node->getChildrenCount(), 0u) << file.substr(0, 100);
    }
    EXPECT_TRUE(SceneFile::createNode("none.csb"));
    EXPECT_TRUE(HasLogged("none.csb"));
}
