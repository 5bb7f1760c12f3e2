/*
 * Builds what surrounds the reels and keeps it up to date. onEnter puts up the frame, the jackpot
 * plates, the pot and the dragon; later calls only change what these show. setItemValue and
 * setBonusValue bring everything in line with the present bet, setBonusGrand with a new pool. All
 * of them read Rivo_GameLogic, so its base info must be current before they are called.
 */
#include "slots/themes/rivo/Rivo_FrameUILayer.h"

#include "common/ComMethod.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/rivo/Rivo_EffectMain.h"
#include "slots/themes/rivo/Rivo_GameLogic.h"
#include "slots/themes/rivo/Rivo_Roller.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr int kGrandPlate = kGrandJackpot - 1;

struct RivoPlate {
    const char *backdrop, *title, *name;
    Vec2 backdropPlace, titlePlace, labelPlace;
};
// The rows follow the order of llJackpotBase, since AddJackpots uses one index for both. Row 0 is
// mini and the last is grand, the one kGrandPlate has to point at.
constexpr RivoPlate kRivoPlates[kJackpotLevels] = {
    {"bg_lv.png", "rivo_jbp_mini.png", "mini", {832, 521}, {720, 520}, {860, 522}},
    {"bg_lan.png", "rivo_jbp_minor.png", "minor", {190, 521}, {110, 520}, {250, 522}},
    {"bg_zi.png", "rivo_jbp_major.png", "major", {840, 569}, {760, 570}, {900, 572}},
    {"bg_hong.png", "rivo_jbp_grand.png", "grand", {180, 569}, {80, 570}, {220, 572}}};

}  // namespace

Rivo_FrameUILayer::Rivo_FrameUILayer(Slot_BaseMainUILayer* screen)
    : Slot_PotGameFrame(screen, {.leastBets = Rivo_GameLogic::m_baseInfo.iJackpotUnlockBet,
                                 .tipPicture = "rivo_tips.png",
                                 .unlockSkeleton = "slot_jpdtEff_lanterns47",
                                 .unlockPlaces = {{{-4, 1}, {-1, 1}, {2, 2}, {2, 0}}},
                                 .lastUnlocked = m_iLastUnlocked,
                                 .potBurst = 7,
                                 .potSound = "game_whe_Partical"}) {}

void Rivo_FrameUILayer::onEnter() {
    PZGameLayer::onEnter();
    AddJackpots(AddSlotPicture(this, "lanterns47_bg_frame.png"));
    for (const float x : {-265, -88, 89, 266}) AddSlotPicture(this, "bg_line.png", {x, -20});
    AddPot(Rivo::kPotSkeleton, 49);
    AddDragon();
}

void Rivo_FrameUILayer::AddJackpots(Node* frame) {
    constexpr float kScale = 0.9f;
    for (int level = 0; level < kJackpotLevels; ++level) {
        const RivoPlate& plate = kRivoPlates[level];
        AddSlotPicture(frame, plate.backdrop, plate.backdropPlace);
        Sprite* title = AddSlotPicture(frame, plate.title, plate.titlePlace);
        title->setScale(kScale);
        Label* label = Label::createWithBMFont("lanterns47_jbp_nf.fnt", "0");
        label->setAdditionalKerning(-3);
        label->setPosition(plate.labelPlace);
        frame->addChild(label, 0, plate.name);
        // Takes the level by value, so it stays right after the loop has moved on, and reads the
        // table at each call, so it gives the base of the latest info.
        const auto valueOf = [level](int bet) {
            return Rivo_GameLogic::m_baseInfo.llJackpotBase[level][bet];
        };
        AddJackpot(title, {.label = label, .valueOf = valueOf, .scale = kScale});
    }
}

void Rivo_FrameUILayer::AddDragon() {
    auto* dragon = make<Rivo_AniDragon>("slot_dragonEff_lanterns47", 0);
    addChild(dragon, 49);
    dragon->CallBackAniStart(true);
    for (const float x : {-513, 513}) {
        AddSlotPicture(dragon, "rivo_goldpays.png", {x, 55});
        // Both columns fill from the bottom up, at heights -205, -153, -101, -49 and 3 on the
        // dragon. The left one comes first in m_pItemIcon, so icon 7 is the third from the bottom
        // on the right.
        for (int item = 0; item < Rivo::kGoldSymbols; ++item) {
            auto* icon = make<Rivo_ItemIcon>();
            icon->setPosition(x, -205 + 52 * item);
            dragon->addChild(icon);
            m_pItemIcon.emplace_back(icon);
        }
    }
}

Label* Rivo_FrameUILayer::CreateTipLabel() const {
    Label* label = ComMethod::CreateThaiDefaultTTFLabel("", 17);
    // Width 260 wraps the text, and height 0 lets the label grow with its lines.
    label->setDimensions(260, 0);
    return label;
}

// --- what it shows

void Rivo_FrameUILayer::setItemValue(int) {
    const auto symbols = Rivo_GameLogic::GoldSymbols();
    for (size_t i = 0; i < m_pItemIcon.size(); ++i) m_pItemIcon[i]->setIcon(symbols[i % symbols.size()]);
}

void Rivo_FrameUILayer::setBonusValue(int betIndex) {
    m_pPlates->SetPool(kGrandPlate, Rivo_GameLogic::m_baseInfo.llGrandPool);
    m_pPlates->ShowBet(betIndex);
    ShowUnlocked();
    ShowPotStage();
}

void Rivo_FrameUILayer::setBonusGrand(int64_t pool) {
    // A pool that isn't above the shown one, as after a paid grand jackpot, goes through
    // setBonusValue, which takes it from the base info and not from the argument. With 500 shown,
    // 700 goes to RunPool and 0 doesn't.
    if (pool <= m_pPlates->ShownPool(kGrandPlate)) return setBonusValue(Local().m_iBetIndex);
    m_pPlates->RunPool(kGrandPlate, pool);
    ShowPotStage();
}

void Rivo_FrameUILayer::stopCollectBonusEffect(float) {
    setBonusGrand(Rivo_GameLogic::m_baseInfo.llGrandPool);
}

void Rivo_FrameUILayer::ShowPotStage() {
    const RivoBaseInfo& info = Rivo_GameLogic::m_baseInfo;
    // The pot loops on the odd animations: unlocked level 0, 1 or 2 gives 1, 3 or 5.
    LoopPot(1 + 2 * UnlockedLevel(info.iPotStage, info.iBonusCollect));
}

}  // namespace SLOTCOMMON_NS
