/*
 * Points the tutorial at places on the world map, using two things for each place: a highlight on
 * the HUD that follows the place, and a ring on the ground. Both are made when a place is first
 * highlighted, kept by location id, and afterwards only hidden and shown again. Places are looked
 * up through the map controller's points, so before those exist, or for an unknown id, nothing is
 * shown and the camera stays where it is.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>The tutorial's pointers on the world map: a marker over a place, and the camera's way there.</summary>
public sealed class GlobalMapTutorialUiController : TutorialUiController
{
    private const string BuyEnergyKey = "buy_energy_button";
    private const float TargetHeight = 0.1f;

    /// <summary>
    /// Each id here also has an entry in _followHighlights, because HighlightLocation asks for the
    /// highlight before it adds the ring. Hiding relies on that.
    /// </summary>
    private readonly Dictionary<string, SceneObject> _locationTargets = [];
    private readonly Dictionary<string, TutorialFollowHighlight> _followHighlights = [];

    [Authored] private string _followHighlightTemplate = "tutorial/Marker";
    [Authored] private string _targetTemplate = "tutorial/BuildTarget";

    private GlobalMapController _globalMapController = null!;

    private GlobalMapUiController Ui => _globalMapController.GlobalMapUiController;

    public void Init(GameManager manager, GlobalMapController globalMapController)
    {
        // Comes first, because Ui reads it in the lines below.
        _globalMapController = globalMapController;
        Init(manager);
        CacheUiHighlight(Ui.Container.MainCanvas.Owner);
        CacheUiHighlight(Ui.Container.PointersCanvas.Owner);
    }

    public void EnableGlobalMapUi(bool otherUi, bool cameraDrag) => Ui.SetTutorialEnabledUi(otherUi, cameraDrag);

    /// <summary>
    /// Does nothing if GetFollowText finds no text for the key.
    /// </summary>
    public void HighlightBuyEnergy(bool enable, string localizationId, Platform.Ui.Rect root) =>
        GetFollowText(BuyEnergyKey)?.Show(enable, TextPosition.Bottom, root, localizationId, showArrow: true);

    /// <param name="locationId">Empty for all, when it disables.</param>
    /// <param name="verticalOffset">Metres.</param>
    /// <returns>False for a place that isn't on the map.</returns>
    public bool HighlightLocation(bool enable, string textId, string locationId, float verticalOffset)
    {
        // Hiding doesn't look the place up, so it returns true even for an id that was never
        // highlighted.
        if (!enable)
        {
            foreach (var (id, target) in _locationTargets)
            {
                if (locationId.Length > 0 && id != locationId)
                    continue;
                target.SetActive(false);
                _followHighlights[id].Hide();
            }

            return true;
        }

        if (FindPlace(locationId) is not { } place)
            return false;

        // The marker follows the place's transform, which needn't lie at its centre, so the
        // difference is passed along. With the centre at (4, 0, 2), the transform at (3, 0, 2) and
        // a vertical offset of 1.5, the marker is shifted by (1, 1.5, 0).
        var away = place.Center - place.Transform.Position;
        HighlightOf(locationId).ShowOverTransform(
            place.Transform, textId, away + Vector3.UnitY * verticalOffset, checkTargetActivity: true);
        if (!_locationTargets.TryGetValue(locationId, out var ring))
        {
            ring = Manager.AssetManager.Instantiate<Platform.Rendering.MeshRenderer>(_targetTemplate, place.Owner)!.Owner;
            _locationTargets.Add(locationId, ring);
        }

        // Set on each call, for a reused ring too, and slightly above the centre so that the ring
        // doesn't sink into the ground.
        ring.Transform.Position = place.Center + Vector3.UnitY * TargetHeight;
        ring.SetActive(true);
        return true;
    }

    /// <param name="focusSpeed">Metres a second; 0 for the usual speed.</param>
    public void FocusCameraOnLocation(string locationId, float focusSpeed)
    {
        if (FindPlace(locationId) is { } place)
            Ui.Container.MapCameraDrag.Focus(place.Center, focusSpeed);
    }

    private GlobalMapLocationPointContainer? FindPlace(string locationId) =>
        _globalMapController.GlobalMapPointsController?.GetLocationContainerTransform(locationId);

    /// <summary>
    /// Makes the highlight on first use. It lives on the HUD canvas but is placed through the map's
    /// camera.
    /// </summary>
    private TutorialFollowHighlight HighlightOf(string locationId)
    {
        if (!_followHighlights.TryGetValue(locationId, out var highlight))
        {
            highlight = Manager.AssetManager.Instantiate<TutorialFollowHighlight>(_followHighlightTemplate, Ui.HudCanvas.Owner)!;
            highlight.Init(Manager, Ui.MapCamera);
            highlight.ShowAtAnyDistance();
            _followHighlights.Add(locationId, highlight);
        }

        return highlight;
    }
}
