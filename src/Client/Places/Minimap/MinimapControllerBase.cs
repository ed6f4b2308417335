using Murvel.Client.Core;
using Murvel.Platform.Rendering;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>Puts its object on the minimap for as long as both are switched on.</summary>
public abstract class MinimapControllerBase : ControllerBase
{
    private MinimapControllers? _registry;

    public Color Color { get; set; } = Color.White;

    /// <summary>Read when it is switched on.</summary>
    public MinimapLayer SortingLayer { get; set; }

    /// <summary>Its place in the registry's list.</summary>
    internal int ControllerIndex { get; set; }

    /// <summary>Adds its triangles, if it is in sight.</summary>
    public abstract void Draw(UiMesh mesh, in MinimapView view);

    protected override void OnEnable()
    {
        _registry = MinimapControllers.Instance;
        _registry.Register(this);
    }

    protected override void OnDisable()
    {
        _registry?.Unregister(this);
        _registry = null;
    }
}
