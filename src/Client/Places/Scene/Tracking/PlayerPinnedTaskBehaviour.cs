using System.Numerics;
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

    private readonly PinnedTaskTargets _targets;
    private readonly TutorialCompasHandler _compasHandler = new();
    private readonly TutorialCompasHandler _habitatCompass = new();
    private readonly List<IUseTargetController> _candidates = [];
    private readonly AiLastSelection<IUseTargetController> _nearest = new();

    /// <summary>Each with its arrow; without arrows only the compass follows one of them.</summary>
    private readonly OrderedDictionary<IUseTargetController, FollowPointer?> _followed = [];
    private IUseTargetController? _followedByCompass;
    private FollowPointer? _habitatPointer;
    private PinnedTaskBehaviourDescription? _description;

    /// <summary>There is no way to what is pointed at.</summary>
    private bool _isBlocked;

    private double _lastTs;
    private float _playerPath;
    private bool _dirty;

    public PlayerPinnedTaskBehaviour(BattleController battle) : base(battle)
    {
        _targets = new PinnedTaskTargets(battle);
        Listen(Pinned, nameof(Pinned.OnPinnedTaskChanged), () => { _dirty = true; });
        Listen(PlayerModel, nameof(PlayerModel.OnChangePosition), HandlePlayerPositionChanged);
    }

    /// <summary>What is pointed at.</summary>
    public IReadOnlyList<IUseTargetController> Followed => _followed.Keys;

    /// <summary>Where a wanted creature may appear, while there is nothing else to point at.</summary>
    public Vector3? Habitat { get; private set; }

    private PinnedTaskModel Pinned => World.BattlepassSystem.PinnedTask;

    private BattlepassTaskTrackingFollowPointersController Pointers => Battle.BattleUiController.Container.TaskPointers;

    private bool IsPointersOnly => Player.Experiments.BattlePinFollowOnlyPointer;

    public bool IsFollowing(IUseTargetController target) => _followed.ContainsKey(target);

    public void EnableTracking() => (_description, _dirty) = (Player.Description.DefaultPinnedTaskBehaviour, true);

    public override void Update(double dt)
    {
        if (_description is null)
            return;

        if (!Pointers.IsVisible)
        {
            ResetTracking();
            return;
        }

        var now = Manager.TsNow.Now;
        if (!_dirty && now <= _lastTs + _description.RefreshPeriod && _playerPath <= _description.RefreshPlayerPath
            && !Pinned.CheckTrackedTaskProgressChanged())
            return;

        (_dirty, _playerPath, _lastTs) = (false, 0, now);
        if (Pinned.CheckPinnedTaskChanged())
        {
            ResetTracking();
            Pinned.SetTracking();
            _description = Pinned.GetCurrentTrackedTaskCustomPinnedTaskBehaviour() ?? Player.Description.DefaultPinnedTaskBehaviour;
        }

        Pinned.SetTrackedProgressSaved();
        if (Pinned.CheckTrackingIsActive() && _description is not null)
            Refresh(_description);
    }

    public override void Dispose()
    {
        ResetTracking();
        base.Dispose();
    }

    private void HandlePlayerPositionChanged(Vector3 from, Vector3 to, bool sync) => _playerPath += Vector3.Distance(from, to);

    private void ResetTracking()
    {
        if (Pinned.CheckTrackingIsActive())
            Pinned.ResetTracking();
        while (_followed.Count > 0)
            Release(_followed.Count - 1);
        if (_description is not null)
            ShowHabitat(null, _description);
    }

    private void Refresh(PinnedTaskBehaviourDescription settings)
    {
        _candidates.Clear();
        _candidates.AddRange(_followed.Keys);
        var listeners = Pinned.GetTaskTrackingListeners();
        _targets.Query(_candidates, listeners, settings);
        SelectNearest(settings, listeners, settings.CheckPathAccess && !IsPointersOnly);
        var habitat = _nearest.Items.Count == 0 && listeners.CharacterListener is { } hunter
            ? Battle.Location.Live?.FindSpawnPlace(PlayerModel.Position, hunter.CheckRelationTo)
            : null;

        // What lies behind an obstacle is better than nothing: the line ends where the obstacle is.
        _isBlocked = _nearest.Items.Count == 0 && habitat is null;
        if (_isBlocked)
            SelectNearest(settings, listeners, checksPath: false);
        for (var i = _followed.Count - 1; i >= 0; i--)
        {
            if (!IsSelected(_followed.GetAt(i).Key))
                Release(i);
        }

        _nearest.SortItems();
        foreach (var (target, _) in _nearest.Items)
        {
            if (_followedByCompass is null && settings.UseCompas && !IsPointersOnly)
                SetCompass(target, settings.CompasPriority);
            if (_followed.ContainsKey(target))
                continue;

            var pointer = _followed[target] = settings.UseFollowPointers || IsPointersOnly ? Pointers.AcquireFollowPointer(Battle) : null;
            pointer?.SetJoinedToTarget(settings.FollowPointerJoinedToTarget || IsPointersOnly);
            pointer?.Follow(target.GetOrigin(), hideIfVisible: false);
        }

        ShowHabitat(habitat, settings);
    }

    private void ShowHabitat(Vector3? place, PinnedTaskBehaviourDescription settings)
    {
        if (place == Habitat)
            return;

        Habitat = place;
        var tutorialUi = Battle.BattleUiController.Container.TutorialUi;
        tutorialUi.UnregisterCompasHandler(_habitatCompass);
        if (place is not { } target)
        {
            if (_habitatPointer is not null)
                Pointers.ReleaseFollowPointer(_habitatPointer);
            _habitatPointer = null;
            return;
        }

        if (settings.UseCompas)
        {
            (_habitatCompass.TargetPosition, _habitatCompass.Priority) = (target, settings.CompasPriority);
            tutorialUi.RegisterCompasHandler(_habitatCompass);
        }

        _habitatPointer ??= Pointers.AcquireFollowPointer(Battle);
        _habitatPointer.Follow(null, hideIfVisible: false, target);
    }

    private void SelectNearest(PinnedTaskBehaviourDescription settings, in PinnedTaskTrackingListeners listeners, bool checksPath)
    {
        _nearest.Clear();
        _nearest.SetSelectionCount(Math.Max(1, IsPointersOnly ? ExperimentPointerCount : settings.FollowPointerCount));
        foreach (var target in _candidates)
        {
            // The way there is looked for last, since that takes longest.
            var weight = -Vector3.Distance(PlayerModel.Position, target.GetOrigin().Position);
            if (_nearest.Takes(weight) && _targets.Serves(target, listeners, settings) && !IsSelected(target)
                && (!checksPath || (!_isBlocked && _followed.ContainsKey(target)) || _targets.IsReachable(target)))
                _nearest.Add(target, weight);
        }
    }

    private bool IsSelected(IUseTargetController target)
    {
        foreach (var item in _nearest.Items)
        {
            if (item.Data == target)
                return true;
        }

        return false;
    }

    private void Release(int index)
    {
        var (target, pointer) = _followed.GetAt(index);
        _followed.RemoveAt(index);
        if (pointer is not null)
            Pointers.ReleaseFollowPointer(pointer);
        if (target == _followedByCompass)
            SetCompass(null, 0);
    }

    private void SetCompass(IUseTargetController? target, int priority)
    {
        _followedByCompass = target;
        var tutorialUi = Battle.BattleUiController.Container.TutorialUi;
        (_compasHandler.Target, _compasHandler.Priority) = (target?.GetOrigin(), priority);
        if (target is null)
            tutorialUi.UnregisterCompasHandler(_compasHandler);
        else
            tutorialUi.RegisterCompasHandler(_compasHandler);
    }
}
