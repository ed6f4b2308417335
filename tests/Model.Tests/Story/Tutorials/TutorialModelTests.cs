/*
 * Plays short scenes against the tutorial of a TestWorld and reads back its flags, events and
 * conditions. xUnit builds a new instance of the class for each test, so `_test` starts afresh
 * with TutorialOn as its provider; tests that need another start make a TestWorld of their own.
 * `Tutorial` is looked up through the world at each use, which matters after a Reload: an object
 * held from before need not be the one the world then has.
 */
using Murvel.Model.Story;

namespace Murvel.Model.Tests.Story;

public class TutorialModelTests
{
    private readonly TestWorld _test = new(install: world => world.Providers.Tutorial = new TutorialOn());

    private TutorialModel Tutorial => _test.World.Tutorial;

    [Fact]
    public void WithoutATutorialANewPlayerHasSkippedIt()
    {
        var tutorial = new TestWorld().World.Tutorial;
        Assert.True(tutorial.HardTutorialComplete && tutorial.HealPetTutorialTriggered && !tutorial.CheckTutorialInvasionDisabled());
    }

    [Fact]
    public void TheHardTutorialEndsOnce()
    {
        // Finishing and then skipping must raise the event a single time. BuildingAdded is still
        // false after the finish, comes with the skip and has to outlast the Reload.
        var finishes = 0;
        Tutorial.OnHardTutorialFinish += () => finishes++;
        Tutorial.UpdateOnEnterGlobalMap();
        Assert.True(_test.Holds("""{ "type": "tutorial_active" }""") && !Tutorial.GlobalMapEnteredAfterHardTutorial);
        Tutorial.TryFinishHardTutorial(isSkip: false);
        Assert.False(_test.Holds("""{ "type": "tutorial_active" }""") || Tutorial.BuildingAdded);
        Tutorial.SkipTutorial(isOnCreation: false);
        _test.Reload();
        Assert.Equal((1, true), (finishes, Tutorial.BuildingAdded));
    }

    /// <summary>
    /// The two rows sit on either side of the limit: level 19 still holds invasions back, level 20
    /// is the first that lets them come.
    /// </summary>
    [Theory]
    [InlineData(19, true)]
    [InlineData(20, false)]
    public void InvasionsWaitForTheSecondTier(int storyLevel, bool disabled)
    {
        _test.SetStoryLevel(storyLevel);
        Assert.Equal(disabled, Tutorial.CheckTutorialInvasionDisabled());
    }

    [Fact]
    public void AFightClassIsExplainedOnceARunAndOnlySoOften()
    {
        var test = new TestWorld("""{ "avatar_fight_classes": { "brawler": { "tutorial_show_count": 2 } } }""");
        var brawler = test.References.AvatarFightClasses["brawler"];
        // Records a showing just when one was due, so a refused call uses up nothing of the count.
        bool Show()
        {
            var due = test.World.Tutorial.CheckDialogDisplayRequirements(brawler);
            if (due)
                test.World.Tutorial.SetAvatarFightClassTutorialDialogShown(brawler);
            return due;
        }

        bool ShowInNextRun()
        {
            test.Reload();
            return Show();
        }

        Assert.False(Show());
        test.SetStoryLevel(20);
        // The calls run from left to right and each builds on the one before. With a count of 2,
        // the first shows, the second is refused in the same run, the third shows after a reload,
        // and the fourth is refused because both showings are spent.
        Assert.Equal([true, false, true, false], [Show(), Show(), ShowInNextRun(), ShowInNextRun()]);
    }

    [Fact]
    public void TheFirstChoiceOfAPetStays()
    {
        Tutorial.SetInitialSelectedPetPreset("owl");
        Tutorial.SetInitialSelectedPetPreset("fish");
        Assert.Equal("owl", Tutorial.InitialSelectedPetPreset);
    }

    [Fact]
    public void BlockingADeleteIsAnnouncedOnlyWhenItChanges()
    {
        var (ui, changes) = (Tutorial.TutorialUi, 0);
        ui.OnDeleteBlockedChanged += () => changes++;
        ui.SetStackDeleteBlocked("axe", blocked: true);
        ui.SetStackDeleteBlocked("axe", blocked: true);
        // The bow was not blocked, so unblocking it changes nothing; with the repeated axe that
        // leaves one announcement for three calls.
        ui.SetStackDeleteBlocked("bow", blocked: false);
        Assert.Equal((1, true), (changes, ui.CheckStackDeleteBlocked("axe")));
    }
}
