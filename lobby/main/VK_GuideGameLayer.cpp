#include "lobby/main/VK_GuideGameLayer.h"

#include <algorithm>

#include "app/Dialogs.h"
#include "common/pieces/Pieces.h"
#include "framework/ConfigStore.h"
#include "framework/FormatText.h"
#include "framework/ModalMask.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/VK_LogicLayer.h"

namespace {

constexpr size_t kPageSize = 4;
constexpr int kRefusalSteps = 3;  // each has a quiet time of its own

// What the device keeps for each player. Times are Unix seconds.
enum Answer { kNoAnswer, kRefused, kFollowed };
constexpr const char *kLastAnswer = "LastGuideFlag_%d", *kShownAt = "LastGuidePoupTime_%d",
                     *kFollowedAt = "LastGuideSucTime_%d", *kRefusedAt = "LastGuideFailTime_%d",
                     *kRefusals = "LastGuideFailCount_%d";

int Stored(const char* key) { return UserDefault::getInstance()->getIntegerForKey(ForUser(key)); }

void Store(std::initializer_list<std::pair<const char*, int>> values) {
    for (const auto& [key, value] : values) UserDefault::getInstance()->setIntegerForKey(ForUser(key), value);
    UserDefault::getInstance()->flush();
}

int Now() { return static_cast<int>(Clock::wallSeconds()); }

template <class Value>
void ReadRule(Value& value, const char* key, const char* otherwise = "") {
    GetConfValue(value, key, "guide_game_info.conf", "Guide_Info", otherwise);
}

std::vector<int> ReadList(const char* key, const char* otherwise = "") {
    std::string numbers;
    ReadRule(numbers, key, otherwise);
    return ToInts(numbers, ",");
}

std::string PictureOf(int game) { return FormatText("XK_yd_%d.png", game); }

}  // namespace

VK_GuideGameLayer::GuideConf VK_GuideGameLayer::m_GuideConf;

void VK_GuideGameLayer::ReadGuideGameData() {
    GuideConf& rules = m_GuideConf = {};
    m_vcEndGuideGameID.clear();
    m_vcShowGuideGameID.clear();
    ReadRule(rules.if_Open, "if_Open");
    if (rules.if_Open == 0) return;
    m_vcEndGuideGameID = ReadList("check_game_id", "10");
    m_vcShowGuideGameID = ReadList("to_game_id");
    std::erase_if(m_vcShowGuideGameID, [](int game) { return !VK_LogicLayer::IfShowGameID(game); });
    ReadRule(rules.cur_game_bei, "cur_game_bei");
    ReadRule(rules.user_min_money, "user_min_money");
    ReadRule(rules.player_level_limit, "player_level_limit");
    ReadRule(rules.today_play_time, "today_play_time");
    ReadRule(rules.last_succ_time, "last_succ_time");
    ReadRule(rules.last_poup_time, "last_poup_time");
    rules.last_fail_time = ReadList("last_fail_time");
    rules.last_fail_time.resize(kRefusalSteps);
}

bool VK_GuideGameLayer::IfShowGuideGameLayer(int gameId, int64_t amount, int factor, int count) {
    ReadGuideGameData();
    if (std::ranges::count(m_vcEndGuideGameID, gameId) == 0 || m_vcShowGuideGameID.empty()) return false;
    const GuideConf& rules = m_GuideConf;
    const UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    return count > rules.today_play_time && amount >= int64_t{rules.cur_game_bei} * factor &&
           user.iMoney > rules.user_min_money &&
           user.fNowExp > static_cast<float>(rules.player_level_limit) && IsQuietTimeOver();
}

bool VK_GuideGameLayer::IsQuietTimeOver() {
    const auto since = [](const char* key) { return Clock::wallSeconds() - Stored(key); };
    switch (Stored(kLastAnswer)) {
        case kFollowed: return since(kFollowedAt) > m_GuideConf.last_succ_time;
        case kRefused:
            return since(kRefusedAt) >
                   m_GuideConf.last_fail_time[std::clamp(Stored(kRefusals), 1, kRefusalSteps) - 1];
    }
    return since(kShownAt) > m_GuideConf.last_poup_time;
}

void VK_GuideGameLayer::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"VK_lobby_ui.plist", "VK_lobby_tittle_word.plist", "VK_select_game_word.plist"});
    m_vcGames = m_vcShowGuideGameID;
    std::erase_if(m_vcGames, [](int game) { return !HasPicture(PictureOf(game)); });
    if (m_vcGames.empty()) return AddNextFrmaeToDoNew([this](Ref*) { removeFromParent(); });
    Store({{kShownAt, Now()}});
    AddModalMask(this, 180);
    AddButtons();
    m_iNextPage = 0;
    SetShowIntoGame();
}

void VK_GuideGameLayer::AddButtons() {
    constexpr float kZoom = 0.08f;
    const Click close = [this](Ref* sender) { OnBtnClose(sender); };
    const Click turn = [this](Ref* sender) { OnBtnSwitchGame(sender); };
    const Vec2 middle = ScreenMiddle();
    PutAt(this, CreateButton("XK_djlb_btn_close.png", "pBtnClose", close, {.zoom = kZoom}),
          middle + Vec2(526, 246), 1);
    PutAt(this, CreateButton("XK_yd_btn_other.png", "pBtnSwitch", turn, {.zoom = kZoom}),
          middle + Vec2(0, -250), 1)
        ->setVisible(m_vcGames.size() > kPageSize);
}

void VK_GuideGameLayer::SetShowIntoGame() {
    constexpr float kStep = 270;
    if (m_pPage) m_pPage->removeFromParent();
    m_pPage = AddGroup(this, ScreenMiddle() - Vec2(0, 56));
    if (m_iNextPage >= m_vcGames.size()) m_iNextPage = 0;
    const size_t count = std::min(kPageSize, m_vcGames.size() - m_iNextPage);
    const float left = -kStep * (static_cast<float>(count) - 1) / 2;
    for (size_t i = 0; i < count; ++i) {
        const int game = m_vcGames[m_iNextPage++];
        ui::Button* button =
            CreateButton(PictureOf(game), FormatText("pBtnGuide%d", game),
                         [this](Ref* sender) { OnBtnIntoGame(sender); }, {.scale = 0.85f, .zoom = 0.02f});
        button->setTag(game);
        PutAt(m_pPage.get(), button, {left + kStep * static_cast<float>(i), 0});
    }
}

void VK_GuideGameLayer::OnBtnClose(Ref* sender) {
    if (sender) {
        PlayClick();
        Store({{kLastAnswer, kRefused},
               {kFollowedAt, 0},
               {kRefusals, AddAmount(Stored(kRefusals), 1)},
               {kRefusedAt, Now()}});
    }
    removeFromParent();
}

void VK_GuideGameLayer::OnBtnSwitchGame(Ref*) {
    PlayClick();
    SetShowIntoGame();
}

void VK_GuideGameLayer::OnBtnIntoGame(Ref* sender) {
    const auto* button = dynamic_cast<const Node*>(sender);
    if (!button) return;
    Store({{kLastAnswer, kFollowed}, {kRefusals, 0}, {kRefusedAt, 0}, {kFollowedAt, Now()}});
    log("Into Game ID [%d]", button->getTag());
    EnterGame(button->getTag());
}

void VK_GuideGameLayer::EnterGame(int gameId) {
    const RefPtr<Node> keep = this;
    if (VK_LogicLayer::IfShowGameID(gameId)) {
        m_iGuideFlagGameID = gameId;
        m_pHost.Call(&IGameBaseCallBack::CallBackGuideToGame);
    }
    removeFromParent();
}
