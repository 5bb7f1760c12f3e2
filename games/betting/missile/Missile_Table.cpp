#include "games/betting/missile/Missile_Table.h"

#include "common/pictures/RaVuzo_DedeViri.h"
#include "games/betting/missile/Missile_PlayerInfo.h"
#include "lobby/logic/Shorthands.h"

namespace ns_brmissile {

namespace {

struct TableView {
    Vec3 camera, tilt;
    Vec2 background;
    float scale;
};
// For the strike the camera steps down and looks up at the table.
constexpr TableView kBettingView{{0, 0, 600}, {}, {0, 30}, 1},
    kStrikeView{{0, -140, 650}, {10, 0, 0}, {}, 0.9f};

}  // namespace

void Missile_Table::onEnter() {
    PZGameLayer::onEnter();
    AddCamera();
    m_pBackground = PutAt(this, Sprite::create("VK_missile_bg.jpg"), kBettingView.background);
    m_pChoice = AddAreaAnimation(1);
    for (int area = 1; area <= kAreas; ++area) {
        m_areas[area - 1] = {
            AddAreaAnimation(area),
            PutInvisibleButton(m_pBackground, FormatText("area%d", area), {245, 220},
                               MISSILE_AREA_POS[area - 1], [this, area] { OnBtnChoose(area); })};
    }
    setCameraMask(kTableCamera);
    // An avatar's new picture would be left to the usual camera.
    getEventDispatcher()->addEventListenerWithSceneGraphPriority(
        EventListenerCustom::create(kEventHeadShown, [this](Event*) { setCameraMask(kTableCamera); }),
        m_pBackground);
}

void Missile_Table::AddCamera() {
    const Size window = Director::getInstance()->getWinSize();
    m_pCamera = Camera::createPerspective(60, window.width / window.height, 1, 1000);
    m_pCamera->setDepth(-2);
    m_pCamera->setCameraFlag(kTableCamera);
    m_pCamera->setPosition3D(kBettingView.camera);
    m_pCamera->lookAt({});
    addChild(m_pCamera);
}

ExSkeletonAnimation* Missile_Table::AddAreaAnimation(int area) {
    ExSkeletonAnimation* animation =
        AddSkeleton(m_pBackground, kMainSkeleton, {.loop = FormatText("select%d", area)},
                    MiddleOf(*m_pBackground) + Vec2{0, -26});
    animation->setVisible(false);
    return animation;
}

void Missile_Table::ChangeCamera(bool zoomIn, bool animate) {
    const TableView& view = zoomIn ? kStrikeView : kBettingView;
    if (!animate) {
        m_pCamera->setPosition3D(view.camera);
        m_pCamera->setRotation3D(view.tilt);
        m_pBackground->setPosition(view.background);
        return m_pBackground->setScale(view.scale);
    }
    m_pBackground->stopAllActions();
    m_pCamera->stopAllActions();
    m_pCamera->runAction(
        EaseSineInOut::create(Spawn::create(MoveTo::create(1, view.camera), RotateTo::create(1, view.tilt))));
    m_pBackground->runAction(EaseSineInOut::create(
        Spawn::create(MoveTo::create(1, view.background), ScaleTo::create(1, view.scale))));
}

// --- betting

void Missile_Table::OnBtnChoose(int area) {
    m_pCallBack.Call(&BIGameCallBack::CallBackBetReq, area, Room().Stake());
}

void Missile_Table::ShowChooseArea(int area, bool show) {
    if (!IsArea(area)) return;
    m_pChoice->setVisible(show);
    if (show) {
        SetCanChooseArea(true);
        m_areas[area - 1].button->setEnabled(false);
        PlayMotion(m_pChoice, {.loop = FormatText("select%d", area)});
    }
    setCameraMask(kTableCamera);
}

void Missile_Table::SetCanChooseArea(bool enable) {
    for (const Area& area : m_areas) area.button->setEnabled(enable);
}

void Missile_Table::ShowCanBetAni(bool show) {
    for (int i = 0; i < kAreas; ++i) {
        m_areas[i].animation->setVisible(show);
        if (show) PlayMotion(m_areas[i].animation, {.loop = FormatText("num_idle%d", i + 1)});
    }
}

// --- the strike

void Missile_Table::ShowBoomAni(const MissileGameHistory& outcomes) {
    for (int i = 0; i < kAreas; ++i)
        if (outcomes[i] == kHit || outcomes[i] == kDud) DropMissile(i, outcomes[i]);
    RunLater(this, 1, [this] { ComMethod::DoDitheringAni(m_pBackground); });
}

// The usual camera sees it, so that it stands upright.
void Missile_Table::DropMissile(int index, int outcome) {
    constexpr float kInwards[kAreas] = {15, 0, -15};
    ExSkeletonAnimation* missile =
        AddSkeleton(m_pBackground, kMainSkeleton, {outcome == kHit ? "boom" : "boom_un"},
                    MISSILE_AREA_POS[index] + Vec2{kInwards[index], 30}, 100);
    missile->setScale(0.9f);
    RemoveAfter(missile, 3.5f);
    PlaySound(outcome == kHit ? "airboom_boom" : "airboom_unboom");
}

void Missile_Table::CleanPlayerHead(const MissileGameHistory& outcomes) {
    for (int i = 0; i < kAreas; ++i)
        if (outcomes[i] == kHit) m_areas[i].button->removeAllChildren();
}

void Missile_Table::ShowAreaWin(const MissileGameHistory& outcomes) {
    CleanPlayerHead(outcomes);
    for (int i = 0; i < kAreas; ++i) {
        m_areas[i].animation->setVisible(outcomes[i] != kHit);
        if (outcomes[i] != kHit)
            PlayMotion(m_areas[i].animation, {.loop = FormatText("select%d_flicker", i + 1)});
    }
}

// --- heads

void Missile_Table::SetPlayerBet(int oldArea, int newArea, const BClientPlayerInfo& player) {
    B_PlayerNode node;
    node.Take(player);
    SetPlayerBet(oldArea, newArea, node);
}

void Missile_Table::SetPlayerBet(int oldArea, int newArea, const B_PlayerNode& player) {
    constexpr Vec2 kOwnPlace{183, 58};
    for (const int area : {oldArea, newArea})
        if (IsArea(area)) m_areas[area - 1].button->removeChildByTag(player.m_iUserID);
    if (!IsArea(newArea)) return;
    const bool own = player.m_iUserID == User().iUserID;
    auto* head = make<Missile_PlayerInfo>();
    head->initPlayerInfo(own, player);
    head->setTag(player.m_iUserID);
    PutAt(m_areas[newArea - 1].button, head, kOwnPlace, own ? 1 : 0);
    ResetPlayerHead(newArea - 1);
    setCameraMask(kTableCamera);
}

// All but the player's own.
void Missile_Table::ResetPlayerHead(int index) {
    constexpr Vec2 kPlaces[] = {{46, 166},  {106, 166}, {166, 166}, {46, 120},
                                {106, 120}, {166, 120}, {46, 58},   {106, 58}};
    size_t taken = 0;
    for (Node* head : m_areas[index].button->getChildren())
        if (head->getTag() != User().iUserID)
            head->setPosition(taken < std::size(kPlaces) ? kPlaces[taken++] : GetRandomPos());
}

Vec2 Missile_Table::GetRandomPos() {
    return {38 + 169 * Random::between(0.1f, 0.9f), 38 + 144 * Random::between(0.1f, 0.9f)};
}

void Missile_Table::ShowPlayerGet(int area, int userId) {
    auto* head = IsArea(area) ? m_areas[area - 1].button->child<Missile_PlayerInfo>(userId) : nullptr;
    if (!head) return;
    head->ShowCoinAni();
    if (userId != User().iUserID)
        RunLater(this, Missile_PlayerInfo::kLeaveSeconds, [this, area] { ResetPlayerHead(area - 1); });
}

void Missile_Table::ClearAllUserInfo() {
    for (const Area& area : m_areas) area.button->removeAllChildren();
}

}  // namespace ns_brmissile
