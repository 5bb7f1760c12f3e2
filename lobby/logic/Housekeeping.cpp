#include "lobby/logic/VK_LogicLayer.h"

void VK_LogicLayer::CheckHeadIconNum() {}
void VK_LogicLayer::StopDelHeadIcon() {}

std::string VK_LogicLayer::GetFileNameByIconType(int type) {
    static constexpr const char* kIcons[][2] = {{"XK_hy_gdts_jq.png", "XK_hy_gdts_jq_rs.png"},
                                                {"VZ_game_xf_hfk_ico.png", "VZ_game_xf_hfk_ico_rs.png"},
                                                {"VZ_qiuqiu_jsjl_btn.png", "VZ_qiuqiu_jsjl_btn_rs.png"},
                                                {"VK_icon_name_yn.png", "VK_icon_name_yy.png"},
                                                {"VK_icon_profile_yn.png", "VK_icon_profile_yy.png"}};
    if (type < 1 || type > static_cast<int>(std::size(kIcons))) return {};
    return kIcons[type - 1][m_UserInfo.iUserCountryType == 1];
}

std::string VK_LogicLayer::GetActIconSprName(int kind) {
    const bool isSmall = kind != 0 && kind != 1;
    if (m_LobbyInfo.iLobbyStyle == 1)
        return isSmall ? "XK_icon_dfw_physical_s.png" : "XK_icon_dfw_physical.png";
    return isSmall ? "slot_hdb_coin.png" : kind == 1 ? "XK_hy_gdts_event.png" : "VK_icon_hdb.png";
}

void VK_LogicLayer::RecordGameStateNew2(int state, int subState, int gameId, int64_t value1, int64_t value2,
                                        const std::string& text1, const std::string& text2) {}

void VK_LogicLayer::UpNextSingleLocalInfo() {}
