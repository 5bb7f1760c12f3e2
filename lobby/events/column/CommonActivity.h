// The column of activities beside tables, betting games and games in script.
#pragma once

#include "app/ActivityColumnBase.h"
#include "common/IGameBaseCallBack.h"

// Its host says which icons it has, and opens what is tapped. Games in script have no host: there it shows
// the race for coins, and tells the scripts of taps.
class CommonActivity : public ActivityColumnBase, public IActivityColumn {
public:
    CommonActivity(IGameBaseCallBack* host, int gameId) : m_pHost(host), m_iGameID(gameId) {}
    static CommonActivity* create(IGameBaseCallBack* host, int gameId) {
        return make<CommonActivity>(host, gameId);
    }

    void onEnter() override;
    void onExit() override;

    // Builds it anew, and unfolded.
    void RefreshAll();
    void SetTask(const ActGameBaseTaskInfoMsg& task) override;
    void hideOrShowBg(int state) override;
    void upCoinRankLevelPlayeAni(int kind) override;
    static void CallBackOpenCoinRankToLua();

private:
    bool IsInScriptGame() const;
    Vec2 Home() const;
    bool Shows(int activity) const;
    void RefreshActIcon() override;
    void BuildIcon(int activity, Node* icon);
    void OnClickActivityBtn(int activity);
    void ClearAllTips() override;

    const WeakListener<IGameBaseCallBack> m_pHost;
    const int m_iGameID;
    ActGameBaseTaskInfoMsg m_task{};
    WeakRef<SkeletonAnimation> m_pRankUpAni;
};
