#include "lobby/union/UnionPage.h"

#include "common/messages/RunBlocking.h"
#include "lobby/logic/UnionMembership.h"

using namespace unions;

namespace {

bool IsHeld(UnionALLInfo::Reply part) {
    const UnionALLInfo& all = Union();
    if (all.replyTime.contains(part)) return true;
    switch (part) {
        case UnionALLInfo::kBase: return !all.members.empty();
        case UnionALLInfo::kTasks: return !all.tasks.empty();
        case UnionALLInfo::kStore: return !all.store.empty();
        case UnionALLInfo::kBoxes: return !all.boxes.empty();
    }
    return false;
}

}  // namespace

void UnionPage::Fetch(UnionALLInfo::Reply part, std::function<WebMsgResult()> send, Handler show) {
    const auto request = [part, send = std::move(send)] {
        const WebMsgResult result = send();
        const bool isFresh = IsFresh(result) && result.text.empty();
        return (isFresh || result.isLost) && IsHeld(part) ? RequestResult(0) : WithText(result);
    };
    RunBlocking(this, request, std::move(show), [this](const RequestResult& result) {
        if (result.code == kLoginExpired || !Owner()) return false;
        if (!HandleLostMembership(result)) SayAndClose(result.text);
        return true;
    });
}

bool UnionPage::HandleLostMembership(const RequestResult& result) {
    const bool isOut = result.code == kNoUnionMember || result.code == kNoUnion;
    if (!isOut || !Owner()) return false;
    ChangeUnionID(0);
    SayAndClose(result.text);
    return true;
}

void UnionPage::SayAndClose(const std::string& text) {
    VK_QvUnionMianLayer* owner = Owner();
    if (!owner) return;
    owner->CheckBtnUnionXHD();
    Say(owner, text, [owner] { owner->onBtnClose(); });
}

void UnionPage::CloseOwner() {
    if (Owner()) Owner()->removeFromParent();
}
