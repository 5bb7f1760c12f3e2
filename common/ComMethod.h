// The toolbox of every screen: money, times and texts, labels and captions, places and small animations.
#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "framework/framework.h"

class MyTTFLabel;

// How a caption on a button looks.
enum ComMethodBtnTYPE {
    kCaptionBrown,  // on gold
    kCaptionGreen,  // on light green
    kCaptionPlain,
};

// A part of a rich text that becomes a label or a picture of its own.
struct RichTextPiece {
    std::string text;      // "[icon...]" names a picture
    bool bFormat = false;  // has placeholders to fill

    bool operator==(const RichTextPiece&) const = default;
};

// Static functions only. Each group has a source file of its own.
class ComMethod {
public:
    ComMethod() = delete;

    // Money: ComMethodMoney.cpp.

    // Styles: 0 short with up to two decimals (1.23M), 1 and 4 grouped (1,234,567), 2 short and whole (1M),
    // 3 plain digits, 5 thousands (1,234K), 6 millions (1M), 7 short from ten thousand on with one decimal.
    // Decimals are cut, never rounded. `showPlus` puts "+" before amounts from 0 up.
    static std::string GetMonyString(int64_t amount, int style = 0, bool showPlus = false);
    template <class Number>
    static std::string MyNumToString(Number value) {
        return std::to_string(value);
    }

    // Times: ComMethodTime.cpp. They are Unix seconds, shown in the device's time zone; durations are
    // seconds.

    enum TimeStyle {
        kIsoTime,          // 2024-03-05 07:08:09, as for any other number
        kIsoDay,           // 2024-03-05
        kHourAndMinute,    // 07:08
        kIsoDayAndMinute,  // 2024-03-05 07:08
        kTimeForFile,      // 2024-03-05-07-08-09
        kMonthDotDay,      // 03.05
        kMonthAndDay,      // 03-05
        kDayAndMinute,     // 05/03/2024 07:08
        kDayMonthYear,     // 05/03/2024
        kDayAndTime,       // 05/03/2024 07:08:09
    };
    static std::string TimeToString(int64_t time, int style);
    enum ClockStyle {
        kMinutesAndSeconds,  // 62:05
        kDaysOrClock,        // whole days with the word for them, else 01:02:05
        kWithUnits,          // 01j 02m 05d, with the days before it from one day up
        kAllHours,           // 25:01:01
    };
    static std::string GetClockString(int seconds, int style);
    // "3 Hari" from one day up, else 01:02:05.
    static std::string GetNewClockString(int seconds);
    // 59:59, from one hour up 01:00:00.
    static std::string GetLeftTimeString(int seconds);
    // Reads "2024-3-5 7:08:09" as local time; 0 if it isn't a date with a time.
    static int64_t StringToGMTime(std::string_view text);
    // When the local day of `time` began.
    static int64_t GetDayTime(int64_t time);
    // The wall clock in milliseconds.
    static int64_t GetMillisecond();

    // Texts: ComMethodText.cpp. Trimming removes spaces only, no other white space.

