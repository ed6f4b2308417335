using Murvel.Model.Core;
using Murvel.Model.Items;

namespace Murvel.Model.Characters;

/// <content>What an attack costs the attacker.</content>
public partial class WeaponAttackAction
{
    public event Action? OnBreakWeapon;

    /// <summary>Whether this attack broke the weapon.</summary>
    public bool WeaponBroken { get; private set; }

    protected void DecreaseDurability(bool wearsWeapon)
    {
        if (wearsWeapon && WeaponStack != null && Target?.AvatarRole?.WeaponAttackDurabilityNoLoss != true)
            DecreaseDurabilityOfWeapon(WeaponStack);
        DecreaseDurabilityOnPlayerFace();
    }

    protected void ChangeSkillPoints()
    {
        if (Attack == null)
            return;

        var points = Character.Stats.SkillPoint;
        points.SetAmount(points.Amount + Attack.SkillPointAdd - (Character.IgnoreWeaponSkillPointCost ? 0 : Attack.SkillPointCost));
    }

    /// <summary>A bow never gives its wielder away, nor does a quiet kill. Some creatures die of their own attack.</summary>
    protected void ActionsAfterWeaponAttackEnd()
    {
        if (!Weapon.IsBow && (Weapon.IsFirearm || description.IsAoe || Target is { IsDead: false }))
            Character.States.Stealth.Deactivate();
        if (!Weapon.KillAttacker)
            return;

        Character.Hit(new HitParams
        {
            Damage = Character.Stats.Health.Maximum,
            SourcePosition = Character.Position,
            WeaponDescription = Weapon,
            AttackDescription = Attack,
            HitState = HitState,
            Attacker = Character,
        });
        Character.ProcessKillBehaviour(Character);
    }

    private void DecreaseDurabilityOfWeapon(DurabilityInventoryStack stack)
    {
        if (WeaponBroken)
            return;

        // Assumed at first: a broken item that is taken away changes the weapon, which would otherwise cancel this attack.
        WeaponBroken = true;
        WeaponBroken = EquipmentWear.Wear(stack, Weapon.DurabilityPrice, Character.Equip, Character, World);
        if (WeaponBroken)
            OnBreakWeapon?.Invoke();
    }

    /// <summary>The mask that strengthens the player's pet wears with the pet's fast attacks.</summary>
    private void DecreaseDurabilityOnPlayerFace()
    {
        if (!Character.IsCurrentPet || !Character.Weapon.IsFastAttack(Attack))
            return;

        var player = World.Player.Character;
        if (player.EquipCells.FaceCell?.Stack is not DurabilityInventoryStack mask)
            return;

        mask.ChangeDurability(-1);
        if (mask is { IsBroken: true, ShouldBeRemoved: true })
            player.Equip.RemoveStack(mask);
    }
}
