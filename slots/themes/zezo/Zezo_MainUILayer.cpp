#include "slots/themes/zezo/Zezo_MainUILayer.h"

#include "app/GameSceneBase.h"
#include "common/Sums.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/themes/zezo/Zezo_Bars.h"
#include "slots/themes/zezo/Zezo_FrameUILayer.h"
#include "slots/themes/zezo/Zezo_PopUps.h"
#include "slots/themes/zezo/Zezo_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;
using namespace MultiplierBoard;

static bool ComesUp(int percent) { return Random::between(0, 99) < percent; }

Zezo_MainUILayer::Zezo_MainUILayer()
    : ZezoScreen(kZezoStyle, Zezo_GameLogic::Records(),
                 {.cascade = {.afterFall = 0,
                              .beforeFreeGame = 1,
                              .entering = 1,
                              .chainText = 10,
                              .stoppableToTheEnd = true},
                  .freeExtraCount = 0.7f}) {}

// All of it comes while the loading screen goes.
void Zezo_MainUILayer::onCreate() {
    constexpr float kDelay = 0.66f, kSeconds = 0.34f;
    AddBackground();
    AddOpacityAni(AddBoard(make<Zezo_FrameUILayer>(this)), kSeconds, kDelay);
    m_pZezoNode = Node::create();
    AddInMiddle(m_pZezoNode.get());
    AddOpacityAni(AddFigure(GameSceneBase::m_ptLOffset / 3 + Vec2(Middle().x + 520, 348)), kSeconds, kDelay);
    AddBulletins();
    AddTopBar(make<Zezo_TopUILayer>(this));
    AddZezoEffects();
    AddBottomBar(make<Zezo_BottomUILayer>(this));
    MoveBarsOut();
    SlideBarsIn({.delay = kDelay, .seconds = kSeconds, .eases = false});
}

// --- a result comes

float Zezo_MainUILayer::DelayResult() {
    constexpr int kScattersOfTease = 4;
    constexpr float kTease = 2.67f;
    const int scatters = Rule().getSlotPrizeResult().iScatterCount;
    if (Step().index != 0 || scatters < kScattersOfTease) {
        if (scatters != ScattersOfWish() && AnnouncesOrbs()) ShowLightningIntro();
        return 0;
    }
    if (!ComesUp(70)) return 0;
    Node* tease = AddSkeleton(this, "eff_spine_dozirar_ts_x", {"ani"}, Middle());
    tease->setName("pAni");
    RemoveAfter(tease, kTease);
    return kTease;
}

// Two of them are worth it, and so is a high one.
bool Zezo_MainUILayer::AnnouncesOrbs() const {
    int orbs = 0, sum = 0;
    for (const int value : Values()) {
        orbs += value > 0;
        sum = AddAmount(sum, std::max(value, 0));
    }
    return (orbs >= 2 || sum >= 10) && ComesUp(Step().win > 0 ? 70 : 10);
}

void Zezo_MainUILayer::ShowLightningIntro() {
    m_pZezoNode->removeAllChildren();
    for (const auto& [clip, seconds] : {std::pair("bonus_d", 1.7f), {"bonus_u", 1.83f}}) {
        Node* sky = AddSkeleton(m_pZezoNode.get(), "eff_spine_dozirar_freegame_bg_x", {clip});
        sky->setName(clip);
        RemoveAfter(sky, seconds);
    }
    Strike(true);
}

void Zezo_MainUILayer::GiveResult() {
    ZezoScreen::GiveResult();
    const std::array<int, kColumns> delays = NearWinDelays(Result().iResult, ScattersOfWish());
    for (int column = 0; column < kColumns; ++column)
        Reel<Zezo_Roller>(column)->setStopOffset(delays[column]);
}

// --- its symbols land

