using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>The groups of items that the player can tell auto mode to leave alone.</summary>
public sealed class AutoUseSettingsDescription(RawNode node)
{
    public Descriptions<AutoUseSettingsTypeDescription> Types { get; } =
        node.GetNode("types").ToDescriptions((id, child) => new AutoUseSettingsTypeDescription(id, child));
}

/// <summary>One group of items, such as wood.</summary>
public sealed class AutoUseSettingsTypeDescription(string id, RawNode node) : Description(id)
{
    public string Sprite { get; } = node.GetAddress("sprite");
    public IReadOnlyList<string> StackIds { get; } = node.GetIds<InventoryStackDescription>("stack_ids");
}
