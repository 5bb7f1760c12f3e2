// A dig, and the treasure that it lays bare.
#include "common/pieces/Pieces.h"
#include "framework/RunLater.h"
#include "lobby/events/EventParts.h"
#include "lobby/events/digdig/VK_DigDigLevelLayer.h"
#include "lobby/logic/Shorthands.h"

using namespace events;
using namespace digdig;

namespace {

constexpr const char* kTreasureSkeleton = "vorn_jcwb_zyx_EFF_activity";
constexpr float kBareSeconds = 1.43f;  // until a treasure rises

// As it's shown in the middle of the window.
float ZoomOf(const Node& icon) {
    constexpr float kZoom = 1.6f, kLongestSide = 340;
    const Size size = icon.getContentSize();
    const float side = std::max(size.width, size.height);
    return side * icon.getScale() * kZoom > kLongestSide ? kLongestSide / side : kZoom;
}

// The swings cancel out, so the picture ends up turned by exactly "turn". They last 1.56 seconds
// together, as long as the flight in Reveal after the same delay; a change to one of the two needs
// the other changed as well.
Action* Wobble(float turn) {
    const std::pair<float, float> turns[] = {{0.1f, turn - 8}, {0.27f, 12}, {0.19f, -15}, {0.17f, 11},
                                             {0.57f, 0},       {0.1f, -14}, {0.16f, 14}};
    Steps steps = {DelayTime::create(kBareSeconds)};
    for (const auto& [seconds, degrees] : turns) steps.push_back(RotateBy::create(seconds, degrees));
    return Sequence::create(steps);
}

FiniteTimeAction* Glide(float seconds, const Vec2& place, float scale) {
    return Spawn::create(EaseInOut::create(MoveTo::create(seconds, place), 2),
                         ScaleTo::create(seconds, scale));
}

}  // namespace

// The first two digs of a batch are shown at once; the third waits for the replies to all.
void VK_DigDigLevelLayer::OnBtnCheck(int cell) {
    VKJcwbModel& model = Model();
    log("VK_DigDigLevelLayer::OnBtnCheck %d", cell);
    if (!m_bCanTouch || model.m_iCellState[cell] == 1) return;
    if (DigNum() < 1) return OnBtnAdd();
    // The exchange stands first so that the flag is cleared by the first dig, whether or not the
    // guide is on the board.
    if (std::exchange(model.m_iGuideFlag, 0) == 1 || child(kGuideNode)) {
        removeChildByName(kGuideNode);
        EnableButtons(true);
    }
    model.m_iCellState[cell] = 1;
    m_iLastTouch = cell;
    ++model.m_iTouchSendNum;
    // The first dig on a tier's level 1 goes out inside the level request, which carries the cell.
    // It isn't shown here: TakeBoard calls ContinueTouch once the board has come.
    if (m_iLevel == 1 && std::exchange(model.m_iBoardStarted[m_iType - 1], 1) == 0)
        return m_pMainLayer->CallBackGetLevelInfo(m_iType, cell, VK_DigDigMainLayer::kFirstDig);
    m_pMainLayer->CallBackTouchPos(m_iType, cell, m_iLevel);
    model.m_iTouchSendNum < VK_DigDigMainLayer::kDigsInBatch ? ContinueTouch()
                                                             : m_pMainLayer->CreateLodingLayer();
}

// Shows the dig of m_iLastTouch, either straight from OnBtnCheck or after a reply. It reads the
// cell from the member because the replies call it without one.
void VK_DigDigLevelLayer::ContinueTouch() {
    const int cell = m_iLastTouch, board = m_iLevel + kLastLevel * (m_iType - 1);
    Report(kDigs, board, cell, SprintfDaDain());
    UserDefault::getInstance()->setIntegerForKey(ForUser(VK_DigDigMainLayer::kLastTierKey), m_iType);
    // Held at 0 from below: 5 becomes 4, and 0 stays 0.
    DigNum() = std::max(DigNum(), 1) - 1;
    ShowDigNum();

    // After a first dig, setLevelInfo has run since OnBtnCheck marked the cell. It is marked here
    // too, as the check below counts just the cells whose state is 1.
    Model().m_iCellState[cell] = 1;
    const int found = CheckBtnIndexIfWanZeng(Layout(), cell);
    ShowShovel(cell, found >= 0);
    if (found < 0) return;
    RightResInfo& treasure = Model().m_vcRightRes[found];
    // Set at once, so that a later dig can't find the same treasure again.
    treasure.iFound = 1;
    Report(kFindsTreasure, board, treasure.iShape, SprintfDaDain());
    // When the last treasure of the list is found, digging is blocked while the picture flies;
    // AddLevel follows when it arrives.
    m_bCleared = ++m_iFoundNum == m_RightSlot.size();
    m_bCanTouch = !m_bCleared;
    Reveal(treasure, m_bCleared);
}

