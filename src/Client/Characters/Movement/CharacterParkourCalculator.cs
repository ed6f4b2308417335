using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Places;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>
/// Carries a character through a jump or a climb. The clip sets the pace: as far as its hips have got along their recorded way, so
/// far is the character between the two points in the world, however far apart those are.
/// </summary>
public sealed class CharacterParkourCalculator
{
    private const string EndEvent = "parkourEnded";

    // Seconds by which a motion outlasts its recorded duration, so that its last frame is shown.
    private const double Overtime = 0.005;

    private readonly GameCharacterController _character;
    private readonly Subscriptions _subscriptions = new();
    private ParkourState? _state;
    private double _timePassed;

    public CharacterParkourCalculator(GameCharacterController character)
    {
        _character = character;
        _subscriptions.Add(character, nameof(character.OnAnimationEvent), OnAnimationEvent);
    }

    private Transform Root => _character.CharacterContainer.Transfrom;

    /// <summary>Starts a motion between two points of the world. One that still runs is finished first.</summary>
    public void StartAction(
        ParkourMotionView view, Vector3 start, Vector3 end, bool autoReleaseCinematicMode, bool isLookAtEnd, Action? onComplete)
    {
        Finish();
        var (model, skeleton) = (_character.Model, _character.ActiveSkeleton);
        var hips = skeleton.FirstBone("hips");
        _state = new ParkourState(view, view.RootLocal[model.Customization.Gender], start, end, hips, autoReleaseCinematicMode, onComplete);
        _timePassed = 0;
        model.States.Parkour.Activate();
        if (isLookAtEnd)
            model.SetDirectionTo(end);
        _character.Movement.SetCinematicMotionMode(false);
        skeleton.AnimatorController.LowLevel.Animate(view.AnimationView);
    }

    public void OnLateUpdate()
    {
        if (_state is not { View: var view, Motion: var motion } state)
            return;
        if (motion.Duration > 0 && _timePassed > motion.Duration + Overtime)
        {
            Finish();
            return;
        }
        var animator = _character.ActiveSkeleton.Animator;
        _timePassed += animator.Stage.Time.Delta * animator.Speed;

        var way = motion.End - motion.Start;
        var gone = Vector3.Dot(state.Hips.LocalPosition - motion.Start, way);
        var share = CharacterMath.IsZero(way) ? 0 : CharacterMath.Clamp01(gone / way.LengthSquared());
        if (view.MakeCompensationShiftingExactlyAtRootBone)
            state.Hips.LocalPosition -= motion.Start + way * share;
        else
            animator.Transform.LocalPosition = -share * (view.DynamicRootY ? way with { Y = 0 } : way);
        MoveTo(Vector3.Lerp(state.Start, state.End, share));
    }

    public void Finish()
    {
        if (_state is not { } state)
            return;
        _state = null;
        var end = state.View.MovementEndXZErrorReductionFromRaw ? state.Hips.Position - Vector3.UnitY * state.Motion.End.Y : state.End;
        _character.Model.States.Parkour.Deactivate();
        _character.ActiveSkeleton.Animator.Transform.LocalPosition = Vector3.Zero;

        // The root has caught up with the hips, which the clip must not show ahead of it for one more frame.
        _character.Animation.LowLevel.EndActionAtOnce();
        MoveTo(end);
        if (state.AutoReleaseCinematicMode)
            _character.Movement.FinishAnyUnmoveMotionMode();
        state.OnComplete?.Invoke();
    }

    public void Dispose()
    {
        _subscriptions.End();
        _state = null;
    }

    private void MoveTo(Vector3 position)
    {
        Root.Position = position;
        _character.Model.SyncPosition(position);
    }

    private void OnAnimationEvent(object? sender, OnAnimationEventArgs args)
    {
        if (args.AnimationName == EndEvent)
            Finish();
    }

    private sealed record ParkourState(
        ParkourMotionView View, ParkourMotionView.Motion Motion, Vector3 Start, Vector3 End, Transform Hips, bool AutoReleaseCinematicMode,
        Action? OnComplete);
}
