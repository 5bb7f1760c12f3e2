#include "common/messages/GameMsgBox.h"

#include <algorithm>
#include <cmath>

#include "common/ComMethod.h"
#include "common/DialogButton.h"
#include "common/LobbyTexts.h"
#include "common/messages/CountDown.h"
#include "common/messages/LineStack.h"
#include "common/sound/GameSound.h"
#include "engine/script/ScriptValue.h"
#include "framework/ModalMask.h"
#include "framework/RunLater.h"
#include "framework/Text.h"

namespace {

constexpr int kZOrder = 10001;
constexpr const char* kStripText = "MsgBoxText";
const Color3B kTextColor{248, 119, 117}, kStripTextColor{255, 230, 169}, kCountDownColor{121, 203, 0};
constexpr uint8_t kTextOpacity = 200, kVeilOpacity = 150;

constexpr float kButtonScale = 0.9f, kButtonY = 72;
constexpr float kButtonsApart = 114;  // from the middle

constexpr float kSmallestHeight = 340, kAboveText = 26, kBelowText = 128;

enum Variant { kWide = 1, kTable = 2, kNoCross = 10 };

// So that its buttons are on the screen.
float RoomForText() { return Director::getInstance()->getWinSize().height - kAboveText - kBelowText; }

bool IsVisibleOnScreen(const Node* node) {
    while (node && node->isVisible()) node = node->getParent();
    return !node;
}

// What a dialog's text looks like.
struct TextStyle {
    float boxWidth, width, fontSize;
    TextHAlignment alignment;
    bool useSystemFont;

    // Cut off after the last row for which a dialog has room.
    Label* CreateLabel(const std::string& text, TextHAlignment alignment, float width) const {
        Label* label = ComMethod::CreateThaiDefaultTTFLabel(text, fontSize, alignment, useSystemFont);
        label->setDimensions(width, 0);
        label->setColor(kTextColor);
        label->setOpacity(kTextOpacity);
        if (label->getContentSize().height <= RoomForText()) return label;
        label->setOverflow(Label::Overflow::Clamp);
        label->setHeight(std::floor(RoomForText() / label->getLineHeight()) * label->getLineHeight());
        return label;
    }
};

TextStyle StyleOf(int id, MessageBoxType type, int variant) {
    constexpr float kNormalWidth = 540, kWideWidth = 620;
    constexpr float kNormalSize = 30, kSmallSize = 26;
    const bool useSystemFont = type == kMsgAskPlain;
    if (variant == kWide) {
        return {kWideWidth, kWideWidth - 70, kSmallSize, TextHAlignment::Center, useSystemFont};
    }
    if (variant == kTable) {
        return {kWideWidth, kWideWidth - 40, kSmallSize, TextHAlignment::Left, useSystemFont};
    }
    const float width = id == 2 ? kWideWidth : kNormalWidth;
    return {width, width - 100, kNormalSize, TextHAlignment::Center, useSystemFont};
}

// "name^&value": the value wraps in the room that the name leaves.
Node* CreateTableRow(const std::string& text, const TextStyle& style) {
    const size_t gap = text.find("^&");
    if (gap == std::string::npos) return style.CreateLabel(text, style.alignment, style.width);
    Label* name = style.CreateLabel(text.substr(0, gap), TextHAlignment::Left, 0);
    const float nameWidth = name->getContentSize().width;
    const float room = std::max(0.0f, style.width - nameWidth);
    Label* value = style.CreateLabel(text.substr(gap + 2), style.alignment, room);
    const float height = std::max(name->getContentSize().height, value->getContentSize().height);

    Node* row = Node::create();
    row->setContentSize({style.width, height});
    float x = 0;
    for (Label* column : {name, value}) {
        column->setAnchorPoint({0, 1});
        column->setPosition(x, height);
        row->addChild(column);
        x += nameWidth;
    }
    return row;
}

// The background of a dialog with as many lines of its text as there is room for.
Node* CreateDialog(const std::string& text, const TextStyle& style, bool isTable) {
    LineStack lines(style.CreateLabel("", style.alignment, 0)->getLineHeight());
    for (const std::string& line : CutString(text, kLineEnd)) {
        Node* label =
            isTable ? CreateTableRow(line, style) : style.CreateLabel(line, style.alignment, style.width);
        if (!lines.AddWithin(RoomForText(), label)) break;
    }
    const float wanted = kAboveText + lines.Height() + kBelowText;
    const float height = std::max(wanted, kSmallestHeight);

    auto* background = Scale9Sprite::createWithSpriteFrameName("VK_tc_3.png");
    background->setPreferredSize({style.boxWidth, height});
    lines.AddTo(background, {style.boxWidth / 2, height - kAboveText - (height - wanted) / 2});
    return background;
}

// Shows a number between or beside the buttons.
Label* AddBadge(Node* background, float fromMiddle) {
    const Vec2 place{background->getContentSize().width / 2 + fromMiddle, kButtonY};
    auto* badge = Sprite::createWithSpriteFrameName("XK_tc_djs.png");
    Label* label = Label::createWithSystemFont("", "Arial", 26);
    label->setColor(kCountDownColor);
    for (Node* node : {static_cast<Node*>(badge), static_cast<Node*>(label)}) {
        node->setPosition(place);
        background->addChild(node);
    }
    return label;
}

// The background of a strip with its text.
Node* CreateStrip(const std::string& text) {
    constexpr float kFontSize = 26;
    constexpr float kBesideText = 150;
    Label* label = ComMethod::CreateThaiDefaultTTFLabel(text, kFontSize);
    ComMethod::SetLabelScaleByMaxWidth(label, Director::getInstance()->getWinSize().width - kBesideText);
    const Size textSize = label->getBoundingBox().size;
    const Size size{textSize.width + kBesideText, textSize.height + 30};
    auto* background = Scale9Sprite::createWithSpriteFrameName("VK_ts_bg.png", {30, 30, 10, 10});
    background->setPreferredSize(size);
    label->setPosition(size.width / 2, size.height / 2);
    label->setColor(kStripTextColor);
    label->setName(kStripText);
    background->addChild(label);
    return background;
}

}  // namespace

