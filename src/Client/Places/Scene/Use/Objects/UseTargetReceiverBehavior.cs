using Murvel.Client.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Tells the player who tries a shut gate what it waits for.</summary>
[TypeKey<UseBehaviorBase>("target_receiver")]
public sealed class UseTargetReceiverBehavior(BattleController battle) : UseBehaviorBase<TargetReceiverController>(battle)
{
    public override bool IsSingleTap() => false;

    protected override void Action(TargetReceiverController target)
    {
        if (!Battle.Location.TargetTriggers.Check(target.TriggerId))
            Notify(target.CheckFailedPhrase.ToLocalized(), limited: true);
    }
}
