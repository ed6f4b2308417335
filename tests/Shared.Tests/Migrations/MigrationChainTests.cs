/*
 * Takes saved games through the whole chain of migrations and checks where their contents end up.
 * The oldest save is read once from disk as text and parsed again in each test, because migrating
 * changes the tree in place. One test converts it into a typed profile and looks up known values,
 * another compares a single pass with a pass made step by step, and the last removes a branch of
 * the save before converting it. The conversion is expected to run the migrations itself, so the
 * first and last tests do not call the manager's Migrate.
 */
using Murvel.Samples;
using Murvel.Shared.Data;
using Murvel.Shared.Migrations;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Tests.Migrations;

public class MigrationChainTests
{
    private static readonly string _oldest = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Saves", "oldest.json"));

    [Fact]
    public void ThePlayerOfTheFirstVersionFindsEverythingInItsNewPlace()
    {
        ProfileData profile = ProfileDataHelper.ConvertJsonToProfileData(JSONUtil.ReadJsonUnwrap(_oldest));

        PlayerData player = profile.Player;
        Assert.Equal(MigrationManager.GetLastVersion(), player.DataVersion.Version);
        Assert.Equal(14, player.Character.MobLevel);
        Assert.Equal(["hair_4"], player.Character.Customization.Bodyparts);
        Assert.Equal("mur_tools_axe_2", player.Character.Inventories[0].Cells["2"].Stack?.Id);
        Assert.Equal("murvel_snake_3", player.PetsData.OwnedPets["-12"].ProtoPetId);
        Assert.Equal(["mur_quest_story_t1_firststep"], player.Quests.Quests
            .Where(quest => quest.Value.IsTracked).Select(quest => quest.Key));

        // 30 cells with 20 stones each, of which 20 cells are left; the other amounts are the price of a repair shop.
        Assert.Equal(400, Warehouse(profile, "mur_building_storage_stone_1").Cells["mur_resourse_primary_stone_1"].Amount);
        Assert.Equal(63, Warehouse(profile, "mur_building_storage_wood_1").Cells["mur_resourse_primary_wood_1"].Amount);
        // The 200 stones with id "5" are what no longer fits: 30 × 20 = 600 stones, less the 400
        // that stay in the warehouse.
        Assert.Equal(
            [
                ("29", "mur_resourse_primary_stone_1", 20),
                ("29", "mur_resourse_primary_scrap_1", 20),
                ("29", "mur_resourse_primary_wood_1", 20),
                ("5", "mur_resourse_primary_stone_1", 200),
                (null, "mur_consumable_heal_bandage_2", 2),
            ],
            player.ShopV2Inbox.Items.Select(item => (item.MigrationId, item.Id!, item.Count)));
    }

    [Theory]
    [InlineData("oldest")]
    [InlineData("sample")]
    public void AStepDoesNotDependOnWhatRanInTheSameStart(string name)
    {
        // The sample goes the other way first: a present-day profile is written as an old save, so
        // that the chain has more than the stored file to work on.
        string text = name == "oldest" ? _oldest : OldestSave.Write(SampleProfiles.AfterOneWeek());
        RawNode atOnce = JSONUtil.ReadJsonUnwrap(text);
        MigrationManager.Migrate(atOnce);

        RawNode stepByStep = JSONUtil.ReadJsonUnwrap(text);
        foreach (var step in MigrationManager.Migrations)
        {
            // Only one step is handed over, and the tree is parsed anew after it, so a step that
            // leans on objects left in memory by an earlier one gives a different text here.
            MigrationManager.Migrate(stepByStep, [step]);
            stepByStep = JSONUtil.ReparseJson(stepByStep);
        }

        string migrated = JSONUtil.ToJsonText(atOnce, minify: false);
        Assert.Equal(migrated, JSONUtil.ToJsonText(stepByStep, minify: false));
        // A second run over a save that is already up to date must change nothing.
        MigrationManager.Migrate(atOnce);
        Assert.Equal(migrated, JSONUtil.ToJsonText(atOnce, minify: false));
    }

    [Theory]
    [InlineData("global_map_locations", "home")]
    [InlineData("player", "character")]
    [InlineData("player", "pets")]
    [InlineData("player", "quests")]
    [InlineData("player", "shop_inbox")]
    [InlineData("player", "shop_v2")]
    public void WhatIsMissingIsNoObstacle(string parent, string key)
    {
        RawNode save = JSONUtil.ReadJsonUnwrap(_oldest);
        // The assertion makes sure that the key was there; otherwise a misspelt key would let the
        // case pass without testing anything.
        Assert.True(save.GetNode(parent).Remove(key));

        ProfileData profile = ProfileDataHelper.ConvertJsonToProfileData(save);

        Assert.Equal(MigrationManager.GetLastVersion(), profile.Player.DataVersion.Version);
    }

    private static WarehouseBuildingData Warehouse(ProfileData profile, string id)
    {
        LocationData home = profile.GlobalMapLocations["home"].Locations["home"];
        // Fails unless exactly one building has this description id and its item is of exactly
        // this type.
        return Assert.IsType<WarehouseBuildingData>(
            Assert.Single(home.Builder.Buildings.Objects.Values, entry => entry.DescriptionId == id).Item);
    }
}
