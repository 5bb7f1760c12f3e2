#include "lobby/friends/mail/VK_MailLayer.h"

#include "common/PropId.h"
#include "common/award/Comm_AniAwardProp.h"
#include "common/messages/VK_QvLobbyWordTips.h"
#include "framework/ModalMask.h"
#include "lobby/friends/GuideSamples.h"
#include "lobby/friends/SocialParts.h"
#include "lobby/friends/mail/MailRules.h"
#include "lobby/friends/mail/VK_MailContentLayer.h"
#include "lobby/friends/mail/VK_MailInfoItem.h"
#include "lobby/main/RunningLobby.h"

using namespace social;

namespace {

constexpr int kByItself = 0, kByHand = 1;  // how mails are asked for
constexpr Vec2 kTopEdge = {0, 1}, kBottomEdge = {0, 0};

UserMailInfo SampleMail() {
    constexpr int kTitle = 508, kText = 509;
    UserMailInfo mail{};
    mail.szMailID = "9999999";
    mail.iSendType = 1;
    mail.szTitle.Set(LobbyText(kTitle));
    mail.szContent.Set(LobbyText(kText));
    mail.szAward[0].Set(FormatText("1#%d", GuideSamples::kCoins));
    mail.iTime = VK_LogicLayer::GetServerTime();
    mail.iSendUserID = GuideSamples::kPlayerId;
    mail.szSendNickName = GuideSamples::kPlayerName;
    mail.iSendSubType = 1;
    return mail;
}

void Toast(Node* window, const std::string& text) {
    VK_QvLobbyWordTips::sharedGameWordTips()->ShowGameWordTips(text, window, 2, ScreenMiddle());
}

}  // namespace

VK_MailLayer* VK_MailLayer::getInstance() {
    if (!s_opened) s_opened = make<VK_MailLayer>();
    return s_opened.get();
}

bool VK_MailLayer::IfHaveNewMail() { return std::ranges::any_of(Logic().m_vcUserMailInfo, IsNew); }

bool VK_MailLayer::IfHaveImportantMail() {
    return std::ranges::any_of(Logic().m_vcUserMailInfo,
                               [](const UserMailInfo& mail) { return IsNew(mail) && IsImportant(mail); });
}

void VK_MailLayer::ShowAct(Node* mark) {
    mark->stopAllActions();
    mark->setRotation(0);
    mark->runAction(RepeatForever::create(
        Sequence::create(Spawn::create(RotateBy::create(0.2f, 8), ScaleTo::create(0.2f, 1.2f)),
                         RotateBy::create(0.1f, -16), RotateBy::create(0.1f, 16), RotateBy::create(0.1f, -8),
                         ScaleTo::create(0.2f, 1), DelayTime::create(1))));
}

void VK_MailLayer::onEnter() {
    constexpr int kPauseOnOpening = 120;
    PZGameLayer::onEnter();
    User().iImportantMailNum = 0;
    AddSheets(this, {"VK_lobby_inbox.plist", "VK_lobby_inbox_word.plist", "VK_lobby_rule_and_bull.plist",
                     "VK_lobby_award.plist", "VK_lobby_kuang_commmon.plist", "VK_prop_img_ui.plist",
                     "comm_msg_box_res.plist"});
    AddModalMask(this);
    PlayWindowSound(true);
    Node* frame = AddLobbyFrame(this, "VK_yj_title.png", kBigFrame, [this] { OnBtnClose(); });
    AddButtons(frame);
    const int elapsed = VK_LogicLayer::GetServerTime() - Logic().m_iGetAllMailTime;
    if (elapsed >= 1 && elapsed < kPauseOnOpening) StartPause(kPauseOnOpening - elapsed);
    AddStretched(frame, "VK_tc_bg.png", {859, 518}, {129.5f, -25});
    m_pContentHolder = AddGroup(frame, {-300, -284}, 1);  // its award covers all else
    m_pListView = AddVerticalList(frame, {278, 430}, {-577, -215});

    if (GuideSamples::m_iInGuideFlag >= 1) return AddBeginMailList(SampleMail());
    ShowStoredMails();
    AskForMails(0);
}

void VK_MailLayer::onExit() {
    Logic().RemoveWebMsgInterface(this);
    if (s_opened.get() == this) s_opened = nullptr;
    PZGameLayer::onExit();
}

