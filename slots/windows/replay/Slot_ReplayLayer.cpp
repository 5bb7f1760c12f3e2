#include "slots/windows/replay/Slot_ReplayLayer.h"

#include "app/Dialogs.h"
#include "app/GameSceneBase.h"
#include "common/ShareKind.h"
#include "common/pictures/RaVuzo_DedeViri.h"
#include "common/pictures/VK_QvLayerShareUtil.h"
#include "framework/ModalMask.h"
#include "framework/RunLater.h"
#include "lobby/logic/ReplayFile.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/main/LobbyAction.h"
#include "lobby/main/RunningLobby.h"
#include "slots/effects/WindowParts.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseShareLayer.h"
#include "slots/framework/view/Slot_BaseGameView.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

struct ReplayPlaces {
    Vec2 topCorner, bottomCorner;  // the left ones
    Vec2 share, player, recordMark, close;
};

ReplayPlaces PlacesOnScreen() {
    const Vec2 wider = SideShift();
    if (!IsUpright())
        return {Vec2(-590, 246) - wider, Vec2(-590, -268) - wider, {0, -287},
                Vec2(-461, 318) - wider, Vec2(-542, -260) - wider, Vec2(590.5f, 309) + wider};
    const Size window = Director::getInstance()->getWinSize();
    const float right = window.width / 2, bottom = -window.height / 2;
    const float top = -bottom - (GameSceneBase::m_ptBOffset.y > 0 ? 40 : 0);
    return {{70 - right, top - 133}, {70 - right, bottom + 133},     {0, bottom + 50},
            {190 - right, top - 42}, {121.5f - right, bottom + 224}, {right - 54, top - 39}};
}

// With the owner's looks, also if that is the player himself.
SlotReplay ReplayWithOwner() {
    SlotReplay replay = Lobby();
    const UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    if (replay.m_iReplayOwnerID != user.iUserID) return replay;
    replay.m_szReplayNickName = user.szNickName;
    replay.m_iReplayIconID = user.iShowID;
    replay.m_iReplaySex = user.iSex;
    replay.m_iReplayVip = VK_LogicLayer::GetVip();
    replay.m_iReplayPropID = Lobby().JudgePropTime(user.iUsePropID1) > 0 ? user.iUsePropID1 : 0;
    return replay;
}

void Report(ReplayStep step) { LogReplayUse(step, Lobby().m_iReplayGameID, 0, 0, Lobby().m_szReplayId); }

}  // namespace

void Slot_ReplayLayer::onEnter() {
    PZGameLayer::onEnter();
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
    AddSheets(this, {"gamebase_replay_u.plist", "gamebase_share_u.plist", "comm_msg_box_res.plist",
                     "basegame_msg_box_word.plist", "VK_lb_player_info.plist"});
    AddEndNode();
    PutAt(this, GetPlayerNode(), PlacesOnScreen().player);
    AddPlayNode();
    ShowPlaying();
}

void Slot_ReplayLayer::AddEndNode() {
    const ReplayPlaces places = PlacesOnScreen();
    Node* end = PutAt(this, Node::create());
    m_pEndNode = end;
    AddModalMask(end, 160);
    for (const float side : {1, -1}) {
        AddSlotPicture(end, "VK_rank_hf_k.png", {side * places.topCorner.x, places.topCorner.y})
            ->setScale(side, 1);
        AddSlotPicture(end, "VK_rank_hf_k.png", {side * places.bottomCorner.x, places.bottomCorner.y})
            ->setScale(side, -1);
    }
    m_pShareBtn =
        AddButton(end, "ReplayShare", "slot_base_share_btn.png", places.share, &Slot_ReplayLayer::onBtnShare);
    m_pShareBtn->loadTextureDisabled("slot_base_share_btn.png", ui::TextureResType::Plist);
    AddButton(end, "ReplayAgain", "VK_rank_hf_bf.png", {}, &Slot_ReplayLayer::onBtnReplay);
}

void Slot_ReplayLayer::AddPlayNode() {
    const ReplayPlaces places = PlacesOnScreen();
    m_pPlayNode = PutAt(this, Node::create());
    Sprite* mark = AddSlotPicture(m_pPlayNode.get(), "VK_rank_rec.png", places.recordMark);
    m_pRecordLight = AddSlotPicture(mark, "VK_rank_rec2.png", {75, 29});
    AddButton(m_pPlayNode.get(), "ReplayClose", "VK_jjj_btn_x.png", places.close,
              &Slot_ReplayLayer::onBtnClose);
}

