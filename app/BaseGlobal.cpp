#include "app/BaseGlobal.h"

#include <numbers>
#include <numeric>

#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/labels/CutToWidth.h"
#include "common/messages/RunBlocking.h"
#include "framework/Files.h"
#include "framework/Paths.h"
#include "framework/Text.h"
#include "framework/TextLines.h"

namespace {

constexpr int64_t kDaySeconds = 86400;

// From the end of the first mark up to the next second one.
std::string Between(std::string_view text, std::string_view start, std::string_view end) {
    const size_t found = text.find(start);
    if (found == std::string_view::npos) return {};
    text.remove_prefix(found + start.size());
    const size_t length = text.find(end);
    return std::string(length == std::string_view::npos ? std::string_view() : text.substr(0, length));
}

std::string FullPath(const std::string& path, bool absolute) {
    return absolute ? path : FileUtils::getInstance()->getWritablePath() + path;
}

}  // namespace

std::vector<std::string> BaseGlobal::CutString(std::string_view text, std::string_view separator) {
    return text.empty() ? std::vector<std::string>() : ::CutString(text, separator);
}

std::vector<std::string> BaseGlobal::CutString(std::string_view text, int maxWidth, int fontSize,
                                               const std::string& font) {
    return ::CutString(text, static_cast<float>(maxWidth), static_cast<float>(fontSize), font);
}

void BaseGlobal::CutTTFWidth(Label* label, float maxWidth) { CutToWidth(label, maxWidth); }

int BaseGlobal::GetUTF8TextNum(std::string_view text) { return CountCharacters(text); }

std::string BaseGlobal::CutUTF8TextNum(std::string_view text, int count) {
    return std::string(FirstCharacters(text, count));
}

std::string BaseGlobal::GetStrWithPointedNum(std::string_view text, int count) {
    const std::string_view first = FirstCharacters(text, std::max(count, 1));
    return std::string(first) + (first.size() < text.size() ? "**" : "");
}

int BaseGlobal::ReplaceStr(std::string& text, std::string_view searched, std::string_view replacement) {
    return ::ReplaceStr(text, searched, replacement);
}

bool BaseGlobal::IsStringNum(std::string_view text) {
    return !text.empty() && text.find_first_not_of("0123456789") == std::string_view::npos;
}

std::vector<int> BaseGlobal::StringToIntAarry(std::string_view text, std::string_view delimiters) {
    return ToInts(text, delimiters);
}

std::string BaseGlobal::GetJSON(std::string_view key, std::string_view text) {
    const std::string start = '"' + std::string(key) + "\":\"";
    const size_t found = text.find(start);
    const bool isLast = found == text.npos || text.find("\",", found + start.size()) == text.npos;
    return Between(text, start, isLast ? "\"}" : "\",");
}

std::string BaseGlobal::GetXML(std::string_view tag, std::string_view text) {
    const std::string name(tag);
    return Between(text, '<' + name + '>', "</" + name + '>');
}

std::string BaseGlobal::GetOtherCount(std::string_view start, std::string_view end, std::string_view text) {
    std::string plain(text);
    std::erase(plain, '\\');
    return Between(plain, start, end);
}

std::vector<std::string> BaseGlobal::GetDirAllFiles(const std::string& path, bool absolute) {
    std::vector<std::string> files = FileUtils::getInstance()->listFiles(FullPath(path, absolute));
    for (std::string& file : files) {
        if (file.ends_with('/')) file.pop_back();
    }
    return files;
}

std::vector<std::string> BaseGlobal::GetDirAllFolder(const std::string& path, bool absolute) {
    std::vector<std::string> folders = GetDirAllFiles(path, absolute);
    std::erase_if(
        folders, [](const std::string& entry) { return !FileUtils::getInstance()->isDirectoryExist(entry); });
    return folders;
}

int BaseGlobal::removeDir(const std::string& path, bool absolute) {
    if (path.empty()) return -1;
    return FileUtils::getInstance()->removeDirectory(FullPath(path, absolute)) ? 0 : -1;
}

bool BaseGlobal::WriteBinaryFiles(const std::string& path, Bytes data, bool sync) {
    const std::string file = FullPath(path, false);
    if (ReadWholeFile(file) == AsText(data)) return true;
    if (!CheckLocalDir(file)) return false;
    FileReplacement replacement(file);
    return replacement.Write(AsText(data)) && replacement.Finish(sync);
}

std::string BaseGlobal::TimeToString(int64_t time, int style) { return ComMethod::TimeToString(time, style); }

int64_t BaseGlobal::StringToTime(std::string_view text) { return ComMethod::StringToGMTime(text); }

bool BaseGlobal::IsSameDay(int64_t first, int64_t second) {
    return ComMethod::GetDayTime(first) == ComMethod::GetDayTime(second);
}

bool BaseGlobal::IfDayGap(int64_t time, int days) {
    return IsSameDay(time + days * kDaySeconds, Clock::wallSeconds());
}

bool BaseGlobal::IfMoreDayGap(int64_t time, int days) {
    return Clock::wallSeconds() >= time + days * kDaySeconds;
}

int64_t BaseGlobal::GetNatciveDayTime() { return ComMethod::GetDayTime(Clock::wallSeconds()); }

std::string BaseGlobal::GetMonyString(int64_t amount, int style, bool showPlus) {
    return MoneyText(amount, style, showPlus, kSceneNotation);
}

double BaseGlobal::GetDistance(double longitude1, double latitude1, double longitude2, double latitude2) {
    constexpr double kEarthRadius = 6371.004, kDegree = std::numbers::pi / 180;
    const double first = latitude1 * kDegree, second = latitude2 * kDegree;
    const double cosine = std::sin(first) * std::sin(second) +
                          std::cos(first) * std::cos(second) * std::cos((longitude1 - longitude2) * kDegree);
    return kEarthRadius * std::acos(std::clamp(cosine, -1.0, 1.0));
}

int BaseGlobal::CheckRateFatalIndex(const std::vector<int>& weights) {
    const int total = std::accumulate(weights.begin(), weights.end(), 0);
    if (total <= 0) return 0;
    int drawn = Random::between(0, total - 1);
    for (size_t index = 0; index < weights.size(); ++index) {
        if ((drawn -= weights[index]) < 0) return static_cast<int>(index);
    }
    return 0;
}

int BaseGlobal::CheckTXCommonResResultOk(Bytes reply, int type) {
    ByteReader reader(reply);
    const int answered = reader.Read<int32_t>(), result = reader.Read<int32_t>();
    return reader.Ok() && answered == type ? result : kNoUsableReply;
}
