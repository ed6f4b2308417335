using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Shows a tool in a character's hand.</summary>
public sealed class BrkCallAnimationSetTool : OwnerAction
{
    public SharedString toolId = new();

    protected override void Apply(CharacterModel character) => character.CallSetTool(toolId.Value);
}
