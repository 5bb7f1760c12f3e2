#include "lobby/friends/VK_QvFDSearchUserPageLayer.h"

#include "common/TypedText.h"
#include "framework/Text.h"
#include "lobby/friends/FriendRules.h"
#include "lobby/friends/VK_QvFDSearchUserInfoItem.h"
#include "lobby/friends/VK_QvFriendLayer.h"

using namespace social;

namespace {

// Each batch begins with the last player of the one before.
constexpr size_t kBatchStep = 3, kBatchSize = 4;

constexpr int kRecommendedText = 355;

CLFBFriendInfo AsCandidate(const CLTJFriendInfo& met) {
    constexpr float kMostLevel = 9999;
    return {.iUserID = met.iUserID,
            .szNickName = met.szNickName.Text(),
            .iSex = met.iSex,
            .llMoney = met.llMoney,
            .iChargeNum = static_cast<int>(
                VK_LogicLayer::GetVipConfNum(met.iVipLevel, VK_LogicLayer::kVipChargeNeeded)),
            .iLevel = met.fLevel >= 0 && met.fLevel <= kMostLevel ? static_cast<int>(met.fLevel) : 0,
            .iHeadID = met.iHeadID,
            .iHeadPropID = met.iHeadPropID};
}

CLFBFriendInfo AsCandidate(const SearchUserInfoRes& found) {
    const CLFBFriendInfo* known = FindRecord(Logic().m_vcFBFriendInfo, found.iUserID);
    const int state = known ? known->iGameFriendState : kStranger;
    return {.iUserID = found.iUserID,
            .szNickName = found.szNickName.Text(),
            .iSex = found.iSex,
            .llMoney = ToInt64(found.szUserMoney),
            .iChargeNum = found.iTotalCharge,
            .iLevel = found.iLevel,
            .iHeadID = found.iShowID,
            .iHeadPropID = found.iHeadFrameId,
            .iGameFriendState = Logic().FindGameFriend(found.iUserID) >= 0 ? kGameFriend : state};
}

}  // namespace

void VK_QvFDSearchUserPageLayer::onEnter() {
    PZGameLayer::onEnter();
    CollectRecommended();
    AddParts();
    if (m_iSearchUserID < 1) return ShowTJFriendUserInfo();
    m_pEditBox->setText(std::to_string(m_iSearchUserID));
    AddNextFrmaeToDoNew(Calls(this, &VK_QvFDSearchUserPageLayer::onBtnSearchUser));
}

void VK_QvFDSearchUserPageLayer::CollectRecommended() {
    for (const CLTJFriendInfo& met : Logic().m_vcTJFriendInfo)
        if (Logic().FindGameFriend(met.iUserID) < 0) m_vcTJFriend.push_back(AsCandidate(met));
    std::ranges::reverse(m_vcTJFriend);
}

void VK_QvFDSearchUserPageLayer::AddParts() {
    using Page = VK_QvFDSearchUserPageLayer;
    constexpr int kTitle = 356, kMostDigits = 10;
    AddPanel(Calls(this, &Page::onBtnReturn));
    Node* panel = m_pRootNode.get();
    AddTitle(kTitle, 28, {478, 528.39f});
    m_pEditBox = AddSearchBar(panel, 488, 400, {266.1f, 485.5f}, kTextPlayersId, kMostDigits,
                              Calls(this, &Page::onBtnSearchUser));
    AddListFrame("XK_tc_bg.png", {914, 358}, {478, 275});
    Sprite* header = AddStretched(panel, "XK_grxx_bg01.png", {906, 46}, {478, 423.88f});
    m_pTitleLabel = AddText(header, LobbyText(kRecommendedText), {30, {75, 145, 208}}, MiddleOf(*header));
    NewList({900, 285}, {29.47f, 112.2f});
    if (m_vcTJFriend.size() <= kBatchStep) return;
    PutAt(panel,
          CreateButton("XK_btn_lv.png", "BtnOtherPlayers", Calls(this, &Page::onBtnRefreshTJFriend),
                       {.icon = "XK_btn_lv_hyp.png"}),
          {457, 55});
}

void VK_QvFDSearchUserPageLayer::onBtnRefreshTJFriend() {
    ++m_iTJPage;
    ShowTJFriendUserInfo();
}

void VK_QvFDSearchUserPageLayer::ShowTJFriendUserInfo() {
    m_pTitleLabel->setString(LobbyText(kRecommendedText));
    if (m_iTJPage * kBatchStep >= m_vcTJFriend.size()) m_iTJPage = 0;
    const auto rest = std::span(m_vcTJFriend).subspan(m_iTJPage * kBatchStep);
    ShowPlayers(rest.first(std::min(rest.size(), kBatchSize)));
}

void VK_QvFDSearchUserPageLayer::ShowSearchUserInfo() {
    constexpr int kFound = 360;
    m_pTitleLabel->setString(LobbyText(kFound));
    ShowPlayers(std::array{AsCandidate(m_SearchUserInfo)});
}

void VK_QvFDSearchUserPageLayer::ShowPlayers(std::span<const CLFBFriendInfo> players) {
    m_pListView->removeAllItems();
    Node* row = nullptr;
    for (size_t i = 0; i < players.size(); ++i) {
        const bool isLeft = i % 2 == 0;
        if (isLeft) row = AddSlot(m_pListView.get(), {890, 96});
        auto* cell = make<VK_QvFDSearchUserInfoItem>();
        cell->InitInfo(players[i], {444, 90}, 0);
        PutAt(row, cell, {isLeft ? 222.f : 666.f, 48});
    }
}

void VK_QvFDSearchUserPageLayer::onBtnSearchUser() {
    constexpr int kOwnId = 273;
    PlayClick();
    if (m_pEditBox->getText().empty()) return;
    const std::optional<int> id = ParseUserId(m_pEditBox->getText());
    if (!id) return Say(this, LobbyText(kTextIsNoId));
    if (*id >= 1 && *id == User().iUserID) return Say(this, LobbyText(kOwnId));
    if (*id >= 1 && *id == m_SearchUserInfo.iUserID) return ShowSearchUserInfo();
    RunBlocking(
        this, [this, id] { return WithText(Logic().SendSearchUserInfoReq(*id, m_SearchUserInfo)); },
        [this] {
            if (m_SearchUserInfo.iUserID >= 1) ShowSearchUserInfo();
        },
        [this](const RequestResult&) {
            if (std::exchange(m_SearchUserInfo, {}).iUserID >= 1) m_pListView->removeAllItems();
            return false;
        });
}

void VK_QvFDSearchUserPageLayer::RefreshFriendItem(int userId, int state) {
    if (auto* cell = dynamic_cast<VK_QvFDSearchUserInfoItem*>(FindCell(userId))) cell->setState(state);
    if (CLFBFriendInfo* info = FindRecord(m_vcTJFriend, userId)) info->iGameFriendState = state;
}

void VK_QvFDSearchUserPageLayer::onBtnReturn() {
    PlayClick();
    if (auto* window = VK_QvFriendLayer::sharedFriendLayer()) window->CloseSearchPage();
}
