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

    /// <summary>Of so many that are near as the crow flies, the one with the shortest way is chosen.</summary>
    private const int CompetitorCount = 4;

    /// <summary>Another one has to be so much nearer than what is pointed at already.</summary>
    private const float Loyalty = 0.65f;

    /// <summary>Seconds.</summary>
    private const double CreaturePatience = 8, SearchPatience = 6;

    /// <summary>Levels above the player's, and the metres worth walking to somebody weaker.</summary>
    private const int DangerousLevels = 6, DangerousDetour = 150;

    /// <summary>Metres from one exit of a place to the next.</summary>
    private const float PlaceWidth = 120;

    /// <summary>Metres within which another step of the quest may come first: nobody is led back for it.</summary>
    private const float NearStep = 8;

    /// <summary>It has to be so much nearer than the present one.</summary>
    private const float StepLoyalty = 0.4f;

    /// <summary>Seconds that the player has for it before the next one may come first.</summary>
    private const double StepPatience = 40;

    private readonly PinnedTaskTargets _targets;
    private readonly TutorialCompasHandler _compasHandler = new();
    private readonly TutorialCompasHandler _habitatCompass = new();
    private readonly List<IUseTargetController> _candidates = [];
    private readonly AiLastSelection<IUseTargetController> _nearest = new();
    private readonly AiLastSelection<IUseTargetController> _competitors = new(CompetitorCount);

    /// <summary>Each with its arrow; without arrows only the compass follows one of them.</summary>
    private readonly OrderedDictionary<IUseTargetController, TaskFollowPointer?> _followed = [];
    private IUseTargetController? _followedByCompass;
    private TaskFollowPointer? _habitatPointer;
    private PinnedTaskBehaviourDescription? _description;

    /// <summary>There is no way to what is pointed at.</summary>
    private bool _isBlocked;

    /// <summary>The player has asked for the way.</summary>
    private bool _isLineWanted;

    private double _lastTs;
    private (QuestSubjectModel? Step, double Ts) _stepTurn;
    private QuestSubjectModel? _searchedStep;
    private double _searchedSince = double.PositiveInfinity;
    private double _servedTs;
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

    /// <summary>Names the line to a player who asks for the way, as soon as it is there again.</summary>
    public void PointOutLine() => (_isLineWanted, _dirty) = (true, true);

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
        if (Pinned.CheckTrackingIsActive() && _description is not null && PinNearerStep(_description))
            return;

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

    /// <summary>Of a quest's steps that are open together, the one that is at hand comes before one that is far.</summary>
    /// <returns>Whether the pin has changed.</returns>
    private bool PinNearerStep(PinnedTaskBehaviourDescription settings)
    {
        if (Battle.IsHome || Pinned is not { IsChosen: false, Quest: { IsActive: true } quest, QuestSubject: { } pinned }
            || (_stepTurn.Step == pinned && Manager.TsNow.Now < _stepTurn.Ts + StepPatience))
            return false;

        var (best, bestWay) = (pinned, float.NaN);
        foreach (var step in quest.Subjects)
        {
            if (step == pinned || step is not { IsActive: true, IsComplete: false, Description.FailWhenComplete: false })
                continue;

            if (float.IsNaN(bestWay))
                bestWay = Math.Min(FindWayTo(pinned, settings) * StepLoyalty, NearStep);
            if (FindWayTo(step, settings) is var way && way < bestWay && !Pinned.WaitsForLog(step))
                (best, bestWay) = (step, way);
        }

        if (best == pinned)
            return false;

        _stepTurn = (best, Manager.TsNow.Now);
        Pinned.Pin(quest, best);
        return true;
    }

    /// <summary>Metres to the nearest creature or thing that serves a step; without end if there is none here.</summary>
    private float FindWayTo(QuestSubjectModel step, PinnedTaskBehaviourDescription settings)
    {
        var listeners = step.Listeners with { ResourceObjectListener = null, BuildingListener = null, RouteListener = null };
        Query(listeners, settings);
        SelectNearest(settings, listeners, checksPath: true);
        return _nearest.Items.Count > 0 ? -_nearest.Max.Weight : float.PositiveInfinity;
    }

    private void Query(in PinnedTaskTrackingListeners listeners, PinnedTaskBehaviourDescription settings)
    {
        _candidates.Clear();
        _candidates.AddRange(_followed.Keys);
        _targets.Query(_candidates, listeners, settings);
    }

    private void Refresh(PinnedTaskBehaviourDescription settings)
    {
        var listeners = Pinned.GetTaskTrackingListeners();
        Query(listeners, settings);
        SelectNearest(settings, listeners, settings.CheckPathAccess && !IsPointersOnly);
        var habitat = _nearest.Items.Count == 0 && listeners.CharacterListener is { } hunter
            ? Battle.Location.Live?.FindSpawnPlace(PlayerModel.Position, hunter.CheckRelationTo, Habitat)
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
        if (_isLineWanted && (_followedByCompass is not null || habitat is not null))
            Notify("ui_quest_book_follow".ToLocalized(), BattleUiNotifyHudType.Info);
        _isLineWanted = false;
    }

    /// <summary>Once for each step, and not to somebody who has just arrived: the population needs a moment to show.</summary>
    private void TellOfSearch(bool isSearching)
    {
        var now = Manager.TsNow.Now;
        if (!isSearching)
            _searchedSince = double.PositiveInfinity;
        else if (double.IsPositiveInfinity(_searchedSince))
            _searchedSince = now;
        if (now <= _searchedSince + SearchPatience || _searchedStep == Pinned.QuestSubject || Player.IsCombatState())
            return;

        _searchedStep = Pinned.QuestSubject;
        Notify("pinned_task_search".ToLocalized());
    }

    private void ShowHabitat(Vector3? place, PinnedTaskBehaviourDescription settings)
    {
        TellOfSearch(isSearching: place is not null);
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
        _competitors.Clear();
        foreach (var target in _candidates)
        {
            // What is far doesn't need the long questions.
            var weight = -WeighDistance(target, Vector3.Distance(PlayerModel.Position, target.GetOrigin().Position));
            if (_competitors.Takes(weight) && IsWanted(target, listeners, settings) && !Contains(_competitors, target))
                _competitors.Add(target, weight);
        }

        foreach (var (target, weight) in _competitors.Items)
        {
            if (!checksPath)
                _nearest.Add(target, weight);
            else if (_targets.MeasureWay(target) is { } way)
                _nearest.Add(target, -WeighDistance(target, way));
            else if (IsKept(target))
                _nearest.Add(target, weight); // A creature strays off the ground for a moment.
        }

        if (!checksPath || _nearest.Items.Count > 0 || _competitors.Items.Count < CompetitorCount)
            return;

        // All of them are shut in: any other will do.
        foreach (var target in _candidates)
        {
            var weight = -Vector3.Distance(PlayerModel.Position, target.GetOrigin().Position);
            if (_nearest.Takes(weight) && _targets.Serves(target, listeners, settings) && !IsSelected(target) && _targets.MeasureWay(target) is not null)
                _nearest.Add(target, weight);
        }
    }

    /// <summary>A creature that shakes off a die, or goes home, can't be caught for a moment. The line waits for it.</summary>
    private bool IsWanted(IUseTargetController target, in PinnedTaskTrackingListeners listeners, PinnedTaskBehaviourDescription settings)
    {
        var serves = _targets.Serves(target, listeners, settings);
        if (!IsKept(target))
            return serves;

        if (serves)
            _servedTs = Manager.TsNow.Now;
        return serves || (Manager.TsNow.Now < _servedTs + CreaturePatience && target.IsPresent()
            && target is GameCharacterController { Model: { IsDead: false, IsPet: false } });
    }

    /// <summary>
    /// Of two that are about as far, the line would change from one to the other and back; nobody is led to their doom, nor on foot
    /// through places that a teleport skips.
    /// </summary>
    private float WeighDistance(IUseTargetController target, float metres)
    {
        if (target is GameCharacterController { Model: var creature } && creature.Level > PlayerModel.Level + DangerousLevels)
            metres += DangerousDetour;
        else if (target is LocationRouteDecorController)
            metres += PlaceWidth * Pinned.CountSparedPlaces();
        return IsKept(target) ? metres * Loyalty : metres;
    }

    private bool IsKept(IUseTargetController target) => !_isBlocked && _followed.ContainsKey(target);

    private bool IsSelected(IUseTargetController target) => Contains(_nearest, target);

    private static bool Contains(AiLastSelection<IUseTargetController> selection, IUseTargetController target)
    {
        foreach (var item in selection.Items)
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
