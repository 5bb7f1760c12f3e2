// Which banners a player sees.
#include <algorithm>

#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/news/bars/VK_ImgLobbyBannerAdsLayer.h"
#include "lobby/news/shared/NewsFile.h"

namespace {

// Each is "1" if it's on, and may go on with ",least|most". The first that is missing ends them.
bool ConditionsHold(const NewsFile& section) {
    constexpr int kConditions = 6;
    for (int condition = 0; condition < kConditions; ++condition) {
        const std::string text = section.Text(FormatText("show_condition_%d", condition));
        if (text.empty()) break;
        const std::vector<std::string> pieces = CutString(text, ",");
        if (ToInt(pieces[0]) != 1) continue;
        std::vector<std::string> bounds = CutString(pieces.size() == 2 ? pieces[1] : "", "|");
        bounds.resize(2);
        if (!VK_ImgLobbyBannerAdsLayer::OnCheckCanShow(condition, ToInt64(bounds[0]), ToInt64(bounds[1])))
            return false;
    }
    return true;
}

bool ActivityShows(int action) {
    constexpr int kOfActivities[] = {8, 27, 28, 33, 39, 41, 42};
    return std::ranges::count(kOfActivities, action) == 0 ||
           std::ranges::count(VK_LogicLayer::m_vcShowActivity, action == 39 ? 41 : action) > 0;
}

// For the log; null if the banner is shown.
const char* FindObstacle(const ImgBannerInfo::Banner& banner, const NewsFile& section) {
    const int action = banner.action.id;
    if (FindNewsPicture(banner.picture).empty()) return "picture no enough";
    if (!ConditionsHold(section)) return "tiaojian no enough";
    if (action > kActionGame && std::ranges::count(VK_LogicLayer::m_vcShowGamID, action % kActionGame) == 0)
        return "game no enough";
    if (!ActivityShows(action)) return "activity no enough";
    return section.TagsFit() ? nullptr : "User Tag no ";
}

}  // namespace

void VK_ImgLobbyBannerAdsLayer::ReadActData() {
    constexpr int kMostBanners = 10;
    const NewsFile file("game_lobby_banner_new.conf", "banner_ads");
    m_pImgBannerInfo = {};
    if (!file.Exists()) return;
    m_pImgBannerInfo.changeSeconds = file.Int("change_time", 3);
    for (int i = 0; i < kMostBanners; ++i) {
        const NewsFile section = file.Section(std::to_string(i));
        const int action = section.Int("click_event");
        if (action == 0) break;
        const ImgBannerInfo::Banner banner{
            .action = {.id = action,
                       .text1 = section.Text("click_event_url"),
                       .param = action > kActionGame ? 0 : section.Int("handle_gameid")},
            .picture = section.Text("img_name")};
        if (const char* obstacle = FindObstacle(banner, section))
            log("Qv_ImgLobbyBannerAdsLayer  ---%s[%d]", obstacle, i);
        else
            m_pImgBannerInfo.banners.push_back(banner);
    }
}

bool VK_ImgLobbyBannerAdsLayer::OnCheckCanShow(int condition, int64_t least, int64_t most) {
    const auto isWithin = [&]<class Number>(Number value) {
        return static_cast<Number>(least) <= value && value <= static_cast<Number>(most);
    };
    switch (condition) {
        case 0: return HasFlag(UserFlag::kBanner);
        case 1: return User().iUserType != 1;
        case 2: return HasFlag(UserFlag::kIsLocal);
        case 3: return isWithin(User().fNowExp);
        case 4: return isWithin(int64_t{User().iTotalInfullNum});
        case 5: return isWithin(int64_t{VK_LogicLayer::m_LobbyInfo.iVersion});
        default: return true;
    }
}
