/*
 * Passes the story's current level as the first operand of the ordering and the given number as
 * the second.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Compares the story's level with a number.</summary>
public sealed class BrkBpCheckStoryLevel : BrkConditional
{
    public SharedInt level = new();
    public Ordering operation;

    protected override bool Holds() => operation.Holds(Context.World.BattlepassSystem.BattlepassStory.BattlepassModel.Level, level.Value);
}
