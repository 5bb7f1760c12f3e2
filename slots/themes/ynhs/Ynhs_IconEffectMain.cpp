#include "slots/themes/ynhs/Ynhs_IconEffectMain.h"

#include "framework/RunLater.h"
#include "slots/effects/SoleSkeleton.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/ynhs/YnhsArt.h"
#include "slots/themes/ynhs/Ynhs_PosConf.h"
#include "slots/themes/ynhs/Ynhs_RollerLayer.h"

namespace SLOTCOMMON_NS {

using namespace Ynhs;

namespace {

constexpr float kEffectRowHeight = 96;
// Effects are ordered by their cells too, so kinds of symbols lie that far apart.
constexpr int kKindZ = kBoardCells;

std::string SkeletonOf(int symbol) {
    static constexpr const char* szIconName[] = {"scatter", "wild", "bonus", "h1", "h2", "h3",
                                                 "a",       "k",    "q",     "j",  "10", "9"};
    return std::string("eff_spine_ynhs_") + szIconName[symbol];
}

Vec2 ColumnMiddle(int column) { return Ynhs_PosConf::CellPlace(column, 0, 4, 0); }

CellEffects::Board BoardOf(Ynhs_RollerLayer* rollers) {
    return {.placeOf =
                [](int cell) {
                    return Ynhs_PosConf::CellPlace(cell / kBoardRows, cell % kBoardRows, 528,
                                                   kEffectRowHeight);
                },
            .columnOf = [](int cell) { return cell / kBoardRows; },
            .pictureOf = [rollers = WeakRef<Ynhs_RollerLayer>(rollers)](
                             int cell) { return rollers ? rollers->Cell(cell).ResultIcon(0) : nullptr; },
            .newPicture = {}};
}

}  // namespace

Ynhs_IconEffectMain::Ynhs_IconEffectMain(Slot_BaseMainUILayer* screen, Ynhs_RollerLayer* rollers)
    : Slot_BaseEffectMain(screen, {.first = {-276, 144}, .step = {138, -kEffectRowHeight}}),
      m_pLanded(NewCells({})),
      m_pBoardCoins(make<CellEffects>(CellEffectsStyle{}, BoardOf(rollers))),
      m_pFrames(NewCells({.winFrame = {.skeleton = "eff_spine_ynhs_lxk", .win = {.loop = 0}, .z = 0}})) {
    constexpr int kAboveLeaves = 4;
    addChild(m_pLanded.get(), kAboveLeaves);
    addChild(m_pBoardCoins.get(), kAboveLeaves);
    m_pItemEffectNode->setLocalZOrder(kAboveLeaves);
    m_pItemSpeEffectNode->setLocalZOrder(kAboveLeaves);
    m_pItemSpeEffectNode->addChild(m_pFrames.get());
}

ExSkeletonAnimation* Ynhs_IconEffectMain::AddCoin(CellEffects& layer, int cell, int code, int z) {
    layer.Remove(cell);
    ExSkeletonAnimation* coin = layer.StandIn(cell, kCoin, SkeletonOf(kCoin), z);
    Node* word = HasArt(coin) ? CreateBonusWord(WorthOf(code)) : nullptr;  // else the picture has it
    if (word) AttachToSlot(coin, "fenshu", word);
    return coin;
}

// --- on the reels

void Ynhs_IconEffectMain::ShowLandedScatter(int cell) {
    PlayMotion(m_pLanded->StandIn(cell, kScatter, SkeletonOf(kScatter), 0), {"smart"});
}

void Ynhs_IconEffectMain::ShowReelCoin(int cell, bool lands) {
    PlayMotion(AddCoin(*m_pLanded, cell, YnhsLogic().ReelCoins()[cell], kKindZ),
               {lands ? "smart" : Clip(), "idle"});
}

void Ynhs_IconEffectMain::PlayAllWildEffect(int column) {
    AddSparks(&Cells(), "eff_ynhs_wildlizi.plist", ColumnMiddle(column));
}

void Ynhs_IconEffectMain::playColLightEffect(int column) {
    SoleSkeleton(m_pFrames.get(), kGlow, "eff_spine_ynhs_nearwin", {.loop = 0}, kKindZ)
        ->setPosition(ColumnMiddle(column));
}

void Ynhs_IconEffectMain::ShowWin(const SlotCells& cells) {
    const Slot_BaseGameRule& rule = ScreenState::Rule();
    for (int cell = 0; cell < kReelCells; ++cell) {
        if (cells[cell] < 1 || rule.judgeGridDisabled(cell)) continue;
        playItemShowIconEffect(cell, false);
        if (rule.getItemId(cell) != kScatter) m_pFrames->ShowWinFrame(cell);
    }
}

void Ynhs_IconEffectMain::playItemShowIconEffect(int cell, bool loop) {
    const int symbol = ScreenState::Rule().getItemId(cell);
    if (symbol < 0 || symbol > kLastSymbol || Cells().At(cell)) return;
    const int z = kKindZ * (symbol == kScatter ? 3 : symbol <= kCoin ? symbol : 0);
    ExSkeletonAnimation* skeleton = symbol == kCoin ? AddCoin(Cells(), cell, YnhsLogic().ReelCoins()[cell], z)
                                                    : Cells().StandIn(cell, symbol, SkeletonOf(symbol), z);
    PlayMotion(skeleton, loop ? Motion{.loop = "pay"} : Motion{"pay"});
}

void Ynhs_IconEffectMain::ShowActivityCoin(int cell) {
    constexpr int kInFront = 200;
    Sprite* coin = CreateSlotPicture("Slot_icon_hdb2.png");
    if (m_pFrames->Add(cell, kActivityCoin, coin, kInFront)) coin->setPosition(PlaceOf(cell) + Vec2(45, -30));
}

// --- on the board

void Ynhs_IconEffectMain::ShowChangeFrameEffect(std::function<void()> done) {
    Slot_BaseSound::ResumeBackGroundMusic();
    Slot_BaseSound::StopBackGroundMusic();
    Slot_BaseSound::PlayBackGroundMusic("ynhs_bonus_bgm", true);
    Slot_BaseSound::PlayEffectSound("ynhs_bonus_expend");

    ExSkeletonAnimation* lines = AddSkeleton(m_pBoardCoins.get(), "eff_spine_ynhs_bonusui", {"animation"},
                                             Ynhs_PosConf::WindowMiddle());
    lines->setEventListener(
        [lines](TrackEntry*, const std::string& event) { SetChangeFrameParticle(lines, event); });
    const float seconds = SecondsOf(lines, "animation") + 0.2f;
    RemoveAfter(lines, seconds);
    RunLater(this, seconds, [this, done = std::move(done)] {
        SetStaticLockState();
        done();
    });
}

// Sparks run along each line.
void Ynhs_IconEffectMain::SetChangeFrameParticle(Node* lines, const std::string& event) {
    static constexpr struct {
        const char* event;
        Vec2 from, to;
    } kSweeps[] = {{"tw_1", {-70, 355}, {-70, -755}},   {"tw_2", {70, 355}, {70, -755}},
                   {"tw_3", {-207, 355}, {-207, -755}}, {"tw_4", {207, 355}, {207, -755}},
                   {"tw_5", {-355, 250}, {755, 250}},   {"tw_6", {355, 155}, {-755, 155}},
                   {"tw_7", {-355, 57}, {755, 57}},     {"tw_8", {355, -40}, {-755, -40}},
                   {"tw_9", {-355, -134}, {755, -134}}, {"tw_10", {355, -231}, {-755, -231}},
                   {"tw_11", {-355, -326}, {755, -326}}};
    constexpr int kInFront = 9999;
    for (const auto& [name, from, to] : kSweeps) {
        if (event != name) continue;
        const bool goesDown = from.x == to.x;
        Node* sweep = Node::create();
        sweep->setPosition(from);
        lines->addChild(sweep, kInFront);
        AddSparks(sweep, goesDown ? "eff_ynhs_twlz.plist" : "eff_ynhs_twlz1.plist");
        sweep->runAction(Sequence::create(MoveTo::create(goesDown ? 1 : 0.73f, to), RemoveSelf::create()));
    }
}

void Ynhs_IconEffectMain::SetStaticLockState() {
    if (!m_pBoardFrame)
        m_pBoardFrame =
            AddSlotPicture(this, "ynhs_bonus_frame.png", Ynhs_PosConf::WindowMiddle() - Vec2(0, 55));
}

void Ynhs_IconEffectMain::StartFrameShake() {
    if (m_pBoardFrame) Shake(m_pBoardFrame.get());
}

// Lower rows lie in front.
void Ynhs_IconEffectMain::ShowBoardCoin(int cell, CoinMotion motion) {
    ExSkeletonAnimation* coin =
        AddCoin(*m_pBoardCoins, cell, YnhsLogic().BoardCoins()[cell], kKindZ * (cell % kBoardRows));
    PlayMotion(coin, {motion == kLands ? "smart" : Clip(), "idle"});
    if (motion != kFadesIn) return;
    coin->setOpacity(0);
    coin->runAction(FadeIn::create(0.2f));
}

void Ynhs_IconEffectMain::PlayOnBoard(int cell, const char* animation) {
    if (auto* coin = m_pBoardCoins->At<SkeletonAnimation>(cell)) PlayMotion(coin, {animation});
}

void Ynhs_IconEffectMain::RemoveBoard() {
    m_pBoardCoins->Clear();
    if (m_pBoardFrame) std::exchange(m_pBoardFrame, nullptr)->removeFromParent();
}

}  // namespace SLOTCOMMON_NS
