/*
 * Shows a generator's load, output, worker and the workbenches in its zone. OnShow fills what
 * stays fixed while the window is open, starts listening and calls RefreshUI for the rest. Changes
 * of workers or craft queues only set _isStale, and OnLateUpdate then redraws once, however many
 * events the frame brought. RefreshUI takes the stats and the zone from the context's electricity
 * system and hands them to three methods, for the status, the figures and the list.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Home;

/// <summary>A generator's output against what is asked of it, its worker, and the workbenches in its reach.</summary>
[TypeKey<DialogController>(ElectricityGeneratorWorkbenchDialog.Id)]
public sealed class ElectricityGeneratorWorkbenchDialog : DialogPanelController
{
    public const string Id = "electricity_generator";

    [Authored] private EmbeddedPanelTitleController _title;
    [Authored] private WorkerAssignmentPanelController _workerAssignmentPanel;
    [Authored] private Image _workbenchIcon;
    [Authored] private Text _statusText;
    [Authored] private Text _currentLoadText;
    [Authored] private Text _maxPowerText;
    [Authored] private ProgressBar _progressBar;
    [Authored] private LinearGradient _progressBarGradient;
    [Authored] private Image _warningBox;
    [Authored] private Text _warningText;
    [Authored] private Text _statsTitleText;
    [Authored] private Text _baseGeneratorPowerStat;
    [Authored] private Text _workerSpeedStat;
    [Authored] private Text _powerOutputStat;
    [Authored] private Text _currentLoadStat;
    [Authored] private Text _availablePowerStat;
    [Authored] private SceneObject _connectionsList;
    [Authored] private ElectricityDialogConnectionItemView _connectionItemPrefab;
    [Authored] private SceneObject _noConnections;
    [Authored] private Text _connectionsAmount;

    private InstantiableUiList<ElectricityDialogConnectionItemView> _connectionItems = null!;
    /// <summary>
    /// Null until a fitting context arrives; OnShow and RefreshUI then return without drawing.
    /// </summary>
    private ElectricityGeneratorDialogContext? _context;
    /// <summary>
    /// Set by the listeners, and cleared by RefreshUI and OnHide.
    /// </summary>
    private bool _isStale;

    private World World => _manager.RunningWorld;

    /// <summary>
    /// Stores the cast and reports whether it worked. A context of another type is refused, and
    /// also clears the one held before.
    /// </summary>
    protected override bool TrySetContext(DialogContext context) => (_context = context as ElectricityGeneratorDialogContext) is not null;

    protected override DialogContext MakeDefaultContext() => new ElectricityGeneratorDialogContext(Id, null, null);

    protected override void OnInit()
    {
        _title.Init(_manager);
        _workerAssignmentPanel.Init(_manager);
        _connectionItems = new(_connectionItemPrefab, _connectionsList, _manager);
    }

    protected override void OnShow()
    {
        // Without a building or a location nothing is filled in and no listener is added.
        if (_context is not { Building: { } building, Location: { } location })
            return;
        _title.Show(location, building);
        _workerAssignmentPanel.SetWorkbench(location, building);
        _workbenchIcon.SetSprite(building.Description.View.Sprite);
        _statsTitleText.SetLocalizedText("ui_header_workbench_lvl".ToLocalized(building.Description.GetName(), building.DisplayTier));

        // The power is shared out anew after the same events, so the figures wait for the end of the frame.
        ListenWhileShown(building.Work, nameof(WorkModel.WorkersChanged), (Vector3 _, bool _) => { _isStale = true; });
        ListenWhileShown(World.WorldEventBus, nameof(WorldEventBus.OnCraftQueueChanged), () => { _isStale = true; });
        // The first drawing can't wait for an event, since opening the window doesn't mark it
        // stale.
        RefreshUI();
    }

    protected override void OnHide()
    {
        // A change noted just before hiding must not carry over into the next show, which draws
        // everything anyway.
        _isStale = false;
        _workerAssignmentPanel.Hide();
    }

    protected override void OnLateUpdate()
    {
        if (_isStale)
            RefreshUI();
    }

    /// <summary>
    /// Lower numbers come first in the list: powered, then unpowered, then the rest.
    /// </summary>
    private static int GetStatusSortOrder(WorkbenchConnectionStatus status) => status switch
    {
        WorkbenchConnectionStatus.Powered => 0,
        WorkbenchConnectionStatus.Unpowered => 1,
        _ => 2,
    };

    private void RefreshUI()
    {
        // Cleared before the early return, so a context without an electricity system doesn't
        // bring OnLateUpdate back here every frame.
        _isStale = false;
        if (_context is not { Building: { } building, ElectricitySystem: { } system })
            return;
        // One set of stats serves both the status and the figures, so the load at the top agrees
        // with the one in the table.
        var stats = system.GetGeneratorStats(building);
        RefreshStatus(stats);
        RefreshStats(building, stats);
        RefreshConnections(system.GetWorkbenchesInZone(building));
    }

    private void RefreshStatus(GeneratorStats stats)
    {
        // Picks the status term, the colour of the text, the start colour of the bar and the
        // warning together, so that they can't disagree. Only the plain online state has no
        // warning, and its null hides the box below.
        var (term, colorName, startName, warning) = stats.Status switch
        {
            GeneratorGridStatus.Offline => ("ui_generator_status_offline", "muted", "muted", "ui_generator_status_offline_description"),
            GeneratorGridStatus.OnlineMax => ("ui_generator_status_online_max", "warning", "accent", "ui_generator_status_online_max_description"),
            GeneratorGridStatus.Overload =>
                ("ui_generator_status_online_overload", "alert", "danger", "ui_generator_status_online_overload_description"),
            _ => ("ui_generator_status_online", "gain", "good", null),
        };
        _statusText.Term = term;
        _statusText.Color = Stage.Ui.Theme.Color(colorName);
        var start = Stage.Ui.Theme.Color(startName);
        // The first two stops share the start colour and the last two the status colour, so an
        // overload runs from "danger" to "alert".
        _progressBarGradient.SetColors(start, start, _statusText.Color, _statusText.Color);
        _currentLoadText.Color = stats.Status is GeneratorGridStatus.OnlineMax or GeneratorGridStatus.Overload
            ? _statusText.Color
            : Stage.Ui.Theme.Color("ink");
        // The cast drops the fraction rather than rounding: a demand of 99.9 is shown as 99.
        _currentLoadText.SetNumber((int)stats.TotalDemand);
        _maxPowerText.Value = $"/{(int)stats.PowerOutput}";
        // The share of the output that is in demand: 50 of 200 gives 0.25, and a demand above the
        // output gives more than 1. A generator without output gets 0, which avoids dividing by
        // zero.
        _progressBar.Value = stats.PowerOutput > 0 ? (float)(stats.TotalDemand / stats.PowerOutput) : 0;
        _warningBox.Owner.SetActive(warning is not null);
        _warningBox.Color = Stage.Ui.Theme.Color(stats.Status == GeneratorGridStatus.Overload ? "danger" : "warning").WithAlpha(0.28f);
        _warningText.SetTerm(warning);
    }

    private void RefreshStats(WorkbenchBuildingModel building, GeneratorStats stats)
    {
        // Without an assigned pet the speed is 0 and the label reads x0. The figure is only
        // displayed; the power output comes ready from the stats.
        var speed = World.Player.Pets.PetWorkers.GetAssignedPet(building)?.CharacterModel.Stats.WorkSpeedModifier.Amount ?? 0;
        _baseGeneratorPowerStat.SetNumber((int)building.Description.ElectricityPower);
        // Invariant formatting keeps the decimal point in every language, with at most two
        // decimals: 1.5 becomes x1.5.
        _workerSpeedStat.Value = FormattableString.Invariant($"x{speed:0.##}");
        _powerOutputStat.SetNumber((int)stats.PowerOutput);
        _currentLoadStat.SetNumber((int)stats.TotalDemand);
        _availablePowerStat.SetNumber((int)stats.AvailablePower);
    }

    private void RefreshConnections(IReadOnlyList<WorkbenchInZoneInfo> zone)
    {
        // Sorts by status and then by consumption, negated so that the greatest comes first:
        // powered 30, unpowered 80 and powered 50 are listed as 50, 30, 80.
        _connectionItems.Fill(
            zone.OrderBy(static info => (GetStatusSortOrder(info.Status), -info.PowerConsumption)), static (row, info) => row.Setup(info));
        _noConnections.SetActive(zone.Count == 0);
        // Idle workbenches count in the total but not as powered, so two powered and one idle read
        // 2/3.
        _connectionsAmount.Value = $"{zone.Count(static info => info.Status == WorkbenchConnectionStatus.Powered)}/{zone.Count}";
    }
}
