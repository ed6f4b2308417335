using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Sets a renderer's place among transparent things whenever it is switched on.</summary>
public sealed class SortingLayerController : Component
{
    [Authored] private Renderer _renderer;

    public string SortingLayer { get; set; } = "Default";

    public int SortingOrder { get; set; }

    protected override void OnEnable() => (_renderer.SortingLayer, _renderer.SortingOrder) = (SortingLayer, SortingOrder);
}
