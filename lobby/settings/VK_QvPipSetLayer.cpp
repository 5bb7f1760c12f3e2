/*
 * Lets the player pick one of the modes for the small picture and acts on it at once. onEnter
 * builds the options, reads the stored mode and marks it. A tap goes to Choose, which updates the
 * mark, the stored value, the log, the opener and the platform, in that order. Both Choose and the
 * help dialog can lead to the device's request for permission.
 */
#include "lobby/settings/VK_QvPipSetLayer.h"

#include "app/Dialogs.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/ProfileParts.h"
#include "lobby/main/UsageLog.h"
#include "lobby/settings/VK_QvSetLayer.h"

namespace {

constexpr const char* kPipModeKey = "PipFlag_%d";

// The scene's parts count from 1 and the modes from 0, so mode 2 is "Image_3".
std::string OptionOf(int mode) { return FormatText("Image_%d", mode + 1); }

}  // namespace

VK_QvPipSetLayer::VK_QvPipSetLayer(VK_QvSetLayer* opener) : m_pOpener(opener) {}

int VK_QvPipSetLayer::StoredMode() {
    const int mode = UserDefault::getInstance()->getIntegerForKey(ForUser(kPipModeKey),
                                                                  VK_LogicLayer::m_LobbyInfo.iPipValue);
    // Both the stored number and the lobby's default may lie outside the range. Either way -1 or 4
    // becomes 0, so callers can rely on a mode that has an option.
    return mode >= 0 && mode < kModes ? mode : 0;
}

void VK_QvPipSetLayer::StoreMode(int mode) {
    UserDefault::getInstance()->setIntegerForKey(ForUser(kPipModeKey), mode);
    UserDefault::getInstance()->flush();
}

void VK_QvPipSetLayer::Report(Step step, int mode, int oldMode) {
    constexpr size_t kLongestVersion = 11;
    LogUse(kUseSmallPicture, step, 0, mode, oldMode,
           VK_LogicLayer::GetAndroSkdVersion().substr(0, kLongestVersion));
}

void VK_QvPipSetLayer::onEnter() {
    constexpr int kQuestionText = 602;  // the answers follow it
    PZGameLayer::onEnter();
    AddSheets(this, {"comm_msg_box_res.plist", "VK_lobby_set.plist", "VK_lobby_kuang_commmon.plist",
                     "VK_lobby_union.plist"});
    AddModalMask(this, 0);  // the scene file darkens the screen
    Node* root = AddScene(this, "csd/Lobby_Set_Frame_Pip.csb", 100);
    m_pRoot = root;
    OnCross(root, [this] { removeFromParent(); });
    SetText(root, "Text_11", LobbyText(kQuestionText));
    OnClick(root, "Image_btn_help", [this] { ShowHelp(); });
    for (int mode = 0; mode < kModes; ++mode) {
        // Text 602 is the question, so mode 0 takes 603 and mode 3 takes 606.
        SetText(FindPart(root, OptionOf(mode)), "Text_1", LobbyText(kQuestionText + 1 + mode));
        OnClick(root, OptionOf(mode), [this, mode] { Choose(mode); });
    }
    // MarkMode only reads m_iMode and m_pRoot, so both must be set by now. Going this way neither
    // stores nor reports anything.
    m_iMode = StoredMode();
    MarkMode();
}

void VK_QvPipSetLayer::MarkMode() {
    for (int mode = 0; mode < kModes; ++mode) {
        const Node* option = FindPart(m_pRoot.get(), OptionOf(mode));
        const bool isChosen = mode == m_iMode;
        SetShown(option, "Image_Mask", isChosen);
        SetShown(option, "Icon_gou", isChosen);
        if (auto* text = FindPart<ui::Text>(option, "Text_1"))
            text->setTextColor(isChosen ? Color4B(255, 212, 61, 255) : Color4B(255, 135, 144, 255));
    }
}

void VK_QvPipSetLayer::Choose(int mode) {
    // A tap on the marked option ends here, without a sound, a log entry or a new request for
    // permission.
    if (mode == m_iMode) return;
    PlayClick();
    // Sets the new mode before MarkMode reads it and keeps the old one for the report: going from
    // 1 to 3 reports mode 3 and old mode 1.
    const int oldMode = std::exchange(m_iMode, mode);
    MarkMode();
    StoreMode(mode);
    Report(kChanged, mode, oldMode);
    // The reference is weak and may be empty, as this window can also be open without the
    // settings.
    if (m_pOpener) m_pOpener->CallBackChangePipText(mode);
    // Mode 0 needs no permission. The mode is already stored here, and nothing waits for the
    // player's answer or takes the mode back.
    if (mode > 0 && !VK_LogicLayer::DeviceCanShowPipCommonCheck(kIsPermitted)) AskForPermission();
    Logic().SetPipFlagToJava(VK_LogicLayer::kPipInLobby);
}

void VK_QvPipSetLayer::ShowHelp() {
    constexpr int kNeedsPermissionText = 120;
    PlayClick();
    Report(kHelpShown, m_iMode);
    // Confirming makes two log entries, kHelpConfirmed here and kPermissionAsked in
    // AskForPermission; cancelling makes one.
    const Click confirm = [this] {
        Report(kHelpConfirmed, m_iMode);
        AskForPermission();
    };
    Ask(this, LobbyText(kNeedsPermissionText), confirm, [this] { Report(kHelpCancelled, m_iMode); });
}

void VK_QvPipSetLayer::AskForPermission() {
    Report(kPermissionAsked, m_iMode);
    // The same call that Choose uses as a question makes the request here, so its result is of no
    // interest.
    VK_LogicLayer::DeviceCanShowPipCommonCheck(kAskForPermission);
}
