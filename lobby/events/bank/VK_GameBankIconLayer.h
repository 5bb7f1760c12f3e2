// The icon of the player's piggy bank, in the list of rooms and in games.
#pragma once

#include "app/GameBankIcon.h"
#include "common/IGameBaseCallBack.h"
#include "framework/PZGameLayer.h"

// Shows whether the bank is full and how long it lasts, and takes a game off its room while the bank is paid
// out. It opens no window itself. No screen makes one at present.
class VK_GameBankIconLayer : public PZGameLayer, public IGameBankIcon {
public:
    explicit VK_GameBankIconLayer(IGameBaseCallBack* host) : m_pCallBack(host) { shared = this; }
    static VK_GameBankIconLayer* sharedBankLayer() {
        return static_cast<VK_GameBankIconLayer*>(shared.get());
    }

    void onEnter() override;
    bool CheckCanShow(int) const { return false; }
    void ShowIcon(bool show);
    void ShowIconAddMoneyAni();
    // If the lobby's logic wants the bank opened. Games with a page of results see to that themselves.
    void CloseConnetAndOpenBankLayer();
    void CheckNeedOpen() { CloseConnetAndOpenBankLayer(); }
    // Shows the bank's coins for so many seconds; a game then connects again.
    void DelayReconnect(float delay);

    // --- to be set before the icon is shown
    int m_iGameID = 0;
    bool m_bInGame = false;
    Vec2 m_ptIcon;

private:
    void UpdateTime(float);

    const WeakListener<IGameBaseCallBack> m_pCallBack;
    WeakRef<Node> m_pHolder;
    WeakRef<Label> m_pTimeLabel;
};
