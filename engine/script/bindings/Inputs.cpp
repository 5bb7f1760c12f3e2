// Where a player types or reads: edit boxes, text fields, rich texts, pages and videos.
#include "engine/script/bindings/EngineBindings.h"
#include "engine/ui/Input.h"
#include "engine/ui/Media.h"
#include "engine/ui/RichText.h"

namespace engine {
namespace {

using namespace ui;

// Passes the events of all boxes on to the functions that scripts have set for them, with the event's name,
// the box and its text.
class ScriptEditBoxes : public EditBoxDelegate {
public:
    // Serves as the method "setListener" of EditBox: the box a script calls it on arrives as the
    // first parameter. The function is stored with the box, and the box then reports to the shared
    // delegate.
    static void listen(EditBox* box, ScriptFunction listener) {
        // One delegate is enough for the boxes, because it keeps nothing about them. Being static,
        // it is made on the first call and lives until the program ends, so the pointer given to
        // setDelegate outlasts this function.
        static ScriptEditBoxes boxes;
        // Stored before the delegate is set, so that the first event already finds its function.
        ScriptHost::getInstance()->setObjectHandler(box, kEvents, listener);
        box->setDelegate(&boxes);
    }
    void editBoxEditingDidBegin(EditBox* box) override { tell(box, "began"); }
    void editBoxEditingDidEnd(EditBox* box) override { tell(box, "ended"); }
    // The text in the parameter isn't used; tell reads it from the box, so a script gets the same
    // kind of arguments for each of the four events.
    void editBoxTextChanged(EditBox* box, const std::string&) override { tell(box, "changed"); }
    void editBoxReturn(EditBox* box) override { tell(box, "return"); }

private:
    // The slot in which listen stores the function and tell looks it up; both must use the same
    // number. A different handler on the same box would need another one.
    static constexpr int kEvents = 1;
    static void tell(EditBox* box, const char* event) {
        // The function is looked up at each event and not kept here. If a box holds "ab" after a
        // key, its script function is called with "changed", the box and "ab".
        callScript(ScriptHost::getInstance()->getObjectHandler(box, kEvents), event, box, box->getText());
    }
};

// InputWidget goes first, as EditBox and TextField name it as their base and get the keyboard,
// length and placeholder methods from it. Widget has to be registered before this runs.
void offerFields(ScriptModule& module) {
    // closeKeyboard() from a script becomes closeKeyboard(false). There is no "create", so scripts
    // make an EditBox or a TextField.
    module.type<InputWidget, Widget>("InputWidget")
        .method("openKeyboard", &InputWidget::openKeyboard)
        .method("closeKeyboard", &InputWidget::closeKeyboard, false)
        .method("isEditing", &InputWidget::isEditing)
        .method("setMaxLength", &InputWidget::setMaxLength)
        .method("getMaxLength", &InputWidget::getMaxLength)
        .method("setPlaceHolder", &InputWidget::setPlaceHolder)
        .method("getPlaceHolder", &InputWidget::getPlaceHolder)
        .method("setPlaceHolderColor", &InputWidget::setPlaceHolderColor)
        .method("setTextColor", &InputWidget::setTextColor)
        .method("setTextHorizontalAlignment", &InputWidget::setTextHorizontalAlignment)
        .method("setCursorEnabled", &InputWidget::setCursorEnabled);
    // Two arguments can fit both forms of create, so the type of the second decides. With a
    // string, create(size, "box.png") gets TextureResType::Local as its third; with a
    // Scale9Sprite, the last two sprites become null.
    module.type<EditBox, InputWidget>("EditBox")
        .function("create", pick<EditBox*(const Size&, const std::string&, TextureResType)>(EditBox::create),
                  TextureResType::Local)
        .function("create",
                  pick<EditBox*(const Size&, Scale9Sprite*, Scale9Sprite*, Scale9Sprite*)>(EditBox::create),
                  nullptr, nullptr)
        .method("setListener", ScriptEditBoxes::listen)
        .method("setText", &EditBox::setText)
        .method("getText", &EditBox::getText)
        .method("setFont", &EditBox::setFont)
        .method("setFontColor", &EditBox::setFontColor)
        .method("setPlaceholderFont", &EditBox::setPlaceholderFont)
        .method("setPlaceholderFontColor", &EditBox::setPlaceholderFontColor)
        .method("setInputMode", &EditBox::setInputMode)
        .method("getInputMode", &EditBox::getInputMode)
        .method("setInputFlag", &EditBox::setInputFlag)
        .method("getInputFlag", &EditBox::getInputFlag)
        .method("setReturnType", &EditBox::setReturnType)
        .method("getReturnType", &EditBox::getReturnType);
    // Neither form of create has a default: a script passes no arguments or all three, and one or
    // two fit neither. Listeners go straight to the native method here, without a delegate like
    // that of EditBox.
    module.type<TextField, InputWidget>("TextField")
        .function("create", pick<TextField*()>(TextField::create))
        .function("create",
                  pick<TextField*(const std::string&, const std::string&, float)>(TextField::create))
        .method("setString", &TextField::setString)
        .method("getString", &TextField::getString)
        .method("setFontName", &TextField::setFontName)
        .method("setFontSize", &TextField::setFontSize)
        .method("setPasswordEnabled", &TextField::setPasswordEnabled)
        .method("addEventListener", &TextField::addEventListener);
}

// RichElement is registered first, without a "create", because the four kinds of element name it
// as their base. RichText itself is a Widget and not an element.
void offerRichTexts(ScriptModule& module) {
    module.type<RichElement, Ref>("RichElement");
    module.type<RichElementText, RichElement>("RichElementText").function("create", RichElementText::create);
    module.type<RichElementImage, RichElement>("RichElementImage")
        .function("create", RichElementImage::create);
    module.type<RichElementCustomNode, RichElement>("RichElementCustomNode")
        .function("create", RichElementCustomNode::create);
    // The last argument of create may be left out and is then 0.
    module.type<RichElementNewLine, RichElement>("RichElementNewLine")
        .function("create", RichElementNewLine::create, 0);
    module.type<RichText, Widget>("RichText")
        .function("create", RichText::create)
        .method("pushBackElement", &RichText::pushBackElement)
        .method("insertElement", &RichText::insertElement)
        .method("removeElement", &RichText::removeElement)
        .method("setVerticalSpace", &RichText::setVerticalSpace)
        .method("setHorizontalAlignment", &RichText::setHorizontalAlignment)
        .method("formatText", &RichText::formatText);
}

void offerMedia(ScriptModule& module) {
    // loadHTMLString(html) becomes loadHTMLString(html, ""). The callbacks are set through
    // methods, one for each event, and not assigned as fields like those of the touch listeners.
    module.type<WebView, Widget>("WebView")
        .function("create", WebView::create)
        .method("loadURL", &WebView::loadURL)
        .method("loadHTMLString", &WebView::loadHTMLString, "")
        .method("reload", &WebView::reload)
        .method("stopLoading", &WebView::stopLoading)
        .method("evaluateJS", &WebView::evaluateJS)
        .method("setScalesPageToFit", &WebView::setScalesPageToFit)
        .method("setJavascriptInterfaceScheme", &WebView::setJavascriptInterfaceScheme)
        .method("getUrl", &WebView::getUrl)
        .method("setOnShouldStartLoading", &WebView::setOnShouldStartLoading)
        .method("setOnDidFinishLoading", &WebView::setOnDidFinishLoading)
        .method("setOnDidFailLoading", &WebView::setOnDidFailLoading)
        .method("setOnJSCallback", &WebView::setOnJSCallback);
    // Has a single addEventListener, where WebView has a setter for each callback.
    module.type<VideoPlayer, Widget>("VideoPlayer")
        .function("create", VideoPlayer::create)
        .method("setFileName", &VideoPlayer::setFileName)
        .method("setURL", &VideoPlayer::setURL)
        .method("play", &VideoPlayer::play)
        .method("pause", &VideoPlayer::pause)
        .method("resume", &VideoPlayer::resume)
        .method("stop", &VideoPlayer::stop)
        .method("seekTo", &VideoPlayer::seekTo)
        .method("isPlaying", &VideoPlayer::isPlaying)
        .method("setKeepAspectRatioEnabled", &VideoPlayer::setKeepAspectRatioEnabled)
        .method("setFullScreenEnabled", &VideoPlayer::setFullScreenEnabled)
        .method("addEventListener", &VideoPlayer::addEventListener);
}

}  // namespace

// The three parts don't name each other's types as bases, so their order is free as long as Widget
// is known.
void offerInputs(ScriptModule& module) {
    offerFields(module);
    offerRichTexts(module);
    offerMedia(module);
}

}  // namespace engine
