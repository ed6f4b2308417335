using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;

namespace Murvel.Model.Tests.Characters;

public class PlayerCharacterTests
{
    private const string Sword = "mur_weapon_melee_sword_1_common";

    private readonly TestWorld _test = new();

    private Player Player => _test.Player;

    private HealthStatModel Health => Player.Character.Stats.Health;

    [Theory]
    [InlineData(6, false)]
    [InlineData(7, true)]
    public void DeathCostsHealthAndAfterTheFirstStepsDurability(int storyLevel, bool wears)
    {
        _test.SetStoryLevel(storyLevel);
        Player.Character.Equip.Add(_test.NewStack(Sword));
        Player.Character.Inventories.Add(_test.NewStack(Sword));
        _test.Travel("home_to_field");
        _test.Award(RuleText.Expand("""{ "type": "damage", "amount": #1000000 }"""), Player.Character);
        Assert.True(Player.Character.IsDead);
        _test.Award("""{ "type": "experience", "amount": 5 }""");
        Player.ReviveCharacter();
        _test.Reload();
        Assert.Equal((false, 0, true), (Player.Character.IsDead, Player.Exp, _test.World.GlobalMapMovement.IsNearHomeLocation));
        Assert.InRange(Health.Percent, 0.69, 0.7001);
        Assert.All(
            [Player.Character.Equip.GetStack(Sword), Player.Character.Inventories.GetStack(Sword)],
            stack => Assert.Equal(wears ? 0.9 : 1, ((DurabilityInventoryStack)stack!).NormalizedDurability, 0.01));
    }

    [Theory]
    [InlineData(0.15, 0.1)]
    [InlineData(0.05, 0.05)]
    public void ThePenaltyStopsAtItsFloor(double before, double after)
    {
        var sword = _test.NewWorn(Sword);
        sword.ChangeDurability((int)(before * sword.MaxDurability) - sword.Durability);
        var cell = _test.Chest().GetFreeCell(sword)!;
        cell.Add(sword);
        Player.BreakCellStack(cell, durabilityPenalty: 0.5f, minDurability: 0.1f);
        Assert.Equal(after, ((DurabilityInventoryStack)cell.Stack!).NormalizedDurability, 0.015);
    }

    [Fact]
    public void ADefeatedCreatureGivesItsExperience()
    {
        _test.SetStoryLevel(30);
        Player.SetLevel(20);
        var machine = _test.References.Avatars["mur_avatar_machine_tripod"];
        Player.ApplyExpGain(machine, null, sourceRank: 0, sourceLevel: 20, "test");
        Assert.Equal(Math.Round(machine.GetExpGainAmount(0) * BattleSystemFormulas.CalculateExpModifier(20, 20, null)), Player.Exp);
        Assert.True(Player.Exp > 0);
    }

    [Theory]
    [InlineData(2, 0)]
    [InlineData(26, 10)]
    public void AVipHealsWhileAway(double seconds, int healed)
    {
        _test.Travel("home_to_field");
        _test.SetVip(1000);
        Health.Set(50);
        Player.RegenHealPlayerCharacter(seconds);
        Assert.Equal(50 + healed, Health.Amount);
    }

    [Fact]
    public void ARewardCannotSetThePlayersLevel()
    {
#if DEBUG
        ExpectedLog.Error("denied for player");
#endif
        _test.Award(RuleText.Expand("""{ "type": "set_mob_level", "mob_level": #50 }"""), Player.Character);
        Assert.Equal(1, Player.Level);
    }
}
