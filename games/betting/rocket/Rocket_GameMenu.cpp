#include "games/betting/rocket/Rocket_GameMenu.h"

#include "games/betting/rocket/Rocket_GameTopLayer.h"

namespace ns_brrocket {

void Rocket_GameMenu::onEnter() {
    PZGameLayer::onEnter();
    const auto at = [](float x) { return Vec2{x, 323} + SideShift(); };
    const bool chatShows =
        UserDefault::getInstance()->getIntegerForKey(Rocket_RoomInfo::kChatBubbleKey, 1) != 0;
    PutButton(this, "btnToLobby", "rocket_btn_back.png", "", at(277), [this] { OnBtnToLobby(); });
    PutButton(this, "btnRule", "rocket_btn_rule_new.png", "", at(354), [this] { OnBtnRule(); });
    PutButton(this, "btnChatTexts", chatShows ? "rocket_btn_chaton.png" : "rocket_btn_chatoff.png", "",
              at(431), [this, chatShows] { OnBtnChatLayer(!chatShows); });
    PutSoundSwitch(this, "rocket_btn_soundon.png", "rocket_btn_soundoff.png", at(508),
                   [this] { Command(m_pCallBack, kSoundSwitchedOn); });
}

void Rocket_GameMenu::OnBtnToLobby() {
    PlayTap();
    if (!Room().HasOpenBet()) m_pCallBack.Call(&BIGameCallBack::CallBackQuitGame);
    Rocket_GameTopLayer::sharedGameTopLayer()->CloseGameMenu();
}

void Rocket_GameMenu::OnBtnChatLayer(bool on) {
    PlayTap();
    Command(m_pCallBack, on ? kChatSwitchedOn : kChatSwitchedOff);
    UserDefault::getInstance()->setIntegerForKey(Rocket_RoomInfo::kChatBubbleKey, on);
    UserDefault::getInstance()->flush();
    Room().m_iChatBubble = on;
    m_pCallBack.Call(&BIGameCallBack::CallBackShowDanMu, on);
    Rocket_GameTopLayer::sharedGameTopLayer()->CloseGameMenu();
}

}  // namespace ns_brrocket
