/*
 * Builds a prop's cell when it enters the scene, from the record and switches set before. The
 * background comes first, then the picture, and without a picture the rest is left out. Ordinary
 * props and free-spin cards then part ways: the first show a count and tags, the second their
 * game's icon with a bet and a clock. Taps, and counts that aren't the player's own, go through
 * the window's callback.
 */
#include "lobby/shop/items/VK_PackageItem.h"

#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/PropId.h"
#include "common/pieces/Pieces.h"
#include "lobby/logic/ServerTime.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/Avatars.h"
#include "lobby/shop/items/ItemTable.h"

namespace {

constexpr Color3B kOnTag = {254, 238, 205};
constexpr const char *kCellBackground = "pSprMainBK", *kFreeSpinMark = "pFreeSpinFlag";

// In the upper left corner.
Label* AddTimeTag(Node* parent, float width, float top, int z, const std::string& text, float size) {
    Sprite* tag = AddStretched(parent, "VK_bag_bg_prop_tag_time.png", {width, 29}, {-75, top},
                               {.z = z, .anchor = kTopLeft});
    return AddText(tag, text, {size, kOnTag}, MiddleOf(*tag));
}

}  // namespace

VK_PackageItem* VK_PackageItem::createPreview(const VK_ItemInfo& item, float scale) {
    VK_PackageItem* cell = create();
    cell->m_ItemInfo = item;
    cell->m_bFreeSpin = item.prop_type == kPropFreeSpins;
    cell->m_fScale = scale;
    // The switches have to be off before the cell enters, because onEnter reads them just once.
    cell->m_bShowBtn = cell->m_bShowNum = cell->m_bShowTime = false;
    return cell;
}

void VK_PackageItem::onEnter() {
    // This has to come first: ShowMyPropInfo does nothing while the cell isn't running.
    Widget::onEnter();
    // A cell that is taken out and put back enters again but still has its children, so it mustn't
    // build them twice.
    if (m_pContent) return;
    m_pContent = AddGroup(this);
    m_pContent->setScale(m_fScale);
    AddFrame(m_pContent.get(), "VK_bag_bg_prop.png", {}, {.name = kCellBackground});
    if (!AddPicture()) return;
    if (m_bShowBtn)
        m_pContent->addChild(CreateEmptyButton({150, 150}, "BtnShow", [this](Ref* it) { OnBtnShow(it); }));
    ShowMyPropInfo();
    m_bFreeSpin ? AddFreeSpinTags() : AddTags();
}

bool VK_PackageItem::AddPicture() {
    if (!m_bFreeSpin) {
        Sprite* picture = ItemTable::CreatePicture(m_ItemInfo.prop_id);
        if (picture) m_pContent->addChild(picture, 10);
        return picture != nullptr;
    }
    PutAt(m_pContent.get(), CreateGameIcon(m_ItemInfo.game_id))->setScale(0.6f);
    AddFrame(m_pContent.get(), "DJk_bq_fs.png", {45, 57}, {.scale = 0.5f, .name = kFreeSpinMark});
    return true;
}

Node* VK_PackageItem::AddBadge() {
    return AddStretched(this, "VK_bag_bg_prop_num.png", {150, 25}, {0, -61}, {.z = 11});
}

void VK_PackageItem::ShowMyPropInfo() {
    // Windows may ask for a new count before the cell has entered; onEnter then makes up for it.
    if (!isRunning() || m_bFreeSpin || !m_bShowNum) return;
    if (!m_pNumLabel) {
        Node* badge = AddBadge();
        m_pNumLabel = AddText(badge, {}, {26, kOnTag}, MiddleOf(*badge));
    }
    int64_t count = 0;
    // With another source chosen but no callback set, the count stays 0.
    if (m_iNumFromCallBack == 0)
        count = Logic().GetPropInfo(m_ItemInfo.prop_id).iPropNum;
    else if (m_pCallBack)
        count = m_pCallBack.get()->CallBackGetPropNum(m_ItemInfo.prop_id);
    m_pNumLabel->setString(std::to_string(count));
}

void VK_PackageItem::AddTags() {
    if (m_ItemInfo.if_exclusive == 1) AddFrame(this, "VK_bag_bg_prop_tag_zs.png", {52, 55}, {.z = 11});
    if (m_bShowTime && m_ItemInfo.if_showdays > 0)
        AddTimeTag(this, 83, 73, 11, FormatText(ActivityText(kActTextDays), m_ItemInfo.if_showdays), 18);
}

void VK_PackageItem::AddFreeSpinTags() {
    const std::string bet = Amount(m_ItemInfo.prop_value, kShort);
    if (m_bShowNum) {
        Node* badge = AddBadge();
        AddDigits(badge, "DJ_sz_num.fnt", "x" + bet, MiddleOf(*badge), {.scale = 0.6f});
    }
    // A clock needs an end and m_bShowTime. A preview has that switch off, so even a card with an
    // end goes on to the bet tag if m_iShowBet is above 0.
    if (m_bShowTime && m_ItemInfo.last_time > 0) {
        m_pTimeLabel = AddTimeTag(m_pContent.get(), 95, 75, 12, {}, 22);
        // Scheduling comes before the first call, so that a card whose time is already over can
        // stop the timer at once. The direct call fills the label without a second's wait.
        schedule(&VK_PackageItem::OnTimeChange, 1);
        OnTimeChange(0);
    } else if (m_iShowBet > 0) {
        Sprite* tag = AddFrame(this, "VK_featurecard_wzbg.png", {0, -60}, {.scale = 0.8f, .z = 12});
        const TextLook look{24, {255, 246, 0}, kMedium, kMiddle, Color3B{151, 0, 44}};
        AddText(tag, FormatText("bet %s", bet), look, MiddleOf(*tag))->setAdditionalKerning(2);
        // With the bet tag, only the game's icon is left of the cell's usual look.
        for (const char* part : {kCellBackground, kFreeSpinMark}) m_pContent->child(part)->setVisible(false);
    }
}

void VK_PackageItem::OnTimeChange(float) {
    // A time that has passed reads as zero instead of running into negative numbers.
    const int left = std::max(SecondsToServerTime(m_ItemInfo.last_time), 0);
    if (left == 0) unschedule(&VK_PackageItem::OnTimeChange);
    m_pTimeLabel->setString(ComMethod::GetClockString(left, ComMethod::kDaysOrClock));
}

void VK_PackageItem::SetShowLight(bool on) {
    // Before the cell has entered there is no content node to hold the frame. Once made, the frame
    // is only shown and hidden.
    if (!isRunning()) return;
    if (on && !m_pLight) m_pLight = AddFrame(m_pContent.get(), "VK_bag_choose.png", {}, {.z = 20});
    if (m_pLight) m_pLight->setVisible(on);
}

void VK_PackageItem::OnBtnShow(Ref* sender) {
    if (sender) PlayClick();
    VK_ItemInfo item = m_ItemInfo;  // the window may take this cell away
    m_pCallBack.Call(&IItemCallBackInterface::CallBackClickItem, item);
}
