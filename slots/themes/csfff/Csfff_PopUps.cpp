#include "slots/themes/csfff/Csfff_PopUps.h"

#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/csfff/Csfff_EffectMain.h"

namespace SLOTCOMMON_NS {

namespace {

struct TotalLevel {
    int animation;  // the next one is its loop
    float seconds;
    const char* sound;
};
constexpr TotalLevel kFreeGameLevels[] = {
    {0, 10, "bigwin"}, {2, 11, "slot_megaWin_lanterns47"}, {4, 13, "slot_superWin_lanterns47"}};
constexpr const char* kPlateMusic = "csfff_allplate_bgm";
constexpr TotalLevel kPlateLevels[] = {{2, 15, kPlateMusic}, {0, 15, kPlateMusic}, {4, 15, kPlateMusic}};
constexpr float kTotalStays = 0.5f;

Slot_PopUpStyle TotalStyle(const std::string& skeleton, const Vec2& place, const TotalLevel& level,
                           Slot_PopUpStyle::Number amount) {
    amount.z = 60;
    return {.layers = {{.skeleton = skeleton,
                        .appear = level.animation,
                        .loop = level.animation + 1,
                        .place = place,
                        .z = 50}},
            .amount = std::move(amount),
            .stopsMusic = true,
            .sound = level.sound,
            .counting = {.hint = true, .touchCollects = true},
            .stay = kTotalStays};
}

}  // namespace

Slot_PopUpStyle Csfff_EffectFreeGameEnter::Style() const {
    return {.dimmer = {.opacity = 0},
            .layers = {{.skeleton = Csfff::Skeleton("csbx"), .appear = 0, .loop = 1, .z = 1}},
            .stopsMusic = true,
            .sound = "csfff_f_vo"};
}

// The god of fortune stands on the lower edge of the picture.
void Csfff_EffectFreeGameEnter::Decorate() {
    m_pMainAni->setPositionY(-AddSlotPicture(this, "csfff_cs_bg.jpg")->getContentSize().height / 2);
}

Slot_PopUpStyle Csfff_EffectAddFreeGame::Style() const {
    return {
        .layers = {{.skeleton = "slot_freespinsEff_lanterns47", .appear = 0}},
        .spins = {
            .font = "lanterns47_freespins_nf.fnt", .place = {210, 10}, .scale = 0.6f, .isGrouped = false}};
}

void Csfff_EffectAddFreeGame::Begin() {
    Node* number = getChildByName("PopUpSpins");
    number->setVisible(false);
    number->runAction(Sequence::create(DelayTime::create(0.2f), Show::create()));
    CloseIn(SecondsOf(m_pMainAni.get(), 0));
}

Csfff_EffectFreeGameWin::Csfff_EffectFreeGameWin(Slot_BaseMainUILayer* screen, int level, int64_t win)
    : Slot_BaseEffectFreeGameWin(screen, 0, win, kFreeGameLevels[level - 1].seconds), m_iLevel(level) {}

Slot_PopUpStyle Csfff_EffectFreeGameWin::Style() const {
    Slot_PopUpStyle style =
        TotalStyle("slot_bigwin_EFF_universal", {0, -9}, kFreeGameLevels[m_iLevel - 1],
                   {.font = "base_game_eff_win_n.fnt", .place = {-5, -138}, .scale = 0.45f});
    style.dimmer.opacity = 160;
    return style;
}

Csfff_EffectAllPlateLineWin::Csfff_EffectAllPlateLineWin(Slot_BaseMainUILayer* screen, int level, int64_t win)
    : Slot_WinPopUp(screen, 0, win, kPlateLevels[level - 1].seconds, kTotalStays), m_iLevel(level) {}

Slot_PopUpStyle Csfff_EffectAllPlateLineWin::Style() const {
    const float width = Director::getInstance()->getWinSize().width - 50;
    return TotalStyle(Csfff::Skeleton("qpj"), {}, kPlateLevels[m_iLevel - 1],
                      {.font = "csfff_qp_num.fnt", .place = {0, -100}, .maxWidth = width, .margin = 0.8f});
}

void Csfff_EffectAllPlateLineWin::Report() {
    m_pMainUILayer->CallBackScreenShot(m_llWinMoney, 0, Kind(), false, 0);
}

Csfff_RuleUILayer::Csfff_RuleUILayer(Slot_BaseMainUILayer* screen)
    : Slot_BaseRuleUILayer(
          screen, {.sheets = {"csfff_rule_ui.plist"},
                   .background = {{"csfff_rule_bg.png"}},
                   .pages = Slot_RulePagesStyle::Numbered(3, {{{"csfff_rule_word%d.png", {0, 54}}}}),
                   .previous = {.picture = "csfff_rule_btn_jt.png", .place = {-230, -314}},
                   .next = {.picture = "csfff_rule_btn_jt.png", .place = {230, -314}, .mirrored = true},
                   .close = {.picture = "csfff_rule_btn_back.png", .place = {0, -314}}}) {}

}  // namespace SLOTCOMMON_NS
