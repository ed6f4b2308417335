using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>What a cell tells of a pet beside its picture.</summary>
public sealed record ShopV2PetItemViewParams(
    PetRatingDescription? Rating, ElementDescription? Element, int Rank, bool IsShiny, bool UseBigRatingIcon = true)
{
    /// <summary>Null for anything but a pet.</summary>
    public static ShopV2PetItemViewParams? From(ShopV2ItemModel? item) =>
        item is ShopV2PetItemModel pet ? new(pet.GetRating(), pet.GetElement(), pet.GetRank(), pet.IsShiny) : null;
}
