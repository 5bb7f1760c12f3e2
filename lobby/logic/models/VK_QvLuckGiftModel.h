// A gift that the player makes up himself: activity 34.
#pragma once

#include <array>
#include <cstdint>
#include <map>
#include <vector>

#include "framework/Bytes.h"
#include "lobby/logic/models/LobbyModel.h"

#pragma pack(push, 1)

struct OneYunDaoGiftConf {
    int32_t iGiftLevel;
    FixedText<64> szMoneyConf;    // "amount,amount" in millions, the lowest first
    FixedText<160> szLuckIDConf;  // talismans to choose from
};
static_assert(sizeof(OneYunDaoGiftConf) == 228);

struct DingZhiResult {
    FixedText<32> szLuckInfo;  // the talisman, see VK_LuckyTaismanSys
    FixedText<20> szWinMoney;
    int32_t iLuckTime = 0;  // its seconds
};
static_assert(sizeof(DingZhiResult) == 56);

#pragma pack(pop)

// Levels are 1 and 2.
class VK_QvLuckGiftModel : public LobbyModel<VK_QvLuckGiftModel> {
public:
    // What somebody has chosen stays until another player comes.
    static constexpr bool kOutlivesLogin = true;

    static void destroyQvLuckGiftModel() { Destroy(); }
    void clearDate() { *this = {}; }

    // Coins.
    std::vector<int64_t> GetGiftMoneyConf(int level) const;
    std::vector<int> GetGiftGiftIDConf(int level) const;
    // The slot games that the lobby shows, in its order; all levels have the same.
    std::vector<int> GetGiftGameIDConf(int level) const;
    std::array<int, 3>& ChosenGames(int level) { return m_iSelGameID[level < 2 ? 0 : 1]; }
    bool IsHaveSelLuckID(int level, int talisman) const;
    bool IsHaveSelGameID(int level, int gameId) const;

    int m_iConfLoaded = 0;
    std::map<int, OneYunDaoGiftConf> m_mapGiftConf;  // by level
    std::vector<int> m_vcBuyLevel;
    std::map<int, int> m_mapSelLuckID;  // the talisman chosen for a level
    std::array<std::array<int, 3>, 2> m_iSelGameID{};
    DingZhiResult m_DingZhiResult;
};
