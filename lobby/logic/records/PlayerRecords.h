// What the lobby's logic has fetched for the player who is logged in.
#pragma once

#include <cstdint>
#include <map>
#include <optional>
#include <set>
#include <string>
#include <utility>
#include <vector>

#include "lobby/logic/records/Activities.h"
#include "lobby/logic/records/Friends.h"
#include "lobby/logic/records/Games.h"
#include "lobby/logic/records/Mail.h"
#include "lobby/logic/records/Ranking.h"
#include "lobby/logic/records/Shop.h"
#include "lobby/logic/records/Union.h"
#include "lobby/logic/records/User.h"

// All of it is forgotten before another login. Times are those of the last requests, in server seconds; 0
// lets the next one go out.
struct PlayerRecords {
    std::set<int> m_answeredMessages;    // types; a refusal is an answer too
    int64_t m_llCoinsBeforePayment = 0;  // when the last message that costs something was sent
    std::vector<int> m_vcUserTag;
    UserProfile m_PendingUserInfo;  // sent to the server, which hasn't agreed yet
    // Statistics by user id, with the time of the reply in seconds since the device started.
    std::map<int, std::pair<int, std::vector<OneUserGameInfo>>> m_mapUserGameInfo;
    std::optional<double> m_dVipTipOwnTime, m_dVipTipOtherTime;  // steady seconds of the last banners
    bool m_bVipTipShowing = false;

    // Friends.
    std::vector<CLGameFriendInfo> m_vcGameFriendInfo;
    GameFriendSumInfo m_GameFriendSumInfo;
    int m_iGameFriendTime = 0;
    std::vector<CLFBFriendInfo> m_vcFBFriendInfo;
    int m_iFBFriendTime = 0;
    int m_iFBFriendLastID = 0;     // where the next page begins
    int m_iFBFriendHaveMore = -1;  // 0: there is none
    std::vector<GameFDApplyUserInfo> m_vcGameFDApplyUserInfo;
    std::vector<GameFDApplyLogInfo> m_vcGameFDApplyLogInfo;
    int m_iApplyUserTime = 0, m_iApplyLogTime = 0;
    std::vector<int> m_vcSendAddFriendUserID;  // players who were asked

    // Mails. The mailbox lies in files too.
    std::vector<UserMailInfo> m_vcUserMailInfo;
    std::vector<UserMailInfo> m_vcNewMailInfo;  // of the last reply
    int64_t m_llMaxMailID = 0;
    int m_iGetMailTime = 0, m_iGetAllMailTime = 0;
    std::vector<GetPropAwardInfo> m_vcMailAwardInfo;

    // Sending coins.
    std::vector<LastUserInfo> m_vcTopSendUser, m_vcLastSendUser;
    LastUserInfo m_SendMoneyToUser;  // chosen by another window
    std::vector<SendLogInfo> m_vcSendLogInfo;
    int m_iLastSendLogTime = 0;

    LobbyAllRankInfo m_AllRankInfo;
    UnionALLInfo m_UnionAllInfo;

    // Props.
    std::vector<PropInfo> m_vcPropInfo;
    int m_iPackageNowProp = 0, m_iPackageAddFreeSpinProp = 0;  // new ones, until the bag is opened
    UsePropCard m_UsePropCard;
    CannonInfo m_CannonInfo;
    std::vector<GetGwChargeInfo> m_vcGetGwChargeInfo;
    std::vector<ChangeShopItem> m_vcChangeShopItem;
    int64_t m_llPackageUseMoney = 0;  // coins out of the last prop of the bag
    bool m_bChargedLately = false;

    // Activities and awards.
    std::vector<int> m_vcOpenActivity;  // see AskForNewActivities
    SignInWheel m_SignInWheel;
    GameBank m_GameBank;
    std::vector<TreasureBoxInfo> m_vcTreasureBoxInfo;
    GrowthFunds m_GrowthFunds;
    LevelAwardInfo m_LevelAward;
    std::vector<AwardChangeInfo> m_vcAwardChangeInfo;
    int m_iReliefMoneyNum = 0;
    std::string m_strBulletin;  // news, as a JSON text
    std::vector<PopupEventGroup> m_vcLoginEvent, m_vcReturnEvent;
    std::vector<LobbyEventDataItem> m_vcLobbyEvent;
    int m_iInviteHistoryInfoPageNo = 0, m_iInviteHistoryInfoPageSize = 0;
    int64_t m_llInviteAwardTotal = 0;
    std::vector<InviteHistoryInfo> m_vcInviteHistoryInfo;
};
