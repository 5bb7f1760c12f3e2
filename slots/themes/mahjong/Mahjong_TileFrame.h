// What stands around the reels of both games of mahjong tiles: four multipliers, and the counter of free
// spins.
#pragma once

#include "common/pieces/Skeletons.h"
#include "slots/framework/reels/Slot_BaseFrameUILayer.h"
#include "slots/themes/mahjong/MahjongStyle.h"

namespace SLOTCOMMON_NS {

// Its place is the window's corner. Each game brings its scene file and the box of its counter.
class Mahjong_TileFrame : public Slot_BaseFrameUILayer {
public:
    Mahjong_TileFrame(Slot_BaseMainUILayer* screen, const MahjongStyle& look)
        : Slot_BaseFrameUILayer(screen), m_look(look) {}

    // Lights the multiplier of a grid that comes after so many falls.
    void SetScaleBet(int step, bool freeGame);
    int LitPlace() const { return m_iScaleIndex; }
    int LitMultiple() const { return m_pScaleSprite ? m_iLitMultiple : 0; }
    void SetFrameByGameType(bool freeGame);

    enum Counter { kSet = 0, kAppear = 1, kAdd = 2 };
    void SetFreeGameTimes(int left, Counter how);

    // One after the other the multipliers turn into those of free games; then the main screen hears
    // CallBackFreeGameZhuan.
    virtual void CreateZhuanChangEffect();
    virtual void DeleteZhuanChangEffect();

protected:
    // For onEnter: the scene file, and the box with the skeleton that carries the number.
    void Build(const std::string& scene, const Vec2& boxPlace, const std::string& boxSkeleton);
    // Of the scene file; nothing happens if there is none.
    void ShowPart(const std::string& name, bool visible);
    static Vec2 Middle();

    virtual void Dress(bool freeGame) = 0;
    // The box plays all but the motion that this answers, which is that of m_pBoxAni.
    virtual Motion MoveBox(Counter how) = 0;
    virtual Label* CreateCount(int left) const = 0;

    WeakRef<Node> m_pScene, m_pBox;
    WeakRef<ExSkeletonAnimation> m_pBoxAni;

private:
    Vec2 PlaceOf(int place) const;
    void SetFreeGameLabel(int left);
    void ContinueZhuanChang(int place);
    void TurnMultiplier(int place);
    void EndZhuanChang();

    const MahjongStyle& m_look;
    WeakRef<Node> m_pScaleSprite, m_pCount;
    std::array<WeakRef<ExSkeletonAnimation>, Mahjong::kMultipliers> m_pChangeAni;
    std::array<WeakRef<Sprite>, Mahjong::kMultipliers> m_pChangePic;
    int m_iScaleIndex = 0, m_iLitMultiple = 0;
};

}  // namespace SLOTCOMMON_NS
