// The message box, there is only one.
#pragma once

#include <string>

#include "common/MessageBoxType.h"
#include "framework/PZGameLayer.h"

// Shows one message at a time on the screen that asks for it: server texts, errors, questions, waiting notes.
// A new message replaces the old one, which then goes without an answer, unless it's one that comes back.
// Others find the box by its name "GameMsgBox", and its background "MsgBoxBg" in it.
class GameMsgBox : public PZGameLayer {
public:
    GameMsgBox();
    static GameMsgBox* shareMessageBox();

    // "!@" breaks the lines of the text. The answers run as jobs of `layer`, after the box has closed, so
    // they may show the next message. Above 0 seconds the box closes by itself; where its form doesn't say
    // how it answers then, it's no if `autoClose` is 1 and there is something to do for a no, else yes. Id 2
    // is a wide box. A modal box keeps touches from all else. It stands on `parent`, or else on the layer; if
    // that isn't on stage, nothing happens.
    void ShowMessageNew(int id, const std::string& text, MessageBoxType type, PZGameLayer* layer,
                        const Job& confirm = {}, const Job& cancel = {}, float seconds = 0, int autoClose = 1,
                        bool modal = true, PZGameLayer* parent = nullptr);
    // For a message whose answer is the only way on: to an award, into a game, out of a window. Whatever else
    // takes or closes the box, it comes back within a second once there is no other message and the player
    // sees `layer` again. Only the player, its time or the end of the layer ends it.
    static void ShowUntilAnswered(const std::string& text, MessageBoxType type, PZGameLayer* layer,
                                  const Job& confirm, const Job& cancel = {}, float seconds = 0,
                                  PZGameLayer* parent = nullptr);
    // The same as the first with script functions, 0 for none. By itself it answers yes, unless its form says
    // no.
    void ShowMessageLua(int id, const std::string& text, MessageBoxType type, PZGameLayer* layer, int confirm,
                        int cancel, float seconds, int autoClose, bool modal, PZGameLayer* parent);
    // Without an answer. The argument has no meaning.
    void CloseDialog(float = 0);
    bool IsShowing(MessageBoxType type) const { return isRunning() && m_type == type; }
    // On stage, and not on a hidden screen.
    bool IsSeen() const;

    // --- for the next message only
    // One more text, at a place in the background's points.
    void SetExtTips(const std::string& text, const Vec2& position, float fontSize);
    // 1 wide with small letters, 2 the same for a table whose columns "^&" parts, 10 without a cross to close
    // it.
    void SetExtSubType(int variant) { m_iExtSubType = variant; }

    // While it's set, only a new message takes the box away.
    bool m_bStaysOpen = false;

    void onEnter() override;
    void onExit() override;

private:
    struct Form;
    static const Form* FindForm(MessageBoxType type);

    void AddVeil(bool dark, bool modal);
    void AddButtons(Node* background, const Form& form, int variant);
    void AddExtTips(Node* background);

    void Confirm() { Answer(m_fnConfirm); }
    void Cancel() { Answer(m_fnCancel); }
    void Answer(const Job& answer);
    void EndQuestion();

    void StartTimer(const Form& form, Node* background, float seconds, int autoClose);

    MessageBoxType m_type = kMsgAsk;
    WeakRef<PZGameLayer> m_pCallLayer;
    Job m_fnConfirm, m_fnCancel;
    std::string m_szReturnTimer;  // on that layer, if the message comes back

    std::string m_szExtTips;
    Vec2 m_ExtTipsPos;
    float m_fExtTipsSize = 0;
    int m_iExtSubType = 0;
};
