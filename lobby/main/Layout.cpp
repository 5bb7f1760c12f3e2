// The lobby's screen. All of it is made in code; others find its nodes by their names.
#include "app/Dialogs.h"
#include "app/GameSceneBase.h"
#include "common/animation/SpineCache.h"
#include "common/hooks/ActivityCoinHooks.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "lobby/logic/DailyKeys.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/VK_QvBtnGameInfo.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/VK_QvLobbyMenu.h"
#include "lobby/main/hooks/FriendsHooks.h"
#include "lobby/main/hooks/NewsHooks.h"

namespace {

constexpr float kDesignWidth = 1280;

float ScreenWidth() { return 2 * ScreenMiddle().x; }

}  // namespace

void VK_QvLobbyLayer::addLobbyElement() {
    if (!m_pBackground) AddBackground();
    AddRankWidget();
    if (!m_pGameArea) AddGameList();
    if (!m_pPlayerPanel) ShowUserInfo();
    if (!m_pActivityColumn) {
        m_pActivityColumn = AddGroup(this, ScreenMiddle(), 3);
        OnRefreshActivityIcon();
        VK_LogicLayer::shareLogicLayer()->SendGetLobbyEventReq(this);
    }
    if (VK_LogicLayer::IFShowLobbyChat())
        AddPart(windows::kSmallChat, ScreenMiddle() + Vec2(-490, -205) - SideShift());
    if (!m_pBottomBar) AddBottomBar();
    if (!m_pMenuHolder) AddMenuHolder();
    ShowDots();
}

void VK_QvLobbyLayer::AddPart(const char* window, const Vec2& position, int z) {
    if (Node* part = OpenWindow(window, {}, z)) part->setPosition(position);
}

void VK_QvLobbyLayer::AddRankWidget() {
    constexpr int kBehindGames = 1;
    if (HasFlag(UserFlag::kRankings) && VK_LogicLayer::IFShowSlots())
        AddPart(windows::kRankWidget, ScreenMiddle() + Vec2(-571, 14) - SideShift(), kBehindGames);
}

void VK_QvLobbyLayer::AddBroadcastBar() {
    if (VK_LogicLayer::IFShowSlots() && !NewsHooks::broadcastBar()) OpenWindow(windows::kBroadcastBar, {}, 9);
}

void VK_QvLobbyLayer::AddBackground() {
    Sprite* background = Sprite::create(HasStoreAgent() ? "VK_lb_bg.jpg" : "VK_lb_bg2.jpg");
    background->setGlobalZOrder(-1);
    m_pBackground = PutAt(this, background, ScreenMiddle(), -1);
    if (SkeletonAnimation* dancer = SpineCache::GetInstance()->getSpine("eff_spine_VK_dt_js")) {
        dancer->setSkin("black");
        PlayMotion(dancer, {"idle1", "idle2"});
        PutAt(this, dancer, ScreenMiddle() + Vec2(-80, 0), 3);
    }
    AddText(this, "v" + VK_LogicLayer::m_LobbyInfo.szVersion, {20, {229, 136, 115}, kSystem, {1, 0}},
            ScreenMiddle() + Vec2(619, -245) + SideShift(), 11);
}

