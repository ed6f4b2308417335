/*
 * Lays out one item for each nexus level and moves the fill across the current item and the next.
 * Init creates the item list and must come before Show. Show fills the items, starts the scroller
 * and sets the front bars at once, while each later change of the collection restarts FillBar,
 * which raises them step by step. Both take their targets from Fills.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>All levels of the nexus along one bar. Each item holds half of the way to either neighbour.</summary>
public sealed class NexusPanelProgressBarController : ControllerBase
{
    [Authored] private NexusPanelProgressBarScroll _progressBarScroll;
    [Authored] private NexusPanelProgressBarItem _progressBarItemPrefab;
    [Authored] private SceneObject _itemsRoot;

    /// <summary>Items a second.</summary>
    [Authored] private float _fillSpeed = 1.5f;

    private InstantiableUiList<NexusPanelProgressBarItem> _progressBarItems = null!;

    public void Init(GameManager manager) => _progressBarItems = new(_progressBarItemPrefab, _itemsRoot, manager);

    /// <summary>Not for the last level, which has no next one.</summary>
    public void Show(NexusTreeModel tree, BuildingCollection? collection)
    {
        // Ends the listener and the routines of an earlier showing, so that a repeated Show does
        // not leave two of them at work on the same items.
        Hide();
        var reached = tree.CurrentLevel.Level;
        _progressBarItems.Fill(tree.Description.LevelList, (item, level) => item.Setup(tree, level));
        // Levels count from 1 and items from 0: at level 3 the current item is at index 2 and the
        // next at index 3. This relies on LevelList being in level order.
        var (current, next) = (_progressBarItems[reached - 1], _progressBarItems[reached]);
        _progressBarScroll.Show([.. _progressBarItems.Skip(reached).Where(static item => item.Level is { Special: true })], current);
        // Without a collection the fills stay as Setup left them, full for the current item and
        // empty for the next.
        if (collection is null)
            return;
        (current.FrontBarProgress, next.FrontBarProgress) = Fills(collection, tree.IsPreLastTier);
        next.SetAvailable(collection.CheckComplete() && collection.CanBeFinalized);
        ListenWhileShown(collection, nameof(collection.Changed), (BuildingCollection _) =>
        {
            // Two runs at once would raise the same bars twice as fast. The new run goes on from
            // where the bars stand.
            StopAll();
            Run(FillBar(collection, tree.IsPreLastTier, current, next));
        });
    }

    public void Hide()
    {
        EndListeningWhileShown();
        StopAll();
        _progressBarScroll.Hide();
    }

    /// <summary>The last level has no half beyond it, so its item takes the whole way once the current one is full.</summary>
    private static (float Current, float Next) Fills(BuildingCollection collection, bool isPreLast)
    {
        // A share of 0.3 gives 0.8 and 0, and 0.7 gives 1 and 0.2. Before the last level 0.7 gives
        // 1 and 0.7, so the next item jumps from 0 to 0.5 as the share reaches one half.
        var share = collection.GetPercentToComplete();
        return (Math.Min(share + 0.5f, 1), isPreLast && share >= 0.5f ? share : Math.Max(share - 0.5f, 0));
    }

    /// <summary>The pale bar runs ahead, and the bright one follows.</summary>
    private IEnumerator FillBar(BuildingCollection collection, bool isPreLast, NexusPanelProgressBarItem current, NexusPanelProgressBarItem next)
    {
        // The targets are fixed for the whole run, and each loop ends before the next begins. The
        // loops only raise: a share that has dropped leaves the bars where they are. Setup puts
        // the back bars at 0, so the first run lifts them from there.
        var (first, second) = Fills(collection, isPreLast);
        for (; current.BackBarProgress < first; current.BackBarProgress = Rise(current.BackBarProgress, first))
            yield return null;
        for (; next.BackBarProgress < second; next.BackBarProgress = Rise(next.BackBarProgress, second))
            yield return null;
        for (; current.FrontBarProgress < first; current.FrontBarProgress = Rise(current.FrontBarProgress, first))
            yield return null;
        for (; next.FrontBarProgress < second; next.FrontBarProgress = Rise(next.FrontBarProgress, second))
            yield return null;
        next.SetAvailable(collection.IsFilled());
    }

    /// <summary>
    /// The cap makes the fill land exactly on the target, which ends the loop. At a speed of 1.5,
    /// half an item takes a third of a second.
    /// </summary>
    private float Rise(float fill, float target) => Math.Min(fill + Stage.Time.Delta * _fillSpeed, target);
}
