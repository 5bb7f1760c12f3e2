#include <algorithm>

#include "app/BaseGlobal.h"
#include "framework/FormatText.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/WebMsgType.h"

namespace {

constexpr char kLastPruning[] = "last_del_head_time";
constexpr char kPruningTimer[] = "delete old head images";
constexpr int kBetweenPrunings = 20 * 86400;  // seconds
constexpr size_t kFilesInAFrame = 10;
constexpr int kMostUploadFailures = 2;

// Whether a file keeps another player's head image.
bool IsOldHeadImage(std::string_view path) {
    const std::string own = FormatText("/%d_3d_", VK_LogicLayer::m_UserInfo.iUserID);
    const bool isImage = path.ends_with("_3d_img.dat") || path.ends_with("_3d_url.dat");
    return (isImage && path.find(own) == std::string_view::npos) || path.ends_with("_uico_url_get_time.dat");
}

void RememberPruning() {
    UserDefault::getInstance()->setIntegerForKey(kLastPruning, static_cast<int>(Clock::wallSeconds()));
    UserDefault::getInstance()->flush();
}

bool IsValid(const UpSingleLocalInfo& info) {
    return info.iTotal >= 1 && info.iLimit >= info.iTotal && info.iPart >= 0 && info.iPart <= info.iTotal &&
           info.iExtra >= 0 && info.fRate > 0;
}

}  // namespace

void VK_LogicLayer::CheckHeadIconNum() {
    if (!m_vcDelHeadIcon.empty()) return;
    const int last = UserDefault::getInstance()->getIntegerForKey(kLastPruning);
    if (last == 0) return RememberPruning();
    if (Clock::wallSeconds() - last < kBetweenPrunings) return;
    // Avatars keep them in their own folder, and once did so beside it.
    for (const char* folder : {"", "head_file"})
        std::ranges::copy_if(BaseGlobal::GetDirAllFiles(folder, false), std::back_inserter(m_vcDelHeadIcon),
                             IsOldHeadImage);
    if (m_vcDelHeadIcon.empty()) return;
    const auto deleteSome = [this](float) {
        for (size_t i = 0; i < kFilesInAFrame && !m_vcDelHeadIcon.empty(); ++i) {
            FileUtils::getInstance()->removeFile(m_vcDelHeadIcon.back());
            m_vcDelHeadIcon.pop_back();
        }
        if (!m_vcDelHeadIcon.empty()) return;
        StopDelHeadIcon();
        RememberPruning();
    };
    schedule(deleteSome, kPruningTimer);
}

void VK_LogicLayer::StopDelHeadIcon() {
    unschedule(kPruningTimer);
    m_vcDelHeadIcon.clear();
}

std::string VK_LogicLayer::GetFileNameByIconType(int type) {
    static constexpr const char* kIcons[][2] = {{"XK_hy_gdts_jq.png", "XK_hy_gdts_jq_rs.png"},
                                                {"VZ_game_xf_hfk_ico.png", "VZ_game_xf_hfk_ico_rs.png"},
                                                {"VZ_qiuqiu_jsjl_btn.png", "VZ_qiuqiu_jsjl_btn_rs.png"},
                                                {"VK_icon_name_yn.png", "VK_icon_name_yy.png"},
                                                {"VK_icon_profile_yn.png", "VK_icon_profile_yy.png"}};
    if (type < kCardTickets || type > static_cast<int>(std::size(kIcons))) return {};
    return kIcons[type - kCardTickets][m_UserInfo.iUserCountryType == 1];
}

std::string VK_LogicLayer::GetActIconSprName(int kind) {
    const bool isSmall = kind != kActivityCoinInWindow && kind != kActivityCoinInBurst;
    if (m_LobbyInfo.iLobbyStyle == 1)
        return isSmall ? "XK_icon_dfw_physical_s.png" : "XK_icon_dfw_physical.png";
    return isSmall                        ? "slot_hdb_coin.png"
           : kind == kActivityCoinInBurst ? "XK_hy_gdts_event.png"
                                          : "VK_icon_hdb.png";
}

void VK_LogicLayer::RecordGameStateNew2(int state, int subState, int gameId, int64_t value1, int64_t value2,
                                        const std::string& text1, const std::string& text2) {
    if (state < 0) return;
    Send(WebMsgRequest(kWebRecordGameStateNew2)
             .Add(subState)
             .Add(state)
             .Add(gameId)
             .Add(value1)
             .Add(value2)
             .AddBytes(AsBytes(text1), 12)
             .AddBytes(AsBytes(text2), 12),
         WebMsgWay::Background());
}

// One score a call, the last first. After three lost requests the others wait for another run.
void VK_LogicLayer::UpNextSingleLocalInfo() {
    std::vector<UpSingleLocalInfo>& scores = m_vcUpSingleLocalInfo;
    if (m_iUpSingleLocalFailNum > kMostUploadFailures) return;
    while (!scores.empty() && !IsValid(scores.back())) scores.pop_back();
    if (scores.empty()) return;
    const UpSingleLocalInfo& info = scores.back();
    WebMsgRequest request(kWebUpNextSingleLocalInfo);
    for (const int value : {info.iValue0, info.iValue1, info.iTotal, info.iLimit, info.iPart, info.iExtra})
        request.Add(value);
    const WebMsgResult result = Send(request.Add(info.fRate));
    if (result.Ok()) scores.pop_back();
    if (result.isLost) ++m_iUpSingleLocalFailNum;
}
