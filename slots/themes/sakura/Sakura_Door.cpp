#include "slots/themes/sakura/Sakura_Door.h"

#include "app/BaseGlobal.h"

namespace SLOTCOMMON_NS {

static constexpr const char *kDoorSkeleton = "slot_S_door_Eff_yjwy",
                            *kDoorLightSkeleton = "slot_S_win_Eff_yjwy";

Sakura_Door::Sakura_Door() {
    m_pDoorAni = AddSkeleton(this, kDoorSkeleton, {});
    m_pDoorAni->setName("doorAni");
    m_pDoorClip = ClippingRectangleNode::create({-56.5f, -55.5f, 113, 111});
    addChild(m_pDoorClip.get());
    m_pDoorNumAni = AddSkeleton(m_pDoorClip.get(), kDoorSkeleton, {"win3_num"});
    m_pDoorLabel = Label::createWithBMFont("slot_yjwy_bs3_num.fnt", "X1");
    m_pDoorLabel->setName("door multiple");
    AttachToSlot(m_pDoorNumAni.get(), "num", m_pDoorLabel.get());
    m_pDoorLight = AddSkeleton(this, kDoorLightSkeleton, {.loop = "yellow"});
    SetValue(Sakura::kClosed);
}

void Sakura_Door::SetValue(int value) {
    m_iDoorMul = value;
    SetLit(false);
    m_pDoorNumAni->setVisible(value > Sakura::kOpen);
    if (value < Sakura::kOpen) return void(PlayMotion(m_pDoorAni.get(), {.loop = "win1_loop"}));
    PlayMotion(m_pDoorAni.get(), {value == Sakura::kOpen ? "win2" : "win3"});
    if (value == Sakura::kOpen) return;
    PlayMotion(m_pDoorNumAni.get(), {"win3_num"});
    ShowMultiple();
}

void Sakura_Door::SetLit(bool isLit) {
    m_pDoorLight->setVisible(isLit);
    m_pDoorLight->removeAllChildren();
    if (isLit)
        AddSkeleton(m_pDoorLight.get(), kDoorLightSkeleton, {.loop = "door_loop"})->setName("pSelPink");
}

void Sakura_Door::Advance() {
    const int before = m_iDoorMul;
    if (before <= Sakura::kOpen) return SetValue(Sakura::NextDoorValue(before));
    SetLit(false);
    m_iDoorMul = Sakura::NextDoorValue(before);
    RemoveAfter(AddSkeleton(this, kDoorSkeleton, {"change"}), 1);
    ShowMultiple();
    SlideUpFrom(before);
}

void Sakura_Door::ShowMultiple() {
    m_pDoorLabel->setString("x" + BaseGlobal::GetMonyString(m_iDoorMul));
    m_pDoorLabel->setScale(m_iDoorMul >= 100 ? 0.85f : m_iDoorMul >= 10 ? 0.9f : 1);
}

// The new number pushes the old one out.
void Sakura_Door::SlideUpFrom(int before) {
    constexpr float kWay = 100;
    const auto slide = [] { return EaseInOut::create(MoveBy::create(0.3f, Vec2(0, kWay)), 3); };
    m_pDoorNumAni->stopAllActions();
    m_pDoorNumAni->setPositionY(-kWay);
    m_pDoorNumAni->runAction(slide());
    Label* old = Label::createWithBMFont("slot_yjwy_bs2_num.fnt", "x" + std::to_string(before));
    old->setScale(0.34f);
    m_pDoorClip->addChild(old);
    old->runAction(Sequence::create(slide(), RemoveSelf::create()));
}

}  // namespace SLOTCOMMON_NS
