#include "lobby/friends/send_coins/InviteSettings.h"

#include "framework/ConfigStore.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"

namespace {

constexpr char kInviteSection[] = "invite_send_money";

// Lines of "id,count,percent,weight,contact", up to the first that is missing.
void ReadInviters(const std::string& file, const char* key, std::vector<InviteSettings::Inviter>& inviters) {
    constexpr int kLastLine = 20;
    constexpr size_t kFields = 5;
    for (int number = 0; number <= kLastLine; ++number) {
        std::string line;
        GetConfValue(line, FormatText(key, number), file, kInviteSection);
        if (line.empty()) return;
        const std::vector<std::string> fields = CutString(line, ",");
        if (fields.size() < kFields || ToInt(fields[0]) == User().iUserID) continue;
        inviters.push_back({ToInt(fields[0]), ToInt(fields[1]), std::strtod(fields[2].c_str(), nullptr),
                            std::max(ToInt(fields[3]), 0), fields[4]});
    }
}

}  // namespace

InviteSettings InviteSettings::Read() {
    const std::string file = VK_LogicLayer::SpecialPathCombine("lobby_base_info.conf");
    InviteSettings settings;
    if (!FileUtils::getInstance()->isFileExist(file)) return settings;
    ClearConfInfo(file);
    GetConfValue(settings.leastLevel, "send_money_level", file, kInviteSection, "5");
    GetConfValue(settings.leastVip, "send_money_vip", file, kInviteSection, "1");
    GetConfValue(settings.leastCoins, "send_money_min_money", file, kInviteSection, "11000000");
    GetConfValue(settings.interval, "send_money_time", file, kInviteSection, "5");
    ReadInviters(file, "send_money_info_%d", settings.inviters);
    ReadInviters(file, "send_money_person_info_%d", settings.inviters);
    return settings;
}

std::optional<InviteSettings::Inviter> InviteSettings::GetOneInfoOfRand() const {
    int64_t sum = 0;
    for (const Inviter& inviter : inviters) sum += inviter.weight;
    int64_t drawn = sum > 0 ? Random::next() % sum : 0;
    for (const Inviter& inviter : inviters)
        if ((drawn -= inviter.weight) < 0) return inviter;
    return std::nullopt;
}

std::optional<InviteSettings::Inviter> InviteSettings::GetOneInfoByUserID(int userId) const {
    const auto found = std::ranges::find(inviters, userId, &Inviter::userId);
    return found == inviters.end() ? std::nullopt : std::optional(*found);
}

int64_t InviteSettings::Inviter::Count() const {
    constexpr int64_t kCountedSince = 1'666'342'500, kSecondsForOne = 1000;
    return baseCount + (VK_LogicLayer::GetServerTime() - kCountedSince) / kSecondsForOne;
}

std::string InviteSettings::Inviter::PercentText() const {
    constexpr double kMostHundredths = 9999;
    const double room = kMostHundredths - std::max(leastPercent, 0.0) * 100;
    const int above = room >= 1 ? Random::between(0, static_cast<int>(room) - 1) : 0;
    return FormatText("%.2f%%", leastPercent + above / 100.0);
}
