/*
 * Checks the tutorial's lessons about pets: what gets highlighted, when a message or window
 * appears, and that each goes away at the right time. Quest lessons start through InQuest, which
 * uses Listen to get past cutscenes and talk, and then read the glowing elements through
 * Highlights. The first test drives single tutorial tasks instead, with Follow building them from
 * markup, clicking what they highlight and judging the result. Most helpers let game time pass, so
 * the order of calls matters.
 */
using System.Numerics;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Pets;
using Murvel.Client.Places;
using Murvel.Client.Story;
using Murvel.Client.Tests.Characters;
using Murvel.Model.Home;
using Murvel.Platform.Behaviors;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;

namespace Murvel.Client.Tests.Pets;

public sealed class PetLessonTests
{
    private const string Dabble = "preset_first_dabble";

    [Fact]
    public void TheTutorialPointsAtAPetOrAnEggAndSeesItChosen()
    {
        using var play = PlaySession.InMidGame();
        var pet = play.Player.Pets.PetPocket.AllPets[0];
        // Selecting a pet outside the pocket first moves the choice away from the companion, so
        // the lesson has something to change.
        play.Open(new StatsDialogContext(PetConsoleDialog.Id)).Pass(0.4)
            .Click(play.CellOf(play.Player.Pets.Pets.AllPets.First(static one => !one.InPocket))).Pass(0.4); // It opens with the companion.
        Follow(play, "HighlightPetConsole firstCombat='true'", "PetConsoleIsCurrentPet isCombat='true'");
        Assert.Same(pet, play.Window<PetConsoleDialog>().SelectedPet);

        var incubator = play.WorkbenchOf<IncubatorWorkbench>();
        var egg = $"recipeId='{incubator.Workbench.Description.Recipes[^1].Id}'";
        play.Open(WorkbenchWindows.CreateContext(incubator, play.Place)).Pass(0.4);
        Follow(play, $"HighlightIncubatorRecipe enable='true' {egg}", $"IsIncubatorRecipeSelected {egg}");

        // The three lessons from here on give Follow no check, so the pointing task itself must
        // succeed after the click.
        var kind = $"protoPetId='{pet.ProtoPetDescription.Id}'";
        play.GiveEssence(pet, 1).OpenChamber(PetLevelingDialog.Id).Pass(0.4);
        Follow(play, $"HighlightLevelingDialogPet checkStack='true' sourcePetLocalizationId='ui_pet_choose' {kind}");

        // Raises the limit one above the present rank, for instance from 2 to 3, so that the pet
        // has a rank to gain in the merge dialog.
        pet.CodexPetModel.SetRankCapacity(pet.Rank + 1);
        play.OpenChamber(PetMergeDialog.Id).Pass(0.4);
        Follow(play, $"HighlightMergeDialogPet {kind}");

        pet.CodexPetModel.AddDna(1000);
        play.Press(Key.Escape).Game.DialogsManager.Get<CodexBookDialog>()!.Show();
        Follow(play.Pass(0.4), $"HighlightCodexPet codexRecordId='{pet.CodexPetModel.PetDescription.Id}'");
    }

    [Fact]
    public void AnEggThatIsAtHandGlowsWhileAnotherIsChosen()
    {
        using var play = PlaySession.InMidGame(options: new() { Tutorial = true });
        // With an empty bag, the egg put in the chest below is the one at hand.
        play.Bag.ClearCells();
        // Needs a container with a cell that is empty and not a tag. If there is none, First
        // throws and the test stops here.
        play.Place.Buildings.Values.OfType<ContainerBuildingModel>().First(static chest => chest.Inventories.Cells.Any(static cell => cell is { IsTag: false, Stack: null }))
            .Inventories.Add(play.NewStack("mur_egg_earth_2"));
        play.Open(WorkbenchWindows.CreateContext(play.WorkbenchOf<IncubatorWorkbench>(), play.Place));

        play.Until(() => Glowing().Count > 0, 5).Picture("lesson_egg");
        // Compares the whole list, so a second glowing egg fails the test as much as none.
        Assert.Equal(["mur_egg_earth_2_incubate"], Glowing());
        Assert.True(play.Shows("tutorial_choose_egg".ToLocalized()));

        // Reads the cells afresh on each call, which lets the wait above poll it.
        List<string> Glowing() =>
            [.. play.All<EggCellController>().Where(static cell => cell.TutorialUiHighlight.IsHighlighted).Select(static cell => cell.RecipeDescription.Id)];
    }

