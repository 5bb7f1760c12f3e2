/*
 * Builds a message box anew for each message and hangs it on the screen that asked. ShowMessage
 * makes room, records the call in m_shown, then creates a strip or a dialog and starts the timer,
 * which writes into labels made before it. A click or the end of a countdown goes through Answer,
 * which queues the job on the screen and closes. Leaving the stage resets m_shown, m_options and
 * m_vcReplaced in onExit, so whatever must outlive a closing is taken out beforehand and put back
 * afterwards.
 */
#include "slots/framework/shared/Slot_BaseMsgBox.h"

#include "common/messages/CountDown.h"
#include "framework/ModalMask.h"
#include "framework/Text.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "slots/framework/logic/Slot_BaseGameLogic.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr int kZOrder = 10000;
constexpr float kFontSize = 26;
constexpr int kDefaultSeconds = 10;
const Size kStripSize{400, 40};
const Size kPlateSize{180, 60}, kCrossSize{30, 30};
const Color4B kStripColor{255, 127, 80, 255}, kPlateColor{46, 125, 50, 255}, kCrossColor{165, 42, 42, 255};

// With a content scale factor of 2, 26 becomes 13. Sizes given by the style or the options don't
// pass through here.
float ScaledFont(float size) { return size / Director::getInstance()->getContentScaleFactor(); }

std::string WithoutBreaks(std::string text) {
    ReplaceStr(text, "!@", " ");
    return text;
}

// Relies on the order of the enum: the three tip types must stay next to each other, with
// SLOT_MSGBOX_TIP first and SLOT_MSGBOX_TIP_DOTS last.
bool IsStrip(Slot_BaseMsgBoxType type) { return type >= SLOT_MSGBOX_TIP && type <= SLOT_MSGBOX_TIP_DOTS; }

Node* CreateBoxFrame(const Slot_MsgBoxStyle& style) {
    using enum Slot_MsgBoxStyle::Frame;
    if (style.frameIs == Whole) return CreateSlotPicture(style.frame);
    if (style.frameIs == Halves) return CreateSlotHalves(style.frame, style.frameOverlap);
    return CreateSlotStretched(style.frame, style.frameSize == Size() ? style.panel : style.frameSize,
                               style.frameInsets);
}

// Looks in the loaded sheets only, not for files, so a button whose sheet is missing becomes a
// plate.
bool IsThere(const std::string& picture) {
    return SpriteFrameCache::getInstance()->findSpriteFrame(picture) != nullptr;
}

// A button without a picture of its own.
ui::Button* CreatePlate(const std::string& word, const Size& size, const Color4B& color) {
    ui::Button* button = CreateEmptyButton(size, {}, {});
    button->addChild(LayerColor::create(color, size.width, size.height));
    AddText(button, word, {kFontSize}, MiddleOf(*button));
    return button;
}

// An upright game stands again when the lying one that hides it has gone.
Vec2 MiddleOfGame() {
    const Size window = Director::getInstance()->getWinSize();
    const bool isUpright = VK_LogicLayer::m_iIsInSlotGame != 0 &&
                           VK_LogicLayer::IfVerticalSlotGame(Slot_BaseGameLogic::m_baseLogicInfo.m_iGameID);
    const Vec2 middle(window.width / 2, window.height / 2);
    // While the window still lies at 1280 x 720, an upright game gets (360, 640) instead of (640,
    // 360), which is its middle once the window has turned.
    return isUpright && middle.x > middle.y ? Vec2(middle.y, middle.x) : middle;
}

void PopIn(Node* panel) {
    panel->setScale(0.85f);
    panel->runAction(
        Sequence::create(ScaleTo::create(0.1f, 1), ScaleTo::create(0.15f, 0.9f), ScaleTo::create(0.1f, 1)));
}

}  // namespace

Slot_BaseMsgBox::Slot_BaseMsgBox(Slot_MsgBoxStyle style) : m_style(std::move(style)) {
    setName("Slot_MsgBox");
}

