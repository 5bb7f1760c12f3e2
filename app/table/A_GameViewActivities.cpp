// Activities and guides beside the table, sharing, and what the lobby's server learns of the player.
#include <utility>

#include "app/ActivityTask.h"
#include "app/GameSceneBase.h"
#include "app/GameWidgets.h"
#include "app/GameWindows.h"
#include "app/net/CoinRace.h"
#include "app/net/GameLogicLayer.h"
#include "app/table/A_GameTopLayer.h"
#include "app/table/A_GameView.h"
#include "common/BaseText.h"
#include "common/ComMethod.h"
#include "common/LobbyTexts.h"
#include "common/ShareKind.h"
#include "common/VK_QvGameIconPosConf.h"
#include "framework/FormatText.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/UsageType.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/records/GameNumbers.h"
#include "platform/OsApiBase.h"
#include "platform/ShareTarget.h"

namespace ns_agame_qv_game {

namespace {

using game_children::kActivityGuide, game_children::kAwardChange, game_children::kRules;

std::string ShareLink(int shareType) {
    const LobbyInfoDef& lobby = VK_LogicLayer::m_LobbyInfo;
    const char* join = lobby.strShareUrl.find('?') == std::string::npos ? "?" : "&";
    return lobby.strShareUrl + join +
           FormatText("pictureName=%s&shareType=%d&languageType=%d&userId=%d", lobby.strSharePicture,
                      shareType, GameSceneBase::m_GlobalGameInfo.m_iLanguageType,
                      VK_LogicLayer::m_UserInfo.iUserID);
}

}  // namespace

Node* A_GameView::AddWindow(const std::string& window, const std::string& name, int zOrder,
                            WindowRequest request) {
    return AddGameWindow(this, window, name, zOrder, std::move(request));
}

// --- the column of activities

IActivityColumn* A_GameView::ActivityColumn() const {
    return dynamic_cast<IActivityColumn*>(m_pActivity.get());
}

void A_GameView::CallBackHandleActGameBaseTaskInfo(Bytes message) {
    if (!isRunning()) return;
    m_bActInfoShown = false;
    const auto task = ReadTask(message);
    if (!task || getChildByName(IActivityTips::kName)) return;
    if (auto* panel = FindWidget<ICoinRankPanel>(*this)) panel->HideMiniCoinRankLayer();
    m_bActInfoShown = true;
    IActivityColumn* column = ActivityColumn();
    if (!column) return;
    column->SetTask(*task);
    column->hideOrShowBg(ActivityColumnShow::kShow);
}

void A_GameView::CallBackHandleActGameBaseTaskTips(Bytes message) {
    if (auto* tips = FindWidget<IActivityTips>(*this)) tips->SetActTips(message);
}

void A_GameView::CallBackShopClickLuaAct() {
    if (auto* tips = FindWidget<IActivityTips>(*this)) tips->OnBtnActInfo();
}

bool A_GameView::CheckCanShowAct(int activity) {
    switch (activity) {
        case kColumnCoinRace: return CoinRace::IsRunning();
        case kColumnTask: return m_bActInfoShown;
        case kColumnTaskWheel: return HasFlag(UserFlag::kTaskWheel);
        default: return false;
    }
}

// --- places of icons

void A_GameView::SetGameActInfo(Vec2& place, float& value) {
    place = PlaceOfIcon({588, 230});
    value = 0;
}

void A_GameView::SetSmallGamePos(Vec2& first, Vec2& second, Vec2& third) {
    first = PlaceOfIcon({510, -221});
    second = PlaceOfIcon({475, -65});
    third = PlaceOfIcon({518, -216});
}

Vec2 A_GameView::GetTimeLimitTaskPos() { return PlaceOfIcon({485, 310}); }

void A_GameView::SetSkyFallBoxPos(Vec2& place, int& tipsDirection) {
    const int game = Table().m_iGameID;
    const GameIconPos* icon = VK_QvGameIconPosConf::GetInstance()->GetPosByGameId(game, 0);
    const bool onTop = game == kZuzaduGame;
    place = ConfiguredPlace(icon).value_or(PlaceOfIcon(onTop ? Vec2(491, 313) : Vec2(580, -205)));
    tipsDirection = icon ? icon->iTipsDirect : onTop ? 3 : 1;
}

void A_GameView::SetGameBankIconPos(Vec2& place) {
    const int game = Table().m_iGameID;
    const GameIconPos* icon = VK_QvGameIconPosConf::GetInstance()->GetPosByGameId(game, 1);
    place =
        ConfiguredPlace(icon).value_or(PlaceOfIcon(game == kZuzaduGame ? Vec2(390, -283) : Vec2(397, 313)));
}

// --- rewards

void A_GameView::CallBackUpGetTJBXReward(int type, int64_t amount) {
    constexpr int kLottery = 301, kCoins = 310;
    if (type == kCoins && amount >= 1) AddMoney(amount);
    if (type == kLottery && amount >= 1) AddLottery(amount);
    Send(TableUserReq{.head = {.usType = kTableFallBoxTaken}, .iUserID = m_GlobalInfo.m_iUserID});
}

void A_GameView::AddLottery(int64_t amount) {
    A_PlayerNode* me = Me();
    if (!me) {
        Purse::Add(Purse::kTickets, amount);
        return;
    }
    me->llSecondMoney = AddAmount(me->llSecondMoney, amount);
    RefreshYBNum(1);
    UpdateLobbyUserInfo(*me, false);
}

void A_GameView::CallBackGetXSRWReward(int64_t reward) {
    UnlockMessages();
    if (auto* icon = dynamic_cast<Node*>(ITimeLimitIcon::shared.get())) icon->removeFromParent();
    AddMoney(reward);
}

void A_GameView::CallBackShowXSRWIcon() { ITimeLimitIcon::shared.Call(&ITimeLimitIcon::ShowIconAni); }

// The game has added it already.
void A_GameView::CallBackSmallGameGetReward(int64_t reward) {
    if (reward >= 1 && Me()) RefreshMoney(kMyPos);
}

// --- guides

void A_GameView::CallBackShowRule() { AddWindow("game_rules", kRules, 113, {.id = Table().m_iGameID}); }

void A_GameView::CallBackShowAwardChange() { AddWindow("award_change_guide", kAwardChange, 111); }

void A_GameView::CallBackShowActiGuideLayer(const std::string& name) {
    if (!AddWindow("activity_guide", kActivityGuide, 113, {.text = name})) return;
    VK_LogicLayer::shareLogicLayer()->RecordGameStateNew2(kUsePopupActivity, kActivityInGame,
                                                          m_GlobalInfo.m_iEnterGameID);
}

void A_GameView::CloseShowLayer() {
    removeChildByName(kRules);
    removeChildByName(kAwardChange);
    removeChildByName(kActivityGuide);
    IFallBoxWindow::shared.Call(&IFallBoxWindow::ShowBoxUI, false);
    A_GameTopLayer* top = A_GameTopLayer::sharedAGameTopLayer();
    top->CloseChatFaceUI();
    top->CloseGameMenu();
}

// --- sharing

void A_GameView::CallBackShare(int shareType, const std::string&) {
    // Its award connects again.
    if (shareType == kShareForRelief) CloseAllSocketConnect(false);
    OsApiBase::shareOsApi()->GameShare(kTargetSocial, "", "fb_share",
                                       VK_QvGameText::g_szGameText[kTextOfShares], ShareLink(shareType));
    m_iShareType = shareType;
}

void A_GameView::SendShareLogReq(int, int result, const std::string&) {
    const bool shared = result == 1;
    GameLogicLayer::shareGameLogicLayer()->RecordGameStateNew(kUseShareResult, shared, 0, 0, 0);
    if (shared && !IsPoor()) {
        const std::string limit = ComMethod::GetMonyString(VK_LogicLayer::m_LobbyInfo.iShowAlmsMoney);
        ShowBox(kMsgTell, FormatText(g_szBaseText[kLineReliefLimit], limit));
        // No award will come that connects again.
        if (m_iShareType == kShareForRelief) LogInToPlay();
        m_iShareType = 0;
        return;
    }
    if (shared) {
        m_iReliefShareType = 2;
        GetReliefSoon();
    } else {
        AddNextFrmaeToDoNew(QuitJob());
    }
    if (m_iShareType != kShareForRelief) m_iShareType = 0;
}

// --- what others learn

void A_GameView::AddTJFriendInfo() {
    const A_TableInfo& table = Table();
    if (table.m_iTableState != kTableInHand) return;
    for (int pos = 0; pos < table.GetTablePlayerMax(); ++pos) {
        const A_PlayerNode* player = table.GetPlayer(pos);
        if (!player || pos == kMyPos) continue;
        CLTJFriendInfo met;
        met.iUserID = player->iUserID;
        met.szNickName = player->szNickName;
        met.iSex = player->cSex;
        met.llMoney = player->llMoney;
        met.iVipLevel = player->cVip;
        met.fLevel = player->fLevel;
        met.iHeadID = player->iHeadPicture;
        met.iGameID = m_GlobalInfo.m_iEnterGameID;
        met.iHeadPropID = player->iHeadProp;
        VK_LogicLayer::shareLogicLayer()->AddTJFriendInfo(met);
    }
}

void A_GameView::CallBackSendUserActiveInfo(int kind) {
    const auto money = static_cast<int>(VK_LogicLayer::m_UserInfo.iMoney);
    const auto least = static_cast<int>(Table().m_llRoomLeastMoney);
    const int next = m_iNextGameTime;
    struct Record {
        int kind, type, subType, value2, value3;
        bool withServer;
    };
    const Record records[] = {{0, kUseTableMenu, 0, 0, 0, false},  // kStepLeavesAfterHand
                              {kStepLeaves, kUseTableMenu, 1, next, 0, false},
                              {kStepTooPoorToStay, kUseCoinsOutOfRange, kTooFewToStay, money, least, true},
                              {kStepTooRichToSit, kUseCoinsOutOfRange, kTooManyForTable, money, 0, true},
                              {kStepChangesAfterHand, kUseTableMenu, 2, 0, 0, false},
                              {kStepChanges, kUseTableMenu, 3, next, 0, false},
                              {7, kUseTableMenu, 4, money, 0, false},
                              {kStepTooPoorToSit, kUseCoinsOutOfRange, kTooFewForTable, money, 0, true},
                              {9, kUseCoinsAtTable, 0, money, 0, true},
                              {10, kUseTableMenu, 6, money, 0, false},
                              {kStepStandsUp, kUseTableMenu, 5, money, 0, false}};
    const int game = VK_LogicLayer::shareLogicLayer()->m_iEnterGameID;
    const std::string server = std::to_string(m_GlobalInfo.m_iServerID);
    for (const Record& record : records) {
        if (record.kind != kind) continue;
        GameLogicLayer::shareGameLogicLayer()->RecordGameStateNew(
            record.type, record.subType, game, record.value2, record.value3,
            record.withServer ? AsBytes(server) : Bytes());
    }
}

}  // namespace ns_agame_qv_game
