/*
 * Checks the rules for an assault on a clan's grounds: creating it, letting attackers in, merging
 * their reports and ending it. The constructor builds the defenders' state and creates _raid from
 * it; that raid holds all progress and is passed to each call. At makes a new AssaultRules for a
 * given moment, so tests choose the time freely, even going backwards. An attacker has to Enter
 * before Merge accepts a report, and an accepted report frees the place for the next one.
 */
using Murvel.Model.Company;
using Murvel.Shared.Data;
using Murvel.Shared.Network.Clans.PvP;
using Murvel.Shared.Serialization;
using ClanInfoData = Murvel.Shared.Network.Clans.ClanInfoData;
using Wire = Murvel.Shared.Network.Clans.Building;

namespace Murvel.Model.Tests.Company;

public sealed class AssaultRulesTests
{
    private const double Start = 1_000_000;

    private readonly ClanGrounds _grounds = new();
    private readonly ClanRaidData _raid;

    public AssaultRulesTests()
    {
        var hall = new Wire.BuildingState { Index = "7", Id = "hall_2", X = 8, Y = 9 };
        hall.DefenceSlots["a"] = new Wire.DefenceSlotData { Id = "a", Character = Defender("guard", food: 10) };
        hall.DefenceSlots["b"] = new Wire.DefenceSlotData { Id = "b", Character = Defender("starved", food: 0) };
        var state = new ClanGroundsData { LocationSeed = 5 };
        state.Buildings["7"] = hall;
        state.Buildings["8"] = new Wire.BuildingState { Index = "8", Id = "hut" };
        _raid = At(Start).Create("r", 0, isRevenge: false, new ClanInfoData(), state, ["ann", "bob", "guard"], new Random(1));
        // Create gives the defenders new uids in the raid, and this makes sure it did so on a copy
        // and left the clan's own state alone.
        Assert.Equal("guard", hall.DefenceSlots["a"].Character!.MemberUid);
    }

    /// <summary>
    /// Looked up at each use and in the raid's copy, not in the hall built by the constructor.
    /// </summary>
    private Wire.CharacterData Guard => _raid.Location.Buildings["7"].DefenceSlots["a"].Character!;

    [Fact]
    public void TheCopyHasOnlyFedDefendersUnderUidsOfTheirOwn()
    {
        Assert.Equal(("guard's name", true), (Guard.Name, Guard.MemberUid != "guard"));
        // A defender without food is left out, while the slot itself stays.
        Assert.Null(_raid.Location.Buildings["7"].DefenceSlots["b"].Character);
        Assert.Equal(5, _raid.Location.LocationSeed);
    }

    [Fact]
    public void MembersEnterOneAtATimeAndEachOnce()
    {
        Assert.Equal(CheckEnterAssaultState.NewMember, At(Start).Enter(_raid, "late"));
        Assert.Equal(CheckEnterAssaultState.Ok, At(Start).Enter(_raid, "ann"));
        // An attacker who sends no report holds the place for 600 seconds: at 599 Bob is refused,
        // at 600 he gets in. Ann's attempt is used up all the same, and after a day, 86,400
        // seconds, the assault is no longer found.
        Assert.Equal(CheckEnterAssaultState.AttackInProgress, At(Start + 599).Enter(_raid, "bob"));

        // Nobody has heard of Ann again.
        Assert.Equal(CheckEnterAssaultState.Ok, At(Start + 600).Enter(_raid, "bob"));
        Assert.Equal(CheckEnterAssaultState.AlreadyAttacked, At(Start + 2000).Enter(_raid, "ann"));
        Assert.Equal(CheckEnterAssaultState.AssaultNotFound, At(Start + 86_401).Enter(_raid, "guard"));
    }

