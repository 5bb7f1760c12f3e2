/*
 * Builds the panel's buttons when it enters the stage and turns touches into calls. initInfo has
 * to run before that, since onEnter reads the mode and the counts it stores. The node list and the
 * fold button come with the test row, so a panel with only the second row has neither. A press on
 * a row's button is remembered when the touch begins and acts only if it ends on the same box,
 * while the fold button acts at the first touch.
 */
#include "slots/effects/debug/Slot_DebugButton.h"

#include <algorithm>

#include "slots/framework/logic/Slot_BaseGameLogic.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr int kMostTestButtons = 30, kMostSecondButtons = 10;
constexpr int kButtonZ = 1000;
constexpr float kButtonStep = 50;

// Places are measured from the upper right corner, with y growing upwards. In a window of 1280 by
// 720, (160, 220) becomes (1120, 500).
Vec2 FromUpperRight(float left, float down) {
    const Size window = Director::getInstance()->getWinSize();
    return {window.width - left, window.height - down};
}

}  // namespace

void Slot_DebugButton::initInfo(Slot_BaseMainUILayer* screen, int mode, int testButtons, int secondRow) {
    m_pMainUILayer = screen;
    m_iMode = mode;
    // A negative count becomes 0, and one above the limit is cut to it.
    m_iTestCount = std::clamp(testButtons, 0, kMostTestButtons);
    m_iSecondCount = std::clamp(secondRow, 0, kMostSecondButtons);
}

void Slot_DebugButton::onEnter() {
    constexpr int kBothRows = kTestRow | kSecondRow;
    PZGameLayer::onEnter();
    // The mode is compared as a whole, so a row appears only for exactly 1, 2 or 3.
    if (m_iMode == kTestRow || m_iMode == kBothRows) OnCreateTestBtn();
    if (m_iMode == kSecondRow || m_iMode == kBothRows) m_vcSecondBtn = AddRow(m_iSecondCount, 360);
    setTouchMode(TouchMode::AllAtOnce);
    setTouchEnabled(true);
}

void Slot_DebugButton::OnCreateTestBtn() {
    m_pToggle = DebugBox::Add(
        this, {{FromUpperRight(160, 220), {120, 40}}, DebugBox::kBlue, "TestBtn", 16, "TestBtn", kButtonZ});
    m_pExpandBox =
        DebugBox::Add(this, {{FromUpperRight(210, 220), {40, 40}}, DebugBox::kRed, "", 20, "lab", kButtonZ});
    m_vcTestBtn = AddRow(m_iTestCount, 160);
    AddControls();
    CreateNodeList();
    // The next call flips this, so the panel starts folded. It also labels the expand box, hides
    // the test buttons and places the node list, so all of these must have been made by now.
    m_bExpanded = true;
    CallBackTestBtnDown();
}

// The boxes get no callback of their own; the touch handlers find them by their index in the row.
// The captions count from 1, so index 0 reads "1".
std::vector<WeakRef<DebugBox>> Slot_DebugButton::AddRow(int count, float x) {
    std::vector<WeakRef<DebugBox>> row;
    for (int i = 0; i < count; ++i) {
        const Rect area(FromUpperRight(x, 270 + kButtonStep * i), {70, 40});
        row.emplace_back(
            DebugBox::Add(this, {area, DebugBox::kBlue, std::to_string(i + 1), 14, "BtnName", kButtonZ}));
    }
    return row;
}

