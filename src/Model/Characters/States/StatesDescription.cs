/*
 * Groups the settings for sneaking and for dragging a box, each read from its own child node when
 * the object is built. The state classes take their part and apply the speed modifier.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>The tuning of the character states that slow a character down.</summary>
public sealed class StatesDescription(RawNode node, References references)
{
    public StealthStateDescription Stealth { get; } = new(node.GetNode("player_stealth"));
    /// <summary>
    /// Needs the references as well, because its requirement is a rule built from them.
    /// </summary>
    public DragboxStateDescription Dragbox { get; } = new(node.GetNode("dragbox"), references);
}

/// <summary>Sneaking.</summary>
public sealed class StealthStateDescription(RawNode node)
{
    public float MoveSpeedModifier { get; } = node.GetFloat("move_speed_modifier");
}

/// <summary>Dragging a box.</summary>
public sealed class DragboxStateDescription(RawNode node, References references)
{
    public float MoveSpeedModifier { get; } = node.GetFloat("move_speed_modifier");
    /// <summary>
    /// Checked by the dragging state against the character and the world at each real switch, on or
    /// off.
    /// </summary>
    public IRequirement Requirement { get; } = node.GetRule<IRequirement>("requirement", references);
}
