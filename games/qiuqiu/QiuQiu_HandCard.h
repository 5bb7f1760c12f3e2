// The tiles of one seat.
#pragma once

#include <array>
#include <optional>
#include <vector>

#include "framework/PZGameLayer.h"
#include "games/qiuqiu/QiuQiuTable.h"
#include "games/qiuqiu/QiuQiu_CardRule.h"

namespace ns_qiuqiu_qv_game {

// Face down in a fan, or face up in two halves with their points or their type above them. A tap on the own
// hand steps through its best arrangements.
class QiuQiu_HandCard : public PZGameLayer {
public:
    static constexpr float kOwnScale = 0.8f, kOthersScale = 0.56f;

    // From the middle of the fan, and from that of the open hand.
    static Vec2 FanOffset(int slot);
    static Vec2 OpenOffset(int slot, float scale);

    void onEnter() override;
    void SetSoundSex(int sex) { m_iSoundSex = sex; }
    void SetHideCardPos(const Vec2& place) { m_ptHideCard = place; }
    void SetShowHandCardPos(float scale, const Vec2& centre);
    void SetAllInAniPos(const Vec2& place) { m_ptAllInAni = place; }
    void SetCanChangeOrderTipPos(const Vec2& place) { m_ptChangeOrderTip = place; }
    // After those places have changed.
    void RefreshCardPos();

    void AddHideHandCard(int slot);
    // It's turned over. `completes`: then an arrangement that waits is applied, and the points show.
    void AddHandCard(int slot, Tile tile, bool completes);
    void ShowHandCard(const Hand& hand);
    void RemoveAllCards(bool clearSpecial);
    const Hand& GetAllCards() const { return m_cCard; }

    void ShowAllIn();
    void ShowFold();
    void ClearSpecilState() { m_pSpecialNode->removeAllChildren(); }
    void RefreshPoint(bool show, bool animate);
    void ShakeAllCard(bool on);

    // --- arranging
    // Best first. The first is applied once the last tile has been turned, and taps go through the first
    // three.
    void OfferOrders(const std::vector<QiuQiuCardType>& orders);
    // False if these aren't the hand's tiles.
    bool ChangeOrder(const Hand& order);
    void AutoChangeOrder();
    void ShowCanChangeOrder(bool show);

private:
    struct Half {
        RefPtr<Label> points;
        RefPtr<Sprite> glow;
    };

    Vec2 GetCardPos(int slot) const { return m_ptShowCard + OpenOffset(slot, m_fShowScale); }
    bool HasHiddenTiles() const;
    void Flip(int slot, bool completes);
    void StopFlip(int slot);
    void CallFunAddEnd();
    void MoveTile(Sprite* sprite, int from, int to);
    void ShowHandType(HandType type, bool animate);
    void PlaceSpecialNode();
    void OnBtnChangeOrder();

    Vec2 m_ptHideCard, m_ptShowCard, m_ptAllInAni, m_ptChangeOrderTip;
    float m_fShowScale = kOwnScale;
    int m_iSoundSex = 0;
    Hand m_cCard = kNoHand;
    std::array<RefPtr<Sprite>, kHandTiles> m_pHideCard, m_pFlipCard, m_pCard;
    RefPtr<Node> m_pSpecialNode;  // all in, or folded
    RefPtr<Node> m_pPointNode, m_pPointBg, m_pCardTypeNode;
    std::array<Half, 2> m_halves;
    std::optional<Hand> m_cPendingCard;
    bool m_bPointsWait = false;  // until the last tile has been turned
    std::vector<Hand> m_cAutoOrder;
    size_t m_iAutoOrderIndex = 0;
};

}  // namespace ns_qiuqiu_qv_game
