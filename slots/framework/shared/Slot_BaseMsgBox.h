// The message boxes of the slots: one for the framework, one for each theme.
#pragma once

#include <string>
#include <vector>

#include "framework/PZGameLayer.h"
#include "slots/framework/shared/Slot_MsgBoxStyle.h"

namespace SLOTCOMMON_NS {

// Other numbers show like SLOT_MSGBOX_OK; a theme may give them a look of their own.
enum Slot_BaseMsgBoxType : int {
    SLOT_MSGBOX_ASK,       // confirm, and a way to cancel
    SLOT_MSGBOX_ASK_WAIT,  // counts down
    SLOT_MSGBOX_OK,        // confirm only
    SLOT_MSGBOX_OK_WAIT,   // counts down
    // A strip without buttons. It stays until it's closed or its countdown is over.
    SLOT_MSGBOX_TIP,
    SLOT_MSGBOX_TIP_COUNT,
    SLOT_MSGBOX_TIP_DOTS,
};

// Shows one message at a time, above everything on the screen that asks for it, and keeps all touches from
// that. A new message replaces the old one; if that waits for an answer, it comes back when the new one has
// closed. Others find the panel by its name "MsgBoxPanel", and the buttons in it as "BtnConfirm", "BtnCancel"
// and "BtnClose".
class Slot_BaseMsgBox : public PZGameLayer {
public:
    static Slot_BaseMsgBox* shareMessageBox();
    explicit Slot_BaseMsgBox(Slot_MsgBoxStyle style);

    // The answers run as jobs of the screen when the box has closed; if the screen isn't on stage, nothing is
    // shown. A countdown (0 seconds are 10) ends with a no or a yes; if it doesn't act, the box waits on.
    virtual void ShowMessage(const std::string& text, Slot_BaseMsgBoxType type, PZGameLayer* screen,
                             const Job& confirm = {}, const Job& cancel = {}, int seconds = 10,
                             bool cancelsAtEnd = true, bool actsAtEnd = true);
    // Without an answer.
    void CloseDialog();
    // Also the questions that would come back.
    void CloseAll() { removeFromParent(); }
    // Another text in the box that is shown, in which each "!@" is a blank.
    void SetMsgInfo(const std::string& text);
    // Of the last message.
    Slot_BaseMsgBoxType GetMsgBoxType() const { return m_shown.type; }

    // For the next message only, if none is shown now.
    struct Options {
        std::string confirmCaption = {}, cancelCaption = {};  // pictures
        bool showClose = false;                               // one more cross, with an answer of its own
        Job close = {};
        TextHAlignment alignment = TextHAlignment::Center;
        float fontSize = 0;  // 0 is 26
    };
    void SetMsgBoxBtnName(Options options) { m_options = std::move(options); }

    void onExit() override;

protected:
    // Of the framework's own box.
    static Slot_MsgBoxStyle PlainStyle();
    // Where a theme can add to what is shown. Null if there is no message.
    Node* Panel() const { return m_pPanel.get(); }

    // A theme whose kinds of messages differ changes it in ShowMessage, before it calls that of this class.
    Slot_MsgBoxStyle m_style;

private:
    // What ShowMessage was called with.
    struct Message {
        std::string text = {};
        Slot_BaseMsgBoxType type = SLOT_MSGBOX_OK;
        WeakRef<PZGameLayer> screen = {};
        Job confirm = {}, cancel = {};
        int seconds = 0;
        bool cancelsAtEnd = true, actsAtEnd = true;
        Options options = {};
    };

    void MakeRoomFor(const std::string& text);
    void CreateStrip();
    void CreateDialog();
    void SetPanel(Node* panel, const Size& size);
    void AddText(const Size& size, const Vec2& place, const Color3B& color);
    void AddButton(const char* name, const Slot_MsgBoxStyle::Button& look, const Vec2& place,
                   const Job& answer);
    void AddCross(const char* name, const std::string& picture, const Vec2& place, const Job& answer);
    void Place(ui::Button* button, const char* name, const Vec2& place, const Job& answer);
    Label* AddCounter();
    void StartTimer();
    void StartDots();
    void Answer(const Job& answer);

    Options m_options;
    Message m_shown;
    std::vector<Message> m_vcReplaced;  // the last one comes back first
    WeakRef<Node> m_pPanel;
    WeakRef<Label> m_pMsgLabel;
};

// The box of a theme. With the common look it's one line:
//
//     class Roma_MsgBox : public Slot_ThemeMsgBox<Roma_MsgBox> {};
//
// and with its own:
//
//     class Panda_MsgBox : public Slot_ThemeMsgBox<Panda_MsgBox> {
//     public:
//         Panda_MsgBox() : Slot_ThemeMsgBox({.frame = "panda_ty_bg_S.png", .alwaysCancel = true}) {}
//     };
template <class Theme>
class Slot_ThemeMsgBox : public Slot_BaseMsgBox {
public:
    static Theme* shareMessageBox() {
        static auto* box = new Theme;  // keeps its first reference to the end
        return box;
    }
    explicit Slot_ThemeMsgBox(Slot_MsgBoxStyle style = {}) : Slot_BaseMsgBox(std::move(style)) {}
};

}  // namespace SLOTCOMMON_NS
