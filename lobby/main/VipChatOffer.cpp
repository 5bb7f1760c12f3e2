// The chat for VIPs asks a player to become one.
#include "app/Dialogs.h"
#include "common/BaseText.h"
#include "common/ComMethod.h"
#include "common/DialogButton.h"
#include "common/LobbyTexts.h"
#include "common/MoneyText.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "lobby/main/CommonEvent.h"
#include "lobby/main/ProfileParts.h"
#include "lobby/main/UsageLog.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/hooks/ShopHooks.h"
#include "lobby/main/hooks/SlotLobbyHooks.h"

namespace {

ui::RichText* DescribeOffer(int vipLevel, int amount) {
    constexpr int kOtherPrices = 1, kPayText = 103, kToBecomeText = 129;
    const Color3B plain{248, 119, 117}, strong{255, 218, 89};
    const bool isScaled = VK_LogicLayer::m_UserInfo.iUserCountryType == kOtherPrices;
    const std::string price = ComMethod::GetMonyString(ShopHooks::vipCharge(amount), kGrouped);
    const std::pair<std::string, Color3B> pieces[] = {
        {g_szBaseText[kPayText], plain},
        {FormatText(g_szBaseText[isScaled ? kLineSecondPrice : kLinePrice], price), strong},
        {g_szBaseText[kToBecomeText], plain},
        {ShopHooks::vipName(vipLevel - 1), strong}};
    ui::RichText* text = ui::RichText::create();
    text->setAnchorPoint({0.5f, 1});
    text->ignoreContentAdaptWithSize(false);
    text->setContentSize({600, 0});
    for (const auto& [words, color] : pieces)
        text->pushBackElement(ui::RichElementText::create(0, color, 255, words, "arial.ttf", 24));
    return text;
}

void AddChoice(Node* offer, const char* place, ButtonColor color, int caption, Handler choose) {
    PutInto(offer, place, CreateDialogButton(color, caption, WithClick(std::move(choose))));
}

}  // namespace

void VK_QvLobbyLayer::ShowVipChatChargeLayer(int vipLevel, int amount) {
    constexpr int kNoteText = 130;
    LogUse(kUseVipChat, kVipChatIsOffered);
    AddSheets(this, {"VK_chat_word.plist", "comm_msg_box_word.plist", "comm_msg_box_res.plist"});
    Node* offer = AddScene(&ScreenInFront(), "csd/VornHallChatVipChargeNode.csb", 100);
    Node* back = FindPart(offer, "BG");
    if (!back) return offer->removeFromParent();

    // A player who is a VIP already sees what the next level looks like, if that was downloaded.
    const std::string picture = FileUtils::getInstance()->getWritablePath() + "VK_chat_vip_tc_bg.png";
    if (vipLevel > 1 && FileUtils::getInstance()->isFileExist(picture))
        ChangePicture(FindPart(offer, "Image_2"), picture, ui::TextureResType::Local);

    const auto close = [window = WeakRef<Node>(offer)] {
        if (window) window->removeFromParent();
    };
    PutInto(offer, "Node_Tittle", CreateFrame("VK_ts_title.png"));
    OnCross(offer, close);
    PutInto(offer, "Node_1", DescribeOffer(vipLevel, amount));
    if (Node* text = FindPart(offer, "Node_1"))
        AddText(text, g_szBaseText[kNoteText], {24, {248, 119, 117}, kRegular, {0.5f, 1}}, {0, -30});
    AddChoice(offer, "Node_btn_quxiao", ButtonColor::Green, kCaptionNo, close);
    AddChoice(offer, "Node_btn_chongzhi", ButtonColor::Yellow, kCaptionOk,
              [lobby = WeakRef<VK_QvLobbyLayer>(this), close] {
                  close();
                  if (lobby) lobby->LeaveChatForShop();
              });
    ComMethod::DoPopAni(back, 0.75f, true);
}

void VK_QvLobbyLayer::LeaveChatForShop() {
    LogUse(kUseVipChat, kVipChatLeadsToShop);
    ScreenInFront().removeChildByName("Lobby_ChatLayer");
    if (SlotLobbyHooks::shown()) return SlotLobbyHooks::press(SlotLobbyHooks::kBuy);
    CallBackUserBuy3();
    CallBackCommEvent(kCommonBroadcastBarReturns, 0, 0, 0, 0, 0);
}
