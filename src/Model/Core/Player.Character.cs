using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Model.Pets;

namespace Murvel.Model.Core;

/// <content>What happens to the player through the character: kills, death and healing.</content>
public sealed partial class Player
{
    public CharacterModel Character { get; }

    /// <summary>Takes durability off a worn item, but never below a floor. Both are shares of its maximum.</summary>
    public static void BreakCellStack(IInventoryCell cell, float durabilityPenalty, float minDurability)
    {
        if (cell.Stack is not DurabilityInventoryStack stack)
            return;

        var loss = (int)MathF.Round(stack.MaxDurability * durabilityPenalty);
        if (loss == 0 && stack.MaxDurability == 1)
            loss = 1;
        var floor = (int)MathF.Round(stack.MaxDurability * minDurability);
        stack.ChangeDurability(-Math.Min(loss, Math.Max(0, stack.Durability - floor)));
        if (stack is { IsBroken: true, ShouldBeRemoved: true } && cell.Stack == stack)
            cell.Remove();
    }

    /// <summary>Gives the player and the pets the experience for a creature that was defeated or caught.</summary>
    public void ApplyExpGain(
        AvatarDescription sourceAvatar, AvatarRoleDescription? sourceAvatarRole, int sourceRank, int sourceLevel, string analyticsPlace)
    {
        var exp = sourceAvatar.GetExpGainAmount(sourceRank);
        if (exp < 1)
            return;

        var sourceModifier = BattleSystemFormulas.CalculateExpModifier(Level, sourceLevel, sourceAvatarRole);
        if (!Character.IsDead)
            AddExp(exp, analyticsPlace, sourceAvatar.Id, sourceModifier);
        if (Pets.Pets.Description.PlayerExperienceSharingEnabled)
            Pets.Pets.GainExperience((int)MathF.Round(sourceModifier * exp));
    }

    public void ReviveCharacter()
    {
        IsRevived = true;
        Character.Revive();
        Character.TsCreate = _world.TsNow.Now;
        ApplyDeathPenalty();
        _world.GlobalMapMovement.SetLocationToHomeFromReviveCharacter();
    }

    public void ApplyDeathPenalty()
    {
        var health = Character.Stats.Health;
        health.Set((int)(health.Maximum - (GenerateAmount("brk2_health_death_penalty") * health.Maximum)));
        var durabilityPenalty = GetDurabilityDeathPenalty();
        var minDurability = GenerateAmount("brk2_min_durability_after_death_penalty");
        foreach (var cell in Character.Equip.Cells)
            BreakCellStack(cell, durabilityPenalty, minDurability);
        foreach (var cell in Character.Inventories.Cells)
            BreakCellStack(cell, durabilityPenalty, minDurability);
    }

    /// <summary>The share of its durability that each piece of gear loses when the player is struck down.</summary>
    public float GetDurabilityDeathPenalty() =>
        Math.Max(0, GenerateAmount("brk2_durability_death_penalty") - Character.Stats.DeathPenaltyReduction.Amount);

    /// <summary>Heals what the nexus and the VIP would have healed in so many seconds away.</summary>
    public void RegenHealPlayerCharacter(double dt)
    {
        var perSecond = Math.Max(0, Vips.Bonuses.GetPlayerHealthRegenerationSpeed());
        if (_world.GlobalMapMovement.IsOnHomeLocation && _world.NexusTree.HealPersist is { Period: > 0 } heal)
            perSecond += heal.Value / heal.Period;
        if (perSecond * dt >= 1)
            Character.Stats.Health.Heal((int)(perSecond * dt));
    }

    private float GenerateAmount(string amountId) => (float)_world.References.Amounts[amountId].Amount.Generate(this, _world);

    private void ReduceMosquitoes()
    {
        var (mosquito, reduction) = (Character.Stats.Mosquito, Character.Stats.MosquitoReduction.Amount);
        if (mosquito.Amount > 0 && reduction > 0)
            mosquito.Amount = (int)Math.Max(0, mosquito.Amount - reduction);
    }
}
