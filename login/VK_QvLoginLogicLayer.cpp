#include "login/VK_QvLoginLogicLayer.h"

#include <cmath>

#include "app/Dialogs.h"
#include "app/GameScene.h"
#include "app/net/GameViewBase.h"
#include "common/ComMethod.h"
#include "common/PointingHand.h"
#include "common/messages/GameMsgBox.h"
#include "common/pieces/Pieces.h"
#include "common/sound/GameSound.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/main/VK_QvWebView.h"
#include "login/ConsentRow.h"
#include "login/LoginAwardBadge.h"
#include "login/LoginBackground.h"
#include "platform/OsApiBase.h"

namespace {

constexpr int kQuitText = 37;

constexpr const char* kWordSheet = "comm_msg_box_word.plist";

VK_QvLoginLogicLayer* g_pLoginLogicLayer = nullptr;

}  // namespace

VK_QvLoginLogicLayer::VK_QvLoginLogicLayer(int autoLogin) : m_iAutoLogin(autoLogin) {
    g_pLoginLogicLayer = this;
    if (GameSceneBase* scene = GameSceneBase::m_pGameScene) scene->SetDefaultDesignSize(true);
}

VK_QvLoginLogicLayer::~VK_QvLoginLogicLayer() {
    if (g_pLoginLogicLayer == this) g_pLoginLogicLayer = nullptr;
}

VK_QvLoginLogicLayer* VK_QvLoginLogicLayer::sharedLoginLogicLayer() { return g_pLoginLogicLayer; }

void VK_QvLoginLogicLayer::onEnter() {
    PZGameLayer::onEnter();
    SetLive(true);
    VK_LogicLayer::shareLogicLayer()->m_pLogicLayerInterface = this;
    AddSheets(this, {"comm_msg_box_res.plist", kWordSheet, "VK_loading_ui.plist", "VK_loading_word.plist"});
    GameViewBase::ReadLocalSetting();
    GameSound::shareGameSound()->PlayerLobbyMusic();
    ListenToBackKey();

    AddLoginBackground(this);
    AddVersion();
    AddButtons();
    ShowBtns(false);
    if (GameScene::m_bVideoComplete) GetGameConf();
}

void VK_QvLoginLogicLayer::onExit() {
    PZGameLayer::onExit();
    SetLive(false);
    m_bGameConfReady = false;
    auto& listener = VK_LogicLayer::shareLogicLayer()->m_pLogicLayerInterface;
    if (listener.get() == this) listener = nullptr;
}

void VK_QvLoginLogicLayer::AddVersion() {
    AddText(this, "v" + VK_LogicLayer::m_LobbyInfo.szVersion, {20, {76, 64, 101}, kSystem, {1, 0}},
            ScreenMiddle() + Vec2(638, -350), 11);
}

ui::Button* VK_QvLoginLogicLayer::AddButton(const char* name, const char* picture, const Vec2& place,
                                            ButtonMethod onClick) {
    const auto click = [this, onClick](Ref* sender) { (this->*onClick)(sender); };
    return PutAt(this, CreateButton(picture, name, click, {.zoom = 0.1f}), place);
}

void VK_QvLoginLogicLayer::AddButtons() {
    using Layer = VK_QvLoginLogicLayer;
    const Vec2 middle = ScreenMiddle();
    const Vec2 corner = middle - SideShift();
    m_pBtnFBLogin = AddButton("pBtnFBLogin", "VK_loading_btn_fb.png", {middle.x, 195}, &Layer::OnBtnFBLogin);
    m_pBtnFBLogin->setLocalZOrder(2);  // the hand on it points beyond its edge
    m_pBtnGuestLogin =
        AddButton("pBtnGuestLogin", "VK_loading_btn_guest.png", {middle.x, 108}, &Layer::OnBtnGuestLogin);
    m_pBtnIDLogin =
        AddButton("pBtnIDLogin", "VK_loading_btn_id.png", corner + Vec2(-461, 299), &Layer::OnBtnIDLogin);
    m_pBtnKefu = AddButton("pBtnKefu", "VK_loading_btn_kf.png", corner + Vec2(-561, 299), &Layer::OnBtnKefu);
    m_pBtnKefu->setZoomScale(0);

    AddFrame(m_pBtnIDLogin.get(), "VK_loading_tips_1.png", {}, {.name = "pIDTips"});

    ConsentRow* row = ConsentRow::create([this] { KillTimer(kGuestTimer); });
    m_pPolicyNode = PutAt(this, row, middle + Vec2(-std::floor(WidthOf(row) / 2), -305));
}

