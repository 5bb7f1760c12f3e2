// The wheel that sets Panda's free games, and the transition that leads to it.
#pragma once

#include "slots/effects/Skeletons.h"
#include "slots/themes/panda/PandaProtocol.h"

namespace SLOTCOMMON_NS {

class Panda_MainUILayer;

namespace Panda {

// The skeleton of both, and its animations.
inline constexpr const char* kWheelAni = "eff_spine_slot_panda_zczp";
enum WheelClip {
    kTaiJiLight,
    kFreeZhuan,
    kNormalZhuan,
    kTaiJiZhuan,
    kZPBigLight,
    kZPSmallLight,
    kZPSpinLight,
    kZPEndLight,
    kZPShow,
    kZPPress,
    kZPBeginLight,
};

}  // namespace Panda

// Its outer ring has numbers of games, its inner one multipliers. They turn against each other until the
// room's answer is there. Its position is the middle of the window.
class Panda_RandomLayer : public PZGameLayer {
public:
    explicit Panda_RandomLayer(Panda_MainUILayer* screen);

    void onEnter() override;
    void update(float seconds) override;

    // The values of a level, from 1 on.
    void InitTableNumber(int level);
    // With its animation it lets the player turn it afterwards.
    void ShowRandomTable(bool show, bool animate = false);
    // From now on he may; after four seconds it turns by itself.
    void CallBackBtnShow();
    // Sectors that exist.
    void SetRunResult(int inner, int outer);

    int m_iAward = 0;  // free games, of the last result

private:
    struct Ring {
        int direction;  // 1 is with the clock
        WeakRef<Node> disc = nullptr;
        std::vector<WeakRef<Label>> labels = {};
        std::vector<int> values = {};
        float speed = 0, remaining = 0;  // degrees

        void ShowValues(std::span<const int32_t> numbers);
        void Turn();
        void SlowDown();
    };
    enum RunState { kIdle, kSpinning, kSlowing, kStopping };

    void AddOuterRing();
    void AddInnerRing();
    void AddButton();
    void DelaytimeForClickBtn(float);
    void RunTable();
    void Rattle(float degrees, const char* sound);
    void CallBackRunStop();

    const WeakRef<Panda_MainUILayer> m_pMainUILayer;
    WeakRef<Node> m_pWheel, m_pButton, m_pOpening;
    WeakRef<ExSkeletonAnimation> m_pPointer;
    Ring m_inner{-1}, m_outer{1};
    RunState m_iRunState = kIdle;
    int m_iTurnsToWait = 0, m_iSoundStep = 0;
    bool m_bResultKnown = false, m_bButtonEnabled = false;
    float m_fDeltaCarry = 0;
};

// Covers the screen, and has it open the wheel.
class Panda_EffectZCSpin : public Node {
public:
    explicit Panda_EffectZCSpin(Panda_MainUILayer* screen);

    void DoNormalTOFreeCrossAni() { Cross(Panda::kNormalZhuan); }
    void DoFreeTOFreeCrossAni() { Cross(Panda::kFreeZhuan); }
    void Cancel();

private:
    void Cross(Panda::WheelClip clip);

    const WeakRef<Panda_MainUILayer> m_pMainUILayer;
};

}  // namespace SLOTCOMMON_NS
