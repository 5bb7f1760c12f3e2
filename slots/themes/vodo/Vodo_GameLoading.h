// Vodo's loading screen: its emblem, two hints, and a bar that says what is being done.
#pragma once

#include "slots/framework/view/Slot_BaseGameLoading.h"

namespace SLOTCOMMON_NS {

class Vodo_GameLoading : public Slot_BaseGameLoading {
public:
    void onEnter() override;
    void SetProgressValue(float part) override;
    void SetLoadingInfo(const std::string& text) override;
    void SetProgressVisible(bool visible) override;
    void CallBackDownloadProcessSize(const std::string& fileName, int doneBytes, int totalBytes,
                                     int fileIndex, int fileCount) override;

private:
    // The place is seen from the middle of the window.
    Node* AddAt(Node* node, const Vec2& place);
    void AddHint(int number, float x, float width);
    void AddBar();

    WeakRef<Node> m_pProgressItems;
    WeakRef<ProgressTimer> m_pProgress;
};

}  // namespace SLOTCOMMON_NS
