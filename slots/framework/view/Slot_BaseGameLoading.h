// What a player sees while a slot game loads.
#pragma once

#include <string>

#include "framework/PZGameLayer.h"
#include "slots/framework/view/IResLoaderListener.h"

namespace SLOTCOMMON_NS {

// Plain colours and a bar; themes put their pictures on top or in place of them.
class Slot_BaseGameLoading : public PZGameLayer, public IResLoaderListener {
public:
    static Slot_BaseGameLoading* create() { return make<Slot_BaseGameLoading>(); }

    void onEnter() override;
    virtual void SetLoadGameRes(int percent);
    virtual void SetProgressValue(float part);  // from 0 to 1
    virtual void SetLoadingInfo(const std::string& text);
    virtual void SetProgressVisible(bool visible);
    // All is loaded. Themes take their time, and remove it in the end.
    virtual void Leave() { removeFromParent(); }
    void CallBackCheckStart() override;
    void CallBackDownloadProcessSize(const std::string& fileName, int doneBytes, int totalBytes,
                                     int fileIndex, int fileCount) override;

protected:
    // How much of all files has come, from 0 to 1.
    virtual void ShowDownload(float part) { SetProgressValue(part); }

    // Themes set these texts and the label for them; without one they aren't shown.
    std::string m_strInfo, m_strLoadingInfo, m_strCheckingInfo;
    WeakRef<Label> m_pInfoLabel;
    WeakRef<LayerColor> m_pProgressBar;
};

}  // namespace SLOTCOMMON_NS
