// The window of the lobby's chat.
#pragma once

#include <array>
#include <optional>
#include <string>

#include "app/Callbacks.h"
#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"
#include "framework/Windows.h"
#include "lobby/chat/ui/Lobby_BlacklistUI.h"

class Lobby_FriendChatUI;
class Lobby_PrivateChatUI;
class MessageList;

// Five tabs over one row to write in. It hands each message to the view of its kind, and decides whether a
// text may be sent, and where to. There is one at a time.
class Lobby_ChatLayer : public PZGameLayer, public IWorldChatCallBack {
public:
    enum View { kWorldView, kVipView, kUnionView, kPrivateView, kBlacklistView, kViews };

    // --- Lobby_ChatLayer.cpp: the window, its tabs and its views
    // The one on stage, or null.
    static Lobby_ChatLayer* shared();
    // The host, if there is one, hears when the player closes the window.
    void initChatLayer(IGameBaseCallBack* host) { m_pHost = host; }
    // Goes where a request for windows::kChat says: now, or as soon as it's on stage.
    void GoTo(const WindowRequest& request);

    // In place of a tab that the player doesn't have it's his first.
    void ShowCurView(int view);
    // Asks the web server for him unless he's a friend, and blocks meanwhile. If nobody is found, the window
    // closes.
    void ShowPrivateChatView(int userId);
    void ShowFriendChatView(int friendId);
    void SetPrivateView(const CM_ChatMsgInfo& sender);
    // Puts him on a blacklist, deletes the private talk with him, and tells the player.
    void BlockPlayer(const ChatPerson& person,
                     Lobby_BlacklistUI::Group group = Lobby_BlacklistUI::kStrangers);
    void CallbackShowUserDetailInfo(int userId);

    void onEnter() override;
    void onExit() override;
    void OnTimer(int id) override;
    void CallBackPlayerTalk(const CM_ChatMsgInfo& message) override;
    void CallBackPlayerOnline(int userId, int state, int, int) override;

    // --- InputRow.cpp: writing and sending
    // Shows why the player can't write, in place of the field, which says who may.
    void CallBackPlayerInfoOK() override;
    void CallbackPitchOnFaceID(int index);
    // What is sent of a text; nothing if that is blank.
    static std::string GetLimitChar(std::string_view text);

private:
    enum Timer { kJoinTimer = 100, kFirstNoticeTimer, kNoticeTimer, kReconnectTimer };
    static constexpr int kIsBlockedText = 184;  // of the lobby

    void AddTabs();
    void AddViews();
    void AddNoticeBar();
    void Join();
    void ShowChatNotice();
    void MarkTab(int view);
    // For a message of a channel, which may be an old one that is told again.
    void MarkIfNew(int view, const CM_ChatMsgInfo& message);
    // The player leaves the view that is shown, and has read what stands there.
    void NoteRead() const;
    void Toast(const std::string& text);
    void OnBtnBtnSelected(int view);
    void OnBtnClose();
    void Close();

    void AddInputRow();
    // Why the player can't write in that view; nothing if he can.
    static std::optional<std::string> LockText(int view);
    // These tell the player what is in the way, if anything is.
    bool RefuseIfLocked(int view);
    bool RefuseToSend();
    void OnBtnShowFace();
    void OnBtnSend();
    void Send(const std::string& text);

    static inline WeakRef<Lobby_ChatLayer> m_pShared;

    WeakListener<IGameBaseCallBack> m_pHost;
    WindowRequest m_start;
    int m_iCurView = kWorldView;
    bool m_bHasJoined = false;      // the messages are there
    Node* m_pBackground = nullptr;  // holds all of the below
    std::array<PZTwoBtn*, kViews> m_pBtnTab{};
    std::array<MessageList*, kPrivateView> m_pChannelView{};
    Lobby_PrivateChatUI* m_pPrivateView = nullptr;
    Lobby_FriendChatUI* m_pFriendView = nullptr;
    Lobby_BlacklistUI* m_pBlacklistView = nullptr;  // from its first showing on
    WeakRef<Node> m_pNoticeBar;
    ui::EditBox* m_pEditBox = nullptr;
    ui::Button* m_pBtnLock = nullptr;
    Label* m_pLockLabel = nullptr;
};
