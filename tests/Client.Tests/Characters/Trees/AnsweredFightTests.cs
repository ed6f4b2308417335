/*
 * Plays whole fights in a simulated session and checks how much of the player's health they cost,
 * how long they last, or who gets struck. A test sets up a PlaySession with level and gear, places
 * an enemy and as a rule provokes it with a one-point hit that names the hero as attacker. Then
 * play.Until runs the game while its condition is polled, and that condition often steers the hero
 * through Footwork as well. Damage is collected by handlers on OnHit, several of which heal the
 * hero so that losses can be counted beyond one health bar. Where several fights share a session,
 * a handler has to come off and the enemy has to be gone before the next one starts.
 */
using System.Globalization;
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Platform.Input;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Characters;

/// <summary>Fights at fair level and in fair gear, mostly without a pet: once with the attack key held down, once with an eye on the enemy.</summary>
public sealed class AnsweredFightTests(ITestOutputHelper output)
{
    /// <summary>The gear's tier, the level of both, and the kinds that are met there.</summary>
    public static TheoryData<int, int, string[]> Meetings => new()
    {
        { 1, 3, ["machine_tripod", "murvel_01_lizard_1", "murvel_37_cat_1"] },
        { 1, 4, ["murvel_10_rabbit_1", "murvel_16_licker_1", "murvel_85_firefox_1", "murvel_64_snake_1"] },
        { 1, 6, ["machine_drone", "machine_semaphore", "murvel_52_salamander_1", "murvel_13_beaver_1"] },
        { 1, 11, ["machine_tripod", "machine_drone", "machine_semaphore"] },
        { 1, 18, ["machine_glass"] },
        { 2, 22, ["machine_crawler", "murvel_46_stone_1"] },
        { 3, 42, ["machine_hailer"] },
        { 4, 62, ["machine_sentry", "machine_camera"] },
        { 1, 18, ["boss_1"] },
        { 2, 38, ["boss_2"] },
        { 3, 58, ["boss_3"] },
        { 4, 80, ["boss_4"] },
    };

    /// <summary>
    /// Fights every kind twice and collects the rows that miss the bounds instead of stopping at
    /// the first, so that one run shows the balance of the whole group.
    /// </summary>
    [Theory]
    [MemberData(nameof(Meetings))]
    public void WhoAnswersAnEnemyTakesLittleHarmAndWhoOnlyHoldsTheKeyNeedsATonic(int tier, int level, string[] enemies)
    {
        // One session serves all the kinds of a row, which works because Fight puts position,
        // health, effects and gear in order before it begins.
        using var play = PlaySession.AtHome(test => Outfit(test, tier, level)).InTheOpen();
        var rows = new List<string>();
        foreach (var enemy in enemies)
        {
            // Tuple elements are evaluated from left to right, so the fight with the key held down
            // comes first.
            var (held, answered) = (Fight(play, enemy, level, answers: false), Fight(play, enemy, level, answers: true));
            var row = string.Create(
                CultureInfo.InvariantCulture,
                $"{enemy,-24} level {level,2}   held {held.Seconds,5:F1} s {held.Lost,5:P0}   answered {answered.Seconds,5:F1} s {answered.Lost,5:P0}");
            output.WriteLine(row);
            var isKeeper = enemy.StartsWith("boss", StringComparison.Ordinal);
            // Lost is a share of the health bar and may exceed 1. An ordinary enemy must take at
            // least 0.1 from whoever holds the key; if it takes 0.15, whoever answers may lose
            // 0.105, and if it takes 0.4, the cap of 0.17 applies. A keeper must take at least
            // 0.8; at 1.0 the limit for answering is 0.7, at 1.5 it is 0.8. Answering may last up
            // to three times as long.
            if (held.Lost < (isKeeper ? 0.8 : 0.1) || answered.Lost > Math.Min(isKeeper ? 0.8 : 0.17, 0.7 * held.Lost) || answered.Seconds > 3 * held.Seconds)
                rows.Add(row);
        }

        Assert.True(rows.Count == 0, string.Join('\n', rows));
    }

