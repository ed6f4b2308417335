/*
 * Works a trigger in the order requirement, use, reward, message. Requirement and reward are
 * looked up by the ids in the target's settings, and either may be missing.
 */
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Pulls a lever, if the player has what that takes.</summary>
[TypeKey<UseBehaviorBase>("target_trigger")]
public sealed class UseTargetTriggerBehavior(BattleController battle) : UseBehaviorBase<TargetTriggerController>(battle)
{
    public override bool IsSingleTap() => false;

    protected override void Action(TargetTriggerController target)
    {
        // A trigger that can't be used, or has no settings, is passed over in silence.
        if (target is not { CanUse: true, Settings: { } settings })
            return;

        // An id without an entry gives null, which isn't false, so the trigger then works for
        // everybody.
        if (World.References.Requirements.GetValueOrDefault(settings.ActivationRequirementId)?.Requirement.Check(Player, World) == false)
        {
            Notify(settings.ActivationFailedPhrase.ToLocalized(), limited: true);
            return;
        }

        target.Use();
        World.References.Rewards.GetValueOrDefault(settings.ActivationRewardId)?.Reward.Award(Player, World);
        Notify(settings.ActivationSuccessPhrase.ToLocalized(), BattleUiNotifyHudType.Success);
    }
}
