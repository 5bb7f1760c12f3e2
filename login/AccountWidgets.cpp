#include "login/AccountWidgets.h"

#include <algorithm>
#include <cmath>

#include "app/BaseGlobal.h"
#include "app/GameSceneBase.h"
#include "common/ComMethod.h"
#include "common/DialogButton.h"
#include "common/LobbyTexts.h"
#include "common/messages/GameMsgBox.h"
#include "common/messages/RunBlocking.h"
#include "framework/FormatText.h"
#include "framework/PZLocalData.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/main/AnswerText.h"
#include "lobby/main/TextFields.h"

namespace {

constexpr float kRowHeight = 52;
constexpr float kCaptionSize = 24;

// To the left of the place.
void AddCaption(Node* frame, const std::string& caption, const Vec2& place) {
    constexpr float kGap = 12;
    AddText(frame, caption, {kCaptionSize, kAccountCaptionColor, kRegular, kRight}, place - Vec2(kGap, 0));
}

PZGameLayer::Job ToJob(std::function<void()> function) {
    return [function = std::move(function)](Ref*) { function(); };
}

std::string OrNoAnswer(const std::string& text) { return text.empty() ? NetworkError(kNoUsableReply) : text; }

// Small enough to leave the box's rim to be seen.
Size InsideOf(const Node* box) {
    constexpr float kRim = 6;
    return {box->getContentSize().width - 2 * kRim, box->getContentSize().height};
}

}  // namespace

void SetLastLogin(VK_QvLoginLogicLayer::LoginKind kind) {
    constexpr const char* kKey = "last_login_type";
    UserDefault::getInstance()->setIntegerForKey(kKey, kind);
    UserDefault::getInstance()->flush();
    PZLocalData::sharedLocalData()->setIntegerForKey(kKey, kind);
    PZLocalData::sharedLocalData()->flush();
    VK_LogicLayer::m_UserLoginInfo.iLastLoginType = kind;
}

void ShowLoginError(PZGameLayer* layer, const std::string& text, const PZGameLayer::Job& confirm) {
    if (!confirm) return Say(layer, OrNoAnswer(text));
    GameMsgBox::ShowUntilAnswered(OrNoAnswer(text), kMsgTell, layer, confirm);
}

void ShowAccountRefusal(PZGameLayer* layer, const std::string& text, std::function<void()> findPassword) {
    // The link is but a sign; the page for forgotten passwords is a setting of the server.
    const AnswerText answer(text);
    if (answer.link.empty()) return ShowLoginError(layer, answer.message);
    Ask(layer, answer.message, ToJob(std::move(findPassword)));
}

void OfferOutsideLogin(PZGameLayer* layer, const std::string& answer, std::function<void()> logIn,
                       std::function<void()> askForCode) {
    // "phone|question" offers a choice. The number isn't for the screen.
    const std::vector<std::string> parts = ComMethod::SplitString(answer, "|");
    const bool hasPhone = parts.size() == 2;
    Ask(layer, hasPhone ? parts[1] : answer, ToJob(std::move(logIn)),
        hasPhone && askForCode ? ToJob(std::move(askForCode)) : nullptr);
    SetLastLogin(VK_QvLoginLogicLayer::kNoLogin);
}

void RunAccountRequest(PZGameLayer* window, std::function<RequestResult()> request,
                       std::function<void()> done, std::function<bool(const RequestResult& result)> refused) {
    const auto explained = [request = std::move(request)] {
        RequestResult result = request();
        if (result.code != 0) result.text = OrNoAnswer(result.text);
        return result;
    };
    RunBlocking(window, explained, std::move(done), std::move(refused));
}

void RequestCode(PZGameLayer* window, int purpose, const std::string& phone,
                 std::function<void(bool isSent)> answered, std::function<void()> close) {
    constexpr int kCodeSent = 115;
    constexpr int kStrip = 1;
    constexpr float kReadingTime = 2;
    const auto text = std::make_shared<std::string>();
    const auto request = [=] {
        const WebMsgResult result = VK_LogicLayer::shareLogicLayer()->SendGetCheckCode(purpose, phone);
        *text = result.text;
        return result;
    };
    const auto sent = [=] {
        GameSceneBase::ShowMsgBox(kStrip, text->empty() ? g_szBaseText[kCodeSent] : *text,
                                  kMsgStripThenConfirm, window, {}, {}, kReadingTime);
        answered(true);
    };
    const auto refused = [=](const RequestResult& result) {
        if (result.code == kLoginExpired) return false;
        const bool ends = result.code == kPhoneRefusedForGood;
        Say(window, result.text, ends ? ToJob(close) : nullptr);
        if (!ends) answered(false);
        return true;
    };
    RunAccountRequest(window, request, sent, refused);
}

Node* AddAccountFrame(PZGameLayer* window, const std::string& title, LobbyFrameSize size, Handler onClose) {
    AddSheets(window, {"comm_msg_box_res.plist", "VK_lobby_send_money.plist", "VK_lobby_safe_word.plist"});
    return AddLobbyFrame(window, title, size, std::move(onClose));
}

Node* AddInputRow(Node* frame, const std::string& caption, const Vec2& place, float boxWidth) {
    AddCaption(frame, caption, place);
    return AddStretched(frame, "VK_zs_search_bg.png", {boxWidth, kRowHeight}, place, {.anchor = kLeft});
}

void AddTextRow(Node* frame, const std::string& caption, const Vec2& place, const std::string& text) {
    AddCaption(frame, caption, place);
    AddText(frame, text, {kCaptionSize, kAccountCaptionColor, kRegular, kLeft}, place);
}

