// Tiles on the screen.
#pragma once

#include <vector>

#include "framework/PZGameLayer.h"
#include "games/table/CardRule.h"

// How a tile lies on the table, by the side of its high half.
enum TileDirection { kHighOnTop, kHighOnRight, kHighOnLeft, kHighAtBottom };
constexpr bool IsLying(int direction) { return direction == kHighOnRight || direction == kHighOnLeft; }

inline constexpr Size kHandTileSize{80, 170};

struct ZuzaduSpriteCard {
    void SetShadow(bool on);

    Vec2 m_ptPos;  // where it rests, or is on its way to
    Tile m_cCard = kNoTile;
    int m_cDir = kHighOnTop;
    bool m_bSelect = false;
    bool m_bShadow = false;  // it can't be played
    bool m_bBack = false;
    RefPtr<Sprite> m_pSprite, m_pShadow;
};

// A row of tiles. Subclasses lay it out.
class ZuzaduSpriteCardManage : public PZGameLayer {
public:
    // Face down, as it's held, or as it lies on the table. Colour and opacity go on to the pips.
    static Sprite* CreateCardSprite(Tile tile, int direction = kHighOnTop, bool isBack = false,
                                    bool isOnTable = false);
    // Turns a held tile face up, on a sprite of its own.
    static Animate* CreateFlip(float secondsPerFrame);
    // Step by step through a small tremble, three times, from one of its eight steps on.
    static FiniteTimeAction* CreateShake(const Vec2& rest, int firstStep = 0);

    void onExit() override;

    void AddCard(Tile tile, int direction = kHighOnTop, bool isBack = false, bool reorders = true,
                 bool isOnTable = false);
    // The first one of that code; the rest close up. Its place, or (0, 0) if there is none.
    Vec2 RemoveCard(Tile tile);
    void RemoveAllCard();
    void SetAllShadowCard();
    void ResetAllShadowCard();
    void ResetAllSelectCard();
    const std::vector<ZuzaduSpriteCard>& GetAllCard() const { return m_vcCard; }

    // High tiles first.
    virtual void ReorderCard();
    virtual void ResetAllCardPosition(bool animate) {}

protected:
    // The place in a row of seven held tiles in the middle of the screen.
    static Vec2 RowPlace(size_t index);
    // Puts the tiles on those places at once.
    void LayOutRow(float scale);

    std::vector<ZuzaduSpriteCard> m_vcCard;
    bool m_bAddShadow = false;   // whether new tiles can be masked
    bool m_bCardVisible = true;  // whether they show at once
    Vec2 m_ptCardAnchor{0.5f, 0.5f};
};
