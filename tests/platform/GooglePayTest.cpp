#include "platform/GooglePay.h"

#include "platform/OsApiBase.h"
#include "tests/kit/GameTest.h"

namespace {

struct Store : OsApiBase {
    explicit Store(std::vector<std::string>& heard) : heard(heard) {}
    void closeGoogleVac(const std::string& flag) override { heard.push_back("close " + flag); }
    void CallBackVacResult(int result, const std::string& order, const std::string& reason, int) override {
        heard.push_back("result " + std::to_string(result) + " " + order + " " + reason);
    }
    std::vector<std::string>& heard;
};

class GooglePayTest : public GameTest {
protected:
    GooglePayTest() { OsApiBase::Install(std::make_unique<Store>(heard)); }
    ~GooglePayTest() override {
        pay.SetCheck(nullptr);
        OsApiBase::Install(std::make_unique<OsApiBase>());
    }
    // The server gives these results to the purchase, one after the other.
    void Answer(const std::string& order, std::vector<int> results) { answers[order] = std::move(results); }
    void StartFlow() {
        pay.SetCheck([this](const GoogleDataRes& purchase, const GooglePay::Answer& answer) {
            std::vector<int>& results = answers.at(purchase.m_strOrderNo);
            const int result = results.at(0);
            results.erase(results.begin());
            answer(result, "sorry");
        });
    }

    GooglePay& pay = *GooglePay::shareGooglePay();
    std::map<std::string, std::vector<int>> answers;
    std::vector<std::string> heard;
};

using Heard = std::vector<std::string>;

TEST_F(GooglePayTest, APurchaseWaitsForTheFlow) {
    Answer("A1", {0});
    pay.SendGoogleData({"A1", "data", "signature"});
    EXPECT_EQ(heard, Heard{});
    StartFlow();
    EXPECT_EQ(heard, (Heard{"close 0", "result 1  "}));
}

TEST_F(GooglePayTest, ARefusedPurchaseIsClosedAtOnce) {
    Answer("A1", {2});
    StartFlow();
    pay.SendGoogleData({"A1", "", ""});
    StepSeconds(4);
    EXPECT_EQ(heard, Heard{"close 1"});
}

TEST_F(GooglePayTest, EachFailedPurchaseIsTriedOnceMoreWhateverComesBetween) {
    Answer("A1", {1, 0});
    Answer("A2", {-1, 7});
    StartFlow();
    pay.SendGoogleData({"A1", "", ""});
    StepSeconds(1);
    pay.SendGoogleData({"A2", "", ""});
    StepSeconds(1.9f);
    EXPECT_EQ(heard, Heard{});
    StepSeconds(0.2f);
    EXPECT_EQ(heard, (Heard{"close 0", "result 1  "}));
    heard.clear();
    StepSeconds(10);
    EXPECT_EQ(heard, (Heard{"close 1", "result 0 A2 sorry"}));
}

}  // namespace
