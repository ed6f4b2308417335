using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Items;

namespace Murvel.Client.Items;

/// <summary>One use of an item.</summary>
/// <param name="Character">Who uses it.</param>
/// <param name="Inventories">Those that the cell belongs to.</param>
/// <param name="Cell">Where the item lies.</param>
/// <param name="Stack">What lay there when the use began.</param>
/// <param name="SideInventories">The other side of the open window.</param>
public sealed record ItemUse(
    CharacterModel Character, IInventories Inventories, IInventoryCell Cell, IInventoryStack Stack, IInventories? SideInventories = null)
{
    /// <summary>Where on the screen its notices appear.</summary>
    public Vector3 Position { get; init; }

    public InventoryStackDescription Item => Stack.GetDescription();

    /// <summary>The item hasn't been moved or used up since.</summary>
    public bool IsStillThere => Cell.Stack == Stack;
}
