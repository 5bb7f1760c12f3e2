/*
 * Turns awards into pictures with amounts, for the islands and for the title. AddRewardInfoByConf
 * reads the awards from a text, draws each as a free-spin card or as an icon with a number, and
 * places it by GetRewardItemPos. One table links the props that have their own art here to an icon
 * and a burst; others get their picture from ItemTable. The place decides sizes and positions
 * throughout, so a new place needs an entry in each list that is indexed by it.
 */
#include "lobby/gifts/island/IslandAwards.h"

#include "common/MoneyText.h"
#include "common/PropId.h"
#include "common/hooks/ItemHooks.h"
#include "common/pieces/Pieces.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/models/VK_QvIslandModel.h"
#include "lobby/main/Avatars.h"
#include "lobby/shop/items/ItemTable.h"

namespace {

constexpr int kHeadFrameProp = 117;

struct IslandProp {
    int id;
    const char* icon;  // tickets have that of the player's country
    PrizeIcon burst;
};
// A prop that is missing here still gets a picture from ItemTable, but then counts as general in
// CrreteslandRewardItemNode, which changes its scale and how its amount is written.
constexpr IslandProp kIslandProps[] = {
    {kPropCoins, "XK_hy_gdts_jb.png", kPrizeCoins},
    {kPropLottery, nullptr, kPrizeTickets},
    {kPropDiamonds, "VK_qd_prop_diamond.png", kPrizeDiamonds},
    {kPropTalisman, "YD_zp_icon.png", kPrizeTalisman},
    {kHeadFrameProp, "HDXB_zy_txk.png", kPrizeHeadFrame},
    {kPropSpinSkin, "VK_prop_401.png", kPrizeSpinSkin},
    {kPropCannon, "VK_fish_hhp.png", kPrizeCannon},
    {kPropUnionBox, "VK_prop_05.png", kPrizeUnionBox},
    {kPropRoulette1, "VK_spin_icon_roulette_7.png", kPrizeRoulette1},
    {kPropRoulette2, "VK_spin_icon_roulette_6.png", kPrizeRoulette2},
    {kPropRoulette3, "VK_spin_icon_roulette_5.png", kPrizeRoulette3},
};

const IslandProp* FindIslandProp(int id) {
    const auto found = std::ranges::find(kIslandProps, id, &IslandProp::id);
    return found == std::end(kIslandProps) ? nullptr : found;
}

// Null without one.
Sprite* CreateIslandIcon(int prop) {
    const IslandProp* known = FindIslandProp(prop);
    if (!known) return ItemTable::CreatePicture(prop);
    return CreateFrameIfLoaded(known->icon ? known->icon
                                           : VK_LogicLayer::GetFileNameByIconType(kCardTickets));
}

// Three or more on an ordinary island shrink by a fifth to fit: coins go from 0.7 to 0.56, a
// talisman from 0.8 to 0.64. The title has scales of its own, so a cannon is 1 on an island but
// 0.8 there.
float IconScale(int prop, bool isGeneral, int count, IslandAwardPlace place) {
    if (place == kInTitle) return prop == kPropCoins ? 0.45f : isGeneral ? 0.5f : 0.8f;
    const bool isWhole = prop == kPropCannon || (prop == kPropSpinSkin && place == kOnLastIsland);
    const float scale = prop == kPropCoins ? 0.7f : isWhole ? 1 : 0.8f;
    return place == kOnIsland && count >= 3 ? scale * 0.8f : scale;
}

Label* CreateIslandNumber(const std::string& text) {
    return CreateDigits("HDXB_xd_num.fnt", text, {.kerning = -18});
}

Node* CreateIslandGroup() {
    Node* node = Node::create();
    // Nodes don't hand opacity and colour down by default. Without these two, fading or tinting
    // the group would leave its icon and label as they were.
    node->setCascadeOpacityEnabled(true);
    node->setCascadeColorEnabled(true);
    return node;
}

// A begun day counts from its first hour on.
int64_t DaysUntil(int64_t end) {
    constexpr int kDay = 86400, kHour = 3600;
    const int64_t left = std::max<int64_t>(Minus(end, VK_LogicLayer::GetServerTime()), 0);
    // With 90000 seconds left this is 2, since 3600 remain after the full day; with 89999 it is 1.
    // Under an hour, or past the end, gives 0.
    return left / kDay + (left % kDay >= kHour);
}

}  // namespace

