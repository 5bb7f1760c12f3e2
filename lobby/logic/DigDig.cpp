#include <algorithm>

#include "framework/Text.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/WebMsgType.h"
#include "lobby/logic/models/VKJcwbModel.h"
#include "platform/OsApiBase.h"

namespace {

constexpr int kLastShape = 9;

bool IsCell(int cell) { return cell >= 0 && cell < std::ssize(VKJcwbModel::getInstance()->m_iCellState); }

// Fills the cells from "n,n,n"; what isn't there keeps its value.
template <size_t Size>
void SetCells(std::array<int, Size>& cells, std::string_view text) {
    const std::vector<std::string> values = CutString(text, ",");
    for (size_t i = 0; i < std::min(values.size(), Size); ++i) cells[i] = ToInt(values[i]);
}

}  // namespace

// A window that asks shows nothing old meanwhile.
WebMsgResult VK_LogicLayer::SendGetDigDigCofReq(WebMsgWay way) {
    const bool isUnderWay = std::ranges::find(m_vcWebMsgTypeInterface, 4115, &AsyncWebMsgInfo::type) !=
                            m_vcWebMsgTypeInterface.end();
    const bool hasNetwork = OsApiBase::shareOsApi()->GetNetStatusID() != OsApiBase::kOffline;
    if (way.Listener() && !isUnderWay && hasNetwork) VKJcwbModel::getInstance()->clearDate();
    return Send(WebMsgRequest(kWebGetDigDigCof), way);
}

void VK_LogicLayer::HandleGetDigDigCof(WebMsgReply& reply, WebMsgResult& result) {
    VKJcwbModel* model = VKJcwbModel::getInstance();
    model->m_iConfLoaded = 1;
    if (const ActConfInfo* activity = GetActConfInfo(kActDigDig))
        model->m_iEndTime = ToInt(activity->szEndTime);
    for (const DigDigPrizeInfo& info : reply.ReadList<DigDigPrizeInfo>(reply.ReadIntAt(40)))
        model->SetDigDigConf(info);
}

WebMsgResult VK_LogicLayer::SendGetDigDigLevelInfoReq(int tier, int cell, WebMsgWay way) {
    return Send(WebMsgRequest(kWebGetDigDigLevelInfo).Add(tier).Add(cell), way);
}

void VK_LogicLayer::HandleGetDigDigLevelInfo(WebMsgReply& reply, WebMsgResult& result) {
    struct Treasure {
        int32_t pos, shape, direction;
    };
    VKJcwbModel* model = VKJcwbModel::getInstance();
    model->initLevelInfo();
    model->m_iLevel = reply.ReadInt();
    SetCells(model->m_iCellState, reply.ReadText(148));
    SetCells(model->m_iFoundShape, reply.ReadText(20));
    for (const auto& [pos, shape, direction] : reply.ReadList<Treasure>(reply.ReadInt())) {
        if (IsCell(pos) && shape >= 1 && shape <= kLastShape)
            model->m_vcRightRes.push_back({pos, shape, direction, shape, 0});
    }
}

WebMsgResult VK_LogicLayer::SendGetDigDigCheckTouchReq(int tier, int cell, int level, WebMsgWay way) {
    return Send(WebMsgRequest(kWebGetDigDigCheckTouch).Add(tier).Add(cell).Add(level), way);
}

void VK_LogicLayer::HandleGetDigDigCheckTouchInfo(WebMsgReply& reply, WebMsgResult& result) {
    const int cell = reply.ReadIntAt(16);
    VKJcwbModel::getInstance()->m_iLastTouchPos = IsCell(cell) ? cell : -1;
}

WebMsgResult VK_LogicLayer::SendGetDigDigJpReq(int tier, int prize, WebMsgWay way) {
    return Send(WebMsgRequest(kWebGetDigDigJp).Add(tier).Add(prize), way);
}

void VK_LogicLayer::HandleGetDigDigJpInfo(WebMsgReply& reply, WebMsgResult& result) {
    VKJcwbModel* model = VKJcwbModel::getInstance();
    model->m_iJpType = reply.ReadInt();
    model->m_llJpMoney = VKJcwbModel::MillionCoins(reply.ReadText(reply.Left()));
}

WebMsgResult VK_LogicLayer::SendGetDigDigUserNodeInfoReq(WebMsgWay way) {
    return Send(WebMsgRequest(kWebGetDigDigUserNodeInfo), way);
}

void VK_LogicLayer::HandleGetDigDigUserNodeInfo(WebMsgReply& reply, WebMsgResult& result) {
    VKJcwbModel* model = VKJcwbModel::getInstance();
    model->m_iGuideFlag = reply.ReadInt();
    for (const UserNodeInfo& info : reply.ReadList<UserNodeInfo>(reply.ReadInt()))
        model->SetDigDigUserNodeInfoConf(info);
}
