/*
 * Plays the opening of the game through a driven client session: gathering, felling a tree, a
 * first fight and a death away from home. Each test opens its own PlaySession, chains key presses
 * with waits on it, then checks the world behind the screen as well as what is shown. The waits
 * carry the order, since an assertion reads whatever state the last Pass or Until left behind.
 * Restart is used where something must survive leaving the game.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Client.Tests.Characters;
using Murvel.Model.Items;
using Murvel.Platform.Input;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Story;

/// <summary>The first minutes of the game, by keys alone.</summary>
public class FirstPlayTests
{
    private const string Wood = "mur_resourse_primary_wood_1";
    private const string Fiber = "mur_resourse_primary_fiber_1";
    private const string Machine = "mur_avatar_machine_crawler";

    [Fact]
    public void ANewPlayerWalksToABushGathersItAndFindsItGoneAfterARestart()
    {
        using var play = new PlaySession(new() { Packed = true });
        play.Pass(1).Picture("first_home");
        Assert.True(play.Battle.IsHome);
        Assert.True(play.Character.Position.IsInRangeXZ(play.Battle.PlayerLocationEntrance.Position, 3)); // Beside the nexus, whose ground has the arrival.
        var bush = play.Resource("object_fiber_1").ResourceModel;

        play.WalkTo(bush.Position).Pass(0.5).Picture("first_bush");
        Assert.True(play.Battle.CameraSystemController.Transform.Position.IsInRangeXZ(play.Character.Position, 1));
        // The key is let go at the first fibre, and the count is read only after two more waits,
        // so late pieces are in the number compared after the restart.
        play.HoldUntil(Key.E, () => play.Carried(Fiber) > 0).Pass(0.3).Picture("first_gathered").Pass(2);
        var carried = play.Carried(Fiber);
        play.Restart();

        Assert.Equal(carried, play.Carried(Fiber));
        // Compared by place and not by reference: no resource may stand within 0.01 of where the
        // bush was before the restart.
        Assert.DoesNotContain(
            play.All<LocationResourceController>(), thing => thing.ResourceModel.Position.IsInRangeXZ(bush.Position, 0.01f));
    }

    [Fact]
    public void ATreeNeedsAnAxeWhichShowsAndWears()
    {
        // The bag is emptied first, so that the tree is met without a tool in it.
        using var play = PlaySession.AtHome(test => test.Bag.ClearCells());
        var tree = play.Resource("object_tree_1");
        play.StandAt(tree).Hold(Key.E, 0.5).Picture("first_no_axe");
        Assert.True(play.Shows("ui_notify_required_tool".ToLocalized(tree.ResourceModel.FindToolDescription()!.GetName(1).ToLocalized())));

        play.Character.Inventories.Add(play.References.InventoryStacks["mur_tools_axe_1"].CreateStack(play.World, 1));
        var axe = play.Pass(1).Character.Inventories.GetAllStacks().OfType<DurabilityInventoryStack>().Single(static stack => stack.Id == "mur_tools_axe_1");
        var durability = axe.Durability;
        play.Down(Key.E).Pass(1.2).Picture("first_chop");
        Assert.Contains("axe", play.Battle.PlayerCharacter.Held(), StringComparison.OrdinalIgnoreCase);
        // E has been down since before the first picture and is released only when the location no
        // longer holds the tree, so the felling is one unbroken press.
        play.Until(() => !play.Battle.Location.CheckObjectPlacedToLocation(tree.ResourceModel), 40).Up(Key.E).Pass(0.5)
            .Picture("first_felled");

        Assert.True(play.Carried(Wood) > 0);
        // One whole tree costs exactly three points: an axe that began at 50 must end at 47.
        Assert.Equal(durability - 3, axe.Durability);
    }

    [Fact]
    public void AMachineComesForThePlayerAndIsKilled()
    {
        using var play = PlaySession.AtHome(test => test.Wear(Bodies.Sword));
        var machine = play.Spawn(Machine, new Vector3(5, 0, 0));

        play.Until(() => play.Character.LastHit.Attacker == machine.Model).Picture("first_attacked");
        Assert.Same(machine, play.Targets.EnemyTarget);
        play.Until(() => play.Player.IsCombatState());
        play.HoldUntil(Key.F, () => machine.Model.IsDead).Pass(0.4).Picture("first_killed");

        play.Until(() => play.Targets.EnemyTarget is null && !play.Player.IsCombatState());
        Assert.False(play.Character.IsDead);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoDiesInTheFieldWakesAtHome(bool quitsWhileDead)
    {
        using var play = PlaySession.AtHome();
        play.Travel("home_to_field").Hold(Key.W, 1).Pass(6);
        play.Spawn(Machine, new Vector3(3, 0, 0), level: 40);
        var screen = play.BattleUi.DeathScreenController.Container;
        play.Until(() => play.Character.IsDead, 60).Until(() => screen.Root.ActiveSelf).Pass(1).Picture("first_dead");

        if (quitsWhileDead)
            play.Restart();
        // After a restart the character may already be up, so the screen is awaited only for the
        // dead. It is fetched anew because the one above was taken before the restart.
        if (play.Character.IsDead)
            play.Until(() => play.BattleUi.DeathScreenController.Container.Root.ActiveSelf).Pass(1).UntilArrived(it => it.Press(Key.Enter));

        play.Pass(1).Picture("first_lying");
        Assert.True(play.Battle.IsHome);
        Assert.False(play.Battle.BattleUiController.IsEnabled);

        // Nothing is offered to a beginner who has fallen.
        play.Until(() => !play.Battle.PlayerController.IsCurrentlyWakingUp).Pass(2).Picture("first_awake");
        Assert.Null(play.TopWindow);
        var bed = play.Character.Position;
        play.Hold(Key.S, 1);
        // Moving more than 2 from the bed within one press shows that the keys work again after
        // waking.
        Assert.False(play.Character.Position.IsInRangeXZ(bed, 2));
        // One death in both cases, so quitting while dead must not count it twice.
        Assert.Equal(1, play.Player.DeathReasons.GetTotalDeathsCount());
    }
}
