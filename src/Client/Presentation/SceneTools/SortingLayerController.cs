using Murvel.Platform.Rendering;

namespace Murvel.Client.Presentation.SceneTools;

/// <summary>Sets a renderer's place among transparent things whenever it is switched on.</summary>
public sealed class SortingLayerController : Component
{
    [Authored] private Renderer _renderer;

    public string SortingLayer { get; set; } = "Default";

    public int SortingOrder { get; set; }

    protected override void OnEnable() => (_renderer.SortingLayer, _renderer.SortingOrder) = (SortingLayer, SortingOrder);
}
