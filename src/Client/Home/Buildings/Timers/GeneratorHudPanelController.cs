/*
 * Shows a generator's demand against its output, in a colour that follows its status in the grid.
 * Each call to UpdateView reads the stats anew from the location's electricity system, and nothing
 * is kept between calls.
 */
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>What is asked of a generator, and what it gives.</summary>
public sealed class GeneratorHudPanelController : WorkbenchHudPanel
{
    [Authored] private Image _statusIcon;
    [Authored] private Text _loadText;
    [Authored] private SceneObject _noWorker;
    [Authored] private Color _colorOnline;
    [Authored] private Color _colorOnlineMax;
    [Authored] private Color _colorOverload;
    [Authored] private Color _colorOffline;

    public override void UpdateView(WorkbenchBuildingModel building, BattleController battle)
    {
        // Without a system or stats for this building, the panel stays as it was last drawn.
        if (battle.Location.Builder.ElectricitySystem?.GetGeneratorStats(building) is not { } stats)
            return;
        _statusIcon.Color = _loadText.Color = GetStatusColor(stats.Status);
        _loadText.ShowFraction((int)stats.TotalDemand, (int)stats.PowerOutput);
        // An offline generator is flagged only while something asks it for power; with a demand of
        // 0 the sign stays hidden.
        _noWorker.SetActive(stats is { TotalDemand: > 0, Status: GeneratorGridStatus.Offline });
    }

    private Color GetStatusColor(GeneratorGridStatus status) => status switch
    {
        GeneratorGridStatus.Overload => _colorOverload,
        GeneratorGridStatus.OnlineMax => _colorOnlineMax,
        GeneratorGridStatus.Online => _colorOnline,
        _ => _colorOffline,
    };
}