void AddRewardInfoByConf(Node* node, const std::string& text, IslandAwardPlace place) {
    const std::vector<OneIslandAwardInfoDef> awards = VK_QvIslandModel::ReadAwards(text);
    const int count = static_cast<int>(awards.size());
    for (int i = 0; i < count; ++i) {
        const OneIslandAwardInfoDef& award = awards[i];
        // A free-spin prop without a game has no game icon to put on a card, so it is drawn like
        // any other prop.
        const bool isCard = VK_LogicLayer::IfFreeSpinProp(award.iPropID) && award.iGameID != 0;
        PutAt(node,
              isCard ? CrreteFreeSpinItemNode(award, false)
                     : CrreteslandRewardItemNode(award.iPropID, award.llNum, count, place),
              GetRewardItemPos(i, count, place));
    }
}

Vec2 GetRewardItemPos(int index, int count, IslandAwardPlace place) {
    struct Layout {
        float apart, y;  // of one or two
        Vec2 three[3];
    };
    // One row for each IslandAwardPlace, in the order of that enum.
    constexpr Layout kLayouts[] = {{100, 45, {{-68, 6}, {0, 52}, {57, 6}}},
                                   {160, 32, {{10, 101}, {-87, 1}, {76, -7}}},
                                   {128, 0, {{-128, 0}, {0, 8}, {128, 0}}}};
    const Layout& layout = kLayouts[place];
    if (count > 3) return {};
    if (count == 3) return layout.three[index];
    // Centred on 0. On an island two awards get -50 and 50, from 100 * (0 + 1 - 2) / 2 and 100 *
    // (2 + 1 - 2) / 2, and a single one gets 0.
    return {layout.apart * static_cast<float>(2 * index + 1 - count) / 2, layout.y};
}

Node* CrreteslandRewardItemNode(int prop, int64_t amount, int count, IslandAwardPlace place) {
    Sprite* icon = CreateIslandIcon(prop);
    // The head frame is general although the table has it. This has to be settled before the
    // unknown icon is put in, or a prop without any picture would count as general too.
    const bool isGeneral = prop == kHeadFrameProp || (icon && !FindIslandProp(prop));
    if (!icon) icon = CreateFrame("XK_icon_unknown.png");
    icon->setScale(IconScale(prop, isGeneral, count, place));

    const bool isInDays = isGeneral || prop == kPropSpinSkin || prop == kPropCannon;
    // An amount of 7 reads 7z for the props in days. Coins are shortened, and the rest are written
    // in digits.
    Label* label = CreateIslandNumber(isInDays ? FormatText("%lldz", amount)
                                               : Amount(amount, prop == kPropCoins ? kShort : kDigits));
    // Indexed by place. With three on an island the icons are smaller, so the number moves up from
    // -50 to -35.
    const float heights[] = {count <= 2 ? -50.0f : -35.0f, -33, -22};
    label->setPosition(-5, heights[place]);
    if (place == kInTitle) label->setScale(0.75f);

    Node* node = CreateIslandGroup();
    node->addChild(icon, 0, "pSprPropIco");
    node->addChild(label, 0, "pLabeLvNum");
    return node;
}

Node* CrreteFreeSpinItemNode(const OneIslandAwardInfoDef& award, bool isClaimed) {
    Node* card = CreateIslandGroup();
    AddFrame(card, "DJk_bq_bb.png");
    PutAt(card, CreateGameIcon(award.iGameID))->setScale(0.8f);
    AddFrame(card, "DJk_bq_fs.png", {62, 67}, {.scale = 0.55f});
    PutAt(card, CreateIslandNumber(FormatText("X%d", isClaimed ? 1 : award.iSubValue)), {-5, -90}, 11);

    AddFrame(card, "DJk_bq_bet_d.png", {83, -36}, {.z = 10, .anchor = kRight});
    AddDigits(card, "DJ_sz_num.fnt", FormatText("x%s", Amount(award.llBet, kShort)), {71, -36},
              {.scale = 0.6f, .anchor = kRight, .z = 11});

    Sprite* tag =
        AddStretched(card, "VK_bag_bg_prop_tag_time.png", {95, 36}, {-84, 94}, {.z = 11, .anchor = kTopLeft});
    // llNum changes its meaning with the claim: before it a number of days, after it an end time
    // in seconds, which DaysUntil turns into days left.
    AddText(tag, FormatText(ActivityText(kActTextDays), isClaimed ? DaysUntil(award.llNum) : award.llNum),
            {.size = 25, .color = {254, 238, 205}}, MiddleOf(*tag));
    return card;
}

PrizeIcon BurstIconOf(int prop) {
    const IslandProp* known = FindIslandProp(prop);
    // Props that are drawn from ItemTable have no burst of their own and share the unknown one.
    return known ? known->burst : kPrizeUnknown;
}
