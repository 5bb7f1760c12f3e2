/*
 * Builds the texts, pictures, buttons, bars and animations that windows are put together from. The
 * Create functions return a node without a parent, which the caller has to add; the Add functions
 * hang theirs in through PutAt and return it for further changes. Frames, groups and caption
 * buttons pass their opacity on to their children, so that ComeIn can fade a whole group through
 * its topmost node. The last functions are short ways to the sound, the removal of nodes and the
 * lobby.
 */
#include "lobby/shop/ShopParts.h"

#include "common/ComMethod.h"
#include "common/animation/SpineCache.h"
#include "common/sound/GameSound.h"
#include "framework/PZRemoveChildManage.h"
#include "lobby/main/VK_QvLobbyLayer.h"

namespace shop {

std::string Amount(int64_t amount, AmountStyle style) { return ComMethod::GetMonyString(amount, style); }

Label* CreateText(const std::string& text, const TextLook& look) {
    Label* label = ComMethod::CreateLocalDefaultTTFLabel(text, look.size, look.font);
    label->setTextColor(Color4B(look.color));
    label->setAnchorPoint(look.anchor);
    // outlineWidth counts only when an outline colour is given.
    if (look.outline) label->enableOutline(Color4B(*look.outline), look.outlineWidth);
    return label;
}

Label* AddText(Node* parent, const std::string& text, const TextLook& look, const Vec2& place, int z) {
    return PutAt(parent, CreateText(text, look), place, z);
}

Label* AddBitmapText(Node* parent, const std::string& font, const std::string& text, const Vec2& place,
                     float scale) {
    Label* label = Label::createWithBMFont(font, text);
    label->setScale(scale);
    return PutAt(parent, label, place);
}

Sprite* CreateFrame(const std::string& frame, float scale) {
    Sprite* sprite = Sprite::createWithSpriteFrameName(frame);
    sprite->setScale(scale);
    sprite->setCascadeOpacityEnabled(true);
    return sprite;
}

Sprite* AddFrame(Node* parent, const std::string& frame, const Vec2& place, float scale, int z) {
    return PutAt(parent, CreateFrame(frame, scale), place, z);
}

Sprite* AddStretched(Node* parent, const std::string& frame, const Size& size, const Vec2& place, int z) {
    // Setting the content size of a nine-part sprite stretches its middle and keeps its corners,
    // which a scale would distort.
    Sprite* sprite = Scale9Sprite::createWithSpriteFrameName(frame);
    sprite->setContentSize(size);
    sprite->setCascadeOpacityEnabled(true);
    return PutAt(parent, sprite, place, z);
}

ui::ImageView* AddTouchable(Node* parent, const std::string& frame, const std::string& name,
                            const Vec2& place, LobbyClick click) {
    ui::ImageView* image = ui::ImageView::create(frame, ui::TextureResType::Plist);
    image->setName(name);
    image->setCascadeOpacityEnabled(true);
    // An ImageView takes no touches by default; without this the click would never arrive.
    image->setTouchEnabled(true);
    image->addClickEventListener(std::move(click));
    return PutAt(parent, image, place);
}

void StrikeThrough(Label* label, const std::string& frame, float extra) {
    // The line becomes a child of the label, which has to pass its opacity on for both to fade
    // together.
    label->setCascadeOpacityEnabled(true);
    // The width is measured now, so the text must be final; the line doesn't follow a later
    // change. A label 100 wide with 10 extra gets a line of 110, which sticks out by 5 on each
    // side.
    AddStretched(label, frame, {label->getContentSize().width + extra, 2}, MiddleOf(*label));
}

Node* AddGroup(Node* parent, const Vec2& place, int z) {
    Node* group = Node::create();
    group->setCascadeOpacityEnabled(true);
    return PutAt(parent, group, place, z);
}

ProgressTimer* AddBar(Node* parent, const std::string& frame, float percent) {
    ProgressTimer* bar = ProgressTimer::create(CreateFrame(frame));
    bar->setType(ProgressTimer::Type::Bar);
    // With the midpoint at the left edge and a change rate of 1 across and 0 upwards, the bar
    // keeps its full height and grows to the right: 25 percent shows its left quarter.
    bar->setMidpoint(kLeft);
    bar->setBarChangeRate({1, 0});
    bar->setPercentage(percent);
    return PutAt(parent, bar, MiddleOf(*parent));
}

ui::Button* CreateCaptionButton(const std::string& picture, const std::string& caption, float size,
                                const std::string& name, LobbyClick click) {
    ui::Button* button = CreateLobbyButton(picture, name, std::move(click));
    // `picture` is a std::string, so this compares the characters and not the pointers. Any
    // picture but the yellow one gets the green caption colours.
    ComMethod::AddBtnExtraTTF(button, caption, size,
                              picture == kYellowButton ? kCaptionBrown : kCaptionGreen);
    button->setCascadeOpacityEnabled(true);
    return button;
}

ExSkeletonAnimation* CreateSkeleton(const std::string& name, const std::string& once,
                                    const std::string& loop) {
    auto* skeleton = ExSkeletonAnimation::createWithData(SpineCache::GetInstance()->getSkeletonData(name));
    if (!once.empty()) skeleton->setAnimation(0, once, false);
    // addAnimation queues behind what setAnimation has started, so the loop follows when `once`
    // has ended; if `once` is empty, the loop comes first.
    if (!loop.empty()) skeleton->addAnimation(0, loop, true);
    // Applies the first pose now, so that the skeleton isn't drawn in its setup pose before its
    // first regular update.
    skeleton->update(0);
    return skeleton;
}

void ComeIn(Node* node, float delay, std::initializer_list<FiniteTimeAction*> moves) {
    // There must be at least one move, since the first is read without a check. With a delay of
    // 0.5 and moves of 0.3 and 0.1 seconds, the node starts to appear at 0.5, is fully visible at
    // 0.8 and comes to rest at 0.9.
    FiniteTimeAction* first = *moves.begin();
    Steps steps = {DelayTime::create(delay), Spawn::create(first, FadeIn::create(first->getDuration()))};
    steps.insert(steps.end(), moves.begin() + 1, moves.end());
    node->setCascadeOpacityEnabled(true);
    // Set directly and not by an action, so the node is already unseen when the delay begins.
    node->setOpacity(0);
    node->runAction(Sequence::create(steps));
}

void AddSheets(PZGameLayer* layer, std::initializer_list<const char*> sheets) {
    for (const char* sheet : sheets) layer->AddPlist(sheet);
}

// Because the removal is put off, a node can ask for its own from one of its callbacks while its
// code is still running.
void RemoveSoon(Node* node) { PZRemoveChildManage::sharedRemoveChildManage()->RemoveChild(node); }

void PlayClick() { GameSound::shareGameSound()->PlayButtonSound(); }

void RunLobbyAction(int action) {
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->CallBackLobbyEvent(action);
}

}  // namespace shop
