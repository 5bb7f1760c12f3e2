/*
 * Draws the border of the reels and the plaque of the GRAND, and keeps the amount on it up to
 * date. The plates get the pool and the bet separately. The label is both a child of the plaque
 * and the display of the plates' single level.
 */
#include "slots/themes/vodo/Vodo_FrameUILayer.h"

#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/vodo/Vodo_GameLogic.h"
#include "slots/themes/vodo/Vodo_PosConf.h"

namespace SLOTCOMMON_NS {

void Vodo_FrameUILayer::onEnter() {
    // Calls PZGameLayer directly, so an onEnter of the base frame would not run.
    PZGameLayer::onEnter();
    AddPlist("slot_frame_ui.plist");
    AddPlaque();
    AddBorder();
}

void Vodo_FrameUILayer::AddPlaque() {
    Node* plaque = CreatePlaque();
    plaque->setPosition(Vodo_PosConf::g_ptFrameJPValuePos);
    addChild(plaque);
    Label* amount = Label::createWithBMFont(kGrandFont, "0");
    amount->setPosition(0, 2);
    plaque->addChild(amount, 0, "grand");

    m_pPlates = make<JackpotPlates>();
    addChild(m_pPlates.get());
    // valueOf is given a pool of 0 and so answers only the bet's share. The pool comes through
    // SetPool or RunPool, and would count twice if it were added here.
    m_pPlates->AddLevel({.label = amount,
                         .valueOf = [](int bet) { return Vodo_GameLogic::GrandOf(bet, 0); },
                         .maxWidth = 410,
                         .margin = 0,
                         .scale = 0.9f});
}

Node* Vodo_FrameUILayer::CreatePlaque() {
    Node* plaque = Node::create();
    for (const float mirror : {1.0f, -1.0f}) {
        Node* half = Node::create();
        half->setScaleX(mirror);
        plaque->addChild(half);
        // Centred at -130 and 262 wide, the plate reaches 1 past the middle, so it overlaps its
        // mirror image by 2.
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
    // Four dividers, 136 apart like the columns, each halfway between two column centres.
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
    m_pPlates->SetPool(kGrandLevel, pool);
    m_pPlates->ShowBet(betIndex);
}

}  // namespace SLOTCOMMON_NS
