#include "game/services/purchases/PurchaseRecord.h"

#include <gtest/gtest.h>

#include <set>

using namespace com::brenk::merge_game;

namespace {

// What a record knows, in any order: the receipts whose grant was given for good, and the agreements by their names or
// products, with the receipt that they were given for.
std::multiset<std::string> Known(const std::string& text) {
    PurchaseRecord record;
    EXPECT_TRUE(FromText(text, record));
    std::multiset<std::string> known(record.given.begin(), record.given.end());
    for (const Agreement& one : record.agreed)
        known.insert((one.name.empty() ? one.productId : one.name) +
                     (one.receipt.empty() ? "" : " for " + one.receipt));
    return known;
}

}  // namespace

TEST(PurchaseRecordTest, HoweverOftenTwoIslandsMeetAllThatIsPaidForStandsThereOnce) {
    const std::string phone = R"({
        "agreed": [{"productId": "gems", "grant": {"of": 5}}, {"productId": "gems", "grant": {"of": 5}},
                   {"name": "both", "productId": "gems", "grant": {"of": 5}},
                   {"name": "phone's", "productId": "gems", "grant": {"of": 5}, "receipt": "1"}],
        "given": ["2"] })";
    const std::string tablet = R"({
        "agreed": [{"name": "tablet's", "productId": "land"}, {"productId": "gems", "grant": {"of": 5}},
                   {"name": "both", "productId": "gems", "grant": {"of": 5}}, {"productId": "land"}],
        "given": ["2", "3"] })";
    const std::multiset<std::string> all{"gems", "both", "phone's", "tablet's", "land", "2", "3"};
    std::string island = PurchaseRecord::Joined(tablet, phone);  // what was given with the phone's island comes again
    for (const std::string& other : {phone, tablet, island, phone}) {
        EXPECT_EQ(Known(island), all);
        island = PurchaseRecord::Joined(island, other);
    }
    island = PurchaseRecord::Joined(phone, tablet);
    EXPECT_TRUE(Known(island).contains("phone's for 1"));  // that island stays, and what was given there with it
    EXPECT_EQ(Known(island).size(), all.size());
}

// Each tap leaves an agreement behind.
TEST(PurchaseRecordTest, HoweverOftenSomebodyTapsOnPricesWithoutANetworkAllThatHePaysForComesOnce) {
    PurchaseRecord record;
    record.Agree("gems", {});
    record.Give(*record.Find("gems"), "given");
    record.Agree("land", {});  // paid for, but nobody has said so yet
    for (int tap = 0; tap < 100; ++tap) record.Agree("gems", {});
    EXPECT_TRUE(record.IsGiven("given"));
    EXPECT_TRUE(record.Find("land"));
    EXPECT_LT(record.agreed.size(), 10u);
    for (int late = 0; late < 100; ++late) {
        ASSERT_TRUE(record.Find("gems")) << late;
        record.Give(*record.Find("gems"), Text(late));
    }
}
