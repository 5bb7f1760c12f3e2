/*
 * Shows the leaders of one ranking at a time in the lobby and turns to the next every five
 * seconds. onEnter builds a node for each offered list and fills it from the shared records; later
 * Refresh reaches the running panel and fills a list again if it's empty or old. A list's tag says
 * which ranking it is, while m_iShowIndex is its position in m_vcTypeNode, and the two differ once
 * a list isn't offered. A tap opens the tab that belongs to the tag shown.
 */
#include "lobby/rankings/lists/VK_QvLobbyRankLayer.h"

#include <algorithm>

#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/rankings/RankingParts.h"
#include "lobby/rankings/lists/RankingLog.h"
#include "lobby/rankings/lists/VK_QvRankingLayer.h"

using namespace rankings;

namespace {

// By the tags of the lists.
constexpr const char* strTitleName[] = {"VK_lb_rank_z3.png", "VK_lb_rank_z4.png", "VK_lb_rank_z1.png",
                                        "VK_lb_rank_z2.png"};

// Appends at most three leaders, or fewer if there are fewer rows. The rows must already be in
// order of rank, since nothing is sorted here.
template <class Row>
void TakeLeaders(std::vector<LobbyRankInfo>& leaders, const std::vector<Row>& rows) {
    constexpr size_t kLeaders = 3;
    for (size_t i = 0; i < std::min(rows.size(), kLeaders); ++i)
        leaders.push_back({FaceOf(rows[i]), ToInt64(rows[i].szMoney)});
}

void AddLeader(Node* list, const LobbyRankInfo& leader, int index, bool countsProps) {
    // Leaders go from top to bottom: index 0 at y 237, 1 at 132 and 2 at 27, with crowns 1 to 3.
    Node* row = AddGroup(list, Vec2(61, 237 - 105 * index));
    row->addChild(MakeAvatar(leader.face, {80, AvatarLook::kBackgroundOnly}));
    AddFrame(row, FormatText("VK_lb_rank_crown_%d.png", index + 1), {-34, 34}, {.z = 10});
    Sprite* plate = AddFrame(row, "VK_lb_rank_num_bg.png", {0, -42}, {.z = 100});
    AddFrame(plate, countsProps ? "VK_prop_01.png" : kCoinIcon, {10, MiddleOf(*plate).y},
             {.scale = countsProps ? 0.25f : 0.35f});
    AddText(plate, Amount(leader.amount, countsProps ? kGrouped : kShort), {18, {255, 252, 198}, kBold},
            MiddleOf(*plate) + Vec2(6, 1));
}

}  // namespace

// A panel that is still alive but has left the stage counts as none, so it isn't refreshed.
VK_QvLobbyRankLayer* VK_QvLobbyRankLayer::sharedLobbyRankLayer() {
    return g_pQvLobbyRankLayer && g_pQvLobbyRankLayer->isRunning() ? g_pQvLobbyRankLayer.get() : nullptr;
}

void VK_QvLobbyRankLayer::Refresh(int tag) {
    if (VK_QvLobbyRankLayer* widget = sharedLobbyRankLayer()) widget->CallBackRefreshRand(tag);
}

// List tags and tab numbers are separate series, so a tag must pass through here before it's used
// as a tab. Coins, and tags that aren't known, lead to the coins tab.
int VK_QvLobbyRankLayer::GetRankShowType(int tag) {
    switch (tag) {
        case kCoinBoxes: return VK_QvRankingLayer::kCoinBoxesTab;
        case kSlots: return VK_QvRankingLayer::kSlotsTab;
        case kJackpots: return VK_QvRankingLayer::kJackpotsTab;
    }
    return VK_QvRankingLayer::kCoinsTab;
}

void VK_QvLobbyRankLayer::GetRankDate(std::vector<LobbyRankInfo>& rows, int tag) {
    LobbyAllRankInfo& lists = Logic().m_AllRankInfo;
    // The records are read with the panel's own tag, so kCoins and kCoinBoxes must keep the values
    // by which the gold lists are stored.
    if (tag == kCoins || tag == kCoinBoxes) TakeLeaders(rows, lists.gold[tag].rows);
    if (tag == kSlots) TakeLeaders(rows, lists.slot[1].rows);
    if (tag == kJackpots) TakeLeaders(rows, lists.jackpots[{1, 0}].rows);
}