void Zezo_MainUILayer::CallBackRollReBound(int column, int row) {
    const int cell = column * kRows + row;
    if (const auto scatters = PlayReelStop(column, row) ? NoteNearWin(column) : std::nullopt) {
        for (const int scatter : *scatters) Effects().PlayScatterAni(scatter, Zezo_EffectMain::kWishes);
        Effects().PlayScatterLight(m_iScatterLightCol + 1);
    }
    const bool wishes = m_iScatterLightCol != kNoColumn && column < kColumns - 1;
    ShowLanding(cell, wishes ? Zezo_EffectMain::kLandsAndWishes : Zezo_EffectMain::kLands);
    if (m_iMainUiType != kSpinFastStop) PlayScatterSound(cell);
}

void Zezo_MainUILayer::RemoveLandingEffects() {
    m_iScatterLightCol = kNoColumn;
    Effects().RemoveScatterLight();
    for (const int cell : CellsOf(kScatter)) {
        if (cell / kRows < kColumns - 1) Effects().Cells().Remove(cell);  // one on the last reel is landing
        Effects().PlayScatterAni(cell, Zezo_EffectMain::kRests);
    }
    CheckPlayerLight();
}

void Zezo_MainUILayer::CheckPlayerLight() {
    const auto isNew = [this](int cell) { return Step().index == 0 || IsRefill(cell); };
    if (Result().llSpinWin >= 1 && std::ranges::any_of(CellsOf(kMultiplier), isNew)) Strike(true);
}

// --- the fall

void Zezo_MainUILayer::doDownEffect(float) {
    Effects().removeBonusEffect();
    WishesForScatter() ? PlayScatterWish() : ZezoScreen::doDownEffect(0);
}

void Zezo_MainUILayer::ShowScatterWish() {
    Effects().CallBackShowScatterWishColorLayer(1, false);
    for (const int cell : CellsOf(kScatter))
        if (!IsRefill(cell)) Effects().PlayScatterAni(cell, Zezo_EffectMain::kWishesOnce);
}

void Zezo_MainUILayer::LightWishedColumn(int column) {
    column == kNoColumn ? Effects().RemoveScatterLight() : Effects().PlayScatterLight(column);
}

void Zezo_MainUILayer::doDownEndAni(float) {
    CheckPlayerLight();
    ZezoScreen::doDownEndAni(0);
}

// What has gone into the bag is a part of the multiplied win.
int64_t Zezo_MainUILayer::ChainWin() {
    return std::max<int64_t>(Minus(MultipliedWin(), Result().CollectsOrbs() ? OrbBagShare() : 0), 0);
}

// --- free games

float Zezo_MainUILayer::ShowScatterPay(bool isAdded) {
    PlayScatterPay(Zezo_EffectMain::kPaysOnce, isAdded);
    return 1.5f;
}

void Zezo_MainUILayer::CreateGuoChang(bool toFreeGames) {
    PlayTransition(
        {"eff_spine_dozirar_zc_x", "ani", 1.13f, 2.17f}, [this, toFreeGames] { CreateLayer(toFreeGames); },
        [this, toFreeGames] { toFreeGames ? CallBackEnterFreeGame() : CallBackGetFreeGameMoney(); });
}

void Zezo_MainUILayer::CreateLayer(bool freeGame) {
    ZezoScreen::CreateLayer(freeGame);
    FrameAs<Zezo_FrameUILayer>().SetFrameType(freeGame);
}

Node* Zezo_MainUILayer::CreateFreeGameEnter(int spins) {
    return make<Zezo_EffectFreeGameEnter>(this, SpinsToEnter(spins));
}

Node* Zezo_MainUILayer::CreateAddFreeGame(int spins) {
    return make<Zezo_EffectAddFreeGame>(this, SpinsToAdd(spins));
}

Node* Zezo_MainUILayer::CreateFreeGameWin(int spins, int64_t) {
    return make<Zezo_EffectFreeGameWin>(this, spins, ShownTotalWin(), 0);
}

}  // namespace SLOTCOMMON_NS
