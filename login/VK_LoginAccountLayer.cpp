#include "login/VK_LoginAccountLayer.h"

#include "app/Dialogs.h"
#include "app/GameSceneBase.h"
#include "common/ComMethod.h"
#include "common/DialogButton.h"
#include "common/pieces/Buttons.h"
#include "framework/FormatText.h"
#include "framework/Text.h"
#include "login/AccountWidgets.h"
#include "login/VK_LoginAccountDownList.h"

namespace {

constexpr int kMostCharacters = 16;
constexpr float kBoxX = -117;

std::vector<AccountInfo>& Saved() { return VK_LoginAccountMainLayer::m_vcLocalAccountInfo; }

ui::Button* AddPictureButton(Node* parent, const std::string& name, const std::string& picture,
                             const Vec2& place, std::function<void()> onClick) {
    auto* button = ui::Button::create(picture, "", "", ui::TextureResType::Plist);
    button->setName(name);
    button->setPosition(place);
    button->addClickEventListener([onClick = std::move(onClick)](Ref*) { onClick(); });
    parent->addChild(button);
    return button;
}

}  // namespace

void VK_LoginAccountLayer::onEnter() {
    AddPlist("VK_IDlogin_res.plist");
    PZGameLayer::onEnter();
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);

    Node* frame = AddAccountFrame(this, "VK_ID_title.png", 0, [this] { CloseWindow(); });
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
    m_pListButton =
        AddPictureButton(box, "BtnList", "VK_sjbd_arrow.png", m_pAccountID->getPosition() + Vec2{160, 0},
                         [this] { ShowList(!m_pList->isVisible()); });

    m_pList = VK_LoginAccountDownList::create([this](int row) { ChooseAccount(row); },
                                              [this](int row) { AskToForget(row); });
    m_pList->setPosition({59, 52});
    m_pList->setVisible(false);
    frame->addChild(m_pList, kAboveAll);
}

void VK_LoginAccountLayer::AddPasswordRow(Node* frame) {
    constexpr int kCaption = 58, kHint = 59;
    Node* box = AddInputRow(frame, g_szBaseText[kCaption], {kBoxX, 0});
    m_pPassword = AddRowInput(box, RowInput::Password, g_szBaseText[kHint], kMostCharacters);

    m_pEye = ui::ImageView::create("VK_btn_invisible.png", ui::TextureResType::Plist);
    m_pEye->setName("Eye");
    m_pEye->setPosition({325, 25});
    m_pEye->setTouchEnabled(true);
    m_pEye->addClickEventListener([this](Ref*) {
        PlayClick();
        ShowPassword(!m_bPasswordShown);
    });
    box->addChild(m_pEye);

    AddPictureButton(box, "BtnForgotten", "VK_loading_wjmm.png", {327, -25}, [this] { FindPassword(); });
}

void VK_LoginAccountLayer::AddLoginButton(Node* frame) {
    constexpr int kLogIn = 3;
    ui::Button* button = CreateDialogButton(ButtonColor::Green, kLogIn, [this] {
        PlayClick();
        LogIn(m_pAccountID->getText(), m_pPassword->getText());
    });
    button->setScale(0.9f);
    button->setZoomScale(0.02f);
    button->setPosition({0, -126});
    frame->addChild(button);
}

std::string VK_LoginAccountLayer::AccountID() const { return m_pAccountID->getText(); }

void VK_LoginAccountLayer::OnRefused(const RequestResult& result) {
    const auto askForCode = [this] {
        GameSceneBase::CloseMsgBox();
        m_pCallBack->CallBackShowLayer(VK_LoginAccountMainLayer::kCodePage, m_pAccountID->getText(),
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
