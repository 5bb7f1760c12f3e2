#include "games/qiuqiu/QiuQiu_PlayerInfo.h"

#include "games/qiuqiu/QiuQiuAnimations.h"
#include "games/table/TableParts.h"

namespace ns_qiuqiu_qv_game {

namespace {

constexpr SeatStyle kSeatStyle{
    .ring = kRing,
    .touchPad = "VZ_qiuqiu_tx_bg3.png",
    .coinIcon = "VZ_qiuqiu_cm.png",
    .nameSize = 22,
    .plainFrame = 2,
    .ybBox = {0, -70},
    .ybIconScale = 0.95f,
    .endBadge = {70, -36},
    .moneyChange =
        {.start = {0, -60}, .scale = 0.95f, .kerning = -3, .zOrder = 100, .rise = 80, .riseSeconds = 1.2f},
    .ybChange = {.start = {0, -75}, .scale = 0.7f, .fadeSeconds = 0.1f, .rise = 20, .riseSeconds = 0.8f},
    .tapSound = kTapSound};

// From the avatar's middle. A word to the left grows to the left.
struct SeatMarks {
    Vec2 ready, think, hiddenTiles, word;
    Vec2 shownTiles = {}, name = {0, -72}, money = {0, -104};
};

constexpr SeatMarks kSeatMarks[kSeats] = {
    {{64, -16}, {150, -30}, {92, -28}, {47, 32}},
    {{64, -16}, {64, -16}, {100, -28}, {-47, 32}},
    {{-67, -12}, {-150, -30}, {-92, -28}, {-47, 32}},
    {{-67, -12}, {-150, -30}, {-92, -28}, {-47, 32}},
    {{0, -80}, {-56, -96}, {0, -90}, {-67, 18}, {0, -24}, {-134, 15}, {-134, -14}},
    {{0, -80}, {56, -96}, {0, -90}, {67, 18}, {0, -24}, {134, 15}, {134, -14}},
    {{64, -16}, {150, -30}, {92, -28}, {47, 32}},
};

constexpr char kWordBubble[] = "wordNode", kThinkMark[] = "think", kTickMark[] = "thinkOk";

}  // namespace

QiuQiu_PlayerInfo::QiuQiu_PlayerInfo() : TableSeat(kSeatStyle) {}

Vec2 QiuQiu_PlayerInfo::GetHandCardPosition(int seat, bool isFaceUp, bool isOwn, bool isRelative) {
    const Vec2 base = isRelative ? Vec2() : GetPosition(seat, isOwn);
    if (!kRing.Has(seat)) return base;
    if (!isFaceUp) return base + kSeatMarks[seat].hiddenTiles;
    return base + kSeatMarks[seat].shownTiles + (isOwn ? Vec2{222, -20} : Vec2());
}

Vec2 QiuQiu_PlayerInfo::GetReadyPosition(int seat) {
    return kRing.Has(seat) ? kSeatMarks[seat].ready : Vec2();
}

Vec2 QiuQiu_PlayerInfo::GetThinkPosition(int seat) {
    return kRing.Has(seat) ? kSeatMarks[seat].think : Vec2();
}

TableSeat::Places QiuQiu_PlayerInfo::GetPlaces() const {
    return {GetReadyPosition(m_iSeat), kSeatMarks[m_iSeat].name, kSeatMarks[m_iSeat].money};
}

void QiuQiu_PlayerInfo::onEnter() {
    AddPlist("VK_QiuQiu_Chips.plist");
    AddPlist("VK_viz_jl_word.plist");
    TableSeat::onEnter();
}

void QiuQiu_PlayerInfo::SetPlayerInfo(const A_PlayerNode* player) {
    if (player) m_iSex = player->cSex;
    TableSeat::SetPlayerInfo(player);
}

void QiuQiu_PlayerInfo::OnNewAvatar(const A_PlayerNode& player) {
    m_pAvatar->setUserIconAni(player.iValues[0], 0.8f, 6, {-288, -168});
}

void QiuQiu_PlayerInfo::ResetPlayerInfo() {
    TableSeat::ResetPlayerInfo();
    Drop(m_pHand);
    ShowThinking(false);
    ShowThinkOK(false);
    ShowWord("");
}

void QiuQiu_PlayerInfo::UpdateMoney(int64_t money, int64_t change) {
    TableSeat::UpdateMoney(money, change);
    if (change > 0) addChild(make<QiuQiu_AniGetCoin>());
}

void QiuQiu_PlayerInfo::ShowWord(const std::string& word, bool animate) {
    m_strWord = word;
    removeChildByName(kWordBubble);
    if (word.empty()) return;
    const Vec2 place = kSeatMarks[m_iSeat].word;
    Node* bubble = CreateBubble(CreateText(word, {.size = 24, .font = kSystem}), "VZ_qiuqiu_tips_bg.png",
                                {70, 30, 10, 10}, 46, 5, place.x < 0);
    PutAt(this, bubble, place, 10, kWordBubble);
    if (animate) PopBubble(bubble);
}

void QiuQiu_PlayerInfo::ShowThinking(bool show) {
    if (!show) return removeChildByName(kThinkMark);
    ShowThinkOK(false);
    if (getChildByName(kThinkMark)) return;
    PutAt(this, CreateSkeleton(kEffectSkeleton, {.loop = "vz_qiuqiu_dqr"}), GetThinkPosition(m_iSeat), 2,
          kThinkMark);
}

void QiuQiu_PlayerInfo::ShowThinkOK(bool show) {
    if (!show) return removeChildByName(kTickMark);
    ShowThinking(false);
    if (!getChildByName(kTickMark))
        PutAt(this, make<QiuQiu_AniDaGou>(), GetThinkPosition(m_iSeat), 2, kTickMark);
}

void QiuQiu_PlayerInfo::MakeHand() {
    if (m_pHand) return;
    m_pHand = PutAt(this, make<QiuQiu_HandCard>(), {}, 1, "hand");
    m_pHand->SetSoundSex(m_iSex);
    PlaceHand();
}

void QiuQiu_PlayerInfo::AddHandCard(bool isFaceUp, int index, Tile tile) {
    MakeHand();
    isFaceUp ? m_pHand->AddHandCard(index, tile, index >= kFirstTiles - 1) : m_pHand->AddHideHandCard(index);
}

void QiuQiu_PlayerInfo::PlaceHand() {
    const Vec2 shown = GetHandCardPosition(m_iSeat, true, IsOwn(), true);
    m_pHand->SetHideCardPos(GetHandCardPosition(m_iSeat, false, IsOwn(), true));
    m_pHand->SetShowHandCardPos(IsOwn() ? QiuQiu_HandCard::kOwnScale : QiuQiu_HandCard::kOthersScale, shown);
    m_pHand->SetCanChangeOrderTipPos(shown - Vec2{0, 80});
    m_pHand->RefreshCardPos();
}

void QiuQiu_PlayerInfo::SetHandCardState(HandState state, const Hand& shown) {
    if (state == kShown && shown[0] == kNoTile) return;
    if (state == kAllIn || state == kShown) MakeHand();
    if (!m_pHand) return;
    if (state == kAllIn) m_pHand->ShowAllIn();
    if (state == kFolded) m_pHand->ShowFold();
    if (state == kShown) m_pHand->ShowHandCard(shown);
    if (state == kConfirmed) m_pHand->ShowCanChangeOrder(false);
}

void QiuQiu_PlayerInfo::ShowRestingParts(bool show) {
    TableSeat::ShowRestingParts(show);
    for (Node* part : {static_cast<Node*>(m_pYBBox), static_cast<Node*>(m_pHand), getChildByName(kThinkMark),
                       getChildByName(kTickMark)}) {
        if (part) part->setVisible(show);
    }
    show ? ShowWord(std::string(m_strWord)) : removeChildByName(kWordBubble);
}

void QiuQiu_PlayerInfo::ResetPosition() {
    TableSeat::ResetPosition();
    m_pName->setVisible(!IsOwn());
    MoveChild(kThinkMark, GetThinkPosition(m_iSeat));
    MoveChild(kTickMark, GetThinkPosition(m_iSeat));
    if (m_pHand) PlaceHand();
}

}  // namespace ns_qiuqiu_qv_game
