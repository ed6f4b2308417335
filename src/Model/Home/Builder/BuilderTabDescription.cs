using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>A tab of the build menu.</summary>
public sealed class BuilderTabDescription(string id, RawNode node) : Description(id)
{
    public const string BuildingTabId = "building";

    public string Name { get; } = node.GetTerm("name");

    public string Icon { get; } = node.GetAddress("icon");

    /// <summary>The kiosk of the shop that is advertised beside the tab.</summary>
    public string KioskId { get; } = node.GetString("kiosk_id");

    public bool IsClan { get; } = node.GetBool("is_clan");

    /// <summary>The tab is shown in the locations that have the same tag.</summary>
    public string CustomBuilderTag { get; } = node.GetString("custom_builder_tag");

    public Vector4 Color { get; } = node.GetColorInHexFormat("color");
}
