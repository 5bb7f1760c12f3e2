#include "games/betting/missile/Missile_GameMenu.h"

#include "games/betting/missile/Missile_GameTopLayer.h"

namespace ns_brmissile {

void Missile_GameMenu::onEnter() {
    PZGameLayer::onEnter();
    Node* column = AddFrame(this, "XK_missile_set_bg.png");
    PutButton(column, "btnRule", "XK_missile_set_rule.png", "", {31, 170}, [this] { OnBtnRule(); });
    PutSoundSwitch(column, "XK_missile_set_sound_1.png", "XK_missile_set_sound_2.png", {31, 106},
                   [this] { Command(m_pCallBack, kSoundSwitchedOn); });
    PutButton(column, "btnToLobby", "XK_missile_set_back.png", "", {31, 42}, [this] { OnBtnToLobby(); });
}

void Missile_GameMenu::OnBtnToLobby() {
    PlayTap();
    Command(m_pCallBack, kLeaveToLobby);
    Missile_GameTopLayer::sharedGameTopLayer()->CloseGameMenu();
}

}  // namespace ns_brmissile
