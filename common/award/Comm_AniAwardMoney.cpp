/*
 * Shows one reward in a pop-up whose looks come from a table: the kind number picks a row, and the
 * row sets picture, number format, buttons, strip and closing by timer. The init calls just store
 * values, so they have to come before Build, which turns them into nodes and lets buttons and
 * strip follow a moment later. Taps and the timer end in OnBtnConfirm or OnBtnConfirm2, which tell
 * a callback or the host. New levels, relief and gifts from friends leave this path in places. The
 * static functions at the end make pictures and numbers of rewards without a window.
 */
#include "common/award/Comm_AniAwardMoney.h"

#include "common/BaseText.h"
#include "common/ComMethod.h"
#include "common/LobbyTexts.h"
#include "common/PointingHand.h"
#include "common/award/AwardBurst.h"
#include "common/award/AwardKind.h"
#include "common/hooks/ItemHooks.h"
#include "common/hooks/PlayerHooks.h"
#include "common/pieces/Skeletons.h"
#include "framework/FormatText.h"
#include "framework/RunLater.h"

namespace {

// What falls out of the sky.
enum Prize { kVoucherPrize = 301, kCoinPrize = 310, kPhoneMoney = 313, kPhoneCard = 314 };

// A strip that shows at once lies at kTipsZOrder, 9, so it covers the bursts and the hand covers
// both.
constexpr int kBurstZOrder = 2, kHandZOrder = 100;
constexpr float kClosesAfter = 3;  // seconds
constexpr float kVoucherScale = 0.9f;
constexpr const char* kCoinsPicture = "XK_hy_gdts_jb.png";

// 15000 with `allDigits` is "15000"; without it GetMonyString chooses the short form.
std::string AmountText(int64_t amount, bool allDigits) {
    return allDigits ? std::to_string(amount) : ComMethod::GetMonyString(amount);
}

// By PrizeIcon.
std::string IconFrame(int icon) {
    // The icon number is the index, so the order must not change and new pictures go to the end.
    // Places 1 to 3 are null, and no std::string can be made from null: an icon with such a number
    // has to be answered by the switch before the lookup.
    constexpr const char* kFrames[] = {kCoinsPicture,
                                       nullptr,
                                       nullptr,
                                       nullptr,
                                       "VK_spin_icon_roulette_5.png",
                                       "VK_spin_icon_roulette_6.png",
                                       "VK_spin_icon_roulette_7.png",
                                       "VK_qd_prop_diamond.png",
                                       "VK_lc_shop_icon_star_big.png",
                                       "VK_prop_01.png",
                                       "VK_prop_05.png",
                                       "VK_shop_dig_c1.png",
                                       "VK_shop_dig_c2.png",
                                       "VK_shop_dig_c3.png",
                                       "VK_prop_401.png",
                                       "YD_zp_icon.png",
                                       "HDXB_zy_txk.png",
                                       "VK_fish_hhp.png",
                                       "VK_icon_money_hfcard_RS100.png",
                                       "VK_icon_money_ewallet_RS100.png"};
    // These names are asked for on every call, so the picture follows whatever ItemHooks returns
    // at that time.
    switch (icon) {
        case kPrizeTickets:
        case kPrizeTicketsInHalves: return ItemHooks::cardIcon(kCardTickets);
        case kPrizeActivityCoins: return ItemHooks::activityCoinIcon(kActivityCoinInBurst);
        case kPrizeHeadCard: return ItemHooks::cardIcon(kCardNewHead);
        case kPrizeNameCard: return ItemHooks::cardIcon(kCardNewName);
        default: break;
    }
    // The icon is a plain int that callers pass in. The table has 20 entries, so 0 to 19 pass and
    // -1 gets the picture for unknown things.
    if (icon < 0 || icon >= static_cast<int>(std::size(kFrames))) return "XK_icon_unknown.png";
    return kFrames[icon];
}

}  // namespace

// --- kinds

