/*
 * Hands the furniture's DoAction to the owner's Interact command under CommandLock. Check refuses
 * while the interaction animation is in transition, so a use can't begin halfway through another.
 */
using Murvel.Client.Characters;
using Murvel.Client.Home;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Takes one's place on a piece of furniture, or leaves it.</summary>
[TypeKey<UseBehaviorBase>("furniture")]
public sealed class UseFurnitureBehaviour(BattleController battle) : UseBehaviorBase<FurnitureController>(battle)
{
    protected override bool Check(FurnitureController target) =>
        Owner.Animation.LowLevel.InteractionState != InteractionState.InTransition;

    protected override void Action(FurnitureController target) => Owner.Command.Interact(target, target.DoAction, CommandLock);
}
