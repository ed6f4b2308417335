using Murvel.Model.Places;

namespace Murvel.Model.Core;

public sealed partial class WorldEventBus
{
    /// <summary>The location's characters are set up, in its scene or for the away simulation.</summary>
    public event Action<LocationModel>? OnEnterLocation;

    public event Action<LootObjectDescription>? OnLootObjectUnlock;

    public void SetBattle(bool isBattle, LocationModel location)
    {
        if (isBattle)
            OnEnterLocation?.Invoke(location);
    }

    public void SendLootObjectUnlock(LootObjectDescription description) => OnLootObjectUnlock?.Invoke(description);
}
