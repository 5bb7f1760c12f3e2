// What Ynhs shows on its symbols, below the locks and the jackpots.
#pragma once

#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/effects/Slot_BaseEffectMain.h"

namespace SLOTCOMMON_NS {

class Ynhs_RollerLayer;

using Ynhs_AniKuang = Slot_BaseAniSpine;
using Ynhs_AniNearWin = Slot_BaseAniSpine;

// From back to front it has the board's frame, the coins and scatters that have landed, the symbols that win,
// and their frames.
class Ynhs_IconEffectMain : public Slot_BaseEffectMain {
public:
    Ynhs_IconEffectMain(Slot_BaseMainUILayer* screen, Ynhs_RollerLayer* rollers);

    // --- on the reels
    void ShowLandedScatter(int cell);
    void ShowReelCoin(int cell, bool lands);
    void RemoveLandedSymbols() { m_pLanded->Clear(); }
    void PlayAllWildEffect(int column);
    void playColLightEffect(int column) override;
    void removeColLightEffect() override { m_pFrames->removeChildByName(kGlow); }

    void ShowWin(const SlotCells& cells) override;
    void playItemShowIconEffect(int cell, bool loop);
    void ShowActivityCoin(int cell);
    void RemoveActItemEffect() { m_pFrames->RemoveKind(kActivityCoin); }
    // With the glow and the activity coins.
    void RemoveWinFrames() { m_pFrames->Clear(); }

    // --- on the board
    // Its lines are drawn, and then its frame is there.
    void ShowChangeFrameEffect(std::function<void()> done);
    void SetStaticLockState();
    void StartFrameShake();
    enum CoinMotion { kRests, kLands, kFadesIn };
    void ShowBoardCoin(int cell, CoinMotion motion);
    // All coins cheer at the end, and each one swells when it's collected.
    void ShowBonusAllWin(int cell) { PlayOnBoard(cell, "pay"); }
    void MoveBonusLabel(int cell) { PlayOnBoard(cell, "scale"); }
    void RemoveBoard();

private:
    static constexpr int kActivityCoin = CellEffects::kFirstOwnKind;
    static constexpr const char* kGlow = "near_win";

    static ExSkeletonAnimation* AddCoin(CellEffects& layer, int cell, int code, int z);
    void PlayOnBoard(int cell, const char* animation);
    static void SetChangeFrameParticle(Node* lines, const std::string& event);

    RefPtr<CellEffects> m_pLanded, m_pBoardCoins, m_pFrames;
    WeakRef<Node> m_pBoardFrame;
};

}  // namespace SLOTCOMMON_NS
