// The screen of a game of tiles, without the game.
#pragma once

#include <array>
#include <functional>
#include <string>

#include "app/net/QueueHold.h"
#include "app/table/A_GameView.h"
#include "common/messages/WordTip.h"
#include "games/table/TableInfoPanel.h"
#include "games/table/TablePlayerCard.h"
#include "games/table/TableSeat.h"
#include "games/table/TableTopBar.h"

namespace ns_agame_qv_game {

struct TableStyle {
    const SeatRing& ring;
    int gameId;   // of its texts
    int phrases;  // which file of quick texts its chat offers
    const char* music;
    Vec2 stakeLabel;
    Color3B stakeColor;
    Vec2 activities;          // their icon, in the right corner
    int lastBackwardsPlace;   // the seats turn backwards for who sits down from place 2 to this one
    bool darkensForWatchers;  // whether a watcher, too, sees who isn't in the hand
    const char* tapSound = nullptr;
};

// Shows the seats that the shell tells of, turns them when the player sits down, and carries the top bar, the
// info panel and the chat. Messages are only handled on stage, where all these exist.
class TileGameView : public A_GameView {
public:
    void onEnter() override;
    void CallBackHandleMainSocketNetMsg(Bytes message) override;

    // --- building and clearing
    void InitGameElement() override;
    void AddGameElement() override;
    void ResetAllGameInfo() override;
    void OneGameResetGameInfo() override;

    // --- seats
    void AddPlayerToTable(int place) override;
    void SubPlayerToTable(int place) override;
    void PlayerSitDownOK(int result) override;
    void PlayerStandUp() override;
    void PlayerReadyOK(int place) override;
    void PlayerTuoGuan(int place, bool on) override;
    void ShowGameEndAuto(int choice) override;
    void ShowTablePlayerNextTime(int seconds) override;
    void RefreshVip(int place) override;
    void ResetShowSeatIcon();

    // --- chat and emotes
    void ShowPlayerMyFace(int face, int place) override;
    void ShowPlayerChatText(const std::string& text, int place) override;
    void PlayFaceAni(int face, int from, int to) override;
    void CallBackSendFaceAni(int face, int target) override;
    void CallBackShowPlayerDetails(int place) override;

    void ShowMyDelayTime(int milliseconds) override;
    Vec2 GetExpAniPos() override;
    void SetGameActInfo(Vec2& place, float& value) override;
    void PlayBKMusic() override;
    void CallBackGameStart() override { SendReadyReq(); }
    void CallBackChangeTable(int afterResult) override;
    // Of the seats' moves; games take their own kinds first.
    void CallBackGameAni(int kind, int value) override;

protected:
    // The game's table must be the current one by the end of the subclass's constructor.
    TileGameView(PZLoadingBase* loading, const TableStyle& style) : A_GameView(loading, 0), m_style(style) {}

    // --- what a game brings
    virtual void HandleGameMessage(int type, Bytes message) = 0;
    virtual TableSeat* CreateSeat() = 0;
    virtual TableTopBar* CreateTopBar() = 0;
    virtual TableInfoPanel* CreateInfoPanel() = 0;
    virtual WordTip* Tips() = 0;
    virtual TablePlayerCard* Card() = 0;
    // `isPlain`: the player's own card, or one for a watcher.
    virtual void ShowCard(const A_PlayerNode& player, int place, bool isOwn, bool isPlain) = 0;
    virtual bool MayThrowFace() const = 0;

    static bool IsPlaying() { return Table().m_iTableState == kTableInHand; }
    static bool IsWatching() { return Table().m_iTableState == kTableWatching; }
    // With the player, or while he waits for the next one.
    static bool IsHandRunning() { return IsPlaying() || Table().m_iTableState == kTableSeatedAgain; }
    static bool IsInHand(int place);
    // Null for an empty place, and for any other number.
    TableSeat* SeatAt(int place) const;
    Vec2 SeatPoint(int place) const { return m_style.ring.Position(place, !IsWatching()); }

    void ShowStake(const std::string& caption);
    void ShowTip(const std::string& text, GameWordTipsType kind = kWordTipPlain, float seconds = 2);
    // At the own seat and in a tip.
    void ShowChoiceForHandEnd(int choice);
    // What a deal does first.
    void BeginHand();
    // After a new login in mid-hand.
    void ShowWhoPlays();
    // Lets the messages behind the result come, once. True if the player is now seated for the next hand.
    bool GoOnAfterResult(int startSeconds, int waitSeconds);
    // Tells the lobby the balances of the own record.
    void TellLobby(bool handEnded = false);
    // Tickets that he has won here; who wins many may share that in the list of rooms.
    void GainTickets(int amount);

    // Steps and effects of a hand end when the table is built anew. A step replaces the one of its name.
    void Later(const char* step, float seconds, std::function<void()> function);
    void Cancel(const char* step);
    void AddEffect(Node* effect, int zOrder);

    RefPtr<TableTopBar> m_pGameTopLayer;
    RefPtr<TableInfoPanel> m_pGameInfoLayer;
    QueueHold m_resultHold;

private:
    TableSeat* AddSeat(int place, bool isOwn);
    void SitDownAt(int oldPlace);
    void ShowInvitation(int place, bool invites);

    const TableStyle& m_style;
    std::array<RefPtr<TableSeat>, A_TableInfo::kMostSeats> m_pPlayerInfo;
    RefPtr<Label> m_pBaseLabel;
    RefPtr<Node> m_pSteps;
    QueueHold m_moveHold;
};

}  // namespace ns_agame_qv_game
