#include "lobby/main/VK_QvBtnGameInfo.h"

#include "common/BaseText.h"
#include "common/GlobalGameInfo.h"
#include "common/messages/VK_QvLobbyWordTips.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/main/VK_QvLobbyLayer.h"

namespace {

constexpr Vec2 kMarkPlace{86, 90}, kNamePlace{0, -82};

// How the skeletons of a game are called. Those of older games lie together in one atlas.
struct GameSkeleton {
    int game;
    const char* stem;
    bool sharesAtlas = false;
    const char* nameStem = nullptr;  // where it isn't the same
};
constexpr GameSkeleton kUnknownGame{0, "biasa", true};
constexpr GameSkeleton kSkeletons[] = {
    {kZuzaduGame, "biasa", true},
    {kZuzaduBetGame, "bet", true},
    {kQiuQiuGame, "qq"},
    {kHoldemGame, "BonusTexas"},
    {kSlotRivo, "dcdf", true},
    {kSlotCsfff, "cs", true},
    {kSlotVozo, "long", true},
    {kSlotVU777Zavoda, "777", true},
    {kSlotJjbx, "jjbx", true},
    {kSlotAztec, "aztec", true},
    {kSlotVodo, "vodo", true},
    {kSlotZezo, "DAVU"},
    {kSlotVegas, "lasvegas"},
    {kSlotBingo, "dezoverora"},
    {kSlotRoma, "romax"},
    {kSlotLuckyNeko, "luckyneko"},
    {kSlotPanda, "panda"},
    {kSlotMahjong, "mj1", false, "mj"},
    {kSlotMahjong2, "mj2"},
    {kSlotFdll, "fls"},
    {kSlotCfzy, "cfzy"},
    {kSlotPearl, "vozo"},
    {kSlotMmkf, "catcafe"},
    {kFishGame, "buyu"},
    {kSlotXrzm, "xrzm"},
    {kSlotThor, "thor"},
    {kSlotJnnf, "jnnf"},
    {kSlotYnhs, "lavaloot"},
    {kSlotQilin, "Qilin"},
    {kSlotFmyc, "fmyc"},
    {kSlotTgrc, "tgrc"},
    {kSlotRara3, "abzeus"},
    {kSlotKyxb, "XB"},
    {kSlotEgypt, "aj"},
    {kSlotTree, "mtree"},
    {kSlotAce, "VuruzAdu"},
    {kSlotAce2, "VuruzAdu2"},
    {kSlotRivo2, "dfdcg"},
    {kSlotBandito, "dezav"},
    {kSlotTrain, "VezereZoraz"},
    {kSlotSakura, "yjwy"},
    {kSlotStorm, "Riro"},
    {kMiniGames, "minigames"},
};

const GameSkeleton& SkeletonOf(int game) {
    const auto* found = std::ranges::find(kSkeletons, game, &GameSkeleton::game);
    return found == std::end(kSkeletons) ? kUnknownGame : *found;
}

const Motion kAlive = {.loop = "animation"};

// The names of these are in the player's language.
bool HasNameByLanguage(int game) {
    return game == kZuzaduGame || game == kZuzaduBetGame || game == kSlotVodo;
}

}  // namespace

void VK_QvBtnGameInfo::iniQvBtnGameInfo(const GameInfo& game, VK_QvLobbyLayer* lobby) {
    m_GameInfo = game;
    m_pLobby = lobby;
}

void VK_QvBtnGameInfo::onEnter() {
    Widget::onEnter();
    if (m_pBackground || m_GameInfo.iGameID == 0) return;
    m_pBackground = ui::ImageView::create(FormatText("VK_lb_room_%d_bg.png", m_GameInfo.iGameID),
                                          ui::TextureResType::Plist);
    m_pBackground->setName(FormatText("pBtnGame%d", m_GameInfo.iGameID));
    m_pBackground->setTouchEnabled(true);
    m_pBackground->addClickEventListener([this](Ref* sender) { OnBtnIntoRoom(sender); });
    addChild(m_pBackground);
}

