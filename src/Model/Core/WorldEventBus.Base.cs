using Murvel.Model.Home;

namespace Murvel.Model.Core;

public sealed partial class WorldEventBus
{
    /// <summary>An upgrade is announced as the removal of the old tier, then the addition of the new one.</summary>
    public event Action<BuildingModel>? OnBuildingAdded;

    public event Action<BuildingModel>? OnBuildingRemoved;

    public void SendBuildingAdded(BuildingModel building) => OnBuildingAdded?.Invoke(building);

    public void SendBuildingRemoved(BuildingModel building) => OnBuildingRemoved?.Invoke(building);
}