void VK_QvLobbyRankLayer::onEnter() {
    constexpr float kTurnSeconds = 5;
    PZGameLayer::onEnter();
    g_pQvLobbyRankLayer = this;
    AddPlist("VK_prop_img_ui.plist");
    m_pContainer = AddGroup(this);
    Sprite* back = AddFrame(m_pContainer, "VK_lb_rank_bg.png", {}, {.scale = 0.9f});
    AddFrame(back, "VK_lb_rank_bg2.png", MiddleOf(*back));
    m_pTitle = AddFrame(back, strTitleName[kCoins], {MiddleOf(*back).x, CornerOf(*back).y - 20}, {.z = 10});

    m_mapRefreshTime.clear();
    m_vcTypeNode.clear();
    for (int tag = 0; tag < kLists; ++tag) {
        // A list that isn't offered gets no node. Without coin boxes, position 1 holds the list
        // with tag 2.
        if (!VK_QvRankingLayer::IsOffered(GetRankShowType(tag))) continue;
        Node* list = AddGroup(back, {0, 36});
        list->setTag(tag);
        // If there are no records yet the node stays empty, but it still takes its turn, and
        // CallBackRefreshRand can fill it later.
        RefreshRankData(list, tag);
        m_vcTypeNode.push_back(list);
    }
    addChild(CreateEmptyButton({122, 365}, "BtnRankings", [this](Ref* sender) { OnBtnInto(sender); }));
    m_bMoving = false;
    m_iShowIndex = 0;
    ShowTypeContent(m_iShowTag = kCoins);
    schedule(&VK_QvLobbyRankLayer::OnDown, kTurnSeconds);
}

void VK_QvLobbyRankLayer::CallBackRefreshRand(int tag) {
    constexpr int kKeepSeconds = 1800;
    const auto list = std::ranges::find(m_vcTypeNode, tag, [](const Node* node) { return node->getTag(); });
    if (list == m_vcTypeNode.end()) return;
    // A list that was never filled has time 0 here and so counts as old. One filled at second 1000
    // is kept through 2799 and filled again from 2800 on.
    const bool isRecent = VK_LogicLayer::GetServerTime() - m_mapRefreshTime[tag] < kKeepSeconds;
    if ((*list)->getChildrenCount() == 0 || !isRecent) RefreshRankData(*list, tag);
}

void VK_QvLobbyRankLayer::RefreshRankData(Node* list, int tag) {
    std::vector<LobbyRankInfo> leaders;
    GetRankDate(leaders, tag);
    // Without records the old rows and their time stay, so the next call tries again.
    if (leaders.empty()) return;
    m_mapRefreshTime[tag] = VK_LogicLayer::GetServerTime();
    list->removeAllChildren();
    for (int i = 0; i < std::ssize(leaders); ++i) AddLeader(list, leaders[i], i, tag == kCoinBoxes);
}

void VK_QvLobbyRankLayer::ShowTypeContent(int tag) {
    if (tag < 0 || tag >= kLists) return;
    m_pTitle->setSpriteFrame(strTitleName[tag]);
    for (Node* list : m_vcTypeNode) list->setVisible(list->getTag() == tag);
}

// Two sequences run side by side: one moves the panel out and back, the other fades it. The list
// is swapped between the fades, when the old one can't be seen. Both take about 0.53 seconds, well
// under the time between turns, so they're over before the next begins.
void VK_QvLobbyRankLayer::OnDown(float) {
    constexpr float kOut = 1 / 3.0f, kIn = 0.2f;
    m_bMoving = true;
    m_pContainer->runAction(Sequence::create(EaseSineOut::create(MoveTo::create(kOut, Vec2(-10, 0))),
                                             EaseSineIn::create(MoveTo::create(kIn, Vec2())),
                                             CallFunc::create([this] { m_bMoving = false; })));
    m_pContainer->runAction(Sequence::create(EaseSineOut::create(FadeOut::create(kOut)),
                                             CallFunc::create([this] { ShowNextList(); }),
                                             EaseSineIn::create(FadeIn::create(kIn))));
}

void VK_QvLobbyRankLayer::ShowNextList() {
    // Wraps by the number of lists built, not by kLists: with three nodes, position 2 is followed
    // by 0. The vector isn't empty, since the coins list is offered without a switch.
    m_iShowIndex = (m_iShowIndex + 1) % static_cast<int>(m_vcTypeNode.size());
    m_iShowTag = m_vcTypeNode[m_iShowIndex]->getTag();
    ShowTypeContent(m_iShowTag);
}

void VK_QvLobbyRankLayer::OnBtnInto(Ref*) {
    // During a turn the tag changes halfway, so a tap could open another ranking than the one the
    // player saw.
    if (m_bMoving) return;
    const int tab = GetRankShowType(m_iShowTag);
    LogWidgetTapped(tab);
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->OnBtnRanking(tab);
}
