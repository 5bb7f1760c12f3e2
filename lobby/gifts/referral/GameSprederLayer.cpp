/*
 * Shows the player's code and what it has earned him, and lets him share it, collect the earnings
 * or enter another player's code. onEnter fills the panel from the user data and the lobby's
 * settings and connects the buttons by name. Fresh user data is asked for through the web message
 * interface; the reply reaches CallBackHandleWebMsg, which updates the amounts and tells the host
 * to refresh the money. m_bTriedBinding links opening and closing: once set, it holds back the
 * refresh on entry and makes OnBtnClose run the next lobby action.
 */
#include "lobby/gifts/referral/GameSprederLayer.h"

#include "app/Dialogs.h"
#include "common/MoneyText.h"
#include "common/ShareKind.h"
#include "common/award/AwardKind.h"
#include "common/award/Comm_AniAwardMoney.h"
#include "common/messages/RunBlocking.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "framework/Text.h"
#include "lobby/gifts/referral/QvInviteCodeLayer.h"
#include "lobby/gifts/referral/QvSpreaderFBLoginLayer.h"
#include "lobby/gifts/referral/QvSpreaderInviteLayer.h"
#include "lobby/gifts/referrer/Invitations.h"
#include "lobby/gifts/referrer/WriteReferrer.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/WebMsgType.h"
#include "lobby/main/LobbyAction.h"
#include "lobby/main/RunningLobby.h"
#include "platform/ShareTarget.h"

constexpr const char* kWriteButton = "Button_VK";

void GameSprederLayer::onEnter() {
    constexpr int kGiveCodeText = 377, kEachEarnsText = 378;
    PZGameLayer::onEnter();
    // Must precede the refresh request below, whose reply arrives through this interface; onExit
    // takes it back.
    Logic().setWebMsgInterface(this);
    AddSheets(this, {"XKVZ_lobby_yqyl.plist", "XKVZ_lobby_yqyl_word.plist", "VK_kefu_res.plist",
                     "VK_lobby_ui.plist", "XKVZ_friend_res.plist", "comm_msg_box_word.plist",
                     "VK_lb_player_info.plist", "VK_lobby_room.plist", "VK_lobby_kuang_commmon.plist",
                     "VK_loading_ui.plist"});
    AddModalMask(this);
    Node* root = AddScene(this, "csd/LobbySpreaderMainNode.csb");
    m_pPanel = FindPart(root, "Image_1");
    for (const char* name : {"Text_player_num", "Text_all_rp_num", "Text_code"})
        if (auto* text = FindPart<ui::Text>(m_pPanel, name)) text->setFontName("Arial");
    SetText(m_pPanel, "Text_code", Amount(User().iUserID, kDigits));
    ShowAmounts();
    // Has to run before Text_info_2 is set, because it adds up m_llTaskAwards, which is printed
    // there.
    ReadTasks();
    SetText(m_pPanel, "Text_info_1", LobbyText(kGiveCodeText));
    SetText(m_pPanel, "Text_info_2", FormatText(LobbyText(kEachEarnsText), m_llTaskAwards));
    ConnectButtons();
    ShowWriteButton();
    GrowFrom(root, 0.45f);

    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->PayKeptBonus();  // the replies tell his whole balance
    // Must come before the check of m_bTriedBinding, which it sets. An empty code leaves the flag
    // unset, so the refresh is still sent.
    if (m_iBindMode == 1) AutoBindCode(m_strBindCode);
    // After a code the refreshed coins would hold its award before the player has taken it.
    if (!m_bTriedBinding) Logic().SendRefreshUserInfo(this);
}

void GameSprederLayer::onExit() {
    PZGameLayer::onExit();
    Logic().RemoveWebMsgInterface(this);
}

void GameSprederLayer::ReadTasks() {
    // Entries are split by "|" and have the form id:award. "1:500|2:800" gives two tasks and a
    // total of 1300; an entry without a colon gets an award of 0. The id relies on ToInt stopping
    // at the colon.
    for (const std::string& entry : CutString(VK_LogicLayer::m_LobbyInfo.strInviteAwards, "|")) {
        const size_t colon = entry.find(':');
        m_vcTask.push_back({ToInt(entry), colon == std::string::npos ? 0 : ToInt(entry.substr(colon + 1))});
        m_llTaskAwards += m_vcTask.back().iAward;
    }
}

void GameSprederLayer::ConnectButtons() {
    constexpr int kPageTitleText = 104;
    const auto showDetails = [] {
        VK_QvLobbyLayer::ShowWebView(VK_LogicLayer::m_LobbyInfo.strInvitePage, RunningLobby(),
                                     LobbyText(kPageTitleText), 0, 0, 1, nullptr);
    };
    const auto exchange = [] {
        if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->ShowAwardChangeLayer();
    };
    const struct {
        const char* name;
        Handler click;
        const char* caption = nullptr;
    } buttons[] = {
        {"Button_LQ", [this] { OnBtnGetYB(); }, "XK_btn_lv_lq.png"},
        {"Button_History", showDetails},
        {"Button_7", [this] { CopyInvitation(this); }, "XK_invite_btn_copy.png"},
        {"Button_1", [this] { OnBtnClose(); }},
        {"Button_DH", exchange, "XK_btn_lv_convert.png"},
        {"Button_Rule", [this] { CreateRulePlane(kMethodPage); }},
        {"Button_Task", [this] { CreateRulePlane(kTaskPage); }},
        {kWriteButton, [this] { OnBtnWriteCode(); }},
        {"Button_Message", [this] { OnBtnMessenger(); }},
        {"Button_Systorm", [this] { OnBtnSystem(); }},
        {"Button_Fb", [this] { OnBtnFacebook(); }},
    };
    for (const auto& button : buttons) {
        // The handlers are wrapped by WithClick here, so those in the table don't need to play the
        // click themselves. Only rows with a caption get a picture on the button.
        OnClick(m_pPanel, button.name, WithClick(button.click));
        if (button.caption) AddCaptionFrame(FindPart<ui::Widget>(m_pPanel, button.name), button.caption);
    }
}

