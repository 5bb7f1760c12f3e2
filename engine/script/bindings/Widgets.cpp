// Widgets, and the scene files that hold whole trees of them.
#include "engine/ui/Widgets.h"
#include "engine/scenefile/SceneFile.h"
#include "engine/script/bindings/EngineBindings.h"
#include "engine/ui/Button.h"
#include "engine/ui/Layout.h"

namespace engine {
namespace {

using namespace ui;
// Offers the user interface widgets to scripts, along with the call that builds a node from a
// scene file. offerWidgets is the way in and runs one helper per group, beginning with Widget, the
// base that the other widgets name directly or through TextWidget. Widget itself builds on Node,
// which offerScene registers. The helpers share this one value, used where a script names an image
// without saying what kind of resource it is.
constexpr auto kLocal = TextureResType::Local;

// What is offered here is meant for widgets of every kind, such as touch, click and margin calls,
// so the helpers below add only what is special to their own types.
void offerWidget(ScriptModule& module) {
    // The touch constant is spelled CANCELED for scripts but Cancelled in C++, so a search for one
    // won't find the other. The gravity names carry a prefix, which keeps GRAVITY_LEFT and
    // GRAVITY_RIGHT apart from the plain LEFT and RIGHT that LoadingBar offers for its direction.
    // LOCAL and PLIST are offered here once and serve the image calls of the other widgets.
    module.type<Widget, Node>("Widget")
        .function("create", Widget::create)
        .method("setTouchEnabled", &Widget::setTouchEnabled, true)
        .method("isTouchEnabled", &Widget::isTouchEnabled)
        .method("setEnabled", &Widget::setEnabled)
        .method("isEnabled", &Widget::isEnabled)
        .method("setBright", &Widget::setBright)
        .method("isBright", &Widget::isBright)
        .method("setHighlighted", &Widget::setHighlighted)
        .method("isHighlighted", &Widget::isHighlighted)
        .method("setSwallowTouches", &Widget::setSwallowTouches)
        .method("isSwallowTouches", &Widget::isSwallowTouches)
        .method("setPropagateTouchEvents", &Widget::setPropagateTouchEvents)
        .method("isPropagateTouchEvents", &Widget::isPropagateTouchEvents)
        .method("addClickEventListener", &Widget::addClickEventListener)
        .method("addTouchEventListener", &Widget::addTouchEventListener)
        .method("getTouchBeganPosition", &Widget::getTouchBeganPosition)
        .method("getTouchMovePosition", &Widget::getTouchMovePosition)
        .method("getTouchEndPosition", &Widget::getTouchEndPosition)
        .method("cancelClick", &Widget::cancelClick)
        .method("hitTest", &Widget::hitTest)
        .method("ignoreContentAdaptWithSize", &Widget::ignoreContentAdaptWithSize)
        .method("isIgnoreContentAdaptWithSize", &Widget::isIgnoreContentAdaptWithSize)
        .method("getVirtualRendererSize", &Widget::getVirtualRendererSize)
        .method("setFlippedX", &Widget::setFlippedX)
        .method("setFlippedY", &Widget::setFlippedY)
        .method("isFlippedX", &Widget::isFlippedX)
        .method("isFlippedY", &Widget::isFlippedY)
        .method("setLayoutMargin",
                [](Widget* widget, float left, float top, float right, float bottom) {
                    // The braces build the margin from the four numbers in the order left, top,
                    // right, bottom, so setLayoutMargin(10, 5, 20, 0) has 10 on the left and 20 on
                    // the right. A script passes plain numbers and needs no margin type.
                    widget->setLayoutMargin({left, top, right, bottom});
                })
        .method("setLayoutGravity", &Widget::setLayoutGravity)
        .method("clone", &Widget::clone)
        .constant("BEGAN", TouchEventType::Began)
        .constant("MOVED", TouchEventType::Moved)
        .constant("ENDED", TouchEventType::Ended)
        .constant("CANCELED", TouchEventType::Cancelled)
        .constant("LOCAL", kLocal)
        .constant("PLIST", TextureResType::Plist)
        .constant("GRAVITY_NONE", Widget::Gravity::None)
        .constant("GRAVITY_LEFT", Widget::Gravity::Left)
        .constant("GRAVITY_TOP", Widget::Gravity::Top)
        .constant("GRAVITY_RIGHT", Widget::Gravity::Right)
        .constant("GRAVITY_BOTTOM", Widget::Gravity::Bottom)
        .constant("GRAVITY_CENTER_HORIZONTAL", Widget::Gravity::CenterHorizontal)
        .constant("GRAVITY_CENTER_VERTICAL", Widget::Gravity::CenterVertical);
}

// Offers the button, with its images, its title and the extra pictures placed above it.
void offerButton(ScriptModule& module) {
    using Create = Button*(const std::string&, const std::string&, const std::string&, TextureResType);
    // Only the first name is required in the longer create: create("up.png") gets the next two
    // names and kLocal filled in, and create("up.png", "down.png") gets the last name and kLocal.
    // The empty call is a separate overload and has its own pick. loadTextures fills in just its
    // last two arguments. AddExtraImgAboveBtn is the odd one out: it falls back on Plist, not
    // kLocal, so a script with a local image has to pass LOCAL there.
    module.type<Button, Widget>("Button")
        .function("create", pick<Button*()>(Button::create))
        .function("create", pick<Create>(Button::create), "", "", kLocal)
        .function("createWithExtraAbove", Button::createWithExtraAbove, kLocal)
        .function("createWithExtraAbove2", Button::createWithExtraAbove2, "", "", kLocal)
        .method("AddExtraImgAboveBtn",
                pick<bool(const std::string&, const Vec2&, TextureResType)>(&Button::AddExtraImgAboveBtn),
                TextureResType::Plist)
        .method("RemoveExtraImgAboveBtn", &Button::RemoveExtraImgAboveBtn)
        .method("loadTextures", &Button::loadTextures, "", kLocal)
        .method("loadTextureNormal", &Button::loadTextureNormal, kLocal)
        .method("loadTexturePressed", &Button::loadTexturePressed, kLocal)
        .method("loadTextureDisabled", &Button::loadTextureDisabled, kLocal)
        .method("setScale9Enabled", &Button::setScale9Enabled)
        .method("isScale9Enabled", &Button::isScale9Enabled)
        .method("setCapInsets", &Button::setCapInsets)
        .method("setPressedActionEnabled", &Button::setPressedActionEnabled)
        .method("setZoomScale", &Button::setZoomScale)
        .method("getZoomScale", &Button::getZoomScale)
        .method("setTitleText", &Button::setTitleText)
        .method("getTitleText", &Button::getTitleText)
        .method("setTitleColor", &Button::setTitleColor)
        .method("setTitleFontSize", &Button::setTitleFontSize)
        .method("setTitleFontName", &Button::setTitleFontName)
        .method("setTitleLabel", &Button::setTitleLabel)
        .method("getTitleRenderer", &Button::getTitleRenderer);
}

// Offers the widgets that are made mainly of images: the picture, the check box, the loading bar
// and the slider. Each has an empty create and one that takes image names, bound as two overloads
// under the same script name.
void offerPicturesAndBars(ScriptModule& module) {
    // create("a.png") and loadTexture("a.png") both run with kLocal as the resource type, so an
    // image from a plist needs PLIST passed as the second argument.
    module.type<ImageView, Widget>("ImageView")
        .function("create", pick<ImageView*()>(ImageView::create))
        .function("create", pick<ImageView*(const std::string&, TextureResType)>(ImageView::create), kLocal)
        .method("loadTexture", &ImageView::loadTexture, kLocal)
        .method("setScale9Enabled", &ImageView::setScale9Enabled)
        .method("setCapInsets", &ImageView::setCapInsets)
        .method("setTextureRect", &ImageView::setTextureRect)
        .method("getSprite", &ImageView::getSprite);
    // The longer create needs two image names, and only the resource type can be left out.
    // addEventListener is the check box's own and comes on top of the click and touch listeners
    // that Widget offers.
    module.type<CheckBox, Widget>("CheckBox")
        .function("create", pick<CheckBox*()>(CheckBox::create))
        .function("create",
                  pick<CheckBox*(const std::string&, const std::string&, TextureResType)>(CheckBox::create),
                  kLocal)
        .method("loadTextures", &CheckBox::loadTextures, kLocal)
        .method("setSelected", &CheckBox::setSelected)
        .method("isSelected", &CheckBox::isSelected)
        .method("addEventListener", &CheckBox::addEventListener);
    // Arguments can only be left out from the end. create("bar.png") runs with kLocal and 0, but a
    // script that wants to start at 40 has to name the resource type as well: create("bar.png",
    // LOCAL, 40). LEFT and RIGHT are directions of the bar here, not alignments as they are on
    // Label.
    module.type<LoadingBar, Widget>("LoadingBar")
        .function("create", pick<LoadingBar*()>(LoadingBar::create))
        .function("create", pick<LoadingBar*(const std::string&, TextureResType, float)>(LoadingBar::create),
                  kLocal, 0)
        .method("loadTexture", &LoadingBar::loadTexture, kLocal)
        .method("setPercent", &LoadingBar::setPercent)
        .method("getPercent", &LoadingBar::getPercent)
        .method("setDirection", &LoadingBar::setDirection)
        .method("setScale9Enabled", &LoadingBar::setScale9Enabled)
        .method("setCapInsets", &LoadingBar::setCapInsets)
        .constant("LEFT", LoadingBar::Direction::Left)
        .constant("RIGHT", LoadingBar::Direction::Right);
    // loadSlidBallTextures needs one name and fills in two more and the resource type, while the
    // two bar calls take one name each. Unlike LoadingBar, the slider also lets scripts read and
    // set its greatest percent, and create takes no starting value, so that is set afterwards with
    // setPercent.
    module.type<Slider, Widget>("Slider")
        .function("create", pick<Slider*()>(Slider::create))
        .function("create",
                  pick<Slider*(const std::string&, const std::string&, TextureResType)>(Slider::create),
                  kLocal)
        .method("loadBarTexture", &Slider::loadBarTexture, kLocal)
        .method("loadProgressBarTexture", &Slider::loadProgressBarTexture, kLocal)
        .method("loadSlidBallTextures", &Slider::loadSlidBallTextures, "", "", kLocal)
        .method("setScale9Enabled", &Slider::setScale9Enabled)
        .method("setCapInsets", &Slider::setCapInsets)
        .method("setMaxPercent", &Slider::setMaxPercent)
        .method("getMaxPercent", &Slider::getMaxPercent)
        .method("setPercent", &Slider::setPercent)
        .method("getPercent", &Slider::getPercent)
        .method("addEventListener", &Slider::addEventListener);
}

// Offers the widgets that show text. The shared base goes first, since Text, TextBMFont and
// TextAtlas name it.
void offerTextWidgets(ScriptModule& module) {
    // No create is offered, so scripts use this type only through the three below. setString and
    // getString are registered here once and not repeated on them.
    module.type<TextWidget, Widget>("TextWidget")
        .method("setString", &TextWidget::setString)
        .method("getString", &TextWidget::getString)
        .method("getVirtualRenderer", &TextWidget::getVirtualRenderer);
    // The longer create has nothing to fall back on, so a script passes both strings and the
    // number or uses the empty form. enableShadow fills in black and Size{2, -2}, the same as
    // Label does, but has no third value to fill in as Label has.
    module.type<Text, TextWidget>("Text")
        .function("create", pick<Text*()>(Text::create))
        .function("create", pick<Text*(const std::string&, const std::string&, float)>(Text::create))
        .method("setFontName", &Text::setFontName)
        .method("getFontName", &Text::getFontName)
        .method("setFontSize", &Text::setFontSize)
        .method("getFontSize", &Text::getFontSize)
        .method("setTextColor", &Text::setTextColor)
        .method("getTextColor", &Text::getTextColor)
        .method("setTextAreaSize", &Text::setTextAreaSize)
        .method("setTextHorizontalAlignment", &Text::setTextHorizontalAlignment)
        .method("setTextVerticalAlignment", &Text::setTextVerticalAlignment)
        .method("enableOutline", &Text::enableOutline, 1)
        .method("enableShadow", &Text::enableShadow, Color4B::BLACK, Size{2, -2});
    // Of its own it adds only the font file; the text is set through the base. An object from the
    // empty create can get its file later with setFntFile.
    module.type<TextBMFont, TextWidget>("TextBMFont")
        .function("create", pick<TextBMFont*()>(TextBMFont::create))
        .function("create", pick<TextBMFont*(const std::string&, const std::string&)>(TextBMFont::create))
        .method("setFntFile", &TextBMFont::setFntFile);
    // The five arguments of the longer create are all required: two strings, two whole numbers and
    // another string. setProperty is there for one made with the empty create.
    module.type<TextAtlas, TextWidget>("TextAtlas")
        .function("create", pick<TextAtlas*()>(TextAtlas::create))
        .function("create",
                  pick<TextAtlas*(const std::string&, const std::string&, int, int, const std::string&)>(
                      TextAtlas::create))
        .method("setProperty", &TextAtlas::setProperty);
}

// Offers the container widget, with its layout type, background and clipping.
void offerLayout(ScriptModule& module) {
    // Two enums share this one type as constants. The layout types keep plain names such as
    // VERTICAL, and the background kinds take the COLOR_ prefix, so a new value in either should
    // follow its group. setBackGroundColor is bound twice, for one colour and for two.
    module.type<Layout, Widget>("Layout")
        .function("create", Layout::create)
        .method("setLayoutType", &Layout::setLayoutType)
        .method("getLayoutType", &Layout::getLayoutType)
        .method("forceDoLayout", &Layout::forceDoLayout)
        .method("setBackGroundImage", &Layout::setBackGroundImage, kLocal)
        .method("removeBackGroundImage", &Layout::removeBackGroundImage)
        .method("setBackGroundImageScale9Enabled", &Layout::setBackGroundImageScale9Enabled)
        .method("setBackGroundImageCapInsets", &Layout::setBackGroundImageCapInsets)
        .method("setBackGroundColorType", &Layout::setBackGroundColorType)
        .method("setBackGroundColor", pick<void(const Color3B&)>(&Layout::setBackGroundColor))
        .method("setBackGroundColor", pick<void(const Color3B&, const Color3B&)>(&Layout::setBackGroundColor))
        .method("setBackGroundColorOpacity", &Layout::setBackGroundColorOpacity)
        .method("setClippingEnabled", &Layout::setClippingEnabled)
        .method("isClippingEnabled", &Layout::isClippingEnabled)
        .constant("ABSOLUTE", Layout::Type::Absolute)
        .constant("VERTICAL", Layout::Type::Vertical)
        .constant("HORIZONTAL", Layout::Type::Horizontal)
        .constant("COLOR_NONE", Layout::BackGroundColorType::None)
        .constant("COLOR_SOLID", Layout::BackGroundColorType::Solid)
        .constant("COLOR_GRADIENT", Layout::BackGroundColorType::Gradient);
}

}  // namespace

// The only function here that other files can call, since the helpers have internal linkage. A new
// helper has to be added to this list to reach scripts.
void offerWidgets(ScriptModule& module) {
    // This goes first because it offers the base that the types in the next four calls build on.
    offerWidget(module);
    offerButton(module);
    offerPicturesAndBars(module);
    offerTextWidgets(module);
    offerLayout(module);
    // SceneFile has no base and no methods, just one function called without an object, so scripts
    // use the name as a place to find createNode.
    module.type<SceneFile>("SceneFile").function("createNode", SceneFile::createNode);
}

}  // namespace engine
