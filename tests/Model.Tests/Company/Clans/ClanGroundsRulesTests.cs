/*
 * Drives ClanGroundsRules through building, moving, upgrading, deposits, gold and defenders, using
 * the game's own content. The state lives in _grounds and _now, and the Rules property makes a new
 * rules object for each use, so whatever has to last between two calls must have been written into
 * _grounds. The constructor founds the base, which leaves just the hall standing. Bring deposits
 * ingredients, Raise pays for a tier and takes it, and OpenMine uses both to get a working mine.
 * Refusals are checked together with the state they must leave untouched.
 */
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Data;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;
using Murvel.Worlds;
using CharacterData = Murvel.Shared.Network.Clans.Building.CharacterData;

namespace Murvel.Model.Tests.Company;

/// <summary>On the grounds of the game's own content, whose grid has 48 by 48 cells with the hall in the middle.</summary>
public sealed class ClanGroundsRulesTests
{
    private const string Hall = ClanBuilderDescription.HqIndex;
    private const string Mine = "mine";
    private const double Day = 24 * 3600;

    private readonly References _references = TestContent.References;
    private readonly ClanGroundsData _grounds = new();
    /// <summary>
    /// The clock in seconds. Rules reads it anew at each use, so a test lets time pass by adding to
    /// it; a rules object kept in a variable would stay at the old time.
    /// </summary>
    private double _now = 1_800_000_000;

    /// <summary>
    /// The fixed seed gives every run the same random numbers.
    /// </summary>
    public ClanGroundsRulesTests() => Rules.Found(new Random(1));

    private ClanGroundsRules Rules => new(_references, _grounds, _now);

    /// <summary>
    /// A mine is 3 cells wide: from 45 it ends at the edge of the 48 cells, from 46 it would need a
    /// 49th. From x 19 it covers 19 to 21 and just clears the hall; from 20 it touches it. With
    /// int.MaxValue, adding the size would overflow, and that must not pass as a fit. Rotations run
    /// from 0 to 3. The refused names are a taken or empty index, a later tier, a second hall, a
    /// watchtower while the hall is still low, a chest and an unknown id.
    /// </summary>
    [Theory]
    [InlineData("a", "clan_gold_mine_0", 0, 0, 0, ResponseCode.Ok)]
    [InlineData("a", "clan_gold_mine_0", 45, 45, 3, ResponseCode.Ok)]
    [InlineData("a", "clan_gold_mine_0", 19, 22, 0, ResponseCode.Ok)]
    [InlineData("a", "clan_gold_mine_0", 20, 22, 0, ResponseCode.BuildingPositionError)]
    [InlineData("a", "clan_gold_mine_0", 46, 0, 0, ResponseCode.BuildingPositionError)]
    [InlineData("a", "clan_gold_mine_0", 0, -1, 0, ResponseCode.BuildingPositionError)]
    [InlineData("a", "clan_gold_mine_0", int.MaxValue, 0, 0, ResponseCode.BuildingPositionError)]
    [InlineData("a", "clan_gold_mine_0", 0, 0, 4, ResponseCode.BuildingPositionError)]
    [InlineData(Hall, "clan_gold_mine_0", 0, 0, 0, ResponseCode.AccessDenied)]
    [InlineData("", "clan_gold_mine_0", 0, 0, 0, ResponseCode.AccessDenied)]
    [InlineData("a", "clan_gold_mine_1", 0, 0, 0, ResponseCode.AccessDenied)]
    [InlineData("a", "clan_hq_0", 0, 0, 0, ResponseCode.AccessDenied)]
    [InlineData("a", "clan_watchtower_0", 0, 0, 0, ResponseCode.AccessDenied)]
    [InlineData("a", "mur_building_storage_chest_1", 0, 0, 0, ResponseCode.AccessDenied)]
    [InlineData("a", "nonsense", 0, 0, 0, ResponseCode.AccessDenied)]
    public void BuildingsGoOnlyWhereTheyFit(string index, string id, int x, int z, byte rotation, ResponseCode expected)
    {
        Assert.Equal(expected, Rules.Build(index, id, new BuilderGridPosition(x, z), rotation, 80));
        // The hall counts as one, so a refused building must leave the count at 1.
        Assert.Equal(expected == ResponseCode.Ok ? 2 : 1, _grounds.Buildings.Count);
    }

