#include "lobby/events/bag/SLot_ResidentActivity.h"

#include "common/PropId.h"
#include "common/messages/LineStack.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "framework/Text.h"
#include "lobby/events/bag/SLot_ResidentSureTcLayer.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/UsageLog.h"
#include "lobby/shop/items/ItemTable.h"

using namespace shop;

struct SLot_ResidentActivity::Layout {
    const char* background;
    Size panel;
    Vec2 title, cross;
    Vec2 firstSwitch, nextSwitch;
    Grid grid;
    Vec2 preview, description, exclusive, worth;
    Size field;
    Vec2 fieldPlace, use;
};

const SLot_ResidentActivity::Layout& SLot_ResidentActivity::Places() const {
    static constexpr Layout kLandscape = {.background = "Slot_bag_bg.png",
                                          .panel = {908, 466},
                                          .title = {0, 270},
                                          .cross = {450, 270},
                                          .firstSwitch = {-420, -268},
                                          .nextSwitch = {450, 0},
                                          .grid = {{530, 431}, {-440, -215}, 64, 132},
                                          .preview = {180, 152},
                                          .description = {125, 72},
                                          .exclusive = {135, -22},
                                          .worth = {275, -72},
                                          .field = {284, 50},
                                          .fieldPlace = {275, -122},
                                          .use = {275, -190}};
    static constexpr Layout kPortrait = {.background = "Slot_bag_bg_s.png",
                                         .panel = {594, 680},
                                         .title = {0, 385},
                                         .cross = {295, 385},
                                         .firstSwitch = {-260, -372},
                                         .nextSwitch = {0, -60},
                                         .grid = {{570, 327}, {-282, 0}, 64, 145},
                                         .preview = {-215, -80},
                                         .description = {-275, -160},
                                         .exclusive = {40, -172},
                                         .worth = {-150, -245},
                                         .field = {237, 50},
                                         .fieldPlace = {-150, -298},
                                         .use = {165, -290}};
    return m_bPortrait ? kPortrait : kLandscape;
}

SLot_ResidentActivity::SLot_ResidentActivity(int mode, bool portrait, int gameId, IGameBaseCallBack* host)
    : m_iMode(mode), m_iGameID(gameId), m_bPortrait(portrait), m_pCallBack(host) {}

void SLot_ResidentActivity::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"VK_game_icon_ui.plist", "VK_package.plist", "VK_lobby_kuang_commmon.plist",
                     "VK_event_ui.plist", "VK_lobby_send_money.plist", "VK_prop_img_ui.plist",
                     "slot_jbdj_ui.plist", "slot_jbdj_word_ui.plist"});
    AddModalMask(this, 180);
    AddFrame(this, Places().background);
    AddStretched(this, "Slot_bag_bg2.png", Places().panel, {});
    AddFrame(this, "Slot_bag_title.png", Places().title);
    PutAt(this, CreateButton("Slot_bag_btn_close.png", "BtnClose", [this] { OnBtnLeave(); }), Places().cross);
    m_pContent = AddGroup(this);
    DrawView();
}

void SLot_ResidentActivity::OnBtnLeave() {
    const RefPtr<Node> keep = this;
    // The game stopped its touches for the bag.
    getEventDispatcher()->dispatchCustomEvent("RESUME_SLOTS_CLICK_STATUS");
    if (m_iMode == kFromShopButton) m_pCallBack.Call(&IGameBaseCallBack::CallBackUserBuy3);
    removeFromParent();
}

void SLot_ResidentActivity::Report(int subState, int value, const std::string& text) const {
    LogUse(kUseSlotBag, subState, m_iGameID, static_cast<int>(User().iMoney), value, text);
}

// --- the list

std::vector<VK_ItemInfo> SLot_ResidentActivity::ListedItems() const {
    std::vector<VK_ItemInfo> items = OwnedItems();
    std::erase_if(items, [this](const VK_ItemInfo& item) {
        if (item.prop_type == kPropFreeSpins) return item.game_id != m_iGameID;
        if (item.prop_id == kPropCoinBox && !HasFlag(UserFlag::kOpenBag)) return true;
        return !JbdjModel::getInstance()->GetPropId(item.prop_id);
    });
    return items;
}

