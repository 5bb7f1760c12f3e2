/*
 * Builds the picking game in two steps: background and plates fade in behind a transition, and
 * when that ends the coins are laid out and picking starts. All of these hang on one container, so
 * a single action fades them in or out together. While coins are picked, the amounts and upgrades
 * change the plates, which are found by level - 1.
 */
#include "slots/themes/fmyc/Fmyc_BonusLayer.h"

#include "common/ComMethod.h"
#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/fmyc/Fmyc_JackpotPlate.h"

namespace SLOTCOMMON_NS {

constexpr const char* kFmycCoinSkeleton = "eff_spine_fmyc_icon_jp";

Fmyc_BonusLayer::Fmyc_BonusLayer(Slot_BaseMainUILayer* screen)
    : ThreePotsPick(screen, {"fmyc", kFmycCoinSkeleton, "jinbi_idle_jp1", {-322, 178}, {215, -141}}) {}

void Fmyc_BonusLayer::CreateParts() {
    // By level from the lowest, so the grand jackpot stands leftmost.
    constexpr float kPlateX[kJackpotLevels] = {409, 135, -135, -409};
    constexpr float kTransition = 2;
    m_pContainer = Node::create();
    m_pContainer->setCascadeOpacityEnabled(true);
    addChild(m_pContainer.get());
    AddSlotPicture(m_pContainer.get(), "fmyc_jp_bg.jpg")->setName("bg");
    for (int level = kGrandJackpot; level >= kMiniJackpot; --level) {
        const float x = kPlateX[level - 1];
        const auto plate = Fmyc_JackpotPlate::Add(m_pContainer.get(), level, {{x, 297}, x > 0});
        m_plates[level - 1] = {plate.node, plate.label, plate.title, plate.word};
    }
    m_pContainer->setOpacity(0);
    // The fade is over after 1.3 seconds, well within the transition's 2, so the plates are in
    // place when it clears.
    m_pContainer->runAction(Sequence::create(DelayTime::create(0.9f), FadeIn::create(0.4f)));
    RemoveAfter(AddSkeleton(this, "eff_spine_fmyc_jpzc", {"zc_jp"}), kTransition);
    RunLater(this, kTransition, [this] { showBonus(); });
}

void Fmyc_BonusLayer::showBonus() {
    // The tables allow four columns and four rows; more coins would read past their ends. With
    // four in a row, coin 5 stands in column 1 of row 1, at (-109, 35).
    constexpr float kX[] = {-324, -109, 107, 322}, kY[] = {177, 35, -106, -249};
    for (int i = 0; i < kCoins; ++i) {
        auto* coin = make<Fmyc_BonusIcon>(this, kFmycCoinSkeleton);
        coin->setCascadeOpacityEnabled(true);
        AddCard(coin, {kX[i % kCoinsInRow], kY[i / kCoinsInRow]}, m_pContainer.get());
    }
    StartPicking(0);
}

void Fmyc_BonusLayer::ShowAmount(int level, const std::string& amount) {
    ThreePotsPick::ShowAmount(level, amount);
    // The scale depends on the text's width, so the base class must set the amount first.
    ComMethod::SetLabelScaleByMaxWidth(m_plates[level - 1].label.get(), Fmyc_JackpotPlate::LabelWidth(level),
                                       5, Fmyc_JackpotPlate::kLabelScale);
}

void Fmyc_BonusLayer::upJpValue(int level) {
    const Plate& plate = m_plates[level - 1];
    // These pictures are numbered from the top: the grand's is 1, the next lower level's 2. The
    // word below takes its clip from the name one level up.
    ChangeSlotPicture(plate.title.get(), FormatText("fmyc_jp_kuang_title%d.png", kGrandJackpot + 1 - level));
    AddSkeleton(plate.node.get(), Fmyc_JackpotPlate::kSkeleton, {Fmyc_JackpotPlate::NameOf(level) + "_sj"});
    PlayMotion(plate.skeleton.get(), {.loop = Fmyc_JackpotPlate::NameOf(level + 1) + "_zi_idle"});
}

void Fmyc_BonusLayer::FadeAway() {
    constexpr float kFade = 0.3f;
    m_pContainer->runAction(FadeOut::create(kFade));
    // The layer outlasts the fade by 0.8 seconds, 1.1 in all.
    EndIn(kFade + 0.8f);
}

}  // namespace SLOTCOMMON_NS
