#include "slots/effects/activities/Slot_CommonActivity.h"

#include <algorithm>

#include "app/BaseGlobal.h"
#include "app/GameSceneBase.h"
#include "common/VerticalList.h"
#include "framework/ConfigStore.h"
#include "framework/GetTime.h"
#include "framework/Text.h"
#include "lobby/logic/models/VK_LuckyTaismanSys.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

constexpr int kShowBar = 2, kHideBar = 1;

float HalfWindowHeight() { return Director::getInstance()->getWinSize().height / 2; }

// Its upper left corner.
Vec2 FirstBarPlace() {
    if (!IsUpright()) return {GameSceneBase::m_ptLOffset.x * -2 / 3 - 615.8f, 185};
    return {-347, GameSceneBase::m_ptBOffset.y > 0 ? HalfWindowHeight() - 194 : 476};
}

}  // namespace

void Slot_CommonActivity::onEnter() {
    PZGameLayer::onEnter();
    for (const char* sheet : {"gamecommon_act_u.plist", "VK_lobby_ydxt_ui.plist", "slot_dig_ui.plist"})
        AddPlist(sheet);
    setTouchMode(TouchMode::OneByOne);
    setSwallowsTouches(false);
    setTouchEnabled(true);
    AddBody();
    RefreshAll();
    SetTimer(kTipsTimer, 1);
    constexpr int kTask = Slot_BaseGameLogic::kActTask;
    if (Logic()->CheckCanShowAct(kTask) && !TipOf(kTask).empty()) m_vcTipsAct.insert(kTask);
}

void Slot_CommonActivity::AddBody() {
    m_fLeft = FirstBarPlace().x;
    m_pBg = PutAt(this, Scale9Sprite::createWithSpriteFrameName("slot_icon_bg.png", {37, 33, 30, 138}),
                  FirstBarPlace());
    m_pBg->setName("ActivityBar");
    m_pBg->setAnchorPoint({0, 1});
    if (m_pBg->getContentSize() == Size()) m_pBg->setContentSize({g_sizeActIcon.x, 0});

    const Size button{CornerOf(*m_pBg.get()).x, 60};
    m_pDownBtn = PutAt(
        m_pBg.get(),
        CreateEmptyButton(button, "ActivityFold", [this](Ref* sender) { OnClickDownBtn(sender); }), {0, 10});
    m_pDownBtn->setAnchorPoint({0, 1});
    m_pArrow = AddSlotPicture(m_pDownBtn.get(), "slot_icon_bg_more.png", {50, 49});

    m_pList = AddVerticalList(m_pBg.get(), {});
    m_pList->setPosition(0, 14);
    m_pList->addEventListener([this](Ref*, ui::ScrollView::EventType event) {
        if (event != ui::ScrollView::EventType::Scrolling) return;
        m_llLastScrollTime = GetTime();
        ClearAllTips();
    });
}

void Slot_CommonActivity::OnTimer(int id) {
    constexpr int64_t kRestMilliseconds = 100;
    switch (id) {
        case kTipsTimer:
            if (GetTime() - m_llLastScrollTime > kRestMilliseconds) CheckShowTips();
            break;
        case kTalismanTimer:
            if (VK_LuckyTaismanSys::getInstance()->m_CurLuckFuInfo.iLuckID == 0) RefreshAll();
            break;
        case kDigDigTimer:
            if (m_pDigDig) m_pDigDig->ShowTime();
            if (!Lobby().CheckActOpenFlag(kDigDig)) KillTimer(id);
            break;
    }
}

// --- what it holds

void Slot_CommonActivity::ReadActData() {
    const std::string file = FileUtils::getInstance()->getWritablePath() + "slot_game_info_2.conf";
    if (!FileUtils::getInstance()->isFileExist(file)) return;
    std::string order;
    GetConfValue(order, "act_icon_order", file, "game_act_icon");
    const std::vector<std::string> kinds = BaseGlobal::CutString(order, ",");
    if (kinds.size() != g_vcActIconOrder.size()) return;
    std::ranges::transform(kinds, g_vcActIconOrder.begin(),
                           [](const std::string& kind) { return ToInt(kind); });
}

void Slot_CommonActivity::CheckShowActNum() {
    ReadActData();
    m_vcShowAct = g_vcActIconOrder;
    std::erase_if(m_vcShowAct, [](int kind) { return !Logic()->CheckCanShowAct(kind); });
}

