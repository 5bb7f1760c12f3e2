// The pictures of the race's rewards, and the table of them all.
#include <algorithm>
#include <map>

#include "app/Dialogs.h"
#include "framework/ModalMask.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/rankings/race/RaceParts.h"
#include "lobby/rankings/race/VK_QvCoinRankLayer.h"
#include "lobby/shop/items/ItemTable.h"

using namespace rankings;

namespace {

struct RewardTable {
    std::vector<std::string> ranges;                            // of the level that has the most
    std::map<int, std::map<std::string, std::string>> rewards;  // by level and range
};

RewardTable ReadRewardTable() {
    RewardTable table;
    size_t mostPieces = 0;
    for (const CoinRankRewardConfDef& conf : Race().m_vcRewardConf) {
        const std::vector<std::string> pieces = CutString(conf.szReward, "+");
        std::vector<std::string> ranges;
        std::map<std::string, std::string> rewards;
        for (const std::string& piece : pieces) {
            const std::vector<std::string> parts = CutString(piece, ",");
            if (parts.size() != 2) continue;
            ranges.push_back(parts[0]);
            rewards.emplace(parts[0], parts[1]);
        }
        table.rewards.emplace(int{conf.iLevel}, rewards);
        if (pieces.size() <= mostPieces) continue;
        mostPieces = pieces.size();
        table.ranges = ranges;
    }
    return table;
}

void ShowRange(Node* item, const std::string& range) {
    constexpr int kMedals = 3;
    const std::vector<std::string> ends = CutString(range, "-");
    Node* text = WritePart(item, "Text_RankNum", range);
    const int rank = ToInt(range);
    if (ends.size() != 2 || rank != ToInt(ends[1]) || rank < 1 || rank > kMedals) return;
    text->setVisible(false);
    AddFrame(item, FormatText("JBCCS_icon_rank%d.png", rank), PlaceIn(item, text));
}

void AddRewardRow(ui::ListView* list, RewardTable& table, const std::string& range) {
    list->pushBackDefaultItem();
    if (list->getItems().empty()) return;
    Node* item = list->getItems().back();
    AddStretched(item, "JBCCS_frame_line.png", {2, 834}, {MiddleOf(*item).x, 0})->setRotation(90);
    ShowRange(item, range);
    for (int level = 1; level <= kRaceLevels; ++level) {
        PutAt(item, VK_QvCoinRankLayer::CreateRewardNodes(table.rewards[level][range], 50, 0, 0),
              Vec2(908 - 148 * level, 35));
    }
}

}  // namespace

void VK_QvCoinRankLayer::onBtnAward(Ref*) {
    constexpr int kRankColumnText = 645;
    PlayClick();
    Node* window = AddScene(this, "csd/Lobby_CoinRank_RewardNode.csb", kWindowOrder);
    AddModalMask(window, 0);
    ConnectCross(window, WithClick([window] { window->removeFromParent(); }));
    PartOf<ui::Button>(window, "Button_Close")->setZoomScale(0.02f);
    WritePart(window, "Text_1_0", LobbyText(kRankColumnText));

    auto* list = PartOf<ui::ListView>(window, "ListView_1");
    list->setItemModel(list->getItem(0));
    list->removeAllItems();
    RewardTable table = ReadRewardTable();
    for (const std::string& range : table.ranges) AddRewardRow(list, table, range);
}

Node* VK_QvCoinRankLayer::CreateRewardNode(int type, int64_t amount, int style, int background) {
    enum { kSmall, kLarge };
    constexpr Vec2 kLower = {0, -5};
    Node* node = Node::create();
    node->setCascadeOpacityEnabled(true);
    if (Sprite* back = CreateFrameIfLoaded(FormatText("JBCCS_rank_icon_bg%d.png", background));
        back && background > 0)
        PutAt(node, back, kLower);

    const bool isProp = RewardItem{type}.IsHeadFrame();
    Sprite* icon = isProp ? ItemTable::CreatePicture(type) : nullptr;
    if (icon)
        icon->setScale(0.28f);
    else
        icon = CreateRewardIcon(type);
    if (style == kLarge) icon->setScale(2 * icon->getScale());
    PutAt(node, icon, isProp ? kLower : Vec2());

    if (isProp) return node;
    if (style == kSmall) AddDigits(node, "JBCCS_reward_num.fnt", Amount(amount, kShort), {0, -20});
    if (style == kLarge) AddDigits(node, "JBCCS_js_reward_num.fnt", Amount(amount, kShort), {0, -35});
    return node;
}

Node* VK_QvCoinRankLayer::CreateRewardNodes(const std::string& rewards, float spacing, int style,
                                            int background) {
    Node* row = Node::create();
    row->setCascadeOpacityEnabled(true);
    const float middle = std::ranges::count(rewards, '|') / 2.0f;
    for (const RewardItem& item : ReadRewardItems(rewards))
        PutAt(row, CreateRewardNode(item.type, item.amount, style, background),
              {(item.index - middle) * spacing, 0});
    return row;
}
