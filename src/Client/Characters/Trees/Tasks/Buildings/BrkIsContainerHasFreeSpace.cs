using Murvel.Model.Home;

namespace Murvel.Client.Characters;

/// <summary>The building is a storage with an empty cell.</summary>
public sealed class BrkIsContainerHasFreeSpace : BrkConditional
{
    public SharedBrkBuildingVariable buildingTarget = new();

    protected override bool Holds() =>
        buildingTarget.Unwrap is ContainerBuildingModel container && container.Inventories.EmptyCellsCount() > 0;
}