    [Fact]
    public void ABuildingThatMovesIsNotInItsOwnWay()
    {
        Assert.Equal(ResponseCode.Ok, Rules.Build(Mine, "clan_gold_mine_0", new BuilderGridPosition(0, 0), 0, 80));
        // At (0, 0) the mine covers cells 0 to 2 and at (1, 1) cells 1 to 3, so old and new place
        // overlap. The move works because the building's own cells do not count as taken.
        Assert.Equal(ResponseCode.Ok, Rules.Move(Mine, new BuilderGridPosition(1, 1), 0));
        // This place lies on the hall, and the refusal must leave the mine at (1, 1).
        Assert.Equal(ResponseCode.BuildingPositionError, Rules.Move(Mine, new BuilderGridPosition(23, 23), 0));
        Assert.Equal((1, 1), (_grounds.Buildings[Mine].X, _grounds.Buildings[Mine].Y));
    }

    [Fact]
    public void ATierIsPaidByItsCollectionAndNothingElse()
    {
        var price = _references.Buildings["clan_hq_0"].Collection!.Collections;
        var (first, amount) = price.First();
        Assert.Equal(ResponseCode.AccessDenied, Rules.UpgradeBuilding(Hall));

        Assert.True(Bring(Hall, (first, amount - 1)));
        // One piece is still missing, so two would be one too many, and the deposit is refused
        // rather than cut down to fit.
        Assert.False(Bring(Hall, (first, 2)));
        Assert.False(Bring(Hall, (first, 1), ("mur_tools_axe_1", 1)));
        Assert.False(Bring(Hall, (first, -5)));
        // The deposit with the axe also held the one missing piece. The unchanged amount shows
        // that a deposit is taken whole or not at all.
        Assert.Equal(amount - 1, _grounds.Buildings[Hall].Ingredients[first]);
        Assert.Equal(ResponseCode.AccessDenied, Rules.UpgradeBuilding(Hall));

        // The last piece and all the other ingredients arrive in one deposit, which completes the
        // price.
        Assert.True(Bring(Hall, [(first, 1), .. price.Skip(1).Select(item => (item.Key, item.Value))]));
        Assert.Equal(ResponseCode.Ok, Rules.UpgradeBuilding(Hall));
        Assert.Equal("clan_hq_1", _grounds.Buildings[Hall].Id);
        // The upgrade uses up what was brought, so the next tier has to be paid from nothing, and
        // the call at the end is refused.
        Assert.Empty(_grounds.Buildings[Hall].Ingredients);
        Assert.Equal("clan_safe_1", _grounds.Buildings[Hall].Modules["safe"].Id);
        Assert.Equal(ResponseCode.AccessDenied, Rules.UpgradeBuilding(Hall));
    }

    [Fact]
    public void AModuleIsNeverAheadOfItsBuilding()
    {
        Raise(Hall, 1);
        // The safe is fully paid here while the hall is at tier 1. The upgrade is refused for the
        // hall's tier alone, and the same payment still counts once the hall has been raised.
        Fill("safe");
        Assert.Equal(ResponseCode.AccessDenied, Rules.UpgradeModule(Hall, "safe"));
        Raise(Hall, 1);
        Assert.Equal(ResponseCode.Ok, Rules.UpgradeModule(Hall, "safe"));
        Assert.Equal("clan_safe_2", _grounds.Buildings[Hall].Modules["safe"].Id);

        void Fill(string slotId) => Assert.True(Rules.Deposit(
            new ModuleCollectionStashRequestData
            {
                BuildingServerInstanceId = Hall, SlotId = slotId,
                Resources = _references.BuildingModules["clan_safe_1"].Collection!.Collections.ToDictionary(),
            },
            "ann"));
    }

