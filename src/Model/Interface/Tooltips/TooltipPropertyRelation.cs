namespace Murvel.Model.Interface;

/// <summary>How a value compares with that of the item that the player wears.</summary>
public enum TooltipPropertyRelation
{
    /// <summary>The item is broken: its value counts as nothing.</summary>
    Zero = -2,
    Lower = -1,
    Same = 0,
    Higher = 1,
}
