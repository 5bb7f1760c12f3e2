// How the bingo card fills, and how its lines light up.
#include <algorithm>

#include "framework/RunLater.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/bingo/BingoArt.h"
#include "slots/themes/bingo/Bingo_EffectMain.h"
#include "slots/themes/bingo/Bingo_FrameUILayer.h"
#include "slots/themes/bingo/Bingo_GameLogic.h"
#include "slots/themes/bingo/Bingo_MainUILayer.h"

namespace SLOTCOMMON_NS {

using namespace Bingo;

namespace {

constexpr const char* kWaitingLights = "waiting_lights";
constexpr const char *kFlySound = "dezoverora_diamond_fly", *kAddSound = "dezoverora_reward_increase_action";

// A diamond with its value, under a flash.
void AddMark(Node* parent, int value, const Vec2& place, int animation = kDiamondAppears,
             int flash = kDiamondFlashes) {
    Bingo_FrameUILayer::AddBounsLable(AddSkeleton(parent, kDiamondSkeleton, {animation}, place), value);
    AddSkeleton(parent, kDiamondSkeleton, {flash}, place);
}

}  // namespace

Node* Bingo_EffectMain::CheckBingoEffectNode() {
    constexpr const char* kName = "BingoEffectNode";
    if (!Cells().getChildByName(kName)) Cells().addChild(Node::create(), 10, kName);
    return Cells().getChildByName(kName);
}

void Bingo_EffectMain::removeSprEffect(bool onlyWaitingLights) {
    if (onlyWaitingLights) return m_pItemSpeEffectNode->removeChildByName(kWaitingLights);
    m_pItemSpeEffectNode->removeAllChildren();
    m_pJskAni = nullptr;
    m_pWinLabel = nullptr;
}

// --- diamonds from the reels

float Bingo_EffectMain::ShowBounsFlyAni() {
    std::vector<int> cells;
    for (int cell = 0; cell < kCells; ++cell)
        if (Result().iIcons[cell] == kDiamond && Result().iDiamonds[cell] > 0) cells.push_back(cell);
    float seconds = 0;
    for (const int cell : cells) seconds = FlyDiamond(cell, cell == cells.back());
    return seconds;
}

// All flights take equally long; the last one goes on for all.
float Bingo_EffectMain::FlyDiamond(int cell, bool isLast) {
    constexpr float kFlight = 0.8f, kArrival = 0.53f, kSpread = 2.5f, kLineLights = 1;
    Node* diamond = Node::create();
    diamond->setPosition(PlaceOf(cell));
    m_pItemSpeEffectNode->addChild(diamond, 100);
    AddSlotPicture(diamond, kDiamondPicture);
    Slot_BaseSound::PlayEffectSound(kFlySound);
    TouchLines(cell);

    const int value = Bingo_GameLogic::Card()[cell];
    const bool isNew = value == Result().iDiamonds[cell];
    const auto arrive = [=] {
        if (isNew) AddSkeleton(diamond, kDiamondSkeleton, {kDiamondAppears});
        Bingo_FrameUILayer::AddBounsLable(diamond, value);
        AddSkeleton(diamond, kDiamondSkeleton, {kDiamondFlashes});
    };
    diamond->runAction(
        Sequence::create(EaseQuarticActionInOut::create(MoveTo::create(kFlight, PlaceOnCard(cell))),
                         CallFunc::create(arrive)));
    float seconds = kFlight + kArrival;
    if (Bingo_GameLogic::IsInBonusGame()) {
        RunLater(diamond, seconds, [=, this] { SpreadDiamond(diamond, cell, value); });
        seconds += kSpread;
    }
    if (!isLast) return seconds;
    if (!Bingo_GameLogic::HasBalls()) {
        RunLater(diamond, seconds, [this] { playShowBingoGuangEffect(); });
        seconds += kLineLights;
    }
    RunLater(diamond, seconds, [this] {
        removeSprEffect(false);
        Report(Bingo_MainUILayer::kDiamondsHaveLanded);
    });
    return seconds;
}

void Bingo_EffectMain::SpreadDiamond(Node* diamond, int cell, int value) {
    constexpr float kFlight = 0.83f, kStay = 1.36f;
    AddMark(diamond, value, {}, kSpreads, kSpreadFlashes);
    Slot_BaseSound::PlayEffectSound(kFlySound);
    for (const int next : Bingo_GameLogic::SpreadOf(cell)) {
        TouchLines(next);
        if (next == kCentre) continue;
        const auto arrive = [this, next, worth = Bingo_GameLogic::Card()[next]] {
            AddMark(m_pItemSpeEffectNode, worth, PlaceOnCard(next));
        };
        AddSlotPicture(m_pItemSpeEffectNode, kDiamondPicture, PlaceOnCard(cell))
            ->runAction(Sequence::create(MoveTo::create(kFlight, PlaceOnCard(next)), CallFunc::create(arrive),
                                         DelayTime::create(kStay), RemoveSelf::create()));
    }
}

// --- marks that come by themselves

void Bingo_EffectMain::ShowBounsAni(const BingoNote& values, int code) {
    Node* card = CheckBingoEffectNode();
    std::optional<float> seconds;
    for (int cell = 0; cell < kCells; ++cell) {
        if (cell == kCentre || values[cell] < 1) continue;
        seconds = FlashSkeleton(card, kDiamondSkeleton, kDiamondAppears, PlaceOnCard(cell));
        AddSkeleton(card, kDiamondSkeleton, {kDiamondFlashes}, PlaceOnCard(cell));
    }
    if (!seconds) return;
    Node* timer = Node::create();  // it goes with the marks if the bet changes again, or a spin begins
    card->addChild(timer);
    m_pCardTimer = timer;
    RunLater(timer, *seconds, [this, timer, code] {
        timer->removeFromParent();
        Report(code);
    });
}

void Bingo_EffectMain::DealMarks(const std::vector<Mark>& marks, float first, bool hidesOld,
                                 const std::function<void()>& done) {
    constexpr float kSecondsEach = 0.53f;
    for (int i = 0; i < std::ssize(marks); ++i) {
        const bool isLast = i + 1 == std::ssize(marks);
        RunLater(this, first + kSecondsEach * i, [=, this, mark = marks[i]] {
            if (hidesOld) Report(Bingo_MainUILayer::kHideMark + mark.cell);
            AddMark(CheckBingoEffectNode(), mark.value, PlaceOnCard(mark.cell));
            Slot_BaseSound::PlayEffectSound("dezoverora_diamond_shake");
            if (isLast) done();
        });
    }
}

void Bingo_EffectMain::playShowRandAddBingoEffect(const std::vector<Mark>& marks) {
    m_vcTouchLine.clear();
    if (marks.empty()) return Report(Bingo_MainUILayer::kMarksAreAdded);
    Slot_BaseSound::PlayEffectSound(kAddSound);
    FlashSkeleton(m_pItemSpeEffectNode, kHeroSkeleton, kHeroAdds, {}, 1);
    Dim(0.2f);
    const WeakRef<ExSkeletonAnimation> banner =
        AddSkinned(m_pItemSpeEffectNode, kBannerSkeleton, {kAddBannerComes, kAddBannerStays}, {0, -350}, 1);
    for (const Mark& mark : marks) TouchLines(mark.cell);
    DealMarks(marks, 3.5f, true, [this, banner] {
        Report(Bingo_MainUILayer::kMarksAreAdded);
        if (banner) RemoveAfter(banner.get(), PlayMotion(banner.get(), {kAddBannerGoes}));
        Lighten();
    });
}

void Bingo_EffectMain::playShowInitAddBingoEffect(const std::vector<Mark>& marks) {
    const auto done = [this] {
        Report(Bingo_MainUILayer::kMusicGoesOn);
        Report(Bingo_MainUILayer::kNewCardIsDealt);
    };
    if (marks.empty()) return done();
    Slot_BaseSound::PlayEffectSound(kAddSound);
    FlashSkeleton(m_pItemSpeEffectNode, kHeroSkeleton, kHeroDeals, {}, 1);
    DealMarks(marks, 3.13f, false, done);
}

// --- lines that lack one cell

void Bingo_EffectMain::TouchLines(int cell) {
    for (const int line : Bingo_FrameUILayer::GetAllLineByPos(cell))
        if (std::ranges::count(m_vcTouchLine, line) == 0) m_vcTouchLine.push_back(line);
}

void Bingo_EffectMain::playShowBingoGuangEffect() {
    const BingoNote& card = Bingo_GameLogic::Card();
    playShowBingo4Wait1GuangEffect(card);
    const std::vector<int> waiting = Bingo_FrameUILayer::GetAllWaitBingoLindId(card);
    std::erase_if(m_vcTouchLine, [&](int line) { return std::ranges::count(waiting, line) == 0; });
    if (!m_vcTouchLine.empty()) Slot_BaseSound::PlayEffectSound("dezoverora_bingo_lackone");
    for (const int line : std::exchange(m_vcTouchLine, {})) LightLine(line);
}

void Bingo_EffectMain::LightLine(int line) {
    constexpr int kInFront = 1000;
    const Vec2 middle = PlaceOnCard(g_iBingoLinePos[line][kSide / 2]);
    const bool isColumn = line < kSide, isRow = !isColumn && line < 2 * kSide;
    if (isRow) {
        AddSkeleton(m_pItemSpeEffectNode, kLightSkeleton, {kRowLight}, middle);
        return;
    }
    AddSkeleton(CheckBingoEffectNode(), kLightSkeleton, {isColumn ? kColumnLight : kDiagonalLight}, middle,
                kInFront)
        ->setScaleX(line == kLines - 1 ? -1 : 1);
}

void Bingo_EffectMain::playShowBingo4Wait1GuangEffect(const BingoNote& values) {
    removeSprEffect(true);
    Node* lights = Node::create();
    m_pItemSpeEffectNode->addChild(lights, -1, kWaitingLights);
    for (const int cell : Bingo_FrameUILayer::GetAllWaitBingoPos(values))
        for (const Vec2& place : {PlaceOnCard(cell), PlaceOf(cell)})
            AddSkeleton(lights, kLightSkeleton, {.loop = kMissingLight}, place);
}

// --- bingo

void Bingo_EffectMain::playShowBingoWin() {
    constexpr int kOnLineTag = 200;  // and the cell
    removeSprEffect(false);
    Slot_BaseSound::StopBackGroundMusic();
    Slot_BaseSound::PlayEffectSound("dezoverora_bingo_form");
    Node* card = CheckBingoEffectNode();
    ExSkeletonAnimation* light =
        AddSkeleton(card, kLightSkeleton, {.loop = kCardLight}, PlaceOnCard(kCentre), -1);
    light->setName("BingoLight");
    float untilBanner = 0;
    for (const int line : Game().m_vcBingoLine) {
        for (const int cell : g_iBingoLinePos[line]) {
            if (card->getChildByTag(kOnLineTag + cell)) continue;
            const bool isCentre = cell == kCentre;
            ExSkeletonAnimation* mark =
                isCentre ? AddSkinned(card, kCentreSkeleton, {.loop = kCentreOnLine}, PlaceOnCard(cell), 100)
                         : AddSkeleton(card, kDiamondSkeleton, {.loop = kOnLine}, PlaceOnCard(cell));
            mark->setTag(kOnLineTag + cell);
            const float seconds = 2 * SecondsOf(mark, isCentre ? int{kCentreOnLine} : int{kOnLine});
            RemoveAfter(mark, seconds);
            if (isCentre) continue;
            Bingo_FrameUILayer::AddBounsLable(mark, Bingo_GameLogic::Card()[cell]);
            untilBanner = seconds;
        }
    }
    RunLater(light, untilBanner, [this] { playShowBingoSuccessEffect(); });
}

void Bingo_EffectMain::playShowBingoSuccessEffect() {
    constexpr float kFade = 0.2f;
    removeSprEffect(false);
    removeBingoEffect();
    Slot_BaseSound::PlayEffectSound("dezoverora_bingo_word");
    Node* panel = CreateSlotStretched("dezoverora_heidi.png", {540, 406}, {});
    panel->setPosition(0, 70);
    panel->setOpacity(0);
    m_pItemSpeEffectNode->addChild(panel, -1);
    ExSkeletonAnimation* banner = AddSkeleton(m_pItemSpeEffectNode, kBannerSkeleton, {kBingoBanner}, {0, 50});
    const float stay = std::max(SecondsOf(banner, kBingoBanner) - kFade, 0.0f);
    panel->runAction(Sequence::create(FadeIn::create(kFade), DelayTime::create(std::max(stay - kFade, 0.0f)),
                                      FadeOut::create(kFade), RemoveSelf::create()));
    RunLater(banner, stay + kFade, [this, banner] {
        banner->removeFromParent();
        Report(Bingo_MainUILayer::kJackpotsStand);
        playShowBingoJSK(0);
    });
}

}  // namespace SLOTCOMMON_NS
