#include "framework/net/HostInfo.h"

#include <gmock/gmock.h>

#include <future>

using testing::ElementsAre;
using testing::UnorderedElementsAre;

namespace {

struct Ways : testing::Test {
    // The next way after the present one has failed; empty at the end.
    std::string Next() {
        const bool hasNext = host.UseNextHost(host.GetUsingHost(), [this](const std::string& name) {
            lookedUp.push_back(name);
            return name == "main" ? std::vector<std::string>{"10.0.0.1", "10.0.0.2"}
                                  : std::vector<std::string>();
        });
        return hasNext ? Using() : std::string();
    }
    std::string Using() const { return host.GetUsingHost().host + " " + host.GetUsingHost().address; }

    HostInfo host{"main"};
    std::vector<std::string> lookedUp;
};

}  // namespace

TEST_F(Ways, AreTakenInTheirOrder) {
    host.AddDnsIp("backup", "");
    host.AddDnsIp("main", "10.0.0.3");
    host.AddDnsIp("backup", "10.0.0.4");
    host.AddDnsIp("main", "10.0.0.1");
    host.AddDnsIp("main", "none");
    EXPECT_EQ(Next(), "backup ");
    EXPECT_TRUE(lookedUp.empty());
    const std::string first = Next(), second = Next();
    EXPECT_THAT((std::vector{first, second}), UnorderedElementsAre("main 10.0.0.1", "main 10.0.0.2"));
    EXPECT_EQ(Next(), "main 10.0.0.3");
    EXPECT_EQ(Next(), "backup 10.0.0.4");
    EXPECT_THAT(lookedUp, ElementsAre("main", "backup"));
}

TEST_F(Ways, AreTriedAgainAfterAllHaveFailed) {
    EXPECT_NE(Next(), "");
    EXPECT_NE(Next(), "");
    EXPECT_EQ(Next(), "");
    EXPECT_EQ(Using(), "main ");
    EXPECT_EQ(Next(), "");
    EXPECT_NE(Using(), "main ");
    EXPECT_THAT(lookedUp, ElementsAre("main"));
}

TEST_F(Ways, AreLeftOnceThoughTwoThreadsSawThemFail) {
    const HostWay failed = host.GetUsingHost();
    const std::string next = Next();
    EXPECT_TRUE(host.UseNextHost(failed, {}));
    EXPECT_EQ(Using(), next);
}

TEST_F(Ways, AreToldWhileAnotherThreadAsksTheNameService) {
    std::future<HostWay> told;
    host.UseNextHost(host.GetUsingHost(), [&](const std::string&) {
        told = std::async(std::launch::async, [this] { return host.GetUsingHost(); });
        EXPECT_EQ(told.wait_for(std::chrono::seconds(5)), std::future_status::ready);
        return std::vector<std::string>{"10.0.0.1"};
    });
    EXPECT_EQ(told.get(), HostWay{"main"});
    EXPECT_EQ(Using(), "main 10.0.0.1");
}
