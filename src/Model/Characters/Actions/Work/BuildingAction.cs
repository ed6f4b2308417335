/*
 * Gives work at a building its frame, while subclasses say how to tie, step and release. Init ties
 * the character and starts listening for the building's upgrade or removal, and updates repeat
 * Step until it reports that the work is done. Every ending goes through Finish, where _isTied
 * ensures one release per tie.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Model.Characters;

/// <summary>An action that ties a character to a building until the work is done, or the building is upgraded or removed.</summary>
public abstract class BuildingAction<TBuilding>(
    string type, CharacterModel character, LocationModel location, TBuilding building, World world)
    : CharacterAction(type, character, world)
    where TBuilding : BuildingModel
{
    private bool _isTied;

    public TBuilding Building { get; } = building;

    protected LocationModel Location { get; } = location;

    protected sealed override void OnInit()
    {
        _isTied = true;
        Tie();
        Location.Builder.OnBuildingUpgrade += HandleBuildingUpgrade;
        Location.Buildings.Removed += HandleBuildingRemoved;
    }

    protected sealed override void OnUpdate(double dt)
    {
        // The tie may already be gone, if the building vanished while the action waited in the
        // queue. The queue doesn't listen to waiting actions, so it has to complete again here.
        if (_isTied && !Step(dt))
            return;

        Finish();
        CallCompleted();
    }

    protected sealed override void OnClear() => Finish();
    protected sealed override void OnCancel() => Finish();

    protected abstract void Tie();
    protected abstract void Release();

    /// <summary>Returns whether the work is done.</summary>
    protected abstract bool Step(double dt);

    private void Finish()
    {
        if (!_isTied)
            return;

        // Cleared before Release, so that a call coming back from there finds nothing left to
        // undo.
        _isTied = false;
        Release();
        Location.Builder.OnBuildingUpgrade -= HandleBuildingUpgrade;
        Location.Buildings.Removed -= HandleBuildingRemoved;
    }

    private void HandleBuildingUpgrade(BuildingModel oldBuilding, BuildingModel newBuilding) => HandleBuildingRemoved(oldBuilding);

    private void HandleBuildingRemoved(BuildingModel removed)
    {
        if (removed != Building || !_isTied)
            return;

        Finish();
        CallCompleted();
    }
}
