using Murvel.Client.Interface;

namespace Murvel.Client.Places;

/// <summary>The icons that are switched on.</summary>
public sealed class MinimapControllers
{
    private readonly List<MinimapControllerBase>[] _layers =
        [.. Enum.GetValues<MinimapLayer>().Select(static _ => new List<MinimapControllerBase>())];

    public static MinimapControllers Instance => PresentationScope.Current.Minimap;

    /// <summary>From back to front; within a layer in no order.</summary>
    public ReadOnlySpan<List<MinimapControllerBase>> Layers => _layers;

    /// <summary>Those that stay at the minimap's edge when they are out of sight.</summary>
    public List<MinimapSpriteRendererController> Pins { get; } = [];

    public void Register(MinimapControllerBase icon)
    {
        var layer = _layers[(int)icon.SortingLayer];
        icon.ControllerIndex = layer.Count;
        layer.Add(icon);
        if (icon is MinimapSpriteRendererController { PinOnMinimap: true } pin)
            Pins.Add(pin);
    }

    /// <summary>The last icon of the layer takes its place, so that thousands can go without a search.</summary>
    public void Unregister(MinimapControllerBase icon)
    {
        var layer = _layers[(int)icon.SortingLayer];
        (layer[icon.ControllerIndex] = layer[^1]).ControllerIndex = icon.ControllerIndex;
        layer.RemoveAt(layer.Count - 1);
        if (icon is MinimapSpriteRendererController { PinOnMinimap: true } pin)
            Pins.Remove(pin);
    }
}