Slot_MsgBoxStyle Slot_BaseMsgBox::PlainStyle() {
    return {
        .panel = {600, 310},
        .frame = "Slot_lobby_ty_S.png",
        .frameIs = Slot_MsgBoxStyle::Frame::Stretched,
        .frameSize = {598, 332},
        .frameInsets = {298, 165, 2, 2},
        .textSize = {540, 200},
        .textPlace = {299, 194},
        .textColor = {253, 226, 234},
        .blanksBreaks = true,
        .confirm = {"Slot_btn_M_GN.png", "Slot_btn_M_GN_confirm.png"},
        .confirmPlace = {299, 66},
        .cancel = {"Slot_btn_M_RD.png"},
        .confirmBesideCancel = {150, 66},
        .cancelPlace = {450, 66},
        .cross = "Slot_btn_close.png",
        .crossPlace = {590, 300},
        .sheets = {"gamebase_box_msg_u.plist", "basegame_msg_box_word.plist"},
    };
}

// Being held for good, the box survives its removal from a screen and can be added to the next
// one.
Slot_BaseMsgBox* Slot_BaseMsgBox::shareMessageBox() {
    static auto* box = new Slot_BaseMsgBox(PlainStyle());  // keeps its first reference to the end
    return box;
}

// --- showing

void Slot_BaseMsgBox::ShowMessage(const std::string& text, Slot_BaseMsgBoxType type, PZGameLayer* screen,
                                  const Job& confirm, const Job& cancel, int seconds, bool cancelsAtEnd,
                                  bool actsAtEnd) {
    // The breaks are replaced before MakeRoomFor, because that compares the text with those in
    // m_shown and m_vcReplaced, which were stored in the same form.
    const std::string line = m_style.blanksBreaks ? WithoutBreaks(text) : text;
    MakeRoomFor(line);
    // A message that can't be shown also gives up its options, or the next one would inherit them.
    // CloseDialog then brings back the latest waiting question, if there is one.
    if (!screen || !screen->isRunning()) {
        m_options = {};
        return CloseDialog();
    }
    // Stored only after MakeRoomFor, since closing the old message resets m_shown. The options go
    // along so that a question which is replaced can come back with its captions and its extra
    // cross.
    m_shown = {line, type, screen, confirm, cancel, seconds, cancelsAtEnd, actsAtEnd, m_options};

    // MiddleOfGame is in window coordinates, while the box becomes a child of the screen and needs
    // a place in that one's space.
    setPosition(screen->convertToNodeSpace(MiddleOfGame()));
    screen->addChild(this, kZOrder);
    // Loaded before anything is drawn, as the frame and the buttons look their pictures up in the
    // sprite frame cache.
    for (const std::string& sheet : m_style.sheets) AddPlist(sheet);
    AddModalMask(this);

    IsStrip(type) ? CreateStrip() : CreateDialog();
    if (m_options.showClose) {
        const Vec2 besideStrip{kStripSize.width + 25, kStripSize.height / 2};
        AddCross("BtnClose", "", IsStrip(type) ? besideStrip : m_style.closePlace, m_options.close);
    }
    StartTimer();
    if (!m_style.upright) PopIn(m_pPanel.get());
}

// The same question isn't asked twice.
void Slot_BaseMsgBox::MakeRoomFor(const std::string& text) {
    // The list is taken out first because CloseAll leads to onExit, which clears it. A shown
    // message joins it only if it has a job for confirm, cancel or the extra cross; a plain notice
    // is lost. If question A waits under B and A is asked again, the waiting A is erased, B is
    // added if it has a job, and A is shown just once.
    std::vector<Message> replaced = std::exchange(m_vcReplaced, {});
    if (m_shown.confirm || m_shown.cancel || m_shown.options.close) replaced.push_back(m_shown);
    std::erase_if(replaced, [&](const Message& question) { return question.text == text; });
    CloseAll();
    m_vcReplaced = std::move(replaced);
}

void Slot_BaseMsgBox::CreateStrip() {
    SetPanel(LayerColor::create(kStripColor), kStripSize);
    AddText({kStripSize.width - 10, kStripSize.height - 10}, {kStripSize.width / 2, kStripSize.height / 2},
            m_style.stripTextColor);
}

