#include "lobby/shop/bag/VK_PackageBuyFutreUseLayer.h"

#include "app/LobbyFrame.h"
#include "framework/ModalMask.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/shop/ShopParts.h"
#include "lobby/shop/bag/VK_PackageDetails.h"

using namespace shop;

VK_PackageBuyFutreUseLayer::VK_PackageBuyFutreUseLayer(const VK_ItemInfo& item, VK_PackageDetails* bag)
    : m_ItemInfo(item), m_pPackageDetails(bag) {}

void VK_PackageBuyFutreUseLayer::onEnter() {
    constexpr int kOk = 3;
    PZGameLayer::onEnter();
    AddModalMask(this, 180);
    Node* frame = AddLobbyFrame(this, "VK_rank_ts.png", kSmallFrame, [this] { removeFromParent(); });
    frame->setPosition({});  // the bag's origin is the middle of the screen
    AddText(frame, LobbyText(179), {24, {255, 197, 212}, kBold}, {0, 120});
    PutAt(frame, VK_PackageItem::createPreview(m_ItemInfo), {0, -18});
    ui::Button* use =
        CreateCaptionButton(kGreenButton, ButtonText(kOk), 35, "BtnUse", [this](Ref*) { OnBtnUsed(); });
    PutAt(frame, use, {0, -183})->setZoomScale(0.03f);
}

void VK_PackageBuyFutreUseLayer::OnBtnUsed() {
    if (m_pPackageDetails && !VK_PackageDetails::TellIfExpired(m_ItemInfo, this))
        m_pPackageDetails->UsePropSpecila(m_ItemInfo);
}
