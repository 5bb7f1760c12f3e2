#include "slots/effects/Slot_PopUp.h"

#include <algorithm>

#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "framework/FormatText.h"
#include "framework/ModalMask.h"
#include "framework/RunLater.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

Slot_PopUp::Slot_PopUp(Slot_BaseMainUILayer* screen, int spins) : m_iSpins(spins), m_pMainUILayer(screen) {}

void Slot_PopUp::onEnter() {
    PZGameLayer::onEnter();
    m_style = Style();
    for (const std::string& sheet : m_style.sheets) AddPlist(sheet);
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
    AddDimmer();
    AddLayers();
    AddParts();
    PlayOpeningSounds();
    Decorate();
    Begin();
    Appear();
}

// --- its parts

void Slot_PopUp::AddDimmer() {
    const Slot_PopUpStyle::Dimmer& look = m_style.dimmer;
    m_pBgLayer = AddModalMask(this, 0);
    if (look.inEvent.empty()) FadeDimmer(look.opacity, look.fadeIn);
    if (look.outAt) RunLater(this, *look.outAt, [this] { FadeDimmer(0, m_style.dimmer.fadeOut); });
}

void Slot_PopUp::FadeDimmer(uint8_t opacity, float seconds) {
    if (!m_pBgLayer) return;
    m_pBgLayer->stopAllActions();
    if (seconds > 0)
        m_pBgLayer->runAction(FadeTo::create(seconds, opacity));
    else
        m_pBgLayer->setOpacity(opacity);
}

ExSkeletonAnimation* Slot_PopUp::AddLayer(const Slot_PopUpStyle::Layer& look) {
    ExSkeletonAnimation* layer = CreateSkeleton(look.skeleton, {}, look.atlas);
    if (!look.skin.empty()) layer->setSkin(look.skin);
    return PutAt(this, layer, look.place, look.z);
}

void Slot_PopUp::AddLayers() {
    for (const Slot_PopUpStyle::Layer& look : m_style.layers) {
        m_vcLayer.emplace_back(AddLayer(look));
        if (m_pMainAni && !look.isMain) continue;
        m_pMainAni = m_vcLayer.back();
        m_mainLook = look;
    }
    if (!m_pMainAni) m_pMainAni = AddLayer({});
}

void Slot_PopUp::AddPart(Node* node, const std::string& slot, const Vec2& place, int z) {
    node->setPosition(place);
    if (slot.empty()) return addChild(node, z);
    if (m_pMainAni) AttachToSlot(m_pMainAni.get(), slot, node);
}

void Slot_PopUp::AddParts() {
    for (const Slot_PopUpStyle::Picture& look : m_style.pictures) {
        Sprite* picture = CreateSlotPicture(look.name);
        picture->setScale(look.scale);
        AddPart(picture, look.slot, look.place, look.z);
    }
    if (!m_style.spins.font.empty()) AddNumber(m_style.spins, m_iSpins)->setName("PopUpSpins");

    const Slot_PopUpStyle::Button& look = m_style.button;
    if (look.picture.empty()) return;
    // It keeps its colour while it can't be pressed.
    auto* button = ui::Button::createWithExtraAbove(look.picture, look.picture, look.picture, look.caption,
                                                    ui::TextureResType::Plist);
    button->setScale(look.scale);
    AddPart(button, look.slot, look.place);
    SetButton(button);
}

Label* Slot_PopUp::AddNumber(const Slot_PopUpStyle::Number& look, int64_t value) {
    Label* label = CreateDigits(look.font, "", {.kerning = look.kerning});
    ShowNumber(label, look, value);
    AddPart(label, look.slot, look.place, look.z);
    if (look.fadeIn > 0) {
        label->setOpacity(0);
        label->runAction(FadeIn::create(look.fadeIn));
    }
    return label;
}

void Slot_PopUp::ShowNumber(Label* label, const Slot_PopUpStyle::Number& look, int64_t value) {
    const std::string digits = ComMethod::GetMonyString(value, look.isGrouped ? kGrouped : kDigits);
    label->setString(FormatText(look.format, digits));
    ComMethod::SetLabelScaleByMaxWidth(label, look.maxWidth, look.margin, look.scale);
}

void Slot_PopUp::SetButton(ui::Button* button) {
    m_pButton = button;
    button->setName("PopUpButton");
    button->addClickEventListener([this](Ref* sender) {
        if (m_bClosing) return;
        if (!m_style.button.sound.empty()) Slot_BaseSound::PlayEffectSound(m_style.button.sound);
        OnButton(sender);
    });
}

// --- coming and going

