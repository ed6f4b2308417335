using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>All the experience that a pet's rank allows.</summary>
public sealed class ShopV2PetLevelingItemModel(ShopV2PetLevelingData data, World world) : ShopV2ItemModel(data, world)
{
    public string? PetInstanceId => data.PetInstanceId;
    public override bool IsVisible => false;

    public static List<ShopV2ItemData> Generate(string petInstanceId) => [new ShopV2PetLevelingData { PetInstanceId = petInstanceId }];

    public override void Apply(ShopV2PackDescription? pack)
    {
        // Rounded up: a fraction less would leave the pet one level short.
        if (World.Player.Pets.Pets.TryGetPetByPetInstanceId(PetInstanceId, out var pet))
            pet.GainExperience(Math.Ceiling(World.Player.Pets.PetLeveling.GetExperienceToLevelCapacity(pet)));
    }
}
