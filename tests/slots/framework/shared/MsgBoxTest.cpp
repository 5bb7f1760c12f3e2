#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "tests/kit/GameTest.h"

using namespace SLOTCOMMON_NS;

namespace {

class Common_MsgBox : public Slot_ThemeMsgBox<Common_MsgBox> {};

class Special_MsgBox : public Slot_ThemeMsgBox<Special_MsgBox> {
public:
    Special_MsgBox()
        : Slot_ThemeMsgBox({.panel = {576, 364},
                            .frame = "special_frame.png",
                            .frameOverlap = 1,
                            .textSize = {500, 200},
                            .textPlace = {287, 234},
                            .textColor = {255, 209, 150},
                            .fontSize = 32,
                            .confirm = {"special_btn_GN.png", "special_btn_GN_confirm.png"},
                            .confirmPlace = {288, 95},
                            .cancel = {"special_btn_RD.png", "special_btn_RD_cancel.png"},
                            .confirmBesideCancel = {168, 95},
                            .cancelPlace = {408, 95},
                            .alwaysCancel = true,
                            .buttonSize = {230, 78}}) {}
};

class SlotMsgBox : public GameTest {
protected:
    SlotMsgBox() {
        Ship(R"(
sheet gamebase_box_msg_u.plist
  Slot_lobby_ty_S.png 598x332
  Slot_btn_M_GN.png 200x76
  Slot_btn_M_RD.png 200x76
  Slot_btn_close.png 50x50
sheet basegame_msg_box_word.plist
  Slot_btn_M_GN_confirm.png 90x30
  shop.png 90x30
  back.png 90x30
picture base_game_tc_bg.png 304x302
sheet theme.plist
  rivo_btn_S_GN.png 200x76
  rivo_btn_S_GN_qd.png 90x30
  rivo_btn_S_RD.png 200x76
  rivo_btn_S_RD_qx.png 90x30
  special_frame.png 289x364
  special_btn_GN.png 120x78
  special_btn_GN_confirm.png 90x30
  special_btn_RD.png 120x78
  special_btn_RD_cancel.png 90x30
)");
        screen = PZGameLayer::create();
        scene->addChild(screen);
        screen->AddPlist("theme.plist");
        screen->addChild(LayerColor::create({90, 130, 170, 255}));
    }
    void Show(Slot_BaseMsgBoxType type, int seconds = 10, bool cancelsAtEnd = true, bool actsAtEnd = true) {
        const auto answer = [this](const char* word) { return [this, word](Ref*) { answers += word; }; };
        box->ShowMessage("Go!@on?", type, screen, answer("yes "), answer("no "), seconds, cancelsAtEnd,
                         actsAtEnd);
    }

    RefPtr<PZGameLayer> screen;
    Slot_BaseMsgBox* box = Slot_BaseMsgBox::shareMessageBox();
    std::string answers;
};

}  // namespace

TEST_F(SlotMsgBox, AnswersByButtonsAndByTime) {
    struct Case {
        Slot_BaseMsgBoxType type;
        const char* button;  // null: the time is over
        int seconds;
        bool cancelsAtEnd;
        float closesAfter;
        const char* answer;
    };
    constexpr Case kCases[] = {
        {SLOT_MSGBOX_ASK, "BtnConfirm", 0, true, 0, "yes "},
        {SLOT_MSGBOX_ASK, "BtnCancel", 0, true, 0, "no "},
        {SLOT_MSGBOX_OK, "BtnConfirm", 0, true, 0, "yes "},
        {SLOT_MSGBOX_ASK_WAIT, nullptr, 0, true, 10, "no "},
        {SLOT_MSGBOX_OK_WAIT, nullptr, 3, false, 3, "yes "},
        {SLOT_MSGBOX_TIP_COUNT, nullptr, 3, true, 3, "yes "},
    };
    for (const Case& one : kCases) {
        SCOPED_TRACE(one.type);
        answers.clear();
        Show(one.type, one.seconds, one.cancelsAtEnd);
        if (one.button) {
            Tap(one.button);
        } else {
            StepSeconds(one.closesAfter - 0.1f);
            EXPECT_TRUE(Find("MsgBoxPanel"));
            StepSeconds(0.2f);
        }
        EXPECT_FALSE(Find("MsgBoxPanel"));
        StepSeconds(12);
        EXPECT_EQ(answers, one.answer);
    }
}

