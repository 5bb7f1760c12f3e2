#include "engine/files/FileUtils.h"
#include "engine/files/Files.h"
#include "engine/files/UserDefault.h"
#include "engine/script/ScriptHost.h"
#include "tests/kit/GameTest.h"

using namespace engine;

namespace {

struct Files : GameTest {
    FileUtils* files = FileUtils::getInstance();
};

std::string Wrapped(const std::string& inside) { return "<plist version=\"1.0\">" + inside + "</plist>"; }

}  // namespace

TEST_F(Files, SearchPathsDecideWhichFileIsMeant) {
    shipped.Write("shared/a.txt", "shared");
    shipped.Write("word_1/a.txt", "own");
    EXPECT_EQ(files->getSearchPaths(), std::vector{shipped.Path()});
    EXPECT_FALSE(files->isFileExist("a.txt"));
    files->setSearchPaths({shipped.Path(), "word_1", "shared/"});
    EXPECT_EQ(files->getStringFromFile("a.txt"), "own");
    files->setSearchPaths({shipped.Path(), "shared/", "word_1"});
    EXPECT_EQ(files->getStringFromFile("a.txt"), "shared");
    files->removeFile(shipped.Path() + "shared/a.txt");
    EXPECT_EQ(files->fullPathForFilename("a.txt"), shipped.Path() + "word_1/a.txt");
    files->removeFile(shipped.Path() + "word_1/a.txt");
    EXPECT_FALSE(files->isFileExist("a.txt"));
    EXPECT_FALSE(files->isFileExist("shared"));
    EXPECT_TRUE(files->isDirectoryExist("shared"));
}

TEST_F(Files, AFileThatComesIsFoundAfterItWasMissed) {
    files->createDirectory(shipped.Path() + "own");
    files->setSearchPaths({"own", shipped.Path()});
    const std::string own = shipped.Path() + "own/a.txt";
    const auto write = [&] { ReplaceFile(own, "new"); };
    const auto rename = [&] {
        ReplaceFile(shipped.Path() + "b.txt", "new");
        files->renameFile(shipped.Path() + "b.txt", own);
    };
    const auto script = [&] {
        ScriptHost::getInstance()->executeString("local file = io.open('" + own +
                                                 "', 'w') file:write('new') file:close()");
    };
    for (const std::function<void()>& come : std::vector<std::function<void()>>{write, rename, script}) {
        files->removeFile(own);
        EXPECT_FALSE(files->isFileExist("a.txt"));
        come();
        EXPECT_EQ(files->getStringFromFile("a.txt"), "new");
    }
    shipped.Write("b.txt", "shipped");
    EXPECT_EQ(files->getStringFromFile("b.txt"), "shipped");
    ReplaceFile(shipped.Path() + "own/b.txt", "in front of it");
    EXPECT_EQ(files->getStringFromFile("b.txt"), "in front of it");
}

TEST_F(Files, AFileStaysUntilAllOfTheNewOneIsThere) {
    shipped.Write("a.txt", "old");
    files->createDirectory(shipped.Path() + "own");
    {
        FileReplacement abandoned(shipped.Path() + "a.txt");
        EXPECT_TRUE(abandoned.Write("new"));
    }
    EXPECT_EQ(files->getStringFromFile("a.txt"), "old");
    FileReplacement whole(shipped.Path() + "a.txt");
    EXPECT_TRUE(whole.Write("new ") && whole.Write("text"));
    EXPECT_EQ(files->getStringFromFile("a.txt"), "old");
    EXPECT_TRUE(whole.Finish());
    EXPECT_EQ(files->getStringFromFile("a.txt"), "new text");
    EXPECT_FALSE(ReplaceFile(shipped.Path() + "own", "a folder is no file"));
    EXPECT_EQ(files->listFiles(shipped.Path()),
              (std::vector{shipped.Path() + "a.txt", shipped.Path() + "own/"}));
}

