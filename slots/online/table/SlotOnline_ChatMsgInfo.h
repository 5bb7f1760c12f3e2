// One line of a table's chat.
#pragma once

#include <cstdint>
#include <string>

#include "engine/core/Clock.h"

namespace SLOTONLINE_NS {

struct SlotOnline_ChatMsgInfo {
    enum Kind { kBulletin = -1, kPlayer = 0 };

    int m_iUserID = 0;
    float m_fLevel = 0;
    int m_iHeadIndex = 0, m_iVipLevel = 0;
    int m_iValueA = 0;
    int64_t m_llValueB = 0;
    std::string m_strNickName = {};
    std::string m_strHeadUrl = {};  // of the player's own lines only
    std::string m_strContent = {};
    int m_iKind = kPlayer;
    int m_iTime = static_cast<int>(engine::Clock::wallSeconds());
    bool m_bMyself = false;
    bool m_bNewSend = false;  // at the moment in which he sends it; never in the history
    int m_iHeadFrameID = 0;
};

}  // namespace SLOTONLINE_NS
