#include "tests/lobby/rankings/RankingServer.h"
#include "tests/kit/Payload.h"

#include "framework/FormatText.h"
#include "framework/net/WebMessageHead.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/models/VK_QvCoinRankModel.h"
#include "lobby/logic/models/VK_SlotChallengeModel.h"
#include "tests/lobby/rankings/RankingArt.h"
#include "tests/update/screens/DownloadVisit.h"
// So that the program has these windows, and the queue of pop-ups.
#include "lobby/news/popups/VK_PopupEventManager.h"
#include "lobby/rankings/challenge/VK_SlotChallengeActLayer.h"
#include "lobby/rankings/lists/VK_QvRankingLayer.h"
#include "lobby/rankings/race/VK_QvCoinRankLayer.h"

namespace ranking_server {
namespace {

constexpr int kRows = 20, kDay = 86'400, kNoon = 1'705'320'000;  // when the stage begins

FixedText<20> AmountText(int64_t amount) { return {std::to_string(amount)}; }

template <class Row, class Fill>
std::string Rows(int count, Fill fill) {
    std::string rows = Packed(int32_t{count});
    for (int rank = 1; rank <= count; ++rank) {
        Row row{};
        if constexpr (requires { row.iRankNo; }) row.iRankNo = rank;
        if constexpr (requires { row.iUserId; }) {
            row.iUserId = rank == kOwnRank ? Visit::kGuestId : 100 + rank;
            row.szNickName.Set(rank == kOwnRank ? "Ann" : FormatText("Player %d", rank));
            row.iVipInfullNum = rank % 2 * 500;
        }
        fill(row, rank);
        rows += Packed(row);
    }
    return rows;
}

void ServeJackpots(WebServer& server) {
    server.On(152, [](Bytes message) -> WebReply {
        const int game = NumberOf(message, 1);
        return Payload()
            .At(32, NumberOf(message), game)
            .At(52, Rows<SlotJakpotRankingInfo>(kRows, [&](auto& row, int rank) {
                    constexpr int kGames[] = {80, 46, 44, 49, 83};
                    row.iGameId = game != 0 ? game : rank <= 5 ? kGames[rank - 1] : 87;
                    row.szMoney = AmountText((game != 0 ? 3'000'000 : 9'000'000) / rank);
                    row.szBetMoney = "1000";
                    row.szReplayId.Set(FormatText("replay-%d", rank));
                    row.iWinTime = kNoon - rank * 3600;
                }));
    });
    server.On(153, [](Bytes message) -> WebReply {
        constexpr int kParts = 2, kPartRows = 8;
        const int part = NumberOf(message, 1);
        return Payload()
            .At(8, NumberOf(message), kParts, part)
            .At(36, Rows<SlotSelfJakpotRankingInfo>(kPartRows, [&](auto& row, int rank) {
                    row.iRankNo = (part - 1) * kPartRows + rank;
                    row.iGameId = 80;
                    row.szMoney = AmountText(100'000 - 1000 * row.iRankNo);
                    row.szBetMoney = "500";
                    row.iWinTime = kNoon - kDay;
                }));
    });
}

}  // namespace

void Open(Stage& player, Visit& visit, const std::vector<int>& flags) {
    WriteRankingArt(player.shipped);
    OfferDownloads(player, visit, visit.server.Url("/res"));
    Publish(visit.server, "/res/2/", {});
    for (const char* game : {"common", "dice", "plinko", "cases"})
        Publish(visit.server, FormatText("/res/lua_c_%s_game/", game), {{"pictures.txt", game}});
    std::string games = "[lobby_info]\nlobby_main_show_gameid_0 = 10,11,12,13,80,87\n";
    int section = 0;
    for (const auto& [id, name] :
         {std::pair(80, "Rivo"), {87, "Zezo"}, {44, "Plinko"}, {46, "Dice"}, {49, "Cases"}})
        games += FormatText("[%d]\ngame_id = %d\ngame_name = %s\nlv_limit_ingame = 0\n", section++, id, name);
    player.shipped.Write("game_info_2.conf", games);

    constexpr int kAllTabs = 1 << 15 | 1 << 18, kTopRowBit = 10;
    Payload configuration{std::string(6000, '\0')};
    configuration.At(8, kAllTabs).At(1768, "100,400,1000,5000,9000").At(4256, visit.server.Url("/replays/"));
    visit.server.On(3, [configuration](Bytes) -> WebReply { return configuration; });
    uint32_t words[2] = {1 << kTopRowBit};
    for (const int flag : flags) words[flag / 32] |= 1u << flag % 32;
    Payload guest{visit.SetPlayer("Ann", 1'234'567)};
    guest.At(304, kNoon).At(320, 100).At(344, words[0]).At(1568, words[1]);
    visit.server.On(146, [guest](Bytes) -> WebReply { return guest; });
}

bool LogIn(Visit& visit, const std::vector<int>& popups) {
    int priority = static_cast<int>(popups.size());
    std::string chain = Packed(priority);
    for (const int action : popups) chain += Packed(PopupEventGroup{priority--, {std::to_string(action)}});
    visit.server.On(198, [chain](Bytes) { return chain + Packed(0); });
    return visit.Start() && visit.LogInAsGuest();
}

void ServeRankings(WebServer& server) {
    server.On(55, [](Bytes message) -> WebReply {
        const int kind = NumberOf(message);
        return Payload().At(8, kOwnRank, kind).At(28, Rows<GoldRankingInfo>(kRows, [&](auto& row, int rank) {
                                                      row.szMoney =
                                                          AmountText((kind == 0 ? 6'000'000 : 12'000) / rank);
                                                      row.iSex = rank % 2;
                                                  }));
    });
    server.On(89, [](Bytes message) -> WebReply {
        const int page = NumberOf(message);
        return Payload()
            .At(8, -120, AmountText(7000), page)
            .At(48, Rows<SlotRankingInfo>(kRows, [&](auto& row, int rank) {
                    row.szMoney = AmountText(page * 100'000 / rank);
                }));
    });
    server.On(192, [](Bytes) {
        return Packed(UnionRankingInfo(), Rows<UnionRankingInfo>(kRows, [](auto& row, int rank) {
                          row.szName.Set(FormatText("Union %d", rank));
                          row.iScore = 48'000 / rank;
                          row.iMemberNum = 40 - rank;
                          row.iMaxMemberNum = 50;
                      }));
    });
    server.On(103, [](Bytes message) {
        SearchUserInfoRes found;
        found.iUserID = NumberOf(message);
        found.szNickName.Set(FormatText("Player %d", found.iUserID - 100));
        found.szUserMoney = "6000000";
        found.iLevel = 42;
        found.iTotalCharge = 500;
        return found;
    });
    ServeJackpots(server);
}

std::string ReplayPath(int rank) { return FormatText("/replays/replay-%d.txt", rank); }

std::string ReplayOf(int game, int version, const std::string& records) {
    std::string head = RecordWith(128, {{48, game}, {64, 250}, {124, static_cast<int32_t>(records.size())}});
    head[73] = static_cast<char>(version);
    return head + records;
}

std::string RecordWith(size_t size, const std::vector<std::pair<size_t, int32_t>>& numbers) {
    std::string record(size, '\0');
    for (const auto& [position, number] : numbers) record.replace(position, sizeof(number), Packed(number));
    return record;
}

void ServeRace(Stage& player, WebServer& server, bool settled, int64_t pool) {
    constexpr int kRunning = 1, kGroup = 12, kWinners = 9;
    Payload race;
    race.At(52, 77).At(184, kRunning, kNoon + 3 * 3600, FixedText<12>("4,5,3"), 3).At(248, 20, 5);
    if (settled) race.At(208, 2, 15'000, AmountText(2'500'000), 2, 1, 310);
    race.At(272,
            Rows<CoinRankRewardConfDef>(5,
                                        [](auto& row, int level) {
                                            row.iLevel = level;
                                            row.szReward.Set(FormatText(
                                                "1-1,1#%d00000|2#50+2-2,1#%d0000|115#7+3-5,1#%d000+6-9,2#%d",
                                                level, level, level, level));
                                        }),
            "0,10,20,30,40,50", '\0');
    server.On(4114, [race](Bytes) -> WebReply { return race; });
    server.On(4112, [](Bytes) {
        return Packed(kOwnRank, AmountText(210'000), Rows<CoinRankRecord>(kGroup, [](auto& row, int rank) {
                          row.szTotalMoney = AmountText(840'000 / rank);
                      }));
    });
    server.On(197, [](Bytes message) -> WebReply {
        const int level = NumberOf(message);
        return Payload().At(36, level).At(
            52, Rows<LobbyCoinRankUserInfo>(level == 5 ? 2 : kRows, [&](auto& row, int rank) {
                row.szMoney = AmountText(level * 1'000'000 / rank);
            }));
    });
    server.On(4113, [pool](Bytes) -> WebReply {
        return Payload()
            .At(8, AmountText(pool))
            .At(60, Rows<SettlementRecord>(kWinners, [](auto& row, int rank) {
                    row.iLevel = rank % 5 + 1;
                    row.iRewardType = 1;
                    row.szRewardNum.Set(std::to_string(rank * 1000));
                }));
    });

    player.shipped.Write("prop_info_2.conf", "[115]\nprop_type = 1\nprop_img_name = prop_race_frame.png\n");
    server.On(126, [](Bytes) -> WebReply {
        return Payload().At(12, 1, PropInfo{.iPropID = 115, .iPropType = 1, .iPropNum = 7, .iLastTime = -1});
    });
    server.On(128, [](Bytes) { return ""; });
}

std::string RaceReport(int userId, int rank) {
    constexpr int kListed = 40;
    const auto coinsAt = [](int place) { return int64_t{kListed + 1 - place} * 10'000; };
    CoinRankRes report{};
    report.iMyRank = rank;
    report.iCount = kListed;
    report.llValue3 = coinsAt(rank);
    std::string body = Packed(report).substr(sizeof(GameMsgHead));
    for (int place = 1; place <= kListed; ++place)
        body += Packed(CoinRankEntry{place == rank ? userId : 100 + place, place, coinsAt(place)});
    return body;
}

void ServeChallenge(WebServer& server, bool isOver, bool takesPart) {
    ActConfInfo activity{.iActID = kActSlotChallenge, .iOpenFlag = 1};
    activity.szShowStartTime = activity.szStartTime = AmountText(kNoon - 5 * kDay);
    activity.szEndTime = AmountText(kNoon + (isOver ? -kDay : kDay));
    activity.szShowEndTime = AmountText(kNoon + 2 * kDay);
    server.On(183, [activity](Bytes) { return Packed(1, activity); });
    server.On(203, [url = server.Url(kChallengeReplayPath), takesPart](Bytes) {
        return Packed(AmountText(8'000'000), AmountText(50'000), 80, FixedText<128>(url), 1200, 5000,
                      int{takesPart}, 250, 101, FixedText<64>("Player 1"), 0, 500, 0, 0,
                      FixedText<32>("record"));
    });
    server.On(202, [](Bytes) { return Packed(AmountText(1'184'567), AmountText(8'050'000)); });
    server.On(205, [](Bytes) { return Packed(300, kNoon - 2 * kDay); });
    server.On(204, [](Bytes) -> WebReply {
        return Payload()
            .At(8, kOwnRank, AmountText(5000), AmountText(1'500'000), kNoon - 2 * kDay, 10)
            .At(68, Rows<SlotsChallengeRankInfo>(10, [](auto& row, int rank) {
                    row.szBet = "5000";
                    row.szWin = AmountText(6'000'000 / rank);
                    row.iTime = kNoon - 2 * kDay;
                }));
    });
}

}  // namespace ranking_server
