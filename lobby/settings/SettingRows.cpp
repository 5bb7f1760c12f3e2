// The rows of the settings: what they show, and where they lead.
#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/pieces/Pieces.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/AnswerText.h"
#include "lobby/main/ProfileParts.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/main/UsageLog.h"
#include "lobby/settings/VK_QvPipSetLayer.h"
#include "lobby/settings/VK_QvSetLayer.h"
#include "update/NewVersion.h"
#include "update/VK_QvGameUpVerInfoLayer.h"

namespace {

// ForUser turns these patterns into the keys under which a row counts as seen.
constexpr const char *kWebsiteSeen = "if_click_set_gw_btn_%d", *kPipSeen = "if_click_set_pip_btn_%d";
constexpr const char* kRowDot = "pRedPoint";
constexpr int kNotSetText = 94, kSetText = 95, kFirstPipModeText = 526;
constexpr Color3B kCaptionColor{248, 119, 117}, kValueColor{213, 63, 99};

// Both the row and its dot depend on this, so no dot can be due for a row that isn't offered.
bool OffersPip() {
    return IsOn(GameSwitch::kSmallPicture) &&
           VK_LogicLayer::DeviceCanShowPipCommonCheck(VK_QvPipSetLayer::kDeviceCan);
}

// The key keeps the dot away when the rows are next built, and the removal by name takes it off
// the row on show. The row may be null; the key is stored all the same.
void MarkRowSeen(Node* row, const char* key) {
    RememberSeen(ForUser(key).c_str());
    if (row) row->removeChildByName(kRowDot);
}

}  // namespace

// Fills the node of one row, whose origin is its middle.
class VK_QvSetLayer::Row {
public:
    Row(Node* node, const char* icon, const std::string& caption) : m_node(node) {
        PutAt(node, CreatePicture(icon), {-179, 0});
        m_caption = AddText(node, caption, {20, kCaptionColor, kRegular, kLeft}, {kCaptionX, 0});
        PutAt(node, CreatePicture("VK_set_jt.png"), {189, 0});
    }
    Node* GetNode() const { return m_node; }

    Label* AddValue(const std::string& text, const Color3B& color = kValueColor) {
        return AddText(m_node, text, {20, color, kRegular, kRight}, {kValueX, 0});
    }
    void AddValuePicture(const char* picture) {
        PutAt(m_node, CreatePicture(picture), {kValueX, 0})->setAnchorPoint(kRight);
    }
    // There is room for two lines: the one before moves up, and one before that goes.
    void AddLine(const std::string& text, const Color3B& color) {
        // With a bound phone, the number first goes below the caption, at -12, and the caption
        // moves up to 12. The change date then hides the caption, lifts the number to 12 and takes
        // -12 itself.
        if (m_lowerLine) {
            m_caption->setVisible(false);
            m_caption = m_lowerLine;
        }
        m_caption->setPositionY(12);
        m_lowerLine = AddText(m_node, text, {20, color, kRegular, kLeft}, {kCaptionX, -12});
    }
    void AddChangeDate(int time) {
        // Without a time above 0 no line is added, and the row keeps those it has.
        if (time > 0)
            AddLine(FormatText("last updated %s", ComMethod::TimeToString(time, ComMethod::kDayMonthYear)),
                    kValueColor);
    }
    void AddReward(int64_t coins) {
        if (coins < 1) return;
        Sprite* badge = PutAt(m_node, CreatePicture("VK_shop_dbjb.png"), {176, 6});
        badge->setScale(0.6f);
        const TextLook look = {.size = 24,
                               .color = {255, 250, 196},
                               .font = kDemi,
                               .outline = Color3B(231, 93, 32),
                               .outlineWidth = 1};
        AddText(badge, ComMethod::GetMonyString(coins), look, MiddleOf(*badge) + Vec2(12, 12))
            ->setRotation(40);
    }
    void AddDot(bool isDue) {
        // The name is what MarkRowSeen looks for.
        if (isDue) AddFrame(m_node, kRedDot, {194, 22}, {.scale = 0.9f, .name = kRowDot});
    }

private:
    static constexpr float kCaptionX = -151, kValueX = 172;

    // Plain pointers to nodes that the scene keeps alive. A Row passed by value shares the nodes
    // but has its own m_caption and m_lowerLine, so the lines of one row must all be added through
    // the same copy.
    Node* m_node;
    Label *m_caption, *m_lowerLine = nullptr;
};

// Uses the same tests that set the dots in AddRows, so whenever this is true some row there has a
// dot to explain it.
bool VK_QvSetLayer::CanShowSetRedPoint() {
    return CanShowGwRedPoint() || CanShowPipRedPoint() || CanShowUpdatePoint();
}

