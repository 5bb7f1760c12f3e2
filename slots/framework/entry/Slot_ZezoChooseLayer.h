// Where the player chooses between the two versions of Zezo.
#pragma once

#include "framework/PZGameLayer.h"

namespace SLOTCOMMON_NS {

class Slot_BaseMainUILayer;

// Choosing the version that runs closes the window. The other one is entered by the lobby once this game has
// been left.
class Slot_ZezoChooseLayer : public PZGameLayer {
public:
    enum Mode { kChooser = 0, kCover = 1 };  // a cover hides the game while the other version comes
    // The screen may be null.
    Slot_ZezoChooseLayer(Slot_BaseMainUILayer* screen, int mode);
    void onEnter() override;

    void OnBtnChooseZezoOld(Ref*);
    void OnBtnChooseZezoNew(Ref*);
    // No code calls it at present.
    void OnBtnCloseZezoChooseLayer(Ref*);
    void OnBtnGouXuan(Ref*);  // "don't ask again"
    // Tells the server if the player has changed that.
    void DaDian();

private:
    struct Version;
    void AddVersion(const Version& version);
    void AddTickBox();
    void Choose(int gameId);
    void Close();

    WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;
    WeakRef<Sprite> m_pTickMark;
    int m_iMode;
    int m_iNotPromptAtEntry = 0;  // as it was when the window opened
};

}  // namespace SLOTCOMMON_NS
