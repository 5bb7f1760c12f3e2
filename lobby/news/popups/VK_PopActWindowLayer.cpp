#include "lobby/news/popups/VK_PopActWindowLayer.h"

#include "app/Dialogs.h"
#include "common/hooks/ItemHooks.h"
#include "common/labels/MyRichText.h"
#include "framework/ModalMask.h"
#include "framework/Text.h"
#include "lobby/main/UsageLog.h"
#include "lobby/news/popups/VK_PopActLayer.h"
#include "lobby/news/shared/NewsParts.h"

namespace {

enum OfferReport { kOfferShown, kOfferTaken, kOfferDeclined };
void ReportOffer(int what) { LogLobbyUse(kUsePopupOffer, what, 0, 10); }

void AddOfferButton(Node* parent, const char* face, const char* word, const char* name, const Vec2& place,
                    Click click) {
    auto* button = ui::Button::createWithExtraAbove(face, {}, {}, word, ui::TextureResType::Plist);
    button->setName(name);
    button->addClickEventListener(std::move(click));
    PutAt(parent, button, place);
}

}  // namespace

void VK_PopActWindowLayer::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"comm_msg_box_res.plist", "lobby_com_btn_word_res.plist"});
    AddModalMask(this, 180);
    ReportOffer(kOfferShown);

    Sprite* background = AddFrame(this, "VK_tc_3.png", ScreenMiddle());
    const PopActRecord* activity = VK_PopActLayer::m_pPopActInfo;
    const bool hasText = activity && m_iType == kActionPopupActivity;
    const std::vector<std::string> lines = CutString(hasText ? activity->lobby_window_text : "", "!@");
    Vec2 place(266, lines.size() == 2 ? 240 : 220);
    for (const std::string& line : lines) {
        AddLine(background, line, place);
        place.y -= 40;
    }
    AddOfferButton(background, "comm_msg_btn_lv.png", "VZ_lb_btn_lv_confirm.png", "BtnGo", {397, 76},
                   [this] { onBtnGo(); });
    AddOfferButton(background, "comm_msg_btn_h.png", "VZ_lb_btn_h_cancel.png", "BtnClose", {143, 76},
                   [this] { onBtnClose(); });
}

// "&&" stands for the activity's coin.
void VK_PopActWindowLayer::AddLine(Node* background, const std::string& line, const Vec2& place) {
    constexpr float kSize = 30;
    const std::vector<std::string> pieces = CutString(line, "&&");
    if (pieces.size() == 1) {
        AddText(background, line, {kSize, kNewsTextColor}, place);
        return;
    }
    MyRichText* text = MyRichText::create();
    text->setFontName("Regular.ttf");
    text->myInit({{.text = pieces[0], .color = kNewsTextColor, .fontSize = kSize},
                  {.image = VK_LogicLayer::GetActIconSprName(kActivityCoinInWindow), .imageScale = 0.3f},
                  {.text = pieces[1], .color = kNewsTextColor, .fontSize = kSize}},
                 700);
    text->setAnchorPoint(kMiddle);
    PutAt(background, text, place);
}

void VK_PopActWindowLayer::onBtnGo() {
    const PopActRecord* activity = VK_PopActLayer::m_pPopActInfo;
    Leave(activity ? activity->go_act_id : kActionNext, kOfferTaken);
}

void VK_PopActWindowLayer::onBtnClose() { Leave(kActionNext, kOfferDeclined); }

void VK_PopActWindowLayer::Leave(int action, int report) {
    LeaveNews(this, {action});
    ReportOffer(report);
}
