#include "games/qiuqiu/QiuQiu_HandCard.h"

#include <algorithm>

#include "common/sound/GameSound.h"
#include "games/qiuqiu/QiuQiuAnimations.h"
#include "games/qiuqiu/QiuQiu_TableInfo.h"
#include "games/table/TableParts.h"
#include "games/table/ZuzaduSpriteCardManage.h"

namespace ns_qiuqiu_qv_game {

namespace {

constexpr int kTileOrder = 10, kAboveTiles = 20;
enum TileAction { kArrangeAction = 11, kShakeAction = 99 };
constexpr char kAllInMark[] = "allIn", kOrderNode[] = "cOrderNode";
constexpr char kPointFont[] = "VZ_qiuqiu_ppds_num2.fnt", kNineFont[] = "VZ_qiuqiu_ppds_num.fnt";

bool IsSlot(int slot) { return slot >= 0 && slot < kHandTiles; }

template <class Effect>
AniSingleSpine* CreateEffect() {
    return make<Effect>();
}

}  // namespace

Vec2 QiuQiu_HandCard::FanOffset(int slot) {
    constexpr Vec2 kOffsets[kHandTiles] = {{-15, -1}, {-5, 0}, {5, -1.5f}, {15, -4}};
    return kOffsets[slot];
}

Vec2 QiuQiu_HandCard::OpenOffset(int slot, float scale) {
    return {((static_cast<float>(slot) - 1.5f) * 78 + (slot < 2 ? -8.0f : 8.0f)) * scale, 0};
}

void QiuQiu_HandCard::onEnter() {
    PZGameLayer::onEnter();
    m_pPointNode = PutAt(this, Node::create(), {}, kAboveTiles);
    m_pPointNode->setVisible(false);
    m_pPointBg = AddFrame(m_pPointNode, "VZ_qiuqiu_ppds_bg.png");
    for (const bool isSecond : {false, true}) {
        const float x = isSecond ? 119 : 35;
        Half& half = m_halves[isSecond];
        half.glow = AddFrame(m_pPointBg, "VZ_qiuqiu_ppds_effect.png", {x, 20});
        half.points = AddDigits(m_pPointBg, kPointFont, "?", {x, 24});
        half.points->setName(isSecond ? "points2" : "points1");
    }
    m_pCardTypeNode = PutAt(m_pPointNode, Node::create());
    m_pSpecialNode = PutAt(this, Node::create(), {}, kAboveTiles);
}

void QiuQiu_HandCard::SetShowHandCardPos(float scale, const Vec2& centre) {
    m_fShowScale = scale;
    m_ptShowCard = centre;
}

void QiuQiu_HandCard::RefreshCardPos() {
    for (int slot = 0; slot < kHandTiles; ++slot) {
        if (m_pHideCard[slot]) m_pHideCard[slot]->setPosition(m_ptHideCard + FanOffset(slot));
        if (!m_pCard[slot]) continue;
        m_pCard[slot]->stopActionByTag(kArrangeAction);
        m_pCard[slot]->setPosition(GetCardPos(slot));
        m_pCard[slot]->setScale(m_fShowScale);
    }
    PlaceSpecialNode();
}

// --- tiles

void QiuQiu_HandCard::AddHideHandCard(int slot) {
    if (!IsSlot(slot) || m_pHideCard[slot]) return;
    m_pHideCard[slot] =
        AddFrame(this, "VZ_qiuqiu_card_new.png", m_ptHideCard + FanOffset(slot), {.name = "hiddenTile"});
    m_pHideCard[slot]->setRotation(6.0f * static_cast<float>(slot - 1));
    PlaceSpecialNode();
}

bool QiuQiu_HandCard::HasHiddenTiles() const {
    return std::ranges::any_of(m_pHideCard, [](const Sprite* tile) { return tile != nullptr; });
}

void QiuQiu_HandCard::AddHandCard(int slot, Tile tile, bool completes) {
    if (!IsSlot(slot)) return;
    m_iAutoOrderIndex = 0;
    m_cPendingCard.reset();
    if (!m_pCard[slot] || m_cCard[slot] != tile) {
        Drop(m_pCard[slot]);
        m_cCard[slot] = tile;
        m_pCard[slot] =
            PutAt(this, ZuzaduSpriteCardManage::CreateCardSprite(tile), GetCardPos(slot), kTileOrder);
        m_pCard[slot]->setScale(m_fShowScale);
    }
    if (!completes) RefreshPoint(false, false);
    m_bPointsWait = completes;
    Flip(slot, completes);
}

void QiuQiu_HandCard::Flip(int slot, bool completes) {
    StopFlip(slot);
    m_pFlipCard[slot] = PutAt(this, Sprite::create(), GetCardPos(slot), kTileOrder);
    m_pFlipCard[slot]->setScale(m_fShowScale);
    m_pFlipCard[slot]->runAction(Sequence::create(ZuzaduSpriteCardManage::CreateFlip(0.06f), Hide::create()));

    Steps steps{DelayTime::create(0.2f), Show::create()};
    if (completes) steps.push_back(CallFunc::create([this] { CallFunAddEnd(); }));
    m_pCard[slot]->setVisible(false);
    m_pCard[slot]->runAction(Sequence::create(steps));
}

void QiuQiu_HandCard::StopFlip(int slot) { Drop(m_pFlipCard[slot]); }

void QiuQiu_HandCard::ShowHandCard(const Hand& hand) {
    RemoveAllCards(!m_pSpecialNode->getChildByName(kAllInMark));
    for (int slot = 0; slot < kHandTiles; ++slot) AddHandCard(slot, hand[slot], slot == kHandTiles - 1);
    PlaceSpecialNode();
}

void QiuQiu_HandCard::RemoveAllCards(bool clearSpecial) {
    for (int slot = 0; slot < kHandTiles; ++slot) {
        StopFlip(slot);
        Drop(m_pCard[slot]);
        Drop(m_pHideCard[slot]);
    }
    m_cCard = kNoHand;
    m_iAutoOrderIndex = 0;
    m_cPendingCard.reset();
    RefreshPoint(false, false);
    if (clearSpecial) ClearSpecilState();
    ShowCanChangeOrder(false);
}

void QiuQiu_HandCard::ShakeAllCard(bool on) {
    for (int slot = 0; slot < kHandTiles; ++slot) {
        Sprite* tile = m_pCard[slot];
        if (!tile) continue;
        const Vec2 rest = GetCardPos(slot);
        tile->stopActionByTag(kShakeAction);
        tile->setPosition(rest);
        if (!on) continue;
        FiniteTimeAction* shake = ZuzaduSpriteCardManage::CreateShake(rest, Random::between(0, 7));
        tile->runAction(Sequence::create(shake, MoveTo::create(0.08f, rest)))->setTag(kShakeAction);
    }
}

// --- marks and points

void QiuQiu_HandCard::PlaceSpecialNode() {
    m_pSpecialNode->setPosition(m_pSpecialNode->getChildByName(kAllInMark) ? m_ptAllInAni : m_ptHideCard);
    m_pSpecialNode->setLocalZOrder(HasHiddenTiles() ? kAboveTiles : -kAboveTiles);
}

void QiuQiu_HandCard::ShowAllIn() {
    ClearSpecilState();
    PutAt(m_pSpecialNode, CreateSkeleton(kEffectSkeleton, {kAllInAppears, kAllInLoop}), {}, 0, kAllInMark);
    PlaceSpecialNode();
}

void QiuQiu_HandCard::ShowFold() {
    ClearSpecilState();
    if (HasHiddenTiles()) AddFrame(m_pSpecialNode, "VZ_qiuqiu_tips_qp.png", {}, {.name = "folded"});
    PlaceSpecialNode();
    for (int slot = 0; slot < kHandTiles; ++slot) {
        if (m_pHideCard[slot]) m_pHideCard[slot]->setGray(true);
        if (!m_pCard[slot] || m_pCard[slot]->getChildByName("shadow")) continue;
        AddFrame(m_pCard[slot], "zuzadu_card_me_zz.png", {}, {.z = 100, .anchor = {}, .name = "shadow"});
    }
    m_cPendingCard.reset();
    RefreshPoint(false, false);
    ShowCanChangeOrder(false);
}

void QiuQiu_HandCard::RefreshPoint(bool show, bool animate) {
    m_bPointsWait = false;
    m_pPointNode->setVisible(show);
    if (!show) return;
    m_pPointNode->stopAllActions();
    m_pPointNode->setScale(1);
    m_pPointNode->setPosition(m_ptShowCard + Vec2{0, m_fShowScale * 75 + 24});

    const QiuQiuCardType type = QiuQiu_CardRule::JudgeCardType(m_cCard);
    m_pCardTypeNode->removeAllChildren();
    m_pPointBg->setVisible(type.m_iCardType <= kPoints);
    if (type.m_iCardType > kPoints) return ShowHandType(type.m_iCardType, animate);

    for (const bool isSecond : {false, true}) {
        const int points = isSecond ? type.m_iPoint2 : type.m_iPoint1;
        const Half& half = m_halves[isSecond];
        half.points->setBMFontFilePath(points == 9 ? kNineFont : kPointFont);
        half.points->setString(points < 0 ? "?" : std::to_string(points));
        half.glow->setVisible(points == 9);
    }
    if (!animate) return;
    m_pPointNode->setScale(0.8f);
    m_pPointNode->runAction(Sequence::create(ScaleTo::create(0.1f, 1.2f), ScaleTo::create(0.1f, 1)));
}

void QiuQiu_HandCard::ShowHandType(HandType type, bool animate) {
    struct TypeShow {
        AniSingleSpine* (*create)();
        const char* voice;
    };
    constexpr TypeShow kShows[] = {{CreateEffect<QiuQiu_AniQiuQiu>, "qiuqiu"},
                                   {CreateEffect<QiuQiu_AniBigCards>, "bigcard"},
                                   {CreateEffect<QiuQiu_AniSmallCards>, "smallcard"},
                                   {CreateEffect<QiuQiu_AniTwinCards>, "twincards"},
                                   {CreateEffect<QiuQiu_AniSixDevil>, "sixdevil"}};
    constexpr float kPastItsEnd = 100;
    const TypeShow& show = kShows[type - kQiuQiu];
    const AniSingleSpine* effect = PutAt(m_pCardTypeNode, show.create(), {}, 0, show.voice);
    if (State().m_bVoice) GameSound::shareGameSound()->PlayGameSound(m_iSoundSex, show.voice, true);

    Node* glow = AddSkeleton(m_pCardTypeNode, kEffectSkeleton, {.loop = kHandTypeGlow}, {}, 1);
    if (animate) {
        glow->setOpacity(0);
        glow->runAction(FadeIn::create(0.3f));
    } else {
        for (Node* skeleton : effect->getChildren()) skeleton->update(kPastItsEnd);
    }
}

// --- arranging

void QiuQiu_HandCard::OfferOrders(const std::vector<QiuQiuCardType>& orders) {
    constexpr size_t kMostOffered = 3;
    m_cAutoOrder.clear();
    for (size_t i = 0; i < std::min(orders.size(), kMostOffered); ++i)
        m_cAutoOrder.push_back(orders[i].m_cCard);
    if (!orders.empty()) m_cPendingCard = orders.front().m_cCard;
}

void QiuQiu_HandCard::CallFunAddEnd() {
    if (const auto order = std::exchange(m_cPendingCard, std::nullopt)) ChangeOrder(*order);
    if (m_bPointsWait) RefreshPoint(true, true);
}

bool QiuQiu_HandCard::ChangeOrder(const Hand& order) {
    if (m_cCard == kNoHand || !std::ranges::is_permutation(order, m_cCard)) return false;
    m_cPendingCard.reset();
    if (order == m_cCard) return true;

    std::array<RefPtr<Sprite>, kHandTiles> unplaced = std::exchange(m_pCard, {});
    for (int to = 0; to < kHandTiles; ++to) {
        for (int from = 0; from < kHandTiles && !m_pCard[to]; ++from) {
            if (!unplaced[from] || m_cCard[from] != order[to]) continue;
            m_pCard[to] = std::exchange(unplaced[from], nullptr);
            MoveTile(m_pCard[to], from, to);
        }
    }
    m_cCard = order;
    RefreshPoint(true, true);
    return true;
}

// Those that go left pass behind the others.
void QiuQiu_HandCard::MoveTile(Sprite* sprite, int from, int to) {
    sprite->stopActionByTag(kShakeAction);
    if (from == to) return;
    StopFlip(to);
    sprite->setVisible(true);
    sprite->stopActionByTag(kArrangeAction);
    auto* swell = Sequence::create(ScaleTo::create(0.1f, m_fShowScale * (to < from ? 0.9f : 1.1f)),
                                   ScaleTo::create(0.1f, m_fShowScale));
    auto* move = Sequence::create(ChangeZOrderAction::create(to < from ? -1 : 1),
                                  Spawn::create(MoveTo::create(0.2f, GetCardPos(to)), swell),
                                  ChangeZOrderAction::create(0));
    sprite->runAction(move)->setTag(kArrangeAction);
}

void QiuQiu_HandCard::AutoChangeOrder() {
    if (m_cAutoOrder.empty()) return;
    m_iAutoOrderIndex = (m_iAutoOrderIndex + 1) % m_cAutoOrder.size();
    ChangeOrder(m_cAutoOrder[m_iAutoOrderIndex]);
}

void QiuQiu_HandCard::ShowCanChangeOrder(bool show) {
    removeChildByName(kOrderNode);
    if (!show) return;
    Node* node = PutAt(this, Node::create(), {}, 0, kOrderNode);
    AddFrame(node, "VZ_qiuqiu_djtz.png", m_ptChangeOrderTip, {.name = "tip"});
    PutInvisibleButton(node, "btn", Size{320, 170} * m_fShowScale, m_ptShowCard,
                       [this] { OnBtnChangeOrder(); });
}

void QiuQiu_HandCard::OnBtnChangeOrder() {
    PlaySound("qq_changcard");
    AutoChangeOrder();
}

}  // namespace ns_qiuqiu_qv_game