// What is special about an award. Most have coins, a button to confirm, and no text.
struct Comm_AniAwardMoney::Kind {
    // Several numbers can share a row; FindKind looks through all of them.
    std::vector<int> kinds;
    int icon = kPrizeCoins;
    int chargedIcon = -1;         // of the second amount; -1: there is none
    // Counts for the first amount in the burst; the second one and the text on the strip use the
    // short form regardless.
    bool showsAllDigits = false;  // else the short amount
    int caption = kCaptionOk;     // of the button; 0: there is none
    int secondCaption = 0;
    bool closesAlone = false;
    // A line below the reward, on a strip.
    const TextTable* texts = nullptr;
    // Index into `texts`, without meaning while that is null.
    int line = 0;
    bool lineHasAmount = false;  // a placeholder for it
    Size tipsSize = {773, 46};
    float tipsY = -150;
    bool showsTipsAtOnce = false;
    // Lets ShowOther put a pointing hand at the first button, provided that PlayerHooks::needsHand
    // agrees.
    bool helpsNewPlayers = false;
};

// Returns the first row that lists the number, or kOther with all defaults: coins, a button to
// confirm, no strip. Both are static, so the reference stays valid for as long as the program
// runs, and Build's delayed call depends on that.
const Comm_AniAwardMoney::Kind& Comm_AniAwardMoney::FindKind(int kind) {
    constexpr int kTakeCaption = 53;
    constexpr int kFirstLoginText = 66, kTicketsText = 394, kGotAsMuchText = 135, kCreditText = 151;
    // Rows keep the address of a text table, not its texts. The line is looked up when a window is
    // built, while the rows themselves are made once, on the first call.
    const TextTable* const game = &VK_QvGameText::g_szGameText;
    const TextTable* const base = &g_szBaseText;
    static const Kind kKinds[] = {
        {.kinds = {2}, .helpsNewPlayers = true},
        {.kinds = {kAwardThanks, kAwardSharedWin, 21}, .caption = 0, .closesAlone = true},
        {.kinds = {kAwardFirstLogin},
         .texts = game,
         .line = kFirstLoginText,
         .tipsSize = {650, 50},
         .tipsY = -142,
         .showsTipsAtOnce = true,
         .helpsNewPlayers = true},
        {.kinds = {kAwardInvited},
         .texts = game,
         .line = kTextInvitedBy,
         .tipsSize = {650, 50},
         .showsTipsAtOnce = true},
        {.kinds = {kAwardTickets},
         .icon = kPrizeTickets,
         .showsAllDigits = true,
         .caption = 0,
         .closesAlone = true},
        {.kinds = {kAwardActivityCoins, kAwardSharedActivityCoins},
         .icon = kPrizeActivityCoins,
         .caption = 0,
         .closesAlone = true},
        {.kinds = {18},
         .icon = kPrizeTickets,
         .showsAllDigits = true,
         .texts = game,
         .line = kTicketsText,
         .tipsSize = {}},
        {.kinds = {19, kAwardPiggyBank}, .closesAlone = true},
        {.kinds = {20}, .icon = kPrizeTickets, .closesAlone = true},
        {.kinds = {kAwardFirstCharge}, .texts = base, .line = kLineThanksForBuying},
        {.kinds = {kAwardFirstChargeWithActivityCoins},
         .chargedIcon = kPrizeActivityCoins,
         .texts = base,
         .line = kLineThanksForBuying},
        {.kinds = {28}, .chargedIcon = kPrizeStars},
        {.kinds = {kAwardAd}, .texts = base, .line = kGotAsMuchText, .lineHasAmount = true},
        {.kinds = {kAwardCoinBoxes}, .icon = kPrizeCoinBox},
        {.kinds = {kAwardUnionBox}, .icon = kPrizeUnionBox},
        {.kinds = {kAwardShovels1}, .icon = kPrizeShovel1},
        {.kinds = {kAwardShovels2}, .icon = kPrizeShovel2},
        {.kinds = {kAwardShovels3}, .icon = kPrizeShovel3},
        {.kinds = {kAwardTaskWheelTickets}, .icon = kPrizeTickets, .showsAllDigits = true},
        {.kinds = {kAwardPhoneCredit},
         .icon = kPrizePhoneCredit,
         .showsAllDigits = true,
         .caption = kTakeCaption,
         .secondCaption = kCaptionCollect,
         .texts = base,
         .line = kCreditText,
         .lineHasAmount = true},
        {.kinds = {kAwardWallet},
         .icon = kPrizeWallet,
         .showsAllDigits = true,
         .caption = kTakeCaption,
         .secondCaption = kCaptionCollect,
         .texts = base,
         .line = kCreditText,
         .lineHasAmount = true},
        {.kinds = {kAwardRoulette3}, .icon = kPrizeRoulette3},
        {.kinds = {kAwardRoulette2}, .icon = kPrizeRoulette2},
        {.kinds = {kAwardRoulette1}, .icon = kPrizeRoulette1},
        {.kinds = {kAwardHeadCard}, .icon = kPrizeHeadCard, .secondCaption = kCaptionGo},
        {.kinds = {kAwardNameCard}, .icon = kPrizeNameCard, .secondCaption = kCaptionGo},
    };
    static const Kind kOther;
    const auto* found = std::find_if(std::begin(kKinds), std::end(kKinds), [kind](const Kind& row) {
        return std::find(row.kinds.begin(), row.kinds.end(), kind) != row.kinds.end();
    });
    return found == std::end(kKinds) ? kOther : *found;
}

