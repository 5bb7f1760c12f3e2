#include "slots/windows/offers/Slot_BaseTurboBetAni.h"

#include "app/BaseGlobal.h"
#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "framework/ModalMask.h"
#include "framework/RunLater.h"
#include "slots/effects/WindowParts.h"
#include "slots/framework/shared/Slot_BaseText.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

constexpr int kClockTimer = 5, kExpiryTimer = 10;
constexpr const char *kTurboSkeleton = "slot_turbo_bet_Eff_activity", *kClockFont = "bs_turbo_num2.fnt";
constexpr const char *kPopUpAni = "pTcAni", *kFrameAni = "pKuangTcAni", *kKeep = "TurboKeep";

// The words before the time are shorter in that language.
bool HasShortWords() { return Player().m_iLanguageType == 1; }

Label* NewTurboAmount() {
    const int64_t bet = Logic()->getTotalPlayMoneyByBetIndex(Logic()->m_iTurboMinBetIndex);
    Label* amount = CreateDigits("slot_cut_git_k_num.fnt", BaseGlobal::GetMonyString(bet, kGrouped));
    amount->setName("TurboAmount");
    return amount;
}

// Answers the label of the time.
Label* AddClock(ExSkeletonAnimation* banner, const char* words, float wordsX, float timeX) {
    Node* line = Node::create();
    line->setCascadeColorEnabled(true);
    AddSlotPicture(line, words, {wordsX, 0});
    Label* time = AddDigits(line, kClockFont, "", {timeX, 0});
    time->setName("TurboTime");
    AttachToSlot(banner, "time", line);
    return time;
}

}  // namespace

std::string Slot_BaseTurboBetAni::GetEndTime(int seconds) {
    return ComMethod::GetClockString(seconds, ComMethod::kAllHours);
}

void Slot_BaseTurboBetAni::onEnter() {
    PZGameLayer::onEnter();
    AddPlist("vk_slots_turbo_ui.plist");
    m_pKuangNode = PutAt(this, Node::create());
    m_pTipsNode = AddGroup(this);
    m_pTipsNode->setVisible(false);
    SetTimer(kExpiryTimer, 1);
    schedule(&Slot_BaseTurboBetAni::FollowBar);
}

// In upright games: dig-dig turns the window, and the bar may change its look meanwhile.
void Slot_BaseTurboBetAni::FollowBar(float) {
    if (IsUpright()) m_pKuangNode->setPosition(m_pMainUILayer->GetVertiualBottomPos());
}

void Slot_BaseTurboBetAni::OnTimer(int id) {
    if (id == kClockTimer) return SetEndTimeLabel();
    if (Logic()->m_iTurboEndTime >= VK_LogicLayer::GetServerTime()) return;
    KillAllTimer();
    m_pMainUILayer->CallBackCreateOverTimeLayer();
}

void Slot_BaseTurboBetAni::StartCountdown() {
    SetEndTimeLabel();
    SetTimer(kClockTimer, 1);
}

void Slot_BaseTurboBetAni::SetEndTimeLabel() {
    for (Label* label : {m_pKuangTimeLabel.get(), m_pTipsTimeLabel.get()})
        if (label) label->setString(GetEndTime(TurboSecondsLeft()));
}

// --- the frame

void Slot_BaseTurboBetAni::CreateBottomKuangTipsAni(bool notifyOwner) {
    if (!m_pKuangNode) return;
    m_pKuangNode->removeAllChildren();
    m_pKuangNode->setPosition(m_ptKuangPos);
    ExSkeletonAnimation* frame = CreateSkeleton(kTurboSkeleton);
    frame->setSkin("EN");
    m_pKuangNode->addChild(frame, 0, kFrameAni);
    m_pKuangTimeLabel = AddDigits(m_pKuangNode.get(), "bs_turbo_num3.fnt", "", {});
    m_pKuangTimeLabel->setName("TurboTimeLeft");
    ChangeBottomKuangType(Lobby().CheckSlotSpinSkinStart(), 0);
    StartCountdown();
    if (notifyOwner) m_pMainUILayer->FollowBetLimit();
    m_pMainUILayer->CallBackChangeTotalBetSp(1);
}

void Slot_BaseTurboBetAni::ChangeBottomKuangType(int skinType, int loopOnly) {
    struct Look {
        Vec2 place;
        float timeY;
        const char* ending;
    };
    constexpr Look kWide{{0, 0}, 37, ""}, kWideWithSkin{{-7, 7}, 44, "_pf"}, kUpright{{0, 7}, 34, "_shu"};
    auto* frame = m_pKuangNode ? m_pKuangNode->child<ExSkeletonAnimation>(kFrameAni) : nullptr;
    if (!frame) return;
    m_pMainUILayer->CallBackChangeTotalBetSp(1);
    const Look& look = IsUpright() ? kUpright : skinType != 0 ? kWideWithSkin : kWide;
    FollowBar(0);
    frame->setPosition(look.place);
    m_pKuangTimeLabel->setPosition(0, look.timeY);
    const std::string ending = look.ending;
    PlayMotion(frame, {loopOnly ? Clip() : Clip("kuang_appear" + ending), "kuang_loop" + ending});
}

// --- the pop-ups

void Slot_BaseTurboBetAni::ClearPopUp() {
    m_pTipsNode->stopAllActions();
    m_pTipsNode->removeAllChildren();
    m_pTipsNode->setVisible(false);
    m_iCloseClick = false;
}

LayerColor* Slot_BaseTurboBetAni::OpenPopUp(uint8_t darkness) {
    ClearPopUp();
    m_pTipsNode->setPosition(0, 0);
    m_pTipsNode->setVisible(true);
    return AddModalMask(m_pTipsNode.get(), darkness);
}

