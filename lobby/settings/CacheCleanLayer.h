// Frees storage.
#pragma once

#include <cstdint>
#include <map>
#include <string>

#include "framework/PZGameLayer.h"

// Tells how much the stale folders take and asks; deletes them in about ten steps behind a bar; then starts
// the application anew, since what was loaded from them is gone. Meanwhile nothing else hears touches or the
// back key.
class CacheCleanLayer : public PZGameLayer {
public:
    static CacheCleanLayer* create() { return make<CacheCleanLayer>(); }
    void onEnter() override;
    void OnTimer(int id) override;

private:
    enum Timer { kDeleteTimer = 100, kFinishTimer = 101 };
    enum class Stage { kMeasuring, kAsking, kCleaning, kFinished };

    void ShutOthersOut();
    void TellSize(std::map<std::string, int64_t> folders);
    void AskToClean();
    void onBtnClean();
    void AddProgressBar();
    void DeleteSome();
    std::string ProgressText() const;
    void DrawFinish();
    void onBtnCleanFinish();

    Stage m_stage = Stage::kMeasuring;
    std::map<std::string, int64_t> m_mapWaiting;  // bytes by path
    int64_t m_llTotal = 0, m_llFreed = 0;
    size_t m_iFoldersPerStep = 1;
    WeakRef<Node> m_pShade, m_pPanel;
    WeakRef<ProgressTimer> m_pBar;
    WeakRef<Label> m_pProgressLabel;
};
