#include "app/net/CoinRace.h"

#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/models/VK_QvCoinRankModel.h"

namespace CoinRace {
namespace {

constexpr int kUsualInterval = 180;  // seconds
constexpr int kFarUp = 20;           // ranks

RankChange Compare(int before, int now) {
    if (now < 1 || now >= before) return kRankNotUp;
    return before - now >= kFarUp ? kRankFarUp : kRankUp;
}

// Places count all entries, also those that aren't listed since they have won nothing.
void TakeEntries(VK_QvCoinRankModel& race, ByteReader& reader, int count, int userId) {
    race.m_vcCoinRankInfoNew.clear();
    race.m_iSprRankNum = -1;
    for (int place = 1; place <= count && reader.Left() >= sizeof(CoinRankEntry); ++place) {
        const auto entry = reader.Read<CoinRankEntry>();
        if (entry.iUserID == userId) race.m_iCurSprRankNum = place;
        if (entry.iRank == race.m_iLastMyRank) race.m_iSprRankNum = place;
        if (entry.llMoney <= 0) continue;
        InCoinRankInfoDef& row = race.m_vcCoinRankInfoNew.emplace_back();
        row.iRankNo = entry.iRank;
        row.iUserId = entry.iUserID;
        row.llTotalMoney = entry.llMoney;
    }
    if (race.m_iSprRankNum < 1) race.m_iSprRankNum = race.m_iCurSprRankNum;
}

}  // namespace

bool IsOpen() { return VK_QvCoinRankModel::getInstance()->m_iActOpen == 1; }

bool IsRunning() {
    const VK_QvCoinRankModel& race = *VK_QvCoinRankModel::getInstance();
    return race.m_iActOpen == 1 && race.m_iActEndTime >= VK_LogicLayer::GetServerTime();
}

CoinRankReq NextRequest(int userId) {
    VK_QvCoinRankModel& race = *VK_QvCoinRankModel::getInstance();
    const int interval = race.m_iGameRankInterval > 0 ? race.m_iGameRankInterval : kUsualInterval;
    race.m_iNextGameRankTime = AddAmount(interval, static_cast<int64_t>(engine::Clock::bootSeconds()));
    return {.iUserID = userId, .iMyRank = race.m_iMyRank};
}

bool IsRequestDue() {
    return engine::Clock::bootSeconds() >= VK_QvCoinRankModel::getInstance()->m_iNextGameRankTime;
}

std::optional<RankChange> TakeRanks(Bytes message, int userId) {
    const auto res = ReadRecord<CoinRankRes>(message);
    if (!res) return std::nullopt;
    VK_QvCoinRankModel& race = *VK_QvCoinRankModel::getInstance();
    race.m_llGameMoney = res->llValue3;
    race.m_iLastMyRank = race.m_iMyRank == 0 ? res->iMyRank : race.m_iMyRank;
    race.m_iMyRank = res->iMyRank;

    ByteReader reader(message.subspan(sizeof(CoinRankRes)));
    TakeEntries(race, reader, res->iCount, userId);
    race.m_iGameRankReady = 1;
    engine::log("HandleCoinRankInfo m_iMyRank[%d] m_iLastMyRank[%d] m_iCurSprRankNum[%d] m_iSprRankNum[%d]",
                race.m_iMyRank, race.m_iLastMyRank, race.m_iCurSprRankNum, race.m_iSprRankNum);
    return Compare(race.m_iLastMyRank, race.m_iMyRank);
}

}  // namespace CoinRace
