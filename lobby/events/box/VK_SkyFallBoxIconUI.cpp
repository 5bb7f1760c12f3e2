/*
 * Builds one card and keeps it in step with its box. The box is read afresh from the layer on each
 * tick, and m_state remembers which state is drawn: while they agree only the time text changes,
 * and when they differ the state node is cleared and rebuilt. The skeleton and its tap area stay
 * outside that node, so they last through the changes. Taps are handed to the window, which passes
 * claims on to the layer.
 */
#include "lobby/events/box/VK_SkyFallBoxIconUI.h"

#include "common/ComMethod.h"
#include "common/pieces/Pieces.h"
#include "lobby/events/EventParts.h"
#include "lobby/events/box/VK_QvSkyFallBoxLayer.h"
#include "lobby/events/box/VK_SkyFallBoxUI.h"
#include "lobby/logic/Shorthands.h"

using namespace events;
using namespace sky_fall;

namespace {

constexpr Vec2 kBoxPlace = {0, 100}, kPlatePlace = {0, -91};
constexpr TextLook kPlateText = {40, {255, 241, 148}};
constexpr const char *kBoxAni = "BoxAniNode", *kBoxTap = "BtnClickBox";

}  // namespace

const UserTJBXActOneBoxInfo& VK_SkyFallBoxIconUI::Box() const { return m_pWindow->Boxes().Box(m_iIndex); }

void VK_SkyFallBoxIconUI::onEnter() {
    constexpr int kClockTimer = 101;
    PZGameLayer::onEnter();
    m_pStateNode = AddGroup(this, {}, 1);
    // An empty place gets neither timer nor tap area, so it stays as drawn until the window
    // replaces the card.
    if (StateOf(Box()) == BoxState::Empty) return AddEmptyPlace();
    AddSkeleton(this, kBoxSkeleton, {{}, BoxAnimation(Box().iType, "idle")}, kBoxPlace)->setName(kBoxAni);
    const Handler introduce = WithClick([this] { m_pWindow->CallBackClickBox(m_iIndex); });
    PutAt(this, CreateEmptyButton({200, 200}, kBoxTap, introduce), {0, 70});
    // The timer must start before ShowState: for a box that has already expired, ShowExpired stops
    // it again. The skeleton and the tap area must exist by then too, as ShowExpired looks them up
    // by name.
    SetTimer(kClockTimer, 1);
    ShowState();
}

Node* VK_SkyFallBoxIconUI::AddPlate() {
    return AddStretched(m_pStateNode.get(), "XK_tjbx_state_bg.png", {198, 66}, kPlatePlace);
}

void VK_SkyFallBoxIconUI::AddEmptyPlace() {
    constexpr int kEmptyText = 455, kForHigherText = 463, kVipsText = 464;
    // Only the last place can be locked. With an unlock level of 5, a player at 4 sees the lock
    // and one at 5 sees an ordinary empty place.
    const bool isLocked = m_iIndex == kPlaces - 1 && VK_LogicLayer::GetVip() < m_pWindow->Boxes().UnlockVip();
    AddFrame(AddFrame(this, "XK_tjbx_icon_board.png", kBoxPlace),
             isLocked ? "XK_tjbx_icon_unlock.png" : "XK_tjbx_icon_random.png", {90, 101});
    Node* plate = AddPlate();
    if (!isLocked) {
        AddText(plate, LobbyText(kEmptyText), kPlateText, MiddleOf(*plate));
        return;
    }
    for (const auto& [text, y] : {std::pair{kForHigherText, 48.0f}, {kVipsText, 21.0f}})
        AddText(plate, LobbyText(text), {24, kPlateText.color}, {MiddleOf(*plate).x, y});
}

void VK_SkyFallBoxIconUI::OnTimer(int) { StateOf(Box()) == m_state ? ShowTime() : ShowState(); }

void VK_SkyFallBoxIconUI::ShowState() {
    Node* state = m_pStateNode.get();
    // This also destroys the time label, so a state that goes on to ShowTime has to make a new one
    // first.
    state->removeAllChildren();
    m_state = StateOf(Box());
    if (m_state == BoxState::Counting) {
        Node* plate = AddPlate();
        m_pTimeLabel = AddText(plate, {}, kPlateText, MiddleOf(*plate));
    } else if (m_state == BoxState::Claimable) {
        AddClaimBubble();
        const Handler claim = WithClick([this] { m_pWindow->CallBackBtnGetReward(m_iIndex); });
        PutAt(state,
              CreateButton("XK_btn_lv.png", "BtnGetReward", claim, {.icon = "XK_tjbx_btn_receive.png"}),
              kPlatePlace);
    } else {
        // Returns early because an expired card has no time label to fill.
        return ShowExpired();
    }
    ShowTime();
}

void VK_SkyFallBoxIconUI::AddClaimBubble() {
    constexpr Size kSize = {280, 60};
    constexpr float kArrowX = 50;
    // The anchor is 50 / 280 of the width, so the bubble's arrow, not its middle, sits at x -55.
    // The bubble then reaches from -105 to 175.
    Sprite* bubble = AddStretched(
        m_pStateNode.get(), "VK_ty_bubble.png", kSize, {-55, 190},
        {.z = 20, .anchor = {kArrowX / kSize.width, 0}, .insets = {52, 30, 2, 2}, .name = "BoxTipBG"});
    m_pTimeLabel = AddText(bubble, {}, {22, kTipBlue}, MiddleOf(*bubble));
    m_pTimeLabel->setName("BoxTimeTip");
    AddFrame(bubble, "VK_ty_bubble_jt.png", {kArrowX, 4});
}

void VK_SkyFallBoxIconUI::ShowTime() {
    constexpr int kTakeWithinText = 524;
    const std::string time = ComMethod::GetLeftTimeString(SecondsLeft(Box()));
    m_pTimeLabel->setString(m_state == BoxState::Claimable ? FormatText(LobbyText(kTakeWithinText), time)
                                                           : time);
}

void VK_SkyFallBoxIconUI::ShowExpired() {
    constexpr int kBoxIsOverText = 523;
    // Expired is the last state a card shows, so no more ticks are needed.
    KillAllTimer();
    Node* plate = AddPlate();
    AddText(plate, LobbyText(kBoxIsOverText), kPlateText, MiddleOf(*plate));
    auto* box = child<SkeletonAnimation>(kBoxAni);
    box->setColor({150, 150, 150});
    // Freezes the idle animation at its current frame, greyed by the colour above.
    box->setTimeScale(0);
    child<ui::Widget>(kBoxTap)->setTouchEnabled(false);
}
