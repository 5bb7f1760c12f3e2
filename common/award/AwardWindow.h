// What all pop-ups with rewards have in common.
#pragma once

#include <string>
#include <utility>
#include <vector>

#include "common/DialogButton.h"
#include "framework/PZGameLayer.h"

// Belongs into the middle of the screen, which it darkens and keeps touches from. It loads the sheets of all
// such windows and lets them build the rest; what is added here is hidden until it's told to come.
class AwardWindow : public PZGameLayer {
public:
    void onEnter() override;
    void onExit() override;

    // The plate above the rewards, with its ribbon; hidden too.
    static Sprite* CreatePanel(float y, const std::string& ribbon = "VK_tybj_bt.png");
    // It falls into its place.
    static void DropIn(Node* panel);

protected:
    static constexpr int kTipsZOrder = 9;

    virtual void Build() = 0;

    Sprite* AddPanel(float y, const std::string& ribbon = "VK_tybj_bt.png");
    // `caption`: see CreateDialogButton.
    ui::Button* AddButton(ButtonColor color, int caption, const Vec2& place, std::function<void()> onClick);
    // A strip below the rewards with a text in its middle; without a size it has that of its picture.
    static Node* CreateTips(float y, const Size& size, Node* text);
    void AddTips(float y, const Size& size, Node* text);
    static Label* CreateTipsText(const std::string& text);

    static void GrowIn(Node* node);
    void BounceInButtons();
    void FadeInTips();
    static void PlaySound();
    // With the sound, and in a moment all that has been added: the panel as given, the buttons growing.
    void Appear(void (*showPanel)(Node* panel));

    // Reports to the owner and closes. Players tap twice: only the first call counts.
    void Finish(const std::function<void()>& report, bool fadesOut = false);
    // For those that report and stay. False if that has been done already.
    bool BeginReport() { return !std::exchange(m_isFinished, true); }

    RefPtr<Sprite> m_pPanel;
    std::vector<RefPtr<ui::Button>> m_vcButtons;

private:
    RefPtr<Node> m_pTips;
    bool m_isFinished = false;
};
