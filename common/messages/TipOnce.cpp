#include "common/messages/TipOnce.h"

#include "framework/RunLater.h"

Node* ShowTimedTip(Node* parent, const TimedTip& tip) {
    Node* bubble = VK_QvLobbyTipsNode::CreateTipsNode(tip.text, tip.look);
    if (!bubble) return nullptr;
    parent->removeChildByName(tip.name);
    bubble->setPosition(tip.place);
    parent->addChild(bubble, tip.z, tip.name);
    if (tip.seconds > 0) RunLater(bubble, tip.seconds, [bubble] { bubble->removeFromParent(); });
    return bubble;
}

Node* TipOnce(const std::string& setting, Node* parent, const TimedTip& tip) {
    UserDefault* settings = UserDefault::getInstance();
    if (settings->getIntegerForKey(setting) >= 1) return nullptr;
    settings->setIntegerForKey(setting, 1);
    settings->flush();
    return ShowTimedTip(parent, tip);
}
