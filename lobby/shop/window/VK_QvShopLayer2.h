// The shop for games that are taller than wide.
#pragma once

#include "lobby/shop/window/VK_QvShopLayer.h"

// Its tabs lie below the header, which has room for either the coins or the diamonds; the carousel lies above
// the rows.
class VK_QvShopLayer2 : public VK_QvShopLayer {
public:
    VK_QvShopLayer2(IGameBaseCallBack* host, PZGameLayer* parent, int closeSilent);

    void ChangeUI(int page) override;
    void CallBackGiftChargeRefreshUI() override;

private:
    void AddHeader() override;
    void PlacePages() override;
    // The list takes the room that the banner and the carousel leave.
    void PlaceList();
};
