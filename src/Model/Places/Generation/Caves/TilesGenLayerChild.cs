using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A kind of tile; its pattern belongs to its node.</summary>
[TypeKey<GenNodeComponent>("tiles_ch")]
public sealed class TilesGenLayerChild(RawNode descrNode, GenNode node) : GenLayerChild(node)
{
    private const int MaxRadius = 6;
    private const int MaxToleratedRadius = 10;

    /// <summary>The fewest stamps in a vertex that draws this kind.</summary>
    public int Min { get; } = descrNode.GetInt("min");

    public int Max { get; } = descrNode.GetInt("max");

    /// <summary>Its weight in the draw.</summary>
    public float Chance { get; } = descrNode.GetFloat("chance");

    /// <summary>In cells.</summary>
    public int AvoidRepetitionRadius { get; } = descrNode.GetInt("avoid_repetition_radius");

    protected override void InnerValidate(ILocationValidationContext ctx)
    {
        var message = $"`{nameof(AvoidRepetitionRadius)}` is too big. The max allowed radius is `{MaxRadius}`";
        if (AvoidRepetitionRadius > MaxToleratedRadius)
            ctx.LogError(message);
        else if (AvoidRepetitionRadius > MaxRadius)
            ctx.LogWarning(message);
    }
}
