/*
 * Runs the DoAction of an interactible decoration through the owner's Interact command; for
 * another kind of target Open does nothing.
 */
using Murvel.Client.Characters;
using Murvel.Client.Home;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Lets a decoration do what it does.</summary>
[TypeKey<UseBehaviorBase>("interact")]
public sealed class UseInteractBehaviour(BattleController battle) : UseStructureBehaviorBase(battle)
{
    protected override string Verb => "ui_hud_use";

    protected override bool TurnsToDestroyable => true;

    /// <summary>
    /// Both must hold: no interaction animation is in transition, and the target passes its own
    /// CheckUse, which base.Check asks.
    /// </summary>
    protected override bool Check(IBuildingUseTarget target) =>
        Owner.Animation.LowLevel.InteractionState != InteractionState.InTransition && base.Check(target);

    protected override void Open(IBuildingUseTarget target)
    {
        if (target is InteractibleDecorationBuildingController decoration)
            Owner.Command.Interact(target, decoration.DoAction, CommandLock);
    }
}
