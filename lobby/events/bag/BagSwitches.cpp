// The bag's two switches: props pay for spins by themselves, and props fall.
#include "common/PropId.h"
#include "common/messages/TipOnce.h"
#include "common/pieces/Pieces.h"
#include "lobby/events/EventParts.h"
#include "lobby/events/bag/SLot_ResidentActivity.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/UsageType.h"

using namespace events;

namespace {

enum SwitchFlag { kSwitchOn = 1, kSwitchOff = 2 };

}  // namespace

struct SLot_ResidentActivity::Switch {
    int JbdjInfo::*flag;
    void (IGameBaseCallBack::*tell)(int propId, int flag);
    const char *button, *tick, *helpButton, *help;
    int labelText, helpText;
    int helpArrow, portraitHelpArrow, portraitHelpWidth;
    int subState;
    const char* loggedOn;
};

const std::array<SLot_ResidentActivity::Switch, 2>& SLot_ResidentActivity::Switches() {
    enum { kAutoUseText = 26, kDropsText, kNoDropsHelpText, kUseByHandHelpText };
    static constexpr std::array<Switch, 2> kSwitches = {{
        {&JbdjInfo::iAutoUseFlag, &IGameBaseCallBack::CallBackJbdjAutoUseFlag, "pBtnAutoUse", "pAutoUseTick",
         "pBtnAutoUserHelpTips", "pAutoSpinNodeTips", kAutoUseText, kUseByHandHelpText, 100, 100, 200,
         kSwitchesUse, "2"},
        {&JbdjInfo::iFallDownFlag, &IGameBaseCallBack::CallBackJbdjFallDownFlag, "pBtnFallDown",
         "pFallDownTick", "pBtnFallDownHelpTips", "pFallDownNodeTips", kDropsText, kNoDropsHelpText, 180, 300,
         600, kSwitchesDrops, "1"},
    }};
    return kSwitches;
}

JbdjInfo SLot_ResidentActivity::SwitchedProp() const {
    const JbdjModel& bag = *JbdjModel::getInstance();
    JbdjInfo prop = bag.GetPropInfoById(bag.GetPropId(m_SelectItemInfo.prop_id) ? m_SelectItemInfo.prop_id
                                                                                : int{kPropCoinBox});
    if (prop.iPropID == 0) prop.iPropID = kPropCoinBox;
    return prop;
}

void SLot_ResidentActivity::AddSwitches(const Vec2& first, const Vec2& step) {
    Node* content = m_pContent.get();
    Vec2 place = first;
    for (const Switch& which : Switches()) {
        AddFrame(content, "Slot_bag_btn_choose.png", place);
        AddFrame(content, "Slot_bag_btn_choose2.png", place, {.name = which.tick});
        PutAt(content, CreateEmptyButton({60, 60}, which.button, [this, &which] { Toggle(which); }), place);
        const Label* label = AddText(content, ActivityText(which.labelText),
                                     {22, {253, 226, 234}, kRegular, kLeft}, place + Vec2(32, 0));
        PutAt(content,
              CreateButton("Slot_bag_btn_rule.png", which.helpButton, [this, &which] { ShowHelp(which); }),
              {label->getBoundingBox().getMaxX() + 20, place.y});
        place += step;
    }
}

void SLot_ResidentActivity::CheckKaiGuan(const JbdjInfo& prop) {
    for (const Switch& which : Switches())
        SetShown(m_pContent.get(), which.tick, prop.*which.flag == kSwitchOn);
}

// The host changes the model at once.
void SLot_ResidentActivity::Toggle(const Switch& which) {
    const JbdjInfo prop = SwitchedProp();
    const bool on = prop.*which.flag != kSwitchOn;
    m_pCallBack.Call(which.tell, prop.iPropID, on ? kSwitchOn : kSwitchOff);
    CheckKaiGuan(SwitchedProp());
    if (!on) ShowHelp(which);
    Report(which.subState, 0, on ? which.loggedOn : "2");
}

void SLot_ResidentActivity::ShowHelp(const Switch& which) {
    Node* content = m_pContent.get();
    if (content->child(which.help)) return;
    const int width = m_bPortrait ? which.portraitHelpWidth : 600;
    const int arrow = m_bPortrait ? which.portraitHelpArrow : which.helpArrow;
    ShowTimedTip(content, {.name = which.help,
                           .text = ActivityText(which.helpText),
                           .look = {22, kTipYellow, kArrowTop, 2, arrow, 6, width},
                           .place = content->child(which.helpButton)->getPosition() - Vec2(0, 20),
                           .seconds = 2});
}

void SLot_ResidentActivity::RemoveHelp() {
    for (const Switch& which : Switches()) m_pContent->removeChildByName(which.help);
}
