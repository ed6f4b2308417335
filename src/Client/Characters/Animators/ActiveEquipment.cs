namespace Murvel.Client.Characters;

/// <summary>What shows in a character's hand.</summary>
public enum ActiveEquipment
{
    Weapon,
    Tool,
    DragBox,
    Nothing,
}