    static void TrimString(std::string& text);
    static std::string Trim(std::string_view text);
    static std::string trimWhitespace(std::string_view text) { return Trim(text); }
    // Splits at each of the characters in `delimiters`; there are no empty pieces.
    static std::vector<std::string> SplitString(std::string_view text, std::string_view delimiters);
    // "a = 1 & b=2" with "&" and "=" gives a: 1, b: 2. Items without a value are left out.
    static std::map<std::string, std::string> GetParamMap(std::string_view text,
                                                          std::string_view itemSeparator,
                                                          std::string_view valueSeparators);
    // Bounds as configuration files have them: an empty upper one is no limit, unless both are empty, which
    // lets only values up to 0 pass.
    static bool InRange(std::string_view lower, std::string_view upper, int value);
    // An empty prefix or suffix is never there.
    static bool Startswith(std::string_view text, std::string_view prefix);
    static bool Endswith(std::string_view text, std::string_view suffix);
    static int GetUTF8TextNum(std::string_view text);
    // The first `count` characters.
    static std::string CutUTF8TextNum(std::string_view text, int count);
    // The character at `position`, which moves to its last byte.
    static std::string decodeUtf8Char(std::string_view text, size_t& position);
    static bool isPunctuation(char letter);
    // ASCII letters, digits, punctuation and the space.
    static bool isValidChar(char32_t letter);
    // Whether a nickname may be given: any letters, but no control characters and no stray bytes.
    static bool isAllowedString(std::string_view text);
    // "****5678"
    static std::string HideUserID(int userId);
    // A phone number or an e-mail address with its middle masked, to be shown.
    static std::string EncryptionSafeInformation(std::string_view text, bool isEmail);
    // "255,128,0" in mode 1; white in all other modes.
    static Color3B GetColorByString(const std::string& text, int mode);
    // "#FF8000"; black if it can't be read.
    static Color3B hexToColor3B(std::string_view text);
    // Cuts a text at each "!@" and around each "[icon...]".
    static std::vector<RichTextPiece> ReadRichText(std::string_view text);
    // The first `count` bytes of a longer text, nothing of any other. No code calls it at present.
    static std::string ClearThaWord(std::string_view text, int count);

    // Labels and captions: ComMethodLabel.cpp. New ones are autoreleased.

    // Fonts: 0 the system's Arial, 1 arial.ttf, 2 arialbd.ttf, 3 ERASDEMI.TTF, 4 KanitMedium.ttf, 5
    // ariblk.ttf; null for any other.
    static Label* CreateLocalDefaultTTFLabel(const std::string& text, float fontSize, int font);
    // In arial.ttf, or the system's Arial, which has no line spacing.
    static Label* CreateThaiDefaultTTFLabel(const std::string& text, float fontSize,
                                            TextHAlignment alignment = TextHAlignment::Left,
                                            bool useSystemFont = false, float lineSpacing = 0);
    static Label* CreateThaiBigTTFOutLineLabel(const std::string& text, float fontSize,
                                               TextHAlignment alignment = TextHAlignment::Left);
    static MyTTFLabel* CreateThaiBigChangebTTFLabel(const std::string& text, float fontSize,
                                                    TextHAlignment alignment = TextHAlignment::Left);
    static Label* CreateButtonTTF(const std::string& text, float fontSize, ComMethodBtnTYPE style);
    static ui::Text* CreateButtonText(const std::string& text, float fontSize, ComMethodBtnTYPE style);
    // Fonts: 0 Ednammool.ttf, 1 Regular.ttf, 2 ariblk.ttf; null for any other.
    static MyTTFLabel* CreateButtonOutLineTTF(const std::string& text, float fontSize, int font);
    // Labels described by a line of a text table: "text|outline width|colour|outline|gradient end|outline
    // begin", colours as "r,g,b,a"; null unless there are six fields. Fonts: 0 Ednammool.ttf, 1 Regular.ttf,
    // 2 KanitMedium.ttf; null for any other.
    static MyTTFLabel* CreateThaiMyTTFOutLineLabelByConf(const std::string& line, float fontSize, int font);
    static Label* CreateThaiBigTTFOutLineLabelByConf(const std::string& line, float fontSize);
    // A caption in the middle of each look of the button.
    static void AddBtnExtraTTF(ui::Button* button, const std::string& text, float fontSize,
                               ComMethodBtnTYPE style);
    static void AddBtnExtraText(ui::Button* button, const std::string& text, float fontSize,
                                ComMethodBtnTYPE style);
    // A picture on each look of the button, below one node with the tag kBtnImageTag.
    static void AddBtnExtraImage(ui::Button* button, const std::string& image, const Vec2& position,
                                 bool isFrame, float scale = 1);
    static constexpr int kBtnImageTag = 10000;
    // Shortens the text with ".." until it fits.
    static void CutTTFWidth(ui::TextWidget* text, float maxWidth);
    // Makes the node smaller than `defaultScale` if it's wider than that, less the margin. Set its text
    // first.
    static void SetLabelScaleByMaxWidth(Node* node, float maxWidth, float margin = 0, float defaultScale = 1);