Label* AddRowText(Node* box, const std::string& text, const Color3B& color) {
    return AddText(box, text, {26, color, kRegular, kLeft}, {20, MiddleOf(*box).y});
}

ui::EditBox* AddRowInput(Node* box, RowInput kind, const std::string& hint, int mostCharacters,
                         const Size& size, float offset) {
    using Box = ui::EditBox;
    const bool isNumber = kind == RowInput::Number;
    auto* input = Box::create(size == Size() ? InsideOf(box) : size, nullptr);
    input->setInputMode(isNumber ? Box::InputMode::PhoneNumber : Box::InputMode::SingleLine);
    input->setInputFlag(isNumber ? Box::InputFlag::InitialCapsSentence : Box::InputFlag::Password);
    input->setReturnType(Box::ReturnType::Done);
    input->setFont("Arial", kCaptionSize);
    input->setFontColor(Color4B(kAccountValueColor));
    input->setPlaceHolder(hint);
    input->setPlaceholderFontColor(Color4B(kAccountHintColor));
    input->setMaxLength(mostCharacters);
    return PutAt(box, input, MiddleOf(*box) + Vec2(offset, 0));
}

ui::TextField* AddRowDigits(Node* box, const std::string& hint, int mostCharacters) {
    auto* input = CreateTextField(hint, {InsideOf(box), kCaptionSize, Color4B(kAccountHintColor),
                                         Color4B(kAccountValueColor), mostCharacters});
    input->setInsertFilter([](Ref*, const std::string& added) {
        return std::ranges::all_of(added, [](char letter) { return letter >= '0' && letter <= '9'; });
    });
    return PutAt(box, input, MiddleOf(*box));
}

void AddNoteLine(Node* frame, const std::string& text, const Vec2& place, float fontSize) {
    constexpr float kRim = 40, kHeight = 44;
    Label* label = CreateText(text, {fontSize, kAccountCaptionColor});
    Node* strip = AddStretched(frame, "VK_id_bg.png", {WidthOf(label) + kRim, kHeight}, place);
    PutAt(strip, label, MiddleOf(*strip));
}

void AddRewardLine(Node* frame, int64_t coins, const Vec2& place) {
    constexpr int kReward = 218;
    if (coins < 1) return;
    AddNoteLine(frame, FormatText(VK_QvGameText::g_szGameText[kReward], BaseGlobal::GetMonyString(coins)),
                place, 22);
}

// --- "get code"

CodeButton::CodeButton(std::function<void()> onClick) {
    constexpr int kGetCode = 4;
    constexpr float kScale = 0.6f, kSecondsX = 73;
    m_pButton = PutAt(this, CreateDialogButton(ButtonColor::Yellow, kGetCode, std::move(onClick)));
    m_pButton->setScale(kScale);
    m_pSeconds = AddText(this, "", {kCaptionSize, kAccountCaptionColor, kRegular, kLeft}, {kSecondsX, 0});
}

// The time in the background counts too: there the player reads his messages.
void CodeButton::Rest(int seconds) {
    constexpr const char* kTimer = "rest";
    SetReady(false);
    const auto show = [this, end = Clock::bootSeconds() + seconds](float) {
        const int64_t left = std::lround(end - Clock::bootSeconds());
        m_pSeconds->setString(left > 0 ? "(" + std::to_string(left) + ")" : "");
        if (left > 0) return;
        unschedule(kTimer);
        SetReady(true);
    };
    show(0);
    schedule(show, kTimer, 1);
}

void CodeButton::SetReady(bool ready) {
    constexpr uint8_t kPale = 180;
    m_pButton->setTouchEnabled(ready);
    m_pButton->setOpacity(ready ? 255 : kPale);
}

// --- success

namespace {

constexpr TextLook kSmallText = {20, kAccountCaptionColor};

// The caption stands between two rules, the value below it.
void AddCaptionedValue(Node* box, const std::string& caption, const std::string& value, float y) {
    constexpr float kGap = 12, kBelow = 34;
    const float x = MiddleOf(*box).x;
    const float toRule = WidthOf(AddText(box, caption, kSmallText, {x, y})) / 2 + kGap;
    for (const int side : {-1, 1}) {
        Sprite* rule =
            AddFrame(box, "VK_gg_line.png", {x + side * toRule, y}, {.anchor = side < 0 ? kRight : kLeft});
        rule->setOpacity(150);
        rule->setFlippedX(side > 0);
    }
    AddText(box, value, {30, kAccountValueColor}, {x, y - kBelow});
}

}  // namespace

Node* AddSuccessPanel(PZGameLayer* window, const AccountSuccess& success, std::function<void()> onClose) {
    constexpr int kYourId = 479;
    const auto& texts = VK_QvGameText::g_szGameText;
    window->AddPlist("VK_lobby_rule_and_bull.plist");

    Node* panel = AddStretched(window, "VK_tc_3.png", {580, 400}, ScreenMiddle());
    const float x = MiddleOf(*panel).x;
    AddText(panel, texts[success.title], {30, kAccountCaptionColor}, {x, 350});
    const ButtonLook crossLook = {.scale = 0.89f, .zoom = 0.02f};
    PutAt(panel, CreateButton("VK_btn_close.png", "Button_Close", std::move(onClose), crossLook), {550, 370});

    Node* box = AddStretched(panel, "VK_tc_bg.png", {492, 172}, {x, 215});
    AddCaptionedValue(box, texts[kYourId], std::to_string(VK_LogicLayer::m_UserInfo.iUserID), 150);
    AddCaptionedValue(box, texts[success.caption], success.value, 70);

    const std::string& note = g_szBaseText[success.note];
    AddText(panel, note.substr(0, note.find('$')), kSmallText, {x, 80});
    return panel;
}
