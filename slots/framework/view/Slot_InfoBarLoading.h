// A loading screen whose bar says what is being done.
#pragma once

#include "slots/framework/view/Slot_BaseGameLoading.h"

namespace SLOTCOMMON_NS {

// A theme's onEnter calls this one, adds its pictures, and then the bar.
class Slot_InfoBarLoading : public Slot_BaseGameLoading {
public:
    void onEnter() override;
    void SetProgressValue(float part) override;
    void SetLoadingInfo(const std::string& text) override;
    void SetProgressVisible(bool visible) override;
    void CallBackDownloadProcessSize(const std::string& fileName, int doneBytes, int totalBytes,
                                     int fileIndex, int fileCount) override;

protected:
    static std::string LoadingText(const std::string& key);
    // Places are seen from the middle of the window.
    Node* AddAt(Node* node, const Vec2& place);
    void AddBar(const Vec2& place, Label* info);

private:
    WeakRef<Node> m_pProgressItems;
    WeakRef<ProgressTimer> m_pProgress;
};

}  // namespace SLOTCOMMON_NS