    /// <summary>Once the first lessons are over. A murvel shortens the fight and may draw a blow upon itself, but not each time; and a bow keeps nobody off.</summary>
    [Theory]
    [InlineData("machine_tripod", 5, 5)]
    [InlineData("machine_drone", 5, 5)]
    [InlineData("murvel_67_deer_1", 3, 5)]
    [InlineData("murvel_43_fish_1", 3, 5)]
    [InlineData("murvel_70_owlbear_1", 3, 5)]
    [InlineData("machine_tripod", 5, 5, "range_bow")]
    [InlineData("machine_drone", 5, 5, "range_bow")]
    [InlineData("murvel_67_deer_1", 4, 5, "range_bow")]
    [InlineData("murvel_70_owlbear_1", 4, 5, "range_bow")]
    [InlineData("machine_drone", 17, 19, "range_bow")]
    [InlineData("murvel_22_lynx_1", 18, 19, "range_bow", 3)]
    public void WhoOnlyHoldsTheKeyBesideAMurvelSoonLosesMoreThanAQuarterOfTheHealth(string enemyId, int level, int ownLevel, string weapon = "melee_sword", int rank = 1)
    {
        using var play = PlaySession.AtHome(test =>
        {
            Outfit(test, 1, ownLevel);
            test.Wear($"mur_weapon_{weapon}_1_common");
            // Integer division gives the murvel about half of the player's level, rounded up: 5
            // becomes 3 and 19 becomes 10.
            test.GiveCompanion("fish_1").SetPetLevel((ownLevel + 1) / 2, firstCreation: false);
        }).InTheOpen().Pass(2);
        var (held, answered) = (Lose(answers: false), Lose(answers: true));
        output.WriteLine($"{enemyId}, {weapon}: held {string.Join(", ", held)}, answered {string.Join(", ", answered)}");
        // The worst of three fights counts for holding the key, because the murvel may draw the
        // blows in the others. For answering it is the average, so one unlucky blow can be made up
        // for.
        Assert.InRange(held.Max(), 0.28, 0.7);
        Assert.InRange(answered.Average(), 0, 0.1);

        // ToList makes the three fights happen here and once. Left lazy, the list would be fought
        // anew by string.Join and again by Max or Average, with different results.
        List<double> Lose(bool answers) => Enumerable.Range(0, 3).Select(_ => Math.Round(Fight(play, enemyId, level, answers, rank).Lost, 2)).ToList();
    }

    /// <summary>A patrol in the first valley, met by somebody who knows nothing but the attack key.</summary>
    [Fact]
    public void ABeginnerOutlivesAPatrolOfTwo()
    {
        using var play = PlaySession.AtHome(static test =>
        {
            Outfit(test, 1, 3);
            test.GiveCompanion("fish_1");
        }).InTheOpen().PutAt(new Vector3(10, 0, -16)).Pass(2);
        // Has to follow PutAt, since the ground is cleared around the place where the hero stands
        // at that moment.
        ClearGround(play);
        var (hero, feet) = (play.Character, new Footwork(play));
        // The bar is filled once and not again during the fight, so the hero can really die here.
        hero.Stats.Health.FullHeal(notify: false);
        // The two stand three apart along Z. ToList fixes them: each pass over a lazy query would
        // spawn another pair.
        var patrol = new[] { "tripod", "drone" }.Select((kind, n) => play.Spawn($"mur_avatar_machine_{kind}", new Vector3(5, 0, 3 * n), 2).Model).ToList();
        patrol.ForEach(machine => machine.Hit(new HitParams { Damage = 1, Attacker = hero }));
        play.Until(IsOver, 60);
        feet.LetGo();
        // IsOver also ends the wait when the hero dies, so this is what tells a victory from a
        // defeat.
        Assert.False(hero.IsDead);

        // Both condition and player: each poll sets the footwork on the first machine still alive,
        // so the tripod is fought before the drone, and it is over when no living machine is left.
        bool IsOver()
        {
            if (hero.IsDead || patrol.Find(static machine => !machine.IsDead) is not { } next)
                return true;
            feet.Hold(next);
            return false;
        }
    }

