using Murvel.Model.Core;

namespace Murvel.Model.Interface;

/// <summary>What VIP time brings at one place of the game.</summary>
public sealed class VipTooltipModel(string tooltipId, TooltipPropertyList? vipBonusProperties, World world) : ITooltipModel
{
    public VipTooltipModel(string tooltipId, TooltipPropertyList? statProperties, TooltipPropertyList? vipBonusProperties, World world)
        : this(tooltipId, vipBonusProperties, world) => StatProperties = statProperties;

    public string Type => "vip_tooltip";

    public bool HideOnDeselect => false;

    public VipTooltipDescription Description { get; } = world.References.VipTooltipDescriptions[tooltipId];

    public TooltipPropertyList? VipBonusProperties => vipBonusProperties;

    public TooltipPropertyList? StatProperties { get; set; }

    /// <summary>A ready text in place of the description's title.</summary>
    public string? OverrideTitle { get; set; }
}
