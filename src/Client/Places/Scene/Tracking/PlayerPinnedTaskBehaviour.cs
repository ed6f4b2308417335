/*
 * Keeps arrows, and if wanted the compass, on the nearest targets that serve the pinned task.
 * EnableTracking starts it; from then on Update decides whether a refresh is due and Refresh does
 * the work. A refresh first selects the nearest targets through PinnedTaskTargets, then releases
 * those that dropped out, then gives arrows or the compass to the new ones. _followed holds what
 * is pointed at now, while idle arrows wait in _freePointers for reuse.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Story;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Shared.Selection;

namespace Murvel.Client.Places;

/// <summary>Points the player at the nearest things that serve the pinned task.</summary>
public sealed class PlayerPinnedTaskBehaviour : PlayerBehaviour
{
    /// <summary>Of the experiment that shows arrows only.</summary>
    private const int ExperimentPointerCount = 3;

    /// <summary>How many arrows are made when there are too few.</summary>
    private const int NewPointerCount = 3;

    private readonly PinnedTaskTargets _targets;
    private readonly TutorialCompasHandler _compasHandler = new();
    private readonly List<IUseTargetController> _candidates = [];
    /// <summary>
    /// Rebuilt at each refresh; holds at most the set number of targets with the greatest weights.
    /// </summary>
    private readonly AiLastSelection<IUseTargetController> _nearest = new();

    /// <summary>Each with its arrow; without arrows only the compass follows one of them.</summary>
    private readonly OrderedDictionary<IUseTargetController, FollowPointer?> _followed = [];
    private readonly Stack<FollowPointer> _freePointers = new();
    private IUseTargetController? _followedByCompass;
    private PinnedTaskBehaviourDescription? _description;
    private double _lastTs;
    /// <summary>
    /// Distance walked since the last refresh, added up step by step: 3 out and 3 back count as 6,
    /// not 0.
    /// </summary>
    private float _playerPath;
    private bool _dirty;

    public PlayerPinnedTaskBehaviour(BattleController battle) : base(battle)
    {
        _targets = new PinnedTaskTargets(battle);
        // Only sets a flag, so several changes between two updates cost a single refresh.
        Listen(Pinned, nameof(Pinned.OnPinnedTaskChanged), () => { _dirty = true; });
        Listen(PlayerModel, nameof(PlayerModel.OnChangePosition), HandlePlayerPositionChanged);
    }

    /// <summary>What is pointed at.</summary>
    public IReadOnlyList<IUseTargetController> Followed => _followed.Keys;

    private PinnedTaskModel Pinned => World.BattlepassSystem.PinnedTask;

    private BattlepassTaskTrackingFollowPointersController Pointers => Battle.BattleUiController.Container.TaskPointers;

    private bool IsPointersOnly => Player.Experiments.BattlePinFollowOnlyPointer;

    public void EnableTracking()
    {
        (_description, _dirty) = (Player.Description.DefaultPinnedTaskBehaviour, true);
        // Makes the arrows ahead of the first refresh, which then only has to take them from the
        // stack.
        if (_description is not null && UsesPointers(_description))
            AddCreateFollowPointerViews(IsPointersOnly ? ExperimentPointerCount : _description.FollowPointerCount);
    }

    public override void Update(double dt)
    {
        if (_description is null)
            return;

        if (!Pointers.IsVisible)
        {
            // Runs at every update while the arrows are hidden; once nothing is tracked or
            // followed it has nothing left to do.
            ResetTracking();
            return;
        }

        var now = Manager.TsNow.Now;
        // Waits only if all four hold: nothing changed, the period isn't over, the player hasn't
        // walked far enough and the task made no progress. With a RefreshPeriod of 2 and a last
        // refresh at 10, an update at 12 still waits and one at 12.1 goes on.
        if (!_dirty && now <= _lastTs + _description.RefreshPeriod && _playerPath <= _description.RefreshPlayerPath
            && !Pinned.CheckTrackedTaskProgressChanged())
            return;

        Pinned.SetTrackedProgressSaved();
        if (Pinned.CheckPinnedTaskChanged())
        {
            // Comes before SetTracking, since it ends whatever tracking is active, and arrows of
            // the former task must not carry over to the new one.
            ResetTracking();
            Pinned.SetTracking();
            _description = Pinned.GetCurrentTrackedTaskCustomPinnedTaskBehaviour() ?? Player.Description.DefaultPinnedTaskBehaviour;
        }

        (_dirty, _playerPath, _lastTs) = (false, 0, now);
        if (Pinned.CheckTrackingIsActive() && _description is not null)
            Refresh(_description);
    }

    public override void Dispose()
    {
        // Puts the arrows in use back on the stack, so that the loop below removes these too.
        ResetTracking();
        while (_freePointers.TryPop(out var pointer))
            Pointers.RemoveFollowPointerView(pointer);
        base.Dispose();
    }

    private bool UsesPointers(PinnedTaskBehaviourDescription settings) => settings.UseFollowPointers || IsPointersOnly;

    private void HandlePlayerPositionChanged(Vector3 from, Vector3 to, bool sync) => _playerPath += Vector3.Distance(from, to);

    private void ResetTracking()
    {
        if (Pinned.CheckTrackingIsActive())
            Pinned.ResetTracking();
        // Release takes one entry out, so the last index is read anew each time.
        while (_followed.Count > 0)
            Release(_followed.Count - 1);
    }

    private void Refresh(PinnedTaskBehaviourDescription settings)
    {
        SelectNearest(Pinned.GetTaskTrackingListeners(), settings);
        // Goes backwards because Release shifts the entries behind the removed one. It runs before
        // anything is added, so that freed arrows and the compass can go to new targets in the
        // same refresh.
        for (var i = _followed.Count - 1; i >= 0; i--)
        {
            if (!IsSelected(_followed.GetAt(i).Key))
                Release(i);
        }

        var usesPointers = UsesPointers(settings);
        foreach (var (target, _) in _nearest.Items)
        {
            if (_followed.ContainsKey(target))
                continue;

            // The compass follows one target at a time, so it goes to the first newcomer that
            // finds it free.
            if (_followedByCompass is null && settings.UseCompas && !IsPointersOnly)
                ShowCompass(target, settings.CompasPriority);
            // Without arrows, only the compass target enters _followed; the other selected ones
            // are passed over.
            if (!usesPointers && target != _followedByCompass)
                continue;

            // The entry is made even with a null arrow, so that the next refresh knows the target
            // and Release can end its compass.
            var pointer = _followed[target] = usesPointers ? AcquireFollowPointer() : null;
            pointer?.SetJoinedToTarget(settings.FollowPointerJoinedToTarget || IsPointersOnly);
            pointer?.Follow(target.GetOrigin(), hideIfVisible: false);
        }
    }

    /// <summary>What is pointed at already needs no way any more: a creature strays off the ground for a moment.</summary>
    private void SelectNearest(in PinnedTaskTrackingListeners listeners, PinnedTaskBehaviourDescription settings)
    {
        _nearest.Clear();
        // At least one, so that a task with a FollowPointerCount of 0 can still have a target for
        // the compass.
        _nearest.SetSelectionCount(Math.Max(1, IsPointersOnly ? ExperimentPointerCount : settings.FollowPointerCount));
        // Followed targets are weighed anew from where the player is now and compete with the
        // candidates, so a nearer one can push them out.
        foreach (var target in _followed.Keys)
        {
            if (_targets.Serves(target, listeners, settings, isFollowed: true))
                _nearest.Add(target, WeightOf(target));
        }

        _candidates.Clear();
        _targets.Query(_candidates, listeners, settings);
        var checksPath = settings.CheckPathAccess && !IsPointersOnly;
        foreach (var target in _candidates)
        {
            // What is far doesn't need the long questions.
            var weight = WeightOf(target);
            // The cheap weight test comes first. Followed targets were judged above and aren't
            // asked again, and IsSelected drops a candidate that the query returned twice.
            if (_nearest.Takes(weight) && !_followed.ContainsKey(target) && !IsSelected(target)
                && _targets.Serves(target, listeners, settings, isFollowed: false) && (!checksPath || _targets.IsReachable(target)))
                _nearest.Add(target, weight);
        }
    }

    /// <summary>
    /// Negative distance, so that nearer means greater: a target at 4 weighs -4 and beats one at 9
    /// with -9.
    /// </summary>
    private float WeightOf(IUseTargetController target) => -Vector3.Distance(PlayerModel.Position, target.GetOrigin().Position);

    private bool IsSelected(IUseTargetController target)
    {
        foreach (var item in _nearest.Items)
        {
            if (item.Data == target)
                return true;
        }

        return false;
    }

    /// <summary>
    /// Removes the entry at this index, so indices behind it move down by one. Its arrow goes back
    /// to the stack, and the compass is let go if it pointed at this target.
    /// </summary>
    private void Release(int index)
    {
        var (target, pointer) = _followed.GetAt(index);
        _followed.RemoveAt(index);
        if (pointer is not null)
            ReleaseFollowPointer(pointer);
        if (target == _followedByCompass)
            DisableCompass();
    }

    private FollowPointer AcquireFollowPointer()
    {
        // An empty stack gets three new arrows, of which one is taken now and two stay for later.
        if (_freePointers.Count == 0)
            AddCreateFollowPointerViews(NewPointerCount);
        return _freePointers.Pop();
    }

    private void ReleaseFollowPointer(FollowPointer pointer)
    {
        // Stopped before it is stacked, so that an idle arrow doesn't go on following its old
        // target.
        pointer.Stop();
        _freePointers.Push(pointer);
    }

    private void AddCreateFollowPointerViews(int count)
    {
        for (var i = 0; i < count; i++)
            _freePointers.Push(Pointers.CreateFollowPointerView(Battle));
    }

    private void ShowCompass(IUseTargetController target, int priority)
    {
        _followedByCompass = target;
        (_compasHandler.Target, _compasHandler.Priority) = (target.GetOrigin(), priority);
        Battle.BattleUiController.Container.TutorialUi.RegisterCompasHandler(_compasHandler);
    }

    /// <summary>
    /// Clears the handler's target as well, so that the one reused handler keeps no hold on a
    /// released target.
    /// </summary>
    private void DisableCompass()
    {
        (_followedByCompass, _compasHandler.Target) = (null, null);
        Battle.BattleUiController.Container.TutorialUi.UnregisterCompasHandler(_compasHandler);
    }
}
