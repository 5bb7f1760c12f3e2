#include "login/LoginBackground.h"

#include <string>
#include <vector>

#include "app/Dialogs.h"
#include "common/animation/SpineCache.h"
#include "common/pieces/Pieces.h"
#include "framework/ConfigStore.h"
#include "framework/Text.h"
#include "lobby/logic/VK_LogicLayer.h"

namespace {

constexpr const char* kFile = "loading_setting.conf";
constexpr const char* kSection = "loading_setting";
constexpr int kUsualOrder = -2;

// Of an update: it may bring another picture.
struct LoadingPicture {
    std::string path;
    int order = 0;
};

struct LoadingEffect {
    std::string path;  // without an ending
    int order = 0;
    std::vector<int> place;  // from the middle, in hundredths of a point
    std::vector<std::string> animations;
};

std::string Downloaded(const std::string& name) { return FileUtils::getInstance()->getWritablePath() + name; }

// An empty path means the usual one.
LoadingPicture ReadPicture() {
    ClearConfInfo(kFile);
    if (!FileUtils::getInstance()->isFileExist(Downloaded(kFile))) return {};
    int onlyForSome = 0, isOn = 0, order = 0;
    GetConfValue(onlyForSome, "loading_sh_type", kFile, kSection, "0");
    if (onlyForSome >= 1 && !VK_LogicLayer::shareLogicLayer()->IFShowHFAndOtherCZ()) return {};
    std::string name;
    GetConfValue(name, "lobby_loading_img_name", kFile, kSection);
    GetConfValue(isOn, "lobby_loading_open_state", kFile, kSection, "0");
    GetConfValue(order, "lobby_loading_img_zorder", kFile, kSection, "-5");
    if (!isOn || name.empty() || !FileUtils::getInstance()->isFileExist(Downloaded(name))) return {};
    return {Downloaded(name), order};
}

std::vector<LoadingEffect> ReadEffects() {
    constexpr int kMost = 5;
    constexpr size_t kShortestName = 5;
    std::vector<LoadingEffect> effects;
    for (int i = 0; i < kMost; ++i) {
        const std::string section = "ani_" + std::to_string(i);
        const auto read = [&section](const char* key, const char* otherwise = "") {
            std::string text;
            GetConfValue(text, key, kFile, section, otherwise);
            return text;
        };
        const std::string name = read("lobby_loading_ani_name");
        if (name.size() < kShortestName) continue;
        effects.push_back({Downloaded(name), ToInt(read("lobby_loading_ani_zorder", "-5")),
                           ToInts(read("lobby_loading_ani_position"), ","),
                           SplitAtAny(read("lobby_loading_ani_animaition"), ",")});
    }
    return effects;
}

void AddEffect(Node* login, const LoadingEffect& effect) {
    const FileUtils& files = *FileUtils::getInstance();
    const auto exists = [&](const char* ending) { return files.isFileExist(effect.path + ending); };
    if (!exists(".atlas") || !exists(".png") || !(exists(".json") || exists(".skel"))) return;
    SkeletonAnimation* animation = SpineCache::GetInstance()->getSpine(effect.path);
    if (!animation) return;
    Vec2 place = ScreenMiddle();
    if (effect.place.size() >= 2) {
        place.x += static_cast<float>(effect.place[0] / 100);
        place.y += static_cast<float>(effect.place[1] / 100);
    }
    for (const std::string& name : effect.animations)
        animation->addAnimation(0, name, &name == &effect.animations.back());
    animation->update(0);
    PutAt(login, animation, place, effect.order);
}

void AddLogo(Node* login) {
    const bool isOther = VK_LogicLayer::GetApkAgentType() == 2;
    AddFrame(login, isOther ? "VK_loading_logo.png" : "VK_loading_logo3.png", ScreenMiddle() + Vec2(0, 150));
}

}  // namespace

void AddLoginBackground(Node* login) {
    const LoadingPicture other = ReadPicture();
    const bool isUsual = other.path.empty();
    PutAt(login, Sprite::create(isUsual ? "VK_loading_bg.jpg" : other.path), ScreenMiddle())
        ->setGlobalZOrder(static_cast<float>(isUsual ? kUsualOrder : other.order));
    if (isUsual) return AddLogo(login);
    for (const LoadingEffect& effect : ReadEffects()) AddEffect(login, effect);
}
