/*
 * Tests an offer against the player's state, such as wallets, quests, battlepass, items, vip and
 * pets. The Read methods take in ids and limits once and return a Condition that looks at the
 * world whenever it is run. A check gives null if it is met and otherwise the reason as text, so
 * checks are chained with ?? and the first unmet one is reported.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Story;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

public enum BattlepassPremiumCheck
{
    /// <summary>
    /// ReadBattlepass drops lines with this value, so CheckLine gets only the other two.
    /// </summary>
    Ignore,
    Locked,
    Unlocked,
}

/// <content>The conditions on what the player has and has done.</content>
public sealed partial class ContextOfferConditions
{
    private static Condition ReadWallet(RawNode node, References references)
    {
        var type = references.CoinTypes[node.GetString("type")];
        // Compares the total ever earned, not the present balance. The bounds stand in the same
        // node as the coin type.
        return InBounds(new(node), $"wallet {type.Id} earned", world => world.Player.PlayerTransactionsModel.GetWalletTotalEarn(type));
    }

    private static Condition ReadMastery(RawNode node, References references)
    {
        var element = references.Elements[node.GetString("element_id")];
        Bounds levels = new(node, "min_total_ability_levels", "max_total_ability_levels");
        return (_, _, world) =>
        {
            // Adds up the player's levels in the element's abilities: 2, 0 and 3 give 5. An
            // element without an entry counts as 0.
            int total = world.References.MasteringSystem.ElementAbilities.GetValueOrDefault(element)?
                .Sum(world.Player.MasteryAbilities.GetAbilityLevel) ?? 0;
            return Unless(
                levels.Contains(total),
                $"mastery ability levels {total} of {element.Id} is not in range {levels.Min}-{levels.Max}");
        };
    }

    private static Condition ReadQuests(RawNode node)
    {
        string active = node.GetId<QuestDescription>("active");
        var (subjectQuest, subject) =
            (node.GetId<QuestDescription>("active_subject_quest"), node.GetId<QuestSubjectDescription>("active_subject"));
        var (completed, collected) = (node.GetIds<QuestDescription>("completed"), node.GetIds<QuestDescription>("reward_collected"));
        return (_, _, world) =>
        {
            // An empty id turns this test off, as it does for the subject below.
            if (active.Length > 0 && !Has(active, QuestStatus.Active))
                return $"quest {active} is not active";
            if (subject.Length > 0
                && !QuestStatusRequirement.Check(subjectQuest, QuestStatus.Active, subject, QuestSubjectStatus.Active, world))
                return $"quest subject {subject} of quest {subjectQuest} is not active";
            // Find gives the first id that fails, which the message names, or null if none does;
            // an empty list therefore passes.
            if (completed.Find(id => !Has(id, QuestStatus.Complete)) is { } open)
                return $"quest {open} is not completed";
            string? uncollected = collected.Find(id => !Has(id, QuestStatus.RewardCollected));
            return Unless(uncollected is null, $"quest {uncollected} reward is not collected");

            // Asks for the quest's own status, with no subject.
            bool Has(string id, QuestStatus status) => QuestStatusRequirement.Check(id, status, "", QuestSubjectStatus.None, world);
        };
    }

    private static Condition ReadQuestPools(RawNode node)
    {
        var ids = node.GetIds<QuestPoolDescription>("retries_not_depleated");
        // One pool with retries left is enough. A pool that the player doesn't have counts as
        // such, since null is not true, and asking for it doesn't create it.
        return (_, _, world) => Unless(
            ids.Exists(id => world.Player.QuestPoolCollection.GetPool(id, createIfNotExist: false)?.IsRetriesDepleated() != true),
            $"all quest pool retries are depleated");
    }

    private static Condition ReadBattlepass(RawNode node)
    {
        var (id, levels) = (node.GetId<BattlepassDescription>("battlepass_id"), new Bounds(node.TryGetNode("battlepass_level")));
        var premium = node.TryGetNode("battlepass_prem");
        var tiers = premium.GetIntList("tiers");
        var lines = new[] { BattlepassLineDescription.Premium, BattlepassLineDescription.Elite }
            .Select(line => (Id: line, Wanted: premium.GetEnum<BattlepassPremiumCheck>($"check_{line}")))
            .Where(line => line.Wanted != BattlepassPremiumCheck.Ignore)
            .ToList();
        return (_, _, world) =>
        {
            if (!world.BattlepassSystem.Battlepasses.Battlepasses.TryGetValue(id, out var battlepass))
                return $"no active battlepass {id}";
            // Without tiers only the highest level is checked. Otherwise both ends of each listed
            // tier are: one tier from 11 to 20 with two lines to check makes four checks.
            var checkedLevels = tiers.Count == 0
                ? [battlepass.Description.Levels.Keys.Max()]
                : world.References.BattlepassStory.Tiers
                    .Where(tier => tiers.Contains(tier.Tier))
                    .SelectMany(tier => new[] { tier.MinLevel, tier.MaxLevel });
            // The level range is tested first. The line checks are evaluated lazily, so they stop
            // at the first mismatch.
            return levels.Check("battlepass level", battlepass.Level) ?? checkedLevels
                .SelectMany(level => lines.Select(line => CheckLine(battlepass, level, line.Id, line.Wanted)))
                .FirstOrDefault(reason => reason is not null);
        };
    }

    private static FormattableString? CheckLine(BattlepassModel battlepass, int level, string lineId, BattlepassPremiumCheck wanted)
    {
        // With Locked wanted, the comparison below passes only if the line is not unlocked.
        bool isUnlocked = battlepass.LevelRewards.IsLevelRewardLineUnlocked(level, lineId);
        return Unless(
            isUnlocked == (wanted == BattlepassPremiumCheck.Unlocked),
            $"Battlepass {lineId} unlocked status at level {level} is {isUnlocked}, expected {wanted}");
    }

    private static Condition ReadHealth(RawNode node)
    {
        float max = node.GetFloat("max_percent");
        return (_, _, world) =>
        {
            var health = world.Player.Character.Stats.Health;
            // This is a fraction, so max_percent must be one too: 30 of 120 is 0.25, which passes
            // a limit of 0.3 but not one of 0.2.
            float share = (float)health.Amount / health.Maximum;
            return Unless(share <= max, $"health {share} is more than {max}");
        };
    }

    private static Condition ReadStackAmount(StackCheckDescription check, RawNode offer)
    {
        var (onPlayer, atHome, inInbox) = (offer.GetBool("in_player"), offer.GetBool("in_player_home"), offer.GetBool("in_shop_inbox"));
        return (_, _, world) =>
        {
            // Count adds to this total, so the limit holds for the places together: with a maximum
            // of 5, 3 on the player pass, but 4 more at home make 7 and give the reason. A place
            // that is switched off adds 0.
            int amount = 0;
            return Count("player stacks", onPlayer ? Sum(OfferPlaces.OnPlayer(world)) : 0)
                ?? Count("player home stacks", atHome ? Sum(OfferPlaces.AtHome(world)) : 0)
                ?? Count("shop inbox items", inInbox ? check.CountInInbox(world) : 0);

            FormattableString? Count(string place, int found) => Unless(
                (amount += found) <= check.MaxAmount,
                $"{place} amount {amount} is more than {check.MaxAmount} for stacks {Join(check.StackIds)} tags {Join(check.Tags)}");
        };

        // Sums the amounts within the stacks, so one stack of 20 counts as 20.
        int Sum(IEnumerable<IInventories> places) => check.Find(places).Sum(stack => stack.GetAmount());
    }

    private static Condition ReadDigestion(bool wanted) => (_, _, world) =>
        Unless(world.Player.Character.Digestion.IsFull == wanted, $"digestion is full {!wanted} is not {wanted}");

    private static Condition ReadVip(RawNode node, References references)
    {
        var (vip, minDays, minTime) =
            (references.Vips[node.GetString("vip_id")], node.GetInt("days_without_vip"), node.GetDouble("time_since_last_ts"));
        // Null means that the node doesn't mention the status, which is different from asking for
        // false.
        bool? active = node.ContainsKey("vip_active_status") ? node.GetBool("vip_active_status") : null;
        bool? bought = node.ContainsKey("vip_bought_status") ? node.GetBool("vip_bought_status") : null;
        return (_, _, world) =>
        {
            var vips = world.Player.Vips;
            int days = vips.GetDaysWithoutVip(vip);
            bool hasEnded = vips.TryGetTimeSinceLastTs(vip, out double time);
            // A minimum of 0 or less turns its test off; a positive minTime also needs a timestamp
            // to exist. In the two status tests a null wish differs from either bool and so
            // passes, while a wish of true fails only if the vip's status is false, as true then
            // equals the negated status.
            return Unless(minDays <= 0 || days >= minDays, $"days without vip {days} is less than {minDays}")
                ?? Unless(minTime <= 0 || (hasEnded && time >= minTime), $"time since last ts {time} is less than {minTime}")
                ?? Unless(active != !vips.IsActive(vip), $"vip active status is not {active}")
                ?? Unless(bought != !vips.WasBought(vip), $"vip bought status is not {bought}");
        };
    }

    private static Condition ReadPetPocket(RawNode node, References references)
    {
        var (maxHealth, elements) = (node.GetDouble("slot_health_max_percent"), references.Elements.GetAll(node, "element_ids"));
        return (_, _, world) =>
        {
            var pets = world.Player.Pets.PetPocket.Pocket;
            // The two tests are independent: one pet may have the low health and another the
            // wanted element. A limit of 0 or an empty element list turns its test off. P2 prints
            // a fraction as a percentage, 0.5 as 50.
            return Unless(
                    maxHealth <= 0 || pets.Exists(pet => pet.CharacterModel.Stats.Health.Percent < maxHealth),
                    $"no pet in pocket slots with health < {maxHealth:P2}")
                ?? Unless(
                    elements.Count == 0 || pets.Exists(pet => pet.AvatarDescription.Element is { } element && elements.Contains(element)),
                    $"no pet in pocket slots matching elements [{Join(elements.Select(element => element.Id))}]");
        };
    }

    /// <summary>
    /// Met when nothing that matches the filter is equipped. Unlike the other conditions here, it
    /// also logs to the offer when it is met.
    /// </summary>
    private static Condition ReadAbsentEquipment(InventoryStackFilterMultiDescription filter) => (offer, _, world) =>
    {
        if (world.Player.Character.Equip.StackAmount(filter) > 0)
            return $"equipment item matching filter is equipped";
        offer.Log($"Equipment item matching filter is not equipped");
        return null;
    };

    /// <summary>
    /// A stat that the character doesn't have counts as 0 hard points. StatLevelRange must hold at
    /// least two entries, the lower bound first.
    /// </summary>
    private FormattableString? CheckStat(ContextOfferModel offer, string locationId, World world) =>
        new Bounds(StatLevelRange[0], StatLevelRange[1])
            .Check("player stat", world.Player.Character.Stats.GetHardPointStat(StatId)?.HardPoints ?? 0);
}
