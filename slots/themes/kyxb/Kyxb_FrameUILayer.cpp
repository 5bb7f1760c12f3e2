#include "slots/themes/kyxb/Kyxb_FrameUILayer.h"

#include <algorithm>

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/kyxb/Kyxb_GameLogic.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char *kBadgeSkeleton = "eff_spine_XB_bcs", *kCounterSkeleton = "eff_spine_XB_FGspin";
constexpr float kBadgeHeight = 60;
// The rows of 1, 8 and 1024. Those beyond them make the strip look like a ring.
constexpr int kRowOfOne = 2, kRowOfEight = 5, kHighestRow = 12;
constexpr Vec2 kFreeGameShift{0, (kRowOfOne - kRowOfEight) * kBadgeHeight};

Vec2 BadgePlace(int row) { return {17, kBadgeHeight * (row + 0.5f)}; }

}  // namespace

// In place of the plain grid.
void Kyxb_FrameUILayer::onEnter() {
    PZGameLayer::onEnter();
    const Size window = Director::getInstance()->getWinSize();
    const Vec2 middle{window.width / 2, window.height / 2};
    m_pSceneBgAni = AddSkeleton(this, "eff_spine_XB_cj", {}, middle, -1);
    AddColumn(middle + Vec2(460, 10));
    AddSlotPicture(this, "XB_fg_dk_an.png", middle + Vec2(474, -9));
    AddCounter(middle + Vec2(478, 228.85f));
    setMultiplesFrameNum(0);
}

void Kyxb_FrameUILayer::AddColumn(const Vec2& place) {
    m_pMultipleFrame = AddSlotPicture(this, "XB_game_pm_bgmk.png", place);
    const float middle = m_pMultipleFrame->getContentSize().width / 2;
    m_pFrameAni = AddSkeleton(m_pMultipleFrame.get(), kBadgeSkeleton, {.loop = "loop_d"}, {middle + 16, 166});
    Node* window = ClippingRectangleNode::create({-200, 0, 500, 315});
    window->setPosition(middle, 15);
    m_pMultipleFrame->addChild(window);
    m_pBadgeStrip = Node::create();
    window->addChild(m_pBadgeStrip.get());
    for (int row = 0; row < kBadges; ++row) {
        m_pBadgeAni[row] = AddSkeleton(m_pBadgeStrip.get(), kBadgeSkeleton, {.loop = "loop_m"});
        m_pBadgeNum[row] = Sprite::create();
        AttachToSlot(m_pBadgeAni[row].get(), "beishu", m_pBadgeNum[row].get());
    }
    m_pMultipleCover = AddSlotPicture(this, "XB_basegame_mb.png", place);
}

void Kyxb_FrameUILayer::AddCounter(const Vec2& place) {
    m_pFreeSpinNode = Node::create();
    m_pFreeSpinNode->setPosition(place);
    m_pFreeSpinNode->setVisible(false);
    addChild(m_pFreeSpinNode.get());
    m_pFreeSpinAni = AddSkeleton(m_pFreeSpinNode.get(), kCounterSkeleton, {"cx"});
    m_pFreeNumLabel = Label::createWithBMFont("Slot_xb_num2.fnt", "0");
    m_pFreeNumLabel->setName("free spins left");
    m_pFreeNumLabel->setScale(0.7f);
    m_pFreeNumLabel->setPosition(-3, 1);
    AttachToSlot(m_pFreeSpinAni.get(), "shuzi", m_pFreeNumLabel.get());
}

// --- the column at rest

int Kyxb_FrameUILayer::FirstRow() const { return m_bFreeLayout ? kRowOfEight : kRowOfOne; }

int Kyxb_FrameUILayer::MultipleOfRow(int row) const {
    if (row < kRowOfOne) return Kyxb::kHighestMultiple >> (kRowOfOne - 1 - row);
    if (row > kHighestRow) return Kyxb_GameLogic::GetDoublingMultiple(m_bFreeLayout, row - kHighestRow - 1);
    return 1 << (row - kRowOfOne);
}

void Kyxb_FrameUILayer::LayOut(bool freeGame) {
    m_bFreeLayout = freeGame;
    m_iSelected = -1;
    for (int row = 0; row < kBadges; ++row) {
        m_pBadgeAni[row]->stopAllActions();
        m_pBadgeAni[row]->setPosition(BadgePlace(row));
        m_pBadgeNum[row]->setVisible(row < kRowOfOne || row >= FirstRow());
        ChangeSlotPicture(m_pBadgeNum[row].get(), FormatText("x%d.png", MultipleOfRow(row)));
    }
    m_pBadgeStrip->stopAllActions();
    m_pBadgeStrip->setPosition(0, 0);
    ChangeSlotPicture(m_pMultipleFrame.get(), freeGame ? "XB_game_pm_fgmk.png" : "XB_game_pm_bgmk.png");
    ChangeSlotPicture(m_pMultipleCover.get(), freeGame ? "XB_freegame_mb.png" : "XB_basegame_mb.png");
    PlayMotion(m_pSceneBgAni.get(), {.loop = freeGame ? "bj_free" : "bj_base"});
}

