/*
 * Lays out the controls of both bet slots and turns taps into changes of Room() and commands to
 * the view. The state of the bets lives in Room().m_slots, while m_slots here holds widgets and
 * their guards, so a change of that state needs a call of setType to bring the slot's buttons in
 * line. Bets and cash-outs are only asked of the view. onEnter has to build the widgets before the
 * methods that draw can be called.
 */
#include "games/betting/rocket/Rocket_BetLayer.h"

#include "common/MoneyText.h"
#include "games/betting/B_ChatUI.h"

namespace ns_brrocket {

namespace {

constexpr const char* kChatWindow = "B_ChatUI";

// Players know the slots as 1 and 2.
std::string InSlot(const char* name, int slot) { return name + std::to_string(slot + 1); }

void PutGlow(ui::Button* button, const char* animation) {
    AddSkeleton(button, kCrashSkeleton, {.loop = animation}, MiddleOf(*button));
}

// A tap beside it closes it, and cashes out if it's made for that.
class ChatWindow : public B_ChatUI {
public:
    using B_ChatUI::B_ChatUI;
    // The base sees the tap first; false then leaves the touch unclaimed, so that it can go on to
    // the cash-out button below.
    bool onTouchBegan(Touch* touch, Event* event) override {
        return B_ChatUI::onTouchBegan(touch, event) && !Rocket_BetLayer::IsOnCashOut(touch);
    }
};

// setType only asks whether bets are open, so all other states count as closed.
RoundPhase PanelPhase() { return Room().GetState() == kPhaseBetting ? kPhaseBetting : kPhaseClosed; }

}  // namespace

void Rocket_BetLayer::onEnter() {
    static constexpr Vec2 kChatButton{196, 60};
    constexpr float kSlotsApart = 580;
    PZGameLayer::onEnter();
    Node* background = AddFrame(this, "rocket_bet_bg_new.png", AtMiddle({0, -266}));
    PutButton(background, "btnChat", "rocket_btn_chat_new.png", "", kChatButton,
              [this] { OnBtnChat(kChatButton); });
    for (int slot = 0; slot < kBetSlots; ++slot) {
        const float shift = kSlotsApart * static_cast<float>(slot);
        AddAdjusters(AddFrame(background, "rocket_bet_xsq.png", {454 + shift, 70}), slot);
        AddBigButtons(background, {744 + shift, 69}, slot);
    }
    // The slots take no taps until setType enables what fits their state.
    SwitchOff();
}

void Rocket_BetLayer::AddAdjusters(Node* panel, int slot) {
    constexpr Color3B kCaption{100, 237, 255};
    SlotWidgets& widgets = m_slots[slot];
    const float middle = MiddleOf(*panel).x;
    widgets.mask = AddFrame(panel, "rocket_bet_xsq_mask.png", MiddleOf(*panel) + Vec2{0, 2}, {.z = 10});
    widgets.mask->setVisible(false);
    AddText(panel, "BET", {22, kCaption, kBold}, {middle, 114});
    widgets.stake =
        PutAt(panel, CreateText("", {.size = 26, .font = kMedium}), {middle, 91}, 0, InSlot("stake", slot));
    AddFrame(panel, "rocket_bet_icon_edit_new.png", {267, 36});
    AddText(panel, "AUTO STOP", {22, kCaption, kBold}, {middle - 14, 56});
    widgets.multiple =
        PutAt(panel, CreateText("", {.size = 26, .font = kMedium}), {180, 33}, 0, InSlot("autoStop", slot));
    widgets.adjusters = {PutButton(panel, InSlot("btnLess", slot), "rocket_btn_reduce_01_new.png", "",
                                   {59, 95}, [=, this] { OnBtnStake(slot, false); }),
                         PutButton(panel, InSlot("btnMore", slot), "rocket_btn_plus_01_new.png", "",
                                   {350, 95}, [=, this] { OnBtnStake(slot, true); }),
                         PutButton(panel, InSlot("btnSooner", slot), "rocket_btn_reduce_02_new.png", "",
                                   {59, 37}, [=, this] { OnBtnMultiple(slot, false); }),
                         PutButton(panel, InSlot("btnLater", slot), "rocket_btn_plus_02_new.png", "",
                                   {350, 37}, [=, this] { OnBtnMultiple(slot, true); }),
                         PutInvisibleButton(panel, InSlot("btnKeyBoard", slot), {200, 120}, {204, 68},
                                            [=, this] { OnBtnKeyBoard(slot); })};
}

void Rocket_BetLayer::AddBigButtons(Node* background, const Vec2& place, int slot) {
    SlotWidgets& widgets = m_slots[slot];
    // The big buttons of a slot share one place, so they start hidden and setType shows one at a
    // time.
    const auto add = [&](const char* name, const char* frame, std::function<void()> onClick) {
        ui::Button* button = PutButton(background, InSlot(name, slot), frame, "", place, std::move(onClick));
        button->setPressedActionEnabled(false);
        button->setVisible(false);
        return button;
    };
    widgets.waiting = add("btnWaiting", "rocket_btn_betted_down_new.png", [] {});
    widgets.automatic = add("btnAuto", "rocket_btn_atuo_new.png", [=, this] { OnBtnAuto(slot); });
    PutGlow(widgets.automatic, "anniu4");

    widgets.cashOut = add("btnCashOut", "rocket_btn_take_new.png", [=, this] { OnBtnCashOut(slot); });
    widgets.cashOut->loadTexturePressed("rocket_btn_take_down_new.png", ui::TextureResType::Plist);
    widgets.win = AddDigits(widgets.cashOut, "rocket_btn_num.fnt", "0", {MiddleOf(*widgets.cashOut).x, 54});

    widgets.bet = add("btnBet", "rocket_btn_bet_new.png", [=, this] { OnBtnBet(slot); });
    widgets.bet->loadTexturePressed("rocket_btn_bet_down.png", ui::TextureResType::Plist);
    // The click places a single bet; this listener watches for a hold, which starts the automatic
    // one.
    widgets.bet->addTouchEventListener(
        [=, this](Ref*, ui::TouchEventType type) { OnBetTouched(slot, type); });
    widgets.bet->setVisible(true);
    PutGlow(widgets.bet, "anniu3");
}

// --- what it shows

void Rocket_BetLayer::setBetIndex(int index, int slot) {
    // The room takes the index first, because the text is made from its stake.
    Room().setBetIndex(index, slot);
    SetFitted(m_slots[slot].stake, Money(Room().Stake(slot), kGrouped), 200, 5);
}

void Rocket_BetLayer::UpdateResult(int slot) {
    m_slots[slot].multiple->setString(MultipleText(Room().m_slots[slot].m_iAutoMultiple));
}

// Picks one of the four big buttons, and later choices override earlier ones. A live bet with
// m_bAutoBet shows the automatic button while bets are open and the cash-out after that. A bet
// that's only asked for or queued, without m_bAutoBet, leaves the waiting button.
void Rocket_BetLayer::setType(RoundPhase phase, int slot) {
    BetSlot& state = Room().m_slots[slot];
    SlotWidgets& widgets = m_slots[slot];
    const bool isLive = state.m_llMyBet >= 1 && Room().IsLive(slot);
    const bool isFree = !isLive && !state.m_bAsked && !state.m_bQueuedBet && !state.m_bAutoBet;
    // Stake and multiple can't change while a bet is asked for, queued, automatic or live.
    for (ui::Button* button : widgets.adjusters) button->setEnabled(isFree);
    widgets.mask->setVisible(!isFree);

    const ui::Button* shown = widgets.waiting;
    if (isFree) shown = widgets.bet;
    if (state.m_bAutoBet) shown = widgets.automatic;
    if (isLive && phase != kPhaseBetting) shown = widgets.cashOut;
    // A tap that comes now is meant for the button that was there.
    const bool endsCashOut = state.m_bShowsCashOut && shown != widgets.cashOut;
    // Visibility tells what was shown before, so it's read ahead of the loop that changes it.
    const bool endsAuto = shown == widgets.bet && widgets.automatic->isVisible();
    if (endsCashOut || endsAuto) widgets.guard.Shut();
    state.m_bShowsCashOut = shown == widgets.cashOut;
    for (ui::Button* button : {widgets.bet, widgets.waiting, widgets.automatic, widgets.cashOut}) {
        button->setVisible(button == shown);
        button->setEnabled(button == shown && button != widgets.waiting);
    }
}

// Visibility stays as it is; the next setType enables buttons again by the slot's state.
void Rocket_BetLayer::SwitchOff() {
    for (const SlotWidgets& widgets : m_slots) {
        for (ui::Button* button : widgets.adjusters) button->setEnabled(false);
        for (ui::Button* button : {widgets.bet, widgets.automatic, widgets.cashOut})
            button->setEnabled(false);
    }
}

bool Rocket_BetLayer::IsOnCashOut(const Touch* touch) {
    // There may be no layer, or one whose widgets aren't built, hence both checks for null. A
    // hidden or disabled button doesn't count, so the tap passes only where the button would take
    // it.
    return Newest() && std::ranges::any_of(Newest()->m_slots, [touch](const SlotWidgets& widgets) {
               const ui::Button* button = widgets.cashOut;
               return button && button->isVisible() && button->isEnabled() &&
                      button->hitTest(touch->getLocation());
           });
}

void Rocket_BetLayer::UpdateWinMoney(int multiple) {
    if (multiple < kMultipleOne) return;
    for (int slot = 0; slot < kBetSlots; ++slot) {
        // The stake is capped so that the product fits into 64 bits; 500 at 150 gives 750. The
        // check above also keeps zero from being a divisor.
        const int64_t bet = std::min(Room().m_slots[slot].m_llMyBet, INT64_MAX / multiple);
        if (bet > 0) SetFitted(m_slots[slot].win, Money(bet * multiple / kMultipleOne), 140);
    }
}

// --- buttons

int Rocket_BetLayer::CheckGap(bool up, int multiple) {
    constexpr int kSteps[] = {10, 100, 1000, 10'000};  // from each bound on
    // Going down, a bound belongs to the stretch below it.
    const auto* above = std::ranges::upper_bound(M_RESULTGAP, up ? multiple : multiple - 1);
    // Below the first bound no step applies: up goes to that bound, down to the least.
    if (above == M_RESULTGAP) return up ? *above : kLeastCashOut;
    const int step = kSteps[above - M_RESULTGAP - 1];
    if (!up) return std::max(multiple - step, above[-1]);
    return above == std::end(M_RESULTGAP) ? multiple + step : std::min(multiple + step, *above);
}

void Rocket_BetLayer::OnBtnChat(const Vec2& buttonPlace) {
    PlayTap();
    if (getChildByName(kChatWindow)) return CloseChatFaceUI();
    B_ChatData::GetInstance()->SetGameType(kRocketGame);
    PutAt(this, make<ChatWindow>(m_pCallBack.get()), AtMiddle({-635, -104}) + buttonPlace, 1, kChatWindow);
}

void Rocket_BetLayer::CloseChatFaceUI() { removeChildByName(kChatWindow); }

void Rocket_BetLayer::OnBtnStake(int slot, bool up) {
    PlayTap();
    const auto step = Room().StepIndex(Room().m_slots[slot].m_iBetIndex, up);
    if (step.isLocked) Command(m_pCallBack, kShowUnlockPage);
    setBetIndex(step.index, slot);
}

void Rocket_BetLayer::OnBtnMultiple(int slot, bool up) {
    PlayTap();
    Room().setAutoMultiple(CheckGap(up, Room().m_slots[slot].m_iAutoMultiple), slot);
    UpdateResult(slot);
}

void Rocket_BetLayer::OnBtnAuto(int slot) {
    if (!m_slots[slot].guard.IsOpen()) return;
    PlayTap();
    BetSlot& state = Room().m_slots[slot];
    // A bet that's already placed or asked for isn't taken back; setType then shows the button for
    // it.
    state.m_bAutoBet = state.m_bQueuedBet = false;
    setType(PanelPhase(), slot);
}

void Rocket_BetLayer::OnBtnKeyBoard(int slot) {
    if (!m_slots[slot].keyBoardGuard.Passes()) return;
    PlayTap();
    Command(m_pCallBack, kShowKeyBoard, slot);
}

void Rocket_BetLayer::OnBtnCashOut(int slot) {
    if (!m_slots[slot].guard.IsOpen()) return;
    PlayTap();
    Command(m_pCallBack, kCashOut, slot);
}

void Rocket_BetLayer::OnBtnBet(int slot) {
    // The guard isn't asked here, because OnBetTouched cancels the click when the touch begins
    // with it shut.
    PlayTap();
    PlaceBet(slot);
    // Within PlaceBet the view may have marked the bet as asked for; one that's merely queued
    // leaves the guard open.
    if (Room().m_slots[slot].m_bAsked) m_slots[slot].guard.Shut();
}

// The time of a hold begins anew whenever the finger comes back.
void Rocket_BetLayer::OnBetTouched(int slot, ui::TouchEventType type) {
    constexpr float kHoldSeconds = 0.5f;
    SlotWidgets& widgets = m_slots[slot];
    if (type == ui::TouchEventType::Began && !widgets.guard.IsOpen()) widgets.bet->cancelClick();
    const bool isHeld = widgets.bet->isHighlighted();
    // Events that don't change whether it's held, such as small moves, leave the running timer
    // alone.
    if (std::exchange(widgets.isHeld, isHeld) == isHeld) return;
    const std::string timer = InSlot("hold", slot);
    unschedule(timer);
    if (isHeld) scheduleOnce([this, slot](float) { SetAutoBet(slot); }, kHoldSeconds, timer);
}

void Rocket_BetLayer::SetAutoBet(int slot) {
    if (!m_slots[slot].bet->isHighlighted()) return;  // something has come between
    // Set before PlaceBet, whose setType would otherwise show the waiting button for a queued bet.
    Room().m_slots[slot].m_bAutoBet = true;
    setType(PanelPhase(), slot);
    PlaceBet(slot);
}

void Rocket_BetLayer::PlaceBet(int slot) {
    if (PanelPhase() == kPhaseBetting)
        return m_pCallBack.Call(&BIGameCallBack::CallBackBetReq, slot, Room().Stake(slot));
    // Outside the betting phase nothing is sent; the flag stands for the bet, and setType locks
    // the stake meanwhile.
    Room().m_slots[slot].m_bQueuedBet = true;
    setType(kPhaseClosed, slot);
}

}  // namespace ns_brrocket
