using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Platform.Input;

namespace Murvel.Client.Tests.Story;

/// <summary>What the chapters after the first teach about things that are new in them.</summary>
public sealed class LaterLessonTests
{
    [Fact]
    public void WhatAStepAsksForIsFoundInItsStore()
    {
        using var play = AtStep("story_t2_shade", "awning");
        play.Until(() => Hints(play, "kept_here"), 5).Pass(0.5).Picture("lesson_store");

        play.Bag.Add(play.NewStack("mur_resourse_secondary_cloth_2", 3));
        play.Until(() => !Hints(play, "kept_here"), 5);
    }

    [Fact]
    public void TheResearchOpensOnTheFarmBeforeItIsKnown()
    {
        using var play = AtStep("story_t2_shifts", "level", PlaySession.AtHome(static world => world.SetStoryLevel(23)));
        play.Open(new StatsDialogContext(TechnologyDialog.Id));
        play.Until(() => Hints(play, "research"), 3).Pass(0.5).Picture("lesson_research");
    }

    [Fact]
    public void ATrapGoesWhereTheRaidersWillCome()
    {
        using var play = AtStep("context_invasion", "spikes");
        play.Give(play.References.Recipes["mur_building_trap_spikes_1"].Ingredients);
        play.ClearPlot().ChooseBuilding("mur_building_trap_spikes_1");
        play.Until(() => Hints(play, "trap"), 3).Pass(0.5).Picture("lesson_trap");
    }

    [Fact]
    public void TheCardThatAStepAsksForIsMarkedInTheBuilder()
    {
        using var play = AtStep("story_t1_mill", "beds", PlaySession.AtHome(static world => world.SetStoryLevel(9)));
        play.Press(Key.B).Until(() => Hints(play, "choose_building"), 3).Pass(0.5).Picture("lesson_card");

        play.ClearPlot().ChooseBuilding("mur_building_house_earth_1").Until(() => !Hints(play, "choose_building"), 3);
    }

    private static bool Hints(PlaySession play, string text) => play.Shows(("tutorial_" + text).ToLocalized());

    /// <summary>What the steps before it wanted is done, and whoever had something to say about it has said it.</summary>
    private static PlaySession AtStep(string id, string step, PlaySession? begun = null)
    {
        var play = begun ?? PlaySession.InMidGame();
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_" + id, replaceExisting: true)!;
        var wanted = quest.GetSubject($"mur_quest_{id}_subject_{step}")!;
        foreach (var earlier in quest.Subjects.Where(one => one.Description.Group < wanted.Description.Group))
            earlier.SetComplete();
        for (play.Pass(8); play.BattleUi.ConversationController.IsActive; play.Pass(0.3))
            play.Press(Key.E);
        return play.Pass(2);
    }
}
