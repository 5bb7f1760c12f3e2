// How the offer of feature cards looks.
#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/messages/TipOnce.h"
#include "common/pieces/Pieces.h"
#include "framework/RunLater.h"
#include "lobby/gifts/cards/CardParts.h"
#include "lobby/gifts/cards/VK_FeatureGiftPackages.h"
#include "lobby/shop/items/ItemTable.h"
#include "lobby/shop/items/VK_PackageItem.h"

namespace {

// The colours, ribbon animations and tip position that depend on a package's place in the offer.
struct PackageLook {
    Color3B count, ribbonOutline;
    const char *ribbonComes, *ribbonStays;
    Vec2 tip;
};
// Indexed by the package's position from 0. FindChargeItems turns down an offer of more than
// three, which keeps the index inside this table; raising that limit takes more rows here.
constexpr PackageLook kPackageLooks[] = {
    {{133, 217, 238}, {61, 141, 223}, "tips_cx", "tips_idle", {-234, 13}},
    {{255, 165, 255}, {240, 0, 255}, "tips_cx2", "tips_idle2", {96, 72}},
    {{255, 244, 177}, {240, 0, 255}, "tips_cx3", "tips_idle3", {426, 142}},
};

Node* CreateCard(const FeatureCardGiftInfo& gift) {
    // The table's entry describes the card in general; the game and the bet of this offer are
    // filled into the local item before the preview is made from it.
    VK_ItemInfo item = ItemTable::GetItemInfo(gift.iCardItemID);
    item.game_id = CardGifts().m_iGameID;
    item.prop_value = ToInt64(gift.szCardBet);
    VK_PackageItem* cell = VK_PackageItem::createPreview(item, 1.1f);
    cell->m_iShowBet = gift.iShowBetTag;
    cell->setPosition(0, 5);
    cell->setRotation(6);
    return cell;
}

Node* CreateWorth(int64_t coins) {
    // 99,999,999 is still written out in groups, while 100,000,000 and more are given in millions,
    // which keeps the row short.
    const std::string text = ComMethod::GetMonyString(coins, coins < 100'000'000 ? kGrouped : kInMillions);
    return CreateRow(
        {CreateFrame("VK_featurecard_icon_jb.png"), CreateDigits("VK_fedatuercard_frame_num.fnt", text)});
}

void SetBuyCaption(ui::Button* button, const std::string& caption) {
    const TextLook letters{.size = 38, .color = {220, 255, 153}, .outline = Color3B{22, 135, 3}};
    // The button has a sprite for each of its looks, and the caption must be on each, or it would
    // vanish when the look changes. Entries may be null.
    for (Sprite* look : button->GetBtnSpritePointer()) {
        if (!look) continue;
        // OnRefresh comes here again after purchases, so the former label is taken off by its
        // name; otherwise captions would pile up.
        look->removeChildByName("text");
        look->setCascadeOpacityEnabled(true);
        Label* label = AddText(look, caption, letters, MiddleOf(*look));
        label->setScale(0.8f);
        label->setName("text");
    }
}

}  // namespace