    [Fact]
    public void WhoeverIsAtHomeHearsOnceThatAnEggHasHatched()
    {
        using var play = PlaySession.InMidGame();
        var said = "egg_has_hatched".ToLocalized();
        var incubator = (IncubatorWorkbench)play.WorkbenchOf<IncubatorWorkbench>().Workbench;
        incubator.AddToCraftQueueAfterPay("mur_egg_earth_2_incubate", 0);
        play.Pass(2);
        // Shortly after the start there must be neither an egg nor a message, or the waits below
        // would prove nothing.
        Assert.False(incubator.HasOutput() || play.Shows(said));

        play.Until(incubator.HasOutput, 60).Until(() => play.Shows(said), 5).Picture("egg_has_hatched").Until(() => !play.Shows(said), 15);
        // The egg is never taken out here, so the message must stay away even while the output is
        // still waiting.
        Assert.False(play.Pass(10).Shows(said));
    }

    [Fact]
    public void TheFirstWildMurvelIsTheLessonInCatching()
    {
        using var play = InQuest("mur_quest_tutorial_t1_murcatch");
        // Completes the dice step by hand, so that the quest stands at the catching itself.
        play.World.QuestSystem.GetQuest("mur_quest_tutorial_t1_murcatch")!.GetSubject("mur_quest_tutorial_t1_murcatch_subject_dice")!.SetComplete();
        play.Character.Equip.Add(play.NewStack("mur_tools_murdice_1", 20));
        // No wild murvel is there yet, so nothing may glow.
        Assert.Empty(Highlights(play.Pass(1)));

        var wild = play.Spawn("mur_avatar_murvel_01_lizard_1", new Vector3(4, 0, 0));
        Assert.Contains("ui_catch_button", Highlights(play.Picture("lesson_catch")));

        wild.Model.Stats.Health.Set(1);
        // A throw can miss, so it tries up to 20 times, as many as the dice given, and stops at
        // the first pet. This relies on the player starting without any.
        for (var i = 0; i < 20 && play.Player.Pets.Pets.AllPets.Count == 0; i++)
            play.Press(Key.V).Pass(3);
        Assert.DoesNotContain("ui_catch_button", Highlights(play.Picture("lesson_caught")));
    }

    /// <summary>They stand where something blocks the way to either side, and have just made their tools.</summary>
    [Fact]
    public void TheFirstMurvelComesOutBesideThePlayerWhereverTheyStand()
    {
        using var play = InQuest("mur_quest_story_t1_fallenship");
        play.Game.Scope.Enter();
        play.World.Tutorial.SetInitialSelectedPetPreset(Dabble);
        string[] tools = ["mur_tools_axe_1", "mur_tools_pickaxe_1"];
        foreach (var tool in tools)
            play.Bag.Add(play.NewStack(tool));
        // Completes the steps in front of the first one whose id ends in "_locker", and leaves
        // that one open. The list is fixed before any step is completed.
        foreach (var step in play.World.QuestSystem.GetQuest("mur_quest_story_t1_fallenship")!.Subjects.TakeWhile(static step => !step.Description.Id.EndsWith("_locker", StringComparison.Ordinal)).ToList())
            step.SetComplete();

        play.PutAt(play.All<LocationChestController>().Single(static chest => chest.UseTargetId!.Contains("bombparts_1", StringComparison.Ordinal)).Transform.Position)
            .Until(() => play.BattleUi.ConversationController.IsActive, 8, "it speaks");

        // Takes the nearest one. Min throws on an empty sequence, so the test also fails when no
        // such murvel came out.
        var away = play.Battle.Characters.Values.Where(static each => each.Model.AvatarView.Id == "mur_avatar_murvel_43_fish_1")
            .Min(each => Vector3.Distance(each.Model.Position, play.Character.Position));
        // Beside the player means neither inside them nor out of reach, hence a lower bound as
        // well as an upper one.
        Assert.InRange(away, 1.2f, 3);
        // The tools were put in the bag, and one of each must have ended up in the equipment.
        Assert.All(tools, tool => Assert.Equal(1, play.Character.Equip.StackAmount(tool)));
    }

    [Fact]
    public void AMurvelThatHasFaintedIsNotToBeCalled()
    {
        using var play = InQuest("mur_quest_story_t1_luggage");
        play.World.Tutorial.SetInitialSelectedPetPreset(Dabble);
        var pet = play.Player.Pets.Pets.AddPetFromTutorialInitial(play.References.PetsPresets[Dabble], context: null);
        play.Player.Pets.PetPocket.TrySetInPocketAndCurrentPet(pet);
        Assert.Contains("ui_pocket_pet_1", Highlights(play.Pass(1).Picture("lesson_summon")));

        // The pet stays in the pocket, so its wounded state is all that changes between the two
        // checks.
        pet.CharacterModel.States.Wounded.Activate();

        Assert.DoesNotContain("ui_pocket_pet_1", Highlights(play.Pass(1)));
    }

