using Murvel.Model.Home;

namespace Murvel.Client.Characters;

/// <summary>Stores the feeder at home.</summary>
public sealed class BrkGetFeederBuilding : InstantAction
{
    public SharedBrkBuildingVariable storeResult = new();

    protected override bool Try()
    {
        storeResult.Unwrap = null;
        if (Context.BattleController.IsHome)
        {
            var feeder = Context.Location.Buildings.Get<FeederBuildingModel>().FirstOrDefault();
            return storeResult.Store(Context.ControllerOf(feeder)?.Building);
        }

        return this.Reject(
            "BehaviorDesigner: BrkGetFeederBuilding is not allowed for out of home call, because pet's feeder that contains feed amount " +
            "is stored at global pets system only at home location at current moment");
    }
}
