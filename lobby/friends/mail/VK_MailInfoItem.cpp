#include "lobby/friends/mail/VK_MailInfoItem.h"

#include "lobby/friends/SocialParts.h"
#include "lobby/friends/mail/MailRules.h"
#include "lobby/friends/mail/VK_MailLayer.h"

using namespace social;

static constexpr char kImportantMark[] = "ImportantMark";

void VK_MailInfoItem::SetInfo(const UserMailInfo& mail, float delay) {
    m_mail = mail;
    setContentSize({278, 82});
    SetDelay(delay);
}

void VK_MailInfoItem::onEnter() {
    DelayedRow::onEnter();
    const auto wobble = [this](Event*) {
        Node* mark = find(kImportantMark);
        if (mark && IsNew(m_mail)) VK_MailLayer::ShowAct(mark);
    };
    getEventDispatcher()->addEventListenerWithSceneGraphPriority(
        EventListenerCustom::create(kEventWobble, wobble), this);
}

void VK_MailInfoItem::onExit() {
    getEventDispatcher()->removeEventListenersForTarget(this);
    DelayedRow::onExit();
}

void VK_MailInfoItem::setMailState(int state) {
    m_mail.iState = state;
    Draw();
}

void VK_MailInfoItem::ShowSelected(bool selected) {
    m_bSelected = selected;
    Draw();
}

void VK_MailInfoItem::Draw() {
    constexpr Color3B kPlain = {255, 127, 133}, kSelectedTitle = {166, 14, 53}, kSelectedTime = {175, 9, 68};
    if (!IsBuilt()) return;
    removeAllChildren();
    Node* looks = AddGroup(this, MiddleOf(*this));
    AddFrame(looks, m_bSelected ? "VK_yj_xz_btn.png" : "VK_yj_xz_btn_2.png");
    AddIcons(looks);
    AddCutText(looks, m_mail.szTitle, {22, m_bSelected ? kSelectedTitle : kPlain, kBold, kLeft}, {-51, 15},
               150);
    AddText(looks, ComMethod::TimeToString(m_mail.iTime, ComMethod::kDayAndMinute),
            {18, m_bSelected ? kSelectedTime : kPlain, kRegular, kLeft}, {-51, -13});
    if (!m_bSelected && !IsNew(m_mail)) AddFrame(looks, "VK_yj_xz_btn_mask.png");
}

void VK_MailInfoItem::AddIcons(Node* looks) const {
    const char* selected = m_bSelected ? "_xz" : "";
    AddFrame(looks, FormatText("VK_yj_icon_bg%s.png", selected), {-95, 0});
    AddFrame(looks, FormatText("VK_yj_icon_%s%s.png", IsNew(m_mail) ? "close" : "open", selected), {-95, 0});
    if (!AttachmentsOf(m_mail).empty())
        AddFrame(looks, FormatText("VK_yj_icon_close%s_fj.png", selected), {-76, -17});
    if (!IsImportant(m_mail)) return;
    const bool isBright = m_bSelected || IsNew(m_mail);
    Sprite* mark = AddFrame(looks, isBright ? "VK_yj_important.png" : "VK_yj_important2.png", {-120, -5},
                            {.z = 1, .anchor = {0.5f, 0.333f}, .name = kImportantMark});
    if (IsNew(m_mail)) VK_MailLayer::ShowAct(mark);
}
