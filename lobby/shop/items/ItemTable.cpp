/*
 * Answers how a prop looks, whether it can be bought now and in which order props stand. The
 * answers start from the prop's record, and an empty record for an unknown id leads to no picture
 * and no sale.
 */
#include "lobby/shop/items/ItemTable.h"

#include <algorithm>

#include "common/ComMethod.h"
#include "common/pieces/Pieces.h"

int ItemTable::JudgeHavePropImg(int id, std::string& name, int forMail) {
    const VK_ItemInfo item = GetItemInfo(id);
    const std::string& picture = forMail >= 1 ? item.prop_img_name_mial : item.prop_img_name;
    // On this way out the name stays untouched, so LookOf leaves its picture empty for a prop
    // without one.
    if (id < 1 || picture.empty() || !HasPicture(picture)) return kNoPicture;
    const PictureSource face = FindPicture(picture);
    name = face.name;
    return face.type == ui::TextureResType::Local ? kFile : kFrame;
}

Sprite* ItemTable::CreatePicture(int id, int forMail) {
    std::string name;
    const int place = JudgeHavePropImg(id, name, forMail);
    if (place == kNoPicture) return nullptr;
    return place == kFile ? Sprite::create(name) : Sprite::createWithSpriteFrameName(name);
}

std::string ItemTable::JudgeHavePropAniSpine(int id) {
    std::string name = GetItemInfo(id).eff_spine_name;
    return id >= 1 && ComMethod::JudgeHaveAniSpine(name) > 0 ? name : std::string();
}

PropLook ItemTable::LookOf(int id) {
    const VK_ItemInfo item = GetItemInfo(id);
    PropLook look{.type = item.prop_type,
                  .lastsDays = item.prop_type > kPropOrdinary && item.if_permanent == 0,
                  .skeleton = JudgeHavePropAniSpine(id),
                  .animation = item.prop_ani_name,
                  .loop = item.prop_ani_name_loop};
    look.isPictureFile = JudgeHavePropImg(id, look.picture) == kFile;
    return look;
}

bool ItemTable::JudgeItemPropBuy(int id) {
    const VK_ItemInfo item = GetItemInfo(id);
    if (item.prop_id < 1 || item.mall_show < 1 || item.if_permanent != 0) return false;
    const int now = VK_LogicLayer::GetServerTime();
    // Both ends of the sale count as on sale, and an end below 1 means that it stays open.
    return now >= item.buy_start_time && (item.buy_end_time < 1 || now <= item.buy_end_time);
}

void ItemTable::SortItemInfo(std::vector<VK_ItemInfo>& items) {
    const auto givesSpins = [](const VK_ItemInfo& item) {
        return VK_LogicLayer::IfFreeSpinProp(item.prop_id);
    };
    // The cards are sorted in a copy and then dealt back into the places that cards held. An order
    // of card of game 2, gift, card of game 1 becomes card of game 1, gift, card of game 2.
    std::ranges::stable_sort(items, {}, &VK_ItemInfo::order_num);
    std::vector<VK_ItemInfo> cards;
    std::ranges::copy_if(items, std::back_inserter(cards), givesSpins);
    std::ranges::stable_sort(cards, [](const VK_ItemInfo& a, const VK_ItemInfo& b) {
        return a.game_id != b.game_id ? a.game_id < b.game_id : a.prop_value > b.prop_value;
    });
    auto card = cards.begin();
    // There are as many cards as places for them, so the iterator can't run past the end.
    for (VK_ItemInfo& item : items)
        if (givesSpins(item)) item = *card++;
}
