/*
 * Moves its object between random points around the parent's origin and turns it to the target
 * after each step. OnUpdate either continues the current move or, when its time is over, picks the
 * next point. Animation events of the character halt all of this through _attackInProgress, and so
 * does the character's death; the timer halts too, so a move later goes on where it stopped.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Lets a thing jitter around its parent while it looks at a target.</summary>
public sealed class TransformUpdater : ControllerBase
{
    /// <summary>Metres to either side, along x and z.</summary>
    [Authored] private Vector3 _offset;
    [Authored] private Transform _lookTarget;

    /// <summary>Seconds for one move.</summary>
    [Authored] private float _time = 0.01f;
    [Authored] private string _animEventEnabled = "transform_updater_enable";
    [Authored] private string _animEventDisabled = "transform_updater_disable";

    [Authored] private GameCharacterController? _character;

    private float _timer;
    private Vector3 _fromPosition;
    private Vector3 _toPosition;
    private bool _attackInProgress;

    /// <summary>
    /// The disabling name sets the flag, the enabling one clears it, and any other name leaves it
    /// as it was.
    /// </summary>
    public void OnAnimationEvent(string name) =>
        _attackInProgress = name == _animEventDisabled || (_attackInProgress && name != _animEventEnabled);

    protected override void OnStart() => Listen(
        _character, nameof(_character.OnAnimationEvent), (object? _, OnAnimationEventArgs happened) =>
            OnAnimationEvent(happened.AnimationName));

    protected override void OnUpdate()
    {
        if (_attackInProgress || _character is { Model.IsDead: true })
            return;
        _timer += Stage.Time.Delta;
        if (_timer <= _time)
        {
            // With a _time of 0.1, a _timer of 0.05 puts it halfway between the two points.
            Transform.LocalPosition = Vector3.Lerp(_fromPosition, _toPosition, _timer / _time);
        }
        else
        {
            (_timer, _fromPosition) = (0, Transform.LocalPosition);
            // The new move starts where the object now is, so it doesn't jump. Y is 0, which draws
            // the object to the parent's height whatever _offset.Y says.
            _toPosition = new Vector3(Stage.Random.Range(-_offset.X, _offset.X), 0, Stage.Random.Range(-_offset.Z, _offset.Z));
        }
        // Comes after the move, because the direction to the target depends on the new position.
        Transform.LookAt(_lookTarget.Position);
    }
}
