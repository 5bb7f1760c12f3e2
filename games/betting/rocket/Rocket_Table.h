// The middle of the rocket game's screen: the countdown, the flight and the crash.
#pragma once

#include "games/betting/rocket/RocketSky.h"
#include "games/betting/rocket/RocketTimeAxis.h"

namespace ns_brrocket {

// Each new multiple plans the next twelve steps of the rocket, the sky and the time axis, which then run by
// themselves, forty a second.
class Rocket_Table : public PZGameLayer {
public:
    enum Progress { kClimbed, kCrashed, kJoined };

    void initTable(BIGameCallBack* view) { m_pCallBack = view; }
    void onEnter() override;
    void update(float seconds) override;
    void OnTimer(int id) override;

    // True for the flight; false starts the room's countdown, with a new rocket at rest.
    void SetShowResult(bool flight);
    void SetTimeNodeVisible(bool visible) { m_pTimeAxis->ShowMarks(visible); }
    // Only a crash goes back to a lower multiple.
    void UpdateNowProgress(int multiple, Progress progress);
    int GetMultiple() const { return m_iMultiple; }
    // No bet of the player is live any more.
    static void HideMyWinMoney() { Room().SetLiveMask(0); }

    // Somebody has cashed out, and jumps off the rocket, if there is one. Coins fly for the player himself.
    void SetPeopleDown(int userId, const std::string& name, int multiple, int64_t win, float delay);
    Vec2 GetMySelfDownNodePos() const;

private:
    // --- Rocket_Table.cpp
    void AddFrame();
    void AddDisplays();
    void ShowClockTimer();
    void ShowCountDown();
    void ShowReadyGo();
    void TakeOff();
    void StartEngineSound();
    void InitCrashAni();
    void ResetFlight();

    // --- Rocket_TableFlight.cpp
    void JoinFlight(float rise);
    void Climb(float rise, float secondsBefore);
    void Crash(bool hasRisen);
    void PlaceRocket(float x);
    void ShowOwnJump(int multiple, int64_t win);
    void ShowOtherJump(const std::string& name, int multiple, float delay);
    float FlightSeconds() const { return Room().GetNowTime(m_iMultiple); }

    enum Timer { kClockTimer = 100, kEngineTimer = 101 };

    ViewRef m_pCallBack;
    RefPtr<RocketSky> m_pSky;
    RefPtr<RocketTimeAxis> m_pTimeAxis;
    RefPtr<ExSkeletonAnimation> m_pMultipleDisplay, m_pClock;
    RefPtr<Label> m_pMultipleLabel, m_pClockLabel;
    RefPtr<Node> m_pCrashWord, m_pTipsBar, m_pTakeOff, m_pJumpers;
    RefPtr<ClippingRectangleNode> m_pOrbit;  // shows the way as far as the rocket has come
    RefPtr<ExSkeletonAnimation> m_pRocket;   // null outside a round
    std::vector<RefPtr<Node>> m_vcOwnJumpers;

    int m_iMultiple = kMultipleOne;
    int m_iRocketSteps = 0;
    float m_fRocketStep = 0, m_fRotationStep = 0;
    float m_fUnusedSeconds = 0;
};

}  // namespace ns_brrocket