// The second amount becomes 0. Whether a second burst appears depends on the row's chargedIcon
// alone, so kinds that have one should come through initAnidChargeMoney.
void Comm_AniAwardMoney::initAnidAwardMoney(int kind, int64_t amount, IGameBaseCallBack* callBack) {
    initAnidChargeMoney(kind, amount, 0, callBack);
}

// Stores and shows nothing. The kind has to be known before Build, which bases every choice on it.
void Comm_AniAwardMoney::initAnidChargeMoney(int kind, int64_t amount, int64_t chargedAmount,
                                             IGameBaseCallBack* callBack) {
    m_iKind = kind;
    m_llAmount = amount;
    m_llChargedAmount = chargedAmount;
    m_pCallBack = callBack;
}

// --- building

void Comm_AniAwardMoney::Build() {
    // Held from here until ReportAndClose lets go of it. It comes before the first branch so that
    // a new level holds it too.
    m_prize.emplace();
    // A new level has its own animation and uses neither the table nor plate and buttons.
    if (m_iKind == kAwardLevel) return ShowNewLevel();
    const Kind& kind = FindKind(m_iKind);
    // The list sets the height of the buttons itself, since that depends on how many names there
    // are.
    if (m_iKind == kAwardFromFriends) {
        AddNameList();
    } else {
        DropIn(AddPanel(219, m_iKind == kAwardRelief ? "VK_tybj_bt_jjj.png" : "VK_tybj_bt.png"));
        AddButtons(kind, -225);
    }
    AddKindTips(kind);
    AddBursts(kind);
    PlaySound();
    // Buttons and strip are hidden until this runs. Capturing `kind` by reference is fine because
    // FindKind hands out static rows.
    RunLater(this, 0.133f, [this, &kind] { ShowOther(kind.helpsNewPlayers); });
    // Some of these kinds have a button as well. Whichever comes first, tap or timer, wins: Finish
    // ignores the later call.
    if (kind.closesAlone) RunLater(this, kClosesAfter, [this] { OnBtnConfirm(); });
}

void Comm_AniAwardMoney::AddButtons(const Kind& kind, float y) {
    // Two buttons stand at -150 and 150, a single one to confirm at 0.
    const float aside = kind.secondCaption ? 150 : 0;
    // Comes before the second button, as ShowOther points its hand at the first entry of
    // m_vcButtons.
    if (kind.caption) AddButton(ButtonColor::Green, kind.caption, {-aside, y}, [this] { OnBtnConfirm(); });
    if (!kind.secondCaption) return;
    AddButton(ButtonColor::Yellow, kind.secondCaption, {aside, y}, [this] { OnBtnConfirm2(); });
}

