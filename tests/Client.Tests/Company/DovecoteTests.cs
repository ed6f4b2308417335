/*
 * Plays two sides of the dovecote: building it opens a chat that reaches another player, and its
 * letters show a mark on the building until they are read. The first test runs two sessions side
 * by side, with Bob's attached to Ann's. The second drives a single session by its clock, so its
 * checks depend on how much time the earlier ones used up.
 */
using Murvel.Client.Company;
using Murvel.Client.Home;
using Murvel.Platform.Input;
using Murvel.Playing;
using Murvel.Worlds;

namespace Murvel.Client.Tests.Company;

public sealed class DovecoteTests
{
    private const string Site = "mur_collection_dovecote_0";

    [Fact]
    public void WhoeverBuildsItIsHeardByOthersOnTheServer()
    {
        using var ann = PlaySession.AtHome(PrepareAnn, new PlayOptions { Chat = true });
        using var bob = PlaySession.AtHome(static world => world.Player.SetPlayerName("Bob"), new PlayOptions { Beside = ann, Draws = false });
        ann.Provide(Site);
        ann.Give(ann.References.Buildings[Site].Collection!.Collections).Frames(5);
        ann.StandAt(ann.Nearest<CollectionBuildingController>(static view => view.Building.Description.Id == Site)).Press(Key.E).Pass(1)
            .Click("putAllButton").Pass(0.5).Picture("dovecote-filled").Click("finalizeButton").Pass(1.5).Picture("dovecote-built");

        ann.Game.DialogsManager.CloseAllDialogs();
        ann.UntilDone(() => ann.Battle.ChatManager.PublicChannels.Any()).Press(Key.Digit0).Window<ChatDialog>();
        ann.Click("input").Type("The pigeons have moved in.").Press(Key.Enter);
        // Calling Frames on Bob within the condition moves his game on while Ann waits. Without it
        // his session would stand still and her message couldn't turn up in his channels.
        ann.UntilDone(() => bob.Frames().Battle.ChatManager.PublicChannels
            .Any(static channel => channel.Channel.Messages.Any(static said => said.SenderName == "Ann")));
        bob.Press(Key.Digit0).Pass(1);
        Assert.True(bob.Shows("The pigeons have moved in."));
    }

    [Fact]
    public void ALetterThatComesByTheClockIsAnnouncedAndAReadOneNoMore()
    {
        using var play = PlaySession.AtHome();
        play.Provide("mur_building_dovecote_1");
        var letters = play.Player.DovecoteModel;
        // Letters that are already waiting would show the mark too, so they are all taken out
        // first.
        while (letters.PopMessage() is not null)
        {
        }

        Assert.False(HasLetter(1.5));
        // The letter is due 3 seconds from now. The next check comes after 1 second and finds
        // nothing, the one after it at about 4 seconds and finds the mark.
        letters.ScheduleMessage("sprit_cave", play.World.TsNow.Now + 3, forceShow: true);
        Assert.False(HasLetter(1));
        Assert.True(HasLetter(3));
        letters.PopMessage();
        Assert.False(HasLetter(1.5));

        // Asking moves the game on by the given seconds, so the calls can't be reordered or
        // repeated freely.
        bool HasLetter(double after) => play.Pass(after).All<DovecoteBuildingController>().Single().Owner.Find("OnMap")!.ActiveSelf;
    }

    private static void PrepareAnn(TestWorld world)
    {
        world.Player.SetPlayerName("Ann");
        // The building's recipe names the least level it needs, and both the player and the story
        // are raised to it.
        var page = world.References.Buildings[Site].Collection!.Recipe!.RequiredMinBpLevel;
        world.Player.SetLevel(page);
        world.SetStoryLevel(page);
    }
}
