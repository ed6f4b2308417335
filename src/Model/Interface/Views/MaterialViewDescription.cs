using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Interface;

/// <summary>An effect on the material of a character.</summary>
public sealed class MaterialViewDescription(string id, RawNode node) : Description(id)
{
    public string Prefab { get; } = node.GetAddress("prefab");

    /// <summary>A status effect with this view shows the bubble of the catch ball.</summary>
    public bool EnableFishBallBubbleComponent { get; } = node.GetBool("enable_fish_ball_bubble_component");

    public bool DisableFishBallBubbleComponent { get; } = node.GetBool("disable_fish_ball_bubble_component");
}
