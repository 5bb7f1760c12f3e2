/*
 * Plays the deal as a chain in which each stage starts the next: the pile drops, its tiles fly
 * out, the last own tile to land starts the flips, and the last flip ends the deal. The host
 * follows it through reports of tiles dealt, own tiles shown and the end. If there is nothing to
 * play, HandOver sends such reports at once, so the host gets its tiles either way.
 * initSendCardAni has to come before the layer enters, since onEnter already chooses between the
 * two.
 */
#include "games/zuzadu/ZuZaduJL_DealCardAni.h"

#include <algorithm>

#include "framework/RunLater.h"
#include "games/table/TableParts.h"
#include "games/zuzadu/ZuZaduJL_PlayerInfo.h"

namespace ns_zuzadujl_qv_game {

void ZuZaduJL_DealCardAni::initSendCardAni(IGameCallBack* host, std::span<const Tile> own,
                                           const std::array<SeatState, kSeats>& seats) {
    m_pGameCallBack = host;
    m_cMyCards.assign(own.begin(), own.begin() + std::min<ptrdiff_t>(std::ssize(own), kHandTiles));
    m_cSeatState = seats;
}

void ZuZaduJL_DealCardAni::onEnter() {
    ZuzaduSpriteCardManage::onEnter();
    // DealingOrder is empty when no seat is marked kBegins.
    if (m_cMyCards.empty() || m_cSeatState[kOwnPlace] == kOut || DealingOrder().empty()) {
        // Put off even with a delay of 0, because HandOver ends by removing this node, which must
        // not happen inside its own onEnter.
        RunLater(this, 0, [this] { HandOver(); });
        return;
    }
    DropPile();
    RunLater(this, 1, [] { PlaySound("vorn_drop_deal"); });
    RunLater(this, 1.35f, [this] { CallFuncDealCard(); });
}

void ZuZaduJL_DealCardAni::DropPile() {
    for (int i = 0; i < kTilesInSet; ++i) {
        // Tiles 0 and 1 share a column at heights 400 and 405, tiles 2 and 3 the next one, 37
        // further right. 481 is 13 such gaps, which centres 14 columns.
        const Vec2 stack{(DesignSize().width - 481) / 2 + static_cast<float>(37 * (i / 2)),
                         i % 2 ? 405.0f : 400.0f};
        Sprite* tile = AddFrame(this, "zuzadu_card_ground_U.png", AtMiddle({-480, 200}));
        tile->setOpacity(0);
        tile->runAction(Sequence::create(
            DelayTime::create(0.9f + 0.015f * static_cast<float>(i)),
            Spawn::create(FadeIn::create(0.1f), ScaleTo::create(0.15f, 1.3f), MoveTo::create(0.15f, stack)),
            ScaleTo::create(0.02f, 1)));
        m_vcPileSprites.push_back(tile);
    }
}

std::vector<int> ZuZaduJL_DealCardAni::DealingOrder() const {
    // With four seats, seat 2 beginning and seat 0 out, the order is 2, 3, 1. If nobody begins,
    // first equals kSeats and the loop doesn't run.
    const auto first = static_cast<int>(std::ranges::find(m_cSeatState, kBegins) - m_cSeatState.begin());
    std::vector<int> order;
    for (int place = first; first < kSeats && place < first + kSeats; ++place) {
        if (m_cSeatState[place % kSeats] != kOut) order.push_back(place % kSeats);
    }
    return order;
}

void ZuZaduJL_DealCardAni::CallFuncDealCard() {
    // Tiles leave from the end of the pile, so DropPile must have filled it with enough for every
    // round and player.
    auto tile = m_vcPileSprites.rbegin();
    float delay = 0;
    for (size_t round = 0; round < m_cMyCards.size(); ++round) {
        for (const int place : DealingOrder()) {
            FiniteTimeAction* flight = MoveTo::create(0.1f, Vec2{RowPlace(round).x, 124});
            if (place != kOwnPlace) {
                const Vec2 beside = ZuZaduJL_PlayerInfo::GetPosition(place, ZuZaduJL_PlayerInfo::kBeside);
                flight = Spawn::create(FadeOut::create(0.18f), ScaleTo::create(0.15f, 0.74f),
                                       MoveTo::create(0.1f, beside));
            }
            const auto land = [this, place] { place == kOwnPlace ? AddOwnCard() : AddOtherCard(place); };
            // The delay runs on across rounds, so one tile leaves every 0.06 seconds, before the
            // one ahead has landed. With three players the second round starts at 0.24.
            delay += 0.06f;
            (*tile++)->runAction(
                Sequence::create(DelayTime::create(delay), flight, Hide::create(), CallFunc::create(land)));
        }
    }
}

void ZuZaduJL_DealCardAni::AddOtherCard(int place) {
    if (std::ssize(m_vcCard) < kHandTiles) PlaySound("vorn_card_deal");
    Report(kAniDealtTo, place);
}

void ZuZaduJL_DealCardAni::AddOwnCard() {
    PlaySound("vorn_card_deal");
    // The size of the row is the index of the next own tile. AddCard also sorts the row, unseen
    // since the tiles are face down.
    AddCard(m_cMyCards[m_vcCard.size()], kHighOnTop, true);
    if (m_vcCard.size() < m_cMyCards.size()) return;

    float delay = 0;
    for (const ZuzaduSpriteCard& card : m_vcCard) {
        // The row's sprite only held the place; a separate one does the flip there and hides
        // itself when done.
        card.m_pSprite->setVisible(false);
        PutAt(this, CreateCardSprite(card.m_cCard, kHighOnTop, true), card.m_ptPos)
            ->runAction(Sequence::create(DelayTime::create(delay), CreateFlip(0.04f), Hide::create(),
                                         CallFunc::create([this] { CallFuncShowMyCard(); })));
        delay += 0.08f;
    }
}

// Runs once for each finished flip. The flips are equally long and start 0.08 seconds apart, so
// they end in row order and m_iShowNum is the index of the tile just turned.
void ZuZaduJL_DealCardAni::CallFuncShowMyCard() {
    PlaySound("vorn_show_cards");
    if (m_iShowNum >= m_vcCard.size()) return;
    Report(kAniOwnTileShown, m_vcCard[m_iShowNum].m_cCard);
    if (m_iShowNum++ == 0) {
        for (Sprite* tile : m_vcPileSprites) tile->runAction(FadeOut::create(0.3f));
    }
    if (m_iShowNum == m_vcCard.size()) Finish();
}

void ZuZaduJL_DealCardAni::HandOver() {
    // Keeps the rhythm of a real deal, the others and then an own tile in each round, but the own
    // tiles go out in the order received, not sorted.
    for (const Tile tile : m_cMyCards) {
        for (const int place : {kLeftPlace, kRightPlace, kTopPlace}) {
            if (m_cSeatState[place] != kOut) Report(kAniDealtTo, place);
        }
        Report(kAniOwnTileShown, tile);
    }
    Finish();
}

void ZuZaduJL_DealCardAni::Finish() {
    // Reported before the removal, which empties the row in onExit and may free this object.
    Report(kAniDealOver, 1);
    removeFromParent();
}

void ZuZaduJL_DealCardAni::Report(AniKind kind, int value) {
    if (m_pGameCallBack) m_pGameCallBack->CallBackGameAni(kind, value);
}

}  // namespace ns_zuzadujl_qv_game
