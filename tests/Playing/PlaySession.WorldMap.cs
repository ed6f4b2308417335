using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Platform.Ui;
using Murvel.Worlds;

namespace Murvel.Playing;

/// <content>The world map, which only developers open.</content>
public sealed partial class PlaySession
{
    public GlobalMapController? WorldMap => Game.SceneController as GlobalMapController;

    private bool IsOnWorldMap => Game is { LoadCompleted: true, InitialLoadingScreen.IsShow: false, LocationScreen.IsShow: false }
        && WorldMap is { GlobalMapPointsController: not null };

    /// <summary>A game in mid-story whose player stands on the world map, at home.</summary>
    /// <param name="prepare">Changes that progress before the game loads it.</param>
    public static PlaySession OnWorldMap(Action<TestWorld>? prepare = null, PlayOptions? options = null) =>
        InMidGame(prepare, WithWorldMap(options ?? new PlayOptions())).OpenWorldMap();

    /// <summary>The same options with the switch and the places of the world map.</summary>
    public static PlayOptions WithWorldMap(PlayOptions options) => options with
    {
        Design = options.Design ?? WorldMapDesign.Tables,
        Settings = settings => (options.Settings?.Invoke(settings) ?? settings) is var chosen
            ? chosen with { Development = chosen.Development with { WorldMap = true } }
            : settings,
    };

    /// <summary>As if the player had left the location.</summary>
    public PlaySession OpenWorldMap()
    {
        // It would offer the free ticket, which a player in mid-story had long ago.
        Player.ShopV2Model.GetPack("pack_vip_first")?.SetSold();
        Game.NavigationMapManager.LoadScene(isGlobalMap: true);
        return UntilOnWorldMap();
    }

    public PlaySession UntilOnWorldMap() => UntilDone(() => IsOnWorldMap).Frames(5);

    /// <summary>Brings a place into view and clicks its sign.</summary>
    public PlaySession ClickPlace(string mapLocationId)
    {
        LookAtPlace(mapLocationId);
        Click(PlaceOf(mapLocationId).Marker!.Owner.Down<Button>()[0].Owner);
        return this;
    }

    public PlaySession LookAtPlace(string mapLocationId)
    {
        var (arrived, drag) = (false, WorldMap!.GlobalMapUiController.Container.MapCameraDrag);
        drag.OnCameraFocused += () => arrived = true;
        drag.Focus(PlaceOf(mapLocationId).Center);
        return Until(() => arrived).Frames(2);
    }

    /// <summary>Where a point of the world is on the screen.</summary>
    public Vector2 OnMapScreen(Vector3 place) => WorldMap!.GlobalMapUiController.MapCamera.WorldToScreen(place) is var seen ? new(seen.X, seen.Y) : default;

    public GlobalMapLocationPointContainer PlaceOf(string mapLocationId) =>
        WorldMap!.GlobalMapPointsController!.GetLocationContainerTransform(mapLocationId) ?? throw Failure($"The map has no place {mapLocationId}.");
}
