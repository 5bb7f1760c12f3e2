#include "games/qiuqiu/QiuQiu_GameTopLayer.h"

#include "framework/ModalMask.h"

namespace ns_qiuqiu_qv_game {

namespace {

constexpr BubblePlace kChatPlaces[kSeats] = {
    {{27, 68}}, {{27, 68}}, {{-27, 68}, true}, {{-27, 68}, true}, {{-7, 44}, true}, {{7, 44}}, {{27, 68}}};
constexpr TopBarStyle kTopBarStyle{.ring = kRing,
                                   .corner = {544, 242},
                                   .sitDownButton = "VZ_qiuqiu_tx_bg.png",
                                   .waitTip = "VZ_game_tg_bg.png",
                                   .waitTipY = 45,
                                   .chat = kChatPlaces,
                                   .tapSound = kTapSound};
constexpr int kConfirmTimer = 111;
constexpr char kConfirmPanel[] = "ccardNode", kConfirmButton[] = "btn", kQuickGamePanel[] = "quickGame";

}  // namespace

QiuQiu_GameTopLayer::QiuQiu_GameTopLayer() : TableTopBar(kTopBarStyle), Registered(this) {}

void QiuQiu_GameTopLayer::OneGameReset() {
    TableTopBar::OneGameReset();
    ShowConfirmCard(false);
}

void QiuQiu_GameTopLayer::AddAutoPlayVeil(Node* overlay) {
    AddModalMask(overlay, 180, [this] { OnBtnCancelTuoguan(); });
}

void QiuQiu_GameTopLayer::OnBtnCancelTuoguan() {
    if (m_pGameCallBack) m_pGameCallBack->CallBackSetTuoGuan(false);
    ShowMyselfTuoGuan(false);
}

// --- arranging

void QiuQiu_GameTopLayer::ShowConfirmCard(bool show, int seconds) {
    constexpr int kArrangeLine = 10;
    if (!show) {
        KillTimer(kConfirmTimer);
        return removeChildByName(kConfirmPanel);
    }
    m_iConfirmTime = seconds;
    if (getChildByName(kConfirmPanel)) return;

    AddPlist("comm_msg_box_res.plist");
    AddPlist("VK_QiuQiu_word.plist");
    Node* panel = PutAt(this, Node::create(), ScreenMiddle(), 0, kConfirmPanel);
    AddFrame(panel, "VZ_game_tips_bg.png");
    const Label* text = PutText(panel, GameText(kGameId, kArrangeLine), 26, {193, 255, 206}, {-26, 0});
    Label* number = AddDigits(panel, "VZ_game_ksdjs_num.fnt", "", {MiddleOf(*text).x + 10, 0});
    number->setName("time");
    Beat(number, seconds);
    PutButton(panel, kConfirmButton, "comm_msg_btn_lv.png", "VZ_lb_btn_lv_confirm.png", {60, -316},
              [this] { OnBtnConfirm(); });
    SetTimer(kConfirmTimer, 1);
}

void QiuQiu_GameTopLayer::OnTimer(int id) {
    const Node* panel = getChildByName(kConfirmPanel);
    if (id != kConfirmTimer || !panel) return;
    if (--m_iConfirmTime > 0) return Beat(panel->child<Label>("time"), m_iConfirmTime);
    if (panel->getChildByName(kConfirmButton)) OnBtnConfirm();
    ShowConfirmCard(false);
}

void QiuQiu_GameTopLayer::OnBtnConfirm() {
    PlaySound("qq_showcard");
    if (Node* panel = getChildByName(kConfirmPanel)) panel->removeChildByName(kConfirmButton);
    if (m_pGameCallBack) m_pGameCallBack->CallBackTimeOut(kArrangementFinal, -1);
}

// --- back to a seat

void QiuQiu_GameTopLayer::ShowQuickGame(int64_t takeIn) {
    if (takeIn < 1) return removeChildByName(kQuickGamePanel);
    if (getChildByName(kQuickGamePanel)) return;
    AddPlist("VK_QiuQiu_bet.plist");
    AddPlist("VK_QiuQiu_word.plist");
    Node* panel = PutAt(this, Node::create(), {ScreenMiddle().x, 40}, 0, kQuickGamePanel);
    PutButton(panel, "btnChooseTakeIn", "VZ_qiuqiu_btn_lv.png", "VZ_qiuqiu_btn_lv_pj.png", {-150, 0}, [this] {
        OnBtnQuickGame(kQuickWithChoice);
    })->setZoomScale(0);

    Sprite* plate = AddStretched(panel, "VZ_qiuqiu_btn_h.png", {}, {150, 0});
    const float middle = MiddleOf(*plate).y;
    AddFrame(plate, "VZ_qiuqiu_btn_h_bawa.png", {85, middle});
    const Label* amount =
        AddDigits(plate, "VZ_qiuqiu_btn_ikut_num3.fnt", Money(takeIn), {145, middle + 3}, {.anchor = kLeft});
    plate->setContentSize({amount->getContentSize().width + 180, 2 * middle});
    PutInvisibleButton(plate, "btnQuickSeat", plate->getContentSize(), MiddleOf(*plate),
                       [this] { OnBtnQuickGame(kQuickWithUsualAmount); });
}

void QiuQiu_GameTopLayer::OnBtnQuickGame(QuickGameKind kind) {
    PlayTap(kTapSound);
    if (m_pGameCallBack) m_pGameCallBack->CallBackQuickGame(kind);
}

}  // namespace ns_qiuqiu_qv_game
