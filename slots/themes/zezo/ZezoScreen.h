// What the main screens of Zezo and Zaza2 have in common.
#pragma once

#include "slots/families/orbs/Slot_OrbMainUILayer.h"
#include "slots/themes/zezo/Zezo_EffectMain.h"

namespace SLOTCOMMON_NS {

// Zezo stands beside the board and throws lightning at the orbs. The player may choose the other version: on
// entering, unless he has asked not to be asked, and from the menu.
class ZezoScreen : public Slot_OrbMainUILayer {
public:
    // The sounds of wins are added to `timing`.
    ZezoScreen(const ZezoStyle& style, OrbRecords records, OrbStyle timing);

    void CallBackUserLoginOK() override;
    void NextFrameCheckFreeGame(Ref*) override;
    void CallBackCheckZezoChooseLayer() override;
    void CreateChooseGameLayer();
    void CallBackToSlot() override;
    void CallBackBuyAnswerLost() override;

    // The sound of a scatter that lands in that column, after so many columns with any, its own included.
    // 0 is none.
    static int ScatterSoundOf(bool isFreeSpin, int column, int columnsWithScatters);

    void doAllAniEffectEnd(float) override { ShowWinsAfterScatters("game_line_win"); }
    // Only the card: what the spin has won stays on the bar until the scene changes.
    void doShowEnterFreeGame(float) override;
    void CallBackGetFreeGameMoney() override { FlyFreeGameMoneyInItsLook(); }
    void CallBackAllFlyEnd(int flight) override;

protected:
    Zezo_EffectMain& Effects() const { return EffectsAs<Zezo_EffectMain>(); }

    // --- for onCreate
    void AddBackground();
    // On a new child that stands in the middle of the window, which this answers.
    Node* AddBoard(Slot_OrbFrame* frame);
    void AddZezoEffects() { AddEffects(make<Zezo_EffectMain>(this, m_style), {Middle().x, 338}); }
    Node* AddFigure(const Vec2& place);

    // --- for their steps
    // Without `throws` it's only the lightning.
    void Strike(bool throws);
    // The lowest symbol of a column is heard, unless the player has stopped the reels: false then.
    bool PlayReelStop(int column, int row);
    // Of an orb or a scatter.
    void ShowLanding(int cell, Zezo_EffectMain::Scatter scatter = Zezo_EffectMain::kLands);
    void PlayScatterSound(int cell);
    void PlayScatterPay(Zezo_EffectMain::Scatter how, bool isAdded);
    // The looks of free games or of the usual one, without the music.
    virtual void CreateLayer(bool freeGame);

    Node* CreateRules() override;
    std::string MusicName(bool freeGame) const override {
        return freeGame ? "dozirar_free_bg_loop" : "dozirar_main_bg_loop";
    }
    Vec2 PlaceOfCell(int column, int row) override;
    void FlyFreeMultiple(int multiple) override;
    void CreateBonusFly(int cell, int value, Slot_MultiplierFrame::Turn turn) override;
    void ShowFreeGameLook(bool on) override { CreateLayer(on); }
    float BeginFreeGames() override;

private:
    // The left end of the multiplier when it has got that value.
    Vec2 TargetOf(int value) { return Middle() + Frame().GetMultiple(value) + Vec2(0, m_style.winHeight); }

    const ZezoStyle& m_style;
    WeakRef<Sprite> m_pBgSprite;
    WeakRef<ExSkeletonAnimation> m_pZezoAni;
    bool m_bChooserLocks = false;  // the bars are locked only because he chooses the version
};

}  // namespace SLOTCOMMON_NS
