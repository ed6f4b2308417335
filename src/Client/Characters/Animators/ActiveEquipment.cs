namespace Murvel.Client.Characters.Animators;

/// <summary>What shows in a character's hand.</summary>
public enum ActiveEquipment
{
    Weapon,
    Tool,
    DragBox,
    Nothing,
}