    /// <summary>A day's yield comes to the safe in equal shares, however often somebody looks.</summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(1, 500)]
    [InlineData(3, 500)]
    public void TheMinePaysTheSameHoweverOftenItIsAsked(int members, int looks)
    {
        string[] uids = [.. Enumerable.Range(0, members).Select(number => $"member {number}")];
        OpenMine();
        for (var i = 0; i < looks; i++)
        {
            // The steps add up to one day whatever the number of looks: 500 looks are 172.8
            // seconds apart.
            _now += Day / looks;
            Rules.WorkMine(uids);
        }

        // Sum skips nulls, so a member who may not take gold would count as zero here and show up
        // as a total that is too low.
        var taken = uids.Sum(uid => Rules.TakeGold(Hall, "safe", uid));
        // Each member may come out one coin short through rounding, but nobody may gain. The lower
        // bound also allows for safes too small for the day's yield: their storage counts once per
        // member.
        Assert.InRange(taken!.Value, Math.Min(Rules.Bonuses.MineProduction, Rules.Bonuses.HqSafeStorage * members) - members, Rules.Bonuses.MineProduction);
        Assert.Equal(0, Rules.TakeGold(Hall, "safe", uids[0]));
        // Null means that there is no gold to be taken at this place at all, unlike the 0 of a
        // safe just emptied.
        Assert.Null(Rules.TakeGold(Mine, "storage", uids[0]));
        Assert.Null(Rules.TakeGold("nowhere", "safe", uids[0]));
    }

    [Fact]
    public void NobodyCanLoseGoldByADebt()
    {
        Raise(Hall, 1);
        // The debt is written straight into the stored data. Taking gold must then give 0 and
        // leave the -30 as it was, neither paid out nor forgiven.
        _grounds.Buildings[Hall].Modules["safe"].ActiveBonus!.ByMemberValues = new() { ["ann"] = -30 };
        Assert.Equal(0, Rules.TakeGold(Hall, "safe", "ann"));
        Assert.Equal(-30, _grounds.Buildings[Hall].Modules["safe"].ActiveBonus!.ByMemberValues!["ann"]);
    }

    [Fact]
    public void DynamiteDoublesTheYieldAndCannotBeOwed()
    {
        OpenMine();
        Assert.Equal(ResponseCode.AccessDenied, Rules.BoostGoldIncome(Mine, "dynamite"));
        // Eleven sticks are more than the slot takes, and the whole deposit is refused, so the
        // single stick that follows is all the fuel there is.
        Assert.False(AddFuel(11));
        Assert.True(AddFuel(1));
        Assert.Equal(ResponseCode.Ok, Rules.BoostGoldIncome(Mine, "dynamite"));
        Assert.Equal(ResponseCode.AccessDenied, Rules.BoostGoldIncome(Mine, "dynamite"));
        Assert.Equal(0, _grounds.Buildings[Mine].Modules["dynamite"].ActiveBonus!.FuelAmount);

        _now += 7200; // An hour of it doubled.
        Rules.WorkMine(["ann"]);
        var left = _grounds.Buildings[Mine].Modules["storage"].ActiveBonus!.Amount;
        // Two hours with one of them doubled yield as much as three, hence 3 / 24 of a day. Part
        // of the gold may still lie in the mine's storage, so that is added to what the safe pays
        // out.
        Assert.Equal(Rules.Bonuses.MineProduction * 3 / 24.0, left + Rules.TakeGold(Hall, "safe", "ann")!.Value, 3);

        bool AddFuel(int amount) => Rules.Deposit(
            new FuelStashRequestData { BuildingServerInstanceId = Mine, SlotId = "dynamite", Resources = { ["mur_tools_dynamite_1"] = amount } }, "ann");
    }

