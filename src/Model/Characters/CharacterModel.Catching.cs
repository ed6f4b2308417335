/*
 * Throws whatever the catch ball cell holds at the moment, provided that its weapon description
 * carries a catch ball attack. The throw joins the same action queue as other attacks.
 */
using Murvel.Model.Items;
using Murvel.Model.Pets;

namespace Murvel.Model.Characters;

/// <content>Throwing a catch ball.</content>
public sealed partial class CharacterModel
{
    /// <summary>Null without a ball in the equipment.</summary>
    public CatchBallThrowAction? ThrowCatchBallTargetAction(CharacterModel? target)
    {
        // The turn happens before the check, so the character faces the target even when nothing
        // is thrown.
        SetDirectionTo(target);
        if (EquipCells.CatchBallCell?.Stack?.GetDescription() is not
            { WeaponDescription: { AttackActionDescription: CatchBallWeaponAttackActionDescription attack } weapon } ball)
            return null;

        _world.Player.Replay.AssaultRecorder?.WriteCharacterAttack(this, target);
        return Enqueue(new CatchBallThrowAction(this, target, ball, attack, weapon, _world));
    }
}
