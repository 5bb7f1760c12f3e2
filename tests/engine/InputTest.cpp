// What players type and read: fields, rich texts, pages and videos.
#include "engine/engine.h"
#include "tests/engine/WidgetKit.h"
#include "tests/kit/GameTest.h"

using namespace engine;
using namespace engine::ui;

namespace {

// The fixture is the delegate of its own boxes. The callbacks append to one string, so a single
// comparison checks the kind, the order and the number of calls.
class InputTest : public GameTest, protected EditBoxDelegate {
protected:
    EditBox* AddBox(const std::string& name, const Vec2& place) {
        auto* box = EditBox::create({200, 50}, nullptr);
        box->setName(name);
        box->setPosition(place);
        box->setDelegate(this);
        scene->addChild(box);
        return box;
    }
    void editBoxEditingDidBegin(EditBox* box) override { events += "begin " + box->getName() + " "; }
    void editBoxEditingDidEnd(EditBox* box) override { events += "end " + box->getName() + " "; }
    // The correction happens inside the callback. The first test expects 'wrong' in the events but
    // no 'right': text set by the program isn't reported, or a delegate that corrects its box
    // would be called again by its own answer.
    void editBoxTextChanged(EditBox* box, const std::string& text) override {
        events += "'" + text + "' ";
        if (text == "wrong") box->setText("right");
    }
    void editBoxReturn(EditBox*) override { events += "return "; }
    std::string events;
};

// Takes the place of the installed keyboard while it lives and just notes whether one is wanted;
// the letters come from typeText(). Uninstalling in the destructor leaves no pointer to a local
// object of a finished test.
class NoKeyboard : public Keyboard {
public:
    NoKeyboard() { install(this); }
    ~NoKeyboard() override { install(nullptr); }
    void open(InputWidget*) override { isOpen = true; }
    void close() override { isOpen = false; }
    bool isOpen = false;
};

}  // namespace

TEST_F(InputTest, TheKeyboardTypesIntoOneBoxAtATime) {
    NoKeyboard keyboard;
    EditBox* first = AddBox("a", {200, 200});
    EditBox* second = AddBox("b", {600, 200});
    second->setMaxLength(3);
    // Nobody has tapped this box yet, so the text is ignored and leaves no trace in the events.
    first->typeText("unheard");
    Tap("a");
    EXPECT_TRUE(keyboard.isOpen);
    first->typeText("wrong");
    EXPECT_EQ(first->getText(), "right");
    // Moving to another box ends the first before the second begins, and without a "return". That
    // one comes after the end, when closeKeyboard(true) is called.
    Tap("b");
    second->typeText("äöüß");
    second->closeKeyboard(true);
    EXPECT_EQ(second->getText(), "äöü");
    EXPECT_EQ(events, "begin a 'wrong' end a begin b 'äöü' end b return ");
    EXPECT_FALSE(keyboard.isOpen);

    Tap("a");
    events.clear();
    // The box still believes that it's being edited. A second tap must open the keyboard again,
    // but it isn't a new beginning: the events stay empty.
    keyboard.isOpen = false;  // hidden by the player, without a word
    Tap("a");
    EXPECT_TRUE(keyboard.isOpen);
    // Removing the box that is being edited closes the keyboard and gives up its place as the
    // current one, but the delegate hears no "end".
    scene->removeAllChildren();
    EXPECT_FALSE(keyboard.isOpen);
    EXPECT_EQ(Keyboard::current(), nullptr);
    EXPECT_EQ(events, "") << "its screen may be gone";
}

