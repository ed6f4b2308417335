/*
 * Fixes an end time in OnStart and compares the same clock with it on each update.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Waits for some seconds of the server's clock, or of the player's playing time.</summary>
public sealed class BrkWait : BrkAction
{
    public Timeline timeline;
    public SharedFloat waitTime = new() { Value = 1 };
    public SharedBool randomWait = new();
    public SharedFloat randomWaitMin = new() { Value = 1 };
    public SharedFloat randomWaitMax = new() { Value = 1 };

    private double _endTime;

    public enum Timeline
    {
        Realtime,
        Gameplay,
    }

    private double Now => timeline == Timeline.Gameplay ? Context.Player.PlayingTimeTs : Context.GameManager.TsNow.Now;

    /// <summary>
    /// A random span is drawn once per start, not per tick. Started at 100 with a waitTime of 1,
    /// _endTime is 101, and 101 itself still counts as waiting.
    /// </summary>
    public override void OnStart() =>
        _endTime = Now + (randomWait.Value ? Context.Random.Range(randomWaitMin.Value, randomWaitMax.Value) : waitTime.Value);

    public override BehaviorStatus OnUpdate() => Now > _endTime ? BehaviorStatus.Success : BehaviorStatus.Running;
}
