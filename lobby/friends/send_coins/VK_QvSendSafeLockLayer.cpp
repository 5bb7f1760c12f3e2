/*
 * Lets the player choose between lock off and three ways of being asked, and sends the choice on
 * confirmation. Build wires the buttons to RefreshStatus, which changes only this dialog's own
 * state and dots. onBtnConfirm compares that state with the user's stored one, and only a
 * difference leads to a request.
 */
#include "lobby/friends/send_coins/VK_QvSendSafeLockLayer.h"

using namespace sending;

void VK_QvSendSafeLockLayer::Build() {
    enum LockText {
        kTitleText = 635,
        kLockOffText = 637,
        kLockOnText = 638,
        kAskOnceText = 639,
        kAskAlwaysText = 640,
        kAskIfOddText = 641,
    };
    constexpr std::pair<const char*, int> kTexts[] = {
        {"Text_10", kTitleText},       {"Text_10_0_0", kLockOffText},     {"Text_10_0", kLockOnText},
        {"Text_10_0_1", kAskOnceText}, {"Text_10_0_1_0", kAskAlwaysText}, {"Text_10_0_1_0_0", kAskIfOddText}};
    constexpr std::pair<const char*, LockState> kChoices[] = {
        {"Btn_2", kLockOff}, {"Btn_3", kAskOnce}, {"Btn_4", kAskAlways}, {"Btn_5", kAskIfServerSays}};
    m_pScene = AddScene(this, "csd/VornHallMoneySafeLockLayer.csb");
    for (const auto& [name, text] : kTexts) SetText(m_pScene, name, LobbyText(text));
    ConnectCross(m_pScene, [this] { onBtnClose(); });
    ui::Button* confirm =
        CreateButton(kGreenButton, "BtnConfirmLock", Calls(this, &VK_QvSendSafeLockLayer::onBtnConfirm),
                     {.caption = ButtonText(kCaptionOk), .scale = 0.9f});
    PutInto(m_pScene, "Node_Btn", confirm);
    // Switching the lock on brings back the last asking mode: from kAskAlways to kLockOff and then
    // Btn_1 gives kAskAlways again.
    OnClick(m_pScene, "Btn_1", [this] { RefreshStatus(m_iLockedState); });
    for (const auto& [name, state] : kChoices)
        OnClick(m_pScene, name, [this, to = state] { RefreshStatus(to); });
    // This comes last, since it needs m_pScene and sets both state fields from the stored choice.
    RefreshStatus(User().iSendSafeLockState);
}

void VK_QvSendSafeLockLayer::RefreshStatus(int state) {
    // The range test relies on the order of LockState: asking modes start at kAskOnce and lie
    // below kLockOff.
    const bool isLocked = state >= kAskOnce && state < kLockOff;
    m_iState = state;
    if (isLocked) m_iLockedState = state;
    const std::pair<const char*, bool> parts[] = {{"Dot_1", isLocked},
                                                  {"Dot_2", state == kLockOff},
                                                  {"Dot_3", state == kAskOnce},
                                                  {"Dot_4", state == kAskAlways},
                                                  {"Dot_5", state == kAskIfServerSays},
                                                  {"Node_2", state != kLockOff}};
    for (const auto& [name, shown] : parts) SetShown(m_pScene, name, shown);
}

void VK_QvSendSafeLockLayer::onBtnConfirm() {
    if (m_iState == User().iSendSafeLockState) return onBtnClose();
    PlayClick();
    LogStep(kLockChanged, m_iState);
    // The state is copied into the job, so the request doesn't depend on the field afterwards.
    RunBlocking(
        this, [state = m_iState] { return WithText(Logic().SendMoneySafeLockReq(state)); },
        [this] { removeFromParent(); });
}
