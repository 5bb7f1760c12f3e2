// Suggests other games to a player who has done well in one.
#pragma once

#include <cstdint>
#include <vector>

#include "common/IGameBaseCallBack.h"
#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"

// A game asks IfShowGuideGameLayer and then adds the layer. When the player has chosen, the game hears
// CallBackGuideToGame and is to enter m_iGuideFlagGameID. Every answer keeps the guide away for a while.
class VK_GuideGameLayer : public PZGameLayer {
public:
    explicit VK_GuideGameLayer(IGameBaseCallBack* host) : m_pHost(host) {}
    static VK_GuideGameLayer* create(IGameBaseCallBack* host) { return make<VK_GuideGameLayer>(host); }

    // After a win of `amount` in that game. The rules ask for a multiple of `factor`, such as the stake, and
    // for a `count` of games played today.
    static bool IfShowGuideGameLayer(int gameId, int64_t amount, int factor, int count);
    static void ReadGuideGameData();

    void onEnter() override;
    // Without a sender the player hasn't refused it.
    void OnBtnClose(Ref* sender);
    void OnBtnSwitchGame(Ref* sender);
    // The sender's tag is the game.
    void OnBtnIntoGame(Ref* sender);
    // The next page; the first comes after the last.
    void SetShowIntoGame();
    void EnterGame(int gameId);

    static inline int m_iGuideFlagGameID = 0;

private:
    // The section "Guide_Info" of "guide_game_info.conf". Members are named after their keys; times are
    // seconds.
    struct GuideConf {
        int if_Open = 0;
        int cur_game_bei = 0;
        int64_t user_min_money = 0;
        int player_level_limit = 0, today_play_time = 0;
        // The guide stays away so long after it was followed, and after it got no answer.
        int last_succ_time = 0, last_poup_time = 0;
        std::vector<int> last_fail_time;  // after the first, the second and every later refusal
    };
    static bool IsQuietTimeOver();
    void AddButtons();

    static GuideConf m_GuideConf;
    // The games after which it may come, and those that it suggests.
    static inline std::vector<int> m_vcEndGuideGameID, m_vcShowGuideGameID;

    WeakListener<IGameBaseCallBack> m_pHost;
    std::vector<int> m_vcGames;  // the suggestions that have a picture
    size_t m_iNextPage = 0;      // where it begins among them
    WeakRef<Node> m_pPage;
};
