#pragma once

#include "outside/Door.h"

namespace outside {

// What the stand-ins keep, for all devices of this machine's user: one file, opened at the first question. Several
// games may use it at once.
class Database {
public:
    static const std::string& Folder();
    static void SetFolder(std::string folder);

    using Rows = std::vector<std::vector<std::string>>;

    // Runs one statement with its values; gives its rows. What can't be done is thrown.
    static Rows Do(const std::string& sql, const std::vector<std::string>& values = {});

    // Does all statements of a step, or none when it throws.
    template <class Step> static void DoAll(Step&& step) {
        Do("BEGIN IMMEDIATE");
        try {
            step();
            Do("COMMIT");
        } catch (...) {
            Do("ROLLBACK");
            throw;
        }
    }
};

}  // namespace outside
