/*
 * Follows goods through a raid: which building an attacker is sent to, what leaves the storage,
 * who carries it, and how the statistics keep the loss until the results are closed. Each test
 * gets a chest and a log warehouse at story level 30, and Store puts goods into them.
 * SetBuildingForSteal then assigns targets, ProcessLootStealBuilding moves the stacks, and
 * TryEndAttack settles what the player's death costs.
 */
using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Shared.Data;

namespace Murvel.Model.Tests.Places;

public class InvasionTheftTests
{
    private const string Logs = "mur_resourse_primary_wood_2";
    private const string Stone = "mur_resourse_primary_stone_2";
    /// <summary>
    /// Store puts it in the chest as an item that raiders must leave alone.
    /// </summary>
    private const string Keepsake = "mur_quest_item_bombparts_1";

    private readonly TestWorld _test = new();
    private readonly ContainerBuildingModel _chest;
    private readonly WarehouseCell _pile;

    public InvasionTheftTests()
    {
        _test.SetStoryLevel(30);
        _chest = _test.Place<ContainerBuildingModel>("mur_building_storage_chest_1");
        _pile = _test.Place<WarehouseBuildingModel>("mur_building_storage_wood_2").WarehouseInventory.FindCell(_test.Item(Logs))!;
    }

    private InvasionModel Invasion => _test.Player.Invasion;

    /// <summary>
    /// What attackers carried off and what the player's death cost are recorded apart; only the two
    /// joined give the whole loss.
    /// </summary>
    private IEnumerable<InvasionStolenData> Losses => Invasion.StatisticsModel.RegisteredAttackers.Values
        .SelectMany(attacker => attacker.StolenStacks)
        .Concat(Invasion.StatisticsModel.AdditionalStolenStacks);

    [Fact]
    public void RaidRunsFromFuryToResultAndNothingIsLostOnTheWay()
    {
        Store(logs: 7, stones: 9);
        _test.Travel("home_to_field");
        // Repeating kills until the gauge is full keeps the test free of the fury per kill, but
        // the loop would not end if a kill gave none.
        while (!Invasion.IsReadyForPreparation)
            Invasion.ProcessKilledCharacter(_test.Spawn("mur_avatar_machine_tripod"));
        _test.Travel("field_to_home");

        var attackers = _test.StartInvasionAttack();
        // A target is reserved for the attacker that gets it: two buildings serve the first two,
        // and the third gets null.
        var targets = attackers[..2].ConvertAll(attacker => Invasion.SetBuildingForSteal(attacker)!);
        Assert.Equal(2, targets.Distinct().Count());
        Assert.Null(Invasion.SetBuildingForSteal(attackers[2]));
        foreach (var (attacker, target) in attackers.Zip(targets))
            Invasion.ProcessLootStealBuilding(attacker, target, out _);
        Assert.True(Invasion.StatisticsModel.IsAllTargetStacksStolen());
        Assert.Equal(
            (7, 9), (attackers.Sum(one => one.Inventories.StackAmount(Logs)), attackers.Sum(one => one.Inventories.StackAmount(Stone))));
        Assert.Equal((0, 0, 1), (_pile.Amount, _chest.Inventories.StackAmount(Stone), _chest.Inventories.StackAmount(Keepsake)));

        // One is struck down, the others get away.
        attackers[0].Hit(new HitParams { Damage = 1_000_000 });
        // Death and removal from the location both count as gone, so the check turns true only
        // when the third attacker is accounted for.
        Invasion.AttackerDied(attackers[0]);
        Assert.False(Invasion.IsAllAttackersGone(_test.Location));
        _test.Location.RemoveLocationObject(attackers[1]);
        Assert.False(Invasion.IsAllAttackersGone(_test.Location));
        _test.Location.RemoveLocationObject(attackers[2]);
        Assert.True(Invasion.IsAllAttackersGone(_test.Location));
        Invasion.TryEndAttack(onPlayerDead: false);

        _test.Reload();
        // The loss is 7 + 9 = 16 even though one of the two carriers was killed, and it outlives a
        // save and load.
        Assert.Equal((true, 2, 16),
            (Invasion.IsInvasionResults, Invasion.StatisticsModel.GetEscapedAttackersCount(), Losses.Sum(loss => loss.Amount)));
        Invasion.TryEndInvasionResults();
        Assert.Empty(Losses);
    }

    [Fact]
    public void PlayersDeathCostsHalfOfWhatTheBandCouldCarry()
    {
        Store(logs: 7, stones: 9);
        var attackers = _test.StartInvasionAttack();
        // Lets this attacker carry 3 stacks, so the band of three can carry 3 + 1 + 1 = 5.
        Invasion.RegisterAttacker(attackers[0], 3);
        Invasion.ProcessLootStealBuilding(attackers[1], _chest, out _);
        Invasion.TryEndAttack(onPlayerDead: true);

        // Five stacks could be carried: half are two, and one was gone already.
        var penalty = Assert.Single(Invasion.StatisticsModel.AdditionalStolenStacks);
        // The penalty comes straight from the storage and belongs to no attacker, which is why it
        // is listed among the additional stacks.
        Assert.Equal((Logs, 7, 0), (penalty.StackId, penalty.Amount, _pile.Amount));
    }

    [Fact]
    public void WarehouseIsRobbedAStackAtATime()
    {
        var stack = _test.Item(Logs).MaxAmount;
        // Three logs more than a full stack make two losses. The cell must have room for stack +
        // 3, or the expected second loss of 3 would not come out.
        var logs = Math.Min(_pile.Size, stack + 3);
        Store(logs, stones: 0);
        var thief = _test.StartInvasionAttack()[0];
        Invasion.RegisterAttacker(thief, 5);
        Invasion.ProcessLootStealBuilding(thief, Invasion.SetBuildingForSteal(thief)!, out _);
        Assert.Equal([stack, 3], Losses.Select(loss => loss.Amount));
        Assert.Equal(logs, thief.Inventories.StackAmount(Logs));
        // The thief could carry five stacks and has two, so the null comes from the lack of goods;
        // the keepsake does not make the chest a target.
        Assert.Null(Invasion.SetBuildingForSteal(thief));
    }

    [Fact]
    public void AThiefTakesNothingUntilItHasRummagedUndisturbed()
    {
        Store(logs: 7, stones: 0);
        var thief = _test.Stage(_test.StartInvasionAttack()[0]);
        var target = Invasion.SetBuildingForSteal(thief)!;
        // Two tries, each half a second short. If time carried over from the first, the second
        // would finish early, provided that StealTime is over a second.
        var almost = Invasion.Description.StealTime - 0.5;

        thief.StealStackAction(target);
        _test.Advance(almost, step: 0.1);
        thief.Actions.Clear();
        thief.StealStackAction(target);
        _test.Advance(almost, step: 0.1);
        Assert.Equal(7, _pile.Amount);
        // Brings the second try to half a second past StealTime.
        _test.Advance(1, step: 0.1);

        Assert.Equal((0, 7, true), (_pile.Amount, thief.Inventories.StackAmount(Logs), thief.Actions.IsEmpty));
    }

    private void Store(int logs, int stones)
    {
        // The ref changes only this method's parameter, so a caller can still compare with its own
        // count afterwards.
        _pile.IncrementCraftStack(ref logs);
        _chest.Inventories.Add(_test.NewStack(Keepsake));
        if (stones > 0)
            _chest.Inventories.Add(_test.NewStack(Stone, stones));
    }
}
