#include "lobby/news/popups/PopupRule.h"

#include "app/BaseGlobal.h"
#include "lobby/logic/VK_LogicLayer.h"

int StoredForPopup(const std::string& key) { return UserDefault::getInstance()->getIntegerForKey(key); }

void StoreForPopup(const std::string& key, int value) {
    if (StoredForPopup(key) == value) return;
    UserDefault::getInstance()->setIntegerForKey(key, value);
    UserDefault::getInstance()->flush();
}

PopupRule::PopupRule(const Kind& kind, const NewsFile& file)
    : m_pKind(&kind),
      m_iLeastVersion(file.Int("least_ver")),
      m_iPopId(file.Int("pop_id")),
      m_iEveryDay(file.Int("open_everyday")),
      m_time(file.Span("start_time", "end_time")) {}

bool PopupRule::IsDue() const {
    bool isDue = true;
    for (const auto test :
         {&PopupRule::TestVersion, &PopupRule::TestEdition, &PopupRule::TestTime, &PopupRule::TestDay})
        if (isDue || m_pKind->runsAllTests) isDue &= (this->*test)();
    return isDue;
}

void PopupRule::MarkShown() const {
    if (m_iEveryDay == 0 || (m_iEveryDay < 0 && m_pKind->negativeIsNever))
        StoreForPopup(m_pKind->idKey, m_iPopId);
    else
        StoreForPopup(m_pKind->timeKey, m_pKind->now());
}

bool PopupRule::FitsVersion() const { return VK_LogicLayer::m_LobbyInfo.iVersion >= m_iLeastVersion; }

bool PopupRule::TestVersion() const {
    if (FitsVersion()) return true;
    log("%s,iActNeedVer[%d],inowVer[%d]", m_pKind->decider, m_iLeastVersion,
        VK_LogicLayer::m_LobbyInfo.iVersion);
    return false;
}

bool PopupRule::TestEdition() const {
    const int usedUp = StoredForPopup(m_pKind->idKey);
    if (usedUp < m_iPopId) return true;
    log("%s,iActId[%d],iLastId[%d]", m_pKind->decider, m_iPopId, usedUp);
    return false;
}

// Without an end it isn't over: the next file may mend that.
bool PopupRule::TestTime() const {
    const int now = m_pKind->now();
    if (m_time.start <= now && now <= m_time.end) return true;
    if (m_time.end > 0 && now > m_time.end) {
        StoreForPopup(m_pKind->idKey, m_iPopId);
        StoreForPopup(m_pKind->timeKey, 0);
    }
    log("%s,iNowTime[%d],iBullEndTm[%d],iBullStartTm[%d]", m_pKind->decider, now,
        static_cast<int>(m_time.end), static_cast<int>(m_time.start));
    return false;
}

bool PopupRule::TestDay() const {
    if (m_iEveryDay < 0 && m_pKind->negativeIsNever) {
        MarkShown();
        return false;
    }
    const int now = m_pKind->now(), last = StoredForPopup(m_pKind->timeKey);
    if (m_iEveryDay < 1 || !BaseGlobal::IsSameDay(last, now)) return true;
    const std::string remark = m_pKind->runsAllTests ? "gap[" + std::to_string(now - last) + "]" : "sameday";
    log("%s,iPopEveryDay[%d],iNowTime[%d],iLastPopBullTm[%d],%s", m_pKind->decider, m_iEveryDay, now, last,
        remark.c_str());
    return false;
}
