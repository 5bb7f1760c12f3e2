#include "tests/slots/themes/ThemePlayer.h"

#include <stdexcept>

#include "app/GameSceneBase.h"
#include "app/hooks/PurchaseHooks.h"
#include "app/net/BBaseGameManage.h"
#include "framework/ConfigStore.h"
#include "framework/FormatText.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/shared/Slot_BaseText.h"
#include "slots/framework/shared/Slot_PosConf.h"
#include "slots/framework/slotlobby/Slot_MoreGameLayer.h"
#include "slots/framework/view/Slot_BaseGameView.h"
#include "slots/windows/replay/Slot_ReplayLayer.h"
#include "tests/kit/Packed.h"

namespace SLOTCOMMON_NS {

namespace {

// Seconds of the game, without a request. In a replay nobody can cut short the count of a great win.
constexpr double kPatience = 90, kReplayPatience = 300;
constexpr double kTapSeconds = 0.5;
// Behind the message that the connection is lost the game plays on.
constexpr float kReadingSeconds = 8;
constexpr int kGoOnWithChainText = 10;
constexpr const char *kReplayAgain = "ReplayAgain", *kBox = "MsgBoxPanel", *kConfirm = "BtnConfirm";

std::string Described(const std::vector<SlotHouse::Request>& requests) {
    std::string text;
    for (const auto& [type, kind] : requests) text += FormatText(" %X/%d", type, kind);
    return text;
}

}  // namespace

void WriteLobbyButton(const TempFolder& shipped, const ThemeCase& theme) {
    WriteArt(shipped, FormatText("sheet VK_lobby_room.plist\n"
                                 "  VK_lb_room_%d_bg.png 212x216 \"\" #25314d\n"
                                 "  VK_lb_room_%d.png 180x120 \"Slot game\" #7a4fa3\n"
                                 "  VZ_lb_room_%d_zi.png 190x36 \"%s\" #25314d\n",
                                 theme.id, theme.id, theme.id, theme.name));
}

ThemePlayer::ThemePlayer(Stage& stage, ThemeCase given, Camera camera)
    : stage(stage),
      theme(std::move(given)),
      m_visit(std::in_place, stage, FormatText("10,%d", theme.id)),
      house(stage, theme.id),
      m_camera(std::move(camera)),
      m_wayIn([this] { TapGame(); }) {
    ShipRules();
    WriteLobbyButton(stage.shipped, theme);
    if (m_camera) WriteThemeArt(stage.shipped, theme.art, VK_LogicLayer::IfVerticalSlotGame(theme.id));
    house.money = kCoins;
    m_visit->SetPlayer("Ann", kCoins);
    constexpr int kBalance = 41;
    m_visit->server.On(kBalance, [this](Bytes) {
        return Packed(FixedText<20>(std::to_string(house.money)), FixedText<20>("0"), int64_t{0});
    });
    Need(m_visit->Start() && m_visit->LogInAsGuest(), "the player comes into the lobby");
    // The room that asks for the balance isn't in the themes' own programs.
    if (!PurchaseHooks::checkBalance.IsFilled())
        PurchaseHooks::checkBalance = [] {
            VK_LogicLayer::shareLogicLayer()->SendRefreshUserInfo(WebMsgWay::Background());
        };
    SettleInLobby();
}

ThemePlayer::ThemePlayer(Stage& stage, ThemeCase given, RoomServer& room, std::function<void()> wayIn)
    : stage(stage), theme(std::move(given)), house(stage, theme.id, room), m_wayIn(std::move(wayIn)) {
    ShipRules();
    SettleInLobby();
}

void ThemePlayer::ShipRules() const {
    for (const auto& [name, content] : theme.files) stage.shipped.Write(name, content);
    ClearConfInfo();
}

void ThemePlayer::SettleInLobby() {
    house.baseRecord = theme.base;
    UserDefault::getInstance()->setIntegerForKey("xk_slot_speed_guide", 1);
    m_searchPaths = FileUtils::getInstance()->getSearchPaths();
    m_window = Director::getInstance()->getWinSize();
    m_topBarPlace = Slot_PosConf::g_ptTopUIPos;
    if (theme.setUp) theme.setUp(*this);
}

// A game that still runs goes while its room is there.
ThemePlayer::~ThemePlayer() {
    if (Node* game = Slot_IntoGameLayer::sharedIntoGameLayer()) game->removeFromParent();
}

const ThemeRound& ThemePlayer::Round(const std::string& name) const {
    const auto round = std::ranges::find(theme.rounds, name, &ThemeRound::name);
    Need(round != theme.rounds.end(), "the case has a round called " + name);
    return *round;
}

// --- coming and going

void ThemePlayer::Open() { Need(TryToOpen(), "the game loads"); }

bool ThemePlayer::TryToOpen() {
    Director::getInstance()->setTimeScale(speed);
    m_wayIn();
    return house.Open();
}

void ThemePlayer::TapGame() {
    house.Announce();
    Purse::TakeOver(Purse::kCoins, house.money);
    // Some games have no button in the lobby.
    if (!Press(FormatText("pBtnGame%d", theme.id)))
        static_cast<VK_QvLobbyLayer*>(GameSceneBase::m_pLobbyView.get())->IntoSlotGame(theme.id);
}

void ThemePlayer::Enter() {
    m_round = "entering";
    Plan({}, false);
    Open();
    Finish();
}

void ThemePlayer::Leave() {
    const auto& top = Screen().m_pTopUILayer;
    Need(top->getBtnStatus() != Slot_BaseTopUILayer::kSpinning, "the menu is open to the player");
    Screen().CallBackExitGame();
    AwaitLobby();
}

void ThemePlayer::BeCutOff() {
    house.room.Cut();
    AwaitLobby();
}

void ThemePlayer::AwaitLobby() {
    m_steps = {};
    m_shots.clear();
    for (int tries = 0; !SlotHouse::HasLeft(); ++tries) {
        Need(tries < 40, "the player can leave");
        stage.StepSeconds(0.15f);
        if (Slot_BaseGameView::shareGameView()) Press(kConfirm);
    }
    Director::getInstance()->setTimeScale(1);
    stage.Step(6);
    Need(FileUtils::getInstance()->getSearchPaths() == m_searchPaths, "the search paths are the lobby's");
    Need(Director::getInstance()->getWinSize() == m_window, "the screen has the lobby's shape");
    Need(Slot_PosConf::g_ptTopUIPos == m_topBarPlace, "no place of the theme is left for the next one");
    const Node* slotLobby = Slot_MoreGameLayer::sharedMoreGameLayer();
    Need(slotLobby ? slotLobby->isVisible() : GameSceneBase::m_pLobbyView->isVisible(), "the lobby is seen");
}

// --- rounds

void ThemePlayer::Plan(std::span<const ThemeStep> steps, bool isNewRound) {
    std::vector<SlotHouse::Answer> answers;
    for (const ThemeStep& step : steps)
        answers.push_back({step.request, step.messages, step.coins, isNewRound && answers.empty()});
    house.PlanAnswers(std::move(answers));
    m_steps = steps;
    m_shots.clear();
    m_stepsShot = 0;
}

void ThemePlayer::Begin(const ThemeRound& round) {
    m_round = round.name;
    if (round.begin) return round.begin(*this);
    house.TapSpin();
    Need(!SlotHouse::IsIdle(), "a tap on the spin button begins the round");
}

void ThemePlayer::Play(const ThemeRound& round) {
    Plan(round.steps, true);
    Begin(round);
    Finish();
}

void ThemePlayer::PlayUpTo(const ThemeRound& round, size_t steps) {
    Plan(std::span(round.steps).first(steps), true);
    Begin(round);
    Await([&] { return house.Answered() == steps; }, "all steps are asked for");
    stage.Step(3);
}

void ThemePlayer::Finish() {
    const auto isPlanned = [&](const std::vector<SlotHouse::Request>& requests) {
        return requests.size() <= m_steps.size() &&
               std::equal(requests.begin(), requests.end(), m_steps.begin(),
                          [](auto asked, const ThemeStep& step) {
                              return asked.first == step.request &&
                                     (step.kind == ThemeStep::kAnyKind || asked.second == step.kind);
                          });
    };
    Await(
        [&] {
            Need(isPlanned(house.Requests()), "the requests are the planned ones");
            return house.Answered() == m_steps.size() && SlotHouse::IsIdle();
        },
        "all steps are played and the screen is idle");
    PlayOn(1.2f);  // the coins are counted, and nothing more comes
    Await(
        [&] { return std::ranges::none_of(m_shots, [](const Shot& shot) { return shot.time.has_value(); }); },
        "the pictures are taken");
    Need(m_shots.empty(), "all pictures have had their sight");
    Need(SlotHouse::IsIdle() && isPlanned(house.Requests()), "the screen stays idle");
    const bool isAnswered = m_steps.empty() || !m_steps.back().messages.empty();
    Need(!isAnswered || !Slot_BaseGameLogic::shareGameLogic()->IsWaiting(),
         "no answer is waited for any more");
    Need(Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney == house.money, "the game's balance is the room's");
    Await([&] { return stage.Find("money") && stage.TextOf("money") == house.Balance(); },
          "the shown balance is the room's");
}

// --- whole sittings

void ThemePlayer::PlayPictures() {
    Enter();
    if (VK_LogicLayer::IfVerticalSlotGame(theme.id))  // where it hides the bar's tip
        Await([&] { return !stage.Find("ruleTips"); }, "the bubble about the rules goes");
    m_camera("idle", theme.name + " has opened from the lobby and waits for a spin.");
    for (const ThemeRound& round : theme.rounds)
        if (std::ranges::any_of(round.steps, [](const ThemeStep& step) { return !step.pictures.empty(); }))
            Play(round);
    Leave();
    Need(VK_LogicLayer::m_UserInfo.iMoney == house.money, "the lobby has the room's coins");
}

void ThemePlayer::Resume(const ThemeRound& round, size_t step) {
    Enter();
    PlayUpTo(round, step + 1);
    house.room.Cut();
    PlayOn(kReadingSeconds);
    AwaitLobby();
    Need(BBaseGameManage::KeptRoom(theme.id) != 0, "he is led back to the room of his round");
    Need(stage.RunUntil([&] { return VK_LogicLayer::m_UserInfo.iMoney == house.money; }),
         FormatText("after a cut the lobby has the room's coins, not %d", +VK_LogicLayer::m_UserInfo.iMoney));

    m_round = FormatText("%s, back after step %d", round.name, step + 1);
    Plan(std::span(round.steps).subspan(step + 1), false);
    house.baseRecord = round.steps[step].comeBack;
    Open();
    house.baseRecord = theme.base;
    m_resumedTaps = round.steps[step].taps;
    Finish();
    isBack = true;
    if (round.check) round.check(*this);
    isBack = false;
    m_resumedTaps.clear();
    Leave();
}

void ThemePlayer::OpenReplay(const std::string& records) {
    const BaseInfoBase bets = *ReadRecord<BaseInfoBase>(AsBytes(theme.base).subspan(16));
    const int64_t totalBet = int64_t{bets.iUnitBet} * bets.iBetNum * bets.iBetMultiple;
    WriteReplay(stage.writable, records, totalBet);
    VK_LogicLayer::shareLogicLayer()->m_bInReplayGame = true;
    Plan({}, false);
    Open();
}

void ThemePlayer::WatchReplay(const ThemeRound& round) {
    m_round = round.name + ", as a replay";
    std::string records;
    for (const ThemeStep& step : round.steps)
        for (const SlotHouse::Message& message : step.messages)
            if (theme.recorded.contains(GameMessageType(AsBytes(message.bytes)))) records += message.bytes;
    SetLevelLimit(99);  // the recording was made by a better player
    OpenReplay(records);
    AwaitReplayEnd();
    Press(kReplayAgain);
    Need(!stage.Find(kReplayAgain), "the replay begins again");
    AwaitReplayEnd();
    SetLevelLimit(0);
    PlayOn(1);
    Need(house.Requests().empty(), "a replay asks for no spin");
    Slot_BaseGameView::shareGameView()->CallBackLeaveGame(0);
    AwaitLobby();
    Need(VK_LogicLayer::m_UserInfo.iMoney == house.money, "a replay leaves the coins alone");
}

void ThemePlayer::AwaitReplayEnd() {
    const int& played = VK_LogicLayer::shareLogicLayer()->m_iReplaySpinIndex;
    for (int seen = -1; seen < played;) {
        seen = played;
        Await([&] { return played > seen || stage.Find(kReplayAgain); }, "the replay goes on or ends");
    }
    Need(Slot_BaseGameLogic::shareGameLogic()->IsReplayOver(), "all results have been played");
}

void ThemePlayer::SetLevelLimit(int level) const {
    stage.writable.Write("game_info_2.conf",
                         FormatText("[0]\ngame_id = %d\nlv_limit_ingame = %d\n", theme.id, level));
    ClearConfInfo();
}

// --- what he does meanwhile

void ThemePlayer::Await(const std::function<bool()>& condition, const std::string& what) {
    const double patience = VK_LogicLayer::shareLogicLayer()->m_bInReplayGame ? kReplayPatience : kPatience;
    size_t answered = house.Answered();
    for (double since = m_time; !condition(); Act()) {
        if (std::exchange(answered, house.Answered()) != answered) since = m_time;
        Need(m_time - since < patience, what);
    }
}

void ThemePlayer::PlayOn(float seconds) {
    for (const double end = m_time + seconds; m_time < end;) Act();
}

void ThemePlayer::Act() {
    Director::getInstance()->setTimeScale(speed);
    stage.Step();
    m_time += speed / 60.0;
    Slot_BaseMainUILayer* screen = SlotHouse::Screen();
    if (!screen) return;
    if (m_camera) TakePictures();
    if (stopsReels && screen->m_pBottomUILayer->getBtnStatus() == Slot_BaseBottomUILayer::kCanStop)
        return house.TapSpin();
    if (m_time < m_nextTap) return;
    m_nextTap = m_time + kTapSeconds;
    if (stage.Find(kBox) && IsOfferToGoOn(stage.TextOf(kBox)) && Press(kConfirm)) return;
    const size_t answered = std::min(house.Answered(), m_steps.size());
    TapNext(answered > 0 ? m_steps[answered - 1].taps : m_resumedTaps);
    TapNext(theme.taps);
}

bool ThemePlayer::IsOfferToGoOn(const std::string& text) {
    return text == Slot_BaseText::g_szSlotText[kGoOnText] ||
           text == Slot_BaseText::g_szSlotText[kGoOnWithBonusText] ||
           text == Slot_BaseText::g_szGameText[kGoOnText] ||
           text == Slot_BaseText::g_szGameText[kGoOnWithChainText];
}

void ThemePlayer::TapNext(const std::vector<std::string>& names) {
    for (size_t tries = 0; tries < names.size(); ++tries)
        if (Press(names[m_taps++ % names.size()])) return;
}

bool ThemePlayer::Press(const std::string& name) {
    Node* node = stage.Find(name);
    if (!node) return false;
    if (dynamic_cast<ui::Widget*>(node) && node->getContentSize() == Size()) node->setContentSize({40, 40});
    stage.Tap(node);
    return true;
}

void ThemePlayer::TakePictures() {
    for (; m_stepsShot < std::min(house.Answered(), m_steps.size()); ++m_stepsShot)
        for (const ThemeStep::Picture& picture : m_steps[m_stepsShot].pictures) m_shots.push_back({&picture});
    for (Shot& shot : m_shots)
        if (!shot.time && shot.picture->sight(stage, Screen())) shot.time = m_time + shot.picture->seconds;
    const auto due =
        std::ranges::find_if(m_shots, [&](const Shot& shot) { return shot.time && *shot.time <= m_time; });
    if (due == m_shots.end()) return;
    m_camera(due->picture->name, due->picture->line);
    m_shots.erase(due);
}

// --- faults

void ThemePlayer::Need(bool holds, const std::string& what) const {
    if (!holds)
        throw std::runtime_error(
            FormatText("%s (%s): not so that %s.%s", theme.name, m_round, what, State()));
}

std::string ThemePlayer::State() const {
    Slot_BaseMainUILayer* screen = SlotHouse::Screen();
    std::string state =
        FormatText(" The room has answered %d of %d steps and has %d coins; requests:%s.", house.Answered(),
                   m_steps.size(), house.money.load(), Described(house.Requests()));
    if (screen && screen->m_pBottomUILayer)
        state += FormatText(" The spin state is %d, the bar's %d, the balance %d.", screen->GetMainUiType(),
                            screen->m_pBottomUILayer->getBtnStatus(),
                            Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney);
    if (stage.Find(kBox)) state += " A box says: " + stage.TextOf(kBox);
    return state;
}

}  // namespace SLOTCOMMON_NS
