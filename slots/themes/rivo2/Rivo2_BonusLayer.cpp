/*
 * Runs the game of picking, either with small coins alone or with big coins first. Each stage
 * takes its list of results from the room's items; a picked coin turns to show its item, and the
 * place is sent to the room, which has to answer before the next touch counts. When the last coin
 * has turned, the big stage gives way to the small one, and the small one hands its jackpots to
 * the screen one at a time. Continued games and replays pick through the same PickPlace as touches
 * do.
 */
#include "slots/themes/rivo2/Rivo2_BonusLayer.h"

#include <algorithm>

#include "framework/RunLater.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/rivo2/Rivo2_BonusIcon.h"
#include "slots/themes/rivo2/Rivo2_GameLogic.h"
#include "slots/themes/rivo2/Rivo2_JackpotPanel.h"
#include "slots/themes/rivo2/Rivo2_MainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

// Cards 0 to 11 are the small coins and 12 to 17 the big ones, in each list of cards here.
constexpr int kSmallCoins = Rivo2::kSmallCoins, kAllCoins = kSmallCoins + Rivo2::kBigCoins,
              kHalf = kSmallCoins / 2;
constexpr const char* kOneStageBackground = "slot_dfdcg_fx_dj_bj.jpg";

bool IsReplay() { return Rivo2_GameLogic::shareGameLogic()->IsInReplayGame(); }

Node* AddUnseen(Node* parent, Node* node) {
    // Without this, pictures and panels inside the node would not fade along with it.
    node->setCascadeOpacityEnabled(true);
    node->setOpacity(0);
    parent->addChild(node);
    return node;
}

void FadeInAfter(Node* node, float delay) {
    node->runAction(Sequence::create(DelayTime::create(delay), FadeTo::create(0.5f, 255)));
}

void RollTo(Node* coin, const Vec2& place) {
    coin->runAction(Spawn::create(MoveTo::create(0.8f, place), RotateBy::create(0.8f, 360)));
}

}  // namespace

Rivo2_BonusLayer::Rivo2_BonusLayer(Slot_BaseMainUILayer* screen, bool hasTwoStages)
    : Slot_BaseBonusGameLayer(screen), m_bTwoStages(hasTwoStages) {}

// --- its parts

void Rivo2_BonusLayer::Open() {
    Slot_BaseSound::PlayBackGroundMusic("rivo2_bonus_bgm", true);
    m_items = Rivo2_GameLogic::m_baseInfo.stPickItems;
    m_pBackground = CreateSlotPicture(m_bTwoStages ? "slot_dfdcg_fx_gj_bj.jpg" : kOneStageBackground);
    AddUnseen(this, m_pBackground.get())->setName("bg");
    AddCoins();
    AddPanels();
    m_pTitle = CreateSlotPicture("slot_dfdcg_fx_xz1.png");
    AddUnseen(this, m_pTitle.get())->setPosition(8, 306);
    m_pTitleNode = AddUnseen(this, Node::create());
    AddSlotPicture(m_pTitleNode.get(), "slot_dfdcg_fx_gjwz.png", {-8, 260});
}

// They wait in the pot.
void Rivo2_BonusLayer::AddCoins() {
    constexpr int kOrders[kAllCoins] = {8, 11, 7, 10, 6, 9, 5, 2, 4, 1, 3, 0, 6, 5, 4, 3, 2, 1};
    for (int card = 0; card < kAllCoins; ++card) {
        Rivo2_BonusIcon* coin = card < kSmallCoins
                                    ? static_cast<Rivo2_BonusIcon*>(make<Rivo2_BonusIconS>(this))
                                    : make<Rivo2_BonusIconM>(this);
        AddCard(coin, {100, 280});
        coin->setLocalZOrder(kOrders[card]);
        // PlaceCoins shows them as they set off. In a game of one stage the big ones are never
        // shown.
        coin->setVisible(false);
        coin->setScale(0.2f);
    }
}

void Rivo2_BonusLayer::AddPanels() {
    // The order matters: ShowDoubleGrand takes the first as the MINI, the last as the DOUBLE GRAND
    // and those between by their index.
    static constexpr Rivo2_JackpotPanel::Look kPanels[] = {
        {Rivo2::kMini, "slot_dfdcg_fx_jp_4.png", "jp_mini", {420, 232}},
        {Rivo2::kMinor, "slot_dfdcg_fx_jp_3.png", "jp_minor", {156, 232}},
        {Rivo2::kMajor, "slot_dfdcg_fx_jp_2.png", "jp_major", {-124, 232}},
        {Rivo2::kGrand, "slot_dfdcg_fx_jp_1.png", "jp_grand", {-420, 232}},
        {Rivo2::kDoubleGrand, "slot_dfdcg_fx_jp.png", "jp_dounlegrand", {420, 232}, -19}};
    m_pJackpotNode = AddUnseen(this, Node::create());
    for (const auto& look : kPanels)
        m_panels.emplace_back(Rivo2_JackpotPanel::Add(m_pJackpotNode.get(), look));
    m_panels.back()->setVisible(false);
}

