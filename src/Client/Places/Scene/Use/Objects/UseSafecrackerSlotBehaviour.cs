/*
 * Lets the player set down a carried safe at the safecracker's slot. World.Safecracker holds the
 * state that decides between the drop command and a spoken line.
 */
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Puts a safe down for the safecracker.</summary>
[TypeKey<UseBehaviorBase>("safecracker_slot")]
public sealed class UseSafecrackerSlotBehaviour(BattleController battle) : UseBehaviorBase(battle)
{
    private SafecrackerModel Safecracker => World.Safecracker;

    public override bool IsSingleTap() => false;

    /// <summary>
    /// An open safe blocks the use, so the lines in Action only need to cover one being cracked and
    /// one still closed.
    /// </summary>
    protected override bool Check(IUseTargetController target) => !Safecracker.IsSafeOpen;

    protected override void Action(IUseTargetController target)
    {
        var description = Safecracker.Description;
        // A safe already in place wins over a carried one. With empty hands HandledDragbox is
        // null, matches no set id, and the player says that there is no safe.
        if (Safecracker.HasSafe)
            PlayerModel.SpeechModel.Say(
                Safecracker.IsSafeCracking ? description.SafeIsOpeningPlayerSpeech : description.SafeIsClosedPlayerSpeech);
        else if (Owner.HandledDragbox?.View.Id == description.SafeDragObjectId)
            Owner.Command.DropDragbox(target, CommandLock);
        else
            PlayerModel.SpeechModel.Say(description.NoSafePlayerSpeech);
    }
}
