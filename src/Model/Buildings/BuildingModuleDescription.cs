namespace Murvel.Model.Buildings;

/// <summary>One tier of a module, which stands in a slot of a clan building.</summary>
public sealed class BuildingModuleDescription : TypedDescription
{
    public BuildingModuleDescription(string id, RawNode node, References references)
        : base(id, node)
    {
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
        // Awaits BuildingPassiveBonusDescription: PassiveBonus from "passive_bonus_id", when it is not empty.
        // Awaits BuildingActiveBonusDescription: ActiveBonus from "active_bonus_id", when it is not empty.

        if (node.ContainsKey("collection"))
        {
            var collection = node.GetNode("collection");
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

    public BuildingCollectionDescription? Collection { get; }
}