// --- forms

// What is special about the boxes of one type.
struct GameMsgBox::Form {
    // The one on the left says no, all others say yes.
    struct Button {
        enum Side { kLeft = -1, kMiddle, kRight } side;
        ButtonColor color;
        int caption;
    };
    enum class Cross { None, Cancels, Closes };
    enum class TimeOver {
        Answer,  // as the caller has said
        Confirm,
        Cancel,
        CountInText,   // then as the caller has said
        CountOnBadge,  // then cancels
    };

    MessageBoxType type;
    TimeOver timeOver;
    std::vector<Button> buttons = {};
    Cross cross = Cross::None;

    // Text without a dialog around it.
    bool IsStrip() const { return buttons.empty(); }
    bool IsStill() const { return type == kMsgStrip || type == kMsgStripCountdown; }
};

// Null if there is no such type.
const GameMsgBox::Form* GameMsgBox::FindForm(MessageBoxType type) {
    using enum Form::TimeOver;
    using enum Form::Cross;
    constexpr Form::Button kYes{Form::Button::kRight, ButtonColor::Yellow, kCaptionOk};
    constexpr Form::Button kNo{Form::Button::kLeft, ButtonColor::Green, kCaptionNo};
    constexpr Form::Button kFine{Form::Button::kMiddle, ButtonColor::Green, kCaptionOk};
    constexpr Form::Button kOffer{Form::Button::kMiddle, ButtonColor::Yellow, kCaptionGetIt};
    constexpr Form::Button kAcceptOffer{Form::Button::kRight, ButtonColor::Yellow, kCaptionGetIt};
    constexpr Form::Button kRefuseOffer{Form::Button::kLeft, ButtonColor::Green, kCaptionCancel};
    constexpr Form::Button kOtherNo{Form::Button::kLeft, ButtonColor::Green, kCaptionLater};
    static const Form kForms[] = {
        {kMsgAsk, Answer, {kYes, kNo}},
        {kMsgTell, Answer, {kFine}},
        {kMsgTellCountdown, CountOnBadge, {kFine}},
        {kMsgStrip, Answer},
        {kMsgStripCountdownBig, CountInText},
        {kMsgStripThenConfirm, Confirm},
        {kMsgStripCountdown, CountInText},
        {kMsgAskCountdown, CountOnBadge, {kYes, kNo}},
        {kMsgTellCross, Cancel, {kFine}, Cancels},
        {kMsgTellCross2, Cancel, {kFine}, Cancels},
        {kMsgOfferCross, Cancel, {kOffer}, Cancels},
        {kMsgOfferAskCross, Cancel, {kAcceptOffer, kRefuseOffer}, Closes},
        {kMsgOffer, Cancel, {kOffer}},
        {kMsgAskCross, Cancel, {kYes, kOtherNo}, Closes},
        {kMsgAskPlain, Answer, {kYes, kNo}},
    };
    const auto* form = std::find_if(std::begin(kForms), std::end(kForms),
                                    [type](const Form& one) { return one.type == type; });
    return form == std::end(kForms) ? nullptr : form;
}

