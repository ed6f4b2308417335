/*
 * Plays whole scenes with creatures and checks what their behavior trees do to them, from
 * wandering, fleeing and marked blows to catching, companions and bosses. Each test opens its own
 * PlaySession, places a creature at an offset from the player, often provokes it with a one-point
 * hit, and then lets game time run with Pass or Until. State is read from the live model: Agro for
 * hostility, the action on top of Actions for the attack under way, and Stats for health. Several
 * tests end in Until with no assertion after it, so there the wait itself is the check.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Platform.Behaviors;
using Murvel.Platform.Input;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Characters;

/// <summary>The game's own trees, on creatures in the generated home.</summary>
public sealed class CreatureTests
{
    /// <summary>
    /// A constant rather than a static field, because InlineData attributes below take it as an
    /// argument.
    /// </summary>
    private const string Tripod = "mur_avatar_machine_tripod";

    [Fact]
    public void AMachineOfThePackedDataWandersNoticesChasesAndGivesUp()
    {
        using var play = new PlaySession(new() { Packed = true }).InTheOpen();
        // The spawn point is kept as home, and every later distance in this test is measured from
        // it, not from the player.
        var machine = play.Spawn(Tripod, new(15, 0, 0)).Model;
        var home = machine.Position;
        play.Until(() => !machine.Position.IsInRangeXZ(home, 1), 30);
        // With Agro still off, the movement just seen was wandering and not the start of a chase.
        Assert.False(machine.States.Agro.Activated);

        play.PutAt(machine.Position + new Vector3(-6, 0, 0)).Until(() => machine.States.Agro.Activated, 2);
        var health = play.Character.Stats.Health;
        play.Until(() => health.Amount < health.Maximum, 8).Picture("creature-attacks");

        // The player is put five units ahead of the machine again every 0.2 seconds, so it keeps
        // chasing in the same direction without catching up. The loop ends when it loses interest,
        // or after 100 steps, which is 20 seconds.
        for (var step = 0; step < 100 && machine.States.Agro.Activated; step++)
            play.PutAt(machine.Position - new Vector3(5, 0, 0)).Pass(0.2);
        // Both halves matter: the machine must have given up, and it must have been drawn more
        // than 8 units from home. Otherwise the wait below for it to come within 7 units could
        // succeed without any walk back.
        Assert.False(machine.States.Agro.Activated || machine.Position.IsInRangeXZ(home, 8));
        play.Until(() => machine.Position.IsInRangeXZ(home, 7));
    }

    [Fact]
    public void WhoHasOnlyJustLandedBeginsTheirFirstFightThemselves()
    {
        using var play = new PlaySession(new() { Tutorial = true }).InTheOpen();
        // Four units is closer than the six at which the test above expects a machine to turn on
        // the player, so distance doesn't explain the calm that follows.
        var machine = play.Spawn(Tripod, new(4, 0, 0)).Model;
        play.Pass(4);
        Assert.False(machine.States.Agro.Activated);

        // One point of damage from the player is enough to begin the fight; only the attacker
        // matters here, not the wound.
        machine.Hit(new HitParams { Damage = 1, Attacker = play.Character });
        play.Until(() => machine.States.Agro.Activated, 2);
    }

    /// <summary>A brawler runs on after its blow, whether that has struck or not.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoeverChargesIntoAWallIsStunned(bool isBeforeWall)
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        // Tries a grid of 25 by 25 points, four units apart, in four directions, and takes the
        // first with the right amount of free ground. The ray is 8 long and Raycast gives the
        // point it gets to: a wall 2.6 ahead gives free = 2.6 and suits the wall case, while open
        // ground gives about 8 and passes the 7.5 limit. First throws if the generated home has no
        // such place.
        var (spot, way) = (
            from x in Enumerable.Range(-12, 25)
            from z in Enumerable.Range(-12, 25)
            from direction in new[] { Vector3.UnitX, -Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ }
            let place = play.Game.PathfindingManager.SnapOnNavMesh(new Vector3(4 * x, 0, 4 * z))
            let free = Vector3.Distance(play.Game.PathfindingManager.Raycast(place, place + 8 * direction), place)
            where isBeforeWall ? free is > 2.2f and < 3 : free > 7.5
            select (place, direction)).First();
        // The player stands 1.5 units along the measured line and the charger is spawned 1.5 units
        // behind them, so it starts at the spot the ray was cast from. With a wall at 2.6, it has
        // 1.1 units left beyond the player.
        play.PutAt(spot + 1.5f * way).Pass(0.5);
        var charger = play.Spawn("mur_avatar_murvel_67_deer_1", -1.5f * way, 3).Model;
        charger.Hit(new HitParams { Damage = 1, Attacker = play.Character });
        // Waits for the charge itself to be the current action, so that the seconds counted below
        // begin with it and not with the approach.
        play.Until(() => charger.Actions.Peek() is WeaponAttackAction { Attack.Id: "murvel_mark_brawler" }, 15);
        var isStunned = false;
        // Looks every 0.2 seconds and stops at the first stun, because a single look after four
        // seconds could come when the stun is already over.
        for (var seconds = 0.0; seconds < 4 && !isStunned; seconds += 0.2)
        {
            play.Pass(0.2);
            isStunned = charger.States.Stun.Activated;
        }

        // One comparison serves both cases: before a wall the stun must come, and on open ground
        // it must not.
        Assert.Equal(isBeforeWall, isStunned);
    }

    /// <summary>A word stands for three seconds, in which whoever is worn down falls.</summary>
    [Theory]
    [InlineData(0.5, true)]
    [InlineData(0.1, false)]
    public void AMarkedBlowIsExplainedUnlessItsMakerIsAboutToFall(double health, bool explained)
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var machine = play.Spawn(Tripod, new(2, 0, 0)).Model;
        // The wanted health is turned into damage: 0.5 asks for half of the maximum and 0.1 for
        // nine tenths, which leaves the machine close to falling. The cast drops the fraction.
        machine.Hit(new HitParams { Damage = (int)((1 - health) * machine.Stats.Health.Maximum), Attacker = play.Character });
        // The circle on the ground is the sign that a marked blow has begun; the extra 0.3 seconds
        // give the message time to appear.
        play.Until(() => play.All<CircleAreaFieldController>().Count > 0, 20).Pass(0.3);
        // Either of the two hints counts as an explanation, so the test doesn't depend on which
        // one the game picks. Messages are compared in localized form, as they are shown.
        Assert.Equal(explained, new[] { "advice_dodge", "advice_stamp" }.Any(word => play.Hud.NotifyHud.ShownMessages.Contains(word.ToLocalized())));
    }

    [Fact]
    public void WhoeverHasDodgedAMarkedBlowHearsThatTheirMurvelCanStopTheNext()
    {
        using var play = PlaySession.AtHome(static test => test.Pocket.TrySetInPocketAndCurrentPet(test.GivePet("cat_1"))).InTheOpen();
        // The pet may already be out. The same key calls it and puts it away, so it is pressed
        // here only if there is a pet to put away, and the scene begins without one.
        if (play.Player.Pets.Pets.SpawnedPet is not null)
            play.Press(Key.Digit1).Until(() => play.Player.Pets.Pets.SpawnedPet is null, 5);
        var machine = play.Spawn(Tripod, new(2, 0, 0)).Model;
        DodgeUntil("advice_strike");
        // Only now is the pet called, since the second hint is about giving it an order and the
        // first is expected while the player is alone.
        play.Press(Key.Digit1);
        DodgeUntil("advice_order");
        play.Picture("creature-advice-order");

        // Dances in and out of the machine's stamp until the given hint is on screen. It captures
        // the session and the machine, and is run once without the pet and once with it.
        void DodgeUntil(string advice)
        {
            for (var step = 0; !play.Shows(advice.ToLocalized()); step++)
            {
                // Ends an endless dance: 300 steps of 0.2 seconds are one minute, and the hint's
                // key is the failure message, which tells the two calls apart.
                Assert.True(step < 300, advice);
                // Everyone is healed at each step so that nobody falls before the hint comes. The
                // pet is null during the first call, hence the conditional accesses.
                foreach (var fighter in new[] { play.Character, play.Player.Pets.Pets.SpawnedPet?.CharacterModel, machine })
                    fighter?.Stats.Health.FullHeal(notify: false);
                var stamps = machine.Actions.Peek() is WeaponAttackAction { Attack.Id: "machine_mark_tripod" };
                // Moves the player only when they are on the wrong side. Near while it stamps
                // (true == true) sends them out to 5 units; far while it doesn't (false == false)
                // brings them back to 1.5. In the two other cases they already stand right and are
                // left alone.
                if (play.Character.Position.IsInRangeXZ(machine.Position, 4) == stamps)
                    play.PutAt(machine.Position + new Vector3(stamps ? 5 : 1.5f, 0, 0));
                play.Pass(0.2);
            }
        }
    }

    [Fact]
    public void ABodyThatIsUsedAgainForgetsItsFoeAndItsHome()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var machine = play.Spawn(Tripod, new(5, 0, 0)).Model;
        play.Until(() => machine.States.Agro.Activated, 2);

        // The new home is 20 units from the player and snapped to the nav mesh, so the machine can
        // stand there and walk around it.
        var home = play.Game.PathfindingManager.SnapOnNavMesh(play.Character.Position + new Vector3(20, 0, 0));
        // The same model gets new settings while it is still hostile, which is the state that must
        // not survive.
        machine.ReapplyOverridesFromSettings(new CharacterSettings
        {
            Description = machine.AvatarDescription, Position = home, InitialPositionEnabled = true, InitialLevel = 1, InitialRank = 1,
        });
        play.Pass(8);
        // After eight seconds it must be near the new home and calm. A remembered foe would show
        // as Agro, a remembered old home as a position too far away.
        Assert.True(machine.Position.IsInRangeXZ(home, 7) && !machine.States.Agro.Activated);
    }

    [Fact]
    public void AShyMurvelFleesUnlessThePlayerSneaks()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        // Sneaking is switched on before the rabbit exists, so that it has no moment in which to
        // notice the player and run.
        play.Character.States.Stealth.Set(true);
        var rabbit = play.Spawn("mur_avatar_murvel_10_rabbit_1", new(2, 0, 0)).Model;
        play.Pass(1.5);
        Assert.True(rabbit.Position.IsInRangeXZ(play.Character.Position, 3));

        play.Character.States.Stealth.Set(false);
        // It starts within 3 units, as just asserted, so passing 7 is a real flight. The check
        // that follows tells fleeing from fighting.
        play.Until(() => !rabbit.Position.IsInRangeXZ(play.Character.Position, 7), 4);
        Assert.False(rabbit.States.Agro.Activated);
    }

    [Fact]
    public void ThePeacefulLeaveWhenOthersFight()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var bystander = play.Spawn("mur_avatar_murvel_13_beaver_1", new(-2, 0, 0)).Model;
        play.Pass(1);
        // Establishes that the beaver stays near a player who is at peace; without this, its
        // leaving later would prove nothing about the fight.
        Assert.True(bystander.Position.IsInRangeXZ(play.Character.Position, 4));

        // The machine arrives on the side opposite to the beaver. The test never hits the beaver,
        // so what changes for it is the fight beside it.
        play.Spawn(Tripod, new(4, 0, 0));
        play.Until(() => !bystander.Position.IsInRangeXZ(play.Character.Position, 5), 8);
        Assert.False(bystander.States.Agro.Activated);
    }

    [Fact]
    public void WhoeverStrikesAWearyMurvelHearsWhyNothingComesOfIt()
    {
        using var play = PlaySession.AtHome(static test =>
        {
            test.Player.SetLevel(5);
            test.Wear("mur_tools_murdice_1", 5);
        }).InTheOpen();
        var wild = play.Spawn("mur_avatar_murvel_13_beaver_1", new(3, 0, 0), level: 5).Model;
        // The multiplication comes first because this is integer arithmetic: with a maximum of 45,
        // 45 * 7 / 10 is 31, whereas 7 / 10 on its own would be 0. It asks for seven tenths of the
        // health, leaving the creature weary but alive.
        wild.Hit(new HitParams { Damage = wild.Stats.Health.Maximum * 7 / 10, Attacker = play.Character });
        play.Until(() => play.Shows("advice_curled".ToLocalized()), 10);
    }

    /// <summary>The player stays in it, and is struck.</summary>
    [Theory]
    [InlineData(Tripod, "machine_mark_tripod")]
    [InlineData("mur_avatar_murvel_10_rabbit_1", "murvel_mark_hops")]
    public void TheCompanionRunsOutOfTheRedAndComesBack(string avatarId, string mark)
    {
        using var play = PlaySession.AtHome(static test => test.GiveCompanion("cat_1")).InTheOpen().Pass(2);
        var companion = play.Player.Pets.Pets.SpawnedPet!.CharacterModel!;
        var enemy = play.Spawn(avatarId, new(3, 0, 0)).Model;
        enemy.Hit(new HitParams { Damage = 1, Attacker = play.Character });
        // Three tallies, filled by the handlers below: marked counts the marked attack reaching
        // the player, struck counts it wounding the companion, and returned counts the companion's
        // own hits on the enemy once a first mark has been seen.
        var (marked, struck, returned) = (0, 0, 0);
        companion.OnHit += hit => struck += hit.AttackDescription?.Id == mark && hit.Damage > 0 ? 1 : 0;
        enemy.OnHit += hit => returned += hit.Attacker == companion && marked > 0 ? 1 : 0;
        play.Character.OnHit += hit => marked += hit.AttackDescription?.Id == mark ? 1 : 0;
        // The condition does work as well as testing: it heals all three each time it is
        // evaluated, so that the fight lasts until four marked blows have reached the player.
        play.Until(
            () =>
            {
                foreach (var fighter in new[] { play.Character, companion, enemy })
                    fighter.Stats.Health.FullHeal(notify: false);
                return marked > 3;
            },
            60);
        Assert.Equal(0, struck);
        // Not being struck could also mean staying away for good, so the companion must also have
        // hit the enemy again after the first mark.
        Assert.NotEqual(0, returned);
    }

    [Theory]
    [InlineData(6, true)]
    [InlineData(9, false)]
    public void WhoeverLeadsAFarTooWeakMurvelHearsThatItNeedsTraining(int level, bool isTold)
    {
        using var play = PlaySession.AtHome(test =>
        {
            test.Player.SetLevel(16);
            test.GiveCompanion("cat_1").SetPetLevel(level, firstCreation: false);
        }).InTheOpen().Pass(2);
        // Player and enemy are both level 16, so the companion is the only weak one. At level 6 it
        // is ten below the enemy and the hint is due; at level 9 it is seven below and the hint
        // must stay away.
        var enemy = play.Spawn(Tripod, new(3, 0, 0), level: 16).Model;
        enemy.Hit(new HitParams { Damage = 1, Attacker = play.Character });
        var wasTold = false;
        // Remembers whether the hint was seen at any of 40 looks over four seconds. The |=
        // operator doesn't short-circuit, so Pass runs on every step and the false case is watched
        // for the whole time too.
        for (var step = 0; step < 40; step++)
            wasTold |= play.Pass(0.1).Shows("advice_training".ToLocalized());
        Assert.Equal(isTold, wasTold);
    }

    [Fact]
    public void TheCompanionLeavesAWeakMurvelToWhoeverCouldCatchIt()
    {
        using var play = PlaySession.AtHome(test =>
        {
            test.Wear("mur_tools_murdice_1", 5);
            test.GiveCompanion("cat_1");
        }).InTheOpen();
        // Whoever hasn't thrown a die yet has a lesson for it instead.
        play.World.BehaviourScenarioStates.GetOrCreateState("advice_grip").Bool["was_counselled"] = true;
        var wild = play.Spawn("mur_avatar_murvel_13_beaver_1", new(3, 0, 0), level: 5).Model;
        var companion = play.Player.Pets.Pets.SpawnedPet!.CharacterModel;
        // A third is taken off by the test, which leaves about two thirds. The player does nothing
        // more, so it is the companion's part to bring the creature below half.
        wild.Hit(new HitParams { Damage = wild.Stats.Health.Maximum / 3, Attacker = play.Character });
        play.Until(() => wild.Stats.Health.Percent < 0.5, 60).Picture("weak-murvel");

        // The order is the point: the companion breaks off first, then the player is told why, and
        // then four more seconds pass in which the creature has to stay alive.
        play.Until(() => !companion.States.Agro.Activated, 2).Until(() => play.Shows("advice_leave".ToLocalized()), 5).Pass(4);
        Assert.False(wild.IsDead);
    }

    [Fact]
    public void TheCompanionOfABeginnerWithoutDiceFightsOn()
    {
        using var play = PlaySession.AtHome(test =>
        {
            test.Player.SetLevel(1);
            test.GiveCompanion("fish_1");
        }).InTheOpen();
        var wild = play.Spawn("mur_avatar_murvel_01_lizard_1", new(3, 0, 0), level: 1).Model;
        // Three fifths are taken, leaving about 40 percent. That is below the half at which the
        // companion in the test above holds back, yet here, with no dice given, it is expected to
        // finish the fight.
        wild.Hit(new HitParams { Damage = wild.Stats.Health.Maximum * 3 / 5, Attacker = play.Character });
        play.Until(() => wild.IsDead, 30);
    }

    [Fact]
    public void WhomThePlayerHidesFromTheCameraStepsAside()
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        // The camera looks along both axes.
        var (behind, aside) = (Vector3.Normalize(new Vector3(1, 0, 1)), Vector3.Normalize(new Vector3(1, 0, -1)));
        var wild = play.Spawn("mur_avatar_murvel_01_lizard_1", behind, level: 3).Model;
        wild.Hit(new HitParams { Damage = 1, Attacker = play.Character });
        // The dot product measures only the sideways part of the creature's offset, and Abs
        // accepts either side. It spawns straight behind the player, at 0; an offset of (1, 0, -1)
        // would give about 1.41 and pass.
        play.Until(() => Math.Abs(Vector3.Dot(wild.Position - play.Character.Position, aside)) > 1, 8);
    }

    [Fact]
    public void WhoeverIsAttackedByASecondOneHearsHowToChoose()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var first = play.Spawn(Tripod, new(4, 0, 0)).Model;
        // The second machine is spawned only once the first is fighting, and on the other side of
        // the player, so that it really is a second attacker.
        play.Until(() => first.States.Agro.Activated, 5).Pass(0.5).Spawn(Tripod, new(-4, 0, 0));
        play.Until(() => play.Shows("advice_choice".ToLocalized()), 8);
    }

    [Fact]
    public void ThePlayerAndTheirMurvelStrikeSeveralAtOnceAndMarkNoGround()
    {
        using var play = PlaySession.AtHome(test =>
        {
            test.Wear("mur_weapon_melee_sword_2_common");
            test.GiveCompanion("beaver_1");
        }).InTheOpen().ClearPlot();
        var companion = play.Player.Pets.Pets.SpawnedPet!.CharacterModel;
        // Both stand about 1.9 units from the player and one unit to either side of the X axis,
        // close enough together for one swing to reach both.
        var machines = new[] { -1f, 1f }.Select(side => play.Spawn(Tripod, new(1.6f, 0, side), level: 9)).ToList();
        foreach (var machine in machines)
        {
            // Without their trees the machines start no attacks of their own. Their stamps would
            // put circles on the ground and break the check below that there are none. Agro is
            // then set by hand so that they still count as fighting.
            machine.BehaviorTrees!.RemoveIntegration();
            machine.Model.States.Agro.Set(true);
        }
        var (struck, tricks) = (new HashSet<CharacterModel>(), 0);
        // Collects the machines hit by the player and ignores the companion's hits. The set keeps
        // each machine once, so a count of two means both were struck.
        machines.ForEach(machine => machine.Model.OnHit += hit => struck.UnionWith(hit.Attacker == play.Character ? [machine.Model] : []));
        play.Down(Key.F).Until(
            () =>
            {
                // Skill points are refilled at each evaluation so that the companion can use its
                // trick again and again.
                companion.Stats.SkillPoint.SetAmount(100);
                machines.ForEach(static machine => machine.Model.Stats.Health.FullHeal(notify: false));
                // Counts the evaluations during which the trick is under way, not separate tricks:
                // a single one can add many. More than 40 means it was watched for long enough to
                // have marked the ground, had it done so.
                tricks += companion.Actions.Peek() is WeaponAttackAction { Attack.Id: "murvel_trick_earth" } ? 1 : 0;
                Assert.Empty(play.All<CircleAreaFieldController>());
                return struck.Count == 2 && tricks > 40;
            },
            30);
    }

    [Fact]
    public void ANearlyBeatenMurvelPantsOnceAndThenFightsOn()
    {
        using var play = PlaySession.AtHome(static test => test.Wear("mur_tools_murdice_1")).InTheOpen();
        var wild = play.Spawn("mur_avatar_murvel_01_lizard_1", new(2, 0, 0), level: 3).Model;
        // Seven tenths off leaves roughly 30 percent, the nearly beaten state the pause depends
        // on.
        wild.Hit(new HitParams { Damage = (int)(0.7 * wild.Stats.Health.Maximum), Attacker = play.Character });
        // The pause is recognized by the strong damage absorption that comes with it.
        play.Until(() => wild.Stats.DamageAbsorb.Amount > 0.7, 6);
        var stood = wild.Position;
        // Pass runs first in this expression, so both the player's health and the creature's
        // position are read after the two seconds: it has neither struck nor moved more than half
        // a unit.
        Assert.True(play.Pass(2).Character.Stats.Health.Percent == 1 && wild.Position.IsInRangeXZ(stood, 0.5f));
        play.Until(() => play.Character.Stats.Health.Percent < 1, 10);
    }

    [Fact]
    public void AStampHardlyHurtsTheCompanionThatStaysInTheCircle()
    {
        using var play = PlaySession.AtHome(test => test.GiveCompanion("cat_1")).InTheOpen();
        var (companion, stamp) = (play.Player.Pets.Pets.SpawnedPet!.CharacterModel, (HitParams?)null);
        // Keeps the latest hit that came from the stamp; other hits leave the stored value as it
        // was. It stays null until the companion has been stamped on.
        companion.OnHit += hit => stamp = hit.AttackDescription?.Id == "machine_mark_tripod" ? hit : stamp;
        var machine = play.Spawn(Tripod, new(4, 0, 0), level: 5).Model;
        play.Until(() =>
        {
            // By itself, it would nearly always leave in time.
            companion.Teleport(machine.Position + Vector3.UnitX);
            return stamp is not null;
        }, 30);

        // Share of the blow that got through: with 35 dealt and 65 resisted it is 35 / 100 = 0.35,
        // just inside the limit. The cast to float prevents an integer division, which would give
        // 0.
        Assert.InRange(stamp!.Value.Damage / (float)(stamp.Value.Damage + stamp.Value.ResistedAmount), 0, 0.37f);
        play.Until(() => Math.Abs(companion.Stats.DamageAbsorb.Amount - 0.65f) < 0.01f, 5);
    }

    [Fact]
    public void AMachineShowsWhatItSeesToWhoSneaksAndWhomItHasSeenCannotHideFromIt()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        // The key is pressed before Stealth is read from the chain. Sneaking goes through the real
        // key here, not through Set as in other tests, because the key's refusal is checked
        // further down.
        var stealth = play.Press(Key.C).Character.States.Stealth;
        var machine = play.Spawn(Tripod, new(14, 0, 0));
        // The controller may not exist yet, so a missing one counts as not shown. Later lines can
        // rely on it, because this wait has seen it.
        play.Until(() => machine.VisionOfSightController?.IsShown == true, 2);
        Assert.True(stealth.Activated);

        play.Press(Key.C).Until(() => !machine.VisionOfSightController!.IsShown, 2);
        // Beside the machine the player is spotted first, and only then is the key pressed; it
        // must have no effect while they are seen.
        play.PutAt(machine.Model.Position - new Vector3(5, 0, 0)).Until(() => machine.Model.SpottedPlayer, 2).Press(Key.C);
        Assert.False(stealth.Activated);

        // Thirty units away the same key works again, so hiding was only barred for as long as the
        // machine could see.
        play.PutAt(machine.Model.Position - new Vector3(30, 0, 0)).Press(Key.C);
        Assert.True(stealth.Activated);
    }

    [Fact]
    public void WhoStepsBackFromABlowHasDodgedIt()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var (machine, stood, misses) = (play.Spawn(Tripod, new(3, 0, 0)).Model, play.Character.Position, 0);
        play.Character.OnHit += hit => misses += hit.IsMiss ? 1 : 0;
        // Waits for the ordinary blow to begin, not the marked one. The player is then healed,
        // since earlier blows may have landed, so that full health at the end speaks for this blow
        // alone.
        play.Until(() => machine.Actions.Peek() is WeaponAttackAction { Attack.Id: "machine_tripod" }, 25);
        play.Character.Stats.Health.FullHeal(notify: false);
        play.PutAt(machine.Position - new Vector3(6, 0, 0));
        // Stepping out of reach must be reported as a miss, through the same event that reports
        // hits.
        play.Until(() => misses == 1, 2);
        Assert.Equal(1, play.Character.Stats.Health.Percent);
    }

    [Fact]
    public void AnOvergrownMurvelLivesAwayFromTheGate()
    {
        using var play = PlaySession.AtHome().Travel("field_to_forest");
        var gate = play.Character.Position;
        play.Game.Scope.Enter();
        // Created through the location rather than with Spawn, because this test sets its own
        // behaviour and relation in the settings. The position asked for is only six units from
        // the gate.
        var elite = play.Battle.Location.Characters.CreateAvatar(new CharacterSettings
        {
            Description = play.References.Avatars["mur_avatar_murvel_26_owl_2"],
            CustomBehaviour = play.References.Behaviours["mur_elite_behavior"],
            CustomBehaviourRelation = play.References.BehaviourRelations.Relations["wild_aggressive"],
            InitialPlaceToLocation = true, TsNow = play.Game.TsNow.Now, Position = gate + new Vector3(6, 0, 0), InitialLevel = 20, InitialRank = 1,
        })!;
        // The elite has to end up over 25 units from the gate within two seconds, although it was
        // asked for at six.
        play.Until(() => !elite.Position.IsInRangeXZ(gate, 25), 2);
    }

    [Theory]
    [InlineData("mur_avatar_murvel_25_owl_1", "mur_elite_behavior_caster_fire")]
    [InlineData("mur_avatar_murvel_64_snake_1", "mur_elite_behavior_skirmisher_water")]
    [InlineData("mur_avatar_boss_3", null)]
    public void HalfBeatenSomeTakeAnotherFormForAWhile(string avatar, string? behaviour)
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        play.Game.Scope.Enter();
        // The boss row passes null and so gets no custom behaviour; the two others name one.
        var enemy = play.Battle.Location.Characters.CreateAvatar(new CharacterSettings
        {
            Description = play.References.Avatars[avatar], CustomBehaviour = behaviour is null ? null : play.References.Behaviours[behaviour],
            CustomBehaviourRelation = play.References.BehaviourRelations.Relations["wild_aggressive"],
            InitialPlaceToLocation = true, TsNow = play.Game.TsNow.Now, Position = play.Character.Position + new Vector3(6, 0, 0), InitialLevel = 3, InitialRank = 1,
        })!;
        // Asks for 55 percent of the health, which brings the enemy just below half, where the
        // change of form is due.
        enemy.Hit(new HitParams { Damage = (int)(0.55 * enemy.Stats.Health.Maximum), Attacker = play.Character });
        play.Until(() => enemy.FormCombatStats is not null, 20).Pass(1.5).Picture("form_" + avatar);
        // The form lasts as long as FormCombatStats is set. The player is healed meanwhile so that
        // they live to see it end.
        play.Until(
            () =>
            {
                play.Character.Stats.Health.FullHeal(notify: false);
                return enemy.FormCombatStats is null;
            },
            20);
        // Rules out that the form ended only because the enemy died.
        Assert.False(enemy.IsDead);
    }

    [Fact]
    public void ACrawlersSpikesPrickWhoeverComesNearWhileTheyAreOut()
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        // The distance is 6 units out of reach, and a quarter of it, 1.5 units, is close by.
        var (crawler, health, away) = (play.Spawn("mur_avatar_machine_crawler", new(5, 0, 0)).Model, play.Character.Stats.Health, new Vector3(6, 0, 0));
        play.Until(() => crawler.Actions.Peek() is WeaponAttackAction { Attack.Id: "machine_mark_crawler" }, 15);
        // The player waits out the attack at a distance, so that what hurts them on coming near is
        // the spikes and not the blow that put them out.
        play.PutAt(crawler.Position - away).Until(() => crawler.Actions.Peek() is not WeaponAttackAction, 3).Pass(0.3);
        health.FullHeal(notify: false);
        play.PutAt(crawler.Position - away / 4).Pass(0.4);
        Assert.True(health.Percent < 1);

        // After 1.5 more seconds the same step closer must cost nothing, which shows that the
        // spikes are only out for a while.
        play.PutAt(crawler.Position - away).Pass(1.5);
        health.FullHeal(notify: false);
        play.PutAt(crawler.Position - away / 4).Pass(0.4);
        Assert.Equal(1, health.Percent);
    }

    [Fact]
    public void ASentryGoesRoundItsPost()
    {
        using var play = PlaySession.AtHome(static test => test.Player.SetLevel(60)).Travel("foothill_to_canyon");
        var post = play.Battle.Location.LocationPointSets.First(static set => set.Key.StartsWith("canyon_patrol", StringComparison.Ordinal)).Value;
        // The mean of the points: (0, 0, 0), (4, 0, 0), (4, 0, 4) and (0, 0, 4) add up to (8, 0,
        // 8), and a quarter of that is (2, 0, 2). Aggregate without a seed throws on an empty set.
        var middle = post.Aggregate((sum, point) => sum + point) / post.Count;
        // Hidden, so that the sentry keeps to its round instead of fighting the player.
        play.Character.States.Stealth.Set(true);
        play.PutAt(middle + new Vector3(14, 0, 0)).Pass(1);
        // Picks the sentry nearest to the middle. Other creatures count as 1000 away, so a sentry
        // closer than that wins over all of them.
        var sentry = play.Battle.Location.Characters.GetValues().MinBy(one => one.AvatarId.Contains("sentry") ? Vector3.Distance(one.Position, middle) : 1000)!;
        var reached = new HashSet<Vector3>();
        play.Until(
            () =>
            {
                // Points may be reached in any order and more than once; the set counts each a
                // single time, and the round is complete when its count equals that of the patrol.
                reached.UnionWith(post.Where(point => point.IsInRangeXZ(sentry.Position, 1)));
                return reached.Count == post.Count;
            },
            90);
    }

    [Fact]
    public void ARaiderCutsThroughTheFenceBeforeIt()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var built = play.Provide("mur_building_decor_fence_1");
        var fence = play.Pass(1).All<BuildingController>().First(view => view.Building == built);
        // Spawn takes an offset from the player, so the player's position is subtracted to put the
        // raider two units beside the fence.
        var raider = play.Spawn(Tripod, fence.Transform.Position + new Vector3(2, 0, 0) - play.Character.Position);
        raider.EnableSelfExecution();
        // The raider's own tree is detached so that it doesn't compete with the one part tested
        // here, which is stepped by hand at 30 steps per second.
        raider.BehaviorTrees!.RemoveIntegration();
        var tree = raider.Owner.RunPart("_break_fence");
        play.Until(
            () =>
            {
                tree.Step(1 / 30.0);
                return fence.Building.IsBroken;
            },
            60);
    }

    [Fact]
    public void ABarricadeFallsToAnAxeAndOpensTheWay()
    {
        using var play = PlaySession.AtHome(static test => test.Wear("mur_tools_axe_1")).Travel("forest_to_foothill");
        var barricade = play.Nearest<DecorationBuildingController>(static view => view.Building.Description.Id == "mur_building_barricade_1");
        var across = new Vector3(-0.7f, 0, 1.9f);
        // Two points on either side of the barricade. A ray between them that arrives within half
        // a unit of the far one means that the way is open.
        var (here, there) = (barricade.Transform.Position - across, barricade.Transform.Position + across);
        play.StandAt(barricade).Pass(1).Picture("barricade");
        // Checked while it still stands, so that the open way at the end is known to come from
        // breaking it.
        Assert.False(play.Game.PathfindingManager.Raycast(here, there).IsInRangeXZ(there, 0.5f));
        play.HoldUntil(Key.E, () => barricade.Building.IsBroken, 40).Pass(1.5);
        // Waited for rather than asserted at once, as the nav mesh may open a little after the
        // barricade breaks.
        play.Until(() => play.Game.PathfindingManager.Raycast(here, there).IsInRangeXZ(there, 0.5f), 4);
    }

    [Fact]
    public void EveryKindOfFighterHurtsThePlayerButMurvelsOnlyOnceTheyAreHit()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var kinds = play.References.Avatars.Values.Where(avatar =>
            !avatar.Stats.IsInitiallyDead && (avatar.Id.Contains("_machine_") || avatar.Id.Contains("_murvel_")));
        // One creature is enough for each fight class. Those without a class fall back to their
        // own id, so each of them is tested separately.
        foreach (var avatar in kinds.DistinctBy(avatar => avatar.FightClass?.Id ?? avatar.Id))
        {
            var health = play.Character.Stats.Health;
            health.FullHeal(notify: false);
            var creature = play.Spawn(avatar.Id, new(4.5f, 0, 0)).Model;
            if (avatar.FightClass is not null)
            {
                // Creatures with a fight class must leave the player alone for a second and are
                // then provoked. Those without one skip this and have to attack unasked.
                Assert.False(play.Pass(1).Character.Stats.Health.Percent < 1 || creature.States.Agro.Activated, avatar.Id);
                creature.Hit(new HitParams { Damage = 1, Attacker = play.Character });
            }

            play.Until(() => health.Amount < health.Maximum, 16, avatar.Id);
            // The creature and any effects it left on the player are cleared away before the next
            // round, or lingering damage could pass for the next creature's attack.
            play.Battle.Location.RemoveLocationObject(creature);
            play.Pass(1.5).Character.StatusEffects.ClearNonPersistentStatusEffects();
        }
    }

    /// <summary>One has to come closer for it than for its usual attack, the other to let its beam rest.</summary>
    [Theory]
    [InlineData("mur_avatar_murvel_52_salamander_1", "murvel_burst_earth")]
    [InlineData("mur_avatar_machine_sentry", "machine_mark_sentry")]
    public void WhoFightsFromAfarUsesItsChargedAttackToo(string avatar, string attack)
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var creature = play.Spawn(avatar, new(4.5f, 0, 0)).Model;
        creature.Hit(new HitParams { Damage = 1, Attacker = play.Character });
        play.Until(
            () =>
            {
                // Full skill points keep the charged attack affordable, and healing keeps the
                // player alive until the creature chooses it.
                creature.Stats.SkillPoint.SetAmount(100);
                play.Character.Stats.Health.FullHeal(notify: false);
                // The attack's id is captured and compared separately, because a pattern can only
                // match constants and this one is a parameter.
                return creature.Actions.Peek() is WeaponAttackAction { Attack.Id: { } id } && id == attack;
            },
            60,
            attack);
    }

    [Theory]
    [InlineData(1.9f, false)]
    [InlineData(4.6f, true)]
    public void HailFallsBeforeItsGunAndNotBesideIt(float distance, bool hits)
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var gun = play.Spawn("mur_avatar_machine_hailer", new(3, 0, 0)).Model;
        // Waits for a mark more than four units from the gun, which tells the hail from a blow
        // close to it.
        play.Until(() => play.All<CircleAreaFieldController>().Exists(mark => !mark.Transform.Position.IsInRangeXZ(gun.Position, 4)), 12);
        // Its blow has pushed the player, who slides on for a moment.
        play.Pass(0.4);
        var health = play.Character.Stats.Health;
        health.FullHeal(notify: false);
        // The player is placed straight ahead of the gun: 1.9 units is too close for the hail, and
        // 4.6 units is where it falls.
        play.PutAt(gun.Position + distance * gun.Forward).Pass(0.3).Picture("hail");
        // Once all circles are gone the hail has come down, and only then does the player's health
        // tell whether it hit.
        play.Until(() => play.All<CircleAreaFieldController>().Count == 0, 3);
        Assert.Equal(hits, health.Amount < health.Maximum);
    }

    [Fact]
    public void ABurningGlassSetsTheGroundAlightThatItsFoeStandsOn()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var (glass, health) = (play.Spawn("mur_avatar_machine_glass", new(5, 0, 0)).Model, play.Character.Stats.Health);
        play.Until(() => glass.Actions.Peek() is ScenarioAttackAction, 12).Until(() => health.Amount < health.Maximum, 5);
        // With the glass gone, any further loss of health must come from the burning ground.
        play.Battle.Location.RemoveLocationObject(glass);
        var left = health.Amount;
        play.Picture("burning-ground");
        play.Until(() => health.Amount < left, 3);

        // Five units to the side and healed, the player must keep full health for three seconds:
        // the fire belongs to the place and doesn't follow them.
        play.PutAt(play.Character.Position + new Vector3(0, 0, 5)).Character.Stats.Health.FullHeal(notify: false);
        play.Pass(3);
        Assert.Equal(health.Maximum, health.Amount);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASemaphoreMendsItselfUnlessItIsInterrupted(bool interrupts)
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var semaphore = play.Spawn("mur_avatar_machine_semaphore", new(4, 0, 0)).Model;
        var health = semaphore.Stats.Health;
        semaphore.Hit(new HitParams { Damage = (int)(0.6 * health.Maximum), Attacker = play.Character });
        // The half second makes sure that the mending is under way, so that the knockback has
        // something to interrupt.
        play.Until(() => semaphore.Actions.Peek() is ScenarioAttackAction, 12).Pass(0.5);
        if (interrupts)
            semaphore.Knockback(Vector3.UnitX, play.References.WeaponComboAttacks["sword_chop"].AttackActionDescription!);
        play.Pass(4);
        // The hit leaves about 40 percent. Left in peace, the semaphore must climb to half or
        // more; interrupted, it must still be below.
        Assert.Equal(interrupts, health.Percent < 0.5);
    }

    [Fact]
    public void ACatsClawsPoisonAndThePoisonOutlastsTheCat()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var (cat, health) = (play.Spawn("mur_avatar_murvel_37_cat_1", new(2, 0, 0), level: 8).Model, play.Character.Stats.Health);
        // Attacks with the key until the cat has been hit by someone, which gives it cause to
        // fight back.
        play.Until(() => play.Targets.EnemyTarget?.Model == cat).HoldUntil(Key.F, () => cat.LastHit.Attacker is not null);
        play.Until(IsPoisoned, 40).Pass(0.5).Picture("poisoned");

        play.Battle.Location.RemoveLocationObject(cat);
        var left = health.Amount;
        // With the cat removed, health must still fall, which is the poison at work; afterwards
        // the effect has to run out by itself.
        play.Until(() => health.Amount < left, 4).Until(() => !IsPoisoned(), 5);

        bool IsPoisoned() => play.Character.StatusEffects.Effects
            .Any(effect => effect.TypeDescription == play.References.BuiltinStatusEffectTypes.PoisonDamageOverTime);
    }

    [Fact]
    public void ABossMarksTheGroundAndMissesWhoLeavesIt()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var boss = play.Spawn("mur_avatar_boss_1", new(8, 0, 0), level: 18).Model;
        var (stood, health) = (play.Character.Position, play.Character.Stats.Health);
        boss.Hit(new HitParams { Damage = 1, Attacker = play.Character });
        play.Until(() => play.All<CircleAreaFieldController>().Count > 0, 5).Pass(0.9).Picture("boss-warns");
        // The mark must lie where the player stood when the boss was provoked, so that stepping
        // aside is a fair answer to it.
        Assert.True(play.All<CircleAreaFieldController>()[0].Transform.Position.IsInRangeXZ(stood, 0.5f));

        // Waits for the boss to finish its action, so that the untouched health is read after the
        // blow and not before it.
        play.PutAt(stood + new Vector3(0, 0, 5)).Until(() => boss.Actions.IsEmpty, 4);
        Assert.Equal(health.Maximum, health.Amount);

        // Wounded first, so that there is something to regain when the player goes far off; the
        // boss must then heal completely.
        boss.Stats.Health.Hit(100);
        play.PutAt(boss.Position + new Vector3(-26, 0, 10)).Until(() => boss.Stats.Health.Percent == 1);
    }

    [Fact]
    public void ABossIsBeatenByKeysAndGivesItsBarBack()
    {
        // The attack key would gather what lies closer than the boss.
        using var play = PlaySession.InMidGame().InTheOpen().ClearPlot();
        var boss = play.Spawn("mur_avatar_boss_2", new(5, 0, 0), level: 25).Model;
        var bar = play.Hud.EnemyHealthBarsController.BossHealthController;
        // Waits until the boss holds both the bar and the player's target, so that the held key
        // strikes the boss from the start.
        play.Until(() => bar.Character == boss && play.Targets.EnemyTarget?.Model == boss, 10)
            .Down(Key.F).Until(() => boss.Stats.Health.Percent < 0.4f, 60).Picture("boss-fight");
        // The key is released before the last wait, which checks that the bar lets go of its dead
        // boss.
        play.Until(() => boss.IsDead, 60).Up(Key.F).Until(() => bar.Character is null, 5);
        Assert.False(play.Character.IsDead);
    }

    [Fact]
    public void OneThatIsWonOverComesAlongAndFightsForThePlayer()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var murvel = play.Spawn("mur_avatar_murvel_10_rabbit_1", new(5, 0, 0), level: 10); // It has to survive the fight.
        // Raised before the key is pressed, so that winning the creature over doesn't hang on the
        // player's starting wisdom.
        play.Character.Stats.Wisdom.SetIncrementFromCheats(20);
        play.Pass(1).StandAt(murvel).Press(Key.E).Until(() => play.Character.Taming.IsCharacterDefender(murvel.Model), 3);

        // The player jumps 14 units away, so the creature being within four units afterwards means
        // it has followed.
        var home = play.Character.Position + new Vector3(-14, 0, 0);
        play.PutAt(home).Until(() => murvel.Model.Position.IsInRangeXZ(play.Character.Position, 4), 15);

        var machine = play.Spawn(Tripod, new(6, 0, 0)).Model;
        // Halved so that the creature has a chance to win. The next wait wants proof that it
        // strikes, and the one after accepts either of the two falling.
        machine.Stats.Health.Set(machine.Stats.Health.Maximum / 2);
        play.Until(() => machine.LastHit.Attacker == murvel.Model, 20);
        play.Until(() => machine.IsDead || murvel.Model.IsDead, 90);
        Assert.Equal(Attitude.Friendly, murvel.Model.GetRelationTo(play.Character).Attitude);
    }

    [Fact]
    public void APlayerWhoCannotBeReachedIsGivenUp()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var machine = play.Spawn(Tripod, new(6, 0, 0)).Model;
        play.Until(() => machine.States.Agro.Activated, 2);
        // The agent is switched off before the player is lifted nine units, so that it doesn't tie
        // them to the ground where the machine could reach them.
        play.Battle.PlayerCharacter.Movement.SetCinematicMotionMode(navMeshAgentActive: false);
        play.Character.SetPosition(play.Character.Position + new Vector3(0, 9, 0));
        play.Until(() => !machine.States.Agro.Activated, 12);
    }

    [Fact]
    public void AnAttackThatWasBrokenOffSwingsAgainAndEndsWhenItsTargetGoes()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var (attacker, victim) = (play.Spawn("mur_npc_odo", new(3, 0, 0)), play.Spawn("mur_npc_trader", new(9, 0, 0)));
        // The attacker's own tree is detached so that commands come only from the small tree run
        // here, stepped by hand.
        attacker.BehaviorTrees!.RemoveIntegration();
        var tree = attacker.Owner.Run("<Character name='foe'/>", "<AttackAction character='$foe' singleHit='true'/>");
        tree.SetVariableValue("foe", victim.Model);
        tree.Step();
        // Disabling the tree in mid-attack has to release the command as well, or the attacker
        // would go on without a tree to guide it.
        tree.DisableBehavior();
        Assert.False(attacker.Command.IsActive);

        tree.EnableBehavior();
        // Tuple elements are evaluated from left to right, so IsActive is read after the step that
        // should have started the attack again.
        Assert.Equal((BehaviorStatus.Running, true), (tree.Step(), attacker.Command.IsActive));

        play.Pass(0.5).Battle.Location.RemoveLocationObject(victim.Model);
        // A target that has gone must end the action as a failure, and with the command released,
        // rather than leave it running.
        Assert.Equal((BehaviorStatus.Failure, false), (tree.Step(), attacker.Command.IsActive));
    }

    [Fact]
    public void ABeatenMurvelIsGoneAtOnce()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var beaten = play.Spawn("mur_avatar_murvel_01_lizard_1", new(3, 0, 0));
        // Killed outright, without an attacker, since only the disappearance matters: every
        // renderer has to be off within 1.5 seconds.
        beaten.Model.Stats.Health.Kill();
        play.Until(() => beaten.ActiveSkeleton.AllRenderers.TrueForAll(static part => !part.Enabled), 1.5);
    }

    [Fact]
    public void WhoeverBreaksFreeOfADieStaysWithinReachOfTheNext()
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        // It is shy, and would run.
        var wild = play.Spawn("mur_avatar_murvel_10_rabbit_1", new(4, 0, 0));
        var catches = play.Player.Pets.CatchSystem;
        var weak = (int)wild.Model.Stats.CatchResistance.Amount;
        CatchResult? result = null;
        // Throws until one misses, with at most four attempts, numbered 0 to 3. Each result
        // arrives through the callback, so the loop waits for the catch to finish before it looks.
        for (var tries = 0; result != CatchResult.Miss; tries++)
        {
            Assert.InRange(tries, 0, 3);
            catches.TryCatch(new(wild.Model, play.Player, 1, weak, "mur_tools_murdice_1", Tries: 0), (outcome, _) => result = outcome, out _);
            play.Until(() => !catches.IsCatchProcessing, 5);
        }

        play.Pass(2.5);
        // After 2.5 seconds of freedom the creature must still be the player's target, the very
        // same object, and so within reach of another throw.
        Assert.Same(wild, play.Targets.EnemyTarget);
    }

    [Theory]
    [InlineData(0.3, true)]
    [InlineData(0.5, false)]
    public void NoBlowCountsDoubleAgainstAHalfBeatenMurvelThatADieCouldCatch(double lost, bool doubles)
    {
        using var play = PlaySession.AtHome(static test => test.Wear("mur_tools_murdice_1")).InTheOpen().ClearPlot();
        var wild = play.Spawn("mur_avatar_murvel_01_lizard_1", new(3, 0, 0), level: 3).Model;
        wild.Hit(new HitParams { Damage = (int)(lost * wild.Stats.Health.Maximum), Attacker = play.Character });
        // The player leaves once the area attack has begun, so that it strikes nothing and the
        // creature loses its balance.
        play.Until(() => wild.Actions.Peek() is AoeWeaponAttackAction, 15).PutAt(play.Character.Position + new Vector3(0, 0, -9));
        play.Until(() => Has(wild, "off_balance"), 8).Pass(0.2);
        // The creature is off balance in both cases, but the player gains the opening only when 30
        // percent was lost. At half, where a die could catch it, the bonus must be withheld.
        Assert.Equal(doubles, Has(play.Character, "opening"));

        static bool Has(CharacterModel character, string effect) => character.StatusEffects.Effects.Any(active => active.TypeDescription.Id == effect);
    }

    [Fact]
    public void ThinkingAllocatesNothing()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var creatures = new[] { play.Spawn(Tripod, new(16, 0, 0)), play.Spawn("mur_avatar_murvel_10_rabbit_1", new(6, 0, 0)) };
        play.Pass(1);
        // Lists grow when a creature does something for the first time, which may be in a later round.
        long allocated = 1;
        for (var round = 0; round < 6 && allocated != 0; round++)
        {
            // Counts this thread's allocations only, so that other threads can't spoil the result.
            // The measured part is a plain loop over an array, which allocates nothing itself and
            // gives each creature 100 ticks.
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var tick = 0; tick < 200; tick++)
                creatures[tick % 2].BehaviorTrees!.ForceTick(0.2);
            allocated = GC.GetAllocatedBytesForCurrentThread() - before;
        }

        Assert.Equal(0, allocated);
    }
}
