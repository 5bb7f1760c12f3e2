#include "lobby/rankings/lists/VK_RankGameList.h"

#include "common/ComMethod.h"
#include "common/pieces/Pieces.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/rankings/lists/VK_RankSlotJPLayer.h"

namespace {

constexpr int kAllGamesText = 299;
constexpr float kChooserWidth = 318;
constexpr TextLook kGameLook = {24, {235, 123, 124}, kBold, kLeft},
                   kChosenLook = {24, {255, 254, 231}, kBold, kLeft};

}  // namespace

void VK_RankGameList::onEnter() {
    constexpr int kAbovePanel = 5;
    PZGameLayer::onEnter();
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
    AddFrame(this, "VK_rank_xzyx_bg.png", {}, {.z = kAbovePanel});
    m_pCurrent = AddGroup(this, {}, kAbovePanel);
    const auto toggle = [this](Ref* sender) { OnBtnShowList(sender); };
    PutAt(this, CreateButton("VK_rank_xzyx_xl_btn.png", "BtnGames", toggle), {132, 0}, kAbovePanel);

    m_pPanel =
        AddStretched(this, "VK_rank_xzyx_xl_bg.png", {kChooserWidth, 334}, {0, -12}, {.anchor = {0.5f, 1}});
    m_pList = AddVerticalList(m_pPanel, {kChooserWidth, 314}, {0, 9});
    m_pList->setName("ListView");
    OnShowGameID(m_iGameId);
}

// What is touched beside the panel closes it, and still hears the touch.
bool VK_RankGameList::onTouchBegan(Touch* touch, Event*) {
    if (!m_pPanel->isVisible()) return false;
    if (m_pPanel->getBoundingBox().containsPoint(convertToNodeSpace(touch->getLocation()))) return true;
    OnHideList();
    return false;
}

void VK_RankGameList::OnShowGameID(int gameId) {
    m_iGameId = gameId;
    OnHideList();
    RefreshCurNode();
}

void VK_RankGameList::RefreshCurNode() {
    m_pCurrent->removeAllChildren();
    if (m_iGameId == 0) AddText(m_pCurrent, LobbyText(kAllGamesText), kChosenLook, {-143, 0});
    if (m_iGameId <= 0) return;
    PutAt(m_pCurrent, CreateGameIcon(m_iGameId), {-123, 0})->setScale(0.2f);
    ComMethod::SetLabelScaleByMaxWidth(
        AddText(m_pCurrent, VK_LogicLayer::GetGameName(m_iGameId), kGameLook, {-76, 0}), 175);
}

void VK_RankGameList::OnBtnShowList(Ref*) {
    constexpr size_t kRowsThatFit = 5;
    PlayClick();
    m_pPanel->setVisible(!m_pPanel->isVisible());
    if (!m_pPanel->isVisible()) return;
    m_pList->removeAllItems();
    m_pList->pushBackCustomItem(CreateRow(0));
    for (const int game : VK_LogicLayer::m_vcShowGamID)
        if (VK_LogicLayer::IfShowSlotGReplayGameID(game)) m_pList->pushBackCustomItem(CreateRow(game));
    m_pList->jumpToTop();
    m_pList->setTouchEnabled(m_pList->getItems().size() > kRowsThatFit);
}

ui::Widget* VK_RankGameList::CreateRow(int gameId) {
    constexpr const char* kSelection = "VK_rank_xzyx_xl_xz.png";
    const bool isChosen = gameId == m_iGameId;
    const TextLook& look = isChosen ? kChosenLook : kGameLook;
    ui::Layout* row = ui::Layout::create();
    row->setContentSize({kChooserWidth, 58});
    const Vec2 middle = MiddleOf(*row);
    if (isChosen) AddFrame(row, kSelection, middle);
    if (gameId == 0) {
        AddText(row, LobbyText(kAllGamesText), look, {16, middle.y});
    } else {
        Label* name = AddText(row, VK_LogicLayer::GetGameName(gameId), look, {87, middle.y});
        ComMethod::SetLabelScaleByMaxWidth(name, 220);
        PutAt(row, CreateGameIcon(gameId), {34, middle.y})->setScale(0.22f);
    }
    ui::ImageView* cover = AddTouchable(row, kSelection, FormatText("BtnChooseGame%d", gameId), middle,
                                        [this](Ref* sender) { OnBtnSelectItem(sender); });
    cover->setOpacity(0);
    cover->setTag(gameId);
    cover->setTouchEnabled(!isChosen);
    return row;
}

void VK_RankGameList::OnBtnSelectItem(Ref* row) {
    const auto* node = dynamic_cast<Node*>(row);
    if (!node) return;
    PlayClick();
    OnShowGameID(node->getTag());
    if (m_pOwner) m_pOwner->OnClickShowGameIDRank(m_iGameId);
}
