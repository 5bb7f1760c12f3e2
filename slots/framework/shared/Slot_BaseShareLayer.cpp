#include "slots/framework/shared/Slot_BaseShareLayer.h"

#include "app/Dialogs.h"
#include "app/GameSceneBase.h"
#include "common/ComMethod.h"
#include "common/IGameBaseCallBack.h"
#include "common/LobbyTexts.h"
#include "common/ShareKind.h"
#include "common/pictures/RaVuzo_DedeViri.h"
#include "common/pictures/VK_QvLayerShareUtil.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "lobby/logic/DailyKeys.h"
#include "lobby/logic/UsageType.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "platform/OsApiBase.h"
#include "slots/framework/logic/Slot_BaseGameLogic.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char *kPhotoFolder = "slot_file/", *kPhoto = "real_img.png", *kPicture = "share_img.png";
constexpr const char* kOffer = "pShareNode";
constexpr int kSkipText = 511;
constexpr float kOfferSeconds = 6, kSharedSeconds = 1;
enum { kReportShared = 0, kReportSharedLater = 1, kReportOffered = 3 };

VK_LogicLayer* Lobby() { return VK_LogicLayer::shareLogicLayer(); }

ui::Button* AddShareButton(Node* parent, const char* name, const char* picture, const Vec2& place,
                           Click click) {
    return PutAt(parent, CreateButton(picture, name, std::move(click), {.zoom = 0.1f}), place);
}

void LogShareStep(const char* step) { log("Slot_BaseShareLayer----%s", step); }

}  // namespace

void AddShareBadges(Node* picture, bool upright) {
    const Size size = picture->getContentSize();
    const char* store =
        VK_LogicLayer::IfGWApk() ? "slot_base_share_app_gw.png" : "slot_base_share_app_google.png";
    AddFrame(picture, "slot_base_share_FB.png", {size.width / 2 + 29 - (upright ? 130 : 0), 27},
             {.anchor = {0.5f, 0}});
    AddFrame(picture, store, {size.width - (upright ? 14 : 94), size.height - 27}, {.anchor = {1, 1}});
}

Slot_BaseShareLayer::Slot_BaseShareLayer() {
    for (const char* sheet : kSheets) AddPlist(sheet);
}

void Slot_BaseShareLayer::onEnter() {
    PZGameLayer::onEnter();
    setTouchMode(TouchMode::OneByOne);
    setSwallowsTouches(true);
    setTouchEnabled(true);
}

void Slot_BaseShareLayer::onExit() {
    LogShareStep(__func__);
    if (m_bOffers) {
        Lobby()->m_bSlotShareBusy = false;
        Lobby()->m_strSlotShareImage.clear();
    }
    PZGameLayer::onExit();
}

void Slot_BaseShareLayer::setData(int kind, int gameId, int64_t money, int multiple) {
    m_win = {kind, gameId, money, multiple};
}

// --- the offer

bool Slot_BaseShareLayer::MayOffer() const {
    return !Lobby()->m_bSlotShareBusy && !Slot_BaseGameLogic::shareGameLogic()->IsInReplayGame() &&
           OsApiBase::shareOsApi()->GetPipState() < 1;
}

bool Slot_BaseShareLayer::isVertical() const {
    return !m_bFromHistory &&
           VK_LogicLayer::IfVerticalSlotGame(Slot_BaseGameLogic::m_baseLogicInfo.m_iGameID);
}

void Slot_BaseShareLayer::doScreenShotAndShare(Node* game, std::function<void()> done) {
    LogShareStep(__func__);
    m_pShotNode = game;
    m_fnDone = std::move(done);
    const std::string key = FormatText(KeyOf(DailyKey::kSlotShare), VK_LogicLayer::m_UserInfo.iUserID);
    UserDefault* settings = UserDefault::getInstance();
    if (settings->getIntegerForKey(key) == 1 || !MayOffer())
        return scheduleOnce(&Slot_BaseShareLayer::CallBackTimeEnd, 0.1f);
    settings->setIntegerForKey(key, 1);
    settings->flush();
    Lobby()->m_bSlotShareBusy = m_bOffers = true;
    Lobby()->m_strSlotShareImage = kPhoto;
    Report(kReportOffered);
    ShowOffer();
    CloseIn(kOfferSeconds);
}

void Slot_BaseShareLayer::ShowOffer() {
    const Vec2 middle = ScreenMiddle();
    const Vec2 edge = middle + SideShift();
    const bool upright = isVertical();
    Node* offer = Node::create();
    addChild(offer, 0, kOffer);
    AddShareButton(offer, "share", "slot_base_share_btn.png", middle + Vec2{0, upright ? -450.0f : -287.0f},
                   [this](Ref* sender) { OnBtnShareNew(sender); });

    Label* skip = ComMethod::CreateThaiDefaultTTFLabel(VK_QvGameText::g_szGameText[kSkipText], 40,
                                                       TextHAlignment::Right, true);
    skip->setAnchorPoint({1, 0.5f});
    PutAt(offer, skip, upright ? middle + Vec2{300, -550} : edge + Vec2{566, -306});
    const Vec2 arrow = upright ? middle + Vec2{320, -550} : edge + Vec2{586, -308};
    const auto goOn = [this](Ref* sender) { OnBtnSkip(sender); };
    PutAt(skip, CreateEmptyButton(skip->getContentSize(), {}, goOn), MiddleOf(*skip));
    AddShareButton(offer, "skip", "slot_base_share_arrow.png", arrow, goOn);
}

// Real seconds, however fast the game runs.
void Slot_BaseShareLayer::CloseIn(float seconds) {
    scheduleOnce(&Slot_BaseShareLayer::CallBackTimeEnd, RealSeconds(seconds));
}

