namespace Murvel.Platform.Ui;

/// <summary>
/// Works out, once a frame, the layouts in which something changed. A change climbs as far as layouts depend on each other;
/// from there down only what is marked or got another size is arranged again.
/// </summary>
internal sealed class LayoutQueue
{
    private const int LongestRun = 100_000;

    private readonly List<Rect> _queue = [];

    /// <summary>Layouts arranged since the start.</summary>
    public long ArrangedCount { get; private set; }

    /// <summary>What the preferred size of this one rests on has changed.</summary>
    public void Mark(Rect rect)
    {
        var top = rect;
        top.Layout.Forget();
        while (top.ParentRect is { Parts.Group: not null } parent)
        {
            // The layout above passes over what floats in it.
            if (top.Parts.ArrangesSelf && LayoutGroup.IsIgnored(top))
                Queue(top);
            top = parent;
            top.Layout.Forget();
        }
        Queue(top);
    }

    public void Queue(Rect rect)
    {
        if (rect.Layout.IsQueued)
            return;
        rect.Layout.IsQueued = true;
        _queue.Add(rect);
    }

    public void Run()
    {
        // Arranging one may resize others further down, which are then added behind it.
        for (var i = 0; i < _queue.Count && i < LongestRun; i++)
        {
            var rect = _queue[i];
            rect.Layout.IsQueued = false;
            if (rect.Owner is not { IsDestroyed: false, ActiveInTree: true })
                continue;
            try
            {
                Arrange(rect);
            }
            catch (Exception error)
            {
                rect.Owner.Stage.Log.Exception(error, rect.Owner);
            }
        }
        foreach (var rect in _queue)
            rect.Layout.IsQueued = false;
        _queue.Clear();
    }

    public void Rebuild(Rect rect)
    {
        ForgetAll(rect);
        Arrange(rect);
        Run();
    }

    private static void ForgetAll(Rect rect)
    {
        rect.Layout.Forget();
        foreach (var child in rect.Owner.Children)
        {
            if (child is { ActiveSelf: true, Transform: Rect childRect })
                ForgetAll(childRect);
        }
    }

    private void Arrange(Rect rect)
    {
        var parts = rect.Parts;
        if (parts.Fitter is { Enabled: true } fitter)
            fitter.Fit(rect);
        if (!rect.Layout.IsStale && rect.Layout.ArrangedFor == rect.Size)
            return;
        if (parts.Group is { Enabled: true } group)
        {
            ArrangedCount++;
            group.ArrangeWidths();
            group.ArrangeHeights();
            foreach (var child in group.Items)
                Arrange(child);
        }
        rect.Layout.Arranged(rect.Size);
    }
}
