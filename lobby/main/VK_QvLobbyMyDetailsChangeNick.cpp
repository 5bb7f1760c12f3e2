#include "lobby/main/VK_QvLobbyMyDetailsChangeNick.h"

#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/DialogButton.h"
#include "common/LobbyTexts.h"
#include "common/PropId.h"
#include "common/messages/RunBlocking.h"
#include "common/pieces/Pieces.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/WebMsgType.h"
#include "lobby/main/ProfileParts.h"
#include "lobby/main/VK_QvLobbyMyDetails.h"

namespace {

constexpr int kTypeAName = 670, kSameName = 671, kNotAllowed = 672;  // lobby texts

// The lobby text that says what is wrong with a name, or 0.
int JudgeName(const std::string& typed) {
    const std::string name = ComMethod::trimWhitespace(typed);
    if (name.empty()) return kTypeAName;
    if (name == VK_LogicLayer::m_UserInfo.szNickName) return kSameName;
    return ComMethod::isAllowedString(name) ? 0 : kNotAllowed;
}

}  // namespace

void VK_QvLobbyMyDetailsChangeNick::onEnter() {
    PZGameLayer::onEnter();
    Node* root = AddScene(this, "csd/VornHallMyDetailChangeNick.csb", 100);
    CoverScreen(root, "Image_mask");
    AddTitle(root);
    OnCross(root, [this] { onBtnClose(); });
    if (Node* box = FindPart(root, "Image_InputBg_1")) AddInput(box);
    PutInto(root, "Node_Btn", CreateDialogButton(ButtonColor::Green, kCaptionOk, [this] { onBtnSure(); }));
}

void VK_QvLobbyMyDetailsChangeNick::AddTitle(Node* root) {
    constexpr int kTitle = 669;
    constexpr float kSize = 36, kSlant = 12;
    const std::string& text = VK_QvGameText::g_szGameText[kTitle];
    Node* title = Node::create();
    title->setSkewX(kSlant);
    AddText(title, text, {kSize, {219, 40, 95}, kBold}, {0, -1})->enableShadow({109, 30, 49, 255}, {0, -3});
    AddText(title, text, {kSize, {255, 254, 132}, kDemi}, {0, 2});
    PutInto(root, "Node_Tittle", title);
}

void VK_QvLobbyMyDetailsChangeNick::AddInput(Node* box) {
    constexpr int kMostBytes = 63;
    m_pInput = make<ui::EditBox>(Size{540, 50});
    m_pInput->setName("InputName");
    m_pInput->setFont("Arial", 26);
    m_pInput->setFontColor({215, 107, 108, 255});
    m_pInput->setPlaceholderFontColor({175, 47, 80, 255});
    m_pInput->setPlaceHolder(VK_QvGameText::g_szGameText[kTypeAName]);
    m_pInput->setInputMode(ui::EditBox::InputMode::SingleLine);
    m_pInput->setReturnType(ui::EditBox::ReturnType::Done);
    m_pInput->setMaxBytes(kMostBytes);
    box->removeAllChildren();
    PutAt(box, m_pInput.get(), MiddleOf(*box));
}

void VK_QvLobbyMyDetailsChangeNick::onBtnClose() { removeFromParent(); }

void VK_QvLobbyMyDetailsChangeNick::onBtnSure() {
    PlayClick();
    const std::string name = m_pInput ? m_pInput->getText() : std::string();
    if (const int fault = JudgeName(name)) return Tell(this, fault, kMsgTell, 1);
    ShowWaiting(this);
    const UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    const WebMsgResult result = VK_LogicLayer::shareLogicLayer()->SendNewSetUserInfo(
        name, user.iSex, user.iShowID, {}, user.szSignature, 0, this);
    if (!result.Ok()) ShowRefusal(this, result);
}

void VK_QvLobbyMyDetailsChangeNick::CallBackHandleWebMsg(int type, int result, const std::string& text) {
    constexpr int kChanged = 678, kMinute = 60;
    if (type != kWebNewSetUserInfo || !isRunning()) return;
    if (result != 0) return ShowRefusal(this, {result, text});
    VK_LogicLayer::shareLogicLayer()->AddPropNum(kPropNameCard, -1);
    VK_LogicLayer::m_UserInfo.iNickChangeState = AddAmount(
        VK_LogicLayer::GetServerTime(), int64_t{VK_LogicLayer::m_LobbyInfo.iNickChangeValue} * kMinute);
    Say(this, VK_QvGameText::g_szGameText[kChanged], [this] { onBtnClose(); });
    m_pProfile->CallBackRefreshUserInfo();
    m_pProfile->CallBackChangeNameSuc();
}
