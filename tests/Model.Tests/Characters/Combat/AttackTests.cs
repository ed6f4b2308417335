/*
 * Checks whom an attack hits, when it hits and what ends it. Most tests place dummies around a
 * player at the origin, start a swing through Arena and advance the clock, because damage lands
 * only as time passes; then they read the health lost or the events collected. Walls are segments
 * on the ground plane, given as pairs of x and z. Handlers can be attached after the swing has
 * started, since its first hit comes 0.5 later.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Items;

namespace Murvel.Model.Tests.Characters;

public class AttackTests
{
    // The player stands at the origin and attacks "target".
    private static readonly (string Name, float X, float Z)[] Crowd =
    [
        ("target", 0, 2), ("beside", 0.9f, 3), ("wide", -1.1f, 3.5f), ("at44", 2.78f, 2.88f), ("at46", -2.88f, 2.78f), ("far", 0, 5.2f),
        ("behind", 0, -2),
    ];

    private readonly TestWorld _test = Arena.Create();

    private CharacterModel Player => _test.Character;

    [Theory]
    [InlineData("simple", false, "target:100")]
    [InlineData("cone", false, "target:100 beside:100 wide:100 at44:100")]
    [InlineData("double_cone", false, "target:200 beside:200 wide:200 at44:200")]
    [InlineData("line", false, "target:100 beside:100")]
    [InlineData("radius", false, "target:100 behind:100")]
    [InlineData("blast", false, "target:100 beside:100 wide:100")]
    [InlineData("budget", false, "target:100 beside:100 wide:50")]
    [InlineData("ricochet", false, "target:100 behind:50")]
    [InlineData("laser", false, "target:200")]
    [InlineData("burst", false, "target:300")]
    [InlineData("scenario", false, "")]
    [InlineData("cone", true, "target:100 wide:100")]
    [InlineData("line", true, "target:100")]
    [InlineData("blast", true, "target:100 wide:100")]
    [InlineData("budget", true, "target:100 wide:100")]
    public void AnAttackHitsExactlyThoseInItsShape(string weapon, bool wallOnTheRight, string expected)
    {
        var crowd = Crowd.Select(one => (one.Name, Dummy: _test.Dummy(one.X, one.Z))).ToList();
        // Both stand between the player and the target, in the path of the attack, and still must
        // not be hurt.
        var (friend, tamed) = (_test.Spawn("mur_npc_odo", Vector3.UnitZ), _test.Dummy(0, 1.5f));
        Player.Taming.AddDefender(tamed);
        if (wallOnTheRight)
            _test.Walls.Add((new Vector2(0.5f, -9), new Vector2(0.5f, 9)));

        _test.Swing(weapon, crowd[0].Dummy);
        // Long enough for two laser hits, at 0.5 and 1, but not for the third at 1.5, hence 200.
        _test.Advance(1.25, step: 0.125);

        Assert.Equal(expected, string.Join(' ', crowd.Where(one => one.Dummy.Lost() > 0).Select(one => $"{one.Name}:{one.Dummy.Lost()}")));
        Assert.Equal(0, friend.Lost() + tamed.Lost() + Player.Lost());
    }

    [Theory]
    [InlineData("simple")]
    [InlineData("cone")]
    [InlineData("double_cone")]
    [InlineData("line")]
    [InlineData("radius")]
    [InlineData("ricochet")]
    [InlineData("laser")]
    [InlineData("bow")]
    public void AWallInFrontOfTheTargetStopsEverything(string weapon)
    {
        // The second dummy is on the player's side of the wall and within the radius attack's 2.5.
        // That it stays unhurt too shows that the attack does nothing at all, and not just that
        // the wall shields its target.
        var (target, behind) = (_test.Dummy(), _test.Dummy(0, -1));
        _test.Walls.Add((new Vector2(-9, 1), new Vector2(9, 1)));
        Player.States.Auto.Activate();

        _test.Swing(weapon, target);
        _test.Advance(2);

        Assert.Equal(0, target.Lost() + behind.Lost());
    }

    [Theory]
    [InlineData("simple", "0.5 hit, 1.25 done")]
    [InlineData("burst", "0.5 hit, 0.75 hit, 1 hit, 1.5 done")]
    [InlineData("double_cone", "0.5 hit, 0.75 hit, 1.25 done")]
    [InlineData("laser", "0.5 hit, 1 hit, 1.5 hit, 2 hit")]
    [InlineData("pulse", "0.5 hit, 0.75 hit, 1 hit, 1.25 hit, 1.5 hit, 1.75 hit, 2 hit")]
    public void ASwingKeepsItsTimes(string weapon, string expected)
    {
        var (start, events) = (_test.Clock.Now, new List<string>());
        var attack = _test.Swing(weapon, _test.Dummy());
        // The invariant format keeps the decimal point whatever the culture of the machine, as the
        // expected texts need.
        attack.OnHit += _ => events.Add(FormattableString.Invariant($"{_test.Clock.Now - start} hit"));
        attack.Completed += _ => events.Add(FormattableString.Invariant($"{_test.Clock.Now - start} done"));

        // Hits are noticed on a grid of 0.25. The burst hits at 0.5, 0.75 and 1 and ends 0.5 after
        // its last shot. The two beams have no end in the list, because the button stays down:
        // laser repeats every 0.5, and pulse every 0.25, the shot interval of its combo.
        _test.Advance(2, step: 0.25);

        Assert.Equal(expected, string.Join(", ", events));
    }

    [Theory]
    [InlineData(0.25, 2, 0)]
    [InlineData(0.75, 2, 100)]
    [InlineData(1.75, 2, 0)]
    [InlineData(0.75, 7, 100)]
    [InlineData(0.75, 7.1f, 0)]
    public void AnArrowHitsIfItIsLetGoInTimeAndItsTargetIsStillNear(double heldFor, float distance, int damage)
    {
        // The bow needs a charge of 0.5 and misses when held too long, so 0.25 and 1.75 fail and
        // 0.75 hits. The target may be as far as the range of 5 plus the runaway range of 2: 7
        // still counts, 7.1 does not.
        var target = _test.Dummy(0, distance);
        _test.Swing("bow", target);
        _test.Advance(heldFor, step: 0.25);
        Assert.True(Player.States.HeavyLoad.Activated);

        Player.States.AttackPressed.Deactivate();
        _test.Advance(1);

        // Hit or miss, the shot has to leave the player with no action running and no heavy load.
        Assert.Equal((damage, true, false), (target.Lost(), Player.Actions.IsEmpty, Player.States.HeavyLoad.Activated));
    }

    [Fact]
    public void ABeamLetsGoOfATargetThatWalksAway()
    {
        var target = _test.Dummy(0, 5.9f);
        _test.Swing("laser", target);
        _test.Advance(0.6);
        // The beam has hit once, at 0.5. Moving from 5.9 to 6.1 breaks it before the next hit at
        // 1, although the button is still held.
        target.SyncPosition(new Vector3(0, 0, 6.1f));
        _test.Advance(2);

        Assert.Equal((100, true, false), (target.Lost(), Player.Actions.IsEmpty, Player.States.HeavyLoad.Activated));
    }

    [Fact]
    public void AScenarioAttackTellsTheSceneWhereItEnds()
    {
        var shots = new List<(bool, Vector3?, string)>();
        void Cast(CharacterModel? target)
        {
            ((ScenarioAttackAction)_test.Swing("scenario", target)).OnScenarioStarted +=
                shot => shots.Add((shot.Miss, shot.TargetPosition, shot.AttackActionScenarios[0].Id));
            // Outlasts the swing of 1.25, so that one cast is over before the next begins.
            _test.Advance(1.5);
        }

        Cast(_test.Dummy(0, 4));
        Cast(null);
        _test.Walls.Add((new Vector2(-9, 1), new Vector2(9, 1)));
        Cast(_test.Dummy(0, 4));

        // A hit ends at the target. Without a target the shot is a miss that ends at the full
        // range of 5 straight ahead, and with a wall it is a miss that ends on the wall at z = 1.
        Assert.Equal(
            [(false, new Vector3(0, 0, 4), "earth_bolt"), (true, new Vector3(0, 0, 5), "earth_bolt"), (true, new Vector3(0, 0.6f, 1), "earth_bolt")], shots);
    }

    [Fact]
    public void OnlyAnAreaAttackCanBeAimedAtAPoint()
    {
        var (near, there) = (_test.Dummy(0, 1), _test.Dummy(4, 4));
        // The weapon the player starts with has no area, so there is no attack to return.
        Assert.Null(Player.AttackCoordAction(_test.Location, there.Position));

        Player.Weapon.Override(_test.References.Weapons["test_blast"]);
        Player.AttackCoordAction(_test.Location, there.Position);
        _test.Advance(1);

        // The blast is centred on the point and not on the player: the near dummy is 5 away from
        // it, twice the radius of 2.5.
        Assert.Equal((0, 100), (near.Lost(), there.Lost()));
    }

    [Fact]
    public void AShoveIsCappedAndInterruptsItsTargetsSwing()
    {
        var (target, pushes) = (_test.Dummy(), new List<Vector3>());
        target.OnKnockback += (push, _) => pushes.Add(push);
        _test.Swing("shove", target);
        _test.Advance(0.2);
        // Started at 0.2, this swing would land at 0.7, but the shove arrives at 0.5 and stuns its
        // target first.
        target.AttackTargetAction(_test.Location, Player);

        _test.Advance(1);

        // The weapon asks for a push of 5, and 2 is what arrives.
        Assert.Equal([new Vector3(0, 0, 2)], pushes);
        Assert.Equal((0, true), (Player.Lost(), target.States.Stun.Activated));
    }

    [Theory]
    [InlineData(10, false, 4)]
    [InlineData(5, false, 5)]
    [InlineData(10, true, 10)]
    public void AChargedAttackNeedsItsPointsAndAVoice(double points, bool silenced, double left)
    {
        var attacker = _test.Dummy();
        attacker.Stats.SkillPoint.SetAmount(points);
        attacker.States.Silence.Set(silenced);
        attacker.Weapon.SetAttackDescription(_test.References.Attacks["test_charged"]);

        attacker.AttackTargetAction(_test.Location, Player);
        _test.Advance(2);

        // The attack costs 6 points: 10 leaves 4, while 5 is too few and stays untouched. Points
        // spent and damage done go together, so a refused attack is not replaced by an ordinary
        // blow.
        Assert.Equal((left, left < points), (attacker.Stats.SkillPoint.Amount, Player.Lost() > 0));
    }

    [Theory]
    [InlineData("ricochet", 0, -2, 50)]
    [InlineData("double_cone", 0, 3, 150)]
    [InlineData("torch", 0, 2, 120)]
    public void AKillCountsWhicheverPartOfTheAttackMadeIt(string weapon, float x, float z, int health)
    {
        _test.SetStoryLevel(10);
        var victim = _test.Dummy(x, z);
        // Set so that the first blow alone cannot kill: the bounce deals the 50, the second cone
        // finishes the 150, and the burn has to add 20 to the torch's 100.
        victim.Stats.Health.Set(health);

        _test.Swing(weapon, weapon == "torch" ? victim : _test.Dummy());
        // Leaves time for the burn, which lasts 4 after the hit at 0.5.
        _test.Advance(6);

        Assert.Equal((true, 4), (victim.IsDead, _test.Player.Exp));
    }

    [Fact]
    public void WhatBreaksIsReportedOnceAndTheSwingGoesOn()
    {
        var broken = new List<string>();
        _test.World.WorldEventBus.OnDurabilityItemBroken += stack => broken.Add(stack.Id);
        string[] gear = ["mur_weapon_melee_spear_1_common", "mur_backpack_1_common"];
        // Leaves each piece with a durability of 1, so that its next wear breaks it.
        foreach (var item in gear.Select(id => (DurabilityInventoryStack)_test.Wear(id)))
            item.ChangeDurability(1 - item.Durability);

        var attack = Player.AttackTargetAction(_test.Location, _test.Dummy());
        attack.OnCanceled += _ => Assert.Fail("The swing was cancelled.");
        _test.Advance(2);
        // The spear breaks on the player's own blow; the backpack needs the player to be hit,
        // which the duel brings about.
        _test.Duel(Player, _test.Spawn(Arena.Tripod, Vector3.UnitZ), maxSeconds: 5);

        Assert.True(attack.WeaponBroken);
        // Equal lists mean that neither piece was reported twice, and that the spear came first.
        Assert.Equal(gear, broken);
        Assert.Equal("fist", Player.Weapon.Description.Id);
    }
}
