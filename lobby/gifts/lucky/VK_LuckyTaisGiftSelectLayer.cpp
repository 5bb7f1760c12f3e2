/*
 * Shows the talismans or games offered for one gift level in a panel that slides in beside the
 * part of the gift window being filled. AddItems builds the tiles and marks those that the model
 * already holds. Each tap goes through CallBackClickItem, which passes the change to the gift
 * window first and then sets the tile's mark. The marks are also what Selected counts for the
 * label and for the check in onBtnConfirm.
 */
#include "lobby/gifts/lucky/VK_LuckyTaisGiftSelectLayer.h"

#include "app/Dialogs.h"
#include "app/GameSceneBase.h"
#include "common/pictures/SpriteInverseOp.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/gifts/talisman/TalismanParts.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/Avatars.h"

void VK_LuckyTaisGiftSelectLayer::onEnter() {
    PZGameLayer::onEnter();
    // A tap outside closes the list through the gift window, which has to clear its own reference
    // to it.
    AddModalMask(this, 0, [this] { m_pGiftLayer->CloseSelectLayer(); });
    AddVeil();

    const Vec2 place = ScreenMiddle() + Vec2{419, 8};
    // The panel starts 500 to the right of its place and slides in.
    Node* panel = AddTouchable(this, "YD_lb_xz_wy.png", "pSelectPanel", place + Vec2{500, 0}, {});
    panel->setLocalZOrder(5);
    panel->runAction(EaseSineIn::create(MoveTo::create(0.16f, place)));
    AddFrame(panel, IsForTalisman() ? "YD_lb_xz.png" : "YD_lb_xz_2.png",
             {IsForTalisman() ? 261.0f : 272.0f, 583});
    m_pCountLabel =
        AddDigits(panel, "YD_lb_xz_num.fnt", {}, {IsForTalisman() ? 429.0f : 497.0f, 589}, {.anchor = kLeft});
    AddItems(panel);
    PutAt(panel,
          CreateButton("YD_lb_btn2.png", "pBtnConfirm", [this] { onBtnConfirm(); }, {.icon = "YD_lb_gm.png"}),
          {314, 57});
    // Comes after AddItems, since the count is taken from the tiles; a list reopened with two
    // games shows (2/3).
    RefreshCountLb();
}

void VK_LuckyTaisGiftSelectLayer::AddVeil() {
    const Rect area = VK_LuckyTaisGiftLayer::AreaOf(m_iSelectType);
    Sprite* hole = Scale9Sprite::create("guideMask.png");
    hole->setContentSize(area.size);
    // The area is given from the middle of the screen by its lower left corner, while the sprite
    // is placed by its middle. Half its size is added, so the size must be set before.
    hole->setPosition(ScreenMiddle() + area.origin + MiddleOf(*hole));
    Sprite* veil = SpriteInverseOp::createWithStencilNodes(Director::getInstance()->getWinSize(),
                                                           {0, 0, 0, 128}, {hole});
    if (!veil) return;
    veil->setAnchorPoint(kLowerLeft);
    addChild(veil, 1);
}

void VK_LuckyTaisGiftSelectLayer::AddItems(Node* panel) {
    constexpr int kColumns = 4, kApart = 135, kHeight = 450;
    const VK_QvLuckGiftModel& model = *VK_QvLuckGiftModel::getInstance();
    const std::vector<int> ids =
        IsForTalisman() ? model.GetGiftGiftIDConf(m_iGiftLevel) : model.GetGiftGameIDConf(m_iGiftLevel);
    // Rounds up to whole rows: 9 ids make 3 rows and a height of 450, 13 make 4 rows and 585. The
    // height never falls below that of the view, even with no ids.
    const int count = static_cast<int>(ids.size()), rows = (count + kColumns - 1) / kColumns;
    const int height = std::max((rows - 1) * kApart + 180, kHeight);

    ui::ScrollView* view = PutAt(panel, ui::ScrollView::create(), {11, 105});
    view->setScrollBarEnabled(false);
    view->setContentSize({570, kHeight});
    view->setInnerContainerSize({570, static_cast<float>(height)});
    for (int i = 0; i < count; ++i) {
        const int id = ids[i];
        Node* icon =
            IsForTalisman() ? VK_LuckyTaismanSys::CreateLuckTaisIconNode(id, 0.52f) : CreateGameIcon(id);
        if (!IsForTalisman()) icon->setScale(0.6f);
        auto* item =
            make<VK_YundaoSelectItem>(id, icon, [this](VK_YundaoSelectItem* it) { CallBackClickItem(it); });
        item->SetSelectFlag(IsForTalisman() ? model.IsHaveSelLuckID(m_iGiftLevel, id)
                                            : model.IsHaveSelGameID(m_iGiftLevel, id));
        // Rows are filled from the top down, though y grows upwards. At a height of 450 the tile
        // with i = 5 is in the second column and row, at (214, 225).
        PutAt(view, item,
              {static_cast<float>(i % kColumns * kApart + 79),
               static_cast<float>(height - 90 - i / kColumns * kApart)});
        m_vcItem.push_back(item);
    }
    view->jumpToTop();
}

int VK_LuckyTaisGiftSelectLayer::Selected() const {
    return static_cast<int>(
        std::ranges::count_if(m_vcItem, [](const auto& item) { return item->IsSelected(); }));
}

void VK_LuckyTaisGiftSelectLayer::CallBackClickItem(VK_YundaoSelectItem* item) {
    constexpr int kThreeAtMostText = 615;
    log("CallBackClickItem iSelctType[%d] iID[%d]", m_iSelectType, item->m_iItemID);
    // Must be read before the loop below clears the marks, or a second tap on the chosen talisman
    // would choose it again instead of dropping it.
    const bool selects = !item->IsSelected();
    if (IsForTalisman()) {
        for (VK_YundaoSelectItem* other : m_vcItem) other->SetSelectFlag(false);
        m_pGiftLayer->ChangeLuckIconByID(selects ? item->m_iItemID : 0);
    } else if (selects && Selected() >= Needed()) {
        return GameSceneBase::ShowMsgBox(0, LobbyText(kThreeAtMostText), kMsgStripThenConfirm, this);
    } else {
        m_pGiftLayer->ChangeSelectGameID(item->m_iItemID, selects);
    }
    item->SetSelectFlag(selects);
    RefreshCountLb();
}

void VK_LuckyTaisGiftSelectLayer::RefreshCountLb() {
    m_pCountLabel->setString(FormatText("(%d/%d):", Selected(), Needed()));
}

void VK_LuckyTaisGiftSelectLayer::onBtnConfirm() {
    // There is nothing to store here, as the taps have done so already. Too few choices bring up a
    // message and leave the list open.
    if (Selected() < Needed())
        return GameSceneBase::ShowMsgBox(0,
                                         LobbyText(IsForTalisman() ? VK_LuckyTaisGiftLayer::kNeedsTalismanText
                                                                   : VK_LuckyTaisGiftLayer::kNeedsGamesText),
                                         kMsgStripThenConfirm, this);
    m_pGiftLayer->CloseSelectLayer();
}
