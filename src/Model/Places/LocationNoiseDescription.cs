/*
 * Reads the four amounts of one noise, three shift axes and a scale, from a node and draws values
 * from them on request. Nothing drawn is kept here, so a caller that needs a stable terrain has to
 * store the result.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>How one of the three noises of a location's terrain is drawn.</summary>
public sealed class LocationNoiseDescription(string letter, RawNode node, References references)
{
    /// <summary>
    /// The letter becomes part of the key: "a" reads noise_shift_a_x.
    /// </summary>
    private readonly IAmount _shiftX = node.GetRule<IAmount>($"noise_shift_{letter}_x", references);
    private readonly IAmount _shiftY = node.GetRule<IAmount>($"noise_shift_{letter}_y", references);
    private readonly IAmount _shiftZ = node.GetRule<IAmount>($"noise_shift_{letter}_z", references);
    private readonly IAmount _scale = node.GetRule<IAmount>($"noise_scale_{letter}", references);

    public Vector3 GenerateShift(IEntity location, World world) =>
        new((float)_shiftX.Generate(location, world), (float)_shiftY.Generate(location, world), (float)_shiftZ.Generate(location, world));

    public float GenerateScale(IEntity location, World world) => (float)_scale.Generate(location, world);
}
