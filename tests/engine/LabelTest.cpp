/*
 * Measures labels, and looks at where and in which colours their glyphs stand. Most tests need no
 * drawing: a label knows its size as soon as it's asked, and two subclasses open its glyph quads
 * to the tests. At size 20 a line of the built-in font is 24 high and a letter without a glyph 20
 * wide, which many expected values rest on. Fonts that a test needs are written to the shipped
 * files first. The last test draws into an offscreen picture and reads its pixels.
 */
#include <filesystem>
#include <fstream>

#include "engine/engine.h"
#include "tests/kit/GameTest.h"

using namespace engine;

namespace {

class LabelTest : public GameTest {
protected:
    // The empty file name selects the built-in font, so these sizes are the measure for labels
    // that should, or should not, fall back to it.
    static Size SizeOf(const std::string& text, float fontSize = 20) {
        return Label::createWithTTF(text, "", fontSize)->getContentSize();
    }
    static float WidthOf(const std::string& text) { return SizeOf(text).width; }

    // The built-in font's file, all its letters twice as large: the units of one em are halved in its table
    // "head".
    std::string ShipLargeFont(const std::string& name) const {
        // Starts from the test program's own place, so the font is found from any working
        // directory.
        const auto program = std::filesystem::canonical("/proc/self/exe").parent_path();
        std::ifstream file(program / "../../engine/text/font/DejaVuSans.ttf", std::ios::binary);
        std::string bytes{std::istreambuf_iterator<char>(file), {}};
        // A record in the font's directory holds the tag, a checksum and then the table's offset,
        // 4 bytes each with the highest first. If the tag isn't found, at() throws.
        const auto record = reinterpret_cast<const uint8_t*>(&bytes.at(bytes.find("head")));
        const size_t head = record[8] << 24 | record[9] << 16 | record[10] << 8 | record[11];
        // The units per em are a number of two bytes, the higher one first, so halving that byte
        // halves the number: 2048 is 08 00 and becomes 04 00, or 1024. The outlines stay as they
        // are and so come out twice as large.
        bytes.at(head + 18) /= 2;
        return shipped.Write(name, bytes);
    }
};

// Shows where its glyphs are, and colours them.
class OpenLabel : public Label {
public:
    using Label::getGlyphQuads;
    // The smallest rectangle around all glyphs.
    Rect Ink() {
        // Starts inside out, so that the first quad replaces both corners. Corner 0 is taken as
        // the lower left and corner 3 as the upper right.
        Rect ink{1e6f, 1e6f, 0, 0};
        Vec2 end{-1e6f, -1e6f};
        for (const Quad& quad : getGlyphQuads()) {
            ink.origin = {std::min(ink.origin.x, quad.corners[0].position.x),
                          std::min(ink.origin.y, quad.corners[0].position.y)};
            end = {std::max(end.x, quad.corners[3].position.x), std::max(end.y, quad.corners[3].position.y)};
        }
        return {ink.origin, {end.x - ink.origin.x, end.y - ink.origin.y}};
    }
};

class GradientLabel : public OpenLabel {
protected:
    // The base class colours all corners, so it has to go first. Corners 2 and 3 keep its colour
    // for comparison.
    void updateColor() override {
        Label::updateColor();
        for (Quad& quad : getGlyphQuads()) quad.corners[0].color = quad.corners[1].color = {1, 0, 0, 1};
    }
};

}  // namespace

TEST_F(LabelTest, HasItsSizeAsSoonAsTheTextIsSet) {
    auto* label = Label::createWithTTF("Spin", "", 20);
    EXPECT_EQ(label->getContentSize(), Size(44, 24));
    label->setString("Spin\nagain");
    EXPECT_EQ(label->getContentSize(), Size(56, 48));
    // The spacing lies between the lines and counts once here, the outline counts on both sides:
    // 48 + 6 + 2 * 2 = 58 high and 56 + 2 * 2 = 60 wide.
    label->setLineSpacing(6);
    label->enableOutline(Color4B::BLACK, 2);
    EXPECT_EQ(label->getContentSize(), Size(60, 58));
    // An empty text has no size at all, even with an outline and line spacing set.
    label->setString("");
    EXPECT_EQ(label->getContentSize(), Size());
    // "AV" is drawn closer together than its letters alone.
    EXPECT_LT(WidthOf("AVAVAV"), 3 * WidthOf("A") + 3 * WidthOf("V") - 3);
}

