#include "slots/themes/bingo/Bingo_JackPotUILayer.h"

#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/effects/NearWin.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/bingo/BingoArt.h"
#include "slots/themes/bingo/Bingo_GameLogic.h"
#include "slots/themes/bingo/Bingo_MainUILayer.h"

namespace SLOTCOMMON_NS {

using namespace Bingo;

namespace {

constexpr struct {
    const char* plate;
    Vec2 place;
    float scale, maxWidth;
} kPlates[kJackpots] = {{"mini_bg", {200, 30}, 0.8f, 172},
                        {"minor_bg", {207, 30}, 0.8f, 155},
                        {"major_bg", {204, 30}, 0.8f, 158},
                        {"mega_bg", {198, 30}, 0.8f, 173},
                        {"grand_bg", {313, 38}, 1, 252}};

constexpr int kAboveEffects = 3;
constexpr float kZoomSeconds = 0.2f;

ActionInterval* ZoomTo(float scale, uint8_t opacity) {
    return EaseQuinticActionIn::create(
        Spawn::create(ScaleTo::create(kZoomSeconds, scale), FadeTo::create(kZoomSeconds, opacity)));
}

}  // namespace

void Bingo_JackPotUILayer::onEnter() {
    PZGameLayer::onEnter();
    Node* scene = SceneFile::createNode("slot_bingo_jackpot.csb");
    addChild(scene);
    Node* main = ScenePart(scene, "main");
    for (int index = 0; index < kJackpots; ++index) {
        Label* label = Label::createWithBMFont("slot_bingo_jp_font_d.fnt", "");
        label->setPosition(kPlates[index].place);
        label->setScale(kPlates[index].scale);
        ScenePart(ScenePart(main, "top"), kPlates[index].plate)->addChild(label);
        m_jackpots[index].label = label;
    }
    m_pTurn = ScenePart(main, "turn");
    m_pTurn->setVisible(false);
    m_pWheel = ScenePart(m_pTurn.get(), "bg");
    m_pWheelEffects = Node::create();
    m_pTurn->addChild(m_pWheelEffects.get());
}

// --- the jackpots

void Bingo_JackPotUILayer::setBonusValue() {
    for (int index = 0; index < kJackpots; ++index) {
        Jackpot& jackpot = m_jackpots[index];
        jackpot.least = SlotProduct<int64_t>(Bingo_GameLogic::ReferenceBet(), Info().iJpMultiple[index]);
        jackpot.cap =
            AddAmount(jackpot.least, SlotProduct<int64_t>(jackpot.least, Info().iJpExtra[index]) / 10'000);
        const int64_t chance = jackpot.cap > 0 ? (Random::next() & INT32_MAX) % jackpot.cap : 0;
        jackpot.current = AddAmount(jackpot.least, chance / 100 * 10);
        ShowJackpot(index);
    }
    scheduleUpdate();
}

void Bingo_JackPotUILayer::setJpNumInit(int level) {
    if (level < 1 || level > kJackpots) return;
    m_jackpots[level - 1].current = m_jackpots[level - 1].least;
    ShowJackpot(level - 1);
}

void Bingo_JackPotUILayer::update(float) {
    if (!m_bGrows) return;
    for (int index = 0; index < kJackpots; ++index) {
        m_jackpots[index].current = AddAmount(m_jackpots[index].current, Info().iJpGrowth[index]);
        ShowJackpot(index);
    }
}

void Bingo_JackPotUILayer::ShowJackpot(int index) {
    Label* label = m_jackpots[index].label.get();
    label->setString(ComMethod::GetMonyString(m_jackpots[index].Shown(), kGrouped));
    ComMethod::SetLabelScaleByMaxWidth(label, kPlates[index].maxWidth, 5);
}

BingoJackpots Bingo_JackPotUILayer::GetJpNum() const {
    BingoJackpots coins;
    std::ranges::transform(m_jackpots, coins.begin(), &Jackpot::Shown);
    return coins;
}

// --- the wheel

void Bingo_JackPotUILayer::showWheelTurn() {
    setLocalZOrder(kAboveEffects);
    if (m_pShade) m_pShade->removeFromParent();
    const Size window = Director::getInstance()->getWinSize();
    m_pShade = AddShade(this, {.size = {2.5f * window.width, 2.5f * window.height},
                               .z = -1,
                               .opacity = 180,
                               .fadeIn = kZoomSeconds});
    m_pWheel->setRotation(0);
    AddSlotPicture(m_pWheelEffects.get(), "dezoverora_wheel_zhizhen.png", {0, 320})->setLocalZOrder(10);
    AddWheelButton();
    ShowSegments();

    m_pTurn->setVisible(true);
    m_pTurn->setScale(0.1f);
    m_pTurn->setOpacity(125);
    m_pTurn->runAction(
        Sequence::create(ZoomTo(1.06f, 255), ScaleTo::create(0.17f, 0.98f), ScaleTo::create(0.13f, 1)));
    ExSkeletonAnimation* intro = AddSkinned(m_pWheelEffects.get(), kWheelSkeleton, {kWheelOpens});
    RunLater(intro, SecondsOf(intro, kWheelOpens), [this, intro] {
        intro->removeFromParent();
        AwaitPress();
    });
}

void Bingo_JackPotUILayer::AddWheelButton() {
    if (m_pTurnBtn) m_pTurnBtn->removeFromParent();
    m_pTurnBtn = ui::Button::create();
    m_pTurnBtn->setScale9Enabled(true);
    m_pTurnBtn->setContentSize({511, 512});
    m_pTurnBtn->setZoomScale(0);
    m_pTurnBtn->setEnabled(false);
    m_pTurnBtn->addClickEventListener([this](Ref* sender) { OnClickTurnBtn(sender); });
    m_pTurn->addChild(m_pTurnBtn.get(), 0, "WheelButton");
}

// Every second one pays coins; the others are part of the wheel's picture.
void Bingo_JackPotUILayer::ShowSegments() {
    for (int number = 0; number < kSegments / 2; ++number) {
        Node* segment = ScenePart(m_pWheel.get(), FormatText("lable%d", number));
        segment->removeAllChildren();
        const int64_t coins = Bingo_GameLogic::CoinsOf(Info().iWheelValue[2 * number + 1]);
        AddAmountLabel(segment, "slot_bingo_wheel_font_d.fnt", coins, {3, 185}, 180)->setRotation(-90);
    }
}

void Bingo_JackPotUILayer::AwaitPress() {
    constexpr float kPatience = 6;
    m_pTurnSpinAni = AddSkinned(m_pWheelEffects.get(), kWheelSkeleton, {.loop = kWheelWaits});
    m_pTurnSpinAni->setName("pTurnSpinAni");
    m_pTurnBtn->setEnabled(true);
    scheduleOnce(&Bingo_JackPotUILayer::scheduleAutoClick, kPatience);
}

void Bingo_JackPotUILayer::OnClickTurnBtn(Ref*) {
    unschedule(&Bingo_JackPotUILayer::scheduleAutoClick);
    if (!m_pTurnSpinAni || !m_pTurnBtn->isEnabled()) return;
    m_pTurnBtn->setEnabled(false);
    Slot_BaseSound::PlayEffectSound("dezoverora_click");
    Slot_BaseSound::PlayEffectSound("dezoverora_wheel_turn");
    m_spin.Start(
        m_pWheel.get(),
        {.topSpeed = 800, .leastFrames = 290, .extraSeconds = 1.5f, .onStopped = [this] { playEndAni(); }});
    Game().SendBingoGameStartReq(kCallBall, kCentre, GetJpNum());

    ExSkeletonAnimation* press = AddSkinned(m_pWheelEffects.get(), kWheelSkeleton, {kWheelIsPressed});
    RemoveAfter(press, SecondsOf(press, kWheelIsPressed));
    PlayMotion(m_pTurnSpinAni.get(), {.loop = kWheelTurns});
    m_pTurnSpinAni->setLocalZOrder(5);
}

void Bingo_JackPotUILayer::playEndAni() {
    constexpr float kStay = 3;
    Slot_BaseSound::PlayEffectSound("dezoverora_wheel_result");
    if (m_pTurnSpinAni) m_pTurnSpinAni->removeFromParent();
    ExSkeletonAnimation* result = AddSkinned(m_pWheelEffects.get(), kWheelSkeleton, {});
    result->setName("WheelResult");
    RunStages(result, {kWheelWins}, {}, [this, result] {
        PlayMotion(result, {kWheelHasWon});
        RunLater(result, kStay, [this] { OnCloseTurn(); });
    });
}

void Bingo_JackPotUILayer::OnCloseTurn() {
    m_pWheelEffects->removeAllChildren();
    m_pTurn->setScale(1);
    const auto lighten = [this] { m_pShade->runAction(FadeTo::create(kZoomSeconds, 0)); };
    const auto end = [this] {
        m_pTurn->setVisible(false);
        setLocalZOrder(0);
        if (m_pMainUILayer) m_pMainUILayer->CallBackBatEffectEnd(Bingo_MainUILayer::kWheelHasClosed);
    };
    m_pTurn->runAction(EaseSineInOut::create(Sequence::create(ZoomTo(1.1f, 255), CallFunc::create(lighten),
                                                              ZoomTo(0.3f, 0), CallFunc::create(end))));
}

}  // namespace SLOTCOMMON_NS
