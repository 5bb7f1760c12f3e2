#include "games/betting/missile/Missile_RankLayer.h"

#include "common/MoneyText.h"
#include "lobby/logic/Shorthands.h"

namespace ns_brmissile {

namespace {

constexpr const char* kRowEffect = "pCollectAni";
constexpr float kRowEffectSeconds = 1;

std::vector<Bettor> BettorsOf(const Missile_OneSecondBetMsg& list) {
    std::vector<Bettor> bettors;
    for (const Missile_Bet_Rank_Info& info : list.bettors) {
        if (info.iUserID <= 0) break;
        bettors.push_back({info.iUserID, info.szNickName.Text(), info.llBet, info.llWin, 0, info.iCharge});
    }
    return bettors;
}

Node* PlayOnRow(const BettorList::Row& row, const char* animation) {
    auto* effect = row.node->child<ExSkeletonAnimation>(kRowEffect);
    effect->setVisible(true);
    PlayMotion(effect, {animation});
    return effect;
}

}  // namespace

void Missile_RankLayer::onEnter() {
    constexpr int kPlayerLine = 36, kMultipleLine = 37, kWinLine = 38;
    // Lines, and where they stand.
    constexpr std::pair<int, float> kTitles[] = {{kPlayerLine, 66}, {kMultipleLine, 165}, {kWinLine, 235}};
    PZGameLayer::onEnter();
    // Its edge lies over areas, which mustn't hear the taps on it.
    m_pBoard = AddTouchable(this, "XK_missile_rank_bg.png", {}, Vec2{-500, 33} - SideShift(), {});
    for (const auto& [line, x] : kTitles)
        AddText(m_pBoard, MissileText(line), {20, {132, 105, 224}, kBold}, {x, 411});
    m_list.emplace(PutScrollView(m_pBoard, {270, 380}, {3, 13}),
                   BettorList::Shape{.rowHeight = 42, .gateRow = 10, .slidingRows = 9, .scrollingRows = 11},
                   CreateOneHistoryNode);
}

Node* Missile_RankLayer::CreateOneHistoryNode(const Bettor& bettor) {
    constexpr Vec2 kRowMiddle{138, kRowTextY};
    Node* row = Node::create();
    if (bettor.iUserID == User().iUserID) AddFrame(row, "XK_missile_rank_player.png", kRowMiddle);
    PutAt(row, CreateSkeleton(kMainSkeleton), kRowMiddle, 0, kRowEffect)->setVisible(false);
    AddBettorName(row, bettor, 15);
    Label* multiple =
        PutAt(row, CreateText("-", {20, {255, 231, 73}, kBold}), {160, kRowTextY}, 0, "pMultiple");
    Label* win = PutAt(row, CreateText("-", {20, {255, 241, 89}, kBold}), {236, kRowTextY}, 0, "pWinMoney");
    if (bettor.llWin < 1 || bettor.llBet < 1) return row;

    win->setString(Amount(bettor.llWin, kShort));
    const float times = static_cast<float>(bettor.llWin) / static_cast<float>(bettor.llBet);
    SetFitted(multiple, FormatText("%.2fx", times), 85, 5);
    if (times < 10)
        multiple->setTextColor(times < 2 ? Color4B{115, 250, 255, 255} : Color4B{92, 255, 83, 255});
    return row;
}

void Missile_RankLayer::CleanRankHisTory() {
    stopAllActions();  // the follow-ups of the last round
    m_iPendingCollects = 0;
    m_list->Clear();
}

void Missile_RankLayer::OnBetRefreshRankHisTory(const Missile_OneSecondBetMsg& list) {
    if (m_iPendingCollects == 0) m_list->Slide(BettorsOf(list));
}

void Missile_RankLayer::OnBetRefreshRankHisToryLogin(const Missile_OneSecondBetMsg& list) {
    m_list->Rebuild(BettorsOf(list));
}

void Missile_RankLayer::ShowGetMoneyAni(int userId) {
    constexpr int kMostPending = 6;
    const BettorList::Row* row = m_list->Find(userId);
    if (!row || m_iPendingCollects >= kMostPending) return;
    PlaySound("airboom_getcash_rank");
    // On the first row the list's edge would cut the coins off.
    if (row == &m_list->Rows().front()) {
        RemoveAfter(AddSkeleton(m_pBoard, kMainSkeleton, {"record_coin"}, {138, 371}), kRowEffectSeconds);
    } else {
        PlayOnRow(*row, "record_coin");
    }
    m_list->Forget(userId);

    const int pending = Room().GetState() == kPhaseBetting;
    m_iPendingCollects += pending;
    RunLater(this, kRowEffectSeconds, [this, pending] {
        m_iPendingCollects -= pending;
        m_list->CloseRanks();
    });
}

void Missile_RankLayer::ShowBoomAni(const Missile_GameResultMsg& result) {
    for (const Missile_Bet_Rank_Result_Info& bettor : result.bettors) {
        const BettorList::Row* row = m_list->Find(bettor.iUserID);
        if (!row) continue;
        const bool isHit = bettor.cOutcome == kHit;
        PlayOnRow(*row, isHit ? "record_boom" : "record_new")->setLocalZOrder(1);
        if (isHit) m_list->Forget(bettor.iUserID);
    }
    RunLater(this, kRowEffectSeconds, [this] { m_list->CloseRanks(); });
}

}  // namespace ns_brmissile
