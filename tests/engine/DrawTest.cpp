#include <GLES2/gl2.h>

#include "engine/draw/Framebuffer.h"
#include "engine/draw/OffscreenContext.h"
#include "engine/engine.h"
#include "tests/engine/DrawnTest.h"

using namespace engine;

using Draw = DrawnTest;

TEST_F(Draw, PicturesStandUprightHoweverTheyAreStored) {
    const Vec2 place{200, 200};
    auto* plain = Show(Sprite::createWithTexture(colors), place);
    EXPECT_EQ(Around(place), "RGBW");
    plain->setFlippedX(true);
    EXPECT_EQ(Around(place), "GRWB");
    plain->setFlippedY(true);
    EXPECT_EQ(Around(place), "WBGR");
    plain->setFlippedX(false);
    plain->setFlippedY(false);
    plain->setRotation(90);  // clockwise
    EXPECT_EQ(Around(place), "BRWG");
    // What lies on its side in the sheet stands up again: it looks turned against the clock.
    plain->setRotation(0);
    plain->setSpriteFrame(make<SpriteFrame>(colors, Rect(0, 0, 40, 40), true, Vec2(), Size{40, 40}));
    EXPECT_EQ(Around(place), "GWRB");
}

TEST_F(Draw, GlobalOrderComesBeforeTheTree) {
    Area({255, 0, 0, 255}, 20, {50, 50})->setGlobalZOrder(1);
    Area({0, 255, 0, 255}, 20, {50, 50});
    EXPECT_EQ(At(50, 50), 'R');
}

TEST_F(Draw, ClipsToNestedTurnedAndInvertedShapes) {
    // A turned square lets its middle through, not its corners; within it the stencil's circle is cut out.
    auto* square = Show(ClippingRectangleNode::create({-50, -50, 100, 100}), {200, 200});
    square->setRotation(45);
    auto* circle = DrawNode::create();
    circle->drawSolidCircle({0, 0}, 20, 32, {1, 1, 1, 1});
    circle->drawSolidCircle({5, 0}, 20, 32, {1, 1, 1, 1});  // what overlaps counts once
    auto* hole = Show(ClippingNode::create(circle), {0, 0}, square);
    hole->setInverted(true);
    Area({0, 255, 0, 255}, 300, {0, 0}, hole);
    const Vec2 points[] = {{200, 200}, {200, 260}, {240, 240}, {200, 280}, {200, 230}};
    std::string seen;
    for (const Vec2& point : points) seen += At(point.x, point.y);
    EXPECT_EQ(seen, ".G..G");

    // What comes later is whole again.
    Area({255, 0, 0, 255}, 300, {200, 200});
    EXPECT_EQ(Around({200, 200}, 100), "RRRR");
}

TEST_F(Draw, FaintPartsOfAStencilDontCount) {
    Image image = FourColors(40, 40);
    for (size_t i = 0; i < image.pixels.size() / 2; i += 4) std::fill_n(&image.pixels[i], 4, uint8_t(20));
    auto* clip = Show(ClippingNode::create(Sprite::createWithTexture(Texture2D::create(image))), {100, 100});
    Area({255, 0, 0, 255}, 100, {0, 0}, clip);
    EXPECT_EQ(Around({100, 100}), "RRRR");  // the shape as a whole
    clip->setAlphaThreshold(0.1f);
    EXPECT_EQ(Around({100, 100}), "..RR");
    EXPECT_EQ(Around({100, 100}, 30), "....");
}

TEST_F(Draw, CamerasDrawTheirOwnNodesByDepth) {
    Area({255, 0, 0, 255}, 20, {100, 100});
    auto* table = Node::create();
    scene->addChild(table);
    Area({0, 255, 0, 255}, 30, {0, 0}, table);
    auto* camera = Camera::createPerspective(60, 1280 / 720.0f, 1, 1000);
    camera->setPosition3D({0, 0, 500});
    camera->setDepth(-1);
    camera->setCameraFlag(4);
    table->addChild(camera);
    table->setCameraMask(4);
    Area({0, 0, 255, 255}, 10, {640, 360});
    EXPECT_EQ(At(100, 100), 'R');
    EXPECT_EQ(At(640, 360), 'B');  // the usual camera comes later
    EXPECT_EQ(At(650, 360), 'G');  // in the middle of what the table's own camera sees

    // A finger meets the table's points where they are seen.
    Node* area = table->getChildren().front();
    camera->setPosition3D({0, -300, 500});
    camera->lookAt({0, 0, 0});
    const Vec2 corner = nodeToWindow(*area, {29, 29});
    EXPECT_EQ(At(corner.x, corner.y), 'G');
    EXPECT_NEAR(windowToNode(*area, corner)->distance({29, 29}), 0, 0.01);

    table->setVisible(false);
    EXPECT_EQ(Around({640, 360}, 8), "....");
}

