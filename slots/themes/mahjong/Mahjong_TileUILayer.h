// The main screen of both games of mahjong tiles.
#pragma once

#include "slots/families/cascade/Slot_CascadeMainUILayer.h"
#include "slots/themes/mahjong/Mahjong_EffectMain.h"
#include "slots/themes/mahjong/Mahjong_TileFrame.h"

namespace SLOTCOMMON_NS {

class Mahjong_EffectTotalWin;

// Each fall of a chain lights the next multiplier, and a golden tile that wins stays and turns wild. A game
// puts the screen together in its onCreate, and brings its pop-ups.
class Mahjong_TileUILayer : public Slot_CascadeMainUILayer {
public:
    explicit Mahjong_TileUILayer(const MahjongStyle& look);

    // --- Mahjong_TileUILayer.cpp: the screen, and the reels up to their stop
    void resetRoll() override;
    void CallBackRollReBound(int column) override;
    void doShowActCoinEffect(float) override;

    // --- Chain.cpp: wins and falls
    void doDownEffect(float) override;
    void DelateMainScatterEffect(int cell) override { Effects().DelateScatterEffect(cell); }
    // A scatter has fallen to that place of its reel.
    void CallBackScatterEffect(int column, int place);
    void doDownEndAni(float) override;
    void doCheckPopEffect(float) override;

    // --- FreeGames.cpp
    void DoReplayGameStart() override;
    void CallBackQieHuanChangJing(bool freeGame);
    void CallBackEnterFreeGame() override;
    // The multipliers have become those of free games.
    void CallBackFreeGameZhuan();
    void CallBackGetFreeGameMoney() override;

    Mahjong_TileFrame& Frame() const;

protected:
    // --- what a game must say
    // Above so many prices of a spin a win has the second (0) and the third frame (1).
    virtual int WinFrameLimit(int which) const = 0;
    // The reel has landed. With two scatters in sight or to come, they land in suspense.
    virtual bool IsNearHit(int column) const = 0;

    // --- hooks
    // The pop-up of free games goes, and the screen has their looks.
    virtual void OnFreeGamesAnnounced() {}
    // The bar and the frame are those of paid spins again.
    virtual void ResetFreeGames();

    // --- for onCreate
    template <class Roller>
    void AddTable() {
        AddBackground();
        for (int column = Mahjong::kColumns - 1; column >= 0; --column)
            AddReel(make<Roller>(this, m_look), column,
                    Middle() + m_look.board.PlaceOf(column, (m_look.board.rows - 1) / 2.0f));
    }
    void AddMultipliers(Mahjong_TileFrame* frame);
    void AddTileEffects();
    void AddWinFrame();

    // --- for hooks
    Mahjong_EffectMain& Effects() const;
    // Those in sight, from the first column to this one.
    std::vector<int> ScatterCells(int lastColumn) const;
    // All scatters of the grid show this, and its wilds come to life.
    void initScatterEffectType(Mahjong_EffectMain::ScatterKind kind);
    void ChangeMultipliers();

    Node* CreateRules() override { return m_pRules.get(); }
    std::string MusicName(bool freeGame) const override;
    int TakeSpin(int unitBet, int betNum) override;
    float PauseAfterStop() override;
    void RemoveLandingEffects() override { initScatterEffectType(Mahjong_EffectMain::kIdle); }
    void ShowResult() override;
    Vec2 PlaceOfCell(int column, int row) override;

    float ShowStepWin() override;
    float RemoveWinners() override;
    void SkipRemoval() override;
    void ResumeChain() override { Frame().SetScaleBet(Step().index, IsFreeSpin()); }

    float ShowFreeGameTrigger(bool isAdded) override;
    void ShowFreeGameLook(bool on) override;
    float ExtendFreeGames() override;
    void ResumeFreeGames() override;

    static constexpr float kCountSeconds = 4.5f;  // of what free games have won
    const MahjongStyle& m_look;
    RefPtr<Node> m_pRules;  // they keep their page
    bool m_bMultipliersChange = false;

private:
    void AddBackground();
    void ShowNearWin(int column);
    int WinLevel(int64_t win) const;
    void CallOutWin();

    WeakRef<Sprite> m_pBgSprite;
    WeakRef<Mahjong_EffectTotalWin> m_pTotalWin;
    WeakRef<NearWin> m_pNearWin;
    bool m_iNearWinOn = false;
    float m_fWinDelay = 0;  // after a near win
};

}  // namespace SLOTCOMMON_NS