TEST_F(LabelTest, TheBuiltInFontHasTheFacesThatChatsSend) {
    // The width of a private character that stands for those without a glyph. A face as wide as
    // this would most likely be missing from the font.
    const float unknown = WidthOf("\U0010FFFD");
    for (const char* face : {"\U0001F603", "\U0001F60A", "\U0001F61E", "\U0001F60D", "\U0001F618",
                             "\U0001F637", "\U0001F62D", "\U0001F616"})
        EXPECT_NE(WidthOf(face), unknown) << face;
}

TEST_F(LabelTest, MissingFontsLookLikeTheBuiltInOne) {
    shipped.Write("broken.ttf", std::string(5000, 'x'));
    for (const char* font : {"missing.ttf", "broken.ttf"}) {
        auto* label = Label::create();
        // The failure is reported and logged, but the label stays usable: it measures just as with
        // the built-in font.
        EXPECT_FALSE(label->setTTFConfig({font, 20}));
        label->setString("Spin");
        EXPECT_EQ(label->getContentSize(), SizeOf("Spin"));
        EXPECT_TRUE(HasLogged(std::string("missing font: ") + font));
    }
    EXPECT_EQ(Label::createWithSystemFont("Spin", "Arial", 20)->getContentSize(), SizeOf("Spin"));
}

TEST_F(LabelTest, UsesShippedFontsByFileAndByName) {
    ShipLargeFont("arial.ttf");
    // The doubled width proves that the shipped file was used, as the built-in font would give the
    // single one. The system font "Arial" finds "arial.ttf" despite the capital letter and the
    // missing ending.
    EXPECT_NEAR(Label::createWithTTF("Spin", "arial.ttf", 20)->getContentSize().width, 2 * WidthOf("Spin"),
                1);
    EXPECT_NEAR(Label::createWithSystemFont("Spin", "Arial", 20)->getContentSize().width, 2 * WidthOf("Spin"),
                1);
}

TEST_F(LabelTest, ReadsDamagedTexts) {
    // A byte that belongs to no valid sequence counts as one character, and reading goes on right
    // behind it. So "\xE0\xB8z" has three: two stray bytes and the "z", which isn't swallowed.
    const std::pair<std::string, size_t> cases[] = {
        {"a\xC3\xA9z", 3},                         // é
        {"\xE0\xB8\x81", 1},                       // a Thai letter
        {"\xF0\x9F\x98\x80", 1}, {"a\xC3", 2},     // cut off
        {"\xE0\xB8z", 3},        {"\xC0\x80", 2},  // too long for its value
        {"\xED\xA0\x80", 3},                       // half a pair
        {"\xFF\xFE", 2},
    };
    for (const auto& [text, length] : cases) {
        EXPECT_EQ(Label::createWithTTF(text, "", 20)->getStringLength(), length) << text;
        EXPECT_GT(WidthOf(text), 0) << text;
    }
}

TEST_F(LabelTest, LettersThatNoFontHasTakeAFullSquare) {
    // Two squares of the font's size, 2 * 20. The vowel in the next case stands above its letter
    // and adds no width.
    EXPECT_EQ(WidthOf("\xE4\xBD\xA0\xE5\xA5\xBD"), 40);
    // A Thai letter with a vowel above it.
    EXPECT_EQ(WidthOf("\xE0\xB8\x81\xE0\xB8\xB4"), 20);
}

