/*
 * Builds the loading screen and turns a progress value into a percentage and small reels that come
 * to rest in turn. onEnter puts up the pictures and reels and ends by setting the reels rolling;
 * SetProgressValue then stops the next reel once its threshold is reached. m_iStoppedReels is the
 * index of that next reel: StartRoller resets it and SetProgressValue moves it on. Until onEnter
 * has made the label, progress values have no effect.
 */
#include "slots/online/vu777/VU777Zavoda_GameLoading.h"

#include <algorithm>

#include "framework/FormatText.h"
#include "slots/framework/reels/Slot_PictureIcon.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTONLINE_NS {

static constexpr float kLoadingReelsY = 112;

VU777Zavoda_LoadingRoller::VU777Zavoda_LoadingRoller()
    : Slot_BaseRoller(nullptr, {.rows = 1,
                                .icons = 3,
                                .width = 52,
                                .itemHeight = 52,
                                .rollSpeed = 10,
                                .overshoot = 15,
                                .bounceSpeed = 5}) {
    Slot_BaseRoller::SetBeginRes(3, std::array{1, 2, 3});
}

Slot_BaseIcon* VU777Zavoda_LoadingRoller::NewIcon() {
    using VU777Zavoda_LoadingIcon = Slot_PictureIcon;
    return make<VU777Zavoda_LoadingIcon>(this, "cz777_loading_icon_%d.png");
}

// In place of the plain colours.
void VU777Zavoda_GameLoading::onEnter() {
    // This goes past Slot_BaseGameLoading, so nothing which that class may do on entering happens
    // here.
    PZGameLayer::onEnter();
    AddPlist("crazy7_lod_u.plist");
    const Size window = Director::getInstance()->getWinSize();
    const Vec2 middle(window.width / 2, window.height / 2);
    AddSlotPicture(this, "crazy7_lod_b.jpg", middle);
    AddSlotPicture(this, "crazy_lod_word_01.png", middle + Vec2(-422, -100));
    AddSlotPicture(this, "crazy_lod_word_02.png", middle + Vec2(422, -100));
    AddSlotPicture(this, "cz777_loading_pro2.png", middle + Vec2(0, -249));
    AddReels(middle.x);
    AddSlotPicture(this, "cz777_loading_word6.png", {middle.x - 46, 58});
    m_pPercentLabel = AddDigits(this, "gamebase_loading_zi.fnt", "0%", {middle.x + 51, 60}, {.kerning = -3});
    AddSlotPicture(this, "cz777_loading_1.png", middle + Vec2(0, -250));
    AddSlotPicture(this, "cz777_loading_pro.png", middle + Vec2(0, -249));
    StartRoller();
}

void VU777Zavoda_GameLoading::AddReels(float middle) {
    for (int i = 0; i < kReels; ++i) {
        // The lights stand 53 apart, from 108 left of the middle to 104 right of it (-108 + 53 *
        // 4).
        const Vec2 place(middle - 108 + 53 * i, kLoadingReelsY);
        m_pLoadLights[i] = AddSlotPicture(this, FormatText("cz777_loading_f_%d.png", i + 1), place);
        auto* reel = make<VU777Zavoda_LoadingRoller>();
        reel->setIndex(i);
        m_pLoadingReels[i] = PutAt(this, reel, place + Vec2(i == 0 ? 5 : 0, 0));
    }
    constexpr std::pair<const char*, float> kDividers[] = {{"cz777_loading_2.png", -81},
                                                           {"cz777_loading_3.png", -28},
                                                           {"cz777_loading_3.png", 26},
                                                           {"cz777_loading_2.png", 79}};
    // The dividers right of the middle, at 26 and 79, are the left ones mirrored.
    for (const auto& [picture, x] : kDividers)
        AddSlotPicture(this, picture, {middle + x, kLoadingReelsY})->setFlippedX(x > 0);
}

void VU777Zavoda_GameLoading::StartRoller() {
    m_iStoppedReels = 0;
    // The loop ends at the first reel that is missing, so a call before onEnter only resets the
    // index.
    for (int i = 0; i < kReels && m_pLoadingReels[i]; ++i) {
        m_pLoadingReels[i]->ForgetResult();
        m_pLoadingReels[i]->startRoll();
        // A fade still running from SetProgressValue would bring the light back after its opacity
        // is set to 0.
        m_pLoadLights[i]->stopAllActions();
        m_pLoadLights[i]->setOpacity(0);
    }
}

// One reel stops with each call at most.
void VU777Zavoda_GameLoading::SetProgressValue(float part) {
    constexpr struct {
        int percent, symbol;
    } kStops[kReels] = {{20, 5}, {40, 6}, {60, 7}, {80, 8}, {97, 5}};
    if (!m_pPercentLabel) return;
    const int percent = static_cast<int>(std::clamp(part, 0.0f, 1.0f) * 100 + 0.001f);  // 0.95 isn't 94
    m_pPercentLabel->setString(FormatText("%d%%", percent));
    const int next = m_iStoppedReels;
    // A jump from 10 to 100 percent stops only the first reel; the others need further calls.
    if (percent < kStops[next].percent) return;
    // The remainder keeps the index within the five entries: after reel 4 it is 0 again.
    m_iStoppedReels = (next + 1) % kReels;
    // The reel gets its symbol before it is told to stop. Symbols 5 to 8 come only from here, as
    // random ones lie between 1 and 4.
    m_pLoadingReels[next]->setResult(0, std::array{kStops[next].symbol});
    m_pLoadingReels[next]->stopRoll(false);
    m_pLoadLights[next]->runAction(FadeTo::create(0.2f, 255));
}

}  // namespace SLOTONLINE_NS