    [Fact]
    public void AReportHurtsAndWearsOutButBringsNothing()
    {
        At(Start).Enter(_raid, "ann");
        var report = Report("7", new Wire.CharacterData
        {
            Damage = 30, X = float.NaN, Equip = { ["13"] = Item(ClanGrounds.Axe, 0.25), ["14"] = Item(ClanGrounds.Axe, 1) },
        });
        Assert.True(At(Start + 60).Merge(_raid, report, "ann", "Ann"));
        // Durability may fall from 0.5 to 0.25, but the axe in cell "14", which the guard never
        // had, is not added. A position that is not a number leaves X at 0.
        Assert.Equal((30, 0, 0.25, 1), (Guard.Damage, Guard.X, Guard.Equip["13"].Durability, Guard.Equip.Count));
        Assert.Equal((5, false), (_raid.GrantedGoldReward, _raid.IsAttackInProgress));

        // The same safe again, a fresh axe, and less damage than before.
        At(Start + 70).Enter(_raid, "bob");
        report = Report("7", new Wire.CharacterData { IsKilled = true, Damage = -5, X = 1e9f, Equip = { ["13"] = Item(ClanGrounds.Axe, 1) } });
        Assert.True(At(Start + 80).Merge(_raid, report, "bob", "Bob"));
        // Damage and wear only get worse: -5 does not heal the 30, and a durability of 1 does not
        // mend 0.25. The safe in building "7" pays its 5 gold once, and the huge X is brought into
        // the range checked below.
        Assert.Equal((true, 30, 0.25, 5), (Guard.IsKilled, Guard.Damage, Guard.Equip["13"].Durability, _raid.GrantedGoldReward));
        Assert.InRange(Guard.X, 1, 200);

        Assert.Equal([new("1", 5)], At(Start + 90).End(_raid).StolenResources!);
    }

    [Fact]
    public void OnlyWhoeverHasEnteredReportsAndOnlyOnce()
    {
        var report = Report(null, new Wire.CharacterData { IsKilled = true });
        Assert.False(At(Start).Merge(_raid, report, "ann", "Ann"));
        At(Start).Enter(_raid, "ann");
        // A report after the end is refused without using up the attacker's one report, as the
        // next call at 5000 shows. That call also succeeds long after the 600 seconds for which an
        // attacker holds the place.
        Assert.False(At(Start + 86_401).Merge(_raid, report, "ann", "Ann"));
        Assert.True(At(Start + 5000).Merge(_raid, report, "ann", "Ann"));
        Assert.False(At(Start + 5001).Merge(_raid, report, "ann", "Ann"));
    }

    [Fact]
    public void TheStateSurvivesItsFile()
    {
        At(Start).Enter(_raid, "ann");
        At(Start).Merge(_raid, Report("7", new Wire.CharacterData { Damage = 3 }), "ann", "Ann");
        var copy = DataUtil.DeepClone(DataToJsonGen.SerializeClanRaidData, _raid);

        Assert.Equal((3, "ann"), (copy.Location.Buildings["7"].DefenceSlots["a"].Character!.Damage, copy.EnteredAttackers.Single()));
        // The report carried no equipment, which leaves the axe at 0.5 instead of taking it away.
        Assert.Equal(0.5, copy.Location.Buildings["7"].DefenceSlots["a"].Character!.Equip["13"].Durability);
    }

    /// <summary>
    /// The last meal time equals Start, so none of the food has been eaten when the raid is created
    /// at that moment.
    /// </summary>
    private static Wire.CharacterData Defender(string uid, int food) => new()
    {
        MemberUid = uid, Name = uid + "'s name",
        Fuel = { StackId = ClanGrounds.Meal, Amount = food, LastTs = Start, AssignTs = Start - 1 },
        Equip = { ["13"] = new Wire.InventoryStackData { Id = ClanGrounds.Axe, Durability = 0.5 } },
    };

    private static Wire.InventoryStackData Item(string id, double durability) => new() { Id = id, Durability = durability };

    private AssaultRules At(double now) => new(_grounds.Test.References, now);

    /// <summary>
    /// Names the guard by the uid it has in the raid, and adds a defender that does not exist;
    /// merging must pass over it and still accept the rest.
    /// </summary>
    private ApplyAssaultChangesRequest Report(string? safe, Wire.CharacterData guard) => new()
    {
        AssaultId = "r", StolenDragboxBuildingIndex = safe, Defenders = [new(Guard.MemberUid!, guard), new("nobody", guard)], Attacker = new(),
    };
}