// Two rows of games, which a finger moves sideways. A banner stands before them if there is one.
void VK_QvLobbyLayer::AddGameList() {
    if (!m_pGameArea) m_pGameArea = AddGroup(this, ScreenMiddle(), 2);
    Node* area = m_pGameArea.get();
    CheckCanShowActivity();

    std::vector<GameInfo>& games = VK_LogicLayer::m_vcLobbyMainGameInfo;
    std::ranges::stable_sort(games, VK_QvBtnGameInfo::SortShowGameInfo);
    Node* banner = NewsHooks::hasBanner() ? Windows::Open(windows::kBanner, {.host = this}) : nullptr;
    const float step = ScreenWidth() > kDesignWidth ? 220 : 227, height = 490;
    const int columns = static_cast<int>(games.size() + 1) / 2;
    const float viewWidth = GameSceneBase::m_ptLOffset.x + 890;
    const float innerWidth = (banner ? 499 : 232) + step * static_cast<float>(columns - 1);

    ui::ScrollView* list = ui::ScrollView::create();
    list->setName("BtnItemViews");
    list->setDirection(ui::ScrollView::Direction::Horizontal);
    list->setContentSize({viewWidth, height});
    list->setInnerContainerSize({std::max(innerWidth, viewWidth), height});
    list->setBounceEnabled(true);
    list->setHorizontalOutOfBoundsLimits(40, 40);
    list->setScrollBarEnabled(false);
    list->setPosition({-248, -243});
    area->addChild(list);
    m_pGameList = list;
    AddListEdge(area);

    if (banner) AddListItem(banner, {127, 246});
    for (size_t i = 0; i < games.size(); ++i) {
        VK_QvBtnGameInfo* button = VK_QvBtnGameInfo::create();
        button->iniQvBtnGameInfo(games[i], this);
        AddListItem(button,
                    {(banner ? 383 : 116) + step * static_cast<float>(i / 2), i % 2 ? 129.0f : 356.0f});
    }
    if (m_fScollViewPosX < 0) list->setInnerContainerPosition({std::exchange(m_fScollViewPosX, 0), 0});
    RefreshItemsVisible(true);
    scheduleUpdate();
}

// What hides the games at the list's left end, and the arrow that leads back there.
void VK_QvLobbyLayer::AddListEdge(Node* area) {
    const std::string mask = HasStoreAgent() ? "VK_lb_bg_mask2.png" : "VK_lb_bg_mask.png";
    Sprite* edge =
        FileUtils::getInstance()->isFileExist(mask) ? Sprite::create(mask) : CreateFrameIfLoaded(mask);
    if (edge) PutAt(area, edge, {-264, 5});
    const Click scrollBack = [this](Ref* sender) { OnBtnViewLeft(sender); };
    m_pBtnLeft = PutAt(area, CreateButton("VK_lb_room_back.png", "pBtnLeft", scrollBack), {-280, 0});
    m_pBtnLeft->setVisible(false);
}

void VK_QvLobbyLayer::AddListItem(Node* item, const Vec2& position) {
    item->setPosition(position);
    m_pGameList->addChild(item);
    m_vcListItems.emplace_back(item);
}

// Hidden games aren't drawn.
void VK_QvLobbyLayer::RefreshItemsVisible(bool fillsAll) {
    constexpr float kMargin = 110, kArrowFrom = -100;
    if (!m_pGameList) return;
    const float scrolled = m_pGameList->getInnerContainerPosition().x;
    const float width = m_pGameList->getContentSize().width;
    bool mayFill = true;
    for (const WeakRef<Node>& item : m_vcListItems) {
        if (!item) continue;
        const float x = scrolled + item->getPosition().x;
        item->setVisible(x >= -kMargin && x <= width + kMargin);
        auto* game = mayFill && item->isVisible() ? dynamic_cast<VK_QvBtnGameInfo*>(item.get()) : nullptr;
        if (game && game->Fill()) mayFill = fillsAll;
    }
    if (!m_pBtnLeft) return;
    const bool shows = scrolled < kArrowFrom;
    if (shows && !m_pBtnLeft->isVisible()) {
        m_pBtnLeft->setOpacity(0);
        m_pBtnLeft->runAction(FadeIn::create(0.3f));
    }
    m_pBtnLeft->setVisible(shows);
}

void VK_QvLobbyLayer::OnBtnViewLeft(Ref*) {
    if (m_pGameList) m_pGameList->scrollToLeft(0.1f, true);
}