bool VK_QvSetLayer::CanShowGwRedPoint() {
    return HasFlag(UserFlag::kWebsite) && !HasSeen(ForUser(kWebsiteSeen).c_str());
}

bool VK_QvSetLayer::CanShowPipRedPoint() { return OffersPip() && !HasSeen(ForUser(kPipSeen).c_str()); }

// Unlike the other two this has no seen mark: the dot stays due for as long as a newer version is
// known.
bool VK_QvSetLayer::CanShowUpdatePoint() { return HasNewerVersion(); }

// --- what the rows show. They fill two columns from the top.

void VK_QvSetLayer::AddRows() {
    constexpr int kPasswordText = 589, kPhoneText = 590;
    int count = 0;
    const auto add = [&](const char* name, const char* icon, const std::string& caption,
                         void (VK_QvSetLayer::*click)()) {
        const int column = count % 2, line = count / 2;
        ++count;
        Node* node =
            AddGroup(m_pRoot.get(), {static_cast<float>(column * 430 - 215), static_cast<float>(line * -81)});
        node->setName(name);
        // `click` is captured by value because the handler runs long after `add` has returned.
        const Handler open = WithClick([this, click] { (this->*click)(); });
        ui::ImageView* background = AddTouchable(node, "VK_set_bg_5.png", {}, {}, open);
        background->setScale9Enabled(true);
        background->setContentSize({418, 70});
        return Row(node, icon, caption);
    };
    if (HasFlag(UserFlag::kProtectsAccount)) {
        FillPasswordRow(
            add("RowPassword", "VK_set_key.png", LobbyText(kPasswordText), &VK_QvSetLayer::onBtnPassword));
        FillPhoneRow(add("RowPhone", "VK_set_phone.png", LobbyText(kPhoneText), &VK_QvSetLayer::onBtnPhone));
    }
    if (HasFlag(UserFlag::kFanPage))
        add("RowFanPage", "VK_set_fans.png", "Fan Page", &VK_QvSetLayer::onBtnFanWeb);
    if (HasFlag(UserFlag::kWebsite)) {
        Row website = add("RowWebsite", "VK_set_website.png", "Website", &VK_QvSetLayer::onBtnGWWeb);
        website.AddValuePicture("VK_txt_website.png");
        website.AddDot(CanShowGwRedPoint());
        m_pWebsiteRow = website.GetNode();
    }
    if (OffersPip())
        FillPipRow(add("RowPip", "VK_set_hzh.png", "Picture in Picture", &VK_QvSetLayer::onBtnPip));
    Row update = add("RowUpdate", "VK_set_update.png", "Update", &VK_QvSetLayer::onBtnUpdate);
    update.AddValue(FormatText("V%s", Logic().m_CheckVersionUpdate.szNowVersionNum));
    update.AddDot(CanShowUpdatePoint());
}

void VK_QvSetLayer::FillPasswordRow(Row row) {
    const bool isSet = HasFlag(UserFlag::kHasSecondPassword);
    row.AddValue(g_szBaseText[isSet ? kSetText : kNotSetText]);
    // The place below the caption or at the corner serves one of two ends: the date of the last
    // change once a password is set, or the coins for setting one.
    isSet ? row.AddChangeDate(User().change_pwd_suc) : row.AddReward(VK_LogicLayer::GetSecondPwdAward());
}

void VK_QvSetLayer::FillPhoneRow(Row row) {
    const UserInfoDef& user = User();
    row.AddValue(g_szBaseText[user.szBindPhone.empty() ? kNotSetText : kSetText]);
    // Without a number the row shows the reward for binding one and ends here, since there's
    // neither a number nor a date to show.
    if (user.szBindPhone.empty()) return row.AddReward(user.iPhoneBindAward);
    row.AddLine(ComMethod::EncryptionSafeInformation(user.szBindPhone, false), kCaptionColor);
    row.AddChangeDate(user.change_phone_suc);
}

// The player may have taken the permission back in the device's own settings.
void VK_QvSetLayer::FillPipRow(Row row) {
    int mode = VK_QvPipSetLayer::StoredMode();
    if (mode > 0 && !VK_LogicLayer::DeviceCanShowPipCommonCheck(VK_QvPipSetLayer::kIsPermitted)) {
        // exchange hands the old mode to the report and sets `mode` to 0 in one go: a stored 2 is
        // reported as a change to 0 from 2. The 0 is then stored, and the label below shows it
        // too.
        VK_QvPipSetLayer::Report(VK_QvPipSetLayer::kChanged, 0, std::exchange(mode, 0));
        VK_QvPipSetLayer::StoreMode(0);
    }
    m_pPipRow = row.GetNode();
    // The label starts empty and must exist before CallBackChangePipText, which writes the text of
    // the mode into it.
    m_pPipLabel = row.AddValue("", {252, 181, 44});
    CallBackChangePipText(mode);
    row.AddDot(CanShowPipRedPoint());
}