TEST_F(SlotMsgBox, CountsBeforeThePlayersEyes) {
    struct Case {
        Slot_BaseMsgBoxType type;
        std::vector<const char*> texts;  // one every half second
    };
    const Case cases[] = {
        {SLOT_MSGBOX_OK_WAIT, {"(2)", "(2)", "Waiting (1)", "Waiting (1)", "Waiting (0)", "Waiting (0)"}},
        {SLOT_MSGBOX_TIP_COUNT, {"Go on?(2)", "Go on?(2)", "Go on?(1)", "Go on?(1)", "Go on?(0)"}},
        {SLOT_MSGBOX_TIP_DOTS, {"Go on?.  ", "Go on?.. ", "Go on?...", "Go on?.  "}},
    };
    for (const auto& [type, texts] : cases) {
        Show(type, 2, true, false);
        StepSeconds(0.1f);
        for (const char* text : texts) {
            EXPECT_TRUE(Find(text)) << text;
            StepSeconds(0.5f);
        }
        EXPECT_TRUE(Find("MsgBoxPanel"));
    }
    EXPECT_EQ(answers, "");
}

TEST_F(SlotMsgBox, ANewMessageReplacesTheOldOneWithoutAnAnswer) {
    Show(SLOT_MSGBOX_TIP_COUNT, 1);
    Show(SLOT_MSGBOX_OK);
    box->SetMsgInfo("New!@text");
    StepSeconds(2);
    EXPECT_TRUE(Find("New text"));
    EXPECT_EQ(answers, "");

    const RefPtr<PZGameLayer> elsewhere = PZGameLayer::create();
    box->ShowMessage("Nowhere", SLOT_MSGBOX_OK, elsewhere);
    EXPECT_FALSE(Find("Nowhere"));
}

TEST_F(SlotMsgBox, OnlyQuestionsComeBackAndEachOnce) {
    box->SetMsgBoxBtnName({.showClose = true});
    Show(SLOT_MSGBOX_ASK);
    box->ShowMessage("A notice", SLOT_MSGBOX_OK, screen);
    for (int twice = 0; twice < 2; ++twice) box->ShowMessage("Really?", SLOT_MSGBOX_OK, screen, [](Ref*) {});
    Tap("BtnConfirm");
    EXPECT_TRUE(Find("Go on?") && Find("BtnClose"));
    Tap("BtnConfirm");
    Step(2);
    EXPECT_FALSE(box->isRunning());
    EXPECT_EQ(answers, "yes ");
}

TEST_F(SlotMsgBox, OptionsHoldForOneMessage) {
    const auto ask = [this] {
        Show(SLOT_MSGBOX_ASK);
        StepSeconds(0.5f);
        return Find("BtnCancel");
    };
    const float corner = ask()->getPositionX();
    Screenshot("slot_message_ask.png");
    box->CloseDialog();
    box->SetMsgBoxBtnName(
        {.confirmCaption = "shop.png", .cancelCaption = "back.png", .showClose = true, .close = [this](Ref*) {
             answers += "closed ";
         }});
    EXPECT_LT(ask()->getPositionX(), corner);
    Screenshot("slot_message_options.png");
    EXPECT_EQ(Find("BtnClose")->getPosition(), Vec2(558, 252));
    Tap("BtnClose");
    StepSeconds(0.1f);
    EXPECT_EQ(answers, "closed ");
    EXPECT_EQ(ask()->getPositionX(), corner);
}

TEST_F(SlotMsgBox, ThemesHaveTheirOwnLooks) {
    const auto draw = [this](Slot_BaseMsgBox* theme, const std::string& picture) {
        const char* text = "You haven't enough coins for this bet!@Do you want to go to the shop now?";
        theme->ShowMessage(text, SLOT_MSGBOX_ASK_WAIT, screen);
        StepSeconds(1.1f);
        EXPECT_TRUE(Find(text));
        Screenshot(picture);
        theme->CloseDialog();
    };
    EXPECT_NE(Common_MsgBox::shareMessageBox(), Slot_BaseMsgBox::shareMessageBox());
    draw(Common_MsgBox::shareMessageBox(), "slot_message_common.png");
    draw(Special_MsgBox::shareMessageBox(), "slot_message_special.png");
    Show(SLOT_MSGBOX_TIP_COUNT);
    StepSeconds(0.5f);
    Screenshot("slot_message_tip.png");
}