// It takes the place of the MINI.
void Rivo2_BonusLayer::ShowDoubleGrand() {
    constexpr Vec2 kFromMinorOn[] = {{432, 232}, {156, 232}, {-136, 232}, {-430, 244}};
    ChangeSlotPicture(m_pTitle.get(), "slot_dfdcg_fx_xz2.png");
    m_panels.front()->setVisible(false);
    m_panels.back()->setVisible(true);
    // Each panel moves one place to the right: the MINOR goes to where the MINI was, and the
    // DOUBLE GRAND gets the left end that the GRAND leaves.
    for (size_t i = 0; i < std::size(kFromMinorOn); ++i) m_panels[i + 1]->setPosition(kFromMinorOn[i]);
}

// While the big coins are picked, the small ones wait on both sides.
Vec2 Rivo2_BonusLayer::PlaceOf(int card) const {
    constexpr Vec2 kRightSide[kHalf] = {{486, -207}, {527, -122}, {553, -30},
                                        {553, 67},   {527, 157},  {486, 243}};
    // Big coins stand in two rows of three: card 12 is at (-260, -153) and card 17 at (260, 72).
    if (const int big = card - kSmallCoins; big >= 0) return Vec2(260 * (big % 3 - 1), big < 3 ? -153 : 72);
    // One stage has three rows of four, filled from the right: card 5 is at (300 - 200, -177 +
    // 145) = (100, -32).
    if (!m_bTwoStages) return Vec2(300 - 200 * (card % 4), -177 + 145 * (card / 4));
    const int own = card % kHalf;
    // Only the right half is reckoned, and cards 0 to 5 mirror it. In the small stage card 9 has
    // own = 3 and is at (300, -32), so card 3 is at (-300, -32).
    const Vec2 right =
        m_iStage == kBigStage ? kRightSide[own] : Vec2(100 + 200 * (own % 2), -177 + 145 * (own / 2));
    return {card < kHalf ? -right.x : right.x, right.y};
}

void Rivo2_BonusLayer::PlaceCoins(bool flies) {
    const bool isBigStage = m_iStage == kBigStage;
    for (int card = 0; card < (isBigStage ? kAllCoins : kSmallCoins); ++card) {
        const float scale = isBigStage && card < kSmallCoins ? 0.75f : 1, seconds = flies ? 0.5f : 0;
        // In the big stage both halves and the big coins set off together, six turns in all. In
        // the small stage the last coin leaves after 0.44 s and arrives at 0.94 s, just before
        // AllowPicksIn(1) opens the touches.
        const int turn = !flies ? 0 : isBigStage ? card % kHalf : card;
        m_pBonusIcon[card]->runAction(Sequence::create(
            DelayTime::create(0.04f * turn), Show::create(),
            Spawn::create(MoveTo::create(seconds, PlaceOf(card)), ScaleTo::create(seconds, scale))));
    }
}

// --- its stages

void Rivo2_BonusLayer::CallBackBgAppear() {
    // The stage has to be set first, as PlaceCoins, PlaceOf and OfStage all go by it.
    BeginStage(m_bTwoStages ? kBigStage : kSmallStage);
    FadeInAfter(m_pBackground.get(), 0);
    PlaceCoins(true);
    AllowPicksIn(1);
}

void Rivo2_BonusLayer::CallBackOtherAppear() {
    FadeInAfter((m_bTwoStages ? m_pTitleNode : m_pJackpotNode).get(), 0);
}

std::span<const int32_t> Rivo2_BonusLayer::OfStage(const Rivo2Picks& picks) const {
    if (m_iStage == kBigStage) return picks.iBig;
    return picks.iSmall;
}

// The list ends at the first number that is no item.
void Rivo2_BonusLayer::BeginStage(Stage stage) {
    m_iStage = stage;
    const int least = stage == kBigStage ? 0 : Rivo2::kPickedKinds + Rivo2::kMini;
    const int most = stage == kBigStage ? 2 : Rivo2::kPickedKinds + Rivo2::kDoubleGrand;
    const std::span<const int32_t> items = OfStage(m_items);
    // Big items run from 0 to 2, small ones from 3 to 7. A small list of 3, 7, 3, -1 thus gives
    // three results, whatever follows.
    m_vcResult.assign(items.begin(),
                      std::ranges::find_if(items, [&](int item) { return item < least || item > most; }));
    // With no results no coin would turn and nothing would end the stage, so it is ended from
    // here.
    if (m_vcResult.empty()) RunLater(this, 1, [this] { CallBackRotationEnd(); });
}

