/*
 * Builds small worlds for quest tests and gives them short verbs. Create pastes the callers' JSON
 * fragments into a design and starts the battle; the extension methods then start quests, send the
 * events that advance subjects and reload the world. Quest objects fetched before a Restart belong
 * to the old state, so tests look them up again with Quest.
 */
using Murvel.Model.Story;

namespace Murvel.Model.Tests.Story;

/// <summary>A world whose quest "q" has the given subjects, named "s0", "s1" and so on.</summary>
internal static class QuestFixture
{
    public const string Berry = "mur_consumable_primary_berry_1";
    public const string Wood = "mur_resourse_primary_wood_1";

    /// <summary>The keys of a subject that <see cref="Wave"/> advances.</summary>
    public const string Waves = """ "type": "canyon_challenge_sum_waves" """;

    /// <summary>The keys of a subject that <see cref="Eat"/> advances.</summary>
    public const string Meals = """ "type": "use_item" """;

    /// <summary>
    /// Each fragment goes in without its outer braces. Empty fragments leave surplus commas, which
    /// the design's reader has to accept.
    /// </summary>
    public static TestWorld Create(string[] subjects, string quest = "", string otherQuests = "", string otherTables = "")
    {
        var ids = subjects.Select((_, i) => $"\"s{i}\"").ToList();
        var test = new TestWorld($$"""
            {
              "quest_subjects": { {{string.Join(", ", subjects.Select((keys, i) => $"{ids[i]}: {{ {keys} }}"))}} },
              "quests": { "q": { "version": "1.0.0", "subjects": [{{string.Join(", ", ids)}}], {{quest}} }, {{otherQuests}} },
              {{otherTables}}
            }
            """);
        // Subjects count nothing before this, as the first location has not begun.
        test.StartBattle();
        return test;
    }

    /// <summary>
    /// IsType also fails on null, so a refused start ends the test here.
    /// </summary>
    public static Quest Start(this TestWorld test, string id = "q") =>
        Assert.IsType<Quest>(test.World.QuestSystem.TryCreateAndAddQuest(id, replaceExisting: false));

    public static Quest Quest(this TestWorld test, string id = "q") => Assert.IsType<Quest>(test.World.QuestSystem.GetQuest(id));

    public static void Restart(this TestWorld test, double secondsAway = 0)
    {
        test.Reload(secondsAway);
        // A reload alone leaves the subjects deaf to events.
        test.StartBattle();
    }

    public static void Wave(this TestWorld test) => test.World.WorldEventBus.SendCanyonChallengeWaveComplete(1);

    public static void Eat(this TestWorld test) => test.World.WorldEventBus.SendItemUse(Berry);

    public static int InInbox(this TestWorld test, string itemId) => test.Player.ShopInbox.GetStackAmount(itemId);

    public static void FillBackpack(this TestWorld test)
    {
        // Each axe has to fill a cell of its own, or the loop would not end.
        while (test.Player.Character.Inventories.EmptyCellsCount() > 0)
            test.Player.Character.Inventories.Add(test.NewStack("mur_tools_axe_1"));
    }
}
