#include "lobby/rankings/RankingParts.h"

#include "app/GameSceneBase.h"
#include "common/ComMethod.h"
#include "common/labels/CutToWidth.h"
#include "common/messages/RunBlocking.h"
#include "lobby/logic/Shorthands.h"

namespace rankings {

void TellFailure(PZGameLayer* window, const WebMsgResult& result, const PZGameLayer::Job& confirm) {
    GameSceneBase::ShowMsgBox(0, result.text.empty() ? NetworkError(result.code) : result.text, kMsgTell,
                              window, confirm);
}

bool IsFirstVisit(const char* key) {
    UserDefault& settings = *UserDefault::getInstance();
    if (settings.getBoolForKey(ForUser(key))) return false;
    settings.setBoolForKey(ForUser(key), true);
    settings.flush();
    return true;
}

void ClickIf(const Ref* sender) {
    if (sender) PlayClick();
}

Label* AddName(Node* parent, std::string_view name, const TextLook& look, const Vec2& place, float width) {
    Label* label = AddText(parent, std::string(name), look, place);
    CutToWidth(label, width);
    return label;
}

Node* PutOnSlot(SkeletonAnimation* skeleton, const std::string& slot, Node* node) {
    Node* holder = Node::create();
    holder->setCascadeOpacityEnabled(true);
    holder->addChild(node);
    skeleton->attachNode(slot, holder);
    return node;
}

Node* AddScene(Node* window, const std::string& file, int z) {
    return PutAt(window, ComMethod::CreateMyCSNode(file), GameSceneBase::m_ptSceneMid, z);
}

ui::TextWidget* WritePart(const Node* scene, std::string_view name, const std::string& text) {
    ui::TextWidget* part = scene->find<ui::TextWidget>(name);
    if (!part) part = ui::Text::create();
    part->setString(text);
    return part;
}

void LineUp(const std::vector<Node*>& nodes, float gap, const Vec2& middle) {
    ComMethod::BePlacedInTheMid2(nodes, middle);
    float shift = -gap * (std::ssize(nodes) - 1) / 2;
    for (Node* node : nodes) {
        node->setPositionX(node->getPositionX() + shift);
        shift += gap;
    }
}

}  // namespace rankings
