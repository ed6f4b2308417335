/*
 * Checks how a subject breaks a craft or build goal down into lines of what to get next, and which
 * workbenches and resource objects it marks for them. The shared subject asks for two bows whose
 * recipes the constructor overrides, with wood and fibre taken out of storage so that counts start
 * at 0. Tests change the stock with Give and read the result through Lines. The two building tests
 * use worlds of their own.
 */
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Story;

namespace Murvel.Model.Tests.Story;

public class ResourceTreeTests
{
    private const string Bow = "mur_weapon_range_bow_1_common";
    private const string Plank = "mur_resourse_secondary_plank_1";
    private const string Cloth = "mur_resourse_secondary_cloth_1";
    private const string Fiber = "mur_resourse_primary_fiber_1";
    private const string Wood = QuestFixture.Wood;

    private readonly TestWorld _test;
    private readonly QuestSubjectModel _subject;

    /// <summary>Two bows, each of 2 planks and 1 cloth, which are made of 3 wood and of 2 fibre.</summary>
    public ResourceTreeTests()
    {
        // The $remove entries strike wood and fibre from the bow's own ingredients, so both are
        // needed only by way of planks and cloth.
        _test = QuestFixture.Create([$""" "type": "finish_craft", "stack_ids": ["{Bow}"], "amount": 2 """], otherTables: $$"""
            "recipes": {
              "{{Bow}}": { "ingredients": { "{{Plank}}": 2, "{{Cloth}}": 1, "{{Wood}}": "$remove", "{{Fiber}}": "$remove" } },
              "{{Plank}}": { "ingredients": { "{{Wood}}": 3 } },
              "{{Cloth}}": { "ingredients": { "{{Fiber}}": 2 } },
            }
            """);
        _test.SetStoryLevel(12);
        foreach (string id in new[] { Wood, Fiber })
            Storage.RemoveStackAmount(id, Storage.StackAmount(id), allowPayFromInbox: false);
        _subject = _test.Start().Subjects[0];
    }

    private StorageInventories Storage => _test.Storage;

    [Fact]
    public void TheLinesNameTheNextThingToGet()
    {
        // Wood is 2 bows x 2 planks x 3 = 12, and fibre is 2 bows x 1 cloth x 2 = 4.
        Assert.Equal([(Wood, 0, 12), (Fiber, 0, 4)], Lines());
        int hash = _subject.GetCurrentTrackingHash();

        _test.Give(Plank, 1);
        _test.Give(Fiber, 4);
        // One plank in stock saves 3 of the 12 wood. The 4 fibre suffice for both cloths, so the
        // line moves up from fibre to the cloth itself.
        Assert.Equal([(Wood, 0, 9), (Cloth, 0, 2)], Lines());

        // The hash has to change along with the lines.
        Assert.NotEqual(hash, _subject.GetCurrentTrackingHash());

        // That makes 6 planks where 4 are needed; the surplus must not leave a line behind.
        _test.Give(Plank, 5);
        _test.Give(Cloth, 2);
        Assert.Empty(Lines());
    }

    [Fact]
    public void ABuildingCountsOnceThePlayerIsWhereItStands()
    {
        const string Bench = "mur_building_workshop_healworkbench_1";
        var test = QuestFixture.Create([$""" "type": "build", "furniture_ids": ["{Bench}"], "autocomplete_has_in_storage": true """]);
        // The bench stands at home before the quest starts in the field, so it counts only after
        // the way back.
        test.Place(Bench);
        test.Travel("home_to_field");
        var subject = test.Start().Subjects[0];
        Assert.False(subject.IsComplete);

        test.Travel("field_to_home");
        Assert.True(subject.IsComplete);
    }

    [Fact]
    public void ForABuildingInAValleyOnlyWhatIsCarriedCounts()
    {
        const string Bridge = "mur_building_region_1_field_bridge";
        var test = QuestFixture.Create([$""" "type": "build", "furniture_ids": ["{Bridge}"], "location_ids": ["mur_loc_farm_region_1_field"] """]);
        var chest = Assert.IsType<ContainerBuildingModel>(test.Place("mur_building_storage_chest_1"));
        var amount = test.References.Buildings[Bridge].BuildRecipe!.Ingredients[Wood];
        var subject = test.Start().Subjects[0];

        // The chest at home holds the full amount, yet the line stays at 0 until wood is in the
        // bag.
        chest.Inventories.Add(test.NewStack(Wood, amount));
        Assert.Equal(0, Logs());
        test.Bag.Add(test.NewStack(Wood, 1));
        Assert.Equal(1, Logs());

        // The conditions are fetched anew on each call, since the stock changes in between.
        int Logs() => subject.GetConditions()!.First(line => line.StackCondition?.Stack.Id == Wood).StackCondition!.CurrentAmount;
    }

    [Fact]
    public void WhatAWorkbenchIsMakingLowersTheNeedAndMarksTheWorkbench()
    {
        var bench = Assert.IsType<WorkbenchBuildingModel>(_test.Place("mur_building_production_woodworkbench_1"));
        // The result is dropped; the call has the subject work out its conditions before the
        // listeners are read.
        Lines();
        Assert.False(_subject.Listeners.BuildingListener?.CheckRelationTo(bench));

        _test.Give(Wood, 3);
        bench.Workbench.AddToCraftQueue(Storage, Plank);

        // The queued plank has used up the 3 wood, so the stock is still 0 while the need falls
        // from 12 to 9.
        Assert.Equal([(Wood, 0, 9), (Fiber, 0, 4)], Lines());
        Assert.True(_subject.Listeners.BuildingListener?.CheckRelationTo(bench));
    }

    [Fact]
    public void OnlySourcesOfWhatIsMissingAreMarked()
    {
        _test.Explore();
        // This covers the need for fibre, which leaves wood as the one thing missing.
        _test.Give(Fiber, 4);
        Lines();

        var marked = _test.Location.ResourceObjects.ToList()
            .Where(source => _subject.Listeners.ResourceObjectListener?.CheckRelationTo(source) == true);

        // Without this check the two below would pass on an empty selection.
        Assert.NotEmpty(marked);
        Assert.All(marked, source => Assert.True(ResourceTrackingHelper.Holds(source, item => item == _test.Item(Wood))));
        Assert.All(marked, source => Assert.True(source.CheckTool(_test.Character)));
    }

    /// <summary>
    /// Conditions that are null, that concern no stack or that are hidden give no line. Each tuple
    /// is item id, amount at hand and amount needed.
    /// </summary>
    private List<(string, int, int)> Lines() =>
    [
        .. (_subject.GetConditions() ?? []).Select(condition => condition.StackCondition).OfType<QuestSubjectStackCondition>()
            .Where(line => line.IsVisible()).Select(line => (line.Stack.Id, line.CurrentAmount, line.NeedAmount)),
    ];
}
