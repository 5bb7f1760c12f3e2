/*
 * Runs short animations on nodes, sets nodes out in rows, builds dialog frames and changes the
 * state of whole trees of nodes. Places are worked out once, from the sizes at the time of the
 * call, so a layout has to be asked for again after a text or a scale changes. Changes to a tree
 * go through ForTree, which also reaches the parts a node is built of. The badge is found again by
 * its name, so later calls update it instead of adding another.
 */
#include "common/ComMethod.h"

namespace {

constexpr const char* kBadge = "RedDianSp";
constexpr const char* kBadgeLabel = "RedDianLabel";

Sprite* NamedFrame(const std::string& frame, const std::string& name) {
    Sprite* sprite = Sprite::createWithSpriteFrameName(frame);
    sprite->setName(name);
    return sprite;
}

float ScaledWidth(const Node* node) { return node->getContentSize().width * node->getScaleX(); }
float ScaledHeight(const Node* node) { return node->getContentSize().height * node->getScaleY(); }

// The node and what it's built of; with `children` all below it too.
void ForTree(Node* node, bool children, const std::function<void(Node*)>& function) {
    function(node);
    // The flag decides only about children; parts are visited either way and it's handed down to
    // them unchanged.
    for (const RefPtr<Node>& part : node->getParts()) ForTree(part, children, function);
    if (!children) return;
    for (const RefPtr<Node>& child : node->getChildren()) ForTree(child, children, function);
}

struct Row {
    std::vector<Node*> nodes;
    float width = 0, height = 0;  // with the gaps between the nodes
};

std::vector<Row> BreakIntoRows(const Node* node, float maxWidth, float itemGap) {
    std::vector<Row> rows;
    for (const RefPtr<Node>& child : node->getChildren()) {
        const float width = ScaledWidth(child);
        // The first child opens a row even if it's wider than the limit. With a limit of 100 and
        // gaps of 10, widths of 40, 40 and 30 give a row of 90 and a second one of 30, as 90 + 10
        // + 30 is too much.
        if (rows.empty() || rows.back().width + itemGap + width > maxWidth) rows.emplace_back();
        Row& row = rows.back();
        row.width += width + (row.nodes.empty() ? 0 : itemGap);
        row.height = std::max(row.height, ScaledHeight(child));
        row.nodes.push_back(child);
    }
    return rows;
}

}  // namespace

// --- animations

void ComMethod::DoPopAni(Node* node, float startScale, bool bounce) {
    if (!node) return;
    // A negative start scale keeps the one the node has.
    if (startScale >= 0) node->setScale(startScale);
    // With a bounce the node grows to 1.1 in 0.15 s and settles at 1 in another 0.12 s. The goal
    // is 1 whatever its scale was before.
    FiniteTimeAction* grow = ScaleTo::create(0.15f, bounce ? 1.1f : 1.0f);
    FiniteTimeAction* settle = bounce ? ScaleTo::create(0.12f, 1) : nullptr;
    node->runAction(Sequence::create(DelayTime::create(0.015f), grow, settle));
}

void ComMethod::RunViewShowAction(Node* node, int style) {
    if (!node || style != 1) return;
    node->setScale(0.75f);
    node->runAction(ScaleTo::create(0.15f, 1));
}

void ComMethod::RunViewCloseAction(Node* view, Node* background, Node* root, int style) {
    if (style != 1) return;
    const auto fadeOut = [] { return Sequence::create(DelayTime::create(1.66f), FadeOut::create(0.1f)); };
    if (view) {
        // Both steps are relative to the scale at the time of the call: 0.8 goes to 0.88 and then
        // to 0.24.
        const float scale = view->getScale();
        view->runAction(
            Sequence::create(ScaleTo::create(0.1f, scale * 1.1f), ScaleTo::create(0.166f, scale * 0.3f)));
        view->runAction(fadeOut());
    }
    if (background) background->runAction(fadeOut());
    // 0.266 s is the sum of the two scale steps, 0.1 and 0.166, so the root is removed when the
    // shrinking ends.
    if (root) root->runAction(Sequence::create(DelayTime::create(0.266f), RemoveSelf::create()));
}

