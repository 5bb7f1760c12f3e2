// A table of QiuQiu and its running hand, as far as the player knows them.
#pragma once

#include <array>
#include <optional>

#include "games/qiuqiu/QiuQiuTable.h"
#include "games/table/TableWithPlaces.h"

namespace ns_qiuqiu_qv_game {

// Of a place in the running hand.
struct PlaceRecord {
    int tiles = 0;
    int64_t roundBet = 0;
    bool hasFolded = false;
};

class QiuQiu_TableInfo : public TableWithPlaces<PlaceRecord, kSeats> {
public:
    QiuQiu_TableInfo();
    // It becomes the shell's table too.
    static QiuQiu_TableInfo* sharedQiuQiuTableInfo();

    void Reset() override;
    void OneGameReset() override;
    // A new round of bets.
    void OneLunReset();
    // The player at that place is out of the hand.
    void Fold(int place);
    // From that place into the pot.
    void PointMoney(int place, int64_t money);
    // What the player at the own place must add to the round's highest bet, as far as his money goes.
    int64_t ToCall() const;
    // Keeps it with the seats in the order of the screen, and counts the hand for those who were still in it.
    // A winner who has left gets place -1.
    void SetLocalGameResult(const ResultMsg& result);

    // --- the table
    int m_iBankerPos = -1, m_iBankerServerPos = -1;
    int64_t m_llMinRaise = 0;
    std::array<int64_t, kQuickRaises> m_llQuickRaise{};
    int64_t m_llTakeInMin = 0, m_llTakeInMax = 0, m_llTakeInDefault = 0;
    int64_t m_llPrizeTarget = 0;         // table money that wins the counter prize
    int m_iPrizeAward = 0;               // YB; without any the table has no such prize
    int m_cEndAuto = kAfterHandNothing;  // what the player is asked about in mid-hand
    int m_iChooseSeat = -1;              // where he wants to sit, while he takes in
    int m_cMyResultState = 0;            // of the last hand that he has played

    // --- the hand
    int m_iAnte = 0;
    Hand m_cMyFirstCards = kNoHand;
    // The player's own bet, which shows since it was sent, until the server tells it.
    std::optional<BetNotice> m_sentBet;
    int64_t m_llRoundMaxBet = 0, m_llPotMoney = 0;
    bool m_bHasResult = false;  // which is still being shown
    ResultMsg m_szResult;
    int m_iPotIndex = -1;   // the one that is being paid
    int m_iPotPaidNum = 0;  // its winners that have their share
};

inline QiuQiu_TableInfo& State() { return *QiuQiu_TableInfo::sharedQiuQiuTableInfo(); }

}  // namespace ns_qiuqiu_qv_game
