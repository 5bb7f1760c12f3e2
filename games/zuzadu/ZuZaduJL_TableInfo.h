// A hand of block zuzadu, as far as the player knows it.
#pragma once

#include <array>
#include <optional>
#include <span>

#include "games/table/TableWithPlaces.h"
#include "games/zuzadu/ZuzaduTable.h"

namespace ns_zuzadujl_qv_game {

// Of a place in the running hand.
struct PlaceRecord {
    int tiles = 0;
    std::array<int, kPipValues> passes{};  // how often, by open value
};

class ZuZaduJL_TableInfo : public TableWithPlaces<PlaceRecord, kSeats> {
public:
    ZuZaduJL_TableInfo();
    // It becomes the shell's table too.
    static ZuZaduJL_TableInfo* sharedZuZaduJLTableInfo();

    void OneGameReset() override;
    // The same without the players' readiness.
    void ForgetTiles();

    bool IsLineEmpty() const { return m_cFirstCard == kNoTile; }
    int OpenValue(End end) const { return end == kLeftEnd ? m_cLeftPoint : m_cRightPoint; }
    bool Fits(Tile tile, End end) const { return HasHalf(tile, OpenValue(end)); }
    // A tile has been laid.
    void SetSendCardInfo(Tile tile, End end);
    // The player has seen it. His own were counted when they were dealt, with place -1.
    void SetLeaveCardPointNum(Tile tile, int place);
    void SetPassCardValNum(int left, int right, int place);
    // Keeps it with the seats in the order of the screen, and counts the hand for its players.
    void SetLocalGameResult(const ZuZaduJLGameResult& result);
    // What a place held at the end.
    std::span<const Tile> TilesLeftAt(int place) const;

    // Who has come in mid-hand doesn't, and sees no tiles there until the next one.
    bool m_bKnowsLine = false;
    int m_iBankerPos = -1;  // who begins
    // The player's own tile, which shows since it was sent, until the server tells it.
    std::optional<PlayNotice> m_sentPlay;
    int m_cLeftPoint = -1, m_cRightPoint = -1;
    Tile m_cFirstCard = kNoTile;
    std::array<int, kPipValues> m_iLeavePointNum{};  // tiles with that value that the player hasn't seen
    ZuZaduJLGameResult m_Result;
    int m_iFreeTaskMode = 0;
    bool m_bAutoSendLast = true;  // the last tile plays by itself
};

inline ZuZaduJL_TableInfo& State() { return *ZuZaduJL_TableInfo::sharedZuZaduJLTableInfo(); }

// What is open after the tile has been laid against `open`.
constexpr int OtherHalf(Tile tile, int open) {
    return open == HighHalf(tile) ? LowHalf(tile) : HighHalf(tile);
}

}  // namespace ns_zuzadujl_qv_game
