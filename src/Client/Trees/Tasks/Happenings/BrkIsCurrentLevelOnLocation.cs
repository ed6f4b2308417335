using Murvel.Platform.Behaviors;

namespace Murvel.Client.Trees.Tasks.Happenings;

/// <summary>This is that level of the location.</summary>
public sealed class BrkIsCurrentLevelOnLocation : BrkConditional
{
    public SharedInt LevelIndex = new();

    protected override bool Holds() => Context.World.GlobalMapMovement.CurrentLevel == LevelIndex.Value;
}
