// The frame of Jnnf's ox game: its points, its caption, and three lamps for the respins that are left.
#pragma once

#include <array>

#include "common/pieces/Skeletons.h"
#include "slots/themes/jnnf/JnnfProtocol.h"

namespace SLOTCOMMON_NS {

class Jnnf_OxFrame : public Node {
public:
    // A new game's grows from three rows.
    Jnnf_OxFrame(int size, int64_t points, bool grows);
    // It shrinks, and removes itself.
    void Leave();

    void ShowPoints(int64_t points);

    // The lamps come and light up one after the other, or stand as they did.
    void beginFuNiuGameNum();
    void countinueFuNiuGameNum(int lit);
    // One goes out, or several light up.
    void updateFuNiuGameNum(int lit);

private:
    void AddPoints(int64_t points);
    Node* CreateCaption() const;
    void addFNGameNum();
    void LightLamp(int lamp);

    const int m_iSize;
    RefPtr<ExSkeletonAnimation> m_pFrame, m_pPlate, m_pFlash;
    RefPtr<Label> m_pPoints;
    WeakRef<Node> m_pLampPanel;
    std::array<WeakRef<ExSkeletonAnimation>, Jnnf::kRespins> m_pLamp;
    int m_iLampsLit = Jnnf::kRespins;
};

}  // namespace SLOTCOMMON_NS
