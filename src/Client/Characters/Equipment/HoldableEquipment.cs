namespace Murvel.Client.Characters.Equipment;

/// <summary>The root of something that a character can hold.</summary>
public class HoldableEquipment : ControllerBase
{
    public EquipmentController? EquipmentController => field ??= Get<EquipmentController>();
}
