using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>A use that takes time, during which the item's cell is locked.</summary>
public abstract class ActionProgressInventoryItemBehaviourDescription(string id, RawNode node) : InventoryItemBehaviourDescription(id, node)
{
    /// <summary>In seconds.</summary>
    public float UseDuration { get; } = node.GetFloat("use_duration");

    public string UseAnimation { get; } = node.GetString("use_animation");

    /// <summary>The notice at the end.</summary>
    public string UseNotify { get; } = node.GetTerm("use_notify");
}
