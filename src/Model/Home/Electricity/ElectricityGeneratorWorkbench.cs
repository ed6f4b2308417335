using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>The workbench of a generator. It makes nothing, and asks for workers while some workbench depends on it.</summary>
[TypeKey<BaseWorkbench>("electricity_generator")]
public sealed class ElectricityGeneratorWorkbench(WorkbenchDescription description, BuildingModel building, World world)
    : BaseWorkbench(description, building, world)
{
    private bool _hasDemand;

    public override IReadOnlyList<CraftQueueItemData> CraftQueue => [];

    public override string? DialogId => World.Providers.Dialogs.ElectricityGeneratorWorkbenchDialogId;

    public void SetHasDemand(bool hasDemand) => _hasDemand = hasDemand;

    public override bool IsProducing() => _hasDemand;

    public override bool ShouldAssignWorkers() => _hasDemand;

    public override int CalculateAdditionalCraftPriority() => References.MasterMindV2.ElectricityGeneratorAddPriority;

    public override bool HasOutput() => false;

    public override double GetTimeToFinishCraftQueue() => 0;

    public override bool ShouldUpdateNow() => false;

    public override void UpdateTo(StorageInventories storageInventories)
    {
    }

    /// <summary>Its power comes from the speed of its workers, not from their time.</summary>
    public override void AddManualCraftTime(double dt)
    {
    }
}
