using Murvel.Model.Home;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores how many work at a building, and fails on a check that is switched on and doesn't hold.</summary>
public sealed class BrkBuildingGetWorkersCount : BuildingAttempt
{
    public bool checkBuildingWithWork;
    public bool checkHasWorkers;
    public bool checkPlayerIsInWorkers;
    public SharedInt storeResult = new();

    protected override void ClearResult() => storeResult.Value = 0;

    protected override bool Try(BuildingModel model)
    {
        storeResult.Value = model.Work?.WorkersAmount ?? 0;
        return (!checkBuildingWithWork || model.Work is not null)
            && (!checkHasWorkers || storeResult.Value > 0)
            && (!checkPlayerIsInWorkers || model.Work?.PlayerIsInWorkers == true);
    }
}