void Slot_BaseMsgBox::CreateDialog() {
    SetPanel(Node::create(), m_style.panel);
    PutAt(m_pPanel.get(), CreateBoxFrame(m_style), MiddleOf(*m_pPanel.get()));
    AddText(m_style.textSize, m_style.textPlace, m_style.textColor);

    Slot_MsgBoxStyle::Button yes = m_style.confirm, no = m_style.cancel;
    if (!m_options.confirmCaption.empty()) yes.caption = m_options.confirmCaption;
    if (!m_options.cancelCaption.empty()) no.caption = m_options.cancelCaption;
    // With the framework's style a question has the confirm button at x 299 and a cross for
    // cancelling, because its cancel button has no caption. A cancelCaption in the options moves
    // confirm to x 150 and puts a cancel button at x 450 in place of the cross. With showClose but
    // no cancel button the cancelling cross is left out, and ShowMessage adds the extra one.
    const bool asks = m_style.asks || m_shown.type == SLOT_MSGBOX_ASK || m_shown.type == SLOT_MSGBOX_ASK_WAIT;
    const bool wantsCancel = m_style.alwaysCancel || !m_options.cancelCaption.empty() ||
                             (m_options.showClose && !m_style.cancel.caption.empty());
    const bool hasCancel = asks && wantsCancel;
    AddButton("BtnConfirm", yes, hasCancel ? m_style.confirmBesideCancel : m_style.confirmPlace,
              m_shown.confirm);
    if (hasCancel) {
        AddButton("BtnCancel", no, m_style.cancelPlace, m_shown.cancel);
    } else if (asks && !m_options.showClose) {
        AddCross("BtnCancel", m_style.cross, m_style.crossPlace, m_shown.cancel);
    }
}

void Slot_BaseMsgBox::SetPanel(Node* panel, const Size& size) {
    panel->setContentSize(size);
    // A LayerColor ignores its anchor point by default. Without this the strip would start at the
    // box's origin instead of being centred on it, and the dialog is placed by the same rule.
    panel->setIgnoreAnchorPointForPosition(false);
    panel->setAnchorPoint({0.5f, 0.5f});
    panel->setName("MsgBoxPanel");
    addChild(panel);
    m_pPanel = panel;
}

void Slot_BaseMsgBox::AddText(const Size& size, const Vec2& place, const Color3B& color) {
    // A size in the style wins over one in the options; 0 in both gives the default.
    const float fontSize = m_style.fontSize > 0     ? m_style.fontSize
                           : m_options.fontSize > 0 ? m_options.fontSize
                                                    : ScaledFont(kFontSize);
    // The :: is needed because the member of the same name hides the free function.
    m_pMsgLabel = ::AddText(m_pPanel.get(), m_shown.text,
                            {fontSize, color, m_style.systemFont ? kSystem : kRegular}, place);
    m_pMsgLabel->setAlignment(m_options.alignment, TextVAlignment::Center);
    m_pMsgLabel->setDimensions(size.width, size.height);
}

void Slot_BaseMsgBox::AddButton(const char* name, const Slot_MsgBoxStyle::Button& look, const Vec2& place,
                                const Job& answer) {
    // The player can always answer, also if the theme's pictures have never been downloaded.
    if (!IsThere(look.picture)) {
        // The name without its first three letters serves as the word, so BtnConfirm reads
        // Confirm.
        const std::string word = std::string(name).substr(std::string("Btn").size());
        return Place(CreatePlate(word, kPlateSize, kPlateColor), name, place, answer);
    }
    auto* button =
        ui::Button::createWithExtraAbove(look.picture, "", "", look.caption, ui::TextureResType::Plist);
    if (m_style.buttonSize != Size()) {
        button->setScale9Enabled(true);
        button->setContentSize(m_style.buttonSize);
    }
    LiftCaption(button, m_style.captionLift);
    button->setScale(m_style.buttonScale);
    Place(button, name, place, answer);
}

void Slot_BaseMsgBox::AddCross(const char* name, const std::string& picture, const Vec2& place,
                               const Job& answer) {
    Place(IsThere(picture) ? ui::Button::create(picture, "", "", ui::TextureResType::Plist)
                           : CreatePlate("x", kCrossSize, kCrossColor),
          name, place, answer);
}

void Slot_BaseMsgBox::Place(ui::Button* button, const char* name, const Vec2& place, const Job& answer) {
    // The job is captured by value: the reference may point into m_shown, which is reset when the
    // box closes.
    button->addClickEventListener([this, answer](Ref*) { Answer(answer); });
    PutAt(m_pPanel.get(), button, place, 0, name);
}

