using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Shop;

/// <summary>Comes when a stat reaches a number of points.</summary>
[TypeKey<ContextOfferModel>("stats_offer")]
public sealed class StatsContextOfferModel(
    ContextOfferDescription description, Dictionary<string, ContextOfferData> records, World world)
    : ContextOfferModel(description, records, world)
{
    /// <summary>It waits to be shown, also over a restart.</summary>
    public bool IsActivated => Data is StatsContextOfferData { StatActivated: true };

    public void SetActivated(bool isActivated) => GetData<StatsContextOfferData>().StatActivated = isActivated;

    public bool Check(int hardPoints) => Description.Conditions.StatLevelRange is [var least, ..] && hardPoints == least;
}
