#include "lobby/union/store/VK_QvUnionHistoryItem.h"

#include "lobby/shop/items/ItemTable.h"
#include "lobby/union/UnionPlayerRow.h"

using namespace unions;

VK_QvUnionHistoryItem::VK_QvUnionHistoryItem(const UnionStoreHistoryInfo& record, int index)
    : m_Record(record), m_iIndex(index) {
    setName("History" + std::to_string(index));
    setContentSize({825, 58});
    setTouchEnabled(true);
}

void VK_QvUnionHistoryItem::Build() {
    const Size size = getContentSize();
    const float y = size.height / 2;
    const UnionUserInfo player{.iUserID = m_Record.iUserID,
                               .szNickName = m_Record.szNickName,
                               .iVipInfullNum = m_Record.iVipInfullNum,
                               .iLevel = m_Record.iLevel,
                               .iHeadID = m_Record.iHeadID,
                               .iHeadPropID = m_Record.iHeadPropID};
    AddPlayer(this, player,
              {.avatarSize = 35,
               .avatar = {39, y},
               .level = {23, 41},
               .name = {71, y + 10},
               .id = {71, y - 10},
               .idSize = 20,
               .nameWidth = 100,
               .vipMargin = 16,
               .nameColor = kRose,
               .idColor = {222, 46, 92}});
    AddFrame(this, m_Record.iType != 0 ? "VK_gh_ck_ls_icon_simpan.png" : "VK_gh_ck_ls_icon_ambil.png",
             {321, y});
    if (Sprite* picture = ItemTable::CreatePicture(m_Record.iPropID))
        PutAt(this, picture, {454, y})->setScale(0.3f);
    AddText(this, Amount(m_Record.iPropNum, kGrouped), {22, {255, 214, 89}, kRegular, kLeft}, {479, y});
    AddText(this, ComMethod::TimeToString(m_Record.iTime, ComMethod::kDayAndMinute),
            {22, kRose, kRegular, kRight}, {786, y});
    if (m_iIndex > 0)
        AddStretched(this, "VK_gh_ck_line.png", {size.width - 80, 2}, {size.width / 2, size.height})
            ->setOpacity(180);
}
