// The race for coins and the column of activities in the module "wjGame".
#include "lobby/events/column/CommonActivity.h"
#include "lobby/rankings/race/VK_QvCoinRankInGameLayer.h"
#include "script/application/ApplicationModules.h"

namespace {

// Coins are a text, which keeps all their digits.
ValueVector RowsOfRace(VK_QvCoinRankModel* model) {
    ValueVector rows;
    for (const InCoinRankInfoDef& row : model->m_vcCoinRankInfoNew) {
        rows.emplace_back(ValueMap{{"iRankNo", row.iRankNo},
                                   {"iUserId", row.iUserId},
                                   {"szNickName", row.szNickName},
                                   {"szImgUrl", row.szImgUrl},
                                   {"iShowId", row.iShowId},
                                   {"iShowPropId", row.iShowPropId},
                                   {"llTotalMoney", std::to_string(row.llTotalMoney)},
                                   {"iVipInfullNum", row.iVipInfullNum},
                                   {"iShowLevel", row.iShowLevel}});
    }
    return rows;
}

void SetRowsOfRace(VK_QvCoinRankModel* model, const ValueVector& rows) {
    model->m_vcCoinRankInfoNew.clear();
    for (const Value& row : rows) {
        if (!row.isMap()) continue;
        model->m_vcCoinRankInfoNew.push_back(
            {.iRankNo = row["iRankNo"].asInt(),
             .iUserId = row["iUserId"].asInt(),
             .szNickName = std::string(CutAtCharacter(row["szNickName"].asString(), 64)),
             .szImgUrl = std::string(CutAtCharacter(row["szImgUrl"].asString(), 200)),
             .iShowId = row["iShowId"].asInt(),
             .iShowPropId = row["iShowPropId"].asInt(),
             .llTotalMoney = row["llTotalMoney"].asInt64(),
             .iVipInfullNum = row["iVipInfullNum"].asInt(),
             .iShowLevel = row["iShowLevel"].asInt()});
    }
}

}  // namespace

void OfferRaceToScripts(ScriptModule& module) {
    module.type<CommonActivity, PZGameLayer>("CommonActivity")
        .function("create", [](int gameId) { return CommonActivity::create(nullptr, gameId); })
        .method("upCoinRankLevelPlayeAni", &CommonActivity::upCoinRankLevelPlayeAni)
        .silent()
        .method("hideOrShowBg", &CommonActivity::hideOrShowBg)
        .silent();
    using Panel = VK_QvCoinRankInGameLayer;
    module.type<Panel, PZGameLayer>("VK_QvCoinRankInGameLayer")
        .function("create", [] { return Panel::create(); })
        .method("ChangeState", [](Panel* panel, int side, float y, Unread) { panel->ChangeState(side, y); })
        .silent()
        .method("CallBackRefreshUI", &Panel::CallBackRefreshUI)
        .silent()
        .method("ShowMiniCoinRankLayer", &Panel::ShowMiniCoinRankLayer)
        .silent();
    module.type<VK_QvCoinRankModel>("VK_QvCoinRankModel")
        .function("shareVKCoinRankModel", VK_QvCoinRankModel::getInstance)
        .method("getVcCoinRankInfoNew", RowsOfRace)
        .method("setVcCoinRankInfoNew", SetRowsOfRace);
}