void ComMethod::DoDitheringAni(Node* node) {
    constexpr int kTag = 0x5A4B;
    struct Step {
        float seconds;
        Vec2 offset;
    };
    // Offsets count from the resting place, not from the step before. The first step takes no time
    // and so is a jump; the last has no offset, which brings the node back.
    constexpr Step kSteps[] = {{0, {-5, -5}},    {0.07f, {4, 4}}, {0.06f, {3, -3}},
                               {0.07f, {-2, 2}}, {0.07f, {1, 1}}, {0.06f, {0, 0}}};
    if (!node) return;
    // A shake that's still running is brought to its end first. Otherwise the new one would take a
    // displaced position for the resting place, and repeated calls would make the node drift.
    if (Action* shaking = node->getActionByTag(kTag)) {
        if (shaking->getTarget()) shaking->update(1);  // back to where it rests
        node->stopAction(shaking);
    }
    Steps moves;
    for (const Step& step : kSteps) {
        moves.emplace_back(MoveTo::create(step.seconds, node->getPosition() + step.offset));
    }
    node->runAction(Sequence::create(std::move(moves)))->setTag(kTag);
}

void ComMethod::SetImageViewBlink(ui::ImageView* image, bool fadeOut) {
    if (!image) return;
    // An earlier fade would work on the same opacity as the new one. This ends the image's other
    // actions too.
    image->stopAllActions();
    if (fadeOut) {
        image->runAction(FadeOut::create(1));
        return;
    }
    image->setOpacity(0);
    image->setVisible(true);
    image->runAction(FadeIn::create(1));
}

LayerColor* ComMethod::AddBgLayerColor(Node* parent, int opacity, float fadeSeconds) {
    constexpr int kBehindChildren = -100;
    const auto dark = static_cast<uint8_t>(opacity);
    LayerColor* shade = LayerColor::create({0, 0, 0, dark});
    shade->setName("shadowLayer");
    // Without a parent the shade is returned unattached, and the caller has to place and add it.
    if (parent) {
        // The world's origin in the parent's coordinates, so the shade starts at the screen's
        // corner wherever the parent stands.
        shade->setPosition(parent->convertToNodeSpace({}));
        parent->addChild(shade, kBehindChildren);
    }
    if (fadeSeconds > 0) {
        // The layer is made with its final opacity, so it has to be cleared before the fade can
        // raise it to that value again.
        shade->setOpacity(0);
        shade->runAction(FadeTo::create(fadeSeconds, dark));
    }
    return shade;
}

BezierConfig ComMethod::createBezierConf(const Vec2& start, const Vec2& end, bool flip) {
    // `aside` is the way turned by a right angle. From (0, 0) to (100, 0) without a flip the
    // points are (10, 30), (90, -10) and (100, 0), so the curve swings to one side and then
    // slightly to the other; a flip mirrors it.
    const Vec2 way = end - start, aside = flip ? Vec2{way.y, -way.x} : Vec2{-way.y, way.x};
    return {start + way * 0.1f + aside * 0.3f, end - way * 0.1f - aside * 0.1f, end};
}

Vec2 ComMethod::GetNewPosByt(float t, const Vec2& from, const Vec2& to) { return from.lerp(to, t); }

float ComMethod::GetNewScaleByt(float t, float from, float to) { return from + (to - from) * t; }

// --- places

void ComMethod::BePlacedInTheMid(const std::vector<Node*>& nodes, const Vec2& centre, float gap,
                                 const std::vector<float>& yOffsets) {
    float x = centre.x;
    for (const Node* node : nodes) x -= node->getContentSize().width / 2;
    for (size_t i = 0; i < nodes.size(); ++i) {
        nodes[i]->setAnchorPoint({0, 0.5f});
        // yOffsets may be shorter than the list of nodes; the remaining nodes stay at the height
        // of the centre.
        nodes[i]->setPosition(x, centre.y + (i < yOffsets.size() ? yOffsets[i] : 0));
        x += nodes[i]->getContentSize().width + gap;
    }
}

