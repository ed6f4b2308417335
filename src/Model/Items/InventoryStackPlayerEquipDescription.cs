using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>An item's part in the automatic replacement of the player's broken equipment.</summary>
public sealed class InventoryStackPlayerEquipDescription(RawNode node)
{
    /// <summary>It is replaced when it breaks.</summary>
    public bool ChangeBroken { get; } = node.GetBool("change_broken");

    /// <summary>It may take the place of a broken item.</summary>
    public bool Candidate { get; } = node.GetBool("candidate");
}