void VK_FeatureGiftPackages::NextFrameOnEnter(Ref*) {
    constexpr int kClockTimer = 100, kPurposeText = 145, kRulesButtonText = 147;
    const ActConfInfo* activity = Logic().GetActConfInfo(kActFeatureCard);
    // Without a configuration, an empty one replaces whatever the model held. It has to be set
    // before AddTitle, which already reads the end time from it.
    CardGifts().m_ActConfInfo = activity ? *activity : ActConfInfo();

    auto* back = AddSkeleton(m_pRoot, kCardSkeleton, {"cx_d", "idle_d"});
    auto* middle = AddSkeleton(m_pRoot, kCardSkeleton, {"cx_m", "idle_m"});
    auto* front = AddSkeleton(m_pRoot, kCardSkeleton, {"cx_u", "idle_u"});
    AttachToSlot(back, "frame_bg", CreateFrame("VK_featurecard_bg_jb.png"));
    AddTitle(front);
    // Packages were gathered a frame earlier, and the model's list may have changed since.
    // AddPackage reads both lists with one index, so the shorter counts: 3 packages and 2 gifts
    // leave 2. Cutting the vector also drops entries that would never get a button.
    const int packages = static_cast<int>(std::min(m_vcPackage.size(), CardGifts().m_vcGiftInfo.size()));
    m_vcPackage.resize(packages);
    for (int i = 0; i < packages; ++i) {
        // Slots and pictures count from 1, packages from 0.
        AttachToSlot(middle, FormatText("frame_%d", i + 1),
                     CreateFrame(FormatText("VK_featurecard_bg_%d.png", i + 1)));
        AddPackage(front, i);
    }
    ui::Button* rules =
        CreateButton("VK_featurecard_btn_r.png", "pBtnRule", [this](Ref* sender) { OnBtnRule(sender); });
    ComMethod::AddBtnExtraTTF(rules, ActivityText(kRulesButtonText), 22, kCaptionPlain);
    AttachToSlot(front, "text_4",
                 CreateRow({CreateText(ActivityText(kPurposeText), {.size = 22}), rules}, 10));
    PutAt(m_pRoot, CreateButton(kCardCross, "pBtnClose", [this](Ref* sender) { OnBtnClose(sender); }),
          {IsUpright() ? 500.0f : 590.0f, 251});
    // Ticks once a second into OnTimer, which renews the time left and closes the offer at its
    // end.
    SetTimer(kClockTimer, 1);

    UserDefault* settings = UserDefault::getInstance();
    // The key holds the user, so each account on the device is shown the rules once by itself. The
    // null sender keeps that opening silent.
    if (const std::string seen = ForUser("firstshow_feature_card_gift_%d"); !settings->getBoolForKey(seen)) {
        settings->setBoolForKey(seen, true);
        settings->flush();
        OnBtnRule(nullptr);
    }
    // The buy buttons and the labels for what is left were created without text; this fills them,
    // and so must follow the loop over the packages.
    OnRefresh();
    // Points out the third package after a second. With fewer than three, OnBtnTips returns
    // without showing anything.
    RunLater(this, 1, [this] { OnBtnTips(2); });
    ComMethod::enableCascadeOpacityRecursively(this);
}

void VK_FeatureGiftPackages::AddTitle(ExSkeletonAnimation* front) {
    AttachToSlot(front, "title", CreateFrame("VK_featurecard_bt.png"));
    // The label has to exist before ShowTimeLeft is called below.
    m_pTimeLabel = AttachToSlot(front, "title", CreateText({}, {.size = 30}));
    m_pTimeLabel->setPosition(-20, -20);
    m_pTimeLabel->setRotation(-9);
    ShowTimeLeft();
}

void VK_FeatureGiftPackages::ShowTimeLeft() {
    constexpr int kTimeLeftText = 154;
    // The time left turns negative once the end has passed, and the clock then stands at zero
    // until OnTimer closes the window.
    m_pTimeLabel->setString(
        FormatText(ActivityText(kTimeLeftText), ComMethod::GetNewClockString(std::max(SecondsLeft(), 0))));
}

