/*
 * Runs the settings window: the switches for music and sound, the player's data, and the buttons
 * for log-out, deletion and cleaning. onEnter loads the scene, keeps its root and has the other
 * methods fill it. The state of the switches lives in GameViewBase::m_GlobalInfo and not in the
 * window, so a tap changes it through SwitchSound and then has the switches drawn anew. Log-out
 * may turn into a question about a password first, and deletion is passed on to the lobby.
 */
#include "lobby/settings/VK_QvSetLayer.h"

#include "app/Dialogs.h"
#include "app/GameSceneBase.h"
#include "app/net/GameViewBase.h"
#include "app/net/SoundSwitches.h"
#include "common/ComMethod.h"
#include "common/DialogButton.h"
#include "common/ISceneCallBack.h"
#include "common/pieces/Pieces.h"
#include "common/sound/GameSound.h"
#include "framework/ModalMask.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/main/UsageLog.h"
#include "lobby/main/VK_QvLobbyMenu.h"
#include "lobby/settings/CacheCleanLayer.h"

namespace {

// `name` is what the parts of the switch are named after.
void ShowSwitch(const Node& root, const std::string& name, float y, bool on) {
    // For the name "Music" the parts are Btn_Music, Btn_Music_Mask and Text_Music_ON_OFF.
    SetPicture(&root, "Btn_" + name, on ? "VK_set_bg_1_1.png" : "VK_set_bg_1.png");
    // The knob and the word change sides so that neither covers the other: when on, the knob is at
    // 321 and the word at 257; when off, they are at 229 and 294.
    if (Node* knob = FindPart(&root, "Btn_" + name + "_Mask")) knob->setPosition(on ? 321 : 229, y);
    auto* word = FindPart<ui::TextWidget>(&root, "Text_" + name + "_ON_OFF");
    if (!word) return;
    word->setString(on ? "ON" : "OFF");
    word->setPosition({on ? 257.0f : 294.0f, y});
    // Only a ui::Text is coloured here; a word of another kind keeps the look it has in the scene.
    if (auto* letters = dynamic_cast<ui::Text*>(word))
        letters->setTextColor(on ? Color4B(204, 61, 17, 255) : Color4B(159, 38, 58, 255));
}

void LogOutEverywhere() {
    // Without a scene there is no view to quit, but both platform accounts are still logged out,
    // whichever of them was in use.
    if (GameSceneBase* scene = GameSceneBase::m_pGameScene) scene->QuitLobbyView(kWaitForPlayer);
    Platform().facebookLogingOut();
    Platform().lineLogingOut();
}

}  // namespace

void VK_QvSetLayer::onEnter() {
    constexpr int kMusicText = 587, kSoundText = 588;
    PZGameLayer::onEnter();
    // The sheets come before the scene and the pictures, which take their frames from them.
    AddSheets(this, {"comm_msg_box_res.plist", "VK_lobby_set.plist", "VK_lobby_tittle_word.plist",
                     "VK_lobby_kuang_commmon.plist", "VK_lobby_shop.plist"});
    AddModalMask(this);
    PlayWindowSound(true);
    Node* root = AddScene(this, "csd/Lobby_Set_Layer.csb");
    // Has to be set before the calls below: AddPlayer and AddButtons look for their parts under
    // it, and RefreshMusicSoundBtn dereferences it.
    m_pRoot = root;
    PutInto(root, "Node_Tittle", CreatePicture("VK_set_title.png"));
    ConnectCross(root, [this] { CloseWindow(this); });
    AddPlayer();
    SetText(root, "Text_Music", LobbyText(kMusicText));
    SetText(root, "Text_Sound", LobbyText(kSoundText));
    OnClick(root, "Btn_Music", [this] { onBtnMusic(); });
    OnClick(root, "Btn_Sound", [this] { onBtnSound(); });
    RefreshMusicSoundBtn();
    AddRows();
    AddButtons();
    ComMethod::DoPopAni(root, 0.75f, true);
}

