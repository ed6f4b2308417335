/*
 * Shows one route's teleport as a button on the map. Init ties it to the model and the route and
 * must come first, since OnShow and ShowSelection read both. OnShow sets visibility, position,
 * icon and name for an opening of the map. A click merely writes the selection to the model; the
 * ring follows when ShowSelection is called.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>A teleport on the map. A click selects it.</summary>
public sealed class NavigationMapLocationClickableRouteView : ControllerBase
{
    [Authored] private Button _button;
    [Authored] private Image _icon;
    [Authored] private SceneObject _selector;

    /// <summary>Has the key that chooses a place.</summary>
    [Authored] private SceneObject _chooser;

    private NavigationMapModel _map = null!;

    [NotAuthored] public NavigationMapRouteDescription RouteDescription { get; private set; } = null!;

    /// <summary>
    /// Holds a useful value from the first OnShow on, for teleports under the fog as well.
    /// </summary>
    [NotAuthored] public Vector2 MapPosition { get; private set; }

    public void Init(NavigationMapModel map, NavigationMapRouteDescription route)
    {
        (_map, RouteDescription, Owner.Name) = (map, route, route.Id);
        Listen(_button, nameof(Button.Clicked), () => map.SetSelectedLocation(route.Location, route));
    }

    public void OnShow(bool isHiddenByFog, Vector2 mapPosition)
    {
        Owner.SetActive(!isHiddenByFog);
        MapPosition = mapPosition;
        // A route without a LevelInfoOverride ends at a waystone, one with it at a pad.
        var (icon, name) = RouteDescription.IsBuildingTeleport() ? ("icon/map_teleport", "ui_map_waystone") : ("icon/map_pad", "ui_map_pad");
        _button.Owner.Get<HoverName>()?.Term = name;
        // A locked pad, for example, takes "icon/map_pad_locked", so each icon needs a sprite with
        // that ending.
        _icon.ShowSprite(_map.IsUnlocked(RouteDescription.Location, RouteDescription) ? icon : $"{icon}_locked");
    }

    public void ShowSelection(bool show)
    {
        _selector.SetActive(show);
        // Depends on the model and not on show: the key's hint is on for teleports while nothing
        // is selected, and goes from all that are updated once something is.
        _chooser.SetActive(_map.SelectedLocation is null);
        if (!show)
            return;
        Owner.Index = Owner.Parent!.Children.Count;

        // The map makes room for the place's panel around this one; the ring of another teleport could end up on the panel.
        if (Owner.ActiveInTree && Stage.Ui.Selected?.Get<NavigationMapLocationClickableRouteView>() is not null)
            Stage.Ui.Select(Owner);
    }
}