void Slot_PopUp::PlayOpeningSounds() const {
    if (m_style.stopsMusic) Slot_BaseSound::StopBackGroundMusic();
    if (!m_style.music.empty()) Slot_BaseSound::PlayBackGroundMusic(m_style.music, false);
    if (!m_style.sound.empty()) Slot_BaseSound::PlayEffectSound(m_style.sound);
}

void Slot_PopUp::Appear() {
    for (size_t i = 0; i < m_vcLayer.size(); ++i) {
        if (m_vcLayer[i] && m_vcLayer[i].get() != m_pMainAni.get())
            PlayMotion(m_vcLayer[i].get(), {m_style.layers[i].appear, m_style.layers[i].loop});
    }
    const Slot_PopUpStyle::Dimmer& dimmer = m_style.dimmer;
    SkeletonStages stages;
    if (!dimmer.inEvent.empty())
        stages.push_back({dimmer.inEvent, [this, &dimmer] { FadeDimmer(dimmer.opacity, dimmer.fadeIn); }});
    std::ranges::move(AppearStages(), std::back_inserter(stages));
    if (!dimmer.outEvent.empty() && m_mainLook.leave.IsNone())
        stages.push_back({dimmer.outEvent, [this, &dimmer] { FadeDimmer(0, dimmer.fadeOut); }});
    m_unfinished.push_back(RunStages(m_pMainAni.get(), {m_mainLook.appear, m_mainLook.loop}, stages));
}

void Slot_PopUp::CloseIn(float seconds) {
    KeepOpen();
    if (!m_bClosing && seconds != Slot_PopUpStyle::kForEver) scheduleOnce(&Slot_PopUp::OnStayOver, seconds);
}

void Slot_PopUp::CatchUp() {
    for (const auto& finish : std::exchange(m_unfinished, {}))
        if (isRunning()) finish();
}

void Slot_PopUp::Close() {
    if (std::exchange(m_bClosing, true)) return;
    const RefPtr<Node> alive(this);
    KeepOpen();
    CatchUp();
    OnLeave();
    if (!m_style.leaving.inReplay && ScreenState::Logic()->IsInReplayGame()) return End();
    const float animations = Leave();
    if (m_style.leaving.endsWithDimmer) return;
    const float seconds = m_style.leaving.seconds.value_or(animations);
    if (seconds <= 0) return End();
    RunLater(this, seconds, [this] { End(); });
}

float Slot_PopUp::Leave() {
    const Slot_PopUpStyle::Leaving& leaving = m_style.leaving;
    float seconds = 0;
    for (size_t i = 0; i < m_vcLayer.size(); ++i) {
        if (m_vcLayer[i] && m_vcLayer[i].get() != m_pMainAni.get())
            seconds = std::max(seconds, PlayMotion(m_vcLayer[i].get(), {m_style.layers[i].leave}));
    }
    if (!leaving.sound.empty()) Slot_BaseSound::PlayEffectSound(leaving.sound);

    SkeletonStages ofMain = LeaveStages(), ofTransition;
    const SkeletonStage change{leaving.changeEvent, [this] { OnChange(); }};
    if (leaving.changeAt)
        ChangeIn(*leaving.changeAt);
    else
        (leaving.transition.isMain ? ofTransition : ofMain).push_back(change);
    seconds = std::max(seconds, leaving.changeAt.value_or(0));
    if (!m_style.dimmer.outEvent.empty())
        ofMain.push_back({m_style.dimmer.outEvent, [this] { FadeDimmer(0, m_style.dimmer.fadeOut); }});
    if (leaving.endsWithDimmer)
        ofMain.push_back(
            {m_style.dimmer.outEvent, [this] { RunLater(this, m_style.dimmer.fadeOut, [this] { End(); }); }});
    const auto run = [&](SkeletonAnimation* skeleton, const Clip& clip, const SkeletonStages& stages) {
        if (!isRunning()) return;
        seconds = std::max(seconds, SecondsOf(skeleton, clip));
        m_unfinished.push_back(RunStages(skeleton, {clip}, stages));
    };
    if (!m_pMainAni) m_pMainAni = AddLayer({});
    run(m_pMainAni.get(), m_mainLook.leave, ofMain);
    if (!leaving.transition.skeleton.empty())
        run(AddLayer(leaving.transition), leaving.transition.appear, ofTransition);
    return seconds;
}

void Slot_PopUp::ChangeIn(float seconds) {
    RunLater(this, seconds, [this] {
        FadeDimmer(0, 0);
        OnChange();
    });
}

void Slot_PopUp::End() {
    CatchUp();
    if (isRunning() && m_pMainUILayer) Report();
}

}  // namespace SLOTCOMMON_NS