void Slot_BaseMsgBox::SetMsgInfo(const std::string& text) {
    // Changes the label only. m_shown keeps its text, so a question that is replaced comes back
    // with the one it was first shown with.
    if (m_pMsgLabel) m_pMsgLabel->setString(WithoutBreaks(text));
}

// --- time

void Slot_BaseMsgBox::StartTimer() {
    if (m_shown.type == SLOT_MSGBOX_TIP_DOTS) return StartDots();
    const bool isTip = m_shown.type == SLOT_MSGBOX_TIP_COUNT;
    // Types without a countdown end here and stay until they are answered or closed.
    if (!isTip && m_shown.type != SLOT_MSGBOX_ASK_WAIT && m_shown.type != SLOT_MSGBOX_OK_WAIT) return;
    const int seconds = m_shown.seconds != 0 ? m_shown.seconds : kDefaultSeconds;

    Label* label = isTip ? m_pMsgLabel.get() : AddCounter();
    const auto show = [=, this](int left) {
        // A tip counts behind its own text, as in "Text(3)". A dialog has a separate label that
        // reads "(10)" at the full time and "Waiting (9)" after that.
        const std::string before = isTip ? m_shown.text : left < seconds ? "Waiting " : "";
        label->setString(before + "(" + std::to_string(left) + ")");
    };
    CountDown(this, seconds, show, [=, this] {
        // Without actsAtEnd the box stays open at 0 and its buttons still work. Otherwise a tip
        // runs its confirm job, and a dialog runs cancel or, if cancelsAtEnd is false, confirm.
        if (!m_shown.actsAtEnd) return show(0);
        Answer(isTip || !m_shown.cancelsAtEnd ? m_shown.confirm : m_shown.cancel);
    });
}

Label* Slot_BaseMsgBox::AddCounter() {
    constexpr float kCounterSize = 18;
    return ::AddText(m_pPanel.get(), "", {ScaledFont(kCounterSize)}, {390, 30});
}

void Slot_BaseMsgBox::StartDots() {
    auto show = [this, step = 0](float) mutable {
        constexpr const char* kDots[] = {".  ", ".. ", "..."};
        m_pMsgLabel->setString(m_shown.text + kDots[step++ % 3]);
    };
    // Shows the first dot at once, as the schedule fires only after its first half second.
    // schedule gets a copy in which step is already 1, so it goes on with two dots.
    show(0);
    schedule(show, "dots", 0.5f);
}

// --- closing

void Slot_BaseMsgBox::Answer(const Job& answer) {
    // Queued before closing, because CloseDialog resets m_shown, which holds the screen and, for a
    // countdown, the very job that answer refers to. If the screen is gone, the box just closes.
    if (m_shown.screen && answer) m_shown.screen->AddNextFrmaeToDoNew(answer);
    CloseDialog();
}

void Slot_BaseMsgBox::CloseDialog() {
    // Taken out before CloseAll, whose onExit would clear it.
    std::vector<Message> replaced = std::exchange(m_vcReplaced, {});
    CloseAll();
    if (replaced.empty()) return;
    // Moved into a local, since ShowMessage gets references to its text and jobs while it rebuilds
    // m_shown and m_vcReplaced. If the screen of this question has gone, ShowMessage calls back
    // here for the next one, until the list is empty.
    const Message next = std::move(replaced.back());
    replaced.pop_back();
    m_vcReplaced = std::move(replaced);
    // Set after CloseAll, which resets the options, and before ShowMessage, which reads them.
    m_options = next.options;
    ShowMessage(next.text, next.type, next.screen.get(), next.confirm, next.cancel, next.seconds,
                next.cancelsAtEnd, next.actsAtEnd);
}

// Also runs when the screen itself leaves the stage, so its waiting questions go with it. The type
// is kept for GetMsgBoxType.
void Slot_BaseMsgBox::onExit() {
    PZGameLayer::onExit();
    m_options = {};
    m_shown = {.type = m_shown.type};
    m_vcReplaced.clear();
}

}  // namespace SLOTCOMMON_NS
