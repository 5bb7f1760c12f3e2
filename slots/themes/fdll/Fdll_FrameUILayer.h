// The six jackpots above the gods.
#pragma once

#include <array>
#include <span>

#include "slots/effects/JackpotPlates.h"
#include "slots/framework/reels/Slot_BaseFrameUILayer.h"
#include "slots/themes/fdll/FdllRecords.h"

namespace SLOTCOMMON_NS {

// Each has a plate with its value. In the free games of the Fu bag it also has a row of balls, one for each
// icon that wins it. Levels count from 0.
class Fdll_FrameUILayer : public Slot_BaseFrameUILayer {
public:
    using Slot_BaseFrameUILayer::Slot_BaseFrameUILayer;
    static Fdll_FrameUILayer* create(Slot_BaseMainUILayer* screen) { return make<Fdll_FrameUILayer>(screen); }
    // The middle of a level's plate, and of its title.
    static Vec2 PlateOf(int level);
    static Vec2 TitleOf(int level);

    void onEnter() override;

    // --- the values
    void setBonusValue(int betIndex) override;
    // This one counts levels from 1.
    int64_t GetBonusValue(int betIndex, int number) const;
    // The pool has grown by that much: its value runs up.
    void playCollectEffect(int betIndex, int level, int64_t add);

    // --- the balls
    void ShowFreeGameJP(bool free);
    void AccumFreeGameJP(int level);  // one more
    // The screen goes on after an icon of that level. No code calls it at present.
    void CallBackAniBaoGuangEnd(Node*, int level) const;
    void SetFreeGameJP(std::span<const int32_t, fdll::kLevels> counts);
    // The level has been won, and its pool is gone; with -1 the free game is over.
    void ResetFreeGameJP(int level);

private:
    struct Plate {
        WeakRef<Sprite> title, row;
        std::vector<WeakRef<Sprite>> balls;
        WeakRef<Label> value;
        std::vector<WeakRef<Node>> hopes;  // they play while one icon is missing
    };
    void AddValue(int level);
    void AddRow(int level);
    // The logic has the count afterwards.
    void ShowBalls(int level, int count);

    std::array<Plate, fdll::kLevels> m_plates;
    WeakRef<JackpotPlates> m_pValues;
    WeakRef<SkeletonAnimation> m_pFrameAni;
};

}  // namespace SLOTCOMMON_NS
