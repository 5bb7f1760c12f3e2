#include "lobby/rooms/VK_ShareAwardLayer.h"

#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/ShareKind.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/logic/Shorthands.h"

namespace {

std::string GroupedDigits(int number) { return ComMethod::GetMonyString(number, kGrouped); }

void AddResultSentence(Node* panel, const Vec2& centre) {
    constexpr int kInText = 344, kGamesYouHaveWonText = 345;
    constexpr Color3B kWords{159, 72, 21}, kNumbers{245, 89, 0};
    const std::pair<std::string, Color3B> pieces[] = {
        {LobbyText(kInText), kWords},
        {GroupedDigits(User().iPlayValue1), kNumbers},
        {LobbyText(kGamesYouHaveWonText), kWords},
        {GroupedDigits(User().iPlayValue2), kNumbers},
        {LobbyText(kTextTickets), kWords},
    };
    std::vector<Node*> labels;
    for (const auto& [text, color] : pieces) labels.push_back(AddText(panel, text, {20, color}, centre));
    ComMethod::BePlacedInTheMid(labels, centre);
}

void AddAwardTag(Node* button) {
    const int coins = VK_LogicLayer::m_LobbyInfo.iShareAward;
    if (coins <= 0) return;
    Sprite* tag = AddFrame(button, "XK_fx_bq.png", CornerOf(*button) - Vec2(43, 18));
    AddDigits(tag, "vorn_fx_bq_num.fnt", ComMethod::GetMonyString(coins, kShort, true), {45.24f, 39.56f},
              {.kerning = -8})
        ->setRotation(12);
}

}  // namespace

void VK_ShareAwardLayer::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"comm_msg_box_res.plist", "comm_msg_box_word.plist", "VK_lobby_zjshare.plist",
                     "VK_lobby_tittle_word.plist", "VK_lobby_kuang_commmon.plist"});
    AddModalMask(this);
    Node* root = AddScene(this, "csd/VornHallRoomListZJShare.csb", 1);
    Node* picture = FindPart(root, "Image_1");
    Node* panel = picture ? picture : root;
    const auto placeOf = [panel](const char* name) {
        const Node* mark = FindPart(panel, name);
        return mark ? PlaceIn(panel, mark) : Vec2();
    };

    AddDigits(panel, "vorn_fx_num.fnt", GroupedDigits(User().iPlayValue2), placeOf("Node_Fnt_Share"),
              {.scale = 0.8f});
    const ButtonLook look = {.caption = VK_QvGameBtnText::g_szGameBtnText[kCaptionShare],
                             .letters = kCaptionBrown};
    const Click onShare = [this] { OnBtnShare(); };
    ui::Button* share =
        PutAt(panel, CreateButton(kGreenButton, "BtnShare", onShare, look), placeOf("Node_Btn_Share"));
    AddResultSentence(panel, placeOf("Node_Fnt_Share_0"));
    AddAwardTag(share);
    PutAt(panel, CreateButton("XK_btn_close.png", "BtnClose", [this] { OnBtnClose(); }, {.zoom = 0.02f}),
          placeOf("Node_Btn_Close"));
}

void VK_ShareAwardLayer::OnBtnShare() {
    OnBtnClose();
    m_pCallBack.Call(&IGameBaseCallBack::CallBackShare, kShareResults, std::string());
}

void VK_ShareAwardLayer::OnBtnClose() {
    PlayClick();
    RemoveSoon(this);
}
