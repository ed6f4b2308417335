using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>A high part of the scenery. While the player is lower than all of it, it opens where it hides them, as leaves do.</summary>
public sealed class LocationXrayObject : ControllerBase
{
    private static readonly PropertyId SeeThrough = "_SeeThrough";

    [Authored] private MeshRenderer _renderer;

    /// <summary>Of the opening, as a share of that in leaves.</summary>
    [Authored] private float _width = 1;

    [NotAuthored] public bool XrayActive { get; private set; }

    /// <summary>Nothing changes while no camera sees it.</summary>
    public void UpdateState(float positionY)
    {
        if (!_renderer.IsVisible || XrayActive == positionY < Transform.Position.Y + _renderer.LocalBounds.Min.Y)
            return;

        XrayActive = !XrayActive;
        _renderer.OwnMaterial().Set(SeeThrough, XrayActive ? _width : 0);
    }
}
