#include "app/net/CoinRace.h"

#include <gmock/gmock.h>

#include <vector>

#include "lobby/logic/models/VK_QvCoinRankModel.h"

namespace {

constexpr int kPlayer = 501;

class CoinRaceTest : public testing::Test {
protected:
    ~CoinRaceTest() override { VK_QvCoinRankModel::destroyQvCoinRankModel(); }

    // `count` is what the message claims; -1 is the truth.
    std::optional<CoinRace::RankChange> Tell(int rank, const std::vector<CoinRankEntry>& entries = {},
                                             int count = -1) {
        CoinRankRes res{};
        res.iMyRank = rank;
        res.iCount = count == -1 ? static_cast<int>(entries.size()) : count;
        std::string message(AsText(RecordBytes(res)));
        for (const CoinRankEntry& entry : entries) message += AsText(RecordBytes(entry));
        return CoinRace::TakeRanks(AsBytes(message), kPlayer);
    }

    VK_QvCoinRankModel& race = *VK_QvCoinRankModel::getInstance();
};

TEST_F(CoinRaceTest, TellsHowFarThePlayerHasClimbed) {
    using namespace CoinRace;
    struct Case {
        int before, now;
        RankChange change;
    };
    for (const Case& expected : {Case{0, 10, kRankNotUp},
                                 {30, 10, kRankFarUp},
                                 {30, 12, kRankUp},
                                 {10, 12, kRankNotUp},
                                 {10, 0, kRankNotUp}}) {
        race.m_iMyRank = expected.before;
        EXPECT_EQ(Tell(expected.now), expected.change) << expected.before << " to " << expected.now;
    }
}

TEST_F(CoinRaceTest, FindsThePlacesOfTheOldAndTheNewRank) {
    race.m_iMyRank = 9;
    Tell(7, {{11, 6, 500}, {12, 8, 0}, {kPlayer, 7, 400}, {13, 9, 300}});
    EXPECT_EQ(race.m_iCurSprRankNum, 3);
    EXPECT_EQ(race.m_iSprRankNum, 4);
    ASSERT_EQ(race.m_vcCoinRankInfoNew.size(), 3u);  // without the one who has won nothing
    EXPECT_EQ(race.m_vcCoinRankInfoNew[1].iUserId, kPlayer);

    Tell(7);
    EXPECT_EQ(race.m_iSprRankNum, 3);
    EXPECT_TRUE(race.m_vcCoinRankInfoNew.empty());
}

TEST_F(CoinRaceTest, BelievesNoCountBeyondTheMessage) {
    Tell(1, {{11, 1, 500}}, 1'000'000'000);
    EXPECT_EQ(race.m_vcCoinRankInfoNew.size(), 1u);
    Tell(1, {{11, 1, 500}}, -7);
    EXPECT_TRUE(race.m_vcCoinRankInfoNew.empty());
    race.m_iMyRank = 5;
    EXPECT_EQ(CoinRace::TakeRanks(RecordBytes(CoinRankReq{}), kPlayer), std::nullopt);
    EXPECT_EQ(race.m_iMyRank, 5);
}

}  // namespace
