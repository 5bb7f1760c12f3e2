// Plays one animation of one skeleton once, tells its owner, and goes.
#pragma once

#include <string>

#include "common/animation/AniBase.h"

class AniSingleSpine : public AniActionBase {
public:
    // One name for both files, without their endings. The index counts the skeleton's animations; a negative
    // one plays nothing.
    AniSingleSpine(const std::string& name, int animation) : AniSingleSpine(name, name, animation) {}
    AniSingleSpine(const std::string& skeleton, const std::string& atlas, int animation);

    // With or without their endings. If either is empty, nothing will play.
    void setFileName(const std::string& skeleton, const std::string& atlas);
    // To be set before it starts. 0 and less count as 1.
    void SetTimeScale(float scale) { m_fTimeScale = scale; }
    // Seconds from start to end, known once it has started.
    float GetTotalTime() const { return m_fTotalTime; }

    void CallBackAniStart() override;

private:
    // How long it lasts; 0.05 seconds if there is nothing to play.
    float ShowSkeleton();

    int m_iAniIndex;
    std::string m_strSkeleton, m_strAtlas;
    float m_fTimeScale = 1, m_fTotalTime = 0;
};
