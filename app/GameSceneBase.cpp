#include "app/GameSceneBase.h"

#include "common/messages/GameMsgBox.h"

void GameSceneBase::ShowMsgBox(int id, const std::string& text, MessageBoxType type, PZGameLayer* layer,
                               const PZGameLayer::Job& confirm, const PZGameLayer::Job& cancel, float seconds,
                               int autoClose, bool modal, PZGameLayer* parent) {
    GameMsgBox::shareMessageBox()->ShowMessageNew(id, text, type, layer, confirm, cancel, seconds, autoClose,
                                                  modal, parent);
}

void GameSceneBase::CloseMsgBox() { GameMsgBox::shareMessageBox()->CloseDialog(); }
