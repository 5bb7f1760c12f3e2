// The symbols of Ynhs, its reels, and the cells of its board.
#pragma once

#include "slots/framework/reels/Slot_CellRoller.h"
#include "slots/framework/reels/Slot_PictureIcon.h"
#include "slots/themes/ynhs/Ynhs_GameLogic.h"

namespace SLOTCOMMON_NS {

// Its number is the code of a coin. One that only passes by has none, and shows any worth.
class Ynhs_Icon : public Slot_PictureIcon {
public:
    // On the board all but coins are grey.
    explicit Ynhs_Icon(Slot_BaseRoller* reel, bool isOnBoard = false)
        : Slot_PictureIcon(reel, "ynhs_icon_%d.png", {45, -30}), m_bOnBoard(isOnBoard) {}

    void onEnter() override;
    void setIcon(int id) override;
    void setColorVisible(bool isDark) { m_pMaskLayer->setVisible(isDark); }

protected:
    std::string PictureOf(int id) const override;

private:
    const bool m_bOnBoard;
    WeakRef<Node> m_pMaskLayer, m_pBonusWord;
};

class Ynhs_Roller : public Slot_BaseRoller {
public:
    explicit Ynhs_Roller(Slot_BaseMainUILayer* screen);

    void onEnter() override;
    void setRollerBG(bool freeGame) override;
    // Shows the room's codes at once.
    void ResumeResult(std::span<const int> codes);
    bool IsAllWild() const;

protected:
    Slot_BaseIcon* NewIcon() override { return make<Ynhs_Icon>(this); }
    int getItemRandId() override;
    void ShowPassing(Slot_BaseIcon* icon) override;
    void ShowResult(Slot_BaseIcon* icon, int place) override;

private:
    WeakRef<Sprite> m_pReelBg;
};

// Coins are dark while its row is locked.
class Ynhs_BonusRoller : public Slot_CellRoller {
public:
    explicit Ynhs_BonusRoller(Slot_BaseMainUILayer* screen);

    void FadeShow();
    // The locks have changed.
    void SetIconState() { SetIconState(ResultIcon(0)); }

protected:
    Slot_BaseIcon* NewIcon() override { return make<Ynhs_Icon>(this, true); }
    int getItemRandId() override { return getItemRandId(false); }
    void ShowPassing(Slot_BaseIcon* icon) override;
    void ShowResult(Slot_BaseIcon* icon, int place) override;
    // No other coin is seen beside a result.
    void OnRebound() override;

private:
    static int getItemRandId(bool withoutCoins);
    void SetIconState(Slot_BaseIcon* icon) const;
};

}  // namespace SLOTCOMMON_NS
