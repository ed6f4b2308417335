using Murvel.Client.Core;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>On an exit: a lamp for each kind of weather, lit while it is that of the place beyond.</summary>
public sealed class NextLocationWeatherLogic : IsolatedPropsLogic
{
    [Authored] private List<WeatherIndicator> _indicators = [];

    /// <summary>The renderers of the lamps are switched, and keep their materials.</summary>
    [Authored] private bool _turnsRenderersOnOff;
    [Authored] private Material? _indicatorOnMaterial;
    [Authored] private Material? _indicatorOffMaterial;

    private LocationDescription? _target;
    private double _nextWeatherTs;

    /// <summary>The names of the weathers whose lamps are lit.</summary>
    public IEnumerable<string> LitWeathers => _indicators.Where(static lamp => lamp.IsLit).Select(static lamp => lamp.Weather);

    protected override bool UseLocationGrid => true;

    public override void Init(GameManager manager, BattleController battle, LocationDecorController? decor, GenItem? genItem)
    {
        var route = genItem is RouteGenItem item ? battle.World.References.NavigationMapRoutes.GetValueOrDefault(item.RouteId) : null;
        (_target, _nextWeatherTs, Enabled) = (route?.GetTargetLocation().LastVersionLocation, 0, false);
        base.Init(manager, battle, decor, genItem);
    }

    protected override void OnCellLoaded() => Enabled = true;

    protected override void OnCellUnloaded() => Enabled = false;

    protected override void OnUpdate()
    {
        if (_target is null || BattleController?.World is not { } world || world.TsNow.Now < _nextWeatherTs)
            return;

        var forecast = _target.CalculateCurrentLocationWeather(world);
        _nextWeatherTs = world.TsNow.Now + forecast.SecondsToChange;
        foreach (var lamp in _indicators)
            Switch(lamp, forecast.Weather.Name == lamp.Weather);
    }

    private void Switch(WeatherIndicator lamp, bool isLit)
    {
        lamp.IsLit = isLit;
        if (_turnsRenderersOnOff)
            lamp.Renderer?.Enabled = isLit;
        else
            lamp.Renderer?.Material = isLit ? _indicatorOnMaterial : _indicatorOffMaterial;
        lamp.VfxRoot?.SetActive(isLit);
    }

    [Authored]
    public sealed class WeatherIndicator
    {
        /// <summary>The term of the weather's name.</summary>
        public string Weather { get; set; } = "";

        public Renderer? Renderer { get; set; }

        /// <summary>What shows only while it is lit.</summary>
        public SceneObject? VfxRoot { get; set; }

        [NotAuthored] public bool IsLit { get; internal set; }
    }
}