TEST_F(Draw, CustomCommandsRunInOrderAndLeaveNoTrace) {
    struct Wild : Node {
        void draw(Renderer* renderer, const Mat4& transform, uint32_t) override {
            renderer->drawCustom(0, [this, renderer, transform] {
                renderer->drawQuads({.texture = sprite->getTexture()}, transform, sprite->getQuads());
                glEnable(GL_SCISSOR_TEST);
                glScissor(0, 0, 1, 1);
                glDisable(GL_BLEND);
                glColorMask(GL_FALSE, GL_FALSE, GL_FALSE, GL_FALSE);
                glBindFramebuffer(GL_FRAMEBUFFER, 0);
            });
        }
        RefPtr<Sprite> sprite;
    };
    Area({255, 0, 0, 255}, 100, {100, 100});
    Show(make<Wild>(), {80, 80})->sprite = Sprite::createWithTexture(colors);
    Area({0, 0, 255, 255}, 10, {100, 100});
    EXPECT_EQ(Around({100, 100}, 3), "BBBB");
    EXPECT_EQ(Around({100, 100}, 15), "RGBW");
    EXPECT_EQ(Around({100, 100}, 30), "RRRR");
}

TEST_F(Draw, WindowShowsAllOfADesignOfAnotherShape) {
    Director::getInstance()->getWindow()->setDesignResolutionSize(720, 720, ResolutionPolicy::ShowAll);
    Area({255, 0, 0, 255}, 2000, {360, 360});
    EXPECT_EQ(At(279, 360), '.');
    EXPECT_EQ(At(281, 360), 'R');
    Director::getInstance()->getWindow()->turn(720, 1280);
    EXPECT_EQ(At(360, 279), '.');
    EXPECT_EQ(At(360, 281), 'R');
}

TEST_F(Draw, RenderTextureKeepsWhatWasDrawnIntoIt) {
    auto* picture = Show(RenderTexture::create(100, 100), {300, 300});
    const RefPtr<Sprite> sprite = Sprite::createWithTexture(colors);
    sprite->setPosition(50, 50);
    picture->beginWithClear({0, 0, 1, 1});
    sprite->visit(Renderer::getInstance(), Mat4(), 0);
    picture->end();
    EXPECT_EQ(Around({300, 300}), "RGBW");
    EXPECT_EQ(Around({300, 300}, 40), "BBBB");
    sprite->setPosition(90, 90);
    picture->render(sprite);  // over what is there
    const auto image = picture->newImage();
    ASSERT_TRUE(image);
    EXPECT_EQ(Letter(&image->pixels[(15 * 100 + 75) * 4]), 'B');  // upper row first
    EXPECT_EQ(Letter(&image->pixels[(5 * 100 + 75) * 4]), 'R');
    EXPECT_EQ(Letter(&image->pixels[(95 * 100 + 75) * 4]), 'B');
}

TEST_F(Draw, ProgramsGetTheirValuesAndTextures) {
    auto* program = Program::createWithByteArrays(
        Program::builtIn(BuiltInProgram::PositionTextureColor)->getVertexText(),
        "precision lowp float; varying vec4 v_color; varying vec2 v_texCoord;"
        "uniform sampler2D u_texture; uniform sampler2D mask; uniform vec3 tint;"
        "void main() { gl_FragColor = texture2D(u_texture, v_texCoord) * texture2D(mask, v_texCoord) * "
        "vec4(tint, 1.0) * v_color; }");
    ASSERT_TRUE(program);
    auto* sprite =
        Show(Sprite::createWithTexture(Texture2D::create(Image{1, 1, {255, 255, 255, 255}})), {50, 50});
    sprite->setContentSize({40, 40});
    sprite->setProgram(program);
    sprite->getProgramState()->setUniformTexture("mask", colors);
    sprite->getProgramState()->setUniformVec3("tint", {1, 0, 1});
    EXPECT_EQ(Around({50, 50}).substr(0, 3), "R.B");
    EXPECT_EQ(Program::createWithByteArrays("nonsense", "void main() {}"), nullptr);
    EXPECT_TRUE(HasLogged("doesn't compile"));
}

TEST_F(Draw, NeighboursOfOneTextureAreDrawnInOneCall) {
    for (int i = 0; i < 20000; ++i)
        Show(Sprite::createWithTexture(colors), {static_cast<float>(i % 1280), 100});
    auto* last = Show(Sprite::createWithTexture(colors), {640, 600});
    EXPECT_EQ(Around({640, 600}), "RGBW");
    EXPECT_LE(Renderer::getInstance()->getDrawnBatches(), 3u);  // one buffer holds 16,384
    last->setBlendFunc(BlendFunc::ADDITIVE);
    Step();
    EXPECT_LE(Renderer::getInstance()->getDrawnBatches(), 4u);
}

