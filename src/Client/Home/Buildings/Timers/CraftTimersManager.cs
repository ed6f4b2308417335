/*
 * Walks the location's buildings at most ten times a second and gives each workbench within 6
 * metres of the hero a HUD that suits its kind, or refreshes the one it has. The dictionary is the
 * record of what is lent out, so a HUD leaves it only together with its disposal. A HUD goes back
 * when its workbench is out of range, has nothing to tell or is removed; all go back when the
 * invasion changes state or the manager is hidden or disposed.
 */
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Platform.Stages;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Home;

/// <summary>Lends a HUD to each workbench near the player that has something to tell, and keeps it up to date.</summary>
public sealed class CraftTimersManager : BattleHudPart
{
    /// <summary>Metres along the ground.</summary>
    private const float DistanceFromPlayer = 6;

    /// <summary>Seconds.</summary>
    private const float TimerUpdateInterval = 0.1f;

    private readonly Dictionary<BuildingModel, CraftTimerHudController> _activeHuds = [];
    private float _timerUpdateCounter;
    private bool _isVisible;

    public void SetVisible(bool state)
    {
        _isVisible = state;
        if (!state)
            StopTimers();
    }

    protected override void OnInit()
    {
        Listen(Battle.Location.Buildings, nameof(LocationBuildings.Removed), Release);
        Listen(Player.Invasion, nameof(InvasionModel.OnStateChanged), StopTimers);
    }

    protected override void OnDispose() => SetVisible(false);

    protected override void OnUpdate()
    {
        // Hidden, the counter stands still; under attack it runs on, so the first frame afterwards
        // updates at once.
        if (!_isVisible || (_timerUpdateCounter += Stage.Time.Delta) < TimerUpdateInterval || Player.Invasion.IsUnderAttack)
            return;
        // The overshoot is dropped: with frames of 0.03 s an update comes every 0.12 s.
        _timerUpdateCounter = 0;
        var buildings = Battle.Location.Buildings.Values;
        for (var i = 0; i < buildings.Count; i++)
        {
            if (buildings[i] is WorkbenchBuildingModel workbench)
                UpdateHud(workbench);
        }
    }

    /// <summary>
    /// Null means that there is nothing to tell, which makes UpdateHud take the HUD away.
    /// </summary>
    private static string? HudOf(WorkbenchBuildingModel building) => building switch
    {
        { Workbench: ElectricityGeneratorWorkbench } => "@GeneratorHud",
        FeederBuildingModel => "@FeederHud",
        { Workbench: RegularWorkbench bench } when bench.NeedsCraftTimer() || bench.StopReason == WorkbenchStopReason.NoElectricity =>
            "@CraftTimerHud",
        _ => null,
    };

    private void UpdateHud(WorkbenchBuildingModel building)
    {
        if (Battle.BuilderController.GetBuildingController(building) is not { } view
            || !view.Origin.Position.IsInRangeXZ(Hero.Position, DistanceFromPlayer) || HudOf(building) is not { } address)
            Release(building);
        else if (_activeHuds.TryGetValue(building, out var shown))
            shown.UpdateTimer();
        else if (BuildingHud.Take<CraftTimerHudController>(address, view) is { } hud)
            _activeHuds.Add(building, hud);
    }

    private void Release(BuildingModel building)
    {
        // Does nothing for a building without a HUD, so UpdateHud may call it on every pass.
        if (_activeHuds.Remove(building, out var hud))
            hud.Dispose();
    }

    private void StopTimers()
    {
        foreach (var hud in _activeHuds.Values)
            hud.Dispose();
        _activeHuds.Clear();
    }
}
