// What Qilin shows on its cells.
#pragma once

#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/families/tall/Slot_TallEffectMain.h"

namespace SLOTCOMMON_NS {

using Qilin_Symbol1 = Slot_BaseAniSpine;
using Qilin_Symbol2 = Slot_BaseAniSpine;
using Qilin_Symbol3 = Slot_BaseAniSpine;
using Qilin_Symbol4 = Slot_BaseAniSpine;
using Qilin_Symbol5 = Slot_BaseAniSpine;
using Qilin_Symbol6 = Slot_BaseAniSpine;
using Qilin_Symbol7 = Slot_BaseAniSpine;
using Qilin_NearWinKuang = Slot_BaseAniSpine;
using Qilin_FgUiBet = Slot_BaseAniSpine;

// Scatters and wilds at rest are skeletons. What wins is drawn anew in front of the darkened board; a silver
// frame flickers until its symbol has changed, and a golden one splits into wilds.
class Qilin_EffectMain : public Slot_TallEffectMain {
public:
    explicit Qilin_EffectMain(Slot_BaseMainUILayer* screen);

    // The middle of the symbol.
    Vec2 GetPos(int column, int row) override;

    // --- scatters and wilds
    enum ScatterKind { kLands, kLandsHoping, kAwaitsFall, kRests, kPays, kHopes, kLandsWithValue };
    void playItemShowSpeEffect(int cell, ScatterKind kind, int value);
    void playItemShowWildEffect(int cell);
    // Its value has flown away.
    void ChangeScatterTag(int cell);

    // --- winners
    void ShowSymbolItemAni(int cell);
    // True if any of these has a silver frame, and flickers from now on.
    bool StartUpDate(const std::vector<int>& winners);
    void StopUpDate();
    // By its frame it goes, turns into `successor`, or splits into wilds.
    void playItemShowEliminateEffect(int cell, int successor);
    // The fall has begun: those wilds go with the cells in which they land.
    void HandOverWilds(std::span<const int> landings);
    void SetXiaoChuBlackColor();
    void RemoveXiaoChuBlackColor();

    // --- near wins
    // So many columns from the left are dark.
    void SetNearWinBlackColor(int count);
    // With the light.
    void RemoveNearWinBlackColor();
    void playColLightEffect(int column) override;
    // New symbols are awaited in that column.
    void SetNearWinAni(int column);
    void RemoveNearWinAni(int column);

private:
    // Scatters and wilds are each seen through one. It reaches beyond the board, unless a shade lies on them.
    struct Panel {
        Size size;
        int z;
        WeakRef<ClippingRectangleNode> node = nullptr;
    };
    Node* NodeOf(Panel& panel);
    void SizePanels(const Size& ofScatters, const Size& ofWilds);
    void MoveInto(Panel& panel, Node* skeleton);
    void ShowWild(int cell, const Motion& motion);

    Node* AddWinNode(int cell);
    void AddWinningSymbol(Node* node, int symbol, int height);
    void Flicker(int cell, const TallSymbol& symbol);
    void PlayFrame(const Vec2& place, const char* animation, int height, std::optional<float> seconds = {});
    void SplitIntoWilds(int cell, int height);

    struct SplitWild {
        WeakRef<Node> node;
        int cell, row;  // of the symbol that has split, and from its bottom
    };
    Panel m_scatterPanel, m_wildPanel;
    std::vector<SplitWild> m_vcSplitWild;
    WeakRef<Node> m_pMusicLoopNode;
    WeakRef<ExSkeletonAnimation> m_pColLight;
};

}  // namespace SLOTCOMMON_NS