    // Places and animations: ComMethodLayout.cpp.

    // A dialog pops up from `startScale`; a negative one keeps the node's scale.
    static void DoPopAni(Node* node, float startScale, bool bounce);
    // Style 1 only; others do nothing.
    static void RunViewShowAction(Node* node, int style);
    static void RunViewCloseAction(Node* view, Node* background, Node* root, int style);
    // Shakes a node whose input was refused.
    static void DoDitheringAni(Node* node);
    static void SetImageViewBlink(ui::ImageView* image, bool fadeOut);
    // A black layer named "shadowLayer" behind the children of `parent`, which may be null.
    static LayerColor* AddBgLayerColor(Node* parent, int opacity, float fadeSeconds = 0);
    // Rows around a point: the first with gaps and heights, the others by scaled widths without gaps.
    static void BePlacedInTheMid(const std::vector<Node*>& nodes, const Vec2& centre, float gap = 0,
                                 const std::vector<float>& yOffsets = {});
    static void BePlacedInTheMid2(const std::vector<Node*>& nodes, const Vec2& centre);
    template <class... Nodes>
    static void BePlacedInTheMidNew(const Vec2& centre, Nodes*... nodes) {
        BePlacedInTheMid2({nodes...}, centre);
    }
    // Lays the children out in rows and returns the height that they take. Alignments: 0 left or top, 1
    // middle, 2 right or bottom.
    static float layoutNodeElements(Node* node, float maxWidth, float topMargin, float rowGap, float itemGap,
                                    int horizontal, int vertical, bool resetAnchors);
    // Ornaments on both sides of a title.
    static void AddKuangLeftToLable(Node* parent, Node* label);
    static BezierConfig createBezierConf(const Vec2& start, const Vec2& end, bool flip);
    static Vec2 GetNewPosByt(float t, const Vec2& from, const Vec2& to);
    static float GetNewScaleByt(float t, float from, float to);
    // 0 on screens up to 1280 points wide, 1 from 1560 on.
    static float GetJustNodeByScreenWidth();
    // The common frame of lobby dialogs, made in code or from its scene file (size 0 to 3, null for any
    // other).
    static Sprite* CreateLobbyCommonKuang(const std::string& titleFrame, bool big, bool showClose);
    static Node* CreateLobbyCommonKuangNode(const std::string& titleFrame, int size, bool showClose);
    static Node* CreateMyCSNode(const std::string& sceneFile);
    // Where a skeleton's files lie: 0 nowhere, 1 among the shipped files, 2 in the writable folder, whose
    // path is then put before the name.
    static int JudgeHaveAniSpine(std::string& name);
    // A red badge with the count, at most 99; none from 0 down.
    static void SetRedPointAndNum(Node* node, int64_t count);
    static void SetGlobalZOrder(Node* node, int order, bool recursive);
    static void enableCascadeOpacityRecursively(Node* node);
    static void SetBtnGray(ui::Button* button, bool gray);
    static bool RemoveChildByName(Node* node, const std::string& name);

    // Encrypted texts and archives: ComMethodCrypt.cpp.

    // Texts encrypted into "|!|" and hexadecimal digits, and back; empty if that fails. What is encrypted
    // already, or not at all, stays as it is. The key itself is a setting: of `key` only the length counts.
    static std::string GetAesEncHexStr(const std::string& text, const std::string& key);
    static std::string GetAesDecByHex(const std::string& text, const std::string& key);
    // Whether a configuration file is stored in hexadecimal digits.
    static bool IsEncodeFile(const std::string& path);
    // Archives: 0 is success, any other number tells what failed. Without a folder the archive's own is
    // taken.
    static int UnZip(const std::string& archive, const std::string& folder = {});
    static int GetZipInfo(const std::string& archive, std::vector<std::string>& names);
    // Whether all that the archive holds lies in the folder, or in the writable folder if none is given.
    static bool UnZipFinish(const std::string& archive, const std::string& folder);
};
