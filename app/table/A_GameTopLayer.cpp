/*
 * Puts the menu and chat buttons above the table, opens their panels and counts down to the start
 * of a hand. The newest layer registers itself as the shared one, through which A_GameMenu closes
 * itself. Opening one panel closes the other, and a touch that reaches the layer closes both. The
 * countdown lives in m_iStartTime: SetGameStartTime sets it and a timer, and OnTimer lowers it and
 * calls the host at zero. The host and the choice of buttons must be set before onEnter, which
 * reads them.
 */
#include "app/table/A_GameTopLayer.h"

#include "app/Dialogs.h"
#include "app/table/A_GameMenu.h"
#include "app/table/A_TableInfo.h"
#include "app/table/ChatData.h"
#include "app/table/Chat_UI.h"
#include "app/table/TopBarPictures.h"
#include "common/pieces/Pieces.h"
#include "common/sound/GameSound.h"

namespace ns_agame_qv_game {

namespace {

constexpr int kStartTimer = 1001;
constexpr char kMenuButton[] = "pBtnGameMenu", kChatPanel[] = "Chat_UI", kWaiting[] = "waitOther";

constexpr TextLook kWaitingText{26, {170, 92, 60}, kSystem};

}  // namespace

A_GameTopLayer::A_GameTopLayer() { g_pAGameTopLayer = this; }

A_GameTopLayer::~A_GameTopLayer() {
    // An older layer may die after its successor was built, and must not unregister it.
    if (g_pAGameTopLayer == this) g_pAGameTopLayer = nullptr;
}

A_GameTopLayer* A_GameTopLayer::sharedAGameTopLayer() {
    // Never null, so callers need no check. A layer made here has no host and registers itself in
    // its constructor for as long as it lives.
    return g_pAGameTopLayer ? g_pAGameTopLayer : create();
}

void A_GameTopLayer::initBtnInfo(bool menu, bool chat) {
    m_bMenuBtn = menu;
    m_bChatBtn = chat;
}

void A_GameTopLayer::onEnter() {
    PZGameLayer::onEnter();
    setTouchMode(TouchMode::OneByOne);
    setSwallowsTouches(false);
    setTouchEnabled(true);
    m_iStartTime = 0;
    if (!m_pCallBack) return;
    const std::string menu = m_pCallBack->CallBackGetTopLayerUIFileName(kTopMenuButton);
    const std::string chat = m_pCallBack->CallBackGetTopLayerUIFileName(kTopChatButton);
    // An empty picture name from the host also means that there is no such button.
    if (m_bMenuBtn && !menu.empty()) {
        AddButton(menu, {582, 303}, &A_GameTopLayer::OnBtnGameMenu)->setName(kMenuButton);
    }
    if (m_bChatBtn && !chat.empty()) {
        m_pChatBtn = AddButton(chat, {582, -308}, &A_GameTopLayer::OnBtnGameChat);
        m_pChatBtn->setVisible(false);
    }
}

void A_GameTopLayer::onExit() {
    PZGameLayer::onExit();
    m_iStartTime = 0;
}

Vec2 A_GameTopLayer::PlaceOf(const Vec2& offset) { return ScreenMiddle() + offset + SideShift(); }

ui::Button* A_GameTopLayer::AddButton(const std::string& picture, const Vec2& offset,
                                      void (A_GameTopLayer::*onClick)()) {
    ui::Button* button = ui::Button::create(picture, "", "", ui::TextureResType::Plist);
    button->addClickEventListener(Calls(this, onClick));
    return PutAt(this, button, PlaceOf(offset));
}

void A_GameTopLayer::AddPanel(Node* panel, const Vec2& offset, int zOrder) {
    PutAt(this, panel, PlaceOf(offset), zOrder);
    m_pCallBack->CallBackSetCameraMask(1);
}

void A_GameTopLayer::Press() {
    PlayClick();
    // Buttons from AddCommonBtn can exist without a host, hence the check.
    if (m_pCallBack) m_pCallBack->CallBackSetTuoGuan(false);
}

void A_GameTopLayer::OnBtnGameMenu() {
    Press();
    CloseChatFaceUI();
    if (m_pGameMenu) return CloseGameMenu();
    A_GameMenu* menu = A_GameMenu::create();
    // Must come before AddPanel, because entering the scene runs the menu's onEnter, which needs
    // the host.
    menu->initAGameMenu(m_pCallBack);
    m_pGameMenu = menu;
    AddPanel(menu, {484, 81}, 0);
}

void A_GameTopLayer::OnBtnGameChat() {
    Press();
    CloseGameMenu();
    // No member holds the chat; it is found by its name, and a second click closes it.
    if (getChildByName(kChatPanel)) return CloseChatFaceUI();
    if (const A_TableInfo* table = A_TableInfo::sharedTableInfo()) {
        ChatData::GetInstance()->SetGameType(table->m_iGameID);
    }
    Chat_UI* chat = Chat_UI::CreateView(m_pCallBack);
    chat->setName(kChatPanel);
    AddPanel(chat, {376, 12}, 1);
}

bool A_GameTopLayer::onTouchBegan(Touch*, Event*) {
    CloseGameMenu();
    CloseChatFaceUI();
    // Leaves the touch unclaimed, so that the table beneath can still get it.
    return false;
}

void A_GameTopLayer::CloseChatFaceUI() { removeChildByName(kChatPanel); }

void A_GameTopLayer::CloseGameMenu() {
    if (m_pGameMenu) m_pGameMenu->removeFromParent();
    m_pGameMenu = nullptr;
}

void A_GameTopLayer::ShowChatBtn(bool show) {
    if (m_pChatBtn) m_pChatBtn->setVisible(show);
}

void A_GameTopLayer::ShowGameMenuBtn(bool show) {
    if (Node* button = getChildByName(kMenuButton)) button->setVisible(show);
}

void A_GameTopLayer::AddCommonBtn(ui::Button* button, const std::string& name) {
    button->setName(name);
    // A widget keeps one click listener, so this replaces any that the game set on the button
    // before.
    button->addClickEventListener([this](Ref*) { OnBtnCommon(); });
    addChild(button);
}

void A_GameTopLayer::OnBtnCommon() {
    CloseGameMenu();
    Press();
}

void A_GameTopLayer::SetGameStartTime(int seconds) {
    constexpr int kLeastForClock = 3;
    // With 5 seconds left, a call with 10 changes nothing; to start anew, call with 0 first.
    if (seconds >= 1 && m_iStartTime >= 1) return;
    m_iStartTime = std::max(seconds, 0);
    if (m_pClock) m_pClock->removeFromParent();
    if (seconds < 1) return KillTimer(kStartTimer);
    SetTimer(kStartTimer, 1);
    // If the host answers true, or fewer than 3 seconds are asked for, no clock is drawn here, but
    // the countdown runs all the same.
    if (seconds >= kLeastForClock && m_pCallBack && !m_pCallBack->UseDefaultTopStartTime(0, this))
        ShowClock();
}

void A_GameTopLayer::ShowClock() {
    Sprite* clock = AddFrame(this, "Com_game_djs.png", ScreenMiddle());
    m_pClock = clock;
    m_pClockNumber = AddDigits(clock, "vorn_com_djs_num.fnt", "", MiddleOf(*clock) + Vec2{0, 3});
    ShowNumber(0.05f);
    // Needs no check, as SetGameStartTime calls this only with a host.
    m_pCallBack->CallBackSetCameraMask(1);
}

void A_GameTopLayer::ShowNumber(float settleSeconds) {
    GameSound::shareGameSound()->PlaySoundFile("time_zero");
    // The first number's run takes 0.02 + 0.05 + 0.05 + 0.85 + 0.03 = 1 second. Later ones settle
    // in 0.1 and take 1.05, so the next tick must cut off their end here.
    m_pClockNumber->stopAllActions();
    m_pClockNumber->setOpacity(0);
    m_pClockNumber->setScale(0.9f);
    m_pClockNumber->setString(std::to_string(m_iStartTime));
    m_pClockNumber->runAction(Sequence::create(FadeIn::create(0.02f), ScaleTo::create(0.05f, 1.08f),
                                               ScaleTo::create(settleSeconds, 1), DelayTime::create(0.85f),
                                               FadeOut::create(0.03f)));
}

void A_GameTopLayer::OnTimer(int id) {
    if (id != kStartTimer) return;
    // From 3, the ticks show 2 and 1, and the third one starts the hand.
    if (--m_iStartTime >= 1) {
        // The number exists only if ShowClock ran, which also proves that there is a host.
        if (m_pClockNumber && !m_pCallBack->UseDefaultTopStartTime(1, this)) ShowNumber(0.1f);
        return;
    }
    // Stops the timer before the host is called; the other way round, it would wipe out a
    // countdown that the host sets in the callback.
    SetGameStartTime(0);
    if (m_pCallBack) m_pCallBack->CallBackGameStart();
}

void A_GameTopLayer::ShowWaitingOthers(bool show) {
    if (!show) return removeChildByName(kWaiting);
    if (getChildByName(kWaiting)) return;
    AddPlist("comm_msg_box_res.plist");
    Node* strip = PutAt(this, Node::create(), ScreenMiddle(), 0, kWaiting);
    // The strip stands at the middle of the screen, so this offset moves the shade back to the
    // layer's origin. Its order of -2 keeps it behind the background at -1.
    PutAt(strip, LayerColor::create({0, 0, 0, 50}), -ScreenMiddle(), -2);
    const float width = AddText(strip, " ", kWaitingText, {})->getContentSize().width;
    AddStretched(strip, "Ludo_loading_tips_bg.png", {width + 200, 74}, {}, {.z = -1});

    Label* dots = AddText(strip, ".", kWaitingText, {width / 2 + 1, 4});
    // Anchored at the left, so that new dots grow to the right and the first one stays in place.
    dots->setAnchorPoint(kLeft);
    dots->runAction(RepeatForever::create(Sequence::create(DelayTime::create(0.25f), CallFunc::create([dots] {
                                                               constexpr size_t kMostDots = 6;
                                                               // The string is its own counter: it grows from one
                                                               // dot to six and then falls back to one, a cycle of
                                                               // 6 * 0.25 = 1.5 seconds. The label runs the action
                                                               // itself, so the captured pointer is valid whenever
                                                               // this is called.
                                                               const size_t count = dots->getString().size();
                                                               dots->setString(std::string(
                                                                   count < kMostDots ? count + 1 : 1, '.'));
                                                           }))));
}

}  // namespace ns_agame_qv_game
