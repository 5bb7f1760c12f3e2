#include "lobby/friends/mail/VK_MailContentLayer.h"

#include "app/BaseGlobal.h"
#include "common/PropId.h"
#include "common/award/Comm_NewAniAwardProp.h"
#include "common/hooks/ItemHooks.h"
#include "common/messages/RunBlocking.h"
#include "framework/Text.h"
#include "lobby/friends/SocialParts.h"
#include "lobby/friends/mail/MailRules.h"
#include "lobby/friends/mail/VK_MailInfoItem.h"
#include "lobby/friends/mail/VK_MailLayer.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/shop/items/ItemTable.h"

using namespace social;

namespace {

constexpr int kFromPlayer = 1;
constexpr int kClaimTimer = 1;
constexpr float kClaimPatience = 30;  // seconds
constexpr char kClaimedMark[] = "pSprYLQ";
constexpr Size kBodyPanel = {824, 385};

Sprite* CreateAttachmentIcon(int item) {
    if (item == kPropCoins) return CreateFrame("VK_icon_jb.png");
    if (item == kPropLottery) return CreateFrame("VK_icon_jq.png");
    if (item == kPropActivityCoins)
        return CreateFrame(VK_LogicLayer::GetActIconSprName(kActivityCoinInWindow), 0.53f);
    if (Sprite* forMails = ItemTable::CreatePicture(item, 1)) return forMails;
    Sprite* usual = ItemTable::CreatePicture(item);
    if (!usual) return CreateFrame("XK_icon_unknown.png", 0.5f);
    usual->setScale(ItemTable::GetItemInfo(item).prop_img_mial_scale);
    return usual;
}

std::string AttachmentAmount(int item, int64_t amount) {
    constexpr int kFirstTimed = 104, kLastTimed = 199, kShortFrom = 10'000;
    if (item >= kFirstTimed && item <= kLastTimed) return FormatText(LobbyText(kTextDays), amount);
    return amount < kShortFrom ? std::to_string(amount) : BaseGlobal::GetMonyString(amount);
}

}  // namespace

VK_MailContentLayer::VK_MailContentLayer(const UserMailInfo& mail, VK_MailLayer* mailbox)
    : m_mail(mail), m_body(mail.szContent), m_pMailLayer(mailbox) {}

bool VK_MailContentLayer::IfDaiLiMail() const {
    constexpr int kFromAgent = 2;
    return m_mail.iSendType == kFromPlayer && m_mail.iSendSubType == kFromAgent;
}

void VK_MailContentLayer::onEnter() {
    constexpr int kMailboxIsEmpty = 155;
    PZGameLayer::onEnter();
    if (m_mail.iState == kNoMail) {
        AddText(this, LobbyText(kMailboxIsEmpty), {26, kRose}, {429, 259});
        return;
    }
    AddHeading();
    AddSender();
    Node* panel = AddGroup(this, Vec2(429.5f, 201) - Vec2(kBodyPanel.width, kBodyPanel.height) / 2);
    const std::vector<std::string> attachments = AttachmentsOf(m_mail);
    const float textHeight = attachments.empty() ? 350 : 210;
    AddBody(panel, textHeight);
    if (!attachments.empty()) AddAttachments(panel, attachments);
    if (m_body.action >= 1) AddDetailsButton(panel, kBodyPanel.height - textHeight - 10);
    ShowState();
    Logic().SetUserMailState(User().iUserID, MailIdOf(m_mail), m_mail.iState);
}

void VK_MailContentLayer::onExit() {
    Logic().RemoveWebMsgInterface(this);
    // The waiting box lies on the mailbox, and nothing else would end it.
    if (m_bClaims) GameSceneBase::CloseMsgBox();
    PZGameLayer::onExit();
}

