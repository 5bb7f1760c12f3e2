/*
 * Draws what stands round the reels: their backs, the frame, a panel for each bag, and a picture
 * that takes the place of the panels in free games. onEnter builds it all with the panels
 * transparent, and DoShowEnter fades them in. A count changes in two ways: AddFudaiAccum shows one
 * more item with a swelling panel and a flash, while ChangeFudaiAccum sets the counts of a bet
 * outright. Either way ShowShouSpins writes the number and SetLuFudaiXX sets the crosses, so both
 * have to pass it the count plus one.
 */
#include "slots/themes/fdll/Fdll_RollerLayer.h"

#include "framework/RunLater.h"
#include "slots/themes/fdll/FdllArt.h"
#include "slots/themes/fdll/Fdll_GameLogic.h"

namespace SLOTCOMMON_NS {

using namespace fdll;

namespace {

struct BagPanel {
    const char* picture;
    Vec2 place;
    const char* caption;
    Vec2 captionPlace;
    int flash;
};
// The index is the bag, so the entries have to keep the order of fdll::Bag.
constexpr BagPanel kPanels[kBags] = {
    {"fdll_main_right_fram.png", {222, 270}, "fdll_main_right_icon.png", {100, 39}, 3},
    {"fdll_main_left_fram.png", {-222, 270}, "fdll_main_left_zi.png", {129, 38}, 0},
    {"fdll_main_middle_fram.png", {0, 270}, "fdll_main_middle_zi.png", {101, 38}, 2},
};
constexpr const char *kReelBg = "fdll_main_frame_bg.png", *kReelFrame = "fdll_main_frame.png";
constexpr const char *kFreeGamePicture = "fdll_free_pic.png", *kNewCross = "pAniX";

Sprite* AddFrameHalf(Node* parent, bool isRight) {
    Sprite* half = AddSlotPicture(parent, kReelFrame, {isRight ? 180.0f : -180.0f, 0});
    half->setFlippedX(isRight);
    return half;
}

// In place of one of that name.
float FlashOnPanel(Node* panel, const char* name, const Clip& clip, const Vec2& place) {
    // An item that comes while the last flash still plays replaces it, so flashes do not pile up.
    panel->removeChildByName(name);
    ExSkeletonAnimation* flash = AddSkeleton(panel, Skeleton("wfb"), {clip}, place);
    flash->setName(name);
    const float seconds = SecondsOf(flash, clip);
    RemoveAfter(flash, seconds);
    return seconds;
}

}  // namespace

void Fdll_RollerLayer::onEnter() {
    PZGameLayer::onEnter();
    AddPlist("fdll_roller_ui.plist");
    AddFrame();
    AddPanels();
    m_pFreePicture = AddSlotPicture(this, kFreeGamePicture, {0, 275});
    m_pFreePicture->setVisible(false);
    const Size size = m_pFreePicture->getContentSize();
    AddSkeleton(m_pFreePicture.get(), Skeleton("mfbj"), {.loop = "zmyb"}, {size.width / 2, size.height / 2});
}

void Fdll_RollerLayer::AddFrame() {
    for (int column = 0; column < kColumns; ++column)
        m_pReelBg[column] = AddSlotPicture(this, kReelBg, ReelPlace(column));
    m_pFrame = {AddFrameHalf(this, false), AddFrameHalf(this, true)};
    for (const float x : {-346.0f, 346.0f}) AddSlotPicture(this, "fdll_main_frame_25.png", {x, 25});
    m_pCloud = AddSlotPicture(this, "fdll_mg_bg_yun.png", {0, -285});
}

void Fdll_RollerLayer::AddPanels() {
    constexpr float kCrossX[kCrosses] = {43, 63, 84, 107, 131, 157};
    for (const Bag bag : {kShou, kFu, kLu}) {
        Sprite* panel = AddSlotPicture(this, kPanels[bag].picture, kPanels[bag].place);
        AddSlotPicture(panel, kPanels[bag].caption, kPanels[bag].captionPlace);
        // Lets the caption and the later children fade with the panel; otherwise they would be
        // seen while the panel is still transparent.
        panel->setCascadeOpacityEnabled(true);
        panel->setOpacity(0);
        m_pPanel[bag] = panel;
    }
    m_pShouLabel = Label::createWithBMFont("fdll_main_left_num.fnt", "8");
    m_pPanel[kShou]->addChild(m_pShouLabel.get(), 0, "shou_spins");
    m_pShouLabel->setPosition(61, 40);
    m_pShouLabel->setScale(0.5f);
    for (int i = 0; i < kCrosses; ++i) {
        m_pCross[i] = AddSlotPicture(m_pPanel[kLu].get(), "fdll_free_tips_x.png", {kCrossX[i], 25});
        m_pCross[i]->setScale(0.28f);
    }
    SetLuFudaiXX(1);
}

// Builds a copy without counts or crosses and at full opacity. The node is autoreleased, so the
// caller has to give it a parent or retain it within the same frame.
Node* Fdll_RollerLayer::CreateOutline(bool withFreeGamePicture) {
    Node* outline = Node::create();
    for (int column = 0; column < kColumns; ++column) AddSlotPicture(outline, kReelBg, ReelPlace(column));
    for (const bool isRight : {false, true}) AddFrameHalf(outline, isRight);
    for (const BagPanel& panel : kPanels) AddSlotPicture(outline, panel.picture, panel.place);
    if (withFreeGamePicture) AddSlotPicture(outline, kFreeGamePicture, {0, 176});
    return outline;
}

void Fdll_RollerLayer::DoShowEnter() {
    // Not as an action of the panels, whose own ones a change of the bet stops.
    runAction(ActionFloat::create(0.2f, 0, 255, [this](float opacity) {
        for (const auto& panel : m_pPanel) panel->setOpacity(static_cast<uint8_t>(opacity));
    }));
}

// --- the counts

void Fdll_RollerLayer::AddFudaiAccum(int item) {
    if (!IsBagItem(item)) return;
    const int bag = item - kFirstBagItem;
    // The count is captured now, so a change of the record during the swelling does not move the
    // cross.
    SwellPanel(bag, 1.1f, [this, bag, count = Fdll_GameLogic::GetFudaiAccumNum(kLu)] {
        if (bag == kLu) CrossOut(count);
        if (bag != kShou) return;
        ShowShouSpins(Local().m_iBetIndex);
        FlashOnPanel(m_pPanel[kShou].get(), "pAniFudaiNumBao", 1, {62, 40});
    });
}

void Fdll_RollerLayer::GetFudaiFreeGame(int item) {
    if (IsBagItem(item)) SwellPanel(item - kFirstBagItem, 1.05f, [] {});
}

void Fdll_RollerLayer::SwellPanel(int bag, float scale, std::function<void()> change) {
    Node* panel = m_pPanel[bag].get();
    const Size size = panel->getContentSize();
    FlashOnPanel(panel, "pAniFudaiInfoBao", kPanels[bag].flash, {size.width / 2, size.height / 2});
    // The change comes at the largest size, after 0.21 seconds, and the panel is back at scale 1
    // after a full second.
    panel->runAction(Sequence::create(EaseSineIn::create(ScaleTo::create(0.21f, scale)),
                                      CallFunc::create(std::move(change)),
                                      EaseExponentialIn::create(ScaleTo::create(0.79f, 1))));
}

void Fdll_RollerLayer::ShowShouSpins(int betIndex) {
    constexpr int kLeastSpins = 9;
    // An empty bag stands for 9 spins. From a count of 91 on, the number is 100 or more, so it is
    // drawn smaller and 2 further left to fit.
    const int spins = Fdll_GameLogic::BagCount(betIndex, kShou) + kLeastSpins;
    const bool isWide = spins > 99;
    m_pShouLabel->setString(std::to_string(spins));
    m_pShouLabel->setPosition(isWide ? 59 : 61, 40);
    m_pShouLabel->setScale(isWide ? 0.44f : 0.5f);
}

// With a count of 3 the flash plays on cross 3, and SetLuFudaiXX(4) then leaves the crosses 0 to 3
// visible. Once the index is past the last cross, nothing happens.
void Fdll_RollerLayer::CrossOut(int index) {
    if (index >= kCrosses) return;
    Node* panel = m_pPanel[kLu].get();
    const float seconds = FlashOnPanel(panel, kNewCross, "Z_XC_2", m_pCross[index]->getPosition());
    RunLater(panel, seconds, [this, index] { SetLuFudaiXX(index + 1); });
}

void Fdll_RollerLayer::ChangeFudaiAccum(int betIndex, bool reset) {
    ShowShouSpins(betIndex);
    if (reset) {
        m_pPanel[kLu]->stopAllActions();
        // A swelling that is stopped halfway would leave the panel at the scale it had reached.
        m_pPanel[kLu]->setScale(1);
        m_pPanel[kLu]->removeChildByName(kNewCross);
    }
    SetLuFudaiXX(Fdll_GameLogic::BagCount(betIndex, kLu) + 1);
}

void Fdll_RollerLayer::SetLuFudaiXX(int count) {
    // The loop starts at 1, so cross 0 stays visible for every count. A count of 1 hides all the
    // others.
    for (int i = 1; i < kCrosses; ++i) m_pCross[i]->setVisible(count > i);
}

void Fdll_RollerLayer::ChangeGameType(int type) {
    const bool isFree = type == 1;
    for (const auto& panel : m_pPanel) panel->setVisible(!isFree);
    m_pCloud->setVisible(!isFree);
    m_pFreePicture->setVisible(isFree);
    // The frame is a picture file of its own and the backs are frames of a sheet, hence the two
    // setters.
    for (const auto& half : m_pFrame) half->setTexture(isFree ? "fdll_free_frame.png" : kReelFrame);
    for (const auto& back : m_pReelBg) back->setSpriteFrame(isFree ? "fdll_free_frame_bg.png" : kReelBg);
}

}  // namespace SLOTCOMMON_NS