void SLot_ResidentActivity::DrawView() {
    Node* content = m_pContent.get();
    if (!content) return;
    content->removeAllChildren();
    m_vcShowItem = ListedItems();
    m_SelectItemInfo = {};
    if (HasFlag(UserFlag::kOpenBag)) AddSwitches(Places().firstSwitch, Places().nextSwitch);
    if (!m_vcShowItem.empty()) return AddList();

    AddFrame(content, "VK_adlb_error.png", {0, 30});
    Label* empty = AddText(content, ActivityText(kActTextBagIsEmpty), {26, {236, 122, 120}}, {0, -120});
    empty->setHorizontalAlignment(TextHAlignment::Center);
    if (m_bPortrait) empty->setDimensions(580, 0);
    CheckKaiGuan(SwitchedProp());
}

void SLot_ResidentActivity::AddList() {
    Node* content = m_pContent.get();
    if (m_bPortrait) {
        for (const float y : {-8.0f, -150.0f}) AddStretched(content, "Slot_bag_line2.png", {580, 2}, {0, y});
    } else {
        AddFrame(content, "Slot_bag_line1.png", {102, 0});
        for (const float y : {82.0f, -50.0f}) AddFrame(content, "Slot_bag_line2.png", {275, y});
    }
    AddGrid(content, Places().grid);
    m_pDetails = AddGroup(content);
    const auto use = [this] { OnBtnUse(); };
    PutAt(content, CreateButton("Slot_btn_M_GN.png", "BtnUse", use, {.icon = "Slot_bag_btn_use.png"}),
          Places().use);
    CallBackClickItem(m_vcShowItem.front());
}

// --- the chosen prop

void SLot_ResidentActivity::CallBackClickItem(VK_ItemInfo& item) {
    if (!m_pDetails) return;
    Choose(item);
    m_iHaveNum = CountOf(item);
    RemoveHelp();
    CheckKaiGuan(SwitchedProp());
    m_pDetails->removeAllChildren();
    m_amount = {};
    ShowChosen();
    if (item.prop_id == kPropCoinBox) AddAmountField();
    SetAmount(1);
}

void SLot_ResidentActivity::ShowChosen() {
    const VK_ItemInfo& item = m_SelectItemInfo;
    const Layout& at = Places();
    Node* details = m_pDetails.get();
    PutAt(details, VK_PackageItem::createPreview(item), at.preview)->setScale(0.8f);
    AddText(details, item.prop_name, {24, {253, 226, 234}, kRegular, kLeft}, at.preview + Vec2(75, 25));
    AddText(details, FormatText(ActivityText(kActTextYouHave), m_iHaveNum),
            {20, {217, 92, 104}, kRegular, kLeft}, at.preview + Vec2(75, -20));
    Vec2 place = at.description;
    for (const std::string& line : CutString(DescriptionOf(item), kLineEnd))
        AddText(details, line, {22, {254, 164, 164}, kRegular, kTopLeft},
                std::exchange(place, place - Vec2(0, 20)));
    if (item.if_exclusive == 0) return;
    AddFrame(details, "VK_bag_bg_prop_tag_zs.png", at.exclusive);
    AddText(details, ActivityText(kActTextOnlyForYou), {18, {202, 55, 93}, kRegular, kLeft},
            at.exclusive + Vec2(20, 6));
    AddText(details, ActivityText(kActTextNotToGiveAway), {18, {202, 55, 63}, kRegular, kLeft},
            at.exclusive + Vec2(20, -14));
}

void SLot_ResidentActivity::OnBtnUse() {
    constexpr int kStartsFreeSpins = -2;
    constexpr const char* kQuestion = "pResidentSureTcLayer";
    auto* question = make<SLot_ResidentSureTcLayer>(this, m_iUseNum, m_SelectItemInfo.prop_id);
    if (m_SelectItemInfo.use_event == kStartsFreeSpins) question->m_card = m_SelectItemInfo;
    removeChildByName(kQuestion);
    addChild(question, 1, kQuestion);
}

