#include "app/GameSceneBase.h"

void GameSceneBase::ShowMsgBox(int, const std::string& text, MessageBoxType, PZGameLayer*,
                               const PZGameLayer::Job&, const PZGameLayer::Job&, float, int, bool,
                               PZGameLayer*) {
    log("ShowMsgBox: %s", text.c_str());
}

void GameSceneBase::CloseMsgBox() {}
