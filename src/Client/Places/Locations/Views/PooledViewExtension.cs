using Murvel.Client.Characters;
using Murvel.Client.Core;

namespace Murvel.Client.Places;

/// <summary>What the views of resource and loot objects do alike when the live pool takes and lends them.</summary>
internal static class PooledViewExtension
{
    /// <summary>Whoever stands in its trigger is told before it goes.</summary>
    public static void SetActiveWithTrigger(this ControllerBase view, TriggerEventManager? trigger, bool active)
    {
        if (view.Owner.ActiveSelf == active)
            return;
        if (!active)
            trigger?.Dispose();
        view.Owner.SetActive(active);
        if (active)
            trigger?.Init(view);
    }

    /// <summary>A live population places objects all the time, so there the rebuild of the walkable ground may wait.</summary>
    public static void PlaceRecycled(this BattleController battle, NavMeshGridIntegrationObject? parts)
    {
        if (parts is null)
            return;
        parts.SetNavMeshPlaced(true);
        if (battle.LocationController.Live is null)
            battle.UpdateNavMesh();
        else
            battle.TriggerSlowNavMesh();
    }
}
