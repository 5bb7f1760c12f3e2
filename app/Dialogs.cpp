#include "app/Dialogs.h"

#include "common/ComMethod.h"
#include "common/pieces/Scenes.h"

Node* AddScene(Node* window, const std::string& file, int z) {
    return PutAt(window, SceneFile::createNode(file), ScreenMiddle(), z);
}

Node* AddLobbyFrame(PZGameLayer* window, const std::string& title, LobbyFrameSize size, Handler onCross) {
    window->AddPlist("VK_lobby_kuang_commmon.plist");
    Node* frame = PutAt(window, ComMethod::CreateLobbyCommonKuangNode(title, size, true), ScreenMiddle());
    ConnectCross(frame, std::move(onCross));
    return frame;
}

void CloseWindow(Node* window) {
    PlayWindowSound(false);
    RemoveSoon(window);
}

void Say(PZGameLayer* layer, const std::string& text, const Click& then) {
    GameSceneBase::ShowMsgBox(0, text, kMsgTell, layer, then);
}

void TellFailure(PZGameLayer* layer, const RequestResult& result, const Click& then) {
    Say(layer, result.text.empty() ? NetworkError(result.code) : result.text, then);
}

void Ask(PZGameLayer* layer, const std::string& text, const Click& yes, const Click& no) {
    GameSceneBase::ShowMsgBox(0, text, kMsgAsk, layer, yes, no);
}
