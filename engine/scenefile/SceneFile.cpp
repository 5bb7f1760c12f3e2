/*
 * Builds a tree of nodes from a JSON scene file. createNode reads the file and hands its root to
 * makeNode, which picks the maker for the node's type, applies what all nodes share and then calls
 * itself for the children. The makers read only what is special to their type. Damage is thrown as
 * DamagedFile and caught in createNode, so one bad node costs the whole tree.
 */
#include "engine/scenefile/SceneFile.h"

#include <map>

#include "engine/core/Log.h"
#include "engine/draw/Sprite.h"
#include "engine/files/JsonFields.h"
#include "engine/ui/Button.h"
#include "engine/ui/ImageView.h"
#include "engine/ui/PageView.h"
#include "engine/ui/Text.h"

namespace engine {
namespace {

using Json = rapidjson::Value;
using ui::TextureResType;

// A frame of a loaded sprite sheet, if there is one of that name, otherwise a file.
TextureResType typeOf(const std::string& picture) {
    // A sheet must be loaded before the scene that uses it, or the frame's name is taken for a
    // file's.
    const bool isFrame = SpriteFrameCache::getInstance()->findSpriteFrame(picture) != nullptr;
    return isFrame ? TextureResType::Plist : TextureResType::Local;
}

// Calls `load(name, type)` if the field names a picture.
template <class Load>
void readPicture(const JsonFields& fields, const char* key, Load load) {
    const std::string name = fields.text(key);
    // Without a name nothing is loaded, and the node keeps what it was created with.
    if (!name.empty()) load(name, typeOf(name));
}

// `[x, y, width, height]` of the part that stretches.
template <class Stretched>
void readStretched(Stretched& widget, const JsonFields& fields) {
    const auto part = fields.list("stretched");
    // No list leaves the widget unstretched. The length is checked before the entries are read by
    // index.
    if (part.Empty()) return;
    if (part.Size() != 4) throw DamagedFile("\"stretched\" is not a list of four numbers");
    widget.setScale9Enabled(true);
    widget.setCapInsets({jsonNumber(part[0]), jsonNumber(part[1]), jsonNumber(part[2]), jsonNumber(part[3])});
}

Node* makeSprite(const JsonFields& fields) {
    Sprite* sprite = Sprite::create();
    readPicture(fields, "picture", [&](const std::string& name, TextureResType type) {
        // A sprite has separate setters for frames and files, where the widgets take the type as a
        // second argument.
        type == TextureResType::Plist ? sprite->setSpriteFrame(name) : sprite->setTexture(name);
    });
    return sprite;
}

Node* makeImage(const JsonFields& fields) {
    auto* image = ui::ImageView::create();
    readPicture(fields, "picture", [&](const auto&... picture) { image->loadTexture(picture...); });
    readStretched(*image, fields);
    return image;
}

Node* makeButton(const JsonFields& fields) {
    auto* button = ui::Button::create();
    readPicture(fields, "picture", [&](const auto&... picture) { button->loadTextureNormal(picture...); });
    readPicture(fields, "pressed", [&](const auto&... picture) { button->loadTexturePressed(picture...); });
    readPicture(fields, "disabled", [&](const auto&... picture) { button->loadTextureDisabled(picture...); });
    readStretched(*button, fields);
    // Without "text" the font fields aren't read at all. With it they are set only if present, so
    // that the button's own defaults stay.
    if (!fields.find("text")) return button;
    button->setTitleText(fields.text("text"));
    if (fields.find("font")) button->setTitleFontName(fields.text("font"));
    if (fields.find("fontSize")) button->setTitleFontSize(fields.number("fontSize"));
    return button;
}

Node* makeText(const JsonFields& fields) {
    return ui::Text::create(fields.text("text"), fields.text("font"), fields.number("fontSize", 20));
}

Node* makeBitmapText(const JsonFields& fields) {
    return ui::TextBMFont::create(fields.text("text"), fields.text("font"));
}

void readLayout(ui::Layout& layout, const JsonFields& fields) {
    readPicture(fields, "picture", [&](const auto&... picture) { layout.setBackGroundImage(picture...); });
    if (fields.find("clips")) layout.setClippingEnabled(fields.flag("clips"));
}

Node* makeLayout(const JsonFields& fields) {
    auto* layout = ui::Layout::create();
    readLayout(*layout, fields);
    return layout;
}

template <class View>
View* makeView(const JsonFields& fields) {
    View* view = View::create();
    readLayout(*view, fields);
    // False or left out, the direction stays the one that this class of view starts with.
    if (fields.flag("horizontal")) view->setDirection(ui::ScrollView::Direction::Horizontal);
    if (fields.find("bounces")) view->setBounceEnabled(fields.flag("bounces"));
    return view;
}

Node* makePlain(const JsonFields&) { return Node::create(); }

using Make = Node* (*)(const JsonFields&);
// A new type needs its maker here. The lambdas spell out Node* as their result because a lambda
// that returns another pointer type doesn't convert to Make.
const std::map<std::string, Make> kMakers = {
    {"node", makePlain},
    {"sprite", makeSprite},
    {"image", makeImage},
    {"button", makeButton},
    {"text", makeText},
    {"bitmaptext", makeBitmapText},
    {"layout", makeLayout},
    {"scroll", [](const JsonFields& fields) -> Node* { return makeView<ui::ScrollView>(fields); }},
    {"list", [](const JsonFields& fields) -> Node* { return makeView<ui::ListView>(fields); }},
    {"pages", [](const JsonFields& fields) -> Node* { return makeView<ui::PageView>(fields); }},
};

// What all nodes have.
void readPlace(Node& node, const JsonFields& fields) {
    node.setName(fields.text("name"));
    node.setTag(fields.integer("tag", Node::kNoTag));
    node.setPosition(fields.pair("at"));
    // A missing anchor keeps the one that the node got from its maker; a missing scale is 1.
    const Vec2 anchor = fields.pair("anchor", node.getAnchorPoint()), scale = fields.pair("scale", {1, 1});
    node.setAnchorPoint(anchor);
    node.setScale(scale.x, scale.y);
    node.setRotation(fields.number("rotation"));
    // Comes after the maker has loaded the picture, and only if given, so that a size the node
    // already has isn't overwritten by a default.
    if (fields.find("size")) {
        const Vec2 size = fields.pair("size");
        node.setContentSize({size.x, size.y});
    }
    node.setVisible(fields.flag("visible", true));
    const Color4B color = fields.color("color");
    node.setColor(Color3B(color));
    // One field serves both: the alpha of "color" becomes the opacity.
    node.setOpacity(color.a);
}

Node* makeNode(const JsonFields& fields) {
    const std::string type = fields.text("type", "node");
    const auto maker = kMakers.find(type);
    if (maker == kMakers.end()) throw DamagedFile("there are no nodes of type \"" + type + "\"");
    Node* node = maker->second(fields);
    readPlace(*node, fields);
    // Children take on the color and opacity of their parent, so fading a node fades its whole
    // branch.
    node->setCascadeColorEnabled(true);
    node->setCascadeOpacityEnabled(true);
    // On a node that isn't a widget the field is ignored; left out, the widget keeps its own
    // setting.
    if (auto* widget = dynamic_cast<ui::Widget*>(node); widget && fields.find("touch")) {
        widget->setTouchEnabled(fields.flag("touch"));
    }
    if (auto* view = dynamic_cast<ui::ScrollView*>(node); view && fields.find("inner")) {
        const Vec2 inner = fields.pair("inner");
        view->setInnerContainerSize({inner.x, inner.y});
    }
    for (const Json& child : fields.list("children")) {
        const JsonFields childFields(child);
        // Depth first: the child comes back with its own branch complete before it's added. Its
        // "order" is read here, since it matters only to the parent.
        node->addChild(makeNode(childFields), childFields.integer("order"));
    }
    return node;
}

}  // namespace

Node* SceneFile::createNode(const std::string& file) {
    try {
        rapidjson::Document content;
        if (!readJsonFile(file, content)) throw DamagedFile("no such file");
        return makeNode(content);
    } catch (const DamagedFile& damage) {
        logMissing("scene file", file + ": " + damage.what());
        return Node::create();
    }
}

}  // namespace engine
