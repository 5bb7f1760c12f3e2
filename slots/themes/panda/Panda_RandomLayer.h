// The wheel that sets Panda's free games.
#pragma once

#include "common/pieces/Skeletons.h"
#include "slots/themes/panda/PandaProtocol.h"

namespace SLOTCOMMON_NS {

class Panda_MainUILayer;

namespace Panda {

// The skeleton of the wheel and of the transition to it, and its animations.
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

    // One step; with the result known and the inner ring at its start it slows down without more turns.
    // No code calls it at present.
    void CallBackRunEnd();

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
    bool MaySlowDown() const;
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

}  // namespace SLOTCOMMON_NS
