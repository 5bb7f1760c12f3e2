// A tab of the board of events.
#pragma once

#include <functional>

#include "framework/framework.h"
#include "lobby/logic/records/Activities.h"

// It has its own copy of the event, since each reply of the server replaces the list.
class QvSingleEventItem : public ui::Widget {
public:
    QvSingleEventItem(const LobbyEventDataItem& event, std::function<void(QvSingleEventItem* tab)> onTap);

    const LobbyEventDataItem& ShownEvent() const { return m_event; }
    void ShowSelected(bool selected);
    void AddNewFlag();
    void RemoveNewFlag() { removeChildByName(kNewFlag); }
    bool HasNewFlag() const { return getChildByName(kNewFlag) != nullptr; }

private:
    static constexpr const char* kNewFlag = "NewFlag";

    const LobbyEventDataItem m_event;
    RefPtr<Sprite> m_pTab;
    RefPtr<Label> m_pTitle;
};
