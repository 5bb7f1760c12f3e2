#include "framework/PZUnZip.h"

#include <gmock/gmock.h>
#include <sys/resource.h>
#include <zip.h>

#include <csignal>
#include <filesystem>

#include "framework/Bytes.h"
#include "framework/Files.h"
#include "tests/kit/TempFolder.h"

using testing::ElementsAre;

namespace {

class Archive : public testing::Test {
protected:
    struct Entry {
        const char* name;
        std::string content;
    };
    void Pack(const std::vector<Entry>& entries) {
        zipFile zip = zipOpen(archive.c_str(), APPEND_STATUS_CREATE);
        for (const Entry& entry : entries) {
            ASSERT_EQ(
                zipOpenNewFileInZip(zip, entry.name, nullptr, nullptr, 0, nullptr, 0, nullptr, Z_DEFLATED, 9),
                ZIP_OK);
            zipWriteInFileInZip(zip, entry.content.data(), entry.content.size());
            ASSERT_EQ(zipCloseFileInZip(zip), ZIP_OK);
        }
        ASSERT_EQ(zipClose(zip, nullptr), ZIP_OK);
    }
    // All files of the folder, with the archive.
    std::vector<std::string> Files() const {
        std::vector<std::string> files;
        for (const auto& entry : std::filesystem::recursive_directory_iterator(folder.Path())) {
            if (entry.is_regular_file()) files.push_back(entry.path().string().substr(folder.Path().size()));
        }
        std::sort(files.begin(), files.end());
        return files;
    }

    const TempFolder folder;
    const std::string archive = folder.Path() + "dl/pack.zip";
    const std::string target = folder.Path() + "out";

    Archive() { folder.Write("dl/old.txt", "old"); }
};

}  // namespace

TEST_F(Archive, IsUnpackedWhole) {
    const std::string large(300'000, 'x');
    Pack({{"a/b.txt", large}, {"empty/", ""}, {"a\\c.txt", ""}, {"old.txt", "new"}});
    EXPECT_FALSE(PZUnZip::IsUnpacked(archive, target));
    EXPECT_EQ(PZUnZip::UnZip(archive, target), 0);
    EXPECT_TRUE(PZUnZip::IsUnpacked(archive, target));
    EXPECT_EQ(ReadWholeFile(target + "/a/b.txt"), large);
    EXPECT_EQ(ReadWholeFile(target + "/a/c.txt"), "");

    EXPECT_EQ(PZUnZip::UnZip(archive), 0);
    EXPECT_EQ(ReadWholeFile(folder.Path() + "dl/old.txt"), "new");
    std::vector<std::string> names;
    EXPECT_EQ(PZUnZip::ListEntries(archive, names), 0);
    EXPECT_THAT(names, ElementsAre("a/b.txt", "empty/", "a\\c.txt", "old.txt"));
}

TEST_F(Archive, CannotWriteOutsideItsFolder) {
    const std::string absolute = folder.Path() + "evil.txt";
    Pack({{"../evil.txt", "x"},
          {"a/../../evil.txt", "x"},
          {"..\\evil.txt", "x"},
          {absolute.c_str(), "x"},
          {"a..b/..c", "good"}});
    EXPECT_EQ(PZUnZip::UnZip(archive, target), 0);
    EXPECT_THAT(Files(), ElementsAre("dl/old.txt", "dl/pack.zip", "out/a..b/..c"));
}

TEST_F(Archive, DamageIsReportedAndTheOldFileStays) {
    const std::string text = "a text that has some bytes";
    Pack({{"old.txt", text}});
    const std::string whole = *ReadWholeFile(archive);
    const size_t content = whole.find("old.txt") + 7, list = whole.find("PK\1\2");
    ASSERT_NE(list, std::string::npos);
    const auto damaged = [&](size_t at, std::string_view bytes) {
        return std::string(whole).replace(at, bytes.size(), bytes);
    };
    const std::pair<std::string, int> cases[] = {
        {"no archive", PZUnZip::kNoArchive},
        {damaged(content + 3, "?"), PZUnZip::kDamagedEntry},
        {damaged(list + 16, "????"), PZUnZip::kClosedEntry},  // checksum, differs from the entry's own
        {damaged(list + 24, "\xF0\xFF\xFF\xFF"), PZUnZip::kBadEntry},  // size
    };
    for (const auto& [bytes, expected] : cases) {
        folder.Write("dl/pack.zip", bytes);
        EXPECT_EQ(PZUnZip::UnZip(archive), expected);
        EXPECT_EQ(ReadWholeFile(folder.Path() + "dl/old.txt"), "old");
    }
    for (size_t i = 0; i < whole.size(); ++i) {
        folder.Write("dl/old.txt", "old");
        folder.Write("dl/pack.zip", whole.substr(0, i));
        const int result = PZUnZip::UnZip(archive);
        EXPECT_EQ(ReadWholeFile(folder.Path() + "dl/old.txt"), result == 0 ? text : "old") << i;
        folder.Write("dl/pack.zip", damaged(i, std::string(1, static_cast<char>(~whole[i]))));
        PZUnZip::UnZip(archive, target);  // may work, but not crash
    }
}

TEST_F(Archive, FailuresToWriteAreReported) {
    Pack({{"old.txt", std::string(200'000, 'x')}});
    folder.Write("out/old.txt/file", "");
    EXPECT_EQ(PZUnZip::UnZip(archive, target), PZUnZip::kNotWritten);
    EXPECT_EQ(PZUnZip::UnZip(archive, folder.Path() + "dl/old.txt"), PZUnZip::kNoFolder);

    const auto handler = std::signal(SIGXFSZ, SIG_IGN);  // a disk that is full after 100,000 bytes
    rlimit limit{};
    getrlimit(RLIMIT_FSIZE, &limit);
    const rlimit small{100'000, limit.rlim_max};
    setrlimit(RLIMIT_FSIZE, &small);
    EXPECT_EQ(PZUnZip::UnZip(archive), PZUnZip::kNotWritten);
    setrlimit(RLIMIT_FSIZE, &limit);
    std::signal(SIGXFSZ, handler);
    EXPECT_THAT(Files(), ElementsAre("dl/old.txt", "dl/pack.zip", "out/old.txt/file"));
    EXPECT_EQ(ReadWholeFile(folder.Path() + "dl/old.txt"), "old");
}
