/*
 * Finds out how the player wants to pay as soon as it enters. Where IfGWApk holds, the item's
 * channels are listed; elsewhere the user's iChargeChooseType decides between the store, the web
 * page and a window that leads there. Every way out goes through CallBackType, which reports a
 * choice at most once and removes the layer, with 0 for closing without one. The orientation must
 * be set before it enters, since it picks the window's design and the layout of the channels.
 */
#include "lobby/shop/purchase/VK_QvChooseCZLayer.h"

#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/pieces/Pieces.h"
#include "framework/ConfigStore.h"
#include "framework/ModalMask.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/UsageLog.h"
#include "lobby/shop/purchase/Booking.h"
#include "lobby/shop/purchase/VK_QvChooseCZItem.h"

namespace {

// The value starts at 0, which IfGWShow takes as "not set".
int AgentSetting(const char* key) {
    int value = 0;
    GetConfValue(value, key, "agent.txt", "agent_info");
    return value;
}

}  // namespace

void VK_QvChooseCZLayer::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"VK_lobby_shop.plist", "VK_other_cz_ui.plist"});
    if (!VK_LogicLayer::IfGWApk()) return GuideToPage();
    AddPlist("VK_other_cz_word.plist");
    if (IfGWShow()) ShowChannels();
}

void VK_QvChooseCZLayer::CallBackType(int type) {
    // The first decision counts. A second tap, or a purchase booked while the layer is on its way
    // out, finds the flag set and does nothing.
    if (std::exchange(m_bDecided, true)) return;
    RemoveSoon(this);
    if (type != 0)
        m_pCallBack.Call(&ILobbyComVacCallBack::CallBackVacType, static_cast<LobbyComVacType>(type));
}

// He may have paid for just that before. If it's credited now, he mustn't pay again.
Node* VK_QvChooseCZLayer::AddWindow(const char* uprightFile, const char* file, uint8_t darkness) {
    getEventDispatcher()->addEventListenerWithSceneGraphPriority(
        EventListenerCustom::create(kEventPurchaseBooked, [this](Event*) { CallBackType(0); }), this);
    AddModalMask(this, darkness);
    return PutAt(this, ComMethod::CreateMyCSNode(m_iOrientation == 1 ? uprightFile : file), ScreenMiddle());
}

// --- channels

bool VK_QvChooseCZLayer::IfGWShow() {
    // Each later setting overrides what stands before it: third_vac_id beats if_show_gp_vac, which
    // beats the item's own list. Channels {0, 3, 5} become {3, 5} and the window opens; with
    // third_vac_id at 7 just {7} is left, which is reported at once. An empty list reports 0 and
    // closes.
    std::vector<int> channels = m_pChargeInfo.Channels();
    std::erase_if(channels, [](int channel) { return channel < 1; });
    if (AgentSetting("if_show_gp_vac") >= 1) channels = {kVacStore};
    if (const int always = AgentSetting("third_vac_id"); always >= 1) channels = {always};
    if (channels.size() >= 2) return true;
    CallBackType(channels.empty() ? 0 : channels[0]);
    return false;
}

void VK_QvChooseCZLayer::ShowChannels() {
    Node* window = AddWindow("csd/LobbyOtherCZVerticalNode.csb", "csd/VornHallOtherCZNode.csb", 180);
    ConnectCross(window, [this] {
        PlayClick();
        CallBackType(0);
    });
    FillView(window->find<ui::ScrollView>("ScrollView_1"), m_pChargeInfo.vcSMSCZID);
    FillView(window->find<ui::ScrollView>("ScrollView_2"), m_pChargeInfo.vcEWalletCZID);
    FillView(window->find<ui::ScrollView>("ScrollView_3"), m_pChargeInfo.vcOtherCZID);
}

