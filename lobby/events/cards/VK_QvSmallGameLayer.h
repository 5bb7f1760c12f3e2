// The small game of three cards that is played beside a table.
#pragma once

#include <array>
#include <utility>
#include <vector>

#include "common/IGameBaseCallBack.h"
#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"

enum SmallGameShowType { kSmallGameBar, kSmallGameBigWindow, kSmallGameSmallWindow };
enum SmallGameBetStatus { kSmallGameWaits, kSmallGameDealt, kSmallGameChanged };

struct SmallGameConf {
    std::array<int32_t, 7> iMultiples = {};  // for the rules; a first one below 1 is the jackpot
    std::array<int64_t, 5> llBets = {};      // those from 1 up are offered
    int64_t llReserve = 0;                   // more than this must stay after a bet
};

// The player bets, keeps some of three cards, and is paid for the hand that the change gives. The server
// deals and pays; the host sends the requests, hands over the answers and keeps the coins. No table makes one
// at present.
class VK_QvSmallGameLayer : public PZGameLayer {
public:
    // A card has its suit, 0 to 3, in the upper four bits and its rank, 1 to 13, in the lower ones; 0 is
    // none.
    using Cards = std::array<int8_t, 3>;
    using Flags = std::array<int8_t, 3>;  // above 0: that card is kept
    enum Hand {
        kNothing,
        kEightPoints,
        kNinePoints,
        kThreeFaces,
        kFlush,
        kStraight,
        kStraightFlush,
        kThreeOfAKind,
        kThreeAces
    };

    // The host fills it before InitSmallGame.
    static inline SmallGameConf m_SmallGameConf;

    explicit VK_QvSmallGameLayer(IGameBaseCallBack* host) : m_pCallBack(host) { g_pQvSmallGameLayer = this; }
    // The newest one, or null.
    static VK_QvSmallGameLayer* sharedSmallGameLayer() { return g_pQvSmallGameLayer.get(); }

    // --- ThreeCardHands.cpp
    // -1 if there is no such card.
    static int8_t MakeOneCard(int suit, int rank);
    static int GetCardSuit(int8_t card) { return card >> 4; }
    static int GetCardVal(int8_t card) { return card & 15; }
    static std::pair<int, int> GetCardVals(int8_t card) { return {GetCardSuit(card), GetCardVal(card)}; }
    static int GetCardPoint(int8_t card);
    static void SortCards(Cards& cards);
    static int CheckCardsType(const Cards& cards);
    // Sets the flags of those that are worth keeping, and tells the hand.
    static int AutoChooseSaveCards(const Cards& cards, Flags& keep);

    // --- VK_QvSmallGameLayer.cpp: the game
    void onEnter() override;
    void SetPos(const Vec2& bar, const Vec2& big, const Vec2& small) { m_places = {bar, big, small}; }
    // Begins, or goes on where the server is. Without any bet to offer the game removes itself.
    void InitSmallGame(int64_t jackpot, int status, const Cards& cards);
    void HandleBetRes(const Cards& cards);
    void HandleChangeRes(const Cards& cards, const Flags& kept, int hand, int64_t reward);
    void HandleJpUpdate(int animate, int64_t jackpot);
    // Automatic play waits from the one to the other.
    void OnGameResult() { m_bPaused = true; }
    void OnGameContinue();
    void CallBackBet();
    void CallBackChange();
    void AutoChangeCards() { CallBackChange(); }

    // --- SmallGameViews.cpp
    void ShowUIByShowType(SmallGameShowType type);
    void OnTimer(int) override;

    // --- SmallGameCards.cpp
    static Node* CreateOneCardSpriteNode(int8_t card, float scale, bool back = false);

private:
    struct WindowLook;
    struct CardWindow {
        const WindowLook* look = nullptr;
        WeakRef<Node> root;
        std::array<WeakRef<Node>, 3> cards;
    };

    // --- VK_QvSmallGameLayer.cpp
    bool IsOccupied() const { return m_bBusy || m_bResult; }
    bool PlaysByItself() const { return m_bAuto && !m_bPaused && m_showType != kSmallGameBar; }
    void TakeNextStep();
    void OnBtnBet(ui::TouchEventType phase);
    void OnTimerAutoBet(float);
    void OnBtnClickCard(int place);
    void OnBtnShowUI();
    void AdviseCards();
    void OnShowGameRult(int hand, int64_t reward);
    void OnContinueBet();
    void UpdateJPNum(bool animated);

    // --- SmallGameViews.cpp
    void CreateViews();
    void CreateWindow(CardWindow& window, const WindowLook& look);
    Node* BigWindow() const { return m_windows[0].root.get(); }
    void SwitchWindow(SmallGameShowType type);
    void RefreshUi1Node();
    void SetJpNum(int64_t jackpot);
    void onBtnRule();
    void StepBet(int step);
    void UpdateLeftRightBtn();
    void ChangeBetBtnStatus(SmallGameBetStatus status);
    void SetBetBtnAutoStattus(bool on);
    void ShowBetCaption();

    // --- SmallGameCards.cpp
    static Node* AddCard(CardWindow& window, int place, int8_t card);
    static void InitCardsInfo(CardWindow& window, const Cards& cards);
    // The result is how long it takes.
    float UpdateCardsAni(const Cards& cards, const Flags& kept);
    void ShowSaveFlags(const Flags& keep);
    void RemoveAllSaveFlags() { ShowSaveFlags({}); }
    void AddGameResultAni(int hand, int64_t reward);
    void RmoveGameResultAni();

    static constexpr const char* kRulePage = "SamllGameRuleLayer";
    static inline WeakRef<VK_QvSmallGameLayer> g_pQvSmallGameLayer;

    const WeakListener<IGameBaseCallBack> m_pCallBack;
    std::array<Vec2, 3> m_places;  // by SmallGameShowType
    WeakRef<Node> m_pBar, m_pJpCounter;
    std::array<CardWindow, 2> m_windows;  // the big one, the small one
    SmallGameShowType m_showType = kSmallGameBar, m_lastWindow = kSmallGameBigWindow;
    bool m_bBarShowsAmount = false;
    int64_t m_llJackpot = 0, m_llShownJackpot = 0;

    std::vector<int64_t> m_vcBets;
    int m_iBetIndex = 0;
    SmallGameBetStatus m_status = kSmallGameWaits;
    Cards m_cards = {};
    Flags m_keep = {};
    bool m_bAuto = false, m_bPaused = false;
    bool m_bBusy = false;    // cards move
    bool m_bResult = false;  // is being shown
};

struct VK_QvSmallGameLayer::WindowLook {
    SmallGameShowType type;
    const char* scene;
    Vec2 cards[3];
    float cardScale, rise;
    const char* keepMark;
    float keepMarkY;
    const char* resultMask;
    float resultY, againScale, winScale;
};
