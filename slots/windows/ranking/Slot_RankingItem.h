// One player in the ranking of the slots.
#pragma once

#include <functional>

#include "common/pieces/Lists.h"
#include "lobby/logic/records/Ranking.h"

namespace SLOTCOMMON_NS {

// A row of the list, or the wider card of the player himself.
class Slot_RankingItem : public DelayedRow {
public:
    void InitInfo(const SlotRankingInfo& info, const Size& size, bool isOwn, float delay);
    // Hears whose row has been tapped.
    virtual void SetCallBackInfo(std::function<void(int userId)> tapped) { m_fnTapped = std::move(tapped); }
    void OnClickBtn(Ref*);

protected:
    void Build() override;

private:
    // Of a column.
    Vec2 At(float x) const;
    void AddRank();
    void AddPlayer();
    void AddSignature();

    SlotRankingInfo m_info;
    bool m_bOwn = false;
    std::function<void(int)> m_fnTapped;
};

}  // namespace SLOTCOMMON_NS
