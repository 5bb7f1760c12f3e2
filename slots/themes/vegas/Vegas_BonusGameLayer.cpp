#include "slots/themes/vegas/Vegas_BonusGameLayer.h"

#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/effects/RevealList.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/vegas/VegasArt.h"
#include "slots/themes/vegas/Vegas_GameLogic.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kCardAni = "eff_spine_xk_slot_vn_bonus_game";
constexpr Vec2 kMiddleOfCard{68, 93};
constexpr int kCardCount = 10;
constexpr float kPatience = 5;
constexpr float kMoveSeconds = 0.4f;  // of all that slides or fades in

}  // namespace

// --- a card

void Vegas_BonusIcon::CreateFace() {
    SetCardSize({136, 187});
    m_pCard = AddSlotPicture(this, "vegas_xg_paibg.png", kMiddleOfCard);
}

std::string Vegas_BonusIcon::AnimationOf(const char* kind) const {
    const auto& faces = Vegas_BonusGameLayer::kFaces;
    return FormatText("%s_%d", kind, std::ranges::find(faces, m_iValue) - faces.begin() + 1);
}

void Vegas_BonusIcon::rotation(int value) {
    m_iValue = value;
    m_pCard->removeFromParent();
    m_pCardAni = AddSkeleton(this, kCardAni, {AnimationOf("fp")}, kMiddleOfCard, 50);
    RunLater(this, 0.6f, [this] { funcRotation3(); });
}

void Vegas_BonusIcon::funcRotation3() {
    m_pCardAni->setVisible(false);
    ShowFace();
    Slot_BaseBonusIcon::funcRotation3();
}

void Vegas_BonusIcon::Rotation4(int value) {
    RunLater(this, 0.38f, [this, value] {
        m_iValue = value;
        ShowFace();
        Dim();
    });
}

void Vegas_BonusIcon::ShowFace() {
    m_pCard = AddSlotPicture(this, "vegas_xg_paibg2.png", kMiddleOfCard);
    m_pFace = AddSlotPicture(this, FormatText("x%d.png", m_iValue), kMiddleOfCard);
    m_pFace->setName("bet");
}

void Vegas_BonusIcon::Dim() {
    for (const auto& part : {m_pCard, m_pFace})
        if (part) part->setColor({110, 110, 110});
}

void Vegas_BonusIcon::winning(int value) {
    if (value != m_iValue) return Dim();
    if (!m_pCardAni || !HasArt(m_pCardAni.get())) return;
    PlayMotion(m_pCardAni.get(), {AnimationOf("fp")});
    RunLater(this, 0.55f, [this] {
        for (const auto& part : {m_pCard, m_pFace})
            if (part) part->setVisible(false);
        m_pCardAni->setVisible(true);
        RunLater(this, 1, [this] { PlayMotion(m_pCardAni.get(), {.loop = AnimationOf("loop")}); });
    });
}

// --- the table

void Vegas_BonusGameLayer::Open() {
    AddPlist("Vegas_bonus_ui.plist");
    AddPlist("Vegas_word_ui.plist");
    AddBackground();
    AddWords();
    AddDeck();
    PickEvery(kPatience);
    RunLater(this, 0.8f, [this] { showBonus(); });
}

void Vegas_BonusGameLayer::AddBackground() {
    Node* cloth = AddSlotStretched(this, "vegas_xg_bg_d.png", Director::getInstance()->getWinSize(), {0, 60},
                                   {10, 10, 1004, 1004});
    cloth->runAction(MoveTo::create(kMoveSeconds, Vec2()));
    AddSlotPicture(cloth, "vegas_xg_zhuoling.png", {135.88f, 665.17f});
}

void Vegas_BonusGameLayer::AddWords() {
    Label* amount = Label::createWithBMFont(
        "vegas_xg_font2_d.fnt",
        "Bonus:" + ComMethod::GetMonyString(Vegas_GameLogic::m_baseInfo.llBonusWin, kGrouped));
    const float width = Vegas::WidthOf(amount) + 50;
    Node* frame = AddSlotStretched(this, "vegas_xg_bonusbg.png", {width, 104}, {0, 216}, {33, 52, 1, 1});
    ComMethod::SetLabelScaleByMaxWidth(frame, 760, 5);
    MyRunAction(frame);
    MyRunAction(PutAt(frame, amount, {width / 2, 52}));
    MyRunAction(AddSlotPicture(this, "vegas_xg_tips.png", {-27, 127}));
    MyRunAction(AddDigits(this, "vegas_xg_font3_d.fnt", "2", {-155, 149}));
}

