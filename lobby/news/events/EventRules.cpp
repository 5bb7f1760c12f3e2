/*
 * Decides which events a player may see, which are open, which count as new and whether the board
 * pops up. The time rules start from WindowsOf, which leaves out unused windows, and the
 * conditions are read through EventConditions. What the player has seen is kept in EventData under
 * keys made of player, event and window. A reader and a writer of such a record must therefore
 * choose the window in the same way, or the record isn't found again.
 */
#include "lobby/news/events/EventRules.h"

#include <algorithm>

#include "app/BaseGlobal.h"
#include "common/ComMethod.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/news/events/EventData.h"
#include "update/ImgDownLoader.h"

namespace {

constexpr int kDaySeconds = 86400;
constexpr const char* kLastPopUp = "event_pop_time";

int64_t ServerMidnight() { return ComMethod::GetDayTime(VK_LogicLayer::GetServerTime()); }

// Those that aren't empty.
std::vector<TimeSpan> WindowsOf(const LobbyEventDataItem& event) {
    std::vector<TimeSpan> windows;
    for (const LobbyEventDataItem::Window window : event.window)
        if (window.iStartTime > 0 && window.iEndTime > 0)
            windows.push_back({window.iStartTime, window.iEndTime});
    return windows;
}

// Player 7, event 12 and a window from 1000 to 2000 give "7_12_1000_2000". These keys are saved,
// so another format would make old records unknown and seen events new again.
std::string KeyOf(const LobbyEventDataItem& event, const TimeSpan& window) {
    return FormatText("%d_%d_%lld_%lld", User().iUserID, int{event.iEventID}, window.start, window.end);
}

bool HasPage(const LobbyEventDataItem& event) { return IsEventPageUrl(event.szPictureUrl.Text()); }

bool FitsRange(const std::vector<std::string>& bounds, int value) {
    // Fewer than two bounds set no limit, so a missing condition lets everyone pass.
    return bounds.size() < 2 || ComMethod::InRange(Trim(bounds[0]), Trim(bounds[1]), value);
}

// Conditions number the types of players in another way.
bool FitsUserType(const std::vector<std::string>& types) {
    const auto isMine = [](const std::string& text) {
        const int type = ToInt(text), mine = User().iUserType;
        // The condition's 1, 2 and 3 stand for the player's iUserType 1, 0 and 2; other numbers
        // match nobody.
        return (type == 1 && mine == 1) || (type == 2 && mine == 0) || (type == 3 && mine == 2);
    };
    return types.empty() || std::ranges::any_of(types, isMine);
}

// "index^tag,tag"
bool FitsTags(const std::string& condition) {
    // "2^5,9" asks FindeUserTag for the tags 5 and 9 at index 2. Text that doesn't fall into two
    // halves fails, which hides the event.
    const std::vector<std::string> halves = CutString(condition, "^");
    return halves.size() == 2 && Logic().FindeUserTag(ToInts(halves[1], ","), ToInt(halves[0]));
}

}  // namespace

EventConditions::EventConditions(const LobbyEventDataItem& event)
    : m_values(ComMethod::GetParamMap(event.szCondition, "|", ":")) {}

std::string EventConditions::Text(const std::string& key, const std::string& otherwise) const {
    const auto found = m_values.find(key);
    return found != m_values.end() ? found->second : otherwise;
}

std::vector<std::string> EventConditions::Parts(const std::string& key) const {
    return BaseGlobal::CutString(Text(key), "&");
}

bool EventRules::CheckEvent(const LobbyEventDataItem& event) {
    const EventConditions conditions(event);
    // Compares only the last two digits of the ID, so that an event can go to a share of the
    // players: 12345 counts as 45 and passes "0&49".
    return CheckAccountEnableShow(event) && FitsRange(conditions.Parts("user_id"), User().iUserID % 100) &&
           FitsRange(conditions.Parts("level"), static_cast<int>(User().fNowExp)) &&
           FitsRange(conditions.Parts("vip"), VK_LogicLayer::GetVip()) &&
           (ToInt(conditions.Text("localIP")) != 1 || HasFlag(UserFlag::kIsLocal)) &&
           FitsUserType(conditions.Parts("user_type")) &&
           std::ranges::all_of(conditions.Parts("user_tag"), FitsTags);
}

bool EventRules::CheckAccountEnableShow(const LobbyEventDataItem& event) {
    constexpr int kChosenVipType = 90;
    // Account type 0 is for everybody and type 1 for this iVipType alone; an event of any other
    // type is shown to nobody.
    return event.iAccountType == 0 || (event.iAccountType == 1 && User().iVipType == kChosenVipType);
}

NewsAction EventRules::GetEventParam(const LobbyEventDataItem& event) {
    std::vector<std::string> parts = EventConditions(event).Parts("event");
    // Makes the four indexes below valid however few parts came; further parts are dropped.
    parts.resize(4);
    return {ToInt(parts[0]), parts[1], parts[2], ToInt(parts[3])};
}

