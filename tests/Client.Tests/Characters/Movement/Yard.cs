/*
 * Builds an arena for tests: a 40 by 40 walkable slab in a session started at home, with its top
 * at height 30. Places handed to its methods are relative to the middle of that slab. Solids go
 * through one private method, which shapes the collider, registers it with the navigation grid and
 * updates the grid before returning.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;

namespace Murvel.Client.Tests.Characters;

/// <summary>A bare, level floor high above the home, with the player in its middle.</summary>
internal sealed class Yard : IDisposable
{
    public const string Lizard = "mur_avatar_murvel_01_lizard_1";

    public static readonly Vector3 Middle = new(0, 30, 0);

    public Yard(Action<TestWorld>? prepare = null)
    {
        Play = PlaySession.AtHome(prepare);
        // One unit thick and centred half a unit below Middle, so the upper face lies at y = 30,
        // where a place with y = 0 puts a character.
        Box(new Vector3(0, -0.5f, 0), new Vector3(40, 1, 40), walkable: true);
        Put(Hero, Vector3.Zero);

        // Ends the protection that follows an arrival.
        Hero.Model.StatusEffects.ClearStatusEffects();
    }

    public PlaySession Play { get; }

    public GameCharacterController Hero => Play.Battle.PlayerCharacter;

    public static Vector3 PlaceOf(GameCharacterController character) => character.Model.Position - Middle;

    public SceneObject Box(Vector3 center, Vector3 size, bool walkable = false) =>
        Place<BoxCollider>(center, collider => collider.Size = size, walkable);

    public SceneObject Post(Vector3 place, float radius) =>
        Place<CapsuleCollider>(place, collider => (collider.Radius, collider.Height) = (radius, 16), walkable: false);

    public void Put(GameCharacterController character, Vector3 place)
    {
        character.Model.SetPosition(Middle + place);
        Play.Frames(3);
    }

    /// <summary>A creature that does only what it is told.</summary>
    public GameCharacterController Spawn(string avatarId, Vector3 place, int level = 1)
    {
        // The final place comes from Put, which adds Middle. The behaviour tree goes before the
        // command is stopped and the movement reset, so it cannot give new orders afterwards.
        var creature = Play.Spawn(avatarId, place, level);
        creature.BehaviorTrees?.RemoveIntegration();
        creature.Command.Stop();
        creature.Model.Movement.Reset();
        Put(creature, place);
        return creature;
    }

    public void Dispose() => Play.Dispose();

    private SceneObject Place<T>(Vector3 place, Action<T> shape, bool walkable) where T : Collider, new()
    {
        var solid = new SceneObject(Play.Stage, "solid", Play.Battle.Owner);
        solid.Transform.Position = Middle + place;
        solid.Add(shape);
        solid.Add<NavMeshGridModifier>(modifier => modifier.Walkable = walkable);
        solid.Add<NavMeshGridComposite>();
        // Integrating alone does not block or open ground; it must also be marked as placed, and
        // the immediate update spares the caller the wait of a requested one.
        Play.Battle.NavMeshGridIntegrator.IntegrateNavMeshGridComponents(solid)!.SetNavMeshPlaced(true);
        Play.Battle.NavMeshGridIntegrator.UpdateNavMeshNow();
        return solid;
    }
}
