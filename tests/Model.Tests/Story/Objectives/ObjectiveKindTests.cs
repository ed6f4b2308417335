/*
 * Plays the cases of ObjectiveCases through one generated design. Cases gives each case a name,
 * and Design writes a quest, subject or task under that name wherever the case expects an amount.
 * The theory starts them in a new world, plays the events that must not count, then those that
 * must, and finally searches the event sources for counters left behind. A reflection test fails
 * when a concrete kind has no case. Two more tests build their own worlds with QuestFixture.
 */
using System.Reflection;
using Murvel.Model.Story;

namespace Murvel.Model.Tests.Story;

public class ObjectiveKindTests
{
    /// <summary>A kind's first case has the kind's name, as do the quest, the subject and the task that are made of it.</summary>
    private static readonly Dictionary<string, ObjectiveCase> Cases =
        ObjectiveCases.Items.Concat(ObjectiveCases.Pets).Concat(ObjectiveCases.World).Concat(ObjectiveCases.Progress)
            .GroupBy(one => one.Type).SelectMany(kind => kind.Select((one, i) => (Name: i == 0 ? one.Type : $"{one.Type}_{i}", Case: one)))
            .ToDictionary(named => named.Name, named => named.Case);

    /// <summary>
    /// Static fields are set in textual order, so this must stay below Cases, which Rows reads. The
    /// closing Replace turns each apostrophe into a double quote, so no key or value of a case may
    /// hold an apostrophe of its own.
    /// </summary>
    private static readonly string Design = $$"""
        {
          'amounts': { 'soon': { 'type': 'single', 'amount': {{TestClock.DefaultStart + 10}} } },
          'recipes': { 'mur_tools_axe_1': { 'required_blueprint_parts': 1 } },
          'quests': { {{Rows(one => one.Quest, (name, _) => $"'version': '1.0.0', 'subjects': ['{name}']")}} },
          'quest_subjects': { {{Rows(one => one.Quest, Keys)}} },
          'battlepass_tasks': { {{Rows(one => one.Task, Keys)}} },
        }
        """.Replace('\'', '"');

    /// <summary>
    /// The theory gets names rather than cases and looks the case up again in Cases.
    /// </summary>
    public static TheoryData<string> Names => [.. Cases.Keys];

    [Fact]
    public void EveryKindHasACase()
    {
        var kinds = typeof(Objective).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Objective)) && !type.IsAbstract);
        var references = TestContent.Load(Design);
        // A name that has no subject must have a task, or the lookup throws here.
        var covered = Cases.Keys.Select(name =>
            references.QuestSubjectDescriptions.GetValueOrDefault(name)?.Objective ?? references.BattlepassTasks[name].Objective).ToList();

        Assert.Empty(kinds.Except(covered.Select(objective => objective.GetType())));
        // The amounts a case gives tell which uses its kind must declare: both amounts give Quest
        // | Task, a quest amount alone gives Quest. Keys and Values run in the same order, so the
        // two sequences line up.
        Assert.Equal(Cases.Values.Select(one => (one.Quest is null ? 0 : ObjectiveUse.Quest) | (one.Task is null ? 0 : ObjectiveUse.Task)),
            covered.Select(objective => objective.Use));
    }

    [Fact]
    public void MurvelsThatComeAlongCountAtTheNextCheckThere()
    {
        var test = QuestFixture.Create([""" "type": "catch", "autocomplete_has_in_storage": true, "location_ids": ["mur_loc_farm_region_1_field"] """]);
        test.GivePet("cat_1");
        var subject = test.Start().Subjects[0];
        Assert.False(subject.IsComplete);

        // Arriving with the pet is not enough; the subject completes when the quest is checked
        // there.
        test.Travel("home_to_field");
        Assert.False(subject.IsComplete);
        subject.Quest.CheckComplete();
        Assert.True(subject.IsComplete);
    }

    [Fact]
    public void WhoeverHasHandedInAPartOwesOnlyTheRest()
    {
        const string Plank = "mur_resourse_secondary_plank_1", Fairly = "mur_npc_fairly";
        var test = QuestFixture.Create([$""" "type": "give_stacks", "stack_ids": ["{Plank}"], "use_target_id": "{Fairly}", "amount": 5 """]);
        var subject = test.Start().Subjects[0];
        // The first visit hands in 2 of 5. The second finds 9, takes the 3 still owed and leaves
        // 6.
        foreach (int found in (int[])[2, 9])
        {
            test.Give(Plank, found);
            test.World.WorldEventBus.SendInteract(Fairly);
        }

        Assert.Equal((true, 6), (subject.IsComplete, test.Bag.StackAmount(Plank)));
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void AKindCountsWhatItShouldAndLeavesNoListenerBehind(string name)
    {
        var one = Cases[name];
        var test = new TestWorld(Design);
        test.StartBattle();
        var subject = one.Quest is null ? null : test.Start(name).Subjects[0];
        var group = test.Story.AddTaskGroup("test");
        if (one.Task is not null)
            group.AddTask(name, 0);
        // Null for a case without a task amount, just as subject is null without a quest amount;
        // the assertions below then compare null with null or 0 with 0.
        var task = group.Tasks.GetValueOrDefault(name);

        one.DoesNot(test);
        Assert.Equal((0, 0), (subject?.GetCurrentAmount() ?? 0, task?.ProgressAmount ?? 0));

        one.Counts(test);
        Assert.Equal((one.Quest, one.Task), (subject?.GetCurrentAmount(), task?.ProgressAmount));
        // Keys sets the needed amount to ObjectiveCases.All, so the quest may be complete just
        // when the case counts that far.
        Assert.Equal(one.Quest == ObjectiveCases.All, subject is { Quest.IsComplete: true });

        // A subject still under way listens rightly, so it is finished before the search for
        // leftovers.
        if (subject is { IsComplete: false })
            subject.SetComplete();
        test.StopBattle();
        Assert.Empty(FindCounters(test));
    }

    private static string Keys(string name, ObjectiveCase one) => $"'type': '{one.Type}', 'amount': {ObjectiveCases.All}, {one.Keys}";

    private static string Rows(Func<ObjectiveCase, int?> progress, Func<string, ObjectiveCase, string> keys) =>
        string.Join(",\n",
            Cases.Where(pair => progress(pair.Value) is not null).Select(pair => $"'{pair.Key}': {{ {keys(pair.Key, pair.Value)} }}"));

    /// <summary>The counters among the listeners of everything that objectives listen to.</summary>
    private static IEnumerable<ObjectiveCounter> FindCounters(TestWorld test)
    {
        var home = test.World.GlobalMap.GetHomeLocation();
        // Leaks are found only on the objects listed here, so a source that objectives newly
        // listen to has to be added. A missing home adds nulls, which OfType drops.
        object?[] sources =
        [
            test.World.WorldEventBus, test.World.QuestSystem, test.Character, test.Player.Recipes, test.Player.NavigationMap, test.Pets,
            test.Player.Pets.PetWorkers, home?.Buildings, home?.Builder.StorageInventories,
            .. home?.Buildings.Values.Select(b => b.Collection) ?? [],
        ];
        // An event keeps its listeners in a private delegate field. GetFields omits private fields
        // declared by a base class, so the search sees those of the source's own type.
        return sources.OfType<object>()
            .SelectMany(source => source.GetType().GetFields(BindingFlags.Instance | BindingFlags.NonPublic),
                (source, field) => field.GetValue(source))
            .OfType<Delegate>().SelectMany(listeners => listeners.GetInvocationList())
            .Select(listener => listener.Target).OfType<ObjectiveCounter>();
    }
}
