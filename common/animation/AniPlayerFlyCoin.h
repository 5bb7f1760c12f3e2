// Coins fly from one player to another, burst there, and a score rises.
#pragma once

#include <string>

#include "common/IGameBaseCallBack.h"
#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"

// Starts when it enters the stage and removes itself at its end. It tells its host about the stages through
// CallBackGameAni; what they mean is the host's affair, the coins' sound too.
class AniPlayerFlyCoin : public PZGameLayer {
public:
    enum Stage { kFirstLanded = 1, kLastLanded = 2, kOver = 3, kPlaySound = 4 };

    // All of it before it enters the stage. An empty score leaves the one that was there.
    void setInfo(const Vec2& start, const Vec2& end, bool bendLeft, int coins, const std::string& score,
                 bool burst, bool winner);
    void setOneCoinFlyTime(float flySeconds, float startDelay);
    void setCallBackInfo(int id, IGameBaseCallBack* callBack);

    void onEnter() override;
    void onExit() override;

    // The way of every coin: a bow to one side of the straight line.
    static BezierConfig createBezierConf(const Vec2& start, const Vec2& end, bool bendLeft);

private:
    void AddCoin(int index);
    Animation* SpinAnimation() const;
    // Seconds until the effects are over, 0 if there are none.
    float ShowEffects();
    float ShowEffect(const std::string& animation, int order, float delay);
    void ShowScore();

    void CallBackPlaySound(float);
    void scheduleFirstFlyOver(float);
    void scheduleLastFlyOver(float);
    void scheduleAllOver(float);
    void Tell(Stage stage);

    int m_iCallBackID = 0;
    WeakListener<IGameBaseCallBack> m_pCallBack;
    Vec2 m_ptStart, m_ptEnd;
    bool m_bBendLeft = true, m_bBurst = false, m_bWinner = false;
    int m_iCoinCount = 6;
    std::string m_strScore;
    float m_fFlyTime = 1, m_fStartDelay = 0;
};
