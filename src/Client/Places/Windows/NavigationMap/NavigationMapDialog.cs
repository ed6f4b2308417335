/*
 * Runs the window of the island's map. OnInit grows the island's shape once and hands its bounds
 * to the picture, the touch area and the fog, so that they agree on where things lie. The selected
 * place and route are kept in the player's NavigationMapModel: taps, the home button and the
 * teleports write to it, and HandleSelectionChanged then brings markers, popup and touch area into
 * line. TrySetContext stores the teleportation mode in the same model, and OnShow reads it from
 * there for the title and the home button.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Model.Places;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>The map of the island: what the player has explored, and where to teleport. The selection lives in the model.</summary>
[TypeKey<DialogController>(NavigationMapDialog.Id)]
public sealed class NavigationMapDialog : DialogPanelController
{
    public const string Id = "navigation_map";

    [Authored] private IslandPicture _island;

    /// <summary>The real ground of the location that the player is in, over the island's picture.</summary>
    [Authored] private RawImage _ground;
    [Authored] private NavigationMapTouch _touch;
    [Authored] private NavigationMapMarkers _markers;
    [Authored] private NavigationMapLocationPopup _locationPopup;
    [Authored] private Button _closeButton;
    [Authored] private Button _returnButton;
    [Authored] private Button _homeButton;
    [Authored] private Text _title;
    [Authored] private CurrencyController _currencyController;

    [Authored] public NavigationMapFogOfWarController FogOfWar { get; private set; }

    public override bool ShowLeftPanel => false;

    public override bool ShowRightPanel => false;

    /// <summary>
    /// Looked up through the running player at each use, so no model is kept here from an earlier
    /// player.
    /// </summary>
    private NavigationMapModel Map => _manager.RunningPlayer.NavigationMap;

    public override void SetInteractible(bool interactible)
    {
        base.SetInteractible(interactible);
        _touch.Enabled = interactible;
    }

    public override void SelectDefaultControl()
    {
        // The nearest teleport gets the focus; the base's choice is a fallback for when no
        // teleport could be selected.
        if (!_markers.SelectNearestRoute())
            base.SelectDefaultControl();
    }

    protected override bool TrySetContext(DialogContext context)
    {
        // A context of another kind is refused, and leaves the mode in the model as it was.
        if (context is NavigationMapDialogContext map)
            Map.SetTeleportationMode(map.TeleportationMode, map.TeleportationAction);
        return context is NavigationMapDialogContext;
    }

    /// <summary>
    /// With both flags false the map opens for looking around: OnShow takes the plain title and
    /// hides the home button.
    /// </summary>
    protected override DialogContext MakeDefaultContext() => new NavigationMapDialogContext(false, false);

    protected override void OnInit()
    {
        // Waits here until the shape is grown, because the calls below need its bounds at once.
        var island = IslandShape.GrowAsync(_manager.RunningWorld.References).GetAwaiter().GetResult();
        _island.Show(island, island.Bounds);
        _touch.Init(island.Bounds);
        _markers.Init(_manager, _touch);
        FogOfWar.Init(_manager.RunningWorld, island.Bounds);
        _locationPopup.Init(_manager, island);
        _currencyController.Init(_manager);
        Listen(_closeButton, nameof(Button.Clicked), Hide);
        // The position is read at the click, not now, so the button leads to where the character's
        // marker is by then.
        Listen(_returnButton, nameof(Button.Clicked), () => _touch.SetCenterOnPosition(_markers.CharacterPosition));
        Listen(_homeButton, nameof(Button.Clicked), SelectHome);
        Listen(_touch, nameof(_touch.Tapped), ClearSelection);
    }

    protected override void OnDispose()
    {
        FogOfWar.Dispose();
        _markers.Dispose();
        _locationPopup.Dispose();
        _currencyController.Dispose();
    }

    protected override void OnShow()
    {
        // Listening starts before the ClearSelection below, so that a change made by it reaches
        // HandleSelectionChanged too.
        ListenWhileShown(Map, nameof(Map.OnSelectedLocationChanged), HandleSelectionChanged);
        ListenWhileShown(_manager.RunningPlayer.Invasion, nameof(InvasionModel.OnStateChanged), OnInvasionStateChanged);
        // Mode on and action off asks the player to choose a teleport; mode on with action on
        // still gives the plain title.
        _title.Term = Map.TeleportationMode && !Map.TeleportationAction ? "ui_map_choose_teleport" : "ui_map_title";
        // Needs a home to go to and a player who is not there already, besides the teleportation
        // mode.
        _homeButton.Owner.SetActive(Map.TeleportationMode && _markers.HomeRoute is { } home && !Map.IsCurrentlyAt(home.Location));
        ShowGround();
        _markers.OnShow();
        FogOfWar.ProcessRevealedLocationsRenderToFogOfWar();
        _currencyController.Show();
        ClearSelection();
        Stage.Ui.RebuildAll();
        _touch.SetCenterOnPosition(_markers.CharacterPosition);
    }

    protected override void OnHide()
    {
        // The texture comes from the battle's minimap, so it is let go and not released. Clearing
        // it also keeps an old ground from staying when the next ShowGround returns early.
        _ground.Texture = null;
        _markers.OnHide();
        _currencyController.Hide();
        ClearSelection();
    }

    private void ClearSelection() => Map.SetSelectedLocation(null, null);

    private void ShowGround()
    {
        // The ground is drawn for level 0 of a location that has coordinates, while a battle
        // exists to lend its minimap; otherwise the picture stays empty.
        if (Map is not { CurrentLevel: 0, CurrentGlobalMapLocationDescription.Coords: { } coords }
            || _manager.BattleController is not { } battle)
            return;

        var minimap = battle.BattleUiController.Container.MainUiController.Container.MinimapController.Renderer;
        _ground.Texture = minimap.Background;
        _ground.Rect.AnchoredPosition = coords.NavigationMapCenterPosition.AsVector2();
        // Dividing by the cell size turns the background's size into units of the map: with cells
        // of 2, a background 600 wide would cover 300.
        _ground.Rect.Size = minimap.BackgroundSize / WorldCoordsDescription.NavigationMapCellSize;
    }

    private void SelectHome()
    {
        if (_markers.HomeRoute is not { } home)
            return;
        // Centring comes before selecting, so that the Reveal set off by the selection has the
        // last word on the view.
        _touch.SetCenterOnPosition(_markers.HomeTeleportPosition);
        Map.SetSelectedLocation(home.Location, home);
    }

    private void HandleSelectionChanged()
    {
        _markers.UpdateSelection();
        _locationPopup.UpdateVisibility();
        if (Map.SelectedLocation is { } location)
        {
            // Both flags can be true for one location; the icon then shows home and not the arena.
            _locationPopup.Icon.SetLocation(
                location,
                isHome: location.Id == _manager.RunningWorld.GlobalMapMovement.HomeLocationId,
                isArena: location.Id == _manager.RunningPlayer.CanyonChallengeModel.LocationId);
        }

        // Read after UpdateVisibility, which switches the popup on or off. A hidden popup covers
        // nothing, and Reveal below has to know the width that is taken.
        _touch.CoveredWidth = _locationPopup.Owner.ActiveSelf ? ((Rect)_locationPopup.Transform).Size.X : 0;
        // Reset first, so that a selection without an anchor, or none at all, leaves no focus from
        // the one before.
        _touch.Focus = null;
        if (!_markers.TryToGetSelectionAnchorPosition(Map.SelectedLocation, Map.SelectedRoute, out var selected))
            return;
        _touch.Focus = selected;
        _touch.Reveal(selected);
    }

    private void OnInvasionStateChanged()
    {
        // An invasion that is being processed closes the map; other changes of its state leave it
        // open.
        if (_manager.RunningPlayer.Invasion.CheckProcessing())
            Hide();
    }
}
