using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>A place on the body, such as the face or the hair.</summary>
public sealed class CustomizationPositionDescription(string id, RawNode node, References references) : Description(id)
{
    public string DialogOptionId { get; } = node.GetString("dialog_option_id");

    /// <summary>The price of a change; null when it is free.</summary>
    public DonutCoinDefinitionDescription? EditCost { get; } =
        references.CoinDefinitions.GetByKeyIfContains(node, "edit_cost") as DonutCoinDefinitionDescription;

    /// <summary>The tag of the equipment cell that covers the position.</summary>
    public string EquipCellTag { get; } = node.GetString("equip_cell_tag");
}
