using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Tools.Panels;

/// <summary>Switches what the renderer does in the scene around it, and tells how long a frame takes.</summary>
public sealed class DebugGUI : Component, IDebugPanel
{
    [Authored] private SunLight _sun = null!;
    [Authored] private SceneObject _water = null!;
    [Authored] private SceneObject _weather = null!;

    private readonly AverageCounter _deltaTime = new(collectDuringFrames: 30);
    private RuntimeCheatsHost? _host;
    private SceneObject? _shownWeather;
    private bool _showsWater = true;

    public string Name => "rendering";

    public void Draw(PanelGui gui)
    {
        gui.Label($"{1 / _deltaTime.Average:0}fps ({1000 * _deltaTime.Average:0.00}ms)");
        _sun.CastsShadows = gui.Toggle("shadows", _sun.CastsShadows);
        _sun.Intensity = gui.Slider("light", _sun.Intensity, 0, 2);
        Stage.Rendering.SmoothEdges = gui.Toggle("smooth edges", Stage.Rendering.SmoothEdges);
        var showsWater = gui.Toggle("water plane", _showsWater);
        if (showsWater != _showsWater)
            _water.SetActive(_showsWater = showsWater);

        gui.Label("weather");
        foreach (var effect in _weather.Children)
        {
            using (new GUIColorScope(gui, effect == _shownWeather ? Color.Parse("#f5b04a") : Color.White))
            {
                if (gui.Button(effect.Name))
                    ShowWeather(effect == _shownWeather ? null : effect);
            }
        }
    }

    protected override void OnStart()
    {
        ShowWeather(null);
        _host = RuntimeCheatsHost.Create(Stage, [this], this);
    }

    protected override void OnUpdate() => _deltaTime.Tick(Stage.Time.RealDelta);

    protected override void OnDestroy() => _host?.Remove();

    private void ShowWeather(SceneObject? shown)
    {
        _shownWeather = shown;
        foreach (var effect in _weather.Children)
            effect.SetActive(effect == shown);
    }
}
