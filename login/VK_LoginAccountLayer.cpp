#include "login/VK_LoginAccountLayer.h"

#include "app/GameSceneBase.h"
#include "common/ComMethod.h"
#include "common/DialogButton.h"
#include "common/LobbyTexts.h"
#include "framework/FormatText.h"
#include "framework/Text.h"
#include "login/AccountWidgets.h"
#include "login/VK_LoginAccountDownList.h"

namespace {

constexpr int kMostCharacters = 16;
constexpr float kBoxX = -117;

std::vector<AccountInfo>& Saved() { return VK_LoginAccountMainLayer::m_vcLocalAccountInfo; }

}  // namespace

void VK_LoginAccountLayer::onEnter() {
    AddPlist("VK_IDlogin_res.plist");
    PZGameLayer::onEnter();
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);

    Node* frame = AddAccountFrame(this, "VK_ID_title.png", kSmallFrame, [this] { CloseWindow(); });
    AddAccountRow(frame);
    AddPasswordRow(frame);
    AddLoginButton(frame);
    ShowSavedAccounts();
    ComMethod::DoPopAni(frame, 0.75f, true);
}

void VK_LoginAccountLayer::AddAccountRow(Node* frame) {
    constexpr int kCaption = 56, kHint = 57;
    constexpr int kAboveAll = 100;
    Node* box = AddInputRow(frame, g_szBaseText[kCaption], {kBoxX, 80});
    m_pAccountID = AddRowInput(box, RowInput::Number, g_szBaseText[kHint], kMostCharacters);
    const auto showOrHide = [this] { ShowList(!m_pList->isVisible()); };
    m_pListButton = PutAt(box, CreateButton("VK_sjbd_arrow.png", "BtnList", showOrHide, {.zoom = 0.1f}),
                          m_pAccountID->getPosition() + Vec2(160, 0));

    m_pList = VK_LoginAccountDownList::create([this](int row) { ChooseAccount(row); },
                                              [this](int row) { AskToForget(row); });
    PutAt(frame, m_pList, {59, 52}, kAboveAll)->setVisible(false);
}

void VK_LoginAccountLayer::AddPasswordRow(Node* frame) {
    constexpr int kCaption = 58, kHint = 59;
    Node* box = AddInputRow(frame, g_szBaseText[kCaption], {kBoxX, 0});
    m_pPassword = AddRowInput(box, RowInput::Password, g_szBaseText[kHint], kMostCharacters);

    m_pEye = AddTouchable(box, "VK_btn_invisible.png", "Eye", {325, 25},
                          WithClick([this] { ShowPassword(!m_bPasswordShown); }));
    const auto findPassword = [this] { FindPassword(); };
    PutAt(box, CreateButton("VK_loading_wjmm.png", "BtnForgotten", findPassword, {.zoom = 0.1f}), {327, -25});
}

void VK_LoginAccountLayer::AddLoginButton(Node* frame) {
    const auto logIn = WithClick([this] { LogIn(AccountID(), m_pPassword->getText()); });
    ui::Button* button = PutAt(frame, CreateDialogButton(ButtonColor::Green, kCaptionOk, logIn), {0, -126});
    button->setScale(0.9f);
    button->setZoomScale(0.02f);
}

std::string VK_LoginAccountLayer::AccountID() const { return Trim(m_pAccountID->getText()); }

void VK_LoginAccountLayer::OnRefused(const RequestResult& result) {
    const auto askForCode = [this] {
        GameSceneBase::CloseMsgBox();
        m_pCallBack->CallBackShowLayer(VK_LoginAccountMainLayer::kCodePage, AccountID(),
                                       m_pPassword->getText());
    };
    switch (result.code) {
        case kNeedsFacebook:
            return OfferOutsideLogin(
                this, result.text, [this] { LogInWithFacebook(); }, askForCode);
        case kNeedsLine:
            return OfferOutsideLogin(
                this, result.text, [this] { LogInWithLine(); }, askForCode);
        case kNeedsCode: return askForCode();
        default: VK_LoginAccountBaseLayer::OnRefused(result);
    }
}

void VK_LoginAccountLayer::ShowPassword(bool show) {
    using Flag = ui::EditBox::InputFlag;
    m_bPasswordShown = show;
    m_pEye->loadTexture(show ? "VK_btn_visible.png" : "VK_btn_invisible.png", ui::TextureResType::Plist);
    m_pPassword->setInputFlag(show ? Flag::InitialCapsSentence : Flag::Password);
}

// --- saved accounts

bool VK_LoginAccountLayer::onTouchBegan(Touch*, Event*) {
    ShowList(false);
    return true;
}

void VK_LoginAccountLayer::ShowList(bool show) {
    m_pList->setVisible(show);
    m_pListButton->setScaleY(show ? -1 : 1);
}

void VK_LoginAccountLayer::ShowSavedAccounts() {
    m_pList->Show(Saved());
    if (Saved().empty()) return;
    m_pAccountID->setText(Saved().front().szAccountID);
    m_pPassword->setText(Saved().front().szPassword);
}

void VK_LoginAccountLayer::ChooseAccount(int row) {
    std::rotate(Saved().begin(), Saved().begin() + row, Saved().begin() + row + 1);
    ShowSavedAccounts();
    ShowList(false);
}

void VK_LoginAccountLayer::AskToForget(int row) {
    constexpr int kForget = 60;
    const std::string id = Saved()[row].szAccountID;
    Ask(this, FormatText(g_szBaseText[kForget], id), [this, id] { ForgetAccount(id); });
}

void VK_LoginAccountLayer::ForgetAccount(const std::string& id) {
    const bool wasFirst = Saved().front().szAccountID == id;
    std::erase_if(Saved(), [&](const AccountInfo& account) { return account.szAccountID == id; });
    VK_LoginAccountMainLayer::SaveAccountInfo();
    m_pList->Show(Saved());
    if (!wasFirst) return;
    m_pAccountID->setText("");
    m_pPassword->setText("");
}

void VK_LoginAccountLayer::CallbackWebReturnParam(const std::string& param) {
    constexpr std::string_view kCommand = "change_pwd";
    constexpr size_t kValuesAt = kCommand.size() + 1;  // behind any separator
    if (!param.starts_with(kCommand) || param.size() <= kValuesAt) return;
    const std::vector<std::string> parts = CutString(std::string_view(param).substr(kValuesAt), "_");
    if (parts.size() != 2 || parts[0].empty() || parts[1].empty()) return;
    VK_LoginAccountMainLayer::AddAccountInfo({parts[0], parts[1], AccountInfo::kKeepType});
    ShowSavedAccounts();
}
