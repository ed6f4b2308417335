/*
 * Fills new settings from the base class with a type, a rank and optional overrides, then has the
 * location create the character and stores the result. Named turns each optional id into a
 * description or null.
 */
using Murvel.Model.Core;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Creates a character of one type; the ids that are named replace the type's own.</summary>
public sealed class BrkCreateAvatar : SpawnCharacterTask
{
    public SharedString avatarId = new();
    public SharedString behaviourId = new();
    public SharedString behaviourRelationId = new();
    public SharedString avatarViewId = new();
    public SharedString stackCollectionId = new();
    public SharedInt rank = new() { Value = 1 };

    protected override bool Spawn()
    {
        var (settings, references) = (NewSettings(), Context.References);
        // The type has no fallback: its id is looked up directly, without the test for empty that
        // the optional ids get.
        settings.AvatarDescription = references.Avatars[avatarId.Value];
        settings.InitialRank = rank.Value;
        settings.CustomBehaviour = Named(references.Behaviours, behaviourId);
        settings.CustomBehaviourRelation = Named(references.BehaviourRelations.Relations, behaviourRelationId);
        settings.CustomAvatarView = Named(references.AvatarsView, avatarViewId);
        settings.CustomStackCollection = Named(references.StackCollections, stackCollectionId);
        return storeResult.Store(Context.Location.CreateCharacter(settings));
    }

    /// <summary>
    /// An empty id gives null, which stands for no override; any other id goes to the table's
    /// indexer.
    /// </summary>
    private static T? Named<T>(Descriptions<T> table, SharedString id) where T : class => id.IsEmpty() ? null : table[id.Value];
}