void Kyxb_FrameUILayer::Select(int row) {
    if (m_iSelected >= 0)
        ChangeSlotPicture(m_pBadgeNum[m_iSelected].get(), FormatText("x%d.png", SelectedMultiple()));
    m_iSelected = row;
    if (row >= 0) ChangeSlotPicture(m_pBadgeNum[row].get(), FormatText("x%d_xz.png", SelectedMultiple()));
}

void Kyxb_FrameUILayer::JumpTo(int falls) {
    const int rows = std::clamp(falls, 0, kHighestRow - FirstRow());
    m_pBadgeStrip->setPositionY(-kBadgeHeight * rows);
    Select(FirstRow() + rows);
}

void Kyxb_FrameUILayer::setMultiplesFrameNum(int falls) {
    LayOut(false);
    JumpTo(falls);
}

void Kyxb_FrameUILayer::countinueSetMultiplesFrameNum(int falls) {
    LayOut(true);
    for (int row = kRowOfOne; row < kBadges; ++row)
        m_pBadgeAni[row]->setPosition(BadgePlace(row) + kFreeGameShift);
    JumpTo(falls);
}

// --- in a chain

void Kyxb_FrameUILayer::Promote(int row, float flashSeconds) {
    Select(row);
    PlayMotion(m_pBadgeAni[row].get(), {"change_m", "loop_m"});
    PlayMotion(m_pFrameAni.get(), {"change_d", "loop_d"});
    RemoveAfter(AddSkeleton(m_pBadgeAni[row].get(), kBadgeSkeleton, {"change_u"}), flashSeconds);
    Slot_BaseSound::PlayEffectSound("west_symbol_multitrans");
}

void Kyxb_FrameUILayer::setMultiplesFrameNumDown(int falls) {
    if (falls < 0 || falls >= kHighestRow - FirstRow()) return;
    m_pBadgeStrip->stopAllActions();
    m_pBadgeStrip->runAction(MoveTo::create(0.2f, Vec2(0, -kBadgeHeight * (falls + 1))));
    Promote(FirstRow() + falls + 1, 3);
}

void Kyxb_FrameUILayer::setMultiplesFrameNumBack(int falls) {
    if (falls < 0) return;
    if (m_iSelected != FirstRow()) Select(-1);
    m_pBadgeStrip->stopAllActions();
    m_pBadgeStrip->runAction(Sequence::create(MoveTo::create(0.1f * falls, Vec2()),
                                              CallFunc::create([this] { Select(FirstRow()); })));
}

// --- into free games

void Kyxb_FrameUILayer::SetMultiplesFrameFree() {
    LayOut(true);
    prepareMultiplesFrameNum();
}

// What takes the low multipliers away waits in its first pose.
void Kyxb_FrameUILayer::prepareMultiplesFrameNum() {
    if (m_pChangeAni) m_pChangeAni->removeFromParent();
    const Vec2 place{m_pMultipleFrame->getContentSize().width / 2 + 16, 296};
    m_pChangeAni = AddSkeleton(m_pMultipleFrame.get(), kBadgeSkeleton, {"b_to_f_xc"}, place);
    m_pChangeAni->update(0.01f);
    m_pChangeAni->setTimeScale(0);
    m_pChangeAni->setEventListener([](TrackEntry*, const std::string& event) {
        if (event.starts_with("audio_pa")) Slot_BaseSound::PlayEffectSound("west_free_multi");
        if (event == "audio_roll") Slot_BaseSound::PlayEffectSound("west_police_roll");
    });
    m_pFrameAni->setVisible(false);
}

void Kyxb_FrameUILayer::setMultiplesFrameNumDisappear() {
    if (!m_pChangeAni) return;
    m_pChangeAni->setTimeScale(1);
    RunLater(m_pChangeAni.get(), 1.5f, [this] {
        setFreeGameEnterMultiplesNumDown();
        m_pFrameAni->setVisible(true);
        m_pChangeAni->removeFromParent();
    });
}

void Kyxb_FrameUILayer::setFreeGameEnterMultiplesNumDown() {
    for (int row = kRowOfOne; row < kBadges; ++row)
        m_pBadgeAni[row]->runAction(MoveTo::create(0.6f, BadgePlace(row) + kFreeGameShift));
    RunLater(m_pBadgeAni[kRowOfEight].get(), 0.4f, [this] { Promote(kRowOfEight, 2.6f); });
}

// --- the counter

void Kyxb_FrameUILayer::SetFreeGameTimes(int left, Counter how) {
    if (how == kHide) return m_pFreeSpinNode->setVisible(false);
    m_pFreeNumLabel->setString(std::to_string(left));
    if (how == kAppear) {
        m_pFreeSpinNode->setVisible(true);
        PlayMotion(m_pFreeSpinAni.get(), {"cx", "idle"});
    } else if (how == kAdd) {
        PlayMotion(m_pFreeSpinAni.get(), {"zj_d", "idle"});
        RemoveAfter(AddSkeleton(m_pFreeSpinNode.get(), kCounterSkeleton, {"zj_u"}), 1);
    }
}

}  // namespace SLOTCOMMON_NS
