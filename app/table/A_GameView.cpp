#include "app/table/A_GameView.h"

#include "app/GameSceneBase.h"
#include "app/hooks/ChatHooks.h"
#include "app/net/CoinRace.h"
#include "app/net/GameLogicLayer.h"
#include "app/table/A_GameTopLayer.h"
#include "app/table/ChatData.h"
#include "common/BaseText.h"
#include "common/messages/GameMsgBox.h"
#include "common/sound/GameSound.h"
#include "framework/ConfigStore.h"
#include "framework/GetTime.h"
#include "framework/Windows.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "platform/OsApiBase.h"

namespace ns_agame_qv_game {

namespace {

// Games number what happens in a hand alike, and their tasks come behind. A new login tells of the hand anew.
bool IsOfHand(int type) { return (type >= 0xA010 && type < 0xA030) || type == kTableAgainLogin; }

}  // namespace

A_GameView::A_GameView(PZLoadingBase* loading, int roomType)
    : GameViewBase(loading),
      m_iRoomType(roomType),
      m_finalNotice(this, [] { return GameMsgBox::shareMessageBox()->isRunning(); }) {
    m_bCloseInBackGround = false;
}

void A_GameView::onEnter() {
    GameViewBase::onEnter();
    setTouchEnabled(true);
    OsApiBase::shareOsApi()->SetGameShareDeleget(this);
    VK_LogicLayer::shareLogicLayer()->SetPipFlagToJava(VK_LogicLayer::kPipInGame);
    ReadLevelConf();
    m_ptTableCentre = GameSceneBase::m_ptSceneMid;
    m_iReconnectPending = 0;
    m_llLastMove = GetTime();
    Table().Reset();
    ChatData::GetInstance()->m_bHandTouchLocked = false;
    AddPlist("com_vorn_ui.plist");
    InitGameElement();
    AddGameElement();
    AddTopLayerPlist();
    AddTopLayer();
    ChatHooks::hear(this, true);
    ShowCoinRankPanel();
    m_pActivity = Windows::Open("table_activities", {.id = Table().m_iGameID, .host = this});
    if (Node* activity = m_pActivity.get()) {
        activity->setPosition(m_ptTableCentre);
        addChild(activity, 102);
    }
}

void A_GameView::onExit() {
    GameViewBase::onExit();
    ChatHooks::hear(this, false);
    GameSound::shareGameSound()->StopAllSound();
    OsApiBase::shareOsApi()->SetGameShareDeleget(nullptr);
    VK_LogicLayer::shareLogicLayer()->SetPipFlagToJava(VK_LogicLayer::kPipInLobby);
    InitGameElement();
}

void A_GameView::AddTopLayerPlist() {
    for (const char* sheet :
         {"com_vorn_top_chat.plist", "com_vorn_top_ui.plist", "com_vorn_top_word.plist"}) {
        AddPlist(sheet);
    }
}

void A_GameView::AddTopLayer() {
    A_GameTopLayer* top = A_GameTopLayer::create();
    top->initAGameTopLayer(this);
    top->initBtnInfo(true, HasFlag(UserFlag::kTableChat));
    addChild(top, 101);
}

void A_GameView::ReadLevelConf() {
    const std::string file = "base_level.conf";
    ClearConfInfo(file);
    m_vcLevelExp.assign(100, 0);
    for (size_t level = 0; level < m_vcLevelExp.size(); ++level) {
        GetConfValue(m_vcLevelExp[level], "game_level_exp", file, std::to_string(level), "0");
    }
}

void A_GameView::CallBackUpdate(int64_t) {
    if (m_bAsksForRanks && CoinRace::IsRequestDue() && CoinRace::IsRunning()) SendCoinRankInfoReq();
    ShowActivityCoins();
    LeaveStuckHand();
}

// These don't wait for the animations that hold the others. A lost connection drops what waits, and the
// record that comes after it has no activity coins.
bool A_GameView::CallBackFirstHandleMainSocketNetMsg(Bytes message) {
    if (!A_TableInfo::sharedTableInfo()) return false;
    const int type = GameMessageType(message);
    if (IsOfHand(type)) m_llLastMove = GetTime();
    switch (type) {
        case kTableFace: HandleGameFaceInfo(message); return true;
        case kTableChat: HandleGameChatInfo(message); return true;
        case kTableLevel: HandlePlayerUpdateLv(message); return true;
        case kGameCoinRankRes: HandleCoinRankInfo(message); return true;
        case kGameActiveMoney: CallBackHandleActiveMoney(message); return true;
        default: return false;
    }
}

void A_GameView::CallBackHandleMainSocketNetMsg(Bytes message) {
    if (!A_TableInfo::sharedTableInfo()) return;
    switch (GameMessageType(message)) {
        case kTableGameInfo: return HandleGameInfoRes(message);
        case kTablePlayerInfo: return HandlePlayerInfo(message);
        case kTableLeaveNotice: return HandlePlayerLeaveTableNotice(message);
        case kTableReadyNotice: return HandleReadyNotice(message);
        case kTableAgainLogin: return HandleAgainLoginRes(message);
        case kTableSitRes: return HandleSitDownRes(message);
        case kTableBuyIn: return HandleGameIntoMoneyRes(message);
        case kTableTuoGuan: return HandleGameTuoGaun(message);
        case kTableRefreshUser: return HandleRefreshUserInfo(message);
        case kTableDissolved: return HandleFDDissolveRoom(message);
        default: return;
    }
}

void A_GameView::CallBackHandleAllSocketNetMsg(Bytes message) {
    if (GameMessageType(message) == kGameVipEntered) CallBackShowIntoGameTips(std::string(AsText(message)));
}

void A_GameView::SendGPSInfoReq() {
    const GPSInfoDef& place = VK_LogicLayer::m_GPSInfo;
    if (place.iIFGet != 1) return;
    Send(TableLocation{.fLongitude = place.fLongitude,
                       .fLatitude = place.fLatitude,
                       .fHeight = place.fHeight,
                       .szCity = std::string_view(place.szCity),
                       .szDistrict = std::string_view(place.szDistrict),
                       .szStreet = std::string_view(place.szStreet),
                       .szStreetNum = std::string_view(place.szStreetNum)});
}

void A_GameView::SendRefreshUserInfo(int kind) { Send(TableRefreshUserReq{.iKind = kind}); }

void A_GameView::SendKickPlayer(int userId) {
    Send(TableUserReq{.head = {.usType = kTableKickReq}, .iUserID = userId});
}

void A_GameView::SendDissolveRoom() { SendMsgToMainSocket(RecordBytes(GameMsgHead{}), kTableDissolveReq); }

void A_GameView::CallBackSmallGameBet(int64_t bet) { Send(TableSmallGameBet{.llBet = bet}); }

void A_GameView::CallBackSmallGameChange(Bytes keptCards) {
    TableSmallGameChange change;
    if (keptCards.size() < sizeof(change.cCards)) return;
    std::memcpy(change.cCards, keptCards.data(), sizeof(change.cCards));
    Send(change);
}

void A_GameView::AddChildToGameView(Node* node, int zOrder, bool) {
    if (node) addChild(node, zOrder);
}

A_PlayerNode* A_GameView::Me() {
    A_PlayerNode* player = Table().GetPlayer(kMyPos);
    return player && player->iUserID == GlobalInfoDef::Get().m_iUserID ? player : nullptr;
}

void A_GameView::ShowBox(MessageBoxType type, const std::string& text, const Job& confirm, const Job& cancel,
                         float seconds) {
    GameSceneBase::ShowMsgBox(0, text, type, this, confirm, cancel, seconds);
    CallBackSetCameraMask(1);
}

void A_GameView::ShowWaitingBox(float seconds) {
    ShowBox(kMsgStripThenConfirm, g_szBaseText[kLineWaitSeconds], {}, {}, seconds);
}

PZGameLayer::Job A_GameView::QuitJob() {
    return [this](Ref*) { CallBackQuitGame(); };
}

int A_GameView::JudgeMoney(int64_t money, int64_t compared) const {
    return GameLogicLayer::shareGameLogicLayer()->IFNowServerContinue(
        GlobalInfoDef::Get().m_iServerID, Table().m_llRoomLeastMoney, money, compared);
}

bool A_GameView::ShowMoneyPrompt(int answer, MessageBoxType tooRichBox, const Job& cancel) {
    constexpr int kTooRichText = 30;
    if (answer == 1) {
        ShowBox(
            tooRichBox, g_szBaseText[kTooRichText], [this](Ref*) { AutoChangeServer(); }, cancel);
    } else if (answer == -1) {
        ShowBox(kMsgTell, g_szBaseText[kLineNeedsCoins], [this](Ref*) {
            // Coins may have come while he read it.
            if (JudgeMoney(VK_LogicLayer::m_UserInfo.iMoney) == -1) AutoIntoShop();
        });
    } else {
        return false;
    }
    return true;
}

}  // namespace ns_agame_qv_game
