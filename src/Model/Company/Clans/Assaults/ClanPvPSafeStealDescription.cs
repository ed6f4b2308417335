using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>The notice that an attacker has carried off a safe.</summary>
public sealed class ClanPvPSafeStealDescription(RawNode node)
{
    private readonly Descriptions<string> _subTypeNames = ReadNames(node.TryGetNode("safe_subtype_names"));

    public string NotificationDescription { get; } = node.GetTerm("description");

    public string NotificationDescriptionIcon { get; } = node.GetAddress("description_icon");

    public string NotificationHeader { get; } = node.GetTerm("header");

    public string NotificationHeaderIcon { get; } = node.GetAddress("header_icon");

    /// <summary>The term for the safe of a line of buildings, if it has one.</summary>
    public string? GetSubTypeName(string subType) => _subTypeNames.GetValueOrDefault(subType);

    private static Descriptions<string> ReadNames(RawNode names) => names.ToDescriptions(subType => names.GetTerm(subType));
}
