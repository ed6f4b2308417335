/*
 * Starts a flight on the rig found in the owner's cutscene object, at the first update rather than
 * in OnStart. Later updates only watch that rig until it stops playing, and OnEnd forgets it so
 * that the next run starts a new flight.
 */
using System.Numerics;
using Murvel.Client.Places;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Flies a cutscene object's camera to a point or a character, and back.</summary>
public sealed class BrkCutsceneCameraFly : BrkAction
{
    public SharedBrkUseTargetVariable owner = new();
    public SharedVector3 startPosition = new();
    public TargetType targetType;
    public SharedVector3 targetPosition = new();
    public SharedBrkCharacterModelVariable targetCharacter = new();
    public SharedVector3 targetOffset = new();
    public SharedFloat flyTime = new();
    public SharedFloat holdTime = new();
    public SharedFloat returnTime = new();
    public bool waitFlightEnd;

    /// <summary>
    /// Null until a flight has started; this tells the first update from later ones and keeps the
    /// flight from restarting.
    /// </summary>
    private CutsceneCameraFlightRig? _startedRig;

    public enum TargetType
    {
        Position,
        Character,
    }

    public override BehaviorStatus OnUpdate()
    {
        if (_startedRig is not null)
            return _startedRig.IsPlaying ? BehaviorStatus.Running : BehaviorStatus.Success;

        // A character is only read for that target type, and its absence then fails the task
        // instead of falling back to the point.
        var character = targetType == TargetType.Character ? targetCharacter.Unwrap : null;
        if ((owner.Unwrap as CutsceneObjectController)?.Get<CutsceneCameraFlightRig>() is not { } rig
            || (targetType == TargetType.Character && character is null))
            return BehaviorStatus.Failure;

        var (point, offset) = (targetPosition.Value, targetOffset.Value);
        rig.StartFlight(rig.WorldToFlightLocal(startPosition.Value), End(), flyTime.Value, holdTime.Value, returnTime.Value);
        // A character can move, so the rig gets the function itself and can ask again; a fixed
        // point needs no provider.
        if (character is not null)
            rig.SetEndPositionProvider(End);
        _startedRig = rig;
        return waitFlightEnd ? BehaviorStatus.Running : BehaviorStatus.Success;

        // The offset is added after the conversion, so it counts in the rig's flight space, not in
        // world axes.
        Vector3 End() => rig.WorldToFlightLocal(character?.Position ?? point) + offset;
    }

    public override void OnEnd() => _startedRig = null;
}