TEST_F(InputTest, WhoAnswersAClickFindsWhatWasTyped) {
    EditBox* box = AddBox("a", {200, 200});
    // Taps a fresh button and takes it away again. Both kinds of listeners write to the events,
    // which shows where the end of the editing falls between them.
    const auto tapButton = [&](bool keepsKeyboard) {
        auto* button = Button::create();
        button->setContentSize({100, 50});
        button->setPosition(600, 200);
        button->setKeepsKeyboard(keepsKeyboard);
        button->addTouchEventListener([&](Ref*, TouchEventType type) {
            if (type == TouchEventType::Ended) events += "touch ";
        });
        button->addClickEventListener([&](Ref*) { events += "click "; });
        scene->addChild(button);
        Tap(button);
        button->removeFromParent();
    };
    Tap("a");
    box->typeText("50");
    tapButton(true);
    EXPECT_TRUE(box->isEditing());
    // Without the flag the editing ends before the touch listener hears of the release, so both
    // listeners find the finished text. With it, the first tap leaves no "end a".
    tapButton(false);
    EXPECT_EQ(events, "begin a '50' touch click end a touch click ");
}

TEST_F(InputTest, FieldsTakeAsMuchAsFits) {
    // Zero means no limit. Limits never cut through a letter: "ä" takes 2 bytes, so 7 bytes hold
    // three of them (6) and the fourth needs 8. The script letters take 4 bytes each, so 31 bytes
    // hold seven (28), yet each counts as one character. Line breaks are dropped in the default
    // mode.
    const struct {
        int characters, bytes;
        const char *typed, *kept;
    } cases[] = {
        {0, 0, "any\r\n length\n", "any length"},
        {3, 0, "äöüß", "äöü"},
        {20, 7, "äöüß", "äöü"},
        {20, 8, "äöüß", "äöüß"},
        {12, 31, "𝓞𝓽𝓽𝓮𝓻𝓼𝓞𝓽𝓽", "𝓞𝓽𝓽𝓮𝓻𝓼𝓞"},
        {2, 31, "𝓞𝓽𝓽", "𝓞𝓽"},
    };
    EditBox* box = AddBox("a", {200, 200});
    Tap("a");
    for (const auto& test : cases) {
        box->setMaxLength(test.characters);
        box->setMaxBytes(test.bytes);
        // Typed text replaces what the box held, which is why one box serves all cases.
        box->typeText(test.typed);
        EXPECT_EQ(box->getText(), test.kept);
    }
}

TEST_F(InputTest, TheEndOfATextThatIsTooHighIsSeen) {
    EditBox* box = AddBox("a", {200, 200});
    box->setFont("Arial", 20);
    // This mode keeps line breaks; without it the text would stay on one line and Find() would not
    // meet it under its full text.
    box->setInputMode(EditBox::InputMode::Any);
    const auto placeOf = [&](const std::string& text) {
        box->typeText(text);
        return Find(text)->getBoundingBox();
    };
    Tap("a");
    const float top = placeOf("one").getMaxY();
    // Four lines are higher than the box of 50. They must stand on its lower edge and run out at
    // the top, so that the line being typed stays visible. If one line ended at 37, the lowest of
    // four would begin at 13.
    const Rect lines = placeOf("one\ntwo\nthree\nfour");
    EXPECT_GT(lines.size.height, 50);
    EXPECT_NEAR(lines.getMinY(), 50 - top, 1) << "as far from the lower edge as one line is from the upper";
}

TEST_F(InputTest, FieldsAskAboutWhatIsAdded) {
    auto* field = TextField::create("number", "Arial", 24);
    scene->addChild(field);
    field->setPosition(300, 300);
    EXPECT_GT(field->getContentSize().width, 50) << "the hint can be tapped";
    std::string asked;
    field->setInsertFilter([&](Ref*, const std::string& added) {
        asked += added + " ";
        return added.find_first_not_of("0123456789") == std::string::npos;
    });
    Tap(field);
    // The filter sees just what is new against the accepted text. After "12" it's asked about "a"
    // and refuses, so the field keeps "12"; "123" then adds "3". The shorter "1" adds nothing and
    // passes without a question.
    for (const char* text : {"12", "12a", "123", "1"}) field->typeText(text);
    EXPECT_EQ(field->getString(), "1");
    EXPECT_EQ(asked, "12 a 3 ");
}

