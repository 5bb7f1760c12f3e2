// Lists of rows that a finger scrolls.
#pragma once

#include <algorithm>
#include <utility>
#include <vector>

#include "framework/RunLater.h"
#include "framework/framework.h"

// With its lower left corner at the place. It bounces at its ends and has no scroll bar.
inline ui::ListView* AddVerticalList(Node* parent, const Size& size, const Vec2& place = {}) {
    ui::ListView* list = ui::ListView::create();
    list->setDirection(ui::ScrollView::Direction::Vertical);
    list->setContentSize(size);
    list->setAnchorPoint({0, 0});
    list->setPosition(place);
    list->setBounceEnabled(true);
    list->setScrollBarEnabled(false);
    parent->addChild(list);
    return list;
}

// A row that fills itself a moment later, so that a long list holds up no frame. One that the player sees by
// then doesn't wait.
class DelayedRow : public ui::Widget {
public:
    // Seconds on stage before it's built; with none it's built as it enters. To be set before that.
    void SetDelay(float seconds) { m_fDelay = seconds; }
    // The usual one for the row of that index: the first ones, which fill the screen, come at once.
    static float DelayOf(int index, int atOnce = 6, float step = 0.03f) {
        return index < atOnce ? 0 : step * index;
    }

    void onEnter() override;

protected:
    // Adds what the row shows. Called once.
    virtual void Build() = 0;
    // True from the beginning of `Build` on.
    bool IsBuilt() const { return m_bIsBuilt; }
    // For a row that can't wait any longer.
    void BuildOnce();

private:
    bool IsInSight() const;

    float m_fDelay = 0;
    bool m_bIsBuilt = false;
};

// The first record of that player, or null.
template <class Record>
Record* FindRecord(std::vector<Record>& records, int userId, int Record::*id = &Record::iUserID) {
    const auto isHis = [&](const Record& record) { return record.*id == userId; };
    const auto found = std::ranges::find_if(records, isHis);
    return found == records.end() ? nullptr : &*found;
}
