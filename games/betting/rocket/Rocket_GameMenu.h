// The menu of the rocket game: back to the lobby, rules, the chat's flying texts, and sound.
#pragma once

#include "games/betting/rocket/RocketParts.h"

namespace ns_brrocket {

class Rocket_GameMenu : public PZGameLayer {
public:
    void initAGameMenu(BIGameCallBack* view) { m_pCallBack = view; }
    void onEnter() override;

private:
    void OnBtnToLobby();
    void OnBtnRule() { m_pCallBack.Call(&BIGameCallBack::CallBackShowRule); }
    void OnBtnChatLayer(bool on);

    ViewRef m_pCallBack;
};

}  // namespace ns_brrocket
