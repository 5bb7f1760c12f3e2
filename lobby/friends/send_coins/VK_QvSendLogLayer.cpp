#include "lobby/friends/send_coins/VK_QvSendLogLayer.h"

#include "lobby/friends/send_coins/VK_QvSendLogItem.h"

using namespace social;

void VK_QvSendLogLayer::Build() {
    constexpr int kAtOnce = 6;
    AddPlist("VK_lb_player_info_2.plist");
    Node* frame = AddLobbyFrame(this, "VK_jl_title.png", kSmallFrame, [this] { removeFromParent(); });
    ShrinkTitle(frame);
    AddStretched(frame, "VK_tc_bg.png", {622, 318}, {0, -11.63f});
    AddColumns(frame);
    ui::ListView* list = AddVerticalList(frame, {620, 268}, {-310, -169});
    for (size_t index = 0; const SendLogInfo& entry : Logic().m_vcSendLogInfo) {
        VK_QvSendLogItem* row = VK_QvSendLogItem::create();
        row->InitInfo(entry, {620, 50}, RowDelay(index++, kAtOnce));
        ui::Layout* slot = AddSlot(list, {620, 54.6f});
        PutAt(slot, row, MiddleOf(*slot));
    }
    ComMethod::RunViewShowAction(frame, 1);
}

void VK_QvSendLogLayer::AddColumns(Node* frame) {
    enum { kTimeText = 369, kReceiverText = 370, kCoinsText = 371 };
    constexpr int kStateText = 55;
    constexpr float kY = 125;
    AddStretched(frame, "VK_tc_bg.png", {620, 45}, {0, 125.36f});
    for (const float x : {-149, -18, 172}) AddFrame(frame, "VK_grxx_zj_line_2.png", {x, kY});
    const std::pair<std::string, float> captions[] = {{LobbyText(kTimeText), -235},
                                                      {LobbyText(kReceiverText), -81},
                                                      {LobbyText(kCoinsText), 82},
                                                      {ActivityText(kStateText), 244}};
    for (const auto& [text, x] : captions) AddText(frame, text, {24, {212, 87, 97}}, {x, kY});
}
