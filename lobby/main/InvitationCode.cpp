// The code that a link or a friend has given a new player.
#include "app/GameSceneBase.h"
#include "common/LobbyTexts.h"
#include "common/messages/GameMsgBox.h"
#include "common/messages/RunBlocking.h"
#include "framework/FormatText.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/hooks/PopActHooks.h"

namespace {

constexpr const char *kCode = "key_af_link_code", *kNoCode = "0", *kHandled = "null";
constexpr size_t kShortestCode = 5;

std::string StoredCode() {
    const std::string code = UserDefault::getInstance()->getStringForKey(kCode, kNoCode);
    log("key_af_link_code __%s", code.c_str());
    return code;
}

void MarkHandled() {
    UserDefault::getInstance()->setStringForKey(kCode, kHandled);
    UserDefault::getInstance()->flush();
    log("clear key_af_link_code");
}

}  // namespace

bool VK_QvLobbyLayer::BindStoredCode() {
    const std::string code = StoredCode();
    // A link into the small game, which comes among a new player's first steps.
    const bool mayLeadIntoGame =
        HasFlag(UserFlag::kIsNew) && !m_iIFLobbyEventAuto.contains(kActionFirstSmallGame);
    if (mayLeadIntoGame && CutString(code, "_").size() == 3) return false;
    if (code.size() >= kShortestCode) {
        AutoBindInvite(code);
        return true;
    }
    if (code == kNoCode) MarkHandled();
    return false;
}

void VK_QvLobbyLayer::OnAutoFirstLoginInvite() {
    if (!BindStoredCode()) ResumePopups();
}

// The link that has brought the player may lead into the small game. One that names who has invited him
// stays for the next time in the lobby.
void VK_QvLobbyLayer::OnAutoFirstLoginInToSmallGame() {
    const std::string code = StoredCode();
    const std::vector<std::string> parts = CutString(code, "_");
    if (code.size() < kShortestCode || parts.size() != 1) MarkHandled();
    const bool opens = parts.size() == 3 && ToInt(parts[2]) == kSmallGame &&
                       PopActHooks::smallGameButtonShows() && HasFlag(UserFlag::kSmallGame);
    if (opens)
        OnBtnLuaSmallGame(nullptr);
    else
        ResumePopups();
}

// A plain number is who has invited the player. Codes in two or three parts are for others.
void VK_QvLobbyLayer::AutoBindInvite(const std::string& code) {
    const std::vector<std::string> parts = SplitAtAny(code, "_");
    if (parts.size() != 1) {
        if (!code.empty()) MarkHandled();
        return ResumePopups();
    }
    PayKeptBonus();  // the reply tells the whole balance
    const auto award = std::make_shared<int>(0);
    const auto bind = [award, inviter = ToInt(parts[0])] {
        return VK_LogicLayer::shareLogicLayer()->SendWriteSpreaderIDReq(inviter, *award);
    };
    const auto isBound = [this, award] {
        MarkHandled();
        if (*award >= 1) return ShowAward(kAwardInvited, *award);
        const std::string text =
            FormatText(VK_QvGameText::g_szGameText[kTextInvitedBy], VK_LogicLayer::m_UserInfo.iSpreaderID);
        GameMsgBox::ShowUntilAnswered(text, kMsgTell, this, [this](Ref*) { CallBackBindSucsece(nullptr); });
    };
    // Without a word to the player, who hasn't typed the code. After a lost connection it's tried again.
    const auto isRefused = [this](const RequestResult& refusal) {
        if (!refusal.isLost) MarkHandled();
        GameSceneBase::CloseMsgBox();
        ResumePopups();
        return true;
    };
    RunBlocking(this, bind, isBound, isRefused);
}