    /// <summary>A camp's machines and one that comes to help: whoever only holds the attack key has time to see that this is no answer.</summary>
    [Theory]
    [InlineData(2, 2)]
    [InlineData(4, 5)]
    public void AmongThreeMachinesABeginnerKeepsHalfTheHealthForAMoment(int ownLevel, int level)
    {
        // The length of the window, in seconds of game time, over which Worst adds up the hits.
        const double Moment = 2.5;
        using var play = PlaySession.AtHome(test =>
        {
            test.Player.SetLevel(ownLevel);
            test.Wear("mur_weapon_melee_sword_1_common");
            test.Wear("mur_armor_body_1_common");
            test.GiveCompanion("fish_1");
        }).InTheOpen().PutAt(new Vector3(10, 0, -16)).Pass(2);
        ClearGround(play);
        var (hero, feet, hits) = (play.Character, new Footwork(play), new List<(double At, int Damage)>());
        var health = hero.Stats.Health;
        health.FullHeal(notify: false);
        // Noting the hit before healing keeps a full record, and the healing lets the hero stand
        // through more than one bar's worth of damage. Actual health therefore says nothing about
        // the losses; the list does.
        hero.OnHit += hit =>
        {
            hits.Add((play.Game.TsNow.Now, hit.Damage));
            health.FullHeal(notify: false);
        };
        // With n from 0 to 2 they stand in a row at Z -2, 0 and 2, the drone last, which is also
        // the order in which they are fought.
        var machines = new[] { "semaphore", "semaphore", "drone" }
            .Select((kind, n) => play.Spawn($"mur_avatar_machine_{kind}", new Vector3(5, 0, 2 * n - 2), level).Model).ToList();
        machines.ForEach(machine => machine.Hit(new HitParams { Damage = 1, Attacker = hero }));
        play.Until(IsOver, 90);
        feet.LetGo();
        // The casts are needed, since dividing whole numbers would cut any loss below a full bar
        // to 0. With a maximum of 200 and 60 taken in the worst window, lost is 0.3 and lies
        // within the bounds. The total is merely printed.
        var (lost, all) = ((double)Worst(hits, Moment) / health.Maximum, (double)hits.Sum(static hit => hit.Damage) / health.Maximum);
        output.WriteLine($"level {ownLevel}: {lost:P0} within {Moment} s, {all:P0} in all");
        Assert.InRange(lost, 0.15, 0.5);

        // Doesn't ask whether the hero is dead, because the handler above heals after every hit.
        bool IsOver()
        {
            if (machines.Find(static machine => !machine.IsDead) is not { } next)
                return true;
            feet.Hold(next);
            return false;
        }
    }

    /// <summary>Two enemies at once are softer, also if a third that hasn't seen the player stands nearest to whoever strikes.</summary>
    [Fact]
    public void AnOnlookerMakesNoMarkedBlowHarder()
    {
        using var play = PlaySession.AtHome(static test => Outfit(test, 1, 9)).InTheOpen().PutAt(new Vector3(10, 0, -16)).Pass(2);
        ClearGround(play);
        var hero = play.Character;
        // Measured before the onlooker and the drone exist, for this is the value that the second
        // wave is compared with.
        var alone = WorstWave(onlooker: null);
        // The onlooker's stun is given far more time than the 30 that a measurement may take, so
        // it doesn't join in by itself.
        var onlooker = play.Spawn("mur_avatar_machine_tripod", new Vector3(6, 0, 2), 7);
        onlooker.Afflict("stun", 600);
        // The drone is hit in the hero's name and thus is the second enemy that really fights, as
        // opposed to the onlooker.
        play.Spawn("mur_avatar_machine_drone", new Vector3(-3, 0, 0), 4).Model.Hit(new HitParams { Damage = 1, Attacker = hero });
        var among = WorstWave(onlooker.Model);
        output.WriteLine($"alone {alone}, among others {among}");
        // If the worst wave alone took 50, the one among others may take 30 at most. The lower
        // bound of 1 rules out a wave that did no damage.
        Assert.InRange(among, 1, 0.6 * alone);

        // Brings in a caster, waits for two of its marked waves to strike the hero and returns the
        // harder one. Everything it adds is taken away at the end, so that two calls can be
        // compared.
        int WorstWave(CharacterModel? onlooker)
        {
            var (waves, worst) = (0, 0);
            var caster = play.Spawn("mur_avatar_murvel_19_cloud_fawn_1", new Vector3(6, 0, 0), 9).Model;
            hero.OnHit += Note;
            caster.Hit(new HitParams { Damage = 1, Attacker = hero });
            play.Until(() =>
            {
                // Repeated on every poll, because the caster moves: the onlooker stays one unit
                // beside it, nearer than the drone, and its Agro is cleared in case it has noticed
                // the hero.
                onlooker?.Teleport(caster.Position + Vector3.UnitX);
                onlooker?.States.Agro.Set(false);
                return waves == 2;
            }, 30);
            // Without this, the handler of the first call would go on listening during the second.
            // The pass afterwards leaves time for the caster to be removed before anything else is
            // spawned.
            hero.OnHit -= Note;
            play.Battle.AddLocationObjectToRemoveList(caster);
            play.Pass(1);
            return worst;

            void Note(HitParams hit)
            {
                hero.Stats.Health.FullHeal(notify: false);
                // The drone's blows also arrive here and heal the hero, but don't count as waves.
                // A hit without an AttackDescription compares as null and is passed over too.
                if (hit.AttackDescription?.Id == "murvel_mark_caster_water")
                    (waves, worst) = (waves + 1, Math.Max(worst, hit.Damage));
            }
        }
    }

