#include "slots/themes/qilin/Qilin_GameLogic.h"

#include <algorithm>

#include "framework/FormatText.h"

namespace SLOTCOMMON_NS {

using Qilin::Cell;

// A symbol that makes no sense isn't drawn, but takes its place.
static constexpr TallBoardShape kQilinShape = {
    .columns = Qilin::kColumns, .rows = Qilin::kRows, .heightOf = [](int code) {
        return std::clamp(TallCode::HeightOf(code), 1, TallCode::kTallest);
    }};

Cell Cell::Decode(int code) {
    if (code == -1) return {};
    const int hundreds = std::abs(code / 100), rest = std::abs(code % 100);
    return {code < 0 ? kScatter : hundreds, rest / 10, rest % 10, code < 0 ? hundreds : 0};
}

Qilin_GameLogic::Qilin_GameLogic() : Slot_TallLogic("slot_gameConfig_qilin.conf", kQilinShape) {}

// --- records

SlotResult Qilin_GameLogic::ResultOf(const QilinGameInfoNotice& info) {
    return {info.iGameType, info.iFreeTotal,       info.iFreeLeft, info.llFreeWin,
            info.fAddLevel, m_NowGameInfo.Codes(), info.llTotalWin};
}

QilinGameInfoNotice Qilin_GameLogic::LastStepOf(const QilinBaseInfoNotice& info) {
    return {.iGameType = info.stBase.iGameType,
            .iFreeTotal = info.stBase.iFreeTotal,
            .iFreeLeft = info.stBase.iFreeLeft,
            .show = info.show,
            .iStep = info.iStep,
            .iMultiple = info.iMultiple,
            .iMultipleStep = info.iMultipleStep,
            .llStepWin = info.llStepWin,
            .llTotalWin = info.llTotalWin};
}

void Qilin_GameLogic::TakeGameInfo() {
    Slot_TallLogic::TakeGameInfo();
    s_baseInfo.iMultiple = s_gameInfo.iMultiple;
    s_baseInfo.iMultipleStep = s_gameInfo.iMultipleStep;
    DaYinLog();
}

int Qilin_GameLogic::StepMultiple() {
    return static_cast<int>(
        std::clamp<int64_t>(int64_t{s_gameInfo.iMultiple} - s_gameInfo.iMultipleStep, 0, INT32_MAX));
}

// --- cells

bool Qilin_GameLogic::CheckIconError(const Cell& cell) {
    if (cell.symbol < 0 || cell.symbol > Qilin::kLastSymbol || cell.scatter > Qilin::kMultiplierScatter)
        return false;
    if (cell.symbol == kWildSymbol && cell.scatter != 0) return false;
    if (cell.symbol <= kWildSymbol) return cell.height == 1 && cell.frame == TallCode::kNoFrame;
    return cell.height >= 1 && cell.height <= TallCode::kTallest && cell.frame <= TallCode::kGold;
}

bool Qilin_GameLogic::IsSoundCode(int code) {
    const Cell cell = Cell::Decode(code);
    return code < 0 ? cell.scatter <= Qilin::kMultiplierScatter : CheckIconError(cell);
}

std::optional<TallBoard> Qilin_GameLogic::BoardOf(const QilinGridInfo& show) {
    std::vector<int> codes;
    for (const int code : show.iIconRestult) {
        const Cell cell = Cell::Decode(code);
        codes.push_back(cell.symbol < 0
                            ? -1
                            : TallCode::Of(std::min(cell.symbol, TallCode::kHighestSymbol), cell.height,
                                           std::min(cell.frame, TallCode::kHighestFrame)));
    }
    return TallBoard::Read(kQilinShape, show.iRollerLength, codes);
}

SlotCells Qilin_GameLogic::ScatterValues() {
    SlotCells values = {};
    for (int cell = 0; cell < Qilin::kCells; ++cell)
        if (m_NowGameInfo.At(cell)) values[cell] = Cell::Decode(s_gameInfo.show.iIconRestult[cell]).scatter;
    return values;
}

std::vector<int> Qilin_GameLogic::Landings(const TallBoard& from, const SlotCells& wins,
                                           const TallBoard& to) {
    std::vector<int> landings(Qilin::kCells, -1);
    for (int column = 0; column < Qilin::kColumns; ++column) {
        int place = 0;
        for (const TallSymbol& symbol : from.Column(column)) {
            const int frame = TallCode::FrameOf(symbol.code);
            const bool hasWon = wins[symbol.cell] == 1;
            if ((hasWon && frame == TallCode::kNoFrame) || place >= std::ssize(to.Column(column))) continue;
            landings[symbol.cell] = to.Column(column)[place].cell;
            place += hasWon && frame == TallCode::kGold ? symbol.height : 1;
        }
    }
    return landings;
}

void Qilin_GameLogic::DaYinLog() {
    constexpr std::pair<const char*, int Cell::*> kTables[] = {
        {"iIconRestult:-------------------", &Cell::symbol},
        {"iScatterResult:-------------------", &Cell::scatter},
        {"iHighResult:-------------------", &Cell::height},
        {"iFreamResult:-------------------", &Cell::frame}};
    log("m_NowGameInfo::::::");
    for (const auto& [title, value] : kTables) {
        std::string table = title;
        for (int cell = 0; cell < Qilin::kCells; ++cell) {
            const int code = m_NowGameInfo.At(cell) ? s_gameInfo.show.iIconRestult[cell] : -1;
            table += FormatText(cell % Qilin::kRows == 0 ? "\n%d" : " %d", Cell::Decode(code).*value);
        }
        log("%s", table.c_str());
    }
}

}  // namespace SLOTCOMMON_NS