void VK_QvLobbyLayer::AddBottomBar() {
    Sprite* bar =
        AddFrame(this, "VK_lb_bottom_bg.png", ScreenMiddle() - Vec2(0, 360), {.z = 10, .anchor = {0.5f, 0}});
    m_pBottomBar = bar;

    struct Entry {
        const char* name;
        const char* picture;   // of the button, or what its skeleton shows as its text
        const char* skeleton;  // above the middle
        void (VK_QvLobbyLayer::*click)(Ref*);
        bool shown = true;
    };
    using Lobby = VK_QvLobbyLayer;
    const Entry entries[] = {
        {"pBtnEvent", "", "eff_spine_VK_lb_bottom_icon_event", &Lobby::OnBtnEvent},
        {"BtnShop", "VK_lb_bottom_icon_shop_end.png", "eff_spine_VK_lb_bottom_icon_shop", &Lobby::OnBtnShop},
        {"pBtnPackages", "VK_lb_bottom_icon_bag.png", "", &Lobby::OnBtnPackage},
        {"pBtnVip", "VK_lb_bottom_icon_vip.png", "", &Lobby::OnBtnVIP},
        {"pBtnUnion", "VK_lb_bottom_icon_gh.png", "", &Lobby::OnBtnUnion, HasFlag(UserFlag::kUnions)},
        {"pBtnShare", "VK_lb_bottom_icon_share.png", "", &Lobby::OnBtnShare},
        {"pBtnMail", "VK_lb_bottom_icon_inbox.png", "", &Lobby::OnBtnMail},
        {"pBtnChange", "VK_lb_bottom_icon_reward.png", "", &Lobby::OnBtnAwardChange,
         VK_LogicLayer::m_UserInfo.iUserCountryType == 1},
    };
    const Vec2 first = Vec2(203, 52) - SideShift();
    const float step = std::min((ScreenWidth() - kDesignWidth) / 9 + 125, 155.0f);
    float x = first.x;
    for (const Entry& entry : entries) {
        if (!entry.shown) continue;
        const auto click = [this, method = entry.click](Ref* sender) { (this->*method)(sender); };
        const bool isAlive = *entry.skeleton;
        ui::Button* button = isAlive ? CreateEmptyButton({130, 130}, entry.name, click)
                                     : CreateButton(entry.picture, entry.name, click);
        PutAt(bar, button, {x, isAlive ? first.y + 10 : first.y});
        if (SkeletonAnimation* icon = isAlive ? CreateLoopingSkeleton(entry.skeleton, "loop") : nullptr) {
            icon->attachNode("text", CreateFrameIfLoaded(entry.picture));
            PutAt(button, icon, MiddleOf(*button) + Vec2(0, 3));
        }
        if (entry.name != std::string_view("pBtnChange"))
            AddFrame(bar, "VK_lb_bottom_line.png", {x + step / 2, first.y - 5});
        x += step;
    }
    ui::Button* start = CreateButton("VK_lb_bottom_btn_start.png", "pBtnQuickStart",
                                     [this](Ref* sender) { OnBtnQuickStart(sender); });
    start->ignoreContentAdaptWithSize(false);
    start->setContentSize({282, 108});
    PutAt(bar, start, GameSceneBase::m_ptLOffset + Vec2(1281, 54));
    DecorateBottomBar();
}

// Tags, dots and hints on the buttons.
void VK_QvLobbyLayer::DecorateBottomBar() {
    const LobbyInfoDef& lobby = VK_LogicLayer::m_LobbyInfo;
    ShowVipDot();
    if (lobby.iShareAward >= 1 && HasFlag(UserFlag::kShareIsPaid))
        AddCoinHint("pBtnShare", "pAni_Share", "VK_icon_money_coins.png", 0.5f);
    SetBtnMailXHD(FriendsHooks::hasNewMail());
    SetBtnMailImportant(FriendsHooks::hasImportantMail());
    if (BottomButton("pBtnChange") && HasFlag(UserFlag::kExchangeHint)) AddExchangeHint();
    SetQuickStartBtnImg();
}

