// What a player sees while a screen loads.
#pragma once

#include "framework/PZGameLayer.h"

// Lies over the layer that it was given to until its progress is 100. It doesn't load anything itself.
class PZLoadingBase : public PZGameLayer {
public:
    static PZLoadingBase* create() { return make<PZLoadingBase>(); }

    // Percent.
    virtual void SetProNum(int percent) { m_iProNum = percent; }
    int GetProNum() const { return m_iProNum; }
    // Seconds from one step of loading to the next. To be set before the layer comes on stage.
    void SetLoadTimeGap(float seconds) { m_fLoadTimeGap = seconds; }
    float GetLoadTimeGap() const { return m_fLoadTimeGap; }
    // It stays for at least so many milliseconds.
    void SetLimitTime(int milliseconds) { m_iLimitTime = milliseconds; }
    int GetLimitTime() const { return m_iLimitTime; }

private:
    int m_iProNum = 0;
    float m_fLoadTimeGap = 0.05f;
    int m_iLimitTime = 0;
};
