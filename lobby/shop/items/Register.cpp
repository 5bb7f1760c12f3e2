#include "common/hooks/ItemHooks.h"
#include "framework/Windows.h"
#include "lobby/shop/items/ItemTable.h"
#include "lobby/shop/items/VK_PackageItem.h"

namespace {

// For the pop-up of awards. id: the prop; kind: its game; amount: its bet.
Node* CreateFeatureCard(const WindowRequest& request) {
    VK_ItemInfo card = ItemTable::GetItemInfo(request.id);
    card.game_id = request.kind;
    card.prop_value = request.amount;
    VK_PackageItem* cell = VK_PackageItem::createPreview(card, 1.5f);
    cell->m_iShowBet = 1;
    cell->setCascadeOpacityEnabled(true);
    return cell;
}

}  // namespace

void RegisterLobbyShopItems() {
    ItemHooks::propLook = ItemTable::LookOf;
    Windows::Add("feature card", CreateFeatureCard);
}
