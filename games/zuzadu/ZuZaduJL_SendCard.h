// The line of play in the middle of the table.
#pragma once

#include <array>
#include <deque>

#include "app/Callbacks.h"
#include "games/table/TableParts.h"
#include "games/table/ZuzaduSpriteCardManage.h"
#include "games/zuzadu/ZuzaduTable.h"

namespace ns_zuzadujl_qv_game {

// It grows from the first tile to both sides, bends at the sides of its area, the left end upwards and the
// right one downwards, and moves or shrinks to stay inside. It keeps the open values in the table's state.
class ZuZaduJL_SendCard : public PZGameLayer, Registered<ZuZaduJL_SendCard> {
public:
    // For ShowSendCardTips, beside the two ends.
    static constexpr int kFramesOnly = 255;

    ZuZaduJL_SendCard();
    static ZuZaduJL_SendCard* sharedSendCard() { return NewestOrNew(); }
    void initSendCard(IGameCallBack* host) { m_pCallBack = host; }

    // Tiles in flight go too.
    void Reset();
    void RemoveAllCard();
    // At once. With `notifies` the host hears CallBackSendCardEnd.
    void AddSendCard(Tile tile, End end, bool notifies);
    // The messages wait until it has landed. A tile from the own hand doesn't look like those of the table
    // yet.
    void PlaySendCardAni(Tile tile, End end, const Vec2& from, bool isTableTile, int place);

    // Frames where the tile fits, and the tile itself at the end that `hint` names. kNoTile clears them.
    void ShowSendCardTips(Tile tile, int hint);
    // The part of the screen that means the left end, for a tile that fits both.
    Rect GetSendCardAreaSize(Tile tile) const;
    // Greys all but the tiles that made the finish.
    void SetResultCard(Tile lastTile, int endKind);

    // From the left end.
    const std::deque<ZuzaduSpriteCard>& GetAllSendCard() const { return m_dqSendCard; }
    const Rect& GetArea() const { return m_rectArea; }

private:
    static constexpr int kNoHint = 157;

    // Where a tile lies, and how the line goes on behind it.
    struct Placement {
        Vec2 position;
        int direction = kHighOnTop;
        bool goesRight = false;
        bool isBend = false;  // the next tile lies across its far half
    };

    Placement FirstPlacement(Tile tile) const;
    // Behind the tile at that end, whose open value is given.
    Placement GetNextCardPosition(Tile tile, End end, int open) const;
    Placement GetSendCardNextPosition(Tile tile, End end) const;
    void BeginEnds(const Placement& first);
    void ResetAllCardPosition(End end);
    // How far the line must move up for both ends to be inside the area.
    float Overshoot() const;
    void Shift(float up);
    void SetAllSendCardPosition(End end);
    void PlayMoveAllCardAni();
    void AddHint(Tile tile, End end, bool withTile);
    void RemoveTagged(int tag);

    IGameCallBack* m_pCallBack = nullptr;
    std::deque<ZuzaduSpriteCard> m_dqSendCard;
    size_t m_uFirstIndex = 0;         // of the first tile that was laid
    std::array<Placement, 2> m_ends;  // by End
    Vec2 m_ptFirstPos;
    float m_fCardScale = 1;
    Rect m_rectArea;  // for the tiles' middles
    int m_iTipsState = kNoHint;
    int m_iSendSeat = -1;
};

}  // namespace ns_zuzadujl_qv_game
