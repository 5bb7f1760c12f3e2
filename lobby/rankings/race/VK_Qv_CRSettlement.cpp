#include "lobby/rankings/race/VK_Qv_CRSettlement.h"

#include <algorithm>

#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/DialogButton.h"
#include "common/ShareKind.h"
#include "common/messages/RunBlocking.h"
#include "framework/ModalMask.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/Avatars.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/rankings/race/RaceParts.h"
#include "lobby/rankings/race/VK_QvCoinRankLayer.h"
#include "lobby/rankings/race/VK_Qv_CRAllUserSettlement.h"
#include "lobby/shop/items/ItemTable.h"

using namespace rankings;

namespace {

constexpr int kCloseCaption = 49;
constexpr AvatarLook kPromptAvatar = {83, AvatarLook::kPlainFrame, 30, 30, 30};

Node* CreateRankBadge(int rank) {
    constexpr int kMedals = 3;
    std::vector<Node*> parts;
    if (rank >= 1 && rank <= kMedals) parts.push_back(CreateFrame(FormatText("JBCCS_icon_rank%d.png", rank)));
    parts.push_back(CreateDigits("JBCCS_js_rank_num.fnt", FormatText("+%d", rank)));
    return CreateRow(parts, 2);
}

void SlideInResult(Node* part, int index) {
    enableCascadeOpacityRecursively(part, true);
    part->setPosition(50, 0);
    ComeIn(part, 1.5f + 0.07f * index, {MoveTo::create(0.2f, Vec2(-5, 0)), MoveTo::create(0.2f, Vec2())});
}

void AddPromptButton(Node* place, ButtonColor color, int caption, std::function<void()> onClick) {
    ui::Button* button = CreateDialogButton(color, caption, std::move(onClick));
    button->setScale(0.7f);
    button->setZoomScale(0.02f);
    place->addChild(button);
}

}  // namespace

void VK_Qv_CRSettlement::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"comm_msg_box_res.plist", "VK_lobby_coin_rank.plist", "VK_lobby_coin_rank_word.plist",
                     "VK_lobby_award.plist", "VK_kefu_res.plist", "VK_lb_player_info_2.plist",
                     "VK_prop_img_ui.plist"});
    AddModalMask(this);
    ExSkeletonAnimation* stage = AddLevelChange();
    AttachToSlot(stage, "js_level", CreateRankBadge(Race().m_iLastRank));
    AddButtons(stage);

    const Node* scene = AddScene(this, "csd/Lobby_CoinRank_JieSuanNode.csb", 2);
    Node *numbers = PartOf(scene, "Node_BaseInfo"), *reward = PartOf(scene, "Node_Reward");
    ShowNumbers(numbers);
    ShowReward(reward);
    SlideInResult(numbers, 0);
    SlideInResult(reward, 1);
}

ExSkeletonAnimation* VK_Qv_CRSettlement::AddLevelChange() {
    const int before = Race().m_iLastLevel, now = Race().m_iLevel;
    const std::string way = before > now ? "js_down" : before < now ? "js_up" : "js_keep";
    const auto play = [this](int z, const std::string& once, const std::string& loop = {}) {
        return AddSkeleton(this, "eff_spine_VK_jbcc_js", {once, loop}, ScreenMiddle(), z);
    };
    ExSkeletonAnimation* stage = play(1, way + "_d", "js_level_loop");
    play(5, FormatText("js_y_%d_%d", before, now));
    if (before != now) {
        play(3, FormatText("js_z_level%d", before));
        play(10, way + "_u");
    }

    const RefPtr<Sprite> title = CreateFrame(FormatText("JBCCS_levelup_title_%d.png", before > now ? 2 : 1));
    title->setName("Title");
    AttachToSlot(stage, "title", title);
    stage->setEventListener([title](TrackEntry*, const std::string& event) {
        if (event == "title_change") title->setSpriteFrame("JBCCS_js_title.png");
    });
    return stage;
}

void VK_Qv_CRSettlement::AddButtons(ExSkeletonAnimation* stage) {
    AttachToSlot(stage, "btn_z",
                 CreateButton(kGreenButton, "BtnClose", [this](Ref* sender) { OnBtnClose(sender); },
                              {.caption = ButtonText(kCloseCaption)}));
    Node* share = AddTouchable(AttachToSlot(stage, "btn_y", Node::create()), kYellowButton, "BtnShare", {},
                               [this](Ref* sender) { OnBtnShare(sender); });
    PutAt(share, ComMethod::CreateButtonTTF(ButtonText(kCaptionShare), 36, kCaptionBrown),
          MiddleOf(*share) + Vec2(18, 0));
    AddFrame(share, "VK_fx_btn_fb.png", {36, MiddleOf(*share).y}, {.scale = 0.4f});
}

