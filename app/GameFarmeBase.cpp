#include "app/GameFarmeBase.h"

#include "app/GameScene.h"
#include "app/SearchPaths.h"
#include "app/StartUpSteps.h"
#include "app/net/GameLogicLayer.h"
#include "common/LobbyTexts.h"
#include "common/hooks/ActivityCoinHooks.h"
#include "common/messages/GameMsgBox.h"
#include "framework/Ciphers.h"
#include "framework/FormatText.h"
#include "framework/net/PZWebClient.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/WebMsgType.h"
#include "platform/OsApiBase.h"

namespace {

const WebMsgWay kLater = WebMsgWay::Background();

void LoadLocalFiles() {
    Logic().JudgeUpdateGameRes();
    AddGameResPath();
    const int language = GameSceneBase::m_GlobalGameInfo.m_iLanguageType;
    GameSceneBase::g_szBaseText.LoadLanguage(language);
    VK_QvGameTTFText::ReadGameText(language);
    VK_QvGameBtnText::ReadGameText(language);
    VK_QvGameText::ReadGameText(language);
    VK_QvActivityTTFText::ReadGameText(language);
    VK_QvGameTextFDRoom::ReadGameText(language);
}

void AskWhichActivitiesRun() {
    std::string ids;
    for (const ActivityId id : kAskedActivities) ids += (ids.empty() ? "" : ",") + std::to_string(id);
    Logic().CommonGetActivityInfoReq(ids, kLater);
}

void AskForPlayer() {
    AskWhichActivitiesRun();
    Logic().SendGetPopupEventConfReq(kLater);
    Logic().SendUserShowOffInfo(kLater);
    Logic().SendGetUserPropReq(kLater);
    Logic().CheckHeadIconNum();
}

void AskForActivities() {
    Logic().SendGetProxyInfoFromServer(kLater);
    Logic().GetShopChangeConfReq(kLater);
    if (HasFlag(UserFlag::kPaidWheel)) {
        Logic().SendPayTurnTableUserInfoReq(kLater);
        for (int tier = 1; tier <= 4; ++tier) Logic().SendPayTurnTableConfigReq(tier, kLater);
    }
    Logic().SendGetLobbyEventReq(kLater);
    if (HasFlag(UserFlag::kCoinRace)) Logic().SendGetCoinActInfoReq(kLater);
    Logic().AskForNewActivities();
    Logic().SendCustomSelfImgUrlReq(kLater);
    if (HasFlag(UserFlag::kTaskWheel)) Logic().SendTaskWheelConfigReq(kLater);
    Logic().SendGetBulletinInfoReq(kLater);
}

// The server hears of a new token, and of an old one every seven days. It counts as told once it has
// answered.
class PushTokenReport : public IWebMsgInterface {
public:
    void Send() {
        const std::string token = OsApiBase::shareOsApi()->GetFireBaseToken();
        if (token.empty()) return;
        m_user = VK_LogicLayer::GetUserIDByEncry();
        m_digest = MakeSHA256(token);
        if (IsKnown()) return;
        log("Update FireBaseToken of %zu characters", token.size());
        Logic().SendSaveUserFireBaseInfo(VK_LogicLayer::m_UserInfo.iSpreadReward1, token, this);
    }
    void CallBackHandleWebMsg(int, int result, const std::string&) override {
        if (result != 0) return;
        UserDefault* stored = UserDefault::getInstance();
        stored->setStringForKey(TokenKey(), m_digest);
        stored->setIntegerForKey(TimeKey(), static_cast<int>(Clock::wallSeconds()));
        stored->flush();
    }

private:
    bool IsKnown() const {
        constexpr int kWeek = 7 * 24 * 3600;
        UserDefault* stored = UserDefault::getInstance();
        return stored->getStringForKey(TokenKey()) == m_digest &&
               Clock::wallSeconds() - stored->getIntegerForKey(TimeKey()) < kWeek;
    }
    std::string TokenKey() const { return FormatText("UserFirebaseTaken_%d", m_user); }
    std::string TimeKey() const { return FormatText("Last_FirebaseTaken_time_%d", m_user); }

    int m_user = 0;
    std::string m_digest;
};

void ReportPushToken() {
    static auto* report = new PushTokenReport;  // the answer may come when all is loaded
    report->Send();
}

struct Sheet {
    int progress;
    const char* name;
};
constexpr Sheet kSheets[] = {
    {20, "VK_lobby_ui.plist"},      {20, "VK_lobby_tittle_word.plist"}, {20, "lobby_base_word_res.plist"},
    {20, "VZ_game_tips_res.plist"}, {20, "lobby_game_name_res.plist"},  {25, "JVVZ_idn_res.plist"},
    {30, "VK_lobby_room.plist"},    {55, "comm_msg_box_res.plist"},     {55, "comm_msg_box_word.plist"},
};

}  // namespace

