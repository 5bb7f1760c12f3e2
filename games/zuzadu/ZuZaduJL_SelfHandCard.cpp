#include "games/zuzadu/ZuZaduJL_SelfHandCard.h"

#include <algorithm>

#include "app/table/ChatData.h"
#include "framework/RunLater.h"
#include "games/table/TableTopBar.h"
#include "games/zuzadu/ZuZaduJL_SendCard.h"
#include "games/zuzadu/ZuZaduJL_TableInfo.h"
#include "lobby/logic/Shorthands.h"

namespace ns_zuzadujl_qv_game {

namespace {

// Heights of a dragged tile's lower edge.
constexpr float kHintsAbove = 144, kPlaysAbove = 170;
constexpr float kShrinkSeconds = 0.15f;  // of a tile that is let go

ZuZaduJL_SendCard& Line() { return *ZuZaduJL_SendCard::sharedSendCard(); }

bool IsHandLocked() { return ChatData::GetInstance()->m_bHandTouchLocked; }

FiniteTimeAction* Swell(float seconds) { return ScaleTo::create(seconds, 1.1f, 1.14f); }

// `margin` above 0 fits the strip to its text.
Sprite* PutStrip(Node* parent, int line, float y, int zOrder, float margin) {
    Sprite* strip = AddStretched(parent, "VZ_game_tg_bg.png", {0, 45}, {ScreenMiddle().x, y}, {.z = zOrder});
    Label* text = PutNoticeText(strip, LobbyText(line), {});
    if (margin > 0) strip->setContentSize({text->getContentSize().width + margin, 45});
    text->setPosition(MiddleOf(*strip));
    return strip;
}

void ShowStrip(Sprite* strip, FiniteTimeAction* then) {
    strip->stopAllActions();
    strip->setVisible(true);
    strip->setOpacity(0);
    strip->runAction(Sequence::create(FadeIn::create(0.2f), then));
}

void HideStrip(Sprite* strip) {
    if (!strip) return;
    strip->stopAllActions();
    strip->runAction(Sequence::create(FadeOut::create(0.3f), Hide::create()));
}

}  // namespace

ZuZaduJL_SelfHandCard::ZuZaduJL_SelfHandCard() {
    m_bAddShadow = true;
    m_ptCardAnchor = {0.5f, 0};
}

void ZuZaduJL_SelfHandCard::onEnter() {
    constexpr int kAutoSendLine = 14;
    ZuzaduSpriteCardManage::onEnter();
    setPosition(0, -85);
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);

    const float middle = DesignSize().width / 2;
    m_pAutoSendBtn = PutButton(this, "autoSend", "VZ_game_zdcp_bg.png", "", {middle - 185, 223},
                               [this] { OnClickAutoSend(); });
    m_pAutoSendLabel = LeftAligned(
        PutText(this, GameText(kGameId, kAutoSendLine), 30, {101, 192, 132}, {middle - 160, 223}));
    ShowAutoSendTick();
    ShowAutoSendLabel(false);
}

void ZuZaduJL_SelfHandCard::Reset() {
    stopAllActions();
    m_pDragged = m_pComeBackCard = nullptr;
    m_iHandState = kIdle;
    RemoveAllCard();
    ShowAutoSendLabel(false);
    ShowSendCardTips(false);
}

// --- playing

bool ZuZaduJL_SelfHandCard::JudgeHandSendCard() {
    bool anyFits = false;
    for (ZuzaduSpriteCard& card : m_vcCard) {
        card.SetShadow(!State().Fits(card.m_cCard, kLeftEnd) && !State().Fits(card.m_cCard, kRightEnd));
        anyFits |= !card.m_bShadow;
    }
    return anyFits;
}

std::optional<End> ZuZaduJL_SelfHandCard::JudgeSendCard(const ZuzaduSpriteCard& card) const {
    if (m_iHandState != kMayPlay || card.m_ptPos.y <= kPlaysAbove) return std::nullopt;
    if (State().IsLineEmpty()) return kLeftEnd;
    const bool fitsLeft = State().Fits(card.m_cCard, kLeftEnd);
    if (!State().Fits(card.m_cCard, kRightEnd)) return fitsLeft ? std::optional(kLeftEnd) : std::nullopt;
    return fitsLeft && Line().GetSendCardAreaSize(card.m_cCard).containsPoint(card.m_ptPos) ? kLeftEnd
                                                                                            : kRightEnd;
}

