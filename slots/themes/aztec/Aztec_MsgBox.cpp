#include "slots/themes/aztec/Aztec_MsgBox.h"

#include "app/BaseGlobal.h"
#include "common/MoneyText.h"
#include "framework/Text.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

static constexpr Vec2 kBoxMiddle{300, 160};

Slot_MsgBoxStyle Aztec_MsgBox::StyleOf(Slot_BaseMsgBoxType type) {
    // Places are seen from the middle; a cancel button lies opposite the other one.
    struct Look {
        Slot_BaseMsgBoxType type;
        const char *frame, *confirmCaption;
        Vec2 confirm;
        float textY;
    };
    constexpr Look kLooks[] = {
        {SLOT_MSGBOX_ASK, "aztk_frame_s.png", "aztk_btn_s_green_qda.png", {-130, -80}, 72},
        {SLOT_MSGBOX_OK, "aztk_frame_s.png", "aztk_btn_s_green_qda.png", {0, -92}, 46},
        {kAskNoTitle, "aztk_frame_s.png", "aztk_btn_s_green_qd.png", {130, -92}, 46},
        {kAskPrice, "aztk_frame_m.png", "aztk_btn_s_green_qd.png", {130, -203}, 0}};
    Slot_MsgBoxStyle plain = PlainStyle();
    plain.upright = true;
    const Look* look = std::ranges::find(kLooks, type, &Look::type);
    if (look == std::end(kLooks)) return plain;
    return {.panel = {2 * kBoxMiddle.x, 2 * kBoxMiddle.y},
            .frame = look->frame,
            .frameIs = Slot_MsgBoxStyle::Frame::Whole,
            .textPlace = kBoxMiddle + Vec2(0, look->textY),
            .textColor = {126, 224, 255},
            .blanksBreaks = true,
            .confirm = {"aztk_btn_s_green.png", look->confirmCaption},
            .confirmPlace = kBoxMiddle + look->confirm,
            .cancel = {"aztk_btn_s_red.png", "aztk_btn_s_red_qx.png"},
            .confirmBesideCancel = kBoxMiddle + look->confirm,
            .cancelPlace = kBoxMiddle + Vec2(-look->confirm.x, look->confirm.y),
            .alwaysCancel = true,
            .asks = type != SLOT_MSGBOX_OK,
            .sheets = plain.sheets,
            .upright = true};
}

void Aztec_MsgBox::ShowMessage(const std::string& text, Slot_BaseMsgBoxType type, PZGameLayer* screen,
                               const Job& confirm, const Job& cancel, int seconds, bool cancelsAtEnd,
                               bool actsAtEnd) {
    m_style = StyleOf(type);
    Slot_BaseMsgBox::ShowMessage(text, type, screen, confirm, cancel, seconds, cancelsAtEnd, actsAtEnd);
    if (!isRunning()) return;
    if (type == SLOT_MSGBOX_TIP) ShowPlate();
    if (type == kAskPrice) ShowPrice(ToInt64(text));
}

// In place of the strip and its text.
void Aztec_MsgBox::ShowPlate() {
    Panel()->setVisible(false);
    addChild(CreateSlotStretched("aztk_frame_xs.png", {380, 420}, {}));
    AddSlotPicture(this, "aztk_frame_cs.png", {0, -5});
}

void Aztec_MsgBox::ShowPrice(int64_t coins) {
    constexpr std::pair<const char*, float> kPictures[] = {
        {"aztk_frame_m_tipe_2.png", -72}, {"aztk_frame_m_tipe.png", 290}, {"aztk_frame_m_tipe_1.png", 145}};
    SetMsgInfo({});
    for (const auto& [picture, y] : kPictures) AddSlotPicture(Panel(), picture, kBoxMiddle + Vec2(0, y));
    Label* price = Label::createWithBMFont("aztc_fs_num.fnt", BaseGlobal::GetMonyString(coins, kGrouped));
    price->setScale(coins > 99'999'999 ? 0.63f : coins > 9'999'999 ? 0.68f : 0.74f);
    price->setPosition(kBoxMiddle + Vec2(0, 60));
    Panel()->addChild(price, 0, "price");
}

}  // namespace SLOTCOMMON_NS
