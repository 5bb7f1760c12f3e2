#include "slots/framework/rules/Slot_BaseGameRule.h"

#include "slots/framework/rules/Slot_BaseSpeGameRule.h"

namespace SLOTCOMMON_NS {

void SlotRuleConf::Load(const std::string&) {}
void Slot_BaseGameRule::LoadGameConf(const std::string& fileName) { Load(fileName); }
void Slot_BaseGameRule::ParseGameInfo(std::span<const int>, int, int) {}
void Slot_BaseGameRule::ParseGameInfoWildMul(std::span<const int>, int, std::span<const int>) {}
void Slot_BaseGameRule::ParseChangedGrid(std::span<const int>, int) {}
void Slot_BaseGameRule::ParseResult() {}
bool Slot_BaseGameRule::judgeHave5OfAKind() const { return false; }
int Slot_BaseGameRule::getItemId(int) const { return kEmptyCell; }
bool Slot_BaseGameRule::judgeGridDisabled(int) const { return false; }
const SlotColumns& Slot_BaseGameRule::getConfLineRules(int) const { return m_iLineRules[0]; }
const SlotCells& Slot_BaseGameRule::getItemPrizes(int) const { return m_iItemPrizes[0]; }
void Slot_BaseGameRule::getPrizeLines1() {}
void Slot_BaseGameRule::getPrizeLines2() {}
void Slot_BaseGameRule::getPrizeLines3(bool) {}
void Slot_BaseGameRule::getScatterMode1() {}
void Slot_BaseGameRule::getBonusMode1() {}
void Slot_BaseGameRule::getAllPlateLines() {}
void Slot_BaseGameRule::setScatterPosToAll() {}
void Slot_BaseGameRule::setBonusPosToAll() {}
bool Slot_BaseGameRule::judgeLineInfo(Slot_BasePrizeLineInfo*, Slot_BasePrizeLineInfo*) const {
    return false;
}
int Slot_BaseGameRule::JoinWildMultiples(int soFar, int) const { return soFar; }
int Slot_BaseGameRule::checkWildMultiple(int) const { return 0; }
int Slot_BaseGameRule::checkExtraMultiple(int) const { return 0; }
void Slot_BaseGameRule::AddPrizeItem(const Slot_BasePrizeItem&) {}

int Slot_BaseSpeGameRule::getItemPrizesByItemIdAndNum(int, int) const { return 0; }

}  // namespace SLOTCOMMON_NS
