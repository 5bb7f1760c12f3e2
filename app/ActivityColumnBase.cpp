#include "app/ActivityColumnBase.h"

#include <algorithm>
#include <utility>

#include "common/pieces/Pieces.h"

namespace {

float HalfWindowHeight() { return Director::getInstance()->getWinSize().height / 2; }

}  // namespace

void ActivityColumnBase::AddBody(const Vec2& home, float mostRows) {
    setTouchMode(TouchMode::OneByOne);
    setSwallowsTouches(false);
    setTouchEnabled(true);

    Node* body = Scale9Sprite::createWithSpriteFrameName("slot_icon_bg.png", {37, 33, 30, 138});
    if (body->getContentSize() == Size()) body->setContentSize({g_sizeActIcon.x, 0});
    body->setAnchorPoint({0, 1});
    body->setPosition(home);
    addChild(body, 0, "ActivityBar");
    const float width = body->getContentSize().width;
    m_pBg = body;
    m_fLeft = home.x > 0 ? -home.x - width : home.x;
    m_fMostRows = mostRows;

    ui::Button* fold = ui::Button::create();
    fold->ignoreContentAdaptWithSize(false);
    fold->setContentSize({width, 60});
    fold->setAnchorPoint({0, 1});
    fold->setPosition(0, 10);
    fold->addClickEventListener([this](Ref* sender) { OnClickDownBtn(sender); });
    body->addChild(fold, 0, "ActivityFold");
    m_pDownBtn = fold;
    m_pArrow = Sprite::createWithSpriteFrameName("slot_icon_bg_more.png");
    m_pArrow->setPosition(50, 49);
    fold->addChild(m_pArrow.get());

    m_pList = AddVerticalList(body, {});
    m_pList->setPosition(0, 14);
    m_pList->addEventListener([this](Ref*, ui::ScrollView::EventType event) {
        if (event == ui::ScrollView::EventType::Scrolling) OnScrolling();
    });
}

Node* ActivityColumnBase::AddIconCell(float scale) {
    ui::Layout* cell = ui::Layout::create();
    cell->setContentSize({g_sizeActIcon.x, g_sizeActIcon.y});
    cell->setCascadeOpacityEnabled(true);
    m_pList->pushBackCustomItem(cell);
    Node* icon = Node::create();
    icon->setPosition(g_sizeActIcon / 2);
    icon->setScale(scale);
    cell->addChild(icon);
    return icon;
}

// --- its size

void ActivityColumnBase::SetFolded(bool folded) {
    m_bFold = folded;
    m_pArrow->setRotation(folded ? 180 : 0);
    ResetBgHeight();
    RefreshActIcon();
    ReturnToWindow();
}

void ActivityColumnBase::ResetBgHeight() {
    constexpr float kEnds = 51, kListMargin = 48;
    ShowBody(true);
    const float rows = std::clamp<float>(m_vcShowAct.size(), 1, m_bFold ? 1 : m_fMostRows);
    const float height = kEnds + rows * g_sizeActIcon.y;
    m_pBg->setContentSize({m_pBg->getContentSize().width, height});
    m_pDownBtn->setVisible(m_vcShowAct.size() > 1);
    m_pList->setContentSize({g_sizeActIcon.x, height - kListMargin});
}

void ActivityColumnBase::OnClickDownBtn(Ref*) {
    SetFolded(!m_bFold);
    m_pList->jumpToTop();
    if (!m_bFold) ResetBgPos();
    ClearAllTips();
}

void ActivityColumnBase::ShowBody(bool shown) {
    if (m_pBg) m_pBg->setVisible(shown && !m_vcShowAct.empty());
    if (!shown) ClearAllTips();
}

// --- its place

Rect ActivityColumnBase::DragStrip() const {
    return {m_pBg->getPositionX(), m_pBg->getPositionY() + g_fActDragOffsetY, m_pBg->getContentSize().width,
            40};
}

bool ActivityColumnBase::onTouchBegan(Touch* touch, Event*) {
    if (!m_pBg->isVisible()) return false;
    if (std::exchange(m_bDragging, false)) ResetBgPos();
    const Vec2 finger = convertToNodeSpace(touch->getLocation());
    m_bGrabbed = DragStrip().containsPoint(finger);
    m_ptGrabOffset = m_pBg->getPosition() - finger;
    return true;
}

void ActivityColumnBase::onTouchMoved(Touch* touch, Event*) {
    constexpr float kLeastWay = 20;
    const Vec2 finger = convertToNodeSpace(touch->getLocation());
    if (m_bGrabbed && !m_bDragging && DragStrip().containsPoint(finger)) {
        const Vec2 way = finger - DragStrip().origin;
        m_bDragging = way.x >= kLeastWay || way.y >= kLeastWay;
    }
    if (!m_bDragging) return;
    ClearAllTips();
    m_pBg->setPosition(finger + m_ptGrabOffset);
    OnDragging(true);
}

void ActivityColumnBase::onTouchEnded(Touch*, Event*) {
    m_bGrabbed = false;
    if (std::exchange(m_bDragging, false)) ResetBgPos();
    OnDragging(false);
}

// A game that hides the column's one may have turned the window.
void ActivityColumnBase::ReturnToWindow() {
    const auto returnIfBelow = [self = WeakRef<ActivityColumnBase>(this)] {
        if (!self || self->m_bDragging) return;
        const float lowerEnd = self->m_pBg->getPositionY() - self->m_pBg->getContentSize().height;
        if (lowerEnd < -HalfWindowHeight()) self->ResetBgPos();
    };
    auto* game = dynamic_cast<PZGameLayer*>(getParent());
    game ? game->WhenSeen("column", returnIfBelow) : returnIfBelow();
}

// To the nearer side, and back into the window.
void ActivityColumnBase::ResetBgPos() {
    constexpr float kMargin = 20;
    const Size size = m_pBg->getContentSize();
    const float edge = HalfWindowHeight();
    float top = std::min(m_pBg->getPositionY(), edge - kMargin);
    if (top - size.height < -edge) top = size.height - edge + kMargin;
    m_pBg->setPosition(m_pBg->getPositionX() > 0 ? -m_fLeft - size.width : m_fLeft, top);

    CoinRankPlace place = PanelPlace();
    getEventDispatcher()->dispatchCustomEvent(CoinRankPlace::kEvent, &place);
    OnRest();
}

CoinRankPlace ActivityColumnBase::PanelPlace() const {
    constexpr float kBelowTop = 155, kMargin = 175;
    const float middle = HalfWindowHeight();
    if (!m_pBg) return {.y = middle};
    const float y = std::min(middle + m_pBg->getPositionY() - kBelowTop, 2 * middle - kMargin);
    return {.side = m_pBg->getPositionX() > 0, .y = std::max(y, kMargin)};
}
