// When the application may go on in a small picture after the player has left it.
#pragma once

#include "framework/PZGameLayer.h"

class VK_QvSetLayer;

// Offers the four modes: 0 never, 1 always, 2 in slot games, 3 while these play by themselves. It stores the
// choice for the player, and tells the platform and the settings, if those have opened it.
class VK_QvPipSetLayer : public PZGameLayer {
public:
    explicit VK_QvPipSetLayer(VK_QvSetLayer* opener);
    void onEnter() override;

    // What VK_LogicLayer::DeviceCanShowPipCommonCheck asks the device.
    enum Question { kDeviceCan, kIsPermitted, kAskForPermission };
    // One of the four in any case.
    static int StoredMode();
    static void StoreMode(int mode);
    // For the server.
    enum Step { kOpened, kChanged, kHelpShown, kHelpCancelled, kHelpConfirmed, kPermissionAsked };
    static void Report(Step step, int mode, int oldMode = 0);

private:
    static constexpr int kModes = 4;

    void MarkMode();
    void Choose(int mode);
    void ShowHelp();
    void AskForPermission();

    const WeakRef<VK_QvSetLayer> m_pOpener;
    WeakRef<Node> m_pRoot;
    int m_iMode = 0;
};
