#pragma once

#include "outside/Secrets.h"

namespace outside {

// A file beside what the game remembers, which only its owner can read.
class LocalSecrets : public Secrets {
public:
    std::string Read(const std::string& name) override { return All().Get(name); }
    void Write(const std::string& name, const std::string& text) override;
    void Delete(const std::string& name) override;

private:
    Texts& All();
    void Save() const;

    Texts secrets;
    std::string file;  // from which they were read
};

}  // namespace outside
