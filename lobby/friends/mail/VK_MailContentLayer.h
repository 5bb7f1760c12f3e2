// The selected mail, beside the mailbox's list.
#pragma once

#include <string>
#include <vector>

#include "framework/PZGameLayer.h"
#include "lobby/logic/IWebMsgInterface.h"
#include "lobby/logic/records/Mail.h"
#include "lobby/main/AnswerText.h"

class VK_MailLayer;

// Shows a copy of the mail, claims what it carries, and leads where its text says. A mail can't be deleted
// while there is something to claim, unless the server refuses that.
class VK_MailContentLayer : public PZGameLayer, public IWebMsgInterface {
public:
    // It lies in that mailbox.
    VK_MailContentLayer(const UserMailInfo& mail, VK_MailLayer* mailbox);

    void onEnter() override;
    void onExit() override;
    void OnTimer(int id) override;
    void CallBackHandleWebMsg(int type, int result, const std::string& text) override;

private:
    bool IfDaiLiMail() const;

    void AddHeading();
    void AddSender();
    void AddBody(Node* panel, float height) const;
    void AddDetailsButton(Node* panel, float y);
    void AddAttachments(Node* panel, const std::vector<std::string>& attachments);
    // Null if it names nothing.
    Sprite* AddExtraItem(const std::string& attachment) const;
    void ShowState();

    void OnBtnDetails();
    void OnBtnDelete();
    void OnBtnReceive();
    void ShowAward();
    void MarkDone();

    UserMailInfo m_mail;
    const AnswerText m_body;
    VK_MailLayer* const m_pMailLayer;
    bool m_bClaims = false;  // until the reply
    ui::Button *m_pBtnDelete = nullptr, *m_pBtnReceive = nullptr;
    std::vector<Sprite*> m_vcTiles;
};
