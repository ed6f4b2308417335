/*
 * Fills the panel for the place selected in the player's NavigationMapModel. UpdateVisibility is
 * the way in, to be called after a change of selection: it stops what ran for the previous place,
 * hides the panel or fills it part by part, and starts FollowDifficulty, which refreshes the
 * difficulty each second. The texts and finds describe the level that the route leads to, or the
 * location's first level when there is no route.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>Describes the selected location beside the map, and offers the teleport there.</summary>
public sealed class NavigationMapLocationPopup : ControllerBase
{
    /// <summary>Units of the map that the picture of a location without one of its own is cut from.</summary>
    private static readonly Vector2 CloseUpSize = new(1500, 800);

    [Authored] private Button _closeButton;
    [Authored] private Text _name;
    [Authored] private Image _image;
    [Authored] private IslandPicture _closeUp;
    [Authored] private Text _locationDescriptionText;
    [Authored] private Text _recommendedLevelText;
    [Authored] private Color _levelColor;
    [Authored] private Color _levelWarningColor;
    [Authored] private SceneObject _resourcesPanelRoot;
    [Authored] private SceneObject _resourcesRoot;
    [Authored] private SceneObject _elementsPanelRoot;
    [Authored] private SceneObject _elementsRoot;
    [Authored] private NavigationMapLocationResourceItem _itemPrefab;
    [Authored] private SceneObject _difficultyItem;
    [Authored] private Text _difficultyModText;
    [Authored] private Text _difficultyRefreshText;
    [Authored] private NavigationMapTimerController _timerController;
    [Authored] private LocationResetTimerController _locationResetTimerController;
    [Authored] private NavigationMapTeleportButtons _teleportButtons;

    /// <summary>The window knows which place is home.</summary>
    [Authored] public NavigationMapLocationMarkerIcon Icon { get; private set; }

    private GameManager _manager = null!;
    private IslandShape _island = null!;
    private InstantiableUiList<NavigationMapLocationResourceItem> _resources = null!;
    private InstantiableUiList<NavigationMapLocationResourceItem> _elements = null!;

    private World World => _manager.RunningWorld;

    private NavigationMapModel Map => World.Player.NavigationMap;

    public void Init(GameManager manager, IslandShape island)
    {
        (_manager, _island) = (manager, island);
        (_resources, _elements) = (new(_itemPrefab, _resourcesRoot, manager), new(_itemPrefab, _elementsRoot, manager));
        _teleportButtons.Init(manager);
        _locationResetTimerController.Init(manager);
        // The two formats replace the timer's own texts, and are set once here, ahead of the first
        // OnShow.
        _locationResetTimerController.TimerFormatOverride = "ui_location_popup_timer";
        _locationResetTimerController.EndTimerFormatOverride = "ui_location_popup_timer_over";
        // Closing clears the selection in the model instead of hiding the panel here, so that
        // markers and touch area follow the same change.
        Listen(_closeButton, nameof(Button.Clicked), () => Map.SetSelectedLocation(null, null));
    }

    public void Dispose() => EndListening();

    public void UpdateVisibility()
    {
        // FollowDifficulty never ends by itself. Without this stop, the loop of the previous route
        // would go on writing to the same texts as the new one.
        StopAll();
        // Comes before the early return below, so that the timer is also ended when nothing is
        // selected.
        _locationResetTimerController.OnHide();
        Owner.SetActive(Map.SelectedLocation is not null);
        if (Map is not { SelectedLocation: { } location, SelectedRoute: var route })
            return;

        // A place selected without a route, or a route without a target to describe, is shown by
        // its first level.
        var level = route?.GetTargetLocationForInfo() ?? location.Levels[0];
        ShowLevel(level);
        ShowPicture(location, level);
        // Weather belongs to going there, so its elements are looked up just for a selection with
        // a route.
        ShowFinds(level, withWeather: route is not null);
        _teleportButtons.Show(location, route);
        _timerController.Show(_manager, level.Id);
        _locationResetTimerController.OnShow(location, 0);
        Run(FollowDifficulty(route));
    }

    private void ShowLevel(LocationHistoryDescription level)
    {
        _name.Term = level.Name;
        _locationDescriptionText.Owner.SetActive(level.Description.Length > 0);
        _locationDescriptionText.Term = level.Description;
        _recommendedLevelText.SetLocalizedText("ui_location_popup_level_title".ToLocalized(level.Level));
        // The warning is for players below the level: for level 10, a player of 9 gets it and one
        // of 10 doesn't.
        _recommendedLevelText.Color = World.Player.Level < level.Level ? _levelWarningColor : _levelColor;
    }

    private void ShowPicture(GlobalMapLocationDescription location, LocationHistoryDescription level)
    {
        _image.ShowSprite(level.LargeIcon);
        // The zero point of a location is its centre, so this is the centre's place on the map.
        var center = location.ToMap(default);
        // The area starts half its size before the centre: around (2000, 1000) it runs from (1250,
        // 600) to (2750, 1400).
        _closeUp.Show(_island, new Area(center - CloseUpSize / 2, CloseUpSize));
        // Moves the picture the opposite way, at its own scale, to bring the location to the
        // middle: a centre at 2000 with a scale of 0.5 gives -1000.
        _closeUp.Rect.AnchoredPosition = -center * _closeUp.Rect.LocalScale.X;
    }

    private void ShowFinds(LocationHistoryDescription level, bool withWeather)
    {
        _resourcesPanelRoot.SetActive(level.Resources.Count > 0);
        _resources.Fill(level.Resources, (item, resource) => item.Show(resource, World));
        // Elements listed for the level win. The current weather fills in when there are none, and
        // a level without a LastVersionLocation then gives an empty list.
        var elements = level.Elements.Count == 0 && withWeather
            ? level.LastVersionLocation?.CalculateCurrentLocationWeather(World).Weather.Elements ?? []
            : level.Elements;
        _elementsPanelRoot.SetActive(elements.Count > 0);
        // An element that occurs several times gets one icon.
        _elements.Fill(elements.Distinct(), (item, element) => item.Show(element, World));
    }

    private IEnumerator FollowDifficulty(NavigationMapRouteDescription? route)
    {
        while (true)
        {
            // Looked up anew at each turn, so that a new difficulty period shows while the panel
            // stays open.
            var difficulty = FindDifficulty(route);
            // The pattern fails for null as well as for 0, so both hide the item. The text set
            // below is then empty or zero, but out of sight.
            _difficultyItem.SetActive(difficulty is { ViewModifier: > 0 });
            _difficultyModText.SetLocalizedText("ui_location_popup_difficulty_title".ToLocalized($"{difficulty?.ViewModifier:0.0}"));
            // The next period can be overdue, which would give a negative time; -3 seconds is
            // shown as 0.
            var untilNext = Math.Max(0, World.LocationDifficulties.GetTimeToNextPeriod());
            _difficultyRefreshText.SetTimePeriod(untilNext, "ui_location_popup_refresh_title", isShort: false);
            yield return Wait.Seconds(1);
        }
    }

    /// <summary>
    /// Null means that there is no difficulty to show, as for every route without a
    /// LevelInfoOverride.
    /// </summary>
    private LocationDifficultyDescription? FindDifficulty(NavigationMapRouteDescription? route)
    {
        if (route is not { LevelInfoOverride: { } level })
            return null;
        // For the very level that the player is on, the difficulty is taken from the running
        // location; for others, from the one that now holds for the target.
        if (Map.IsCurrentlyAt(route.Location) && Map.CurrentLevel == level)
            return World.GlobalMap.GetLocation(route.Location.Id, level)?.CurrentDifficulty;
        return route.GetTargetLocationForInfo().LastVersionLocation is { } target
            ? World.LocationDifficulties.GetCurrentLocationDifficulty(target)
            : null;
    }
}
