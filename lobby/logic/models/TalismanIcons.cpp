#include "framework/FormatText.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/models/VK_LuckyTaismanSys.h"

// Pictures count from 0, talismans from 1.
static int FindTalismanPicture(const char* format, int talisman, std::string& name) {
    const std::string frame = FormatText(format, std::max(talisman, 1) - 1);
    const std::string file = VK_LogicLayer::SpecialPathCombine(frame);
    if (FileUtils::getInstance()->isFileExist(file)) {
        name = file;
        return VK_LuckyTaismanSys::kFile;
    }
    if (!SpriteFrameCache::getInstance()->getSpriteFrameByName(frame)) return VK_LuckyTaismanSys::kNoIcon;
    name = frame;
    return VK_LuckyTaismanSys::kFrame;
}

static Sprite* CreateTalismanPicture(int place, const std::string& name) {
    if (place == VK_LuckyTaismanSys::kNoIcon) return nullptr;
    return place == VK_LuckyTaismanSys::kFile ? Sprite::create(name)
                                              : Sprite::createWithSpriteFrameName(name);
}

int VK_LuckyTaismanSys::JudgeHaveYuuFuIconImg(int talisman, std::string& name) {
    return FindTalismanPicture("YD_icon_%d.png", talisman, name);
}

Node* VK_LuckyTaismanSys::CreateLuckTaisIconNode(int talisman, float scale, bool glows) {
    Node* icon = Node::create();
    icon->setCascadeOpacityEnabled(true);
    if (glows) icon->addChild(Sprite::createWithSpriteFrameName("YD_xk_g.png"));
    std::string name;
    const int place = JudgeHaveYuuFuIconImg(talisman, name);
    if (Sprite* picture = CreateTalismanPicture(place, name)) {
        picture->setScale(scale);
        icon->addChild(picture);
    }
    return icon;
}

Sprite* VK_LuckyTaismanSys::CreateLobbyLuckTaisIconNode(int talisman) {
    std::string name;
    const int place = FindTalismanPicture("YD_dt_icon_%d.png", talisman, name);
    return CreateTalismanPicture(place, name);
}
