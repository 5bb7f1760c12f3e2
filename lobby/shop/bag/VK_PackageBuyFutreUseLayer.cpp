#include "lobby/shop/bag/VK_PackageBuyFutreUseLayer.h"

#include "lobby/shop/bag/BagParts.h"
#include "lobby/shop/bag/VK_PackageDetails.h"

using namespace shop;

VK_PackageBuyFutreUseLayer::VK_PackageBuyFutreUseLayer(const VK_ItemInfo& item, VK_PackageDetails* bag)
    : m_ItemInfo(item), m_pPackageDetails(bag) {}

void VK_PackageBuyFutreUseLayer::onEnter() {
    PZGameLayer::onEnter();
    AddCardQuestion(this, m_ItemInfo, [this] { OnBtnUsed(); });
}

void VK_PackageBuyFutreUseLayer::OnBtnUsed() {
    if (m_pPackageDetails && !VK_PackageDetails::TellIfExpired(m_ItemInfo, this))
        m_pPackageDetails->UsePropSpecila(m_ItemInfo);
}
