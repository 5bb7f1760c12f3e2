/*
 * Puts one text on the screen, either as a dialog with one or two buttons or as a narrow bar
 * without any. ShowMessage takes the old message away, builds the panel and, for some kinds,
 * starts a countdown. Taps and the end of the countdown meet in Answer, which hands the chosen job
 * to the target and then lets the box go.
 */
#include "games/betting/rocket/Rocket_MsgBox.h"

#include "common/messages/CountDown.h"
#include "framework/ModalMask.h"
#include "framework/Text.h"

namespace ns_brrocket {

namespace {

Label* PutBoxText(Node* panel, const std::string& text, float size, const Vec2& place) {
    return AddText(panel, text, {size / Director::getInstance()->getContentScaleFactor(), {185, 223, 255}},
                   place);
}

}  // namespace

void Rocket_MsgBox::ShowMessage(const std::string& text, int kind, PZGameLayer* parent, PZGameLayer* target,
                                const Job& confirm, const Job& cancel, int seconds, int timeoutChoice,
                                bool modal, bool actsAtZero) {
    constexpr int kUsualSeconds = 10;
    CloseDialog();
    SetNeedDiableOtherTouch(modal);
    m_bModal = modal;
    if (!parent || !parent->isRunning()) return;
    PutAt(parent, this, {}, 10000, "Rocket_MsgBox");
    m_pTarget = target;
    m_fnConfirm = confirm;
    m_fnCancel = cancel;
    AddModalMask(this)->setTouchEnabled(modal);

    const bool isBar = kind == 3 || kind == 6, counts = kind == 2 || kind == 4 || kind == 6;
    m_strText = text;
    ReplaceStr(m_strText, "!@", " ");
    Node* panel = AddPanel(isBar);
    Label* message = PutBoxText(panel, m_strText, 22, isBar ? MiddleOf(*panel) : Vec2{299, 194});
    m_pMessage = message;
    message->setAlignment(TextHAlignment::Center, TextVAlignment::Center);
    message->setDimensions(480, isBar ? 30 : 200);
    if (!isBar) AddButtons(panel, kind == 0 || kind == 7);
    ComMethod::DoPopAni(panel, 0.75f, true);
    if (!counts) return;

    const int first = seconds == 0 ? kUsualSeconds : seconds;
    Label* count = isBar ? message : PutBoxText(panel, "", 18, {460, 70});
    // Holds copies of the locals, since it runs after this method has returned. On a bar with the
    // text "Hi" and 10 seconds, 10 gives "Waiting (10)" and 9 gives "Hi(9)"; a dialog shows
    // "Waiting (9)" in a label of its own.
    const auto show = [=, this](int left) {
        count->setString(isBar && left < first ? FormatText("%s(%d)", m_strText, left)
                                               : FormatText("Waiting (%d)", left));
    };
    // Without actsAtZero the box stays, showing 0. A bar confirms even if timeoutChoice is 1,
    // where a dialog of kind 2 would cancel.
    CountDown(this, first, show, [=, this] {
        if (!actsAtZero) return show(0);
        timeoutChoice != 0 && !isBar ? OnBtnCancel() : OnBtnConfirm();
    });
}

Node* Rocket_MsgBox::AddPanel(bool isBar) {
    const Size window = Director::getInstance()->getWinSize();
    Node* panel =
        isBar ? LayerColor::create({255, 127, 80, 255}, 400, 40) : LayerColor::create({0, 0, 0, 0}, 600, 310);
    // A layer ignores its anchor when it's placed; otherwise its lower left corner would land in
    // the middle of the window.
    panel->setIgnoreAnchorPointForPosition(false);
    panel->setAnchorPoint({0.5f, 0.5f});
    if (!isBar)
        AddStretched(panel, "rocket_tips_bg_03.png", {}, MiddleOf(*panel), {.insets = {298, 165, 2, 2}});
    return PutAt(this, panel, {window.width / 2, window.height / 2});
}

void Rocket_MsgBox::AddButtons(Node* panel, bool asks) {
    // On the 600 wide panel two buttons stand at 200 and 400, a lone one at 300.
    const Vec2 middle{MiddleOf(*panel).x, 66}, aside{asks ? 100.0f : 0.0f, 0};
    PutButton(panel, "btnConfirm", "rocket_btn_confirm.png", m_strConfirmCaption, middle - aside,
              [this] { OnBtnConfirm(); });
    if (asks)
        PutButton(panel, "btnCancel", "rocket_btn_cancel.png", m_strCancelCaption, middle + aside,
                  [this] { OnBtnCancel(); });
}

void Rocket_MsgBox::OnTipAniTimer(float) {
    constexpr const char* kDots[] = {"%s.  ", "%s.. ", "%s..."};
    m_uDotPhase = (m_uDotPhase + 1) % std::size(kDots);
    if (m_pMessage) m_pMessage->setString(FormatText(kDots[m_uDotPhase], m_strText));
}

void Rocket_MsgBox::onExit() {
    PZGameLayer::onExit();
    m_strConfirmCaption = m_strCancelCaption = "";
    m_fnClose = {};
}

void Rocket_MsgBox::Answer(const Job& answer) {
    if (m_pTarget && answer) m_pTarget->AddNextFrmaeToDoNew(answer);
    // Closes even if there was no job to hand on, and a moment later, so that the box isn't
    // removed while its button still handles the tap.
    scheduleOnce(&Rocket_MsgBox::CloseDialog, 0.01f);
}

}  // namespace ns_brrocket
