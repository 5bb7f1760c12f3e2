// One occupied seat at a table.
#pragma once

#include <bitset>
#include <string>

#include "app/Callbacks.h"
#include "app/table/A_TableInfo.h"
#include "common/pictures/RaVuzo_DedeViri.h"
#include "framework/PZGameLayer.h"
#include "games/table/SeatRing.h"

namespace ns_agame_qv_game {

// A gain or a loss that rises from a seat.
struct FloatingAmount {
    Vec2 start;
    float scale = 1, kerning = 0;
    int zOrder = 0;
    float fadeSeconds = 0.15f;
    float rise = 0, riseSeconds = 0;
};

struct SeatStyle {
    const SeatRing& ring;
    const char *touchPad, *coinIcon;
    float nameSize;
    int plainFrame;  // the avatar's, for players who are no VIP
    Vec2 ybBox;
    float ybIconScale;
    Vec2 endBadge;
    FloatingAmount moneyChange, ybChange;
    const char* tapSound = nullptr;
};

// Dark as long as there's a reason.
class SeatAvatar : public RaVuzo_DedeViri {
public:
    enum Reason { kNotInHand, kAway };
    void Darken(Reason reason, bool on) {
        m_reasons.set(reason, on);
        setUserIconMask(m_reasons.any());
    }

private:
    std::bitset<2> m_reasons;
};

// `plainFrame` is the frame of players who are no VIP.
SeatAvatar* CreateSeatAvatar(const A_PlayerNode& player, int plainFrame);
// On such an avatar, when the player's VIP level has changed.
void ShowVipFrame(RaVuzo_DedeViri& avatar, const A_PlayerNode& player, int plainFrame);

// What a seat reports through CallBackGameAni, with the kind kAniSeatMove.
inline constexpr int kAniSeatMove = 0;
enum SeatMoveStage { kSeatMoveStarts, kSeatMoveEnds };

// The player's avatar, name and balances, his timers and the marks that all games have. The view owns it and
// must outlive it; the seat reports taps and never talks to the server. Its origin is the avatar's middle.
class TableSeat : public PZGameLayer {
public:
    // For PlayMoveAni: from the middle of the lower edge to the own seat.
    static constexpr int kStepAside = 999;

    // Before it enters the stage.
    void initPlayerInfo(int seat, bool isOwn, IGameCallBack* host);
    void onEnter() override;
    void onTouchesBegan(const std::vector<Touch*>& touches, Event* event) override;
    void OnTimer(int id) override;

    virtual void SetPlayerInfo(const A_PlayerNode* player);
    // Clears what belongs to one hand.
    virtual void ResetPlayerInfo();
    int GetServerSeat() const { return m_iServerSeat; }
    bool IsOwn() const { return m_iSeat == kOwnPlace && m_iSelfMode; }

    void ShowReady(bool show);
    void ShowBankrupt(bool show);
    // Darkens the avatar of who isn't in the hand.
    void ShowWatch(bool show);
    // An AfterHand.
    void ShowGameEndAuto(int choice);
    // 1 plays by itself, 2 is offline.
    virtual void ShowTuoGuan(int state) {}
    void ShowMyFaceAni(int face, bool show, float seconds);
    virtual void UpdateMoney(int64_t money, int64_t change = 0);
    void UpdateYB(int64_t yb, int64_t change = 0);
    void UpdateVip(const A_PlayerNode& player);

    // Starts the turn's ring, or stops it with 0. With a delay nothing is drawn, and the turn ends after
    // that.
    void SetSendCardTime(int seconds, float delay = 0);
    // How long the table waits for him. A countdown that runs can only be stopped, with 0.
    void SetResNextTime(int seconds);

    // Around the table to another place.
    void PlayMoveAni(int target, bool backwards);

protected:
    struct Places {
        Vec2 ready, name, money;
    };

    explicit TableSeat(const SeatStyle& style) : m_style(style) {}

    virtual Places GetPlaces() const = 0;
    virtual int64_t MoneyOf(const A_PlayerNode& player) const = 0;
    // For the own seat only: the ring has run out, or the delay.
    virtual void OnTurnOver(bool wasDelayed) = 0;
    // Puts all parts in their places for the present seat.
    virtual void ResetPosition();
    // What doesn't travel with the seat.
    virtual void ShowRestingParts(bool show);
    virtual void OnNewAvatar(const A_PlayerNode& player) {}
    // Of a child that may be absent.
    void MoveChild(std::string_view name, const Vec2& place);

    int m_iSeat = 0;
    bool m_iSelfMode = false;
    bool m_bHasMoved = false;
    IGameCallBack* m_pCallBack = nullptr;
    RefPtr<SeatAvatar> m_pAvatar;
    RefPtr<Label> m_pName;
    RefPtr<Sprite> m_pYBBox;

private:
    Label* AddBalance(Sprite* box, const std::string& icon, float iconScale);
    void ShowAvatar(const A_PlayerNode& player);
    void ShowChange(const std::string& name, const FloatingAmount& look, int64_t change,
                    const std::string& amount);
    void TickTurn();
    void TickNextHand();
    void CallFuncMoveAniEnd();

    const SeatStyle& m_style;
    int m_iServerSeat = -1, m_iUserID = 0;
    int m_iSendCardTime = 0, m_iNextTime = 0;  // seconds
    RefPtr<Sprite> m_pTouchPad, m_pMoneyBox;
    RefPtr<Label> m_pMoney, m_pYB, m_pTurnNumber, m_pNextNumber;
    RefPtr<ProgressTimer> m_pTurnRing;
};

}  // namespace ns_agame_qv_game
