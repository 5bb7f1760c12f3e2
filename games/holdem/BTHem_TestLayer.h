// A developer's panel that drives the table without a server.
#pragma once

#include <vector>

#include "framework/PZGameLayer.h"
#include "games/holdem/HoldemTable.h"

namespace ns_bouns_them_qv_game {

class BTHem_GameView;
class BTHem_PlayerInfo;

// Nothing in the game opens it. Its buttons seat five invented players, deal, and hand the view the messages
// of a round. With a timer of any number it goes through the round by itself, as far as nobody is waited for.
class BTHem_TestLayer : public PZGameLayer {
public:
    static BTHem_TestLayer* GetInstance() { return Lasting<BTHem_TestLayer>(); }
    void onEnter() override;
    void onExit() override;
    void OnTimer(int id) override;

    // After it has entered the stage; until then the tests do nothing.
    void SetGameView(BTHem_GameView* view);

private:
    struct Test {
        const char* title;
        std::function<void()> run;
    };

    std::vector<Test> Tests();
    ui::Button* AddButton(const std::string& title, const Vec2& place, std::function<void()> onClick);
    void ShowButtons(bool show);
    void MoveLayer();

    std::vector<BTHem_PlayerInfo*> PlayingSeats() const;
    bool CheckAllPlayerReady() const;
    bool CheckAllPlayerBetState(int step) const;
    Card GetOneCard();
    void CreateAllPlayer();
    void SetAllPlayerHandCard();
    void FirstSendCard();
    void SendBetServer(RoundType round);
    void SendCard(DealType type, const FiveCards& cards);
    void DealAndAsk(DealType type, const FiveCards& cards, RoundType round);
    void ForceBet();
    void GameEnd();
    void ImitationSendMsg(Bytes message);

    WeakRef<BTHem_GameView> m_pGameView;
    int m_iCountdown = 0;  // ticks of the timer until its next step
    std::vector<Card> m_vcDeck;
    std::array<HoleCards, kSeats> m_hands{};  // by place; the view forgets those of others
};

}  // namespace ns_bouns_them_qv_game
