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
    {10, "biasa", true},
    {11, "bet", true},
    {12, "qq"},
    {13, "BonusTexas"},
    {80, "dcdf", true},
    {81, "cs", true},
    {82, "long", true},
    {83, "777", true},
    {84, "jjbx", true},
    {85, "aztec", true},
    {86, "vodo", true},
    {87, "DAVU"},
    {88, "lasvegas"},
    {89, "dezoverora"},
    {90, "romax"},
    {92, "luckyneko"},
    {93, "panda"},
    {94, "mj1", false, "mj"},
    {95, "mj2"},
    {96, "fls"},
    {97, "cfzy"},
    {98, "vozo"},
    {99, "catcafe"},
    {200, "buyu"},
    {210, "xrzm"},
    {211, "thor"},
    {212, "jnnf"},
    {213, "lavaloot"},
    {214, "Qilin"},
    {215, "fmyc"},
    {216, "tgrc"},
    {218, "abzeus"},
    {219, "XB"},
    {220, "aj"},
    {221, "mtree"},
    {222, "VuruzAdu"},
    {223, "VuruzAdu2"},
    {224, "dfdcg"},
    {225, "dezav"},
    {226, "VezereZoraz"},
    {227, "yjwy"},
    {228, "Riro"},
    {kMiniGames, "minigames"},
};

const GameSkeleton& SkeletonOf(int game) {
    const auto* found = std::ranges::find(kSkeletons, game, &GameSkeleton::game);
    return found == std::end(kSkeletons) ? kUnknownGame : *found;
}

const Motion kAlive = {.loop = "animation"};

// The names of these are in the player's language.
bool HasNameByLanguage(int game) { return game == 10 || game == 11 || game == 86; }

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
        return FormatText(g_szBaseText[90], game.iLvLimit);
    return {};
}

void VK_QvBtnGameInfo::ShowToast(const std::string& text) {
    VK_QvLobbyWordTips::sharedGameWordTips()->ShowGameWordTips(text, getParent(), 2,
                                                               getPosition() + Vec2(0, -30), 10);
}