Node* Slot_ReplayLayer::GetPlayerNode() {
    const SlotReplay owner = ReplayWithOwner();
    Sprite* card = CreateSlotPicture("VK_rank_grxx_bg.png");
    AddSlotPicture(card, owner.m_iReplaySex != 0 ? "XK_grxx_icon_nv.png" : "XK_grxx_icon_nan.png",
                   {67.5f, 36})
        ->setScale(0.75f);
    const int frame = RaVuzo_DedeViri::GetUserIconKuanType(owner.m_iReplayVip, 0);
    auto* avatar = RaVuzo_DedeViri::create();
    avatar->initUserIcon(owner.m_iReplayOwnerID, {}, owner.m_iReplayIconID, {67, 67}, frame,
                         frame == 0 ? 14 : 20, {}, owner.m_iReplayPropID, 20);
    PutAt(card, avatar, {0, 30}, 10)->ShowUserIconLoopAni();
    AddCutText(card, owner.m_szReplayNickName, {.font = kSystem, .anchor = kLeft}, {90, 36}, 150);
    return card;
}

ui::Button* Slot_ReplayLayer::AddButton(Node* parent, const char* name, const char* face, const Vec2& place,
                                        void (Slot_ReplayLayer::*action)()) {
    return AddSlotButton(parent, {name, face, {}, place}, [this, action] {
        const int64_t now = Clock::wallSeconds();
        if (now > std::exchange(m_llLastClickTime, now)) (this->*action)();
    });
}

// --- playing, and the end

void Slot_ReplayLayer::ShowPlaying() {
    m_pEndNode->setVisible(false);
    m_pRecordLight->stopAllActions();
    m_pRecordLight->runAction(RepeatForever::create(
        Sequence::create(FadeTo::create(fm_pAniTime, 255), DelayTime::create(fm_pAniTime),
                         FadeTo::create(fm_pAniTime, 0), DelayTime::create(fm_pAniTime))));
}

void Slot_ReplayLayer::SetEndNodeVisible() {
    m_pRecordLight->stopAllActions();
    m_pRecordLight->setOpacity(255);
    m_pEndNode->setVisible(true);
    m_pPlayNode->setVisible(true);
}

void Slot_ReplayLayer::onBtnReplay() {
    ShowPlaying();
    Lobby().m_iReplaySpinIndex = 0;
    if (m_pMainUILayer) m_pMainUILayer->DoReplayGameStart();
    Report(kReplayRepeated);
}

// The lobby then leads into that game, without the choice between the two versions of Zezo.
void Slot_ReplayLayer::onBtnClose() {
    Report(m_pEndNode->isVisible() ? kReplayClosedAtEnd : kReplayClosedEarly);
    if (RunningLobby()) {
        const int game = Lobby().m_iReplayGameID;
        if (game == kSlotZezo || game == kSlotZaza2) Lobby().m_iZezoChooser = 1;
        Lobby().m_iSlotQuitEvent = kActionGame + game;
    }
    if (Slot_BaseGameView* view = Slot_BaseGameView::shareGameView()) view->CallBackLeaveGame(0);
}

// --- sharing

// The picture shows no more of this than the owner's card.
void Slot_ReplayLayer::onBtnShare() {
    m_pEndNode->setVisible(false);
    m_pPlayNode->setVisible(false);
    Report(kReplayShared);
    log("Slot_ReplayLayer: sharing begins");
    m_pShareBtn->setEnabled(false);
    Save(m_pMainUILayer.get(), Director::getInstance()->getWinSize(), true, &Slot_ReplayLayer::CallBackShot);
}

void Slot_ReplayLayer::Save(Node* node, const Size& size, bool wholeScreen, Saved next) {
    VK_QvLayerShareUtil* pictures = VK_QvLayerShareUtil::getInstance();
    if (pictures->IsSaving()) return SaveCallBack(false, {});
    const auto saved = [self = WeakRef<Slot_ReplayLayer>(this), next](bool success, const std::string& path) {
        if (self && self->isRunning()) (self.get()->*next)(success, path);
    };
    pictures->InitShareLayer(node, size, {}, m_pShareName, nullptr, saved, wholeScreen);
}

void Slot_ReplayLayer::CallBackShot(bool success, const std::string& path) {
    m_pSharePic = success ? Sprite::create(path) : nullptr;
    if (!m_pSharePic || m_pSharePic->getContentSize() == Size()) return SaveCallBack(false, path);
    m_pSharePic->setAnchorPoint({0, 0});
    AddShareBadges(m_pSharePic.get());
    AddNextFrameToDo(&Slot_ReplayLayer::NextFrameShare);
}

void Slot_ReplayLayer::NextFrameShare(Ref*) {
    Save(m_pSharePic.get(), m_pSharePic->getContentSize(), false, &Slot_ReplayLayer::SaveCallBack);
}

void Slot_ReplayLayer::SaveCallBack(bool success, const std::string& path) {
    m_pSharePic = nullptr;
    SetEndNodeVisible();
    if (VK_QvLobbyLayer* lobby = RunningLobby(); lobby && success) lobby->CallBackShare(kSharePicture, path);
    RunLater(this, 1, [this] {
        log("Slot_ReplayLayer: sharing is over");
        m_pShareBtn->setEnabled(true);
    });
}

}  // namespace SLOTCOMMON_NS
