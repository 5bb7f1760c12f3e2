#include <cstdlib>
#include <filesystem>

#include "framework/Files.h"
#include "tests/kit/TempFolder.h"

TEST(SettingsFile, IsCompiledInAsItStands) {
    const TempFolder folder;
    const std::filesystem::path root = std::filesystem::path(__FILE__).parent_path() / "../..";
    folder.Write("settings.ini",
                 "# a note\r\n"
                 "twoAts = salt@between@end\r\n"
                 "blanks =  in the middle \t \n"
                 "listed = [a;b\n"
                 "quoted = \"${HOME}\" #1\\\n"
                 "beyondAscii = s\u00E4lt\n"
                 "empty =\n"
                 "last = 48");
    const std::string make =
        folder.Write("make.cmake", "include(" + (root / "cmake/Settings.cmake").string() +
                                       ")\ngamecore_settings(settings.ini)\n");
    ASSERT_EQ(std::system(("cd " + folder.Path() + " && cmake -P " + make).c_str()), 0);

    EXPECT_EQ(ReadWholeFile(folder.Path() + "generated/settings.h"),
              "// Made by the build from the settings file.\n"
              "#pragma once\n"
              "#include <string_view>\n"
              "namespace settings {\n"
              "inline constexpr std::string_view twoAts = R\"__(salt@between@end)__\";\n"
              "inline constexpr std::string_view blanks = R\"__(in the middle)__\";\n"
              "inline constexpr std::string_view listed = R\"__([a;b)__\";\n"
              "inline constexpr std::string_view quoted = R\"__(\"${HOME}\" #1\\)__\";\n"
              "inline constexpr std::string_view beyondAscii = R\"__(s\u00E4lt)__\";\n"
              "inline constexpr std::string_view empty = R\"__()__\";\n"
              "inline constexpr std::string_view last = R\"__(48)__\";\n"
              "}  // namespace settings\n");
}
