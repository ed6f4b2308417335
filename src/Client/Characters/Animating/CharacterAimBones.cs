using System.Numerics;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>Bones that share the turn towards a target. These lie in <c>content/settings/aims</c>.</summary>
[Authored]
public sealed class CharacterAimBones
{
    public List<CharacterAimBone> Bones { get; set; } = [];

    /// <summary>Metres within which a target is too near to aim at.</summary>
    public float DistanceLimit { get; set; } = 1.5f;
}

[Authored]
public sealed class CharacterAimBone
{
    /// <summary>Its name in the rig.</summary>
    public string Bone { get; set; } = "";

    /// <summary>Its share of the turn.</summary>
    public float Weight { get; set; }

    /// <summary>Degrees.</summary>
    public float AngleLimit { get; set; } = 90;

    /// <summary>Degrees before that limit in which it eases out.</summary>
    public float BlendFactor { get; set; } = 25;

    public Vector3 AxisMultiplier { get; set; } = Vector3.One;
}