// --- showing

GameMsgBox::GameMsgBox() { setName("GameMsgBox"); }

GameMsgBox* GameMsgBox::shareMessageBox() {
    static auto* box = new GameMsgBox;  // keeps its first reference to the end
    return box;
}

void GameMsgBox::onEnter() {
    PZGameLayer::onEnter();
    AddPlist("comm_msg_box_res.plist");
    AddPlist("comm_msg_box_word.plist");
}

void GameMsgBox::onExit() {
    PZGameLayer::onExit();
    m_fnConfirm = m_fnCancel = nullptr;
}

void GameMsgBox::ShowMessageNew(int id, const std::string& text, MessageBoxType type, PZGameLayer* layer,
                                const Job& confirm, const Job& cancel, float seconds, int autoClose,
                                bool modal, PZGameLayer* parent) {
    const int variant = std::exchange(m_iExtSubType, 0);
    removeFromParent();
    m_szReturnTimer.clear();
    if (!parent) parent = layer;
    const Form* form = FindForm(type);
    if (!form || !parent || !parent->isRunning()) return;

    const Size window = Director::getInstance()->getWinSize();
    setPosition(parent->convertToNodeSpace({window.width / 2, window.height / 2}));
    setScale(1);
    parent->addChild(this, kZOrder);

    m_type = type;
    m_pCallLayer = layer;
    m_fnConfirm = confirm;
    m_fnCancel = cancel;

    AddVeil(!form->IsStrip(), modal);
    Node* background = form->IsStrip() ? CreateStrip(text)
                                       : CreateDialog(text, StyleOf(id, type, variant), variant == kTable);
    background->setName("MsgBoxBg");
    addChild(background);
    AddButtons(background, *form, variant);
    StartTimer(*form, background, seconds, autoClose);
    AddExtTips(background);
    if (form->IsStill()) return;
    GameSound::shareGameSound()->PlayWindowOpenCloseSound(true);
    ComMethod::RunViewShowAction(background, 1);
}

bool GameMsgBox::IsSeen() const { return isRunning() && IsVisibleOnScreen(this); }

void GameMsgBox::ShowUntilAnswered(const std::string& text, MessageBoxType type, PZGameLayer* layer,
                                   const Job& confirm, const Job& cancel, float seconds,
                                   PZGameLayer* parent) {
    constexpr int kNoIfThereIsOne = 1;
    constexpr bool kIsModal = true;
    const std::string timer = "unanswered " + text;
    const auto show = [=, place = WeakRef<PZGameLayer>(parent)] {
        GameMsgBox* box = shareMessageBox();
        box->ShowMessageNew(0, text, type, layer, confirm, cancel, seconds, kNoIfThereIsOne, kIsModal,
                            place.get());
        box->m_szReturnTimer = timer;
    };
    show();
    layer->schedule(
        [layer, show](float) {
            if (!shareMessageBox()->IsSeen() && IsVisibleOnScreen(layer)) show();
        },
        timer, 1);
}

void GameMsgBox::ShowMessageLua(int id, const std::string& text, MessageBoxType type, PZGameLayer* layer,
                                int confirm, int cancel, float seconds, int, bool modal,
                                PZGameLayer* parent) {
    const auto jobOf = [](int handler) -> Job {
        if (handler == 0) return {};
        const RefPtr<ScriptHandlerEntry> function = ScriptHandlerEntry::create(handler);
        return [function](Ref*) { callScript(function->getHandler()); };
    };
    constexpr int kYes = 0;
    ShowMessageNew(id, text, type, layer, jobOf(confirm), jobOf(cancel), seconds, kYes, modal, parent);
}

