// The bingo game: cells that wait for their balls, what each pays, and the panel on which that adds up.
#include <cmath>

#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/screen/ScreenState.h"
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

constexpr int kWaitingTag = 100;  // and the cell
constexpr int kPanelOrder = 10, kCentreOrder = 100;
constexpr const char* kPanelComes = "jsk_cx";  // an animation, and the node that plays it
constexpr float kPayingPace = 1.5f, kUntilCount = 0.2866667f;

Label* AddTotalLabel(ExSkeletonAnimation* panel) {
    Label* label = Label::createWithBMFont("slot_bingo_font_a.fnt", "0");
    label->setName("BingoTotal");
    label->setPosition(0, 15);
    AttachToSlot(panel, "shuzi", label);
    return label;
}

}  // namespace

// --- before the balls

void Bingo_EffectMain::playShowBingoJSK(int64_t winSoFar) {
    playBounsWaitReward();
    m_llShowWin = m_llEndWin = winSoFar;
    ExSkeletonAnimation* panel = AddSkinned(m_pItemSpeEffectNode, kTotalSkeleton, {}, {}, kPanelOrder);
    panel->setName(kPanelComes);
    if (winSoFar > 0) ShowTotal(AddTotalLabel(panel));
    RunStages(panel, {kPanelComes}, {{"hei_danru", [this] { Dim(0.3f); }}},
              [this] { Report(Bingo_MainUILayer::kNextBall); });
}

void Bingo_EffectMain::playBounsWaitReward() {
    removeBingoEffect();
    Node* card = CheckBingoEffectNode();
    for (const int cell : Game().CellsToCall()) {
        if (card->getChildByTag(kWaitingTag + cell)) continue;
        const int value = Bingo_GameLogic::Card()[cell];
        const Vec2 place = PlaceOnCard(cell);
        if (cell != kCentre) {
            Node* mark = AddSkeleton(card, kDiamondSkeleton, {.loop = kAwaitsBall}, place);
            mark->setTag(kWaitingTag + cell);
            Bingo_FrameUILayer::AddBounsLable(mark, value);
            continue;
        }
        if (value == 0)
            AddSkinned(card, kCentreSkeleton, {.loop = kCentreAwaitsBall}, place, kCentreOrder)
                ->setTag(kWaitingTag + cell);
        Report(Bingo_MainUILayer::kHideMark + cell);
    }
}

void Bingo_EffectMain::playWheelAni() {
    CheckBingoEffectNode()->removeChildByTag(kWaitingTag + kCentre);
    Slot_BaseSound::PlayEffectSound("dezoverora_wheel_shake");
    ExSkeletonAnimation* wheel =
        AddSkinned(&Cells(), kCentreSkeleton, {kCentreShakes}, PlaceOnCard(kCentre), kCentreOrder);
    RunLater(wheel, SecondsOf(wheel, kCentreShakes), [this, wheel] {
        wheel->removeFromParent();
        Report(Bingo_MainUILayer::kWheelHasShaken);
    });
}

// --- a ball

void Bingo_EffectMain::playBingoJieSuanByScore(int cell, int64_t win) {
    Node* card = CheckBingoEffectNode();
    card->removeChildByTag(kWaitingTag + cell);
    if (cell == kCentre) {
        ShowPaidCentre(win)->runAction(
            Sequence::create(ScaleTo::create(kUntilCount, 43.0f / 225), ScaleTo::create(kUntilCount / 3, 1)));
    } else {
        ExSkeletonAnimation* mark = AddSkeleton(card, kDiamondSkeleton, {kDiamondPays}, PlaceOnCard(cell));
        mark->setTimeScale(kPayingPace);
        Bingo_FrameUILayer::AddBounsLable(mark, Bingo_GameLogic::Card()[cell]);
    }
    RunLater(this, kUntilCount, [this, win] { setBingoTotalWin(win); });
    Slot_BaseSound::PlayEffectSound("dezoverora_bingo_score_frame_appear");
    playBingoJieSuanTuoWei(cell);
}

// Answers its coins, or the name of its jackpot.
Node* Bingo_EffectMain::ShowPaidCentre(int64_t win) {
    Node* card = CheckBingoEffectNode();
    const Vec2 centre = PlaceOnCard(kCentre), place = centre + Vec2(-1, 2);
    const int value = Bingo_GameLogic::Card()[kCentre];
    const bool isJackpot = value <= 9;
    AddSlotPicture(card, kWonCentrePicture, place);
    if (isJackpot)
        AddSkinned(card, kCentreSkeleton, {kCentrePays}, place, kCentreOrder)->setTimeScale(kPayingPace);
    AddSkinned(card, kCentreSkeleton, {kCentrePays}, centre, kCentreOrder);
    if (isJackpot) return AddSlotPicture(card, FormatText(kLevelPictures, value), place);
    return Bingo_FrameUILayer::AddPrizeLabel(card, win, place);
}