TEST_F(LabelTest, WrapsAtItsWidth) {
    struct Case {
        std::string text;
        float width;
        bool anywhere;
        int lines;
    };
    const float word = WidthOf("mmmm");
    // The extra 1 allows for rounding but for no further letter. A width of 0 doesn't wrap at all,
    // and an empty line counts. Where not even one letter fits, each line still takes one, so
    // "mmmm" at width 1 gives 4 lines. Chinese letters are 20 wide: two fit into 41, the third
    // wraps.
    const Case cases[] = {
        {"mmmm mmmm mmmm", word + 1, false, 3},
        {"mmmm    mmmm", word + 1, false, 2},  // the spaces vanish in the break
        {"mmmm mmmm", 2.4f * word, false, 1},
        {"mm mmmm", word + 1, false, 2},
        {"mm mmmm", word + 1, true, 2},
        {"m mm m mm", word / 2 + 1, true, 4},
        {"mmmmmmmm", word + 1, false, 2},                        // longer than a line
        {"\xE4\xBD\xA0\xE5\xA5\xBD\xE5\x90\x97", 41, false, 2},  // no spaces in Chinese
        {"mmmm\n\nmmmm", 0, false, 3},
        {"mmmm", 1, false, 4},
    };
    for (const Case& c : cases) {
        auto* label = Label::createWithTTF(c.text, "", 20, {c.width, 0});
        label->setLineBreakWithoutSpace(c.anywhere);
        EXPECT_EQ(label->getStringNumLines(), c.lines) << c.text << " " << c.width;
        EXPECT_EQ(label->getContentSize().height, 24 * c.lines) << c.text;
    }
}

TEST_F(LabelTest, StandsWhereItsBoxSays) {
    auto* label = make<OpenLabel>();
    label->setTTFConfig({"", 20});
    label->setString("mm");
    label->setDimensions(200, 100);
    label->setAlignment(TextHAlignment::Left, TextVAlignment::Top);
    const Rect upperLeft = label->Ink();
    label->setAlignment(TextHAlignment::Right, TextVAlignment::Bottom);
    const Rect lowerRight = label->Ink();
    label->setAlignment(TextHAlignment::Center, TextVAlignment::Center);
    const Rect middle = label->Ink();
    EXPECT_NEAR(upperLeft.getMinX(), 200 - lowerRight.getMaxX(), 2);
    EXPECT_NEAR(middle.getMidX(), 100, 1);
    // Values outside the enumerations act like the centre.
    label->setAlignment(TextHAlignment{7}, TextVAlignment{-1});
    EXPECT_EQ(label->Ink().origin, middle.origin);
    // A line of 24 can move by 76 in a box of 100, and the centre lies halfway, at 38.
    EXPECT_NEAR(upperLeft.getMinY() - lowerRight.getMinY(), 100 - 24, 1);
    EXPECT_NEAR(middle.getMinY() - lowerRight.getMinY(), (100 - 24) / 2, 1);
}

TEST_F(LabelTest, FitsOrCutsWhatIsTooLarge) {
    auto* label = make<OpenLabel>();
    label->setTTFConfig({"", 40});
    label->setString("Congratulations, you have won");
    label->setDimensions(150, 60);
    // Both ways must keep the glyphs inside the box, give or take one unit, and leave the label's
    // size as it was set. The least width of 100 rules out that the text fits because hardly
    // anything is left of it.
    for (const auto overflow : {Label::Overflow::Shrink, Label::Overflow::Clamp}) {
        label->setOverflow(overflow);
        const Rect ink = label->Ink();
        EXPECT_EQ(label->getContentSize(), Size(150, 60));
        EXPECT_GE(ink.getMinX(), -1);
        EXPECT_GE(ink.getMinY(), -1);
        EXPECT_LE(ink.getMaxX(), 151);
        EXPECT_LE(ink.getMaxY(), 61);
        EXPECT_GT(ink.size.width, 100);
    }
}

TEST_F(LabelTest, SubclassesColourTheGlyphs) {
    auto* label = make<GradientLabel>();
    label->setString("a b");
    label->setOpacity(128);
    const std::vector<Quad>& quads = label->getGlyphQuads();
    // The space has no quad. The base colour is white multiplied by the opacity, so red as well as
    // alpha become 128 / 255, while the overridden corners stay fully red.
    ASSERT_EQ(quads.size(), 2u);
    for (const Quad& quad : quads) {
        EXPECT_EQ(quad.corners[0].color, Color4F(1, 0, 0, 1));
        EXPECT_NEAR(quad.corners[2].color.r, 128 / 255.0f, 0.001f);
        EXPECT_NEAR(quad.corners[2].color.a, 128 / 255.0f, 0.001f);
    }
}

