/*
 * Follows what one player sees of another at the fair: walking, waving, fighting, a change of
 * looks, a server restart and a departure. Bob acts in his own session, and the test waits until
 * his figure in Ann's session shows the same. TwoPlayers.OtherIn looks that figure up in a given
 * session and gives null when nobody else is there.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Playing;

namespace Murvel.Client.Tests.Company;

public sealed class PresenceTests : IDisposable
{
    private readonly TwoPlayers _two = new();

    [Fact]
    public void OthersWalkFightWaveDressAndLeaveBeforeThePlayersEyes()
    {
        var (ann, bob) = (_two.Ann, _two.Bob);
        var seen = TwoPlayers.OtherIn(ann)!;
        Assert.Equal(bob.Player.Name, seen.Name);

        bob.WalkTo(bob.Character.Position + new Vector3(0, 0, 6));
        _two.Until(() => Vector3.Distance(seen.Position, bob.Character.Position) < 1.5f);
        ann.PutAt(seen.Position - 2 * Vector3.UnitZ).Picture("fair");

        bob.Character.Actions.Add(new EmotionAction(bob.Character, "greet", 2, bob.World));
        _two.Until(() => seen.Actions.Peek() is EmotionAction { EmotionId: "greet" });
        // Both queues must be empty before the attack, or the greeting could still be at the front
        // when the next check looks there.
        _two.Until(() => bob.Character.Actions.IsEmpty && seen.Actions.IsEmpty);

        bob.Character.AttackTargetAction(bob.Place, null);
        _two.Until(() => seen.Actions.Peek() is WeaponAttackAction);

        var looks = bob.Character.Customization;
        looks.ApplyV2(Gender.Female, 2, 3, looks.Bodyparts);
        _two.Until(() => seen.Customization is { Gender: Gender.Female, SkinColor: 2, HairColor: 3 });

        // The restart cuts both connections, so the errors it causes are announced beforehand.
        foreach (var play in (PlaySession[])[ann, bob])
        {
            play.ExpectError("Connection to");
            play.ExpectError("ChatLogger");
            play.ExpectError("Failed to send ping"); // It may be on its way just then.
        }

        ann.RestartServer();
        // First both must lose sight of each other. Otherwise the next wait could pass at once on
        // the figures from before the restart.
        _two.Until(() => TwoPlayers.OtherIn(ann) is null && TwoPlayers.OtherIn(bob) is null);
        _two.Until(() => TwoPlayers.OtherIn(ann) is not null && TwoPlayers.OtherIn(bob) is not null);
        // Exactly one figure: the return must not leave the old one beside the new.
        Assert.Single(ann.Place.Characters.GetValues(), static one => one.IsNetworkCharacter);
        Assert.Equal(Gender.Female, TwoPlayers.OtherIn(ann)!.Customization.Gender);

        bob.Travel("fair_to_home");
        _two.Until(() => TwoPlayers.OtherIn(ann) is null);
    }

    public void Dispose() => _two.Dispose();
}
