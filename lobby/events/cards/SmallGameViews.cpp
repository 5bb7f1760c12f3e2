// The three views of the small game: a bar, a big window and a small one.
#include "common/MoneyText.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "lobby/events/cards/VK_QvSmallGameLayer.h"
#include "lobby/events/cards/VK_SamllGameRuleLayer.h"

void VK_QvSmallGameLayer::CreateViews() {
    // Static because each window keeps a pointer to its look long after this method returns. The
    // order matters: index 0 is the big window and index 1 the small one, which is how
    // "Button_Max" is found below.
    static constexpr WindowLook kLooks[] = {{kSmallGameBigWindow,
                                             "csd/szp_ui2.csb",
                                             {{44, 59}, {132, 59}, {218, 59}},
                                             0.72f,
                                             130,
                                             "dummy_szp_keep.png",
                                             -35,
                                             "dummy_szp_mask.png",
                                             10,
                                             1,
                                             1},
                                            {kSmallGameSmallWindow,
                                             "csd/szp_ui3.csb",
                                             {{19, 26}, {58, 26}, {97, 26}},
                                             0.32f,
                                             60,
                                             "dummy_szp_s_keep.png",
                                             -12,
                                             "dummy_szp_s_mask.png",
                                             5,
                                             0.75f,
                                             0.7f}};
    constexpr int kBarTimer = 101;
    // The views are built once; further calls leave them as they are.
    if (m_pBar) return;
    m_pBar = PutAt(this, SceneFile::createNode("csd/szp_ui1.csb"), m_places[kSmallGameBar]);
    OnClick(m_pBar.get(), "Button_Open", [this] { OnBtnShowUI(); });
    SetTimer(kBarTimer, 3);
    RefreshUi1Node();

    for (size_t i = 0; i < m_windows.size(); ++i) CreateWindow(m_windows[i], kLooks[i]);
    OnClick(BigWindow(), "Button_Rule", [this] { onBtnRule(); });
    OnClick(BigWindow(), "Button_Left", [this] { StepBet(-1); });
    OnClick(BigWindow(), "Button_Right", [this] { StepBet(1); });
    OnClick(BigWindow(), "Button_Mini", [this] { SwitchWindow(kSmallGameSmallWindow); });
    OnClick(m_windows[1].root.get(), "Button_Max", [this] { SwitchWindow(kSmallGameBigWindow); });
}

void VK_QvSmallGameLayer::CreateWindow(CardWindow& window, const WindowLook& look) {
    Node* root = PutAt(this, SceneFile::createNode(look.scene), m_places[look.type]);
    // Look and root must be set before InitCardsInfo, as AddCard takes the scale, the places and
    // the layout from them.
    window.look = &look;
    window.root = root;
    OnClick(root, "Button_Close", WithClick([this] { ShowUIByShowType(kSmallGameBar); }));
    // The buttons of both windows report the same place numbers, so a tap on a card means the same
    // in either.
    for (int place = 0; place < std::ssize(window.cards); ++place)
        OnClick(root, FormatText("Button_Card_%d", place), [this, place] { OnBtnClickCard(place); });
    // A touch listener passes on every phase, so OnBtnBet can tell a press from its release, which
    // a plain click can't.
    if (auto* bet = FindPart<ui::Widget>(root, "Btn_Bet"))
        bet->addTouchEventListener([this](Ref*, ui::TouchEventType phase) { OnBtnBet(phase); });
    InitCardsInfo(window, {0x01, 0x11, 0x21});
}

void VK_QvSmallGameLayer::ShowUIByShowType(SmallGameShowType type) {
    m_showType = type;
    // Remembers only real windows, so that going down to the bar doesn't lose which one was open
    // last.
    if (type != kSmallGameBar) m_lastWindow = type;
    if (m_pBar) m_pBar->setVisible(type == kSmallGameBar);
    // Each view is visible only for its own type, so showing one hides the other two.
    for (const CardWindow& window : m_windows)
        if (window.root) window.root->setVisible(type == window.look->type);
}

void VK_QvSmallGameLayer::SwitchWindow(SmallGameShowType type) {
    // The result is drawn only in the window that was visible when it came, so a switch now would
    // hide it.
    if (m_bResult) return;
    PlayClick();
    ShowUIByShowType(type);
}

