// Sharing the game, and what the player gets for it.
#include <lua.hpp>
#include <memory>

#include "app/GameSceneBase.h"
#include "common/BaseText.h"
#include "common/LobbyTexts.h"
#include "common/ShareKind.h"
#include "common/messages/RunBlocking.h"
#include "common/pieces/Buttons.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/UsageLog.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/WebLinks.h"
#include "platform/OsApiBase.h"
#include "platform/ShareTarget.h"

namespace {

const LobbyInfoDef& Info() { return VK_LogicLayer::m_LobbyInfo; }
std::string ShareText() { return VK_QvGameText::g_szGameText[kTextOfShares]; }

bool IsByApp(int kind) { return kind == kShareByMessage || kind == kShareByOtherApp; }
bool IsPaid(int kind) { return kind == kShareSocial || IsByApp(kind); }
bool IsForScript(int kind) {
    return kind == kShareForScript || (kind >= kShareFirstScript && kind <= kShareLastScript);
}
// The player leaves the game for it.
bool LeavesGame(int kind) {
    return IsByApp(kind) || kind == kShareEventPage || kind == kShareLine || kind == kSharePicture ||
           kind == kShareFriendRoom;
}

bool IsAwardDue() { return Info().iShareAward >= 1 && HasFlag(UserFlag::kShareIsPaid); }

void StartShare(int kind, const std::string& text) {
    switch (kind) {
        case kShareEventPage:
        case kShareLine:
        case kShareFriendRoom:
            return Platform().GameShare(kTargetLine, {}, "Line_share", ShareText(),
                                        ShareLink(Info().strShareUrl, kind));
        case kSharePicture: return Platform().GameShare(kind, text, {}, {}, {});
        case 15:
        case kShareContact: return Platform().GameShare(kind, {}, text, {}, {});
        case kShareCreditSocial:
        case kShareWalletSocial:
            return Platform().GameShare(kTargetSocial, {}, "fb_share", ShareText(),
                                        ShareLink(Info().strShareUrl2, kind));
        case kShareCredit:
        case kShareWallet:
            return Platform().gameShareOneLink(kTargetOtherApp, "share", {},
                                               ShareLink(Info().strShareUrl2, kind),
                                               VK_LogicLayer::m_UserInfo.iUserID);
        case kShareByMessage:
            return Platform().GameShare(kTargetMessenger, "0", "html", {},
                                        ShortShareLink(Info().strShareUrl, kind));
        case kShareByOtherApp:
            return Platform().GameShare(kTargetOtherApp, {}, {}, {},
                                        ShortShareLink(Info().strShareUrl, kind));
    }
    const bool isPlainRelief = kind == kShareForRelief && !VK_LogicLayer::IFShowHFAndOtherCZ();
    Platform().GameShare(kTargetSocial, {}, "fb_share", ShareText(),
                         ShareLink(Info().strShareUrl, isPlainRelief ? kShareSocial : kind));
}

}  // namespace

void LobbyHost::CallBackShare(int kind, const std::string& text) {
    if (!Screen()->isRunning()) return;
    Platform().SetGameShareDeleget(this);
    m_iShareKind = kind;
    StartShare(kind, text);
    ShareHasBegun(kind);
}

void LobbyHost::SendShareLogReq(int platformType, int result, const std::string&) {
    constexpr int kDone = 1, kIsShared = 2;
    const int kind = m_iShareKind;
    const bool isDone = result == kDone;
    if (TellScript(kind, result, platformType)) return;
    m_iShareKind = 0;
    if (!isDone) {
        LogUse(kUseShareResult);
        return ShareHasFailed();
    }
    if (kind == kShareSlotWin) return LogLobbyUse(kUseShareOfWinResult, kIsShared, 0, 1);
    if (kind == kShareForRelief) {
        LogUse(kUseShareResult, kHasShared);
        if (!NeedsRelief()) return TellReliefLine();
        m_iReliefKind = 2;
        return NextFrameAlms(nullptr);
    }
    if (kind == kShareSocial || PaysAllShares()) LogUse(kUseShareResult, kHasShared);
    if (IsPaid(kind) || PaysAllShares()) GetShareAward();
}

