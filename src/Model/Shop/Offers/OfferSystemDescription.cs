using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The settings of all context offers.</summary>
public sealed class OfferSystemDescription(RawNode node)
{
    public bool ShowWidgetInBattleUi { get; } = node.GetBool("show_widget_in_battle_ui");

    public Descriptions<OfferModeDescription> OfferModes { get; } =
        node.GetNode("offer_modes").ToDescriptions((id, mode) => new OfferModeDescription(id, mode));
}

/// <summary>How soon an offer may come again. The server says which mode a player has.</summary>
public sealed class OfferModeDescription(string id, RawNode node) : Description(id)
{
    public bool Repeat { get; } = node.GetBool("repeat");

    /// <summary>Seconds.</summary>
    public double RepeatDelay { get; } = node.GetDouble("repeat_delay");
}
