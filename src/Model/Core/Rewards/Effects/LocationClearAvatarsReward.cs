/*
 * Picks the location's characters by avatar, then by a requirement or by being alive, and removes
 * those that pass. The entity must be a LocationModel.
 */
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Removes the characters of some avatars from the target location.</summary>
[TypeKey<IReward>("location_clear_avatars")]
public sealed class LocationClearAvatarsReward : ActionReward
{
    /// <summary>
    /// Null when the node has none; _onlyAlive then decides.
    /// </summary>
    private readonly IRequirement? _requirement;
    private readonly bool _onlyAlive;
    private readonly HashSet<string> _avatars;

    public LocationClearAvatarsReward(RawNode node, References references)
        : base(node)
    {
        _requirement = node.TryGetRule<IRequirement>("requirement", references);
        _onlyAlive = node.GetBool("only_alive");
        _avatars = [.. node.GetIds<AvatarDescription>("avatars")];
        // Apply would let the requirement win and ignore only_alive, so a node with both is
        // refused at load.
        if (_requirement is not null && _onlyAlive)
            throw new NotSupportedException("Use only 'requirement' or 'only_alive', not both for 'location_clear_avatars'");
    }

    protected override void Apply(IEntity entity, World world)
    {
        var location = (LocationModel)entity;
        // ToList ends the filtering before the first removal, so the characters aren't being
        // enumerated while they are removed. Without a requirement, a dead character is kept if
        // only_alive is set and removed if it isn't.
        location.Characters.GetValues()
            .Where(character => _avatars.Contains(character.AvatarId))
            .Where(character => _requirement?.Check(character, world) ?? !(_onlyAlive && character.IsDead))
            .ToList()
            .ForEach(location.RemoveLocationObject);
    }
}
