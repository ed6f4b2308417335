using System.Numerics;
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>Keeps the picture of the fog in step with what the player has seen. Each opening draws only what is new.</summary>
public sealed class NavigationMapFogOfWarController : ControllerBase
{
    /// <summary>Beyond so many waiting cells, all of a location's are drawn anew instead.</summary>
    private const int MostQueuedCells = 300;

    /// <summary>The image is so many times as large as the mask, whose edges go on, so that the open sea is fogged too.</summary>
    private const float Overhang = 5;

    private readonly HashSet<GlobalMapLocationDescription> _revealedLocations = [];

    /// <summary>For the locations whose saved cells are drawn: the cells that were revealed since.</summary>
    private readonly Dictionary<GlobalMapLocationDescription, List<AxialCoord>> _addedCells = [];

    [Authored] private RawImage _fogImage;

    private World _world = null!;

    /// <summary>Null when the design data turns the fog off.</summary>
    [NotAuthored] public NavigationMapFogOfWarMask? Mask { get; private set; }

    private NavigationMapFogOfWar Fog => _world.Player.NavigationMap.FogOfWar;

    public void Init(World world, Area mapRect)
    {
        _world = world;
        if (!Fog.Description.Enabled)
            return;

        Mask = new NavigationMapFogOfWarMask(mapRect);
        (_fogImage.Texture, _fogImage.UvMin, _fogImage.UvMax) = (Mask.Texture, new((1 - Overhang) / 2), new((1 + Overhang) / 2));
        (_fogImage.Rect.AnchoredPosition, _fogImage.Rect.Size) = (mapRect.Center, mapRect.Size * Overhang);
        Listen(Fog, nameof(Fog.OnRevealed), HandleFogOfWarRevealed);
    }

    public void Dispose()
    {
        EndListening();
        Mask?.Texture.Release();
    }

    public void ProcessRevealedLocationsRenderToFogOfWar()
    {
        if (Mask is not { } mask)
            return;

        foreach (var location in _world.References.GlobalMapLocations.Values.Where(Fog.CheckLocationRevealed))
        {
            if (_revealedLocations.Add(location))
                RenderCircles(mask, location.Coords!);
            if (Fog.Description.UseLocationReveal)
                RenderCells(mask, location);
        }
    }

    private void RenderCircles(NavigationMapFogOfWarMask mask, GlobalMapLocationCoordsDescription coords)
    {
        var (rules, circles) = (Fog.Description, coords.FogOfWarRevealingObjects ?? []);
        foreach (var circle in circles)
            mask.AddToPixels(circle.MapPos, circle.Radius, circle.RadiusFade);
        if (rules.UseDefaultReveal && (!rules.UseDefaultRevealIfNoSpecific || circles.Count == 0))
            mask.AddToPixels(coords.NavigationMapCenterPosition.AsVector2(), rules.DefaultRevealRadius, rules.DefaultRevealRadiusFade);
    }

    private void RenderCells(NavigationMapFogOfWarMask mask, GlobalMapLocationDescription location)
    {
        var rules = Fog.Description;
        if (_addedCells.TryGetValue(location, out var added))
            added.ForEach(cell => Render(rules.ConvertAxialToLocationPosition(cell)));
        else
            Fog.ForEachRevealedAllInLocationSpace(location, Render);
        _addedCells[location] = new List<AxialCoord>(MostQueuedCells);

        void Render(Vector3 place) => mask.AddToPixels(location.ToMap(place), rules.LocationRevealRadius, rules.LocationRevealRadiusFade);
    }

    private void HandleFogOfWarRevealed(GlobalMapLocationDescription location, AxialCoord cell)
    {
        if (!_addedCells.TryGetValue(location, out var added))
            return;
        if (added.Count <= MostQueuedCells)
            added.Add(cell);
        else
            _addedCells.Remove(location);
    }
}
