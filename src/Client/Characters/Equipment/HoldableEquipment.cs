using Murvel.Client.Core;

namespace Murvel.Client.Characters;

/// <summary>The root of something that a character can hold.</summary>
public class HoldableEquipment : ControllerBase
{
    public EquipmentController? EquipmentController => field ??= Get<EquipmentController>();
}
