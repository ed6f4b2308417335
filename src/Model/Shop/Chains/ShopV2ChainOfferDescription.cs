using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Packs that are bought one after another, within a span of time and of story levels.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
[TypeKey<ShopV2ChainOfferDescription>("regular")]
public sealed class ShopV2ChainOfferDescription(string id, RawNode node, References references) : TypedDescription(id, node)
{
    public string Title { get; } = node.GetTerm("title");
    public string HintText { get; } = node.GetTerm("hint_text");
    public double StartTs { get; } = node.GetDouble("start_ts");
    public double EndTs { get; } = node.GetDouble("end_ts");

    /// <summary>0 for no bound.</summary>
    public int MinLvl { get; } = node.GetInt("min_lvl");

    /// <summary>0 for no bound.</summary>
    public int MaxLvl { get; } = node.GetInt("max_lvl");

    public IReadOnlyList<ShopV2ChainOfferStepDescription> Steps { get; } =
    [
        .. node.TryGetNode("steps")
            .ToDescriptions((key, step) => new ShopV2ChainOfferStepDescription(key, step, references)).Values
            .OrderBy(step => step.Step),
    ];

    public bool CheckActive(World world)
    {
        var (now, level) = (world.TsNow.Now, world.Player.BattlepassLevel);
        return StartTs <= now && now <= EndTs && level >= MinLvl && (MaxLvl < 1 || level <= MaxLvl);
    }
}

/// <summary>The candidates for one step, of which the first available one is taken.</summary>
public sealed class ShopV2ChainOfferStepDescription(string id, RawNode node, References references) : Description(id)
{
    public int Step { get; } = int.Parse(id);
    public IReadOnlyList<ShopV2PackDescription> Packs { get; } = references.ShopV2Packs.GetAll(node, "shop_packs");
}
