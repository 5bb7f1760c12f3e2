#include "app/SearchPaths.h"

#include "app/GameSceneBase.h"
#include "framework/FormatText.h"
#include "lobby/logic/VK_LogicLayer.h"

namespace {

constexpr const char* kFolders[] = {
    "./",
    "conf_common",
    "conf_android",
    "res_spine_ani",
    "res_lobby_games/GameIconAni",
    "lobby_skin",
    "res_game_common/AGameFaceAni",
    "res_game_common/GameComEffects",
    "res_game_common/GameComFnts",
    "vk_zuzadu_res/fnt",
    "vk_zuzadu_res/effect",
    "vk_qiuqiu_res/fnt",
    "vk_qiuqiu_res/effect",
    "vk_slot_common_res/sound",
    "vk_slot_rivo_res/sound",
    "vk_slot_zezo_res/zezo_V101.bundle",
    "vk_slot_zezo_res/zezo_V101.bundle/sound",
    "vk_slot_zezo_res/zezo_V101.bundle/ani",
    "plinko_game/music",
    "plinko_game/conf",
    "vk_slot_storm_res/load",
};

// Each has a folder for every language beside what all languages share.
constexpr const char* kLocalisedFolders[] = {
    "res_comm",
    "res_lobby_games",
    "res_lobby_fnts",
    "res_game_common",
    "vk_zuzadu_res",
    "vk_qiuqiu_res",
    "vk_slot_common_res",
    "vk_slot_rivo_res",
    "vk_slot_csfff_res",
    "vk_slot_vozo_res",
    "vk_slot_cz777_res",
    "vk_slot_jjbx_res",
    "vk_slot_vodo_res",
    "vk_slot_aztec_res",
    "vk_slot_zezo_res",
    "vk_slot_bingo_res",
    "vk_slot_roma_res",
    "vk_slot_panda_res",
    "vk_slot_Vegas_res",
    "vk_slot_fdll_res",
    "vk_slot_luckyneko_res",
    "vk_slot_cfzy_res",
    "vk_slot_mahjong_res",
    "vk_slot_mahjong2_res",
    "vk_slot_mmkf_res",
    "vk_slot_pearl_res",
    "vk_slot_thor_res",
    "vk_slot_jnnf_res",
    "vk_slot_fmyc_res",
    "vk_slot_xrzm_res",
    "vk_slot_ynhs_res",
    "vk_slot_tgrc_res",
    "vk_slot_qilin_res",
    "vk_slot_zaza2_res",
    "vk_slot_west_res",
    "vk_slot_rara3_res",
    "vk_slot_egypt_res",
    "vk_slot_tree_res",
    "vk_DigDig_res",
    "vk_slot_ace_res",
    "vk_slot_ace2_res",
    "plinko_game",
    "vk_slot_bandito_res",
    "vk_slot_train_res",
    "vk_slot_sakura_res",
    "vk_slot_storm_res",
    "vk_slot_rivo2_res",
    "c_common_res",
};

}  // namespace

void AddGameResPath() {
    GlobalGameInfoDef& game = GameSceneBase::m_GlobalGameInfo;
    game.m_iLanguageType = VK_LogicLayer::GetSysLanguageType();
    game.m_iCountryID = VK_LogicLayer::GetCountryID();

    std::vector<std::string> paths = FileUtils::getInstance()->getSearchPaths();
    if (paths.size() > 1) paths.resize(1);
    paths.insert(paths.end(), std::begin(kFolders), std::end(kFolders));
    const std::string language = FormatText("/word_%d", game.m_iLanguageType);
    for (const std::string folder : kLocalisedFolders) {
        paths.push_back(folder);
        paths.push_back(folder + language);
    }
    for (size_t i = 0; i < paths.size(); ++i) log("AddGameResPath[%zu][%s]", i, paths[i].c_str());
    FileUtils::getInstance()->setSearchPaths(paths);
}
