using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Places;

/// <summary>What the player has seen of the map. Nothing is ever hidden again.</summary>
public sealed class NavigationMapFogOfWar(Dictionary<string, NavigationMapFogOfWarData> data, World world)
{
    // Kept, so that walking allocates nothing.
    private (GlobalMapLocationDescription? Location, OnPoint Reveal) _revealer;

    /// <summary>Once for each cell.</summary>
    public event Action<GlobalMapLocationDescription, AxialCoord>? OnRevealed;

    public NavigationMapFogOfWarDescription Description { get; } = world.References.NavigationMap.FogOfWar;

    /// <summary>Reveals the cells that are seen from one.</summary>
    public void RevealAt(GlobalMapLocationDescription location, AxialCoord center)
    {
        if (_revealer.Location != location)
            _revealer = (location, MakeRevealer(location));
        PathTools.RasterizeAxialHexFill(center.Q, center.R, Description.LocationRevealVisibleCells, _revealer.Reveal);
    }

    /// <summary>Its bitmap has room for all cells, also if it was saved under smaller settings.</summary>
    public NavigationMapFogOfWarData GetOrCreateFogOfWarData(GlobalMapLocationDescription location)
    {
        var fog = data.GetOrCreate(location.Id);
        var words = (Description.LocationRevealWidth * Description.LocationRevealHeight + 31) / 32;
        if ((fog.RevealedMap.Bits?.Length ?? 0) < words)
            Array.Resize(ref fog.RevealedMap.Bits, words);
        return fog;
    }

    /// <summary>Calls back with the centre of each revealed cell, row by row.</summary>
    public void ForEachRevealedAllInLocationSpace(GlobalMapLocationDescription location, Action<Vector3> callback)
    {
        if (!data.ContainsKey(location.Id))
            return;

        var map = GetOrCreateFogOfWarData(location).RevealedMap;
        var width = Description.LocationRevealWidth;
        for (var bit = 0; bit < width * Description.LocationRevealHeight; bit++)
        {
            if (!map.TestBit(bit))
                continue;

            var cell = NavigationMapFogOfWarDescription.ConvertDataLayoutToAxial(bit % width, bit / width);
            callback(Description.ConvertAxialToLocationPosition(cell));
        }
    }

    public bool CheckCellRevealedForDebugDraw(GlobalMapLocationDescription location, AxialCoord cell) =>
        Description.IsAxialInBitmap(cell.Q, cell.R, out var bit)
        && data.ContainsKey(location.Id)
        && GetOrCreateFogOfWarData(location).RevealedMap.TestBit(bit);

    /// <summary>The place is on the map, and the player has reached it or can teleport there.</summary>
    public bool CheckLocationRevealed(GlobalMapLocationDescription? location) =>
        location is { Coords: not null, Levels: [var first, ..] }
        && (world.GlobalMap.IsLocationPresent(location.Id)
            || world.Player.NavigationMap.IsTeleportationUnlocked(location)
            || world.Player.VisitedLocations.IsLocationVisited(first.Id));

    /// <summary>Whether walking reveals cells where the player is.</summary>
    public bool CheckCurrentLocationWithLocationFogOfWar() =>
        Description is { Enabled: true, UseLocationReveal: true }
        && world.GlobalMapMovement is { CurrentLevel: 0, GlobalMapLocationDescription.Coords: not null };

    private OnPoint MakeRevealer(GlobalMapLocationDescription location) => (q, r) =>
    {
        var map = GetOrCreateFogOfWarData(location).RevealedMap;
        if (!Description.IsAxialInBitmap(q, r, out var bit) || map.TestBit(bit))
            return;

        map.MarkBit(bit);
        OnRevealed?.Invoke(location, new AxialCoord(q, r));
    };
}
