/*
 * Puts a bare network client in the same place as a real game session to see how the game copes
 * with odd messages and a full room. Enter logs the client in, spawns it near the player and
 * returns once the player's game shows it. From then on the test sends commands by hand, and has
 * to update the client itself, as the session's frames don't do so. OtherIn tells whether the game
 * currently sees another player.
 */
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Playing;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Presence;

namespace Murvel.Client.Tests.Company;

/// <summary>Somebody with another version of the game, or with one of their own.</summary>
public sealed class StrangerTests
{
    [Fact]
    public void TheGameGoesOnWhateverOthersTellIt()
    {
        using var play = PlaySession.AtHome(world => world.Player.SetPlayerName("Ann")).Travel("home_to_fair");
        using var client = Enter(play);
        // Extreme values, unknown names and messages with nothing filled in. Five frames follow
        // each, so that the game can react before the next arrives.
        foreach (var message in (object[])
            [
                new ComEquipChanged { Skin = new SkinCharacter { Gender = 200, SkinColor = -5, HairColor = 1000, Bodyparts = ["nothing"], Weapon = "nothing", Satellite = "nothing" } },
                new ComEquipChanged(), new ComEmotion { EmotionId = 200 }, new ComWeaponAttack(), new ComSpeak { Replica = "<size=900%>" }, new ComUserInfo(),
                new ComPetChanged { Pet = new PetCharacter { AvatarId = "nobody", Name = "Nobody" } }, new ComPetChanged { Pet = new PetCharacter() },
                new ComMove { Position = new V3 { X = 900, Y = -900 }, Speed = -1e30f },
            ])
        {
            client.SendCommand(message);
            client.Update();
            play.Frames(5);
        }

        // A real pet after the invented ones shows that the game still handles such messages. Its
        // name must appear with the tag as plain text, and another's pet can't be used.
        var murvel = play.World.References.Avatars.Values.First(static avatar => avatar.PetSkin is not null);
        client.SendCommand(new ComPetChanged { Pet = new PetCharacter { AvatarId = murvel.Id, Name = "<size=900%>Mine" } });
        Until(() => play.Shows("<size=900%>Mine"));
        Assert.False(play.All<GameCharacterController>().Single(one => one.Model.AvatarDescription == murvel).CheckUse());

        client.SendCommand(new ComUserInfo { Name = "Eve" });
        Until(() => TwoPlayers.OtherIn(play) is { Name: "Eve" });
        client.Dispose();
        play.UntilDone(() => TwoPlayers.OtherIn(play) is null);

        // Updates the client before each look at the condition, so that both sides keep talking
        // while the game waits.
        void Until(Func<bool> condition) => play.UntilDone(() =>
        {
            client.Update();
            return condition();
        });
    }

    /// <summary>It tries again for as long as it is there.</summary>
    [Fact]
    public void WhoeverComesToAFullPlaceIsSeenAsSoonAsOneHasLeft()
    {
        // Room for two: Ann and Eve fill it, and Bob is the third.
        using var ann = PlaySession.AtHome(options: new() { Server = static server => server with { RoomSize = 2 } }).Travel("home_to_fair");
        var eve = Enter(ann);
        using var bob = PlaySession.AtHome(world => world.Player.SetPlayerName("Bob"), new() { Beside = ann, Draws = false });
        bob.ExpectError("the room is full");
        bob.Travel("home_to_fair");
        // Eve may leave only once Bob has been refused; otherwise he could get in at the first
        // attempt and the retry would go untested.
        bob.UntilDone(() => bob.Log.Any(static line => line.Contains("the room is full")));
        eve.Dispose();
        // Ann's session does the waiting, so Bob's frames have to be played here for him to try
        // again.
        ann.UntilDone(() =>
        {
            bob.Frames();
            return TwoPlayers.OtherIn(ann) is { Name: "Bob" };
        });
    }

    /// <summary>Comes to where the player is. That they are seen also tells that the player has a place there.</summary>
    private static IWebsocketClient Enter(PlaySession play)
    {
        var client = WebsocketClientFactory.Create(
            play.Stage, new MultiplayerCommandsRegistry(), $"ws://{play.ServerAddress.Authority}/presence", 5, 10, 1000);
        client.SetCommandHandler<ComAnswerSpawn>(_ => { });
        client.SetCommandHandler<ComEquipChanged>(_ => { });
        // Two units to the side of the player; the height isn't set and stays 0.
        var place = new V3 { X = play.Character.Position.X + 2, Z = play.Character.Position.Z };
        // Attached before the connection starts, so that it can't be missed. Spawning is asked for
        // only when the login has been answered, and a refused login fails the test.
        client.OnConnectHandler += _ => client.SendRequest<ComRequestLogin, ComAnswerLogin>(
            new() { Uid = "eve", Auth = "key of eve", LocationId = play.Place.Description.Id },
            _ => client.SendCommand(new ComRequestSpawn { Position = place }), failure => Assert.Fail(failure.Message));
        client.StartConnection();
        play.UntilDone(() =>
        {
            client.Update();
            return TwoPlayers.OtherIn(play) is not null;
        });
        return client;
    }
}
