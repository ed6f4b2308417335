namespace Murvel.Shared.Data;

public sealed class CollectionBuildingData : BuildingData;
