#include "slots/online/vu777/seats/VU777Zavoda_GameUILayer.h"

#include "slots/framework/shared/SlotPictures.h"
#include "slots/online/vu777/VU777Zavoda_MainUILayer.h"
#include "slots/online/vu777/VU777Zavoda_Records.h"
#include "slots/online/vu777/seats/VU777Zavoda_PlayerDetailsInfo.h"
#include "slots/online/vu777/seats/VU777Zavoda_PlayerInfo.h"

namespace SLOTONLINE_NS {

namespace {

constexpr Vec2 kHeadPlace{0, 10};

// That of its tier, and one more for the highest levels. Where there is neither, one that plays nothing.
std::vector<int> FacesOf(int level) {
    constexpr int kOfTier[] = {1, 2, 4, 0}, kExtra = 3, kNothing = -1;
    std::vector<int> animations;
    if (const int tier = level % 10; tier >= 1 && tier <= std::ssize(kOfTier))
        animations.push_back(kOfTier[tier - 1]);
    if (level >= 60 && level <= 109) animations.push_back(kExtra);
    if (animations.empty()) animations.push_back(kNothing);
    return animations;
}

bool SendsGifts(int gift) { return gift == kGiftLightSticks || gift == kGiftLucky; }

}  // namespace

VU777Zavoda_GameUILayer::VU777Zavoda_GameUILayer(VU777Zavoda_MainUILayer* room)
    : SlotOnline_GameUILayer(room) {}

VU777Zavoda_MainUILayer& VU777Zavoda_GameUILayer::Room() const {
    return static_cast<VU777Zavoda_MainUILayer&>(*m_pRoomLayer.get());
}

VU777Zavoda_PlayerInfo& VU777Zavoda_GameUILayer::Info() const {
    return static_cast<VU777Zavoda_PlayerInfo&>(*m_pPlayerInfo.get());
}

void VU777Zavoda_GameUILayer::onEnter() {
    SlotOnline_GameUILayer::onEnter();
    Node* empty = AddSlotPicture(this, "cz777_lobby_head1.png", kHeadPlace);
    AddSlotPicture(empty, "cz777_lobby_head.png", MiddleOf(*empty));
    m_pEmptySeat = empty;
    m_pPlayerInfo = PutAt(this, make<VU777Zavoda_PlayerInfo>(this), kHeadPlace);
}

// --- the player

void VU777Zavoda_GameUILayer::AddPlayerToTable(const SlotOnline_PlayerNode* player) {
    m_pEmptySeat->setVisible(false);
    Info().setPlayerInfo(player);
}

void VU777Zavoda_GameUILayer::SubPlayerToTable() {
    SlotOnline_GameUILayer::SubPlayerToTable();
    m_pEmptySeat->setVisible(true);
    Info().resetPlayerInfo();
    if (!m_pFace) return;
    Close(m_pFace);
    Room().SendNextFaceUIBigWin(m_iTablePos);
}

void VU777Zavoda_GameUILayer::ChangePlayerMoney(int64_t coins) { Info().setMoneyByType(coins, kShort); }

void VU777Zavoda_GameUILayer::SetPlayHeadClick(bool enabled) { Info().setBtnClick(enabled); }

void VU777Zavoda_GameUILayer::CallBackUserDetails(const SlotOnline_PlayerNode* player) {
    constexpr Vec2 kBesideSeat[SlotOnline_MainUILayer::kSeats] = {
        {300, -50}, {170, -130}, {-300, -50}, {-300, 50}, {300, 50}};
    Room().CallBackCloseUserDetails(true);
    OpenDetails(make<VU777Zavoda_PlayerDetailsInfo>(this), player, &Room(),
                getPosition() + kBesideSeat[m_iTablePos]);
}

// --- big wins

void VU777Zavoda_GameUILayer::ShowPlayerBigWinAni(int level, int gift, bool isOwn) {
    m_iBigWinLevel = level;
    m_iGiftID = gift;
    if (!isOwn) ShowUserBigWinFace();
}

void VU777Zavoda_GameUILayer::ShowUserBigWinFace() {
    const int level = std::exchange(m_iBigWinLevel, 0);
    if (level == 0) return;
    if (Info().setUserMask(true)) return Room().SendNextFaceUIBigWin(m_iTablePos);
    PlayFaces(FacesOf(level), m_iGiftID);
}

void VU777Zavoda_GameUILayer::PlayFaces(std::span<const int> animations, int gift) {
    Close(m_pFace);
    if (animations.empty()) {
        Info().setUserMask(false);
        if (!SendsGifts(gift)) Room().SendNextFaceUIBigWin(m_iTablePos);
        return;
    }
    auto* face = PutAt(this, CreateSkeleton("eff_spine_crazy777_bigwintx"), kHeadPlace);
    face->setName("BigWinFace");
    m_pFace = face;
    const std::vector<int> rest(animations.begin() + 1, animations.end());
    SkeletonStages stages;
    if (rest.empty() && SendsGifts(gift))
        stages.push_back({"liwu", [this, gift] { CallBackSendBigWinFaceUI(gift); }});
    RunStages(face, {animations.front()}, stages, [this, rest, gift] { PlayFaces(rest, gift); });
}

// Round the table, from his neighbour on.
void VU777Zavoda_GameUILayer::CallBackSendBigWinFaceUI(int gift) {
    constexpr int kSeats = SlotOnline_MainUILayer::kSeats;
    Room().SendNextFaceUIBigWin(m_iTablePos, gift);
    for (int step = 1; step < kSeats; ++step) {
        const int seat = (m_iTablePos + step) % kSeats;
        if (Table().GetPlayer(seat)) Room().CallBackFaceChat(gift, m_iTablePos, seat);
    }
}

}  // namespace SLOTONLINE_NS
