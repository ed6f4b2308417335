/*
 * Applies everything that eating one item does to the character, whether player or pet. Eat drives
 * the sequence: healing, the other stats, permanent bonuses, digestion, then consuming the item
 * and delivering its leftover. Effects come from the stats of the stack being eaten, while energy
 * and the shared twin perks are reserved for the player.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Food = Murvel.Model.Items.FoodInventoryItemBehaviourDescription;

namespace Murvel.Model.Items;

/// <content>Eating and drinking.</content>
public sealed partial record ItemUse
{
    /// <summary>Seconds.</summary>
    private const float DefaultRegenDuration = 10;

    /// <summary>
    /// Order is priority: the first of these that the companion has is the one used.
    /// </summary>
    private static readonly PerkType[] TwinPerks =
    [
        PerkType.TwinResistance, PerkType.TwinDamageReflection, PerkType.TwinDamage, PerkType.TwinCriticalChance, PerkType.TwinEvasion,
        PerkType.TwinAttackSpeed,
    ];

    /// <summary>Eats one.</summary>
    /// <param name="slot">Whose food it replaces; null lets the stomach choose.</param>
    /// <returns>Whether it heals: at once, or a pet by and by.</returns>
    public bool Eat(FoodSlotModel? slot, World world)
    {
        Character.TryGetPetModel(out var pet);
        bool heals = Heal(isPet: pet is not null);
        if (pet is not null && heals)
            world.WorldEventBus.SendPetHealed(pet);
        ApplyStats(world);
        if (Item.FoodPermanentBonusDescription is { } bonus)
        {
            world.Player.Cooking.FoodPermanentBonuses.OnFoodConsumed(bonus);
            world.Player.Cooking.FoodStatistic.OnConsumed(Item.Id);
        }

        Character.Digestion.OnFoodConsumed(Item, slot);

        // The last of a stack makes room for its empty bottle.
        Consume(world, reason: pet?.ProtoPetDescription.Id ?? "consume");
        // The pattern matches only a non-empty id, so food without a leftover delivers nothing.
        if (Describe<Food>().ResultStack is [_, ..] leftover)
            Deliver(world.References.InventoryStacks[leftover].CreateStack(world), world);
        if (Character.IsPlayer)
            ApplyTwinPerkStatusEffects(world);
        return heals;
    }

    private bool Heal(bool isPet)
    {
        var (health, regen) = (Stack.GetStat(Food.HealthStat), Stack.GetStat(Food.HealthRegenStat));
        Character.HealInstant((int)health);
        // A missing or zero duration falls back to the default of 10 seconds.
        Character.HealRegen((int)regen, Stack.GetStat(Food.HealthRegenDurationStat) is > 0 and var seconds ? seconds : DefaultRegenDuration);
        // Health 0 with regeneration 50 counts as healing for a pet but not for others.
        return health > 0 || (isPet && regen > 0);
    }

    private void ApplyStats(World world)
    {
        Character.Stats.Mosquito.Amount -= (int)Stack.GetStat(Food.MosquitoStat);
        if (Character.IsPlayer && Stack.GetStat(Food.EnergyStat) is > 0 and var gain)
        {
            var energy = world.Player.Energy;
            // The gain stops at the maximum, yet energy already above it is kept: 90 + 30 of 100
            // gives 100, while 120 stays 120.
            energy.Amount = Math.Max(energy.Amount, Math.Min(energy.Amount + gain, energy.MaxAmount));
        }

        if (Stack.GetStat(Food.AlcoholStat) is not (> 0 and var seconds))
            return;
        // A running effect is lengthened instead of a second one being applied.
        if (Character.StatusEffects.GetByType<AlcoholStatusEffect>() is { } drunk)
            drunk.Prolong(seconds);
        else
        {
            Character.StatusEffects.ApplyStatusEffect(new StatusEffectSettings
            {
                TypeDescription = world.References.BuiltinStatusEffectTypes.Alcohol, Character = Character, Duration = seconds,
            });
        }
    }

    /// <summary>Some companions share the player's meal, and both grow stronger for a while.</summary>
    private static void ApplyTwinPerkStatusEffects(World world)
    {
        var (player, now) = (world.Player.Character, world.TsNow.Now);
        // With a start of 1000 and a cooldown of 60, a meal at 1050 does nothing and one at 1060
        // counts.
        if (world.Player.Pets.Pets.SpawnedPet?.CharacterModel is not { } pet || player.StatsStatusEffects is not { } twin
            || now - twin.TwinPerkStatusEffectStartTs < twin.TwinPerkStatusEffectCooldown)
            return;

        var perk =
            TwinPerks.Select(type => pet.Perks.TryGetPerk(type, out var found) ? found : null).FirstOrDefault(found => found is not null);
        if (perk is not { StatusEffectType: { } effect, PerkAbilityDescription: { } ability })
            return;

        // The cooldown starts only if the player took the effect; the pet is tried either way and
        // doesn't influence it.
        if (Apply(player))
        {
            twin.SetTwinPerkStatusEffectStartTs(now);
            twin.SetTwinPerkStatusEffectCooldown(ability.Cooldown);
        }

        Apply(pet);

        bool Apply(CharacterModel target)
        {
            if (!target.StatusEffects.CheckApplyStatusEffect(effect))
                return false;
            target.StatusEffects.ApplyStatusEffect(
                new StatusEffectSettings { TypeDescription = effect, Character = target, Duration = ability.Duration, Perk = perk });
            return true;
        }
    }
}
