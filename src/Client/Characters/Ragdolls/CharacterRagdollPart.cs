namespace Murvel.Client.Characters;

/// <summary>The bodies of a ragdoll, in the order of the rigs.</summary>
public enum CharacterRagdollPart
{
    Head,
    Chest,
    LeftUpperArm,
    LeftLowerArm,
    RightUpperArm,
    RightLowerArm,
    Spine,
    LeftUpperLeg,
    LeftLowerLeg,
    RightUpperLeg,
    RightLowerLeg,
}
