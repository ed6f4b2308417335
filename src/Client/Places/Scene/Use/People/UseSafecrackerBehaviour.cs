/*
 * Opens the safecracker's dialog when a safe is there and still shut, and otherwise has him say
 * why not. The safe itself is set down through the slot's behaviour; both read World.Safecracker.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Has a safe cracked.</summary>
[TypeKey<UseBehaviorBase>("safecracker")]
public sealed class UseSafecrackerBehaviour(BattleController battle) : UseBehaviorBase<GameCharacterController>(battle)
{
    public override bool IsSingleTap() => false;

    protected override void Action(GameCharacterController target)
    {
        var safecracker = World.Safecracker;
        if (safecracker is not { HasSafe: true, IsSafeOpen: false })
        {
            var lines = safecracker.Description;
            // Without a fit safe, HasSafe tells the two cases apart: if there is one, it must be
            // open already.
            target.Model.SpeechModel.Say(safecracker.HasSafe ? lines.SafeIsAlreadyOpenNpcSpeech : lines.NoSafeNpcSpeech);
            return;
        }

        Manager.DialogsManager.ShowFullscreenDialog(new DialogContext(SafecrackerDialog.Id));
    }
}