    /// <summary>Half beaten, it strikes with the strength of another shape, and what holds back its own blows doesn't count.</summary>
    [Fact]
    public void AnOvergrownMurvelsOtherShapeAlsoSparesBeginnersAndWhoeverFightsSeveral()
    {
        using var play = PlaySession.AtHome(static test => Outfit(test, 1, 3)).InTheOpen().PutAt(new Vector3(10, 0, -16)).Pass(2);
        ClearGround(play);
        var hero = play.Character;
        var beginner = FirstWave();
        // The order of the three measurements matters: the level is raised after the beginner's
        // wave, and the drone joins after the one alone, so each differs from the reference in one
        // thing.
        play.Player.SetLevel(9);
        var alone = FirstWave();
        play.Spawn("mur_avatar_machine_drone", new Vector3(-3, 0, 0), 4).Model.Hit(new HitParams { Damage = 1, Attacker = hero });
        var among = FirstWave();
        output.WriteLine($"beginner {beginner}, alone {alone}, among others {among}");
        Assert.InRange(beginner, 1, 0.6 * alone);
        Assert.InRange(among, 1, 0.6 * alone);

        // Creates the overgrown caster by hand, because it needs a behaviour and a relation of its
        // own that play.Spawn isn't given in these tests. Returns the damage of the first wave
        // struck in its other shape.
        int FirstWave()
        {
            var wave = 0;
            play.Game.Scope.Enter();
            var overgrown = play.Battle.Location.Characters.CreateAvatar(new CharacterSettings
            {
                Description = play.References.Avatars["mur_avatar_murvel_19_cloud_fawn_1"],
                CustomBehaviour = play.References.Behaviours["mur_elite_behavior_caster_water"],
                CustomBehaviourRelation = play.References.BehaviourRelations.Relations["wild_aggressive"],
                InitialPlaceToLocation = true, TsNow = play.Game.TsNow.Now, Position = hero.Position + new Vector3(6, 0, 0), InitialLevel = 9, InitialRank = 1,
            })!;
            hero.OnHit += Note;
            // Takes it past the half at one blow: of 1000 health the hit asks for 550, which
            // leaves 450.
            overgrown.Hit(new HitParams { Damage = (int)(0.55 * overgrown.Stats.Health.Maximum), Attacker = hero });
            play.Until(() => wave > 0, 30);
            hero.OnHit -= Note;
            play.Battle.AddLocationObjectToRemoveList(overgrown);
            play.Pass(1);
            return wave;

            void Note(HitParams hit)
            {
                hero.Stats.Health.FullHeal(notify: false);
                // FormCombatStats tells whether it has taken the other shape, so waves from before
                // the change are left out. One without damage leaves wave at 0, and the wait goes
                // on.
                if (overgrown.FormCombatStats is not null && hit.AttackDescription?.Id == "murvel_mark_caster_water")
                    wave = hit.Damage;
            }
        }
    }

    /// <summary>With the first blade that a new player finds, from its first hit on: some of them walk off before it.</summary>
    [Theory]
    [InlineData("mur_spawn_home_wild")]
    [InlineData("mur_spawn_home_rare")]
    public void TheFirstMurvelsAtHomeFallInSeconds(string container)
    {
        using var play = PlaySession.AtHome(static test => test.Wear("mur_weapon_melee_sword_1_survey")).InTheOpen().PutAt(new Vector3(10, 0, -16)).Pass(0.5);
        ClearGround(play);
        for (var n = 0; n < 3; n++)
        {
            play.Game.Scope.Enter();
            // Infinity stands for not yet hit. Math.Min replaces it at the first hit and then
            // keeps that time, as later ones are larger.
            var (feet, firstHit) = (new Footwork(play), double.PositiveInfinity);
            var wild = play.Battle.Location.CreateCharacter(new CharacterSettingsProvider
            {
                World = play.World, Location = play.Battle.Location, AvatarContainer = play.References.AvatarContainers[container],
                Position = play.Character.Position + 3 * Vector3.UnitX, InitialPositionEnabled = true,
            })!;
            wild.OnHit += _ => firstHit = Math.Min(firstHit, play.Game.TsNow.Now);
            play.Until(() => Strike(feet, wild), 15);
            feet.LetGo();
            // Counts from the first hit, so the time spent reaching the animal is left out. Had no
            // hit landed, the difference would be minus infinity and fall outside the range.
            Assert.InRange(play.Game.TsNow.Now - firstHit, 1, 5);
        }

        // Renews the hold on every poll, since the animal may walk off, and reports whether it has
        // fallen.
        static bool Strike(Footwork feet, CharacterModel wild)
        {
            feet.Hold(wild);
            return wild.IsDead;
        }
    }