bool EventRules::IsNowOpen(const LobbyEventDataItem& event) {
    return std::ranges::any_of(
        WindowsOf(event),
        [now = VK_LogicLayer::GetServerTime()](const TimeSpan& window) { return window.Surrounds(now); });
}

bool EventRules::IsTodayOpen(const LobbyEventDataItem& event) {
    return std::ranges::any_of(WindowsOf(event), [midnight = ServerMidnight()](const TimeSpan& window) {
        // Asks whether the window overlaps today. One that ends exactly at midnight, or begins at
        // the next, doesn't count.
        return window.start < midnight + kDaySeconds && midnight < window.end;
    });
}

bool EventRules::IsHaveActiveEvent(const LobbyEventDataItem& event) {
    const int64_t now = VK_LogicLayer::GetServerTime(), limit = ServerMidnight() + 5 * kDaySeconds;
    return std::ranges::any_of(WindowsOf(event), [&](const TimeSpan& window) {
        // Passes a window that isn't over and begins at most five days after today's midnight,
        // however late it ends. The max and min treat a window with swapped ends like a proper
        // one.
        return std::max(window.start, window.end) > now && std::min(window.start, window.end) <= limit;
    });
}

TimeSpan EventRules::GetOpenTime(const LobbyEventDataItem& event) {
    TimeSpan open;
    for (const TimeSpan& window : WindowsOf(event))
        if (window.start < ServerMidnight() && VK_LogicLayer::GetServerTime() < window.end) open = window;
    // Each match overwrites the one before, so the last wins. Callers recognise "none" by an end
    // of 0, which WindowsOf never lets through in a real window.
    return open;
}

std::string EventRules::GetEventKey(const LobbyEventDataItem& event) {
    TimeSpan open;
    // Takes windows that are open now, even if they began today, unlike GetOpenTime. The key of a
    // pop-up record can therefore differ from that of a click.
    for (const TimeSpan& window : WindowsOf(event))
        if (window.Surrounds(VK_LogicLayer::GetServerTime())) open = window;
    return KeyOf(event, open);
}

bool EventRules::EnableNewXHDTips(const LobbyEventDataItem& event) {
    const TimeSpan open = GetOpenTime(event);
    return open.end != 0 && EventData::GetInstance()->EnableTip(KeyOf(event, open));
}

void EventRules::AddClickEventRecord(const LobbyEventDataItem& event) {
    const TimeSpan open = GetOpenTime(event);
    // Uses the same window as EnableNewXHDTips; otherwise the click wouldn't clear the mark.
    if (open.end != 0) EventData::GetInstance()->AddClickRecord(KeyOf(event, open));
}

bool EventRules::IfHaveNewEvent() {
    return std::ranges::any_of(Logic().m_vcLobbyEvent, [](const LobbyEventDataItem& event) {
        return CheckAccountEnableShow(event) && IsHaveActiveEvent(event) && EnableNewXHDTips(event);
    });
}

bool EventRules::IfPopEventLayer() {
    EventData& records = *EventData::GetInstance();
    // One time stands for the whole board: after any pop-up today, no daily event is due until
    // tomorrow, not even one that came since.
    const bool hasPoppedToday = BaseGlobal::IsSameDay(records.GetUserIntForKey(kLastPopUp), WallSeconds());
    const auto isDue = [&](const LobbyEventDataItem& event) {
        if (!IsNowOpen(event)) return false;
        if (event.iPopKind == kPopsOnce) return !records.FindOncePopRecord(GetEventKey(event));
        return event.iPopKind == kPopsAlways || (event.iPopKind == kPopsDaily && !hasPoppedToday);
    };
    const std::vector<LobbyEventDataItem>& events = Logic().m_vcLobbyEvent;
    if (std::ranges::none_of(events, isDue)) return false;
    // Some event is due, so the list isn't empty and front() is valid. If the first event has a
    // picture address, the board waits until that file is there.
    return !HasPage(events.front()) ||
           ImgDownLoader::IsFileDownloadFinish(events.front().szPictureUrl.Text(), kEventFolder);
}

void EventRules::RecordPopUp() {
    EventData::GetInstance()->SetUserIntForKey(kLastPopUp, WallSeconds());
    EventData::GetInstance()->Flush();
}

void EventRules::DownloadEvent(bool hasCome) {
    const std::vector<LobbyEventDataItem>& events = Logic().m_vcLobbyEvent;
    const auto first = std::ranges::find_if(events, HasPage);
    // No listener is passed: the aim is only to have the file in the folder, where IfPopEventLayer
    // looks for it.
    if (hasCome && first != events.end())
        ImgDownLoader::getInstance()->AddFileDownLoad(first->szPictureUrl.Text(), kEventFolder, nullptr);
}