void VK_MailContentLayer::AddHeading() {
    Label* title = AddCutText(this, m_mail.szTitle, {30, {255, 239, 160}, kBold, kLeft}, {27, 469}, 500);
    AddStretched(this, "VK_yj_bg_2.png", {title->getContentSize().width + 30, 50}, {22, 469},
                 {.anchor = kLeft, .insets = {169, 16, 2, 2}});
    title->setLocalZOrder(1);
    AddText(this, ComMethod::TimeToString(m_mail.iTime, ComMethod::kDayAndMinute),
            {22, kRose, kRegular, kRight}, {820, 418});
    m_pBtnDelete =
        CreateButton("VK_yx_btn_delete.png", "BtnDeleteMail", Calls(this, &VK_MailContentLayer::OnBtnDelete));
    PutAt(this, m_pBtnDelete, {815, 463})->setAnchorPoint(kRight);
}

void VK_MailContentLayer::AddSender() {
    constexpr int kFrom = 150, kTheSystem = 153;
    Vec2 place = {22, 418};
    const auto add = [&](std::string_view text, TextFont font, float mostWidth) {
        place.x += AddCutText(this, text, {26, kRose, font, kLeft}, place, mostWidth)->getContentSize().width;
    };
    add(LobbyText(kFrom), kBold, 0);
    place.x += 6;
    if (m_mail.iSendType != kFromPlayer) return add(LobbyText(kTheSystem), kRegular, 0);
    add(m_mail.szSendNickName, kSystem, 300);
    add(FormatText(" (ID:%d)", int{m_mail.iSendUserID}), kRegular, 200);
}

void VK_MailContentLayer::AddBody(Node* panel, float height) const {
    constexpr float kWidth = 810;
    Label* text = CreateText(m_body.message, {22, kRose, kRegular, kTopLeft});
    text->setDimensions(kWidth, 0);
    const float wholeHeight = std::max(height, text->getContentSize().height);
    ui::ScrollView* view = ui::ScrollView::create();
    view->setDirection(ui::ScrollView::Direction::Vertical);
    view->setContentSize({kWidth, height});
    view->setInnerContainerSize({kWidth, wholeHeight});
    view->setBounceEnabled(true);
    view->setScrollBarEnabled(false);
    view->setAnchorPoint(kTopLeft);
    PutAt(view, text, {0, wholeHeight});
    PutAt(panel, view, {7, 375});
}

void VK_MailContentLayer::AddDetailsButton(Node* panel, float y) {
    ui::Button* button =
        CreateButton("VK_gg_lihat.png", "BtnMailDetails", Calls(this, &VK_MailContentLayer::OnBtnDetails));
    PutAt(panel, button, {744, y});
    if (!IsImportant(m_mail)) return;
    Sprite* mark =
        AddFrame(button, "VK_yj_important.png", {10, MiddleOf(*button).y + 20}, {.anchor = {0.5f, 0.333f}});
    VK_MailLayer::ShowAct(mark);
    getEventDispatcher()->dispatchCustomEvent(VK_MailInfoItem::kEventWobble);
}

void VK_MailContentLayer::AddAttachments(Node* panel, const std::vector<std::string>& attachments) {
    constexpr int kAttachments = 152;
    constexpr float kHeaderY = 150;
    AddFrame(panel, "VK_yj_fj_btn.png", {16, kHeaderY});
    AddText(panel, LobbyText(kAttachments), {22, kRose, kRegular, kLeft}, {39, kHeaderY});
    AddStretched(panel, "VK_yj_line.png", {617, 2}, {192, kHeaderY}, {.anchor = kLeft});
    for (const std::string& attachment : attachments) {
        if (Sprite* tile = AddExtraItem(attachment))
            m_vcTiles.push_back(PutAt(panel, tile, {49 + 98.f * m_vcTiles.size(), 81}));
    }
    m_pBtnReceive = CreateButton(kGreenButton, "BtnClaim", Calls(this, &VK_MailContentLayer::OnBtnReceive),
                                 {.caption = ButtonText(kCaptionClaim)});
    PutAt(panel, m_pBtnReceive, {697, 71});
}

