using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Home;

namespace Murvel.Client.Home;

/// <summary>The way from a list of buildings into the builder.</summary>
public static class BuilderShortcut
{
    /// <summary>What the builder's menu lists for a sub type, if the player could place that now.</summary>
    public static BuildingDescription? FindBuildable(World world, string subType) =>
        FindBuildable(world, subType, static building => building.ShowInMenu);

    /// <summary>The same for a shed, which may begin as a site that is completed by a collection.</summary>
    public static BuildingDescription? FindBuildableShed(World world, string subType) =>
        FindBuildable(world, subType, building => world.References.BuilderTabDescriptions.Keys.Any(building.CanBeBuiltInBuilderTab));

    private static BuildingDescription? FindBuildable(World world, string subType, Func<BuildingDescription, bool> isListed)
    {
        if (!world.GlobalMapMovement.IsInsideHomeLocation || world.Player.Invasion.IsUnderAttack)
            return null;
        var listed = world.References.Buildings.Values.FirstOrDefault(building => building.SubType == subType && isListed(building));
        var requirement = world.References.Requirements.GetValueOrDefault(listed?.BuildRequirementId ?? "")?.Requirement;
        return requirement?.Check(world.Player, world) == false ? null : listed;
    }

    /// <summary>From which level of the story it can be built.</summary>
    public static string? GetLevelHint(BuildingDescription? building) =>
        building is null ? null
        : building.BuildRecipe is { } recipe ? "ui_hud_hint_collection_required_player_level".ToLocalized(recipe.RequiredMinBpLevel)
        : GetLevelHint(building.NextTier);

    /// <summary>The first tier of a sub type's workbench, which stands for it until it is built.</summary>
    public static WorkbenchBuildingDescription? FindFirstTier(References references, string subType) =>
        references.Buildings.Values.OfType<WorkbenchBuildingDescription>().Where(tier => tier.SubType == subType)
            .MinBy(static tier => tier.Tier);

    /// <summary>Closes all windows and selects the building in the builder's menu.</summary>
    /// <param name="manager">The game.</param>
    /// <param name="building">Null does nothing.</param>
    /// <param name="startsDraft">Also begins to place it.</param>
    public static void OpenBuilderFor(this GameManager manager, BuildingDescription? building, bool startsDraft = false)
    {
        if (building is null || manager.BattleController is not { } battle)
            return;
        manager.DialogsManager.CloseAllDialogs();
        battle.BattleUiController.SetState(BattleUiState.Builder);
        var menu = battle.BattleUiController.Container.BuilderUi;
        if (startsDraft)
            menu.ClickItem(building.BuilderTabId, building.Id);
        else
            menu.SelectItem(building.BuilderTabId, building.Id);
    }
}