void Comm_AniAwardMoney::AddNameList() {
    constexpr float kWidth = 850, kRowHeight = 40, kMostRows = 3.5f;
    const auto count = static_cast<float>(m_vcUserName.size());
    // Without names there is no strip, and the buttons stand where other kinds have them.
    if (count == 0) return AddButtons(FindKind(m_iKind), -225);
    // Up to three names fit in full: 2 give 80, 3 give 120. From 4 on it is 3.5 rows, 140, and the
    // half row shows that the list scrolls.
    const float height = kRowHeight * (count <= 3 ? count : kMostRows);

    auto* list = ui::ListView::create();
    list->setBounceEnabled(true);
    list->setScrollBarEnabled(false);
    list->setContentSize({kWidth, height});
    list->setAnchorPoint({0.5f, 0.5f});
    for (const std::string& name : m_vcUserName) {
        auto* label = Label::createWithSystemFont(name, "Arial", 28);
        label->setColor({239, 203, 128});
        label->setPosition(kWidth / 2, kRowHeight / 2);
        // ListView takes only widgets as items and a Label isn't one, so each name gets a widget
        // around it.
        auto* row = ui::Widget::create();
        row->setContentSize({kWidth, kRowHeight});
        row->addChild(label);
        list->pushBackCustomItem(row);
    }
    // The list keeps its upper edge at -120 and grows downwards; the buttons stay 60 below its
    // lower edge. 2 names: centre at -160, strip 100 high, buttons at -260. 4 names: centre at
    // -190, strip 160 high, buttons at -320.
    AddTips(-120 - height / 2, {kWidth, height + 20}, list);
    AddButtons(FindKind(m_iKind), -180 - height);
}

void Comm_AniAwardMoney::AddKindTips(const Kind& kind) {
    const std::string amount = ComMethod::GetMonyString(m_llAmount);
    // Has to come before the check of `texts`: this line is put together here from three labels,
    // so that the amount stands between two texts, and doesn't come from the row.
    if (m_iKind == kAwardRelief) {
        constexpr int kBeforeAmount = 15, kAfterAmount = 16;
        const TextTable& texts = VK_QvGameText::g_szGameText;
        Node* row = Node::create();
        std::vector<Node*> labels;
        for (const std::string& text : {texts[kBeforeAmount], amount, texts[kAfterAmount]}) {
            Label* label = CreateTipsText(text);
            // The label is added to `labels` only afterwards, so the list is empty just for the
            // first one, which alone gets the first colour.
            label->setColor(labels.empty() ? Color3B{255, 232, 121} : Color3B{255, 218, 89});
            labels.push_back(label);
            row->addChild(label);
        }
        ComMethod::BePlacedInTheMid2(labels, {});
        return AddTips(kind.tipsY, kind.tipsSize, row);
    }
    if (!kind.texts) return;
    std::string line = (*kind.texts)[kind.line];
    // The placeholder of this text takes the inviter's id, not an amount.
    if (m_iKind == kAwardInvited) line = FormatText(line, PlayerHooks::inviterId());
    if (kind.lineHasAmount) line = FormatText(line, amount);
    // AddTips keeps the strip hidden until FadeInTips. The other way, adding it directly, has it
    // visible from the start.
    if (!kind.showsTipsAtOnce) return AddTips(kind.tipsY, kind.tipsSize, CreateTipsText(line));
    addChild(CreateTips(kind.tipsY, kind.tipsSize, CreateTipsText(line)), kTipsZOrder);
}

void Comm_AniAwardMoney::AddBursts(const Kind& kind) {
    const auto add = [this](int icon, const std::string& amount, float x) {
        Node* burst = CreateRewardAniByType(icon, CreateAwardAmount(amount));
        burst->setPositionX(x);
        addChild(burst, kBurstZOrder);
    };
    // -1 means no second reward. The test is for below 0 because 0 is an icon too, the first in
    // IconFrame. One burst lies at 0, two lie at -150 and 150.
    const float aside = kind.chargedIcon < 0 ? 0 : 150;
    add(kind.icon, AmountText(m_llAmount, kind.showsAllDigits), -aside);
    if (aside > 0) add(kind.chargedIcon, AmountText(m_llChargedAmount, false), aside);
}