    /// <summary>Whoever stands still pays for it, but can afford to learn: in the first meadow without any gear, and in the second valley in the first one's gear.</summary>
    [Theory]
    [InlineData(0, 3, "murvel_01_lizard_1")]
    [InlineData(0, 3, "murvel_64_snake_1")]
    [InlineData(1, 17, "machine_glass")]
    public void AMarkedBlowThatStrikesHomeTakesLessThanTwoFifthsOfTheHealth(int tier, int level, string enemyId)
    {
        using var play = PlaySession.AtHome(test => Outfit(test, tier, level)).InTheOpen();
        // The damage is added up without any healing, so it includes the first blow that hurts and
        // whatever burns on after it.
        var (hero, taken) = (play.Character, 0);
        var enemy = play.Spawn($"mur_avatar_{enemyId}", new Vector3(5, 0, 0), level);
        enemy.Model.Hit(new HitParams { Damage = 1, Attacker = hero });
        hero.OnHit += hit => taken += hit.Damage;
        play.Until(() => taken > 0, 15, enemyId);
        // Embers go on burning, and nothing else may strike meanwhile.
        enemy.Afflict("stun", 5);
        // Slightly shorter than the stun of 5, so the enemy can't begin another attack before the
        // damage is read.
        play.Pass(4.5);
        Assert.InRange((double)taken / hero.Stats.Health.Maximum, 0.08, 0.4);
    }

    /// <summary>Some attacks strike two or three times, and whoever stands through one has time to learn from it, also if an overgrown murvel makes it.</summary>
    [Theory]
    [InlineData(1, 4, "field_host", "murvel_85_firefox_1")]
    [InlineData(1, 20, "forest_host", "murvel_25_owl_1")]
    [InlineData(2, 28, "lake_machines", "machine_drone")]
    [InlineData(2, 41, "foothill_rare", "murvel_28_dragon_1")]
    [InlineData(3, 45, "foothill_rare", "murvel_28_dragon_1")]
    [InlineData(3, 50, "plateau_machines", "machine_hailer")]
    [InlineData(3, 50, "plateau_host", "murvel_94_nest_1")]
    [InlineData(4, 62, "canyon_machines", "machine_camera")]
    [InlineData(4, 70, "island_host", "murvel_26_owl_2")]
    public void AnAttackOfSeveralHitsTakesAtMostTwoFifthsOfTheHealth(int tier, int level, string spawn, string enemyId)
    {
        // Wide enough to hold the hits of one attack; Worst looks for the heaviest stretch of this
        // length in the whole fight.
        const double WholeAttack = 3.5;
        using var play = PlaySession.AtHome(test => Outfit(test, tier, level)).InTheOpen().PutAt(new Vector3(10, 0, -16)).Pass(0.5);
        ClearGround(play);
        play.Game.Scope.Enter();
        var (hero, hits) = (play.Character, new List<(double At, int Damage)>());
        // Takes the variant that the spawn itself uses for this animal at this level, as its
        // strength may differ from that of a plain spawn. A LevelMax below 1 means no upper limit:
        // a variant from 40 with LevelMax 0 fits level 41, one from 30 to 40 doesn't.
        var enemy = play.Battle.Location.CreateCharacter(new CharacterSettingsProvider
        {
            World = play.World, Location = play.Battle.Location, Position = hero.Position + new Vector3(5, 0, 0), InitialPositionEnabled = true,
            AvatarContainerVariant = play.References.AvatarContainers[$"mur_spawn_{spawn}"].SelfVariants
                .Find(variant => variant.Avatar?.Id == $"mur_avatar_{enemyId}" && level >= variant.LevelMin && (variant.LevelMax < 1 || level <= variant.LevelMax)),
        })!;
        hero.OnHit += hit =>
        {
            hits.Add((play.Game.TsNow.Now, hit.Damage));
            hero.Stats.Health.FullHeal(notify: false);
        };
        enemy.Hit(new HitParams { Damage = 1, Attacker = hero });
        // The first of its kind is softer.
        play.Pass(25);
        // Worst takes a maximum over the hits and throws on an empty list, so an enemy that hasn't
        // struck within the 25 fails the test here.
        var lost = (double)Worst(hits, WholeAttack) / hero.Stats.Health.Maximum;
        output.WriteLine($"{enemyId}, level {enemy.Level}: {lost:P0}");
        Assert.InRange(lost, 0.2, 0.4);
    }

