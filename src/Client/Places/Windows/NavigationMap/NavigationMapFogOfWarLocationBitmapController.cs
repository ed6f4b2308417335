using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <summary>Draws the cells of one location that the player has seen: all of them at first, then those that are new.</summary>
public sealed class NavigationMapFogOfWarLocationBitmapController(GlobalMapLocationDescription location, NavigationMapFogOfWar fog)
{
    /// <summary>Beyond so many waiting cells, all of the location's are drawn anew instead.</summary>
    private const int MostQueuedCells = 300;

    private readonly List<Vector3> _addedRevealQueue = new(MostQueuedCells);
    private bool _renderedInitial;

    /// <returns>Whether it has drawn anything.</returns>
    public bool ProcessRevealedCellsToMask(NavigationMapFogOfWarMask mask)
    {
        if (!_renderedInitial)
        {
            fog.ForEachRevealedAllInLocationSpace(location, place => RenderToMask(mask, place));
            return _renderedInitial = true;
        }

        if (_addedRevealQueue.Count == 0)
            return false;
        _addedRevealQueue.ForEach(place => RenderToMask(mask, place));
        _addedRevealQueue.Clear();
        return true;
    }

    /// <summary>The player has just seen it.</summary>
    public void ProcessFogOfWarRevealed(AxialCoord cell)
    {
        if (!_renderedInitial)
            return;
        if (_addedRevealQueue.Count <= MostQueuedCells)
        {
            _addedRevealQueue.Add(fog.Description.ConvertAxialToLocationPosition(cell));
            return;
        }

        _addedRevealQueue.Clear();
        _renderedInitial = false;
    }

    private void RenderToMask(NavigationMapFogOfWarMask mask, Vector3 locationPosition) => mask.AddToPixels(
        location.ToMap(locationPosition), fog.Description.LocationRevealRadius, fog.Description.LocationRevealRadiusFade);
}
