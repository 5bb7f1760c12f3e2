#include "app/table/TopBarPictures.h"

std::string TopBarPicture(ENUM_TOP_UI_ID picture) {
    static constexpr const char* kPictures[] = {
        "VK_plcommon_btn_more.png",           "VK_plcommon_btn_chat.png",
        "VK_plcommon_more_frame.png",         "VK_plcommon_more_icon_exit.png",
        "VK_plcommon_more_icon_change.png",   "VK_plcommon_more_icon_standup.png",
        "VK_plcommon_more_icon_rule.png",     "VK_plcommon_more_choose.png",
        "VK_plcommon_more_icon_exit2.png",    "VK_plcommon_more_icon_change2.png",
        "VK_plcommon_more_icon_standup2.png", "VK_set_bg_line.png",
        "VK_plcommon_chat_frame.png",         "VK_plcommon_chat_btn_choose.png",
        "VK_plcommon_chat_icon_bq.png",       "VK_plcommon_chat_icon_bq2.png",
        "VK_plcommon_chat_icon_chat.png",     "VK_plcommon_chat_icon_chat2.png",
        "VK_plcommon_chat_line.png",          "VK_plcommon_chat_line2.png",
        "VK_plcommon_info_bq_bg.png",         "VK_plcommon_info_bq_cd.png",
        "VK_plcommon_info_bq_choose.png",
    };
    static_assert(std::size(kPictures) == kTopPictures);
    return picture >= 0 && picture < kTopPictures ? kPictures[picture] : "";
}
