/*
 * Fetches the feeder building from the location's controller when at home, and rejects the call
 * with a message elsewhere.
 */
namespace Murvel.Client.Characters;

/// <summary>Stores the feeder at home.</summary>
public sealed class BrkGetFeederBuilding : InstantAction
{
    public SharedBrkBuildingVariable storeResult = new();

    protected override bool Try()
    {
        // Emptied first, so that a rejected call leaves no building from an earlier run.
        storeResult.Unwrap = null;
        if (Context.BattleController.IsHome)
            return storeResult.Store(Context.BattleController.LocationMasterMindV2Controller?.GetFeederBuilding());

        return this.Reject(
            "BehaviorDesigner: BrkGetFeederBuilding is not allowed for out of home call, because pet's feeder that contains feed amount " +
            "is stored at global pets system only at home location at current moment");
    }
}
