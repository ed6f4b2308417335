using Murvel.Model.Core;
using Murvel.Model.Home;

namespace Murvel.Model.Characters;

/// <summary>A character at a workbench, whose craft it speeds up.</summary>
public sealed class ManualCraftActionApi(CharacterModel character, World world)
{
    private bool _visualOnly;

    public WorkbenchBuildingModel? CurrentBuilding { get; private set; }

    /// <param name="workbench">Where to work.</param>
    /// <param name="visualOnly">The character only looks busy: it adds no time and never finishes.</param>
    public void Activate(WorkbenchBuildingModel workbench, bool visualOnly = false)
    {
        _visualOnly = visualOnly;
        SetBuilding(workbench);
    }

    public void Finish()
    {
        SetBuilding(null);
        _visualOnly = false;
    }

    public void SetBuilding(WorkbenchBuildingModel? target)
    {
        if (target == CurrentBuilding)
            return;

        CurrentBuilding?.RemoveWorker(character);
        CurrentBuilding = target;
        target?.AddWorker(character);
    }

    public void Step(double dt, out bool finished)
    {
        finished = CurrentBuilding == null || (!_visualOnly && !CurrentBuilding.Workbench.IsProducing());
        if (finished || _visualOnly)
            return;

        var work = character.Stats.WorkSpeedModifier.Amount * dt;
        CurrentBuilding?.Workbench.AddManualCraftTime(work);
        world.Player.Codex.Pets.ProcessCharacterWorkTime(character, work);
    }
}
