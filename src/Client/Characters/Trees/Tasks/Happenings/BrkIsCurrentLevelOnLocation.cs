using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>This is that level of the location.</summary>
public sealed class BrkIsCurrentLevelOnLocation : BrkConditional
{
    public SharedInt LevelIndex = new();

    protected override bool Holds() => Context.World.GlobalMapMovement.CurrentLevel == LevelIndex.Value;
}
