#include "games/betting/B_MoreGameLayer.h"

#include "app/Dialogs.h"
#include "app/LobbyEntry.h"
#include "app/hooks/ChatHooks.h"
#include "app/net/GameViewBase.h"
#include "common/sound/GameSound.h"
#include "framework/ConfigStore.h"
#include "framework/PZLocalData.h"
#include "framework/SoundManage.h"
#include "framework/Windows.h"
#include "games/betting/B_GameView.h"
#include "lobby/logic/Bankruptcy.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/main/VK_QvLobbyLayer.h"

namespace ns_bgame_qv_game {

namespace {

B_GlobalInfo EntryOf(int gameId) {
    const UserInfoDef& user = User();
    B_GlobalInfo info{
        .m_iUserID = user.iUserID,
        .m_szToken = user.szUserToken,
        .m_iShowID = user.iShowID,
        .m_llMoney = user.iMoney,
        .m_llLottery = user.iLottery,
        .m_szNickName = user.szNickName,
        .m_iGameID = gameId,
        .m_iGameWinNum = PZLocalData::sharedLocalData()->getIntegerForKey("key_lobby_game_win_num")};
    GetConfValue(info.m_szUseSection, "use_section", "agent.txt", "agent_info", "release");
    if (LobbyEntry::m_iIntoCenterServerID > 0 && LobbyEntry::m_iInfoServerID > 0) {
        info.m_iLockServerID = LobbyEntry::m_iInfoServerID;
        info.m_iLockRoomID = LobbyEntry::m_iIntoCenterServerID;
    }
    return info;
}

}  // namespace

B_MoreGameLayer::B_MoreGameLayer(VK_QvLobbyLayer* lobby, int subGameId)
    : m_iSubGameID(subGameId), m_pLobbyLayer(lobby) {
    SetNeedDiableOtherTouch(true);
}

void B_MoreGameLayer::onEnter() {
    PZGameLayer::onEnter();
    AddNextFrameToDo(&B_MoreGameLayer::OnClickGame);
}

void B_MoreGameLayer::OnEnterGame(int id) {
    auto* view = dynamic_cast<B_GameView*>(Windows::Open(FormatText(kBettingViewWindow, id), {.host = this}));
    if (!view) {
        VK_QvLobbyLayer::ForgetEntry();
        ChatHooks::tellPlace(kLobbyPlace);
        return OnClickBack(nullptr);
    }
    view->InitBaseInfo(EntryOf(id));
    addChild(view);
}

bool B_MoreGameLayer::CheckMoneyLimit(int limit, const std::string& gameName) {
    if (User().iMoney >= limit) return false;
    AddNextFrameToDo(&B_MoreGameLayer::OnClickBack);
    VK_QvLobbyLayer* lobby = m_pLobbyLayer.get();
    if (lobby)
        Say(lobby, FormatText("%d money can't play %s", limit, gameName),
            [lobby](Ref* sender) { lobby->OnBtnShop(sender); });
    return true;
}

void B_MoreGameLayer::CallbackMoreGameEnter(B_SUB_GAME_ID) {
    if (m_pLobbyLayer) m_pLobbyLayer->setVisible(false);
    GameSound::shareGameSound()->StopBackgroundMusic();
}

// If the whole scene goes, the lobby has left before.
void B_MoreGameLayer::CallbackMoreGameExit(B_SUB_GAME_ID id, B_GlobalInfo&) {
    stopAllActions();
    const bool hasLobby = m_pLobbyLayer && m_pLobbyLayer->isRunning();
    if (hasLobby) {
        m_pLobbyLayer->setVisible(true);
        m_pLobbyLayer->QuitSmallGame(id);
    }
    MarkBankruptcy();
    setVisible(false);
    if (GameViewBase::m_GlobalInfo.m_bOpenMusic && hasLobby) GameSound::shareGameSound()->PlayerLobbyMusic();
    AddNextFrameToDo(&B_MoreGameLayer::OnClickBack);
}

void B_MoreGameLayer::OnClickBack(Ref*) {
    const BackType back = m_iBackType;
    const RefPtr<VK_QvLobbyLayer> lobby(m_pLobbyLayer.get());
    removeFromParent();
    if (!lobby || !lobby->isRunning()) return;
    if (back == kBackToShop) lobby->OnBtnAutoGetMoney(nullptr);
    if (back == kBackToLogin) lobby->OnQuitLobby(nullptr);
}

}  // namespace ns_bgame_qv_game
