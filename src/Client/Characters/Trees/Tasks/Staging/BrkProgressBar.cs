/*
 * OnStart shows the bar at the target's entry point, OnUpdate polls it, and OnEnd hides and drops
 * it.
 */
using System.Numerics;
using Murvel.Client.Places;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Shows a bar over a use target, and runs while it fills.</summary>
public sealed class BrkProgressBar : BrkAction
{
    public SharedBrkUseTargetVariable useTarget = new();
    public SharedFloat duration = new();

    /// <summary>Pixels; below the target.</summary>
    private static readonly Vector3 BarOffset = new(0, -100, 0);

    /// <summary>
    /// Null outside a run, and also during one whose target has no entry points.
    /// </summary>
    private ProgressBarSlot? _progressBar;

    public override void OnStart()
    {
        if (useTarget.Unwrap?.EntryPointContainer is not { } entries)
            return;
        _progressBar = new ProgressBarSlot(Context.BattleController, "@ChestProgressBar");
        _progressBar.Show(entries.Origin, duration.Value, offset: BarOffset);
    }

    /// <summary>
    /// No bar means OnStart found no place for it, hence failure; a bar no longer shown counts as
    /// filled.
    /// </summary>
    public override BehaviorStatus OnUpdate() =>
        _progressBar is null ? BehaviorStatus.Failure : _progressBar.IsShown ? BehaviorStatus.Running : BehaviorStatus.Success;

    /// <summary>
    /// Also hides a bar that is still filling.
    /// </summary>
    public override void OnEnd()
    {
        _progressBar?.Hide();
        _progressBar = null;
    }
}
