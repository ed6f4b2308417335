/*
 * Levels up the slots of the player's pet vault when applied, and picks the store transaction id
 * by the level bought so far.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Shop;

/// <summary>The next enlargement of the pet vault.</summary>
public sealed class ShopV2PetVaultSlotsItemModel(ShopV2PetVaultSlotsItemData data, World world) : ShopV2ItemModel(data, world)
{
    public static string? GetTransactionId(World world) =>
        world.References.PetsCommon.GetPetSlotsIapTransactionId(world.Player.Pets.PetVault.BoughtSlotsLevel);

    public override void Apply(ShopV2PackDescription? pack)
    {
        // The limit is checked against the vault as it is at delivery; if no further level is
        // possible, an error is logged and the vault stays unchanged.
        var vault = World.Player.Pets.PetVault;
        if (vault.CanLevelUpSlots())
            vault.LevelUpSlots();
        else
            GameLog.Error($"Can't level up slots, current level is {vault.BoughtSlotsLevel}");
    }
}
