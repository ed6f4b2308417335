using System.Numerics;

namespace Murvel.Client.Places;

/// <summary>Makes the views of trailmarks, and finds and wipes them by their tags. The location disposes those that are left.</summary>
public sealed class TrailmarksController(NewLocationController location)
{
    private readonly List<TrailmarkController> _trailmarks = [];

    public void SpawnTrailmark(TrailmarkModel model)
    {
        var decor = location.CreateLocationDecorObject(model.DecorId, model.StartPos, Quaternion.Identity);
        if (decor is not TrailmarkController view)
        {
            location.Stage.Log.Error($"The decor '{model.DecorId}' is no trailmark", location);
            return;
        }
        view.Setup(model);
        _trailmarks.Add(view);
    }

    /// <summary>The oldest with that tag.</summary>
    public TrailmarkController? GetByTrailmarkTag(string tag) => _trailmarks.Find(view => view.Model?.TrailmarkTag == tag);

    public TrailmarkController? GetByModel(TrailmarkModel model) => _trailmarks.Find(view => view.Model == model);

    public void WipeTrailmarks(string tag)
    {
        while (GetByTrailmarkTag(tag) is { } view)
        {
            _trailmarks.Remove(view);
            location.RemoveLocationDecorObject(view);
        }
    }

    public void HideTrailMarkEffects() => _trailmarks.ForEach(static view => view.HideEffects());
}
