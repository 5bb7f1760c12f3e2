// Rule files and grids as a reader would write them down.
#pragma once

#include <sstream>
#include <string>

#include "framework/ConfigStore.h"
#include "slots/framework/rules/Slot_BaseSpeGameRule.h"
#include "tests/kit/GameTest.h"

class RuleTest : public GameTest {
protected:
    // The first of two values for a key holds, so `changes` go before the rest.
    void Load(SLOTCOMMON_NS::Slot_BaseGameRule& rule, const std::string& changes, const std::string& rest) {
        shipped.Write("rule.conf", "[MAIN]\n" + changes + "\n" + rest);
        ClearConfInfo();
        rule.LoadGameConf("rule.conf");
    }

    // The rows from the top with a slash between them; a dot is an empty cell.
    static std::vector<int> Grid(const std::string& picture) {
        std::vector<std::vector<int>> rows(1);
        std::istringstream symbols(picture);
        for (std::string symbol; symbols >> symbol;) {
            if (symbol == "/") {
                rows.emplace_back();
            } else {
                rows.back().push_back(symbol == "." ? -1 : std::stoi(symbol));
            }
        }
        std::vector<int> cells;
        for (size_t col = 0; col < rows[0].size(); ++col) {
            for (const std::vector<int>& row : rows) cells.push_back(row.at(col));
        }
        return cells;
    }

    template <class Cells>
    static std::string Marked(const Cells& cells) {
        std::string marked;
        for (size_t cell = 0; cell < cells.size(); ++cell) {
            if (cells[cell]) marked += (marked.empty() ? "" : " ") + std::to_string(cell);
        }
        return marked;
    }

    // The result lines but for the summary: "index: how many x symbol (x ways) = prize at cells".
    static std::string Wins(const SLOTCOMMON_NS::Slot_BaseGameRule& rule) {
        const auto& lines = rule.getSlotPrizeLine();
        EXPECT_EQ(rule.getPrizeLines().size(), lines.size());
        EXPECT_EQ(rule.getLineIndexs().size(), lines.size());
        if (lines.empty()) return "";
        EXPECT_EQ(rule.getLineIndexs().back(), -3);
        EXPECT_EQ(Marked(rule.getPrizeLines().back()), Marked(rule.getSlotPrizeResult().iWinPos));

        std::ostringstream text;
        for (size_t i = 0; i + 1 < lines.size(); ++i) {
            text << (i ? ", " : "") << rule.getLineIndexs()[i] << ": " << lines[i].iLineType << "x"
                 << lines[i].iItemId;
            if (lines[i].iCount != 1) text << "x" << lines[i].iCount;
            text << " = " << lines[i].iPrize << " at " << Marked(rule.getPrizeLines()[i]);
        }
        return text.str();
    }
};