bool ZuZaduJL_SelfHandCard::AutoSendCard() {
    if (m_iHandState != kMayPlay) return false;
    for (const End end : {kLeftEnd, kRightEnd}) {
        const auto card = std::ranges::find_if(m_vcCard, [end](const ZuzaduSpriteCard& held) {
            return State().IsLineEmpty() || State().Fits(held.m_cCard, end);
        });
        if (card == m_vcCard.end()) continue;
        Play(*card, end);
        return true;
    }
    return false;
}

void ZuZaduJL_SelfHandCard::Play(const ZuzaduSpriteCard& card, End end) {
    const Tile tile = card.m_cCard;
    if (m_pCallBack) m_pCallBack->CallBackSendCard(tile, 1, end);
    LayTile(tile, end);
}

void ZuZaduJL_SelfHandCard::LayTile(Tile tile, End end) {
    const auto card = std::ranges::find(m_vcCard, tile, &ZuzaduSpriteCard::m_cCard);
    if (card == m_vcCard.end()) return;
    const RefPtr<Sprite> sprite = card->m_pSprite;
    if (sprite == m_pDragged) m_pDragged = nullptr;
    Line().PlaySendCardAni(tile, end, sprite->getPosition(), false, kOwnPlace);
    RemoveCard(tile);
    Line().ShowSendCardTips(kNoTile, 0);
}

void ZuZaduJL_SelfHandCard::OnClickAutoSend() {
    State().m_bAutoSendLast = !State().m_bAutoSendLast;
    ShowAutoSendTick();
    if (State().m_bAutoSendLast) AutoSendCard();
}

// --- dragging

ZuzaduSpriteCard* ZuZaduJL_SelfHandCard::Dragged() {
    const auto card = std::ranges::find_if(
        m_vcCard, [this](const ZuzaduSpriteCard& held) { return held.m_pSprite == m_pDragged; });
    return card == m_vcCard.end() ? nullptr : &*card;
}

bool ZuZaduJL_SelfHandCard::onTouchBegan(Touch* touch, Event*) {
    if (m_iHandState < kMayArrange || IsHandLocked() || Dragged() || m_pComeBackCard) return false;
    const Vec2 point = TouchPoint(this, touch);
    const auto card = std::find_if(m_vcCard.rbegin(), m_vcCard.rend(), [point](const ZuzaduSpriteCard& held) {
        return !held.m_bShadow && held.m_pSprite->getBoundingBox().containsPoint(point);
    });
    if (card == m_vcCard.rend()) return false;

    m_pDragged = card->m_pSprite;
    m_ptTouchCardPos = m_pDragged->getPosition();
    m_ptTouchOffset = point - m_pDragged->getPosition();
    m_pDragged->setLocalZOrder(1);
    m_pDragged->stopAllActions();
    m_pDragged->runAction(Swell(0.08f));
    return true;
}

void ZuZaduJL_SelfHandCard::onTouchMoved(Touch* touch, Event*) {
    constexpr Vec2 kHalf{kHandTileSize.width / 2, kHandTileSize.height / 2};
    constexpr float kHalfSlot = 45;
    ZuzaduSpriteCard* card = Dragged();
    if (!card || IsHandLocked()) return;
    const Vec2 wanted = TouchPoint(this, touch) - m_ptTouchOffset;
    card->m_ptPos = {std::clamp(wanted.x, kHalf.x, DesignSize().width - kHalf.x),
                     std::clamp(wanted.y, kHalf.y, DesignSize().height - kHalf.y)};
    m_pDragged->setPosition(card->m_ptPos);

    const Vec2 way = card->m_ptPos - m_ptTouchCardPos.value_or(card->m_ptPos);
    if (std::abs(way.x) > kHalfSlot || std::abs(way.y) > kHalf.y) {
        m_ptTouchCardPos.reset();
        ResetAllCardPosition(true);
    }

    if (m_iHandState != kMayPlay) {
        Line().ShowSendCardTips(kNoTile, 0);
    } else if (const auto end = JudgeSendCard(*card)) {
        Line().ShowSendCardTips(card->m_cCard, *end);
    } else if (card->m_ptPos.y > kHintsAbove) {
        Line().ShowSendCardTips(card->m_cCard, ZuZaduJL_SendCard::kFramesOnly);
    }
}

void ZuZaduJL_SelfHandCard::onTouchEnded(Touch*, Event*) {
    const ZuzaduSpriteCard* card = Dragged();
    if (!card) return;
    const auto end = IsHandLocked() ? std::nullopt : JudgeSendCard(*card);
    end ? Play(*card, *end) : CardComeBackAni();
}

