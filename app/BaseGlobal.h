// Small helpers that the table games, their scripts and the lobby call by these names.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "framework/Bytes.h"

namespace engine {
class Label;
}

class BaseGlobal {
public:
    BaseGlobal() = delete;

    // --- texts, in UTF-8
    // The pieces between the separators; none of an empty text.
    static std::vector<std::string> CutString(std::string_view text, std::string_view separator);
    // The lines of a text, none much wider than `maxWidth`.
    static std::vector<std::string> CutString(std::string_view text, int maxWidth, int fontSize,
                                              const std::string& font);
    // Shortens the label's text with ".." until it fits.
    static void CutTTFWidth(engine::Label* label, float maxWidth);
    static int GetUTF8TextNum(std::string_view text);
    static std::string CutUTF8TextNum(std::string_view text, int count);
    // The first `count` characters, at least one, with "**" behind them if that isn't all.
    static std::string GetStrWithPointedNum(std::string_view text, int count);
    static int ReplaceStr(std::string& text, std::string_view searched, std::string_view replacement);
    static bool IsStringNum(std::string_view text);
    // The numbers between any of the delimiters.
    static std::vector<int> StringToIntAarry(std::string_view text, std::string_view delimiters);

    // Quick looks into texts of known form; empty if there's nothing to find. `GetJSON` reads texts only and
    // undoes no escapes.
    static std::string GetJSON(std::string_view key, std::string_view text);
    static std::string GetXML(std::string_view tag, std::string_view text);
    // What stands between two marks, without its backslashes.
    static std::string GetOtherCount(std::string_view start, std::string_view end, std::string_view text);

    // --- files. Paths lie in the writable folder, unless `absolute` says otherwise.
    static std::vector<std::string> GetDirAllFolder(const std::string& path, bool absolute);
    // Folders too.
    static std::vector<std::string> GetDirAllFiles(const std::string& path, bool absolute);
    // With all that is in it; 0 is success, -1 isn't.
    static int removeDir(const std::string& path, bool absolute);
    // A file that has this content already is left alone. For `sync` see FileReplacement::Finish.
    static bool WriteBinaryFiles(const std::string& path, Bytes data, bool sync = true);

    // --- times: Unix seconds, in the device's time zone. The styles are those of ComMethod::TimeToString.
    static std::string TimeToString(int64_t time, int style);
    static int64_t StringToTime(std::string_view text);
    static bool IsSameDay(int64_t first, int64_t second);
    // Whether today is so many days after that time.
    static bool IfDayGap(int64_t time, int days);
    // Whether so many times 24 hours have passed since.
    static bool IfMoreDayGap(int64_t time, int days);
    // When today began.
    static int64_t GetNatciveDayTime();

    // --- numbers
    // The styles are those of ComMethod::GetMonyString.
    static std::string GetMonyString(int64_t amount, int style = 0, bool showPlus = false);
    // Kilometres between two places in degrees.
    static double GetDistance(double longitude1, double latitude1, double longitude2, double latitude2);
    // Draws an index; each comes up as often as its weight says.
    static int CheckRateFatalIndex(const std::vector<int>& weights);

    // --- web messages
    // The result of a reply, 0 for success; -999 if it answers another type of message.
    static int CheckTXCommonResResultOk(Bytes reply, int type);
};