void Slot_DebugButton::AddControls() {
    const Color4B kOrange{255, 127, 0, 255}, kGrey{128, 128, 128, 255};
    DebugBox* header = DebugBox::Add(
        this, {{FromUpperRight(190, 170), {100, 60}}, kOrange, "Show", 16, "HeaderLabel", kButtonZ + 1},
        [this] { OnHeaderDrawNodeClicked(); });
    // The caption moves up to make room for the selected node's class, which stands below it in
    // the same box.
    header->Caption().setPositionY(45);
    m_pSelectedType = DebugBox::AddText(header, "HeaderLabel2", 18, {50, 18});
    // The mark serves both as caption and as name.
    const auto add = [&](Vec2 place, const char* mark, float size, std::function<void()> onTouch) {
        DebugBox::Add(this, {{place, {30, 30}}, kGrey, mark, size, mark, kButtonZ + 2}, std::move(onTouch));
    };
    add(FromUpperRight(80, 140), "||", 16, [] { Director::getInstance()->pause(); });
    add(FromUpperRight(40, 140), ">>", 16, [] { Director::getInstance()->resume(); });
    add(FromUpperRight(40, 180), "Re", 14, [this] { RefreshSceneNodes(); });
}

void Slot_DebugButton::SetBtnName(int index, const std::string& text, int row) {
    const auto& boxes = row == kTestRow ? m_vcTestBtn : m_vcSecondBtn;
    // A row or an index that doesn't exist is ignored, so a theme may name more buttons than it
    // has.
    const bool isButton = (row == kTestRow || row == kSecondRow) && index >= 0 && index < std::ssize(boxes);
    if (isButton) boxes[index]->Caption().setString(text);
}

void Slot_DebugButton::NameUsualButtons() {
    int index = 0;
    for (const char* name : {"freeEnter", "freeWin", "freeAdd", "bonusCX", "refeshTopEff",
                             "checkUnLockTopEff", "addAniPrizeWarning", "5kindof", "JP"})
        SetBtnName(index++, name, kTestRow);
}

void Slot_DebugButton::CallBackDebugInfo(int kind) {
    constexpr int kUnitBet = 2, kBetNum = 25;
    // The kind is the index in the second row, so the buttons captioned "2" and "3" send a spin,
    // and the others do nothing.
    if (kind == 1 || kind == 2)
        Slot_BaseGameLogic::shareGameLogic()->SendGameStartReq(kind, kUnitBet, kBetNum);
}

void Slot_DebugButton::CallBackTestBtnDown() {
    // Without a test row there is nothing to fold, and no node list to move.
    if (!m_pExpandBox) return;
    m_bExpanded = !m_bExpanded;
    m_pExpandBox->Caption().setString(m_bExpanded ? "<" : ">");
    for (const auto& box : m_vcTestBtn) box->setVisible(m_bExpanded);
    // The list makes way for the open row: with 6 test buttons it goes 300 lower than when folded.
    m_pNodeList->setPosition(FromUpperRight(270, 830 + (m_bExpanded ? kButtonStep * m_iTestCount : 0)));
}

void Slot_DebugButton::onTouchesBegan(const std::vector<Touch*>& touches, Event*) {
    for (const Touch* touch : touches) {
        for (const auto* row : {&m_vcTestBtn, &m_vcSecondBtn})
            for (const auto& box : *row)
                if (!m_pPressed && box->IsHit(*touch)) m_pPressed = box;
        // Both boxes are made together, so checking one of them for null is enough.
        if (m_pToggle && (m_pToggle->IsHit(*touch) || m_pExpandBox->IsHit(*touch))) CallBackTestBtnDown();
    }
}

void Slot_DebugButton::onTouchesEnded(const std::vector<Touch*>& touches, Event*) {
    // The press is over whatever follows, so it is cleared before the hit test and before any
    // callback runs.
    const DebugBox* pressed = std::exchange(m_pPressed, nullptr).get();
    if (!pressed || std::ranges::none_of(touches, [&](const Touch* touch) { return pressed->IsHit(*touch); }))
        return;
    for (int i = 0; i < std::ssize(m_vcTestBtn); ++i)
        if (m_vcTestBtn[i].get() == pressed) return CallBackTestInfo(i);
    for (int i = 0; i < std::ssize(m_vcSecondBtn); ++i)
        if (m_vcSecondBtn[i].get() == pressed) return CallBackDebugInfo(i);
}

}  // namespace SLOTCOMMON_NS