    [Fact]
    public void TheLessonInRanksDoesNotTurnThePageBack()
    {
        using var play = InQuest("mur_quest_story_t1_fair");
        play.Player.Codex.Pets.AddDna(play.Player.Codex.GetPetById("murvel_lynx_1"), 1000);
        var book = play.Game.DialogsManager.Get<CodexBookDialog>()!;
        book.Show();
        Assert.True(play.Pass(1).Shows("tutorial_codex".ToLocalized()));

        // The page the lesson opened at. Turning away from it must last, even after another dialog
        // has covered the book.
        int page = book.CurrentPageIndex;
        play.Press(Key.Q).Pass(2);
        Assert.NotEqual(page, book.CurrentPageIndex);

        play.Game.DialogsManager.Get<CodexBookPetInfoDialog>()!.Show(play.References.CodexBook.CodexPets.Values.Last());
        play.Pass(1).Press(Key.Escape).Pass(2);
        Assert.Same(book, play.TopWindow);
        Assert.NotEqual(page, book.CurrentPageIndex);
    }

    /// <summary>
    /// Starts a session with the tutorial on and the given quest as the one added last. The first
    /// Listen gets through the opening, the active quests are cancelled so their lessons don't mix
    /// in, and the second Listen gets through what the new quest says.
    /// </summary>
    private static PlaySession InQuest(string id)
    {
        var play = new PlaySession(new() { Tutorial = true });
        Listen(play);
        foreach (var quest in play.World.QuestSystem.GetActiveQuests().ToList())
            quest.Cancel(expire: false);
        play.World.QuestSystem.TryCreateAndAddQuest(id, replaceExisting: true);
        Listen(play);
        return play;
    }

    /// <summary>
    /// Waits for a cutscene to end, then presses E through the talk. It checks at most 40 times,
    /// 0.1 apart, and returns quietly even if the talk goes on after that.
    /// </summary>
    private static void Listen(PlaySession play)
    {
        play.Pass(3).Until(() => !play.Battle.BattleUiController.IsInCutscene);
        for (var i = 0; i < 40 && play.Pass(0.1).BattleUi.ConversationController.IsActive; i++)
            play.Press(Key.E);
    }

    /// <summary>
    /// Lets half a second pass before reading, so a call also moves the game forward.
    /// </summary>
    private static List<string> Highlights(PlaySession play) =>
        [.. play.Pass(0.5).All<TutorialUiHighlight>().Where(static one => one.IsHighlighted).Select(static one => one.TutorialUiId)];

    [Fact]
    public void AFightClassIsExplainedOnceNoOtherWindowIsOpen()
    {
        const string AtAnyLevel = """{ "tutorial": { "max_required_bp_level_for_fight_class_tutorial": 80 } }""";
        using var play = PlaySession.InMidGame(options: new() { Design = AtAnyLevel }).Open(new StatsDialogContext(PetConsoleDialog.Id));
        // The condition also acts: its last part puts the pet in the pocket. It runs only for pets
        // that passed the other tests, and the first success ends the search.
        var pet = play.Player.Pets.Pets.AllPets.First(
            pet => !pet.InPocket && pet.AvatarDescription.FightClass is { TutorialShowCount: > 0 } && play.Player.Pets.PetPocket.TryAddNewToPocket(pet));
        // The explanation has to wait while the console is open, and may appear only after Escape.
        Assert.IsType<PetConsoleDialog>(play.Pass(1).TopWindow);

        play.Press(Key.Escape);
        Assert.Same(pet.AvatarDescription.FightClass, play.Window<AvatarFightClassInfoDialog>().FightClass);
    }

    /// <summary>Clicks what a task points at, which must satisfy the check, or else the task itself.</summary>
    private static void Follow(PlaySession play, string pointing, string? check = null)
    {
        // Both strings continue a tag name: "HighlightCodexPet ..." becomes a
        // TutorialHighlightCodexPet task.
        var owner = new SceneObject(play.Stage, "lesson");
        var pointer = owner.Run("", $"<Tutorial{pointing} localizationId='ui_pet_choose'/>");
        pointer.Step();
        // UntilSuccess turns a check that fails for now into one that keeps running, so it can be
        // stepped again after the click.
        var judge = check is null ? pointer : owner.Run("", $"<UntilSuccess><Tutorial{check}/></UntilSuccess>");
        // Must not have succeeded before the click, or the success below would say nothing about
        // it.
        Assert.Equal(BehaviorStatus.Running, judge.Step());

        // Single demands exactly one glowing element, so a lesson that points at two things fails
        // too.
        play.Frames(2).Click(play.All<TutorialUiHighlight>().Single(static one => one.IsHighlighted));

        Assert.Equal(BehaviorStatus.Success, judge.Step());
    }
}
