// The menu of the missile game: rules, sound, and back to the lobby.
#pragma once

#include "games/betting/missile/MissileParts.h"

namespace ns_brmissile {

class Missile_GameMenu : public PZGameLayer {
public:
    void initAGameMenu(BIGameCallBack* view) { m_pCallBack = view; }
    void onEnter() override;

private:
    void OnBtnRule() { m_pCallBack.Call(&BIGameCallBack::CallBackShowRule); }
    void OnBtnToLobby();

    ViewRef m_pCallBack;
};

}  // namespace ns_brmissile
