// The player's own tiles at the lower edge.
#pragma once

#include <optional>

#include "app/Callbacks.h"
#include "games/table/ZuzaduSpriteCardManage.h"
#include "games/zuzadu/ZuzaduTable.h"

namespace ns_zuzadujl_qv_game {

// A tile is played by dragging it up onto the table, and changes its place when it's dragged sideways. The
// host hears of a play with CallBackSendCard; the line of play flies the tile.
class ZuZaduJL_SelfHandCard : public ZuzaduSpriteCardManage {
public:
    enum HandState { kIdle = 0, kMayArrange = 2, kMayPlay = 3 };

    ZuZaduJL_SelfHandCard();
    void initSelfHandCard(IGameCallBack* host) { m_pCallBack = host; }
    void onEnter() override;
    void Reset();

    // Masks the tiles that fit nowhere; false if that is all of them.
    bool JudgeHandSendCard();
    // Plays the first tile that fits, if it's the player's turn.
    bool AutoSendCard();
    // The tile flies to the line. The host hears nothing.
    void LayTile(Tile tile, End end);
    // Those that can be played pulse.
    void BlowUpSendCard(float delay);
    void ShakeAllCard();
    // The switch for playing the last tile by itself.
    void ShowAutoSendLabel(bool show);
    // The notices that no tile fits, and that the player lays the first one.
    void ShowNoCardSend(bool show);
    void ShowSendCardTips(bool show);

    void ResetAllCardPosition(bool animate) override;
    bool onTouchBegan(Touch* touch, Event* event) override;
    void onTouchMoved(Touch* touch, Event* event) override;
    void onTouchEnded(Touch* touch, Event* event) override;
    void onTouchCancelled(Touch* touch, Event* event) override;

    HandState m_iHandState = kIdle;

private:
    // Null while none is dragged.
    ZuzaduSpriteCard* Dragged();
    // The end that the tile would go to if it were dropped where it is now.
    std::optional<End> JudgeSendCard(const ZuzaduSpriteCard& card) const;
    void Play(const ZuzaduSpriteCard& card, End end);
    void CardComeBackAni();
    void MoveToSlot(ZuzaduSpriteCard& card, size_t slot, float seconds);
    void OnClickAutoSend();
    void ShowAutoSendTick();

    IGameCallBack* m_pCallBack = nullptr;
    RefPtr<Sprite> m_pDragged, m_pComeBackCard;
    std::optional<Vec2> m_ptTouchCardPos;  // where it was picked up, until the row has closed up
    Vec2 m_ptTouchOffset;
    RefPtr<Sprite> m_pNoCardTips, m_pFirstTips;
    RefPtr<ui::Button> m_pAutoSendBtn;
    RefPtr<Label> m_pAutoSendLabel;
};

}  // namespace ns_zuzadujl_qv_game
