using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;
using Version = Murvel.Shared.Versions.Version;

namespace Murvel.Model.Home;

/// <summary>One tier of a building. The first tier of a line has a root with what all tiers share; the others are chained to it.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
public abstract partial class BuildingDescription : TypedDescription
{
    protected BuildingDescription(string id, RawNode node, References references)
        : base(id, node)
    {
        Version = new Version(node.GetString("version"));
        Root = node.ContainsKey("root");
        _root = Root ? new BuildingRootDescription(node.GetNode("root")) : null;
        View = new BuildingViewDescription(node.GetNode("view"), references);

        ShowInMenu = node.GetBool("show_in_menu");
        BuilderMenuBackgroundColor = node.GetColorInHexFormat("builder_menu_background_color");
        HideIfUnavailable = node.GetBool("hide_if_unavailable");
        HideIfUnavailableByLevel = node.GetBool("hide_if_unavailable_by_level");
        BuilderTabId = node.GetId<BuilderTabDescription>("builder_tab_id");
        UseStorageFirst = node.GetBool("use_storage_first");
        NotPickable = node.GetBool("not_pickable");
        RemoveButton = node.GetBool("remove_button");
        NotSelectable = node.GetBool("not_selectable");
        HasFreeZone = node.GetBool("has_free_zone");
        BuilderAllowance = BuilderAllowanceDescription.ReadFrom(node);

        Health = node.GetInt("health");
        NotRepairable = node.GetBool("not_repairable");
        RepairTime = node.GetFloat("repair_time");
        DestructToolTag = node.GetString("destruct_tool_tag");
        DestructToolCost = node.GetInt("destruct_tool_cost");
        UseDestructToolRewardId = node.GetId<RewardContainer>("use_destruct_tool_reward_id");

        ElectricityConsumption = node.GetInt("electricity_consumption");
        ElectricityPriority = node.GetInt("electricity_priority");
        PowerZoneRadius = node.GetInt("power_zone_radius");
        ElectricityPower = node.GetFloat("electricity_power");

        var shopPack = node.TryGetNode("shop_pack");
        BuyRequiredMinBpLevel = shopPack.GetInt("required_min_bp_level");
        TransactionId = shopPack.GetTransaction("transaction_id");
        BuyRequirementId = shopPack.GetString("requirement_id");
        BuildRequirementId = node.GetId<RequirementContainer>("requirement_id");
        UseRequirementId = node.GetId<RequirementContainer>("use_requirement_id");

        Tier = node.GetInt("tier");
        NextTierId = node.GetId<BuildingDescription>("next_tier_id");
        SendBuildAnalyticsEventOnUpgrade = node.GetBool("send_build_analytics_event_on_upgrade");
        BuildRecipe = references.Recipes.TryGetValue(id, out var recipe) ? recipe : null;
        VariantUpgrade = node.ContainsKey("variant_upgrade");
        if (VariantUpgrade && Root)
            throw new ArgumentException("'variant_upgrade' can't be 'root'");
        if (VariantUpgrade)
            UpgradeRecipe = references.Recipes[node.GetNode("variant_upgrade").GetString("recipe_id")];
        Collection = ReadCollection(node);
        if (node.ContainsKey("construction"))
            Construction = new ConstructionDescription(node.GetNode("construction"), references);
        if (node.ContainsKey("manual_craft_animation_view_id"))
            ManualCraftAnimationView = references.AnimationViews[node.GetString("manual_craft_animation_view_id")];
    }

    public Version Version { get; }

    public BuildingViewDescription View { get; }

    /// <summary>What a character plays while crafting by hand here.</summary>
    public AnimationView? ManualCraftAnimationView { get; }

    public bool ShowInMenu { get; }

    public Vector4 BuilderMenuBackgroundColor { get; }

    /// <summary>The menu hides the building while the player lacks an ingredient.</summary>
    public bool HideIfUnavailable { get; }

    public bool HideIfUnavailableByLevel { get; }

    public string BuilderTabId { get; }

    /// <summary>Its refund goes to the storage before the player's bag.</summary>
    public bool UseStorageFirst { get; }

    /// <summary>It can't be demolished.</summary>
    public bool NotPickable { get; }

    public bool RemoveButton { get; }

    public bool NotSelectable { get; }

    /// <summary>It keeps two cells away from every other building that has a free zone.</summary>
    public bool HasFreeZone { get; }

    public BuilderAllowanceDescription? BuilderAllowance { get; }

    public int Health { get; }

    public bool NotRepairable { get; }

    /// <summary>Seconds.</summary>
    public float RepairTime { get; }

    public string DestructToolTag { get; }

    public int DestructToolCost { get; }

    public string UseDestructToolRewardId { get; }

    public int ElectricityConsumption { get; }

    public int ElectricityPriority { get; }

    /// <summary>Cells around its footprint that it supplies; above 0 it is a generator.</summary>
    public int PowerZoneRadius { get; }

    /// <summary>Power for each unit of its workers' speed.</summary>
    public float ElectricityPower { get; }

    public int BuyRequiredMinBpLevel { get; }

    public string TransactionId { get; }

    public string BuyRequirementId { get; }

    /// <summary>Must be met to build this tier or upgrade to it.</summary>
    public string BuildRequirementId { get; }

    public string UseRequirementId { get; }

    /// <summary>Counts from 0.</summary>
    public int Tier { get; }

    /// <summary>What players read as its level.</summary>
    public virtual int DisplayTier => Tier + 1;

    public bool SendBuildAnalyticsEventOnUpgrade { get; }

    /// <summary>The price of this tier: the recipe with the building's id.</summary>
    public RecipeDescription? BuildRecipe { get; }

    /// <summary>What the player has to bring to reach the next tier.</summary>
    public BuildingCollectionDescription? Collection { get; }

    public ConstructionDescription? Construction { get; }

    public bool IsInstantConstruction => Construction is null;

    /// <summary>The footprint in cells; odd quarter turns swap its sides.</summary>
    public void GetGridSize(int rotationIndex, out int sizeX, out int sizeZ) =>
        (sizeX, sizeZ) = rotationIndex is 0 or 2 ? (Line.GridSizeX, Line.GridSizeZ) : (Line.GridSizeZ, Line.GridSizeX);

    /// <summary>Seconds, less a fraction.</summary>
    public float GetConstructionTime(float constructionTimeReduction) =>
        Construction is null ? 0 : Math.Max(1 - constructionTimeReduction, 0) * Construction.Time;

    public bool CanBeBuiltInBuilderTab(string builderTab) => Tier == 0 && BuilderTabId == builderTab;

    private BuildingCollectionDescription? ReadCollection(RawNode node)
    {
        if (!node.ContainsKey("collection"))
            return null;

        var collection = new BuildingCollectionDescription(Id, node.GetNode("collection"));
        if (UpgradeRecipe is not null)
            collection.CacheRecipe(UpgradeRecipe);
        return collection.Upgrade ? collection : null;
    }
}