void VK_QvLoginLogicLayer::ShowBtns(bool show) {
    for (Node* node :
         std::initializer_list<Node*>{m_pBtnFBLogin.get(), m_pBtnGuestLogin.get(), m_pBtnIDLogin.get(),
                                      m_pBtnKefu.get(), m_pPolicyNode.get()})
        if (node) node->setVisible(show);
    if (!m_pBtnIDLogin) return;

    const bool noFacebook = show && IsOn(GameSwitch::kNoFacebookLogin);
    if (noFacebook) m_pBtnFBLogin->setVisible(false);
    Node* tips = m_pBtnIDLogin->getChildByName("pIDTips");
    tips->stopAllActions();
    tips->setVisible(noFacebook);
    tips->setPosition(166, -29);
    if (noFacebook) Bob(tips, {0, -10});
}

// Coins for the first login with Facebook, on a corner of its button.
void VK_QvLoginLogicLayer::AddAwardBadge() {
    AddLoginAwardBadge(m_pBtnFBLogin.get(), VK_LogicLayer::m_LobbyInfo.iFBSwitch, 1);
}

// New players see where to begin.
void VK_QvLoginLogicLayer::PointAtFirstLogin() {
    constexpr const char* kHand = "SprHandle";
    if (!m_pBtnFBLogin) return;
    ComMethod::RemoveChildByName(m_pBtnFBLogin.get(), kHand);
    if (UserDefault::getInstance()->getIntegerForKey("last_login_type") != kNoLogin) return;
    auto* hand = Sprite::create("vorn_lb_shou.png");
    hand->setName(kHand);
    m_pBtnFBLogin->addChild(PointAt(hand, MiddleOf(*m_pBtnFBLogin.get()) + Vec2(40, -40), {-13, 13}, 1), 100);
}

// Not through the layer's own switch, which windows turn off: the key is the only way out of an update that
// can't be refused.
void VK_QvLoginLogicLayer::ListenToBackKey() {
    auto* listener = EventListenerKeyboard::create();
    listener->onKeyReleased = [this](int keyCode, Event*) {
        if (keyCode == kKeyBack) AskToQuit();
    };
    getEventDispatcher()->addEventListenerWithSceneGraphPriority(listener, this);
}

void VK_QvLoginLogicLayer::AskToQuit() {
    const bool isOnScreen = isVisible() && getParent() == Director::getInstance()->getRunningScene();
    const VK_QvWebView* page = VK_QvWebView::sharedMyWebView();
    if (!isOnScreen || GameMsgBox::shareMessageBox()->isRunning() || (page && page->isRunning())) return;
    if (g_szBaseText.size() <= kQuitText) return;
    KillTimer(kGuestTimer);
    Ask(this, g_szBaseText[kQuitText], [] { OsApiBase::shareOsApi()->GameExit(); });
}

void VK_QvLoginLogicLayer::ShowLobbyLoading(int) {
    ShowBtns(false);
    RemovePlist(kWordSheet);  // the loading brings it anew, in the player's language
    OsApiBase::shareOsApi()->m_pCallBackThirdAuth = nullptr;
    if (GameSceneBase* scene = GameSceneBase::m_pGameScene) scene->ShowLobbyLoding(kLobbyAsGame);
}

void VK_QvLoginLogicLayer::CallBackLobbyNotLoaded() {
    AddPlist(kWordSheet);
    ShowBtns(true);
}
