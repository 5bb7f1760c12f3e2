// The sliding doors through which Sakura's free games begin and end.
#pragma once

#include <functional>

#include "common/pieces/Skeletons.h"

namespace SLOTCOMMON_NS {

// They shut in front of the screen and open on a backdrop, or on the hall through which the player passes.
// It stands in the middle of the window; what is to be seen on the backdrop lies between its two parts.
class Sakura_Transition : public Node {
public:
    enum Order { kPicturesZ = 1, kContentZ = 2, kDoorsZ = 3 };
    static constexpr float kIntoSeconds = 2.3f, kBackSeconds = 1.9f;
    using Step = std::function<void()>;
    // Both parts become children of the parent.
    static Sakura_Transition* Add(Node* parent, const std::string& backdrop = {});

    // Each calls its step while nothing of the screen is seen.
    void ShowBackdrop(Step covered);
    void IntoFreeGames(Step covered);
    void BackToMainGame(Step covered);

private:
    // The doors shut, and after so many seconds the hall is behind them.
    void ShowHall(float seconds);

    WeakRef<Sprite> m_pBG, m_pBG2;  // the hall: its back and its front
    WeakRef<Sprite> m_pBG3;         // the backdrop, if there is one
    WeakRef<ExSkeletonAnimation> m_pTransAni;
};

}  // namespace SLOTCOMMON_NS