void Comm_AniAwardMoney::ShowNewLevel() {
    // Called twice, for two skeletons from the same files. Both have z-order 10, so the one added
    // later is drawn above the other.
    const auto create = [this] {
        auto* skeleton = ExSkeletonAnimation::createWithBinaryFile("vorn_levelup_EFF_universal.skel",
                                                                   "vorn_levelup_EFF_universal.atlas");
        addChild(skeleton, 10);
        return skeleton;
    };
    // The level comes from PlayerHooks at this moment; m_llAmount holds the coins that go with it.
    auto* level =
        Label::createWithBMFont("vorn_dengjitishen_shuz_num.fnt", std::to_string(PlayerHooks::level()));
    level->setAdditionalKerning(-4);
    level->setPosition(0, -3);
    Label* amount = CreateAwardAmount(AmountText(m_llAmount, false));
    amount->setPosition(15, 2);

    ExSkeletonAnimation* below = create();
    // The numbers are tied to slots of the lower skeleton, so they move with its animation and the
    // upper one can pass over them.
    AttachToSlot(below, "dengji", level);
    AttachToSlot(below, "jinbishu", amount);
    PlayMotion(below, {"down_cx", "down_loop"});
    create()->setAnimation(0, "up_cx", false);
    // No button is added for a new level, so it's the timer that confirms.
    RunLater(this, kClosesAfter, [this] { OnBtnConfirm(); });
}

void Comm_AniAwardMoney::ShowOther(bool withHand) {
    BounceInButtons();
    FadeInTips();
    // Kinds with caption 0 have no button. The check for that also guards the access to the first
    // one below.
    if (!withHand || m_vcButtons.empty() || !PlayerHooks::needsHand()) return;
    auto* hand = Sprite::create("vorn_lb_shou.png");
    hand->setName("SprHandle");
    addChild(PointAt(hand, m_vcButtons[0]->getPosition() + Vec2{40, -40}), kHandZOrder);
}

// --- answers

void Comm_AniAwardMoney::ReportAndClose(const std::function<void()>& report, bool fadesOut) {
    // Before Finish, because the report runs in there and the prize must not be held any longer by
    // then. A second tap gets here again, but resetting an empty optional does nothing.
    m_prize.reset();
    Finish(report, fadesOut);
}

// The order of the checks matters. The piggy bank goes first and merely has the host refresh the
// money, even if m_funcConfirm is set. Otherwise m_funcConfirm gets kind and amount, and only
// without it does the host hear of the award.
void Comm_AniAwardMoney::OnBtnConfirm() {
    if (m_iKind == kAwardPiggyBank) {
        ReportAndClose([this] { m_pCallBack.Call(&IGameBaseCallBack::CallBackRefreshMoney, 0); });
    } else if (m_funcConfirm) {
        ReportAndClose([this] { m_funcConfirm(m_iKind, m_llAmount); }, true);
    } else {
        ReportAndClose(
            [this] { m_pCallBack.Call(&IGameBaseCallBack::CallBackGetAward, m_iKind, m_llAmount); });
    }
}

void Comm_AniAwardMoney::OnBtnConfirm2() {
    // These two don't go through Finish: the window stays, m_prize stays held, and the button to
    // confirm still works afterwards.
    if (m_iKind == kAwardPhoneCredit || m_iKind == kAwardWallet) {
        if (m_funcSecondBtn) m_funcSecondBtn(m_iKind, m_llAmount);
        return;
    }
    // m_funcGoBtn is tested inside the report, so the window closes even if nobody has set it.
    ReportAndClose([this] {
        if (m_funcGoBtn) m_funcGoBtn(nullptr);
    });
}

// --- looks of rewards

