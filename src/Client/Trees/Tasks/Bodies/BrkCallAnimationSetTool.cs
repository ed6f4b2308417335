using Murvel.Platform.Behaviors;

namespace Murvel.Client.Trees.Tasks.Bodies;

/// <summary>Shows a tool in a character's hand.</summary>
public sealed class BrkCallAnimationSetTool : OwnerAction
{
    public SharedString toolId = new();

    protected override void Apply(CharacterModel character) => character.CallSetTool(toolId.Value);
}
