/*
 * Plays the flight of the barge at the end of the story and what it leaves behind. ReadyToFly
 * prepares a world in which only the last step of the quest is open, and HearOut clicks through
 * the talks that lead into and out of the cutscene. Crew gathers the player and those of the three
 * companions present, so the tests can check where they are.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Platform.Input;

namespace Murvel.Client.Tests.Story;

public sealed class EndingTests
{
    private const string Rain = "mur_quest_story_t4_rain";

    [Fact]
    public void TheBargeFliesWithItsCrewEvenAfterAQuitInMidFlightAndTheGameGoesOn()
    {
        using var play = PlaySession.AtHome(ReadyToFly);
        HearOut(play);
        // The session is restarted three seconds into the flight; the second HearOut then has to
        // lead into it again from the start.
        play.Until(() => play.All<CutsceneSeat>().Count > 0, 5).Pass(3).Restart();

        HearOut(play);
        play.Until(() => play.All<CutsceneSeat>().Count > 0, 5).Pass(18).Picture("ending");
        Assert.False(play.BattleUi.HudCanvas.Enabled);
        Assert.All(Crew(play), one => Assert.True(play.Battle.Characters[one].ActiveSkeleton.Transform.Position.Y > 10, one.AvatarId));

        // The pets' scene is awaited before the quest's completion, while its characters still
        // exist.
        play.Until(() => play.All<CutscenePets>() is [var dance] && dance.Owner.Down<CharacterContainer>().Count > 0, 8);
        play.Until(() => play.World.QuestSystem.IsComplete(Rain), 25).Pass(1);
        HearOut(play);
        Assert.Equal(4, Crew(play).Count);
        Assert.All(Crew(play), one => Assert.True(play.Battle.Characters[one].ActiveSkeleton.Transform.Position.Y < 1, one.AvatarId));
        Assert.True(play.BattleUi.HudCanvas.Enabled);
        Assert.False(play.Character.Immortal.IsImmortal);
        Assert.NotNull(play.World.QuestSystem.GetActiveQuest("mur_quest_epilogue"));
    }

    [Fact]
    public void OdoIsNotOnHisIslandAsWellOnceHeHasLeftForTheBarge()
    {
        using var play = PlaySession.AtHome().Travel("isle_to_island").PutAt(new Vector3(-48, 0, -12)).Pass(1);
        Assert.Contains(Crew(play), static one => one.AvatarId == "mur_npc_odo");

        play.World.QuestSystem.TryCreateAndAddQuest(Rain, replaceExisting: false);
        HearOut(play);

        // Crew lists the player first whatever happens, so this equality means that none of the
        // companions is left here.
        Assert.Equal([play.Pass(1).Character], Crew(play));
    }

    private static void ReadyToFly(TestWorld world)
    {
        world.Player.Character.SetPosition(new Vector3(-26, 0, 8));
        world.GivePet("cat_1");
        var quest = world.World.QuestSystem.TryCreateAndAddQuest(Rain, replaceExisting: false)!;
        // The last step stays open, for the test itself to complete by playing.
        foreach (var step in quest.Subjects.SkipLast(1))
            step.SetComplete();
    }

    private static List<CharacterModel> Crew(PlaySession play) =>
    [
        play.Character,
        .. play.Place.Characters.GetValues().Where(static one => one.AvatarId is "mur_npc_odo" or "mur_npc_tolliver" or "mur_npc_fairly"),
    ];

    private static void HearOut(PlaySession play)
    {
        // Half a second passes before each look, which gives the next talk time to open; the loop
        // ends at the first look that finds none.
        while (play.Pass(0.5).BattleUi.ConversationController.IsActive)
            play.Press(Key.Enter);
    }
}
