/*
 * Draws one tab with its title, its two looks and a red dot for a new event. The tab doesn't
 * select itself: a tap is handed to the owner's onTap, which calls ShowSelected on the tabs and
 * removes the dot.
 */
#include "lobby/news/events/QvSingleEventItem.h"

#include "common/pieces/Pieces.h"
#include "common/sound/GameSound.h"

QvSingleEventItem::QvSingleEventItem(const LobbyEventDataItem& event,
                                     std::function<void(QvSingleEventItem* tab)> onTap)
    : m_event(event) {
    setContentSize({200, 88});
    const Vec2 middle = MiddleOf(*this);
    m_pTab = PutAt(this, Sprite::create(), middle);
    m_pTitle = AddText(this, event.szTitle.Text(), {.size = 26, .font = kBold}, middle + Vec2(0, 2));
    const Click click = [this, onTap = std::move(onTap)](Ref*) {
        GameSound::shareGameSound()->PlaySoundFile("button");
        onTap(this);
    };
    PutAt(this, CreateEmptyButton(getContentSize(), {}, click), middle);
    // The sprite was created without a picture and gets its first one here, so this must follow
    // the creation of both sprite and title.
    ShowSelected(false);
}

void QvSingleEventItem::ShowSelected(bool selected) {
    m_pTab->setSpriteFrame(selected ? "VK_adlb_tab2.png" : "VK_adlb_tab1.png");
    m_pTitle->setColor(selected ? Color3B(176, 1, 46) : Color3B(255, 127, 133));
}

void QvSingleEventItem::AddNewFlag() {
    // The dot is found by name and removed one at a time, so a second one would outlast
    // RemoveNewFlag.
    if (!HasNewFlag()) AddFrame(this, kRedDot, CornerOf(*this) - Vec2(10, 10), {.name = kNewFlag});
}
