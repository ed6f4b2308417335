using Murvel.Client.Core;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>On an exit: a lamp for each element, lit while the weather beyond favours that element.</summary>
public sealed class NextLocationWeatherLogic : IsolatedPropsLogic
{
    [Authored] private List<WeatherIndicator> _indicators = [];

    private LocationDescription? _target;
    private double _nextWeatherTs;

    /// <summary>The ids of the elements whose lamps are lit.</summary>
    public IEnumerable<string> LitElements => _indicators.Where(static lamp => lamp.VfxRoot.ActiveSelf).Select(static lamp => lamp.Element);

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
            lamp.VfxRoot.SetActive(forecast.Weather.Elements.Any(element => element.Id == lamp.Element));
    }

    [Authored]
    public sealed class WeatherIndicator
    {
        public string Element { get; set; } = "";

        /// <summary>What shows only while it is lit.</summary>
        public SceneObject VfxRoot { get; set; } = null!;
    }
}