    /// <summary>The player's murvel fights on beside them, but its plain blows don't cut a marked one short.</summary>
    [Theory]
    [InlineData("lampbug_1", "murvel_10_rabbit_1", 1)]
    [InlineData("lampbug_1", "murvel_25_owl_1", 3)]
    [InlineData("rabbit_1", "murvel_25_owl_1", 3)]
    public void WhoStandsInTheRedIsStruckAlsoWithAMurvelBesideThem(string companion, string enemyId, int blows)
    {
        using var play = PlaySession.AtHome(test =>
        {
            Outfit(test, 1, 4);
            test.GiveCompanion(companion);
        }).InTheOpen().Pass(2);
        var (hero, struck, bitten) = (play.Character, 0, 0);
        var enemy = play.Spawn($"mur_avatar_{enemyId}", new Vector3(5, 0, 0), 6, place: "_meadow").Model;
        enemy.Hit(new HitParams { Damage = 1, Attacker = hero });
        // Only marked blows that hurt are counted. Without an AttackDescription the comparison
        // with true is false, which adds 0.
        hero.OnHit += hit => struck += hit.AttackDescription?.Id.StartsWith("murvel_mark_", StringComparison.Ordinal) == true && hit.Damage > 0 ? 1 : 0;
        // Hits from the pet are counted to show that it took part; otherwise the marked blows
        // could have landed while it stood idle.
        enemy.OnHit += hit => bitten += hit.Attacker is { IsPet: true } ? 1 : 0;
        // An enemy takes its time between two of them, and the murvel runs from each.
        play.Until(() => struck >= blows && bitten > 0, 10, $"{enemyId} beside {companion}");
    }

    /// <summary>Nobody strikes from where the attack key doesn't lead.</summary>
    [Theory]
    [InlineData("machine_drone")]
    [InlineData("machine_glass")]
    [InlineData("machine_sentry")]
    [InlineData("murvel_52_salamander_1")]
    [InlineData("murvel_22_lynx_1")]
    [InlineData("murvel_43_fish_1")]
    public void WhoeverIsStruckCanStrikeBack(string enemyId)
    {
        using var play = PlaySession.AtHome(test => Outfit(test, 1, 6)).InTheOpen().ClearPlot();
        var (hero, struck) = (play.Character, false);
        var enemy = play.Spawn($"mur_avatar_{enemyId}", new Vector3(9, 0, 0), 6);
        // Listens before the enemy is provoked, so that not even the earliest blow is missed.
        hero.OnHit += _ => struck = true;
        enemy.Model.Hit(new HitParams { Damage = 1, Attacker = hero });
        play.Until(() => struck, 15);
        // The test itself never chooses a target, so the enemy must have become one in the course
        // of play by the time of its first blow.
        Assert.Same(enemy, play.Targets.EnemyTarget);
    }

