/*
 * Adds a character's working time to a building under construction. SetBuilding moves the
 * character from the workers of the old site to those of the new one; Step then adds time scaled
 * by the work speed modifier, and once the builder's check passes, it asks the location's builder
 * console for the upgrade.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Model.Characters;

/// <summary>A character at a building site, which it speeds up and finally turns into the building.</summary>
public sealed class ManualConstructionActionApi(CharacterModel character, World world)
{
    private LocationModel? _location;

    public BuildingModel? CurrentBuilding { get; private set; }

    public void Activate(BuildingModel building, LocationModel location) => SetBuilding(building, location);
    public void Finish() => SetBuilding(null, null);

    public void SetBuilding(BuildingModel? target, LocationModel? location)
    {
        if (target == CurrentBuilding)
            return;

        CurrentBuilding?.RemoveWorker(character);
        (CurrentBuilding, _location) = (target, location);
        target?.AddWorker(character);
    }

    public void Step(double dt, out bool finished)
    {
        // Stays true on the early return, so a missing building or location, or a site that is no
        // longer under construction, ends the work.
        finished = true;
        if (CurrentBuilding is not { } building || !building.IsUnderConstruction() || _location is not { } location)
            return;

        var work = character.Stats.WorkSpeedModifier.Amount * dt;
        building.AddManualConstructionTime(work);
        world.Player.Codex.Pets.ProcessCharacterWorkTime(character, work);
        finished = location.Builder.CheckConstructionAutoUpgrade(building);
        if (finished)
            world.Providers.BuilderConsole.GetBuilderConsole(location)?.UpgradeBuilding(
                building, allowPayFromInbox: false, skipConstructionTime: false);
    }
}
