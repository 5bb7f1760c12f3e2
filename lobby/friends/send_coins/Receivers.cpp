// The list of the window for sending coins, and its search.
#include "common/TypedText.h"
#include "framework/Windows.h"
#include "lobby/friends/SocialParts.h"
#include "lobby/friends/send_coins/Sending.h"
#include "lobby/friends/send_coins/VK_QvLastUserInfoItem.h"
#include "lobby/friends/send_coins/VK_QvSendMoneyLayer.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/PlayerCards.h"

using namespace social;

struct VK_QvSendMoneyLayer::RowLook {
    Size row, slot;
};

// Rows are a little smaller once the list has been made anew.
const VK_QvSendMoneyLayer::RowLook VK_QvSendMoneyLayer::kFirstRows = {{826, 96}, {830, 100}};
const VK_QvSendMoneyLayer::RowLook VK_QvSendMoneyLayer::kLaterRows = {{826, 90}, {826, 96}};

static constexpr Color3B kDarkRose = {215, 107, 108};

bool VK_QvSendMoneyLayer::CheckCanShowUserRewark(const LastUserInfo& info) {
    constexpr size_t kShortest = 5;
    return info.iRemarkType >= 1 && info.szRemark.View().size() >= kShortest;
}

void VK_QvSendMoneyLayer::ShowFirstRows() {
    if (Logic().m_SendMoneyToUser.iUserId >= 1) {
        m_receiver = std::exchange(Logic().m_SendMoneyToUser, {});
        return AddChosenReceiver(kFirstRows);
    }
    AddKnownReceivers(kFirstRows);
    if (m_pListView->getItems().empty())
        m_pNobodyLabel = AddText(m_pFrame, LobbyText(kNothingSentText), {30, kDarkRose}, {0, -28});
}

void VK_QvSendMoneyLayer::ShowSearchUserInfo() {
    constexpr int kFound = 482;
    m_pListView->removeAllItems();
    Discard(m_pNobodyLabel);
    if (m_receiver.iUserId < 1) return AddKnownReceivers(kLaterRows);
    AddHeading(kFound, 30, kDarkRose);
    AddChosenReceiver(kLaterRows);
    AddFeatured(kLaterRows, m_receiver.iUserId);
}

void VK_QvSendMoneyLayer::AddKnownReceivers(const RowLook& look) {
    constexpr int kFeatured = 483, kRecent = 484, kAtOnce = 6;
    if (!Logic().m_vcTopSendUser.empty()) AddHeading(kFeatured, 24, kRose);
    AddFeatured(look, 0);
    const std::vector<LastUserInfo>& recent = Logic().m_vcLastSendUser;
    if (!recent.empty()) AddHeading(kRecent, 24, kRose);
    for (size_t i = 0; i < recent.size(); ++i) AddRow(recent[i], look, RowDelay(i, kAtOnce));
}

void VK_QvSendMoneyLayer::AddFeatured(const RowLook& look, int exceptId) {
    constexpr size_t kMost = 3;
    const std::vector<LastUserInfo>& featured = Logic().m_vcTopSendUser;
    for (size_t i = 0; i < std::min(featured.size(), kMost); ++i)
        if (featured[i].iUserId != exceptId) AddRow(featured[i], look);
}

void VK_QvSendMoneyLayer::AddHeading(int text, float fontSize, const Color3B& color) {
    ui::Layout* slot = AddSlot(m_pListView, {864, 46});
    AddText(slot, LobbyText(text), {fontSize, color}, MiddleOf(*slot));
}

void VK_QvSendMoneyLayer::AddRow(const LastUserInfo& receiver, const RowLook& look, float delay) {
    auto* row = make<VK_QvLastUserInfoItem>(receiver, look.row, delay);
    row->SetCallBackInfo([this](int userId) { CallBackSendUser(userId); });
    row->SetCallBackDetail([this](int userId) { CallBackShowUserDetail(userId); });
    const Size slot = CheckCanShowUserRewark(receiver) ? Size{804, 165} : look.slot;
    PutAt(AddSlot(m_pListView, slot), row, {look.slot.width / 2, look.slot.height / 2});
}

void VK_QvSendMoneyLayer::AddChosenReceiver(const RowLook& look) {
    if (const LastUserInfo* known = sending::FindReceiver(m_receiver.iUserId))
        m_receiver.szSendMoney = known->szSendMoney;
    AddRow(m_receiver, look);
}

void VK_QvSendMoneyLayer::onBtnSearchUser() {
    constexpr int kOwnId = 164;
    PlayClick();
    sending::LogStep(sending::kSearched);
    if (m_pIdField->getString().empty()) return;
    const std::optional<int> id = ParseUserId(m_pIdField->getString());
    if (!id) return Say(this, LobbyText(kTextIsNoId));
    if (*id >= 1) {
        if (*id == User().iUserID) return Say(this, LobbyText(kOwnId));
        if (*id == m_receiver.iUserId) return;
        if (const LastUserInfo* recent = FindRecord(Logic().m_vcLastSendUser, *id, &LastUserInfo::iUserId)) {
            m_receiver = *recent;
            return ShowSearchUserInfo();
        }
    }
    m_found = {};
    RunBlocking(
        this, [this, id] { return WithText(Logic().SendSearchUserInfoReq(*id, m_found)); },
        [this] { TakeSearchResult(); },
        [this](const RequestResult&) {
            if (std::exchange(m_receiver, {}).iUserId >= 1) ShowSearchUserInfo();
            return false;
        });
}

void VK_QvSendMoneyLayer::TakeSearchResult() {
    if (m_found.iUserID < 1) return;
    m_receiver = {.iUserId = m_found.iUserID,
                  .szNickName = m_found.szNickName,
                  .iHeadImg = m_found.iShowID,
                  .iLevel = m_found.iLevel,
                  .iSex = m_found.iSex,
                  .iRemarkType = m_found.iRemarkType,
                  .szContact = m_found.szContact,
                  .szRemark = m_found.szRemark};
    ShowSearchUserInfo();
}

void VK_QvSendMoneyLayer::CallBackShowUserDetail(int userId) {
    if (userId < 1) return;
    if (userId != m_found.iUserID) return ShowPlayerCard(this, userId);
    Logic().m_SearchUserInfoRes = m_found;
    if (Node* card = Windows::Open(windows::kPlayerCard, {.id = userId, .host = this}))
        addChild(card, kWindowOrder);
}