    /// <summary>Whoever runs until a marked blow has missed is out of the attack key's reach, and needn't walk back: the enemy comes to them.</summary>
    [Theory]
    [InlineData("machine_tripod", 3)]
    [InlineData("machine_drone", 6)]
    [InlineData("murvel_25_owl_1", 6)]
    public void WhoeverHasRunFromTheRedStrikesBackFromWhereTheyStand(string enemyId, int level)
    {
        // Nothing is in anybody's way there.
        using var play = PlaySession.AtHome(test => Outfit(test, 1, level)).InTheOpen().PutAt(new Vector3(-4, 0, -28)).Pass(0.5);
        ClearGround(play);
        var (hero, hits) = (play.Character, 0);
        // PutAt has just moved the hero, so any immortality that comes with a teleportation is
        // ended before the fight.
        hero.Immortal.SetImmortalAfterTeleportation(false);
        var enemy = play.Spawn($"mur_avatar_{enemyId}", new Vector3(5, 0, 0), level).Model;
        enemy.Hit(new HitParams { Damage = 1, Attacker = hero });
        // Three steps in a row: wait until the enemy is at its marked attack, run until it has
        // missed, then stand still. A zero vector ends the steering.
        play.Until(() => enemy.Actions.Peek() is AoeWeaponAttackAction, 15).Until(HasRunFromIt, 15).Steer(Vector3.Zero);
        // Counting starts after the run, so the one-point hit that opened the fight can't pass for
        // the hero's answer.
        enemy.OnHit += hit => hits += hit.Attacker == hero ? 1 : 0;
        play.HoldUntil(Key.F, () => hits > 0, 2);

        bool HasRunFromIt()
        {
            if (hero.StatusEffects.Effects.Any(static effect => effect.TypeDescription.Id == "opening"))
                return true;
            // Away, and then around it.
            var away = hero.Position - enemy.Position;
            // Below 6.5 units it runs straight away, beyond that at a right angle, so the distance
            // hardly grows. For example, away (7, 0, 0) crossed with the Y axis gives (0, 0, 7).
            play.Steer(away.Length() < 6.5f ? away : Vector3.Cross(away, Vector3.UnitY));
            return false;
        }
    }

    /// <summary>The first keeper stands where the player may well meet it early, with a murvel and a handful of tonics.</summary>
    [Fact]
    public void TonicsAreNoAnswerToTheFirstKeeper()
    {
        var (stood, answered) = (FightOnTonics(answers: false), FightOnTonics(answers: true));
        output.WriteLine($"stood: {stood}   answered: {answered}");
        // Standing still must end in a fall with more than 15 percent of the keeper's health left,
        // so that a tonic or two more wouldn't have turned the fight.
        Assert.True(stood.HasFallen && stood.KeeperLeft > 0.15, $"{stood}");
        Assert.True(!answered.HasFallen && answered.Tonics <= 3, $"{answered}");
    }

    /// <summary>Also against whoever takes a murvel's form, which strikes twice as hard. Who comes before they should needs longer.</summary>
    [Theory]
    [InlineData("lampbug_1", 9, 55, 100)]
    [InlineData("lampbug_1", 12, 30, 75)]
    [InlineData("dog_1", 12, 30, 75)]
    public void TheFirstKeeperStandsForMostOfAMinute(string murvel, int level, double shortest, double longest)
    {
        var fight = FightOnTonics(answers: true, murvel, level);
        output.WriteLine($"{fight}");
        Assert.False(fight.HasFallen);
        Assert.InRange(fight.Seconds, shortest, longest);
    }

    /// <summary>
    /// Fights the first keeper at level 16 until one side falls. KeeperLeft is the share of its
    /// health that remains, Tonics the number drunk, Seconds the game time since it was spawned.
    /// </summary>
    private static (bool HasFallen, double KeeperLeft, int Tonics, double Seconds) FightOnTonics(bool answers, string murvel = "lampbug_1", int level = 11)
    {
        const int Tonics = 5;
        using var play = PlaySession.AtHome(test =>
        {
            Outfit(test, 1, level);
            test.Wear("mur_consumable_heal_tonic_1", Tonics);
            test.GiveCompanion(murvel).SetPetLevel(8, firstCreation: false);
        }).InTheOpen().Pass(2);
        var (hero, feet, abilities) = (play.Character, new Footwork(play), play.Battle.PetController.Abilities);
        // Fills the energy up, so that the murvel's ability needn't be charged first.
        abilities.Own!.AddEnergy(abilities.Own.MaxEnergy);
        ClearGround(play);
        hero.Stats.Health.FullHeal(notify: false);
        var (keeper, start, drunkAt) = (play.Spawn("mur_avatar_boss_1", new Vector3(6, 0, 0), 16).Model, play.Game.TsNow.Now, 0.0);
        play.Until(IsOver, 180);
        feet.LetGo();
        // What is missing from the stack has been drunk: 2 left of 5 makes 3.
        return (hero.IsDead, keeper.Stats.Health.Percent, Tonics - Left(), play.Game.TsNow.Now - start);

        int Left() => hero.Equip.StackAmount("mur_consumable_heal_tonic_1");

        bool IsOver()
        {
            if (hero.IsDead || keeper.IsDead)
                return true;

            // Drinks below 70 percent, and at least 1.5 apart, so that one dip doesn't empty the
            // stack on successive polls. After a tonic at 10.0 the next one comes after 11.5 at
            // the earliest.
            if (hero.Stats.Health.Percent < 0.7 && Left() > 0 && play.Game.TsNow.Now > drunkAt + 1.5)
            {
                drunkAt = play.Game.TsNow.Now;
                play.Press(Key.R);
            }

            // The result is ignored, because the next poll tries again.
            abilities.TryCast(abilities.Own);
            // Whoever watches turns to those for whom it has its shield.
            var aide = play.Battle.Location.Characters.GetValues().FirstOrDefault(static one => one is { AvatarId: "mur_avatar_machine_tripod", IsDead: false });
            // The helper is looked up anew on each poll: when one falls the next takes its place,
            // and with none left it is the keeper's turn again. Whoever doesn't answer stays on
            // the keeper throughout.
            feet.Fight(answers ? aide ?? keeper : keeper, answers);
            return false;
        }
    }

