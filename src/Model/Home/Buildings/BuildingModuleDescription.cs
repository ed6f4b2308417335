/*
 * Reads one module tier from its config node, all of it in the constructor, and keeps it in
 * get-only properties. The collection's recipe is looked up through References at that moment, so
 * the recipe table must be filled before modules are built. BuildingModuleModel later decides from
 * Collection and ActiveBonus which live parts a module gets.
 */
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>One tier of a module, which stands in a slot of a clan building.</summary>
public sealed class BuildingModuleDescription : TypedDescription
{
    public BuildingModuleDescription(string id, RawNode node, References references)
        : base(id, node)
    {
        // SubType and Tier together form the upgrade line: CollectionSupply finds the next tier by
        // an equal SubType and a Tier one higher, so from tier 2 it looks for tier 3.
        SubType = node.GetString("sub_type");
        Prefab = node.GetAddress("prefab");
        Icon = node.GetAddress("icon");
        Name = node.GetTerm("name");
        Description = node.GetTerm("description");
        UpgradeDescription = node.GetTerm("upgrade_description");
        Tier = node.GetInt("tier");
        ElectricityConsumption = node.GetInt("electricity_consumption");
        ElectricityPriority = node.GetInt("electricity_priority");
        Hidden = node.GetBool("hidden");
        UpgradeWithBuilding = node.GetBool("upgrade_with_building");
        PassiveBonus = references.BuildingPassiveBonusDescriptions.GetByKeyIfContains(node, "passive_bonus_id");
        ActiveBonus = references.BuildingActiveBonusDescriptions.GetByKeyIfContains(node, "active_bonus_id");

        // Without this key Collection stays null, and the module's model then builds no
        // BuildingCollection.
        if (node.ContainsKey("collection"))
        {
            var collection = node.GetNode("collection");
            // The collection is given the module's own id, while the recipe id comes from the
            // nested node.
            Collection = new BuildingCollectionDescription(id, collection);
            Collection.CacheRecipe(references.Recipes[collection.GetString("recipe_id")]);
        }
    }

    public string SubType { get; }

    public string Prefab { get; }

    public string Icon { get; }

    public string Name { get; }

    public string Description { get; }

    public string UpgradeDescription { get; }

    public int Tier { get; }

    public int ElectricityConsumption { get; }

    public int ElectricityPriority { get; }

    public bool Hidden { get; }

    public bool UpgradeWithBuilding { get; }

    public BuildingPassiveBonusDescription? PassiveBonus { get; }

    public BuildingActiveBonusDescription? ActiveBonus { get; }

    public BuildingCollectionDescription? Collection { get; }
}
