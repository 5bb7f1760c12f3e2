// What Egypt shows above its reels.
#pragma once

#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/families/strips/Slot_StripEffectMain.h"
#include "slots/themes/egypt/Egypt_GameLogic.h"

namespace SLOTCOMMON_NS {

using Egypt_Symbol1 = Slot_BaseAniSpine;
using Egypt_Symbol2 = Slot_BaseAniSpine;
using Egypt_Symbol3 = Slot_BaseAniSpine;
using Egypt_Symbol4 = Slot_BaseAniSpine;
using Egypt_Symbol5 = Slot_BaseAniSpine;
using Egypt_SymbolLow = Slot_BaseAniSpine;
using Egypt_NearWinLight = Slot_BaseAniSpine;
using Egypt_SymbolDi = Slot_BaseAniSpine;

class Egypt_EffectMain : public Slot_StripEffectMain {
public:
    explicit Egypt_EffectMain(Slot_BaseMainUILayer* screen);
    static LinePicture CheckRuleId(int line);

    // A high symbol idles on that cell. Only the developer's panel asks for it.
    void playIconCx(int cell, int symbol);
    // The scatters go, and what idles.
    void RemoveCxAni() { Cells().Clear(); }
    // The board is dark behind the wins.
    void CreateLineColor();
    void playItemShowEffect(int cell, int symbol) override;
    void playLineAni(const Slot_BasePrizeItem& line) { AddLinePicture(CheckRuleId(line.iLineIndex)); }
    // On the middle one of its cells.
    void ShowMoneyAni(const Slot_BasePrizeItem& line);

    // The symbol fills its reels, neighbours merge into one, and the screen hears
    // ContinueShowFreeGameSymbolLine.
    void CreateFreeSymbolLineAni(const FreeSymbolLineBaseInfo& line);

private:
    // Answers the background and the number.
    std::array<Node*, 2> AddAmount(const char* font, int64_t coins, const Vec2& place);
    void CreateExpandAni(int column, int symbol);
    void ExpandCell(Node* holder, int cell, int symbol);
    void Merge(int first, int last, int symbol);
    void ShowLineCoins(const FreeSymbolLineBaseInfo& line);
};

}  // namespace SLOTCOMMON_NS
