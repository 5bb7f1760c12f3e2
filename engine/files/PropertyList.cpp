#include "engine/files/PropertyList.h"

#include <charconv>
#include <cmath>
#include <optional>

namespace engine {
namespace {

constexpr int kDeepestList = 100;
constexpr std::string_view kSpaces = " \t\r\n";

void appendUtf8(std::string& text, uint32_t code) {
    const auto tail = [&](int shift) { text += static_cast<char>(0x80 | ((code >> shift) & 0x3f)); };
    if (code < 0x80) {
        text += static_cast<char>(code);
    } else if (code < 0x800) {
        text += static_cast<char>(0xc0 | (code >> 6));
        tail(0);
    } else if (code < 0x10000) {
        text += static_cast<char>(0xe0 | (code >> 12));
        tail(6), tail(0);
    } else {
        text += static_cast<char>(0xf0 | (code >> 18));
        tail(12), tail(6), tail(0);
    }
}

std::string_view trim(std::string_view text) {
    const size_t first = text.find_first_not_of(kSpaces);
    if (first == text.npos) return {};
    return text.substr(first, text.find_last_not_of(kSpaces) - first + 1);
}

// Reads forward only. After the first mistake `m_failed` stays set and every step ends at once.
class Reader {
public:
    explicit Reader(std::string_view text) : m_rest(text) {}

    Value document() {
        take("\xef\xbb\xbf");
        const Tag list = openingTag();
        if (list.name != "plist" || list.empty) return {};
        Value value = element(openingTag(), 0);
        closingTag("plist");
        skipBetweenTags();
        return m_failed || !m_rest.empty() ? Value() : value;
    }

private:
    struct Tag {
        std::string_view name;
        bool empty = false;  // <name/>
    };

    bool take(std::string_view text) {
        if (!m_rest.starts_with(text)) return false;
        m_rest.remove_prefix(text.size());
        return true;
    }

    // What lies before `end`, which is passed over.
    std::string_view upTo(std::string_view end) {
        const size_t length = m_rest.find(end);
        if (length == m_rest.npos) {
            fail();
            return {};
        }
        const std::string_view text = m_rest.substr(0, length);
        m_rest.remove_prefix(length + end.size());
        return text;
    }

    void fail() {
        m_failed = true;
        m_rest = {};
    }

    void skipBetweenTags() {
        while (!m_failed) {
            m_rest.remove_prefix(std::min(m_rest.find_first_not_of(kSpaces), m_rest.size()));
            if (take("<!--")) {
                upTo("-->");
            } else if (take("<?")) {
                upTo("?>");
            } else if (take("<!DOCTYPE")) {
                upTo(">");
            } else {
                return;
            }
        }
    }

    Tag openingTag() {
        skipBetweenTags();
        if (!take("<") || m_rest.starts_with('/')) {
            fail();
            return {};
        }
        Tag tag{.name = upTo(">")};
        tag.empty = tag.name.ends_with('/');
        if (tag.empty) tag.name.remove_suffix(1);
        tag.name = tag.name.substr(0, tag.name.find_first_of(kSpaces));  // attributes say nothing here
        return tag;
    }

    bool atClosingTag() {
        skipBetweenTags();
        return m_failed || m_rest.starts_with("</");
    }

    void closingTag(std::string_view name) {
        skipBetweenTags();
        if (!take("</") || trim(upTo(">")) != name) fail();
    }

    void entity(std::string& text) {
        static constexpr std::pair<std::string_view, char> kNamed[] = {
            {"lt", '<'}, {"gt", '>'}, {"amp", '&'}, {"quot", '"'}, {"apos", '\''}};
        std::string_view name = upTo(";");
        for (const auto& [known, letter] : kNamed) {
            if (name == known) {
                text += letter;
                return;
            }
        }
        if (!name.starts_with('#')) return fail();
        const bool hexadecimal = name.starts_with("#x");
        name.remove_prefix(hexadecimal ? 2 : 1);
        uint32_t code = 0;
        const auto [end, error] =
            std::from_chars(name.data(), name.data() + name.size(), code, hexadecimal ? 16 : 10);
        const bool character = code != 0 && code < 0x110000 && (code < 0xd800 || code > 0xdfff);
        if (error != std::errc() || end != name.data() + name.size() || !character) return fail();
        appendUtf8(text, code);
    }

    std::string content(const Tag& tag) {
        std::string text;
        if (tag.empty) return text;
        while (!m_failed) {
            const size_t length = m_rest.find_first_of("<&");
            if (length == m_rest.npos) {
                fail();
                break;
            }
            text += m_rest.substr(0, length);
            m_rest.remove_prefix(length);
            if (take("&")) {
                entity(text);
            } else if (take("<![CDATA[")) {
                text += upTo("]]>");
            } else if (take("<!--")) {
                upTo("-->");
            } else {
                closingTag(tag.name);
                break;
            }
        }
        return text;
    }

    ValueMap dictionary(const Tag& tag, int depth) {
        ValueMap map;
        if (tag.empty) return map;
        while (!atClosingTag()) {
            const Tag key = openingTag();
            if (key.name != "key") fail();
            std::string name = content(key);
            map[std::move(name)] = element(openingTag(), depth);
        }
        closingTag(tag.name);
        return map;
    }

    ValueVector array(const Tag& tag, int depth) {
        ValueVector list;
        if (tag.empty) return list;
        while (!atClosingTag()) list.push_back(element(openingTag(), depth));
        closingTag(tag.name);
        return list;
    }

    Value element(const Tag& tag, int depth) {
        if (m_failed || depth > kDeepestList) {
            fail();
            return {};
        }
        if (tag.name == "dict") return dictionary(tag, depth + 1);
        if (tag.name == "array") return array(tag, depth + 1);
        std::string text = content(tag);
        if (tag.name == "string" || tag.name == "date" || tag.name == "data") return text;
        if (tag.name == "true") return true;
        if (tag.name == "false") return false;
        const Value number(std::string(trim(text)));
        if (tag.name == "integer") return number.asInt64();
        if (tag.name == "real") return std::isfinite(number.asDouble()) ? number.asDouble() : 0.0;
        fail();
        return {};
    }

    std::string_view m_rest;
    bool m_failed = false;
};

void writeText(std::string& list, std::string_view name, std::string_view text) {
    list.append("<").append(name).append(">");
    for (const char letter : text) {
        switch (letter) {
            case '<': list += "&lt;"; break;
            case '>': list += "&gt;"; break;
            case '&': list += "&amp;"; break;
            default: list += letter;
        }
    }
    list.append("</").append(name).append(">\n");
}

void write(std::string& list, const Value& value) {
    if (value.isMap()) {
        list += "<dict>\n";
        for (const auto& [key, entry] : value.asMap()) {
            if (entry.isNull()) continue;
            writeText(list, "key", key);
            write(list, entry);
        }
        list += "</dict>\n";
    } else if (value.isVector()) {
        list += "<array>\n";
        for (const Value& entry : value.asVector()) write(list, entry);
        list += "</array>\n";
    } else if (value.isBool()) {
        list += value.asBool() ? "<true/>\n" : "<false/>\n";
    } else {
        writeText(list,
                  value.isInteger()  ? "integer"
                  : value.isDouble() ? "real"
                                     : "string",
                  value.asString());
    }
}

}  // namespace

Value ParsePropertyList(std::string_view text) { return Reader(text).document(); }

std::string WritePropertyList(const Value& value) {
    std::string list = "<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n<plist version=\"1.0\">\n";
    write(list, value);
    return list += "</plist>\n";
}

}  // namespace engine