Sprite* VK_MailContentLayer::AddExtraItem(const std::string& attachment) const {
    const std::vector<std::string> fields = CutString(attachment, "#");
    const int item = ToInt(fields[0]);
    const int64_t amount = fields.size() > 1 ? ToInt64(fields[1]) : 0;
    if (item <= 0 && amount < 1) return nullptr;
    Sprite* tile = CreateFrame(IfDaiLiMail() ? "VK_yj_pzk_bg_3.png" : "VK_yj_pzk_bg_1.png");
    PutAt(tile, CreateAttachmentIcon(item), MiddleOf(*tile));
    Sprite* strip = AddFrame(tile, "VK_yj_pzk_bg_2.png", {MiddleOf(*tile).x, 13});
    AddText(strip, AttachmentAmount(item, amount), {20, {255, 235, 195}}, MiddleOf(*strip));
    AddFrame(tile, "VK_yj_pzk_bg_mask.png", MiddleOf(*tile), {.name = kClaimedMark});
    return tile;
}

void VK_MailContentLayer::ShowState() {
    const bool isDone = !HasSomethingToClaim(m_mail);
    m_pBtnDelete->setVisible(isDone);
    if (m_pBtnReceive) m_pBtnReceive->setVisible(!isDone);
    for (const Sprite* tile : m_vcTiles) tile->getChildByName(kClaimedMark)->setVisible(isDone);
}

void VK_MailContentLayer::MarkDone() {
    m_mail.iState = kMailDone;
    m_pMailLayer->SetMailReceiveState(MailIdOf(m_mail), kMailDone);
    ShowState();
}

void VK_MailContentLayer::OnBtnDetails() {
    const RefPtr<VK_MailLayer> mailbox = m_pMailLayer;
    const RefPtr<Node> keep = this;
    if (IsImportant(m_mail) && !HasSomethingToClaim(m_mail)) MarkDone();
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->CallBackLobbyEvent(m_body.action, m_body.link);
    mailbox->OnBtnClose();
}

void VK_MailContentLayer::OnBtnDelete() {
    PlayClick();
    m_pMailLayer->DeleteItemAndContentLayer(MailIdOf(m_mail));
}

void VK_MailContentLayer::OnBtnReceive() {
    if (std::exchange(m_bClaims, true)) return;
    PlayClick();
    ShowWaiting(m_pMailLayer);
    SetTimer(kClaimTimer, kClaimPatience, 1);
    AddNextFrmaeToDoNew([this](Ref*) {
        const WebMsgResult result = Logic().SendGetMailAwardReq(m_mail.szMailID.Text(), this);
        if (!result.Ok()) CallBackHandleWebMsg(0, result.code, result.text);
    });
}

// Some replies are told to nobody.
void VK_MailContentLayer::OnTimer(int) { CallBackHandleWebMsg(0, kNoUsableReply, {}); }

void VK_MailContentLayer::CallBackHandleWebMsg(int, int result, const std::string& text) {
    m_bClaims = false;
    KillTimer(kClaimTimer);
    if (result == 0 || result == kGivenBefore) MarkDone();
    // The server has refused it for good, say because it has expired. A 1 may also be a lost answer.
    if (result > 1 && result != kLoginExpired) m_pBtnDelete->setVisible(true);
    if (result != 0) return ShowRefusal(m_pMailLayer, WithText({result, text}));
    GameSceneBase::CloseMsgBox();
    ShowAward();
}

// The reply has booked it all.
void VK_MailContentLayer::ShowAward() {
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->CallBackRefreshMoney(0);
    auto* award = make<Comm_NewAniAwardProp>();
    award->initPropRewardInfo(Logic().m_vcMailAwardInfo);
    PutAt(this, award, {300, 280}, kWindowOrder);
}
