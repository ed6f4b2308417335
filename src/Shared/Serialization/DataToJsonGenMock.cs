using Murvel.Shared.Data;

namespace Murvel.Shared.Serialization;

/// <summary>
/// Writers that write nothing, with the names and arguments of generated ones: for what needs a writer while there is no generated code,
/// and for telling what the calls alone cost.
/// </summary>
public static class DataToJsonGenMock
{
    public static void SerializeProfileData(ISerializeWriter writer, ProfileData obj)
    {
    }

    public static void SerializeAssaultData(ISerializeWriter writer, AssaultData obj)
    {
    }

    public static void SerializeTimePeriodBarSetData(ISerializeWriter writer, TimePeriodBarSetData obj)
    {
    }

    public static void SerializeDurabilityInventoryStackData(ISerializeWriter writer, DurabilityInventoryStackData obj)
    {
    }

    public static void SerializeInheritedFurnitureBuildingData(ISerializeWriter writer, BuildingData obj)
    {
    }

    public static void SerializeLadderCanyonChallengeStateData(ISerializeWriter writer, LadderCanyonChallengeStateData obj)
    {
    }

    public static void SerializeServerTraderLotData(ISerializeWriter writer, ServerTraderLotData obj)
    {
    }

    public static void SerializeInheritedShopV2ItemData(ISerializeWriter writer, ShopV2ItemData obj)
    {
    }
}
