#include "slots/themes/panda/Panda_RandomLayer.h"

#include "common/ComMethod.h"
#include "framework/RunLater.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/panda/Panda_GameLogic.h"
#include "slots/themes/panda/Panda_MainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

struct WheelSector {
    const char* picture;
    float rotation;
    Vec2 place;
};

constexpr WheelSector kOuterLooks[Panda::kOuterSectors] = {{"panda_zp_wq_RD.png", -50, {153, 438}},
                                                           {"panda_zp_wq_BU.png", -140, {102, 157}},
                                                           {"panda_zp_wq_PN.png", 131, {380, 100}},
                                                           {"panda_zp_wq_GN.png", 45, {445, 370}}};
constexpr WheelSector kInnerLooks[Panda::kInnerSectors] = {
    {nullptr, -50, {85, 238}}, {nullptr, 70, {268, 200}}, {nullptr, -170, {143, 60}}};
constexpr Vec2 kHub{587, 352};

Vec2 MiddleOf(const Node* node) {
    return {node->getContentSize().width / 2, node->getContentSize().height / 2};
}

}  // namespace

// --- the wheel's parts

Panda_RandomLayer::Panda_RandomLayer(Panda_MainUILayer* screen) : m_pMainUILayer(screen) {}

void Panda_RandomLayer::onEnter() {
    PZGameLayer::onEnter();
    AddPlist("panda_zhuanpan.plist");
    PutAt(this, LayerColor::create({0, 0, 0, 220}), -getPosition());
    Node* wheel = AddSlotPicture(this, "panda_zp_bg.png");
    m_pWheel = wheel;
    AddSkeleton(wheel, Panda::kWheelAni, {.loop = Panda::kZPBeginLight}, MiddleOf(wheel));
    AddSlotPicture(wheel, "panda_zp_nq_jb.png", kHub);
    AddOuterRing();
    AddInnerRing();
    AddButton();
    ShowRandomTable(false);
}

void Panda_RandomLayer::AddOuterRing() {
    m_outer.disc = PutAt(m_pWheel.get(), CreateSlotPicture("panda_zp_wqbg.png"), kHub, 5);
    m_outer.disc->setName("outer_ring");
    for (const WheelSector& look : kOuterLooks) {
        Node* sector = AddSlotPicture(m_outer.disc.get(), look.picture, look.place);
        sector->setRotation(look.rotation);
        Label* label = AddDigits(sector, "panda_zp_wq_num.fnt", "", {-58, 62});
        label->setRotation(-16);
        m_outer.labels.emplace_back(label);
    }
}

void Panda_RandomLayer::AddInnerRing() {
    constexpr const char* kFont = "panda_zp_nq_num.fnt";
    Node* disc = PutAt(m_pWheel.get(), CreateSlotPicture("panda_zp_nq.png"), kHub, 6);
    disc->setName("inner_ring");
    m_inner.disc = disc;
    for (const WheelSector& look : kInnerLooks) {
        Label* label = AddDigits(disc, kFont, "", look.place);
        label->setRotation(look.rotation);
        AddDigits(label, kFont, "*", {-20, 15})->setRotation(-17);
        m_inner.labels.emplace_back(label);
    }
    m_pPointer = AddSkeleton(disc, Panda::kWheelAni, {}, MiddleOf(disc) + Vec2(0, 10));
}

void Panda_RandomLayer::AddButton() {
    auto* button = ui::Button::create("panda_zp_btn.png", "", "", ui::TextureResType::Plist);
    m_pButton = PutAt(m_pWheel.get(), button, kHub + Vec2(0, 20), 100);
    button->setName("BtnWheel");
    button->addClickEventListener([this](Ref*) { DelaytimeForClickBtn(0); });
    AddSkeleton(button, Panda::kWheelAni, {.loop = Panda::kZPSpinLight}, MiddleOf(button) - Vec2(0, 10));
}

void Panda_RandomLayer::Ring::ShowValues(std::span<const int32_t> numbers) {
    disc->setRotation(0);
    values.assign(numbers.begin(), numbers.end());
    for (size_t sector = 0; sector < labels.size(); ++sector)
        labels[sector]->setString(std::to_string(values[sector]));
}

void Panda_RandomLayer::InitTableNumber(int level) {
    const int table = std::clamp(level, 1, Panda::kWheelLevels) - 1;
    m_inner.ShowValues(Panda_GameLogic::m_baseInfo.iInnerValues[table]);
    m_outer.ShowValues(Panda_GameLogic::m_baseInfo.iOuterValues[table]);
    m_bResultKnown = false;
}

// --- coming and going

