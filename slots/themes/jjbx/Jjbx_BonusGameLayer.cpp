#include "slots/themes/jjbx/Jjbx_BonusGameLayer.h"

#include "framework/FormatText.h"
#include "framework/ModalMask.h"
#include "framework/RunLater.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/jjbx/Jjbx_EffectMain.h"
#include "slots/themes/jjbx/Jjbx_GameLogic.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr Vec2 kJjbxCardMiddle{136, 136};

// Each level has these three, one after the other.
enum CardAnimation { kCardTurns, kCardHasTwin, kCardWins };
int AnimationOf(int level, CardAnimation which) {
    constexpr int kFirst[kJackpotLevels] = {6, 9, 3, 0};
    return kFirst[level - 1] + which;
}

}  // namespace

// --- a card

void Jjbx_BonusIcon::CreateFace() {
    SetCardSize({2 * kJjbxCardMiddle.x, 2 * kJjbxCardMiddle.y});
    AddSlotPicture(this, "jjbx_icon_jp_jb.png", kJjbxCardMiddle);
    m_pAni = AddSkeleton(this, Jjbx::kPotSkeleton, {.loop = 0}, kJjbxCardMiddle, 50);
}

void Jjbx_BonusIcon::rotation(int level) {
    m_iValue = level;
    removeAllChildren();
    m_pAni = AddSkeleton(this, "eff_spine_jjbx_jbwj", {AnimationOf(level, kCardTurns)}, kJjbxCardMiddle, 50);
    if (!HasArt(m_pAni.get()))
        AddSlotPicture(this, FormatText("jjbx_icon_jp_%d.png", level), kJjbxCardMiddle);
    RunLater(this, 1.2f, [this] { funcRotation1(); });
}

void Jjbx_BonusIcon::funcRotation1() {
    Owner<Jjbx_BonusGameLayer>()->CallBackRotationDouble(m_iValue, m_bLast);
}

void Jjbx_BonusIcon::ShowPair() {
    if (m_pAni) PlayMotion(m_pAni.get(), {.loop = AnimationOf(m_iValue, kCardHasTwin)});
}

void Jjbx_BonusIcon::winning(int level) {
    if (level == m_iValue) {
        PlayMotion(m_pAni.get(), {AnimationOf(level, kCardWins)});
        return setLocalZOrder(2);
    }
    std::exchange(m_pAni, nullptr)->removeFromParent();
    if (m_iValue > 0) AddSlotPicture(this, FormatText("jjbx_icon_jp_%d.png", m_iValue), kJjbxCardMiddle);
}

// --- the game

// The scene appears behind the pot's burst.
void Jjbx_BonusGameLayer::Open() {
    constexpr int kIntro = 6;
    Sprite* background = AddSlotPicture(this, "jjbx_bg_jp.jpg");
    background->setOpacity(0);
    background->setScale(1.4f);
    Node* scene = Node::create();
    scene->setCascadeOpacityEnabled(true);
    scene->setOpacity(0);
    addChild(scene);
    for (const char* animation : {"animation", "animation1"}) {
        ExSkeletonAnimation* part = CreateSkeleton("eff_spine_jjbx_jpyx_cj.json", {}, Jjbx::kSceneAtlas);
        scene->addChild(part);
        PlayMotion(part, {.loop = animation});
    }
    const auto showScene = [background, scene] {
        Slot_BaseSound::PlayBackGroundMusic("jjbx_bonus_bgm", true);
        background->runAction(
            EaseSineOut::create(Spawn::create(FadeIn::create(0.9f), ScaleTo::create(0.9f, 1))));
        scene->runAction(Sequence::create(DelayTime::create(0.8f), FadeIn::create(0.2f)));
    };
    ExSkeletonAnimation* intro = AddSkeleton(this, Jjbx::kPotSkeleton, {}, {}, 50);
    RunStages(intro, {kIntro}, {{"bg", showScene}}, [this, intro] {
        showBonus();
        intro->removeFromParent();
    });
}

void Jjbx_BonusGameLayer::showBonus() {
    for (const float y : {220, 4, -213})
        for (const float x : {-402, -139, 131, 401}) AddCard(make<Jjbx_BonusIcon>(this), {x, y});
    createBonusResult();
    StartPicking();
}

void Jjbx_BonusGameLayer::createBonusResult() {
    m_vcResult = RevealList(m_iLevel, Jjbx_GameLogic::UnlockedJackpot());
}

void Jjbx_BonusGameLayer::PlayPickSound() {
    if (Jjbx_GameLogic::shareGameLogic()->IsInReplayGame()) return Slot_BaseBonusGameLayer::PlayPickSound();
    Slot_BaseSound::PlayEffectSound("jjbx_bonus_select");
}

void Jjbx_BonusGameLayer::CallBackRotationDouble(int level, bool isLast) {
    if (isLast) return CallBackRotationEnd();
    if (CountShown(level) == 0) return;
    for (Jjbx_BonusIcon* card : Cards<Jjbx_BonusIcon>())
        if (card->getValue() == level && !card->getLast()) card->ShowPair();  // the last one still turns
}

// The winners stand in front of a shade.
void Jjbx_BonusGameLayer::CallBackRotationEnd() {
    for (Slot_BaseBonusIcon* card : Cards()) card->winning(m_iLevel);
    Node* shade = AddModalMask(this, 0);
    shade->setLocalZOrder(1);
    shade->runAction(Sequence::create(DelayTime::create(0.1f), FadeTo::create(0.1f, 77)));
    Slot_BaseSound::PlayEffectSound("jjbx_bonus_result");
    EndIn(2.4f);
}

}  // namespace SLOTCOMMON_NS
