#include "slots/online/room/SlotOnline_BottomUILayer.h"

#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/online/table/SlotOnline_TableNode.h"

namespace SLOTONLINE_NS {

namespace {

constexpr BarPart kRoomBarParts[] = {
    {"rules", {-580, 0}, {"Slot_4P_btn_rule.png", "Slot_4P_btn_rule_dj.png", "Slot_4P_btn_rule_GY.png"}},
    {"minus", {-500, 0}, {"Slot_4P_btn_sub.png", "Slot_4P_btn_sub_dj.png", "Slot_4P_btn_sub_GY.png"}},
    {"total_bet_word", {-395, 15}, {"Slot_4P_total.png"}},
    {"total_bet", {-395, -15}},
    {"plus", {-290, 0}, {"Slot_4P_btn_add.png", "Slot_4P_btn_add_dj.png", "Slot_4P_btn_add_GY.png"}},
    {"win_word", {-94, 15}, {"Slot_4P_win.png"}},
    {"win", {-94, -15}},
    {"max_bet", {130, 0}, {"Slot_4P_btn_bet_bg.png", "Slot_4P_btn_bet_dj.png", "Slot_4P_btn_bet_GY.png"}},
    {"free_spins", {130, 0}, {"Slot_4P_btn_bet_GY.png"}},
    {"choices", {304, 46}, {"slot_main_cishu_bg.png"}},
};
constexpr const char* kRoomBarSheets[] = {"gamebase_bottom_u.plist"};
constexpr BarLook kRoomBarLook = {.sheets = kRoomBarSheets,
                                  .bar = {"", {0, 0}},
                                  .parts = kRoomBarParts,
                                  .spinPlace = {304, 0},
                                  .maxBetMark = {40, 16},
                                  .freeSpinWord = {62, 33},
                                  .freeSpinCount = {62, 15},
                                  .countdownPlace = {304, 94},
                                  .countdownClose = "slot_tips_btn_gb.png"};

// The first of a seat's free spins is still the end of the spin that has won them.
bool HasUsedFreeSpins() {
    const SlotOnline_PlayerNode* player = Table().GetPlayer(kOwnSeat);
    return player && player->m_info.iFreeTotal != 0 && player->m_info.iFreeLeft != player->m_info.iFreeTotal;
}

int LowestAdvisedBet() {
    return std::max<int>(+Local().m_baseInfo.iMinBetIndex, ScreenState::Logic()->GetSeverShowMinBetIndex());
}

}  // namespace

// --- its look

const BarLook& SlotOnline_BottomUILayer::LookOf(bool) const { return kRoomBarLook; }

void SlotOnline_BottomUILayer::setSpinStyle() {
    Slot_BaseBottomUILayer::setSpinStyle();
    m_stSpinStyle.plate = {};
    m_stSpinStyle.countFont = "Slot_4P_btn_RD_stop_num.fnt";
}

void SlotOnline_BottomUILayer::onEnter() {
    PZGameLayer::onEnter();
    setSpinStyle();
    BuildParts({"gamemain_score_n.fnt", 1, 1, "Slot_4P_btn_bet_bg_dian.png"});
    m_pWinLabel->setBMFontFilePath("Slot_4P_win_num.fnt");
    m_pFreeSpinLabel->setBMFontFilePath("Slot_4P_btn_bet_GY_free_num.fnt");
    m_pFreeSpinBg->addChild(CreateSlotPicture("Slot_4P_btn_bet_GY_free.png"), 0, "pFreeSpin");
    m_pRuleBtn = AddPart("rules", Clickable(ui::Button::create()));
    m_pTotalBetWord = AddPart("total_bet_word", Sprite::create());
    ShowLook(kRoomBarLook);
    m_pAutoInfinite->setSpriteFrame("Slot_4P_btn_RD_stop_wqd.png");

    const auto word = [this](const char* picture) {
        Node* sprite = CreateSlotPicture(picture);
        sprite->setPosition(MiddleOf(*m_pMaxBetBtn.get()));
        return sprite;
    };
    m_pMaxBetBtn->AddExtraImgAboveBtn({word("Slot_4P_btn_bet_bg_max.png"), word("Slot_4P_btn_bet_bg_max.png"),
                                       word("Slot_4P_btn_bet_GY_max.png")});
    ShowWin(true);
    OpenBar();
}

void SlotOnline_BottomUILayer::ShowNewSpin() {
    ShowWin(false);  // which empties it
    ShowWin(true);
}

// --- spins

int SlotOnline_BottomUILayer::AutoSpinsToShow() const {
    return HasUsedFreeSpins() ? 0 : Local().m_iAutoSpinNum;
}

// The stop button is there to end automatic spins.
void SlotOnline_BottomUILayer::setSpinStopStatus(int status) {
    Slot_BaseBottomUILayer::setSpinStopStatus(status);
    if (status == kCanStop) m_pStopBtn->setEnabled(AutoSpinsToShow() != 0);
}

void SlotOnline_BottomUILayer::OnClickBtn(Ref* sender) {
    m_pAutoPanel->setVisible(false);
    const SlotOnline_TableNode::Settings& settings = Table().m_settings;
    for (size_t i = 0; i < m_pAutoBtn.size(); ++i)
        if (sender == m_pAutoBtn[i].get()) return StartAutoSpins(settings.iAutoSpins[i]);
    const SlotOnline_PlayerNode* player = Table().GetPlayer(kOwnSeat);
    const int bet = player ? player->m_iBetIndex : 0;
    if (sender == m_pMinusBtn.get()) return LowerBet(bet - 1);
    if (sender == m_pPlusBtn.get()) return RaiseBet(bet + 1);
    if (sender != m_pMaxBetBtn.get()) return Slot_BaseBottomUILayer::OnClickBtn(sender);
    Local().m_iBetIndex = HighestBet();
    ChooseBet(settings.iMaxBetIndex, "game_maxbet");
}

// --- bets. The game's own index only stays within what is allowed.

void SlotOnline_BottomUILayer::setBetIndex(int index) {
    Table().setBetIndex(kOwnSeat, index);
    setTotalBet(Table().getTotalPlayMoney(kOwnSeat));
}

void SlotOnline_BottomUILayer::LowerBet(int index) {
    if (Local().m_iBetIndex < LowestAdvisedBet()) Local().m_iBetIndex = HighestBet();
    ChooseBet(index, "game_minusbet");
}

void SlotOnline_BottomUILayer::RaiseBet(int index) {
    Slot_BaseLocalInfo& local = Local();
    if (local.m_iBetIndex > local.m_baseInfo.iMaxBetIndex) {
        local.m_iBetIndex =
            local.m_iUseServerMinBet > 0 ? LowestAdvisedBet() : +local.m_baseInfo.iMinBetIndex;
    } else if (local.m_iUnLockBetIndex >= 0 && local.m_iUnLockBetIndex < local.m_iBetIndex) {
        local.m_iBetIndex = local.m_iUnLockBetIndex;
        if (m_pMainUILayer) m_pMainUILayer->CallBackOpenBetUnLockTips();
    }
    ChooseBet(index, "game_plusbet");
}

bool SlotOnline_BottomUILayer::judgeMoneyEnough() {
    SlotOnline_TableNode& table = Table();
    const SlotOnline_PlayerNode* player = table.GetPlayer(kOwnSeat);
    if (!player) return false;
    const auto canPay = [&](int bet) {
        return table.getTotalPlayMoneyByBetIndex(kOwnSeat, bet) <= player->GetMoney();
    };
    if (canPay(player->m_iBetIndex)) return true;
    if (!canPay(table.m_settings.iMinBetIndex)) return false;
    int bet = table.m_settings.iMaxBetIndex;
    while (bet > table.m_settings.iMinBetIndex && !canPay(bet)) --bet;
    ChooseBet(bet);
    return true;
}

}  // namespace SLOTONLINE_NS
