/*
 * Fills in the player's own state: the character with its gear, the currencies, the counters and,
 * from tier 2 on, the longer histories. Fill sets the plain values itself and leaves the rest to
 * FillCharacter, FillResources and FillHistory. Amounts that show progress are computed from the
 * level, while most others are rolled within fixed ranges. Times are set relative to Sample.Now,
 * not to the real clock, so a seed gives the same result on any day.
 */
using Murvel.Shared.Data;

namespace Murvel.Samples;

/// <summary>The player's character with its pockets, and what the player has counted and earned.</summary>
internal static class PlayerSample
{
    public static void Fill(Sample sample)
    {
        var player = sample.Player;
        player.CharacterInstanceId = sample.NextInstanceId();
        FillCharacter(sample);
        FillResources(sample);
        // Grows with the square of the level: level 2 gives 160, level 18 gives 12960 and level 80
        // gives 256000.
        player.Exp = sample.Progress.Level * sample.Progress.Level * 40;
        player.Vips["global"] = new VipData
        {
            Time = new VipTimeData { EndTs = Sample.Now + 86400, LatestEndTs = Sample.Now + 86400 },
        };
        player.DayNightTime = new DayNightTimeData { Time = sample.Between(0.0, 3600) };
        player.DailyRewards.LastRewardTs = sample.Past(1);
        player.DailyRewards.LastRewardDay = sample.Between(1, 28);
        player.DeathReasons.DeathCount = Sample.Map(["bot", "animal", "cold"], _ => 1 + sample.Progress.Level);
        player.DeathReasons.LastReason = "animal";
        player.Tutorial.HardTutorialComplete = true;
        player.Tutorial.InitialSelectedPetPreset = "preset_murvel_owl_1";
        // Each named generator gets a state of four numbers. The bounds are halved, which also
        // keeps the one that Between adds to its upper bound from overflowing.
        player.Randoms = Sample.Map(["lootboxes", "catch", "craft"], _ => new Xorshift128Data
        {
            X4 = Sample.List(4, _ => sample.Between(int.MinValue / 2, int.MaxValue / 2)),
            Gaussian = new GaussianDistributionData { Remainder1 = sample.Between(1, 999), Remainder2 = 7, Axis = 1 },
        });
        // A sample at tier 1 may have played for less than a day, which FillHistory would round
        // down to no bars at all.
        if (sample.Progress.Tier > 1)
            FillHistory(sample);
    }

    private static void FillCharacter(Sample sample)
    {
        var character = sample.Player.Character;
        character.AvatarId = "player";
        character.Name = AccountSample.Text("Zoë");
        character.TsCreate = sample.FirstLaunch;
        character.Position = sample.Place(20);
        // Health rises by 12 per level, so level 18 has 316 and level 80 has 1060.
        character.Stats = CharacterSample.Stats(sample, health: 100 + sample.Progress.Level * 12);
        character.MobLevel = sample.Progress.Level;
        character.Customization.Bodyparts = ["hair_4", "face_2"];
        character.Inventories.Add(ItemSample.Inventory(sample, "character", 10, 0.7));
        // Maps equipment slots to item ids. The cells below are built from its keys, and each key
        // is looked up again to make the item.
        var worn = new Dictionary<string, string>
        {
            ["2"] = "mur_armor_body_2_common",
            ["3"] = "mur_armor_boots_2_common",
            ["4"] = "mur_weapon_melee_sword_1_common",
        };
        character.Equip.Add(new InventoryData
        {
            Id = "character_equip",
            Cells = Sample.Map(worn.Keys, cell => new InventoryCellData { Stack = ItemSample.Equipment(sample, worn[cell]) }),
        });
        character.Digestion = new DigestionData
        {
            FoodSlots =
            {
                ["food_1"] = new FoodSlotData { StackId = "mur_consumable_primary_herb_1", StartTs = Sample.Now - 90 },
            },
        };
    }

    private static void FillResources(Sample sample)
    {
        // Rolled once and used twice, so the donut resource and the soft wallet agree. The totals
        // fit the balance too: with 1000 coins, 3000 earned less 2000 spent leaves 1000.
        var coins = sample.Between(50, 4000);
        sample.Player.Resources["donut"] = new StaticResourceData { Amount = coins };
        sample.Player.Resources["gold"] = new StaticResourceData { Amount = sample.Between(1, 900) };
        sample.Player.Resources["energy"] = new RecoveryResourceData { Ts = Sample.Now - 120, Amount = 73 };
        sample.Player.Transactions.Wallets["soft"] = new() { Balance = coins, TotalEarn = coins * 3, TotalSpend = coins * 2 };
        sample.Player.ServerWallets.Gold = sample.Between(1, 900);
    }

    private static void FillHistory(Sample sample)
    {
        var player = sample.Player;
        // One bar per day, at most 90: a week gives 7 bars, two years give 90. The cast drops a
        // part of a day.
        var days = (int)Math.Min(sample.Progress.Days, 90);
        // All four sets get the same number of bars, whatever period their id names. Sample.Now
        // falls on day 20819 since 1970, so PeriodIndex is 20454. The cast to double keeps the
        // counters whole while giving the map the value type it needs.
        player.Statistic.BarSets = Sample.Map(
            ["last_day", "last_week", "map_events_last_week", "canyon_runs_last_week"],
            id => new TimePeriodBarSetData
            {
                Bars = Sample.List(days, _ => new BarData
                {
                    Value = sample.Between(0.0, 500),
                    Counters = Sample.Map(["wood", "kills"], _ => (double)sample.Between(1, 400)),
                }),
                PeriodIndex = (int)(Sample.Now / 86400) - 365, // Long past, whatever the clock of a test says.
                PeriodRange = days * 86400,
            });
        // Three releases per tier, so tier 2 has release_2_1 to release_2_6.
        player.VersionGifts = Sample.Map(
            Enumerable.Range(1, sample.Progress.Tier * 3).Select(i => $"release_2_{i}"),
            id => new VersionGiftsData { Stat = { new VersionGiftData { Ts = sample.Past(), Items = { ["donut"] = 100 } } } });
        player.CookingData.CookingStatistic.FoodStatistic = Sample.Map(
            DesignIds.Consumables,
            _ => new FoodStatisticData { Cooked = sample.Between(1, 500), Consumed = sample.Between(1, 300) });
    }
}
