#include "lobby/rankings/card/VK_QvRankingUserDetails.h"

#include <algorithm>

#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/TypedText.h"
#include "common/pieces/Pieces.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/Avatars.h"
#include "lobby/main/ProfileParts.h"

namespace {

ui::Text* SetSystemText(const Node* parent, std::string_view name, const std::string& words) {
    auto* text = FindPart<ui::Text>(parent, name);
    if (!text) return nullptr;
    text->setFontName("Arial");
    text->setString(words);
    return text;
}

void ShowAmount(ui::TextWidget* text, int64_t amount) {
    if (!text) return;
    text->setString(Amount(amount, kGrouped));
    const float width = text->getContentSize().width;
    if (width > 165) text->setPositionX(text->getPositionX() + 3);
    if (width > 170) SetFontSize(text, 20);
}

}  // namespace

GoldRankingInfo VK_QvRankingUserDetails::RecordOf(const SearchUserInfoRes& player) {
    GoldRankingInfo info;
    info.iUserId = player.iUserID;
    info.szNickName = player.szNickName;
    info.szMoney = player.szUserMoney;
    info.iSex = player.iSex;
    info.iShowLevel = player.iLevel;
    info.iShowId = player.iShowID;
    info.szSignature = player.szRemark;
    info.iVipInfullNum = player.iTotalCharge;
    info.iShowPropId = player.iHeadFrameId;
    return info;
}

GoldRankingInfo VK_QvRankingUserDetails::RecordOf(const SlotRankingRow& row) {
    return {.iUserId = row.iUserId,
            .szNickName = row.szNickName,
            .szMoney = row.szMoney2,
            .iRankNo = row.iRankNo,
            .iSex = row.iSex,
            .iShowLevel = row.iShowLevel,
            .iShowId = row.iShowId,
            .szExtraText = row.szExtraText,
            .szSignature = row.szSignature,
            .iVipInfullNum = row.iVipInfullNum,
            .iShowPropId = row.iShowPropId};
}

void VK_QvRankingUserDetails::onEnter() {
    PZGameLayer::onEnter();
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
    AddSheets(this, {"VK_lobby_kuang_commmon.plist", "VK_lb_player_info.plist"});

    Node* window = AddScene(this, "csd/LobbyRankPlayerDetailLayer.csb");
    Node* content = FindPart(window, "Node_Content");
    // Without its art nothing could close it.
    if (!content) return RemoveSoon(this);
    CoverScreen(window, "Image_40");
    PutInto(window, "Node_Tittle", CreateFrame("VK_grxx_title.png"));
    OnClick(content, "Button_1", [this] { onBtnClose(this); });
    OnClick(content, "Button_copy", [this] { onBtnCopy(this); });
    ShowPlayer(content);
    if (Node* part = FindPart(content, "Node_right_total_info")) ShowStanding(part);
    ComMethod::DoPopAni(window, 0.75f, true);
}

void VK_QvRankingUserDetails::ShowPlayer(Node* content) const {
    const AvatarFace face = FaceOf(m_info);
    Node* avatar =
        MakeAvatar(face, {.size = HasVipFrame(face) ? 108.0f : 118.0f, .plainMargin = 22, .vipMargin = 30});
    avatar->setLocalZOrder(1);
    PutInto(content, "Node_head", avatar);
    SetText(content, "Text_id", FormatText("ID: %d", m_info.iUserId));
    SetPicture(content, "Image_sex", SexIcon(m_info.iSex));
    ComMethod::CutTTFWidth(SetSystemText(content, "Text_name", m_info.szNickName.Text()), 178);
    ShowAmount(FindPart<ui::TextWidget>(content, "Text_money"), ToInt64(m_info.szMoney));
}

void VK_QvRankingUserDetails::ShowStanding(Node* part) const {
    constexpr int kHighestLevel = 100, kBeyond = 99;
    const int level = m_info.iShowLevel > kHighestLevel ? kBeyond : m_info.iShowLevel;
    SetText(FindPart(part, "Image_lev_bg"), "Text_lev", std::to_string(level));
    const int vip = VK_LogicLayer::GetVip(std::max(m_info.iVipInfullNum, 0));
    SetPicture(part, "Image_vip_bg", FormatText("XK_grxx_icon_vip_%02d.png", vip + 1));

    const bool isSigned = !m_info.szSignature.Empty() &&
                          (m_info.iUserId == User().iUserID || HasFlag(UserFlag::kSignaturesOnCards));
    SetSystemText(part, "Text_1", isSigned ? WithFewLines(m_info.szSignature) : LobbyText(kTextNoSignature));
}

void VK_QvRankingUserDetails::onBtnClose(Ref*) {
    PlayClick();
    RemoveSoon(this);
}

void VK_QvRankingUserDetails::onBtnCopy(Ref*) {
    PlayClick();
    Platform().CopyTextToSysClipBoard(std::to_string(m_info.iUserId));
    Tell(this, kTextIdCopied, kMsgStrip, 1.5f);
}