void VK_QvSmallGameLayer::onBtnRule() {
    // Removes a page that is still open, so repeated taps don't stack several.
    removeChildByName(kRulePage);
    PlayClick();
    addChild(make<VK_SamllGameRuleLayer>(), 100, kRulePage);
}

// --- the jackpot

void VK_QvSmallGameLayer::OnTimer(int) {
    // Each tick swaps the bar between the amount and the icon.
    m_bBarShowsAmount = !m_bBarShowsAmount;
    RefreshUi1Node();
}

void VK_QvSmallGameLayer::RefreshUi1Node() {
    SetShown(m_pBar.get(), "Fnt_JP", m_bBarShowsAmount);
    SetShown(m_pBar.get(), "Icon_JP", !m_bBarShowsAmount);
}

void VK_QvSmallGameLayer::SetJpNum(int64_t jackpot) {
    // Kept as a number beside the texts, which hold only its formatted digits.
    m_llShownJackpot = jackpot;
    const std::string amount = Amount(jackpot, kDigits);
    SetText(m_pBar.get(), "Fnt_JP", amount);
    for (const CardWindow& window : m_windows) SetText(window.root.get(), "JPFnt", amount);
}

// --- the bet

void VK_QvSmallGameLayer::StepBet(int step) {
    // The bet is fixed as soon as a round leaves the waiting state.
    if (m_status != kSmallGameWaits) return;
    PlayClick();
    // Stops at the ends instead of wrapping round: with four bets, a step up from index 3 stays at
    // 3.
    m_iBetIndex = std::clamp(m_iBetIndex + step, 0, static_cast<int>(m_vcBets.size()) - 1);
    UpdateLeftRightBtn();
}

void VK_QvSmallGameLayer::UpdateLeftRightBtn() {
    // Until the bets are known there is no amount to show, and indexing the list would be invalid.
    if (m_vcBets.empty()) return;
    SetText(BigWindow(), "Text_CurMoney", Amount(m_vcBets[m_iBetIndex], kGrouped));
    SetShown(BigWindow(), "Btn_LRMask", false);
    const auto enable = [this](const char* name, bool hasMore) {
        auto* arrow = FindPart<ui::Widget>(BigWindow(), name);
        if (!arrow) return;
        // An arrow works only if there is a bet further on in its direction and the game is
        // waiting. At index 0 of four bets the left one is grey and the right one white.
        arrow->setTouchEnabled(hasMore && m_status == kSmallGameWaits);
        arrow->setColor(arrow->isTouchEnabled() ? Color3B::WHITE : Color3B{180, 180, 180});
    };
    enable("Button_Left", m_iBetIndex > 0);
    enable("Button_Right", m_iBetIndex + 1 < std::ssize(m_vcBets));
}

void VK_QvSmallGameLayer::ChangeBetBtnStatus(SmallGameBetStatus status) {
    // Set before the two refreshes, since both read it: the arrows lock when a round starts and
    // the caption changes with them.
    m_status = status;
    UpdateLeftRightBtn();
    ShowBetCaption();
}

void VK_QvSmallGameLayer::SetBetBtnAutoStattus(bool on) {
    m_bAuto = on;
    ShowBetCaption();
}

void VK_QvSmallGameLayer::ShowBetCaption() {
    // Automatic play outranks the status, so the button offers to stop in every phase of a round.
    // Otherwise it shows start while waiting and give in the other states.
    const char* name = m_bAuto ? "Icon_stop" : m_status == kSmallGameWaits ? "Icon_start" : "Icon_give";
    for (const CardWindow& window : m_windows) {
        const Node *button = FindPart(window.root.get(), "Btn_Bet"), *caption = FindPart(button, name);
        if (!caption) continue;
        // The captions share a parent, and whatever else lies under that parent is hidden too.
        for (const RefPtr<Node>& each : caption->getParent()->getChildren())
            each->setVisible(each == caption);
        // The mask lies over the button once the cards have been changed, but not in automatic
        // play, where the button must still be able to stop it.
        SetShown(button, "Icon_mask", !m_bAuto && m_status == kSmallGameChanged);
    }
}
