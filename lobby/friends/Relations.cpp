// What the friends' window changes: relations, gifts, and who is online.
#include "common/award/AwardKind.h"
#include "common/award/Comm_AniAwardMoney.h"
#include "lobby/friends/VK_QvFBFriendPageLayer.h"
#include "lobby/friends/VK_QvFDSearchUserPageLayer.h"
#include "lobby/friends/VK_QvFriendApplyPageLayer.h"
#include "lobby/friends/VK_QvFriendGiftPageLayer.h"
#include "lobby/friends/VK_QvFriendLayer.h"
#include "lobby/friends/VK_QvGameFriendPageLayer.h"

using namespace social;

void VK_QvFriendLayer::Request(std::function<WebMsgResult()> request, std::function<void()> done) {
    if (std::exchange(m_bRequestWaits, true)) return;
    const auto send = [this, request = std::move(request)] {
        m_bRequestWaits = false;
        return WithText(request());
    };
    RunBlocking(this, send, std::move(done));
}

void VK_QvFriendLayer::HandleGameFDRelation(int relation, int userId) {
    if (userId != kSampleFriendId) {
        return Request([=] { return Logic().SendSetGameFriendRelationReq(relation, userId); },
                       [=, this] { ShowRelation(relation, userId); });
    }
    if (relation != VK_LogicLayer::kFriendAccept) return Say(this, LobbyText(kSampleRefuses));
    AcceptSampleFriend();
    ShowRelation(relation, userId);
}

void VK_QvFriendLayer::AcceptSampleFriend() {
    constexpr int kGiftsSwapped = 2;
    GameFriendSumInfo& sums = Logic().m_GameFriendSumInfo;
    Logic().AddGameFriend({.iUserID = kSampleFriendId,
                           .szNickName = "Quib",
                           .llMoney = 600'000'000,
                           .iChargeNum = 1'000'001,
                           .iGiveFlag = sums.iGuideFriendState == kGiftsSwapped,
                           .iGetFlag = sums.iGuideFriendState >= kGiftsSwapped ? kGiftCollected : kGiftWaits,
                           .iLevel = 5,
                           .iHeadID = 101});
    sums.iFriendNum = static_cast<int>(Logic().m_vcGameFriendInfo.size());
    std::erase_if(Logic().m_vcGameFDApplyUserInfo,
                  [](const GameFDApplyUserInfo& info) { return info.iUserID == kSampleFriendId; });
}

void VK_QvFriendLayer::ShowRelation(int relation, int userId) {
    switch (relation) {
        case VK_LogicLayer::kFriendAccept:
            if (m_pGameFriendPage) m_pGameFriendPage->RefreshShowFriendList();
            SetSocialState(userId, kGameFriend);
            ShowNewFriends();
            [[fallthrough]];
        case VK_LogicLayer::kFriendRefuse:
            if (m_pApplyPage) m_pApplyPage->RefreshShowFriendList();
            break;
        case VK_LogicLayer::kFriendDelete:
            if (m_pGameFriendPage) m_pGameFriendPage->DeleteFriendItem(userId);
            SetSocialState(userId, kStranger);
            break;
        case VK_LogicLayer::kFriendBlock:
            if (CLGameFriendInfo* info = FindRecord(Logic().m_vcGameFriendInfo, userId)) {
                info->iBlackFlag = 1;
                if (m_pGameFriendPage) m_pGameFriendPage->RefreshFriendItem(*info);
            }
            break;
    }
}

void VK_QvFriendLayer::SetSocialState(int userId, int state) {
    CLFBFriendInfo* info = FindRecord(Logic().m_vcFBFriendInfo, userId);
    if (!info) return;
    info->iGameFriendState = state;
    if (m_pFBFriendPage) m_pFBFriendPage->RefreshFriendItem(*info);
}

void VK_QvFriendLayer::HandleGameFriendMutualMoney(int type, int userId) {
    if (type == kCollectGift) return CollectGift(userId);
    int noCoins = 0;
    if (type != kGiveGift || !Logic().SendGameFriendMutualMoney(type, userId, noCoins).Ok()) return;
    ++Logic().m_GameFriendSumInfo.iGiveNum;
    CLGameFriendInfo* info = FindRecord(Logic().m_vcGameFriendInfo, userId);
    if (!info) return;
    info->iGiveFlag = 1;
    if (m_pGameFriendPage) m_pGameFriendPage->RefreshFriendItem(*info);
}

// The host books the coins when the player has seen them.
void VK_QvFriendLayer::CollectGift(int userId) {
    constexpr int kAwardOrder = 10;
    const auto coins = std::make_shared<int>(0);
    const auto done = [this, userId, coins] {
        ++Logic().m_GameFriendSumInfo.iGetNum;
        if (CLGameFriendInfo* info = FindRecord(Logic().m_vcGameFriendInfo, userId)) {
            info->iGetFlag = kGiftCollected;
            User().iFriendMutualNum = AddAmount(User().iFriendMutualNum, -1, 0);
            if (m_pGiftPage) m_pGiftPage->RefreshFriendItem(*info);
        }
        if (*coins <= 0) return;
        auto* award = make<Comm_AniAwardMoney>();
        award->initAnidAwardMoney(kAwardFromFriends, *coins, m_pCallBack.get());
        PutAt(this, award, ScreenMiddle(), kAwardOrder);
    };
    Request([=] { return Logic().SendGameFriendMutualMoney(kCollectGift, userId, *coins); }, done);
}

void VK_QvFriendLayer::AddFriendSendSucc(int userId) {
    const CLFBFriendInfo* info = FindRecord(Logic().m_vcFBFriendInfo, userId);
    if (info && info->iGameFriendState == kStranger) SetSocialState(userId, kApplied);
    if (m_pSearchPage) m_pSearchPage->RefreshFriendItem(userId, kApplied);
}

void VK_QvFriendLayer::RefreshFBFriend() {
    if (NeedNetwork(this)) Logic().SendGetFBFriendInfo(Logic().m_iFBFriendLastID, m_pFBFriendPage.get());
}

// The chat has changed the record of a game friend already.
void VK_QvFriendLayer::CallBackPlayerOnline(int userId, int state, int lastOnlineTime, int extra) {
    const CLGameFriendInfo* gameFriend = FindRecord(Logic().m_vcGameFriendInfo, userId);
    if (gameFriend && m_pGameFriendPage) m_pGameFriendPage->RefreshFriendItem(*gameFriend);
    CLFBFriendInfo* info = FindRecord(Logic().m_vcFBFriendInfo, userId);
    if (!info) return;
    info->iOnlineState = state;
    info->iOnlineExt = extra;
    if (lastOnlineTime > 0) info->iLastOnlineTime = lastOnlineTime;
    if (m_pFBFriendPage) m_pFBFriendPage->RefreshFriendItem(*info);
}