    /// <summary>The most damage within so many seconds.</summary>
    private static int Worst(List<(double At, int Damage)> hits, double seconds) =>
        hits.Max(first => hits.Where(hit => hit.At >= first.At && hit.At <= first.At + seconds).Sum(static hit => hit.Damage));

    /// <summary>What could be gathered would take the attack key.</summary>
    private static void ClearGround(PlaySession play)
    {
        // ToList and FindAll build a list of their own, so things can be removed from the location
        // while the loop runs.
        foreach (var thing in play.Battle.Location.ResourceObjects.ToList().FindAll(thing => thing.Position.IsInRangeXZ(play.Character.Position, 18)))
            play.Battle.Location.RemoveLocationObject(thing);
    }

    /// <summary>Fights to the enemy's death, however many of the player's health bars that takes.</summary>
    private static (double Seconds, double Lost) Fight(PlaySession play, string enemyId, int level, bool answers, int rank = 1)
    {
        var (hero, health, taken, feet) = (play.Character, play.Character.Stats.Health, 0, new Footwork(play));
        // From here to the healing, traces of earlier fights on this session are wiped out: place,
        // things on the ground, passing effects, worn gear and lost health. A new kind of lasting
        // change has to be undone here too, or the second fight is no longer comparable with the
        // first.
        play.PutAt(new Vector3(10, 0, -16)).Pass(0.5);
        ClearGround(play);
        hero.StatusEffects.ClearNonPersistentStatusEffects();
        // Gear that wears down over many fights would otherwise make the later ones harder.
        hero.Equip.GetAllStacks().OfType<Model.Items.DurabilityInventoryStack>().ToList().ForEach(worn => worn.ChangeDurability(worn.MaxDurability));
        health.FullHeal(notify: false);
        hero.OnHit += Tally;
        var enemy = play.Spawn($"mur_avatar_{enemyId}", new Vector3(5, 0, 0), level, rank, level < 12 ? "_meadow" : "").Model;
        var start = play.Game.TsNow.Now;
        play.Until(IsOver, 120, enemyId);
        feet.LetGo();
        // A Tally left behind would go on healing the hero in the next fight.
        hero.OnHit -= Tally;
        // More than one bar can be lost: 250 taken at a maximum of 200 gives 1.25.
        return (play.Game.TsNow.Now - start, (double)taken / health.Maximum);

        bool IsOver()
        {
            feet.Fight(enemy, answers);
            return enemy.IsDead;
        }

        // Adds up the damage and refills the bar once it is below half, so after every hit the
        // hero has at least half a bar for the next.
        void Tally(HitParams hit)
        {
            taken += hit.Damage;
            // An enemy watches whether it has hurt, so no blow may be healed at once.
            if (health.Percent < 0.5)
                health.FullHeal(notify: false);
        }
    }

    /// <summary>
    /// Tier 0 sets the level and gives no gear. Tier 2 puts on mur_armor_hat_2_common and so on,
    /// with the sword of the same tier.
    /// </summary>
    private static void Outfit(TestWorld test, int tier, int level)
    {
        test.Player.SetLevel(level);
        foreach (var item in tier > 0 ? ["armor_hat", "armor_body", "armor_boots", "weapon_melee_sword"] : Array.Empty<string>())
            test.Wear($"mur_{item}_{tier}_common");
    }
}