ExSkeletonAnimation* Slot_BaseTurboBetAni::AddBanner(const Motion& motion, const char* heading,
                                                     Label* amount) {
    ExSkeletonAnimation* banner = AddSkeleton(m_pTipsNode.get(), kTurboSkeleton, motion);
    banner->setName(kPopUpAni);
    AttachToSlot(banner, "bet", CreateSlotPicture("TB_bet.png"));
    AttachToSlot(banner, "turbo", CreateSlotPicture("TB_turbo.png"));
    AttachToSlot(banner, "sum_text", CreateSlotPicture(heading));
    AttachToSlot(banner, "sum", amount);
    return banner;
}

void Slot_BaseTurboBetAni::CreateEnterLayer() {
    constexpr float kStay = 2.3f, kFlight = 0.3f;
    constexpr int kForText = 50;  // before the time
    const auto [duration, isNew] = Logic()->m_iTurboValue;
    if (isNew != 1) return CreateBottomKuangTipsAni(true);
    RemoveAfter(OpenPopUp(200), kStay);
    ExSkeletonAnimation* banner = AddBanner({"TC1_appear"}, "tb_wz_bt1.png", NewTurboAmount());
    AddClock(banner, "tb_wz_djs.png", -68, HasShortWords() ? 34 : 62)
        ->setString(FormatText("%s %s", Slot_BaseText::g_szSlotText[kForText], GetEndTime(duration)));
    const auto land = [this] {
        ClearPopUp();
        CreateBottomKuangTipsAni(false);
        m_pMainUILayer->CallBackChangeUnBetIndex();
    };
    m_pTipsNode->runAction(Sequence::create(DelayTime::create(kStay),
                                            EaseIn::create(MoveTo::create(kFlight, m_ptKuangPos), 2),
                                            CallFunc::create(land)));
    ReportTurboBet(TurboStep::kBegun);
}

void Slot_BaseTurboBetAni::CreateTipsLayer() {
    if (m_pTipsNode->isVisible()) return;
    OpenPopUp(200);
    Label* amount = NewTurboAmount();
    amount->setPosition(0, 8);
    ComMethod::SetLabelScaleByMaxWidth(amount, 385);
    ExSkeletonAnimation* banner = AddBanner({"TC2_appear", "TC2_loop"}, "tb_wz_bt2.png", amount);
    AddSlotButton(m_pTipsNode.get(),
                  {"TurboClose", "tb_btn_gb.png", {}, {IsUpright() ? 270.0f : 470.0f, 260}},
                  [this](Ref* sender) { onBtnClose(sender); });
    m_pTipsTimeLabel = AddClock(banner, "tb_wz_djs2.png", -78, HasShortWords() ? -32 : 35);
    m_pTipsTimeLabel->setAnchorPoint({0, 0.5f});
    StartCountdown();
}

void Slot_BaseTurboBetAni::onBtnClose(Ref*) {
    constexpr float kClosing = 0.57f;
    if (std::exchange(m_iCloseClick, true)) return;
    if (auto* banner = m_pTipsNode->child<ExSkeletonAnimation>(kPopUpAni))
        PlayMotion(banner, {"TC2_disappear"});
    m_pTipsNode->stopAllActions();
    RunLater(m_pTipsNode.get(), kClosing, [this] { ClearPopUp(); });
}

// --- its end

void Slot_BaseTurboBetAni::CreateOverTimeLayer() {
    Slot_BaseGameLogic& logic = *Logic();
    const int kept = std::exchange(logic.m_iTurboLaterBetIndex, 0);
    m_iEndedBetIndex = logic.m_iTurboMinBetIndex < 0 ? kept : logic.m_iTurboMinBetIndex;
    KillAllTimer();
    m_pKuangNode->removeAllChildren();
    m_pMainUILayer->CallBackChangeTotalBetSp(0);
    if (logic.getBetUnLockIndex() == Base().iMaxBetIndex) {  // he loses nothing
        onBtnClose(nullptr);
        return m_pMainUILayer->OnBtnCloseTurboBet(nullptr);
    }
    AddPlist("gamebase_box_msg_u.plist");
    OpenPopUp(0);
    Node* box = m_pTipsNode.get();
    AddSlotPicture(box, "Slot_lobby_ty_S.png");
    AddSlotPicture(box, "tb_tc_wz.png", {0, 64});
    AddSlotButton(box, {kKeep, "Slot_btn_M_GN.png", "tb_btn_wz2.png", {130, -97}, 0.7f},
                  [this](Ref* sender) { onBtnSave(sender); });
    AddSlotButton(box, {"TurboGiveUp", "Slot_btn_M_RD.png", "tb_btn_wz1.png", {-130, -97}, 0.7f},
                  [this](Ref* sender) { onBtnNoSave(sender); });
    ReportTurboBet(TurboStep::kOver, m_iEndedBetIndex);
}

bool Slot_BaseTurboBetAni::IsAsking() const { return !m_iCloseClick && m_pTipsNode->getChildByName(kKeep); }

void Slot_BaseTurboBetAni::End(TurboStep choice) {
    if (m_iCloseClick) return;
    onBtnClose(nullptr);
    ReportTurboBet(choice, m_iEndedBetIndex);
    if (choice == TurboStep::kKeepChosen) m_pMainUILayer->CallBackOpenBetUnLockTips();
    m_pMainUILayer->OnBtnCloseTurboBet(nullptr);
}

}  // namespace SLOTCOMMON_NS
