// What windows ask of the table of all props.
#pragma once

#include <string>
#include <vector>

#include "common/PropId.h"
#include "common/hooks/ItemHooks.h"
#include "lobby/logic/VK_LogicLayer.h"

// The lobby's logic reads and keeps the table; this adds how its props look and in which order they stand.
// VK_QvItemMallLayer has all of it under its own name, but none of it needs a window.
class ItemTable {
public:
    enum PicturePlace { kNoPicture, kFrame, kFile };

    static inline std::vector<VK_ItemInfo>& m_vcItemInfo = VK_LogicLayer::m_vcItemInfo;
    static void GetItemInfoConfig() { VK_LogicLayer::GetItemInfoConfig(); }
    // An empty record if the table doesn't have it.
    static VK_ItemInfo GetItemInfo(int id) { return VK_LogicLayer::GetItemInfo(id); }

    // A PicturePlace. `name` becomes the frame of a loaded sheet or the whole path of a downloaded file.
    static int JudgeHavePropImg(int id, std::string& name, int forMail = 0);
    // Null without one.
    static Sprite* CreatePicture(int id, int forMail = 0);
    // Where its skeleton lies, without an ending; empty without one.
    static std::string JudgeHavePropAniSpine(int id);
    static PropLook LookOf(int id);

    static bool JudgeItemPropBuy(int id);
    // Whether props of that PropKind last for days.
    static bool JudgeTimeProp(int kind) { return kind >= kPropHeadFrame && kind <= kPropLastWorn; }

    // By their order numbers; the free-spin props among the places that they hold by game, highest bet first.
    static void SortItemInfo(std::vector<VK_ItemInfo>& items);
};
