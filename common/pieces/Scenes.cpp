#include "common/pieces/Scenes.h"

#include "common/pieces/Pictures.h"
#include "framework/ModalMask.h"

void SetText(const Node* parent, std::string_view name, const std::string& text) {
    if (auto* part = FindPart<ui::TextWidget>(parent, name)) part->setString(text);
}

void SetFontSize(Node* text, float size) {
    if (auto* letters = dynamic_cast<ui::Text*>(text)) letters->setFontSize(size);
}

void SetPicture(const Node* parent, std::string_view name, const std::string& frame) {
    ChangePicture(FindPart(parent, name), frame);
}

void SetShown(const Node* parent, std::string_view name, bool shown) {
    if (auto* part = FindPart<Node>(parent, name)) part->setVisible(shown);
}

void OnClick(const Node* parent, std::string_view name, Click click) {
    auto* part = FindPart<ui::Widget>(parent, name);
    if (!part) return;
    part->setTouchEnabled(true);
    part->addClickEventListener(std::move(click));
}

ui::TextWidget* WritePart(const Node* scene, std::string_view name, const std::string& text) {
    ui::TextWidget* part = scene->find<ui::TextWidget>(name);
    if (!part) part = ui::Text::create();
    part->setString(text);
    return part;
}

void ConnectCross(Node* scene, Handler close) {
    auto* cross = scene->find<ui::Widget>("Button_Close");
    if (!cross) {
        AddModalMask(scene, 0, std::move(close));
        return;
    }
    cross->setTouchEnabled(true);
    cross->addClickEventListener([close = std::move(close)](Ref*) { close(); });
}

void PutInto(const Node* parent, std::string_view name, Node* content) {
    auto* place = FindPart<Node>(parent, name);
    if (!place) return;
    place->removeAllChildren();
    if (content) place->addChild(content);
}

void CoverScreen(const Node* parent, std::string_view name) {
    constexpr float kMargin = 1.5f;  // the window may move while it pops up
    auto* part = FindPart<ui::Widget>(parent, name);
    if (!part) return;
    part->setContentSize(Director::getInstance()->getWinSize() * kMargin);
    part->setTouchEnabled(true);
}

RefPtr<ui::Widget> TakeFromScene(const std::string& sceneFile, std::string_view name) {
    RefPtr<ui::Widget> part = SceneFile::createNode(sceneFile)->find<ui::Widget>(name);
    if (part) part->removeFromParent();
    return part;
}
