using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Pets;
using Murvel.Client.Story;
using Murvel.Client.Tests.Characters;
using Murvel.Model.Home;
using Murvel.Platform.Behaviors;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;

namespace Murvel.Client.Tests.Pets;

public sealed class PetLessonTests
{
    [Fact]
    public void TheTutorialPointsAtAPetOrAnEggAndSeesItChosen()
    {
        using var play = PlaySession.InMidGame();
        var pet = play.Player.Pets.PetPocket.AllPets[0];
        play.Open(new StatsDialogContext(PetConsoleDialog.Id)).Pass(0.4);
        Follow(play, "HighlightPetConsole firstCombat='true'", "PetConsoleIsCurrentPet isCombat='true'");
        Assert.Same(pet, play.Window<PetConsoleDialog>().SelectedPet);

        var incubator = play.WorkbenchOf<IncubatorWorkbench>();
        var egg = $"recipeId='{incubator.Workbench.Description.Recipes[^1].Id}'";
        play.Open(WorkbenchWindows.CreateContext(incubator, play.Place)).Pass(0.4);
        Follow(play, $"HighlightIncubatorRecipe enable='true' {egg}", $"IsIncubatorRecipeSelected {egg}");

        var kind = $"protoPetId='{pet.ProtoPetDescription.Id}'";
        play.GiveEssence(pet, 1).OpenChamber(PetLevelingDialog.Id).Pass(0.4);
        Follow(play, $"HighlightLevelingDialogPet checkStack='true' sourcePetLocalizationId='ui_pet_choose' {kind}");

        pet.CodexPetModel.SetRankCapacity(pet.Rank + 1);
        play.OpenChamber(PetMergeDialog.Id).Pass(0.4);
        Follow(play, $"HighlightMergeDialogPet {kind}");

        pet.CodexPetModel.AddDna(1000);
        play.Press(Key.Escape).Game.DialogsManager.Get<CodexBookDialog>()!.Show();
        Follow(play.Pass(0.4), $"HighlightCodexPet codexRecordId='{pet.CodexPetModel.PetDescription.Id}'");
    }

    [Fact]
    public void AFightClassIsExplainedWhenItsFirstMurvelComesAlong()
    {
        const string AtAnyLevel = """{ "tutorial": { "max_required_bp_level_for_fight_class_tutorial": 80 } }""";
        using var play = PlaySession.InMidGame(options: new() { Design = AtAnyLevel });
        var pet = play.Player.Pets.Pets.AllPets.First(pet => !pet.InPocket && play.Player.Pets.PetPocket.TryAddNewToPocket(pet));

        Assert.Same(pet.AvatarDescription.FightClass, play.Window<AvatarFightClassInfoDialog>().FightClass);
    }

    /// <summary>Clicks what a task points at, which must satisfy the check, or else the task itself.</summary>
    private static void Follow(PlaySession play, string pointing, string? check = null)
    {
        var owner = new SceneObject(play.Stage, "lesson");
        var pointer = owner.Run("", $"<Tutorial{pointing} localizationId='ui_pet_choose'/>");
        pointer.Step();
        var judge = check is null ? pointer : owner.Run("", $"<UntilSuccess><Tutorial{check}/></UntilSuccess>");
        Assert.Equal(BehaviorStatus.Running, judge.Step());

        play.Frames(2).Click(play.All<TutorialUiHighlight>().Single(static one => one.IsHighlighted));

        Assert.Equal(BehaviorStatus.Success, judge.Step());
    }
}
