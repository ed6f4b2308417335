using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A condition that the player must meet to go to a map location.</summary>
public sealed class GlobalMapLocationBlocker(RawNode node, References references)
{
    private readonly IRequirement? _requirement = node.TryGetRule<IRequirement>("requirement", references);
    private readonly string _resourceId = node.GetId<ResourceDescription>("resource_id");
    private readonly int _minLevel = node.GetInt("min_level");
    private readonly bool _horseOnly = node.GetBool("horse_only");

    public string LocationId { get; } = node.GetString("location_id");

    /// <summary>Shown while the blocker is active.</summary>
    public string Description { get; } = node.GetTerm("description");

    /// <summary>Whether the player may pass.</summary>
    public bool Check(Player player, World world) =>
        (_requirement?.Check(player, world) ?? true)
        && player.BattlepassLevel >= _minLevel
        && (!_horseOnly || player.Transport.IsActive)
        && (_resourceId.Length == 0 || (player.Resources.TryGetValue(_resourceId, out var resource) && resource.Amount != 0));
}
