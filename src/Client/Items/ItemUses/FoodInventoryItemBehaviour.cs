using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Shared.Factories;
using Food = Murvel.Model.Items.FoodInventoryItemBehaviourDescription;

namespace Murvel.Client.Items;

/// <summary>Eating and drinking.</summary>
[TypeKey<InventoryItemBehaviour>("food")]
public sealed class FoodInventoryItemBehaviour(GameManager manager) : InventoryItemBehaviour<Food>(manager)
{
    /// <summary>Seconds.</summary>
    private const float DefaultRegenDuration = 10;

    private static readonly PerkType[] TwinPerks =
    [
        PerkType.TwinResistance, PerkType.TwinDamageReflection, PerkType.TwinDamage, PerkType.TwinCriticalChance, PerkType.TwinEvasion,
        PerkType.TwinAttackSpeed,
    ];

    /// <summary>Asks first if the food would take the place of a better one.</summary>
    public override bool UseInteractively(ItemUse use)
    {
        var digestion = use.Character.Digestion;
        var slot = digestion.SelectSlotForFood(use.Item);
        if (slot is null || !digestion.IsSlotFoodBetter(use.Item, slot))
        {
            Eat(use, slot);
            NotifyHud(use);
            return true;
        }

        Manager.DialogsManager.Get<ConfirmFoodChangeDialog>()?.Show(use.Stack, slot, use.Character, () =>
        {
            if (!use.IsStillThere)
                return;
            Eat(use, slot);
            NotifyHud(use);
            World.WorldEventBus.SendItemUse(use.Item.Id);
        });
        return false;
    }

    public override void UseNonInteractively(ItemUse use) => Eat(use, slot: null);

    private void Eat(ItemUse use, FoodSlotModel? slot)
    {
        var (character, item) = (use.Character, use.Item);
        character.TryGetPetModel(out var pet);
        Heal(use.Stack, character, pet);
        ApplyStats(use.Stack, character);

        if (item.FoodPermanentBonusDescription is { } bonus)
        {
            Player.Cooking.FoodPermanentBonuses.OnFoodConsumed(bonus);
            Player.Cooking.FoodStatistic.OnConsumed(item.Id);
        }

        character.Digestion.OnFoodConsumed(item, slot);

        // The last of a stack makes room for its empty bottle.
        Consume(use, reason: pet?.ProtoPetDescription.Id ?? "consume");
        if (Describe(use).ResultStack is [_, ..] leftover)
            Deliver(use, World.References.InventoryStacks[leftover].CreateStack(World));
        if (character.IsPlayer)
            ApplyTwinPerkStatusEffects();
    }

    private void Heal(IInventoryStack food, CharacterModel character, PetModel? pet)
    {
        var (health, regen) = (food.GetStat(Food.HealthStat), food.GetStat(Food.HealthRegenStat));
        character.HealInstant((int)health);
        character.HealRegen((int)regen, food.GetStat(Food.HealthRegenDurationStat) is > 0 and var seconds ? seconds : DefaultRegenDuration);
        if (pet is null || (health <= 0 && regen <= 0))
            return;

        World.WorldEventBus.SendPetHealed(pet);
        Manager.SoundManager.PlaySound("sounds_character_pet_heal");
    }

    private void ApplyStats(IInventoryStack food, CharacterModel character)
    {
        character.Stats.Mosquito.Amount -= (int)food.GetStat(Food.MosquitoStat);
        if (character.IsPlayer && food.GetStat(Food.EnergyStat) is > 0 and var energy)
            Player.Energy.Amount = Math.Max(Player.Energy.Amount, Math.Min(Player.Energy.Amount + energy, Player.Energy.MaxAmount));

        if (food.GetStat(Food.AlcoholStat) is not (> 0 and var seconds))
            return;
        if (character.StatusEffects.GetByType<AlcoholStatusEffect>() is { } drunk)
            drunk.Prolong(seconds);
        else
        {
            character.StatusEffects.ApplyStatusEffect(new StatusEffectSettings
            {
                TypeDescription = World.References.BuiltinStatusEffectTypes.Alcohol, Character = character, Duration = seconds,
            });
        }
    }

    /// <summary>Some companions share the player's meal, and both grow stronger for a while.</summary>
    private void ApplyTwinPerkStatusEffects()
    {
        var (player, now) = (Player.Character, World.TsNow.Now);
        if (Player.Pets.Pets.SpawnedPet?.CharacterModel is not { } pet || player.StatsStatusEffects is not { } twin
            || now - twin.TwinPerkStatusEffectStartTs < twin.TwinPerkStatusEffectCooldown)
            return;

        var perk =
            TwinPerks.Select(type => pet.Perks.TryGetPerk(type, out var found) ? found : null).FirstOrDefault(found => found is not null);
        if (perk is not { StatusEffectType: { } effect, PerkAbilityDescription: { } ability })
            return;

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