// The server pays once. Only a lost connection leaves another try.
void LobbyHost::GetShareAward() {
    static constexpr int kPaid = 19;
    if (!IsAwardDue()) return;
    const auto award = std::make_shared<VK_LogicLayer::OtherAward>();
    const auto ask = [award] {
        return VK_LogicLayer::shareLogicLayer()->SendGetOtherAwardReq(VK_LogicLayer::kOtherForShare, *award);
    };
    const auto end = [this] {
        SetFlag(UserFlag::kShareIsPaid, false);
        ShareAwardIsOver();
    };
    const auto paid = [this, award, end] {
        ShowAward(kAwardThanks, award->coins);
        VK_QvLobbyLayer::m_iIFLobbyEventAuto.insert(kPaid);
        end();
    };
    RunBlocking(Screen(), ask, paid, [end](const RequestResult& refusal) {
        GameSceneBase::CloseMsgBox();
        if (!refusal.isLost) end();
        return true;
    });
}

void VK_QvLobbyLayer::OnBtnShare(Ref* sender) {
    constexpr const char* kName = "chooseShare";
    if (sender) PlayClick();
    if (!getChildByName(kName)) OpenWindow(windows::kShareChannels, {}, 100, kName);
    LogUse(kUseShare);
}

// There is no sign from the platform for these, so the way back counts as the end.
void VK_QvLobbyLayer::ShareHasBegun(int kind) {
    m_bSharePending = m_bSharePending || LeavesGame(kind);
    if (!IsByApp(kind)) return;
    if (kind == kShareByMessage) m_iMessageShareMark = 1;
    if (!IsAwardDue()) return;
    const Job confirm = kind == kShareByMessage ? Job([this](Ref*) { NextGetAwardMessage(nullptr); })
                                                : Job([this](Ref*) { NextGetAwardSys(nullptr); });
    GameSceneBase::ShowMsgBox(0, g_szBaseText[kLineWaitSeconds], kMsgStripCountdown, this, confirm, {}, 5);
}

void VK_QvLobbyLayer::NextGetAwardSys(Ref*) {
    if (IsPaid(m_iShareKind)) GetShareAward();
}

// Only if the player has really gone to the other application.
void VK_QvLobbyLayer::NextGetAwardMessage(Ref*) {
    m_iMessageShareMark = Platform().m_iMessageOpenResult;
    if (m_iMessageShareMark != 0) NextGetAwardSys(nullptr);
}

void VK_QvLobbyLayer::ShareAwardIsOver() {
    if (m_pBottomBar) m_pBottomBar->removeChildByName("pAni_Share");
}

bool VK_QvLobbyLayer::TellScript(int kind, int result, int platformType) {
    if (!IsForScript(kind)) return false;
    if (const int handler = GetScriptHandler(kShareHandler))
        ScriptHost::getInstance()->callHandler(handler, [=](lua_State* lua) {
            for (const int value : {kind, result, platformType}) lua_pushinteger(lua, value);
            return 3;
        });
    return true;
}

void VK_QvLobbyLayer::OnCallGetShareAward(Ref*) {
    if (IsByApp(m_iShareKind) && HasFlag(UserFlag::kPaysReturnFromShare) &&
        !m_iIFLobbyEventAuto.contains(kActionShare) && Info().iShareReturnSwitch >= 1)
        SendShareLogReq(m_iShareKind == kShareByMessage ? kTargetMessenger : kTargetOtherApp, 1, {});
}

void VK_QvLobbyLayer::CallBackShareSituation(int, const std::string& text) {
    constexpr int kPlainText = 8;
    Platform().SetGameShareDeleget(this);
    Platform().GameShare(kPlainText, text, "0", "0", "0");
}

void VK_QvLobbyLayer::OnInviteFriendRoom(const std::string& code) {
    VK_LogicLayer::m_iAutoInfoFriendModeRoomCode = ToInt(code);
}
