using System.Numerics;
using Murvel.Model.Company;
using Murvel.Shared.Network.Clans;
using Murvel.Shared.Network.Clans.PvP;
using Murvel.Shared.Serialization;
using Wire = Murvel.Shared.Network.Clans.Building;

namespace Murvel.Model.Tests.Company;

public sealed class AssaultRulesTests
{
    private const double Start = 1_000_000;

    private readonly ClanGrounds _grounds = new();
    private readonly MockAssaultData _raid;

    public AssaultRulesTests()
    {
        var hall = new MockBuildingData { Index = "7", Id = "hall_2", X = 8, Y = 9 };
        hall.DefenceSlots["a"] = new MockDefenceSlotData { Id = "a", Character = Defender("guard", food: 10) };
        hall.DefenceSlots["b"] = new MockDefenceSlotData { Id = "b", Character = Defender("starved", food: 0) };
        var state = new MockBuilderData { LocationSeed = 5 };
        state.Buildings["7"] = hall;
        state.Buildings["8"] = new MockBuildingData { Index = "8", Id = "hut" };
        var rules = At(Start);
        _raid = rules.Create("r", 0, isRevenge: false, new MockClanInfoData(new ClanInfoData()), rules.CopyBase(state, new Random(1)), ["ann", "bob", "guard"]);
        Assert.Equal("guard", hall.DefenceSlots["a"].Character.MemberUid);
    }

    private MockCharacterData Guard => _raid.Location!.Buildings["7"].DefenceSlots["a"].Character;

    [Fact]
    public void TheCopyHasOnlyFedDefendersUnderUidsOfTheirOwn()
    {
        Assert.Equal(("guard's name", true), (Guard.Name, Guard.MemberUid != "guard"));
        Assert.True(string.IsNullOrEmpty(_raid.Location!.Buildings["7"].DefenceSlots["b"].Character.MemberUid));
        Assert.Equal(5, _raid.Location.LocationSeed);
    }

    [Fact]
    public void MembersEnterOneAtATimeAndEachOnce()
    {
        Assert.Equal(CheckEnterAssaultState.NewMember, At(Start).Enter(_raid, "late"));
        Assert.Equal(CheckEnterAssaultState.Ok, At(Start).Enter(_raid, "ann"));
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
            Damage = 30, X = float.NaN, Equip = [new("13", Item(ClanGrounds.Axe, 0.25)), new("14", Item(ClanGrounds.Axe, 1))],
        });
        Assert.True(At(Start + 60).Merge(_raid, report, "ann", "Ann"));
        Assert.Equal((30, Vector3.Zero, 0.25, 1), (Guard.Damage, Guard.Position, Guard.Equip["13"].Durability, Guard.Equip.Count));
        Assert.Equal((5, false), (_raid.GrantedGoldReward, _raid.IsAttackInProgress));

        // The same safe again, a fresh axe, and less damage than before.
        At(Start + 70).Enter(_raid, "bob");
        report = Report("7", new Wire.CharacterData { IsKilled = true, Damage = -5, X = 1e9f, Equip = [new("13", Item(ClanGrounds.Axe, 1))] });
        Assert.True(At(Start + 80).Merge(_raid, report, "bob", "Bob"));
        Assert.Equal((true, 30, 0.25, 5), (Guard.IsDead, Guard.Damage, Guard.Equip["13"].Durability, _raid.GrantedGoldReward));
        Assert.InRange(Guard.Position.X, 1, 200);

        Assert.Equal(5, At(Start + 90).End(_raid).StolenResources["1"]);
    }

    [Fact]
    public void OnlyWhoeverHasEnteredReportsAndOnlyOnce()
    {
        var report = Report(null, new Wire.CharacterData { IsKilled = true });
        Assert.False(At(Start).Merge(_raid, report, "ann", "Ann"));
        At(Start).Enter(_raid, "ann");
        Assert.False(At(Start + 86_401).Merge(_raid, report, "ann", "Ann"));
        Assert.True(At(Start + 5000).Merge(_raid, report, "ann", "Ann"));
        Assert.False(At(Start + 5001).Merge(_raid, report, "ann", "Ann"));
    }

    [Fact]
    public void TheStateSurvivesItsFile()
    {
        At(Start).Enter(_raid, "ann");
        At(Start).Merge(_raid, Report("7", new Wire.CharacterData { Damage = 3 }), "ann", "Ann");
        // What is null isn't written, and is read as an empty text.
        var text = Write(Read(Write(_raid)));

        Assert.Equal(text, Write(Read(text)));
        Assert.Equal((3, "ann"), (Read(text).Location!.Buildings["7"].DefenceSlots["a"].Character.Damage, Read(text).EnteredAttackers.Single()));
        Assert.Throws<KeyNotFoundException>(() => new MockAssaultData(new RawNode { ["id"] = "r" }));
        Assert.Equal(ClanPvPMatchmakingState.Ok, new MockClanPvPData([]).ToData().PvPMatchmakingState);
    }

    private static string Write(MockAssaultData raid) => JSONUtil.ToJsonText(raid.ToJson(), minify: true);

    private static MockAssaultData Read(string text) => new(JSONUtil.ReadJsonUnwrap(text));

    private static MockCharacterData Defender(string uid, int food) => new()
    {
        MemberUid = uid, Name = uid + "'s name",
        Fuel = { StackId = ClanGrounds.Meal, Amount = food, LastTs = Start, AssignTs = Start - 1 },
        Equip = { ["13"] = new MockInventoryStackData { Id = ClanGrounds.Axe, Durability = 0.5 } },
    };

    private static Wire.InventoryStackData Item(string id, double durability) => new() { Id = id, Durability = durability };

    private AssaultRules At(double now) => new(_grounds.Test.References, now);

    private ApplyAssaultChangesRequest Report(string? safe, Wire.CharacterData guard) => new()
    {
        AssaultId = "r", StolenDragboxBuildingIndex = safe, Defenders = [new(Guard.MemberUid!, guard), new("nobody", guard)], Attacker = new(),
    };
}