TEST_F(Files, PropertyListsAreRead) {
    const ValueMap map = files->getValueMapFromData(
        "\xef\xbb\xbf<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n"
        "<!DOCTYPE plist PUBLIC \"-//X//DTD PLIST 1.0//EN\" \"http://x.test/p.dtd\">\n" +
        Wrapped(R"(<!-- <dict> --><dict>
            <key>text</key><string>a &lt;b&gt; &#228;&#x20AC;<![CDATA[<&amp;]]><!-- no --> </string>
            <key>count</key><integer> -12 </integer>
            <key>size</key><real>1.5e1</real>
            <key>on</key><true/><key>off</key><false />
            <key>none</key><string/>
            <key>list</key><array><string>{{1,2},{3,4}}</string><dict/><array></array></array>
        </dict>)"));
    EXPECT_EQ(map.at("text").asString(), "a <b> \u00e4\u20ac<&amp; ");
    EXPECT_EQ(map.at("count").asInt(), -12);
    EXPECT_EQ(map.at("size").asFloat(), 15);
    EXPECT_TRUE(map.at("on").asBool());
    EXPECT_FALSE(map.at("off").asBool());
    EXPECT_EQ(map.at("none").asString(), "");
    EXPECT_EQ(map.at("list").asVector().size(), 3u);
    EXPECT_EQ(map.at("list").asVector()[0].asString(), "{{1,2},{3,4}}");
}

TEST_F(Files, DamagedPropertyListsAreEmpty) {
    const std::string good =
        Wrapped("<dict><key>a</key><string>&#65;<![CDATA[b]]></string><key>b</key><true/></dict>");
    ASSERT_EQ(files->getValueMapFromData(good).size(), 2u);
    for (size_t length = 0; length < good.size(); ++length) {
        EXPECT_TRUE(files->getValueMapFromData(good.substr(0, length)).empty()) << length;
    }
    std::string deep;
    for (int i = 0; i < 200000; ++i) deep += "<dict><key>a</key>";
    for (const std::string& damaged :
         {deep, std::string("<dict><key>a</key></dict>"), std::string("<dict><string>a</string></dict>"),
          std::string("<dict><key>a</key><string>&amp</string></dict>"),
          std::string("<dict><key>a</key><string>&x65;</string></dict>"),
          std::string("<dict><key>a</key><string>&#xD800;</string></dict>"),
          std::string("<dict><key>a</key><other>1</other></dict>"),
          std::string("<dict><key>a</key><string>1</integer></dict>"), std::string("<dict/><dict/>")}) {
        EXPECT_TRUE(files->getValueMapFromData(Wrapped(damaged)).empty()) << damaged.substr(0, 80);
    }
}

TEST_F(Files, WrittenPropertyListsReadTheSame) {
    const ValueMap map{{"text", "<a> & \"b\"\n"},
                       {"many", int64_t{1} << 40},
                       {"part", 0.1},
                       {"on", true},
                       {"list", ValueVector{1, ValueMap{{"&", ""}}}}};
    ASSERT_TRUE(files->writeValueMapToFile(map, shipped.Path() + "a.plist"));
    const ValueMap again = files->getValueMapFromFile("a.plist");
    ASSERT_EQ(again.size(), map.size());
    for (const char* key : {"text", "many", "part", "on"}) {
        EXPECT_EQ(again.at(key).asString(), map.at(key).asString());
    }
    EXPECT_TRUE(again.at("list").asVector()[1]["&"].isString());
}

TEST_F(Files, SettingsStay) {
    auto* settings = UserDefault::getInstance();
    EXPECT_EQ(settings->getIntegerForKey("count", 7), 7);
    settings->setIntegerForKey("count", 3);
    settings->setBoolForKey("on", true);
    settings->setFloatForKey("part", 0.1f);
    settings->setStringForKey("name", "Äb & c");
    settings->setStringForKey("gone", "x");
    settings->deleteValueForKey("gone");
    settings->flush();
    settings->reload();
    EXPECT_EQ(settings->getIntegerForKey("count", 7), 3);
    EXPECT_EQ(settings->getStringForKey("count"), "3");
    EXPECT_TRUE(settings->getBoolForKey("on"));
    EXPECT_EQ(settings->getFloatForKey("part"), 0.1f);
    EXPECT_EQ(settings->getStringForKey("name"), "Äb & c");
    EXPECT_EQ(settings->getStringForKey("gone", "none"), "none");
}
