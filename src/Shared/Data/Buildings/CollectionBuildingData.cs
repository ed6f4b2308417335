/*
 * Adds no fields to BuildingData; only the type differs.
 */
namespace Murvel.Shared.Data.Buildings;

public sealed class CollectionBuildingData : BuildingData;