void Rivo2_BonusLayer::AllowPicksIn(float seconds) {
    setTouchEnabled(false);
    // In a replay touches stay off, and the coins are picked from the recording.
    if (IsReplay())
        RunLater(this, 1.7f, [this] { CallBackReplay(0); });
    else
        RunLater(this, seconds, [this] { setTouchEnabled(true); });
}

void Rivo2_BonusLayer::CallBackBigIconToSmall() {
    constexpr float kLeavesTo[Rivo2::kBigCoins] = {-1100, 1100, 1100, -1100, -1100, 1100};
    // PlaceOf gives the small coins their new places only once the stage has changed.
    BeginStage(kSmallStage);
    AllowPicksIn(1);
    for (int card = 0; card < kSmallCoins; ++card)
        m_pBonusIcon[card]->runAction(
            Spawn::create(MoveTo::create(0.8f, PlaceOf(card)), ScaleTo::create(0.8f, 1)));
    for (int card = kSmallCoins; card < kAllCoins; ++card)
        RollTo(m_pBonusIcon[card].get(), {kLeavesTo[card - kSmallCoins], PlaceOf(card).y});
    m_pTitleNode->runAction(FadeTo::create(0.3f, 0));
    if (m_iBigMark == Rivo2_BonusIconM::kDoubleGrandJoins) ShowDoubleGrand();
    FadeInAfter(m_pTitle.get(), 0.3f);
    FadeInAfter(m_pJackpotNode.get(), 0.3f);
}

// The picks that the room knows of are turned once more.
void Rivo2_BonusLayer::ContinueBonus() {
    const Rivo2BaseInfo& info = Rivo2_GameLogic::m_baseInfo;
    // A game without big coins goes to the small ones whatever the room's number says.
    BeginStage(info.iBonusPending == kSmallStage || !m_bTwoStages ? kSmallStage : kBigStage);
    m_pBackground->setOpacity(255);
    (m_iStage == kBigStage ? m_pTitleNode : m_pJackpotNode)->setOpacity(255);
    PlaceCoins(false);
    if (m_iStage == kSmallStage && m_bTwoStages) {
        // The big coins are not turned again, only their last mark is found: with places 4, 1, -1
        // two were picked, and the mark is the second big item.
        for (int pick = 0; pick < Rivo2::kBigCoins && info.stPickPlaces.iBig[pick] >= 0; ++pick)
            m_iBigMark = m_items.iBig[pick];
        m_pTitle->setOpacity(255);
        if (m_iBigMark == Rivo2_BonusIconM::kDoubleGrandJoins) ShowDoubleGrand();
    }
    const std::span<const int32_t> places = OfStage(info.stPickPlaces);
    // PickPlace turns a coin without telling the room, so nothing is sent twice. It stops at the
    // first place that is negative or can't be picked.
    const auto end = std::ranges::find_if_not(places, [this](int place) { return PickPlace(place); });
    // Two seconds outlast the 1.3 s that the coins take to turn; with none to turn there is no
    // wait.
    AllowPicksIn(end == places.begin() ? 0 : 2);
}

// --- picks

// Not before the room has answered the last one, and a moment after that.
void Rivo2_BonusLayer::OnCardTouched(int card) {
    // A coin of the other stage drops out by its number: in the big stage small cards give -12 to
    // -1, and in the small stage big cards give 12 or more. PickPlace stands last below because it
    // already turns the coin.
    const int place = m_iStage == kBigStage ? card - kSmallCoins : card;
    if (m_bCanPick && Clock::steadySeconds() >= m_nextPick && PickPlace(place)) SendGameStartReq(place);
}

void Rivo2_BonusLayer::TakeAnswer() {
    m_bCanPick = true;
    m_nextPick = Clock::steadySeconds() + 0.4;
}

bool Rivo2_BonusLayer::PickPlace(int place) {
    return place >= 0 && place < std::ssize(OfStage(m_items)) &&
           Pick(m_iStage == kBigStage ? kSmallCoins + place : place);
}

void Rivo2_BonusLayer::SendGameStartReq(int place) {
    // The room counts the big coins first, as 0 to 5, and the small ones as 6 to 17. Small place 4
    // is therefore sent as 10.
    const int code = m_iStage == kBigStage ? place : Rivo2::kBigCoins + place;
    m_bCanPick = false;
    Rivo2_GameLogic::shareGameLogic()->SendPick(code);
    log("state:%d,pos:%d", m_iStage, code);
}

