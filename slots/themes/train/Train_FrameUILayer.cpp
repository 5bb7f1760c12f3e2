#include "slots/themes/train/Train_FrameUILayer.h"

#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/train/Train_GameLogic.h"

namespace SLOTCOMMON_NS {

using namespace Train;

namespace {

struct JackpotPlace {
    Jackpot type;
    const char* name;
    Vec2 badge;
    float x;  // of its amount
};
constexpr JackpotPlace kJackpotPlaces[] = {{kGrand, "grand", {-298, 291}, -301},
                                           {kMajor, "major", {-85, 291}, -89},
                                           {kMinor, "minor", {111, 291}, 107},
                                           {kMini, "mini", {305, 290}, 308}};
constexpr int kGrandPlate = 0;

}  // namespace

void Train_FrameUILayer::onEnter() {
    PZGameLayer::onEnter();
    AddBackgrounds();
    AddJackpots();
    setMyBonusGrand(TrainBase().llGrandPool);
}

void Train_FrameUILayer::AddBackgrounds() {
    constexpr const char* kPictures[] = {"slot_vado_game_base_d.png", "slot_vado_game_free_d.png",
                                         "slot_vado_holdrespin_pm.png"};
    for (int mode = kBaseGame; mode <= kBoard; ++mode) {
        Node* background = Node::create();
        background->setCascadeOpacityEnabled(true);
        AddSlotPicture(background, kPictures[mode]);
        background->setOpacity(mode == kBaseGame ? 255 : 0);
        addChild(background);
        m_pBackground[mode] = background;
    }
    for (const float mirror : {1.0f, -1.0f})
        AddSkeleton(m_pBackground[kBoard].get(), "slot_bg_respin_Eff_VezereZoraz", {.loop = "frame_loop"})
            ->setScaleX(mirror);
}

void Train_FrameUILayer::AddJackpots() {
    m_pPlates = make<JackpotPlates>();
    addChild(m_pPlates.get());
    for (const JackpotPlace& place : kJackpotPlaces) {
        AddSlotPicture(this, std::string("slot_hl_game_") + place.name + ".png", place.badge);
        Label* amount = Label::createWithBMFont("Slot_hl_coin_num.fnt", "0");
        amount->setPosition(place.x, 267);
        amount->setScale(0.5f);
        addChild(amount, 0, place.name);
        AddSkeleton(this, "slot_bg_JP_Eff_VezereZoraz", {.loop = "animation"}, amount->getPosition());
        m_pPlates->AddLevel(
            {.label = amount,
             .valueOf = [type = place.type](
                            int) { return TrainLogic().TimesBet(Train_GameLogic::MultipleOfJackpot(type)); },
             .scale = 0.5f,
             .scales = {{99'999'999'999'999'999, 0.3f},
                        {999'999'999'999'999, 0.35f},
                        {9'999'999'999'999, 0.4f},
                        {99'999'999'999, 0.45f}}});
    }
}

void Train_FrameUILayer::setBonusValue(int betIndex) {
    setMyBonusGrand(TrainBase().llGrandPool);
    m_pPlates->ShowBet(betIndex);
}

void Train_FrameUILayer::setMyBonusGrand(int64_t pool) { m_pPlates->SetPool(kGrandPlate, pool); }

// A pool that has been won stays until its pop-up has shown it.
void Train_FrameUILayer::setBonusGrand(int64_t pool) {
    if (pool > m_pPlates->ShownPool(kGrandPlate)) m_pPlates->RunPool(kGrandPlate, pool);
}

void Train_FrameUILayer::replaceGameView(int mode, float seconds) {
    for (int other = kBaseGame; other <= kBoard; ++other) {
        m_pBackground[other]->stopAllActions();
        m_pBackground[other]->runAction(FadeTo::create(seconds, other == mode ? 255 : 0));
    }
}

}  // namespace SLOTCOMMON_NS