void VK_QvSetLayer::AddPlayer() {
    SetText(m_pRoot.get(), "Text_ID", std::to_string(User().iUserID));
    auto* name = FindPart<ui::Text>(m_pRoot.get(), "Text_Name");
    if (!name) return;
    // The font and the text both decide how wide the name is, so they are set before it is cut to
    // 170.
    name->setFontName("Arial");
    name->setString(User().szNickName);
    ComMethod::CutTTFWidth(name, 170);
}

void VK_QvSetLayer::AddButtons() {
    constexpr int kLogOutCaption = 7;
    Node* root = m_pRoot.get();
    ui::Button* logOut = CreateDialogButton(ButtonColor::Yellow, kLogOutCaption, [this] { onBtnLogout(); });
    logOut->setName("BtnLogout");
    logOut->setZoomScale(0.08f);
    PutInto(root, "Node_LoginOut", logOut);
    // Takes both the user's flag and a page named by the server; if one is lacking, the button
    // isn't made at all.
    if (HasFlag(UserFlag::kMayDeleteAccount) && !VK_LogicLayer::m_LobbyInfo.strMenuPage.empty())
        PutAt(root,
              CreateButton("VK_set_btn_delete.png", "BtnDelete", [this] { onBtnDelete(); }, {.zoom = 0.08f}),
              {-357, -240});
    PutAt(root, CreateButton("VK_set_clear.png", "BtnClean", [this] { onBtnClean(); }), {357, -240});
}

void VK_QvSetLayer::RefreshMusicSoundBtn() {
    ShowSwitch(*m_pRoot.get(), "Music", 168, GameViewBase::m_GlobalInfo.m_bOpenMusic);
    ShowSwitch(*m_pRoot.get(), "Sound", 104, GameViewBase::m_GlobalInfo.m_bOpenSound);
}

void VK_QvSetLayer::onBtnMusic() {
    PlayClick();
    // Worked out before SwitchSound changes the state, so it holds the new value, and the lobby's
    // music starts only when that is on.
    const bool on = !GameViewBase::m_GlobalInfo.m_bOpenMusic;
    SwitchSound({.music = on});
    RefreshMusicSoundBtn();
    if (on) GameSound::shareGameSound()->PlayerLobbyMusic();
}

void VK_QvSetLayer::onBtnSound() {
    PlayClick();
    SwitchSound({.effects = !GameViewBase::m_GlobalInfo.m_bOpenSound});
    RefreshMusicSoundBtn();
}

// Who leaves without a second password may never get back to his account.
void VK_QvSetLayer::onBtnLogout() {
    constexpr int kFacebook = 1, kPasswordFirstText = 124, kPasswordNeededText = 125;
    PlayClick();
    // Any one of three things leads straight to the log-out: the account isn't marked for
    // protection, the last login was by Facebook, or there is a second password already.
    if (!HasFlag(UserFlag::kProtectsAccount) || VK_LogicLayer::m_UserLoginInfo.iLastLoginType == kFacebook ||
        HasFlag(UserFlag::kHasSecondPassword))
        return LogOutEverywhere();
    const Click protect = [this] { onBtnPassword(); };
    // This question gets no function for the other answer, so it offers no way to the log-out. The
    // one below does: refusing the password there logs the player out.
    if (IsOn(GameSwitch::kNoFacebookLogin)) return Ask(this, g_szBaseText[kPasswordNeededText], protect);
    Ask(this, g_szBaseText[kPasswordFirstText], protect, [] { LogOutEverywhere(); });
}

void VK_QvSetLayer::onBtnDelete() {
    // Closes first, so that this window isn't in the way of what the lobby does next; nothing of
    // it is used afterwards. Without a running lobby the tap only closes the window.
    CloseWindow(this);
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->CallBackMeunEvent(VK_QvLobbyMenu::kDeleteAccount);
}

void VK_QvSetLayer::onBtnClean() {
    GameSound::shareGameSound()->PlaySoundFile("button");
    LogLobbyUse(kUseCleaning);
    // As a child of this window it goes away together with it; the order 10 puts it above the
    // parts with lower ones.
    addChild(CacheCleanLayer::create(), 10);
}
