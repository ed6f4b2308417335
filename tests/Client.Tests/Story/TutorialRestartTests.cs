using Murvel.Model.Home;
using Murvel.Model.Story;
using Murvel.Playing.Story;

namespace Murvel.Client.Tests.Story;

public sealed class TutorialRestartTests
{
    /// <summary>Through the first three lessons; with MURVEL_WHOLE_CHAPTER=1 through all.</summary>
    [Fact]
    public void WhoQuitsAtAnyStepGoesOnAtThatStep()
    {
        using var play = new PlaySession(new() { Tutorial = true });
        var player = new ScreenStoryPlayer(play);
        List<string> visited = [];

        player.Play(until: () =>
        {
            if (OpenSteps(play) is { Length: > 0 } steps && !visited.Contains(steps) && !IsSomethingMade(play))
            {
                visited.Add(steps);
                Assert.Equal(steps, OpenSteps(play.Restart()));
                Assert.Null(play.TopWindow);
            }

            return FirstChapterTests.IsDone(play, FirstChapterTests.IsWhole ? FirstChapterTests.LastLesson : "story_t1_obstacle");
        });

        Assert.True(visited.Count >= 8, string.Join('\n', visited));
        Assert.Contains("tutorial_place", player.HintsFollowed);
    }

    /// <summary>It would be finished by the time that the game has started, and its step with it.</summary>
    private static bool IsSomethingMade(PlaySession play) =>
        play.Place.Buildings.Get<WorkbenchBuildingModel>().Any(static building => building.Workbench.CraftQueue.Count > 0);

    /// <summary>Without a word of Mrs Fairly's, which is said while the game starts.</summary>
    private static string OpenSteps(PlaySession play) => string.Join(
        ' ', play.World.QuestSystem.GetActiveQuests().SelectMany(static quest => quest.Subjects)
            .Where(static step => step is { IsActive: true, IsComplete: false, Description.Objective: not BehaviorDesignerObjective }).Select(static step => step.Description.Id));
}
