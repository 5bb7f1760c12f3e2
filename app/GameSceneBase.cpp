#include "app/GameSceneBase.h"

#include <sstream>

#include "common/messages/GameMsgBox.h"
#include "framework/Hex.h"

void GameSceneBase::ShowMsgBox(int id, const std::string& text, MessageBoxType type, PZGameLayer* layer,
                               const PZGameLayer::Job& confirm, const PZGameLayer::Job& cancel, float seconds,
                               int autoClose, bool modal, PZGameLayer* parent) {
    GameMsgBox::shareMessageBox()->ShowMessageNew(id, text, type, layer, confirm, cancel, seconds, autoClose,
                                                  modal, parent);
}

void GameSceneBase::CloseMsgBox() { GameMsgBox::shareMessageBox()->CloseDialog(); }

std::string GameSceneBase::ParseCommandLine(const std::string& line) {
    std::istringstream words(line);
    std::string program, token;
    m_UserLoginData = {};
    m_iTestServerPort = 0;
    words >> program >> m_UserLoginData.iEnterGameID >> m_UserLoginData.iUserID >> token >>
        m_szTestServerIP >> m_iTestServerPort;
    m_UserLoginData.szUserToken.Set(token);
    return m_UserLoginData.iEnterGameID < 1 ? "1"
                                            : CharArrayToHexString(AsText(RecordBytes(m_UserLoginData)));
}