void GameMsgBox::SetExtTips(const std::string& text, const Vec2& position, float fontSize) {
    m_szExtTips = text;
    m_ExtTipsPos = position;
    m_fExtTipsSize = fontSize;
}

void GameMsgBox::AddVeil(bool dark, bool modal) {
    const uint8_t opacity = dark ? kVeilOpacity : 0;
    if (modal) {
        AddModalMask(this, opacity);
    } else if (dark) {
        LayerColor* veil = LayerColor::create({0, 0, 0, opacity});
        veil->setScale(3);
        addChild(veil);
    }
}

void GameMsgBox::AddButtons(Node* background, const Form& form, int variant) {
    const Size& size = background->getContentSize();
    for (const Form::Button& look : form.buttons) {
        ui::Button* button = CreateDialogButton(look.color, look.caption, [this, side = look.side] {
            GameSound::shareGameSound()->PlayButtonSound();
            side == Form::Button::kLeft ? Cancel() : Confirm();
        });
        button->setPosition(size.width / 2 + static_cast<float>(look.side) * kButtonsApart, kButtonY);
        button->setScale(kButtonScale);
        background->addChild(button);
    }
    if (form.cross == Form::Cross::None) return;
    if (variant == kNoCross && form.type != kMsgTellCross) return;
    auto* cross = ui::Button::create("comm_msg_close.png", "", "", ui::TextureResType::Plist);
    cross->setName("BtnClose");
    cross->setPosition(size.width - 31, size.height - 32);
    cross->addClickEventListener([this, cancels = form.cross == Form::Cross::Cancels](Ref*) {
        if (cancels) {
            GameSound::shareGameSound()->PlayButtonSound();
            return Cancel();
        }
        GameSound::shareGameSound()->PlayWindowOpenCloseSound(false);
        EndQuestion();
        CloseDialog();
    });
    background->addChild(cross);
}

void GameMsgBox::AddExtTips(Node* background) {
    const std::string text = std::exchange(m_szExtTips, {});
    if (text.empty()) return;
    Label* label = Label::createWithSystemFont(text, "Arial", m_fExtTipsSize);
    label->setPosition(m_ExtTipsPos);
    label->setColor(kTextColor);
    background->addChild(label);
}

// --- closing

void GameMsgBox::CloseDialog(float) {
    if (m_bStaysOpen) return;
    m_iExtSubType = 0;
    removeFromParent();
}

void GameMsgBox::Answer(const Job& answer) {
    if (m_pCallLayer && answer) m_pCallLayer->AddNextFrmaeToDoNew(answer);
    EndQuestion();
    CloseDialog();
}

void GameMsgBox::EndQuestion() {
    if (m_pCallLayer) m_pCallLayer->unschedule(m_szReturnTimer);
}

void GameMsgBox::StartTimer(const Form& form, Node* background, float seconds, int autoClose) {
    if (seconds <= 0 && form.timeOver != Form::TimeOver::Confirm) return;
    const auto confirm = [this] { Confirm(); };
    const auto cancel = [this] { Cancel(); };
    const auto answer = [this, autoClose] { autoClose == 1 && m_fnCancel ? Cancel() : Confirm(); };
    const int wholeSeconds = static_cast<int>(seconds);
    switch (form.timeOver) {
        case Form::TimeOver::Answer: RunLater(this, RealSeconds(seconds), answer); return;
        case Form::TimeOver::Confirm:
            RunLater(this, RealSeconds(seconds > 0 ? wholeSeconds : 3), confirm);
            return;
        case Form::TimeOver::Cancel: RunLater(this, RealSeconds(wholeSeconds), cancel); return;
        case Form::TimeOver::CountInText: {
            if (form.type == kMsgStripCountdownBig) {
                const float window = Director::getInstance()->getWinSize().width;
                setScale(std::min(1.3f, window / background->getContentSize().width));
            }
            auto* label = background->child<Label>(kStripText);
            CountDown(
                this, wholeSeconds,
                [label, text = label->getString()](int left) {
                    label->setString(text + " (" + std::to_string(left) + ")");
                },
                answer);
            return;
        }
        case Form::TimeOver::CountOnBadge: {
            Label* label = AddBadge(background, form.buttons.size() == 1 ? 128.0f : 0.0f);
            CountDown(
                this, wholeSeconds, [label](int left) { label->setString(std::to_string(left)); }, cancel);
            return;
        }
    }
}
