/*
 * Holds the texts, views and time of one effect for StatusBarTooltipModel, with room for a second
 * description that may be null.
 */
using Murvel.Model.Characters;

namespace Murvel.Model.Interface;

/// <summary>One effect on the player, with ready texts.</summary>
public sealed class StatusBarTooltipItemModel
{
    public string Header { get; set; } = "";

    public StatusBarItemViewDescription? ViewDescription { get; set; }

    public string Description { get; set; } = "";

    public StatusBarItemViewDescription? ViewDescription2 { get; set; }

    public string? Description2 { get; set; }

    /// <summary>Seconds.</summary>
    public int RemainingTime { get; set; }

    /// <summary>
    /// SortItems puts lower numbers first; effects with equal numbers may change places.
    /// </summary>
    public int Order { get; set; }
}
