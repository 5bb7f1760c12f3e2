/*
 * Supplies small building blocks for gift windows: buttons, rows of nodes, scene files, scaling
 * actions, sounds and messages. The longer CreateButton builds on the shorter one and adds a
 * caption picture. Buttons run their handler without a sound; a caller who wants one wraps the
 * handler in WithClick first.
 */
#include "lobby/gifts/GiftParts.h"

#include "common/ComMethod.h"
#include "common/animation/SpineCache.h"
#include "common/sound/GameSound.h"

namespace gifts {

float LengthOf(const SkeletonAnimation* skeleton, const std::string& animation) {
    return SpineCache::GetInstance()->getSpineAniDuration(skeleton, animation);
}

ui::Button* CreateButton(const std::string& picture, const std::string& name, Handler click) {
    ui::Button* button = CreateLobbyButton(picture, name, [click = std::move(click)](Ref*) { click(); });
    button->setCascadeOpacityEnabled(true);
    return button;
}

ui::Button* CreateButton(const std::string& picture, const std::string& caption, const std::string& name,
                         Handler click) {
    ui::Button* button = CreateButton(picture, name, std::move(click));
    AddCaptionFrame(button, caption);
    return button;
}

void AddCaptionFrame(ui::Button* button, const std::string& frame) {
    // MiddleOf needs a real button, so a null one is skipped.
    if (button) ComMethod::AddBtnExtraImage(button, frame, MiddleOf(*button), true);
}

Handler WithClick(Handler action) {
    return [action = std::move(action)] {
        PlayClick();
        action();
    };
}

Label* CreateKerned(const std::string& font, const std::string& text, float kerning) {
    Label* label = Label::createWithBMFont(font, text);
    label->setAdditionalKerning(kerning);
    return label;
}

Node* CreateRow(const std::vector<Node*>& parts, float gap, const std::vector<float>& lifts) {
    const auto widthOf = [](const Node* part) { return part->getContentSize().width * part->getScaleX(); };
    // Half the total width to the left of the origin, without a gap at the ends. Widths 100 and 50
    // with gap 10 give 5 - 55 - 30 = -80, and the row of 160 ends at 80. Widths are scaled ones,
    // so parts need their final scale before they come here.
    float x = gap / 2;
    for (const Node* part : parts) x -= (widthOf(part) + gap) / 2;
    Node* row = Node::create();
    row->setCascadeOpacityEnabled(true);
    for (size_t i = 0; i < parts.size(); ++i) {
        // With the anchor at the left, x is a part's left edge whatever its width.
        parts[i]->setAnchorPoint(kLeft);
        PutAt(row, parts[i], {x, i < lifts.size() ? lifts[i] : 0});
        x += widthOf(parts[i]) + gap;
    }
    return row;
}

Node* AddScene(Node* window, const std::string& file, int z) {
    return PutAt(window, SceneFile::createNode(file), SceneMiddle(), z);
}

Sequence* ScaleThrough(std::initializer_list<ScaleStep> steps) {
    Steps actions;
    for (const ScaleStep& step : steps) actions.push_back(ScaleTo::create(step.seconds, step.scale));
    return Sequence::create(actions);
}

void GrowFrom(Node* node, float scale, std::initializer_list<ScaleStep> steps) {
    // The start scale is set at once, so the node isn't seen at its old size before the action
    // begins.
    node->setScale(scale);
    node->runAction(ScaleThrough(steps));
}

void FadeInAfter(Node* node, float delay, float seconds) {
    ComeIn(node, delay, {DelayTime::create(seconds)});
}

void PlayWindowSound(bool opening) { GameSound::shareGameSound()->PlayWindowOpenCloseSound(opening); }

void CloseWindow(Node* window) {
    PlayWindowSound(false);
    window->removeFromParent();
}

void TellPlayer(PZGameLayer* layer, const std::string& text, Handler confirmed) {
    PZGameLayer::Job answer;
    // An empty handler leaves the answer empty too. Wrapped, it would throw when the player
    // confirms.
    if (confirmed) answer = [confirmed = std::move(confirmed)](Ref*) { confirmed(); };
    GameSceneBase::ShowMsgBox(0, text, kMsgTell, layer, answer);
}

}  // namespace gifts
