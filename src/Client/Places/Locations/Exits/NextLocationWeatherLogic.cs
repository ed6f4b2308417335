using Murvel.Client.Core;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>On an exit: a lamp for each kind of weather, lit while it is that of the place beyond.</summary>
public sealed class NextLocationWeatherLogic : IsolatedPropsLogic
{
    [Authored] private List<WeatherIndicator> _indicators = [];

    private LocationDescription? _target;
    private double _nextWeatherTs;

    /// <summary>The names of the weathers whose lamps are lit.</summary>
    public IEnumerable<string> LitWeathers => _indicators.Where(static lamp => lamp.VfxRoot.ActiveSelf).Select(static lamp => lamp.Weather);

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
            lamp.VfxRoot.SetActive(forecast.Weather.Name == lamp.Weather);
    }

    [Authored]
    public sealed class WeatherIndicator
    {
        /// <summary>The term of the weather's name.</summary>
        public string Weather { get; set; } = "";

        /// <summary>What shows only while it is lit.</summary>
        public SceneObject VfxRoot { get; set; } = null!;
    }
}
