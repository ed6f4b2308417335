/*
 * Provides stats, item stacks, inventories, weapons, lootboxes and the two jewelers, built on
 * first read and kept. Most properties map one source to one table, but the stack collections are
 * gathered from groups and both jewelers come out of one shared record. Two passes finish the data
 * after loading: CacheStoredAt links the storage buildings and numbers the stacks for sorting, and
 * CacheLootboxes later links the item behaviours.
 */
using Murvel.Model.Items;
using Murvel.Model.Shop;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <content>Items, the inventories that hold them, and what drops them.</content>
public sealed partial class References
{
    public Descriptions<StatDescription> Stats => field ??= CreateDescriptions<StatDescription>("stats");

    public Descriptions<InventoryStackStatsDescription> InventoryStackStats =>
        field ??= CreateDescriptions<InventoryStackStatsDescription>("inventory_stack_stats");

    public InventoryStackRatingsDescription InventoryStackRatings =>
        field ??= Record<InventoryStackRatingsDescription>("inventory_stack_ratings");

    public Descriptions<InventoryItemBehaviourDescription> InventoryItemBehaviourDescriptions =>
        field ??= CreateTypedDescriptions<InventoryItemBehaviourDescription>("inventory_stack_behaviours");

    public Descriptions<InventoryStackTagDescription> InventoryStackTags =>
        field ??= CreateDescriptions<InventoryStackTagDescription>("inventory_stack_tags");

    public Descriptions<InventoryStackFilterDescription> InventoryStackFilters =>
        field ??= CreateDescriptionsAsNodeList<InventoryStackFilterDescription>("inventory_stack_filters");

    public Descriptions<InventoryStackDescription> InventoryStacks =>
        field ??= CreateTypedDescriptions<InventoryStackDescription>("inventory_stacks");

    public Descriptions<InventoryStackPresetDescription> InventoryStackPresets =>
        field ??= CreateDescriptions<InventoryStackPresetDescription>("inventory_stack_presets");

    public Descriptions<InventoryDescription> Inventories => field ??= CreateDescriptions<InventoryDescription>("inventories");

    public Descriptions<WarehouseDescription> Warehouses => field ??= CreateDescriptions<WarehouseDescription>("warehouses");

    public Descriptions<WeaponDescription> Weapons => field ??= CreateDescriptions<WeaponDescription>("weapons");

    public Descriptions<WeaponComboAttackDescription> WeaponComboAttacks =>
        field ??= CreateDescriptions<WeaponComboAttackDescription>("weapon_combo_attacks");

    /// <summary>
    /// The entries are written in groups, but the group name is dropped, so a collection is found
    /// by its id alone. An entry is read as a list of nodes.
    /// </summary>
    public Descriptions<StackCollectionDescription> StackCollections =>
        field ??= Grouped("stack_collections", (_, id, entries) => new StackCollectionDescription(id, entries.GetNodeList(id), this));

    public Descriptions<LootboxDescription> Lootboxes => field ??= CreateDescriptionsAsNodeList<LootboxDescription>("lootboxes");

    public ShopV2InboxDescription ShopV2InboxDescription => field ??= Record<ShopV2InboxDescription>("shop_v2_inbox");

    public GunsmithDescription GunsmithDescription => field ??= Record<GunsmithDescription>("gunsmith");

    /// <summary>
    /// Has no field of its own: it reads through Jewelers, so rings and amulets come from the same
    /// record and the first read of either builds both.
    /// </summary>
    public JewelerDescription RingsJewelerDescription => Jewelers.Rings;

    public JewelerDescription AmuletsJewelerDescription => Jewelers.Amulets;

    private JewelersDescription Jewelers => field ??= Record("jeweler", node => new JewelersDescription(node, this));

    /// <summary>
    /// The label is the name of the record's type, so that is what appears in the exception and not
    /// the name of the table.
    /// </summary>
    public void ValidateWeaponComboAttacks() =>
        Validate(nameof(WeaponComboAttackDescription), WeaponComboAttacks, (step, errors) => step.Validate(errors));

    /// <summary>
    /// Does two jobs in one pass: it links the storage buildings, then numbers the item stacks by
    /// their place in the table.
    /// </summary>
    private void CacheStoredAt()
    {
        CacheStorageBuildings();
        // The position counts from zero, so the first three stacks get 0, 10 and 20. Reordering
        // the source table changes these values, so its order is part of the data.
        foreach (var (position, item) in InventoryStacks.Values.Index())
            item.SortingOrder = 10 * position;
    }

    /// <summary>
    /// Links the item behaviours, not the Lootboxes table, despite the name.
    /// </summary>
    private void CacheLootboxes() => Resolve(InventoryItemBehaviourDescriptions, behaviour => behaviour.CacheDependencies(this));
}
