/*
 * Finds the player's wheel by the id of the target's view and opens its dialog, or says why it
 * can't be used yet. A decor without a wheel only makes the player turn to it.
 */
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Model.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Steps up to a wheel of fortune, which has the id of its decor.</summary>
[TypeKey<UseBehaviorBase>("fortune_wheel")]
public sealed class UseFortuneWheelBehaviour(BattleController battle) : UseBehaviorBase<FortuneWheelObjectController>(battle)
{
    public override bool IsSingleTap() => false;

    protected override void Action(FortuneWheelObjectController target)
    {
        TurnTo(target);
        if (Player.FortuneWheels.GetModel(target.View.Id) is not { } wheel)
            return;
        // Only an outright false refuses: without a requirement this compares null with false, and
        // the dialog opens.
        if (wheel.Description.UseRequirement?.Check(Player, World) == false)
            Notify(wheel.Description.UseRequirementUnavailable.Or("brk2_roulette_unable_to_use").ToLocalized(), limited: true);
        else
            Dialogs.ShowFullscreenDialog(new FortuneWheelDialogContext(wheel));
    }
}
