/*
 * Turns times into text and back, and lengths of time into clocks. Points in time are seconds and
 * pass through LocalTime and FromLocalTime, so they're read and written in the device's time zone.
 * Lengths of time go through GetClockString, which the two shorter clock methods build on.
 */
#include <ctime>

#include "common/BaseText.h"
#include "common/ComMethod.h"
#include "framework/FormatText.h"

namespace {

constexpr int kMinute = 60, kHour = 60 * kMinute, kDay = 24 * kHour;

std::tm LocalTime(int64_t time) {
    const time_t seconds = time;
    std::tm fields{};
    localtime_r(&seconds, &fields);
    return fields;
}

// The system finds out by itself whether daylight saving holds then.
int64_t FromLocalTime(std::tm fields) {
    // A negative value makes mktime decide. The fields are taken by value because mktime also
    // rewrites them.
    fields.tm_isdst = -1;
    return std::mktime(&fields);
}

std::string HoursText(int seconds) {
    return FormatText("%02d:%02d:%02d", seconds / kHour, seconds % kHour / kMinute, seconds % kMinute);
}

}  // namespace

std::string ComMethod::TimeToString(int64_t time, int style) {
    static constexpr const char* kFormats[] = {"%Y-%m-%d %H:%M:%S",
                                               "%Y-%m-%d",
                                               "%H:%M",
                                               "%Y-%m-%d %H:%M",
                                               "%Y-%m-%d-%H-%M-%S",
                                               "%m.%d",
                                               "%m-%d",
                                               "%d/%m/%Y %H:%M",
                                               "%d/%m/%Y",
                                               "%d/%m/%Y %H:%M:%S"};
    // The formats are picked by the style's value, so their order matters. Styles outside the
    // table, and 0, use kIsoTime.
    const bool known = style > 0 && style < static_cast<int>(std::size(kFormats));
    const std::tm fields = LocalTime(time);
    char text[64];
    return {text, std::strftime(text, sizeof(text), kFormats[known ? style : kIsoTime], &fields)};
}

std::string ComMethod::GetClockString(int seconds, int style) {
    constexpr int kDaysText = 149;
    // A countdown that has run out shows zeros instead of negative parts.
    seconds = std::max(seconds, 0);
    const int days = seconds / kDay, minutes = seconds % kHour / kMinute;
    switch (style) {
        // Minutes aren't wrapped at the hour: 3700 seconds give "61:40".
        case kMinutesAndSeconds: return FormatText("%02d:%02d", seconds / kMinute, seconds % kMinute);
        case kDaysOrClock:
            return days > 0 ? FormatText("%d %s", days, g_szBaseText[kDaysText]) : HoursText(seconds);
        // Here "h" marks days, "j" hours and the last "d" seconds: 90061 gives "1h 01j 01m 01d".
        // kAllHours shows the same time as "25:01:01".
        case kWithUnits:
            return (days > 0 ? FormatText("%dh ", days) : "") +
                   FormatText("%02dj %02dm %02dd", seconds % kDay / kHour, minutes, seconds % kMinute);
        case kAllHours: return HoursText(seconds);
        default: return {};
    }
}

std::string ComMethod::GetNewClockString(int seconds) {
    // From a day on only whole days are shown, rounded down: 172799 seconds give "1 Hari".
    return seconds >= kDay ? FormatText("%d Hari", seconds / kDay) : GetClockString(seconds, kAllHours);
}

std::string ComMethod::GetLeftTimeString(int seconds) {
    // 3599 gives "59:59" and 3600 gives "01:00:00".
    return GetClockString(seconds, seconds < kHour ? kMinutesAndSeconds : kAllHours);
}

int64_t ComMethod::StringToGMTime(std::string_view text) {
    std::tm fields{};
    const int read =
        std::sscanf(std::string(text).c_str(), "%4d-%2d-%2d %2d:%2d:%2d", &fields.tm_year, &fields.tm_mon,
                    &fields.tm_mday, &fields.tm_hour, &fields.tm_min, &fields.tm_sec);
    // All six numbers are needed, otherwise the result is 0. They're taken as local time, despite
    // the method's name.
    if (read != 6) return 0;
    // std::tm counts years from 1900 and months from 0, so March 2024 becomes 124 and 2.
    fields.tm_year -= 1900;
    fields.tm_mon -= 1;
    return FromLocalTime(fields);
}

int64_t ComMethod::GetDayTime(int64_t time) {
    std::tm fields = LocalTime(time);
    // Clearing the local fields gives midnight of the local day, which a remainder of the seconds
    // by kDay would miss in other time zones.
    fields.tm_hour = fields.tm_min = fields.tm_sec = 0;
    return FromLocalTime(fields);
}

int64_t ComMethod::GetMillisecond() { return Clock::wallMilliseconds(); }