void VK_Qv_CRSettlement::ShowNumbers(Node* part) const {
    WritePart(part, "Text_1", Amount(ToInt64(Race().m_szLastActMoney), kGrouped));
    WritePart(part, "Text_2", Amount(Race().m_iLastValueB, kDigits));
    WritePart(part, "Text_3", Amount(Race().m_iLastValueA, kGrouped));
}

void VK_Qv_CRSettlement::ShowReward(Node* part) {
    const std::string reward = Race().GetRewardStrConf(Race().m_iLastLevel, Race().m_iLastRank);
    part->setVisible(!reward.empty());
    PutAt(part, VK_QvCoinRankLayer::CreateRewardNodes(reward, 120, 1, 0),
          PlaceIn(part, PartOf(part, "Node_Pos")));
    const std::vector<RewardItem> items = ReadRewardItems(reward);
    const auto frame = std::ranges::find_if(items, &RewardItem::IsHeadFrame);
    if (frame != items.end()) m_iHeadFrameId = frame->type;
}

void VK_Qv_CRSettlement::OnBtnShare(Ref* sender) {
    ClickIf(sender);
    VK_QvLobbyLayer* lobby = RunningLobby();
    if (!lobby) return;
    lobby->CallBackShare(kShareRace, "");
    OnBtnClose(nullptr);
}

void VK_Qv_CRSettlement::OnBtnClose(Ref* sender) { MayWearFrame() ? AskToWearFrame() : ConfirmClose(sender); }

bool VK_Qv_CRSettlement::MayWearFrame() const {
    if (m_iHeadFrameId <= 0 || m_iHeadFrameId == User().iUsePropID1) return false;
    const PropInfo held = Logic().GetPropInfo(m_iHeadFrameId);
    return held.iPropID > 0 && held.iPropNum > 0;
}

void VK_Qv_CRSettlement::AskToWearFrame() {
    constexpr int kTexts = 3, kFirstText = 617;
    m_pPrompt = AddScene(this, "csd/Lobby_CoinRank_HeadFrame.csb", kWindowOrder);
    m_pPrompt->setName("pHeadFramRootNode");
    AddModalMask(m_pPrompt, 0, [this] {
        if (!m_pPrompt->find("Node_Btn_L")) ConfirmClose(this);  // its file is missing
    });
    for (int i = 0; i < kTexts; ++i)
        WritePart(m_pPrompt, FormatText("Text_%d", i + 1), LobbyText(kFirstText + i))->setVisible(i == 0);

    AvatarFace plain = OwnFace();
    plain.charge = plain.frameProp = 0;
    PartOf(m_pPrompt, "Node_L")->addChild(MakeAvatar(plain, kPromptAvatar));
    if (Sprite* frame = ItemTable::CreatePicture(m_iHeadFrameId))
        PutAt(PartOf(m_pPrompt, "Node_R"), frame)->setScale(0.6f);
    AddPromptButton(PartOf(m_pPrompt, "Node_Btn_L"), ButtonColor::Green, kCaptionNo,
                    [this] { ConfirmClose(this); });
    AddPromptButton(PartOf(m_pPrompt, "Node_Btn_R"), ButtonColor::Yellow, kCaptionOk,
                    [this] { OnBtnUseHeadFram(this); });
}

void VK_Qv_CRSettlement::OnBtnUseHeadFram(Ref* sender) {
    PlayClick();
    NextFrameUseHeadFram(sender);
}

void VK_Qv_CRSettlement::NextFrameUseHeadFram(Ref*) {
    constexpr int kWear = 1;
    RunBlocking(
        this, [frame = m_iHeadFrameId] { return Logic().SendUserUsedPropReq(frame, kWear); },
        [this] { ShowWornFrame(); });
}

void VK_Qv_CRSettlement::ShowWornFrame() {
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->CallBackRefreshUserInfo();
    for (const char* part : {"Node_L", "Node_R", "Node_Btn_L", "Node_Btn_R", "Text_1"})
        PartOf(m_pPrompt, part)->setVisible(false);
    for (const char* part : {"Text_2", "Text_3"}) PartOf(m_pPrompt, part)->setVisible(true);
    PartOf(m_pPrompt, "Node_M")->addChild(MakeAvatar(OwnFace(), kPromptAvatar));
    AddPromptButton(PartOf(m_pPrompt, "Node_Btn_M"), ButtonColor::Yellow, kCaptionOk,
                    [this] { ConfirmClose(this); });
}

void VK_Qv_CRSettlement::ConfirmClose(Ref* sender) {
    ClickIf(sender);
    removeFromParent();
    if (Race().m_vcSettlementUserInfo.empty() || Race().m_llTotalLottery < 1)
        return RunLobbyAction(kActionNext);
    if (VK_QvLobbyLayer* lobby = RunningLobby())
        lobby->ShowWindow(make<VK_Qv_CRAllUserSettlement>(), kWindowOrder);
}
