#include "games/holdem/chips/BTHem_BetUI.h"

#include "games/holdem/BTHem_GameView.h"

namespace ns_bouns_them_qv_game {

namespace {

constexpr Vec2 kPanelStart{0, -30};
constexpr char kCover[] = "shadow", kCaption[] = "pLabEnable", kGreyCaption[] = "pLabNotEnable",
               kChipAmount[] = "BtnLabNum";

bool CanRaise(const BTHem_PlayerInfo& seat, int multiple) {
    return seat.m_llStake >= 1 && seat.m_pPlayerNode->llMoney >= Times(seat.m_llStake, multiple);
}

void AllowBet(ui::Button* button, bool isAllowed) {
    button->setEnabled(isAllowed);
    SetShown(button, kCover, !isAllowed);
    SetShown(button, kCaption, isAllowed);
    SetShown(button, kGreyCaption, !isAllowed);
}

}  // namespace

void BTHem_BetUI::onEnter() {
    PZGameLayer::onEnter();
    setPosition(ScreenMiddle().x, 0);
    m_parts.root = PutAt(this, Node::create(), kPanelStart);
    CreateDecisionBtns();
    CreateWatchAndChipBtn();
    RfreshBetRange();
    HideBtn();
}

void BTHem_BetUI::onExit() {
    PZGameLayer::onExit();
    m_parts = {};
}

void BTHem_BetUI::CreateDecisionBtns() {
    constexpr float kFontSize = 30;
    m_parts.raiseRow = PutAt(m_parts.root, ui::Widget::create());
    for (const BTHEM_BET_TYPE kind : {kBetRaise1, kBetRaise2, kBetRaise3, kBetRaise4, kBetCheck}) {
        const int multiple = RaiseMultiple(kind);
        ui::Button* button =
            PutButton(m_parts.raiseRow, multiple ? FormatText("btnRaise%d", multiple) : "btnCheck",
                      multiple ? "VK_jjdz_game_btn1.png" : "VK_jjdz_game_btn3.png", "", {},
                      [this, kind] { ClickRaiseBtn(kind); });
        m_parts.decisions[kind - kBetRaise1] = LeftAligned(button);
        const std::string caption =
            multiple ? FormatText("%d %s", multiple, BTHem_Tool::GetTextString(kLineRaise)) : "";
        PutLabel(button, caption, kFontSize, Color3B::WHITE, MiddleOf(*button), 1, kCaption);
        if (!multiple) continue;
        AddFrame(button, "VK_jjdz_game_btn_grey.png", MiddleOf(*button), {.name = kCover});
        PutLabel(button, caption, kFontSize, {166, 166, 166}, MiddleOf(*button), 1, kGreyCaption);
    }
}

void BTHem_BetUI::CreateWatchAndChipBtn() {
    m_parts.chipBar = AddStretched(m_parts.root, "bonusdz_game_chips_bottome.png", {908, 26}, {});
    m_parts.chipBar->setAnchorPoint({0.5f, 0});
    ui::Button* watch = PutButton(m_parts.chipBar, "btnWatch", "VK_jjdz_game_btn_watch.png", "", {768, 13},
                                  [this] { Bet(kBetWatch); });
    m_parts.watch = watch;
    watch->setAnchorPoint({0.5f, 0});
    PutLabel(watch, BTHem_Tool::GetTextString(kLineWatch), 30, Color3B::WHITE, MiddleOf(*watch));

    ui::ScrollView* row = PutAt(m_parts.chipBar, ui::ScrollView::create(), {60, 24});
    row->setDirection(ui::ScrollView::Direction::Horizontal);
    row->setContentSize({620, 100});
    row->setScrollBarEnabled(false);
    for (int i = 0; i < kChipValues; ++i) {
        ui::Button* chip = PutButton(
            row, FormatText("btnChip%d", i), FormatText("bonusdz_game_l_chips%d.png", i + 1), "",
            {124 * static_cast<float>(i), 36}, [this, i] { Bet(kBetStake, State().GetChipValue(i)); });
        AddDigits(chip, FormatText("bonusdz_game_l_chips%d_num.fnt", i + 1), "", MiddleOf(*chip),
                  {.kerning = -2})
            ->setName(kChipAmount);
        AddFrame(chip, "VK_jjdz_game_head_mask.png", MiddleOf(*chip), {.z = 1, .name = kCover})
            ->setOpacity(114);
        m_parts.chips[i] = LeftAligned(chip);
    }
}

void BTHem_BetUI::RfreshBetRange() {
    for (int i = 0; i < kChipValues; ++i)
        m_parts.chips[i]->child<Label>(kChipAmount)->setString(Money(State().GetChipValue(i)));
}

void BTHem_BetUI::UpdateBetBtnState() {
    constexpr int kMostStakes = 6;  // on two spots, and the highest raise
    const A_PlayerNode* me = State().GetSelfPlayerNode();
    for (int i = 0; i < kChipValues; ++i) {
        const int64_t value = State().GetChipValue(i);
        AllowBet(m_parts.chips[i], me && value > 0 && me->llMoney >= kMostStakes * value);
    }
}

void BTHem_BetUI::SetRaiseBtn(std::initializer_list<BTHEM_BET_TYPE> kinds) {
    constexpr Size kCell{262, 88};
    const BTHem_PlayerInfo* own = View().GetSelfPlayerInfo();
    if (!own) return;
    for (ui::Button* button : m_parts.decisions) button->setVisible(false);
    float x = 0;
    for (const BTHEM_BET_TYPE kind : kinds) {
        ui::Button* button = GetDecisionBtn(kind);
        button->setVisible(true);
        button->setPosition(std::exchange(x, x + kCell.width), kCell.height / 2);
        AllowBet(button, kind == kBetCheck || CanRaise(*own, RaiseMultiple(kind)));
    }
    m_parts.raiseRow->setContentSize({x, kCell.height});
    m_parts.raiseRow->setVisible(true);
}

void BTHem_BetUI::ShowBtnByStep(int round) {
    HideBtn();
    GetDecisionBtn(kBetCheck)->child<Label>(kCaption)->setString(
        BTHem_Tool::GetTextString(round == kRoundRiver ? kLineFold : kLineCheck));
    switch (round) {
        case kRoundStake:
            UpdateBetBtnState();
            m_parts.watch->setEnabled(true);
            m_parts.chipBar->setVisible(true);
            break;
        case kRoundPreFlop: SetRaiseBtn({kBetCheck, kBetRaise4, kBetRaise3}); break;
        case kRoundFlop: SetRaiseBtn({kBetCheck, kBetRaise2}); break;
        case kRoundRiver: SetRaiseBtn({kBetCheck, kBetRaise1}); break;
        default: return;
    }
    m_parts.root->stopAllActions();
    m_parts.root->setPosition(kPanelStart);
    m_parts.root->runAction(MoveTo::create(0.2f, Vec2{0, round == kRoundStake ? -0.5f : 32.5f}));
}

void BTHem_BetUI::HideBtn() {
    if (!isRunning()) return;
    m_parts.chipBar->setVisible(false);
    m_parts.raiseRow->setVisible(false);
    // Which also ends a press that was meant for this decision.
    m_parts.watch->setEnabled(false);
    for (ui::Button* chip : m_parts.chips) chip->setEnabled(false);
    for (ui::Button* button : m_parts.decisions) button->setEnabled(false);
}

void BTHem_BetUI::ClickRaiseBtn(BTHEM_BET_TYPE kind) {
    const BTHem_PlayerInfo* own = View().GetSelfPlayerInfo();
    const int multiple = RaiseMultiple(kind);
    const bool folds = kind == kBetCheck && State().m_iRoundType == kRoundRiver;
    if (!own || (!folds && !CanRaise(*own, multiple))) return;
    BTHem_Tool::PlaySoundBet(own->m_iSex, folds ? kVoiceFold : multiple ? multiple : kVoiceCheck);
    Bet(folds ? kBetFold : kind);
}

void BTHem_BetUI::Bet(BTHEM_BET_TYPE kind, int64_t amount) {
    View().SendBetReq(kind, amount);
    HideBtn();
}

}  // namespace ns_bouns_them_qv_game
