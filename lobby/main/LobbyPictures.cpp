#include "lobby/main/LobbyPictures.h"

#include "common/animation/SpineCache.h"

LobbyFace FindLobbyFace(const std::string& name) {
    const std::string file = FileUtils::getInstance()->getWritablePath() + name;
    if (!name.empty() && FileUtils::getInstance()->isFileExist(file))
        return {file, ui::TextureResType::Local};
    return {name, ui::TextureResType::Plist};
}

bool HasLobbyFace(const std::string& name) {
    return FindLobbyFace(name).type == ui::TextureResType::Local ||
           SpriteFrameCache::getInstance()->getSpriteFrameByName(name);
}

Sprite* CreateLobbyPicture(const std::string& name) {
    const LobbyFace face = FindLobbyFace(name);
    return face.type == ui::TextureResType::Local ? Sprite::create(face.name)
                                                  : Sprite::createWithSpriteFrameName(face.name);
}

Sprite* CreateFrameIfLoaded(const std::string& name) {
    SpriteFrame* frame = SpriteFrameCache::getInstance()->getSpriteFrameByName(name);
    return frame ? Sprite::createWithSpriteFrame(frame) : nullptr;
}

Sprite* CreateGameIcon(int gameId) {
    const std::string icon = "VK_game_icon_" + std::to_string(gameId) + ".png";
    return CreateLobbyPicture(HasLobbyFace(icon) ? icon : "VK_rk_icon_weizhi.png");
}

static ui::Button* FinishButton(ui::Button* button, const std::string& name, LobbyClick click) {
    button->setName(name);
    button->addClickEventListener(std::move(click));
    return button;
}

ui::Button* CreateLobbyButton(const std::string& picture, const std::string& name, LobbyClick click,
                              float zoom) {
    const LobbyFace face = FindLobbyFace(picture);
    ui::Button* button = ui::Button::create(face.name, {}, {}, face.type);
    button->setZoomScale(zoom);
    return FinishButton(button, name, std::move(click));
}

ui::Button* CreateEmptyButton(const Size& size, const std::string& name, LobbyClick click) {
    ui::Button* button = ui::Button::create();
    button->ignoreContentAdaptWithSize(false);
    button->setContentSize(size);
    return FinishButton(button, name, std::move(click));
}

SkeletonAnimation* CreateLoopingSkeleton(const std::string& skeleton, const std::string& animation) {
    SkeletonAnimation* node = SpineCache::GetInstance()->getSpine(skeleton);
    if (!node) return nullptr;
    node->setAnimation(0, animation, true);
    node->update(0);
    return node;
}

void SetRedDot(ui::Button* button, bool on, const Vec2& place) {
    if (!button) return;
    button->RemoveExtraImgAboveBtn();
    if (on) button->AddExtraImgAboveBtn(kRedDot, place);
}

void SetRedDotInCorner(ui::Button* button, bool on) {
    if (button) SetRedDot(button, on, CornerOf(*button) - Vec2(15, 15));
}

Action* BlinkForever(float shownSeconds, float hiddenSeconds, bool hiddenFirst) {
    constexpr float kFade = 0.1f;
    FiniteTimeAction* hide = Sequence::create({FadeTo::create(kFade, 0), DelayTime::create(hiddenSeconds)});
    FiniteTimeAction* show = Sequence::create({FadeTo::create(kFade, 255), DelayTime::create(shownSeconds)});
    return RepeatForever::create(hiddenFirst ? Sequence::create({hide, show})
                                             : Sequence::create({show, hide}));
}
