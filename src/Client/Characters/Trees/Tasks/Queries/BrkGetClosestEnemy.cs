/*
 * Searches 10 metres around the subject with the base class's FindClosest, which calls Matches for
 * nearer candidates, and stores the outcome. Without a subject there is no search and null goes to
 * Store.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores the nearest living character towards whom the owner, or else the tree's own, is aggressive.</summary>
public sealed class BrkGetClosestEnemy : ClosestCharacterTask
{
    public SharedBrkCharacterModelVariable owner = new();
    public SharedBool allAvatars = new();
    public SharedStringList avatarsDetect = new();
    public SharedBrkCharacterModelVariable storeResult = new();

    /// <summary>Metres.</summary>
    private const float Range = 10;

    private CharacterModel? Subject => owner.Unwrap ?? Context.Self;

    protected override bool Try() => storeResult.Store(Subject is { } subject ? FindClosest(subject.Position, Range) : null);

    /// <summary>
    /// The avatar list counts only while allAvatars is off. The attitude is read from the subject
    /// towards the other, so hostility in the opposite direction alone is not enough.
    /// </summary>
    protected override bool Matches(CharacterModel other) =>
        other != Subject && !other.IsDead && (allAvatars.Value || avatarsDetect.Contains(other.AvatarId))
        && Subject?.GetRelationTo(other).Attitude == Attitude.Aggressive;
}