void VK_DigDigLevelLayer::ShowShovel(int cell, bool hasFound) {
    static constexpr const char *kSkins[] = {"tc", "yc", "jc"}, *kBlasts[] = {"blast", "blast2", "blast3"};
    const Vec2 place = Layout().GetRightIconPos(cell);
    const char* dig = hasFound ? "chan_2" : "chan_1";
    ExSkeletonAnimation* shovel = AddSkeleton(m_pBoardNode, "vorn_jcwb_chan_EFF_activity", {dig}, place, 2);
    shovel->setSkin(kSkins[m_iType - 1]);
    RemoveAfter(shovel, SecondsOf(shovel, dig));
    // The cover goes when the shovel strikes, which is later in the longer animation of a find. At
    // 0.93 seconds that is still before the treasure rises at 1.43.
    RunLater(m_pBoardNode, hasFound ? 0.93f : 0.46f, [=, this] {
        FlashSkeleton(m_pBoardNode, "vorn_jcwb_gz_EFF_activity", kBlasts[m_iType - 1], place, 1);
        m_pBoardNode->removeChildByTag(kCoverTag + cell);
        m_pBoardNode->removeChildByTag(cell);
        PlayEffect("dig_dig");
    });
}

// It rises into the middle of the window, and flies from there into the list.
void VK_DigDigLevelLayer::Reveal(const RightResInfo& treasure, bool isLast) {
    static constexpr Vec2 kWindowMiddle = {-kListPlace.x, -kListPlace.y};
    const DigDigRightSlot* free = UseSlot(treasure.iShape);
    // The slot is copied because the steps below run long after this method has returned. With no
    // free slot, the picture shrinks to nothing at the list's origin.
    const DigDigRightSlot slot =
        free ? *free : DigDigRightSlot{.iShape = treasure.iShape, .ptPos = {}, .fScale = 0};
    Sprite* icon = CreateLyingTreasure(treasure);
    // The picture's position is relative to the board, but its new parent is the list's node, so
    // the distance between the two is added. It stays hidden until it rises.
    PutAt(m_pIconNode.get(), icon, icon->getPosition() + kBoardPlace - kListPlace, 1)->setVisible(false);
    const float zoom = ZoomOf(*icon);

    // Takes the lying treasure off the board in the same sequence that shows the flying one, so
    // that the two aren't seen side by side.
    const auto rise = [this, tag = kTreasureTag + treasure.iPos] { m_pBoardNode->removeChildByTag(tag); };
    const auto shine = [=, this] {
        FlashSkeleton(m_pIconNode, kTreasureSkeleton, "symbol_zs_d", kWindowMiddle);
        FlashSkeleton(m_pIconNode, kTreasureSkeleton, "symbol_zs_u", kWindowMiddle, 2);
        PlayEffect("dig_appear");
    };
    const auto arrive = [=, this] {
        ShowCollected(slot);
        if (isLast) AddLevel(m_iLevel + 1);
    };
    icon->runAction(Sequence::create(DelayTime::create(kBareSeconds), CallFunc::create(rise), Show::create(),
                                     Glide(0.33f, kWindowMiddle, zoom), CallFunc::create(shine),
                                     ScaleTo::create(0.23f, zoom - 0.1f), DelayTime::create(0.8f),
                                     Glide(0.2f, slot.ptPos, slot.fScale), CallFunc::create(arrive)));
    icon->runAction(Wobble(PoseOf(treasure, m_iType, m_iLevel).turnToList));
}

void VK_DigDigLevelLayer::ShowCollected(const DigDigRightSlot& slot) {
    constexpr const char* kInFront = "symbol_collect_u";
    FlashSkeleton(m_pIconNode, kTreasureSkeleton, "symbol_collect_d", slot.ptPos);
    ExSkeletonAnimation* front = AddSkeleton(m_pIconNode, kTreasureSkeleton, {kInFront}, slot.ptPos, 2);
    RemoveAfter(front, SecondsOf(front, kInFront));
    // The glow is hung into two slots of the skeleton and takes the scale and rotation of the
    // list's slot, so that it covers the picture that has just landed.
    for (const char* holder : {"wfg", "wfg2"}) {
        Sprite* glow = AttachToSlot(front, holder, CreateTreasure(m_iType, slot.iShape, 3));
        glow->setColor({255, 255, 0});
        glow->setScale(slot.fScale);
        glow->setRotation(slot.fRotation);
    }
    PlayEffect("dig_gain");
}
