#include "slots/online/vu777/seats/VU777Zavoda_PlayerDetailsInfo.h"

#include "app/BaseGlobal.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/online/vu777/seats/VU777Zavoda_UserIcon.h"

namespace SLOTONLINE_NS {

// With the emotes below it, all else lies higher.
void VU777Zavoda_PlayerDetailsInfo::Draw(const SlotOnline_PlayerNode& player) {
    constexpr Size kCoinBox{240, 36};
    AddPlist("com_vorn_game_userinfo_res.plist");
    AddPlist("VK_lb_player_info.plist");
    const PlayerInfoMsg& info = player.m_info;
    const bool isOwn = player.IsMyself();
    const char* background = isOwn ? "cz777_lobby_information_bg1.png" : "cz777_lobby_information_bg2.png";
    Node* panel = AddFrame(this, background);
    DrawPortrait(panel, player, isOwn ? Vec2(76, 31) : Vec2(79, 201));

    const float nameY = isOwn ? 105 : 295, coinsY = isOwn ? 50 : 250;
    AddFrame(panel, info.cSex ? "Com_grxx_game_female.png" : "Com_grxx_game_man.png", {150, nameY},
             {.scale = 0.8f, .anchor = kLeft});
    AddCutText(panel, info.szNickName.Text(), {22, {255, 154, 151}, kSystem}, {280, nameY}, 150);
    Node* box = AddSlotStretched(panel, "cz777_lobby_information_bg4.png", kCoinBox, {280, coinsY});
    AddFrame(box, "VK_icon_jb_slot.png", {10, 20}, {.scale = 0.5f});
    AddText(box, BaseGlobal::GetMonyString(player.GetMoney()), {22, {255, 220, 29}, kSystem},
            {kCoinBox.width / 2, 20});
    if (!isOwn) AddPicker(panel, make<VU777Zavoda_GameFaceUI>(), 128);
}

void VU777Zavoda_PlayerDetailsInfo::DrawPortrait(Node* panel, const SlotOnline_PlayerNode& player,
                                                 const Vec2& place) {
    constexpr int kAboveFrame = 50;
    AddText(panel, IdText(player.m_info), {18, {220, 100, 112}, kSystem}, place);
    Node* head = PutAt(panel, make<VU777Zavoda_UserIcon>(player.m_info, 78), place + Vec2(0, 61));
    Node* badge = PutAt(head, CreateSlotPicture("VK_plcommon_info_level.png"), {-30, 31}, kAboveFrame);
    AddDigits(badge, "vorn_grxx_exp_num.fnt", LevelText(player), MiddleOf(*badge) + Vec2(-2, 2),
              {.kerning = -8});
}

}  // namespace SLOTONLINE_NS
