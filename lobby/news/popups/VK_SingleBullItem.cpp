#include "lobby/news/popups/VK_SingleBullItem.h"

#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "lobby/news/popups/PopupRule.h"

static std::string LastReadKey(int number) { return FormatText("vyx_last_sbull_%d_id", number); }

bool Qv_SingleBull::IsNew() const { return id > StoredForPopup(LastReadKey(number)); }
void Qv_SingleBull::MarkRead() const { StoreForPopup(LastReadKey(number), id); }

void VK_SingleBullItem::onEnter() {
    PZGameLayer::onEnter();
    setContentSize({240, 80});
    m_pBackground = PutAt(this, Sprite::create());
    m_pCaption = AddText(this, m_notice.title_left, {.size = 26}, {});
    m_pCaption->setDimensions(230, 75);
    m_pCaption->setAlignment(TextHAlignment::Center, TextVAlignment::Center);
    ShowSelected(false);
    if (!m_notice.IsNew()) return;
    m_pNewFlag = AddFrame(this, kRedDot, MiddleOf(*this) - Vec2(8, 6), {.name = "NewFlag"});
}

void VK_SingleBullItem::ShowSelected(bool selected) {
    m_pBackground->setSpriteFrame(selected ? "VK_gg_btn_y.png" : "VK_gg_btn_r.png");
    m_pCaption->setColor(selected ? Color3B(168, 4, 54) : Color3B(255, 127, 133));
}

void VK_SingleBullItem::RemoveNewFlag() {
    if (m_pNewFlag) m_pNewFlag->removeFromParent();
    if (m_notice.IsNew()) m_notice.MarkRead();
}
