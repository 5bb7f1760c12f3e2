// What the rooms of Pearl and Vozo have in common: the choice of free games, also in a recording.
#pragma once

#include "framework/RunLater.h"
#include "slots/families/choice/ChoiceGameStyle.h"
#include "slots/framework/logic/Slot_ThemeLogic.h"

namespace SLOTCOMMON_NS {

enum ChoiceGameMessage : uint16_t {
    kSelectFreeGameReq = 0xA014,  // the number of the offer
    kSelectFreeGameNotice = 0xA015,
};

// All three records have iFreeWon; the Notice has iFreeTotal and iFreeLeft too.
template <class Theme, class BaseInfo, class GameInfo, class Notice>
class ChoiceGame_Logic : public Slot_ThemeLogic<Theme, BaseInfo, GameInfo> {
    using ThemeLogic = Slot_ThemeLogic<Theme, BaseInfo, GameInfo>;
    using Screen = Slot_BaseMainUILogicInterface;

public:
    // In a recording, `noticeBytesBehind` a result belong to that.
    explicit ChoiceGame_Logic(const std::string& ruleFile,
                              size_t (*noticeBytesBehind)(const GameInfo&) = nullptr)
        : ThemeLogic(ruleFile) {
        CutRecording(noticeBytesBehind);
    }

    static SlotResult ResultOf(const GameInfo& info) {
        SlotResult result = ThemeLogic::ResultOf(info);
        result.wildMultiple = info.iWildMultiple;
        return result;
    }

    // A replay answers with the recorded choice, whatever the offer.
    void SendSelectFreeGameReq(int offer) {
        constexpr float kSecondsToRecordedChoice = 2;
        if (!this->IsInReplayGame()) return void(this->SendInts(kSelectFreeGameReq, {offer}));
        if (this->IsReplayOver()) return this->m_pMainUILogic.Call(&Screen::ShowReplayEnd);
        RunLater(this, kSecondsToRecordedChoice, [this] {
            if (!HandleSelectFreeGameNotice(m_recordedChoice))
                this->m_pMainUILogic.Call(&Screen::CallBackShowReplayFileError, 1);
        });
    }

    void CallBackHandleMainSocketNetMsg(Bytes message) override {
        if (GameMessageType(message) != kSelectFreeGameNotice)
            return ThemeLogic::CallBackHandleMainSocketNetMsg(message);
        if (!HandleSelectFreeGameNotice(message)) this->m_pMainUILogic.Call(&Screen::CallBackResultLost);
    }

protected:
    bool IsStepOfRound(int type) const override {
        return type == kSelectFreeGameReq || type == kSelectFreeGameNotice || ThemeLogic::IsStepOfRound(type);
    }
    // What the notice tells beside the free games.
    virtual void TakeChoice(const Notice&) {}
    void TakeGameInfo() override { this->s_baseInfo.iFreeWon = this->s_gameInfo.iFreeWon; }

    Bytes m_recordedChoice;
    std::vector<Bytes> m_vcRecordedNotices;  // one for each recorded result; most are empty

private:
    // False if it's too short, or gives no free games.
    bool HandleSelectFreeGameNotice(Bytes message) {
        const auto notice = ReadRecord<Notice>(message);
        if (!notice || notice->iFreeLeft < 1) return false;
        this->s_baseInfo.iFreeWon = notice->iFreeWon;
        for (BaseInfoBase* base : {&Local().m_baseInfo, &this->s_baseInfo.stBase}) {
            base->iFreeTotal = notice->iFreeTotal;
            base->iFreeLeft = notice->iFreeLeft;
        }
        TakeChoice(*notice);
        this->m_pMainUILogic.Call(&Screen::CallBackSelectFreeGameNotice);
        return true;
    }

    // The choice stands between the first result and the second.
    void CutRecording(size_t (*noticeBytesBehind)(const GameInfo&)) {
        Bytes rest = AsBytes(this->m_strReplay);
        const auto take = [&rest](size_t bytes) {
            const Bytes taken = rest.first(std::min(bytes, rest.size()));
            rest = rest.subspan(taken.size());
            return taken;
        };
        std::vector<Bytes>& results = this->m_vcReplayRecords;
        results.clear();
        while (rest.size() >= sizeof(GameInfo)) {
            results.push_back(take(sizeof(GameInfo)));
            alignas(8) const GameInfo result = *ReadRecord<GameInfo>(results.back());
            m_vcRecordedNotices.push_back(take(noticeBytesBehind ? noticeBytesBehind(result) : 0));
            if (results.size() == 1) m_recordedChoice = take(sizeof(Notice));
        }
    }
};

}  // namespace SLOTCOMMON_NS
