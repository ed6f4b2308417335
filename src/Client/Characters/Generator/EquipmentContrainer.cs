using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>The root of a body part that doesn't bend. It hangs on one bone or socket.</summary>
public sealed class EquipmentContrainer : Component
{
    public string Bone { get; set; } = "head";
}
