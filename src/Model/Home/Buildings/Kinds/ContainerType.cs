namespace Murvel.Model.Home;

/// <summary>The places where items are kept, as a mask.</summary>
[Flags]
public enum ContainerType
{
    None = 0,
    Default = 1,
    StorageContainer = 2,
    PlayerInventory = 4,
    PlayerEquip = 8,
    Wagon = 16,
    Warehouse = 32,
    WorkbenchOutput = 64,
    Storage = StorageContainer | WorkbenchOutput,
}