void VK_FeatureGiftPackages::AddPackage(ExSkeletonAnimation* front, int index) {
    const FeatureCardGiftInfo& gift = CardGifts().m_vcGiftInfo[index];
    const auto numbered = [index](const char* name) { return FormatText(name, index + 1); };
    AttachToSlot(front, numbered("icon_%d"), CreateCard(gift));
    // A count of 0 or less gets no "x" label, and the slot stays empty.
    if (gift.iCardNum > 0) {
        AttachToSlot(
            front, numbered("num_%d"),
            CreateText(FormatText("x%d", gift.iCardNum), {.size = 36, .color = kPackageLooks[index].count}));
    }
    AttachToSlot(front, numbered("i_%d"),
                 CreateButton(numbered("VK_featurecard_btn_xq%d.png"), numbered("pBtnTips%d"),
                              [this, index] { OnBtnTips(index); }));
    AttachToSlot(front, numbered("sum_%d"), CreateWorth(ToInt64(gift.szTotalValue)));

    // The reference stays good because the vector got its final size before the loop. The button's
    // tag carries the index back to onBtnConfirm, and OnRefresh finds the mask by the name
    // "pMask".
    Package& package = m_vcPackage[index];
    package.button = AttachToSlot(front, numbered("btn_%d"),
                                  CreateButton("VK_featurecard_btn_g.png", numbered("pBtnBuy%d"),
                                               [this](Ref* sender) { onBtnConfirm(sender); }));
    package.button->setTag(index);
    AddFrame(package.button, "VK_featurecard_btn_g_zz.png", MiddleOf(*package.button), {.name = "pMask"});
    package.left = AttachToSlot(front, numbered("text_%d"), CreateText({}, {.size = 32}));
    package.left->setName("pLbBuyLimit");
    if (gift.iAddPercent > 0) AddRibbon(index, gift.iAddPercent);
}

void VK_FeatureGiftPackages::AddRibbon(int index, int percent) {
    constexpr int kExtraText = 156;
    const PackageLook& look = kPackageLooks[index];
    // The ribbon has a skeleton of its own on the root, so packages without extra percent simply
    // have none.
    auto* ribbon = AddSkeleton(m_pRoot, kCardSkeleton, {look.ribbonComes, look.ribbonStays});
    Node* lines = AttachToSlot(ribbon, FormatText("tips_%d_text", index + 1), Node::create());
    lines->setRotation(-17);
    TextLook letters{.size = 30, .color = {255, 249, 151}, .outline = look.ribbonOutline};
    AddText(lines, ActivityText(kExtraText), letters, {0, 28});
    letters.size = 41;
    AddText(lines, FormatText("%d%%", percent), letters, {0, -7});
}

void VK_FeatureGiftPackages::OnRefresh() {
    constexpr int kSoldOutText = 153, kLeftText = 152;
    // Award callbacks lead here as well, possibly when the window is no longer on the running
    // scene.
    if (!isRunning()) return;
    const std::vector<FeatureCardGiftInfo>& gifts = CardGifts().m_vcGiftInfo;
    for (size_t i = 0; i < std::min(m_vcPackage.size(), gifts.size()); ++i) {
        const Package& package = m_vcPackage[i];
        // Widened before subtracting, so the difference can't overflow an int. With a limit of 3
        // and 1 bought, 2 are left and the price shows; with 3 bought, 0 are left, so the button
        // is disabled, masked and captioned as sold out.
        const int64_t left = int64_t{gifts[i].iBuyLimit} - gifts[i].iBuyNum;
        SetBuyCaption(package.button, left < 1 ? ActivityText(kSoldOutText) : ShopPriceText(package.item));
        package.button->setEnabled(left > 0);
        package.button->child("pMask")->setVisible(left < 1);
        package.left->setString(FormatText(ActivityText(kLeftText), left));
    }
}

void VK_FeatureGiftPackages::OnBtnTips(int package) {
    constexpr int kForGameAndBetText = 151;
    // The text comes from the model's list and the position from the look table, so the index must
    // fit the present gifts as well as the packages.
    if (package >= std::ssize(m_vcPackage) || package >= std::ssize(CardGifts().m_vcGiftInfo)) return;
    PlayWindowSound(false);
    ShowTimedTip(m_pRoot, {.name = "BtnTips",
                           .text = AboutCard(kForGameAndBetText, CardGifts().m_vcGiftInfo[package]),
                           .look = {.fontSize = 22, .color = {255, 248, 70}, .arrow = 160},
                           .place = kPackageLooks[package].tip,
                           .seconds = 2});
}
