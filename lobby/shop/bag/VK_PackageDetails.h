// The player's bag.
#pragma once

#include <string>
#include <vector>

#include "common/IGameBaseCallBack.h"
#include "framework/PZGameLayer.h"
#include "lobby/shop/items/VK_PackageItem.h"

// A grid of his props, and the chosen one with its description and the button to use it. It belongs into the
// middle of the screen. The bag of the slot games derives from it, and draws itself.
class VK_PackageDetails : public PZGameLayer, public IItemCallBackInterface, public IGameBaseCallBack {
public:
    void onEnter() override;
    void CallBackClickItem(VK_ItemInfo& item) override;
    // The player has seen what a prop has brought.
    void CallBackGetAward(int kind, int64_t amount) override;
    void OnBtnClose(Ref* sender);
    // Shows the props as they are now.
    void ReDrawAllView() { DrawView(); }

    void UseProp(int propId, int amount);
    // Enters the game of a free-spin prop, which uses it.
    void UsePropSpecila(const VK_ItemInfo& item);

    // With 0 whether there is anything in the bag, else how often it has got more since the last call.
    static int JudgePackageHaveProp(int countsNew);
    // What the bag shows, in its order. Free-spin props have an entry for each of the player's records.
    static std::vector<VK_ItemInfo> OwnedItems();
    // Those of a free-spin prop name its game and its bet.
    static std::string NameOf(const VK_ItemInfo& item);
    static std::string DescriptionOf(const VK_ItemInfo& item);
    // Says so on that layer if it's a free-spin prop whose time is over.
    static bool TellIfExpired(const VK_ItemInfo& item, PZGameLayer* layer);

protected:
    // How many of it he has. Each card of free spins has a count of its own.
    static int CountOf(const VK_ItemInfo& item);
    // Four cells a row.
    struct Grid {
        Size size;
        Vec2 corner;  // the lower left one
        float firstX, step;
    };
    // Of m_vcShowItem.
    void AddGrid(Node* parent, const Grid& grid);
    // Its cell is lit.
    void Choose(const VK_ItemInfo& item);

    std::vector<VK_ItemInfo> m_vcShowItem;
    VK_ItemInfo m_SelectItemInfo;

private:
    void AddWindowFrame();
    void DrawView();
    void ShowDetails();
    void OnBtnUsed();
    // An action of the lobby.
    void LeaveFor(int action);

    WeakRef<Node> m_pPackageNode;  // all that DrawView makes
    WeakRef<Node> m_pDetailsNode, m_pBtnUse;
};
