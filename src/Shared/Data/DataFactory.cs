namespace Murvel.Shared.Data;

/// <summary>
/// Makes the empty record that a thing of the game saves its state in, chosen by the "type" of its design. A type that needs
/// no record of its own gets the base one.
/// </summary>
public static class DataFactory
{
    public static InventoryStackData CreateInventoryStackData(string? type) => type switch
    {
        "limited" => new LimitedInventoryStackData(),
        "durability" => new DurabilityInventoryStackData(),
        _ => new InventoryStackData(),
    };

    public static ResourceData CreateResourceData(string? type) => type switch
    {
        "consumable_resource" => new ConsumableResourceData(),
        "expiring_resource" => new ExpiringResourceData(),
        "hardpoint_resource" => new HardPointResourceData(),
        "limited_resource" => new LimitedResourceData(),
        "recovery_resource" => new RecoveryResourceData(),
        "static_resource" => new StaticResourceData(),
        _ => new ResourceData(),
    };

    public static BuildingData CreateBuildingData(string? type) => type switch
    {
        "workbench" or "incubator" or "feeder" => new WorkbenchBuildingData(),
        "clan" => new ClanBuildingData(),
        "collection" or "reward_building_collection" => new CollectionBuildingData(),
        "warehouse" => new WarehouseBuildingData(),
        "reward_building" => new RewardBuildingBuildingData(),
        "container" => new ContainerBuildingData(),
        "decoration_with_state" => new DecorationWithStateBuildingData(),
        "construction" => new ConstructionBuildingData(),
        _ => new BuildingData(),
    };

    public static CodexRecordData CreateCodexRecordData(string? type) =>
        type == "codex_pet" ? new PetCodexRecordData() : new CodexRecordData();

    public static WorkbenchData CreateWorkbenchData(string? type) => type switch
    {
        "repair" => new RepairWorkbenchData(),
        "recycle" => new RecycleWorkbenchData(),
        "pet_feeder" => new PetFeederWorkbenchData(),
        "field" => new FieldWorkbenchData(),
        "shed" => new ShedWorkbenchData(),
        _ => new WorkbenchData(),
    };

    public static ContextOfferData CreateContextOfferData(string? type) => type switch
    {
        "stats_offer" => new StatsContextOfferData(),
        "tar_offer" => new TarContextOfferData(),
        "event_late_phase_offer" => new EventLatePhaseContextOfferData(),
        "pet_offer" => new PetContextOfferData(),
        "abandoned_cart_offer" => new AbandonedCartContextOfferData(),
        _ => new ContextOfferData(),
    };

    /// <summary>Modules of every type save the same.</summary>
    public static BuildingModuleData CreateBuildingModuleData(string? type) => new();

    public static GlobalMapEventGroupData CreateGlobalMapEventGroupData(string? type) =>
        type == "regular" ? new RegularGlobalMapEventGroupData() : new GlobalMapEventGroupData();
}
