#include "slots/themes/jjbx/Jjbx_FrameUILayer.h"

#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/jjbx/Jjbx_EffectMain.h"
#include "slots/themes/jjbx/Jjbx_GameLogic.h"
#include "slots/themes/jjbx/Jjbx_Icon.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kCounterFont = "jjbx_jp_num.fnt";
enum PotAnimation { kPotIdles = 1, kPotIsHit, kFullPotIdles, kFullPotIsHit, kPotBursts };

// The four jackpots, and the GRAND once more for the features.
constexpr int kPlates = kJackpotLevels + 1;
constexpr int PoolOf(int plate) { return std::min(plate, kJackpotLevels - 1); }

JackpotPlates::Level JjbxPlate(Label* label, int plate) {
    return {.label = label, .valueOf = [plate](int bet) {
                return Jjbx_GameLogic::m_baseInfo.llJackpotBase[PoolOf(plate)][bet];
            }};
}

}  // namespace

Jjbx_FrameUILayer::Jjbx_FrameUILayer(Slot_BaseMainUILayer* screen)
    : Slot_PotGameFrame(screen, {.leastBets = Jjbx_GameLogic::m_baseInfo.iJackpotUnlockBet,
                                 .tipPicture = "jjbx_tips.png",
                                 .unlockSkeleton = "eff_spine_jjbx_dtyz",
                                 .unlockPlaces = {{{-2, -3}, {-2, -3}, {-2, -3}, {-2, -3}}},
                                 .lastUnlocked = m_iLastUnlocked,
                                 .potBurst = kPotBursts,
                                 .potSound = "jjbx_WheelPartical"}) {}

void Jjbx_FrameUILayer::onEnter() {
    PZGameLayer::onEnter();
    AddPot(Jjbx::kPotSkeleton, 0);
    m_pFrame = AddSlotPicture(this, "jjbx_bg_main.png", {0, -28});
    AddJackpots();
    AddLegend();
    m_pPointsSign = AddSlotPicture(this, "jjbx_free_fuxing.png", {343, 257});
    m_pPointsLabel = AddCounter(m_pPointsSign.get(), -14, "points");
    m_pCollectSign = AddSlotPicture(this, "jjbx_free_word2.png", {-340, 257});
    m_pCollectLabel = AddCounter(m_pCollectSign.get(), -9, "points each");
    m_pStepSign = AddSlotPicture(this, "jjbx_free_word.png", {-330, 241});
    showFreeGameView(Jjbx::kBaseGame, 0, 0);
}

void Jjbx_FrameUILayer::AddJackpots() {
    static constexpr struct {
        const char *title, *name;
        Vec2 titlePlace, labelPlace;
    } kLooks[kJackpotLevels] = {{"jjbx_jp_mini.png", "mini", {198, 231}, {335, 234}},
                                {"jjbx_jp_minor.png", "minor", {-425, 231}, {-273, 234}},
                                {"jjbx_jp_major.png", "major", {233, 274}, {383, 277}},
                                {"jjbx_jp_grand.png", "grand", {-440, 273}, {-283, 276}}};
    const Size size = m_pFrame->getContentSize();
    m_pNodeMain = Node::create();
    m_pNodeMain->setPosition(size.width / 2, size.height / 2 + 23);
    m_pFrame->addChild(m_pNodeMain.get(), 0, "pNodeMain");
    for (int plate = 0; plate < kJackpotLevels; ++plate) {
        Sprite* title = AddSlotPicture(m_pNodeMain.get(), kLooks[plate].title, kLooks[plate].titlePlace);
        Label* label = Label::createWithBMFont(kCounterFont, "0");
        label->setAdditionalKerning(-1);
        label->setPosition(kLooks[plate].labelPlace);
        m_pNodeMain->addChild(label, 0, kLooks[plate].name);
        AddJackpot(title, JjbxPlate(label, plate));
    }

    m_pNodeFree = Node::create();
    m_pFrame->addChild(m_pNodeFree.get(), 0, "pNodeFree");
    AddSlotPicture(m_pNodeFree.get(), "jjbx_free_grand.png", {540, 633});
    Label* grand = Label::createWithBMFont("jjbx_jp_num_big.fnt", "0");
    grand->setPosition(540, 600);
    m_pNodeFree->addChild(grand);
    m_pPlates->AddLevel(JjbxPlate(grand, kPlates - 1));
}

void Jjbx_FrameUILayer::AddLegend() {
    AddSlotPicture(m_pFrame.get(), "jjbx_kuang_243.png", {46, 466});
    AddSlotPicture(m_pFrame.get(), "jjbx_kuang_rw.png", {47, 305});
    AddSlotPicture(m_pFrame.get(), "jjbx_tips_as.png", {1031, 466});
    float y = 190;
    for (auto& icon : m_pLegendIcon) {
        icon = make<Jjbx_ItemIcon>();
        icon->setPosition(1031, std::exchange(y, y + 54));
        m_pFrame->addChild(icon.get());
    }
}

