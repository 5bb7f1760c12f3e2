#include "lobby/union/UnionParts.h"

#include "common/messages/GameMsgBox.h"
#include "framework/ModalMask.h"
#include "lobby/logic/UsageType.h"
#include "lobby/main/CommonEvent.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/main/TextFields.h"

namespace unions {

bool ShowsNotices() { return IsOn(GameSwitch::kUnionNotices); }

void Request(PZGameLayer* layer, std::function<WebMsgResult()> send, Handler done,
             std::function<bool(const RequestResult& result)> refused) {
    if (GameMsgBox::shareMessageBox()->IsShowing(kMsgStrip)) return;
    RunBlocking(
        layer, [send = std::move(send)] { return WithText(send()); }, std::move(done), std::move(refused));
}

void SayDone(PZGameLayer* layer) {
    constexpr int kDoneText = 333;
    Say(layer, LobbyText(kDoneText));
}

void LogStep(int step, const Use& use) {
    const auto cut = [](const std::string& text) { return std::string(CutAtCharacter(text, 11)); };
    Logic().RecordGameStateNew2(kUseUnion, step, use.game, use.value1, use.value2, cut(use.text1),
                                cut(use.text2));
}

void LogInUnion(int step, int64_t value) { LogStep(step, {.value1 = User().iUnionID, .value2 = value}); }

void LogAbout(int step, const UnionInfo& info) {
    LogStep(step,
            {.value1 = info.iUnionID, .text1 = FormatText("%d/%d", info.iMemberNum, info.iMaxMemberNum)});
}

void SendLobbyTo(LobbyWay way) {
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->CallBackCommEvent(kCommonGoTo, way, 0, 0, 0, 0);
}

void Pay(int64_t coins) {
    Purse::Add(Purse::kCoins, Minus(0, coins));
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->CallBackRefreshMoney(0);
}

ui::Button* AddButton(Node* parent, const std::string& picture, int caption, const std::string& name,
                      Handler action, const Vec2& place, ButtonLook look) {
    look.caption = ButtonText(caption);
    return PutAt(parent, CreateButton(picture, name, WithClick(std::move(action)), look), place);
}

ui::Widget* Connect(const Node* scene, std::string_view name, Handler action) {
    return ConnectPart(scene, name, WithClick(std::move(action)));
}

void ConnectQuiet(const Node* scene, std::string_view name, Handler action) {
    if (auto* button = dynamic_cast<ui::Button*>(Connect(scene, name, std::move(action))))
        button->setZoomScale(0.02f);
}

RefPtr<ui::TextField> AddField(const Node* scene, int hint, const FieldSize& size) {
    const Color4B kHintColor = {175, 47, 80, 255}, kTypedColor = {215, 107, 108, 255};
    ui::TextField* field = CreateTextField(
        LobbyText(hint),
        {size.area, size.fontSize, kHintColor, kTypedColor, size.mostCharacters, size.mostBytes, size.wraps});
    field->setName("InputField");
    Node* box = PartOf(scene, "Image_InputBg_1");
    return PutAt(box, field, MiddleOf(*box));
}

void ConnectChooser(Node* frame, const Chooser& chooser, int& value) {
    const auto turn = [frame, chooser, &value](int steps) {
        value = (std::clamp(value, 0, chooser.count - 1) + steps + chooser.count) % chooser.count;
        WritePart(frame, chooser.label, LobbyText(chooser.firstText + value));
    };
    ConnectQuiet(frame, chooser.left, [turn] { turn(-1); });
    ConnectQuiet(frame, chooser.right, [turn] { turn(1); });
    turn(0);
}

void WriteCaptions(const Node* scene, std::initializer_list<Caption> captions) {
    for (const auto& [part, text] : captions) WritePart(scene, part, LobbyText(text));
}

void AddTitle(const Node* scene, const std::string& frame) {
    AddFrame(PartOf(scene, "Node_Tittle"), frame, {}, {.name = "pSprTitle"});
}

Node* AddWindowScene(Node* window, uint8_t shade, const std::string& file, const std::string& title,
                     Handler close) {
    AddModalMask(window, shade);
    Node* scene = AddScene(window, file);
    AddTitle(scene, title);
    ConnectCross(scene, std::move(close));
    return scene;
}

Node* OpenFrame(Node* window, const std::string& file, const std::string& name) {
    ComMethod::RemoveChildByName(window, name);
    Node* frame = AddScene(window, file, kWindowOrder);
    frame->setName(name);
    AddModalMask(frame, 0);
    ConnectCross(frame, WithClick([frame] { frame->removeFromParent(); }));
    PartOf<ui::Button>(frame, "Button_Close")->setZoomScale(0.02f);
    return frame;
}

void AddConfirmButton(const Node* frame, Handler action, int caption) {
    AddButton(PartOf(frame, "Node_Btn"), kGreenButton, caption, "BtnConfirm", std::move(action));
}

void WritePrice(const Node* frame, int64_t coins) {
    constexpr int kCoinsText = 318;
    PutBehind(WritePart(frame, "Text_3", LobbyText(kCoinsText)),
              WritePart(frame, "Text_money", Amount(coins, kShort)), 2);
}

void PutBehind(Node* text, const Node* before, float gap) {
    text->setPositionX(PlaceIn(text->getParent(), before).x + before->getContentSize().width + gap);
}

float SetInnerHeight(ui::ScrollView* view, float height) {
    view->setInnerContainerSize({view->getContentSize().width, height});
    return view->getInnerContainerSize().height;
}

}  // namespace unions