void VK_MailLayer::AddButtons(Node* frame) {
    constexpr char kBack[] = "VK_yj_bg_1.png";
    m_pBtnDeleteAll = CreateButton(kBack, "BtnDeleteAll", Calls(this, &VK_MailLayer::OnBtnDeleteAllMail));
    m_pBtnDeleteAll->setScale9Enabled(true);
    m_pBtnDeleteAll->setContentSize({184, 54});
    AddFrame(m_pBtnDeleteAll, "VK_yj_sc_icon.png", MiddleOf(*m_pBtnDeleteAll));
    PutAt(frame, m_pBtnDeleteAll, {-472, -257});

    const auto addRefresh = [&](const char* name, void (VK_MailLayer::*click)()) {
        return PutAt(frame, CreateButton(kBack, name, Calls(this, click), {.icon = "VK_yj_sx_icon.png"}),
                     {-347, -257});
    };
    m_pBtnRefresh = addRefresh("BtnRefresh", &VK_MailLayer::OnBtnRefresh1);
    m_pBtnCooling = addRefresh("BtnCooling", &VK_MailLayer::OnBtnRefresh2);
    m_pBtnCooling->setCascadeColorEnabled(true);
    m_pBtnCooling->setColor({120, 120, 120});
    SetBtnRefreshState(true);
}

void VK_MailLayer::OnBtnClose() {
    if (!s_opened) return;  // a second tap before the frame's end
    s_opened = nullptr;
    PlayWindowSound(false);
    if (VK_QvLobbyLayer* lobby = RunningLobby()) {
        lobby->SetBtnMailXHD(IfHaveNewMail());
        lobby->SetBtnMailImportant(IfHaveImportantMail());
        lobby->CallBackLobbyEvent(kActionNext);
    }
    RemoveSoon(this);
}

void VK_MailLayer::ShowSendMoneyGuideReward() {
    if (GuideSamples::m_iInGuideFlag == 0) return;
    auto* award = make<Comm_AniAwardProp>();
    award->initAnidAwardMoney(kPropCoins, GuideSamples::kCoins, nullptr);
    PutAt(this, award, ScreenMiddle(), kWindowOrder);
}

// --- the list

void VK_MailLayer::ShowStoredMails() {
    constexpr int kAtOnce = 7;
    std::vector<UserMailInfo>& mails = Logic().m_vcUserMailInfo;
    if (mails.empty()) return ShowNoMail();
    std::ranges::stable_sort(mails, SortUserMailInfo);
    for (int index = 0; const UserMailInfo& mail : mails) {
        InsertRow(mail, index, DelayedRow::DelayOf(index, kAtOnce));
        ++index;
    }
    CallBackClickItem(Rows().front());
}

std::vector<VK_MailInfoItem*> VK_MailLayer::Rows() const {
    std::vector<VK_MailInfoItem*> rows;
    for (const auto& slot : m_pListView->getItems())
        rows.push_back(static_cast<VK_MailInfoItem*>(slot->getChildByTag(kCellTag)));
    return rows;
}

void VK_MailLayer::InsertRow(const UserMailInfo& mail, int index, float delay) {
    constexpr Size kSlot = {278, 86};
    ui::Layout* slot = ui::Layout::create();
    slot->setContentSize(kSlot);
    auto* row = make<VK_MailInfoItem>();
    row->SetInfo(mail, delay);
    PutAt(slot, row, MiddleOf(*slot))->setTag(kCellTag);
    const Handler select = WithClick([this, row] { CallBackClickItem(row); });
    PutAt(slot, CreateEmptyButton(kSlot, "Mail" + mail.szMailID.Text(), select), MiddleOf(*slot));
    m_pListView->insertCustomItem(slot, index);
    m_pBtnDeleteAll->setEnabled(true);
    m_llLargestMailId = std::max(m_llLargestMailId, MailIdOf(mail));
}

void VK_MailLayer::AddBeginMailList(const UserMailInfo& mail) {
    InsertRow(mail, 0, 0);
    if (m_pListView->getItems().size() == 1) CallBackClickItem(Rows().front());
}

// Reading is all that a mail needs, unless it has something to claim, or is important and leads to a page.
void VK_MailLayer::CallBackClickItem(VK_MailInfoItem* row) {
    if (row->IsSelected()) return;
    for (VK_MailInfoItem* other : Rows())
        if (other->IsSelected()) other->ShowSelected(false);
    row->ShowSelected(true);
    const UserMailInfo& mail = row->Mail();
    if (IsNew(mail) && !HasSomethingToClaim(mail) && !(IsImportant(mail) && IfHaveUrl(mail)))
        SetMailReceiveState(MailIdOf(mail), kMailDone);
    ShowContent(mail);
}

void VK_MailLayer::ShowContent(const UserMailInfo& mail) {
    constexpr int kOrder = 10, kTag = 10;
    m_pContentHolder->removeAllChildren();
    m_pContentHolder->addChild(make<VK_MailContentLayer>(mail, this), kOrder, kTag);
}

