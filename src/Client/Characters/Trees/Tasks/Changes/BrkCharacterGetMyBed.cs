/*
 * Looks up the worker house of a pet, which works only at home. A character without a controller
 * fails without a message, while being away from home or not being a pet is rejected with one.
 */
namespace Murvel.Client.Characters;

/// <summary>Stores the house in which a worker sleeps.</summary>
public sealed class BrkCharacterGetMyBed : InstantAction
{
    public SharedBrkCharacterModelVariable owner = new();
    public SharedBrkBuildingVariable storeResult = new();

    protected override bool Try()
    {
        // Emptied before the checks, so that a failure in them leaves no house from an earlier
        // run.
        storeResult.Unwrap = null;
        if (Context.ControllerOf(owner.Unwrap)?.Model is not { } character)
            return false;
        if (!Context.BattleController.IsHome)
        {
            return this.Reject(
                "BehaviorDesigner: BrkCharacterGetMyBed is not allowed for out of home call, " +
                "because pets system depends on murvel house buildings that can be only at home location at current moment");
        }

        return character.TryGetPetModel(out var pet)
            ? storeResult.Store(Context.Player.Pets.PetWorkers.GetWorkerHouseBuilding(pet))
            : this.Reject($"BehaviorDesigner: BrkCharacterGetMyBed is not allowed for nonpet characters :{character.DbgShortString}");
    }
}
