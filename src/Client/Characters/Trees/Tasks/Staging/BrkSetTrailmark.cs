/*
 * Treats the trail's id as its tag: with enable off it wipes the trails of that tag, otherwise it
 * updates the one found or spawns a new one.
 */
using Murvel.Client.Places;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Lays a trail from one point to another, moves it, or wipes it.</summary>
public sealed class BrkSetTrailmark : InstantAction
{
    public SharedString trailmarkId = new();
    public SharedString decorObjectId = new();
    public SharedBool enable = new();
    public SharedBool interactable = new();
    public SharedVector3 startPosition = new();
    public SharedVector3 targetPosition = new();

    protected override bool Try()
    {
        if (trailmarkId.IsEmpty())
            return false;

        var (trailmarks, tag) = (Context.BattleController.TrailmarksController, trailmarkId.Text());
        // Wiping succeeds without a check that there was a trail.
        if (!enable.Value)
        {
            trailmarks.WipeTrailmarks(tag);
            return true;
        }

        // The last argument is the opposite of interactable, hence the negation.
        var model = new TrailmarkModel(decorObjectId.Text(), startPosition.Value, targetPosition.Value, tag, !interactable.Value);
        // Reusing the view under this tag moves the trail instead of laying a second.
        if (trailmarks.GetByTrailmarkTag(tag) is { } view)
            view.Setup(model);
        else
            trailmarks.SpawnTrailmark(model);
        return true;
    }
}