void VK_MailLayer::ShowNoMail() {
    UserMailInfo none{};
    none.iState = kNoMail;
    ShowContent(none);
    m_pBtnDeleteAll->setEnabled(false);
}

void VK_MailLayer::SetMailReceiveState(int64_t mailId, int state) {
    for (VK_MailInfoItem* row : Rows())
        if (MailIdOf(row->Mail()) == mailId) row->setMailState(state);
    Logic().SetUserMailState(User().iUserID, mailId, state);
}

void VK_MailLayer::DeleteRow(VK_MailInfoItem* row) {
    Logic().DeleteUserMailInfo(User().iUserID, MailIdOf(row->Mail()));
    m_pListView->removeItem(m_pListView->getIndex(static_cast<ui::Widget*>(row->getParent())));
}

void VK_MailLayer::DeleteItemAndContentLayer(int64_t mailId) {
    constexpr int kRowsInView = 5;
    std::vector<VK_MailInfoItem*> rows = Rows();
    const auto found = std::ranges::find(rows, mailId, [](auto* row) { return MailIdOf(row->Mail()); });
    if (found == rows.end()) return;
    DeleteRow(*found);
    const int place = static_cast<int>(found - rows.begin());
    rows.erase(found);
    if (rows.empty()) return ShowNoMail();

    const int count = static_cast<int>(rows.size()), next = std::min(place, count - 1);
    CallBackClickItem(rows[next]);
    if (count - next > kRowsInView) return m_pListView->jumpToItem(next, kTopEdge, kTopEdge);
    if (next >= kRowsInView) m_pListView->jumpToItem(next, kBottomEdge, kBottomEdge);
}

void VK_MailLayer::OnBtnDeleteAllMail() {
    constexpr int kDeleteAllDone = 149;
    PlayClick();
    Ask(this, LobbyText(kDeleteAllDone), Calls(this, &VK_MailLayer::OnBtnCallBackDeleteAll));
}

void VK_MailLayer::OnBtnCallBackDeleteAll() {
    const std::vector<VK_MailInfoItem*> before = Rows();
    for (VK_MailInfoItem* row : before)
        if (row->Mail().iState == kMailDone) DeleteRow(row);
    const std::vector<VK_MailInfoItem*> left = Rows();
    if (left.size() == before.size()) return;
    if (left.empty()) return ShowNoMail();
    CallBackClickItem(left.front());
    m_pListView->jumpToItem(0, kTopEdge, kTopEdge);
}

// --- fetching

void VK_MailLayer::AskForMails(int64_t afterId) {
    constexpr float kPatience = 15;
    if (!Logic().SendGetUserMailInfo(afterId, kByItself, this).Ok()) return;
    SetTimer(kReplyTimer, kPatience, 1);
    SetBtnRefreshState(false);
}

// It asks on until a reply brings nothing.
void VK_MailLayer::CallBackHandleWebMsg(int, int result, const std::string&) {
    KillTimer(kReplyTimer);
    SetBtnRefreshState(true);
    if (result != 0) return;
    std::vector<UserMailInfo> mails = std::exchange(Logic().m_vcNewMailInfo, {});
    std::ranges::stable_sort(mails, SortUserMailInfo);
    for (auto mail = mails.rbegin(); mail != mails.rend(); ++mail) AddBeginMailList(*mail);
    if (const int64_t last = Logic().m_llMaxMailID; last >= 1)
        AddNextFrmaeToDoNew([this, last](Ref*) { AskForMails(last); });
}

void VK_MailLayer::StartPause(int seconds) {
    m_iPauseLeft = seconds;
    SetTimer(kPauseTimer, 1);
    SetBtnRefreshState(false);
}

void VK_MailLayer::OnTimer(int id) {
    if (id == kPauseTimer && --m_iPauseLeft > 0) return;
    KillTimer(id);
    SetBtnRefreshState(true);
}

void VK_MailLayer::SetBtnRefreshState(bool active) {
    m_pBtnRefresh->setVisible(active && m_iPauseLeft <= 0);
    m_pBtnCooling->setVisible(!m_pBtnRefresh->isVisible());
}

void VK_MailLayer::OnBtnRefresh1() {
    constexpr int kPause = 60, kRefreshed = 364;
    if (!NeedNetwork(this)) return;
    StartPause(kPause);
    Logic().SendGetUserMailInfo(m_llLargestMailId, kByHand, this);
    Toast(this, LobbyText(kRefreshed));
}

void VK_MailLayer::OnBtnRefresh2() {
    constexpr int kWaitSeconds = 365;
    if (m_iPauseLeft >= 1) Toast(this, FormatText(LobbyText(kWaitSeconds), m_iPauseLeft));
}
