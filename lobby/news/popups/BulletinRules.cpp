// Which of the server's bulletins pop up, and how their texts are read.
#include <algorithm>
#include <cctype>

#include "app/BaseGlobal.h"
#include "framework/Ciphers.h"
#include "framework/Json.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/news/popups/PopupRule.h"
#include "lobby/news/popups/VK_LobbyPopUpBulletin.h"

namespace {

// What is missing or of another kind reads as 0 or empty.
using Json = rapidjson::Value;
const Json& MemberOf(const Json& object, const char* name) {
    static const Json kNothing;
    return object.IsObject() && object.HasMember(name) ? object[name] : kNothing;
}
int IntIn(const Json& value) { return value.IsInt() ? value.GetInt() : 0; }
std::string TextIn(const Json& value) { return value.IsString() ? value.GetString() : ""; }
int64_t TimeIn(const Json& value) { return BaseGlobal::StringToTime(TextIn(value)); }
Json::ConstArray ListIn(const Json& value) {
    static const Json kEmpty(rapidjson::kArrayType);
    return (value.IsArray() ? value : kEmpty).GetArray();
}

BulletinInfo ReadBulletin(const Json& object) {
    static constexpr std::pair<const char*, std::string BulletinInfo::*> kTexts[] = {
        {"title1", &BulletinInfo::title1},     {"title2", &BulletinInfo::title2},
        {"content1", &BulletinInfo::content1}, {"content2", &BulletinInfo::content2},
        {"content3", &BulletinInfo::content3}, {"btn_title", &BulletinInfo::btn_title},
    };
    BulletinInfo bulletin;
    bulletin.activity_type = IntIn(MemberOf(object, "activity_type"));
    bulletin.event_id = IntIn(MemberOf(object, "event_id"));
    bulletin.time = {TimeIn(MemberOf(object, "start_time")), TimeIn(MemberOf(object, "end_time"))};
    for (const auto& [name, text] : kTexts) bulletin.*text = TextIn(MemberOf(object, name));
    for (const Json& rule : ListIn(MemberOf(object, "popup_type")))
        bulletin.popup_type.push_back(IntIn(rule));
    for (const Json& end : ListIn(MemberOf(object, "time_zone"))) bulletin.time_zone.push_back(TimeIn(end));
    return bulletin;
}

constexpr std::string_view kColorOpens = "[color=#", kColorCloses = "[/color]";

// The coloured run with which the text begins, and its length with both tags; 0 if they aren't whole, or not
// in the same line.
size_t ReadColoredRun(std::string_view text, BulletinRichtextInfo& run) {
    constexpr size_t kDigits = 6, kInner = kColorOpens.size() + kDigits + 1;
    if (text.size() < kInner || text[kInner - 1] != ']') return 0;
    const std::string_view color = text.substr(kColorOpens.size(), kDigits);
    if (!std::ranges::all_of(color, [](unsigned char letter) { return std::isalnum(letter); })) return 0;
    const size_t end = text.find(kColorCloses, kInner);
    if (end == text.npos) return 0;
    run = {std::string(text.substr(kInner, end - kInner)), "#" + std::string(color)};
    return run.piece_text.find_first_of("\r\n") == text.npos ? end + kColorCloses.size() : 0;
}

}  // namespace

std::vector<int> BulletinInfo::RepetitionsNow() const {
    const int now = VK_LogicLayer::GetServerTime();
    std::vector<int> repetitions;
    if (!time.Surrounds(now)) return repetitions;
    for (size_t i = 0; i < std::min(popup_type.size(), time_zone.size()); ++i) {
        const TimeSpan segment{i == 0 ? time.start : time_zone[i - 1], time_zone[i]};
        if (segment.Surrounds(now)) repetitions.push_back(popup_type[i]);
    }
    return repetitions;
}

// Several bulletins may lead to the same place, and begin together.
std::string BulletinInfo::Key() const {
    const std::string texts = MakeMD5(title1 + title2 + content1 + content2 + content3 + btn_title);
    return FormatText("key_bulletin_%d_%d_%lld_%s", User().iUserID, event_id, time.start, texts.substr(0, 8));
}

void VK_LobbyPopUpBulletin::ParseJsonData(std::string_view text) {
    m_vecBulletinInfo.clear();
    rapidjson::Document document;
    if (!ParseJson(text, document)) return log("VK_LobbyPopUpBulletin parse JSON Error!");
    for (const Json& object : ListIn(MemberOf(document, "main")))
        if (object.IsObject()) m_vecBulletinInfo.push_back(ReadBulletin(object));
    ClearDayFirstRecord();
    log("VK_LobbyPopUpBulletin ParseJsonData OK!");
}

// The server says whether this is the player's first login today.
void VK_LobbyPopUpBulletin::ClearDayFirstRecord() {
    if (!HasFlag(UserFlag::kIsNewDay)) return;
    for (const BulletinInfo& bulletin : m_vecBulletinInfo)
        for (const int repetition : bulletin.RepetitionsNow())
            if (repetition == BulletinInfo::kDaily) StoreForPopup(bulletin.Key(), 0);
}

bool VK_LobbyPopUpBulletin::CheckShowBulletin() {
    m_vecShowInfo.clear();
    for (const BulletinInfo& bulletin : m_vecBulletinInfo) {
        const auto isDue = [key = bulletin.Key()](int repetition) {
            if (repetition == BulletinInfo::kEachVisit) return !m_mapLoginRecord.contains(key);
            return (repetition == BulletinInfo::kOnce || repetition == BulletinInfo::kDaily) &&
                   StoredForPopup(key) <= 0;
        };
        const std::vector<int> repetitions = bulletin.RepetitionsNow();
        const auto due = std::ranges::find_if(repetitions, isDue);
        if (due == repetitions.end()) continue;
        log("VK_LobbyPopUpBulletin, iEventId[%d], iType[%d]", bulletin.event_id, *due);
        m_vecShowInfo.emplace_back(bulletin).show_type = *due;
    }
    return !m_vecShowInfo.empty();
}

void VK_LobbyPopUpBulletin::SetRecord() const {
    switch (m_bulletin.show_type) {
        case BulletinInfo::kOnce:
        case BulletinInfo::kDaily: StoreForPopup(m_bulletin.Key(), 1); break;
        case BulletinInfo::kEachVisit: m_mapLoginRecord.insert(m_bulletin.Key()); break;
    }
}

std::vector<BulletinRichtextInfo> VK_LobbyPopUpBulletin::ParseRichTextDesc(std::string_view text) {
    std::vector<BulletinRichtextInfo> pieces;
    for (size_t at = text.find(kColorOpens); at != text.npos; at = text.find(kColorOpens, at)) {
        BulletinRichtextInfo run;
        const size_t length = ReadColoredRun(text.substr(at), run);
        if (length == 0) {
            ++at;
            continue;
        }
        if (at > 0) pieces.push_back({std::string(text.substr(0, at))});
        pieces.push_back(std::move(run));
        text.remove_prefix(std::exchange(at, 0) + length);
    }
    if (!text.empty()) pieces.push_back({std::string(text)});
    return pieces;
}
