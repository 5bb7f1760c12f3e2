#include "slots/themes/vodo/Vodo_FrameUILayer.h"

#include "common/ComMethod.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/vodo/Vodo_GameLogic.h"
#include "slots/themes/vodo/Vodo_PosConf.h"

namespace SLOTCOMMON_NS {

void Vodo_FrameUILayer::onEnter() {
    PZGameLayer::onEnter();
    AddPlist("slot_frame_ui.plist");
    Node* plaque = CreatePlaque();
    plaque->setPosition(Vodo_PosConf::g_ptFrameJPValuePos);
    addChild(plaque);
    m_pGrandLabel = Label::createWithBMFont(kGrandFont, "0");
    m_pGrandLabel->setPosition(0, 2);
    plaque->addChild(m_pGrandLabel.get(), 0, "grand");
    AddBorder();
}

Node* Vodo_FrameUILayer::CreatePlaque() {
    Node* plaque = Node::create();
    for (const float mirror : {1.0f, -1.0f}) {
        Node* half = Node::create();
        half->setScaleX(mirror);
        plaque->addChild(half);
        Node* plate = CreateSlotStretched("vodo_frame_jp_bg.png", {262, 84}, {60, 40, 10, 8});
        plate->setPosition(-130, 0);
        half->addChild(plate);
        AddSlotPicture(half, "vodo_frame_jp_bg2.png", {-160, 46});
        AddSlotPicture(half, "vodo_frame_jp_bg3.png", {-66, 46});
    }
    AddSlotPicture(plaque, "vodo_frame_jp_grand.png", {0, 46});
    return plaque;
}

void Vodo_FrameUILayer::AddBorder() {
    Node* border = Node::create();
    border->setPosition(Vodo_PosConf::g_ptFrameKuangPos);
    addChild(border);
    for (const float x : {-204, -68, 68, 204})
        AddSlotPicture(border, "vodo_frame_fengge.png", {x, -48})->setScaleY(1.82f);
    Node* halves = CreateSlotHalves("vodo_frame_kuang.png", 0);
    halves->setScale(0.95f, 0.99f);
    border->addChild(halves);
}

void Vodo_FrameUILayer::setBonusValue(int betIndex) {
    ShowAtOnce(betIndex, Vodo_GameLogic::m_baseInfo.llGrandPool);
}

void Vodo_FrameUILayer::ShowAtOnce(int betIndex, int64_t pool) {
    m_grand.Show(pool);
    ShowGrand(betIndex, pool);
}

void Vodo_FrameUILayer::ShowBonusGrand(int64_t pool) { ShowGrand(Local().m_iBetIndex, pool); }

void Vodo_FrameUILayer::ShowGrand(int betIndex, int64_t pool) {
    constexpr float kWidestAtUsualScale = 455, kRoom = 410;
    if (!m_pGrandLabel) return;
    m_pGrandLabel->setString(ComMethod::GetMonyString(Vodo_GameLogic::GrandOf(betIndex, pool), 1));
    const float width = m_pGrandLabel->getContentSize().width;
    m_pGrandLabel->setScale(width > kWidestAtUsualScale ? kRoom / width : 0.9f);
}

}  // namespace SLOTCOMMON_NS
