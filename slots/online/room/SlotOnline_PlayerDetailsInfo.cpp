#include "slots/online/room/SlotOnline_PlayerDetailsInfo.h"

#include "app/BaseGlobal.h"
#include "common/labels/CutToWidth.h"
#include "common/pictures/RaVuzo_DedeViri.h"
#include "framework/FormatText.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/online/room/SlotOnline_GameFaceUI.h"
#include "slots/online/table/SlotOnline_GameLogic.h"

namespace SLOTONLINE_NS {

void SlotOnline_PlayerDetailsInfo::onEnter() {
    PZGameLayer::onEnter();
    setName("PlayerDetails");
    if (m_pPlayerNode) Draw(*m_pPlayerNode);
    setTouchMode(TouchMode::AllAtOnce);
    setTouchEnabled(true);
}

void SlotOnline_PlayerDetailsInfo::onTouchesBegan(const std::vector<Touch*>&, Event* event) {
    event->stopPropagation();
    if (m_pGameUILayer) m_pGameUILayer->CallBackCloseUserDetails();
}

void SlotOnline_PlayerDetailsInfo::CallBackSendFaceAni(int face, int toSeat) {
    SlotOnline_GameLogic::shareGameLogic()->SendFaceChatReq(face, toSeat);
    if (m_pGameUILayer) m_pGameUILayer->CallBackCloseUserDetails();
}

// --- for all looks

void SlotOnline_PlayerDetailsInfo::AddPicker(Node* panel, ns_agame_qv_game::A_GameFaceUI* picker, float y) {
    picker->initGameFaceUI(this, m_pGameUILayer ? m_pGameUILayer->getTablePos() : kNoSeat);
    picker->setName("FacePicker");
    PutAt(panel, picker, {MiddleOf(*panel).x, y});
}

std::string SlotOnline_PlayerDetailsInfo::IdText(const PlayerInfoMsg& info) {
    return FormatText("ID:%d", +info.iUserID);
}

std::string SlotOnline_PlayerDetailsInfo::LevelText(const SlotOnline_PlayerNode& player) {
    const float level = player.GetLevel();
    return std::to_string(std::abs(level) < 1e9f ? static_cast<int>(level) : 0);
}

// --- the look of rooms without one of their own

void SlotOnline_PlayerDetailsInfo::Draw(const SlotOnline_PlayerNode& player) {
    AddPlist("VK_game_userinfo_res.plist");
    AddPlist("diri_userinfo.plist");
    const PlayerInfoMsg& info = player.m_info;
    const bool isOwn = player.IsMyself();
    Node* outer = AddSlotStretched(this, "diri_grxx_bg_3.png", isOwn ? Size(446, 142) : Size(462, 300), {});
    Node* panel =
        AddSlotStretched(outer, "diri_grxx_bg_2.png", {446, 126}, MiddleOf(*outer) + Vec2(0, isOwn ? 0 : 79));
    DrawHead(panel, player);

    const auto addRow = [panel](const char* icon, const std::string& text, float y) {
        AddFrame(panel, icon, {176, y}, {.scale = 0.8f, .anchor = kLeft});
        return AddText(panel, text, {20, {255, 227, 174}, kSystem, kLeft}, {216, y});
    };
    CutToWidth(addRow(info.cSex ? "VZ_grxx_female.png" : "VZ_grxx_man.png", info.szNickName.Text(), 104),
               180);
    addRow("VZ_grxx_gold.png", BaseGlobal::GetMonyString(player.GetMoney()), 64);
    addRow("VZ_grxx_meili.png", BaseGlobal::GetMonyString(info.llTotalCharge), 24);
    if (!isOwn) AddPicker(outer, make<SlotOnline_GameFaceUI>(), 126);
}

void SlotOnline_PlayerDetailsInfo::DrawHead(Node* panel, const SlotOnline_PlayerNode& player) {
    const PlayerInfoMsg& info = player.m_info;
    Node* back = AddFrame(panel, "diri_grxx_headbg.png", {88, 72}, {.scale = 0.8f});
    const int frame = RaVuzo_DedeViri::GetUserIconKuanType(info.cVipLevel, 0);
    RaVuzo_DedeViri* head = RaVuzo_DedeViri::create();
    head->initUserIcon(info.iUserID, info.szHeadUrl.Text(), info.iHeadIndex, {110, 110}, frame,
                       frame > 0 ? 26 : 10, {}, info.iHeadFrameID, 26);
    PutAt(back, head, MiddleOf(*back));
    AddText(back, IdText(info), {22, {222, 107, 121}, kSystem}, {MiddleOf(*back).x, -15});
    Node* badge = AddSlotPicture(back, "VZ_grxx_game_lv.png", {16, 94});
    AddDigits(badge, "VZ_lb_lv.fnt", LevelText(player), MiddleOf(*badge) + Vec2(-2, 4));
}

}  // namespace SLOTONLINE_NS