TEST_F(InputTest, RichTextsWrapTheirPiecesBetweenWords) {
    AddPicture("icon", 30, 60);
    auto* text = RichText::create();
    scene->addChild(text);
    const auto piece = [](const std::string& words) {
        return RichElementText::create(0, Color3B::RED, 200, words, "Arial", 20);
    };
    text->pushBackElement(piece("some words and "));
    text->pushBackElement(piece("others"));
    const Size line = text->getContentSize();
    // Writes the labels row by row, with "|" after each piece. Rows are told apart by their exact
    // lower edge, so pieces of one row must share it to the last digit.
    const auto rows = [&] {
        std::map<float, std::string, std::greater<>> found;  // from above
        for (const auto& part : text->getParts()) {
            if (const auto* label = dynamic_cast<const Label*>(part.get())) {
                found[part->getBoundingBox().getMinY()] += label->getString() + "|";
            }
        }
        std::string all;
        for (const auto& [y, row] : found) all += row + "\n";
        return all;
    };
    EXPECT_EQ(rows(), "some words and |others|\n");

    // The first piece is split at a space, which vanishes in the break, and its rest shares the
    // second row with the next piece. The height of 0 doesn't limit the text; the virtual size
    // tells what it really needs.
    text->setContentSize({line.width * 0.55f, 0});
    EXPECT_EQ(rows(), "some words|\nand |others|\n");
    EXPECT_NEAR(text->getVirtualRendererSize().height, line.height * 2, 1);
    EXPECT_LT(text->getParts()[0]->getBoundingBox().getMaxY(), 1) << "from its upper edge down";
    // No two letters fit side by side, so each becomes a part of its own: 4 + 5 + 3 + 6 = 18,
    // without the spaces.
    text->setContentSize({5, 0});
    EXPECT_EQ(text->getParts().size(), 18u) << "too narrow, but every letter is there";
    text->ignoreContentAdaptWithSize(true);
    // This element ends the first row and the "\n" of the next piece ends an empty second one,
    // which makes three rows.
    text->pushBackElement(RichElementNewLine::create());
    text->pushBackElement(piece("\nbelow"));
    EXPECT_NEAR(text->getContentSize().height, line.height * 3, 2);
}

TEST_F(InputTest, PagesAndVideosAnswerAlsoWithoutAPlatform) {
    auto* page = WebView::create();
    page->loadURL("https://example.com/rules");
    scene->addChild(page);
    std::string heard;
    // Set after loadURL() and still in time, because the end of the loading is reported in a later
    // step.
    page->setOnDidFinishLoading([&](WebView*, const std::string& url) { heard += "loaded " + url + " "; });
    page->setJavascriptInterfaceScheme("game");
    page->setOnJSCallback([&](WebView*, const std::string& url) { heard += "told " + url + " "; });
    Step();
    EXPECT_TRUE(page->navigate("https://example.com/next"));
    // An address with the game's scheme goes to the callback and is not followed, hence false.
    // Other addresses are allowed and not reported here.
    EXPECT_FALSE(page->navigate("game://enter?shop"));
    EXPECT_EQ(heard, "loaded https://example.com/rules told game://enter?shop ");

    auto* video = VideoPlayer::create();
    std::vector<int> events;
    // The listener drives the player: it starts it once it's prepared and removes it at the end,
    // while the player is still calling. The local vector hides the fixture's string of the same
    // name.
    video->addEventListener([&](Ref*, VideoPlayer::EventType type) {
        events.push_back(static_cast<int>(type));
        if (type == VideoPlayer::EventType::Prepared) video->play();
        if (type == VideoPlayer::EventType::Completed) video->removeFromParent();
    });
    video->setFileName("intro.mp4");
    scene->addChild(video);
    Step(3);
    EXPECT_EQ(events, (std::vector{4, 0, 3}));
}
