#include "slots/windows/ranking/Slot_RankingItem.h"

#include "app/BaseGlobal.h"
#include "app/GameSceneBase.h"
#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/pictures/RaVuzo_DedeViri.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

void Slot_RankingItem::InitInfo(const SlotRankingInfo& info, const Size& size, bool isOwn, float delay) {
    m_info = info;
    m_bOwn = isOwn;
    setContentSize(size);
    SetDelay(delay);
}

Vec2 Slot_RankingItem::At(float x) const { return {x + (m_bOwn ? 34 : 0), getContentSize().height / 2}; }

void Slot_RankingItem::Build() {
    AddRank();
    AddPlayer();
    Label* score = AddDigits(this, m_bOwn ? "gamerank_win_n_me.fnt" : "gamerank_win_n.fnt",
                             BaseGlobal::GetMonyString(ToInt64(m_info.szMoney), kGrouped), At(580));
    ComMethod::SetLabelScaleByMaxWidth(score, 338);
    AddSlotPicture(this, "Slot_rank_qm_line.png", At(760));
    AddSignature();
    PutAt(this, CreateEmptyButton(getContentSize(), {}, [this](Ref* sender) { OnClickBtn(sender); }),
          MiddleOf(*this));
}

// With the row's background.
void Slot_RankingItem::AddRank() {
    constexpr int kMedals = 3, kLastCounted = 100;
    const int rank = m_info.iRankNo;
    const bool hasMedal = rank >= 1 && rank <= kMedals;
    const std::string background =
        m_bOwn ? "Slot_rank_tiao_bg.png" : FormatText("Slot_rank_tiao_%d.png", hasMedal ? rank : kMedals + 1);
    AddSlotPicture(this, background)->setAnchorPoint({0, 0});
    if (hasMedal) {
        AddSlotPicture(this, FormatText("Slot_rank_mc_%d.png", rank), At(70));
        return;
    }
    const std::string text = rank < 0 ? "--" : rank > kLastCounted ? "100+" : std::to_string(rank);
    AddDigits(this, "gamerank_mc_n.fnt", text, At(80));
}

void Slot_RankingItem::AddPlayer() {
    constexpr int kPlainFrame = 8;
    AddSlotPicture(this, "Slot_rank_txinfo.png", At(272));
    const int frame =
        RaVuzo_DedeViri::GetUserIconKuanType(VK_LogicLayer::GetVip(m_info.iVipInfullNum), kPlainFrame);
    auto* avatar = RaVuzo_DedeViri::create();
    avatar->initUserIcon(m_info.iUserId, {}, m_info.iShowId, {70, 70}, frame, frame == kPlainFrame ? 12 : 18,
                         {}, m_info.iShowPropId);
    PutAt(this, avatar, At(180));
    AddCutText(this, m_info.szNickName.Text(), {24, {255, 252, 189}, kSystem, kLeft}, At(230), 168);
}

// Some countries see the same words for everybody.
void Slot_RankingItem::AddSignature() {
    constexpr int kUsualSignature = 176;
    constexpr float kWidth = 340, kHeight = 70;
    const bool isOwnText = GameSceneBase::m_GlobalGameInfo.m_iCountryID < 1 && !m_info.szSignature.Empty();
    const Color3B color = m_bOwn ? Color3B(188, 255, 123) : Color3B(255, 206, 196);
    Label* text = AddText(this, isOwnText ? m_info.szSignature.Text() : LobbyText(kUsualSignature),
                          {20, color, isOwnText ? kSystem : kRegular, kLeft}, At(770));
    if (isOwnText && CornerOf(*text).x > kWidth) text->setDimensions(kWidth, 0);
    if (isOwnText && CornerOf(*text).y > kHeight) {
        text->setDimensions(kWidth, kHeight);
        text->setOverflow(Label::Overflow::Clamp);
    }
}

void Slot_RankingItem::OnClickBtn(Ref*) {
    PlayClick();
    if (m_fnTapped) m_fnTapped(m_info.iUserId);
}

}  // namespace SLOTCOMMON_NS
