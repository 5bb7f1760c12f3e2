#include "lobby/gifts/share/VK_ChooseShareChannel.h"

#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/ShareKind.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/gifts/share/SharePopup.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/UsageLog.h"

namespace {

struct ShareChannel {
    int number;  // of its button, and in the log
    const char* icon;
    ShareKind code;
};
constexpr ShareChannel kShareChannels[] = {{1, "VK_fx_btn_fb.png", kShareSocial},
                                           {2, "VK_fx_btn_w.png", kShareByMessage},
                                           {3, "VK_fx_btn_fx.png", kShareByOtherApp}};

enum { kFirstSharePaysText = 621, kTellFriendsText = 622 };

void ShowShareAward(Node* root, int coins) {
    SetText(root, "Text_2", LobbyText(kTellFriendsText));
    Node* place = FindPart(root, "Node_Reward");
    if (!place) return;
    AddFrame(place, "VK_shop_icon_coin_03.png", {}, {.scale = 0.5f});
    AddDigits(place, "VK_reward_font.fnt", Amount(coins, kShort), {0, -75});
}

}  // namespace

void VK_ChooseShareChannel::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"VK_lobby_kuang_commmon.plist", "VK_kefu_res.plist", "VK_lobby_room.plist",
                     "VK_lobby_shop.plist"});
    AddModalMask(this);
    const int coins = DueShareAward();
    Node* root = AddScene(this, coins > 0 ? "csd/Lobby_Share_Mid.csb" : "csd/Lobby_Share_Smal.csb");
    SetText(root, "Text_1", LobbyText(coins > 0 ? kFirstSharePaysText : kTellFriendsText));
    PutInto(root, "Node_Tittle", CreateFrame(coins > 0 ? "VK_fx_title.png" : "VK_fx_2_title.png"));
    if (coins > 0) ShowShareAward(root, coins);

    ConnectCross(root, [this] { CloseWindow(this); });
    for (const ShareChannel& channel : kShareChannels) {
        const std::string name = FormatText("Btn_share_%d", channel.number);
        OnClick(root, name, [this, channel] {
            LogUse(kUseShare, channel.number);
            Choose(channel.code);
        });
        if (Node* button = FindPart(root, name))
            AddFrame(button, channel.icon, MiddleOf(*button), {.scale = 0.8f});
    }
    PlayWindowSound(true);
    ComMethod::DoPopAni(root, 0.75f, true);
}

void VK_ChooseShareChannel::onBtnLine() { Choose(kShareLine); }

// Two fingers share once.
void VK_ChooseShareChannel::Choose(int code) {
    const WeakListener<IGameBaseCallBack> host = std::exchange(m_pHost, nullptr);
    PlayClick();
    CloseWindow(this);
    host.Call(&IGameBaseCallBack::CallBackShare, code, std::string());
}
