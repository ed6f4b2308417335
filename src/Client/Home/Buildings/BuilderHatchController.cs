/*
 * Swings a hatch according to who stands in its trigger. Contacts keep the list of friendly
 * characters; OnUpdate drops the dead, calls Switch when IsOpen no longer agrees with the list,
 * and turns the hatch a step towards its target. Init must come first, and after Dispose the hatch
 * stays at the angle it has reached.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>A door or a lid that swings away from the first friend who comes, and closes behind the last.</summary>
public sealed class BuilderHatchController : ControllerBase
{
    private const string UsualSound = "brk_door_open";
    private const float FramesPerSecond = 60;

    /// <summary>
    /// In order of arrival, each at most once; the first decides which way the hatch swings.
    /// </summary>
    private readonly List<CharacterModel> _owners = [];

    [Authored] private TriggerEventManager _triggerEventManager;
    [Authored] private Transform _hatchTransform;

    /// <summary>Euler angles in degrees.</summary>
    [Authored] private Vector3 _openedFrontRotation;
    [Authored] private Vector3 _openedBackRotation;
    [Authored] private Vector3 _closedRotation;

    /// <summary>Degrees in a sixtieth of a second.</summary>
    [Authored] private float _speed = 5;
    [Authored] private string[] _doorOpenSoundIds = [];
    [Authored] private string[] _doorCloseSoundIds = [];

    private BuildingController? _controller;
    private Vector3 _rotation;
    private Vector3 _openedRotation;

    [NotAuthored]
    public bool IsOpen { get; private set; }

    public void Init(BuildingController controller)
    {
        (_controller, _rotation) = (controller, _closedRotation);
        _triggerEventManager.Init(this);
        Listen(_triggerEventManager, nameof(_triggerEventManager.OnContactsChanged), OnTriggerEvent);
    }

    public void Dispose()
    {
        EndListening();
        _triggerEventManager.Dispose();
        _controller = null;
    }

    protected override void OnUpdate()
    {
        if (_controller is null)
            return;
        // Whoever dies in the doorway no longer holds it open, even if no leaving contact is
        // reported.
        _owners.RemoveAll(static owner => owner.IsDead);
        if (IsOpen != _owners.Count > 0)
            Switch(_controller);
        var target = IsOpen ? _openedRotation : _closedRotation;
        // Scaled by the frame time, so the pace doesn't hang on the frame rate: at the default
        // speed of 5, a frame of 1/30 second allows 10 degrees.
        if (_rotation != target)
            _hatchTransform.LocalEuler = _rotation = _rotation.MoveTowards(target, _speed * Stage.Time.Delta * FramesPerSecond);
    }

    private void Switch(BuildingController controller)
    {
        IsOpen = !IsOpen;
        if (IsOpen)
        {
            // Opening happens only with somebody in the list, so the first entry exists. With the
            // hatch at the origin facing +Z and a character at Z = -2, the difference is +2 and
            // the dot product positive: he comes from behind. Exactly sideways gives 0 and counts
            // as behind too. The side is chosen once for each opening.
            var comesFromBehind = Vector3.Dot(Transform.Forward, Transform.Position - _owners[0].Position) >= 0;
            _openedRotation = comesFromBehind ? _openedFrontRotation : _openedBackRotation;
        }

        var sounds = IsOpen ? _doorOpenSoundIds : _doorCloseSoundIds;
        // A broken building, or one without a model, makes no sound, but its hatch still moves.
        if (controller.Model is { IsBroken: false })
        {
            controller.Manager.SoundManager.PlaySound(
                sounds.Length > 0 ? sounds[Stage.Random.Range(0, sounds.Length)] : UsualSound, _hatchTransform, is3D: true);
        }
    }

    private void OnTriggerEvent(TriggerEventManager trigger, TriggerEntity entity, bool entered, bool destruction)
    {
        if (entity.EntityOwner is not GameCharacterController { Model: var character })
            return;
        // Removing first serves both cases: a leaver is gone, and one who enters again isn't
        // listed twice.
        _owners.Remove(character);
        if (entered && _controller?.BattleController.Location.GetRelationTo(character).Attitude == Attitude.Friendly)
            _owners.Add(character);
    }
}
