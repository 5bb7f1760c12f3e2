#include "tests/lobby/events/DigDigHouse.h"

#include "framework/net/WebMessageHead.h"
#include "lobby/events/digdig/VK_DigDigMainLayer.h"
#include "lobby/logic/models/VKJcwbModel.h"
#include "lobby/main/RunningLobby.h"
#include "tests/lobby/shop/ShopHouse.h"

namespace {

struct Treasure {
    int pos, shape, direction;
    int across, down;  // as it lies
};
struct BoardPlan {
    int perLine;
    std::vector<Treasure> treasures;
};

const BoardPlan kPlans[] = {
    {4, {{5, 2, 0, 1, 2}}},
    {5, {{0, 2, 1, 2, 1}, {1, 3, 0, 1, 3}, {6, 3, 2, 3, 1}, {4, 4, 1, 4, 1}}},
    {5, {{0, 6, 0, 2, 3}, {10, 6, 1, 3, 2}, {4, 4, 1, 4, 1}}},
    {6, {{0, 3, 0, 1, 3}, {3, 3, 0, 1, 3}, {6, 6, 0, 2, 3}, {15, 7, 0, 3, 3}}},
    {6, {{5, 4, 1, 4, 1}, {0, 7, 0, 3, 3}, {18, 8, 0, 4, 4}}},
    {8, {{4, 4, 0, 1, 4}, {0, 8, 0, 4, 4}, {32, 8, 0, 4, 4}, {36, 8, 0, 4, 4}}},
};

std::vector<int> CellsOf(const BoardPlan& plan, const Treasure& treasure) {
    std::vector<int> cells;
    for (int line = 0; line < treasure.across; ++line)
        for (int offset = 0; offset < treasure.down; ++offset)
            cells.push_back(treasure.pos + line * plan.perLine + offset);
    return cells;
}

}  // namespace

DigDigHouse::DigDigHouse(Stage& player, Visit& visit) : m_player(player), m_visit(visit) {
    On(kConf, [](ByteReader&) {
        std::string reply = Packed(std::string(32, '\0'), 3);
        for (int tier = 1; tier <= 3; ++tier) {
            reply += Packed(DigDigPrizeInfo{tier, FixedText<20>(std::to_string(1000 * tier)), "1,2,3,4,5",
                                            "0#1#10,0#1#20,0#0#0,0#1#30,0#1#10,0#1#20,0#0#0,0#1#40,"
                                            "0#1#50,0#1#60,0#1#70,0#0#0,0#1#80,0#1#90,0#1#100,0#1#110,"
                                            "0#2#1000,0#1#200,0#1#500,0#1#300"});
        }
        return reply;
    });
    On(kState, [this](ByteReader&) {
        std::string reply = Packed(guideFlag.load(), 3);
        int number = 0;
        for (const Tier& tier : m_tiers)
            reply += Packed(UserNodeInfo{++number, tier.digs, tier.started, tier.passed});
        return reply;
    });
    On(kBoard, [this](ByteReader& request) {
        Tier& tier = m_tiers.at(request.Read<int>() - 1);
        if (const int cell = request.Read<int>(); cell >= 0)
            tier = {.digs = tier.digs - 1, .started = 1, .dug = {cell}};
        return Board(tier);
    });
    On(kDig, [this](ByteReader& request) {
        Tier& tier = m_tiers.at(request.Read<int>() - 1);
        const int cell = request.Read<int>();
        --tier.digs;
        tier.dug.insert(cell);
        return Packed(0, 0, cell);
    });
    On(kPrize, [this](ByteReader& request) {
        Tier& tier = m_tiers.at(request.Read<int>() - 1);
        const int prize = request.Read<int>();
        tier.passed = prize == 6;
        tier.level = prize + 1;
        tier.dug.clear();
        return Packed(1, std::to_string(tier.passed ? wheelMillions.load() : prize), '\0');
    });
}

// The server may still be asked while the application ends.
DigDigHouse::~DigDigHouse() {
    for (int type = kConf; type <= kState; ++type) m_visit.server.On(type, [](Bytes) { return ""; });
}

void DigDigHouse::On(int type, std::function<std::string(ByteReader&)> answer) {
    m_visit.server.On(type, [=, this](Bytes message) {
        const std::lock_guard lock(m_lock);
        ByteReader request(message.subspan(sizeof(TXWebMsgHead)));
        return m_refused.erase(type) ? WebReply::Refusal(5, "Not now.") : WebReply(answer(request));
    });
}

std::string DigDigHouse::Board(const Tier& tier) {
    const BoardPlan& plan = kPlans[tier.level - 1];
    std::string cells, found, hidden;
    for (int cell = 0; cell < 64; ++cell) cells += tier.dug.contains(cell) ? "1," : "0,";
    for (const Treasure& treasure : plan.treasures) {
        if (std::ranges::all_of(CellsOf(plan, treasure), [&](int cell) { return tier.dug.contains(cell); }))
            found += std::to_string(treasure.shape) + ",";
        else
            hidden += Packed(treasure.pos, treasure.shape, treasure.direction);
    }
    return Packed(tier.level, FixedText<148>(cells), FixedText<20>(found),
                  static_cast<int>(hidden.size() / 12), hidden);
}

std::vector<int> DigDigHouse::TreasureCells(int level) {
    std::vector<int> cells;
    for (const Treasure& treasure : kPlans[level - 1].treasures)
        for (const int cell : CellsOf(kPlans[level - 1], treasure)) cells.push_back(cell);
    return cells;
}

DigDigHouse::Tier DigDigHouse::Now(int tier) const {
    const std::lock_guard lock(m_lock);
    return m_tiers[tier - 1];
}

void DigDigHouse::Set(int tier, const Tier& state) {
    const std::lock_guard lock(m_lock);
    m_tiers[tier - 1] = state;
}

void DigDigHouse::RefuseOnce(int type) {
    const std::lock_guard lock(m_lock);
    m_refused.insert(type);
}

void DigDigHouse::Open() {
    if (!VK_LogicLayer::shareLogicLayer()->GetActConfInfo(kActDigDig)) ShopHouse::OpenActivity(kActDigDig);
    RunningLobby()->addChild(make<VK_DigDigMainLayer>(RunningLobby()), 100, "pDigDigMainLayer");
    m_player.StepSeconds(1.5f);
}
