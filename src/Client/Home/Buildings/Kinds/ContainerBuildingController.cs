/*
 * Opens a chest's inventories to looting and keeps its fill view in step with the building. Loot
 * is null while the model is missing or of another kind.
 */
using Murvel.Client.Places;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>A chest or a warehouse.</summary>
public class ContainerBuildingController : BuildingController, ILootableController
{
    [Authored] private StorageFillView? _fillView;

    public override string ControllerTag => "chest";

    public IInventories? Loot => (Model as ContainerBuildingModel)?.Inventories;

    /// <summary>An enemy's chest has to be broken first.</summary>
    public bool IsUnlocked => Model is ContainerBuildingModel chest && (IsBuildingFriendlyToPlayer || chest.IsBroken);

    public override void Setup(BuildingModel building) => _fillView?.OnAttach(building);

    /// <summary>
    /// Follows Setup's call, if there was one: the fill view drops its earlier listeners before it
    /// takes the attached building.
    /// </summary>
    protected override void OnAttach() => _fillView?.OnAttach(Building);
}
