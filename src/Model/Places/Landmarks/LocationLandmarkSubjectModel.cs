/*
 * Checks on each tick whether the objects of a landmark satisfy its objective, chosen by the
 * subject's id. It keeps no progress of its own: the answer comes from the current state of the
 * registered objects.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;

namespace Murvel.Model.Places;

/// <summary>Completes a discovered landmark once its objective is met.</summary>
public sealed class LocationLandmarkSubjectModel(LocationLandmarkModel landmark, World world)
{
    public const string KillAll = "kill_all";
    public const string GatherAll = "gather_all";
    public const string LootAny = "loot_any";
    public const string Visit = "visit";

    public LocationLandmarkSubjectDescription? Description => landmark.Description?.Subject;

    public void Tick()
    {
        if (landmark is { Discovered: true, Completed: false } && IsMet())
            landmark.TryComplete();
    }

    /// <summary>
    /// Kill and gather objectives also count as met when the landmark has no such objects. For loot
    /// only the first loot object matters, and an unknown or missing subject is never met.
    /// </summary>
    private bool IsMet() => Description?.Id switch
    {
        KillAll => !landmark.LocationObjects.OfType<CharacterModel>().Any(IsLivingEnemy),
        GatherAll => !landmark.LocationObjects.OfType<ResourceObjectModel>().Any(resource => resource.Amount > 0),
        LootAny => landmark.LocationObjects.OfType<LootObjectModel>().FirstOrDefault() is { UnlockModel.State: true },
        Visit => true,
        _ => false,
    };

    /// <summary>
    /// Characters that aren't hostile to the player don't hold up completion.
    /// </summary>
    private bool IsLivingEnemy(CharacterModel character) =>
        !character.IsDead && world.Player.Character.GetRelationTo(character).Attitude == Attitude.Aggressive;
}
