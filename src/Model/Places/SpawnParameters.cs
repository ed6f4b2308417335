using System.Numerics;
using Murvel.Model.Core;

namespace Murvel.Model.Places;

/// <summary>How the live population wants a generated item to be turned, and whether a pooled object may serve for it.</summary>
public sealed class SpawnParameters
{
    /// <summary>The object belongs to a group that is turned as a whole, about <see cref="OverrideRotationRelPos"/>.</summary>
    public bool OverrideRotationRel { get; set; }

    public Vector3 OverrideRotationRelPos { get; set; }

    /// <summary>Degrees about the vertical axis.</summary>
    public float OverrideRotationRelRot { get; set; }

    /// <summary>The object gets a random yaw of its own, in degrees from <see cref="RotationMin"/> to <see cref="RotationMax"/>.</summary>
    public bool OverrideRotation { get; set; }

    public float RotationMin { get; set; }

    public float RotationMax { get; set; }

    public bool UseLivePoolTemplateObject { get; set; }

    public Vector3 RotateRelative(Vector3 position) =>
        OverrideRotationRelPos + Vector3.Transform(position - OverrideRotationRelPos, AboutVertical(OverrideRotationRelRot));

    /// <summary>Keeps only the yaw of the rotation and adds the overrides to it.</summary>
    public Quaternion Rotate(Quaternion rotation, World world)
    {
        var yaw = Euler.ToAngles(rotation).Y;
        if (OverrideRotationRel)
            yaw += OverrideRotationRelRot;
        if (OverrideRotation)
            yaw += world.Randoms.EngineRange(RotationMin, RotationMax);
        return AboutVertical(yaw);
    }

    /// <summary>Where a generated item stands once the parameters, if any, are applied.</summary>
    public static Vector3 PositionOf(ItemGenResult item, SpawnParameters? parameters) =>
        parameters is { OverrideRotationRel: true } ? parameters.RotateRelative(item.Postion) : item.Postion;

    /// <summary>The Euler angles of a generated item once the parameters, if any, are applied.</summary>
    public static Vector3 RotationOf(ItemGenResult item, SpawnParameters? parameters, World world) =>
        Euler.ToAngles(parameters is { OverrideRotationRel: true } or { OverrideRotation: true }
            ? parameters.Rotate(item.Rotation, world)
            : item.Rotation);

    private static Quaternion AboutVertical(float degrees) => Euler.ToRotation(new Vector3(0, degrees, 0));
}