void Slot_CommonActivity::RefreshAll() {
    constexpr int kWhileRankingIsOpen = 2;
    if (!m_pList) return;
    CheckShowActNum();
    SetFolded(false);
    if (m_pMainUILayer) m_pMainUILayer->CallBackCoinRankCommon(kWhileRankingIsOpen, kHideBar);
}

// --- its size

void Slot_CommonActivity::SetFolded(bool folded) {
    m_bFold = folded;
    m_pArrow->setRotation(folded ? 180 : 0);
    ResetBgHeight();
    RefreshActIcon();
}

// Of more than three icons the fourth one is seen by half.
void Slot_CommonActivity::ResetBgHeight() {
    constexpr float kEnds = 51, kListMargin = 48, kMostRows = 3.5f;
    ShowBody(true);
    const float rows = std::clamp<float>(m_vcShowAct.size(), 1, m_bFold ? 1 : kMostRows);
    const float height = kEnds + rows * g_sizeActIcon.y;
    m_pBg->setContentSize({CornerOf(*m_pBg.get()).x, height});
    m_pDownBtn->setVisible(m_vcShowAct.size() > 1);
    m_pList->setContentSize({g_sizeActIcon.x, height - kListMargin});
}

void Slot_CommonActivity::OnClickDownBtn(Ref*) {
    SetFolded(!m_bFold);
    m_pList->jumpToTop();
    if (!m_bFold) ResetBgPos();
    ClearAllTips();
}

void Slot_CommonActivity::ShowBody(bool shown) {
    m_pBg->setVisible(shown && !m_vcShowAct.empty());
    if (!shown) ClearAllTips();
}

void Slot_CommonActivity::hideOrShowBg(int state) {
    ShowBody(state == kShowBar);
    if (m_pMainUILayer) m_pMainUILayer->DoStopTouch(state != kShowBar);
}

// --- its place

Rect Slot_CommonActivity::DragStrip() const {
    return {m_pBg->getPositionX(), m_pBg->getPositionY() + g_fActDragOffsetY, CornerOf(*m_pBg.get()).x, 40};
}

bool Slot_CommonActivity::onTouchBegan(Touch* touch, Event*) {
    if (!m_pBg->isVisible()) return false;
    if (std::exchange(m_bDragging, false)) ResetBgPos();
    const Vec2 finger = convertToNodeSpace(touch->getLocation());
    m_bGrabbed = DragStrip().containsPoint(finger);
    m_ptGrabOffset = m_pBg->getPosition() - finger;
    return true;
}

void Slot_CommonActivity::onTouchMoved(Touch* touch, Event*) {
    constexpr float kLeastWay = 20;
    const Vec2 finger = convertToNodeSpace(touch->getLocation());
    if (m_bGrabbed && !m_bDragging && DragStrip().containsPoint(finger)) {
        const Vec2 way = finger - DragStrip().origin;
        m_bDragging = way.x >= kLeastWay || way.y >= kLeastWay;
    }
    if (!m_bDragging) return;
    ClearAllTips();
    m_pBg->setPosition(finger + m_ptGrabOffset);
    if (m_pMainUILayer) m_pMainUILayer->DoStopTouch(true);
}

void Slot_CommonActivity::onTouchEnded(Touch*, Event*) {
    m_bGrabbed = false;
    if (std::exchange(m_bDragging, false)) ResetBgPos();
    if (m_pMainUILayer) m_pMainUILayer->DoStopTouch(false);
}

// To the nearer side, and back into the window.
void Slot_CommonActivity::ResetBgPos() {
    constexpr float kMargin = 20;
    const Vec2 size = CornerOf(*m_pBg.get());
    const float edge = HalfWindowHeight();
    float top = std::min(m_pBg->getPositionY(), edge - kMargin);
    if (top - size.y < -edge) top = size.y - edge + kMargin;
    m_pBg->setPosition(m_pBg->getPositionX() > 0 ? -m_fLeft - size.x : m_fLeft, top);

    CoinRankPlace place;
    GetActivityCoinRankPos(place.side, place.y);
    getEventDispatcher()->dispatchCustomEvent(CoinRankPlace::kEvent, &place);
    CheckShowTips();
}

void Slot_CommonActivity::GetActivityCoinRankPos(int& side, float& y) {
    constexpr float kBelowTop = 155, kMargin = 175;
    side = m_pBg && m_pBg->getPositionX() > 0;
    y = HalfWindowHeight();
    if (m_pBg) y = std::max(std::min(y + m_pBg->getPositionY() - kBelowTop, 2 * y - kMargin), kMargin);
}

}  // namespace SLOTCOMMON_NS
