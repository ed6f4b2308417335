/*
 * Tests parts that hang on a body: a cart's horse, reins, wreck, bubble and arm, and the player's
 * spyglass. The constructor starts a session with an added avatar view and creates one character
 * that wears it; xUnit constructs the class anew for each test, so no test sees another's damage.
 * The tests act on the cart's model or controllers and find its parts by name, so those names must
 * agree with the prefab.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Model.Characters;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Tests.Characters;

public sealed class AddOnTests : IDisposable
{
    private const string Design = """
        { "avatars_view": { "cart": { "name": "avatar_player_name", "avatar_sounds": "human", "prefabs": ["fixture_cart"],
          "use_players_customization": true, "customization": { "bodyparts": ["face_1", "body_0", "boots_0"] } } } }
        """;

    private readonly PlaySession _play = new(new PlayOptions { Design = Design, FixtureTemplates = true });
    private readonly GameCharacterController _cart;

    public AddOnTests()
    {
        // The description comes from an ordinary avatar, and only the look is replaced by the view
        // in Design.
        var model = _play.Battle.Location.Characters.CreateAvatar(new CharacterSettings
        {
            Description = _play.References.Avatars["mur_avatar_machine_tripod"],
            CustomAvatarView = _play.References.AvatarsView["cart"],
            InitialPlaceToLocation = true,
            Position = _play.Game.PathfindingManager.SnapOnNavMesh(_play.Character.Position + new Vector3(3, 0, 0)),
        })!;
        _cart = _play.Battle.Characters[model];
        // Without its behaviour tree the cart does nothing of its own accord that could disturb
        // the measurements.
        _cart.BehaviorTrees?.RemoveIntegration();
        _play.Frames(5);
    }

    public void Dispose() => _play.Dispose();

    [Fact]
    public void ACartsReinsSagAndItsHorseBoltsWhenItBreaks()
    {
        var (horse, reins) = (_cart.Owner.Find("Horse")!, _cart.Owner.Find("Cab")!.Get<LineRenderer>()!.Points);
        Assert.Equal(10, reins.Count);
        // The third of the ten points hangs 0.1 below the first, which a straight level line would
        // not.
        Assert.Equal(reins[0].Y - 0.1f, reins[2].Y, 0.001f);

        _cart.Model.Stats.Health.Kill();
        _play.Pass(2.5);
        Assert.True(_cart.Owner.Find("Wreck")!.ActiveSelf);
        Assert.Equal(3, horse.Transform.LocalPosition.Z);

        // Nine seconds after the kill in all. The horse was still at 3 after 2.5 s, so it has run
        // more than 22 units before it is hidden.
        _play.Pass(6.5);
        Assert.True(horse.Transform.LocalPosition.Z > 25 && !horse.ActiveSelf);
    }

    [Fact]
    public void ABotFollowsThePlayersLooksAndABubbleOutlastsItsEffect()
    {
        var (before, looks) = (_cart.ActiveSkeleton.MeshRenderer.Mesh, _play.Character.Customization);
        // Changes nothing but the skin colour of the player, and the cart must still get another
        // mesh, because its view has use_players_customization.
        looks.ApplyV2(looks.Gender, looks.SkinColor + 1, looks.HairColor, [.. looks.Bodyparts]);
        Assert.NotSame(before, _cart.ActiveSkeleton.MeshRenderer.Mesh);

        var bubble = _cart.Owner.Find("Bubble")!.Get<Renderer>()!;
        // The effect is removed as soon as it is applied, and the bubble must stay on until death.
        _cart.Model.StatusEffects.RemoveStatusEffect(_cart.Afflict("spawn_catching_ball", 5));
        Assert.True(bubble.Enabled);
        _cart.Model.Stats.Health.Kill();
        Assert.False(bubble.Enabled);
    }

    [Fact]
    public void ALimbFallsOffAndIsPutBack()
    {
        var (limbs, arm) = (_cart.Owner.Down<CutLimbsController>().Single(), _cart.Owner.Find("Arm")!);
        // The fall is measured in world height, but the return in local position, relative to the
        // parent.
        var (place, height) = (arm.Transform.LocalPosition, arm.Transform.Position.Y);
        limbs.Init();

        limbs.Limbs[0].CutLimb(true);
        _play.Until(() => arm.Transform.Position.Y < height - 1, 2);
        limbs.Limbs[0].CutLimb(false);
        _play.Pass(0.5);

        Assert.Equal(place, arm.Transform.LocalPosition);
    }

    [Fact]
    public void TheSpyglassIsDrawnOutAndShowsOnlyWhileItIsLookedThrough()
    {
        var player = _play.Battle.PlayerCharacter;

        player.Animation.LookBinoculars();
        _play.Pass(0.3);
        var spyglass = player.Owner.Find("Spyglass")!;
        // Partly drawn out after 0.3 s, and at full length after one second.
        Assert.InRange(Length(), 0.7f, 0.99f);
        _play.Pass(0.7).Picture("spyglass");
        Assert.Equal(1, Length());
        Assert.True(spyglass.ActiveInTree);
        Assert.True(Vector3.Distance(spyglass.Transform.Position, player.Animation.RightPalmTransform.Position) < 0.01f);

        player.Animation.StartIdle();
        _play.Frames(2);
        Assert.False(spyglass.ActiveInTree);

        float Length() => spyglass.Find("Model")!.Transform.LocalScale.Y;
    }
}