Node* Comm_AniAwardMoney::CreateRewardAniByType(int icon, Node* amount, const Vec2& place) {
    auto* picture = Sprite::createWithSpriteFrameName(IconFrame(icon));
    // Scales the picture alone, so the amount below keeps its size.
    if (icon == kPrizeTickets || icon == kPrizeTicketsInHalves) picture->setScale(kVoucherScale);
    if (amount) amount->setPosition(place);
    return CreateAwardBurst(picture, amount);
}

// Puts plate and bursts under one node, for use without this window. Tickets in halves become two
// bursts with half the amount each: 10 gives 5 at -150 and 5 at 150.
Node* Comm_AniAwardMoney::CreateTaskRewardAniNode(int icon, int64_t amount) {
    Node* reward = Node::create();
    Sprite* panel = CreatePanel(219);
    DropIn(panel);
    // Above the bursts, which are added with z-order 0.
    reward->addChild(panel, 10);
    if (icon != kPrizeTicketsInHalves) {
        reward->addChild(
            CreateRewardAniByType(icon, CreateAwardAmount(AmountText(amount, icon == kPrizeTickets))));
        return reward;
    }
    for (const float x : {-150.0f, 150.0f}) {
        Node* burst = CreateRewardAniByType(kPrizeTickets, CreateAwardAmount(AmountText(amount / 2, false)));
        burst->setPositionX(x);
        reward->addChild(burst);
    }
    return reward;
}

// Vouchers have one picture for any amount. Phone money and cards need an exact match in the
// table, and whatever is left gets the coins.
Node* Comm_AniAwardMoney::CreateRewardIcon(int prize, int64_t amount) {
    if (prize == kVoucherPrize) {
        auto* picture = Sprite::createWithSpriteFrameName(IconFrame(kPrizeTickets));
        picture->setScale(kVoucherScale);
        Node* holder = Node::create();  // for the scale that callers give it
        // A Node doesn't pass its opacity on by default; with this, fading the holder fades the
        // picture too.
        holder->setCascadeOpacityEnabled(true);
        holder->addChild(picture);
        return holder;
    }
    struct Picture {
        int prize;
        int64_t amount;
        const char* frame;
    };
    constexpr Picture kPictures[] = {{kPhoneMoney, 15000, "VK_icon_hf_bj15000.png"},
                                     {kPhoneMoney, 10000, "VK_icon_hf_bj10000.png"},
                                     {kPhoneCard, 20, "XK_hy_gdts_20tmcard.png"},
                                     {kPhoneCard, 50, "XK_hy_gdts_50tmcard.png"}};
    for (const Picture& picture : kPictures) {
        // Prize and amount must both match: 313 with 10000 has a picture of its own, 313 with
        // 12000 ends up with the coins.
        if (picture.prize != prize || picture.amount != amount) continue;
        // Null if the sheet with this frame isn't loaded. The loop then goes on and the coins
        // below take its place.
        SpriteFrame* frame = SpriteFrameCache::getInstance()->getSpriteFrameByName(picture.frame);
        if (frame) return Sprite::createWithSpriteFrame(frame);
    }
    return Sprite::createWithSpriteFrameName(kCoinsPicture);
}

// Vouchers show all digits and coins the short amount. Phone prizes put the amount between two
// word pictures. For any other prize the row stays empty, and callers get a node without children,
// not null.
Node* Comm_AniAwardMoney::CreateRewardNum(int prize, int64_t amount) {
    Node* reward = Node::create();
    reward->setCascadeOpacityEnabled(true);
    std::vector<Node*> row;
    if (prize == kVoucherPrize || prize == kCoinPrize) {
        row = {CreateAwardAmount(AmountText(amount, prize == kVoucherPrize))};
    } else if (prize == kPhoneMoney || prize == kPhoneCard) {
        const char* unit = prize == kPhoneMoney ? "XK_hy_word_phone.png" : "XK_hy_word_tm.png";
        row = {Sprite::createWithSpriteFrameName(unit), CreateAwardAmount(AmountText(amount, true)),
               Sprite::createWithSpriteFrameName("XK_hy_word_thb.png")};
    }
    for (Node* part : row) reward->addChild(part);
    ComMethod::BePlacedInTheMid(row, {});
    return reward;
}
