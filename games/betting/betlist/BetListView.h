// What the screens of missile and rocket have in common.
#pragma once

#include "games/betting/B_GameView.h"
#include "games/betting/betlist/BetListRoom.h"
#include "games/betting/betlist/BettingTopBar.h"

namespace ns_bgame_qv_game {

// A game with a BetListRoom and a top bar. After each login and each stay in the background it makes all its
// widgets anew; they exist as long as it's on stage.
class BetListView : public B_GameView {
public:
    void onEnter() override;
    void CallBackEnterBackGround() override;
    void CallBackEnterForeGround() override;
    void OneGameResetGameInfo() override;
    void GetGameInfoOK(Bytes gameInfo) override;
    void AddPlayerToRoom(const BClientPlayerInfo& player, int seat, bool self) override;
    void RefreshMoney(int) override;
    void ShowMyDelayTime(int milliseconds) override;
    void SetGameActInfo(Vec2& place, float& value) override;
    void PlayBKMusic() override;

protected:
    static constexpr const char* kFlyGold = "pEffectFlyGold";
    static constexpr const char* kKeyBoard = "pKeyBoardLayer";
    static constexpr const char* kRulePages = "pCardTypeDetail";

    struct Game {
        B_SUB_GAME_ID id;
        const char* music;
        std::vector<const char*> sheets;  // beside those of the top bar
    };
    BetListView(B_MoreGameInterface* host, Game game) : B_GameView(host), m_game(std::move(game)) {}

    virtual BetListRoom& BetRoom() const = 0;
    // For the player and for the lobby; the top bar doesn't show it yet.
    void AddCoins(int64_t amount);
    void GoShopping();
    // In the middle, and in place of the child of that name.
    template <class Window>
    Window* ShowInMiddle(Window* window, const char* name, int zOrder) {
        removeChildByName(name);
        return PutAt(this, window, m_ptSceneMid, zOrder, name);
    }
    template <class Pages>
    void ShowRulePages() {
        if (!getChildByName(kRulePages)) PutAt(this, make<Pages>(), {}, 101, kRulePages);
        child<Pages>(kRulePages)->ShowRule();
    }

    RefPtr<BettingTopBar> m_pTopLayer;

private:
    const Game m_game;
};

}  // namespace ns_bgame_qv_game
