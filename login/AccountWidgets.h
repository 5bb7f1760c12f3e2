// What the windows around accounts are made of: logging in with an id, binding a phone, the second password.
#pragma once

#include <functional>
#include <string>

#include "app/Dialogs.h"
#include "common/messages/RunBlocking.h"
#include "common/pieces/Pieces.h"
#include "login/VK_QvLoginLogicLayer.h"

// Remembers how the player has logged in, in all three places that are asked later. `kNoLogin` forgets it.
void SetLastLogin(VK_QvLoginLogicLayer::LoginKind kind);

// Lobby texts about the second password. The rule is also what its empty field says.
enum PasswordText { kPasswordText = 199, kPasswordIsEmptyText = 210, kPasswordRuleText = 372 };

// Refusals of an account that lead on to something else.
enum LoginRefusal { kNeedsNewVersion = 272, kNeedsFacebook = 305, kNeedsLine = 306, kNeedsCode = 307 };

// Says why a login has failed. Without a text the server hasn't given a whole answer.
void ShowLoginError(PZGameLayer* layer, const std::string& text, const PZGameLayer::Job& confirm = {});
// The same for all other refusals of an account. If the password may be the reason, a yes calls
// `findPassword`.
void ShowAccountRefusal(PZGameLayer* layer, const std::string& text, std::function<void()> findPassword);

// The server wants an outside login for this account: offers that, and forgets the last login. Some of these
// answers let the player log in with a code by short message instead; then a no calls `askForCode`. Without
// that function there is no such choice.
void OfferOutsideLogin(PZGameLayer* layer, const std::string& answer, std::function<void()> logIn,
                       std::function<void()> askForCode = {});

// RunBlocking for these windows, where no failure may pass in silence: one that brings no text gets that of a
// server that can't be reached.
void RunAccountRequest(PZGameLayer* window, std::function<RequestResult()> request,
                       std::function<void()> done,
                       std::function<bool(const RequestResult& result)> refused = {});

// A refusal after which the window for a phone has no more use.
inline constexpr int kPhoneRefusedForGood = 223;

// Has the server send a code to the phone, and shows what it says to that. `answered` hears whether the code
// is on its way. After some refusals the window has no more use; then `close` is called instead, once the
// player has read why. The purpose is that of VK_LogicLayer::SendGetCheckCode.
void RequestCode(PZGameLayer* window, int purpose, const std::string& phone,
                 std::function<void(bool isSent)> answered, std::function<void()> close);

inline constexpr Color3B kAccountCaptionColor{248, 119, 117}, kAccountValueColor{255, 214, 89},
    kAccountHintColor{218, 77, 100};

// The common frame of dialogs in the middle of the window, with its title's picture, and the sheets for all
// widgets here.
Node* AddAccountFrame(PZGameLayer* window, const std::string& title, LobbyFrameSize size, Handler onClose);

// A caption and the box to its right, whose left end is at `place`. Returns the box, for one of the contents
// below.
Node* AddInputRow(Node* frame, const std::string& caption, const Vec2& place, float boxWidth = 352);
// The same without a box: a text in the caption's look follows it.
void AddTextRow(Node* frame, const std::string& caption, const Vec2& place, const std::string& text);
// What can't be changed.
Label* AddRowText(Node* box, const std::string& text, const Color3B& color = kAccountValueColor);
// What the player types.
enum class RowInput { Number, Password };
// Without a size it fills the box; `offset` is to the right of the box's middle.
ui::EditBox* AddRowInput(Node* box, RowInput kind, const std::string& hint, int mostCharacters,
                         const Size& size = {}, float offset = 0);
// The same for digits: whatever else is typed or pasted doesn't get in.
ui::TextField* AddRowDigits(Node* box, const std::string& hint, int mostCharacters);

// A remark on a strip of its own.
void AddNoteLine(Node* frame, const std::string& text, const Vec2& place, float fontSize);
// "This brings so many coins"; nothing for none.
void AddRewardLine(Node* frame, int64_t coins, const Vec2& place);

// "Get code": rests after each request, and counts the seconds beside it.
class CodeButton : public Node {
public:
    explicit CodeButton(std::function<void()> onClick);
    static CodeButton* create(std::function<void()> onClick) { return make<CodeButton>(std::move(onClick)); }

    void Rest(int seconds);

private:
    void SetReady(bool ready);

    ui::Button* m_pButton;
    Label* m_pSeconds;
};

// What protects the account from now on.
struct AccountSuccess {
    int title = 0, caption = 0;  // lobby texts; the caption says what the value is
    std::string value;           // shown as it is
    int note = 0;                // a base text, of which the part before "$" counts
};
// Shows it with the player's id in the middle of the window. The caller hides his frame first.
Node* AddSuccessPanel(PZGameLayer* window, const AccountSuccess& success, std::function<void()> onClose);
