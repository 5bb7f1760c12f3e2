// The counter prize: YB for a player whose money on the table reaches a target.
#pragma once

#include <string>

#include "app/Callbacks.h"
#include "framework/PZGameLayer.h"
#include "games/qiuqiu/QiuQiuTable.h"

namespace ns_qiuqiu_qv_game {

// A round icon with a ring that fills, and a tip below it. All setters are for when it's on stage.
class QiuQiu_JiShuJiangIcon : public PZGameLayer {
public:
    // From ShowAward's delay to its report.
    static constexpr float kMoveSeconds = 0.5f;

    void SetGameCallBack(IGameCallBack* host) { m_pCallBack = host; }
    void onEnter() override;

    void SetInfos(int prize, const std::string& tip);
    void SetAwardNum(int prize);
    void SetTipWord(const std::string& text);
    // It goes by itself after some seconds.
    void ShowTipWord(bool show);
    void ShowPercent(float percent, bool animate);
    // It moves to the middle and becomes the feast, which is reported with kAniPrizeShown. It's then hidden,
    // back in its place.
    void ShowAward(int prize, float delay);

private:
    ProgressTimer* AddRing(const std::string& name, const std::string& picture, int zOrder);
    void ShowGrowth();
    void CallFuncShowAni(int prize, const Vec2& home);

    IGameCallBack* m_pCallBack = nullptr;
    float m_fPercent = 0;
    RefPtr<Node> m_pTip;
    RefPtr<Label> m_pPrize;
    RefPtr<ProgressTimer> m_pRing, m_pTrail, m_pHead;  // the last two turn with the first one's end
};

}  // namespace ns_qiuqiu_qv_game