TEST_F(Draw, EverythingReturnsWithANewContext) {
    ASSERT_TRUE(FourColors(40, 40).save(shipped.Path() + "a.png"));
    Show(Sprite::create("a.png"), {100, 100});
    Show(Sprite::createWithTexture(colors), {200, 100});
    auto* drawn = Show(RenderTexture::create(40, 40), {300, 100});
    const RefPtr<Sprite> sprite = Sprite::createWithTexture(colors);
    sprite->setPosition(20, 20);
    drawn->render(sprite);
    EXPECT_EQ(Around({100, 100}), "RGBW");
    bool told = false;
    auto* listener = EventListenerCustom::create(kEventRendererRecreated, [&](Event*) { told = true; });
    Node::getEventDispatcher()->addEventListenerWithSceneGraphPriority(listener, scene);
    struct App : Application {
        bool applicationDidFinishLaunching() override { return true; }
        void applicationDidEnterBackground() override {}
        void applicationWillEnterForeground() override {}
    } app;
    app.enterBackground();
    app.rendererRecreated();
    EXPECT_TRUE(told);
    EXPECT_EQ(Around({100, 100}), "RGBW");
    EXPECT_EQ(Around({200, 100}), "RGBW");
    EXPECT_EQ(Around({300, 100}), "RGBW");
}

TEST_F(Draw, CapturesAlwaysAnswer) {
    Show(Sprite::createWithTexture(colors), {640, 360});
    std::map<std::string, bool> answers;
    const CaptureCallback answer = [&](bool saved, const std::string& path) { answers[path] = saved; };
    const std::string screen = writable.Path() + "screen.png", node = writable.Path() + "node.png";
    captureScreen(answer, screen);
    captureScreen(answer, "/nowhere/a.png");
    captureNode(scene->getChildren().front(), answer, node);
    captureNode(nullptr, answer, "nothing.png");
    EXPECT_TRUE(answers.empty());
    ASSERT_TRUE(RunUntil([&] { return answers.size() == 4; }));
    EXPECT_EQ(answers, (std::map<std::string, bool>{
                           {screen, true}, {"/nowhere/a.png", false}, {node, true}, {"nothing.png", false}}));
    EXPECT_EQ(Image::load(node)->pixels, FourColors(40, 40).pixels);
    const auto picture = Image::load(screen);
    EXPECT_EQ(Letter(&picture->pixels[(350 * 1280 + 630) * 4]), 'R');

    captureScreen(answer, "late.png");
    Renderer::destroy();
    captureScreen(answer, "later.png");
    ASSERT_TRUE(RunUntil([&] { return answers.size() == 6; }));
    EXPECT_FALSE(answers["late.png"] || answers["later.png"]);
}

TEST_F(Draw, PartsOfADepthGroupHideEachOtherButNothingElse) {
    struct Figure : Node {
        void draw(Renderer* renderer, const Mat4& transform, uint32_t) override {
            const auto square = [&](float size, float z, const Color4F& color) {
                const Quad quad{{{{-size, -size, z}, color, {}},
                                 {{size, -size, z}, color, {}},
                                 {{-size, size, z}, color, {}},
                                 {{size, size, z}, color, {}}}};
                renderer->drawQuads({}, transform, {&quad, 1});
            };
            renderer->beginGroup(0, true);
            square(10, 0.5f, {1, 0, 0, 1});
            square(20, -0.5f, {0, 1, 0, 1});  // later, but behind
            renderer->endGroup();
        }
    };
    Area({255, 255, 255, 255}, 60, {100, 100});
    Show(make<Figure>(), {100, 100});
    Area({0, 0, 255, 255}, 6, {100, 100});
    EXPECT_EQ(Around({100, 100}, 1), "BBBB");
    EXPECT_EQ(Around({100, 100}, 7), "RRRR");
    EXPECT_EQ(Around({100, 100}, 15), "GGGG");
}

TEST_F(Draw, OrbitBringsTheSideNearerThatIsLookedFrom) {
    auto* card = Show(Node::create(), {0, 0});
    card->runAction(OrbitCamera::create(1, {.deltaAngleZ = 60}));
    StepSeconds(1.1f);
    EXPECT_NEAR(card->getNodeToParentTransform().transformPoint(Vec3{1, 0, 0}).z, 0.866f, 0.001f);
}

TEST(DrawOnADevice, UsesThePlatformsContextAndFramebuffer) {
    const auto context = OffscreenContext::create();
    ASSERT_TRUE(context);
    const RefPtr<Texture2D> screen = Texture2D::create(Image{100, 50, {}});
    const Framebuffer buffer(screen);
    Renderer::adoptCurrentContext(100, 50);
    auto* director = Director::getInstance();
    director->setWindow(Window::create("device", {100, 50}));
    auto* scene = Scene::create();
    scene->addChild(LayerColor::create({0, 255, 0, 255}));
    director->runWithScene(scene);
    director->step(0);
    glBindFramebuffer(GL_FRAMEBUFFER, buffer.getHandle());
    EXPECT_EQ(Framebuffer::read(100, 50).pixels[1], 255);
    Renderer::destroy();
}
