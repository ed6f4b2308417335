/*
 * Leaves at least one entry in each of many separate features of the player's save, so that none
 * of them is empty. Fill writes them one after another, and they don't depend on each other. Times
 * are set relative to the sample's present, and amounts are fixed or drawn from small ranges. Only
 * the location passes grow with the player's tier.
 */
using Murvel.Shared.Data;

namespace Murvel.Samples;

/// <summary>The traces of what a player meets after the first days: invasions, caves, boards, traders, talks.</summary>
internal static class FeatureSample
{
    public static void Fill(Sample sample)
    {
        var player = sample.Player;
        player.AfkSimulation = new AfkSimulationData { LastUpdateTs = Sample.Now - 30, CanBeShownPeriodically = true };
        player.SpiritCave.AttemptsCount = sample.Between(1, 40);
        player.SpiritCave.Abilities["archer"] = new SpiritCaveAbilityData { Level = 2, UsesCount = 3 };
        player.Conversations.Items["mur_quest_story_t1_intro_opening"] = new ConversationData { Finished = true };
        player.DovecoteData.Messages["trader"] = new DovecoteMessageData { IsShown = true, ShowTs = sample.Past(2) };
        player.AIChatData.LastChatTs["mur_npc_odo"] = sample.Past(2);
        // 604800 seconds are seven days, so this is the number of whole weeks in Now; the cast
        // drops the begun week.
        player.LocationDifficulties.PeriodNumber = (int)(Sample.Now / 604800);
        // One entry per location, the nearest first: tier 3 gives field, forest and lake.
        player.LocationDifficulties.Passes = Sample.Map(DesignIds.Locations(sample.Progress.Tier), _ => sample.Between(1, 6));
        player.Transport["brk_riding_horse"] = new TransportData();
        player.GlobalMap.Events.EventGroups["default"] = new RegularGlobalMapEventGroupData { LastSpawnTs = sample.Past(1) };
        player.QuestPoolCollectionData.Pools["daily_board_quest_pool"] = new QuestPoolData
        {
            Slots = { ["board"] = new QuestPoolSlotData { UpdateTs = sample.Past(1), DailyQuestTakeCount = 1 } },
        };
        player.Invasion.AttemptsCount = sample.Between(1, 30);
        // The literal 1.0 makes this a fractional draw, unlike the attempts above.
        player.Invasion.CurrentFury = sample.Between(1.0, 90);
        player.Invasion.Statistics.Attackers[sample.NextInstanceId()] = new InvasionAttackerData
        {
            IsFlee = true,
            StolenStacks = { new InvasionStolenData { StackId = "mur_resourse_primary_wood_1", Amount = 12 } },
        };
        // The trader's id is both key and Id, and so is the slot's "1"; change them together. The
        // refresh lies two hours ahead, so the cached lots are still current.
        player.ServerTraders.TradersCache["gold_trader"] = new ServerTraderData
        {
            Id = "gold_trader",
            RefreshTs = Sample.Now + 7200,
            Seed = sample.Between(1, 9999),
            Slots =
            {
                ["1"] = new ServerTraderLotData
                {
                    Id = "1",
                    Amount = 3,
                    Price = { GoldAmount = 20 },
                    Reward = { StackId = "mur_egg_fire_2", ItemAmount = 1 },
                },
            },
        };
        // Of 15 cells about six are filled, with items of any kind, as no item maker is passed.
        player.PersistentInventories["shared_chest"] = new PersistentInventoriesData
        {
            Inventories = { ItemSample.Inventory(sample, "mur_inventory_loot_15", 15, 0.4) },
        };
    }
}
