#include "login/VK_QvPhoneBindLayer.h"

#include "common/BaseText.h"
#include "common/ComMethod.h"
#include "common/DialogButton.h"
#include "common/LobbyTexts.h"
#include "framework/ModalMask.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "login/AccountWidgets.h"
#include "login/VK_QvSafeCenterManageLayer.h"

namespace {

// Base texts.
enum PhoneText {
    kNumber = 73,
    kCode = 74,
    kNumberHint = 75,
    kCodeHint = 76,
    kBadNumber = 77,
    kNoCode = 78,
};

void CloseKeyboard() {
    if (ui::InputWidget* field = ui::Keyboard::current()) field->closeKeyboard();
}

}  // namespace

void VK_QvPhoneBindLayer::onEnter() {
    const bool isFirst = VK_LogicLayer::m_UserInfo.szBindPhone.empty();
    PZGameLayer::onEnter();
    AddModalMask(this);
    m_pFrame = AddAccountFrame(this, isFirst ? "VK_sjbd_title.png" : "VK_sjxg_title.png", kSmallFrame,
                               [this] { OnBtnClose(); });
    ShowStep(isFirst ? kFirstPhone : kOldPhone);
    ComMethod::DoPopAni(m_pFrame, 0.75f, true);
}

void VK_QvPhoneBindLayer::ShowStep(Step step) {
    const int mostDigits = step == kFirstPhone ? 13 : 15;
    const UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    m_step = step;
    if (m_pRows) m_pRows->removeFromParent();
    m_pRows = AddGroup(m_pFrame);

    constexpr Vec2 kNumberPlace{-117, 80};
    if (step == kOldPhone) {
        m_pNumber = nullptr;
        AddTextRow(m_pRows, g_szBaseText[kNumber], kNumberPlace,
                   ComMethod::EncryptionSafeInformation(user.szBindPhone, false));
    } else {
        Node* box = AddInputRow(m_pRows, g_szBaseText[kNumber], kNumberPlace);
        m_pNumber = AddRowDigits(box, g_szBaseText[kNumberHint], mostDigits);
    }
    AddCodeRow({-117, 15});
    if (step == kFirstPhone) AddRewardLine(m_pRows, user.iPhoneBindAward, {0, -45});

    ui::Button* submit = CreateDialogButton(ButtonColor::Green, kCaptionOk, [this] { OnBtnSubmit(); });
    submit->setZoomScale(0.02f);
    PutAt(m_pRows, submit, {0, -125})->setScale(0.9f);
}

void VK_QvPhoneBindLayer::AddCodeRow(const Vec2& place) {
    constexpr float kBoxWidth = 212, kGap = 75;
    constexpr int kDigits = 4;
    Node* box = AddInputRow(m_pRows, g_szBaseText[kCode], place, kBoxWidth);
    m_pCode = AddRowDigits(box, g_szBaseText[kCodeHint], kDigits);
    m_pGetCode =
        PutAt(m_pRows, CodeButton::create([this] { OnBtnGetCode(); }), place + Vec2(kBoxWidth + kGap, 0));
}

void VK_QvPhoneBindLayer::OnBtnClose() {
    CloseKeyboard();
    m_center.removeFromParent();
}

std::string VK_QvPhoneBindLayer::ReadNumber() {
    constexpr size_t kFewestDigits = 6;
    if (!m_pNumber) return VK_LogicLayer::m_UserInfo.szBindPhone;
    if (m_pNumber->getString().size() >= kFewestDigits) return m_pNumber->getString();
    Say(this, g_szBaseText[kBadNumber]);
    return {};
}

void VK_QvPhoneBindLayer::OnBtnGetCode() {
    constexpr int kRestSeconds = 30;
    CloseKeyboard();
    const std::string number = ReadNumber();
    if (number.empty()) return;
    const auto rest = [this](bool isSent) {
        if (isSent) m_pGetCode->Rest(kRestSeconds);
    };
    RequestCode(this, m_step, number, rest, [this] { OnBtnClose(); });
}

void VK_QvPhoneBindLayer::OnBtnSubmit() {
    CloseKeyboard();
    const std::string number = ReadNumber();
    if (number.empty()) return;
    const std::string code = m_pCode->getString();
    if (code.empty()) return Say(this, g_szBaseText[kNoCode]);
    RunAccountRequest(
        this, [this, number, code] { return Submit(number, code); }, [this] { FinishStep(); },
        [this](const RequestResult& result) { return ShowRefusal(result); });
}

WebMsgResult VK_QvPhoneBindLayer::Submit(const std::string& number, const std::string& code) const {
    VK_LogicLayer& logic = *VK_LogicLayer::shareLogicLayer();
    if (m_step == kOldPhone) return logic.SendOldPhoneCheck(m_step, number, code);
    int64_t award = 0, money = 0;  // the centre gives the award
    return logic.SendPhoneBind(m_step, number, code, award, money);
}

void VK_QvPhoneBindLayer::FinishStep() {
    using Task = VK_QvSafeCenterManageLayer::Task;
    switch (m_step) {
        case kFirstPhone: return ShowBindSuccLayer();
        case kOldPhone: return ShowStep(kNewPhone);
        case kNewPhone: return m_center.CallBackCenterCloseLayer(Task::PhoneChanged);
    }
}

bool VK_QvPhoneBindLayer::ShowRefusal(const RequestResult& result) {
    if (result.code != kPhoneRefusedForGood) return false;
    Say(this, result.text, [this] { OnBtnClose(); });
    return true;
}

void VK_QvPhoneBindLayer::ShowBindSuccLayer() {
    constexpr int kIsBound = 480, kYourPhone = 481, kNote = 96;
    m_center.AwaitReward();
    m_pFrame->setVisible(false);
    const AccountSuccess success{.title = kIsBound,
                                 .caption = kYourPhone,
                                 .value = VK_LogicLayer::m_UserInfo.szBindPhone,
                                 .note = kNote};
    AddSuccessPanel(this, success, [this] {
        m_center.CallBackCenterCloseLayer(VK_QvSafeCenterManageLayer::Task::PhoneBound);
    });
}
