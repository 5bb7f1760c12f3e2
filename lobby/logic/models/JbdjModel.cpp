#include "lobby/logic/models/JbdjModel.h"

#include <algorithm>

#include "lobby/logic/VK_LogicLayer.h"

void JbdjModel::setBasePropInfo(int fallDownFlag, int autoUseFlag, int propId) {
    const std::vector<int64_t> value = VK_LogicLayer::GetItemInfo(propId).value_config;
    m_vcJbdjInfo.push_back({.iPropID = propId,
                            .iFallDownFlag = fallDownFlag,
                            .iAutoUseFlag = autoUseFlag,
                            .llValue = value.size() == 2 ? value[1] : 0});
}

void JbdjModel::setIfFallDownInfo(int propId, int flag) {
    if (JbdjInfo* info = Find(propId)) info->iFallDownFlag = flag;
}

void JbdjModel::setAutoUseInfo(int propId, int flag) {
    if (JbdjInfo* info = Find(propId)) info->iAutoUseFlag = flag;
}

void JbdjModel::setPropGetNum(int propId, int num) {
    if (JbdjInfo* info = Find(propId)) info->llNum = num;
}

int64_t JbdjModel::GetMoney(int mode) {
    int64_t money = 0;
    for (JbdjInfo& info : m_vcJbdjInfo) {
        if (info.llNum < 1 || info.llValue < 1) continue;
        money = Plus(money, Times(info.llNum, info.llValue));
        if (mode == 1) info.llNum = 0;
    }
    return money;
}

bool JbdjModel::GetPropId(int propId) const {
    return std::ranges::find(m_vcJbdjInfo, propId, &JbdjInfo::iPropID) != m_vcJbdjInfo.end();
}

bool JbdjModel::GetPropAutoUseFlag() const {
    return std::ranges::all_of(m_vcJbdjInfo, [](const JbdjInfo& info) { return info.iAutoUseFlag == 1; });
}

JbdjInfo JbdjModel::GetPropInfoById(int propId) const {
    const auto info = std::ranges::find(m_vcJbdjInfo, propId, &JbdjInfo::iPropID);
    return info == m_vcJbdjInfo.end() ? JbdjInfo() : *info;
}

JbdjInfo* JbdjModel::Find(int propId) {
    const auto info = std::ranges::find(m_vcJbdjInfo, propId, &JbdjInfo::iPropID);
    return info == m_vcJbdjInfo.end() ? nullptr : &*info;
}