void Vegas_BonusGameLayer::MyRunAction(Node* node) {
    node->setOpacity(0);
    node->runAction(Sequence::create(DelayTime::create(kMoveSeconds), FadeIn::create(kMoveSeconds)));
}

void Vegas_BonusGameLayer::AddDeck() {
    AddSlotPicture(this, "vegas_xg_jpq1.png", {498.54f, 178.95f});
    for (int card = 0; card < kCardCount; ++card)
        AddSlotPicture(this, "vegas_xg_jpqpai.png", {490.98f - 5 * card, 157.26f - 4 * card});
    AddSlotPicture(this, "vegas_xg_jpq2.png", {525.07f, 183.09f});
    AddSlotPicture(this, "vegas_xg_jpq3.png", {444.59f, 185.98f});
}

void Vegas_BonusGameLayer::showBonus() {
    for (int i = 0; i < kCardCount; ++i) {
        auto* card = make<Vegas_BonusIcon>(this);
        AddCard(card, {440.29f, 124.37f});
        card->setEnabled(false);
        card->setVisible(false);
        card->setRotation3D({0, -5, -58});
        card->setScale(0.644f);
        const Vec2 place{(i / 2 - 2) * Vegas::kCellWidth, i % 2 == 0 ? -35.0f : -245.0f};
        auto* deal = Spawn::create(MoveTo::create(kMoveSeconds, place),
                                   RotateTo::create(kMoveSeconds, Vec3{}), ScaleTo::create(kMoveSeconds, 1));
        card->runAction(Sequence::create(DelayTime::create(1 + kMoveSeconds * i), Show::create(), deal));
    }
    RunLater(this, 4.4f, [this] {
        for (Slot_BaseBonusIcon* card : Cards()) card->setEnabled(true);
        createBonusResult();
        StartPicking();
    });
}

// --- the picks

std::vector<int> Vegas_BonusGameLayer::PickSequence(int multiplier, int picks) {
    constexpr int kLeast = 2, kMost = kFaces.size() + 1;
    std::vector<int> others(kFaces.begin(), kFaces.end()), faces = {multiplier};
    std::erase(others, multiplier);
    for (int left = std::clamp(picks, kLeast, kMost) - kLeast; left > 0; --left) {
        const auto other = others.begin() + Random::between(0, static_cast<int>(others.size()) - 1);
        faces.push_back(*other);
        others.erase(other);
    }
    ShuffleReveals(faces);
    faces.push_back(multiplier);
    return faces;
}

void Vegas_BonusGameLayer::createBonusResult() {
    m_iMultiplier = Vegas_GameLogic::m_baseInfo.cBonusMul;
    m_vcResult = PickSequence(m_iMultiplier, Vegas_GameLogic::m_baseInfo.cBonusPicks);
    m_iCardValues.clear();
    for (const int face : kFaces)
        m_iCardValues.insert(m_iCardValues.end(), 2 - std::ranges::count(m_vcResult, face), face);
}

bool Vegas_BonusGameLayer::onTouchBegan(Touch* touch, Event* event) {
    const Vec2 place = convertToNodeSpace(touch->getLocation());
    const auto isHit = [&](const Node* card) { return card->getBoundingBox().containsPoint(place); };
    if (!m_vcResult.empty() && std::ranges::any_of(Cards(), isHit)) PickEvery(kPatience);
    return Slot_BaseBonusGameLayer::onTouchBegan(touch, event);
}

void Vegas_BonusGameLayer::PlayPickSound() { Slot_BaseSound::PlayEffectSound("vegas2_card5"); }

void Vegas_BonusGameLayer::TurnCard(int card, int value) {
    Slot_BaseBonusGameLayer::TurnCard(card, value);
    if (!m_vcResult.empty()) return;
    auto face = m_iCardValues.begin();
    for (Vegas_BonusIcon* other : Cards<Vegas_BonusIcon>())
        if (other->getEnabled() && face != m_iCardValues.end()) other->Rotation4(*face++);
}

void Vegas_BonusGameLayer::CallBackRotationEnd() {
    ShowWinners(m_iMultiplier);
    Slot_BaseSound::PlayEffectSound("vegas2_card6");
    EndIn(1);
}

}  // namespace SLOTCOMMON_NS
