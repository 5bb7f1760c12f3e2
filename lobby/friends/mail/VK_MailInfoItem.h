// A mail in the mailbox's list.
#pragma once

#include "common/pieces/Lists.h"
#include "lobby/logic/records/Mail.h"

// It draws its copy of the mail; the mailbox selects it and changes its state.
class VK_MailInfoItem : public DelayedRow {
public:
    // At this event the marks of important mails begin their wobble anew, in step with each other.
    static constexpr char kEventWobble[] = "MAIL_ITEM_ACT_REFRESH";

    void SetInfo(const UserMailInfo& mail, float delay);
    const UserMailInfo& Mail() const { return m_mail; }
    void setMailState(int state);
    void ShowSelected(bool selected);
    bool IsSelected() const { return m_bSelected; }

    void onEnter() override;
    void onExit() override;

private:
    void Build() override { Draw(); }
    void Draw();
    void AddIcons(Node* looks) const;

    UserMailInfo m_mail{};
    bool m_bSelected = false;
};
