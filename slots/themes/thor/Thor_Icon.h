// One of Thor's symbols.
#pragma once

#include "slots/framework/reels/Slot_PictureIcon.h"
#include "slots/themes/thor/ThorBoard.h"

namespace SLOTCOMMON_NS {

// Its position is its lower left corner. Each symbol has a picture for every height of a cell, a scatter
// carries a letter, and a wild fills its whole column. A code that makes no sense leaves the pictures as they
// are.
class Thor_Icon : public Slot_PictureIcon {
public:
    Thor_Icon(Slot_BaseRoller* reel, bool isOnTop, int rows)
        : Slot_PictureIcon(reel, {}, {114, 18}), m_bIsOnTop(isOnTop), m_iIconRows(rows) {}

    void onEnter() override;
    // The next picture is for a reel of so many symbols.
    void SetRows(int rows) { m_iIconRows = rows; }
    void setIcon(int code) override;
    void setMhIcon(int symbol) override;

    // In a column.
    float Height() const { return m_bFillsColumn ? Thor::kReelHeight : Thor::CellHeight(m_iIconRows); }
    // From 0; -1 for other symbols.
    int ScatterLetter() const { return m_iScatterLetter; }

private:
    void Clear();
    std::string PictureOfSymbol(const char* ending) const;
    void ShowScatter(const std::string& base, const Vec2& shift, const std::string& letter, float lift);
    void ShowColumnWild();

    const bool m_bIsOnTop;
    int m_iIconRows;
    int m_iScatterLetter = -1;
    bool m_bFillsColumn = false;
    WeakRef<Sprite> m_pBackSpr, m_pWildWordSpr;
};

}  // namespace SLOTCOMMON_NS
