/*
 * Chooses between three point generators: playerSpawnPosition is looked at first, then
 * randomDirection, and only if both are off do the enemies decide.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores where the tree's character flees: to where the player came in, anywhere, or away from its enemies.</summary>
public sealed class BrkConvertEscapePointPosition : InstantAction
{
    public SharedStringList enemies = new();
    public SharedBool randomDirection = new();
    public SharedBool playerSpawnPosition = new();
    public SharedFloat safeDistance = new();
    public SharedVector3 storeResult = new();

    protected override bool Try()
    {
        var (world, location) = (Context.World, Context.Location);
        // Comes before the check for Self because this way needs no character; it fails if the
        // location lacks the entrance.
        if (playerSpawnPosition.Value)
        {
            if (!Context.LocationController.TryGetEntrance(world.GlobalMapMovement.Entrance, out var entrance))
                return false;
            // The border point is worked out from the entrance, not from where the character
            // stands.
            storeResult.Value = NearestLocationBorderPointOfInterest.Generate(entrance.Position, location);
            return true;
        }

        if (Context.Self is not { } self)
            return false;
        // The enemies and safeDistance fields have an effect only in the last case.
        storeResult.Value = randomDirection.Value
            ? RandomEscapePointOfInterest.Generate(location, self, world)
            : EscapePointOfInterest.Generate(world, location, self, enemies.Value, safeDistance.Value);
        return true;
    }
}
