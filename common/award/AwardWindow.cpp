/*
 * Gives award windows their common frame and their way in and out. AddPanel, AddButton and AddTips
 * put parts on stage with an opacity of 0 and remember them, and Appear or the single animations
 * bring them into view later. Finish and onExit both ask BeginReport first, so that one gate
 * decides whether the award is reported by the given function or the hook hears that the window
 * has gone.
 */
#include "common/award/AwardWindow.h"

#include "common/ComMethod.h"
#include "common/hooks/AwardHooks.h"
#include "common/sound/GameSound.h"
#include "framework/ModalMask.h"
#include "framework/RunLater.h"

namespace {

constexpr int kFrameZOrder = 10;
constexpr const char* kSheets[] = {"comm_msg_box_res.plist", "VK_lobby_award.plist", "VK_prop_img_ui.plist",
                                   "VK_lobby_tittle_word.plist"};

void HideUntilLater(Node* node) {
    // Without cascading, children such as the panel's ribbon would stay visible while their parent
    // is hidden.
    node->setCascadeOpacityEnabled(true);
    node->setOpacity(0);
}

}  // namespace

void AwardWindow::onEnter() {
    PZGameLayer::onEnter();
    // Sprites are found by frame name only once their sheet is loaded, so this has to come before
    // Build.
    for (const char* sheet : kSheets) AddPlist(sheet);
    AddModalMask(this);
    Build();
}

void AwardWindow::onExit() {
    PZGameLayer::onExit();
    if (BeginReport()) AwardHooks::goneUnreported();
}

Sprite* AwardWindow::CreatePanel(float y, const std::string& ribbon) {
    Sprite* panel = Sprite::createWithSpriteFrameName("VK_tybj_bg.png");
    panel->setPosition(0, y);
    HideUntilLater(panel);
    auto* title = Sprite::createWithSpriteFrameName(ribbon);
    title->setPosition(panel->getContentSize().width / 2, 81);
    panel->addChild(title);
    return panel;
}

void AwardWindow::DropIn(Node* panel) {
    // Read before the panel is moved, because all heights below are offsets from it. A panel meant
    // for y = 50 starts at -50, passes 0, overshoots to 70 and settles at 50. Calling this while
    // the panel is still moving would take a passing height for its place.
    const Vec2 place = panel->getPosition();
    const auto to = [&](float seconds, float scale, float above, uint8_t opacity) {
        return Spawn::create(ScaleTo::create(seconds, scale), MoveTo::create(seconds, place + Vec2{0, above}),
                             FadeTo::create(seconds, opacity));
    };
    panel->setPositionY(place.y - 100);
    panel->setScale(0.3f);
    panel->runAction(
        Sequence::create(to(0.067f, 0.84f, -50, 102), to(0.133f, 1.2f, 20, 255), to(0.167f, 1, 0, 255)));
}

Sprite* AwardWindow::AddPanel(float y, const std::string& ribbon) {
    m_pPanel = CreatePanel(y, ribbon);
    addChild(m_pPanel, kFrameZOrder);
    return m_pPanel;
}

ui::Button* AwardWindow::AddButton(ButtonColor color, int caption, const Vec2& place,
                                   std::function<void()> onClick) {
    ui::Button* button = CreateDialogButton(color, caption, std::move(onClick));
    button->setPosition(place);
    HideUntilLater(button);
    addChild(button, kFrameZOrder);
    m_vcButtons.push_back(button);
    return button;
}

Node* AwardWindow::CreateTips(float y, const Size& size, Node* text) {
    auto* tips = Scale9Sprite::createWithSpriteFrameName("VK_tybj_tips.png", {66, 15, 2, 2});
    // A width of 0 keeps the picture's own size. This comes before the text is placed, since the
    // text is centred by the final size.
    if (size.width > 0) tips->setPreferredSize(size);
    tips->setPosition(0, y);
    text->setPosition(tips->getContentSize().width / 2, tips->getContentSize().height / 2);
    tips->addChild(text);
    // Upright screens are narrow.
    ComMethod::SetLabelScaleByMaxWidth(tips, Director::getInstance()->getWinSize().width);
    return tips;
}

void AwardWindow::AddTips(float y, const Size& size, Node* text) {
    m_pTips = CreateTips(y, size, text);
    addChild(m_pTips, kTipsZOrder);
    ComMethod::enableCascadeOpacityRecursively(m_pTips);  // which needs it on stage
    // Comes after the cascade is switched on, so that the text is hidden too.
    m_pTips->setOpacity(0);
}

Label* AwardWindow::CreateTipsText(const std::string& text) {
    Label* label = ComMethod::CreateLocalDefaultTTFLabel(text, 24, 1);
    label->setColor({255, 232, 131});
    return label;
}

void AwardWindow::GrowIn(Node* node) {
    constexpr float kSeconds = 0.1f;
    // The fade starts from the opacity of 0 that the node was added with.
    node->setScale(0);
    node->runAction(Spawn::create(FadeIn::create(kSeconds), ScaleTo::create(kSeconds, 1)));
}

void AwardWindow::BounceInButtons() {
    const auto to = [](float seconds, float scale, uint8_t opacity) {
        return Spawn::create(ScaleTo::create(seconds, scale), FadeTo::create(seconds, opacity));
    };
    for (ui::Button* button : m_vcButtons) {
        button->setScale(0.3f);
        // Grows past full size to 1.1 and settles after 0.37 seconds, in step with DropIn's 0.367,
        // so panel and buttons come to rest together if both are started at once.
        button->runAction(Sequence::create(to(0.067f, 0.78f, 102), to(0.133f, 1.1f, 255), to(0.17f, 1, 255)));
    }
}

void AwardWindow::FadeInTips() {
    // A window without tips is allowed, so callers need not check.
    if (m_pTips) m_pTips->runAction(FadeIn::create(0.267f));
}

void AwardWindow::PlaySound() { GameSound::shareGameSound()->PlaySoundFile("get_item"); }

void AwardWindow::Appear(void (*showPanel)(Node* panel)) {
    PlaySound();
    // The members are read when the delay is over, so parts added in the meantime appear as well.
    // Without a panel, showPanel is not called and may be null.
    RunLater(this, 0.2f, [this, showPanel] {
        if (m_pPanel) showPanel(m_pPanel);
        for (ui::Button* button : m_vcButtons) GrowIn(button);
        FadeInTips();
    });
}

void AwardWindow::Finish(const std::function<void()>& report, bool fadesOut) {
    // The window stays on stage while it fades, and without this gate a second click in those 0.3
    // seconds would run the report again.
    if (!BeginReport()) return;
    const RefPtr<AwardWindow> self = this;  // the owner may remove it
    report();
    if (!fadesOut) return removeFromParent();
    // Takes panel, buttons and tips along in the fade, which would otherwise change only the layer
    // itself.
    setCascadeOpacityEnabled(true);
    runAction(Sequence::create(FadeOut::create(0.3f), RemoveSelf::create()));
}
