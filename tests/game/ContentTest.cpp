#include "game/core/catalogue/ItemContainer.h"
#include "game/services/content/RemoteData.h"
#include "game/services/localization/MergeLocalization.h"
#include "tests/game/GameTestParts.h"

using namespace com::brenk::merge_game;

namespace {

// Opens a part of what the game is filled with. Whatever is misspelt, missing or in the wrong place is an error line.
class ContentTest : public GameTest {
protected:
    ~ContentTest() override { EXPECT_EQ(NewErrors(), 0) << "The lines above say what is wrong."; }

    static bool HasText(const std::string& term) { return MergeLocalization::GetTranslate(term) != term; }
};

}  // namespace

TEST_F(ContentTest, TemplatesAndScenesHoldTogether) {
    for (const char* folder : {"board", "figures", "views", "scenes"})
        for (const std::string& file : Content::List(folder)) {
            const Template tree(file);
            ASSERT_TRUE(tree) << file;
            tree.CopyInactive().DestroyNow();
        }
}

TEST_F(ContentTest, PicturesCanBeMade) {
    for (const std::string& file : Content::List("pictures"))
        for (const auto& [name, line] : Content::Read(file).AsMap()) EXPECT_TRUE(Picture::Exists(name)) << name;
}

// A player who merges up a chain always gets something that can be seen and has a name.
TEST_F(ContentTest, ChainsAreComplete) {
    const auto ids = Content::Load<OtherPrefabHolder>("assets/PrefabHolder")->itemIdMappingConfig;
    for (const auto& [id, name] : ids->idMapping) {
        const auto chain = Content::Load<ItemContainer>(name);
        ASSERT_TRUE(chain) << name;
        for (int level = 0; level < int(chain->items.size()); ++level) {
            EXPECT_TRUE(chain->GetItem(level)) << name << " " << level;
            EXPECT_TRUE(chain->GetRender(level)) << name << " " << level;
            EXPECT_TRUE(HasText(chain->GetName(level))) << name << " " << level;
        }
    }
    for (const auto& [scene, needs] : Content::Load<RemoteDataMapping>("assets/RemoteDataMapping")->remoteDataMapping)
        for (const std::string& key : needs->GetRemoteAssetKey()) EXPECT_NE(ids->GetIdFromName(key), -1) << key;
}

TEST_F(ContentTest, DevelopersCanAddEveryItem) {
    const Json& panel = Content::Read("views/MainView")["MainView"];
    size_t at = 0;
    for (const auto& [id, name] :
         Content::Load<OtherPrefabHolder>("assets/PrefabHolder")->itemIdMappingConfig->idMapping) {
        if (name.starts_with("items/cases/")) continue;
        EXPECT_EQ(panel["items"][at].Int(), id);
        EXPECT_EQ(panel["itemLevels"][at].Int(), int(Content::Load<ItemContainer>(name)->items.size())) << name;
        ++at;
    }
}

TEST_F(ContentTest, TipsHaveTexts) {
    for (const Json& tip : Content::Read("views/LoadingView")["LoadingView"]["tips"].AsList())
        EXPECT_TRUE(HasText(tip.Text())) << tip.Text();
}
