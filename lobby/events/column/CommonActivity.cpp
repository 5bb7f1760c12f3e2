/*
 * Shows a column of activity icons and builds it anew whenever its content may have changed.
 * RefreshAll filters the known activities through Shows into m_vcShowAct, from which
 * RefreshActIcon makes the icons. Other code reaches the column by custom events, which ask it to
 * hide, show or refresh. Taps end in OnClickActivityBtn, which passes them to the host, or to a
 * script function for the coin race when there is no host.
 */
#include "lobby/events/column/CommonActivity.h"

#include "app/GameSceneBase.h"
#include "app/GameWidgets.h"
#include "app/net/CoinRace.h"
#include "common/pieces/Pieces.h"
#include "engine/script/ScriptHost.h"
#include "framework/Files.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/models/VK_QvCoinRankModel.h"

namespace {

void AddShine(Node* icon, Sprite* shine) {
    constexpr float kBlink = 0.4f;
    shine->setOpacity(0);
    shine->runAction(BlinkForever(kBlink, kBlink, false));
    icon->addChild(shine);
}

}  // namespace

void CommonActivity::onEnter() {
    constexpr float kMostRows = 3;
    PZGameLayer::onEnter();
    AddSheets(this, {"VK_lobby_award.plist", "gamecommon_act_u.plist"});
    AddBody(Home(), kMostRows);
    CoinRankPlace place = PanelPlace();
    // The event is handled before this call returns, so a pointer to a local will do; a listener
    // must not keep it.
    getEventDispatcher()->dispatchCustomEvent(CoinRankPlace::kEvent, &place);
    RefreshAll();

    const auto hear = [this](Event* event) {
        const auto* wish = static_cast<const ActivityColumnShow*>(event->getUserData());
        // Wishes of another kind are ignored, as is an event without data.
        if (wish && wish->kind == ActivityColumnShow::kAlways) hideOrShowBg(wish->state);
    };
    getEventDispatcher()->addEventListenerWithSceneGraphPriority(
        EventListenerCustom::create(ActivityColumnShow::kEvent, hear), this);
    getEventDispatcher()->addEventListenerWithSceneGraphPriority(
        EventListenerCustom::create("COMMON_ACTIVITY_REFRESH", [this](Event*) { RefreshAll(); }), this);
}

void CommonActivity::onExit() {
    setTouchEnabled(false);
    // Leaving the scene only pauses such listeners. As onEnter adds both anew, a second entry
    // would otherwise hear each event twice.
    getEventDispatcher()->removeEventListenersForTarget(this);
    PZGameLayer::onExit();
}

bool CommonActivity::IsInScriptGame() const { return VK_LogicLayer::IfCGameGameID(m_iGameID); }

Vec2 CommonActivity::Home() const {
    // An x offset of 30 moves the column 20 further left, to -635.8.
    if (!IsInScriptGame()) return {GameSceneBase::m_ptLOffset.x * -2 / 3 - 615.8f, 195};
    const float height = Director::getInstance()->getWinSize().height;
    return {247, GameSceneBase::m_ptBOffset.y > 0 ? height / 2 - 194 : 476};
}

// --- what it holds

bool CommonActivity::Shows(int activity) const {
    // The host isn't asked here, so a game in script shows the coin race while it runs and nothing
    // else.
    if (IsInScriptGame()) return activity == kColumnCoinRace && CoinRace::IsRunning();
    return m_pHost && m_pHost.get()->CheckCanShowAct(activity);
}

void CommonActivity::RefreshAll() {
    // A task set before there is a list isn't lost: SetTask has stored it, and the refresh in
    // onEnter picks it up.
    if (!m_pList) return;
    // Must be read before the list is replaced. An empty column doesn't count as hidden, so
    // activities that turn up later become visible, while a column hidden with icons in it stays
    // hidden after the rebuild.
    const bool isHidden = !m_vcShowAct.empty() && !m_pBg->isVisible();
    m_vcShowAct = {kColumnTaskWheel, kColumnFallBox, kColumnCoinRace, kColumnTask};
    std::erase_if(m_vcShowAct, [this](int activity) { return !Shows(activity); });
    SetFolded(false);
    if (isHidden) ShowBody(false);
}

