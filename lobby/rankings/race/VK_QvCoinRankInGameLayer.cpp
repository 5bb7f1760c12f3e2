#include "lobby/rankings/race/VK_QvCoinRankInGameLayer.h"

#include "app/Dialogs.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/rankings/race/RaceParts.h"

using namespace rankings;

void VK_QvCoinRankInGameLayer::onEnter() {
    constexpr int kEmptyText = 620;
    PZGameLayer::onEnter();
    AddSheets(this, {"VK_lobby_coin_rank.plist", "VK_VIP_res.plist"});
    Node* scene = PutAt(this, SceneFile::createNode("csd/Lobby_CoinRank_GamePanelNode.csb"));
    const auto close = [this] { MoveToShowPanel(false); };
    m_pPanel = ConnectPart(scene, "Image_RightBtn", close);
    ConnectPart(m_pPanel, "Image_LeftBtn", close);
    HideMiniCoinRankLayer();
    m_pEmptyText = WritePart(m_pPanel, "Text_Discribe", LobbyText(kEmptyText));
    ShowVipBonus();
    m_pRowModel = PartOf<ui::Widget>(scene, "Image_Cell");
    m_pRowModel->setVisible(false);
    AddTable();
    CallBackRefreshUI(0);
    getEventDispatcher()->addEventListenerWithSceneGraphPriority(
        EventListenerCustom::create(CoinRankPlace::kEvent, [this](Event* event) { ExecuteEvent(event); }),
        this);
}

void VK_QvCoinRankInGameLayer::onExit() {
    getEventDispatcher()->removeEventListenersForTarget(this);
    PZGameLayer::onExit();
}

void VK_QvCoinRankInGameLayer::ShowVipBonus() {
    const Node* badge = PartOf(m_pPanel, "Image_vip");
    WritePart(badge, "Text_Zi", LobbyText(kBonusText));
    const int vip = VK_LogicLayer::GetVip();
    if (Race().GetCoinRankVipAddExp(vip) < 0) return;
    Node* icon = PartOf(badge, "Image_vip_Icon");
    ChangePicture(icon, FormatText("XK_vip_level_icon%d.png", vip));
    icon->setPositionY(vip < 3 ? 69 : 64);
    WritePart(badge, "Text_Add", VipBonusText(vip));
}

void VK_QvCoinRankInGameLayer::AddTable() {
    m_pTable = TableView::create(this, {kRowSize.width, 300});
    m_pTable->setDirection(ui::ScrollView::Direction::Vertical);
    m_pTable->setScrollBarEnabled(false);
    m_pTable->setVerticalFillOrder(TableView::VerticalFillOrder::TopDown);
    PutAt(m_pPanel, m_pTable.get(), {-114, -94}, 5);
    m_pClimbPlace = AddGroup(m_pPanel, PlaceIn(m_pPanel, PartOf(m_pPanel, "Node_Ani")), 6);
}

void VK_QvCoinRankInGameLayer::ExecuteEvent(Event* event) {
    const auto* place = static_cast<const CoinRankPlace*>(event->getUserData());
    if (place && event->getEventName() == CoinRankPlace::kEvent) ChangeState(place->side, place->y);
}

Vec2 VK_QvCoinRankInGameLayer::PlaceOf(bool open) const {
    constexpr float kHeight = 155;
    const float toEdge = SideShift().x;  // on wide screens the layer stands further inside
    if (m_iSide == kRightSide) return {open ? 170 : 310 + toEdge, kHeight};
    return {open ? 129 : -11 - toEdge, kHeight};
}

void VK_QvCoinRankInGameLayer::ChangeState(int side, float y) {
    constexpr float kHalfWidth = 79;
    if (side != kLeftSide && side != kRightSide) return;
    m_iSide = side;
    const float fromEdge = kHalfWidth + SideShift().x;
    if (side == kRightSide)
        setPosition(Director::getInstance()->getWinSize().width - fromEdge, y);
    else
        setPosition(fromEdge, y + SideShift().y);
    if (!m_pPanel) return;
    m_pPanel->stopAllActions();
    m_pPanel->setPosition(PlaceOf(m_bOpen && !m_bClosing));
    if (m_bClosing) FinishClosing();
}

void VK_QvCoinRankInGameLayer::MoveToShowPanel(bool open) {
    if (!m_pPanel || (open ? m_bOpen : m_bClosing)) return;
    Steps steps = {MoveTo::create(0.3f, PlaceOf(open))};
    if (open) {
        m_bOpen = true;
    } else {
        m_bClosing = true;
        steps.push_back(CallFunc::create([this] { FinishClosing(); }));
    }
    m_pPanel->stopAllActions();
    m_pPanel->runAction(Sequence::create(steps));
}

void VK_QvCoinRankInGameLayer::FinishClosing() {
    m_bOpen = m_bClosing = false;
    CallBalckOpenOrCloseActivelist(true);
}

void VK_QvCoinRankInGameLayer::HideMiniCoinRankLayer() {
    if (!m_pPanel) return;
    m_pPanel->stopAllActions();
    m_pPanel->setPosition(PlaceOf(false));
    if (m_bClosing) FinishClosing();
    m_bOpen = false;
}

void VK_QvCoinRankInGameLayer::CallBalckOpenOrCloseActivelist(bool show) {
    ActivityColumnShow wish{.state = show ? ActivityColumnShow::kShow : ActivityColumnShow::kHide};
    if (m_pOwner)
        m_pOwner.Call(&IGameBaseCallBack::CallBackCoinRankCommon, wish.kind, wish.state);
    else
        getEventDispatcher()->dispatchCustomEvent(ActivityColumnShow::kEvent, &wish);
}
