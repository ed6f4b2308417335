using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>A battle pass that runs in seasons, called variants.</summary>
public sealed class BattlepassCyclicDescription : Description
{
    public BattlepassCyclicDescription(string id, RawNode node, References references)
        : base(id)
    {
        foreach (var line in node.GetNodeList("premium"))
        {
            string lineId = BattlepassLineDescription.ReadOfferedLine(line);
            PremiumLineShopPacks[lineId] = line.GetId<ShopV2PackDescription>("shop_pack_id");
            if (RewardDescription.ReadLineBonus(line, id) is { } bonus)
                PremiumLineBonuses[lineId] = bonus;
        }
        foreach (var variant in references.BattlepassCyclicVariants.Values.Where(variant => variant.BattlepassId == id))
            Variants.Add(variant.Id, variant);
    }

    /// <summary>The shop pack that sells a line, by line id.</summary>
    public Dictionary<string, string> PremiumLineShopPacks { get; } = [];

    /// <summary>What comes with the purchase of a line, by line id.</summary>
    public Dictionary<string, RewardDescription> PremiumLineBonuses { get; } = [];

    public OrderedDictionary<string, BattlepassCyclicVariantDescription> Variants { get; } = [];

    public void CacheDependencies(References references)
    {
        foreach (var bonus in PremiumLineBonuses.Values)
            bonus.CacheDependencies(references);
    }
}
