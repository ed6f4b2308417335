/*
 * Clears the fog over the map from two sources: discs for whole locations and, where the design
 * data asks for it, the single cells seen in them. Init makes the mask and listens for newly seen
 * cells, which are merely queued by their location's bitmap controller.
 * ProcessRevealedLocationsRenderToFogOfWar, called when the map is shown, draws the new discs and
 * the waiting cells into the mask. With the fog turned off the mask stays null and these steps do
 * nothing.
 */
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
    /// <summary>The image is so many times as large as the mask, whose edges go on, so that the open sea is fogged too.</summary>
    private const float Overhang = 5;

    /// <summary>
    /// Locations whose discs have been handed to the mask, so that each is added once.
    /// </summary>
    private readonly HashSet<GlobalMapLocationDescription> _revealedLocations = [];
    /// <summary>
    /// Filled just under UseLocationReveal, when a location is first found revealed.
    /// </summary>
    private readonly Dictionary<GlobalMapLocationDescription, NavigationMapFogOfWarLocationBitmapController> _locationBitmapControllers = [];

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

        // With an Overhang of 5 the texture coordinates run from (1 - 5) / 2 = -2 to (1 + 5) / 2 =
        // 3. The part from 0 to 1 then falls exactly on mapRect, in an image five times its size
        // around the same centre.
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

        // The filter changes _revealedLocations as it runs: Add is false for a location that is
        // already in it. ToList makes it run once; a second pass would find nothing. The revealed
        // check comes first, so that hidden locations aren't marked as done.
        var revealed = _world.References.GlobalMapLocations.Values.Where(Fog.CheckLocationRevealed).Where(_revealedLocations.Add).ToList();
        foreach (var location in revealed)
        {
            mask.AddRevealingObjects(GetRevealingObjects(location.Coords!));
            if (Fog.Description.UseLocationReveal)
                _locationBitmapControllers[location] = new(location, Fog);
        }

        // This draws the mask's whole list again, old discs included. That changes nothing in the
        // picture, as stamps can only lower the fog, but it costs time, so it is skipped when
        // nothing is new.
        if (revealed.Count > 0)
            mask.ApplyRevealingObjects();
        // New controllers draw all seen cells of their location here, older ones just what has
        // queued up.
        foreach (var cells in _locationBitmapControllers.Values)
            cells.ProcessRevealedCellsToMask(mask);
    }

    private List<NavigationMapFogOfWarRevealingObject> GetRevealingObjects(GlobalMapLocationCoordsDescription coords)
    {
        var rules = Fog.Description;
        List<NavigationMapFogOfWarRevealingObject> discs =
            [.. (coords.FogOfWarRevealingObjects ?? []).Select(static disc => new NavigationMapFogOfWarRevealingObject(disc.MapPos, disc.Radius, disc.RadiusFade))];
        // With two discs of its own, a location gets two if the default is kept for those without
        // any, and three if not. With none, it gets the default disc alone.
        if (rules.UseDefaultReveal && (!rules.UseDefaultRevealIfNoSpecific || discs.Count == 0))
            discs.Add(new(coords.NavigationMapCenterPosition.AsVector2(), rules.DefaultRevealRadius, rules.DefaultRevealRadiusFade));
        return discs;
    }

    /// <summary>
    /// A location without a controller can be passed over: once it gets one, the first drawing
    /// covers all cells seen until then.
    /// </summary>
    private void HandleFogOfWarRevealed(GlobalMapLocationDescription location, AxialCoord cell) =>
        _locationBitmapControllers.GetValueOrDefault(location)?.ProcessFogOfWarRevealed(cell);
}