    [Fact]
    public void AMemberHoldsOnePostAndTakesTheirThingsAlong()
    {
        // A watchtower is refused on a new base, so the hall has to rise before the loop builds
        // two of them.
        Raise(Hall, 2);
        foreach (var tower in (string[])["t1", "t2"])
        {
            Assert.Equal(ResponseCode.Ok, Rules.Build(tower, "clan_watchtower_0", new BuilderGridPosition(tower == "t1" ? 0 : 4, 0), 0, 80));
            Raise(tower, 1);
        }

        Assert.Equal(ResponseCode.Ok, Rules.AssignDefender("t1", "post_1", new CharacterData { MemberUid = "ann" }));
        Assert.True(Equip("t1", "ann"));
        Assert.True(Feed("mur_consumable_secondary_pie_3"));
        // These calls each break one rule: too much food, things from somebody who does not hold
        // the post, a resource that differs from the stored stack, and an amount far beyond the
        // one stack sent along.
        Assert.False(Feed("mur_consumable_secondary_pie_3", 20));
        Assert.False(Equip("t1", "bob"));
        Assert.False(Equip("t1", "ann", "x"));
        Assert.False(Equip("t1", "ann", amount: 2_000_000_000));
        // Ann has been fed and still holds the post, so Bob is turned away.
        Assert.Equal(ResponseCode.AccessDenied, Rules.AssignDefender("t1", "post_1", new CharacterData { MemberUid = "bob" }));

        Assert.Equal(ResponseCode.Ok, Rules.AssignDefender("t2", "post_1", new CharacterData { MemberUid = "ann" }));
        // The request for t2 named no equipment, so the axe can have come only from Ann's old
        // post.
        Assert.Equal("mur_tools_axe_1", _grounds.Buildings["t2"].DefenceSlots["post_1"].Character!.Equip["4"].Id);
        // Ann's move has emptied t1, and Bob, refused a moment ago, now gets it.
        Assert.Equal(ResponseCode.Ok, Rules.AssignDefender("t1", "post_1", new CharacterData { MemberUid = "bob" }));

        _now += _references.ClanPvPDescription.DefenceSlot.FuelFreeTime + 1; // Bob goes home hungry.
        Assert.Equal(ResponseCode.Ok, Rules.AssignDefender("t1", "post_1", new CharacterData { MemberUid = "eve", Name = "Eve" }));

        bool Feed(string food, int amount = 1) => Rules.Deposit(
            new DefenderFuelStashRequestData { BuildingServerInstanceId = "t1", DefenceSlotId = "post_1", Resources = { [food] = amount } }, "ann");

        // The stored stack is an axe whatever is brought, so a test can make the two disagree
        // through brought or amount.
        bool Equip(string tower, string memberUid, string brought = "mur_tools_axe_1", int amount = 1) => Rules.Deposit(
            new DefenderEquipStashRequestData
            {
                BuildingServerInstanceId = tower, DefenceSlotId = "post_1", InventoryCellId = "4", Resources = { [brought] = amount },
                StoredStacks = { new DurabilityInventoryStackData { Id = "mur_tools_axe_1", Durability = 0.5 } },
            },
            memberUid);
    }

    [Fact]
    public void AllOfItOutlivesBeingWrittenDown()
    {
        // Another test serves as the set-up here: it leaves towers, defenders and equipment
        // behind, which gives the written text some depth.
        AMemberHoldsOnePostAndTakesTheirThingsAlong();
        OpenMine();
        Rules.WorkMine(["ann"]);
        var text = Write(_grounds);
        // Comparing the texts shows that reading loses nothing that was written. A field that is
        // not written at all would be absent from both, so the next line looks for one deep value.
        Assert.Equal(text, Write(JsonToData.DeserealizeText<ClanGroundsData>(text)));
        Assert.Equal("mur_tools_axe_1", JsonToData.DeserealizeText<ClanGroundsData>(text).Buildings["t2"].DefenceSlots["post_1"].Character!.Equip["4"].Id);

        static string Write(ClanGroundsData grounds) => DataUtil.DataToJsonStr(DataToJsonGen.SerializeClanGroundsData, grounds);
    }

    /// <summary>
    /// Works on a new base as well as on one whose hall has already been raised. The cells from
    /// (10, 10) are clear of the towers and the hall in these tests.
    /// </summary>
    private void OpenMine()
    {
        if (_grounds.Buildings[Hall].Id == "clan_hq_0")
            Raise(Hall, 1);
        Assert.Equal(ResponseCode.Ok, Rules.Build(Mine, "clan_gold_mine_0", new BuilderGridPosition(10, 10), 0, 80));
        Raise(Mine, 1);
    }

    private void Raise(string index, int tiers)
    {
        // The price hangs on the current tier, so the id is read again in each round after the
        // upgrade has changed it.
        for (; tiers > 0; tiers--)
        {
            var price = _references.Buildings[_grounds.Buildings[index].Id!].Collection!.Collections;
            Assert.True(Bring(index, [.. price.Select(item => (item.Key, item.Value))]));
            Assert.Equal(ResponseCode.Ok, Rules.UpgradeBuilding(index));
        }
    }

    /// <summary>
    /// All items go into one deposit and are accepted or refused together. An id given twice throws
    /// while the dictionary is made.
    /// </summary>
    private bool Bring(string index, params (string Id, int Amount)[] items) => Rules.Deposit(
        new BuildingCollectionStashRequestData { BuildingServerInstanceId = index, Resources = items.ToDictionary(item => item.Id, item => item.Amount) }, "ann");
}