void VK_QvChooseCZLayer::FillView(ui::ScrollView* view, std::vector<int> channels) {
    constexpr int kLastShipped = 8;
    constexpr float kRowHeight = 80;
    if (!view) return;
    view->removeAllChildren();
    view->setScrollBarEnabled(false);
    // Channels up to 8 are listed without looking for their icon. A higher one is left out until
    // its picture is there, as its button would have nothing to show.
    std::erase_if(channels, [](int channel) {
        return channel < 1 || (channel > kLastShipped && !HasPicture(VK_QvChooseCZItem::IconOf(channel)));
    });
    const bool isUpright = m_iOrientation == 1;
    const float margin = isUpright ? 58 : 47;
    // Upright there are two to a row, so items 0 and 1 lie at depth 0 and items 2 and 3 at 80.
    // Otherwise each has a row of its own.
    const auto depthOf = [=](int i) { return kRowHeight * static_cast<float>(isUpright ? i / 2 : i); };
    const int count = static_cast<int>(channels.size());
    const Size size = view->getContentSize();
    // Five channels upright need 160 + 2 * 58 = 276. As y counts from the bottom, the first row is
    // then at 218 and the last at 58. A view that is higher keeps its own height, and the rows
    // still start at the top.
    const float height = std::max(size.height, depthOf(count - 1) + 2 * margin);
    view->setInnerContainerSize({size.width, height});
    for (int i = 0; i < count; ++i) {
        ui::Layout* box = ui::Layout::create();
        box->setContentSize({236, 72});
        box->setAnchorPoint(kMiddle);
        auto* cell = make<VK_QvChooseCZItem>();
        cell->InitInfo(channels[i], this, m_pChargeInfo.iID);
        PutAt(box, cell, MiddleOf(*box));
        const float x = !isUpright ? size.width / 2 : i % 2 == 0 ? 140 : 410;
        PutAt(view, box, {x, height - margin - depthOf(i)});
    }
}

// --- the store or the web page

void VK_QvChooseCZLayer::GuideToPage() {
    enum { kAlwaysGuides = 2, kPageAtOnce = 3 };
    constexpr int kIsGuided = 2;
    AddSheets(this, {"VK_other_cz_guide_word.plist", "comm_msg_box_res.plist"});
    // Below 1 the store is taken without asking, and 3 goes straight to the page. 2 shows the
    // guide without a way to the store, and the remaining values show it with one.
    const int mode = User().iChargeChooseType;
    if (mode < 1) return CallBackType(kVacStore);
    if (mode == kPageAtOnce) return GoToPage();
    LogUse(kUseWebPayment, kIsGuided);
    ShowGuide(mode != kAlwaysGuides);
}

void VK_QvChooseCZLayer::ShowGuide(bool mayUseStore) {
    constexpr int kFirstLine = 146;
    Node* window =
        AddWindow("csd/LobbyOtherCZGWGuideVerticalNode.csb", "csd/LobbyOtherCZGWGuideNode.csb", 150);
    for (int line = 0; line < 3; ++line)
        SetText(window, FormatText("Text_%d", line + 1), g_szBaseText[kFirstLine + line]);
    // The cross stands for "pay in the store instead", so it's hidden where that isn't allowed,
    // and its action then reports 0.
    SetShown(window, "Button_Close", mayUseStore);
    ConnectCross(window, [this, mayUseStore] {
        PlayClick();
        CallBackType(mayUseStore ? kVacStore : 0);
    });
    PutInto(window, "Node_Button_gw",
            CreateButton(kGreenButton, "BtnGw", WithClick([this] { GoToPage(); }),
                         {.caption = ButtonText(kCaptionGo), .zoom = 0.02f}));
    const PictureSource picture =
        FindPicture(m_iOrientation == 1 ? "VK_shop_yd_cz1.png" : "VK_shop_yd_cz.png");
    // Only a picture that is a file of its own replaces the one in the window's design; otherwise
    // that one stays.
    if (picture.type == ui::TextureResType::Local)
        ChangePicture(FindPart(window, "Image_Icon_1"), picture.name, picture.type);
}

void VK_QvChooseCZLayer::GoToPage() {
    constexpr int kGoesToPage = 3;
    LogUse(kUseWebPayment, kGoesToPage);
    // Without the address of a page there's nowhere to go, so the store is used instead. The use
    // has been logged by then in both cases.
    CallBackType(VK_LogicLayer::m_LobbyInfo.strChargePage.empty() ? kVacStore : kVacOwnPage);
}
