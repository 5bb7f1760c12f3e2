#include "lobby/shop/offers/AwardPair.h"

#include "common/award/AwardBurst.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"

void AddAwardBackdrop(Node* parent, const Vec2& middle) {
    constexpr float kFade = 0.1f;
    AddModalMask(parent, 0)->runAction(FadeTo::create(kFade, 200));
    Sprite* plate = AddFrame(parent, "VK_tybj_bg.png", middle + Vec2{0, 249});
    AddFrame(plate, "VK_tybj_bt_jjj.png", {MiddleOf(*plate).x, 81});
    plate->setOpacity(0);
    plate->runAction(FadeIn::create(kFade));
}

void AddAwardTips(Node* parent, const std::string& text, const Vec2& place) {
    Sprite* strip = AddStretched(parent, "VK_tybj_tips.png", {650, 50}, place, {.insets = {66, 15, 2, 2}});
    AddText(strip, text, {24, {255, 232, 131}}, MiddleOf(*strip));
}

void AddAwardPair(Node* parent, const Vec2& place, Node* picture, Node* amount) {
    constexpr const char* kFlash = "vorn_award_EFF_universal";
    ExSkeletonAnimation* below = AddSkeleton(parent, kFlash, {"ani_cx_down", "ani_loop_down"}, place);
    AttachToSlot(below, "daoju", picture);
    AttachToSlot(below, "shuzi", amount);
    AddSkeleton(parent, kFlash, {"ani_cx_up", "ani_loop_up"}, place);
}

Node* CreateDaysLabel(int days, const Vec2& place) {
    Node* label = Node::create();
    label->setCascadeOpacityEnabled(true);
    label->setPosition(place);
    PutAt(label, CreateAwardAmount(std::to_string(days)))->setAnchorPoint(kRight);
    AddFrame(label, "VK_spin_z_t.png", {10, -6}, {.anchor = kLeft});
    return label;
}
