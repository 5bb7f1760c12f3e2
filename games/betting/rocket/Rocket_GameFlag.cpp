#include "games/betting/rocket/Rocket_GameFlag.h"

#include "lobby/logic/Shorthands.h"

namespace ns_brrocket {

namespace {

constexpr float kRowHeight = 37;
constexpr Size kPageSize{330, 370};
constexpr Color3B kCoinYellow{255, 241, 89};
constexpr int kCrashesOnStrip = 14;
constexpr float kCrashWidth = 82;

std::vector<Bettor> BettorsOf(const Rocket_OneSecondBetMsg& list) {
    std::vector<Bettor> bettors;
    for (const Rocket_Bet_Rank_Info& info : list.bettors) {
        if (info.iUserID == 0) break;
        bettors.push_back(
            {info.iUserID, info.szNickName.Text(), info.llBet, info.llWin, info.iMultiple, info.iCharge});
    }
    return bettors;
}

// What the rows of both pages have; the multiple is still empty.
Node* CreateRankRow(const Bettor& bettor, float multipleX, int64_t coins) {
    Node* row = Node::create();
    if (bettor.iUserID == User().iUserID) {
        AddStretched(row, "rocket_rank_own.png", {330, 59}, {168, 8}, {.anchor = {0.5f, 1}});
    } else {
        AddStretched(row, "rocket_rank_line.png", {330, 2}, {0, -40}, {.anchor = kLeft});
    }
    AddBettorName(row, bettor, 13);
    AddDigits(row, SmallMultipleFont(bettor.iMultiple), "", {multipleX, kRowTextY})->setName("pMultiple");
    PutAt(row, CreateText(Money(coins), {22, kCoinYellow}), {282, kRowTextY}, 0, "pMoney");
    AddFrame(row, kCoinIcon, {225, -23}, {.scale = 0.3f, .name = "pIcon"});
    return row;
}

Node* CreateOneHistoryNode(const Bettor& bettor) {
    Node* row = CreateRankRow(bettor, 160, bettor.llBet);
    PutAt(row, CreateText("", {22, kCoinYellow}), {282, kRowTextY}, 0, "pWinMoney")->setVisible(false);
    return row;
}

void ShowRowMultiple(const Node& row, int multiple) {
    auto* label = row.child<Label>("pMultiple");
    label->setBMFontFilePath(SmallMultipleFont(multiple));
    SetFitted(label, MultipleText(multiple), 85, 0, 0.7f);
}

void ShowCashOut(const BettorList::Row& row) {
    ShowRowMultiple(*row.node, row.bettor.iMultiple);
    row.node->child<Label>("pWinMoney")->setString(FormatText("+%s", Money(row.bettor.llWin)));
}

void ShowWinColumn(const BettorList::Row& row) {
    row.node->getChildByName("pMoney")->setVisible(false);
    row.node->getChildByName("pWinMoney")->setVisible(true);
}

}  // namespace

void Rocket_GameFlag::onEnter() {
    PZGameLayer::onEnter();
    AddStrip();
    Node* board = AddFrame(this, "rocket_rank_bg.png", AtLeftCorner({-443, 57}));
    AddPage(board, kBettorsPage, "history", 105);
    AddPage(board, kDayPage, "rank", 273);
    ShowPage(kBettorsPage);
    m_bettors.emplace(
        m_pages[kBettorsPage].rows,
        BettorList::Shape{.rowHeight = kRowHeight, .gateRow = 11, .slidingRows = 10, .scrollingRows = 12},
        CreateOneHistoryNode);
}

void Rocket_GameFlag::AddPage(Node* board, PageIndex index, const std::string& tabName, float tabX) {
    constexpr int kMultipleLine = 3, kPlayerLine = 4, kCoinsLine = 5;
    // Lines, and where they stand.
    constexpr std::pair<int, float> kTitles[] = {{kPlayerLine, -110}, {kMultipleLine, -8}, {kCoinsLine, 100}};
    Page& page = m_pages[index];
    const std::string picture = "rocket_btn_tag_" + tabName;
    page.tab = PutButton(board, "tab_" + tabName, picture + "_01.png", "", {tabX, 443}, [this, index] {
        PlayTap();
        ShowPage(index);
    });
    page.tab->loadTextureDisabled(picture + "_02.png", ui::TextureResType::Plist);
    page.content = PutAt(board, Node::create(), MiddleOf(*board));
    for (const auto& [line, x] : kTitles)
        AddText(page.content, RocketText(line), {20, {185, 157, 255}}, {x, 156});
    page.rows = PutScrollView(page.content, kPageSize, {-165, 141 - kPageSize.height});
}

void Rocket_GameFlag::ShowPage(PageIndex index) {
    for (int i = 0; i < kPages; ++i) {
        m_pages[i].tab->setEnabled(i != index);
        m_pages[i].content->setVisible(i == index);
    }
}

// --- the bettors

void Rocket_GameFlag::SetRankHisToryScroll(bool flight, bool showWin) {
    if (flight && showWin) std::ranges::for_each(m_bettors->Rows(), ShowWinColumn);
    m_bettors->SetScrolling(flight);
}

void Rocket_GameFlag::OnBetRefreshRankHisTory(const Rocket_OneSecondBetMsg& list) {
    m_bettors->Slide(BettorsOf(list));
    for (const BettorList::Row& row : m_bettors->Rows())
        row.node->child<Label>("pMoney")->setString(Money(row.bettor.llBet));
}

void Rocket_GameFlag::OnBetRefreshRankHisToryLogin(const Rocket_OneSecondBetMsg& list) {
    m_bettors->Rebuild(BettorsOf(list));
    if (Room().GetState() != kPhaseClosed) return;
    for (const BettorList::Row& row : m_bettors->Rows()) {
        ShowWinColumn(row);
        if (row.bettor.llWin > 0 && row.bettor.iMultiple > 0) ShowCashOut(row);
    }
}

void Rocket_GameFlag::OnGamingRefreshRankHisTory(int userId, int multiple, int64_t win) {
    BettorList::Row* row = m_bettors->Find(userId);
    if (!row) return;
    row->bettor.iMultiple = multiple;
    row->bettor.llWin = win;
    ShowCashOut(*row);
}

void Rocket_GameFlag::OnGameEndRefreshRankHisTory() {
    for (const BettorList::Row& row : m_bettors->Rows())
        if (row.bettor.iMultiple == 0) row.node->getChildByName("pNick")->setColor({232, 79, 79});
}

// --- the day's best

void Rocket_GameFlag::OnRefreshRankHarian(const Rocket_RankPlayerMsg& rank) {
    std::vector<Bettor> best;
    for (const RankPlayerNode& player : rank.players) {
        if (player.iUserID == 0 || player.iMultiple == 0 || player.llWin == 0) break;
        best.push_back(
            {player.iUserID, player.szNickName.Text(), 0, player.llWin, player.iMultiple, player.iCharge});
    }
    ui::ScrollView* rows = m_pages[kDayPage].rows;
    float top = std::max(kPageSize.height, kRowHeight * static_cast<float>(best.size()));
    rows->removeAllChildren();
    rows->setInnerContainerSize({kPageSize.width, top});
    for (const Bettor& player : best) {
        ShowRowMultiple(*PutAt(rows, CreateRankRow(player, 170, player.llWin), {0, top}), player.iMultiple);
        top -= kRowHeight;
    }
}

// --- the last crashes

void Rocket_GameFlag::AddStrip() {
    constexpr Size kSize{1150, 60};
    const Vec2 corner = AtMiddle({-616, -227});
    const auto showHistory = [this] { m_pCallBack.Call(&BIGameCallBack::CallBackShowHistoryInfo); };
    PutButton(this, "btnTrend", "rocket_btn_trend_new.png", "", AtMiddle({574, -202}), showHistory);
    m_pStrip = PutAt(this, ClippingRectangleNode::create({0, 0, kSize.width, kSize.height}), corner, 0,
                     "lastCrashes");
    PutInvisibleButton(this, "btnLastCrashes", kSize, corner, showHistory)->setAnchorPoint({});
}

void Rocket_GameFlag::AddCrash(int multiple, int place) {
    Node* badge = AddFrame(m_pStrip, FormatText("rocket_trend_bg_%d_new.png", ClassOf(multiple) + 1),
                           {kCrashWidth * static_cast<float>(place) + 43, 24});
    SetFitted(AddDigits(badge, "rocket_trend_num.fnt", "", MiddleOf(*badge) + Vec2{0, 2}),
              MultipleText(multiple), 72);
    m_dqCrashes.push_back(badge);
}

void Rocket_GameFlag::OnRefreshSmallHisTory() {
    m_pStrip->removeAllChildren();
    m_dqCrashes.clear();
    const auto& crashes = Room().GetAllCardType();
    for (int place = std::min(static_cast<int>(crashes.size()), kCrashesOnStrip) - 1; place >= 0; --place) {
        const RocketGameHistory& crash = crashes.rbegin()[place];
        if (crash.iMultiple != -1 && crash.iMark != 0) AddCrash(crash.iMultiple, place);
    }
}

void Rocket_GameFlag::OnShowMoveAni() {
    constexpr float kSeconds = 0.4f;
    for (Node* badge : m_dqCrashes) badge->runAction(MoveBy::create(kSeconds, Vec2{kCrashWidth, 0}));
    if (m_dqCrashes.size() <= kCrashesOnStrip) return;
    RemoveAfter(m_dqCrashes.front(), kSeconds);
    m_dqCrashes.pop_front();
}

}  // namespace ns_brrocket
