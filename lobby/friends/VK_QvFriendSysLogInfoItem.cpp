#include "lobby/friends/VK_QvFriendSysLogInfoItem.h"

#include "lobby/friends/SocialParts.h"

using namespace social;

void VK_QvFriendSysLogInfoItem::InitInfo(const GameFDApplyLogInfo& info, const Size& size, float delay) {
    m_LogInfo = info;
    setContentSize(size);
    setTouchEnabled(true);
    SetDelay(delay);
}

void VK_QvFriendSysLogInfoItem::Build() {
    constexpr int kAccepted = 1, kDeleted = 3, kAcceptedText = 264, kDeletedText = 265;
    const auto [width, height] = getContentSize();
    AddStretched(this, "VZ_hy_bgt.png", getContentSize(), {}, {.anchor = kLowerLeft});
    AddFrame(this, "VZ_hy_cd_wdrz_xttz.png", {16, height - 20}, {.anchor = kLeft});
    if (m_LogInfo.iLogType == kAccepted || m_LogInfo.iLogType == kDeleted) {
        const std::string& line = LobbyText(m_LogInfo.iLogType == kAccepted ? kAcceptedText : kDeletedText);
        AddText(this, FormatText(line, m_LogInfo.szNickName.View()), {20, {150, 97, 45}, kSystem, kLeft},
                {16, 35})
            ->setDimensions(530, 0);
    }
    AddFrame(this, "VZ_hy_xx_fgx.png", {width - 240, height / 2}, {.anchor = kLeft});
    AddText(this, ComMethod::TimeToString(m_LogInfo.iLogTime, ComMethod::kDayAndMinute),
            {22, {66, 155, 131}, kSystem, kRight}, {width - 40, height / 2});
}
