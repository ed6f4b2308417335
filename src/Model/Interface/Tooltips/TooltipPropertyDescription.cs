using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Interface;

/// <summary>A kind of row in tooltips: its label and icon, and how its value is written. Names and formats are terms.</summary>
/// <param name="sortingOrder">Its place in the table.</param>
public sealed class TooltipPropertyDescription(string id, RawNode node, References references, int sortingOrder) : Description(id)
{
    public string Name { get; } = node.GetTerm("name");

    public string Sprite { get; } = node.GetAddress("sprite");

    /// <summary>Joins the value {0} and the second value {1} into the whole row.</summary>
    public string NameValueFormat { get; } = node.GetTerm("name_value_format");

    public string ValueFormat { get; } = node.GetTerm("value_format");

    /// <summary>Joins the value {0} and its difference {1} to that of the worn item.</summary>
    public string DiffFormat { get; } = node.GetTerm("diff_format");

    public string SecondDiffFormat { get; } = node.GetTerm("second_diff_format");

    /// <summary>The stat that gives the second value.</summary>
    public string SecondValue { get; } = node.GetString("second_value");

    /// <summary>The value is a share, shown in hundredths.</summary>
    public bool IsPercent { get; } = node.GetBool("is_percent");

    /// <summary>The value is seconds, shown as a duration.</summary>
    public bool IsTime { get; } = node.GetBool("is_time");

    public bool IgnoreSpriteColoring { get; } = node.GetBool("ignore_sprite_coloring");

    public int SortingOrder { get; } = sortingOrder;

    public string ValueIcon { get; } = node.GetAddress("value_icon");

    public Vector4 Color { get; } = node.GetColorInHexFormat("color", 1, 1, 1, 1);

    public Vector4 BgColor { get; } = node.GetColorInHexFormat("bg_color");

    public TooltipStatPropertyType TooltipType { get; } = node.GetEnum<TooltipStatPropertyType>("tooltip_type");

    /// <summary>It is shown for the attacks of creatures, too.</summary>
    public bool AlsoWeapon { get; } = node.GetBool("also_weapon");

    public EquipStatDescription? Equip { get; } =
        node.ContainsKey("equip") ? references.BuildTypedDescription<EquipStatDescription>(id, node.GetNode("equip")) : null;

    /// <summary>With <see cref="TooltipDescription"/>, the row's own small tooltip.</summary>
    public string TooltipHeader { get; } = node.GetTerm("tooltip_header");

    public string TooltipDescription { get; } = node.GetTerm("tooltip_description");

    /// <summary>It labels the stat in the header and makes no row.</summary>
    public bool CustomTooltipStat { get; } = node.GetBool("custom_tooltip_stat");

    public bool RoundValue { get; } = node.GetBool("round_value");

    /// <summary>The kind that stands in for it while the item is broken.</summary>
    public string NameBroken { get; } = node.GetId<TooltipPropertyDescription>("name_broken");

    public ITooltipModel GetTooltipModel(World world) => TooltipModel.BuildFromTermText(TooltipHeader, TooltipDescription, world);
}