void ZuZaduJL_SelfHandCard::onTouchCancelled(Touch*, Event*) {
    if (Dragged()) CardComeBackAni();
}

// It takes the place between the tiles where it was dropped.
void ZuZaduJL_SelfHandCard::CardComeBackAni() {
    std::ranges::stable_sort(m_vcCard, {}, [](const ZuzaduSpriteCard& card) { return card.m_ptPos.x; });
    const auto slot = static_cast<size_t>(Dragged() - m_vcCard.data());
    const float distance = m_pDragged->getPosition().distance(RowPlace(slot));
    const float seconds = distance < 100 ? 0.2f : distance < 200 ? 0.3f : 0.5f, ownSeconds = seconds + 0.1f;
    for (size_t i = 0; i < m_vcCard.size(); ++i) MoveToSlot(m_vcCard[i], i, i == slot ? ownSeconds : seconds);

    m_pDragged->setLocalZOrder(0);  // so that the next drag brings it to the front again
    m_pComeBackCard = std::exchange(m_pDragged, nullptr);
    RunLater(this, ownSeconds, [this] { m_pComeBackCard = nullptr; });
    Line().ShowSendCardTips(kNoTile, 0);
}

void ZuZaduJL_SelfHandCard::MoveToSlot(ZuzaduSpriteCard& card, size_t slot, float seconds) {
    card.m_ptPos = RowPlace(slot);
    card.m_pSprite->stopAllActions();
    if (seconds <= 0) {
        card.m_pSprite->setScale(1);
        return card.m_pSprite->setPosition(card.m_ptPos);
    }
    card.m_pSprite->runAction(ScaleTo::create(kShrinkSeconds, 1));
    card.m_pSprite->runAction(EaseSineInOut::create(MoveTo::create(seconds, card.m_ptPos)));
}

void ZuZaduJL_SelfHandCard::ResetAllCardPosition(bool animate) {
    size_t slot = 0;
    for (ZuzaduSpriteCard& card : m_vcCard) {
        if (card.m_pSprite != m_pDragged) MoveToSlot(card, slot++, animate ? 0.5f : 0);
    }
}

// --- looks

void ZuZaduJL_SelfHandCard::BlowUpSendCard(float delay) {
    for (const ZuzaduSpriteCard& card : m_vcCard) {
        if (card.m_bShadow || card.m_pSprite == m_pComeBackCard) continue;
        card.m_pSprite->runAction(
            Sequence::create(DelayTime::create(delay), Swell(0.17f), ScaleTo::create(kShrinkSeconds, 1)));
    }
}

void ZuZaduJL_SelfHandCard::ShakeAllCard() {
    for (const ZuzaduSpriteCard& card : m_vcCard) {
        if (!card.m_bShadow) card.m_pSprite->runAction(CreateShake(card.m_ptPos));
    }
}

void ZuZaduJL_SelfHandCard::ShowAutoSendLabel(bool show) {
    m_pAutoSendBtn->setVisible(show);
    m_pAutoSendLabel->setVisible(show);
}

void ZuZaduJL_SelfHandCard::ShowAutoSendTick() {
    m_pAutoSendBtn->RemoveExtraImgAboveBtn();
    if (State().m_bAutoSendLast) m_pAutoSendBtn->AddExtraImgAboveBtn("VZ_game_zdcp.png", {20, 20});
}

void ZuZaduJL_SelfHandCard::ShowNoCardSend(bool show) {
    constexpr int kNothingFitsLine = 10;
    if (!show) return HideStrip(m_pNoCardTips);
    if (!m_pNoCardTips) m_pNoCardTips = PutStrip(this, kNothingFitsLine, 213, 100, 0);
    // The next turn may have come meanwhile, with masks of its own.
    const auto unmask = [this] {
        if (m_iHandState != kMayPlay) ResetAllShadowCard();
    };
    ShowStrip(m_pNoCardTips,
              Sequence::create(DelayTime::create(1.5f), FadeTo::create(0.2f, 120), CallFunc::create(unmask),
                               FadeOut::create(0.05f), Hide::create()));
}

void ZuZaduJL_SelfHandCard::ShowSendCardTips(bool show) {
    constexpr int kYouBeginLine = 67;
    if (!show) return HideStrip(m_pFirstTips);
    if (!m_pFirstTips) m_pFirstTips = PutStrip(this, kYouBeginLine, 339, 1, 120);
    ShowStrip(m_pFirstTips, Show::create());
}

}  // namespace ns_zuzadujl_qv_game