bool VK_QvBtnGameInfo::Fill() {
    if (!m_pBackground || std::exchange(m_bFilled, true)) return false;
    AddPicture();
    AddName();
    AddMark();
    return true;
}

void VK_QvBtnGameInfo::AddPicture() {
    if (Sprite* picture = CreateFrameIfLoaded(FormatText("VK_lb_room_%d.png", m_GameInfo.iGameID))) {
        PutAt(m_pBackground.get(), picture, MiddleOf(*m_pBackground));
        return;
    }
    const GameSkeleton& look = SkeletonOf(m_GameInfo.iGameID);
    const std::string skeleton = std::string("eff_spine_VK_dt_") + look.stem;
    addChild(CreateSkeleton(skeleton, kAlive, look.sharesAtlas ? "eff_spine_VK_dt_icon" : skeleton));
}

void VK_QvBtnGameInfo::AddName() {
    const int game = m_GameInfo.iGameID;
    if (Sprite* name = CreateFrameIfLoaded(FormatText("VZ_lb_room_%d_zi.png", game))) {
        PutAt(m_pBackground.get(), name, MiddleOf(*m_pBackground) + kNamePlace);
        return;
    }
    const GameSkeleton& look = SkeletonOf(game);
    const std::string skeleton =
        FormatText("eff_spine_VK_dt_%s_sg", look.nameStem ? look.nameStem : look.stem);
    const bool isKnown = &look != &kUnknownGame;
    SkeletonAnimation* name = CreateSkeleton(skeleton, {}, isKnown ? skeleton : "eff_spine_VK_dt_icon_sg");
    if (HasNameByLanguage(game)) name->setSkin(g_GlobalGameInfo.m_iLanguageType == 1 ? "EN" : "BA");
    PlayMotion(name, kAlive);
    addChild(name);
}

void VK_QvBtnGameInfo::AddMark() {
    constexpr int kFirstPictureFlag = 3;
    const int flag = VK_LogicLayer::GetGameIconFlag(m_GameInfo.iGameID);
    if (flag >= kFirstPictureFlag) {
        const std::string picture = FormatText("VK_lb_icon_flag_%d.png", flag);
        if (HasPicture(picture)) PutAt(this, CreatePicture(picture), kMarkPlace);
    } else if (m_GameInfo.iImgFlag == 1 || m_GameInfo.iImgFlag == 2) {
        AddMarkSkeleton(m_GameInfo.iImgFlag == 1 ? "new" : "hot");
    }
    if (m_GameInfo.iGameID == kMiniGames && VK_LogicLayer::shareLogicLayer()->m_iNewMiniGameMark != 0)
        AddMarkSkeleton("new");
}

void VK_QvBtnGameInfo::AddMarkSkeleton(const char* animation) {
    AddSkeleton(this, "eff_spine_VK_dt_jb", {.loop = animation}, kMarkPlace);
}

void VK_QvBtnGameInfo::OnBtnIntoRoom(Ref*) {
    if (!m_pLobby) return;
    PlayClick();
    if (const std::string reason = WhyClosed(m_GameInfo); !reason.empty()) return ShowToast(reason);
    if (m_GameInfo.iEntryKind < 0) return m_pLobby->ShowMoreGame(m_GameInfo.iEntryKind, 0);
    m_pLobby->CallBackIntoGame(m_GameInfo);
}

std::string VK_QvBtnGameInfo::WhyClosed(const GameInfo& game) {
    if (game.iGameState != 1 || VK_LogicLayer::m_LobbyInfo.iVersion < game.iLastVar)
        return game.szErrorText.empty() ? g_szBaseText[kLineNotOpenYet] : game.szErrorText;
    if (VK_LogicLayer::m_UserInfo.fNowExp < static_cast<float>(game.iLvLimit))
        return FormatText(g_szBaseText[kLineFromLevel], game.iLvLimit);
    return {};
}

void VK_QvBtnGameInfo::ShowToast(const std::string& text) {
    VK_QvLobbyWordTips::sharedGameWordTips()->ShowGameWordTips(text, getParent(), 2,
                                                               getPosition() + Vec2(0, -30), 10);
}
