// The third page: how the choices reach the server, and what takes a card.
#include <algorithm>

#include "app/Dialogs.h"
#include "common/BaseCommUI.h"
#include "common/ComMethod.h"
#include "common/LobbyTexts.h"
#include "common/messages/RunBlocking.h"
#include "common/messages/VK_QvLobbyWordTips.h"
#include "common/pieces/Buttons.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/main/ProfileParts.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/VK_QvLobbyMyDetails.h"
#include "lobby/main/VK_QvLobbyMyDetailsChangeNick.h"

namespace {

bool UsesUpload() { return User().iHeadImgState == 1; }

bool HasChinese(const std::string& text) {
    return std::ranges::any_of(BaseCommUI::splitUTF8Letter(text), BaseCommUI::isChinese);
}

}  // namespace

void VK_QvLobbyMyDetails::onBtnSave() {
    PlayClick();
    const std::string remark = TypedRemark();
    if (remark != User().szSignature && HasChinese(remark)) {
        VK_QvLobbyWordTips::sharedGameWordTips()->ShowGameWordTips(
            VK_QvGameText::g_szGameText[kTextNoChinese], this, 2, ScreenMiddle());
        return;
    }
    const bool hasOtherFacts = HasOtherFacts();
    if (m_iFrame != FrameInUse()) return SendFrame(hasOtherFacts);
    if (hasOtherFacts) return SendFacts();
    FinishSaving();
}

bool VK_QvLobbyMyDetails::HasOtherFacts() const {
    const UserInfoDef& user = User();
    return TypedRemark() != user.szSignature || m_iHead != user.iShowID || m_iSex != user.iSex ||
           m_bCustomHead != UsesUpload();
}

void VK_QvLobbyMyDetails::SendFrame(bool factsToo) {
    enum Use { kTakeOff, kWear };
    const int frame = m_iFrame ? m_iFrame : FrameInUse();
    const Use use = m_iFrame ? kWear : kTakeOff;
    const auto send = [frame, use] {
        return VK_LogicLayer::shareLogicLayer()->SendUserUsedPropReq(frame, use);
    };
    const auto goOn = [this, factsToo] { factsToo ? SendFacts() : FinishSaving(); };
    RunBlocking(this, send, goOn, [this, factsToo](const RequestResult& refusal) {
        if (!factsToo || refusal.code == kLoginExpired) return false;
        m_strFrameRefusal = refusal.text;
        SendFacts();
        return true;
    });
}

void VK_QvLobbyMyDetails::SendFacts() {
    ShowWaiting(this);
    std::string remark = TypedRemark();
    if (ComMethod::Trim(remark).empty()) remark.clear();
    const int switchUpload = m_bCustomHead != UsesUpload();
    const WebMsgResult result = VK_LogicLayer::shareLogicLayer()->SendNewSetUserInfo(
        User().szNickName, m_iSex, m_iHead, {}, remark, switchUpload, this);
    if (!result.Ok()) HandleSaved(result.code, result.text);
}

void VK_QvLobbyMyDetails::HandleSaved(int result, const std::string& text) {
    const std::string frameRefusal = std::exchange(m_strFrameRefusal, {});
    if (result != 0) return ShowRefusal(this, {result, text});
    User().iHeadImgState = m_bCustomHead;
    ShowRefusal(this, {1, frameRefusal});  // without a text it only closes the waiting box
    FinishSaving();
}

void VK_QvLobbyMyDetails::FinishSaving() {
    CallBackRefreshUserInfo();
    OnShowType(kTotalInfo);
}

// --- what takes a card

void VK_QvLobbyMyDetails::CallBackChangeName() {
    constexpr int kTooSoonText = 668;
    if (User().iNickChangeState > VK_LogicLayer::GetServerTime())
        return Tell(this, kTooSoonText, kMsgTell, 1);
    addChild(VK_QvLobbyMyDetailsChangeNick::create(this), 100);
}

void VK_QvLobbyMyDetails::CallBackChangeHead() {
    constexpr int kTitle = 667, kInTheGame = 1;
    const std::string& page = VK_LogicLayer::m_LobbyInfo.strHeadPage;
    VK_QvLobbyLayer* lobby = VK_QvLobbyLayer::sharedLobbyLayer();
    if (page.empty() || !lobby) return;
    PlayClick();
    VK_QvLobbyLayer::ShowWebView(page, lobby, VK_QvGameText::g_szGameText[kTitle], 0, 0, kInTheGame, nullptr);
}

// What else he has chosen or typed stays.
void VK_QvLobbyMyDetails::CallBackChangeHeadSuc() {
    ShowUserIcoSexNickName();
    if (!m_pRoot || m_iPage != kEditPage) return;
    m_bCustomHead = UsesUpload();
    ShowHeads();
    ShowChosen();
}

// So it does here. With nothing else to save he is done with this page.
void VK_QvLobbyMyDetails::CallBackChangeNameSuc() {
    const bool hasMoreToSave =
        m_pRoot && m_iPage == kEditPage && (HasOtherFacts() || m_iFrame != FrameInUse());
    hasMoreToSave ? ShowChosen() : OnShowType(kTotalInfo);
}
