#include "lobby/events/digdig/VK_DigDigLevelLayer.h"

#include "common/MoneyText.h"
#include "common/pictures/SpriteInverseOp.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "framework/ModalMask.h"
#include "framework/RunLater.h"
#include "lobby/events/EventParts.h"
#include "lobby/events/digdig/VK_DigDigHelp.h"

using namespace events;
using namespace digdig;

namespace {

constexpr int kGuideCell = 5;

void SettleIn(Node* node, float delay) {
    node->stopAllActions();
    node->removeAllChildren();
    node->setScale(1.2f);
    node->setOpacity(0);
    node->runAction(Sequence::create(DelayTime::create(delay), FadeIn::create(0),
                                     ScaleThrough({{0.17f, 1}, {0.13f, 1.02f}, {0.2f, 1}})));
}

}  // namespace

void VK_DigDigLevelLayer::onEnter() {
    PZGameLayer::onEnter();
    AddModalMask(this, 0);
    AddSheets(this, {"DigDig_symbol_ui.plist", "VK_lobby_shop.plist"});
    addChild(Sprite::create("VK_jcwb_bg.jpg"), -1);
    m_pLabelTime = m_pMainLayer->AddHeader(
        this, [this] { OnBtnExit(); }, [this] { OnBtnHelp(); });
    AddGrandPrize();
    AddProgress();
    AddDigCount();
    m_pBoardNode = AddGroup(this, kBoardPlace, 1);
    m_pBoardNode->setName("pBoardNode");
    m_pIconNode = AddGroup(this, kListPlace, 1);
}

void VK_DigDigLevelLayer::AddGrandPrize() {
    constexpr Vec2 kPlace = {215, 318}, kSlide = {0, 30};
    AddFrame(this, FormatText("VK_jcwb_zjm_bt%d.png", m_iType), {-356, 268},
             {.scale = m_iType == 1 ? 0.8f : 1});
    Node* grand = AddGroup(this, kPlace + kSlide, 2);
    AddFrame(grand, FormatText("VK_jcwb_wb_grand%d_bgy.png", m_iType));
    AddFrame(grand, FormatText("VK_jcwb_wb_grand%d_wz.png", m_iType), {-200, 0});
    AddFrame(grand, FormatText("VK_jcwb_wb_grand%d_bt.png", m_iType), {200, 0});
    AddDigits(grand, FormatText("VK_jcwb_zjm_num%d.fnt", m_iType),
              Amount(Model().m_TierInfo[m_iType - 1].llGrandMoney, kGrouped), {}, {.scale = 0.6f});
    AddSkeleton(grand, kGrandSkeleton, {{}, "grand_idle"});
    ComeIn(grand, 0.53f, {MoveTo::create(0.23f, kPlace - kSlide / 4), MoveTo::create(0.24f, kPlace)});
}

void VK_DigDigLevelLayer::AddDigCount() {
    constexpr float kY = -325;
    AddFrame(this, "VK_jcwb_czsl_bj.png", {-356, kY});
    AddFrame(this, FormatText("VK_jcwb_icon_m_c%d.png", m_iType), {-450, kY});
    m_pLabelNum = AddText(this, {}, {24, {255, 226, 111}, kBold}, {-356, kY});
    m_pLabelNum->setName("pLabelNum");
    PutAt(this, CreateButton("VK_jcwb_zjm_xbtn.png", "pBtnAdd", [this] { OnBtnAdd(); }), {-262, kY});
    ShowDigNum();
}

void VK_DigDigLevelLayer::ShowDigNum() { m_pLabelNum->setString(Amount(DigNum(), kDigits)); }

void VK_DigDigLevelLayer::RefreshCzNum() {
    ShowDigNum();
    scheduleOnce(&VK_DigDigLevelLayer::NextShowIconAndCanTouch, 0);
}

// --- laying out a level

void VK_DigDigLevelLayer::setLevelInfo(int level, VK_DigDigMainLayer::BoardMode mode) {
    if (mode == VK_DigDigMainLayer::kFirstDig) return HideTreasures(-1);
    VKJcwbModel& model = Model();
    model.m_iTouchSendNum = model.m_iTouchReplyNum = 0;
    model.m_mapTouchState.clear();
    m_bCanTouch = m_bCleared = false;
    SetLevel(level >= 1 && level <= kWheelLevel ? level : 0);

    RunLater(this, 0.2f, [this] { FlashSkeleton(this, kGrandSkeleton, "cx", {}, 2); });
    SettleIn(m_pIconNode, 0.33f);
    RunLater(m_pIconNode, 0.33f, [] { PlayEffect("dig_trans"); });
    SettleIn(m_pBoardNode, 0.46f);
    AddStretched(m_pBoardNode, FormatText("VK_jcwb_right_bj%d.png", m_iType), Layout().background, {},
                 {.z = -2});
    HideTreasures(0);
    AddCells();
    AddList();

    // It was cleared, but its prize hasn't been fetched.
    if (m_iLevel > 0 && model.m_vcRightRes.empty() && model.m_iBoardStarted[m_iType - 1] == 1) {
        m_bCleared = true;
        AddLevel(std::min(m_iLevel + 1, kWheelLevel));
    }
    scheduleOnce(&VK_DigDigLevelLayer::NextShowIconAndCanTouch, 0.96f);
}

// In the points of the board.
Sprite* VK_DigDigLevelLayer::CreateLyingTreasure(const RightResInfo& treasure) const {
    const Pose pose = PoseOf(treasure, m_iType, m_iLevel);
    Sprite* icon = CreateTreasure(m_iType, treasure.iShape, 1);
    icon->setScale(Layout().IconScale(treasure.iShape));
    icon->setRotation(pose.rotation);
    icon->setPosition(Layout().getPos(treasure.iPos) + pose.offset);
    return icon;
}

