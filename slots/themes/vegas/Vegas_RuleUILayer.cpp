/*
 * Builds the four pages of rules in code. OnPageShown takes a page number, picks a function from
 * kRulePages and adds the node it makes; the constructor of that node fills it through the Add
 * functions above it. Wording comes from Slot_BaseText::g_szGameText by number, so the numbers
 * used here must stay in step with that table. The pays are written out here, while the line
 * diagrams are drawn from the rules the game itself uses.
 */
#include "slots/themes/vegas/Vegas_RuleUILayer.h"

#include "common/ComMethod.h"
#include "framework/FormatText.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseText.h"
#include "slots/themes/vegas/VegasArt.h"
#include "slots/themes/vegas/VegasProtocol.h"

namespace SLOTCOMMON_NS {

namespace {

// Without a box the label is as wide as its text, which is what AddRuleRow measures. A box such as
// {361, 0} wraps the text at 361 and leaves the height free.
Label* RuleText(int number, const Size& box = {}) {
    constexpr int kArial = 1;
    Label* text = ComMethod::CreateLocalDefaultTTFLabel(Slot_BaseText::g_szGameText[number], 20, kArial);
    if (box != Size()) text->setDimensions(box.width, box.height);
    return text;
}

// The short name is put into the file name: "tu1" becomes vegas_rule_tu1.png.
Sprite* RulePicture(const std::string& name) { return CreateSlotPicture("vegas_rule_" + name + ".png"); }

// --- the pay tables

struct PayEntry {
    // Goes into the name of the picture: 3 shows icon3.
    int symbol;
    Vec2 place;
    // The text has its own x but shares the y of the picture.
    float textX;
    // One line for each count of symbols, highest first, in normal play and in free games.
    const char *pays, *paysInFreeGames;
};

// Plain text that nothing compares with the real pays, so a change to those has to be made here as
// well. Symbols 0 and 1 aren't in the list; AddPayTable places them itself.
constexpr PayEntry kPayEntries[] = {{3, {-447, -47}, -309, "5:X300\n4:X100\n3:X20\n2:X4", "5:X200\n4:X20"},
                                    {4, {-160, -47}, -28.7f, "5:X200\n4:X60\n3:X10", "5:X100\n4:X20"},
                                    {2, {110, -47}, 225, "5:X200\n4:X50\n3:X10", "5:X50\n4:X20"},
                                    {5, {372, -47}, 490, "5:X200\n4:X50\n3:X10", "5:X50\n4:X20"},
                                    {6, {-514, -187}, -411, "5:X150\n4:X40\n3:X10", "5:X40\n4:X10"},
                                    {7, {-282, -187}, -189, "5:X100\n4:X20\n3:X10", "5:X30\n4:X10"},
                                    {8, {-70.52f, -187}, 27, "5:X100\n4:X20\n3:X10", "5:X30\n4:X10"},
                                    {9, {151, -187}, 248, "5:X100\n4:X20\n3:X10", "5:X30\n4:X10"},
                                    {10, {385, -187}, 501, "5:X100\n4:X20\n3:X10", "5:X30\n4:X10"}};

// Serves both pay pages with the same layout. The flag changes the title, the pays and the size of
// their text.
void AddPayTable(Node* page, bool ofFreeGames) {
    const auto write = [page](const std::string& text, float size, const Vec2& place) {
        PutAt(page, Label::createWithTTF(text, Vegas::kTextFont, size), place);
    };
    PutAt(page, RulePicture("logobig1"), {0, 290});
    write(Slot_BaseText::g_szGameText[ofFreeGames ? 8 : 7], 38, {0, 210});
    PutAt(page, RulePicture("icon0"), {-414, 119});
    write(ofFreeGames ? "1:X9" : "5:X100\n4:X15\n3:X2", 29, {-241.36f, 123});
    AddSlotPicture(page, "big_icon_1.png", {212.5f, 115})->setScale(0.33f);
    PutAt(page, RuleText(9, {165, 175}), {424.5f, 85});
    for (const PayEntry& entry : kPayEntries) {
        PutAt(page, RulePicture(FormatText("icon%d", entry.symbol)), entry.place);
        // The lists for free games have two lines instead of three or four, and are written
        // larger.
        write(ofFreeGames ? entry.paysInFreeGames : entry.pays, ofFreeGames ? 29 : 25,
              {entry.textX, entry.place.y});
    }
}

// --- the features

struct RowItem {
    Node* node;
    // Each item has its own height, so that pictures can be lined up with the text beside them; x
    // follows from the widths.
    float y;
};

// Side by side, from there to the right or else around the middle.
void AddRuleRow(Node* page, const std::vector<RowItem>& items, std::optional<float> left = {}) {
    // The scale counts, so a node must have its final scale before it is put in a row.
    const auto widthOf = [](const Node* node) { return Vegas::WidthOf(node) * node->getScaleX(); };
    float x = left.value_or(0);
    // Without a left edge, x moves back by half of the total width. Items 100, 40 and 60 wide
    // start at -100, 0 and 40.
    for (const RowItem& item : items) x -= left ? 0 : widthOf(item.node) / 2;
    for (const RowItem& item : items) {
        // Anchored at the middle of its left side, since x is where the item begins.
        PutAt(page, item.node, {x, item.y})->setAnchorPoint({0, 0.5f});
        x += widthOf(item.node);
    }
}

// Fills the upper half of the third page with centred rows, in which pictures stand in the middle
// of sentences.
void AddRespinRules(Node* page) {
    // Makes a new label at each call, because a node can have only one parent.
    const auto comma = [] { return Label::createWithSystemFont(",", Vegas::kTextFont, 20); };
    PutAt(page, RulePicture("logo1"), {0, 310});
    AddRuleRow(page, {{RuleText(10), 241}, {RulePicture("tu1"), 238}, {RuleText(11), 241}});
    AddRuleRow(page, {{RuleText(12), 194},
                      {RulePicture("major"), 191},
                      {comma(), 194},
                      {RulePicture("minor"), 191},
                      {comma(), 194},
                      {RulePicture("mini"), 191},
                      {RuleText(13), 191}});
    AddRuleRow(page, {{RuleText(14), 145}});
    AddRuleRow(page, {{RuleText(15), 100},
                      {RulePicture("tu4"), 97},
                      {RuleText(16), 100},
                      {RulePicture("tu1"), 97},
                      {RuleText(17), 100}});
    AddRuleRow(
        page, {{RuleText(18), 53}, {RulePicture("grand"), 49}, {RuleText(19), 53}, {RulePicture("tu1"), 49}});
}

// Fills the lower half of the same page: the scatter and its text to the left, the reels with rows
// of text to the right.
void AddFreeGameRules(Node* page) {
    constexpr const char* kDivider = "vegas_rule_fenge.png";
    AddSlotStretched(page, kDivider, {524, 4}, {0, -15})->setScale(2.45f);
    PutAt(page, RulePicture("logo2"), {0, -15});
    // The same strip as above, turned upright to part the two sides.
    AddSlotStretched(page, kDivider, {220, 4}, {-169, -165.5f})->setRotation(90);
    PutAt(page, RulePicture("tu3"), {-379, -81});
    PutAt(page, RuleText(29, {361, 0}), {-379.83f, -169.3f});
    PutAt(page, RuleText(30, {361, 0}), {-379.83f, -234.3f});

    const Node* reels = PutAt(page, RulePicture("tu2"), {-6.3f, -148.42f});
    // The rows begin 10 to the right of the picture's edge. If it were 120 wide, that would be
    // -6.3 + 60 + 10 = 63.7.
    const float left = reels->getPositionX() + Vegas::WidthOf(reels) / 2 + 10;
    Node* scatter = RulePicture("tu3");
    // Has to come before AddRuleRow, which would otherwise leave room for the full-sized picture.
    scatter->setScale(0.42f);
    AddRuleRow(page, {{RuleText(21, {400, 45}), -78.5f}}, left);
    AddRuleRow(page, {{RuleText(22), -126}, {scatter, -126.5f}, {RuleText(23), -126}}, left);
    AddRuleRow(page, {{RuleText(24), -157.95f}}, left);
    AddRuleRow(page, {{RuleText(25), -190.5f}, {RulePicture("tu1"), -193.21f}, {RuleText(26), -190.5f}},
               left);
    AddRuleRow(page, {{RuleText(27), -226}}, left);
}

// --- the lines

void AddPayLines(Node* page) {
    constexpr int kInColumn = 5;
    PutAt(page, RulePicture("logo3"), {0, 310});
    PutAt(page, RuleText(28, {1000, 100}), {0, -179.5f})
        ->setAlignment(TextHAlignment::Center, TextVAlignment::Top);
    for (int line = 0; line < Vegas::kLines; ++line) {
        Node* diagram = PutAt(page, RulePicture("linebg1"),
                              {-504.0f + 112 * (line / kInColumn), 223.0f - 78 * (line % kInColumn)});
        // A line is a list of cells, of which one for each column is used; the list must have at
        // least that many. Cells are numbered down the columns, so with three rows cell 7 is
        // column 2, row 1, and its mark goes to {52, 25}.
        for (const int cell : std::span(ScreenState::Rule().getConfLineRules(line)).first(Vegas::kColumns))
            PutAt(diagram, RulePicture("linebg2"),
                  {21.0f * (cell / Vegas::kRows) + 10, 42 - 17.0f * (cell % Vegas::kRows)});
    }
}

// --- the pages

struct Vegas_RuleUILayer1 : Node {
    Vegas_RuleUILayer1() { AddPayTable(this, false); }
};

struct Vegas_RuleUILayer2 : Node {
    Vegas_RuleUILayer2() { AddPayTable(this, true); }
};

// The features share one page, so the two functions must keep to their own halves of it.
struct Vegas_RuleUILayer3 : Node {
    Vegas_RuleUILayer3() {
        AddRespinRules(this);
        AddFreeGameRules(this);
    }
};

struct Vegas_RuleUILayer4 : Node {
    Vegas_RuleUILayer4() { AddPayLines(this); }
};

// Gives every page a maker of the same type, so that they fit into one array.
template <class Page>
Node* NewRulePage() {
    return make<Page>();
}

// The order here is the order of the pages, and the length is the number of pages the constructor
// asks for. A new page needs just one more entry.
constexpr Node* (*kRulePages[])() = {NewRulePage<Vegas_RuleUILayer1>, NewRulePage<Vegas_RuleUILayer2>,
                                     NewRulePage<Vegas_RuleUILayer3>, NewRulePage<Vegas_RuleUILayer4>};

}  // namespace

Vegas_RuleUILayer::Vegas_RuleUILayer(Slot_BaseMainUILayer* screen)
    : Slot_BaseRuleUILayer(
          screen, {.sheets = {"Vegas_rule_ui.plist"},
                   .pages = Slot_RulePagesStyle::Numbered(std::size(kRulePages), {}),
                   .previous = {.picture = "vegas_rule_jiantou.png", .place = {-208, -310}},
                   .next = {.picture = "vegas_rule_jiantou.png", .place = {208, -310}, .mirrored = true},
                   .close = {.picture = "vegas_rule_back.png", .place = {0, -310}}}) {}

void Vegas_RuleUILayer::OnPageShown(int page, Node* content) {
    // The background goes in before the page, so that the page is drawn over it.
    AddSlotStretched(content, "vegas_rule_bg_d.png", {1258, 700}, {});
    // The page number is used as the index without a check, so it must be below the length of
    // kRulePages.
    content->addChild(kRulePages[page]());
}

void Vegas_RuleUILayer::Close() {
    // A second tap while it shrinks would otherwise start the sequence again and close the layer
    // twice.
    if (getNumberOfRunningActions() > 0) return;
    // It swells to 1.06, shrinks to nothing and closes after 0.45 seconds. The last step calls the
    // base's Close: this one would see the sequence still running and return.
    runAction(Sequence::create(EaseBackOut::create(ScaleTo::create(0.15f, 1.06f)),
                               EaseSineOut::create(ScaleTo::create(0.3f, 0)),
                               CallFunc::create([this] { Slot_BaseRuleUILayer::Close(); })));
}

}  // namespace SLOTCOMMON_NS
