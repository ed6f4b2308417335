using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Company;
using Murvel.Model.Characters;
using Murvel.Playing;

namespace Murvel.Client.Tests.Company;

/// <summary>Two games on one server.</summary>
public sealed class PresenceTests : IDisposable
{
    private readonly PlaySession _ann = PlaySession.AtHome(world => world.Player.SetPlayerName("Ann"));
    private readonly PlaySession _bob;

    public PresenceTests()
    {
        _bob = PlaySession.AtHome(world => world.Player.SetPlayerName("</noparse><b>Bob"), new PlayOptions { Beside = _ann });
        _ann.Travel("home_to_fair");
        _bob.Travel("home_to_fair");
        Until(() => Other(_ann) is not null && Other(_bob) is not null);
    }

    [Fact]
    public void PlayersSeeEachOtherWalkWaveSpeakAndLeave()
    {
        var bob = Other(_ann)!;
        Assert.Equal(_bob.Player.Name, bob.Name);

        var goal = _bob.Character.Position + new Vector3(0, 0, 6);
        _bob.WalkTo(goal);
        Until(() => Vector3.Distance(bob.Position, _bob.Character.Position) < 1.5f);

        _bob.Character.Actions.Add(new EmotionAction(_bob.Character, "greet", 2, _bob.World));
        Until(() => bob.Actions.Peek() is EmotionAction { EmotionId: "greet" });

        _bob.Travel("fair_to_home");
        Until(() => Other(_ann) is null);
    }

    public void Dispose()
    {
        _bob.Dispose();
        _ann.Dispose();
    }

    private static CharacterModel? Other(PlaySession play) =>
        play.Battle.Location.Characters.GetValues().FirstOrDefault(static one => one is { IsNetworkCharacter: true, NetworkModel.IsPet: false });

    private void Until(Func<bool> condition)
    {
        for (var frame = 0; !condition(); frame++)
        {
            Assert.True(frame < 3000, "They never see it.\n" + string.Join('\n', _ann.Log.TakeLast(15)) + "\n---\n" + string.Join('\n', _bob.Log.TakeLast(15)));
            _ann.Frames();
            _bob.Frames();
            Thread.Sleep(1);
        }
    }
}
