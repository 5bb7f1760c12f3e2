#include "slots/windows/bulletins/Slot_BaseBullLayer.h"

#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/pictures/RaVuzo_DedeViri.h"
#include "common/pieces/Pieces.h"
#include "lobby/main/BroadcastLogos.h"
#include "slots/framework/logic/Slot_BaseGameLogic.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr float kWayIn[] = {-30,  -65,  -93,  -123, -150, -175, -196, -217,    -235, -251,
                            -263, -275, -282, -288, -292, -293, -292, -291.5f, -291, -290.5f,
                            -290, -289, -288, -288, -286, -285, -284, -283.5f, -283};
constexpr float kWayOut[] = {-277, -268, -260, -260, -235, -235, -235, -235, -183,
                             -161, -137, -111, -111, -65,  -33,  -5,   -2,   4};
constexpr float kStaySeconds = 6;  // real ones, however fast the game runs

}  // namespace

void Slot_BaseBullLayer::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this,
              {"slot_base_bull_ui.plist", "VK_lobby_slots_bull.plist", "VK_lobby_slots_bull_word.plist"});
    m_pBullBg = AddSlotStretched(this, "VK_djbb_bg.png", {317, 104}, {});
    m_pBullBg->setAnchorPoint({1, 0.5f});
    m_ptBasePos = getPosition();
    setVisible(false);
}

void Slot_BaseBullLayer::showBull() {
    std::vector<CommBullMsg>& waiting = Slot_BaseGameLogic::m_vcCommBullMsg;
    while (!isVisible() && !waiting.empty()) {
        const CommBullMsg win = waiting.front();
        waiting.erase(waiting.begin());
        Sprite* logo = CreateSlotsBullGameIcon(win.iGameID);
        if (!logo) continue;
        Fill(win, logo);
        Begin(kSlidingIn);
        scheduleUpdate();
    }
}

void Slot_BaseBullLayer::Fill(const CommBullMsg& win, Node* logo) {
    Node* card = m_pBullBg.get();
    card->removeAllChildren();
    PutAt(card, logo, {158, 145}, -1);
    AddSkeleton(card, "eff_spine_slot_djbb", {.loop = "djbb"}, MiddleOf(*card));
    AddWinner(win);
    AddPrize(win);
}

void Slot_BaseBullLayer::AddWinner(const CommBullMsg& win) {
    constexpr Vec2 kHead{52, 53}, kName{52, 24};
    Node* card = m_pBullBg.get();
    auto* avatar = RaVuzo_DedeViri::create();
    avatar->initUserIcon(win.iUserID, win.szHeadUrl.Text(), win.iSex, {78, 78});
    PutAt(card, avatar, kHead);
    AddSlotPicture(card, "VK_djbb_tx.png", kHead);
    AddSlotPicture(card, "VK_djbb_tx_bg.png", kName);
    AddCutText(card, win.szNickName.Text(), {18, {255, 232, 160}, kSystem}, kName, 76);
}

// The later kinds of wins have higher pictures.
void Slot_BaseBullLayer::AddPrize(const CommBullMsg& win) {
    const bool isHigh = win.cRewardType > 10;
    Node* card = m_pBullBg.get();
    if (Sprite* kind = CreateSlotsBullRewardType(win.cRewardType))
        PutAt(card, kind, {204, isHigh ? 62.0f : 70.0f});
    Label* amount =
        AddText(card, ComMethod::GetMonyString(win.llMoney, kGrouped),
                {isHigh ? 20.0f : 26.0f, {255, 246, 107}, kBold}, {204, isHigh ? 24.0f : 34.0f}, 2);
    ComMethod::SetLabelScaleByMaxWidth(amount, 210);
}

void Slot_BaseBullLayer::Begin(State state) {
    m_iBullState = state;
    m_fStayTime = 0;
    m_iStep = 0;
    setVisible(state != kIdle);
}

bool Slot_BaseBullLayer::Slide(std::span<const float> places) {
    if (m_iStep >= places.size()) return false;
    setPosition(m_ptBasePos + Vec2(places[m_iStep++], 0));
    return true;
}

void Slot_BaseBullLayer::update(float seconds) {
    if (m_iBullState == kSlidingIn) {
        if (!Slide(kWayIn)) Begin(kStaying);
    } else if (m_iBullState == kStaying) {
        m_fStayTime += seconds / std::max(Director::getInstance()->getTimeScale(), 1.0f);
        if (m_fStayTime > kStaySeconds) Begin(kSlidingOut);
    } else if (!Slide(kWayOut)) {
        unscheduleUpdate();
        Begin(kIdle);
        showBull();
    }
}

}  // namespace SLOTCOMMON_NS
