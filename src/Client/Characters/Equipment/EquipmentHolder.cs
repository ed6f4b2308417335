using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>The one place on a skeleton where held items hang. An item's grip is in its own template.</summary>
public sealed class EquipmentHolder : ControllerBase
{
    /// <summary>"generic_male" and "generic_female" mark people.</summary>
    public string RigName { get; set; } = "";

    public Transform EquipmentBone => field ??= Get<CharacterSkeletonContainer>()!.FirstBone("grip_r", "muzzle", "mouth", "head");

    public HoldableEquipment? Equipment { get; private set; }

    /// <summary>The item before stays where it is; its owner hides it.</summary>
    public void UpdateEquipment(HoldableEquipment? equipment)
    {
        if (equipment == Equipment)
            return;

        Equipment = equipment;
        if (equipment is not null)
            PlaceEquipment(equipment);
    }

    public void PlaceEquipment(HoldableEquipment equipment)
    {
        equipment.Owner.SetParent(EquipmentBone.Owner, keepWorld: false);
        var place = equipment.Transform;
        (place.LocalPosition, place.LocalRotation, place.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
    }

    public void Release() => Equipment = null;
}
