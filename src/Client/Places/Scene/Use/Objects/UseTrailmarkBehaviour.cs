/*
 * Marks the trail as used and makes its mark blink, at most once per pause.
 */
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Lays the trail again.</summary>
[TypeKey<UseBehaviorBase>("trailmark")]
public sealed class UseTrailmarkBehaviour(BattleController battle) : UseBehaviorBase(battle)
{
    /// <summary>Seconds from one use to the next.</summary>
    private const double Pause = 5;

    /// <summary>
    /// Belongs to this behaviour, not to a mark, so a use of one holds back the others that share
    /// it.
    /// </summary>
    private double _lastUseTs;

    public override bool IsSingleTap() => false;

    protected override void Action(IUseTargetController target)
    {
        // After a use at 100 the next one works from 105 on.
        if (target is not TrailmarkController { Model: { } model } trailmark || Manager.TsNow.Now - _lastUseTs < Pause)
            return;
        _lastUseTs = Manager.TsNow.Now;
        model.SetUsed();
        trailmark.Blink();
    }
}
