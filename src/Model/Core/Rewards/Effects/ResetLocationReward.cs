/*
 * Removes the location from the global map level by level, then resets the player's current level
 * unless that is 0.
 */
using Murvel.Model.Places;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Has a location, and some of its levels, generated anew at the next visit.</summary>
[TypeKey<IReward>("reset_location")]
public sealed class ResetLocationReward(RawNode node) : ActionReward(node)
{
    private readonly string _location = node.GetId<GlobalMapLocationDescription>("location");
    private readonly List<int> _levels = node.GetIntList("levels");

    protected override void Apply(IEntity entity, World world)
    {
        // Level 0 goes last and needn't be listed: levels 1 and 2 remove 1, 2 and 0, and an empty
        // list still removes 0.
        foreach (var level in _levels.Append(0))
            world.GlobalMap.RemoveLocation(_location, level);
        if (world.GlobalMapMovement.CurrentLevel != 0)
            world.GlobalMapMovement.ResetCurrentLevel();
    }
}
