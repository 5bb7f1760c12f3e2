/*
 * Asks the player to sign in with Facebook before he enters a code. The button doesn't sign in
 * itself: it makes the running scene leave the lobby with that sign-in as the reason.
 */
#include "lobby/gifts/referral/QvSpreaderFBLoginLayer.h"

#include "app/GameSceneBase.h"
#include "common/ISceneCallBack.h"
#include "common/pieces/Pieces.h"
#include "lobby/logic/Shorthands.h"
#include "login/LoginAwardBadge.h"

void QvSpreaderFBLoginLayer::onEnter() {
    constexpr int kLogInFirstText = 383, kThenEnterCodeText = 384;
    PZGameLayer::onEnter();
    Node* panel = AddPanel("csd/LobbySpreaderFBLoginNode.csb", 150);
    SetText(panel, "Text_title", LobbyText(kLogInFirstText));
    SetText(panel, "Text_title_0", LobbyText(kThenEnterCodeText));
    OnClick(panel, "Button_5", WithClick([] {
                // Without a running scene the tap does nothing more than click.
                if (GameSceneBase::m_pGameScene)
                    GameSceneBase::m_pGameScene->QuitLobbyView(kSignInWithFacebook);
            }));
    AddLoginAwardBadge(FindPart<ui::Button>(panel, "Button_5"), VK_LogicLayer::m_LobbyInfo.iFBSwitch, 3);
}