TEST_F(LabelTest, MeasuresPicturedFontsWithoutTheirPictures) {
    shipped.Write("fonts/win.fnt", R"(info face="win" size=40
common lineHeight=50 base=40 scaleW=256 scaleH=128 pages=1 packed=0
page id=0 file="win.png"
chars count=2
char id=49   x=0  y=0  width=20 height=40 xoffset=1 yoffset=2 xadvance=22 page=0 chnl=0 letter="1"
char id=55   x=20 y=0  width=24 height=40 xoffset=1 yoffset=2 xadvance=26 page=0 chnl=0 letter="7"
kernings count=1
kerning first=49 second=55 amount=-3
)");
    // The picture is never shipped; the advances in the description suffice. The "x" isn't in the
    // font and takes no room, which leaves 22 + 26 - 3 + 26 = 71. The pair "17" is drawn 3 closer.
    auto* label = Label::createWithBMFont("fonts/win.fnt", "17x7");
    EXPECT_EQ(label->getContentSize(), Size(22 + 26 - 3 + 26, 50));
    // Applies between the three letters that the font has, so twice: 2 * -5.
    label->setAdditionalKerning(-5);
    EXPECT_EQ(label->getContentSize().width, 71 - 10);
    EXPECT_TRUE(HasLogged("fonts/win.png"));

    EXPECT_EQ(Label::createWithCharMap("missing.png", 12, 18, '0')->getLineHeight(), 18);
    // Damaged descriptions are refused as a whole, but a label made with one still shows its text
    // with some width.
    for (const char* damaged :
         {"", "common lineHeight=9999999999999\nchar id=", "char id=49 xadvance=20 page=-1"}) {
        shipped.Write("broken.fnt", damaged);
        EXPECT_FALSE(Label::create()->setBMFontFilePath("broken.fnt"));
        EXPECT_GT(Label::createWithBMFont("broken.fnt", "17")->getContentSize().width, 0);
    }
}

TEST_F(LabelTest, DrawsLettersInTheirColours) {
    ASSERT_TRUE(Renderer::createOffscreen(1280, 720));
    auto* label = Label::createWithTTF("L", "", 100);
    label->setTextColor(Color4B::RED);
    label->setAnchorPoint({0, 0});
    scene->addChild(label);
    Step();
    int width = 0, height = 0;
    const std::vector<uint8_t> pixels = Renderer::getInstance()->readPixels(width, height);
    // Goes before the assertion, which may leave the test: later tests must not find this
    // renderer.
    Renderer::destroy();
    ASSERT_EQ(pixels.size(), 1280u * 720 * 4);
    // The brightest red and green in a part of the label.
    const auto brightest = [&](const Rect& part) {
        std::pair<int, int> most;
        for (int y = int(part.getMinY()); y < int(part.getMaxY()); ++y) {
            for (int x = int(part.getMinX()); x < int(part.getMaxX()); ++x) {
                // The picture begins with its top row, while y counts from below, so y = 0 is row
                // 719. The label's lower left corner stands at the origin, so its coordinates are
                // those of the pixels.
                const uint8_t* pixel = &pixels[size_t((719 - y) * 1280 + x) * 4];
                most = {std::max<int>(most.first, pixel[0]), std::max<int>(most.second, pixel[1])};
            }
        }
        return most;
    };
    const Size size = label->getContentSize();
    // An "L" has its foot in the lower half and its stem in the upper left quarter; the upper
    // right must stay black. A letter that is upside down or mirrored would fail.
    EXPECT_EQ(brightest({0, 0, size.width, size.height / 2}), std::pair(255, 0));
    EXPECT_EQ(brightest({0, size.height / 2, size.width / 2, size.height / 2}), std::pair(255, 0));
    EXPECT_EQ(brightest({size.width / 2, size.height / 2, size.width, size.height}), std::pair(0, 0));
}
