using System.Globalization;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>A pack of levels of a cyclic pass that can be bought; its id is the number of levels.</summary>
public sealed class ShopV2BattlepassLevelupDescription(string id, RawNode node) : Description(id)
{
    public int LevelupLevels { get; } = int.Parse(id, CultureInfo.InvariantCulture) is > 0 and var levels
        ? levels
        : throw new ArgumentException("levels must be greater than 0", nameof(id));

    /// <summary>The price in gold.</summary>
    public int Coins { get; } = node.GetInt("coins");

    public string ShopPackId { get; } = node.GetString("shop_pack_id");

    public ShopV2BattlepassLevelupViewDescription View { get; } = new(node.TryGetNode("view").GetAddress("icon"));
}

/// <summary>How the window shows a pack of levels.</summary>
public sealed record ShopV2BattlepassLevelupViewDescription(string Icon);