void CommonActivity::SetTask(const ActGameBaseTaskInfoMsg& task) {
    m_task = task;
    RefreshAll();
}

void CommonActivity::RefreshActIcon() {
    m_pList->removeAllItems();
    // The animation goes with its icon. It stays null unless BuildIcon adds the race again, and
    // upCoinRankLevelPlayeAni checks for that.
    m_pRankUpAni = nullptr;
    for (const int activity : m_vcShowAct) BuildIcon(activity, AddIconCell(0.8f));
}

void CommonActivity::BuildIcon(int activity, Node* icon) {
    const auto addButton = [&](const std::string& picture) {
        // The activity is captured by value, since the click comes long after BuildIcon has
        // returned.
        const auto click = [this, activity] { OnClickActivityBtn(activity); };
        icon->addChild(CreateButton(picture, FormatText("Activity%d", activity), click, {.zoom = 0}));
    };
    // The level picks both pictures of the race: level 2 takes the button ending in 2_1 and the
    // shine ending in 2_2.
    const int level = VK_QvCoinRankModel::getInstance()->m_iLevel;
    switch (activity) {
        case kColumnCoinRace:
            addButton(FormatText("VK_lb_icon_jbccs_%d_1.png", level));
            AddShine(icon, CreateFrame(FormatText("VK_lb_icon_jbccs_%d_2.png", level)));
            m_pRankUpAni = CreateSkeleton("slot_jbccicon_Eff_activity");
            icon->addChild(m_pRankUpAni.get(), 0, "pCoinRankAni1");
            break;
        case kColumnTask:
            // The name comes with the task, so it must be a plain file name; otherwise the cell
            // gets no button.
            if (IsPlainFileName(m_task.szPicture)) addButton(m_task.szPicture.Text());
            break;
        case kColumnTaskWheel:
            addButton("VK_lb_icon_testspin.png");
            AddShine(icon, CreatePicture("VK_lb_icon_testspin_02.png"));
            break;
    }
}

void CommonActivity::OnClickActivityBtn(int activity) {
    // Holds the column until the end of the call, as a host may remove it while it opens something
    // and members are still used afterwards.
    const RefPtr<Node> keep = this;
    PlayClick();
    if (activity != kColumnCoinRace) {
        const std::string guide = activity == kColumnTask ? m_task.szLink.Text() : "VK_ad_testspin.png";
        return m_pHost.Call(&IGameBaseCallBack::CallBackShowActiGuideLayer, guide);
    }
    if (!m_pHost) {
        CallBackOpenCoinRankToLua();
        return ShowBody(false);
    }
    m_pHost.Call(&IGameBaseCallBack::ShowCoinRankLayer);
    // The panel takes the column's place, and brings it back.
    const auto* game = dynamic_cast<const Node*>(m_pHost.get());
    // Hides only if the panel is really there; otherwise nothing would bring the column back. The
    // host is an interface, so the cast finds out whether it is also a node that can be searched.
    if (game && FindWidget<ICoinRankPanel>(*game)) ShowBody(false);
}

void CommonActivity::CallBackOpenCoinRankToLua() {
    constexpr const char* kFunction = "onNotificationOpenCoinRankToLua";
    ScriptHost* scripts = ScriptHost::getInstance();
    if (!scripts->pushGlobalFunction(kFunction)) return log("Function %s not found", kFunction);
    scripts->call(scripts->getState(), 0, 0);
}

// Any state other than kShow hides the column.
void CommonActivity::hideOrShowBg(int state) { ShowBody(state == ActivityColumnShow::kShow); }

void CommonActivity::upCoinRankLevelPlayeAni(int kind) {
    // Other kinds of change, such as a fall in rank, play nothing.
    if (m_pRankUpAni && (kind == CoinRace::kRankUp || kind == CoinRace::kRankFarUp))
        m_pRankUpAni->setAnimation(0, "icon", false);
}

void CommonActivity::ClearAllTips() {
    for (const char* tip : {"LuaActTips", "BoxOpenTipsNode", "NewIconTips"}) removeChildByName(tip);
}
