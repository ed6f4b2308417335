using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Platform.Templates;
using Murvel.Platform.Rendering;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>The icon of a building at home, or of a landmark or an exit of the location that the player is in.</summary>
public sealed class NavigationMapLocationMarkerItem : ControllerBase, IInstantiableUiElement
{
    [Authored] private Image _image;
    [Authored] private Text? _name;
    [Authored] private Color _nameColor;
    [Authored] private Color _goalColor;

    [NotAuthored] public Vector2 MapPosition { get; private set; }

    /// <param name="name">A term; null for a thing that isn't named.</param>
    /// <param name="isGoal">The followed task leads there.</param>
    public void Show(string icon, Vector2 mapPosition, string? name = null, bool isGoal = false)
    {
        _image.ShowSprite(icon);
        MapPosition = mapPosition;
        if (_name is null)
            return;
        (_name.Term, _name.Color) = (name, isGoal ? _goalColor : _nameColor);
        _name.Owner.SetActive(name is not null);
    }

    /// <summary>Puts the name where there is room for it.</summary>
    /// <param name="at">The middle of the icon, which is taken already.</param>
    internal void PlaceName(MapLabels labels, Vector2 at) => labels.PlaceName(_name, at);
}
