// The first page: level, VIP progress and talisman.
#include <algorithm>

#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/VipLevel.h"
#include "common/pieces/Pieces.h"
#include "framework/Windows.h"
#include "lobby/logic/ServerTime.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/models/VK_LuckyTaismanSys.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/ProfileParts.h"
#include "lobby/main/VK_QvLobbyMyDetails.h"
#include "lobby/main/hooks/ShopHooks.h"

namespace {

constexpr int kHighestLevel = 30;
constexpr int kLevelDegrees = 260, kVipDegrees = 257;  // of the full rings
constexpr char kTalismanSeen[] = "have_show_YunDao", kTalismanDot[] = "pYunDaoRedPoint";

// Fills so many percent of a circle, from `start` degrees on, clockwise from the top.
void ShowRing(const Node* page, const char* panel, const char* frame, float percent, float start) {
    auto* ring = ProgressTimer::create(CreateFrame(frame));
    ring->setType(ProgressTimer::Type::Radial);
    ring->setPosition(100, 52);
    ring->setPercentage(percent);
    ring->setRotation(start);
    PutInto(page, panel, ring);
}

void OpenTalismans(VK_QvLobbyMyDetails* profile, int kind, const char* name) {
    Node* window = Windows::Open(windows::kTalismans, {.kind = kind, .host = profile});
    if (window) profile->addChild(window, 100, name);
}

}  // namespace

void VK_QvLobbyMyDetails::RefreshTotalInfo() {
    ShowLevel();
    ShowVip();
    RefreshUserYunDaoIcon();
    ShowRemark();
}

void VK_QvLobbyMyDetails::ShowLevel() {
    const LevelProgress progress = PlayersLevel();
    const bool isHighest = progress.level >= kHighestLevel;
    const int percent = isHighest ? 100 : progress.percent;

    SetText(FindPart(m_pTotalInfo, "Image_lev_bg"), "Text_lev", std::to_string(progress.level));
    SetText(m_pTotalInfo, "Text_level", isHighest ? "MAX" : std::to_string(percent) + "%");
    const int ofCircle = percent * kLevelDegrees / 360;
    ShowRing(m_pTotalInfo, "Panel_1", "VK_grxx_rate_g.png", static_cast<float>(ofCircle), -128);
}

void VK_QvLobbyMyDetails::ShowVip() {
    const int vip = VK_LogicLayer::GetVip();
    const int charged = VK_LogicLayer::m_UserInfo.iTotalInfullNum;
    const int64_t needed =
        VK_LogicLayer::GetVipConfNum(std::min(vip + 1, kHighestVip), VK_LogicLayer::kVipChargeNeeded);
    const auto shown = [](int64_t amount) {
        return ComMethod::GetMonyString(ShopHooks::vipCharge(amount), kDigits);
    };
    SetText(m_pTotalInfo, "Text_vip", shown(charged) + "/" + shown(needed));
    if (vip >= kHighestVip) SetFontSize(FindPart(m_pTotalInfo, "Text_vip"), 20);
    const int badge = std::clamp(vip, 0, kHighestVip) + 1;
    SetPicture(m_pTotalInfo, "Image_vip_bg", "XK_grxx_icon_vip_0" + std::to_string(badge) + ".png");
    const float part = needed > 0 ? static_cast<float>(charged) / static_cast<float>(needed) : 0;
    ShowRing(m_pTotalInfo, "Panel_2", "VK_grxx_rate_y.png",
             std::clamp(part, 0.0f, 1.0f) * 100 * kVipDegrees / 360, -129);
}

// --- the talisman

void VK_QvLobbyMyDetails::RefreshUserYunDaoIcon() {
    auto* place = FindPart<ui::Widget>(m_pTotalInfo, "Image_YD");
    if (!place) return;
    const auto& talisman = VK_LuckyTaismanSys::getInstance()->m_CurLuckFuInfo;
    const bool hasOne = talisman.iLuckID > 0;
    SetShown(m_pTotalInfo, "Image_Btn_Add", !hasOne);
    SetShown(m_pTotalInfo, "Image_BtnDetail", hasOne);
    place->setTouchEnabled(hasOne);
    place->removeAllChildren();
    if (!HasSeen(kTalismanSeen)) AddRedDot(place, {116, 116}, kTalismanDot);
    if (!hasOne) return;

    const Vec2 middle = MiddleOf(*place);
    Node* icon =
        PutAt(place, VK_LuckyTaismanSys::CreateLuckTaisIconNode(talisman.iLuckID, 0.66f, true), middle);
    icon->setScale(0.58f);
    constexpr int kDay = 86400;
    const int secondsLeft = SecondsToServerTime(talisman.iEndTime);
    if (secondsLeft <= 0) return;
    AddDigits(place, "YD_lb_djs_num.fnt", std::to_string(secondsLeft / kDay + 1) + "x", middle - Vec2{0, 80},
              {.scale = 0.6f});
}

void VK_QvLobbyMyDetails::onBtnDrawLuckyTails() {
    RememberTalismansSeen();
    OpenTalismanDraw();
}

void VK_QvLobbyMyDetails::onBtnCheckLuckyTails() {
    RememberTalismansSeen();
    OpenTalismans(this, 0, "pLuckyTaisSysDetailInfoLayer");
}

void VK_QvLobbyMyDetails::RememberTalismansSeen() {
    if (Node* place = FindPart(m_pTotalInfo, "Image_YD")) place->removeChildByName(kTalismanDot);
    RememberSeen(kTalismanSeen);
    VK_LuckyTaismanSys::getInstance()->LogYunDaoData(VK_LuckyTaismanSys::kOpened);
}

void VK_QvLobbyMyDetails::OpenTalismanDraw() {
    const VK_LuckyTaismanSys& talismans = *VK_LuckyTaismanSys::getInstance();
    if (talismans.m_iLeftDrawNum == 0 && !talismans.HasChoice())
        return Tell(this, kTextNoTalismansLeft, kMsgTell);
    OpenTalismans(this, 1, "pLuckyTaisSysDrawLayer");
}

void VK_QvLobbyMyDetails::CallBackYunDaoCommon(int kind, int) {
    if (!m_pRoot) return;
    if (kind == 1) OpenTalismanDraw();
    if (kind == 2) RefreshUserYunDaoIcon();
    if (kind == 3) ShowMoney();
}
