using System.Numerics;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Editing;

/// <summary>A node that stands where its object does, turned and scaled like that.</summary>
[TypeKey<GenNodeComponentDescrView>("place_ch")]
public sealed class PlaceGenLayerChildDescrView : GenLayerChildDescrView
{
    private readonly WrittenAngles _angles = new();

    /// <summary>A fixed id of what is placed; without one it is numbered.</summary>
    [DescrKey("generation_id")]
    public string GenerationId { get; set; } = "";

    public override void Load(RawNode node)
    {
        base.Load(node);
        _angles.Turn(Transform, node.GetVector3("rotation"));
        Transform.LocalScale = node.GetVector3("scale", 1, 1, 1);
    }

    public override void Save(RawNode node)
    {
        base.Save(node);
        if (_angles.Of(Transform) is var angles && angles != Vector3.Zero)
            node["rotation"] = DescrValues.Write(angles);
        var scale = Transform.LocalScale;
        if (scale is { X: < 0 } or { Y: < 0 } or { Z: < 0 })
            throw new FormatException($"/{Owner.Path} has invalid scale {scale}");
        if (scale != Vector3.One)
            node["scale"] = DescrValues.Write(scale);
        if (node.Remove("generation_id"))
            node["generation_id"] = GenerationId;
    }
}
