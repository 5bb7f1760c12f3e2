// The mailbox.
#pragma once

#include <vector>

#include "framework/PZGameLayer.h"
#include "lobby/logic/IWebMsgInterface.h"
#include "lobby/logic/records/Mail.h"

class VK_MailInfoItem;

// Lists the mails that the lobby's logic keeps, asks the server for newer ones, and shows the selected one
// beside the list. While the guide to sending coins runs, it has that one's sample mail and no other.
class VK_MailLayer : public PZGameLayer, public IWebMsgInterface {
public:
    // The one that is open, or else a new one.
    static VK_MailLayer* getInstance();
    // Null unless it's open.
    static VK_MailLayer* Opened() { return s_opened.get(); }

    static bool IfHaveNewMail();
    static bool IfHaveImportantMail();
    // Lets the mark of an important mail wobble.
    static void ShowAct(Node* mark);

    void onEnter() override;
    void onExit() override;
    void OnTimer(int id) override;
    void CallBackHandleWebMsg(int type, int result, const std::string& text) override;
    void OnBtnClose();
    void ShowSendMoneyGuideReward();

    // Both change the stored mail too.
    void SetMailReceiveState(int64_t mailId, int state);
    void DeleteItemAndContentLayer(int64_t mailId);

private:
    enum Timer { kPauseTimer = 101, kReplyTimer = 102 };

    void AddButtons(Node* frame);
    void ShowStoredMails();

    // The list.
    std::vector<VK_MailInfoItem*> Rows() const;
    void InsertRow(const UserMailInfo& mail, int index, float delay);
    void AddBeginMailList(const UserMailInfo& mail);
    void DeleteRow(VK_MailInfoItem* row);
    void CallBackClickItem(VK_MailInfoItem* row);
    void ShowContent(const UserMailInfo& mail);
    void ShowNoMail();
    void OnBtnDeleteAllMail();
    void OnBtnCallBackDeleteAll();

    // Fetching.
    void AskForMails(int64_t afterId);
    void StartPause(int seconds);
    // The active button shows only if that is wanted and the pause is over.
    void SetBtnRefreshState(bool active);
    void OnBtnRefresh1();
    void OnBtnRefresh2();

    static inline WeakRef<VK_MailLayer> s_opened;

    ui::ListView* m_pListView = nullptr;
    Node* m_pContentHolder = nullptr;
    ui::Button *m_pBtnDeleteAll = nullptr, *m_pBtnRefresh = nullptr, *m_pBtnCooling = nullptr;
    int64_t m_llLargestMailId = 0;  // of all that have been listed
    int m_iPauseLeft = 0;           // seconds until the player may refresh again
};
