// The pile of tiles, and their flights to the seats.
#pragma once

#include <array>
#include <functional>

#include "framework/PZGameLayer.h"
#include "games/qiuqiu/QiuQiuTable.h"

namespace ns_qiuqiu_qv_game {

// It serves hand after hand, and reports each tile that lands.
class QiuQiu_DealCardAni : public PZGameLayer {
public:
    // The end of a deal is reported as this place, with the deal as the index.
    static constexpr int kDealItself = kSeats;
    enum Deal { kFirstDeal = 1, kSecondDeal = 2 };
    using CallBack = std::function<void(int place, int index, Tile tile)>;

    QiuQiu_DealCardAni() { ResetDealCardValue(); }
    void SetCallBackInfo(CallBack callBack) { m_fnDealCallBack = std::move(callBack); }
    void onEnter() override;

    // Who gets tiles, and those that the player may see.
    void ResetDealPos() { m_cNeedDeal = {}; }
    void AddNeedDealPos(int place);
    void ResetDealCardValue() { m_DealCardInfo.fill(kNoHand); }
    void AddCardValueInfo(int place, int index, Tile tile);
    void AddSelfCardInfo(int index, Tile tile) { AddCardValueInfo(kOwnPlace, index, tile); }

    // From that place on, with the clock: three tiles each from a new pile, and then the fourth.
    void FirstDeal(int firstPlace);
    void SecondDeal(int firstPlace);
    // The end of a running deal isn't reported.
    void RemoveAllCards();
    void ShowLeftCardNum(int left);

private:
    // Puts it in its place, hidden.
    Sprite* Stack(int index);
    void DealTiles(int firstPlace, int firstIndex, int lastIndex, Deal deal);
    void Fly(Sprite* sprite, float delay, int place, int index);
    Vec2 GetDealToPos(int place, int index) const;
    void Report(int place, int index, Tile tile) const;

    CallBack m_fnDealCallBack;
    std::array<bool, kSeats> m_cNeedDeal{};
    std::array<Hand, kSeats> m_DealCardInfo;
    std::array<RefPtr<Sprite>, kTilesInSet> m_pPileSprites;
    int m_iDealt = kTilesInSet;  // of the pile
};

}  // namespace ns_qiuqiu_qv_game
