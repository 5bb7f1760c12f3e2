#include "lobby/rankings/lists/VK_QvRankingUserInfoItem.h"

#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"

void VK_QvRankingUserInfoItem::ScheduleShowInfo(float) {
    AddButton(m_info.iUserId);
    AddRank(m_info.iRankNo);
    const RankColumns columns = Columns();
    columns.AddFace(FaceOf(m_info), m_info.iSex);
    columns.AddNickName(m_info.szNickName);
    columns.AddAmount(ToInt64(m_info.szMoney), m_currency);
    const bool isSigned = m_info.iUserId == User().iUserID || HasFlag(UserFlag::kSignaturesInLists);
    columns.AddSignature(isSigned ? m_info.szSignature.View() : "");
}
