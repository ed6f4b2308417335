using Murvel.Model.Characters;
using Murvel.Playing;
using Murvel.Worlds;

namespace Murvel.Client.Tests.Company;

/// <summary>Ann and Bob, each in a game of their own, who meet at the fair.</summary>
public sealed class TwoPlayers : IDisposable
{
    /// <param name="areSettled">They have come as far as the story's middle.</param>
    public TwoPlayers(bool areSettled = false)
    {
        Func<Action<TestWorld>, PlayOptions, PlaySession> begin = areSettled ? PlaySession.InMidGame : PlaySession.AtHome;
        Ann = begin(world => world.Player.SetPlayerName("Ann"), new PlayOptions { Chat = true });
        Bob = begin(world => world.Player.SetPlayerName("</noparse><b>Bob"), new PlayOptions { Beside = Ann, Draws = false });
        foreach (var play in new[] { Ann, Bob })
            play.ExpectError("Login failed with code: Ok and message: Request timeout"); // The computer is busy; the game tries again.
        Ann.Travel("home_to_fair");
        Bob.Travel("home_to_fair");
        Until(() => OtherIn(Ann) is not null && OtherIn(Bob) is not null);
    }

    public PlaySession Ann { get; }

    public PlaySession Bob { get; }

    public static CharacterModel? OtherIn(PlaySession play) =>
        play.Place.Characters.GetValues().FirstOrDefault(static one => one is { IsNetworkCharacter: true, NetworkModel.IsPet: false });

    /// <summary>Plays both games until something holds.</summary>
    public void Until(Func<bool> condition, int frames = 3000)
    {
        for (var frame = 0; !condition(); frame++)
        {
            Assert.True(frame < frames, "Never.\n" + string.Join('\n', Ann.Log.TakeLast(15)) + "\n---\n" + string.Join('\n', Bob.Log.TakeLast(15)));
            Ann.Frames();
            Bob.Frames();
            Thread.Sleep(1);
        }
    }

    public void Dispose()
    {
        Bob.Dispose();
        Ann.Dispose();
    }
}
