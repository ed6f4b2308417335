/*
 * Mirrors one landmark of the model as a minimap icon and a position on the location's grid. The
 * constructor sets up both and then subscribes: a move shifts icon and grid position, while
 * discovery or completion rebuilds the icon, since its paths are asked of the model anew. Dispose
 * undoes the subscriptions, resets the grid position and destroys the icon.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Places;

/// <summary>Shows a landmark on the minimap, and ticks it while its cell is awake, so that it can be discovered and completed.</summary>
public sealed class LocationLandmarkController : MetronomeItem, IMetronomeFollower
{
    private readonly Stage _stage;
    private readonly LocationLandmarkModel _landmark;
    private readonly GridPosition _gridPosition;
    private MinimapSpriteRendererController? _icon;

    public LocationLandmarkController(Stage stage, LocationGrid grid, LocationLandmarkModel landmark)
    {
        (_stage, _landmark, _gridPosition) = (stage, landmark, grid.CreateFollowerPosition(this));
        ShowIcon();
        FollowPosition();
        landmark.OnPositionChanged += FollowPosition;
        landmark.OnDiscoveredChanged += ShowIcon;
        landmark.OnCompletedChanged += ShowIcon;
        GameLog.Info($"Landmark initialized:{landmark.Description?.Id} pos:{landmark.Position}");
    }

    public override void Tick(double period) => _landmark.Tick();

    public void Dispose()
    {
        _landmark.OnPositionChanged -= FollowPosition;
        _landmark.OnDiscoveredChanged -= ShowIcon;
        _landmark.OnCompletedChanged -= ShowIcon;
        _gridPosition.Reset();
        RemoveIcon();
    }

    private void FollowPosition()
    {
        _gridPosition.SetPosition(_landmark.Position);
        _icon?.Transform.Position = _landmark.Position;
    }

    private void ShowIcon()
    {
        RemoveIcon();
        // The pattern needs at least one character, so a null or empty path leaves the landmark
        // without an icon; the old one is already gone by then.
        if (_landmark.GetMinimapIconPath() is not [_, ..] address)
            return;

        // Position and sprite are set on a copy, not on the loaded asset that other landmarks may
        // load too.
        _icon = _stage.Assets.Load<MinimapSpriteRendererController>(address)?.Copy(null);
        _icon?.Transform.Position = _landmark.Position;
        _icon?.PinOnMinimapDisabled = _landmark.PinOnMinimapDisabled;
        _icon?.PinSprite = _stage.Assets.GetSprite(_landmark.GetIconPath());
    }

    private void RemoveIcon()
    {
        if (_icon.Alive())
            _icon.Owner.Destroy();
        // Cleared even if the icon was already destroyed elsewhere, so that FollowPosition skips
        // it.
        _icon = null;
    }
}