void GameSprederLayer::ShowWriteButton() {
    Node* button = FindPart(m_pPanel, kWriteButton);
    if (!button) return;
    if (auto* pressed = dynamic_cast<ui::Button*>(button)) pressed->setZoomScale(0.02f);
    // The button needs both: no inviter is recorded yet, and the user's flag allows him to name
    // one.
    button->setVisible(User().iSpreaderID == 0 && HasFlag(UserFlag::kMayNameInviter));
    Node* place = FindPart(button, "BitmapFontLabel_1");
    if (!place) return;
    Label* coins = CreateDigits("XK_invite_entrance_num.fnt",
                                Amount(VK_LogicLayer::m_LobbyInfo.iInviteSwitch, kShort), {.kerning = -8});
    // The label from the scene only marks the spot. The digits take over its parent, position and
    // rotation, so it can be removed only after these have been read.
    PutAt(place->getParent(), coins, place->getPosition())->setRotation(place->getRotation());
    place->removeFromParent();
}

void GameSprederLayer::RefreshRule3() {
    // Only ever hides the button; a player without an inviter keeps whatever ShowWriteButton has
    // decided.
    if (User().iSpreaderID >= 1) SetShown(m_pPanel, kWriteButton, false);
}

void GameSprederLayer::ShowAmounts() {
    SetText(m_pPanel, "BitmapFontLabel_3", Amount(User().iSpreadReward1, kDigits));
    SetText(m_pPanel, "Text_player_num", std::to_string(User().iSpreadReward2));
    SetText(m_pPanel, "Text_all_rp_num", Amount(User().iSpreadTotal, kShort));
}

void GameSprederLayer::CallBackHandleWebMsg(int type, int result, const std::string&) {
    // Failed replies and those of other kinds leave the amounts as they are.
    if (type != kWebRefreshUserInfo || result != 0) return;
    ShowAmounts();
    m_pHost.Call(&IGameBaseCallBack::CallBackRefreshMoney, 0);
}

// Who has earned nothing is shown how to.
void GameSprederLayer::OnBtnGetYB() {
    if (User().iSpreadReward1 < 1) return addChild(make<QvSpreaderInviteLayer>(this), 100);
    // The request fills this object and the second callback reads it. Both hold a share, so it
    // outlives this method.
    const auto award = std::make_shared<VK_LogicLayer::OtherAward>();
    RunBlocking(
        this, [award] { return Logic().SendGetOtherAwardReq(VK_LogicLayer::kOtherForInviting, *award); },
        [this, award] { ShowCollected(award->lottery); });
}

void GameSprederLayer::ShowCollected(int tickets) {
    auto* award = make<Comm_AniAwardMoney>();
    award->initAnidAwardMoney(kAwardTickets, tickets, m_pHost.get());
    PutAt(this, award, ScreenMiddle(), 100);
    // The user data is adjusted here without waiting for a refresh: with 120 to collect and 120
    // tickets paid, the open amount becomes 0 and the total grows by 120. Another tap on the
    // button then leads to the invitation window.
    User().iSpreadReward1 = 0;
    User().iSpreadTotal = AddAmount(User().iSpreadTotal, tickets);
    ShowAmounts();
}

void GameSprederLayer::OnBtnMessenger() {
    ShareInvitation({10, "", kShareInvitation, false, kShareByMessage}, m_pHost);
}
void GameSprederLayer::OnBtnSystem() {
    ShareInvitation({kTargetOtherApp, "", kShareInvitation, false, kShareByOtherApp}, m_pHost);
}
void GameSprederLayer::OnBtnFacebook() {
    ShareInvitation({kTargetSocial, "fb_share", kShareInvitation, true, kShareInvitation}, m_pHost);
}

void GameSprederLayer::OnBtnWriteCode() {
    // A nonzero value sends the player to the login prompt instead of the field for the code.
    if (User().iSpreadValue != 0) return addChild(make<QvSpreaderFBLoginLayer>(), 100);
    addChild(make<QvInviteCodeLayer>(m_pHost.get(), this), 100);
}

void GameSprederLayer::AutoBindCode(const std::string& code) {
    if (code.empty()) return;
    // Set before the code is read, so one that yields no referrer counts as tried too.
    m_bTriedBinding = true;
    const std::optional<int> referrer = ReadReferrerId(this, code);
    if (!referrer) return;
    WriteReferrer(this, *referrer, [this](int coins) {
        // This layer is also passed as the listener for the award, so that CallBackGetAward can
        // book it and ask for the refresh that onEnter held back.
        ShowReferrerAward(this, coins, this);
        RefreshRule3();
    });
}

void GameSprederLayer::CallBackGetAward(int type, int64_t amount) {
    // The host gets the award first; only then are the new balances requested, so they don't show
    // the coins ahead of it.
    m_pHost.Call(&IGameBaseCallBack::CallBackGetAward, type, amount);
    Logic().SendRefreshUserInfo(this);
}

void GameSprederLayer::OnBtnClose() {
    // Only a window that has tried a code on entry lets the lobby go on; one without simply
    // closes.
    if (m_bTriedBinding) RunLobbyAction(kActionNext);
    RemoveSoon(this);
}