void Slot_BaseShareLayer::CallBackTimeEnd(float) {
    LogShareStep(__func__);
    OnBtnSkip(nullptr);
}

void Slot_BaseShareLayer::OnBtnSkip(Ref*) {
    if (!isRunning()) return;
    LogShareStep(__func__);
    const auto done = std::exchange(m_fnDone, nullptr);
    removeFromParent();
    if (done) done();
}

// --- the picture

void Slot_BaseShareLayer::OnBtnShareNew(Ref*) {
    LogShareStep(__func__);
    removeChildByName(kOffer);
    CloseIn(kOfferSeconds);  // if no picture comes
    VK_QvLayerShareUtil::getInstance()->InitShareLayer(
        m_pShotNode.get(), Director::getInstance()->getWinSize(), {}, std::string(kPhotoFolder) + kPhoto,
        nullptr,
        [self = WeakRef<Slot_BaseShareLayer>(this)](bool success, const std::string& path) {
            if (self) self->CallBackShot(success, path);
        },
        true);
}

void Slot_BaseShareLayer::CallBackShot(bool success, const std::string& path) {
    LogShareStep(__func__);
    if (m_pSharePic) m_pSharePic->removeFromParent();
    const std::string file = m_bFromHistory ? FindWinBackground(m_win.game) : path;
    if (!success || file.empty() || !FileUtils::getInstance()->isFileExist(file)) return OnBtnSkip(nullptr);
    m_pSharePic = Sprite::create(file);
    m_pSharePic->setAnchorPoint({0, 0});
    m_pSharePic->setVisible(false);
    addChild(m_pSharePic.get(), 1000);
    Node* middle = PutAt(m_pSharePic.get(), Node::create(), MiddleOf(*m_pSharePic.get()));
    SpriteAddItem();
    if (m_bFromHistory && !DrawWin(m_win, middle, this)) return OnBtnSkip(nullptr);
    CloseIn(kOfferSeconds);
    AddNextFrameToDo(&Slot_BaseShareLayer::doSaveAndShare);
}

// Where the picture comes from: the player, and the application's badges.
void Slot_BaseShareLayer::SpriteAddItem() {
    LogShareStep(__func__);
    const Size size = m_pSharePic->getContentSize();
    const bool upright = isVertical();
    AddShareBadges(m_pSharePic.get(), upright);
    const std::string file = FileUtils::getInstance()->getWritablePath() + "VK_mark.png";
    if (FileUtils::getInstance()->isFileExist(file)) {
        Sprite* mark = PutAt(m_pSharePic.get(), Sprite::create(file), {size.width - (upright ? 16 : 96), 27});
        mark->setAnchorPoint({1, 0});
        mark->setScale(1.17f);
    }
    AddPlayer({upright ? 64.0f : 114.0f, size.height - 56});
}

void Slot_BaseShareLayer::AddPlayer(Vec2 place) {
    constexpr int kPlainFrame = 8;
    const UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    Sprite* plate = AddFrame(m_pSharePic.get(), "Slot_record_ncbg.png", place + Vec2{102, 0}, {.z = 10});
    AddCutText(plate, user.szNickName, {24, {203, 137, 72}, kSystem, kLeft}, {17, MiddleOf(*plate).y}, 168);

    const int frame = RaVuzo_DedeViri::GetUserIconKuanType(VK_LogicLayer::GetVip(), kPlainFrame);
    const bool wearsFrame = Lobby()->JudgePropTime(user.iUsePropID1) > 0;
    auto* avatar = RaVuzo_DedeViri::create();
    avatar->initUserIcon(user.iUserID, user.szImgUrl, user.iShowID, {70, 70}, frame,
                         frame == kPlainFrame ? 12 : 18, {}, wearsFrame ? user.iUsePropID1 : 0, 18);
    PutAt(m_pSharePic.get(), avatar, place, 10)->ShowUserIconLoopAni();
}

// --- sharing it

void Slot_BaseShareLayer::doSaveAndShare(Ref*) {
    LogShareStep(__func__);
    m_pSharePic->setVisible(true);
    VK_QvLayerShareUtil::getInstance()->InitShareLayer(
        m_pSharePic.get(), m_pSharePic->getContentSize(), {}, kPicture, nullptr,
        [self = WeakRef<Slot_BaseShareLayer>(this)](bool success, const std::string& path) {
            if (self) self->SaveCallBack(success, path);
        },
        false);
    if (m_pSharePic) m_pSharePic->setVisible(false);
}

void Slot_BaseShareLayer::SaveCallBack(bool success, const std::string& path) {
    LogShareStep(__func__);
    if (m_pSharePic) m_pSharePic->removeFromParent();
    if (!success) return OnBtnSkip(nullptr);
    if (auto* lobby = dynamic_cast<IGameBaseCallBack*>(GameSceneBase::m_pLobbyView.get()))
        lobby->CallBackShare(kSharePicture, path);
    Report(m_bFromHistory ? kReportSharedLater : kReportShared);
    CloseIn(kSharedSeconds);
}

void Slot_BaseShareLayer::Report(int step) const {
    constexpr int kJackpot = 4, kMaxWin = 99;
    const bool isOwnKind = (m_win.kind > 0 && m_win.kind < kJackpot) || m_win.kind == kMaxWin;
    const int code = isOwnKind ? m_win.kind : kJackpot;
    Lobby()->RecordGameStateNew2(kUseShareOfWin, step, m_win.game, code, m_win.money);
}

}  // namespace SLOTCOMMON_NS