// Where the recording has no coin that can be picked, the first one is.
void Rivo2_BonusLayer::CallBackReplay(size_t pick) {
    if (m_vcResult.empty()) return;
    const std::span<const int32_t> places = OfStage(Rivo2_GameLogic::shareGameLogic()->m_stRecordedPicks);
    int place = pick < places.size() ? places[pick] : -1;
    // The recorded place is tried first, then 0, 1, 2 and so on. If place 0 has been turned, 1 is
    // next; after the last place it gives up.
    for (int other = 0; !PickPlace(place); place = other++)
        if (other == std::ssize(places)) return;
    SendGameStartReq(place);
    if (!m_vcResult.empty()) RunLater(this, 1, [this, pick] { CallBackReplay(pick + 1); });
}

void Rivo2_BonusLayer::PlayPickSound() { Slot_BaseSound::PlayEffectSound("rivo2_bonus_select"); }

void Rivo2_BonusLayer::TurnCard(int card, int item) {
    constexpr int kBeforeWin = 2;
    if (card >= kSmallCoins) return m_pBonusIcon[card]->rotation(m_iBigMark = item);
    const int before = CountShown(item);
    // Two shown before make this the third of its kind, which wins. A game of two stages can win
    // two kinds, the other only one, and further kinds are not noted.
    if (before == kBeforeWin && std::ssize(m_iWonKinds) < (m_bTwoStages ? 2 : 1)) m_iWonKinds.push_back(item);
    for (int other = 0; other < kSmallCoins && before <= kBeforeWin; ++other) {
        auto* twin = static_cast<Rivo2_BonusIconS*>(m_pBonusIcon[other].get());
        // The twins change their loop 1.5 s from now, when the new coin has finished turning. Once
        // a kind has been shown three times, a further coin leaves them as they are.
        if (twin->getValue() == item) RunLater(twin, 1.5f, [twin, before] { twin->ShowTwin(before); });
    }
    auto* coin = static_cast<Rivo2_BonusIconS*>(m_pBonusIcon[card].get());
    // The orders given in AddCoins go up to 11, so a turned coin, at 20 or more, lies above those
    // not yet turned.
    coin->setLocalZOrder(coin->getLocalZOrder() + 20);
    coin->rotation(item, before);
}

// --- its end

void Rivo2_BonusLayer::CallBackRotation(int, bool isLast) {
    // The other coins' reports are ignored; only the last one greys the losers of its stage and
    // ends it.
    if (!isLast) return;
    for (int card = 0; card < kAllCoins; ++card) {
        Slot_BaseBonusIcon* coin = m_pBonusIcon[card].get();
        if (m_iStage == kSmallStage && card < kSmallCoins)
            static_cast<Rivo2_BonusIconS*>(coin)->pauseEff(m_iWonKinds);
        if (m_iStage == kBigStage && card >= kSmallCoins)
            static_cast<Rivo2_BonusIconM*>(coin)->pauseEff(m_iBigMark);
    }
    RunLater(this, 0.9f, [this] { CallBackRotationEnd(); });
}

void Rivo2_BonusLayer::CallBackRotationEnd() {
    if (m_iStage == kBigStage) return CallBackBigIconToSmall();
    if (!IsReplay()) Rivo2_GameLogic::shareGameLogic()->SendPick(Rivo2::kCollect);
    // Kind 0 says that nothing was won, and the screen still has to hear of it to bring the game
    // to its end.
    if (!ShowNextJackpot()) Screen<Rivo2_MainUILayer>()->CallBackBonusWin(0);
}

bool Rivo2_BonusLayer::ShowNextJackpot() {
    if (m_iWonKinds.empty()) return false;
    const int kind = m_iWonKinds.front();
    // Taken off before the screen is told, so each kind is handed over once. The screen calls
    // again after each pop-up until the list is empty.
    m_iWonKinds.erase(m_iWonKinds.begin());
    Screen<Rivo2_MainUILayer>()->CallBackBonusWin(kind);
    return true;
}

void Rivo2_BonusLayer::CallBackSmallIconToMain() {
    for (int card = 0; card < kSmallCoins; ++card) {
        const Vec2 place = m_pBonusIcon[card]->getPosition();
        // Each coin leaves by the side it stands on, within the second that the screen waits
        // before it closes this layer.
        RollTo(m_pBonusIcon[card].get(), Vec2(place.x < 0 ? -880 : 880, place.y));
    }
    for (Node* part : std::initializer_list<Node*>{m_pTitle.get(), m_pJackpotNode.get(), m_pBackground.get()})
        part->runAction(FadeTo::create(0.8f, 0));
}

}  // namespace SLOTCOMMON_NS