// While purchases bring coins of the activity.
void VK_QvLobbyLayer::ShowShopBonusTag() {
    constexpr const char* kTag = "ShopActIcon";
    const ui::Button* shop = BottomButton("BtnShop");
    if (!shop) return;
    const bool shows = ActivityCoinHooks::activityRuns();
    if (shows == (m_pBottomBar->getChildByName(kTag) != nullptr)) return;
    if (!shows) return m_pBottomBar->removeChildByName(kTag);
    Sprite* tag = PutAt(m_pBottomBar.get(), CreatePicture("VK_tag_eventcoin.png"),
                        shop->getPosition() + Vec2(59, 32), 15, kTag);
    AddText(tag, "Bonus", {16, {255, 253, 127}, kBold}, {50, 27})->setRotation(-10);
    Sprite* coin =
        PutAt(tag, CreatePicture(VK_LogicLayer::GetActIconSprName(kActivityCoinInWindow)), {20, 21});
    coin->setScale(0.15f);
    coin->setRotation(-10);
}

// A skeleton above the button that shows the picture. Null without the skeleton.
SkeletonAnimation* VK_QvLobbyLayer::AddHint(const std::string& button, const std::string& name,
                                            Node* content) {
    SkeletonAnimation* hint = CreateLoopingSkeleton("vorn_fxts_EFF_lobby", "animation");
    if (!hint) return nullptr;
    hint->setName(name);
    hint->attachNode("icon", content);
    PutAt(m_pBottomBar.get(), hint, BottomButton(button)->getPosition() + Vec2(0, 30));
    return hint;
}

void VK_QvLobbyLayer::AddCoinHint(const std::string& button, const std::string& name,
                                  const std::string& picture, float scale) {
    Sprite* coins = CreatePicture(picture);
    coins->setScale(scale);
    AddHint(button, name, coins);
}

// Until the player has seen the award exchange once, and then each day that there are tickets enough for it.
void VK_QvLobbyLayer::AddExchangeHint() {
    constexpr const char* kAward = "VK_icon_money_ewallet_RS100.png";
    const UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    UserDefault& settings = *UserDefault::getInstance();
    if (settings.getIntegerForKey(FormatText("Change_PK_hf_Tip_%d", user.iUserID)) == 0)
        return AddCoinHint("pBtnChange", "pAni_Change_1", kAward, 0.55f);
    if (user.iLottery < VK_LogicLayer::m_LobbyInfo.iLobbyElementValue ||
        settings.getIntegerForKey(ForUser(KeyOf(DailyKey::kExchangeTip))) != 0)
        return;
    Node* both = Node::create();
    Sprite* award = PutAt(both, CreatePicture(kAward));
    award->setScale(0.55f);
    award->runAction(BlinkForever(2, 2, true));
    Sprite* tip = PutAt(both, CreatePicture("VK_lb_bottom_icon_reward_tips.png"));
    tip->setOpacity(0);
    tip->runAction(BlinkForever(2, 2, false));
    AddHint("pBtnChange", "pAni_Change_2", both);
}

void VK_QvLobbyLayer::AddMenuHolder() {
    m_pMenuHolder = AddGroup(this, ScreenMiddle() + Vec2(588, 307) + SideShift(), 10);
    m_pMenuHolder->addChild(
        CreateButton("VK_lb_icon3_more.png", "pBtnSet", [this](Ref* sender) { OnBtnMenu(sender); }));
    ShowTopInfoChange();
}

ui::Button* VK_QvLobbyLayer::BottomButton(const std::string& name) const {
    return FindPart<ui::Button>(m_pBottomBar.get(), name);
}
ui::Button* VK_QvLobbyLayer::TopButton(const std::string& name) const {
    return FindPart<ui::Button>(m_pMenuHolder.get(), name);
}
ui::Button* VK_QvLobbyLayer::ActivityButton(const std::string& name) const {
    return FindPart<ui::Button>(m_pActivityColumn.get(), name);
}
