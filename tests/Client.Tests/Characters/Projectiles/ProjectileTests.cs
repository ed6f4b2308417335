/*
 * Plays out arrows, thrown balls, scenario projectiles and explosives, and checks when they hurt,
 * whom they hit and what remains afterwards. Most tests spawn a passive creature in a Yard and
 * attack it with Shoot, which presses the key, or with Cast, which starts a scenario directly and
 * waits for its end. The others use a session in a real location. The battle's list of running
 * location actions is the shared measure: a shot in flight is an entry there, and an attack is
 * over once its entry has gone.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Tests.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Playing;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Characters;

public class ProjectileTests
{
    private const string Bow = "mur_weapon_range_bow_1_common";
    private const string Ball = "mur_tools_murdice_1";
    private const string Tripod = "mur_avatar_machine_tripod";

    [Fact]
    public void AnArrowHurtsOnlyWhenItArrivesAndSticksForAWhile()
    {
        using var yard = new Yard(test => test.Wear(Bow));
        var foe = yard.Spawn(Tripod, new Vector3(6, 0, 0), level: 10);
        var health = foe.Model.Stats.Health.Amount;

        Shoot(yard);
        var arrow = (ArrowLocationAction)yard.Play.Battle.LocationActions.Running[0];
        // The arrow is already running here, so unchanged health proves that the release itself
        // does no damage.
        Assert.Equal(health, foe.Model.Stats.Health.Amount);
        yard.Play.Until(() => arrow.IsFixed, seconds: 0.5).Pass(0.2).Picture("arrow-hit").Pass(0.8);

        Assert.True(foe.Model.Stats.Health.Amount < health);
        var shaft = Assert.Single(yard.Play.All<ArrowController>(), found => found.IsInited);
        // Only the horizontal distance counts, so the height at which the arrow sticks does not
        // matter.
        Assert.True(shaft.Transform.Position.IsInRangeXZ(foe.Model.Position, 1.2f));
        yard.Play.Until(() => !shaft.IsInited, seconds: 10);
    }

    [Fact]
    public void ATargetThatLeavesEndsTheArrowAndTheCommand()
    {
        using var yard = new Yard(test => test.Wear(Bow));
        var foe = yard.Spawn(Tripod, new Vector3(6, 0, 0), level: 10);
        Shoot(yard);
        var arrow = (ArrowLocationAction)yard.Play.Battle.LocationActions.Running[0];

        // The target goes while the arrow is in flight. The arrow must then complete without ever
        // being fixed, and the hero's command must end with it instead of waiting for a hit.
        yard.Play.Battle.Location.Characters.RemoveCharacterFromLocation(foe.Model);
        yard.Play.Pass(1);

        Assert.True(arrow is { IsComplete: true, IsFixed: false });
        Assert.False(yard.Hero.Command.IsActive);
        Assert.DoesNotContain(yard.Play.All<ArrowController>(), found => found.IsInited);
    }

    [Fact]
    public void ABallFailsAndAnotherCatches()
    {
        using var yard = new Yard(test =>
        {
            test.Wear("mur_weapon_melee_sword_1_common");
            test.Wear(Ball, 20);
        });
        var (play, hero) = (yard.Play, yard.Hero);
        var (catches, pets) = (play.Player.Pets.CatchSystem, play.Player.Pets.Pets.AllPets.Count);
        var (failures, throws) = (0, 0);
        var lizard = yard.Spawn(Yard.Lizard, new Vector3(5, 0, 0));

        // It is weakened after the first failure; one that is caught sooner is replaced.
        while (true)
        {
            // Read anew for each throw, because an early catch raises it too. Example: the first
            // throw fails, so failures becomes 1 and the lizard's health drops to 2; the second
            // catches, so the loop ends with two throws and 18 balls left. Had the first throw
            // caught, failures would still be 0 and a new lizard would take its place.
            var before = play.Player.Pets.Pets.AllPets.Count;
            // The lizard may have just been replaced, so the key waits until the current one is
            // the target.
            play.Until(() => play.Targets.EnemyTarget == lizard).Press(Key.V);
            play.Until(() => catches.IsCatchProcessing, seconds: 2).Pass(0.7).Picture("ball-catching")
                .Until(() => !catches.IsCatchProcessing).Pass(0.3).Picture(failures == 0 ? "ball-first" : "ball-last").Pass(0.7);
            throws++;
            if (play.Player.Pets.Pets.AllPets.Count > before && failures == 0)
                lizard = yard.Spawn(Yard.Lizard, new Vector3(5, 0, 0));
            else if (play.Player.Pets.Pets.AllPets.Count > before)
                break;
            else if (failures++ == 0)
                lizard.Model.Stats.Health.Set(2);
        }

        Assert.True(play.Player.Pets.Pets.AllPets.Count > pets);
        Assert.Equal(20 - throws, hero.Model.Equip.StackAmount(Ball));
        // The one-handed attack belongs to the sword, so this shows that the weapon is back in
        // hand after the throws.
        Assert.Equal(WeaponContainer.WeaponAttackAnimation.OneHand, hero.Animation.CurrentWeapon?.WeaponContainer?.AttackAnimation);
    }

    [Theory]
    [InlineData("brawler")]
    [InlineData("tank")]
    [InlineData("skirmisher")]
    [InlineData("caster")]
    public void AMurvelDoesWhatItsKindIsKnownFor(string kind)
    {
        using var play = PlaySession.AtHome().UntilMortal();
        var (hero, call) = (play.Character, $"murvel_call_{kind}_");
        // Looks the avatar up by the prefix of its charged attacks, so the test names no avatar;
        // First throws if none has such an attack.
        var avatar = play.References.Avatars.Values.First(each => each.ChargeAttacks.Attacks.Any(attack => attack.Id.StartsWith(call)));
        var murvel = play.Spawn(avatar.Id, new Vector3(3, 0, 0), level: 10).Model;
        murvel.Hurt(1, hero);

        // It draws among its charged attacks.
        play.Until(() =>
        {
            // The condition also acts on each check: it refills the murvel's skill points and the
            // hero's health, so neither a lack of points nor the hero's death cuts the wait short.
            // No assertion follows; the wait of at most 60 seconds is the check.
            murvel.Stats.SkillPoint.SetAmount(100);
            hero.Stats.Health.Set(hero.Stats.Health.Maximum);
            return murvel.Actions.Peek() is WeaponAttackAction { Attack: { } attack } && attack.Id.StartsWith(call);
        }, seconds: 60).Pass(1.2).Picture($"call-{kind}");
    }

    [Fact]
    public void EveryScenarioOfTheGameDoesSomethingToSomebodyAndEnds()
    {
        using var yard = new Yard();
        var (play, hero, friend) = (yard.Play, yard.Hero.Model, yard.Spawn(Yard.Lizard, new Vector3(-2, 0, 0)).Model);
        // Gives scenarios that work on allies somebody besides the hero to act on.
        friend.SetBehaviourRelation(hero.BehaviourRelation, remember: false);
        // The spark from one signal fire to the next is only to be seen.
        foreach (var scenario in play.References.ProjectileScenarios.Values.Where(static scenario => scenario.Id != "beacon_spark"))
        {
            // What stays where it is sent from lies by the hand with the weapon.
            var foe = yard.Spawn(Tripod, new Vector3(scenario is { InputRange: > 0 and < 4 } or { InputRule: "self" } ? 0.8f : 4, 0, 0), level: 20);
            hero.StatusEffects.ClearStatusEffects();
            // Health is set and old effects are cleared before the handlers are attached, so these
            // changes do not count as a touch. Values of 50 leave room for harm, and for healing
            // where the maximum is higher.
            hero.Stats.Health.Set(50);
            friend.Stats.Health.Set(50);
            var touched = false;
            var subscriptions = new Subscriptions();
            // Any of the three may be the one affected, by a change of health or by a new status
            // effect; either is enough.
            foreach (var character in (CharacterModel[])[hero, friend, foe.Model])
            {
                subscriptions.Add(
                    character, nameof(character.OnHealthChange), (double _, double _, double _, bool _, bool _) => { touched = true; });
                subscriptions.Add(
                    character.StatusEffects, nameof(character.StatusEffects.OnStatusEffectAdded), (StatusEffect _) => { touched = true; });
            }

            // One blow in a few misses.
            for (var casts = 0; casts < 3 && !touched; casts++)
                Cast(yard, scenario, foe);
            // The hero and the friend serve for all scenarios, so without this their handlers
            // would pile up from round to round.
            subscriptions.End();

            // The id is the failure message, since one test covers the whole list.
            Assert.True(touched, scenario.Id);
            play.Battle.Location.Characters.RemoveCharacterFromLocation(foe.Model);
        }
    }

    [Theory]
    [InlineData("fire_bolt", true)]
    [InlineData("lob", false)]
    [InlineData("dart", false)]
    public void OnlyAHomingShotFindsWhoStepsAside(string scenario, bool isHit)
    {
        using var yard = new Yard();
        var foe = yard.Spawn(Tripod, new Vector3(9, 0, 0), level: 20);
        var hits = 0;
        foe.Model.OnHit += _ => hits++;
        // The foe steps four units aside right after the launch, before Cast starts waiting. The
        // target position was read at the launch and still names the old place, so only a shot
        // that follows the model can hit.
        Cast(yard, yard.Play.References.ProjectileScenarios[scenario], foe, () => yard.Put(foe, new Vector3(9, 0, 4)));
        Assert.Equal(isHit, hits > 0);
    }

    [Fact]
    public void AProjectileThatStaysWhereItHitHurtsAtOnce()
    {
        using var yard = new Yard();
        var foe = yard.Spawn(Tripod, new Vector3(4, 0, 0), level: 20);
        var hits = 0;
        foe.Model.OnHit += _ => hits++;
        Cast(yard, yard.Play.References.ProjectileScenarios["heat_wave"], foe, () =>
        {
            // A hit must be counted while the projectile is still fixed in place, and half a
            // second later it must be there still. That rules out damage dealt only when it ends.
            yard.Play.Until(() => IsStuck() && hits > 0, seconds: 1).Pass(0.5).Picture("heat-wave");
            Assert.True(IsStuck());
        });

        // The list pattern matches exactly one running action, so a second one makes it false too.
        bool IsStuck() => yard.Play.Battle.LocationActions.Running is [ProjectileLocationAction { IsFixed: true }];
    }

    [Fact]
    public void ACloudStaysUprightAboveWhomItFollows()
    {
        using var yard = new Yard();
        var foe = yard.Spawn(Tripod, new Vector3(4, 0, 0), level: 20);
        Cast(yard, yard.Play.References.ProjectileScenarios["storm_cloud"], foe, () =>
        {
            yard.Play.Pass(1);
            // Samples the cloud 30 times over about three seconds. An upward axis with Y = 1 is
            // vertical, so any tilt beyond the tolerance fails.
            for (var i = 0; i < 30; i++)
            {
                yard.Play.Pass(0.1);
                var cloud = Assert.Single(yard.Play.All<FxObject>(), static effect => effect is { IsSpawned: true, Owner.Name: "cloud" });
                Assert.Equal(1, cloud.Transform.Up.Y, 0.001f);
            }
        });
    }

    [Fact]
    public void ACastersAttackHurtsByItsBolt()
    {
        using var yard = new Yard();
        // Takes the first avatar whose default weapon attacks through a scenario, whatever its
        // name.
        var caster = yard.Play.References.Avatars.Values.First(
            avatar => avatar.DefaultWeapon.AttackActionDescription is ScenarioWeaponAttackActionDescription);
        var foe = yard.Spawn(caster.Id, new Vector3(12, 0, 0));
        var health = yard.Hero.Model.Stats.Health.Amount;

        // Spawn has taken the behaviour tree away, so the attack must be ordered by hand.
        foe.Command.Attack(yard.Hero, oneHit: true, checkWalls: true, isPlayer: false, this);
        yard.Play.Until(() => yard.Play.Battle.LocationActions.Running.Count == 1);
        Assert.Equal(health, yard.Hero.Model.Stats.Health.Amount);
        yard.Play.Until(() => yard.Hero.Model.Stats.Health.Amount < health, seconds: 1.5);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void DynamiteDamagesItsBuildingEvenIfThePlayerLeaves(bool leaves)
    {
        // Sets the tool and the price for destroying this building; the session then gives the
        // player just the one charge it costs.
        const string design = """
            {
              "buildings": { "mur_building_workshop_feeder_1": { "destruct_tool_tag": "mur_tools_dynamite_1", "destruct_tool_cost": 1 } }
            }
            """;
        // Filled in by the preparation callback while the session is being created, then used to
        // find the same building in the running battle.
        var id = "";
        using var play = PlaySession.AtHome(
            test =>
            {
                test.Give("mur_tools_dynamite_1");
                id = test.Place("mur_building_workshop_feeder_1").InstanceId;
            },
            new PlayOptions { Design = design });
        var (building, tool) =
            (play.Battle.Location.Buildings.ValuesToListAlloc.First(found => found.InstanceId == id), play.References.Tools["dynamite"]);
        play.PutAt(building.GetWorldPositionAlignedToGrid(play.Battle.Location.Description, 0.5f, 0.5f, 0));
        var (health, hits) = (building.Health, 0);
        play.Character.OnHit += _ => hits++;

        play.Character.SiegeBuilding(building, play.Battle.Location);
        // Within three seconds the charge is set and running. After one more second the building
        // must still be unhurt, so the damage belongs to the end of the action.
        play.Until(() => play.Battle.LocationActions.Running.Count == 1, seconds: 3).Pass(1);
        Assert.True(health > 0);
        Assert.Equal(health, building.Health);
        if (leaves)
            play.Travel("home_to_field");
        else
            play.Pass(tool.EndingTime);

        // Damage stops at zero: health 30 and damage 50 give 0, while health 80 gives 30. The
        // result is the same whether the player stays or travels away; only the hit on the player
        // differs.
        Assert.Equal(Math.Max(health - tool.ToolDamage, 0), building.Health);
        Assert.False(building.DynamiteAttached);
        Assert.Equal(leaves ? 0 : 1, hits);
    }

    [Fact]
    public void AStrongboxByTheLakeIsBlownOpenAndHurtsWhoeverStaysBesideIt()
    {
        using var play = PlaySession.InMidGame(test => test.Travel("forest_to_lake"));
        var box = play.Battle.Location.Buildings.FindByGenReferenceTag("lake_strongbox_1")!;
        play.PutAt(new Vector3(-48.4f, 0, 13.4f));
        var blasts = 0;
        // Counts only hits by dynamite, so a blow from anything else at the lake does not spoil
        // the count. A hit without a weapon description adds 0.
        play.Character.OnHit += hit => blasts += hit.WeaponDescription?.Id == "dynamite" ? 1 : 0;

        play.Character.SiegeBuilding(box, play.Battle.Location);
        play.Until(() => box.IsBroken, seconds: 6);

        Assert.Equal(1, blasts);
    }

    [Fact]
    public void NothingIsLeftInTheAirWhereAWeakeningBoltHasKilled()
    {
        using var yard = new Yard();
        var foe = yard.Spawn(Tripod, new Vector3(6, 0, 0));
        // The burn would last 60 seconds, far longer than the test, so its effects can only vanish
        // because the foe dies. The check below makes sure that there were some to remove.
        foe.Afflict("burn_damage_over_time", 60);
        yard.Play.Frames(3);
        Assert.NotEmpty(foe.Owner.Down<FxObject>());

        // With one point left, the bolt needs to do hardly any damage to kill.
        foe.Model.Stats.Health.Set(1);
        Cast(yard, yard.Play.References.ProjectileScenarios["earth_bolt"], foe);
        yard.Play.Pass(3).Picture("killed-weakened");

        Assert.True(foe.Model.IsDead);
        Assert.Empty(foe.Owner.Down<FxObject>());
    }

    [Theory]
    [InlineData("chasing_cloud")]
    [InlineData("ember_patch")]
    public void CloudsAndFiresOutliveWhoeverHasSentThemButNotTheirTime(string scenario)
    {
        using var yard = new Yard();
        var (battle, sender) = (yard.Play.Battle, yard.Spawn(Tripod, new Vector3(2, 0, 0)).Model);
        // Called directly because Cast sends from the hero and waits for the end, while here
        // another creature must be the sender and die halfway.
        battle.ProjectileScenariosManager.PlayScenario(
            yard.Play.References.ProjectileScenarios[scenario],
            new ProjectileScenarioContext(yard.Play.Game, battle, sender) { TargetModel = yard.Hero.Model });
        yard.Play.Pass(0.5);
        Assert.Single(battle.LocationActions.Running);

        // The action has to survive its sender's death by half a second at least, and then end by
        // itself within five.
        sender.Stats.Health.Kill();
        Assert.Single(yard.Play.Pass(0.5).Battle.LocationActions.Running);
        yard.Play.Until(() => battle.LocationActions.Running.Count == 0, seconds: 5);
    }

    /// <summary>One press is one arrow, which flies once the bow is drawn.</summary>
    private static void Shoot(Yard yard) => yard.Play.Press(Key.F).Until(() => yard.Play.Battle.LocationActions.Running.Count > 0, seconds: 2);

    /// <summary>
    /// Starts a scenario from the hero at the foe, runs the callback while it is under way, then
    /// waits up to six seconds. Both counts must be zero, since a scenario may be finished while
    /// its projectile still flies, or be between two actions.
    /// </summary>
    private static void Cast(Yard yard, ProjectileScenarioDescription scenario, GameCharacterController foe, Action? meanwhile = null)
    {
        var battle = yard.Play.Battle;
        battle.ProjectileScenariosManager.PlayScenario(scenario, new ProjectileScenarioContext(yard.Play.Game, battle, yard.Hero.Model)
        {
            TargetModel = foe.Model, TargetPosition = foe.Model.Position, MasterWeaponDescription = yard.Hero.Model.Weapon.Description,
        });
        meanwhile?.Invoke();
        yard.Play.Until(() => battle.ProjectileScenariosManager.Count == 0 && battle.LocationActions.Running.Count == 0, seconds: 6);
    }
}
