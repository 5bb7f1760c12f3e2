/*
 * Puts the lobby's common frame into a window and closes such windows. The cross does only what
 * the caller passes in, so a window that is to close on it hands over a function that calls
 * CloseLobbyWindow.
 */
#include "app/LobbyFrame.h"

#include "app/GameSceneBase.h"
#include "common/ComMethod.h"
#include "common/SceneParts.h"
#include "common/sound/GameSound.h"
#include "framework/PZRemoveChildManage.h"

Node* AddLobbyFrame(PZGameLayer* window, const std::string& title, LobbyFrameSize size,
                    std::function<void()> onCross) {
    window->AddPlist("VK_lobby_kuang_commmon.plist");
    Node* frame = ComMethod::CreateLobbyCommonKuangNode(title, size, true);
    frame->setPosition(GameSceneBase::m_ptSceneMid);
    window->addChild(frame);
    ConnectCross(frame, std::move(onCross));
    return frame;
}

void CloseLobbyWindow(Node* window) {
    GameSound::shareGameSound()->PlayWindowOpenCloseSound(false);
    PZRemoveChildManage::sharedRemoveChildManage()->RemoveChild(window);
}