void VK_DigDigLevelLayer::HideTreasures(int z) {
    for (const RightResInfo& treasure : Model().m_vcRightRes)
        if (treasure.iPos < Layout().cells)
            m_pBoardNode->addChild(CreateLyingTreasure(treasure), z, kTreasureTag + treasure.iPos);
}

void VK_DigDigLevelLayer::AddCells() {
    const Level& level = Layout();
    for (int cell = 0; cell < level.cells; ++cell) {
        if (Model().m_iCellState[cell] == 1) continue;
        const int shade = (cell / level.perLine + cell % level.perLine) % 2 + 1;
        const std::string tile = FormatText("VK_jcwb_gz_%d_%d.jpg", m_iType, shade);
        Sprite* cover = CreateFrameIfLoaded(tile);
        if (!cover) cover = Sprite::create(tile);
        cover->setScale(level.iconScale);
        PutAt(m_pBoardNode.get(), cover, level.GetRightIconPos(cell))->setTag(kCoverTag + cell);
        ui::Button* button = CreateEmptyButton({level.cellSize, level.cellSize}, FormatText("pCell%d", cell),
                                               [this, cell] { OnBtnCheck(cell); });
        PutAt(m_pBoardNode.get(), button, level.GetRightIconPos(cell))->setTag(cell);
    }
}

// Two in a row, each as large as its place allows.
void VK_DigDigLevelLayer::AddList() {
    constexpr float kRoom = 160, kApart = 180;
    AddFrame(m_pIconNode, FormatText("VK_jcwb_left_box%d.png", m_iType));
    const Level& level = Layout();
    const auto count =
        static_cast<int>(std::ranges::count_if(level.shapes, [](int shape) { return shape > 0; }));
    m_RightSlot.clear();
    m_iFoundNum = 0;
    for (int i = 0; i < count; ++i) {
        const int shape = level.shapes[i], row = i / 2;
        const bool isAlone = i % 2 == 0 && i == count - 1;
        const Vec2 place = {isAlone ? 0 : kApart * (static_cast<float>(i % 2) - 0.5f),
                            count <= 2 ? 0 : kApart * (0.5f - static_cast<float>(row))};
        const float scale = level.IconScale(shape) * kRoom / level.GetIconSize(shape).height;
        m_RightSlot.push_back({shape, place, scale, RotationInList(shape, m_iType, m_iLevel)});
        AddToList(m_RightSlot.back(), 2);
    }
    for (const int shape : Model().m_iFoundShape) {
        const DigDigRightSlot* slot = UseSlot(shape);
        if (!slot) continue;
        ++m_iFoundNum;
        AddToList(*slot, 1);
    }
}

void VK_DigDigLevelLayer::AddToList(const DigDigRightSlot& slot, int look) {
    Sprite* icon = PutAt(m_pIconNode.get(), CreateTreasure(m_iType, slot.iShape, look), slot.ptPos);
    icon->setScale(slot.fScale);
    icon->setRotation(slot.fRotation);
}

const VK_DigDigLevelLayer::DigDigRightSlot* VK_DigDigLevelLayer::UseSlot(int shape) {
    for (DigDigRightSlot& slot : m_RightSlot)
        if (slot.iShape == shape && !std::exchange(slot.bUsed, true)) return &slot;
    return nullptr;
}

// --- the guide for new players

void VK_DigDigLevelLayer::NextShowIconAndCanTouch(float) {
    m_bCanTouch = !m_bCleared;
    if (m_bCanTouch && Model().m_iGuideFlag == 1 && DigNum() >= 1) ShowGuide();
}

void VK_DigDigLevelLayer::ShowGuide() {
    constexpr float kMargin = 23;
    if (child(kGuideNode) || !m_pBoardNode->child(kGuideCell) || Model().m_iCellState[kGuideCell] == 1)
        return;
    EnableButtons(false);
    Node* guide = AddGroup(this, {}, 10);
    guide->setName(kGuideNode);
    const Vec2 cell = kBoardPlace + Layout().GetRightIconPos(kGuideCell);
    const Size window = Director::getInstance()->getWinSize();
    Sprite* hole = Scale9Sprite::create("guideMask.png");
    hole->setContentSize({Layout().cellSize + kMargin, Layout().cellSize + kMargin});
    hole->setPosition(Vec2(window.width, window.height) / 2 + cell);
    if (Node* veil = SpriteInverseOp::createWithStencilNodes(window, {0, 0, 0, 180}, {hole}))
        guide->addChild(veil);
    AddSkeleton(guide, "eff_spine_XK_xsyd", {{}, "xsyd"}, cell);
}

void VK_DigDigLevelLayer::EnableButtons(bool enabled) {
    for (const char* name : {"pBtnAdd", "pBtnHelp", "pBtnClose", "pBtnTitle"})
        child<ui::Widget>(name)->setTouchEnabled(enabled);
    for (int cell = 0; cell < Layout().cells; ++cell)
        if (auto* button = m_pBoardNode->child<ui::Widget>(cell))
            button->setTouchEnabled(enabled || cell == kGuideCell);
}

// --- buttons

void VK_DigDigLevelLayer::OnBtnExit() {
    PlayClick();
    m_pMainLayer->ClooseLevelLayer();
}

void VK_DigDigLevelLayer::OnBtnHelp() {
    if (!m_bCanTouch) return;
    PlayClick();
    addChild(make<VK_DigDigHelp>(m_pMainLayer), 100);
}

void VK_DigDigLevelLayer::OnBtnAdd() {
    if (m_bCanTouch) m_pMainLayer->OfferDigs(this, m_iType, [this] { RefreshCzNum(); });
}
