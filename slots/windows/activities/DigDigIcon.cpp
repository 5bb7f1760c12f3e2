#include "slots/windows/activities/DigDigIcon.h"

#include <numeric>

#include "common/ComMethod.h"
#include "common/PropId.h"
#include "common/animation/SpineCache.h"
#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "lobby/logic/models/VKJcwbModel.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

constexpr const char* kShovelSkeleton = "vorn_jcwb_icon_Eff_activity";
constexpr Vec2 kProgressPlace{0, -35};
constexpr int kAboveShovels = 2, kWholeShovel = 100;

}  // namespace

DigDigIcon* DigDigIcon::create() {
    return SpineCache::GetInstance()->getSkeletonData(kShovelSkeleton) ? make<DigDigIcon>() : nullptr;
}

DigDigIcon::DigDigIcon() {
    for (int tier = 0; const char* skin : {"tc", "yc", "jc"}) {
        m_pShovels[tier] = PutAt(this, CreateSkeleton(kShovelSkeleton));
        m_pShovels[tier++]->setSkin(skin);
    }
    AddProgress();
    m_pTime = AddDigits(this, "VK_dt_rk_num.fnt", "", {0, -14}, {.z = kAboveShovels});
    m_pTime->setName("TitleLable");
    m_pCount = make<RedCount>("RedDianSp", "RedDianLabel");
    addChild(m_pCount.get(), kAboveShovels);
}

void DigDigIcon::AddProgress() {
    const auto add = [this](auto* part) { return PutAt(this, part, kProgressPlace, kAboveShovels); };
    add(CreateSlotPicture("VK_lb_icon_jcwb_slotn_jdd.png"));
    m_pProgress = add(ProgressTimer::create(CreateSlotPicture("VK_lb_icon_jcwb_slotn_jdt.png")));
    m_pProgress->setType(ProgressTimer::Type::Bar);
    m_pProgress->setMidpoint({0, 0.5f});
    m_pProgress->setBarChangeRate({1, 0});
    add(CreateSlotPicture("VK_lb_icon_jcwb_slotn_jdk.png"));
    m_pPercent = add(CreateText("", {20, {255, 249, 236}, kBold, kMiddle, Color3B{229, 0, 135}}));
    m_pPercent->setName("DigPercent");
}

// The next kinds stand to the left and to the right of it.
void DigDigIcon::ShowBet(bool atOnce) {
    constexpr struct {
        Vec2 place;
        float scale;
    } kStands[] = {{{7, 8}, 1}, {{-24, 0}, 0.6f}, {{33, 0}, 0.8f}};
    constexpr float kMoving = 0.3f;
    const int front = Logic()->CheckPlayIndexForDigDIgType() - kPropShovel1;
    for (int tier = front; const auto& [place, scale] : kStands) {
        ExSkeletonAnimation* shovel = m_pShovels[tier % m_pShovels.size()].get();
        const bool isFront = tier++ == front;
        shovel->setLocalZOrder(isFront);
        PlayMotion(shovel, {.loop = isFront ? "idle" : "idle2"});
        shovel->stopAllActions();
        if (atOnce) {
            shovel->setPosition(place);
            shovel->setScale(scale);
        } else {
            shovel->runAction(Spawn::create(ScaleTo::create(kMoving, scale), MoveTo::create(kMoving, place)));
        }
    }
    ShowProgress(Logic()->m_dropPropValue[front].iValue2);
}

void DigDigIcon::ShowProgress(int percent, const char* format) {
    m_pProgress->setPercentage(percent);
    m_pPercent->setString(FormatText(format, percent));
}

// Only on the last day. The activity closes a moment before its end.
void DigDigIcon::ShowTime() {
    constexpr int64_t kEarlier = 10, kDay = 86400;
    const int64_t end = VKJcwbModel::getInstance()->m_iEndTime - kEarlier;
    const int64_t left = std::max<int64_t>(end - VK_LogicLayer::GetServerTime(), 0);
    if (left <= kDay) m_pTime->setString(ComMethod::GetLeftTimeString(static_cast<int>(left)));
}

void DigDigIcon::ShowShovels() {
    const auto& shovels = VKJcwbModel::getInstance()->m_iDigNum;
    m_pCount->Show(std::accumulate(shovels.begin(), shovels.end(), int64_t{0}));
}

void DigDigIcon::Collect(int propId, int percent) {
    if (propId < kPropShovel1 || propId > kPropShovel3) return;
    const int tier = propId - kPropShovel1;
    PlayMotion(m_pShovels[tier].get(), {"collect", "idle"});
    int& progress = Logic()->m_dropPropValue[tier].iValue2;
    progress = static_cast<int>(std::clamp<int64_t>(int64_t{progress} + percent, 0, kWholeShovel));
    if (progress < kWholeShovel) return ShowProgress(progress);
    progress = 0;
    int& shovels = VKJcwbModel::getInstance()->m_iDigNum[tier];
    shovels += shovels < INT_MAX;
    ShowNewShovel();
}

void DigDigIcon::ShowNewShovel() {
    constexpr const char* kName = "ProAni";
    constexpr float kSeconds = 0.63f;
    removeChildByName(kName);
    Node* shine = AddSkeleton(this, kShovelSkeleton, {"jdt_full"}, kProgressPlace);
    shine->setName(kName);
    ShowProgress(kWholeShovel, "%d%%");
    RunLater(shine, kSeconds, [this, shine] {
        ShowProgress(0, "%d%%");
        ShowShovels();
        shine->removeFromParent();
    });
}

}  // namespace SLOTCOMMON_NS