void Panda_RandomLayer::ShowRandomTable(bool show, bool animate) {
    setVisible(show);
    if (!show) {
        m_bButtonEnabled = false;
        m_iRunState = kIdle;
        unscheduleUpdate();
    }
    if (!show || !animate) return;
    m_pOpening = AddSkeleton(this, Panda::kWheelAni, {Panda::kZPShow});
    m_pWheel->setScale(0.1f);
    m_pWheel->runAction(
        Sequence::create(ScaleTo::create(0.3f, 1), CallFunc::create([this] { CallBackBtnShow(); })));
}

void Panda_RandomLayer::CallBackBtnShow() {
    m_bButtonEnabled = true;
    PlayMotion(m_pPointer.get(), {Panda::kZPEndLight});
    if (m_pOpening) m_pOpening->removeFromParent();
    scheduleOnce(&Panda_RandomLayer::DelaytimeForClickBtn, 4);
}

// --- turning

void Panda_RandomLayer::DelaytimeForClickBtn(float) {
    if (!std::exchange(m_bButtonEnabled, false)) return;
    Slot_BaseSound::PlayEffectSound("panda_wild_stop");
    m_inner.speed = m_outer.speed = 15;
    m_iRunState = kSpinning;
    m_iTurnsToWait = 2;
    RunLater(this,
             FlashSkeleton(m_pButton.get(), Panda::kWheelAni, Panda::kZPPress, MiddleOf(m_pButton.get())),
             [this] {
                 scheduleUpdate();
                 if (m_pMainUILayer) m_pMainUILayer->CallBackStartRandomGame();
             });
}

void Panda_RandomLayer::SetRunResult(int inner, int outer) {
    if (!isVisible()) return;
    m_inner.remaining = inner * 120.0f + 1020;
    m_outer.remaining = outer * 90.0f + 1125;
    m_bResultKnown = true;
    m_iAward = SlotProduct(m_inner.values[inner], m_outer.values[outer]);
}

// Two steps a frame, and a late frame makes up for the time it took.
void Panda_RandomLayer::update(float seconds) {
    constexpr float kFrame = 1 / 60.0f;
    m_fDeltaCarry += seconds - kFrame;
    const int owed = std::max(static_cast<int>(m_fDeltaCarry / kFrame), 0);
    m_fDeltaCarry -= owed * kFrame;
    for (int step = 0; step < owed + 2; ++step) RunTable();
}

void Panda_RandomLayer::Ring::Turn() {
    disc->setRotation(std::fmod(disc->getRotation() + direction * speed, 360.0f));
}

void Panda_RandomLayer::Ring::SlowDown() {
    constexpr float kSlowest = 0.1f;
    if (remaining <= 0) return;
    speed = std::min(std::max(speed - speed * speed / remaining, kSlowest), remaining);
    remaining -= speed;
    Turn();
}

bool Panda_RandomLayer::MaySlowDown() const {
    return m_bResultKnown && std::abs(m_inner.disc->getRotation()) <= 1;
}

void Panda_RandomLayer::CallBackRunEnd() {
    if (MaySlowDown()) m_iRunState = kSlowing;
    RunTable();
}

void Panda_RandomLayer::RunTable() {
    if (m_iRunState == kStopping) return CallBackRunStop();
    if (m_iRunState == kSpinning) {
        m_inner.Turn();
        m_outer.Turn();
        Rattle(m_inner.speed, "panda_WheelRoll");
        if (MaySlowDown() && --m_iTurnsToWait == 0) m_iRunState = kSlowing;
    } else if (m_iRunState == kSlowing) {
        m_inner.SlowDown();
        m_outer.SlowDown();
        Rattle(m_outer.speed, "game_wheRoll");
        if (m_inner.remaining <= 0 && m_outer.remaining <= 0) m_iRunState = kStopping;
    }
}

void Panda_RandomLayer::Rattle(float degrees, const char* sound) {
    m_iSoundStep = static_cast<int>(m_iSoundStep + degrees);
    if (m_iSoundStep < 40) return;
    m_iSoundStep -= 90;
    Slot_BaseSound::PlayEffectSound(sound);
}

void Panda_RandomLayer::CallBackRunStop() {
    Slot_BaseSound::PlayEffectSound("game_whe_Partical");
    m_bResultKnown = false;
    m_iRunState = kIdle;
    m_fDeltaCarry = 0;
    unscheduleUpdate();

    Node* lights = PutAt(m_pWheel.get(), Node::create(), {580, 353}, 15);
    lights->setName("wheel_stopped");
    AddSkeleton(lights, Panda::kWheelAni, {Panda::kZPSmallLight})->setRotation(-60);
    ExSkeletonAnimation* big = AddSkeleton(lights, Panda::kWheelAni, {Panda::kZPBigLight});
    big->setRotation(-44);
    auto* report = CallFunc::create([this] {
        if (m_pMainUILayer) m_pMainUILayer->CallBackRandomTableEnd();
    });
    lights->runAction(Sequence::create(DelayTime::create(SecondsOf(big, Panda::kZPBigLight)), report,
                                       RemoveSelf::create()));
}

}  // namespace SLOTCOMMON_NS
