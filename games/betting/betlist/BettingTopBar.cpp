#include "games/betting/betlist/BettingTopBar.h"

#include "app/net/SoundSwitches.h"
#include "framework/SoundManage.h"

namespace ns_bgame_qv_game {

namespace {

bool IsAnySoundOn() {
    const SoundAttribute& sound = SoundManage::shareSoundManage()->GetAllAttribute();
    return sound.bOpenMusic || sound.bOpenSound;
}

}  // namespace

void BettingTopBar::onEnter() {
    PZGameLayer::onEnter();
    setPosition({});  // it may have left in the middle of a shake
    setTouchEnabled(true);
}

void BettingTopBar::onExit() {
    PZGameLayer::onExit();
    m_pMenu = nullptr;
}

void BettingTopBar::AddMoney(Node* plate, Label* label, const Vec2& place, float width, float margin) {
    constexpr int kFrames = 60;
    m_pMoney = PutAt(plate, make<CountingCoins>(label, kFrames, width, margin), place, 0, "coins");
}

void BettingTopBar::AddShopButton(Node* plate, const std::string& frame, const Vec2& place) {
    m_pBtnAddMoney = PutButton(plate, "btnAddMoney", frame, "", place, [this] { OnBtnAddMoney(); });
    m_pBtnAddMoney->loadTextureDisabled("");  // it turns grey
}

void BettingTopBar::AddMenuButton(const std::string& frame, const Vec2& place) {
    m_pBtnMenu = PutButton(this, "btnMenu", frame, "", place, [this] { OnBtnGameMenu(); });
    m_pBtnMenu->setLocalZOrder(8);
    m_pBtnMenu->loadTextureDisabled("");
}

void BettingTopBar::AddDelayIcon(const DelayIconLook& look, const Vec2& place) {
    m_pDelay = PutAt(this, make<DelayIcon>(look), place);
}

void BettingTopBar::onTouchesBegan(const std::vector<Touch*>& touches, Event*) {
    m_pDelay->OnTouch(touches.front()->getLocation());
    CloseGameMenu();
}

void BettingTopBar::SetBtnEnable(bool enabled) {
    CloseGameMenu();
    m_pBtnMenu->setEnabled(enabled);
    m_pBtnAddMoney->setEnabled(enabled);
}

void BettingTopBar::OnBtnAddMoney() {
    PlayTap();
    Command(m_pCallBack, kAniGoShopping);
}

void BettingTopBar::OnBtnGameMenu() {
    PlayTap();
    if (m_pMenu) return CloseGameMenu();
    m_pMenu = CreateMenu();
    addChild(m_pMenu, 2);
}

ui::Button* PutSoundSwitch(Node* menu, const char* onFrame, const char* offFrame, const Vec2& place,
                           std::function<void()> onSwitchedOn) {
    constexpr const char* kName = "btnSound";
    return PutButton(menu, kName, IsAnySoundOn() ? onFrame : offFrame, "", place, [=] {
        const bool on = !IsAnySoundOn();
        SwitchSound({.music = on, .effects = on});
        SetButtonPicture(menu->child<ui::Button>(kName), on ? onFrame : offFrame);
        if (on) onSwitchedOn();
    });
}

}  // namespace ns_bgame_qv_game
