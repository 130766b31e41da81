#include "outside/server/AccountCodes.h"

#include <gtest/gtest.h>

#include "engine/data/Lists.h"

using namespace engine;
using namespace outside;

namespace {
constexpr const char* kPassword = "a long secret";
}

TEST(AccountCodesTest, ANameIsTheSameOnAllDevicesHoweverItIsWritten) {
    const std::vector<std::string> kNames[] = {
        {"Ann", "ann", "ANN", "Ann "},
        {"Ömer", "ömer", "ÖMER", "O\u0308mer"},  // the last one by two keys
        {"Weiß", "WEISS", "weiss", "WEIẞ"},
        {"Işıl", "IŞIL", "ışıl"},
        {"İlker", "ilker", "ILKER"},
        {"Cœur d'Été", "CŒUR D'ÉTÉ"},
        {"علاء", "ع\uFEFBء"},  // the second one as a desktop's keyboard writes it
    };
    for (const auto& names : kNames)
        for (const std::string& name : names)
            EXPECT_EQ(AccountCode(name, kPassword), AccountCode(names[0], kPassword)) << name;
}

// Nobody gets back in whose code comes out otherwise than it did when he made his account.
TEST(AccountCodesTest, AccountsOfOlderGamesStillOpen) {
    const struct {
        std::string name, code;
        std::vector<std::string> writtenNow;
    } kOlder[] = {
        {"Ann", "ann:WHkXfOJAbXnZRbm/l2YFVdvsQXSk6/PESdl2jWZ0yd0", {"ann", "ANN"}},
        {"Ömer", "Ömer:6IeLkSoXCK52c0XkKyddFl/4XzmYombFINCofYFf360", {"ömer", "ÖMER"}},
        {"ömer", "ömer:2ZRqWlvp/kRLwTxXCqmgm9uGAdJA4pPIv1QozRGXD12", {"Ömer", "ÖMER"}},
        {"MÜLLER", "mÜller:N4Uo0f.GIIZB5MyAAqVAIf.fDa.uTty4suMtdWj07a.", {"Müller", "müller"}},
        {"Weiß", "weiß:Wr9ilrqUKSfeA51OpSUocoRPQvgh7.I5s5ZoXpTg7U3", {"weiß"}},
    };
    for (const auto& [name, code, writtenNow] : kOlder) {
        EXPECT_EQ(AccountCodes(name, kPassword).front(), code) << "before that of somebody whose name differs";
        for (const std::string& now : writtenNow)
            EXPECT_TRUE(Contains(AccountCodes(now, kPassword), code)) << now << " made it as " << name;
    }
    EXPECT_EQ(AccountCodes("Ann", kPassword).front(), AccountCode("Ann", kPassword)) << "one request is enough";

    // Older games took a space at the end for a letter, as keyboards of phones add one. An account that has it opens
    // without it, too, and who has another one without it still opens both.
    EXPECT_TRUE(Contains(AccountCodes("Ann", kPassword), AccountCodes("Ann ", kPassword).front()));
    const std::pair<const char*, const char*> kSpaced[] = {{"Ann ", "ann "},     {"Ömer ", "ömer "},
                                                           {"Weiß ", "weiss "},  {"Işıl ", "işil "},
                                                           {"İlker ", "ilker "}, {"O\u0308mer ", "ömer "}};
    for (const auto& [name, plain] : kSpaced) {
        const auto codes = AccountCodes(name, kPassword);
        EXPECT_LT(std::ranges::find(codes, AccountCodes(plain, kPassword).front()) - codes.begin(),
                  std::ranges::find(codes, AccountCode(name, kPassword)) - codes.begin())
            << name;
    }
}