void VK_QvSetLayer::CallBackChangePipText(int mode) {
    // Kept even without a label, since onBtnPip reports it. Mode 0 reads text 526, mode 1 text
    // 527.
    m_iPipMode = mode;
    if (m_pPipLabel) m_pPipLabel->setString(LobbyText(kFirstPipModeText + mode));
}

// --- where they lead

void VK_QvSetLayer::HandOver(const std::function<void(VK_QvLobbyLayer&)>& open) {
    // The next window is opened before this one goes, as the removal may destroy the layer;
    // callers must not touch its members after HandOver. Without a running lobby nothing is
    // opened, but the settings still close.
    if (VK_QvLobbyLayer* lobby = RunningLobby()) open(*lobby);
    removeFromParent();
}

// The order of the tests matters. If iSecondPwdSet is 1, a player without a phone is asked to bind
// one before all else. Otherwise a player without a second password goes on to set one, phone or
// not. One who has a password but no phone is told that he needs a phone, and only with both does
// the web page open. Both messages lead on to onBtnPhone.
void VK_QvSetLayer::onBtnPassword() {
    constexpr int kPhoneComesFirst = 1, kNeedsPhoneText = 110, kPhoneFirstText = 126;
    const bool hasPhone = !User().szBindPhone.empty();
    const Click bindPhone = [this] { onBtnPhone(); };
    if (User().iSecondPwdSet == kPhoneComesFirst && !hasPhone) {
        LogUse(kUseAccountProtection, kAsksForPhoneFirst);
        return Ask(this, g_szBaseText[kPhoneFirstText], bindPhone);
    }
    if (!HasFlag(UserFlag::kHasSecondPassword))
        return HandOver([](VK_QvLobbyLayer& lobby) { lobby.ShowSecondPwdLayer(0); });
    if (!hasPhone) return Say(this, g_szBaseText[kNeedsPhoneText], bindPhone);
    HandOver([](VK_QvLobbyLayer&) {
        const AnswerText page = AnswerText::WithoutMessage(VK_LogicLayer::m_LobbyInfo.strPasswordPage);
        VK_QvLobbyLayer::ShowWebView(page.link, nullptr, {}, 0, User().iUserID, 1, nullptr);
    });
}

void VK_QvSetLayer::onBtnPhone() {
    const bool changes = !User().szBindPhone.empty();
    // Only a change can be held back: a first binding skips this test. While the player has to
    // wait, the settings stay open behind the message.
    if (changes && User().iPhoneCanChange != 1)
        return Say(this, FormatText(g_szBaseText[kLinePhoneChangeWait], User().iPhoneChangeWait));
    HandOver([changes](VK_QvLobbyLayer& lobby) { lobby.ShowBindPhoneLayer(changes); });
}

void VK_QvSetLayer::onBtnFanWeb() {
    LogUse(kUseFanPage);
    // Called without HandOver, so the settings stay open, and it needs no running lobby.
    VK_QvLobbyLayer::ShowFBByUrl(0);
}

void VK_QvSetLayer::onBtnGWWeb() {
    const LobbyInfoDef& lobby = VK_LogicLayer::m_LobbyInfo;
    // The visit counts as seen even if no page is set; then it's only logged and no browser opens.
    MarkRowSeen(m_pWebsiteRow.get(), kWebsiteSeen);
    LogUse(kUseWebsite, 0, 0, lobby.iAgentID);
    if (!lobby.strOfficialPage.empty()) Platform().OpenBrowser(lobby.strOfficialPage);
}

void VK_QvSetLayer::onBtnPip() {
    MarkRowSeen(m_pPipRow.get(), kPipSeen);
    // Reports the mode that the row shows at this moment, before the window can change it.
    VK_QvPipSetLayer::Report(VK_QvPipSetLayer::kOpened, m_iPipMode);
    // It lies over the settings as their child and gets a pointer to them, so it goes when they
    // do.
    addChild(make<VK_QvPipSetLayer>(this));
}

void VK_QvSetLayer::onBtnUpdate() {
    constexpr int kIsNewestText = 32;
    // The same test as for the dot, made again at the click. Without a newer version the player
    // just reads a message; otherwise the update window opens above the rows, and its callback
    // fetches the version.
    if (!HasNewerVersion()) return Tell(this, kIsNewestText, kMsgTellCountdown, 5);
    addChild(make<VK_QvGameUpVerInfoLayer>(Logic().m_CheckVersionUpdate.szUpdateMsg, GameUpVer_Optional, this,
                                           [](Ref*) { GetNewerVersion(); }),
             1000);
}
