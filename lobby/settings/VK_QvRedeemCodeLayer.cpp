/*
 * Takes a code from the player, sends it and shows the coins it brings. onBtnConfirm hands the
 * trimmed text to RunBlocking, whose second function leads to ShowAward. The award gets this
 * window as its listener, and CallBackGetAward passes the news on to the opener. The window
 * therefore has to live on, with its frame hidden, until that call has come.
 */
#include "lobby/settings/VK_QvRedeemCodeLayer.h"

#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/DialogButton.h"
#include "common/award/AwardKind.h"
#include "common/award/Comm_AniAwardMoney.h"
#include "common/messages/RunBlocking.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/TextFields.h"

void VK_QvRedeemCodeLayer::onEnter() {
    constexpr int kWhereCodesAreText = 27, kSendCodeCaption = 4;
    PZGameLayer::onEnter();
    AddPlist("comm_msg_box_res.plist");
    PlayWindowSound(true);
    m_pShade = AddModalMask(this);
    Node* frame = AddLobbyFrame(this, "VK_dh_title.png", kSmallFrame, [this] { onBtnCancel(); });
    m_pFrame = frame;
    float y = 92;
    // Each piece of the text gets its own line, 34 below the one before: 92, 58, 24. A fourth at
    // -10 would run into the input box, whose upper edge is at -25 + 41 = 16.
    for (const std::string& line : CutString(LobbyText(kWhereCodesAreText), "!@")) {
        AddText(frame, line, {28, {248, 119, 117}}, {0, y});
        y -= 34;
    }
    AddInput();
    PutAt(frame, CreateDialogButton(ButtonColor::Yellow, kSendCodeCaption, [this] { onBtnConfirm(); }),
          {0, -140});
    ComMethod::DoPopAni(frame, 0.75f, true);
}

void VK_QvRedeemCodeLayer::AddInput() {
    constexpr int kYourCodeText = 28;
    Node* box = AddStretched(m_pFrame.get(), "VK_tc_bg.png", {506, 82}, {0, -25});
    const FieldLook look{
        .area = {380, 60}, .hintColor = {218, 77, 100, 200}, .textColor = {255, 214, 89, 250}};
    m_pInput = PutAt(box, CreateTextField(LobbyText(kYourCodeText), look), MiddleOf(*box));
}

void VK_QvRedeemCodeLayer::onBtnCancel() {
    // Ends the typing first, so that the keyboard doesn't outlast the window.
    m_pInput->detachWithIME();
    CloseWindow(this);
}

void VK_QvRedeemCodeLayer::onBtnConfirm() {
    m_pInput->detachWithIME();
    PlayClick();
    const std::string code = Trim(m_pInput->getString());
    // Nothing typed, or only blanks: the window stays as it is and nothing is sent.
    if (code.empty()) return;
    // Both functions share this number: the first writes it and the second reads it. The shared
    // pointer keeps it alive after onBtnConfirm has returned.
    const auto coins = std::make_shared<int64_t>(0);
    RunBlocking(
        this, [code, coins] { return Logic().SendChangCode(code, *coins); },
        [this, coins] { ShowAward(*coins); });
}

void VK_QvRedeemCodeLayer::ShowAward(int64_t coins) {
    auto* award = make<Comm_AniAwardMoney>();
    award->initAnidAwardMoney(kAwardForCode, coins, this);
    PutAt(this, award, ScreenMiddle(), 100);
    // Hidden and not removed, since the award is a child of this window and still has to call it
    // back.
    m_pFrame->setVisible(false);
    m_pShade->setVisible(false);
}

void VK_QvRedeemCodeLayer::CallBackGetAward(int kind, int64_t amount) {
    // The opener hears of it while the window still exists; the removal then takes the award
    // along.
    m_pOpener.Call(&IGameBaseCallBack::CallBackGetAward, kind, amount);
    RemoveSoon(this);
}