void GameFarmeBase::AskAgain() {
    using L = VK_LogicLayer;
    static constexpr std::pair<WebMsgType, WebMsgResult (L::*)(WebMsgWay)> kQuestions[] = {
        {kWebGetAwardChangeInfo, &L::SendGetAwardChangeInfo},
        {kWebGetPhoneBindInfo, &L::SendGetPhoneBindInfo},
        {kWebGetPopupEventConf, &L::SendGetPopupEventConfReq},
        {kWebGetShopChangeConf, &L::GetShopChangeConfReq},
        {kWebGetBulletinInfo, &L::SendGetBulletinInfoReq},
        {kWebCustomSelfImgUrl, &L::SendCustomSelfImgUrlReq}};
    const auto isMissing = [](int message) {
        return !Logic().m_answeredMessages.contains(message) &&
               !PZWebClient::shareWebClient()->IsUnderWay(&Logic(), message);
    };
    for (const auto& [message, ask] : kQuestions)
        if (isMissing(message)) (Logic().*ask)(kLater);
    if (isMissing(kWebCommonGetActivityInfo)) AskWhichActivitiesRun();
    if (isMissing(kWebGetActCoin) && ActivityCoinHooks::activityRuns()) Logic().SendGetActCoinReq(kLater);
}

int GameFarmeBase::CallBackLoadResource(int progress) {
    if (m_bStopLoading || MustWait(progress)) return progress;
    LoadStage(progress);
    if (m_bStopLoading) return progress;
    const bool slowly = progress < 5 || HasFlag(UserFlag::kIsNew);
    return std::min(progress + (slowly ? 1 : 5), 100);
}

bool GameFarmeBase::MustWait(int progress) {
    constexpr double kLongestWait = 10;  // seconds
    if (progress == 90) return Logic().IfUpdatingResource();
    if (progress != 5 && progress != 20) return false;
    if (std::exchange(m_iWaitingAt, progress) != progress)
        m_dWaitLimit = Clock::steadySeconds() + kLongestWait;
    return Logic().IfWaitingHttpMsg() && Clock::steadySeconds() < m_dWaitLimit;
}

void GameFarmeBase::LoadStage(int progress) {
    for (const Sheet& sheet : kSheets)
        if (sheet.progress == progress) AddPlist(sheet.name);
    const int user = VK_LogicLayer::GetUserIDByEncry();
    switch (progress) {
        case 0: LoadLocalFiles(); break;
        case 1: break;
        case 2: FetchRooms(); break;
        case 3: AskForPlayer(); break;
        case 5:
            if (IsOn(GameSwitch::kDeviceReports)) Logic().SendUserDeviceInfoReportReq();
            Logic().UpNextSingleLocalInfo();
            break;
        case 10: AskForActivities(); break;
        case 50:
            Logic().SendGetAwardChangeInfo(kLater);
            Logic().UpNextSingleLocalInfo();
            break;
        case 60:
            Logic().SendGetPhoneBindInfo(kLater);
            Logic().SendGetFriendInfo(kLater);
            break;
        case 70: Logic().ReadAllMailInfo(user); break;
        case 80:
            Logic().ReadTJFriendInfo(user);
            ReportPushToken();
            Logic().UpNextSingleLocalInfo();
            break;
        case 95:
            VK_LogicLayer::GetItemInfoConfig();
            Logic().AddShowGameID();
            break;
        case 20:
        case 25:
        case 55:
        case 65:
        case 75:
        case 90: break;
        default: Logic().UpNextSingleLocalInfo();
    }
    const auto [first, last] = StartUpSteps::lobbyLoading.equal_range(progress);
    for (auto step = first; step != last; ++step) step->second();
    // Only those steps have read what there is to know of the activity.
    if (progress == 95 && ActivityCoinHooks::activityRuns()) Logic().SendGetActCoinReq(kLater);
}

void GameFarmeBase::FetchRooms() {
    std::string error;
    if (GameLogicLayer::shareGameLogicLayer()->GetAllRoomInfo(Logic().m_LobbyInfo.szHttpURL, error) == 0)
        return;
    m_bStopLoading = true;
    const auto back = [](Ref*) {
        if (GameScene* scene = GameScene::Current()) scene->QuitLobbyLoding();
    };
    GameMsgBox::ShowUntilAnswered(error, kMsgTell, this, back, {}, 0, m_pLoadingView.get());
}

void GameFarmeBase::CallBackLoadingEnd() {
    if (GameScene* scene = GameScene::Current()) scene->GameResLoadingEnd(m_iGameID);
}
