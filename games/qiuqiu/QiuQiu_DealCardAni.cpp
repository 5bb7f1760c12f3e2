#include "games/qiuqiu/QiuQiu_DealCardAni.h"

#include "framework/RunLater.h"
#include "games/qiuqiu/QiuQiuAnimations.h"
#include "games/qiuqiu/QiuQiu_PlayerInfo.h"
#include "games/table/TableParts.h"

namespace ns_qiuqiu_qv_game {

namespace {

constexpr int kTilesInColumn = 4;
constexpr float kDealGapSeconds = 0.13f, kDealFlightSeconds = 0.22f;

}  // namespace

void QiuQiu_DealCardAni::onEnter() {
    PZGameLayer::onEnter();
    AddPlist("VK_QiuQiu_UI.plist");
    for (RefPtr<Sprite>& sprite : m_pPileSprites) sprite = AddFrame(this, "zuzadu_card_hgfp.png");
    RemoveAllCards();
}

void QiuQiu_DealCardAni::AddNeedDealPos(int place) {
    if (kRing.Has(place)) m_cNeedDeal[place] = true;
}

void QiuQiu_DealCardAni::AddCardValueInfo(int place, int index, Tile tile) {
    if (kRing.Has(place) && index >= 0 && index < kHandTiles) m_DealCardInfo[place][index] = tile;
}

// --- the pile

Sprite* QiuQiu_DealCardAni::Stack(int index) {
    Sprite* sprite = m_pPileSprites[index];
    sprite->stopAllActions();
    sprite->setVisible(false);
    sprite->setScale(1);
    sprite->setRotation(0);
    sprite->setPosition(AtMiddle({static_cast<float>(14 * (3 - index / kTilesInColumn)), 180}));
    sprite->setLocalZOrder(kTilesInColumn - index % kTilesInColumn);
    return sprite;
}

void QiuQiu_DealCardAni::RemoveAllCards() {
    stopAllActions();
    ResetDealPos();
    ResetDealCardValue();
    m_iDealt = kTilesInSet;
    for (int index = 0; index < kTilesInSet; ++index) Stack(index);
}

void QiuQiu_DealCardAni::ShowLeftCardNum(int left) {
    RemoveAllCards();
    if (left >= 1 && left <= kTilesInSet) m_iDealt = kTilesInSet - left;
    for (int index = m_iDealt; index < kTilesInSet; ++index) m_pPileSprites[index]->setVisible(true);
}

// --- dealing

void QiuQiu_DealCardAni::FirstDeal(int firstPlace) {
    m_iDealt = 0;
    for (int index = 0; index < kTilesInSet; ++index) {
        const float delay = 0.5f + 0.05f * static_cast<float>(index / kTilesInColumn);
        Stack(index)->runAction(Sequence::create(DelayTime::create(delay), Show::create()));
    }
    RunLater(this, 1, [this, firstPlace] { DealTiles(firstPlace, 0, kFirstTiles - 1, kFirstDeal); });
}

void QiuQiu_DealCardAni::SecondDeal(int firstPlace) {
    DealTiles(firstPlace, kFirstTiles, kFirstTiles, kSecondDeal);
}

void QiuQiu_DealCardAni::DealTiles(int firstPlace, int firstIndex, int lastIndex, Deal deal) {
    float delay = 0, landing = 0;
    for (int index = firstIndex; index <= lastIndex; ++index) {
        for (int step = 0; step < kSeats; ++step) {
            const int place = ((firstPlace - step) % kSeats + kSeats) % kSeats;
            if (!m_cNeedDeal[place] || m_iDealt == kTilesInSet) continue;
            Fly(m_pPileSprites[m_iDealt++], delay, place, index);
            landing = delay + kDealFlightSeconds;
            delay += kDealGapSeconds;
        }
    }
    RunLater(this, landing, [this, deal] { Report(kDealItself, deal, kNoTile); });
}

void QiuQiu_DealCardAni::Fly(Sprite* sprite, float delay, int place, int index) {
    auto* flight =
        Spawn::create(MoveTo::create(kDealFlightSeconds, GetDealToPos(place, index)),
                      RotateBy::create(kDealFlightSeconds, 180), ScaleTo::create(kDealFlightSeconds, 1.66f));
    const Tile tile = m_DealCardInfo[place][index];
    sprite->stopAllActions();
    sprite->setVisible(true);
    sprite->runAction(
        Sequence::create(DelayTime::create(delay), ChangeZOrderAction::create(sprite->getLocalZOrder() + 10),
                         CallFunc::create([] { PlaySound("vorn_card_deal"); }), flight, Hide::create(),
                         CallFunc::create([this, place, index, tile] { Report(place, index, tile); })));
}

Vec2 QiuQiu_DealCardAni::GetDealToPos(int place, int index) const {
    if (m_DealCardInfo[place][index] < 0)
        return QiuQiu_PlayerInfo::GetHandCardPosition(place, false, false, false) +
               QiuQiu_HandCard::FanOffset(index);
    return QiuQiu_PlayerInfo::GetHandCardPosition(kOwnPlace, true, true, false) +
           QiuQiu_HandCard::OpenOffset(index, QiuQiu_HandCard::kOwnScale);
}

void QiuQiu_DealCardAni::Report(int place, int index, Tile tile) const {
    if (m_fnDealCallBack) m_fnDealCallBack(place, index, tile);
}

}  // namespace ns_qiuqiu_qv_game
