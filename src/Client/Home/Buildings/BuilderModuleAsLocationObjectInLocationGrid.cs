/*
 * Keeps a use target known to the location: the constructor registers and places it,
 * UpdatePosition must follow each move of the target, and RemoveLocationGridIntegration takes it
 * out again at the end.
 */
using Murvel.Client.Places;

namespace Murvel.Client.Home;

/// <summary>Lets a part of a building be found and used on its own.</summary>
public sealed class BuilderModuleAsLocationObjectInLocationGrid
{
    private readonly NewLocationController _location;
    private readonly IUseTargetController _target;

    public BuilderModuleAsLocationObjectInLocationGrid(BattleController battle, IUseTargetController target)
    {
        (_location, _target) = (battle.LocationController, target);
        _location.RegisterUseTargetLookup(target);
        UpdatePosition();
    }

    public void UpdatePosition()
    {
        // Entry points, where there are any, are updated before the location hears of the move.
        _target.EntryPointContainer?.UpdatePosition();
        _location.UpdateUseTargetPosition(_target);
    }

    public void RemoveLocationGridIntegration() => _location.UnregisterUseTargetLookup(_target);
}