void ComMethod::BePlacedInTheMid2(const std::vector<Node*>& nodes, const Vec2& centre) {
    std::vector<Node*> row = nodes;
    // Missing nodes are dropped before anything is measured. A node 100 wide at scale 0.5 and one
    // 50 wide, centred on 200, then start at 150 and 200.
    std::erase(row, nullptr);
    float x = centre.x;
    for (const Node* node : row) x -= ScaledWidth(node) / 2;
    for (Node* node : row) {
        node->setAnchorPoint({0, 0.5f});
        node->setPosition(x, centre.y);
        x += ScaledWidth(node);
    }
}

float ComMethod::layoutNodeElements(Node* node, float maxWidth, float topMargin, float rowGap, float itemGap,
                                    int horizontal, int vertical, bool resetAnchors) {
    // Leaving here without children also keeps rows.size() - 1 below from wrapping around.
    if (!node || node->getChildrenCount() == 0) return 0;
    const std::vector<Row> rows = BreakIntoRows(node, maxWidth, itemGap);
    float used = topMargin + static_cast<float>(rows.size() - 1) * rowGap;
    for (const Row& row : rows) used += row.height;

    const float height = node->getContentSize().height;
    // Aligned to the top, the middle or the bottom. With a height of 200, a top margin of 10 and
    // two rows of 30 with a gap of 5, `used` is 75; aligned to the top, the rows start at 190 and
    // 155 and their middles are at 175 and 140.
    const float tops[] = {height - topMargin, (height + used) / 2, used};
    float top = vertical >= 0 && vertical <= 2 ? tops[vertical] : 0;
    for (const Row& row : rows) {
        float x = horizontal == 1 ? (maxWidth - row.width) / 2 : horizontal == 2 ? maxWidth - row.width : 0;
        for (Node* item : row.nodes) {
            // x is an item's left edge and y its row's middle, which holds only for this anchor.
            // Callers that keep other anchors get items shifted accordingly.
            if (resetAnchors) item->setAnchorPoint({0, 0.5f});
            item->setPosition(x, top - row.height / 2);
            x += ScaledWidth(item) + itemGap;
        }
        top -= row.height + rowGap;
    }
    return used;
}

float ComMethod::GetJustNodeByScreenWidth() {
    // Goes from 0 at a width of 1280 to 1 at 1560, for example 0.5 at 1420, and is held at those
    // ends beyond them.
    return std::clamp((Director::getInstance()->getVisibleSize().width - 1280) / 280, 0.0f, 1.0f);
}

// --- dialogs

void ComMethod::AddKuangLeftToLable(Node* parent, Node* label) {
    // Counts from the label's middle, so it expects a centred anchor: a label 200 wide gets
    // ornaments 133 to either side.
    const float distance = label->getContentSize().width / 2 + 33;
    for (const bool left : {true, false}) {
        Sprite* ornament = Sprite::createWithSpriteFrameName("XK_tc_icon.png");
        ornament->setFlippedX(left);
        ornament->setPosition(label->getPosition() + Vec2{left ? -distance : distance, 0});
        parent->addChild(ornament);
    }
}

Sprite* ComMethod::CreateLobbyCommonKuang(const std::string& titleFrame, bool big, bool showClose) {
    Sprite* frame = Sprite::createWithSpriteFrameName(big ? "XK_tc_02.png" : "XK_tc_01.png");
    const Size window = Director::getInstance()->getWinSize();
    frame->setPosition(window.width / 2, window.height / 2);
    Sprite* title = NamedFrame(titleFrame, "SprTitle");
    title->setPosition(frame->getContentSize().width / 2, big ? 500 : 427);
    frame->addChild(title, 1);

    auto* close = ui::Button::create("XK_btn_close.png", {}, {}, ui::TextureResType::Plist);
    close->setName("BtnClose");
    close->setPosition(big ? Vec2{630, 446} : Vec2{617, 370});
    close->setZoomScale(0.08f);
    // The button exists in both cases and can be found by its name; while hidden it takes no
    // touches either.
    close->setVisible(showClose);
    close->setTouchEnabled(showClose);
    frame->addChild(close);
    return frame;
}

