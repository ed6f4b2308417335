using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>The icon of a building at home, or of a landmark of the location that the player is in.</summary>
public sealed class NavigationMapLocationMarkerItem : ControllerBase, IInstantiableUiElement
{
    [Authored] private Image _image;

    [NotAuthored] public Vector2 MapPosition { get; private set; }

    /// <param name="hint">What a resting mouse reads, where the item can tell it.</param>
    public void Show(string icon, Vector2 mapPosition, string hint = "")
    {
        Owner.Get<HoverName>()?.Term = hint;
        _image.ShowSprite(icon);
        MapPosition = mapPosition;
    }
}
