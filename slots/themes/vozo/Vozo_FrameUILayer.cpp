/*
 * Builds the four jackpot boxes and the two ornaments of free games, then shows, hides and updates
 * them on demand. Plates, glows and the table of boxes share one order, from the mini to the
 * grand, and are matched by index alone. Everything is made in onEnter, which must have run before
 * the other methods are called.
 */
#include "slots/themes/vozo/Vozo_FrameUILayer.h"

#include "framework/FormatText.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/vozo/Vozo_GameLogic.h"
#include "slots/themes/vozo/Vozo_Style.h"

namespace SLOTCOMMON_NS {

namespace {

// Places are seen from the box's lower left corner.
struct JackpotBox {
    // Part of the names of pictures, font and nodes: "mini" gives vodo_frame_JP_mini.png and
    // mini_glow.
    const char* name;
    Vec2 title, number;
    float numberScale;
    int glow;
    // Each next box stands 220 further left and glowX grows by about as much, so the four glows
    // lie at nearly the same place on the layer.
    float glowX;
    int bonusesNeeded;
};
constexpr JackpotBox kJackpotBoxes[] = {
    {"mini", {100, 30}, {200, 32}, 1, 2, -194, 3},
    {"minor", {110, 30}, {210, 32}, 0.9f, 3, 25, 3},
    {"major", {110, 30}, {210, 32}, 0.9f, 1, 246, 4},
    {"grand", {56, 28}, {180, 32}, 1, 0, 475, 5},
};
// The grand is added last, so its plate has the index of its row in the table.
constexpr int kGrandPlate = Vozo::kGrand - Vozo::kMini;

}  // namespace

void Vozo_FrameUILayer::onEnter() {
    PZGameLayer::onEnter();
    AddSlotPicture(this, "vodo_frame_kuang.png");
    // The plates must exist before the loop, as AddJackpot gives each box's label to them.
    m_pPlates = make<JackpotPlates>();
    addChild(m_pPlates.get());
    for (int jackpot = Vozo::kMini; jackpot <= Vozo::kGrand; ++jackpot) AddJackpot(jackpot);
    AddWild();
}

// --- the jackpots

void Vozo_FrameUILayer::AddJackpot(int jackpot) {
    constexpr Size kSize{300, 56};
    const JackpotBox& look = kJackpotBoxes[jackpot - Vozo::kMini];
    Node* box = CreateSlotStretched("vodo_frame_JP_bg.png", kSize, {25, 27, 2, 2});
    // The boxes are 300 wide but only 220 apart, so neighbours overlap by 80, and the rising order
    // puts each next one on top.
    box->setPosition(550 - 220 * jackpot, 262);
    addChild(box, 10 * jackpot);
    AddSlotPicture(box, FormatText("vodo_frame_JP_%s.png", look.name), look.title);
    if (jackpot == Vozo::kGrand) AddSlotPicture(box, "vodo_frame_JP_zs.png", {0, 32});
    if (jackpot == Vozo::kMini) AddSlotPicture(box, "vodo_frame_JP_zs.png", {kSize.width, 32})->setScaleX(-1);

    Label* amount = Label::createWithBMFont(FormatText("vodo_frame_JP_%s_num.fnt", look.name), "0");
    amount->setPosition(look.number);
    box->addChild(amount, 0, look.name);
    m_pPlates->AddLevel({.label = amount,
                         .valueOf = [jackpot](int bet) { return Vozo_GameLogic::JackpotOf(jackpot, bet); },
                         .scale = look.numberScale});
    m_vcGlow.emplace_back(AddSkeleton(box, Vozo::kGlowSkeleton, {}, {look.glowX, -229}));
    m_vcGlow.back()->setName(FormatText("%s_glow", look.name));
    m_vcGlow.back()->setVisible(false);
}

void Vozo_FrameUILayer::setBonusValue(int betIndex) {
    m_pPlates->SetPool(kGrandPlate, Vozo_GameLogic::m_baseInfo.llGrandPool);
    m_pPlates->ShowBet(betIndex);
}

void Vozo_FrameUILayer::setBonusGrand(int64_t pool) { m_pPlates->RunPool(kGrandPlate, pool); }

void Vozo_FrameUILayer::playEnterBonusEffect() {
    for (size_t i = 0; i < m_vcGlow.size(); ++i) {
        // Four bonus symbols light the mini, the minor and the major, five light the grand too,
        // and two light none. A glow left from an earlier round is hidden by the same test.
        const bool glows =
            ScreenState::Rule().getSlotPrizeResult().iBonusCount >= kJackpotBoxes[i].bonusesNeeded;
        m_vcGlow[i]->setVisible(glows);
        if (glows) PlayMotion(m_vcGlow[i].get(), {kJackpotBoxes[i].glow});
    }
}

// --- the wild of free games

void Vozo_FrameUILayer::AddWild() {
    m_pDragon = AddSlotPicture(this, "vozo_freegame_dragon_bg.png", {-520, 20});
    m_pDragon->setScale(0.8f);
    const Size size = m_pDragon->getContentSize();
    // The totem is the dragon's child, so it shrinks and hides with it.
    m_pTotem = AddSlotPicture(m_pDragon.get(), "vozo_frame_icon_1_5.png", {size.width / 2, size.height / 2});
    m_pLotus = AddSkeleton(this, Vozo::kLotusSkeleton, {}, {520, 10});
    m_pLotus->setScale(0.8f);
    m_pMultipleLabel = Label::createWithBMFont("vozo_freegame_lh_num.fnt", "");
    m_pMultipleLabel->setScale(0.9f);
    m_pMultipleLabel->setPosition(520, 0);
    addChild(m_pMultipleLabel.get(), 0, "wild_multiple");
    setWildMultiples(1, false);
    setWildTotem(-1, false);
}

void Vozo_FrameUILayer::setWildMultiples(int multiple, bool show) {
    constexpr float kBeforeItsEnd = 0.1f;
    m_pLotus->setVisible(show);
    // Drops a Show still waiting from the last call, which would bring the number out too early.
    m_pMultipleLabel->stopAllActions();
    m_pMultipleLabel->setVisible(false);
    if (!show) return;
    m_pMultipleLabel->setString(FormatText("*%d", multiple));
    // The number appears just before the lotus has finished: after 1.1 seconds of an opening of
    // 1.2. An opening shorter than 0.1 shows it at once.
    const float seconds = std::max(PlayMotion(m_pLotus.get(), {0}) - kBeforeItsEnd, 0.0f);
    m_pMultipleLabel->runAction(Sequence::create(DelayTime::create(seconds), Show::create()));
}

void Vozo_FrameUILayer::setWildTotem(int option, bool show) {
    const Vozo_Option* look = Vozo_Option::Of(option);
    // For an option without a look, such as -1, the totem keeps its last picture.
    if (show && look) ChangeSlotPicture(m_pTotem.get(), look->wildPicture);
    m_pDragon->setVisible(show);
}

}  // namespace SLOTCOMMON_NS
