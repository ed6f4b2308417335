/*
 * Searches the objects in all layers of all live cells for one whose placer has the wanted id, and
 * stops at the first match.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Succeeds if something of the living population came from this item of the generator.</summary>
public sealed class BrkLocationLiveCheckGenItemIdIsActive : InstantAction
{
    public SharedString genItemId = new();

    protected override bool Try()
    {
        if (genItemId.Value is not { Length: > 0 } id)
            return false;
        if (Context.Location.Live is not { } live)
            return this.Reject($"BrkLocationLiveCheckGenItemIdIsActive: location {Context.Location.Id} is not live for this operation");
        // An object without a live placer yields null, which can't match, since an empty id was
        // turned away above.
        return live.LiveCells.LiveCellList.SelectMany(static cell => cell.LayerList).SelectMany(static layer => layer.LocationObjects)
            .Any(item => item.LocationObjectLivePlacer?.GenItemId == id);
    }
}