void Bingo_EffectMain::playBingoJieSuanTuoWei(int cell) {
    constexpr Vec2 kPanelPlace{0, -342};
    const Vec2 way = kPanelPlace - PlaceOnCard(cell);
    Node* trail = Node::create();
    trail->setPosition(PlaceOnCard(cell));
    trail->setRotation(std::atan2(way.x, way.y) * 180 / 3.14f);
    m_pItemSpeEffectNode->addChild(trail, 9999, "BallTrail");
    for (const char* picture : {"bingo_tw1.png", "bingo_tw2.png"}) {
        Sprite* light = AddSlotPicture(trail, picture);
        light->setRotation(90);
        light->setBlendFunc(BlendFunc::ADDITIVE);
    }
    ParticleSystem* sparks = ParticleSystem::create("eff_spine_dezoverora_twlizi.plist");
    sparks->setPosition(0, 108);
    sparks->setBlendFunc(BlendFunc::ADDITIVE);
    trail->addChild(sparks);

    trail->setScaleY(0);
    auto* stretch =
        Sequence::create(ScaleTo::create(0.2f, 1, 1), DelayTime::create(0.1f), ScaleTo::create(0.13f, 1, 0));
    trail->runAction(
        Sequence::create(Spawn::create(stretch, MoveTo::create(0.43f, kPanelPlace)), RemoveSelf::create()));
}

// --- the total

void Bingo_EffectMain::AddTotalPanel() {
    m_pJskAni = AddSkinned(m_pItemSpeEffectNode, kTotalSkeleton, {}, {}, kPanelOrder);
    m_pWinLabel = AddTotalLabel(m_pJskAni.get());
    m_pJskHead = make<Bingo_AniSymbol_JSK>(kTotalSkeleton, kTotalHeadCounts);
    m_pJskHead->setSkinName(kWords);
    m_pItemSpeEffectNode->addChild(m_pJskHead.get(), kPanelOrder, "jsk_js_up");
}

void Bingo_EffectMain::setBingoTotalWin(int64_t add) {
    constexpr float kCount = 0.5f, kRest = 0.5f;
    m_pItemSpeEffectNode->removeChildByName(kPanelComes);
    if (!m_pJskAni) AddTotalPanel();
    PlayMotion(m_pJskAni.get(), {"jsk_zj_d"});
    m_pJskHead->CallBackAniStart(false);
    m_llEndWin = AddAmount(m_llEndWin, std::max<int64_t>(add, 0));
    m_count = {m_llShowWin, m_llEndWin, kCount};
    ShowTotal(m_pWinLabel.get());
    scheduleUpdate();
    scheduleOnce([this](float) { Report(Bingo_MainUILayer::kNextBall); }, kCount + kRest, "next ball");
}

void Bingo_EffectMain::update(float seconds) {
    if (m_count.Step(seconds)) unscheduleUpdate();
    m_llShowWin = m_count.Shown();
    if (m_pWinLabel) ShowTotal(m_pWinLabel.get());
}

void Bingo_EffectMain::ShowTotal(Label* label) const {
    label->setString(ComMethod::GetMonyString(m_llShowWin, kGrouped));
    ComMethod::SetLabelScaleByMaxWidth(label, 400, 5);
}

void Bingo_EffectMain::playBingoTotalWinXiaoShi() {
    constexpr float kRest = 1;
    if (!m_pJskAni) return;
    RunStages(m_pJskAni.get(), {"jsk_xs_d"}, {{"hei_danchu", [this] { Lighten(); }}});
    const auto clearCard = [this] {
        Report(Bingo_MainUILayer::kCardIsCleared);
        removeBingoEffect();
    };
    m_pJskHead->ChangeAniIndex(kTotalHeadGoes);
    const float seconds = m_pJskHead->StartStages({{"qingpan", clearCard}});
    RunLater(m_pJskHead.get(), seconds + kRest, [this] {
        removeSprEffect(false);
        Report(Bingo_MainUILayer::kBingoGameEnds);
    });
    Slot_BaseSound::PlayEffectSound("dezoverora_bingo_reset");
}

}  // namespace SLOTCOMMON_NS
