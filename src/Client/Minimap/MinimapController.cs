namespace Murvel.Client.Minimap;

/// <summary>The minimap in the HUD. A click on it opens the map of the island.</summary>
public sealed class MinimapController : BattleHudPart
{
    /// <summary>Seconds.</summary>
    private const float BuildingsPeriod = 1;

    [Authored] private Button _button;

    private MinimapBuildings? _buildings;
    private float _untilRefresh;

    [Authored] public MiniMapRenderer Renderer { get; private set; }

    protected override void OnInit()
    {
        Renderer.Init(Battle);
        _buildings = new MinimapBuildings(Stage, Battle.Location);
        Listen(_button, nameof(Button.Clicked), OpenMap);
    }

    protected override void OnDispose()
    {
        Renderer.Dispose();
        _buildings?.Dispose();
        _buildings = null;
    }

    protected override void OnUpdate()
    {
        if ((_untilRefresh -= Stage.Time.Delta) > 0)
            return;
        _untilRefresh = BuildingsPeriod;
        _buildings?.Refresh();
    }

    private void OpenMap()
    {
        // Awaits NavigationMapDialog: open it.
    }
}
