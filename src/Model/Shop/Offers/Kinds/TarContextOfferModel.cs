using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Shop;

/// <summary>Comes when a collection lacks only the generator's item, and the player doesn't have enough.</summary>
[TypeKey<ContextOfferModel>("tar_offer")]
public sealed class TarContextOfferModel(
    ContextOfferDescription description, Dictionary<string, ContextOfferData> records, World world)
    : ContextOfferModel(description, records, world)
{
    /// <summary>It waits to be shown, also over a restart.</summary>
    public bool IsActivated => Data is TarContextOfferData { TarOfferActivated: true };

    public void SetActivated(bool isActivated) => GetData<TarContextOfferData>().TarOfferActivated = isActivated;

    public bool Check(BuildingModel? building) =>
        Description.Generator is TarOfferGeneratorDescription generator
        && building?.Collection is { IsCompleted: false } collection
        && generator.GetRequiredCount(World) > 0
        && ShopV2BuildingCollectionsModel.GetMissingAmounts(collection) is [var only]
        && only.Key == generator.StackId;
}