Label* Jjbx_FrameUILayer::AddCounter(Node* sign, float y, const std::string& name) {
    Label* label = Label::createWithBMFont(kCounterFont, "0");
    label->setPosition(sign->getContentSize().width / 2, y);
    sign->addChild(label, 0, name);
    return label;
}

Label* Jjbx_FrameUILayer::CreateTipLabel() const {
    return Label::createWithSystemFont("", "Arial", 18, {280, 0}, TextHAlignment::Center);
}

void Jjbx_FrameUILayer::FitTipLabel(Label* label) const {
    constexpr float kRoom = 50;
    label->setSystemFontSize(18);
    if (label->getContentSize().height > kRoom) label->setSystemFontSize(16);
}

// --- by the bet

void Jjbx_FrameUILayer::setItemValue(int) {
    int symbol = 8;
    for (const auto& icon : m_pLegendIcon) icon->setIcon(Jjbx_GameLogic::SymbolOfTier(symbol--));
}

void Jjbx_FrameUILayer::setBonusValue(int betIndex) {
    m_pPlates->ShowBet(betIndex);
    ShowUnlocked();
    setBonusStatus(Jjbx_GameLogic::m_baseInfo.iBonusCollect);
}

// --- pools and pot

void Jjbx_FrameUILayer::setBonusJPValue() {
    for (int plate = 0; plate < kPlates; ++plate)
        m_pPlates->RunPool(plate, Jjbx_GameLogic::m_baseInfo.llJackpot[PoolOf(plate)]);
}

void Jjbx_FrameUILayer::setBonusJPValueFalse() {
    for (int plate = 0; plate < kPlates; ++plate)
        if (const int64_t pool = Jjbx_GameLogic::m_baseInfo.llJackpot[PoolOf(plate)];
            pool > m_pPlates->ShownPool(plate))
            m_pPlates->RunPool(plate, pool);
}

// A pot that the room has emptied stays full until it bursts.
void Jjbx_FrameUILayer::setBonusStatus(int collected) {
    if (collected >= Jjbx_GameLogic::m_baseInfo.iBonusCollectMax) return LoopPot(kFullPotIdles);
    if (collected != 0 || (m_iPotAni != kFullPotIdles && m_iPotAni != kFullPotIsHit)) LoopPot(kPotIdles);
}

void Jjbx_FrameUILayer::stopCollectBonusEffect(float) {
    setBonusJPValue();
    if (m_iPotAni == kPotIsHit || m_iPotAni == kFullPotIsHit) LoopPot(m_iPotAni - 1);
}

// --- its features

void Jjbx_FrameUILayer::showFreeGameView(int freeGameType, int64_t shown, int64_t increment) {
    const bool isFeature = freeGameType != Jjbx::kBaseGame;
    if (isFeature && m_pTipsBubble) m_pTipsBubble->setVisible(false);
    m_pUnlockNode->setVisible(!isFeature);
    m_pPointsSign->setVisible(isFeature);
    m_pCollectSign->setVisible(freeGameType == Jjbx::kFreeGames);
    m_pStepSign->setVisible(freeGameType == Jjbx::kStepUp);
    m_iCollectValue = increment;
    m_iCollectShown = 0;
    AddFreeGameTipsIntegral(shown);
    SetIntegral(0, false);
    ShowGameViewBG(isFeature);
}

void Jjbx_FrameUILayer::ShowGameViewBG(bool isFeature) {
    ChangeSlotPicture(m_pFrame.get(), isFeature ? "jjbx_bg_free.png" : "jjbx_bg_main.png");
    m_pNodeMain->setVisible(!isFeature);
    m_pNodeFree->setVisible(isFeature);
    m_pAniBonus->setVisible(!isFeature);
    const bool hasGrand = Jjbx_GameLogic::UnlockedJackpot() == kGrandJackpot;
    ChangeSlotPicture(m_pStepSign.get(), hasGrand ? "jjbx_free_word.png" : "jjbx_free_word3.png");
}

void Jjbx_FrameUILayer::SetIntegral(int64_t points, bool pops) {
    m_iIntegral = points;
    m_pPointsLabel->setString(std::to_string(points));
    if (!pops) return;
    m_pPointsLabel->stopAllActions();
    m_pPointsLabel->setScale(1.25f);
    m_pPointsLabel->runAction(ScaleTo::create(0.3f, 1));
}

void Jjbx_FrameUILayer::AddFreeGameTipsIntegral(int64_t points) {
    m_iCollectShown += points;
    m_pCollectLabel->setString(std::to_string(m_iCollectShown));
}

}  // namespace SLOTCOMMON_NS