void SLot_ResidentActivity::CallBackUseProp(int propId, int amount) {
    if (amount != m_iUseNum) return;
    Report(kUsesProp, propId, std::to_string(m_iHaveNum));
    m_pCallBack.Call(&IGameBaseCallBack::CallBackSendUseHjbx, propId, amount);
}

void SLot_ResidentActivity::UserBuyFeatureCard(const VK_ItemInfo& card) {
    Logic().m_UsePropCard = {.iFlag = 1, .iSubID = card.sub_id, .iPropID = card.prop_id};
    const RefPtr<Node> keep = this;
    m_pCallBack.Call(&IGameBaseCallBack::CallBackBuyFeatureCardToGame);
}

// --- how many

void SLot_ResidentActivity::AddAmountField() {
    const Layout& at = Places();
    Sprite* field = AddStretched(m_pDetails.get(), "VK_bag_bg_num.png", at.field, at.fieldPlace);
    m_amount = AddAmountBox(field, {150, 48}, this);
    m_amount.label->setTextColor({255, 214, 86, 255});
    const auto addStep = [&](const char* picture, const char* name, const char* coverName, int step) {
        ui::Button* button = CreateButton(picture, name, [=, this] { SetAmount(int64_t{m_iUseNum} + step); });
        Sprite* cover = AddFrame(button, "VK_bag_btn_minus.png", MiddleOf(*button), {.name = coverName});
        cover->setColor(Color3B::BLACK);
        cover->setOpacity(127);
        const float x = static_cast<float>(step) * (at.field.width / 2 - MiddleOf(*button).x);
        return PutAt(field, button, MiddleOf(*field) + Vec2(x, 0));
    };
    m_pBtnAdd = addStep("VK_bag_btn_puls.png", "BtnAdd", "pAddSp", 1);
    m_pBtnReduce = addStep("VK_bag_btn_minus.png", "BtnReduce", "pReduceSp", -1);
}

int SLot_ResidentActivity::Allowed(int64_t wanted) const {
    return static_cast<int>(std::clamp<int64_t>(wanted, 1, std::max(m_iHaveNum, 1)));
}

void SLot_ResidentActivity::SetAmount(int64_t wanted) {
    m_iUseNum = Allowed(wanted);
    if (m_amount.box) m_amount.box->setText(std::to_string(m_iUseNum));
    ClickAddOrSubEnable(m_iUseNum, m_iHaveNum);
    UpdateString();
}

void SLot_ResidentActivity::ClickAddOrSubEnable(int amount, int owned) {
    if (!m_amount.label) return;
    m_amount.label->setString(std::to_string(amount));
    const auto enable = [](ui::Button* button, const char* cover, bool on) {
        button->setTouchEnabled(on);
        button->child(cover)->setVisible(!on);
    };
    enable(m_pBtnAdd.get(), "pAddSp", amount < owned);
    enable(m_pBtnReduce.get(), "pReduceSp", amount > 1);
}

void SLot_ResidentActivity::UpdateString() {
    constexpr const char* kWorth = "pMyRichText";
    if (!m_pDetails) return;
    m_pDetails->removeChildByName(kWorth);
    const std::vector<int64_t>& worth = m_SelectItemInfo.value_config;
    if (worth.size() != 2 || worth[0] != kPropCoins) return;
    PutAt(m_pDetails.get(), CreateWorthLine(worth[1], m_iUseNum, "VK_icon_jb.png"), Places().worth, 0,
          kWorth);
}

void SLot_ResidentActivity::editBoxEditingDidBegin(ui::EditBox* box) {
    SetAmount(1);
    box->setText({});
}

void SLot_ResidentActivity::editBoxTextChanged(ui::EditBox*, const std::string& text) {
    ClickAddOrSubEnable(Allowed(ToInt64(text)), m_iHaveNum);
}

// A box that leaves the stage ends its editing too.
void SLot_ResidentActivity::editBoxReturn(ui::EditBox* box) {
    if (box->isRunning() && isRunning()) SetAmount(ToInt64(box->getText()));
}
