/*
 * Fights the machines of the first chapter and checks when they appear, how much they hurt and
 * what they teach. Every test starts at home with prepared equipment, adds a quest, goes to a
 * place and waits for a machine to turn up near the player. The fights are then led either by
 * holding the attack key or by Footwork, while handlers on OnHit add up the damage taken. The
 * results are checked as shares of the player's maximum health, so they don't depend on its
 * absolute value.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Platform.Input;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Story;

/// <summary>The machines that come for a new player on the way to the first pin.</summary>
public sealed class FirstFightTests(ITestOutputHelper output)
{
    private const string Quest = "mur_quest_story_t1_bombparts";

    private static readonly Vector3 Camp = new(-52, 0, 39);

    /// <summary>Standing in all that is red.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TwoComeOnceEachAndWhoOnlyHoldsTheKeyBeatsThemButIsStruck(bool hasMurvel)
    {
        using var play = PlaySession.AtHome(
            test =>
            {
                test.Wear("mur_weapon_melee_sword_1_common");
                test.Wear("mur_armor_body_1_common");
                if (hasMurvel)
                    test.GiveCompanion("fish_1");
            }, new() { Tutorial = true }).Pass(2);
        var quest = play.World.QuestSystem.TryCreateAndAddQuest(Quest, replaceExisting: true)!;
        var isToldToWalk = false;
        play.Pass(6);

        Meet("tripod", new Vector3(-12, 0, 30));
        // With these steps complete the quest moves on, and the drone is met afterwards at another
        // place.
        foreach (var step in new[] { "chest_1", "chest_2", "fibre", "charge", "fuse" })
            quest.GetSubject($"{Quest}_subject_{step}")!.SetComplete();
        play.Pass(12);
        Meet("drone", new Vector3(0, 0, -26));

        // Back where the first machine fell: it must not come a second time.
        play.PutAt(new Vector3(-12, 0, 30)).Pass(4);
        Assert.Null(Find("tripod"));
        Assert.True(isToldToWalk);

        // Polled while the key is held, so it also notes whether the advice to dodge has been on
        // screen at any moment of either fight.
        bool IsOver(CharacterModel machine)
        {
            if (!isToldToWalk && play.Shows("advice_dodge".ToLocalized()))
            {
                isToldToWalk = true;
                play.Picture("first_fight_red");
            }

            return machine.IsDead;
        }

        // Goes to the place, waits for the machine and fights it with the key alone. The counters
        // belong to this call, so the second fight starts from zero.
        void Meet(string kind, Vector3 place)
        {
            var (health, taken, marked) = (play.Character.Stats.Health, 0, 0);
            play.Character.OnHit += hit =>
            {
                taken += hit.Damage;
                marked += hit.AttackDescription?.Id == "machine_mark_" + kind ? 1 : 0;
            };
            play.PutAt(place).Until(() => Find(kind) is not null, 10);
            var machine = Find(kind)!;
            // The machine must be the player's target before the key is held.
            play.Until(() => play.Targets.EnemyTarget?.Model == machine, 5).Pass(0.3).Picture($"first_fight_{kind}");
            play.HoldUntil(Key.F, () => IsOver(machine), 20);
            output.WriteLine($"{kind}: {(double)taken / health.Maximum:P0}");
            Assert.InRange((double)taken / health.Maximum, 0, 0.45);
            // At least one hit has to come from the marked attack; otherwise the machine died
            // before it could show it.
            Assert.True(marked > 0, "It falls before it has shown what red ground means.");
            play.Pass(6);
        }

        CharacterModel? Find(string kind) =>
            play.Battle.Characters.Values.Select(static one => one.Model).FirstOrDefault(one =>
                one.AvatarId == "mur_avatar_machine_" + kind && !one.IsDead && one.Position.IsInRangeXZ(play.Character.Position, 12));
    }

    /// <summary>It comes once the first egg has hatched, but never between the buildings, nor to somebody at a building site.</summary>
    [Fact]
    public void AnArmouredMachineMeetsWhoeverLeavesTheNexus()
    {
        using var play = PlaySession.AtHome(Arm, new() { Tutorial = true }).Pass(2);
        play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_tutorial_t1_fusion", replaceExisting: true);
        play.PutAt(new Vector3(6, 0, -9)).Pass(8);
        Assert.Null(Find());

        // A tent is set up first, so that the player then stands at a building outside the first
        // place tried.
        play.Place.BuilderWriter.SetBuilding(play.CellAt(24, -10), 0, play.References.Buildings["mur_construction_personal_tent_1"]);
        play.PutAt(new Vector3(20, 0, -12)).Pass(8);
        Assert.Null(Find());

        play.PutAt(new Vector3(0, 0, -26)).Until(() => Find() is not null, 10);
        var (machine, braced) = (Find()!, false);
        play.HoldUntil(
            Key.F,
            () =>
            {
                // The action is only current for a while, so having seen it once is kept.
                braced |= machine.Actions.Peek() is WeaponAttackAction { Attack.Id: "machine_mark_crawler" };
                return machine.IsDead;
            },
            30);
        Assert.True(braced);
        Assert.InRange(play.Character.Stats.Health.Percent, 0.4, 0.95);

        // Searches the whole location without a limit of distance, so the earlier null checks mean
        // that no such machine lives anywhere.
        CharacterModel? Find() => play.Battle.Characters.Values.Select(static one => one.Model).FirstOrDefault(static one =>
            one.AvatarId == "mur_avatar_machine_crawler" && !one.IsDead);
    }

    /// <summary>
    /// One after the other, beside a murvel. Twice the foreman has itself covered, and whoever stands through it all without a tonic may fall.
    /// </summary>
    [Theory]
    [InlineData(2, false)]
    [InlineData(2, true)]
    [InlineData(4, false)]
    [InlineData(4, true)]
    public void TheCampThatIsToBeSearchedHasAGuardAndAForemanWhoCallsForCoverTwice(int level, bool answers)
    {
        using var play = BeforeCamp(level);
        var (health, hero, feet, taken, start) = (play.Character.Stats.Health, play.Character, new Footwork(play), 0, 0.0);
        hero.OnHit += hit => taken += hit.Damage;

        var guard = Await("semaphore");
        play.Until(() => Fight(guard), 30);
        // The guard may cost up to a fifth of the health if the player answers its attacks, and up
        // to half if not.
        Tell("guard", 0, answers ? 0.2 : 0.5);

        var foreman = Await("tripod");
        HashSet<string> covers = [];
        play.Until(
            () =>
            {
                foreach (var kind in new[] { "semaphore", "drone" })
                {
                    // Add is true only the first time a kind is seen, so each is pictured and
                    // counted once.
                    if (FindAtCamp(play, kind) is not null && covers.Add(kind))
                        play.Picture("camp_cover_" + covers.Count);
                }

                // A player who answers turns to the cover while there is some, otherwise to the
                // foreman. Felling a cover doesn't end the wait, as the foreman must be dead too;
                // the player's own death does.
                return hero.IsDead || (Fight(answers && FindCover(play) is { } cover ? cover : foreman) && foreman.IsDead);
            },
            90);
        // Not answering must cost at least half the health. The sum of the hits can exceed the
        // maximum, hence the limit of 1.1.
        Tell("foreman", answers ? 0 : 0.5, answers ? 0.2 : 1.1);
        feet.LetGo();
        // A survivor must have seen both kinds of cover; whoever fell may have seen only one.
        Assert.InRange(covers.Count, hero.IsDead ? 1 : 2, 2);

        bool Fight(CharacterModel enemy)
        {
            feet.Fight(enemy, answers);
            return enemy.IsDead;
        }

        // Lets go of the keys, waits for the enemy and only then resets damage and time, so Tell
        // must be called before the next Await.
        CharacterModel Await(string kind)
        {
            feet.LetGo();
            var enemy = AwaitAtCamp(play, kind);
            (taken, start) = (0, play.Game.TsNow.Now);
            return enemy;
        }

        void Tell(string whom, double least, double most)
        {
            var lost = (double)taken / health.Maximum;
            output.WriteLine($"{whom}: {play.Game.TsNow.Now - start:F1} s, {lost:P0}");
            Assert.InRange(lost, least, most);
        }
    }

    [Fact]
    public void WhoeverFallsToTheForemanFindsItAloneAndWornTheNextTime()
    {
        using var play = BeforeCamp(level: 2);
        // The guard is removed at once, as this test is about the foreman. It is also of the kind
        // that FindCover looks for, so it must be dead first.
        AwaitAtCamp(play, "semaphore").Stats.Health.Kill();
        var foreman = AwaitAtCamp(play, "tripod");
        var vigour = foreman.Stats.Health.Maximum;
        // At six tenths of its health, 60 of 100 for example, the foreman calls its first cover.
        foreman.Stats.Health.Set(vigour * 6 / 10);
        play.Until(() => FindCover(play) is not null, 10);
        play.Character.Stats.Health.Kill();

        play.Pass(3).UntilArrived(static it => it.Click(it.BattleUi.DeathScreenController.Container.ReviveButton));
        play.Travel("home_to_field").PutAt(Camp);
        foreman = AwaitAtCamp(play, "tripod");
        // The worn foreman returns with a lower maximum, at most 0.6 of the former one, not merely
        // with health missing.
        Assert.InRange(foreman.Stats.Health.Maximum, 1, 0.6 * vigour);

        var feet = new Footwork(play);
        play.Until(
            () =>
            {
                feet.Hold(foreman);
                // Checked at every step of the fight, so a cover that appears only briefly fails
                // the test too.
                Assert.Null(FindCover(play));
                return foreman.IsDead;
            },
            40);
    }

    /// <summary>
    /// Level and location are set while the world is prepared. The quest is added once the session
    /// runs, and six seconds pass before the player is put into the camp.
    /// </summary>
    private static PlaySession BeforeCamp(int level)
    {
        var play = PlaySession.AtHome(
            test =>
            {
                Arm(test);
                test.Player.SetLevel(level);
                test.EnterLocation();
                test.Travel("home_to_field");
            }, new() { Tutorial = true }).Pass(2);
        play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_luggage", replaceExisting: true);
        return play.Pass(6).PutAt(Camp);
    }

    private static CharacterModel AwaitAtCamp(PlaySession play, string kind)
    {
        play.Until(() => FindAtCamp(play, kind) is not null, 15, kind).Pass(0.3).Picture($"camp_{kind}");
        return FindAtCamp(play, kind)!;
    }

    private static CharacterModel? FindCover(PlaySession play) => FindAtCamp(play, "semaphore") ?? FindAtCamp(play, "drone");

    /// <summary>
    /// Finds a living machine of the kind within nine units of the player, not of the camp, so the
    /// result changes as the player moves.
    /// </summary>
    private static CharacterModel? FindAtCamp(PlaySession play, string kind) =>
        play.Battle.Characters.Values.Select(static one => one.Model).FirstOrDefault(one =>
            one.AvatarId == "mur_avatar_machine_" + kind && !one.IsDead && one.Position.IsInRangeXZ(play.Character.Position, 9));

    /// <summary>What one has at the third level.</summary>
    private static void Arm(TestWorld test)
    {
        test.Player.SetLevel(3);
        test.Wear("mur_weapon_melee_sword_1_common");
        test.Wear("mur_armor_body_1_common");
        test.GiveCompanion("fish_1");
    }
}