Node* ComMethod::CreateLobbyCommonKuangNode(const std::string& titleFrame, int size, bool showClose) {
    constexpr const char* kFiles[] = {"csd/Lobby_Kuang_Small.csb", "csd/Lobby_Kuang_Medum.csb",
                                      "csd/Lobby_Kuang_Big.csb", "csd/Lobby_Kuang_Small_2.csb"};
    if (size < 0 || size >= static_cast<int>(std::size(kFiles))) return nullptr;
    Node* frame = CreateMyCSNode(kFiles[size]);
    // Scene files may lack the title's node or the close button; what's missing is skipped.
    if (Node* title = frame->find("Node_Tittle")) {
        title->addChild(NamedFrame(titleFrame, "pSprTitle"));
    }
    if (Node* close = frame->find("Button_Close")) close->setVisible(showClose);
    return frame;
}

Node* ComMethod::CreateMyCSNode(const std::string& sceneFile) {
    Node* node = SceneFile::createNode(sceneFile);
    if (sceneFile.find("_Layer.csd") != std::string::npos) {
        const Size window = Director::getInstance()->getWinSize();
        node->setContentSize(window);
        node->setAnchorPoint({0.5f, 0.5f});
        node->setPosition(window.width / 2, window.height / 2);
    }
    return node;
}

int ComMethod::JudgeHaveAniSpine(std::string& name) {
    if (name.empty()) return 0;
    FileUtils& files = *FileUtils::getInstance();
    const auto isWhole = [&](const std::string& path) {
        return files.isFileExist(path + ".atlas") && files.isFileExist(path + ".json") &&
               files.isFileExist(path + ".png");
    };
    // A downloaded animation goes before the one under the plain name, but only if all three of
    // its files are there. Only then is `name` changed to the full path and 2 returned; 1 means
    // that the plain name works, 0 that neither does.
    const std::string downloaded = files.getWritablePath() + name;
    if (!isWhole(downloaded)) return isWhole(name) ? 1 : 0;
    name = downloaded;
    return 2;
}

// --- the state of nodes

void ComMethod::SetRedPointAndNum(Node* node, int64_t count) {
    // Off stage nothing is stored, so the count has to be set again once the node is running.
    if (!node || !node->isRunning()) return;
    Node* badge = node->getChildByName(kBadge);
    if (!badge) {
        badge = NamedFrame("VK_lb_dian_b.png", kBadge);
        badge->setPosition(95, 80);
        badge->setCascadeOpacityEnabled(true);
        Label* label = CreateLocalDefaultTTFLabel("", 20, 2);
        label->setPosition(badge->getContentSize().width / 2, badge->getContentSize().height / 2 + 3);
        label->setName(kBadgeLabel);
        badge->addChild(label);
        node->addChild(badge);
    }
    if (auto* label = badge->child<Label>(kBadgeLabel)) {
        // Counts above 99 show as 99. A count of 0 or less still sets the text, but the badge is
        // hidden below.
        label->setString(std::to_string(std::min<int64_t>(count, 99)));
    }
    badge->setVisible(count > 0);
}

void ComMethod::SetGlobalZOrder(Node* node, int order, bool recursive) {
    if (!node) return;
    ForTree(node, recursive, [order](Node* each) { each->setGlobalZOrder(static_cast<float>(order)); });
}

void ComMethod::enableCascadeOpacityRecursively(Node* node) {
    if (!node || !node->isRunning()) return;
    // Opacity is handed on from one level to the next, so each node on the way needs the flag.
    // Nodes added later aren't covered.
    ForTree(node, true, [](Node* each) { each->setCascadeOpacityEnabled(true); });
}

void ComMethod::SetBtnGray(ui::Button* button, bool gray) {
    // This is only a tint: the button goes on taking touches.
    if (button) button->setColor(gray ? Color3B{180, 180, 180} : Color3B::WHITE);
}

bool ComMethod::RemoveChildByName(Node* node, const std::string& name) {
    Node* child = node ? node->getChildByName(name) : nullptr;
    if (child) child->removeFromParent();
    return child != nullptr;
}
