/*
 * Leads from the reels to the free games in three steps: the gods of the full bags fly in, a panel
 * shows them with the spins, and a transition turns them into orbs. Events in the skeleton
 * animations drive most steps, so their names must match those in the art. The logic says which
 * bags are full, and the gods made for the panel are kept for the transition. The main screen is
 * told when to change the game, when the burst starts and when all is over.
 */
#include "slots/themes/fdll/Fdll_EffectFreeGameEnter.h"

#include "framework/RunLater.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/fdll/FdllArt.h"
#include "slots/themes/fdll/Fdll_GameLogic.h"
#include "slots/themes/fdll/Fdll_MainUILayer.h"
#include "slots/themes/fdll/Fdll_PosConf.h"
#include "slots/themes/fdll/Fdll_RollerLayer.h"

namespace SLOTCOMMON_NS {

using namespace fdll;

namespace {

// What sets one god apart: the part of its animation names, the x of its place on the screen, its
// turn about the upright axis in degrees, and the frames in which it appears.
struct Guest {
    const char* name;  // in animations
    float homeX, turn;
    Frames appears;
};
// Indexed by Bag, so the rows must keep the order Lu, Shou, Fu.
constexpr Guest kGuests[kBags] = {
    {"lu", 235, -2, {460, 490}}, {"shou", -235, 2, {530, 560}}, {"fu", 0, 0, {440, 470}}};

bool IsGuest(Bag bag) { return Fdll_GameLogic::shareGameLogic()->IsFull(bag); }
int GuestCount() { return Fdll_GameLogic::shareGameLogic()->FullBagCount(); }

const char* EntryAnimation() {
    constexpr const char* kByBits[] = {"",          "into_1_lu",   "into_1_shou",   "into_2_shoulu",
                                       "into_1_fu", "into_2_fulu", "into_2_fushou", "into_3"};
    // Each full bag sets a bit: Lu 1, Shou 2, Fu 4. Lu and Fu together give 5, which is
    // into_2_fulu.
    return kByBits[IsGuest(kLu) + 2 * IsGuest(kShou) + 4 * IsGuest(kFu)];
}

// On the panel: -1 left, 0 in the middle, 1 right.
float SideOf(Bag bag) {
    // A single god stands in the middle, as does Fu among three. Of two, Fu takes the side that is
    // left: right beside Shou, left beside Lu.
    const int count = GuestCount();
    if (count < 2 || (bag == kFu && count == kBags)) return 0;
    return bag == kLu || (bag == kFu && IsGuest(kShou)) ? 1 : -1;
}

float ScaleOnPanel(Bag bag) {
    // Alone, Fu gets 2.45 and the others 2.5. In a pair the others get 2.32, while Fu, and all
    // gods in a group of three, get 2.15.
    const int count = GuestCount();
    if (count == 1) return bag == kFu ? 2.45f : 2.5f;
    return count == 2 && bag != kFu ? 2.32f : 2.15f;
}

}  // namespace

// --- the gods leave their places

void Fdll_EffectFreeGameEnter::Begin() {
    auto* screen = Screen<Fdll_MainUILayer>();
    for (const Bag bag : {kFu, kLu, kShou}) {
        if (!IsGuest(bag)) continue;
        const Guest& guest = kGuests[bag];
        FlashSkeleton(screen->CentreNode(), Skeleton("mfxj"), std::string("eff_") + guest.name,
                      {guest.homeX, 0});
    }
    // The panel is opened by the animation's last listed event, mfcs, and not by a timer.
    RunStages(AddSkeleton(AddClipped(false, 0), Skeleton("mfxj"), {}), {EntryAnimation()},
              {{"zz", [this] { FadeDimmer(200, 0.33f); }},
               {"sx", [screen] { screen->CallBackFreeGameEnterSX(); }},
               {"mfcs", [this] { ShowFreeTimesTips(); }}});
}

// Children of the returned node are drawn only outside the outline, because the clipping is
// inverted.
Node* Fdll_EffectFreeGameEnter::AddClipped(bool withFreeGamePicture, int z) {
    Node* outline = Fdll_RollerLayer::CreateOutline(withFreeGamePicture);
    // The outline becomes part of this pop-up, so the pop-up's own position is taken off the
    // reels' place.
    outline->setPosition(Fdll_PosConf::g_ptRollerPos - getPosition());
    ClippingNode* clipped = ClippingNode::create(outline);
    clipped->setInverted(true);
    // With a threshold of 0, fully transparent pixels of the outline don't count as part of its
    // shape.
    clipped->setAlphaThreshold(0);
    addChild(clipped, z);
    return clipped;
}

// --- the panel

void Fdll_EffectFreeGameEnter::ShowFreeTimesTips() {
    // Orders 1 to 5 stack clouds, background, gods, panel and flash from back to front.
    m_pBackClouds = AddSkeleton(this, Skeleton("fszc"), {}, {}, 1);
    m_pBackClouds->setName("pAniYunHou");
    m_pBackground = AddSkeleton(this, Skeleton("fs"), {"eff_cx", "eff_loop"}, {}, 2);
    for (const Bag bag : kAllBags)
        if (IsGuest(bag)) AddGod(bag);
    AddPanel();
    FlashSkeleton(this, Skeleton("fs"), "baodian", {0, -30}, 5);
    CloseIn(kUsualStay);
}

// The holder carries the later move and growth, while the model keeps its place and does the
// fading. For Fu and Shou alone, the models stand at x 120 and -120; of three, the outer ones
// stand at 200 and -200.
void Fdll_EffectFreeGameEnter::AddGod(Bag bag) {
    const int count = GuestCount();
    Node* model = SkinnedModel::create(kModels[bag]);
    model->setRotation3D({10, kGuests[bag].turn, 0});
    model->setScale(ScaleOnPanel(bag));
    model->setPosition3D({SideOf(bag) * (count == kBags ? 200 : 120), count == 1 ? 90.0f : 100.0f,
                          bag == kFu ? -400.0f : -500.0f});
    // Stays hidden until the panel's animation reaches the event that calls ShowGod.
    model->setVisible(false);
    Node* holder = Node::create();
    holder->addChild(model);
    addChild(holder, 3);
    // Adding at the front turns the order of kAllBags round, so Fu, if present, is god 0 and its
    // orb is the one that bursts.
    m_gods.insert(m_gods.begin(), {bag, holder, model});
}

// Of three gods Fu comes first.
void Fdll_EffectFreeGameEnter::AddPanel() {
    m_pPanel = AddSkeleton(this, Skeleton("fs"), {}, {}, 4);
    auto* button = ui::Button::createWithExtraAbove("fdll_btn_S_GN.png", "", "", "fdll_btn_S_GN_start.png",
                                                    ui::TextureResType::Plist);
    SetButton(button);
    AttachToSlot(m_pPanel.get(), "anniu", button);
    Label* spins = Label::createWithBMFont("fdll_freespin_num.fnt", std::to_string(m_iShownSpins));
    spins->setName("PopUpSpins");
    spins->setScale(m_iShownSpins > 99 ? 0.94f : 1);
    AttachToSlot(m_pPanel.get(), "mfcs", spins);

    SkeletonStages stages;
    for (const God& god : m_gods) {
        // Only a group of three is split: Fu comes with juese_1 and the other two with juese_2.
        // One or two gods all come with juese_1.
        const bool comesLater = m_gods.size() == kBags && god.bag != kFu;
        stages.push_back({comesLater ? "juese_2" : "juese_1", [this, god] { ShowGod(god); }});
    }
    RunStages(m_pPanel.get(), {"cx", "loop"}, std::move(stages));
}

void Fdll_EffectFreeGameEnter::ShowGod(const God& god) const {
    const char* file = kModels[god.bag];
    // Made visible at opacity 0, so that the fade has something to bring in and no full frame
    // flashes up.
    god.model->setVisible(true);
    god.model->setOpacity(0);
    god.model->runAction(
        Sequence::create(Spawn::create(Playing(file, kGuests[god.bag].appears), FadeIn::create(0.2f)),
                         Repeat::create(Playing(file, {40, 100}), 3)));
}

// --- the transition

void Fdll_EffectFreeGameEnter::scheduleAutoEnter(float) {
    // The panel is tested first, so a call before it exists doesn't use up the flag and a later
    // one still starts the transition. Further calls do nothing.
    if (!m_pPanel || std::exchange(m_bHasStarted, true)) return;
    KeepOpen();
    m_pButton->setEnabled(false);
    Slot_BaseSound::PlayEffectSound("fdll_free_confirm");
    PlayTransitionAni();
}

void Fdll_EffectFreeGameEnter::PlayTransitionAni() {
    Slot_BaseSound::PlayEffectSound("fdll_fg_guocahng");
    for (const God& god : m_gods) {
        // Side gods drift outwards by 100, or 80 in a pair, and all sink by 120. A god in the
        // middle goes straight down.
        const Vec2 way(SideOf(god.bag) * (m_gods.size() == kBags ? 100 : 80), -120);
        god.holder->runAction(Sequence::create(
            DelayTime::create(1),
            EaseSineIn::create(Spawn::create(ScaleTo::create(2, 1.5f), MoveBy::create(2, way)))));
    }
    PlayMotion(m_pBackClouds.get(), {"yun_hou"});
    m_pBackground->runAction(Sequence::create(DelayTime::create(1.33f), FadeOut::create(0.33f)));

    Node* clipped = AddClipped(true, 5);
    // The front clouds fire events 1, 2 and 3, which turn the gods into orbs in the order of
    // m_gods. UI fades the panel and cj changes the scene.
    SkeletonStages stages;
    for (size_t i = 0; i < m_gods.size(); ++i)
        stages.push_back({std::to_string(i + 1), [this, i, clipped] { TurnIntoOrb(i, clipped); }});
    stages.push_back({"UI", [this] { m_pPanel->runAction(FadeOut::create(0.2f)); }});
    stages.push_back({"cj", [this] { ChangeScene(); }});
    // The first orb normally starts the burst. With no gods there is no orb, so the end of the
    // clouds does it, or the pop-up would not close.
    RunStages(AddSkeleton(this, Skeleton("fszc"), {}, {}, 6), {"yun_qian"}, std::move(stages), [this] {
        if (m_gods.empty()) CallBackAniBaoGuang();  // free games that no bag has won
    });
}

// The first orb is the one that bursts.
void Fdll_EffectFreeGameEnter::TurnIntoOrb(size_t index, Node* clipped) {
    const God& god = m_gods[index];
    const std::string name = kGuests[god.bag].name;
    const Vec2 place = god.model->getPosition();
    // Stops the drift and the model's animation first, so the god fades on the spot and the effect
    // added to its holder doesn't move.
    god.holder->stopAllActions();
    god.model->stopAllActions();
    god.model->runAction(FadeOut::create(0.3f));
    AddSkeleton(god.holder.get(), Skeleton("fszc"), {"eff_" + name}, place, 4);

    ExSkeletonAnimation* orb = AddSkeleton(clipped, Skeleton("fszc"), {}, place, 5);
    if (god.bag == kFu) orb->setScale(1.1f);
    RunStages(orb, {"eff_qiu_" + name}, {{"luodian", [this, index] {
                                              if (index == 0) CallBackAniBaoGuang();
                                          }}});
}

void Fdll_EffectFreeGameEnter::ChangeScene() {
    // Both the cj event and the burst come here; the first one changes the scene and the other
    // finds the flag set.
    if (std::exchange(m_bHasChanged, true)) return;
    FadeDimmer(0, 0);
    Screen<Fdll_MainUILayer>()->CallBackChangeGame(Fdll_MainUILayer::kFreeGame);
}

void Fdll_EffectFreeGameEnter::CallBackAniBaoGuang() {
    constexpr float kAboveReels = 421;
    // Makes sure that the free game is on screen before the orb bursts over it, even if cj has not
    // come yet.
    ChangeScene();
    auto* screen = Screen<Fdll_MainUILayer>();
    // Turns a height on the screen into one measured from its centre. With reels at y 600 and a
    // window 1280 high, it is 600 + 421 - 640 = 381.
    const float y =
        Fdll_PosConf::g_ptRollerPos.y + kAboveReels - Director::getInstance()->getWinSize().height / 2;
    const float seconds = FlashSkeleton(screen->CentreNode(), Skeleton("fszc"), "eff_b", {0, y}, 5);
    screen->CallBackFreeGameEnterAni();
    // The pop-up lasts as long as the burst; closing it sooner would drop this timer's owner
    // before the flash is over.
    RunLater(this, seconds, [this] { Close(); });
}

void Fdll_EffectFreeGameEnter::Report() { Screen<Fdll_MainUILayer>()->CallBackFreeGameEnterEnd(); }

}  // namespace SLOTCOMMON_NS
