/*
 * Moves the player's marker over the world map and keeps its icon, countdown and road in step with
 * the movement model. Init sets up the helpers, Attach shows the marker and listens to the
 * journey, and Dispose undoes both, so Init has to run again before the next Attach. While _isMove
 * is set, OnUpdate reads the road, places the marker and refreshes the time.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>The player's marker on the world map: it stands at a place or goes along the drawn road, and tells how long still.</summary>
public sealed class GlobalMapPlayerController : ControllerBase
{
    // Units of the canvas, and seconds.
    private const float NotifyLift = 70;
    private const float NotifySize = 32;
    private const float NotifyDelay = 0.5f;
    private const float NotifySpeed = 2;

    [Authored] private SceneObject _root;
    [Authored] private Image _icon;
    [Authored] private Sprite _playerSprite;
    [Authored] private Sprite _boatSprite;
    [Authored] private Text _timeLabel;
    [Authored] private SceneObject _timerRoot;
    [Authored] private SceneObject _notifyTransform;
    [Authored] private GlobalMapPetController _petController;
    [Authored] private FollowPoint _followPoint;
    [Authored] private Button _showWalkButtonsButton;
    [Authored] private GlobalMapWalkButtonsController _walkButtons;

    private GameManager? _manager;
    private MultipartRoadController _roadController = null!;
    private bool _isMove;
    /// <summary>
    /// Whole seconds last written to _timeLabel. The time left is never below 0, so the -1 set by
    /// StartMove makes the first update write the label.
    /// </summary>
    private int _prevTs;

    private GlobalMapMovement Movement => _manager!.RunningWorld.GlobalMapMovement;

    private GlobalMapRoadModel Road => Movement.RoadModel;

    private Vector3 CurrentPoint => Movement.DistanceCalculator.GetLocationPoint(Movement.GlobalMapLocationDescription).Position;

    public void Init(GameManager manager, CameraDrag cameraDrag, Camera targetCamera, MultipartRoadController roadController)
    {
        (_manager, _roadController) = (manager, roadController);
        roadController.Init(manager);
        _followPoint.Init(targetCamera);
        _timerRoot.SetActive(false);
        _petController.Init(manager);
        _walkButtons.Init(manager, cameraDrag);
        Listen(_showWalkButtonsButton, nameof(Button.Clicked), _walkButtons.Show);
    }

    /// <summary>
    /// Needs Init first, since Movement is read through _manager. A journey may already be under
    /// way, so the road is asked here as well as awaited through MoveStarted.
    /// </summary>
    public void Attach()
    {
        SetActive(true);
        _followPoint.Follow(CurrentPoint);
        Listen(Movement, nameof(Movement.MoveStarted), StartMove);
        Listen(Road, nameof(Road.OnArrived), _roadController.Clear);
        Listen(Road, nameof(Road.OnMovementTypeChanged), OnMovementTypeChanged);
        if (Road.IsMoving())
            StartMove();
        else
            StopMove();
    }

    public void Dispose()
    {
        // _manager doubles as the sign that Init has run, so a second call, or one without Init,
        // does nothing.
        if (_manager is null)
            return;
        EndListening();
        SetActive(false);
        _petController.Dispose();
        _walkButtons.Dispose();
        _roadController.Dispose();
        _manager = null;
    }

    protected override void OnUpdate()
    {
        if (!_isMove)
            return;
        // The end of the journey is noticed here by asking the road; the OnArrived listener only
        // clears the drawn road.
        if (!Road.IsMoving())
        {
            StopMove();
            return;
        }

        // Without a position for the present part of the road the marker stays where it was, while
        // the countdown goes on.
        if (_roadController.GetPosition(Road.GetCurrentRoadPart()) is { } point)
            _followPoint.UpdatePoint(point);
        UpdateTimeLabel();
    }

    /// <summary>
    /// Showing and hiding both reset the timer and the move, so Attach chooses afresh between
    /// StartMove and StopMove.
    /// </summary>
    private void SetActive(bool value)
    {
        _root.SetActive(value);
        _timerRoot.SetActive(false);
        _isMove = false;
        _followPoint.Stop();
    }

    private void StartMove()
    {
        _roadController.Generate(Road.GetRoadParts());
        UpdateState();
        _timerRoot.SetActive(true);
        (_isMove, _prevTs) = (true, -1);
    }

    private void StopMove()
    {
        // Puts the marker on the model's location, as the last position taken from the road may
        // fall short of it.
        _followPoint.UpdatePoint(CurrentPoint);
        UpdateState();
        _timerRoot.SetActive(false);
        _isMove = false;
    }

    private void UpdateTimeLabel()
    {
        // The cast drops fractions, so 59.9 seconds left become 59, and an arrival time already
        // past gives 0.
        var left = Math.Max(0, (int)(Road.GetArrivalTs() - _manager!.TsNow.Now));
        if (left == _prevTs)
            return;
        _prevTs = left;
        _timeLabel.Value = TextHelper.ParsTimeDigits(left);
    }

    private void UpdateState()
    {
        // Without a current road part the comparison is false, and the player's own sprite is
        // used.
        _icon.Sprite = Road.GetCurrentRoadPart()?.MovementType == GlobalMapMovementType.Boat ? _boatSprite : _playerSprite;
        _showWalkButtonsButton.Owner.SetActive(Movement.IsWalking);
    }

    private void OnMovementTypeChanged(GlobalMapMovementType previous, GlobalMapMovementType current)
    {
        // Only a change from riding to walking warns about fuel, and only one from walking to
        // running refreshes the road's boost. Other pairs go straight to the icon and the button.
        if ((previous, current) == (GlobalMapMovementType.Walk, GlobalMapMovementType.Run))
            _roadController.UpdateBoostState();
        else if ((previous, current) == (GlobalMapMovementType.Ride, GlobalMapMovementType.Walk))
            ShowNoFuelNotification();
        UpdateState();
    }

    private void ShowNoFuelNotification()
    {
        // When the cache has no notice to give, the sound is left out along with the text.
        if (_manager!.CacheManager.TakeByPath<UiNotifyHudController>(UiNotifyHudController.Address, _notifyTransform) is not { } notice)
            return;
        notice.Init(_manager);
        notice.Transform.LocalPosition = Vector3.UnitY * NotifyLift;
        notice.Show("out_of_fuel".ToLocalized(), NotifySize, NotifyDelay, NotifySpeed, NotifyHudType.Bad);
        _manager.SoundManager.PlaySound(UiSounds.RideNoFuel);
    }
}
